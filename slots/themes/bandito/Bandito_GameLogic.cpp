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
                                s_baseInfo.stBase.iUnitBets[bet]);
}

void Bandito_GameLogic::TakeBaseInfo() {
    s_gameInfo = {.resultType = s_baseInfo.stBase.iGameType,
                  .freeTotal = s_baseInfo.stBase.iFreeTotal,
                  .freeLeft = s_baseInfo.stBase.iFreeLeft,
                  .stepIndex = s_baseInfo.stepIndex,
                  .stepWin = s_baseInfo.stepWin,
                  .spinWin = s_baseInfo.spinWin};
    std::ranges::copy(s_baseInfo.lastGrid, s_gameInfo.grid);
    EvaluateResult();
}

// Free games that are offered from now on are new ones.
void Bandito_GameLogic::TakeGameInfo() { s_baseInfo.lastMultiple = 1; }

}  // namespace SLOTCOMMON_NS
