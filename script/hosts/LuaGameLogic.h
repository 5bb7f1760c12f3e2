// The connection of a game in script to its room.
#pragma once

#include "app/net/BBaseGameManage.h"
#include "script/hosts/ILuaGameView.h"

// It knows no rules: what it hears goes to the view, which owns it. Tasks and gifts are dropped.
class LuaGameLogic : public BBaseGameManage, public IBGameCallBack {
public:
    explicit LuaGameLogic(ILuaGameView& view) : BBaseGameManage(this), m_view(view) {}

    // Chooses the server, connects and logs in.
    void BlockGetServerInfo();

    void CallBackGameError(int kind, int code, int sub, const std::string& text) override;
    void CallBackAuthenResult(int result, int centerServerId, int serverId, int gameId) override {
        m_view.CallBackAuthenResult(result, centerServerId, serverId, gameId);
    }
    void CallBackHandleMainSocketNetMsg(Bytes message) override {
        m_view.CallBackHandleMainSocketNetMsg(message);
    }
    bool CallBackFirstHandleMainSocketNetMsg(Bytes message) override {
        return m_view.CallBackFirstHandleMainSocketNetMsg(message);
    }
    void CallBackHandleAllSocketNetMsg(Bytes message) override {
        m_view.CallBackHandleAllSocketNetMsg(message);
    }

protected:
    bool MayKeepMore() const override { return false; }

private:
    ILuaGameView& m_view;
};
