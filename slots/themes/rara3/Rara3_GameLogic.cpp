/*
 * Keeps the two messages of the room in step: the base info fills the board's counts and coins of
 * the game info on entry, and each result writes its coins back. Coin amounts are therefore read
 * from the base info.
 */
#include "slots/themes/rara3/Rara3_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

using namespace Rara3;

SlotResult Rara3_GameLogic::ResultOf(const Rara3_GameInfoNotice& info) {
    return {info.iGameType,    info.iFreeGameTotal, info.iFreeGameLeft, info.llFreeGameWin,
            info.fLevelExpAdd, info.iResult,        info.llWin};
}

void Rara3_GameLogic::TakeBaseInfo() {
    // A replay must not resume a board.
    if (IsInReplayGame()) s_baseInfo.iAllAboardLeft = s_baseInfo.iAllAboardTotal = 0;
    s_gameInfo.iAllAboardLeft = s_baseInfo.iAllAboardLeft;
    s_gameInfo.iAllAboardTotal = s_baseInfo.iAllAboardTotal;
    std::ranges::copy(s_baseInfo.iCoinValue, s_gameInfo.iCoinValue);
    std::ranges::copy(s_baseInfo.iLastBaseResult, m_iLastBaseResult.begin());
}

// Results of the board may have the type of the base game too.
void Rara3_GameLogic::TakeGameInfo() {
    AllAboardLogic::TakeGameInfo();
    m_baseLocalInfo.m_llBonusMoney = s_gameInfo.llJackpotWin;
    std::ranges::copy(s_gameInfo.iCoinValue, s_baseInfo.iCoinValue);
    if (s_gameInfo.iGameType != kBaseGame) return;
    s_baseInfo.llSuperPool = s_gameInfo.llSuperPool;
    if (m_iGameMode == kBaseGame) std::ranges::copy(s_gameInfo.iResult, m_iLastBaseResult.begin());
}

int64_t Rara3_GameLogic::AmountOfCoin(int value, int64_t stake, int lines) {
    // 998 is 998 - 996 = 2, the major jackpot, and pays the stake times its multiple.
    if (const int jackpot = JackpotOfCoin(value); jackpot >= 0)
        return SlotProduct<int64_t>(stake, s_baseInfo.iMultiple[jackpot]);
    // Multiplies before dividing, to lose less to rounding: value 5 at a stake of 1000 on 50 lines
    // is 100. Without lines it is 0.
    return lines > 0 ? SlotProduct<int64_t>(stake, value) / lines : 0;
}

int64_t Rara3_GameLogic::getCoinScoreByPos(int cell) {
    return AmountOfCoin(s_baseInfo.iCoinValue[cell], getTotalPlayMoney(), getRuleCount());
}

}  // namespace SLOTCOMMON_NS
