// The view of a game in script that plays in a room of a game server.
#pragma once

#include "script/com/Buffer.h"
#include "script/hosts/LuaGameLogic.h"
#include "script/hosts/ScriptHostView.h"

// It logs in behind a waiting box, and runs the main script when the server starts the game; that adds a
// child "LuaGame". Until then a failure is told in a box that leads back to the lobby. From then on the
// script hears of everything, and decides.
class LuaGameView : public ScriptHostView, public ILuaGameView {
public:
    // With what the script's functions are called. Messages are whole, in a "com.Buffer".
    enum LuaGameViewHandlerType {
        kMainMessage = 1,
        kFirstMainMessage,  // on arrival; true, or a number other than 0, consumes it
        kAllMessage,
        kEnterBackGround,
        kEnterForeGround,
        kKickOut,       // code, text
        kAuthenResult,  // result, centre server, server, game
        kGameError,     // code, text
    };

    LuaGameView();
    // The newest, or null.
    static LuaGameView* GetInstance() { return m_gLuaGameView.get(); }

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override { m_logic.ReadMsgUpdate(seconds); }
    void OnTimer(int id) override;

    void ConnectServer() { m_logic.BlockGetServerInfo(); }
    // The buffer begins with room for the head, which is filled in.
    void SendMsgToMainSocket(common_ns::Buffer* message, uint16_t type);
    bool IsMainSocketConnect() const { return m_logic.IsMainSocketConnect(); }
    bool IsAllSocketConnect() const { return m_logic.IsAllSocketConnect(); }
    void IniMainSocketAuthen(bool withAll) { m_logic.IniMainSocketAuthen(withAll); }
    void IniAllSocketAuthen() { m_logic.IniAllSocketAuthen(); }
    void QuitGameToLogin();

    void CallBackEnterBackGround() override { TellScript(kEnterBackGround); }
    void CallBackEnterForeGround() override { TellScript(kEnterForeGround); }

    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    bool CallBackFirstHandleMainSocketNetMsg(Bytes message) override;
    void CallBackHandleAllSocketNetMsg(Bytes message) override;
    void CallBackGameError(int code, const std::string& reason) override;
    void CallBackKickOutServer(int code, const std::string& text) override;
    void CallBackAuthenResult(int result, int centerServerId, int serverId, int gameId) override;
    int GetBlockCenterServerID() const override { return m_iCenterServerID; }
    int GetBlockServerID() const override { return m_iServerID; }
    int GetGameID() const override { return m_iGameID; }

private:
    // Shows the waiting box, for a limited time; the server is chosen a moment later.
    void ConnectSoon();
    void EndWaiting();
    std::string ErrorText(int code) const;
    // The player hears of it here unless the game is there to tell him.
    void Fail(const std::string& text);

    static inline WeakRef<LuaGameView> m_gLuaGameView;

    LuaGameLogic m_logic{*this};
    int m_iCenterServerID = 0, m_iServerID = 0;
    bool m_bWaiting = false;
};
