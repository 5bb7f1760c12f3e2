#include "lobby/friends/send_coins/VK_QvSendConfirmLayer.h"

#include "common/MoneyText.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"
#include "lobby/main/RunningLobby.h"

using namespace social;
using namespace sending;

void VK_QvSendConfirmLayer::Build() {
    constexpr int kTitle = 492;
    LogStepWithCoins(kAskedToConfirm, User().iMoney);
    Sprite* frame = AddStretched(this, "VK_tc_3.png", {540, 340}, ScreenMiddle());
    const float middle = MiddleOf(*frame).x;
    Label* title =
        PutAt(frame, ComMethod::CreateThaiBigTTFOutLineLabel(LobbyText(kTitle), 30), {middle, 286});
    title->setTextColor(Color4B(kRose));
    ComMethod::AddKuangLeftToLable(frame, title);
    AddStretched(frame, "XK_tc_bg.png", {476, 148}, {middle, 193});
    AddFacts(frame);

    const auto addButton = [&](const char* picture, int caption, const char* name, float side,
                               void (VK_QvSendConfirmLayer::*click)()) {
        PutAt(frame,
              CreateButton(picture, name, Calls(this, click),
                           {.caption = ButtonText(caption), .captionSize = 35, .scale = 0.9f}),
              {middle + side, 68});
    };
    addButton(kGreenButton, kCaptionNo, "BtnDontSend", -114, &VK_QvSendConfirmLayer::onBtnCancel);
    addButton(kYellowButton, kCaptionOk, "BtnSendNow", 114, &VK_QvSendConfirmLayer::onBtnConfirm);
}

void VK_QvSendConfirmLayer::AddFacts(Node* frame) const {
    constexpr int kFirstCaption = 493;
    struct Fact {
        const char* name;
        std::string text;
        float cutAt = 0;
    };
    const Fact facts[] = {{"ConfirmedName", m_receiver.szNickName.Text(), 280},
                          {"ConfirmedId", std::to_string(m_receiver.iUserId)},
                          {"ConfirmedAmount", Amount(m_llAmount, kGrouped)}};
    constexpr TextLook kLook = {28, kRose, kRegular, kLeft};
    for (int row = 0; const Fact& fact : facts) {
        Vec2 place = {51, 240 - 46.f * row};
        place.x +=
            AddText(frame, LobbyText(kFirstCaption + row++), kLook, place)->getContentSize().width + 10;
        Label* value = AddCutText(frame, fact.text, kLook, place, fact.cutAt);
        value->setName(fact.name);
        ComMethod::SetLabelScaleByMaxWidth(value, 237);
    }
}

void VK_QvSendConfirmLayer::onBtnCancel() {
    if (m_bSends) return;
    PlayClick();
    m_pWindow->ShowSendChooseLayer(m_receiver, m_llAmount);
    removeFromParent();
}

// The job is the logic's, which outlives this window.
void VK_QvSendConfirmLayer::onBtnConfirm() {
    if (!isRunning() || m_pWindow->ShowsSamples() || std::exchange(m_bSends, true)) return;
    PlayClick();
    ShowWaiting(this);
    Logic().AddNextFrmaeToDoNew([self = RefPtr(this)](Ref*) { self->NextFrameSend(); });
}

void VK_QvSendConfirmLayer::NextFrameSend() {
    const RequestResult result = WithText(SendCoins(m_receiver, m_llAmount));
    if (isRunning()) return ShowOutcome(result);
    VK_QvLobbyLayer* lobby = RunningLobby();
    if (lobby && result.code != 0) ShowRefusal(lobby, result);
}

void VK_QvSendConfirmLayer::ShowOutcome(const RequestResult& result) {
    if (result.code == 0) {
        m_pWindow->CallBackSendSucc();
        return removeFromParent();
    }
    if (result.isOpen) {
        m_pWindow->RefreshLimits();
        m_pWindow->ShowSearchUserInfo();
        ShowRefusal(m_pWindow, result);
        return removeFromParent();
    }
    m_bSends = false;
    if (!AskForSecondPwd(result)) ShowRefusal(this, result);
}

bool VK_QvSendConfirmLayer::AskForSecondPwd(const RequestResult& refusal) {
    constexpr int kNeedsPwd = 230, kNeedsPwdAgain = 315;
    if (refusal.code != kNeedsPwd && refusal.code != kNeedsPwdAgain) return false;
    Say(this, refusal.text, [this, task = refusal.code == kNeedsPwd ? kCheckOrSetPwd : kCheckPwd] {
        ShowSecondPwd(task);
        removeFromParent();
    });
    return true;
}
