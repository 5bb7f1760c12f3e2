// The offer of cannons for the fish game.
#pragma once

#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

// A pass for the cannon.
struct CannonPass;

// Three cards with passes for 7, 30 and 90 days, each with a preview that offers a trial. The longest brings
// the winged cannon. It closes by itself when the sale ends.
class VK_BuyuBuyBatteryLayer : public VK_QvFristChargeLayer {
public:
    VK_BuyuBuyBatteryLayer(IGameBaseCallBack* host, PZGameLayer* parent, int type);

    void onEnter() override;
    void OnTimer(int id) override;
    // With a sender the lobby goes on with its pop-ups.
    void OnBtnClose(Ref* sender);

private:
    void ShowPanel(Node* panel);
    void ShowCard(const CannonPass& pass);
    Node* CardOf(const CannonPass& pass) const;
    const VK_ChargeInfoDef* ItemOf(const CannonPass& pass) const;
    // Empty if the catalogue has none.
    std::string PriceOf(const CannonPass& pass) const;
    // Which passes can still be bought.
    void RefreshUI();
    void ShowTimeLeft();

    void OnBtnLookInfo(const CannonPass& pass);
    void ShowPreview(Node* details, bool isWinged);
    void Buy(const CannonPass& pass);
    void Try();
    void EnterFishGame();
    void TellLobby();

    void PrepareRequest(LobbyComVacInfo& request) override;
    void CallBackVacSuccessToDo(int64_t coins) override;
    void CreateAwardSpinAni(const CannonPass& pass, int64_t coins);
    void GoOn(const CannonPass& pass);
    void ShowUpgrade();

    ChargeCatalogue::Items m_vcBatteryChargeInfo;
    WeakRef<Node> m_pRootNode;
    WeakRef<Node> m_pAwardNode;  // its origin is the screen's
};
