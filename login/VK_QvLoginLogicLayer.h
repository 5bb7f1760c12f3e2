// The first screen: gets the application ready to play and logs the player in.
#pragma once

#include <string>

#include "app/IShellScreen.h"
#include "common/ISceneCallBack.h"
#include "framework/PZGameLayer.h"
#include "lobby/logic/ILogicLayerInterface.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "platform/PlatformListeners.h"

class ConsentRow;
class VK_GameUpdateLayer;

// Fetches the configuration, asks whether there is a newer application, and then logs in by itself or waits
// for the player to choose how. A login has two steps: the first one proves who the player is and brings a
// user id and a token, the second one fetches the player. Then the scene loads the lobby.
//
// Accounts with a password have a window of their own, which hands over to this screen when it's done. Each
// concern has a source file of its own.
class VK_QvLoginLogicLayer : public PZGameLayer,
                             public IShellScreen,
                             public ILogicLayerInterface,
                             public ICallBackFaceBookAuth,
                             public ICallBackLineAuth,
                             public ICallBackThirdAuth,
                             public IWebMsgInterface {
public:
    // How the player has logged in; stored as "last_login_type".
    enum LoginKind { kNoLogin, kFacebook, kGuest, kOutside, kAccount };

    explicit VK_QvLoginLogicLayer(int autoLogin = kWaitForPlayer);
    ~VK_QvLoginLogicLayer() override;
    // The present one, or null.
    static VK_QvLoginLogicLayer* sharedLoginLogicLayer();

    // --- VK_QvLoginLogicLayer.cpp: the screen
    void onEnter() override;
    void onExit() override;
    // The player is logged in: loads the lobby. The argument has no meaning.
    void ShowLobbyLoading(int = 0);
    void CallBackLobbyNotLoaded() override;

    // --- StartUp.cpp
    void GetGameConf() override;

    // --- LoginMethods.cpp. The buttons do nothing until the player has agreed to the terms; without a
    // sender no click is heard.
    void OnBtnFBLogin(Ref* sender = nullptr);
    void OnBtnLineLogin(Ref* sender = nullptr);
    void OnBtnGuestLogin(Ref* sender = nullptr);
    void OnBtnIDLogin(Ref* sender = nullptr);
    void OnBtnKefu(Ref* sender = nullptr);
    void OnTimer(int id) override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    void CallBackFaceBookAuthRt(int errorCode, const std::string& code, const std::string& token) override;
    void CallBackLineAuthRt(int errorCode, const std::string& code, const std::string& token) override;
    void CallBackThirdAuth(int errorCode, int thirdType, const std::string& authInfo) override;

    // --- PackageUpdate.cpp: a new application
    // Offers it, if the server has told of one.
    void ShowUpdateLayer();
    void CallBackUpdateInstallStatus(int status, int done, int total) override;
    void CallBackUpdateInstallResult(int result, int errorType) override;

private:
    // Runs until a new player does something: then he becomes a guest.
    static constexpr int kGuestTimer = 101;

    // --- the screen
    using ButtonMethod = void (VK_QvLoginLogicLayer::*)(Ref* sender);
    ui::Button* AddButton(const char* name, const char* picture, const Vec2& place, ButtonMethod onClick);
    void AddButtons();
    void AddVersion();
    void AddAwardBadge();
    void ListenToBackKey();
    void AskToQuit();
    void ShowBtns(bool show);
    void PointAtFirstLogin();

    // --- start-up
    void NextGetGameConf();
    void HandleGameConf(int result, const std::string& text);
    void UpdateServerConf();
    void HandleServerConf(const HttpResponse& response);
    void NextGetUpdateInfo();
    void HandleUpdateInfo(int result, const std::string& text);

    // --- logging in
    void AutoLogin();
    // False if the player has to choose.
    bool LogInLikeLastTime();
    bool LogInWithSavedAccount();
    // What every button for a login does first: false if the player hasn't agreed to the terms yet.
    bool MayLogIn(Ref* sender);
    void SignInAgain(LoginKind kind);
    struct SignIn {
        LoginKind kind;
        const char* successKey;  // of the settings: 1 once it has succeeded here
        int guestOffer;          // the text for those who have never done it
    };
    void HandleSignIn(const SignIn& way, bool succeeded, const std::string& text);
    void BeginLogin(LoginKind kind);
    void HandleFirstStep(LoginKind kind, int result, const std::string& text);
    void HandleRefusal(LoginKind kind, int result, const std::string& text);
    void HandleLogin(int result, const std::string& text);
    // The pages are the window's show types.
    void OpenAccountWindow(int page);

    // --- a new application
    void JudgeUpdate();
    void OfferUpdate(int type, const Job& refuse = {});
    void OnUpdateEvent();
    bool InstallPackage();
    void AskAfterInstalling();
    void ShowInstalling();
    void EndUpdate();

    WeakRef<ui::Button> m_pBtnFBLogin, m_pBtnGuestLogin, m_pBtnIDLogin, m_pBtnKefu;
    WeakRef<ConsentRow> m_pPolicyNode;
    WeakRef<VK_GameUpdateLayer> m_pProgress;

    int m_iAutoLogin;
    bool m_bGameConfReady = false;  // nobody logs in before
    int m_iServerConfTimes = 0;     // how often lists of servers have been asked for
    int m_iThirdLoginTimes = 0;     // sign-ins outside that were asked for
    int m_iRenewals = 0;            // first steps that were repeated for the second one
    LoginKind m_iLoginKind = kNoLogin;
};
