/*
 * Ties the catalogue into the lobby: its file is read as loading step 95, and the lobby asks about
 * offers through hooks that look them up when called.
 */
#include "app/StartUpSteps.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "lobby/shop/catalogue/ChargeCatalogue.h"

void RegisterLobbyShopCatalogue() {
    constexpr int kActivitiesAndShop = 95;
    StartUpSteps::lobbyLoading.emplace(kActivitiesAndShop, ChargeCatalogue::GetChargeInfo);
    ShopHooks::firstChargeOffer = ChargeCatalogue::GetFirstShowShouChongType;
    ShopHooks::firstChargeHasText = [] { return !ChargeCatalogue::m_TXSCChargeInfo.szChargeID.empty(); };
    ShopHooks::fishGiftIsOnSale = ChargeCatalogue::CheckShowBuyuHhpGift;
}
