#include "lobby/rankings/lists/VK_RankUnionLayer.h"

#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"
#include "lobby/rankings/lists/VK_QvRankingUnionItem.h"

void VK_RankUnionLayer::onEnter() {
    RankTab::onEnter();
    AddFrameAndList(kWithBar);
    Ask([this] { return Logic().SendGetUnionRankingReq(m_pWindow); }, [this] { RefreshViewList(); });
}

void VK_RankUnionLayer::RefreshViewList() {
    ShowMyRankInfo();
    EmptyList();
    int index = 0;
    for (const UnionRankingInfo& row : Logic().m_AllRankInfo.unions.rows)
        AddRow(make<VK_QvRankingUnionItem>(row), index++);
    FinishList();
}

void VK_RankUnionLayer::ShowMyRankInfo() {
    constexpr int kNoUnionText = 513;
    const UnionRankingInfo& own = Logic().m_AllRankInfo.unions.own;
    const RankColumns bar = AddOwnBar();
    if (own.iRankNo == 0) {
        AddText(bar.parent, LobbyText(kNoUnionText), {26, {250, 170, 162}, kBold},
                {RankingRow::kSize.width / 2, bar.y});
        return;
    }
    AddOwnRank(bar, own.iRankNo);
    bar.AddUnion(own, "VK_lb_rank_gh_iconrs2.png");
}
