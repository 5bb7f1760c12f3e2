#include "lobby/shop/window/VK_QvBtnShopChangeInfo.h"

#include "common/ComMethod.h"
#include "common/PropId.h"
#include "common/award/AwardKind.h"
#include "common/hooks/ItemHooks.h"
#include "common/pictures/PropPicture.h"
#include "common/pieces/Pieces.h"
#include "lobby/main/ExchangeTip.h"
#include "lobby/shop/items/ItemTable.h"
#include "lobby/shop/window/VK_QvShopLayer.h"

const ExchangeProp* ExchangeProp::Find(int prop) {
    static constexpr ExchangeProp kKnown[] = {
        {kPropHeadCard, kAwardHeadCard, kCardNewHead, nullptr},
        {kPropNameCard, kAwardNameCard, kCardNewName, nullptr},
        {kPropRoulette1, kAwardRoulette1, 0, "VK_spin_icon_roulette_7.png"},
        {kPropRoulette2, kAwardRoulette2, 0, "VK_spin_icon_roulette_6.png"},
        {kPropRoulette3, kAwardRoulette3, 0, "VK_spin_icon_roulette_5.png"},
    };
    const ExchangeProp* found = std::ranges::find(kKnown, prop, &ExchangeProp::prop);
    return found == std::end(kKnown) ? nullptr : found;
}

std::string ExchangeProp::Picture() const {
    return frame ? frame : VK_LogicLayer::GetFileNameByIconType(cardIcon);
}

VK_QvBtnShopChangeInfo::VK_QvBtnShopChangeInfo(VK_QvShopLayer* shop, const ChangeShopItem& offer) {
    const ShopLayout::Exchange& look = shop->Layout().exchange;
    setCascadeOpacityEnabled(true);
    const Sprite* background = AddFrame(this, look.background);
    AddProp(offer.iPropID);
    AddCount(offer, look.countY);
    AddFrame(this, look.plate, {0, look.plateY});
    const TextLook priceLook{40, {36, 109, 17}, kBold, kMiddle, Color3B{118, 208, 63}};
    ComMethod::BePlacedInTheMid2(
        {PutAt(this, CreateDiamondIcon()), AddText(this, Amount(offer.iDiamondNum, kGrouped), priceLook, {})},
        {0, look.priceY});
    addChild(CreateEmptyButton(background->getContentSize(), "BtnChange" + std::to_string(offer.iItemID),
                               [shop, offer] { shop->CallBackBtnChange(offer); }));
}

void VK_QvBtnShopChangeInfo::AddProp(int prop) {
    const PropLook look = ItemTable::LookOf(prop);
    Node* skeleton = look.type == kPropHeadFrame ? CreatePropSkeleton(look, 0.7f) : nullptr;
    if (skeleton) {
        PutAt(this, skeleton, {-252, -137});
    } else {
        PutAt(this, GetChangeSprite(prop), {0, 5});
    }
}

void VK_QvBtnShopChangeInfo::AddCount(const ChangeShopItem& offer, float y) {
    Label* count = AddDigits(this, "VK_shop_font.fnt", Amount(offer.iPropNum, kGrouped), {0, y});
    if (!ItemTable::LookOf(offer.iPropID).lastsDays) return;
    Sprite* days = AddFrame(this, "VK_tybj_days.png", {}, {.scale = 0.7f});
    ComMethod::BePlacedInTheMid2({count, days}, {0, y});
    days->setPositionY(y - 4);
}

Sprite* VK_QvBtnShopChangeInfo::GetChangeSprite(int prop) {
    Sprite* picture = nullptr;
    if (ItemTable::GetItemInfo(prop).prop_type == kPropHeadFrame) {
        picture = ItemTable::CreatePicture(prop);
        if (!picture) picture = CreateFrame("VK_tckzp_txk_0.png");
    } else {
        const ExchangeProp* known = ExchangeProp::Find(prop);
        picture = CreateFrame(known ? known->Picture() : "XK_icon_unknown.png");
    }
    picture->setScale(0.8f);
    return picture;
}
