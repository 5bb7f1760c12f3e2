// Tasks for one hand, and those of free-task rooms.
#include "games/zuzadu/ZuZaduJL_FreeTaskChooseLayer.h"
#include "games/zuzadu/ZuZaduJL_FreeTaskLayer.h"
#include "games/zuzadu/ZuZaduJL_GameView.h"
#include "games/zuzadu/ZuZaduJL_OneTaskLayer.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/Shorthands.h"

namespace ns_zuzadujl_qv_game {

namespace {

constexpr int kTaskOrder = 30;
constexpr size_t kUnreadOfTask = sizeof(FreeTask::szUnused);

Vec2 TaskCorner() { return AtLeftCorner({-520, 314}); }

Vec2 TaskStart(bool isFirstShow) { return isFirstShow ? ScreenMiddle() : AtLeftCorner({-520, 400}); }

ZuZaduJL_FreeTaskLayer& FreeTaskPanel() { return *ZuZaduJL_FreeTaskLayer::shareFreeTaskLayer(); }

}  // namespace

bool ZuZaduJL_GameView::IsPayment(Bytes message) const {
    const int type = GameMessageType(message);
    if (type == kOneTask) {
        const auto task = ReadRecord<OneTaskMsg>(message);
        return task && task->cKind == OneTaskMsg::kCompleted;
    }
    if (type == kFreeTaskProgress) {
        const auto progress = ReadRecord<FreeTaskProgress>(message);
        return progress && progress->iKind == FreeTaskProgress::kCompleted;
    }
    return TileGameView::IsPayment(message);
}

void ZuZaduJL_GameView::HandleOneTaskMsg(Bytes message) {
    const auto task = ReadRecord<OneTaskMsg>(message);
    if (!task) return;
    ZuZaduJL_OneTaskLayer* panel = ZuZaduJL_OneTaskLayer::shareOneTaskLayer();
    if (task->cKind == OneTaskMsg::kFailed) return panel->SetTaskResult(0);
    if (task->cKind == OneTaskMsg::kCompleted) {
        GainTickets(task->iReward);
        panel->SetTaskResult(task->iReward);
        return LobbyChat().SendChatContentVipReqByGameId(kGameId, task->iReward, 1, false);
    }
    if (task->cKind > OneTaskMsg::kFailed || task->iTaskID == 0) return;
    const bool isFirstShow = task->cKind == OneTaskMsg::kShow && task->cIsFirstShow > 0;
    panel->ShowOneTask(*task, this, this, TaskStart(isFirstShow), TaskCorner(), isFirstShow, kTaskOrder);
}

void ZuZaduJL_GameView::HandleChooseFreeTask(Bytes message) {
    const auto offers = ReadRecord<FreeTaskOffers>(message, sizeof(FreeTaskOffers) - kUnreadOfTask);
    if (!offers) return;
    ZuZaduJL_FreeTaskChooseLayer* window = ZuZaduJL_FreeTaskChooseLayer::shareLayer();
    if (!window || !window->isRunning()) {
        window = make<ZuZaduJL_FreeTaskChooseLayer>(*this);
        AddEffect(window, 102);
    }
    window->ShowAllTask(*offers);
    FreeTaskPanel().SetNextGameChangTask(false);
    if (offers->iHasTask == 0) FreeTaskPanel().CloseTask(false);
}

void ZuZaduJL_GameView::LocalShowChooseFreeTask(const FreeTask& task) {
    Send(FreeTaskReq{.iTaskID = task.iTaskID});
    ShowFreeTask(task, true);
    SitDownAnywhere();
}

void ZuZaduJL_GameView::HandleFreeTaskInfoNotice(Bytes message) {
    const auto info =
        ReadRecord<FreeTaskInfo>(message, offsetof(FreeTaskInfo, task) + sizeof(FreeTask::iTaskID));
    if (!info) return;
    const bool hasTask = info->task.iTaskID != 0;
    if (hasTask && !ReadRecord<FreeTaskInfo>(message, sizeof(FreeTaskInfo) - kUnreadOfTask)) return;
    if (!info->cIsSeated) AskForSeat();
    if (hasTask) ShowFreeTask(info->task, false);
}

void ZuZaduJL_GameView::ShowFreeTask(const FreeTask& task, bool isFirstShow) {
    FreeTaskPanel().ShowFreeTask(task, this, this, TaskStart(isFirstShow), TaskCorner(), isFirstShow,
                                 kTaskOrder);
}

void ZuZaduJL_GameView::HandleFreeTaskSuccNotice(Bytes message) {
    const auto progress = ReadRecord<FreeTaskProgress>(message);
    if (!progress) return;
    if (progress->iKind == FreeTaskProgress::kCounted)
        return FreeTaskPanel().RefreshNowSuccNum(progress->iReached);
    if (progress->iKind != FreeTaskProgress::kCompleted) return;

    // He may have stood up after the hand that completed it.
    A_PlayerNode* me = Me();
    if (me)
        me->llMoney = Plus(me->llMoney, progress->iReward);
    else
        Purse::Add(Purse::kCoins, progress->iReward);
    TellLobby();
    FreeTaskPanel().SetTaskResult(progress->iReward);
    LeaveForOtherTasks();
}

bool ZuZaduJL_GameView::IFNowSendChangFreeTask() {
    if (IsWatching()) LeaveForOtherTasks();
    return IsWatching();
}

void ZuZaduJL_GameView::LeaveForOtherTasks() {
    SendLeaveTableReq(kLeaveRemoved);
    SendChangFreeTask();
}

}  // namespace ns_zuzadujl_qv_game
