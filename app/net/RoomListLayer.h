// The rooms of a table game, from which the player enters one.
#pragma once

#include <string>
#include <vector>

#include "app/IShellScreen.h"
#include "app/net/GameProtocol.h"
#include "framework/PZGameLayer.h"

// A server, with its kind of room.
struct RoomItemInfo {
    int iGameID;
    int64_t lBasePoint;
    const HttpRoomTypeInfo* pRoomType;
    const HttpServerInfo* pServer;
};

// Chooses a server, has the scene make the game's view, and pumps that view until the server has let the
// player in. The lobby's window derives from it and draws the rooms.
class RoomListLayer : public PZGameLayer, public IShellScreen {
public:
    RoomListLayer();
    static RoomListLayer* create() { return make<RoomListLayer>(); }
    // The one that was on stage last. Where there is none, a plain one shows the errors of this frame.
    static RoomListLayer* shareRoomListLayer();

    void onEnter() override;
    void update(float seconds) override;

    // 0 the player enters the room or another one of its kind, 1 too many coins, -1 too few, 2 it's closed.
    virtual int onBtnEnterGame(const RoomItemInfo& item, int64_t money);
    // Back to the server where the player still sits; false if it isn't in the list.
    virtual bool EnterLockServer(int serverId, int lockServerId);
    // What the game's server said: a result of GameAuthenRes, or a GameConnectionError.
    virtual void GameViewAuthenResult(int result, int serverId, int lockServerId, int gameId);
    virtual void ShowAuthenErrorMsg(int code);
    virtual void ShowGameView();
    void QuitRoom();
    void QuitToLogin();

    // --- what the window overrides
    virtual void CallBackFirstVacResult(int, int) {}
    virtual void CallBackShowFirstBtn(bool) {}
    virtual void CallBackShowJiuJiBtn(bool) {}
    virtual void CallBackAutoGame(Ref*) {}
    // It may change the order.
    virtual void CallBackReorderRoomItem(std::vector<RoomItemInfo>& items, bool) {}
    // Whether the player may leave now.
    virtual bool CallBackQuitRoomList() { return true; }

protected:
    void SetRoomItemInfo();

    bool m_bShowGameNextFrame = false;  // 0.3 seconds after the server has let the player in
    bool m_bShowGameOnAuthen = true;
    HttpRoomTypeInfo m_RoomTypeInfo;         // of the chosen server
    std::vector<RoomItemInfo> m_vcRoomItem;  // lower stakes first; they point into the next two
    std::vector<HttpServerInfo> m_vcServerInfo;
    std::vector<HttpRoomTypeInfo> m_vcRoomTypeInfo;

private:
    void EnterSoon(const RoomItemInfo& item, int lockServerId);
    void EnterGame();
    void ReturnToGame(int serverId, int lockServerId, int gameId);

    ClientServerInfo m_EnterServer;
    int m_iEnterLockServerID = 0;
    bool m_bGameIsShown = false;  // in its place
};
