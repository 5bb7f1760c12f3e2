// The ways to log in, and what the server says to them.
#include <algorithm>

#include "app/GameSceneBase.h"
#include "app/net/GameLogicLayer.h"
#include "common/ISceneCallBack.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Buttons.h"
#include "framework/Text.h"
#include "framework/Windows.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "login/AccountWidgets.h"
#include "login/ConsentRow.h"
#include "login/VK_LoginAccountMainLayer.h"
#include "login/VK_QvLoginLogicLayer.h"
#include "platform/OsApiBase.h"

namespace {

constexpr int kWindowOrder = 100;
constexpr int kLine = 13;  // of the outside logins
constexpr int kMostSignIns = 10, kMostRenewals = 3;
constexpr int kNoFacebookText = 43, kNoLineText = 93;  // each offers to play as a guest

// See LoginRefusal for those of accounts.
enum Refusal { kSignInExpired = 302, kTokenExpired = 326 };

using LoginKind = VK_QvLoginLogicLayer::LoginKind;
using enum VK_QvLoginLogicLayer::LoginKind;

struct FirstStep {
    LoginKind kind;
    WebMsgType message;
    const char* name;  // in the log
    WebMsgResult (*send)(WebMsgWay way);
};
constexpr FirstStep kFirstSteps[] = {
    {kFacebook, kWebThirdUserLogin, "NextFrameFBLogin",
     [](WebMsgWay way) { return Logic().SendThirdUserLogin(way); }},
    {kOutside, kWebCommThirdUserLogin, "NextFrameThirdLogin",
     [](WebMsgWay way) { return Logic().SendCommThirdUserLogin(way); }},
    {kAccount, kWebUserIDPwdLogin, "NextFrameIDLogin",
     [](WebMsgWay way) {
         const UserLoginInfoDef& login = VK_LogicLayer::m_UserLoginInfo;
         return Logic().SendUserIDPwdLogin(login.iAccountUserID, login.szAccountPassword, 0, {}, way);
     }},
    {kGuest, kWebGuestLogin, "NextFrameGuestLogin",
     [](WebMsgWay way) { return Logic().SendGuestLogin(way); }},
};

// What the server counts.
enum GuestEvent { kGuestPressed, kGuestFound, kGuestByItself };
enum FacebookEvent {
    kFacebookPressed,
    kFacebookSignedIn,
    kFacebookFound,
    kFacebookRefused,
    kFacebookExpired
};
void Report(GuestEvent event) {
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(kUseGuestLogin, event, 0, 0, 0);
}
void Report(FacebookEvent event) {
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(kUseFacebookLogin, event, 0, 0, 0);
}

}  // namespace

// --- what the player presses

bool VK_QvLoginLogicLayer::MayLogIn(Ref* sender) {
    KillTimer(kGuestTimer);
    m_iRenewals = 0;
    if (sender) PlayClick();
    // A sign-in that is still under way would take the place of this login.
    Platform().m_pCallBackFaceBookAuth = nullptr;
    Platform().m_pCallBackLineAuth = nullptr;
    Platform().m_pCallBackThirdAuth = nullptr;
    return m_bGameConfReady && m_pPolicyNode->Ask();
}

void VK_QvLoginLogicLayer::OnBtnFBLogin(Ref* sender) {
    Report(kFacebookPressed);
    if (!MayLogIn(sender)) return;
    ++m_iThirdLoginTimes;
    Platform().m_pCallBackFaceBookAuth = this;
    Platform().facebookLogin();
}

void VK_QvLoginLogicLayer::OnBtnLineLogin(Ref* sender) {
    if (!MayLogIn(sender)) return;
    ++m_iThirdLoginTimes;
    Platform().m_pCallBackLineAuth = this;
    Platform().lineLogin();
}

void VK_QvLoginLogicLayer::OnBtnGuestLogin(Ref* sender) {
    if (!MayLogIn(sender)) return;
    Report(kGuestPressed);
    BeginLogin(kGuest);
}

void VK_QvLoginLogicLayer::OnBtnIDLogin(Ref* sender) {
    if (MayLogIn(sender)) OpenAccountWindow(VK_LoginAccountMainLayer::kAccountPage);
}

void VK_QvLoginLogicLayer::OnBtnKefu(Ref*) {
    constexpr size_t kShortestLink = 5;
    KillTimer(kGuestTimer);
    const std::string& page = Logic().m_LobbyInfo.strServicePage;
    if (page.size() >= kShortestLink)
        return VK_QvLobbyLayer::ShowWebView(page, nullptr, g_szBaseText[kLineCustomerService], 0, 0, 0, this);
    if (Node* window = Windows::Open(windows::kService, {.host = this})) addChild(window, kWindowOrder);
}

