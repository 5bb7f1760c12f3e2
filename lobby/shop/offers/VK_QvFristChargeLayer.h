// A window that offers one item, and the base of all other offers.
#pragma once

#include "common/messages/RunBlocking.h"
#include "lobby/shop/catalogue/ChargeCatalogue.h"
#include "lobby/shop/purchase/Seller.h"

// By itself it shows an OfferType, or closes at once if that isn't for this player.
//
// A window that derives from it calls PZGameLayer::onEnter, builds its own looks, sets m_pChargeInfo and
// calls onBtnConfirm. PrepareRequest adds what its items give to the goods of this class, and
// CallBackVacSuccessToDo shows a success.
class VK_QvFristChargeLayer : public Seller {
public:
    VK_QvFristChargeLayer(IGameBaseCallBack* host, PZGameLayer* parent, int type);

    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

    // The purchase is booked, with so many coins; 0 for the items of the paid turntable. Here it shows them
    // as an award, and closes.
    virtual void CallBackVacSuccessToDo(int64_t coins);
    // Buys m_pChargeInfo.
    virtual void onBtnConfirm(Ref* sender);
    virtual void onBtnColse(Ref* sender);

    int m_iFromShop = 0;  // 1: the shop has opened it, whose host hears nothing of its closing

protected:
    void PrepareRequest(LobbyComVacInfo& request) override;
    void ShowPurchase(const PurchaseGain& gain) override;
    virtual bool CountsActivityCoins() const { return ChargeCatalogue::CheckShopShowActCoin(); }
    // Shows why a request was refused, and does that when the player has read it. False if his login is over.
    bool TellThen(const RequestResult& refusal, std::function<void()> then);
    // Green, with the price of the item.
    static ui::Button* CreatePriceButton(const VK_ChargeInfoDef& item, float size, const std::string& name,
                                         std::function<void(Ref*)> click);

    const int m_iType;
    WeakRef<Node> m_pImgNode;  // a touch beside it closes the window
    PurchaseGain m_gain;       // of the last purchase

private:
    bool IsForPlayer() const;
    void ChooseItem();
    bool MayChangeOffer() const;
    // Unless it has been credited since the window opened: then he reads thanks.
    void OnBtnBuy(Ref* sender);
    void onBtnChangeLiBao(Ref* sender);
    void OnBtnThreeOneGift(Ref* sender);

    // --- OfferLooks.cpp
    void ShowPicture(const std::string& file);
    void ShowVipGift();
    void ShowGift();
    Node* AddGiftNode(float uprightScale, const Vec2& cross);
    void AddChangeButton(Node* parent, const char* picture, const Vec2& place);
    ui::Button* CreateConfirmButton();
    void CreateThreeOneGiftUI();
    void ShowChoice(Node* place, int index);

    const int m_iChargedBefore;     // in all, when it was made
    bool m_bFirstChargeOk = false;  // the player may still have the offer for a first purchase
    bool m_bVipStyle = false;
    bool m_bHadSecondOffer = false;  // as it opened; that window also opens for others
    ChargeCatalogue::Items m_vcChoice;
};
