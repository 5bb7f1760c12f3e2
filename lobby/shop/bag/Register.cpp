#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/shop/bag/VK_PackageDetails.h"

void RegisterLobbyShopBag() {
    Windows::Add(windows::kBag, [](const WindowRequest&) { return make<VK_PackageDetails>(); });
}
