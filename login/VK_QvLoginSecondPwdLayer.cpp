#include "login/VK_QvLoginSecondPwdLayer.h"

#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "framework/ModalMask.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/AnswerText.h"
#include "login/AccountWidgets.h"
#include "login/SafetyHooks.h"

void VK_QvLoginSecondPwdLayer::onEnter() {
    constexpr int kMostLetters = 16;
    const auto& texts = VK_QvGameText::g_szGameText;
    PZGameLayer::onEnter();
    AddModalMask(this);
    Node* frame = AddAccountFrame(this, "VK_mmsz_title.png", kSmallFrame, [this] { onBtnCancel(); });
    Node* box = AddInputRow(frame, texts[kPasswordText], {-117, 40}, 380);
    m_pPassword =
        AddRowInput(box, RowInput::Password, texts[kPasswordRuleText], kMostLetters, {340, 62}, -10);

    const auto confirm = [this] { onBtnConfirm(); };
    PutAt(frame, CreateDialogButton(ButtonColor::Green, kCaptionOk, confirm), {0, -100})->setZoomScale(0.02f);
}

void VK_QvLoginSecondPwdLayer::onBtnCancel() {
    PlayClick();
    removeFromParent();
}

void VK_QvLoginSecondPwdLayer::onBtnConfirm() {
    PlayClick();
    const std::string password = m_pPassword->getText();
    if (password.empty()) {
        const std::string& text = VK_QvGameText::g_szGameText[kPasswordIsEmptyText];
        return VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(text, this);
    }
    const auto send = [password] {
        return VK_LogicLayer::shareLogicLayer()->SendLoginSecondPwdReq(password);
    };
    const auto done = [this] {
        SafetyHooks::secondPwdGiven();
        removeFromParent();
    };
    RunAccountRequest(this, send, done, [this](const RequestResult& result) { return ShowRefusal(result); });
}

bool VK_QvLoginSecondPwdLayer::ShowRefusal(const RequestResult& result) {
    const AnswerText answer(result.text);
    if (answer.message.empty() || result.code == kLoginExpired) return false;
    const auto act = [this, answer] {
        SafetyHooks::runLobbyAction(answer.action, answer.link);
        removeFromParent();
    };
    answer.action > 0 ? Ask(this, answer.message, act) : Say(this, answer.message);
    return true;
}
