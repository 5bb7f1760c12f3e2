#include "lobby/rankings/lists/VK_RankGoldLayer.h"

#include "common/PropId.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/lists/RankingLog.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"

void VK_RankGoldLayer::onEnter() {
    RankTab::onEnter();
    AddFrameAndList(kWithBar);
    LogListShown(LoggedList::kCoins, 0);
    Ask([this] { return Logic().SendGetGoldRankingReq(m_iKind, m_pWindow); },
        [this] { RefreshViewList(m_iKind); });
}

void VK_RankGoldLayer::TakeReply() { ShowIfAnswered(Logic().m_AllRankInfo.iLastGoldKind == m_iKind); }

void VK_RankGoldLayer::RefreshViewList(int kind) {
    if (kind != m_iKind) return;
    ShowMyRankInfo();
    EmptyList();
    int index = 0;
    for (const GoldRankingInfo& row : Logic().m_AllRankInfo.gold[kind].rows)
        AddPlayerRow(row, Currency(), index++);
    FinishList();
}

void VK_RankGoldLayer::ShowMyRankInfo() {
    const int64_t amount =
        m_iKind == 1 ? Logic().GetPropInfo(kPropCoinBox).iPropNum : Purse::Has(Purse::kCoins);
    ShowOwnPlayerBar({Logic().m_AllRankInfo.gold[m_iKind].own, amount, Currency()});
}
