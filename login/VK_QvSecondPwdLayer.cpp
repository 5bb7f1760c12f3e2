#include "login/VK_QvSecondPwdLayer.h"

#include "app/net/GameLogicLayer.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "framework/ModalMask.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/LobbyAction.h"
#include "login/AccountWidgets.h"
#include "login/SafetyHooks.h"
#include "login/VK_QvSafeCenterManageLayer.h"

namespace {

constexpr int kMostLetters = 16;

// Lobby texts, beside those of PasswordText.
enum {
    kRepeat = 200,
    kRepeatHint = 203,
    kNeedsBothKinds = 209,
    kRepeatIsEmpty = 211,
    kTips = 276,
    kDiffer = 373,
    kIsSet = 478,
};

// What the server's records call the steps.
enum Step { kOpened = 5, kSet = 6 };

void RecordStep(Step step) {
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(kUseCoinSending, step, 0, 0, 0);
}

}  // namespace

void VK_QvSecondPwdLayer::onEnter() {
    constexpr float kBoxWidth = 372;
    constexpr Size kInputSize{350, 52};
    const auto& texts = VK_QvGameText::g_szGameText;
    PZGameLayer::onEnter();
    RecordStep(kOpened);
    AddModalMask(this);
    m_pFrame = AddAccountFrame(this, "VK_mmsz_title.png", kSmallFrame, [this] { onBtnCancel(); });

    Node* box = AddInputRow(m_pFrame, texts[kPasswordText], {-117, 85}, kBoxWidth);
    m_pPassword = AddRowInput(box, RowInput::Password, texts[kPasswordRuleText], kMostLetters, kInputSize);
    box = AddInputRow(m_pFrame, texts[kRepeat], {-117, 20}, kBoxWidth);
    m_pRepeated = AddRowInput(box, RowInput::Password, texts[kRepeatHint], kMostLetters, kInputSize);
    AddRewardLine(m_pFrame, VK_LogicLayer::GetSecondPwdAward(), {0, -45});

    const auto confirm = [this] { onBtnConfirm(); };
    PutAt(m_pFrame, CreateDialogButton(ButtonColor::Green, kCaptionOk, confirm), {0, -125})
        ->setZoomScale(0.02f);
    AddTips();
    ComMethod::DoPopAni(m_pFrame, 0.75f, true);
}

// An icon with a bubble that is there until the icon is tapped.
void VK_QvSecondPwdLayer::AddTips() {
    constexpr Vec2 kPlace{-180, -145};
    TipsLook look;
    look.arrow = 80;
    look.maxWidth = 400;
    Node* bubble = VK_QvLobbyTipsNode::CreateTipsNode(VK_QvGameText::g_szGameText[kTips], look);
    if (!bubble) return;
    PutAt(m_pFrame, bubble, kPlace - Vec2(0, 30), 2);
    const auto showOrHide = [bubble] { bubble->setVisible(!bubble->isVisible()); };
    PutAt(m_pFrame, CreateButton("VK_zs_icon.png", "BtnTips", showOrHide, {.zoom = 0.1f}), kPlace);
}

void VK_QvSecondPwdLayer::onBtnCancel() {
    PlayClick();
    SafetyHooks::runLobbyAction(kActionNext, {});
    m_center.removeFromParent();
}

int VK_QvSecondPwdLayer::FindMistake() const {
    constexpr int kOnlyDigits = 4, kOnlyLetters = 5;
    const std::string& password = m_pPassword->getText();
    const std::string& repeated = m_pRepeated->getText();
    if (password.empty()) return kPasswordIsEmptyText;
    const int broken = VK_LogicLayer::CheckPasswordCorrect(password);
    if (broken == kOnlyDigits || broken == kOnlyLetters) return kNeedsBothKinds;
    if (broken != 0) return kPasswordRuleText;
    if (repeated.empty()) return kRepeatIsEmpty;
    return password == repeated ? 0 : kDiffer;
}

void VK_QvSecondPwdLayer::onBtnConfirm() {
    PlayClick();
    if (const int mistake = FindMistake()) {
        const std::string& text = VK_QvGameText::g_szGameText[mistake];
        if (mistake == kPasswordIsEmptyText || mistake == kRepeatIsEmpty) {
            VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(text, this);
        } else {
            Say(this, text);
        }
        return;
    }
    const auto send = [password = m_pPassword->getText()] {
        int award = 0;  // the lobby's records have it
        return VK_LogicLayer::shareLogicLayer()->SendSetSecondPwdReq(password, award);
    };
    RunAccountRequest(this, send, [this] { ShowBindSuccLayer(); });
}

void VK_QvSecondPwdLayer::ShowBindSuccLayer() {
    constexpr int kNote = 87;
    RecordStep(kSet);
    m_center.AwaitReward();
    m_pFrame->setVisible(false);
    const std::string stars(m_pPassword->getText().size(), '*');
    AddSuccessPanel(this, {.title = kIsSet, .caption = kIsSet, .value = stars, .note = kNote}, [this] {
        m_center.CallBackCenterCloseLayer(VK_QvSafeCenterManageLayer::Task::SecondPwdSet);
    });
}
