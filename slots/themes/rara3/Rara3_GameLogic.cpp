#include "slots/themes/rara3/Rara3_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

using namespace Rara3;

SlotResult Rara3_GameLogic::ResultOf(const Rara3_GameInfoNotice& info) {
    return {info.iGameType,    info.iFreeGameTotal, info.iFreeGameLeft, info.llFreeGameWin,
            info.fLevelExpAdd, info.iResult,        info.llWin};
}

void Rara3_GameLogic::TakeBaseInfo() {
    if (IsInReplayGame()) m_baseInfo.iAllAboardLeft = m_baseInfo.iAllAboardTotal = 0;
    m_gameInfo.iAllAboardLeft = m_baseInfo.iAllAboardLeft;
    m_gameInfo.iAllAboardTotal = m_baseInfo.iAllAboardTotal;
    std::ranges::copy(m_baseInfo.iCoinValue, m_gameInfo.iCoinValue);
    std::ranges::copy(m_baseInfo.iLastBaseResult, m_iLastBaseResult.begin());
}

// Results of the board may have the type of the base game too.
void Rara3_GameLogic::TakeGameInfo() {
    AllAboardLogic::TakeGameInfo();
    m_baseLocalInfo.m_llBonusMoney = m_gameInfo.llJackpotWin;
    std::ranges::copy(m_gameInfo.iCoinValue, m_baseInfo.iCoinValue);
    if (m_gameInfo.iGameType != kBaseGame) return;
    m_baseInfo.llSuperPool = m_gameInfo.llSuperPool;
    if (m_iGameMode == kBaseGame) std::ranges::copy(m_gameInfo.iResult, m_iLastBaseResult.begin());
}

int64_t Rara3_GameLogic::AmountOfCoin(int value, int64_t stake, int lines) {
    if (const int jackpot = JackpotOfCoin(value); jackpot >= 0)
        return SlotProduct<int64_t>(stake, m_baseInfo.iMultiple[jackpot]);
    return lines > 0 ? SlotProduct<int64_t>(stake, value) / lines : 0;
}

int64_t Rara3_GameLogic::getCoinScoreByPos(int cell) {
    return AmountOfCoin(m_baseInfo.iCoinValue[cell], getTotalPlayMoney(), getRuleCount());
}

}  // namespace SLOTCOMMON_NS
