// The offers for a first purchase beside the shop's rows.
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/offers/VK_QvFristChargeLayer.h"
#include "lobby/shop/window/ItemFacts.h"
#include "lobby/shop/window/VK_QvShopLayer.h"

namespace {

using Carousel = ShopLayout::Carousel;

constexpr const char* kGiftFont = "VK_shop2_bar_num2.fnt";
constexpr float kDotsApart = 30;

std::vector<int> CarouselOffers() {
    if (ChargeCatalogue::GetUserChargeOneBit(0) != 0) return {};
    std::vector<int> offers = {ChargeCatalogue::GetFirstShowShouChongType()};
    if (offers[0] == kOfferFirstCharge) offers.push_back(kOfferGift);
    if (ChargeCatalogue::m_vcChargeInfo.empty()) std::erase(offers, kOfferGift);
    if (ChargeCatalogue::m_vcThreeChoiceInfo.empty()) std::erase(offers, kOfferThreeChoices);
    return offers;
}

const VK_ChargeInfoDef& ItemOfOffer(int offer) {
    if (offer == kOfferFirstCharge) return ChargeCatalogue::m_TXSCChargeInfo;
    return offer == kOfferGift ? ChargeCatalogue::m_vcChargeInfo[0] : ChargeCatalogue::m_TXSCChargeInfo2;
}

void AddBuyPicture(Node* content, const Carousel& look, const std::string& caption) {
    Sprite* button = AddFrame(content, "VK_shop2_btn_1.png", look.buy);
    AddText(button, caption, {36, {240, 91, 1}, kBold, kMiddle, Color3B{255, 224, 51}},
            MiddleOf(*button) + Vec2{0, 3})
        ->setAdditionalKerning(-1);
}

void ShowThreeChoices(Node* content, const Carousel& look) {
    Vec2 place = look.firstChoice;
    for (const VK_ChargeInfoDef& item : ChargeCatalogue::m_vcThreeChoiceInfo) {
        AddText(content, ChargePriceText(item), {20, {224, 105, 8}, kBold}, place)->setScale(0.9f);
        place += look.choiceStep;
    }
    AddFrame(content, "VK_shop2_ad_bonus.png", look.bonus);
    AddDigits(content, kGiftFont, "200%", look.total);
    AddBuyPicture(content, look, "BELI");
}

void ShowOneGift(Node* content, const Carousel& look, const VK_ChargeInfoDef& item, bool isForVip) {
    const ChargeAmounts coins(item);
    AddDigits(content, kGiftFont, Amount(coins.total, kGrouped), look.total, {.scale = 0.7f});
    const Color3B color = isForVip ? Color3B{160, 16, 63} : Color3B{170, 38, 146};
    Label* base = AddText(content, Amount(coins.base, kGrouped), {38, color, kBold}, look.base);
    if (coins.base > 999'999'999) base->setScale(0.9f);
    StrikeThrough(base, isForVip ? "VK_shop2_ad_line_2.png" : "VK_shop2_ad_line_1.png", 20);
    if (!isForVip) {
        AddFrame(content, "VK_shop2_ad_num.png", look.bonus);
    } else if (coins.percent > 0) {
        Label* bonus = AddText(content, FormatText("+%d%%", coins.percent),
                               {26, {248, 255, 50}, kBold, kMiddle, Color3B{185, 41, 174}}, look.bonus);
        bonus->setScale(0.9f);
        bonus->setRotation(look.bonusRotation);
    }
    AddBuyPicture(content, look, ChargePriceText(item));
}

}  // namespace

