#include "lobby/shop/window/VK_QvShopLayer2.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "lobby/shop/window/VK_QvBtnShopInfo2.h"

namespace {

constexpr float kUprightWidth = 720, kBannerHeight = 62;

}  // namespace

VK_QvShopLayer2::VK_QvShopLayer2(IGameBaseCallBack* host, PZGameLayer* parent, int closeSilent)
    : VK_QvShopLayer(host, parent, closeSilent) {
    m_iShopType = 1;
}

void VK_QvShopLayer2::AddHeader() {
    const Vec2 middle = ScreenMiddle();
    Node* strip = m_pTitleNode.get();
    strip->setPosition(middle + Vec2{0, 562});
    AddStretched(strip, "VK_shop_s_top_bg.png", {kUprightWidth, middle.y - 552}, {}, {.anchor = {0.5f, 0}});
    AddBackButton({-309, 39});
    AddVipPanel({268, 39});
    AddAmountPanels({78, 39}, {78, 39}, {-112, 39});

    Sprite* bar = AddFrame(strip, "VK_shop_s_tab_bg.png", {}, {.anchor = {0.5f, 1}});
    for (const int page : {kCoinPage, kDiamondPage, kExchangePage})
        AddTab(bar, page, {226, 74}, {135 + 226 * static_cast<float>(page), 59});
}

void VK_QvShopLayer2::PlacePages() {
    if (!m_bShop2) return;
    if (!m_bBannerShown) m_pGiftNode->setPosition(ScreenMiddle() + Vec2{0, kBannerHeight});
    m_pGiftNode->setScale(0.9f);
    ComeIn(m_pGiftNode.get(), 0.1f, {ScaleTo::create(0.3f, 1)});
    PlaceList();
}

void VK_QvShopLayer2::PlaceList() {
    constexpr float kLeast = 690, kAllRows = 888, kBottom = -640;
    const float room =
        kLeast + (m_bBannerShown ? 0 : kBannerHeight) + (m_pGiftPageView ? 0 : Layout().carousel.size.height);
    const float height = std::min(room, kAllRows);
    m_pChargeListView->setContentSize({kUprightWidth, height});
    m_pChargeListView->setPosition(-kUprightWidth / 2, kBottom + room - height);
}

void VK_QvShopLayer2::ChangeUI(int page) {
    VK_QvShopLayer::ChangeUI(page);
    m_pSprMoneyBg->setVisible(page == kCoinPage);
    m_pSprDiamondBg->setVisible(page != kCoinPage);
}

void VK_QvShopLayer2::CallBackGiftChargeRefreshUI() {
    VK_QvShopLayer::CallBackGiftChargeRefreshUI();
    if (!m_pChargeListView) return;
    PlaceList();
    for (const WeakRef<VK_QvBtnShopInfo2>& row : m_pBtnShopInfo2) row->OnOpenDetailInfo(false);
    m_pChargeListView->forceDoLayout();
    m_pChargeListView->jumpToTop();
}
