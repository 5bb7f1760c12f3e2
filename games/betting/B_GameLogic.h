// The connections of one running betting game.
#pragma once

#include <span>

#include "app/net/BBaseGameManage.h"
#include "framework/PZGameLayer.h"
#include "games/betting/B_GlobalInfo.h"

namespace ns_bgame_qv_game {

class B_GameView;

// No open room admits the player's coins.
inline constexpr int kTooPoorForRooms = -99;

// Chooses the room's server and hands its messages to the view, whose invisible child it is. Each game
// derives its own for the messages of its rounds.
class B_GameLogic : public PZGameLayer, public IBGameCallBack, public BBaseGameManage {
public:
    explicit B_GameLogic(B_GameView* view) : BBaseGameManage(this), m_pGameView(view) {}
    void onExit() override;

    virtual void InitBaseInfo(const B_GlobalInfo& info) { m_GlobalInfo = info; }
    // Connects to the server where the player still has a game, or to one for his coins.
    virtual void BlockGetServerInfo();
    // Connects, whether there is a server for his coins or not.
    void ConnectServer();

    void CallBackGameError(int kind, int code, int sub, const std::string& text) override;
    void CallBackAuthenResult(int result, int serverId, int lockServerId, int gameId) override;
    virtual void CallBackAuthenResOK(int state);
    bool CallBackFirstHandleMainSocketNetMsg(Bytes message) override;
    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    void CallBackHandleAllSocketNetMsg(Bytes message) override;
    virtual void CallBackShowBullInfo(Bytes message);
    void CallBackHandleActGameBaseTaskInfo(Bytes message) override;
    void CallBackHandleActiveMoney(int kind, int amount) override;

    B_GlobalInfo m_GlobalInfo;
    float m_fSilence = 0;  // seconds that an open bet has waited for the room

protected:
    template <class View>
    struct Handler {
        int type;
        void (View::*handle)(Bytes message);
        bool isOfRound = true;  // others don't end the silence of a round that hangs
    };
    // To the game's handler of that type, if it has one. Other messages wait meanwhile.
    template <class View, size_t kCount>
    void Dispatch(View* view, const Handler<View> (&handlers)[kCount], Bytes message) {
        for (const Handler<View>& handler : handlers) {
            if (handler.type != GameMessageType(message)) continue;
            if (handler.isOfRound) m_fSilence = 0;
            ++m_iLockMsgCount;
            (view->*handler.handle)(message);
            --m_iLockMsgCount;
        }
    }

private:
    B_GameView* const m_pGameView;
};

}  // namespace ns_bgame_qv_game
