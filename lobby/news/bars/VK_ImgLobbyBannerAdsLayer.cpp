#include "lobby/news/bars/VK_ImgLobbyBannerAdsLayer.h"

#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "framework/RunLater.h"
#include "lobby/main/UsageLog.h"
#include "lobby/news/shared/NewsFile.h"

static const Size kBannerSize(216, 398);

void VK_ImgLobbyBannerAdsLayer::onEnter() {
    Widget::onEnter();
    ShowPageAds();
}

void VK_ImgLobbyBannerAdsLayer::OnRefreshBanner() {
    ReadActData();
    if (m_pImgBannerInfo.banners != m_vcBanners) ShowPageAds();
}

void VK_ImgLobbyBannerAdsLayer::ShowPageAds() {
    unschedule(&VK_ImgLobbyBannerAdsLayer::OnDown);
    removeAllChildren();
    m_vcBanners = m_pImgBannerInfo.banners;
    m_iPage = 1;
    if (m_vcBanners.empty()) return;

    m_pPages = PutAt(this, ui::PageView::create());
    m_pPages->setName("BannerPages");
    m_pPages->setContentSize(kBannerSize);
    m_pPages->setAnchorPoint(kMiddle);
    if (Node* frame = CreateLoopingSkeleton("eff_spine_VK_yh_lb_banner", "animation")) addChild(frame, 1);
    if (Count() == 1) {
        m_pPages->setTouchEnabled(false);  // a drag on it moves the games
        return AddPage(m_vcBanners.front(), false);
    }

    AddPage(m_vcBanners.back(), true);
    for (const ImgBannerInfo::Banner& banner : m_vcBanners) AddPage(banner, false);
    AddPage(m_vcBanners.front(), true);
    AddDots();
    m_pPages->setCurrentPageIndex(m_iPage);
    m_pPages->addEventListener([this](Ref*) { pageViewEvent(); });
    // A turn and the jump behind it take most of a second.
    schedule(&VK_ImgLobbyBannerAdsLayer::OnDown,
             static_cast<float>(std::max(m_pImgBannerInfo.changeSeconds, 1)));
}

void VK_ImgLobbyBannerAdsLayer::AddPage(const ImgBannerInfo::Banner& banner, bool isCopy) {
    ui::Layout* page = ui::Layout::create();
    page->setContentSize(kBannerSize);
    PutAt(page, Sprite::create(FindNewsPicture(banner.picture)))->setAnchorPoint(kLowerLeft);
    if (!isCopy) PutAt(page, CreateEmptyButton(kBannerSize, {}, [this] { OnClick(); }), MiddleOf(*page));
    m_pPages->addPage(page);
}

// They are hidden at present.
void VK_ImgLobbyBannerAdsLayer::AddDots() {
    for (int page = 1; page <= Count(); ++page)
        AddFrame(this, "XK_lb_guanggao_dian01.png", DotPlace(page))->setVisible(false);
    m_pActiveDot = AddFrame(this, "XK_lb_guanggao_dian02.png", DotPlace(m_iPage));
    m_pActiveDot->setVisible(false);
}

Vec2 VK_ImgLobbyBannerAdsLayer::DotPlace(int page) const {
    constexpr int kApart = 12;
    return {static_cast<float>(kApart * (page - (Count() + 1) / 2)), -28};
}

void VK_ImgLobbyBannerAdsLayer::OnDown(float) { m_pPages->scrollToPage(m_iPage + 1); }

void VK_ImgLobbyBannerAdsLayer::pageViewEvent() {
    m_iPage = m_pPages->getCurrentPageIndex();
    if (m_iPage < 1 || m_iPage > Count()) {
        m_iPage = m_iPage < 1 ? Count() : 1;
        RunLater(m_pPages, 0.5f, [this] { m_pPages->setCurrentPageIndex(m_iPage); });
    }
    m_pActiveDot->setPosition(DotPlace(m_iPage));
}

void VK_ImgLobbyBannerAdsLayer::OnClick() {
    constexpr int kNoAction = -99;
    constexpr size_t kReportBytes = 12;
    const ImgBannerInfo::Banner banner = m_vcBanners[m_iPage - 1];
    if (banner.action.id == kNoAction) return;
    GameSound::shareGameSound()->PlaySoundFile("button");
    const std::string& name = banner.picture;
    LogUse(kUseBanner, m_iPage, 0, 0, 0, name, name.substr(std::min(name.size(), kReportBytes)));
    RunNewsAction(banner.action);
    if (banner.action.id == kActionPopupActivity) LogLobbyUse(kUsePopupActivity, kActivityByBanner);
}
