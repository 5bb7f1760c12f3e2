// What the server hears of the turbo bet.
#pragma once

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS::ScreenState {

enum class TurboStep { kIconTapped = 0, kOver = 1, kKeepChosen = 2, kGivenUp = 3, kBegun = 4 };

inline int TurboSecondsLeft() {
    return static_cast<int>(
        std::max<int64_t>(int64_t{Logic()->m_iTurboEndTime} - VK_LogicLayer::GetServerTime(), 0));
}

inline void ReportTurboBet(TurboStep step, int betIndex = Logic()->m_iTurboMinBetIndex) {
    Lobby().RecordGameStateNew2(kUseTurboBet, static_cast<int>(step), Player().m_iGameID, Player().m_lMoney,
                                VK_LogicLayer::GetVip(),
                                FormatText("%d,%d,%d,%d", Logic()->m_iLastUnLockIndex, betIndex,
                                           TurboSecondsLeft(), Local().m_iBetIndex));
}

}  // namespace SLOTCOMMON_NS::ScreenState
