#include "login/VK_LoginAccountCodeLayer.h"

#include "app/BaseGlobal.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "login/AccountWidgets.h"

namespace {
constexpr float kCodeBoxX = -134;
constexpr int kEnterCode = 68;
}  // namespace

void VK_LoginAccountCodeLayer::onEnter() {
    constexpr int kNote = 69;
    AddPlist("VK_IDlogin_res.plist");
    PZGameLayer::onEnter();
    Node* frame = AddAccountFrame(this, "VK_ID_title.png", kHighSmallFrame, [this] { CloseWindow(); });
    AddRows(frame);
    AddNoteLine(frame, g_szBaseText[kNote], {0, -111}, 18);
    AddLoginButton(frame);
}

void VK_LoginAccountCodeLayer::AddRows(Node* frame) {
    constexpr int kAccountID = 56, kPassword = 58, kPhone = 62, kPhoneHint = 70, kCode = 63, kCodeHint = 66;
    constexpr int kLongestPhone = 15, kLongestCode = 10;
    constexpr float kCodeBoxWidth = 212;

    AddRowText(AddInputRow(frame, g_szBaseText[kAccountID], {kCodeBoxX, 157}), m_szAccountID);
    AddRowText(AddInputRow(frame, g_szBaseText[kPassword], {kCodeBoxX, 92}),
               std::string(m_szPassword.size(), '*'), kAccountHintColor);
    m_pPhone = AddRowInput(AddInputRow(frame, g_szBaseText[kPhone], {kCodeBoxX, 27}), RowInput::Number,
                           g_szBaseText[kPhoneHint], kLongestPhone, {282, 52}, -20);
    m_pCode = AddRowInput(AddInputRow(frame, g_szBaseText[kCode], {kCodeBoxX, -38}, kCodeBoxWidth),
                          RowInput::Number, g_szBaseText[kCodeHint], kLongestCode, {kCodeBoxWidth, 52}, 14);

    m_pGetCode = PutAt(frame, CodeButton::create([this] { GetCode(); }), {156, -38});
}

void VK_LoginAccountCodeLayer::AddLoginButton(Node* frame) {
    const auto logIn = [this] {
        PlayClick();
        const std::string code = Trim(m_pCode->getText());
        if (code.empty()) return Tell(kEnterCode);
        LogIn(m_szAccountID, m_szPassword, code);
    };
    PutAt(frame, CreateDialogButton(ButtonColor::Green, kCaptionOk, logIn), {0, -183});
}

void VK_LoginAccountCodeLayer::GetCode() {
    constexpr int kWrongPhone = 67, kToLogIn = 5;
    constexpr size_t kShortestPhone = 10;
    constexpr int kRestAfterCode = 60, kRestAfterRefusal = 10;  // seconds
    const std::string phone = Trim(m_pPhone->getText());
    if (phone.size() < kShortestPhone || !BaseGlobal::IsStringNum(phone))
        return Say(this, g_szBaseText[kWrongPhone]);
    // Nobody is logged in yet: the server learns from the message's head whom the code is for.
    VK_LogicLayer::SetUserIDByEncry(ToInt(m_szAccountID));
    const auto answered = [this](bool isSent) {
        m_pGetCode->Rest(isSent ? kRestAfterCode : kRestAfterRefusal);
    };
    RequestCode(this, kToLogIn, phone, answered, [this] { CloseWindow(); });
}

void VK_LoginAccountCodeLayer::OnRefused(const RequestResult& result) {
    switch (result.code) {
        case kNeedsFacebook: return OfferOutsideLogin(this, result.text, [this] { LogInWithFacebook(); });
        case kNeedsLine: return OfferOutsideLogin(this, result.text, [this] { LogInWithLine(); });
        case kNeedsCode: return Tell(kEnterCode);  // its text is the phone's number
        default: VK_LoginAccountBaseLayer::OnRefused(result);
    }
}
