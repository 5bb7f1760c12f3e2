// The one scene: which screen is on, and what all screens share.
#pragma once

#include <string>

#include "app/net/GameProtocol.h"
#include "common/BaseText.h"
#include "common/GlobalGameInfo.h"
#include "common/ISceneCallBack.h"
#include "common/MessageBoxType.h"
#include "framework/PZGameLayer.h"
#include "framework/PZGameScene.h"

// Switches between the login, the lobby, the room lists and the game views. GameScene makes these screens.
class GameSceneBase : public PZGameScene, public ISceneCallBack {
public:
    // --- the message box, there is only one. Texts break their lines at "!@".
    //
    // Shows a message on the screen `layer`; what it replaces is gone without an answer, unless
    // GameMsgBox::ShowUntilAnswered has shown it. The answers run on that layer after the box has closed.
    // Above 0 seconds the box answers by itself: no if `autoClose` is 1, else yes. Id 2 is a wide box. Modal
    // boxes keep touches from all else.
    static void ShowMsgBox(int id, const std::string& text, MessageBoxType type, PZGameLayer* layer,
                           const PZGameLayer::Job& confirm = {}, const PZGameLayer::Job& cancel = {},
                           float seconds = 0, int autoClose = 1, bool modal = true,
                           PZGameLayer* parent = nullptr);
    static void CloseMsgBox();

    // --- changing screens
    // Back from a game. The login then logs in by itself, and the lobby has been told the next game.
    enum QuitMode { kQuitToLobby = 0, kQuitToRoomList = 1, kQuitToLogin = -1, kQuitToNextGame = -2 };
    virtual void QuitGameView(int mode) {}
    // Loads the lobby, or with any other id that game.
    virtual void ShowLobbyLoding(int id) {}
    // Enters the table game of a UserLoginData in hexadecimal text.
    virtual void LobbyEnterGame(const std::string& login) {}
    // From the room list into the game: a new view, which connects first and is shown later. An id above 0
    // names another game.
    virtual void CreateGameView(int id) {}
    virtual void ShowGameView() {}
    // The screen has turned: the same game in a new view.
    virtual void ReCreateGameView() {}
    // Whether the room list lets go of the player, so that the lobby enters another game.
    virtual bool CallBackIntoGame(int autoGame, int centerServerId, int infoServerId,
                                  const std::string& text) {
        return false;
    }
    // The proxy can't be reached.
    virtual void CallBackProxyNotConnectIP(const std::string& host) {}

    // --- the shape of the screen
    virtual void ChangeDeviceOrientation() {}
    virtual void SetDefaultDesignSize(bool landscape) {}
    enum ScreenOrientation { kLandscape, kPortrait };
    static inline int m_iGameOrientation = kPortrait;
    // Wide and high screens show more than the design. These move what belongs to the left, right, top and
    // bottom; the last one is the middle.
    static inline Vec2 m_ptLOffset, m_ptROffset, m_ptTOffset, m_ptBOffset, m_ptSceneMid;

    // --- what all screens share
    static inline GlobalGameInfoDef& m_GlobalGameInfo = g_GlobalGameInfo;
    // Texts that several rooms use, such as that of network errors.
    static inline LanguageTable& g_szBaseText = ::g_szBaseText;
    // Seconds that a game server may be silent before the connection tries the proxy.
    static inline int m_iConnectWaitTime = 5;

    // The present scene, or null.
    static inline GameSceneBase* m_pGameScene = nullptr;
    // The screens; one that isn't shown may be kept.
    static inline RefPtr<PZGameLayer> m_pLoginLayer, m_pLobbyView, m_pRoomList, m_pGameView, m_pGameFarmeBase,
        m_pLobbyFarmeBase;
    // Somebody is logged in, and not on his way out.
    static bool IsPastLogin() { return !m_pLoginLayer || m_pLobbyFarmeBase; }

    UserLoginData m_UserLoginData;

    // --- for tests from a command line
    // Its words are the program, the game, the player, his token, and the address and port of a server. The
    // result is the start string for it.
    virtual std::string ParseCommandLine(const std::string& line);
    // With a port, all rooms lead to this server.
    std::string m_szTestServerIP;
    int m_iTestServerPort = 0;
};
