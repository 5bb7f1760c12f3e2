// The banners of "game_lobby_banner_new.conf", which take turns before the lobby's games.
#pragma once

#include <vector>

#include "lobby/news/shared/NewsAction.h"

// The banners that are for this player.
struct ImgBannerInfo {
    struct Banner {
        NewsAction action;
        std::string picture;

        bool operator==(const Banner&) const = default;
    };
    int changeSeconds = 0;
    std::vector<Banner> banners;
};

// Its middle is at (0, 0). To turn without an end, it has a copy of the last banner before the first one and
// of the first behind the last, from which it jumps to the real ones.
class VK_ImgLobbyBannerAdsLayer : public ui::Widget {
public:
    // --- BannerRules.cpp
    static inline ImgBannerInfo m_pImgBannerInfo;
    static void ReadActData();
    // The bounds are of conditions 3 to 5: the level, all that was charged, and the version.
    static bool OnCheckCanShow(int condition, int64_t least, int64_t most);

    VK_ImgLobbyBannerAdsLayer() { m_pLobbyBannerAds = this; }
    // Null if there is none.
    static VK_ImgLobbyBannerAdsLayer* sharedLobbyBannerAdsLayer() { return m_pLobbyBannerAds.get(); }
    void onEnter() override;
    // Reads the file again; the pages stay unless other banners are for the player now.
    void OnRefreshBanner();

private:
    void ShowPageAds();
    void AddPage(const ImgBannerInfo::Banner& banner, bool isCopy);
    void AddDots();
    Vec2 DotPlace(int page) const;
    int Count() const { return static_cast<int>(m_vcBanners.size()); }
    void OnDown(float);
    void pageViewEvent();
    void OnClick();

    static inline WeakRef<VK_ImgLobbyBannerAdsLayer> m_pLobbyBannerAds;

    std::vector<ImgBannerInfo::Banner> m_vcBanners;  // those on the pages
    RefPtr<ui::PageView> m_pPages;
    RefPtr<Sprite> m_pActiveDot;
    int m_iPage = 1;  // real banners count from 1
};
