#include "common/IGameBaseCallBack.h"
#include "framework/Windows.h"
#include "lobby/events/relief/GameJiuJiAdmLayer.h"
#include "lobby/events/relief/VKForLuaAdLayer.h"
#include "lobby/events/relief/VK_LobbyFBShareAlmsLayer.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyEventsRelief() {
    Windows::Add(windows::kReliefWithAd, [](const WindowRequest& request) {
        auto* offer = make<GameJiuJiAdmLayer>(request.id);
        offer->initAnidAwardMoney(request.kind, request.amount, HostOf(request));
        return offer;
    });
    Windows::Add(windows::kReliefByShare, [](const WindowRequest& request) {
        return make<VK_LobbyFBShareAlmsLayer>(HostOf(request));
    });
    Windows::Add(windows::kScriptAd, [](const WindowRequest&) { return make<VKForLuaAdLayer>(); });
}
