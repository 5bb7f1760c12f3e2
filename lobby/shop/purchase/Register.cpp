#include "app/ShellHooks.h"
#include "lobby/logic/LogicHooks.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"

void RegisterLobbyShopPurchase() {
    ShellHooks::Get().hostPurchases = [] { LobbyCommonVac::SharedLobbyCommonVac()->ComeOnStage(); };
    LogicHooks::Get().resumePurchases = [] { LobbyCommonVac::SharedLobbyCommonVac()->PlayerHasLoggedIn(); };
}
