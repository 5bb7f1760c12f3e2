#include "lobby/rankings/replay/VK_QvComfirmRepalayLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/messages/RunBlocking.h"
#include "framework/ModalMask.h"
#include "lobby/logic/ReplayFile.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/Avatars.h"
#include "lobby/rankings/RankingParts.h"

using namespace rankings;

void VK_QvComfirmRepalayLayer::onEnter() {
    ReplayStart::onEnter();
    AddPlist("comm_msg_box_res.plist");
    PlayWindowSound(true);
    AddModalMask(this);
    Node* frame = AddLobbyFrame(this, "VK_rank_ts.png", kSmallFrame, [this] { onBtnClose(this); });
    AddQuestion(frame);
    Node* button =
        AddTouchable(frame, kGreenButton, "BtnGo", {0, -135}, [this](Ref* sender) { onBtnGo(sender); });
    m_pCaption = PutAt(button, ComMethod::CreateButtonTTF("", 36, kCaptionGreen), MiddleOf(*button));
    ShowCountDown();

    m_bDownloading = true;
    doHttpRequest(ReplayUrl());
    schedule(&VK_QvComfirmRepalayLayer::OnSecondTimer, 1);
}

void VK_QvComfirmRepalayLayer::AddQuestion(Node* frame) const {
    constexpr int kBeforeGameText = 302, kAfterGameText = 303;
    constexpr Color3B kPlain = {230, 93, 103}, kBright = {255, 217, 101};
    const std::pair<std::string, Color3B> pieces[] = {{LobbyText(kBeforeGameText), kPlain},
                                                      {VK_LogicLayer::GetGameName(m_info.iGameId), kBright},
                                                      {LobbyText(kAfterGameText), kPlain}};
    ui::RichText* question = ui::RichText::create();
    question->ignoreContentAdaptWithSize(false);
    question->setContentSize({600, 60});
    question->setAnchorPoint(kLeft);
    for (const auto& [text, color] : pieces)
        question->pushBackElement(ui::RichElementText::create(0, color, 255, text, "arial.ttf", 24));
    PutAt(frame, question, {-300, 95});
    PutAt(frame, CreateGameIcon(m_info.iGameId), {0, -5})->setScale(0.6f);
}

void VK_QvComfirmRepalayLayer::ShowCountDown() {
    m_pCaption->setString(FormatText("%s(%d)", ButtonText(kCaptionOk), m_iCountDown));
}

void VK_QvComfirmRepalayLayer::OnSecondTimer(float) {
    --m_iCountDown;
    ShowCountDown();
    if (m_iCountDown <= 0) onBtnGo(nullptr);
}

void VK_QvComfirmRepalayLayer::onBtnGo(Ref* sender) {
    ClickIf(sender);
    if (sender) LogReplayUse(kReplayConfirmed, m_info.iGameId, 0, 0, m_info.szReplayId);
    StopCountDown();
    if (!m_bDownloading) return CallBackIntoRePlayGame();
    m_iWaitDownload = 1;
    ShowWaiting(this);
}

void VK_QvComfirmRepalayLayer::onHttpRequestFileCompleted(bool isSaved) {
    if (!isSaved) {
        StopCountDown();
        return TellDownloadFailed([this](Ref*) { onBtnClose(this); });
    }
    m_bDownloading = false;
    if (m_iWaitDownload == 1) CallBackIntoRePlayGame();
}

void VK_QvComfirmRepalayLayer::onBtnClose(Ref* sender) {
    if (sender) LogDeclined();
    ClickIf(sender);
    removeFromParent();
}
