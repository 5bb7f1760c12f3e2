#include "slots/themes/train/Train_GameLogic.h"

#include <algorithm>

#include "lobby/logic/records/Shop.h"

namespace SLOTCOMMON_NS {

using namespace Train;

// In a group that is too large the symbol's own coin comes before others.
std::vector<int> Train::GroupOf(std::span<const int> groups, int cell) {
    std::vector<int> members;
    for (int other = 0; other < std::ssize(groups); ++other) {
        const bool hasRoom = std::ssize(members) + (other < cell) < kMostCoins;
        if (other == cell || (hasRoom && groups[cell] != 0 && groups[other] == groups[cell]))
            members.push_back(other);
    }
    return members;
}

std::vector<int> Train_GameLogic::GroupOn(int cell) const {
    const bool isBonus = cell >= 0 && cell < kCells && m_iShowIcons[cell] == kBonus;
    return isBonus ? GroupOf(s_baseInfo.iGroupValue, cell) : std::vector<int>();
}

// --- the messages

void Train_GameLogic::TakeBaseInfo() {
    if (IsInReplayGame()) s_baseInfo.iRespinLeft = 0;
    m_iRespinCount = s_gameInfo.iRespinLeft = s_baseInfo.iRespinLeft;
    std::ranges::copy(s_baseInfo.iCellValue, s_gameInfo.iCellValue);
    std::ranges::copy(s_baseInfo.iIcons, m_iShowIcons.begin());
    std::ranges::copy(s_baseInfo.iCellValue, m_board.symbol.begin());
    std::ranges::copy(s_baseInfo.iCellKind, m_board.kind.begin());
    // Until the first respin the room tells the values of the reels, where they are numbers of groups.
    for (int cell = 0; cell < kCells; ++cell)
        if (m_board.kind[cell] != kNoCoin) m_board.symbol[cell] = kBonus;
}

void Train_GameLogic::TakeGameInfo() {
    AllAboardLogic::TakeGameInfo();
    s_baseInfo.llGrandPool = s_gameInfo.llGrandPool;
    std::ranges::copy(s_gameInfo.iCellValue, m_board.symbol.begin());
    std::ranges::copy(s_gameInfo.iCellKind, m_board.kind.begin());
    std::ranges::copy(s_gameInfo.iWheelResult, s_baseInfo.iWheelResult);
    m_bWheelFull = std::ranges::count(s_baseInfo.iWheelResult, kNoCoin) == 0;
    m_llGrand = s_gameInfo.llGrandWin;
    m_llSeriesWin = s_gameInfo.llAllAboardWin;
    m_bGrandHit = m_llGrand > 0 && !OnBoard();
    if (OnBoard()) return;
    std::ranges::copy(s_gameInfo.iIcons, m_iShowIcons.begin());
    std::ranges::copy(s_gameInfo.iCellValue, s_baseInfo.iGroupValue);
}

void Train_GameLogic::EvaluateResult() {
    const bool isOfReels = s_gameInfo.iGameType == kBaseGame || s_gameInfo.iGameType == kFreeGame;
    if (isOfReels && !OnBoard()) AllAboardLogic::EvaluateResult();
}

void Train_GameLogic::ChangeReslutForParseGameInfo(std::span<int> grid, int gameType) {
    for (size_t top = 0; gameType == kFreeGame && top + kRows <= grid.size(); top += kRows) {
        const std::span<int> reel = grid.subspan(top, kRows);
        if (std::ranges::count(reel, kWildSymbol) > 0) std::ranges::fill(reel, kWildSymbol);
    }
}

// --- coins and jackpots

int Train_GameLogic::MultipleOfJackpot(int type) {
    switch (type) {
        case kMinor: return s_baseInfo.iMinorMul;
        case kMajor: return s_baseInfo.iMajorMul;
        case kGrand: return s_baseInfo.iGrandMul;
        case kTrainMax: return s_baseInfo.iTrainMaxMul;
        default: return type < kMini ? 0 : s_baseInfo.iMiniMul;
    }
}

int Train_GameLogic::MultipleOfCoin(int kind) {
    return kind >= 0 ? kind : kind >= kMajorCoin ? MultipleOfJackpot(-kind) : 0;
}

int64_t Train_GameLogic::getBonusMoneyByType(int type) {
    return AddAmount(TimesBet(MultipleOfJackpot(type)), type == kGrand ? s_baseInfo.llGrandPool : 0);
}

int Train_Board::FindTrain() const {
    const auto found = std::ranges::find(kind, kTrainCoin);
    return found == kind.end() ? -1 : static_cast<int>(found - kind.begin());
}

}  // namespace SLOTCOMMON_NS
