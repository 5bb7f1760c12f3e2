#include "slots/themes/bandito/Bandito_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

SlotResult Bandito_GameLogic::ResultOf(const BanditoGameInfoNotice& info) {
    return {info.resultType, info.freeTotal, info.freeLeft, info.freeWin,
            info.expGain,    info.grid,      info.spinWin};
}

int64_t Bandito_GameLogic::stepBaseWin() const {
    const int bet = std::clamp(m_baseLocalInfo.m_iBetIndex, 0, kSlotBetNum - 1);
    return SlotProduct<int64_t>(m_gameRule.getSlotPrizeResult().llTotalPrize,
                                m_baseInfo.stBase.iUnitBets[bet]);
}

void Bandito_GameLogic::TakeBaseInfo() {
    m_gameInfo = {.resultType = m_baseInfo.stBase.iGameType,
                  .freeTotal = m_baseInfo.stBase.iFreeTotal,
                  .freeLeft = m_baseInfo.stBase.iFreeLeft,
                  .stepIndex = m_baseInfo.stepIndex,
                  .stepWin = m_baseInfo.stepWin,
                  .spinWin = m_baseInfo.spinWin};
    std::ranges::copy(m_baseInfo.lastGrid, m_gameInfo.grid);
    EvaluateResult();
}

// Free games that are offered from now on are new ones.
void Bandito_GameLogic::TakeGameInfo() { m_baseInfo.lastMultiple = 1; }

}  // namespace SLOTCOMMON_NS