// The page for codes logs in once more with the account that was refused.
void VK_QvLoginLogicLayer::OpenAccountWindow(int page) {
    const UserLoginInfoDef& login = Logic().m_UserLoginInfo;
    auto* window = VK_LoginAccountMainLayer::create();
    if (page == VK_LoginAccountMainLayer::kCodePage) {
        window->setShowType(page, std::to_string(login.iAccountUserID), login.szAccountPassword);
    } else {
        window->setShowType(page);
    }
    addChild(window, kWindowOrder);
}

// --- logging in without the player

void VK_QvLoginLogicLayer::AutoLogin() {
    const int kind = std::exchange(m_iAutoLogin, kWaitForPlayer);
    if (kind == kSignInWithFacebook) return OnBtnFBLogin();
    if (kind == kLikeLastTime && LogInLikeLastTime()) return;
    Platform().m_pCallBackThirdAuth = this;  // the platform application may have sign-ins of its own
    PointAtFirstLogin();
}

bool VK_QvLoginLogicLayer::LogInLikeLastTime() {
    constexpr float kSeconds = 10;
    switch (Logic().m_UserLoginInfo.iLastLoginType) {
        case kFacebook: return OnBtnFBLogin(), true;
        case kGuest: return OnBtnGuestLogin(), true;
        case kOutside: return OnBtnLineLogin(), true;
        case kAccount: return LogInWithSavedAccount();
    }
    if (IsOn(GameSwitch::kGuestLogin) && !VK_LogicLayer::IfGWApk()) SetTimer(kGuestTimer, kSeconds);
    return false;
}

bool VK_QvLoginLogicLayer::LogInWithSavedAccount() {
    VK_LoginAccountMainLayer::ReadAccountInfo();
    if (VK_LoginAccountMainLayer::m_vcLocalAccountInfo.empty()) return false;
    const AccountInfo& account = VK_LoginAccountMainLayer::m_vcLocalAccountInfo.front();
    Logic().m_UserLoginInfo.iAccountUserID = ToInt(account.szAccountID);
    Logic().m_UserLoginInfo.szAccountPassword = account.szPassword;
    BeginLogin(kAccount);
    return true;
}

void VK_QvLoginLogicLayer::OnTimer(int id) {
    if (id != kGuestTimer) return;
    OnBtnGuestLogin();
    Report(kGuestByItself);
}

// --- signing in outside

void VK_QvLoginLogicLayer::SignInAgain(LoginKind kind) {
    const int renewals = m_iRenewals;  // it's still the same login
    if (kind == kFacebook) {
        Platform().facebookLogingOut();
        OnBtnFBLogin();
    } else {
        Platform().lineLogingOut();
        OnBtnLineLogin();
    }
    m_iRenewals = renewals;
}

void VK_QvLoginLogicLayer::CallBackFaceBookAuthRt(int errorCode, const std::string& code,
                                                  const std::string& token) {
    const bool succeeded = errorCode == 1;
    if (succeeded) {
        Logic().m_UserLoginInfo.szThirdAccountID = code;
        Logic().m_UserLoginInfo.szThirdAccessToken = token;
        Report(kFacebookSignedIn);
    }
    HandleSignIn({kFacebook, "facebook_auth_succ", kNoFacebookText}, succeeded, token);
}

void VK_QvLoginLogicLayer::CallBackLineAuthRt(int errorCode, const std::string& code,
                                              const std::string& token) {
    const bool succeeded = errorCode == 1;
    if (succeeded) {
        Logic().m_UserLoginInfo.iCommThirdType = kLine;
        Logic().m_UserLoginInfo.szCommThirdAuthInfo = code + "^&*" + token;
    }
    HandleSignIn({kOutside, "line_auth_succ", kNoLineText}, succeeded, token);
}

void VK_QvLoginLogicLayer::CallBackThirdAuth(int errorCode, int thirdType, const std::string& authInfo) {
    const bool succeeded = errorCode == 0;
    if (succeeded) {
        Logic().m_UserLoginInfo.iCommThirdType = thirdType;
        Logic().m_UserLoginInfo.szCommThirdAuthInfo = authInfo;
    }
    HandleSignIn({kOutside, "third_auth_succ", kNoFacebookText}, succeeded, authInfo);
}

