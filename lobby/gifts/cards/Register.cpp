/*
 * Registers how the offer of feature cards is made; the request's id becomes its game before the
 * window is returned, as onEnter depends on it.
 */
#include "common/IGameBaseCallBack.h"
#include "framework/Windows.h"
#include "lobby/gifts/cards/VK_FeatureGiftPackages.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyGiftsCards() {
    Windows::Add(windows::kFeatureCards, [](const WindowRequest& request) {
        auto* offer =
            make<VK_FeatureGiftPackages>(HostOf(request), dynamic_cast<PZGameLayer*>(request.host), 0);
        offer->m_iGameID = request.id;
        return offer;
    });
}
