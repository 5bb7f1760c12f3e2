/*
 * Moves the room's records into the static state that the wheel and the plaque read. Levels and
 * pools from messages pass through setters that bring them into range, and each new pool is
 * published to the lobby.
 */
#include "slots/themes/vodo/Vodo_GameLogic.h"

#include <algorithm>

#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

namespace SLOTCOMMON_NS {

SlotResult Vodo_GameLogic::ResultOf(const VodoGameInfo& info) {
    SlotResult result = Slot_ThemeLogic::ResultOf(info);
    result.wildMultiple = info.iWildMultiple;
    return result;
}

void Vodo_GameLogic::TakeBaseInfo() {
    SetWheelLevel(s_baseInfo.iWheelLevel);
    SetPool(s_baseInfo.llGrandPool);
}

void Vodo_GameLogic::TakeGameInfo() {
    m_baseLocalInfo.m_llBonusMoney = s_gameInfo.llGrandMoney;
    SetWheelLevel(s_gameInfo.iWheelLevel);
}

void Vodo_GameLogic::HandleJPInfoNotice(Bytes message) {
    const auto notice = ReadRecord<VodoJPInfo>(message);
    // A message that can't be read leaves the pool as it was and the screen uncalled.
    if (!notice) return;
    SetPool(notice->llGrandPool);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackJPInfoNotice);
}

void Vodo_GameLogic::SetWheelLevel(int level) {
    // Keeps the level a valid index of the nine boosts: 12 becomes 8, and -1 becomes 0.
    s_baseInfo.iWheelLevel = std::clamp(level, 0, Vodo::kWheelLevels - 1);
}

void Vodo_GameLogic::SetPool(int64_t pool) {
    s_baseInfo.llGrandPool = std::max<int64_t>(pool, 0);
    PublishGrand(s_baseInfo.llGrandPool);
}

int64_t Vodo_GameLogic::GrandOf(int betIndex, int64_t pool) {
    return AddAmount(pool, s_baseInfo.llGrandBase[std::clamp(betIndex, 0, kSlotBetNum - 1)]);
}

void Vodo_GameLogic::PublishGrand(int64_t pool) {
    Slot_JackpotInfo::SetJackpot(kSlotVodo, GrandOf(s_baseInfo.stBase.iMaxBetIndex, pool));
}

int64_t Vodo_GameLogic::TakeGrand() {
    s_baseInfo.llGrandPool = s_gameInfo.llGrandMoney = 0;
    // The exchange empties the store, so a second call answers 0 until another result brings a
    // GRAND.
    return std::exchange(m_baseLocalInfo.m_llBonusMoney, 0);
}

}  // namespace SLOTCOMMON_NS
