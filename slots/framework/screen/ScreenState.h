// What all parts of the main screen work with.
#pragma once

#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/UsageLog.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS::ScreenState {

inline Slot_BaseGameLogic* Logic() { return Slot_BaseGameLogic::shareGameLogic(); }
inline Slot_BaseLogicInfo& Player() { return Slot_BaseGameLogic::m_baseLogicInfo; }
inline const BaseInfoBase& Base() { return Local().m_baseInfo; }  // only the logic changes it
inline Slot_BaseGameRule& Rule() { return Logic()->GameRule(); }
inline VK_LogicLayer& Lobby() { return *VK_LogicLayer::shareLogicLayer(); }
inline bool IsUpright() { return VK_LogicLayer::IfVerticalSlotGame(Player().m_iGameID); }

// Tells the server what the player does, with his coins and his bet.
inline void LogPlay(int state, int subState = 0) {
    const auto cut = [](int64_t coins) { return static_cast<int>(std::min<int64_t>(coins, INT32_MAX)); };
    LogUse(state, subState, Player().m_iGameID, cut(Player().m_lMoney), cut(Logic()->getTotalPlayMoney()));
}

}  // namespace SLOTCOMMON_NS::ScreenState
