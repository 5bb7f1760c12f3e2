#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/shop/window/VK_QvShopLayer2.h"

namespace {

template <class Shop>
Node* OpenShopWindow(const WindowRequest& request) {
    auto* shop = make<Shop>(HostOf(request), dynamic_cast<PZGameLayer*>(request.host), request.kind);
    shop->m_iCurPage = request.id;
    shop->m_iNeedVip = static_cast<int>(request.amount);
    shop->m_iNeedVipEvent = kActionSignIn;
    if (request.text == windows::kFromGame) shop->m_iOpenFrom = Shop::kFromGame;
    return shop;
}

}  // namespace

void RegisterLobbyShopWindow() {
    Windows::Add(windows::kShop, OpenShopWindow<VK_QvShopLayer>);
    Windows::Add(windows::kUprightShop, OpenShopWindow<VK_QvShopLayer2>);
}
