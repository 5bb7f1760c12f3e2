// The tab that explains invitations, in words or by a video.
#include "app/Dialogs.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "lobby/gifts/invite/VK_QvInviteACTLayer.h"
#include "lobby/logic/Shorthands.h"

constexpr const char *kRulesNode = "Node_1", *kVideoNode = "Node_2", *kVideoButton = "Button_video",
                     *kBlackScreen = "m_pLayerColor";

void VK_QvInviteACTLayer::FillRules() {
    enum { kFriendGetsText = 400, kFriendPlaysText = 401, kThirdRuleText = 402, kFourthRuleText = 404 };
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    Node* panel = Panel(kRulesTab);
    OnClick(panel, "Button_rule", WithClick([this] { ShowRulesOrVideo(true); }));
    OnClick(panel, kVideoButton, WithClick([this] { ShowRulesOrVideo(false); }));
    // Two buttons share this name. The one looked up from the panel turns to the video's half, the
    // one looked up from Node_2 starts playing.
    OnClick(FindPart(panel, kVideoNode), kVideoButton, [this] { onBtnStartVedio(); });
    const std::string rules[] = {FormatText(LobbyText(kFriendGetsText), lobby.iInviteSwitch),
                                 FormatText(LobbyText(kFriendPlaysText), lobby.iInviteValue),
                                 LobbyText(kThirdRuleText),
                                 LobbyText(kFourthRuleText),
                                 {}};
    // The art counts its lines from 1, so rules[0] goes to Text_rule_1 and rules[4] to
    // Text_rule_5.
    for (int i = 0; i < std::ssize(rules); ++i)
        SetText(FindPart(panel, kRulesNode), FormatText("Text_rule_%d", i + 1), rules[i]);
    ShowRulesOrVideo(false);
}

void VK_QvInviteACTLayer::ShowRulesOrVideo(bool showsRules) {
    const auto show = [panel = Panel(kRulesTab)](const char* node, const char* button, bool on) {
        SetShown(panel, node, on);
        // The button turns transparent instead of invisible, because an invisible one would take
        // no touches and the player couldn't switch back.
        if (Node* light = FindPart(panel, button)) light->setOpacity(on ? 255 : 0);
    };
    show(kRulesNode, "Button_rule", showsRules);
    show(kVideoNode, kVideoButton, !showsRules);
}

void VK_QvInviteACTLayer::onBtnStartVedio() {
    ShowWaiting(this);
    LayerColor* black = LayerColor::create(Color4B::BLACK);
    // Scaled about its middle, it reaches half a screen past every edge.
    black->setScale(2);
    addChild(black, 50, kBlackScreen);

    ui::VideoPlayer* video = ui::VideoPlayer::create();
    m_pVideo = video;
    video->setContentSize(Director::getInstance()->getWinSize());
    video->setKeepAspectRatioEnabled(true);
    video->addEventListener([this](Ref*, ui::VideoPlayer::EventType event) { videoEventCallback(event); });
    video->setFileName("video/invite_act_video.mp4");
    video->seekTo(0);
    PutAt(this, video, ScreenMiddle(), 10);
    // A second tap would add another player and overwrite m_pVideo, so the button stays hidden
    // until VideoCompletedNextFrame.
    SetShown(FindPart(Panel(kRulesTab), kVideoNode), kVideoButton, false);
}

void VK_QvInviteACTLayer::videoEventCallback(ui::VideoPlayer::EventType event) {
    // Events that come after VideoCompletedNextFrame has let go of the player are dropped here.
    if (!m_pVideo) return;
    // Playing has to wait until the file is loaded, so the start is here and not in
    // onBtnStartVedio.
    if (event == ui::VideoPlayer::EventType::Prepared) return m_pVideo->play();
    if (event != ui::VideoPlayer::EventType::Completed) return;
    GameSceneBase::CloseMsgBox();
    m_pVideo->setVisible(false);
    // The player is still in the midst of sending this event. It is hidden now and removed a frame
    // later, so that it isn't destroyed inside its own callback.
    scheduleOnce(&VK_QvInviteACTLayer::VideoCompletedNextFrame, 0);
}

// Also the way out by the Back key, perhaps while the waiting box is still up or with no video at
// all. Each step therefore copes with nothing to undo.
void VK_QvInviteACTLayer::VideoCompletedNextFrame(float) {
    GameSceneBase::CloseMsgBox();
    removeChildByName(kBlackScreen);
    SetShown(FindPart(Panel(kRulesTab), kVideoNode), kVideoButton, true);
    // The member is cleared before the removal, so an event sent meanwhile meets the null check in
    // videoEventCallback.
    if (const WeakRef<ui::VideoPlayer> video = std::exchange(m_pVideo, nullptr)) video->removeFromParent();
}

void VK_QvInviteACTLayer::onKeyReleased(int keyCode, Event*) {
    // Back ends the video but leaves the layer open.
    if (keyCode == kKeyBack) VideoCompletedNextFrame(0);
}
