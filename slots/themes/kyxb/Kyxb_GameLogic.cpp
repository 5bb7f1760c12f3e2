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
    const int first = s_gameInfo.iGameType == 0 ? 0 : 2;
    const int chances = s_baseInfo.iScatterExpect[first], outOf = s_baseInfo.iScatterExpect[first + 1];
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
    const int multiple = GetDoublingMultiple(s_baseInfo.stBase.iGameType == 1, s_baseInfo.iEliminateNum);
    s_gameInfo = {.iGameType = s_baseInfo.stBase.iGameType,
                  .iFreeTotal = s_baseInfo.stBase.iFreeTotal,
                  .iFreeLeft = s_baseInfo.stBase.iFreeLeft,
                  .iEliminateNum = s_baseInfo.iEliminateNum,
                  .llEliminateWin = s_baseInfo.llEliminateWin,
                  .llTotalWin = s_baseInfo.llTotalWin,
                  .llShowWin = s_baseInfo.llEliminateWin / multiple};
    std::ranges::copy(s_baseInfo.iLastResult, s_gameInfo.iResult);
    EvaluateResult();
}

}  // namespace SLOTCOMMON_NS
