#include "framework/Windows.h"
#include "games/betting/B_MoreGameLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"

void RegisterGamesBetting() {
    // id: the game; host: the lobby
    Windows::Add(windows::kBettingGame, [](const WindowRequest& request) {
        return ns_bgame_qv_game::B_MoreGameLayer::create(dynamic_cast<VK_QvLobbyLayer*>(request.host),
                                                         request.id);
    });
}
