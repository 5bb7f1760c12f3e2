#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/news/bars/GameTopBull.h"
#include "lobby/news/bars/VK_ImgLobbyBannerAdsLayer.h"
#include "lobby/news/bars/VK_QvLobbySlotsBull.h"

void RegisterLobbyNewsBars() {
    using Banners = VK_ImgLobbyBannerAdsLayer;
    NewsHooks::hasBanner = [] {
        Banners::ReadActData();
        return !Banners::m_pImgBannerInfo.banners.empty();
    };
    NewsHooks::refreshBanner = [] {
        if (Banners* banners = Banners::sharedLobbyBannerAdsLayer()) banners->OnRefreshBanner();
    };
    NewsHooks::broadcastBar = VK_QvLobbySlotsBull::OnStage;
    Windows::Add(windows::kBanner, [](const WindowRequest&) { return make<Banners>(); });
    Windows::Add(windows::kBroadcastBar, [](const WindowRequest&) { return VK_QvLobbySlotsBull::shared(); });
    // id: its style
    Windows::Add("GameTopBull", [](const WindowRequest& request) { return make<GameTopBull>(request.id); });
}
