#include "lobby/rankings/lists/VK_RankSlotJPLayer.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/rankings/lists/RankingLog.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"

namespace {

constexpr const char *kHasAskedForReplay = "Show_rank_jp_replay_Click_%d", *kGuideName = "SprHandle";

}  // namespace

void VK_RankSlotJPLayer::onEnter() {
    JackpotTab::onEnter();
    AddFrameAndList(kWithPages);
    m_pList->addTouchEventListener(
        [this](Ref* list, ui::TouchEventType type) { OnBtnTouchView(list, type); });
    m_pList->addEventListener(
        [this](Ref* list, ui::ListView::ListEvent type) { SelectedItemEvent(list, type); });
    AddPages({kAllTimeText, kThisWeekText});
    m_pChooser = make<VK_RankGameList>();
    m_pChooser->InitJpLayer(this);
    PutAt(this, m_pChooser.get(), ScreenMiddle() + Vec2(384, 257), 5);
    ShowList(1, 0);
}

void VK_RankSlotJPLayer::ShowList(int page, int gameId) {
    SendGameRankData(page, gameId);
    LogListShown(LoggedList::kJackpots, page, gameId);
}

void VK_RankSlotJPLayer::SendGameRankData(int page, int gameId) {
    m_pChooser->OnHideList();  // the buttons of the pages lie in front of it, so it doesn't hear them
    EmptyListAndWait();
    RemoveGuide();
    m_iPage = page;
    m_iGameId = gameId;
    m_pWindow->ShowDescribeText(VK_QvRankingLayer::kJackpotsTab, gameId);
    Ask([this, page, gameId] { return Logic().SendGetSlotJakpotRankingReq(page, gameId, m_pWindow); },
        [this] { RefreshViewList(m_iPage, m_iGameId); });
}

void VK_RankSlotJPLayer::TakeReply() {
    ShowIfAnswered(Logic().m_AllRankInfo.lastJackpots == std::pair(m_iPage, m_iGameId));
}

void VK_RankSlotJPLayer::RefreshViewList(int page, int gameId) {
    if (page != m_iPage || gameId != m_iGameId) return;
    m_pChooser->OnShowGameID(gameId);
    EmptyList();
    RemoveGuide();
    int index = 0;
    for (const SlotJakpotRankingInfo& row : Logic().m_AllRankInfo.jackpots[{page, gameId}].rows)
        AddJackpotRow(row, index++);
    if (index > 0 && !HasSeen(ForUser(kHasAskedForReplay).c_str())) ShowGuide();
    FinishList();
}

void VK_RankSlotJPLayer::NoteReplay(const SlotJakpotRankingInfo& row, bool) {
    RememberSeen(ForUser(kHasAskedForReplay).c_str());
    RemoveGuide();
    m_iGameId = row.iGameId;
    LogReplayTapped(LoggedList::kJackpots, m_iPage, m_iGameId, row.szReplayId);
}

void VK_RankSlotJPLayer::ShowGuide() {
    Node* hand =
        AddSkeleton(this, "vorn_guide_EFF_universal", {.loop = "xsyd"}, ScreenMiddle() + Vec2(503, 176), 3);
    hand->setName(kGuideName);
    hand->setScale(0.6f);
}

void VK_RankSlotJPLayer::RemoveGuide() { removeChildByName(kGuideName); }

void VK_RankSlotJPLayer::OnBtnTouchView(Ref*, ui::TouchEventType type) {
    if (type == ui::TouchEventType::Began) RemoveGuide();
}

void VK_RankSlotJPLayer::SelectedItemEvent(Ref*, ui::ListView::ListEvent type) {
    if (type == ui::ListView::ListEvent::SelectedItemStart) RemoveGuide();
}
