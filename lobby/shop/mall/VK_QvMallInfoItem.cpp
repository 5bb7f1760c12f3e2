#include "lobby/shop/mall/VK_QvMallInfoItem.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/mall/VK_QvItemMallLayer.h"

void VK_QvMallInfoItem::initInfo(const VK_ItemInfo& item, VK_QvItemMallLayer* mall) {
    m_ItemInfo = item;
    m_pMallLayer = mall;
    setTag(item.prop_id);
}

void VK_QvMallInfoItem::onEnter() {
    Widget::onEnter();
    setCascadeOpacityEnabled(true);
    Sprite* picture = ItemTable::CreatePicture(m_ItemInfo.prop_id);
    if (!picture || m_pContent) return;
    m_pContent = AddGroup(this);
    addChild(CreateEmptyButton({185, 185}, FormatText("BtnProp%d", m_ItemInfo.prop_id), [this] {
        PlayClick();
        if (m_pMallLayer) m_pMallLayer->ShowMallInfoItem(m_ItemInfo);
    }));
    IsGift() ? AddGift(picture) : AddWearable(picture);
    m_pOwned = AddGroup(m_pContent.get(), {}, 10);
    ShowMyPropInfo();
}

void VK_QvMallInfoItem::AddGift(Sprite* picture) {
    Node* content = m_pContent.get();
    if (m_ItemInfo.if_show_the_base > 0) AddFrame(content, "VZ_deck_bg_huojia1_icon_bg.png", {0, -45});
    PutAt(content, picture, {0, -4})->setName("PropIcon");
    picture->setScale(0.9f);
    Sprite* plate = AddFrame(content, "VZ_deck_bg_huojia1_name.png", {0, 80});
    Label* name = AddText(plate, m_ItemInfo.prop_name, {22, {255, 255, 213}, kSystem}, MiddleOf(*plate));
    ComMethod::SetLabelScaleByMaxWidth(name, CornerOf(*plate).x - 30);
    Sprite* pricePlate = AddFrame(content, "VZ_deck_bg_huojia1_jz.png", {0, -68});
    AddPrice(pricePlate, MiddleOf(*pricePlate));
}

void VK_QvMallInfoItem::AddWearable(Sprite* picture) {
    Sprite* plate = AddFrame(m_pContent.get(), "VZ_deck_bg_huojia2_icon_bg.png");
    const Vec2 middle = MiddleOf(*plate), bottom = {middle.x, 18};
    PutAt(plate, picture, middle + Vec2{0, 6})->setScale(m_ItemInfo.prop_type == kPropHeadFrame ? 0.6f : 1);
    Label* name = AddText(plate, m_ItemInfo.prop_name, {22, {26, 85, 118}, kSystem}, middle + Vec2{0, 72});
    ComMethod::SetLabelScaleByMaxWidth(name, CornerOf(*plate).x - 10);
    if (m_ItemInfo.new_flag > 0) AddFrame(m_pContent.get(), "VZ_deck_icon_new.png", {-61, 47});
    if (m_ItemInfo.if_permanent == 1) {
        AddFrame(plate, "VZ_deck_word_hdjl.png", bottom);
    } else {
        AddPrice(plate, bottom);
    }
}

void VK_QvMallInfoItem::AddPrice(Node* plate, const Vec2& place) {
    const auto& prices = m_ItemInfo.buy_config;
    const auto price = std::ranges::find(prices, int{kPropDiamonds}, &VK_ItemInfo::BuyInfo::currency_id);
    if (price == prices.end()) return;
    Label* amount = AddDigits(plate, "VZ_qd_num.fnt", Amount(price->price / 100, kDigits), {},
                              {.scale = 0.9f, .kerning = -2});
    ComMethod::BePlacedInTheMid2({AddFrame(plate, "VZ_deck_zs_icon.png", {}, {.scale = 0.7f}), amount},
                                 place);
}

void VK_QvMallInfoItem::ShowMyPropInfo() {
    constexpr int kOwnedText = 303;
    if (!m_pOwned) return;
    m_pOwned->removeAllChildren();
    if (!IsGift()) return ShowDaysLeft();
    AddText(m_pOwned.get(),
            FormatText("%s: %d", LobbyText(kOwnedText), Logic().GetPropInfo(m_ItemInfo.prop_id).iPropNum),
            {18, {141, 233, 255}, kSystem}, {0, -100});
}

void VK_QvMallInfoItem::ShowDaysLeft() {
    constexpr int kDay = 86400, kDaysLeftText = 302, kForEverText = 355;
    const bool isWorn = VK_QvItemMallLayer::IsWorn(m_ItemInfo), ends = m_ItemInfo.if_permanent == 0;
    const int left = Logic().JudgePropTime(m_ItemInfo.prop_id);
    if (isWorn) AddFrame(m_pOwned.get(), "VZ_deck_icon_using.png", {68, 68});
    if (!isWorn && left <= 0) return;
    Sprite* badge = AddFrame(m_pOwned.get(), "VZ_deck_bg_huojia2_icon_ts.png", {0, -36});
    const std::string text =
        ends ? FormatText("%s:%d", LobbyText(kDaysLeftText), left > 0 ? left / kDay + 1 : 0)
             : LobbyText(kForEverText);
    const Color3B color = ends && left < 2 * kDay ? Color3B{255, 82, 82} : Color3B{204, 236, 198};
    AddText(badge, text, {20, color, kSystem}, MiddleOf(*badge));
}

void VK_QvMallInfoItem::SetShowLight(bool on) {
    if (!m_pContent) return;
    if (on) ShowMyPropInfo();
    if (on && !m_pLight) {
        const char* behindGift =
            m_ItemInfo.if_show_the_base > 0 ? "VZ_deck_icon_click_3.png" : "VZ_deck_icon_click_2.png";
        m_pLight = IsGift() ? AddFrame(m_pContent.get(), behindGift, {0, 4}, {.z = -1})
                            : AddFrame(m_pContent.get(), "VZ_deck_icon_click_1.png", {}, {.z = 1});
    }
    if (m_pLight) m_pLight->setVisible(on);
}

void VK_QvMallInfoItem::ShowAppearAni(float delay) {
    constexpr float kStep = 0.133f;
    if (!m_pContent) return;
    m_pContent->stopAllActions();
    if (!IsGift()) {
        m_pContent->setPosition(0, 5);
        return ComeIn(m_pContent.get(), delay,
                      {MoveTo::create(kStep, Vec2{0, -1}), MoveTo::create(kStep, Vec2{})});
    }
    ComeIn(m_pContent.get(), delay, {DelayTime::create(kStep)});
    Node* icon = m_pContent->child("PropIcon");
    icon->setScale(0.675f);
    icon->runAction(Sequence::create(DelayTime::create(delay), ScaleTo::create(kStep, 0.945f),
                                     ScaleTo::create(kStep, 0.9f)));
}
