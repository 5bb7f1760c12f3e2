/*
 * Turns the server's records into the state that the screens read. TakeBaseInfo and TakeGameInfo
 * both limit the golds and rebuild m_coins from icons and multipliers. KeepLastInfo saves the old
 * board, so it has to run before TakeGameInfo replaces it. Tree_CoinBoard::Land compares a board
 * with the earlier one and carries out a merge of red coins on the board itself.
 */
#include "slots/themes/tree/Tree_GameLogic.h"

#include <algorithm>

#include "lobby/logic/records/Shop.h"

namespace SLOTCOMMON_NS {

void Tree_GameLogic::TakeBaseInfo() {
    if (IsInReplayGame()) s_baseInfo.iRespinLeft = 0;  // the player's own aren't part of it
    s_gameInfo.iGameType = s_baseInfo.stBase.iGameType;
    s_gameInfo.iGoldNum = std::clamp(+s_baseInfo.iGoldNum, 0, Tree::kMostGolds);
    s_gameInfo.iRespinLeft = s_baseInfo.iRespinLeft;
    s_gameInfo.iIcons = s_baseInfo.iIcons;
    s_gameInfo.iIconMuls = s_baseInfo.iIconMuls;
    m_coins = {s_gameInfo.iIcons, s_gameInfo.iIconMuls};
}

void Tree_GameLogic::KeepLastInfo() {
    Slot_ThemeLogic::KeepLastInfo();
    m_lastCoins = m_coins;
}

// The server has added the golds to each coin already; the screen does so again while they fly.
void Tree_GameLogic::TakeGameInfo() {
    s_baseInfo.iRespinLeft = s_gameInfo.iRespinLeft;
    s_gameInfo.iGoldNum = std::clamp(+s_gameInfo.iGoldNum, 0, Tree::kMostGolds);
    // Takes off what the flying golds will add again. A coin sent as 7 with 3 golds starts at 4,
    // and three calls of AddTo bring it back to 7. Cells at 0 stay at 0.
    for (int32_t& multiple : s_gameInfo.iIconMuls)
        if (s_gameInfo.iFeatureFlag == Tree::kGoldsFly && multiple > 0) multiple -= s_gameInfo.iGoldNum;
    m_coins = {s_gameInfo.iIcons, s_gameInfo.iIconMuls};
}

void Tree_GameLogic::ParseResultFlag(int gameType) {
    gameType == 1 ? PutActCoins({}) : Slot_ThemeLogic::ParseResultFlag(gameType);
}

void Tree_GameLogic::ChangeReslutForParseGameInfo(std::span<int> grid, int) {
    for (int cell = 0; cell < std::ssize(grid); ++cell)
        if (WildMulOf(cell / Tree::kRows) > 0) grid[cell] = kWildSymbol;
}

// A column outside the grid and a negative multiplier both give 0, which callers take as no wild
// on the reel.
int Tree_GameLogic::WildMulOf(int column) {
    return column >= 0 && column < Tree::kColumns ? std::max(+s_gameInfo.iReelWildMul[column], 0) : 0;
}

// The highest bound is tested first: 50 is gold, 49 green, 10 yellow and 9 red.
Tree_GameLogic::WildColor Tree_GameLogic::CheckMulWild(int multiple) {
    if (multiple >= 50) return {1, "gold"};
    if (multiple >= 20) return {2, "green"};
    return multiple >= 10 ? WildColor{3, "yellow"} : WildColor{4, "red"};
}

// --- the coins

int Tree_CoinBoard::AddTo(int cell) { return values[cell] = AddAmount(values[cell], 1); }

// Gold coins are left out. The cells come in rising order, which is also the order of the
// multipliers' flights.
std::vector<int> Tree_CoinBoard::CoinCells() const {
    std::vector<int> cells;
    for (int cell = 0; cell < Tree::kCells; ++cell)
        if (icons[cell] == Tree::kCoin || icons[cell] == Tree::kRedCoin) cells.push_back(cell);
    return cells;
}

Tree_CoinLanding Tree_CoinBoard::Land(const Tree_CoinBoard& before) {
    constexpr size_t kMerged = 3;
    // Counted before the merge below empties two cells, which would hide a newly landed coin.
    Tree_CoinLanding landing{.hasMoreCoins = std::ranges::count_if(icons, Tree::IsCoin) >
                                             std::ranges::count_if(before.icons, Tree::IsCoin)};
    std::vector<int> reds;
    for (int cell = 0; cell < Tree::kCells; ++cell) {
        if (before.icons[cell] == Tree::kRedCoin)
            reds.push_back(cell);
        else if (icons[cell] == Tree::kRedCoin)
            landing.newRedCoins.push_back(cell);
        else if (icons[cell] == Tree::kGoldCoin)
            landing.hasGold = true;
    }
    // A merge needs three red coins, old and new together. More than three old ones don't merge.
    if (reds.size() > kMerged || reds.size() + landing.newRedCoins.size() < kMerged) return landing;

    // New coins fill up what the old ones lack. With old reds in cells 2 and 8 and new ones in 5
    // and 11, cell 5 joins the merge and 11 stays in newRedCoins. The target is then cell 5, the
    // last of the three.
    const auto merging = landing.newRedCoins.begin() + (kMerged - reds.size());
    reds.insert(reds.end(), landing.newRedCoins.begin(), merging);
    landing.newRedCoins.erase(landing.newRedCoins.begin(), merging);
    // The values come from the board before the spin. If cells 2 and 8 had 4 and 3, the sum is 7.
    const Tree_CoinLanding::Merge merge{reds[0], reds[1], reds[2],
                                        AddAmount<int>(before.values[reds[0]], before.values[reds[1]])};
    // The board is already merged here, while doShowRespinItemFly still has to show it.
    for (const int cell : {merge.first, merge.second}) icons[cell] = values[cell] = 0;
    PutCoin(merge.target, merge.sum);
    landing.merge = merge;
    return landing;
}

}  // namespace SLOTCOMMON_NS
