#include "slots/themes/tree/Tree_GameLogic.h"

#include <algorithm>

#include "lobby/logic/records/Shop.h"

namespace SLOTCOMMON_NS {

void Tree_GameLogic::TakeBaseInfo() {
    if (IsInReplayGame()) m_baseInfo.iRespinLeft = 0;  // the player's own aren't part of it
    m_gameInfo.iGameType = m_baseInfo.stBase.iGameType;
    m_gameInfo.iGoldNum = std::clamp(+m_baseInfo.iGoldNum, 0, Tree::kMostGolds);
    m_gameInfo.iRespinLeft = m_baseInfo.iRespinLeft;
    m_gameInfo.iIcons = m_baseInfo.iIcons;
    m_gameInfo.iIconMuls = m_baseInfo.iIconMuls;
}

// The server has added the golds to each coin already; the screen does so again while they fly.
void Tree_GameLogic::TakeGameInfo() {
    m_iResultBetIndex = Local().m_iBetIndex;
    m_baseInfo.iRespinLeft = m_gameInfo.iRespinLeft;
    m_gameInfo.iGoldNum = std::clamp(+m_gameInfo.iGoldNum, 0, Tree::kMostGolds);
    if (m_gameInfo.iFeatureFlag != Tree::kGoldsFly) return;
    for (int32_t& multiple : m_gameInfo.iIconMuls)
        if (multiple > 0) multiple -= m_gameInfo.iGoldNum;
}

void Tree_GameLogic::ChangeReslutForParseGameInfo(std::span<int> grid, int) {
    for (int cell = 0; cell < std::ssize(grid); ++cell)
        if (WildMulOf(cell / Tree::kRows) > 0) grid[cell] = kWildSymbol;
}

int Tree_GameLogic::WildMulOf(int column) {
    return column >= 0 && column < Tree::kColumns ? std::max(+m_gameInfo.iReelWildMul[column], 0) : 0;
}

Tree_GameLogic::WildColor Tree_GameLogic::CheckMulWild(int multiple) {
    if (multiple >= 50) return {1, "gold"};
    if (multiple >= 20) return {2, "green"};
    return multiple >= 10 ? WildColor{3, "yellow"} : WildColor{4, "red"};
}

std::vector<int> Tree_GameLogic::CoinCells() {
    std::vector<int> cells;
    for (int cell = 0; cell < Tree::kCells; ++cell)
        if (m_gameInfo.iIcons[cell] == Tree::kCoin || m_gameInfo.iIcons[cell] == Tree::kRedCoin)
            cells.push_back(cell);
    return cells;
}

Tree_CoinLanding Tree_GameLogic::LandCoins(const Tree_GameInfo& before, Tree_GameInfo& now) {
    constexpr size_t kMerged = 3;
    Tree_CoinLanding landing{.hasMoreCoins = std::ranges::count_if(now.iIcons, Tree::IsCoin) >
                                             std::ranges::count_if(before.iIcons, Tree::IsCoin)};
    std::vector<int> reds;
    for (int cell = 0; cell < Tree::kCells; ++cell) {
        if (before.iIcons[cell] == Tree::kRedCoin)
            reds.push_back(cell);
        else if (now.iIcons[cell] == Tree::kRedCoin)
            landing.newRedCoins.push_back(cell);
        else if (now.iIcons[cell] == Tree::kGoldCoin)
            landing.hasGold = true;
    }
    if (reds.size() > kMerged || reds.size() + landing.newRedCoins.size() < kMerged) return landing;

    const auto merging = landing.newRedCoins.begin() + (kMerged - reds.size());
    reds.insert(reds.end(), landing.newRedCoins.begin(), merging);
    landing.newRedCoins.erase(landing.newRedCoins.begin(), merging);
    const Tree_CoinLanding::Merge merge{reds[0], reds[1], reds[2],
                                        AddAmount<int>(before.iIconMuls[reds[0]], before.iIconMuls[reds[1]])};
    for (const int cell : {merge.first, merge.second}) now.iIcons[cell] = now.iIconMuls[cell] = 0;
    now.iIcons[merge.target] = Tree::kCoin;
    now.iIconMuls[merge.target] = merge.sum;
    landing.merge = merge;
    return landing;
}

}  // namespace SLOTCOMMON_NS
