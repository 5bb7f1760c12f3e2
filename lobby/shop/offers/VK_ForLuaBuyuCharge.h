// Purchases of the fish game, whose script has windows and items of its own.
#pragma once

#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

// It shows nothing but the chooser and the messages of the purchase, and tells the script of a success.
class VK_ForLuaBuyuCharge : public VK_QvFristChargeLayer {
public:
    VK_ForLuaBuyuCharge(IGameBaseCallBack* host, PZGameLayer* parent, int type);

    void onEnter() override { PZGameLayer::onEnter(); }
    using VK_QvFristChargeLayer::onBtnConfirm;
    // Buys a copy of the item; nothing without one. `fromShop`: it's one of the game's own shop.
    void onBtnConfirm(Ref* sender, const VK_ChargeInfoDef* item, bool fromShop);

private:
    void PrepareRequest(LobbyComVacInfo& request) override;
    bool CountsActivityCoins() const override { return true; }
    void CallBackVacSuccessToDo(int64_t coins) override;
    void CallBackVacSuccessToDoForBuyuShop(int64_t coins, int diamonds, int activityCoins, int extra);

    bool m_bFromGameShop = false;
};
