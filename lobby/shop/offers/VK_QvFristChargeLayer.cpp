#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/IGameBaseCallBack.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/purchase/Booking.h"

namespace {

using Catalogue = ChargeCatalogue;

}  // namespace

VK_QvFristChargeLayer::VK_QvFristChargeLayer(IGameBaseCallBack* host, PZGameLayer* parent, int type)
    : Seller(host, parent), m_iType(type), m_iChargedBefore(User().iTotalInfullNum) {
    setName("QvFristChargeLayer");
}

// --- what it offers

void VK_QvFristChargeLayer::onEnter() {
    PZGameLayer::onEnter();
    Catalogue::GetChargeInfo();
    if (!IsForPlayer()) return onBtnColse(nullptr);
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_kuang_commmon.plist", "VK_first_charge_word.plist",
                     "VK_lobby_tittle_word.plist"});
    AddModalMask(this, 0)->runAction(FadeTo::create(0.25f, 200));
    if (m_iType == kOfferThreeChoices) return CreateThreeOneGiftUI();

    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    ChooseItem();
    if (!m_pChargeInfo) return onBtnColse(nullptr);
    const PictureSource picture = FindPicture(m_pChargeInfo->szTeShuLIBaoImgName);
    if (picture.type == ui::TextureResType::Local && !m_bVipStyle) return ShowPicture(picture.name);
    if (!m_pImgNode) m_bVipStyle ? ShowVipGift() : ShowGift();
}

bool VK_QvFristChargeLayer::IsForPlayer() const {
    const bool isFirst = Catalogue::GetUserChargeOneBit(0) != 1;
    switch (m_iType) {
        case kOfferGift: return isFirst && !Catalogue::m_vcChargeInfo.empty();
        case kOfferFirstCharge: return isFirst;
        case kOfferDiscount: return HasFlag(UserFlag::kDiscountOffer);
        case kOfferThreeChoices:
            return HasFlag(UserFlag::kThreeChoicesOffer) && !Catalogue::m_vcThreeChoiceInfo.empty();
        case kOfferSecondFirstCharge: return !m_bHadSecondOffer || HasFlag(UserFlag::kSecondFirstCharge);
        default: return true;
    }
}

void VK_QvFristChargeLayer::ChooseItem() {
    switch (m_iType) {
        case kOfferGift: m_pChargeInfo = Catalogue::m_vcChargeInfo[0]; break;
        case kOfferFirstCharge: m_pChargeInfo = Catalogue::m_TXSCChargeInfo; break;
        case kOfferDiscount: m_pChargeInfo = Catalogue::m_XKSCChargeInfo; break;
        case kOfferSecondFirstCharge:
            m_pChargeInfo = Catalogue::m_TXSCChargeInfo2;
            m_bHadSecondOffer = HasFlag(UserFlag::kSecondFirstCharge);
            break;
    }
    m_bVipStyle = m_iType == kOfferGift && VK_LogicLayer::GetVip() < 1;
    m_bFirstChargeOk = m_iType <= kOfferFirstCharge && Catalogue::HasFirstChargeOffer();
}

bool VK_QvFristChargeLayer::MayChangeOffer() const {
    return m_bFirstChargeOk && User().iFirstChargeType == 1 && m_iFromShop == 0;
}

// --- what the player does

bool VK_QvFristChargeLayer::onTouchBegan(Touch* touch, Event*) {
    if (!m_pImgNode || !m_pChargeInfo) return true;
    const Vec2 point = m_pImgNode->convertToNodeSpace(touch->getLocation());
    const auto isIn = [&point](const Rect& area) {
        return !area.size.isEmpty() && area.containsPoint(point);
    };
    if (!isIn({{}, m_pImgNode->getContentSize()}) || isIn(m_pChargeInfo->rcCloseBtn)) {
        onBtnColse(nullptr);
    } else if (isIn(m_pChargeInfo->rcOkBtn)) {
        OnBtnBuy(nullptr);
    }
    return true;
}

void VK_QvFristChargeLayer::onBtnConfirm(Ref* sender) {
    if (sender) PlayClick();
    OpenChooser(GameSceneBase::m_iGameOrientation == GameSceneBase::kPortrait,
                getName() == "ShopForLuaBuyuCharge");
}

void VK_QvFristChargeLayer::OnBtnBuy(Ref* sender) { IsForPlayer() ? onBtnConfirm(sender) : ShowPurchase({}); }

void VK_QvFristChargeLayer::OnBtnThreeOneGift(Ref* sender) {
    const int choice = static_cast<Node*>(sender)->getTag();
    log("OnBtnThreeOneGift [%d]", choice);
    m_pChargeInfo = m_vcChoice[choice];
    OnBtnBuy(sender);
}

// Hosts that have the other offer remove this one.
void VK_QvFristChargeLayer::onBtnChangeLiBao(Ref*) {
    PlayClick();
    if (!IsForPlayer()) return ShowPurchase({});
    m_pGameCallBack.Call(&IGameBaseCallBack::CallBackCloseShop,
                         m_iType == kOfferFirstCharge ? kShopWantsGift : kShopWantsFirstCharge);
}

void VK_QvFristChargeLayer::onBtnColse(Ref*) {
    constexpr int kClosesSilently = 14;
    const RefPtr<Node> keep = this;
    PlayWindowSound(false);
    const bool hasPaid = User().iTotalInfullNum > m_iChargedBefore;  // an earlier purchase has come meanwhile
    if (m_iFromShop == 0 && m_iType != kClosesSilently)
        m_pGameCallBack.Call(&IGameBaseCallBack::CallBackCloseShop, hasPaid ? kShopBought : kShopNotBought);
    RemoveSoon(this);
}

bool VK_QvFristChargeLayer::TellThen(const RequestResult& refusal, std::function<void()> then) {
    if (refusal.code == kLoginExpired) return false;
    TellFailure(this, refusal, std::move(then));
    return true;
}

// --- the purchase

void VK_QvFristChargeLayer::PrepareRequest(LobbyComVacInfo& request) {
    request.iOrderType = request.item.iOrderType;
    request.goods = {FormatText("offer %d", request.item.iID)};
}

void VK_QvFristChargeLayer::ShowPurchase(const PurchaseGain& gain) {
    m_gain = gain;
    if (!CountsActivityCoins()) m_gain.activityCoins = 0;
    const int section = m_pChargeInfo->iID;
    const bool isSpin = section >= Catalogue::kFirstTurnTable && section <= Catalogue::kLastTurnTable;
    CallBackVacSuccessToDo(isSpin ? 0 : gain.coins);
    TellScriptOfPurchase({.coins = gain.coins, .activityCoins = m_gain.activityCoins});
    m_pGameCallBack.Call(&IGameBaseCallBack::CallBackCloseShop, kShopBought);
}

void VK_QvFristChargeLayer::CallBackVacSuccessToDo(int64_t coins) {
    if (coins >= 1) {
        auto* award = make<Comm_AniAwardMoney>();
        award->initAnidChargeMoney(
            m_gain.activityCoins >= 1 ? kAwardFirstChargeWithActivityCoins : kAwardFirstCharge, coins,
            m_gain.activityCoins, nullptr);
        AddAward(award);
    } else {
        ShowThanks();
    }
    RemoveSoon(this);
}
