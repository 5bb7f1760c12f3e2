#include "app/hooks/PurchaseHooks.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"

void RegisterLobbyShopPurchase() {
    PurchaseHooks::host = [] { LobbyCommonVac::SharedLobbyCommonVac()->ComeOnStage(); };
    PurchaseHooks::resume = [] { LobbyCommonVac::SharedLobbyCommonVac()->PlayerHasLoggedIn(); };
}
