// The tasks that earn the spins.
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/PropId.h"
#include "common/ShareKind.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/events/task_wheel/VK_QvTaskWheelLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"

namespace {

enum WheelTask { kPlayHands = 1, kPlaySlots, kShareGame, kInviteFriend, kBuy, kWithoutButton };
constexpr Color3B kTaskWhite = {254, 255, 255}, kTaskViolet = {189, 145, 255};

std::string TaskText(const OneTaskWheelTaskDef& task) {
    constexpr int kBeforeFirst = 63;
    const int id = task.iTaskID;
    const std::string& line =
        ActivityText(kBeforeFirst + (id >= kPlayHands && id <= kWithoutButton ? id : 0));
    const bool namesTarget = id == kPlayHands || id == kPlaySlots || id == kWithoutButton;
    return namesTarget ? FormatText(line, task.iNeedNum) : line;
}

void AddTaskProgress(Node* row, const OneTaskWheelTaskDef& task) {
    const int done = std::min(task.iCurNum, task.iNeedNum);
    const int64_t percent = task.iNeedNum < 1 ? 0 : int64_t{100} * done / task.iNeedNum;
    Sprite* track = AddFrame(row, "VK_testspin_wheel_jdt_bg.png", {45, -13}, {.anchor = kLeft});
    AddBar(track, "VK_testspin_wheel_jdt.png", static_cast<float>(percent))->setName("pSprProgressBarTop");
    AddText(track, FormatText("%d/%d", done, task.iNeedNum), {18, kTaskWhite}, MiddleOf(*track))
        ->setName("pLabelPercentages");
}

void ShareInLobby(int kind) {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackShare(kind, {});
}

}  // namespace

void VK_QvTaskWheelLayer::AddTaskRow(size_t index) {
    const OneTaskWheelTaskDef task = Model().m_TaskInfo[index];
    Node* row = AddGroup(m_pMainNode, {-498, 144 - 76 * static_cast<float>(index)});
    AddFrame(row, "VK_testspin_wheel_icon_bg.png");
    AddFrame(row, "VK_testspin_wheel_icon_spin.png");
    AddText(row, TaskText(task), {24, kTaskWhite, kRegular, kLeft}, {45, 16})->setName("pLbtask");
    AddTaskProgress(row, task);
    m_pTaskBtnNode[index] = AddGroup(row, {389, 0});
    m_pTaskBtnNode[index]->setName("pBtnNodeInfo");
    RefresLeftTaskBtnState(task.iTaskID, false);
}

void VK_QvTaskWheelLayer::RefresLeftTaskBtnState(int taskId, bool animated) {
    constexpr int kDoneText = 70, kNotYetText = 71, kPlay = 50, kInvite = 41;
    constexpr int kCaptions[] = {kPlay, kPlay, kCaptionShare, kInvite, kCaptionShop};
    if (taskId < kPlayHands || taskId > kWithoutButton) return;
    const OneTaskWheelTaskDef& task = Model().m_TaskInfo[taskId - 1];
    Node* area = m_pTaskBtnNode[taskId - 1];
    if (!area || task.iTaskID != taskId) return;
    area->removeAllChildren();

    if (task.iGetFlag > 0 && animated) {
        AddSkeleton(area, kSkeleton, {"claim"});
    } else if (task.iGetFlag > 0) {
        AddText(area, ActivityText(kDoneText), {24, kTaskViolet}, {});
    } else if (task.iCurNum >= task.iNeedNum) {
        const auto collect = [=, this] { OnBtnGetTaskReward(taskId); };
        area->addChild(CreateButton(kGreenButton, FormatText("pBtnCollect%d", taskId), collect,
                                    {.caption = ButtonText(kCaptionCollect), .scale = 0.7f}));
        AddSkeleton(area, kSkeleton, {{}, "claim_sg"});
    } else if (taskId == kWithoutButton) {
        Label* note = AddText(area, ActivityText(kNotYetText), {24, kTaskViolet}, {});
        note->setDimensions(100, 56);
        note->setHorizontalAlignment(TextHAlignment::Center);
        note->setVerticalAlignment(TextVAlignment::Center);
    } else {
        const auto go = [=, this] { OnBtnGoToTask(taskId); };
        area->addChild(
            CreateButton(kYellowButton, FormatText("pBtnGo%d", taskId), go,
                         {.caption = ButtonText(kCaptions[taskId - 1]), .scale = 0.7f, .zoom = 0.02f}));
    }
}

void VK_QvTaskWheelLayer::OnBtnGoToTask(int taskId) {
    if (m_bBusy) return;
    log("OnBtnGoToTask %d", taskId);
    LogLobbyUse(kUseTaskWheel, kGoesToTask, 0, taskId);
    if (taskId == kInviteFriend) return ShowInViteLayer();
    Close();
    VK_QvLobbyLayer* lobby = RunningLobby();
    if (!lobby) return;
    switch (taskId) {
        case kPlayHands: return lobby->OnBtnQuickStart(nullptr);
        case kPlaySlots: return lobby->CallBackEnterSlots(nullptr);
        case kShareGame: return ShareInLobby(kShareSocial);
        case kBuy: return lobby->CallBackCommEvent(kCommonShop, 0, 0, 0, 0, 0);
    }
}

void VK_QvTaskWheelLayer::OnBtnGetTaskReward(int taskId) {
    if (m_bBusy) return;
    log("OnBtnGetTaskReward %d", taskId);
    RunBlocking(
        this, [taskId] { return Logic().SendFinishTaskWheelReq(taskId); },
        [this, taskId] {
            RefresLeftTaskBtnState(taskId, true);
            RefreshBtnContent();
            PlayMotion(m_pSpinAni, {"btn_spin_d", "btn_idle"});
        });
}

void VK_QvTaskWheelLayer::ShowInViteLayer() {
    constexpr const char* kPage = "pInviteRootNode";
    constexpr int kCopy = 51;
    removeChildByName(kPage);
    LogLobbyUse(kUseTaskWheel, kInvites, 0, kOpensPage);
    Node* page = AddScene(this, "csd/VornHall_TaskWheel_InviteFriendNode.csb", 100);
    page->setName(kPage);
    AddModalMask(page, 0);
    ConnectCross(page, WithClick([this] { removeChildByName(kPage); }));

    const auto copy = [this] {
        LogLobbyUse(kUseTaskWheel, kInvites, 0, kCopiesId);
        Platform().CopyTextToSysClipBoard(std::to_string(User().iUserID));
        GameSceneBase::ShowMsgBox(0, LobbyText(kTextIdCopied), kMsgStrip, this, {}, {}, 1.5f);
    };
    const auto share = [] {
        LogLobbyUse(kUseTaskWheel, kInvites, 0, kSharesId);
        ShareInLobby(Model().m_iSpecialPropID == kPropWallet ? kShareWallet : kShareCredit);
    };
    const Node *ownId = FindPart(page, "Image_InputBg_1"), *sharing = FindPart(page, "Image_InputBg_2");
    SetText(ownId, "Text_ID", std::to_string(User().iUserID));
    PutInto(ownId, "Node_btnPos",
            CreateButton(kGreenButton, "pBtnCopy", WithClick(copy), {.caption = ButtonText(kCopy)}));
    PutInto(
        sharing, "Node_btnPos",
        CreateButton(kYellowButton, "pBtnShareId", WithClick(share), {.caption = ButtonText(kCaptionShare)}));
}
