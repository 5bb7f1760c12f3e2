/*
 * Gives the shop the names and charges of the VIP levels, and registers three windows that are
 * made anew for each request. The window of levels has its shop button unless the request's kind
 * is 1.
 */
#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "lobby/shop/vip/VKVipIntoGameTips.h"
#include "lobby/shop/vip/VKVipMakeConnects.h"
#include "lobby/shop/vip/VK_QvVipLayer.h"

void RegisterLobbyShopVip() {
    ShopHooks::vipName = VipLevels::GetVipName;
    ShopHooks::vipCharge = VipLevels::GetVipChargeNum;
    Windows::Add(windows::kVip, [](const WindowRequest& request) {
        auto* window = make<VK_QvVipLayer>(HostOf(request));
        window->m_bShowShopBtn = request.kind != 1;
        return window;
    });
    Windows::Add(windows::kVipContact, [](const WindowRequest&) { return make<VKVipMakeConnects>(); });
    Windows::Add("pIntoGameTips", [](const WindowRequest&) { return make<VKVipIntoGameTips>(); });
}