void VK_QvShopLayer::RefreshAllGiftInfo() {
    const Carousel& look = Layout().carousel;
    m_pGiftNode->removeAllChildren();
    m_pGiftPageView = nullptr;
    m_iGiftPageIndex = 1;
    unschedule(&VK_QvShopLayer::OnDown);
    std::vector<int> offers = CarouselOffers();
    if (offers.empty()) {
        if (m_iShopType == 0) AddFrame(m_pGiftNode.get(), "VK_shop2_ad_4.png");
        return;
    }
    const int count = static_cast<int>(offers.size());
    if (count > 1) {
        offers.insert(offers.begin(), int{offers.back()});
        offers.push_back(offers[1]);
    }
    ui::PageView* view = PutAt(m_pGiftNode.get(), ui::PageView::create(), look.place);
    m_pGiftPageView = view;
    view->setContentSize(look.size);
    view->setAnchorPoint(kMiddle);
    view->setCascadeOpacityEnabled(true);
    for (const int offer : offers) {
        ui::Layout* page = ui::Layout::create();
        page->setContentSize(look.size);
        page->setCascadeOpacityEnabled(true);
        CreateGiftInfo(page, offer);
        view->addPage(page);
    }
    if (count == 1) return;
    AddGiftDots(count);
    view->setCurrentPageIndex(1);
    view->addEventListener([this](Ref*, ui::ScrollView::EventType event) { pageViewEvent(event); });
    schedule(&VK_QvShopLayer::OnDown, 5);
}

void VK_QvShopLayer::AddGiftDots(int count) {
    const Carousel& look = Layout().carousel;
    const float y = look.place.y - look.size.height / 2 - look.dotsBelow;
    m_fGiftDotX = look.place.x - kDotsApart * static_cast<float>(count - 1) / 2;
    for (int i = 0; i < count; ++i)
        AddFrame(m_pGiftNode.get(), "VK_shop2_ad_dots_1.png",
                 {m_fGiftDotX + kDotsApart * static_cast<float>(i), y});
    m_pGiftCurDot = AddFrame(m_pGiftNode.get(), "VK_shop2_ad_dots_2.png", {m_fGiftDotX, y});
}

void VK_QvShopLayer::CreateGiftInfo(Node* page, int offer) {
    const Carousel& look = Layout().carousel;
    const bool hasChoices = offer == kOfferThreeChoices;
    const bool isForVip = offer == kOfferGift && VK_LogicLayer::GetVip() == 0;
    const std::string frame = FormatText("VK_shop2_ad_%d%s.png",
                                         hasChoices ? 3
                                         : isForVip ? 2
                                                    : 1,
                                         Layout().suffix);
    Node* picture = AddTouchable(page, frame, FormatText("Gift%d", offer), MiddleOf(*page),
                                 [=, this] { OnClickGift(offer); });
    Node* content = AddGroup(picture, MiddleOf(*picture));
    hasChoices ? ShowThreeChoices(content, look) : ShowOneGift(content, look, ItemOfOffer(offer), isForVip);
    AddSkeleton(content, "eff_spine_VK_sc2", {{}, look.shine}, {}, 10);
}

void VK_QvShopLayer::OnClickGift(int offer) {
    const std::map<int, const char*> logged = {{kOfferGift, "2"},
                                               {kOfferFirstCharge, "1"},
                                               {kOfferThreeChoices, "3"},
                                               {kOfferSecondFirstCharge, "4"}};
    LogShopUse(kTappedOffer, logged.at(offer));
    auto* window = make<VK_QvFristChargeLayer>(m_pGameCallBack.get(), this, offer);
    window->m_iFromShop = 1;
    addChild(window, 100);
}

void VK_QvShopLayer::OnDown(float) { m_pGiftPageView->scrollToPage(m_iGiftPageIndex + 1); }

// From a copy at either end it jumps to the real page.
void VK_QvShopLayer::pageViewEvent(ui::ScrollView::EventType event) {
    if (event != ui::ScrollView::EventType::ContainerMoved) return;
    ui::PageView* view = m_pGiftPageView.get();
    const int page = view->getCurrentPageIndex(), last = static_cast<int>(view->getItems().size()) - 2;
    const int real = page == 0 ? last : page > last ? 1 : page;
    if (real != page) {
        view->scheduleOnce([view, real](float) { view->setCurrentPageIndex(real); }, 0.5f, "jump");
    } else {
        view->unschedule("jump");
    }
    if (std::exchange(m_iGiftPageIndex, real) == real) return;
    log("CONTAINER_MOVED--22--[%d]", page);
    m_pGiftCurDot->setPositionX(m_fGiftDotX + kDotsApart * static_cast<float>(real - 1));
}
