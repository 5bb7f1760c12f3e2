// The invisible layer through which the lobby runs a betting game.
#pragma once

#include "framework/PZGameLayer.h"
#include "games/betting/B_MoreGameInterface.h"

class VK_QvLobbyLayer;

namespace ns_bgame_qv_game {

// Makes the game's view and hides the lobby. When the view has left it brings the lobby back and goes itself;
// so it does at once for a game that there isn't.
class B_MoreGameLayer : public PZGameLayer, public B_MoreGameInterface {
public:
    // The lobby may be null.
    static B_MoreGameLayer* create(VK_QvLobbyLayer* lobby, int subGameId) {
        return make<B_MoreGameLayer>(lobby, subGameId);
    }
    B_MoreGameLayer(VK_QvLobbyLayer* lobby, int subGameId);
    void onEnter() override;

    void CallbackMoreGameEnter(B_SUB_GAME_ID id) override;
    void CallbackMoreGameExit(B_SUB_GAME_ID id, B_GlobalInfo& info) override;
    // True if the player has fewer coins: then he hears it in the lobby, and the host goes.
    bool CheckMoneyLimit(int limit, const std::string& gameName);

private:
    void OnClickGame(Ref*) { OnEnterGame(m_iSubGameID); }
    void OnEnterGame(int id);
    void OnClickBack(Ref*);

    const int m_iSubGameID;
    const WeakRef<VK_QvLobbyLayer> m_pLobbyLayer;
};

}  // namespace ns_bgame_qv_game
