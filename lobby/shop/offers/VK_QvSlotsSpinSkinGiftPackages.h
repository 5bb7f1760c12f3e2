// The offer of a skin for the slot games' spin button.
#pragma once

#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

// The player may try the skin once, or buy it for ten days, for money. Either way he goes on to play with it.
class VK_QvSlotsSpinSkinGiftPackages : public VK_QvFristChargeLayer {
public:
    VK_QvSlotsSpinSkinGiftPackages(IGameBaseCallBack* host, PZGameLayer* parent, int type);

    void onEnter() override;

    int m_iOpenFrom = 0;  // 0 the lobby, 1 a slot game

private:
    void AddPictures();
    void AddButtons();
    void Buy(Ref* sender);
    void Try();
    void CloseLayer();

    void PrepareRequest(LobbyComVacInfo& request) override;
    void CallBackVacSuccessToDo(int64_t coins) override;
    void ShowAwards(int64_t coins);
    void CheckSureBtn();
    void PlayWithSkin();

    WeakRef<Node> m_pOfferNode;  // all that a purchase takes away
};
