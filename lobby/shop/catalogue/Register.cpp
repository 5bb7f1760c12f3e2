#include "app/ShellHooks.h"
#include "lobby/main/Neighbours.h"
#include "lobby/shop/catalogue/ChargeCatalogue.h"

void RegisterLobbyShopCatalogue() {
    constexpr int kActivitiesAndShop = 95;
    ShellHooks::Get().lobbyLoading.emplace(kActivitiesAndShop, ChargeCatalogue::GetChargeInfo);
    Neighbours& lobby = Neighbours::Get();
    lobby.firstChargeOffer = ChargeCatalogue::GetFirstShowShouChongType;
    lobby.firstChargeHasText = [] { return !ChargeCatalogue::m_TXSCChargeInfo.szChargeID.empty(); };
    lobby.fishGiftIsOnSale = ChargeCatalogue::CheckShowBuyuHhpGift;
}
