#include "slots/windows/offers/Slot_BaseBuyFreeSpins.h"

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "slots/effects/WindowParts.h"
#include "slots/windows/offers/OfferPrices.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr int kOfferEndTimer = 101;

Vec2 BuyButtonPlace() {
    if (!IsUpright()) return {GameSceneBase::m_ptLOffset.x * -2 / 3 - 568, 246};
    const float top = Director::getInstance()->getWinSize().height / 2;
    return {-298, GameSceneBase::m_ptBOffset.y > 0 ? top - 154 : 526};
}

PurchaseResult JudgeOffer() {
    const int64_t bet = Logic()->getTotalPlayMoney();
    if (VK_LogicLayer::GetVip() < Offer().iNeedVip && Player().m_fNowExp < Offer().iNeedLevel)
        return kLevelTooLow;
    if (bet > Millions(Offer().llMaxBet)) return kBetTooHigh;
    if (bet < Millions(Offer().llMinBet)) return kBetTooLow;
    return Player().m_lMoney < TimesTheBet(Offer().iPriceMultiple) ? kTooFewCoins : kBought;
}

}  // namespace

void Slot_BaseBuyFreeSpins::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"game_by_freespins_u.plist", "gamebase_bottom_u.plist", "game_by_freespins_word.plist",
                     "basegame_msg_box_word.plist"});
    ui::Button* button =
        AddSlotButton(this, {"BuyFreeSpins", "Slot_BuyFree_icon_title_bg.png", {}, BuyButtonPlace(), 0.75f},
                      [this](Ref* sender) { OnClickBtn(sender); });
    button->setZoomScale(0);
    const Vec2 middle = MiddleOf(*button);
    AddSlotPicture(button, "Slot_BuyFree_icon_title.png", {middle.x, 50});
    m_pPriceLabel = AddDigits(button, "game_BuyFree_n.fnt", "0", {middle.x, 30.72f}, {.scale = 0.7f});
    m_pLockMask = AddSlotPicture(button, "Slot_BuyFree_icon_mask.png", middle);
    m_pLockMask->setName("BuyLock");
    ComMethod::enableCascadeOpacityRecursively(button);
    ChangeBuySLLabel();
    if (OfferCountsDown()) SetTimer(kOfferEndTimer, 1);
}

void Slot_BaseBuyFreeSpins::OnTimer(int id) {
    if (!IsOfferOver()) return;
    KillTimer(id);
    EndOffer(m_pMainUILayer.get());
}

int Slot_BaseBuyFreeSpins::ChangeBuySLLabel() {
    int64_t price = OfferPrice(0);
    for (int index = 1; index < OfferCount(); ++index) price = std::min(price, OfferPrice(index));
    const PurchaseResult result = JudgeOffer();
    const bool isForOtherBets = result == kBetTooHigh || result == kBetTooLow;
    m_pPriceLabel->setString(isForOtherBets ? "--" : BaseGlobal::GetMonyString(price));
    m_pLockMask->setVisible(result != kBought);
    return result;
}

// Once a second.
void Slot_BaseBuyFreeSpins::OnClickBtn(Ref*) {
    const int now = VK_LogicLayer::GetServerTime();
    if (!m_pMainUILayer || now <= m_pMainUILayer->m_iLastClickTime) return;
    m_pMainUILayer->m_iLastClickTime = now;
    if (!m_pMainUILayer->CanShowShop()) return;
    const int result = ChangeBuySLLabel();
    if (result == kBought) return m_pMainUILayer->CreateBuyTc(OfferCount());
    m_pMainUILayer->CallBackBuySuccessStartGame(result);
}

}  // namespace SLOTCOMMON_NS
