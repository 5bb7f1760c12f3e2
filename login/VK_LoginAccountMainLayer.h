// The window for logging in with an account id and a password, and the accounts that this device remembers.
#pragma once

#include <string>
#include <vector>

#include "framework/PZGameLayer.h"

// An account with which the player has logged in.
struct AccountInfo {
    static constexpr int kKeepType = -1;

    std::string szAccountID = {};  // as the player has typed it
    std::string szPassword = {};
    int iAccountType = 1;  // that of the player's record; an update may keep the one that is stored
};

// What the pages ask of their window.
class ICallBackAccountLogin {
public:
    virtual ~ICallBackAccountLogin() = default;
    // The server has accepted these: fetches the player and loads the lobby.
    virtual void CallBackLogin(const std::string& accountId, const std::string& password) = 0;
    virtual void CallBcakCancle() = 0;
    // See VK_LoginAccountMainLayer::setShowType.
    virtual void CallBackShowLayer(int type, const std::string& accountId, const std::string& password) = 0;
    // This application is too old for the account.
    virtual void CallBcakShowUpdate() = 0;
};

// Lies above the login screen, keeps all touches from it and shows one page at a time. After a login it hands
// over to that screen and goes.
class VK_LoginAccountMainLayer : public PZGameLayer, public ICallBackAccountLogin {
public:
    enum ShowType { kAccountPage, kForgottenPassword, kCodePage };

    VK_LoginAccountMainLayer();
    static VK_LoginAccountMainLayer* create() { return make<VK_LoginAccountMainLayer>(); }
    // To be called before it's added. Only the page for the code, which logs in once more with these, takes
    // an account; any other type is the page that asks for it.
    void setShowType(int type, const std::string& accountId = {}, const std::string& password = {});

    // --- SavedAccounts.cpp: at most four, the one used last in front
    static void ReadAccountInfo();
    static void SaveAccountInfo();
    // Adds or updates it, puts it in front and saves.
    static void AddAccountInfo(const AccountInfo& account);

    static inline std::vector<AccountInfo> m_vcLocalAccountInfo;

    void CallBackLogin(const std::string& accountId, const std::string& password) override;
    void CallBcakCancle() override;
    void CallBackShowLayer(int type, const std::string& accountId, const std::string& password) override;
    void CallBcakShowUpdate() override;
    void onEnter() override;

private:
    void ShowPage();

    int m_iShowType = kAccountPage;
    std::string m_szAccountID, m_szPassword;
    WeakRef<Node> m_pPage;
};
