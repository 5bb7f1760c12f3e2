#include "slots/themes/kyxb/Kyxb_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

static int FirstRowOf(int column) {
    return column >= 0 && column < Kyxb::kColumns && Kyxb::kReelRows[column] < Kyxb::kRows;
}

SlotResult Kyxb_GameLogic::ResultOf(const KyxbGameInfo& info) {
    return {info.iGameType, info.iFreeTotal, info.iFreeLeft, info.llFreeWin,
            info.fAddExp,   info.iResult,    info.llTotalWin};
}

int Kyxb_GameLogic::GetDoublingMultiple(bool isFreeGame, int falls) {
    int multiple = isFreeGame ? Kyxb::kFirstFreeMultiple : 1;
    for (; falls > 0 && multiple < Kyxb::kHighestMultiple; --falls) multiple *= 2;
    return multiple;
}

bool Kyxb_GameLogic::GetScatterExpect() {
    const int first = m_gameInfo.iGameType == 0 ? 0 : 2;
    const int chances = m_baseInfo.iScatterExpect[first], outOf = m_baseInfo.iScatterExpect[first + 1];
    return outOf >= 1 && Random::between(0, outOf - 1) < chances;
}

int Kyxb_GameLogic::getIconReslutId(int column, int row) {
    return column * Kyxb::kRows + row + FirstRowOf(column);
}

int Kyxb_GameLogic::GetIndexByRealRow(int column, int row) { return row - FirstRowOf(column); }

int Kyxb_GameLogic::getIconIndex(int cell) {
    return GetIndexByRealRow(cell / Kyxb::kRows, cell % Kyxb::kRows);
}

void Kyxb_GameLogic::TakeBaseInfo() {
    m_gameInfo = {.iGameType = m_baseInfo.stBase.iGameType,
                  .iFreeTotal = m_baseInfo.stBase.iFreeTotal,
                  .iFreeLeft = m_baseInfo.stBase.iFreeLeft,
                  .iEliminateNum = m_baseInfo.iEliminateNum,
                  .llEliminateWin = m_baseInfo.llEliminateWin,
                  .llTotalWin = m_baseInfo.llTotalWin};
    std::ranges::copy(m_baseInfo.iLastResult, m_gameInfo.iResult);
    EvaluateResult();
}

}  // namespace SLOTCOMMON_NS
