#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/rankings/race/VK_QvCoinRankInGameLayer.h"
#include "lobby/rankings/race/VK_QvCoinRankLayer.h"
#include "lobby/rankings/race/VK_Qv_CRSettlement.h"

void RegisterLobbyRankingsRace() {
    Windows::Add(windows::kCoinRace, [](const WindowRequest&) { return make<VK_QvCoinRankLayer>(); });
    Windows::Add(windows::kCoinRaceResult, [](const WindowRequest&) { return make<VK_Qv_CRSettlement>(); });
    // An ICoinRankPanel. The host, if there is one, has the column of activities.
    Windows::Add("coin_rank_panel", [](const WindowRequest& request) {
        return VK_QvCoinRankInGameLayer::create(HostOf(request));
    });
}
