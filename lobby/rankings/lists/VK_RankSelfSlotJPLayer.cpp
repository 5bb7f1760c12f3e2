#include "lobby/rankings/lists/VK_RankSelfSlotJPLayer.h"

#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/lists/RankingLog.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"

void VK_RankSelfSlotJPLayer::onEnter() {
    constexpr int kHighestText = 296, kLatestText = 297;
    JackpotTab::onEnter();
    AddFrameAndList(kWithPages);
    m_pList->addEventListener(
        [this](Ref* list, ui::ScrollView::EventType type) { SelectedItemEventScrollView(list, type); });
    AddPages({kHighestText, kLatestText});
    SendGameRankData(1, 1);
}

void VK_RankSelfSlotJPLayer::SendGameRankData(int page, int dataPage) {
    m_bLoading = true;
    if (page != m_iPage) {
        m_iShownDataPage = 0;
        EmptyListAndWait();
    }
    m_iPage = page;
    m_iWantedDataPage = dataPage;
    Ask([this, page, dataPage] { return Logic().SendGetSlotSelfJakpotRankingReq(page, dataPage, m_pWindow); },
        [this] { OnReciveData(m_iPage, m_iWantedDataPage); });
}

// A list that has grown old begins anew, whichever part was asked for.
void VK_RankSelfSlotJPLayer::TakeReply() {
    LobbyAllRankInfo& lists = Logic().m_AllRankInfo;
    const int dataPage = lists.ownJackpots[m_iPage].iLastPage;
    const bool isAnswer =
        lists.iLastOwnJackpots == m_iPage && (dataPage == 1 || dataPage == m_iShownDataPage + 1);
    if (isAnswer) m_iWantedDataPage = dataPage;
    ShowIfAnswered(isAnswer);
}

void VK_RankSelfSlotJPLayer::OnReciveData(int page, int dataPage) {
    RefreshViewList(page, dataPage);
    m_bLoading = false;
}

// What is on the screen stays in its place when rows are added.
void VK_RankSelfSlotJPLayer::RefreshViewList(int page, int dataPage) {
    if (page != m_iPage) return;
    if (dataPage == 1) EmptyList();
    int index = 0;
    for (const SlotSelfJakpotRankingInfo& own : Logic().m_AllRankInfo.ownJackpots[page].pages[dataPage]) {
        SlotJakpotRankingInfo row;
        VK_QvRankingLayer::ChangeSlotSelfJPRankDataToJpRankData(row, own, false);
        AddJackpotRow(row, index++);
    }
    m_iShownDataPage = dataPage;
    if (dataPage == 1) return FinishList();
    m_pNote->setString("");
    if (index == 0) m_pList->jumpToBottom();
}

void VK_RankSelfSlotJPLayer::SelectedItemEventScrollView(Ref*, ui::ScrollView::EventType type) {
    constexpr float kPull = 50;
    if (type == ui::ScrollView::EventType::ContainerMoved && m_pList->getInnerContainerPosition().y >= kPull)
        CheckNeedLoadData();
}

// Of the second page there is only ever the first part.
void VK_RankSelfSlotJPLayer::CheckNeedLoadData() {
    if (!m_bLoading && m_iPage == 1 && m_iShownDataPage < Logic().m_AllRankInfo.ownJackpots[m_iPage].iPageNum)
        SendGameRankData(m_iPage, m_iShownDataPage + 1);
}

void VK_RankSelfSlotJPLayer::NoteReplay(const SlotJakpotRankingInfo& row, bool isScriptGame) {
    LogReplayTapped(LoggedList::kOwnJackpots, m_iPage, isScriptGame ? row.iGameId : 0, row.szReplayId);
}
