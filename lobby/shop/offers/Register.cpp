#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

namespace {

template <class Offer>
Offer* CreateOffer(const WindowRequest& request, int type) {
    return make<Offer>(dynamic_cast<IGameBaseCallBack*>(request.host),
                       dynamic_cast<PZGameLayer*>(request.host), type);
}

Node* OpenFirstCharge(const WindowRequest& request) {
    const int type = request.kind != 0 ? request.kind : ChargeCatalogue::GetFirstShowShouChongType();
    return CreateOffer<VK_QvFristChargeLayer>(request, type);
}

}  // namespace

void RegisterLobbyShopOffers() { Windows::Add(windows::kFirstCharge, OpenFirstCharge); }
