// What the pages of the account window have in common.
#pragma once

#include <string>

#include "common/messages/RunBlocking.h"
#include "framework/PZGameLayer.h"
#include "login/VK_LoginAccountMainLayer.h"
#include "login/VK_QvLoginLogicLayer.h"
#include "platform/PlatformListeners.h"

// Logs in with an id and a password, as far as the server's yes; the window does the rest. Knows what to do
// about a forgotten password.
class VK_LoginAccountBaseLayer : public PZGameLayer, public ILobbyView {
protected:
    explicit VK_LoginAccountBaseLayer(ICallBackAccountLogin* callBack) : m_pCallBack(callBack) {}

    // Without a code the account alone must do.
    void LogIn(const std::string& accountId, const std::string& password, const std::string& code = {});
    virtual void OnRefused(const RequestResult& result);
    // Opens the page for that, if the server has named one.
    void FindPassword();
    // Closes the window and signs in anew with the outside account.
    void LogInWithFacebook();
    void LogInWithLine();
    void CloseWindow() { m_pCallBack->CallBcakCancle(); }
    // A line of the base texts.
    void Tell(int text);

    // What stands in the page.
    virtual std::string AccountID() const = 0;

    ICallBackAccountLogin* const m_pCallBack;  // the window, which holds the page
};
