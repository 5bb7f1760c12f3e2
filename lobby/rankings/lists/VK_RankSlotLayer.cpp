#include "lobby/rankings/lists/VK_RankSlotLayer.h"

#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/lists/RankingLog.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"

void VK_RankSlotLayer::onEnter() {
    RankTab::onEnter();
    AddFrameAndList(kWithPagesAndBar);
    AddPages({kTodayText, kThisWeekText, kAllTimeText});
    TurnToPage(m_iPage);
}

void VK_RankSlotLayer::TurnToPage(int page) {
    SendGameRankData(page);
    LogListShown(LoggedList::kSlots, page);
}

void VK_RankSlotLayer::SendGameRankData(int page) {
    EmptyListAndWait();
    RemoveOwnBar();
    m_iPage = page;
    Ask([this, page] { return Logic().SendGetSlotRankingReq(page, m_pWindow); },
        [this, page] { RefreshViewList(page); });
}

void VK_RankSlotLayer::TakeReply() { ShowIfAnswered(Logic().m_AllRankInfo.iLastSlotPage == m_iPage); }

void VK_RankSlotLayer::RefreshViewList(int page) {
    if (page != m_iPage) return;
    ShowMyRankInfo(page);
    EmptyList();
    int index = 0;
    for (const SlotRankingInfo& row : Logic().m_AllRankInfo.slot[page].rows) {
        GoldRankingInfo player;
        VK_QvRankingLayer::ChangeSlotRankDataToLobbyRankData(player, row, false);
        AddPlayerRow(player, RankColumns::kCoins, index++);
    }
    FinishList();
}

void VK_RankSlotLayer::ShowMyRankInfo(int page) {
    const GetSlotRankingRes& own = Logic().m_AllRankInfo.slot[page].own;
    ShowOwnPlayerBar({own.iRankNo, ToInt64(own.szMoney), RankColumns::kCoins});
}
