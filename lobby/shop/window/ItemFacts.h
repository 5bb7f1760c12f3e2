// What the shop's tiles and rows both say of an item.
#pragma once

#include <string>

#include "lobby/shop/catalogue/VK_ChargeInfoDef.h"

// What the item's channels add to its coins, in builds that let the player choose one.
struct ChannelBonus {
    explicit ChannelBonus(const VK_ChargeInfoDef& item);
    bool IsRange() const { return least != 0; }
    // "+30%" or "+10%~30%"
    std::string Text() const;

    int least = 0, most = 0;  // percent
    int64_t plainCoins = 0, mostCoins = 0;
};

// Whether it brings any now.
bool BringsHammers(const VK_ChargeInfoDef& item);
// Null unless its sheet is loaded.
Sprite* CreateHammerIcon(const VK_ChargeInfoDef& item);
// Empty without one.
std::string PopularityTag(const VK_ChargeInfoDef& item);

// What players do on the page with rows, with their coins and their total charge.
enum ShopUse { kTappedOffer = 1, kUnfoldedRow = 2, kTappedVip = 5, kTappedBuy = 6 };
void LogShopUse(ShopUse use, const std::string& which = {});
