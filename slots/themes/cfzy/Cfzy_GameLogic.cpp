/*
 * Takes in what the room sends and answers the screen's questions about it. TakeGameInfo copies
 * the respins and the grid into s_baseInfo, then feeds the bonus values to two stores: the lists
 * of the bonus game, and the value that each cell shows. Zeros never erase there, so a new game
 * needs the Init methods first. Each change of the Grand's pool from the room is also passed to
 * the slot lobby.
 */
#include "slots/themes/cfzy/Cfzy_GameLogic.h"

#include <algorithm>

#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;

int64_t Cfzy::PrizeOf(int value, bool isBig) {
    constexpr int kPartsOfBet = 50;
    // Multiplied first, so that little is lost in rounding: a bet of 10 and a value of 7 give 70 /
    // 50 = 1. A big symbol pays nine times the rounded prize, here 9.
    const int64_t prize =
        SlotProduct<int64_t>(ScreenState::Logic()->getTotalPlayMoney(), value) / kPartsOfBet;
    return isBig ? prize * kBlockCells : prize;
}

int Cfzy::OpenJackpots(int64_t totalBet, std::span<const int32_t, kJackpots> leastBets) {
    // Goes down from the Grand and stops at the first least bet that is met, so these must rise
    // from Mini to Grand. With 1, 2, 5 and 10, a bet of 5 opens 3.
    int open = kJackpots;
    while (open > 0 && totalBet < leastBets[open - 1]) --open;
    return open;
}

// --- the values of a bonus game

void Cfzy_BonusLists::SetBonusPrizeLines(std::span<const int> values, bool reset) {
    for (int cell = 0; cell < kCells; ++cell) {
        const int value = values[cell];
        if (value != 0) m_iBonusTotalPrizeLines[cell] = value;
        if (value != 0 && value != kMajorValue && value != kGrandValue) m_iBonusPrizeLines[cell] = value;
        // Cells 3 to 6 and 8 to 11 are cleared again, and the block's value stays in cell 7 alone.
        if (reset && IsInBlock(cell) && cell != kBlockCell)
            m_iBonusPrizeLines[cell] = m_iBonusTotalPrizeLines[cell] = 0;
    }
}

std::vector<int> Cfzy_BonusLists::EmptyCells(BoardState board) const {
    std::vector<int> cells;
    // With the block, its nine cells all look at cell 7. An empty block thus counts as nine empty
    // cells, and can't be the last one.
    for (int cell = 0; cell < kCells; ++cell)
        if (m_iBonusTotalPrizeLines[HasBlock(board) && IsInBlock(cell) ? kBlockCell : cell] == 0)
            cells.push_back(cell);
    return cells;
}

int Cfzy_BonusLists::GetBonusTotalPrizeLinesCounts(BoardState board) const {
    return kCells - static_cast<int>(EmptyCells(board).size());
}

int Cfzy_BonusLists::GetLastBonusPos(BoardState board) const {
    const std::vector<int> empty = EmptyCells(board);
    return empty.size() == 1 ? empty.front() : -1;
}

bool Cfzy_BonusLists::IsNowBonusMajor() {
    const auto major = std::ranges::find(m_iBonusTotalPrizeLines, kMajorValue);
    if (major == m_iBonusTotalPrizeLines.end()) return false;
    *major = 0;
    return true;
}

// --- the room

void Cfzy_GameLogic::TakeBaseInfo() {
    if (IsInReplayGame()) s_baseInfo.iRespinLeft = 0;  // the player's own aren't part of it
    PublishGrand();
}

void Cfzy_GameLogic::TakeGameInfo() {
    s_baseInfo.iRespinLeft = s_gameInfo.iRespinLeft;
    std::ranges::copy(s_gameInfo.iIcons, s_baseInfo.iIcons);
    if (s_gameInfo.iGameType == kRespin || s_gameInfo.iRespinLeft > 0 || IsAllBonus())
        SetBonusPrizeLines(s_gameInfo.iBonusValue, HasBlock(RespinBoard()));
    SetBonusMoney(s_gameInfo.iBonusValue);
    PublishGrand();
}

void Cfzy_GameLogic::HandleJPInfoNotice(Bytes message) {
    const auto notice = ReadRecord<CfzyJPInfo>(message);
    if (!notice) return;
    s_baseInfo.llGrandPool = notice->llGrandPool;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackJPInfoNotice);
    PublishGrand();
}

// The slot lobby shows what the highest bet would win.
void Cfzy_GameLogic::PublishGrand() {
    const int64_t share = s_baseInfo.llJackpot[kGrand][s_baseInfo.stBase.iMaxBetIndex];
    Slot_JackpotInfo::SetJackpot(kSlotCfzy, AddAmount(s_baseInfo.llGrandPool, share));
}

// --- for the screen

Board Cfzy_GameLogic::LastBoard() {
    return {std::to_array(s_gameInfo.iIcons), std::to_array(s_gameInfo.iBonusValue)};
}

bool Cfzy_GameLogic::IsAllBonus() {
    return s_gameInfo.iGameType != kRespin && std::ranges::count(s_gameInfo.iIcons, kBonus) == kCells;
}

BoardState Cfzy_GameLogic::RespinBoard() {
    const BaseInfoBase& base = ScreenState::Base();
    return base.iFreeTotal != base.iFreeLeft || base.iGameType == 1 ? kNineCellsBoard : kBonusBoard;
}

int64_t Cfzy_GameLogic::JackpotOf(Jackpot jackpot) {
    return s_baseInfo.llJackpot[jackpot][std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1)];
}

void Cfzy_GameLogic::ParseGameInfoExport(const Board& board) {
    std::ranges::copy(board.symbols, s_gameInfo.iIcons);
    std::ranges::copy(board.values, s_gameInfo.iBonusValue);
    ParseGameInfo(board.symbols, 0, 1);
}

void Cfzy_GameLogic::SetBonusMoney(std::span<const int> values) {
    for (int cell = 0; cell < kCells; ++cell)
        if (values[cell] != 0) m_iBonusMoney[cell] = values[cell];
}

}  // namespace SLOTCOMMON_NS
