/*
 * Registers how the rankings window and the lobby's panel are made, and fills the hooks through
 * which other code reaches them without knowing their classes.
 */
#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/hooks/RankingHooks.h"
#include "lobby/rankings/lists/VK_QvLobbyRankLayer.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"

void RegisterLobbyRankingsLists() {
    Windows::Add(windows::kRankings, [](const WindowRequest& request) {
        return make<VK_QvRankingLayer>(request.kind, request.id);
    });
    Windows::Add(windows::kRankWidget, [](const WindowRequest&) { return make<VK_QvLobbyRankLayer>(); });

    RankingHooks::refreshWidget = VK_QvLobbyRankLayer::Refresh;
    RankingHooks::isOpen = [] { return VK_QvRankingLayer::sharedRankingLayer() != nullptr; };
    // Without an open window nothing happens, for the row to be replayed is kept in the window.
    RankingHooks::replay = [](int game) {
        if (auto* window = VK_QvRankingLayer::sharedRankingLayer()) window->CallBackCreateCRankLayer(game);
    };
}
