#include "slots/themes/thor/Thor_GameLogic.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace SLOTCOMMON_NS {

SlotResult Thor_GameLogic::ResultOf(const Thor_GameInfo& info) {
    return {info.iGameType, info.iFreeTotal, info.iFreeLeft, info.llFreeWin, info.fLevelAdd, {},
            info.llTotalWin};
}

SlotResult Thor_GameLogic::GetLastResult() const {
    SlotResult result = ResultOf(s_gameInfo);
    result.grid = m_board.Codes();
    return result;
}

// --- requests

int Thor_GameLogic::SendGameStartReq(int isFree, int unitBet, int betNum) {
    m_bTurntableAsked = false;
    return SendLongGameStartReq(isFree, unitBet, betNum, Thor::kSpin);
}

void Thor_GameLogic::AskTurntable(Thor::Request request) {
    const BaseInfoBase& base = m_baseLocalInfo.m_baseInfo;
    const int bet = std::clamp(m_baseLocalInfo.m_iBetIndex, 0, kSlotBetNum - 1);
    m_bTurntableAsked = true;
    SendLongGameStartReq(1, base.iUnitBets[bet], base.iBetNums[bet], request);
}

Thor::Request Thor_GameLogic::ReplayNextKind() const {
    if (IsReplayOver()) return Thor::kSpin;
    const auto next = ReadResult(m_vcReplayRecords[VK_LogicLayer::shareLogicLayer()->m_iReplaySpinIndex]);
    if (!next || next->iZhuanPanStep <= s_gameInfo.iZhuanPanStep) return Thor::kSpin;
    return next->iZhuanPanStep == Thor::kCollected ? Thor::kCollect : Thor::kTurn;
}

// --- answers

bool Thor_GameLogic::AcceptsBaseInfo(const Thor_BaseInfo& info) {
    return Thor::ReadBoard(info.iColLen, info.iResult, true).has_value();
}

bool Thor_GameLogic::AcceptsResult(const Thor_GameInfo& info) {
    return m_bTurntableAsked || Thor::ReadBoard(info.iColLen, info.iResult);
}

// A grid that has won is told with the multiplier of its successor. Activity coins wait for the next result.
void Thor_GameLogic::TakeBaseInfo() {
    const Thor_BaseInfo& base = s_baseInfo;
    s_gameInfo = {.iGameType = base.stBase.iGameType,
                  .iFreeTotal = base.stBase.iFreeTotal,
                  .iFreeLeft = base.stBase.iFreeLeft,
                  .iEliminateStep = base.iEliminateStep,
                  .llStepWin = base.llStepWin,
                  .llTotalWin = base.llTotalWin,
                  .iZhuanPanStep = base.iZhuanPanStep,
                  .iMultiple = base.iMultiple - (base.llStepWin >= 1 && base.iMultiple >= 2)};
    std::ranges::copy(base.iResult, s_gameInfo.iResult);
    std::ranges::copy(base.iColLen, s_gameInfo.iColLen);
    EvaluateBoard();
}

int Thor_GameLogic::CheckReplayResult(const Thor_GameInfo& info) {
    std::vector<int> codes;
    const auto board = info.iZhuanPanStep == 0 ? Thor::ReadBoard(info.iColLen, info.iResult) : std::nullopt;
    for (int cell = 0; board && cell < board->Shape().Cells(); ++cell)
        if (board->At(cell)) codes.push_back(board->Codes()[cell]);
    return CheckReplayEverySpin(info.iGameType, info.iFreeTotal, info.iFreeLeft, info.llFreeWin, codes);
}

void Thor_GameLogic::HandleResult(const Thor_GameInfo& info) {
    if (!std::exchange(m_bTurntableAsked, false)) return Slot_CascadeLogic::HandleResult(info);
    s_gameInfo.iZhuanPanStep = info.iZhuanPanStep;
    BaseInfoBase& base = m_baseLocalInfo.m_baseInfo;
    base.iFreeTotal = info.iFreeTotal;
    base.iFreeLeft = info.iFreeLeft;
    base.llFreeWin = info.llFreeWin;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackBonusInfoNotice);
}

void Thor_GameLogic::LoseFreeGames() {
    s_gameInfo.iGameType = 0;
    SetSpinKind(0);
    ForgetFreeSpins();
}

void Thor_GameLogic::EvaluateResult() {
    EvaluateBoard();
    ParseResultFlag(s_gameInfo.iGameType);
}

void Thor_GameLogic::EvaluateBoard() {
    m_board = Thor::ReadBoard(s_gameInfo.iColLen, s_gameInfo.iResult, true).value_or(Thor::EmptyBoard());
    std::vector<int> symbols = m_board.Codes();
    std::ranges::transform(symbols, symbols.begin(), Thor::SymbolOf);
    ResultLog(s_gameInfo.iResult, "begin1", Thor::kMostSymbols);
    ResultLog(symbols, "end1", Thor::kRows);
    m_gameRule.ParseGameInfo(symbols, s_gameInfo.iGameType, 1);
}

void Thor_GameLogic::ResultLog(std::span<const int> grid, const char* tag, int rows) {
    const int columns = static_cast<int>(grid.size()) / rows;
    std::string text = FormatText("%s\n%d*%d", tag, columns, rows);
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column)
            text += FormatText(column == 0 ? "\n[%d" : ",%d", grid[column * rows + row]);
        text += "]";
    }
    log("%s", text.c_str());
}

}  // namespace SLOTCOMMON_NS
