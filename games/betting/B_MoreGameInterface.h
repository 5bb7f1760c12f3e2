// What a betting game's view tells the layer that hosts it.
#pragma once

#include "games/betting/B_GlobalInfo.h"

namespace ns_bgame_qv_game {

class B_MoreGameInterface {
public:
    enum BackType { kBackToLobby, kBackToShop, kBackToLogin };

    virtual ~B_MoreGameInterface() = default;
    virtual void CallbackMoreGameEnter(B_SUB_GAME_ID id) = 0;
    virtual void CallbackMoreGameExit(B_SUB_GAME_ID id, B_GlobalInfo& info) = 0;

    BackType m_iBackType = kBackToLobby;  // where the player goes when the view has left
};

// The window that makes a game's view, with the game in its place. Its host is a B_MoreGameInterface.
inline constexpr const char* kBettingViewWindow = "betting_view_%d";

}  // namespace ns_bgame_qv_game