void VK_QvLoginLogicLayer::HandleSignIn(const SignIn& way, bool succeeded, const std::string& text) {
    log("sign-in %s: %s", way.successKey, succeeded ? "done" : "failed");
    UserDefault* store = UserDefault::getInstance();
    if (succeeded) {
        store->setIntegerForKey(way.successKey, 1);
        store->flush();
        return BeginLogin(way.kind);
    }
    constexpr float kSeconds = 2;
    if (store->getIntegerForKey(way.successKey) == 1 && !text.empty())
        return GameSceneBase::ShowMsgBox(0, text, kMsgStrip, this, {}, {}, kSeconds);
    GameSceneBase::ShowMsgBox(0, g_szBaseText[way.guestOffer], kMsgTellCross, this,
                              [this](Ref*) { OnBtnGuestLogin(); });
}

// --- the two steps

void VK_QvLoginLogicLayer::BeginLogin(LoginKind kind) {
    ShowWaiting(this);
    const FirstStep* step = std::ranges::find(kFirstSteps, kind, &FirstStep::kind);
    const WebMsgResult sent = step->send(this);
    if (!sent.Ok()) ShowLoginError(this, sent.text);
}

void VK_QvLoginLogicLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    if (type == kWebGetGameConf) return HandleGameConf(result, text);
    if (type == kWebCheckVerUpdateInfo) return HandleUpdateInfo(result, text);
    if (type == kWebUserLogin) return HandleLogin(result, text);
    const FirstStep* step = std::ranges::find(kFirstSteps, type, &FirstStep::message);
    if (step == std::end(kFirstSteps)) return;
    log("%s iRet[%d]", step->name, result);
    HandleFirstStep(step->kind, result, text);
}

void VK_QvLoginLogicLayer::HandleFirstStep(LoginKind kind, int result, const std::string& text) {
    if (kind == kFacebook)
        Report(result == 0 ? kFacebookFound : result == kSignInExpired ? kFacebookExpired : kFacebookRefused);
    if (kind == kGuest && result == 0) Report(kGuestFound);
    if (result != 0) return HandleRefusal(kind, result, text);

    m_iLoginKind = kind;
    SetLastLogin(kind);
    ShowWaiting(this);
    const UserInfoDef& user = Logic().m_UserInfo;
    const WebMsgResult sent = Logic().SendUserLogin(user.iUserID, user.szUserToken, this);
    if (!sent.Ok()) ShowLoginError(this, sent.text);
}

void VK_QvLoginLogicLayer::HandleRefusal(LoginKind kind, int result, const std::string& text) {
    GameSceneBase::CloseMsgBox();  // not every way on shows another one
    const bool isLine = kind == kOutside && Logic().m_UserLoginInfo.iCommThirdType == kLine;
    if (result == kSignInExpired && (kind == kFacebook || isLine)) {
        if (m_iThirdLoginTimes < kMostSignIns) return SignInAgain(kind);
        return ShowLoginError(this, text, [](Ref*) { Platform().GameExit(); });
    }
    if (kind != kAccount) return ShowLoginError(this, text);

    const auto offer = [&](LoginKind other) {
        OfferOutsideLogin(
            this, text, [this, other] { SignInAgain(other); },
            [this] { OpenAccountWindow(VK_LoginAccountMainLayer::kCodePage); });
    };
    const auto update = [this](Ref*) { ShowUpdateLayer(); };
    switch (result) {
        case kNeedsNewVersion: return GameSceneBase::ShowMsgBox(0, text, kMsgTellCross, this, update);
        case kNeedsFacebook: return offer(kFacebook);
        case kNeedsLine: return offer(kOutside);
        case kNeedsCode: return OpenAccountWindow(VK_LoginAccountMainLayer::kCodePage);
    }
    ShowAccountRefusal(this, text,
                       [this] { OpenAccountWindow(VK_LoginAccountMainLayer::kForgottenPassword); });
}

void VK_QvLoginLogicLayer::HandleLogin(int result, const std::string& text) {
    log("HANDLE_USER_LOGIN_NEW iRet[%d]", result);
    const bool isLine = Logic().m_UserLoginInfo.iCommThirdType == kLine;
    if (m_iLoginKind == kOutside && !isLine) SetLastLogin(kNoLogin);  // can't be done without the player

    // What the first step has brought counts no longer. A guest whom that doesn't help either begins anew.
    if (result == kTokenExpired && m_iLoginKind != kAccount && m_iRenewals < kMostRenewals) {
        if (++m_iRenewals == 2 && m_iLoginKind == kGuest) Logic().CleanLocalUserInfo();
        return BeginLogin(m_iLoginKind);
    }
    m_iRenewals = 0;
    if (result != 0) return ShowLoginError(this, text);
    GameSceneBase::CloseMsgBox();
    ShowLobbyLoading();
}
