#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/shop/offers/VK_BuyuBuyBatteryLayer.h"
#include "lobby/shop/offers/VK_QvSlotsSpinSkinGiftPackages.h"

namespace {

template <class Offer>
Offer* CreateOffer(const WindowRequest& request, int type) {
    return make<Offer>(HostOf(request), dynamic_cast<PZGameLayer*>(request.host), type);
}

Node* OpenFirstCharge(const WindowRequest& request) {
    const int type = request.kind != 0 ? request.kind : ChargeCatalogue::GetFirstShowShouChongType();
    return CreateOffer<VK_QvFristChargeLayer>(request, type);
}

Node* OpenSpinSkins(const WindowRequest& request) {
    auto* offer = CreateOffer<VK_QvSlotsSpinSkinGiftPackages>(request, request.kind);
    offer->m_iOpenFrom = request.text == windows::kFromGame;
    return offer;
}

Node* OpenFishGift(const WindowRequest& request) {
    return CreateOffer<VK_BuyuBuyBatteryLayer>(request, request.kind);
}

}  // namespace

void RegisterLobbyShopOffers() {
    Windows::Add(windows::kFirstCharge, OpenFirstCharge);
    Windows::Add(windows::kSpinSkins, OpenSpinSkins);
    Windows::Add(windows::kFishGift, OpenFishGift);
}
