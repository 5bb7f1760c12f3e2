#include "login/VK_LoginAccountBaseLayer.h"

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/AnswerText.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "login/AccountWidgets.h"
#include "platform/OsApiBase.h"

namespace {

constexpr int kNoAccountID = 54, kNoPassword = 55, kWrongAccountID = 97;

bool IsAccountID(const std::string& text) {
    constexpr int kHighest = 2147483639;
    const int64_t id = BaseGlobal::IsStringNum(text) ? ToInt64(text) : 0;
    return id >= 1 && id <= kHighest;
}

void LogInOutside(void (OsApiBase::*forget)(), void (VK_QvLoginLogicLayer::*logIn)(Ref*)) {
    (OsApiBase::shareOsApi()->*forget)();
    VK_QvLoginLogicLayer* login = VK_QvLoginLogicLayer::sharedLoginLogicLayer();
    if (login && login->isRunning()) (login->*logIn)(nullptr);
}

}  // namespace

void VK_LoginAccountBaseLayer::Tell(int text) { Say(this, g_szBaseText[text]); }

void VK_LoginAccountBaseLayer::LogIn(const std::string& accountId, const std::string& password,
                                     const std::string& code) {
    if (accountId.empty()) return Tell(kNoAccountID);
    if (!IsAccountID(accountId)) return Tell(kWrongAccountID);
    if (password.empty()) return Tell(kNoPassword);

    const int mode = code.empty() ? 0 : 1;
    const auto request = [=] {
        return VK_LogicLayer::shareLogicLayer()->SendUserIDPwdLogin(ToInt(accountId), password, mode, code);
    };
    const auto accepted = [=, this] { m_pCallBack->CallBackLogin(accountId, password); };
    const auto refused = [this](const RequestResult& result) {
        OnRefused(result);
        return true;
    };
    RunAccountRequest(this, request, accepted, refused);
}

void VK_LoginAccountBaseLayer::OnRefused(const RequestResult& result) {
    if (result.code == kNeedsNewVersion) {
        const auto update = [this](Ref*) { m_pCallBack->CallBcakShowUpdate(); };
        return GameSceneBase::ShowMsgBox(0, result.text, kMsgTellCross, this, update);
    }
    ShowAccountRefusal(this, result.text, [this] { FindPassword(); });
}

void VK_LoginAccountBaseLayer::FindPassword() {
    const std::string id = AccountID();
    if (id.empty()) return Tell(kNoAccountID);
    const AnswerText page = AnswerText::WithoutMessage(VK_LogicLayer::m_LobbyInfo.strPasswordPage);
    constexpr int kInWindow = 1;
    if (page.action == AnswerText::kPageInApplication) {
        VK_QvLobbyLayer::ShowWebView(page.link, this, "", 0, ToInt(id), kInWindow, getParent());
    } else if (page.action == AnswerText::kPageInBrowser) {
        VK_QvLobbyLayer::ShowWebPage(page.link, 0, ToInt(id));
    }
}

void VK_LoginAccountBaseLayer::LogInWithFacebook() {
    LogInOutside(&OsApiBase::facebookLogingOut, &VK_QvLoginLogicLayer::OnBtnFBLogin);
    CloseWindow();
}

void VK_LoginAccountBaseLayer::LogInWithLine() {
    LogInOutside(&OsApiBase::lineLogingOut, &VK_QvLoginLogicLayer::OnBtnLineLogin);
    CloseWindow();
}
