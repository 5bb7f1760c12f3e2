// What all windows that sell for real money have in common.
#pragma once

#include <functional>
#include <optional>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/shop/purchase/PurchaseRecords.h"

// Lets the player choose how to pay, starts the purchase, and shows its progress and its failures. The window
// that derives from it says what its items give, and shows a success.
class Seller : public PZGameLayer, public ILobbyComVacCallBack {
public:
    Seller(IGameBaseCallBack* host, PZGameLayer* parent) : m_pGameCallBack(host), m_pParentLayer(parent) {}

    // Buys m_pChargeInfo.
    void CallBackVacType(LobbyComVacType type) override;

    WeakListener<IGameBaseCallBack> m_pGameCallBack;  // the screen that has opened it, if any
    WeakRef<PZGameLayer> m_pParentLayer;              // where awards are shown, if not in this window
    // The item to buy. While a success is shown it's the one that was bought.
    std::optional<VK_ChargeInfoDef> m_pChargeInfo;

protected:
    // For m_pChargeInfo; nothing happens without one. The player is told if the catalogue doesn't have it.
    // `showsBonus`: with what each channel adds.
    void OpenChooser(bool isUpright, bool showsBonus);

    // Changes the request for an item before it goes out. This is where its goods are named.
    virtual void PrepareRequest(LobbyComVacInfo& request) {}
    // The purchase is in the player's records.
    virtual void ShowPurchase(const PurchaseGain& gain) = 0;

    PZGameLayer* AwardLayer();
    // In the middle of the screen, on that layer.
    void AddAward(Node* award);
    // For a purchase that has nothing to show.
    void ShowThanks();
    // A game that draws through cameras of its own must hear of new nodes.
    void TellHostOfNodes() const { m_pGameCallBack.Call(&IGameBaseCallBack::CallBackSetCameraMask, 1); }

private:
    void CallBackHandleVacTips(const LobbyComVacTips& tips);
    void CallBackHandleVacRt(const LobbyComVacRt& result);
    void CallBackLuaHandleVac(float state);
    void Say(const std::string& text);
    // Offers the web page that takes payments.
    void CZFaildToGW();
};
