// The first screen: gets the application ready to play and logs the player in.
#pragma once

#include <string>

#include "app/IShellScreen.h"
#include "framework/PZGameLayer.h"
#include "lobby/logic/ILogicLayerInterface.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "platform/PlatformListeners.h"

class ConsentRow;
class ServerConfDownload;

// Fetches the configuration, asks whether there is a newer application, and then logs in by itself or waits
// for the player to choose how. A login has two steps: the first one proves who the player is and brings a
// user id and a token, the second one fetches the player. Then the scene loads the lobby.
//
// Accounts with a password have a window of their own, which hands over to this screen when it's done.
class VK_QvLoginLogicLayer : public PZGameLayer,
                             public IShellScreen,
                             public ILogicLayerInterface,
                             public ICallBackFaceBookAuth,
                             public ICallBackLineAuth,
                             public ICallBackThirdAuth,
                             public IWebMsgInterface {
public:
    // What the screen does by itself once everything is ready.
    enum AutoLoginKind { kWaitForPlayer, kLastLogin, kFacebookLogin, kUpdateNow };
    // How the player has logged in; stored as "last_login_type".
    enum LoginKind { kNoLogin, kFacebook, kGuest, kOutside, kAccount };

    explicit VK_QvLoginLogicLayer(int autoLogin = kWaitForPlayer);
    ~VK_QvLoginLogicLayer() override;
    // The present one, or null.
    static VK_QvLoginLogicLayer* sharedLoginLogicLayer();

    // --- for the windows that log in with an account
    // The player is logged in: loads the lobby. The argument has no meaning.
    void ShowLobbyLoading(int = 0);
    // Offers the new application, if the server has told of one.
    void ShowUpdateLayer();
    // Outside logins and the guest's; without a sender no click is heard. They do nothing until the player
    // has agreed to the terms.
    void OnBtnFBLogin(Ref* sender = nullptr);
    void OnBtnLineLogin(Ref* sender = nullptr);
    void OnBtnGuestLogin(Ref* sender = nullptr);

    void onEnter() override;
    void onExit() override;
};
