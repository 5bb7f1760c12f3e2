/*
 * Connects the hooks for purchases, and one for awards, with BalanceCheck and the shared
 * LobbyCommonVac, so that callers needn't know either. The flow is fetched when a hook is called,
 * not when it's registered.
 */
#include "app/hooks/PurchaseHooks.h"
#include "common/hooks/AwardHooks.h"
#include "lobby/shop/purchase/BalanceCheck.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"

void RegisterLobbyShopPurchase() {
    PurchaseHooks::host = [] { LobbyCommonVac::SharedLobbyCommonVac()->ComeOnStage(); };
    PurchaseHooks::resume = [] {
        BalanceCheck::Cancel();  // he comes with all that he has
        LobbyCommonVac::SharedLobbyCommonVac()->PlayerHasLoggedIn();
    };
    PurchaseHooks::checkBalance = BalanceCheck::Begin;
    PurchaseHooks::balanceIsWhole = [] { LobbyCommonVac::SharedLobbyCommonVac()->OnBalanceIsWhole(); };
    PurchaseHooks::askForBalance = BalanceCheck::AskNow;
    AwardHooks::goneUnreported = BalanceCheck::Begin;
}
