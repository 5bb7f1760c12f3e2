// What the lobby asks lobby/shop about offers and the levels of VIPs.
#pragma once

#include <string>

#include "framework/Hook.h"

struct ShopHooks {
    static inline Hook<int()> firstChargeOffer;
    static inline Hook<bool()> firstChargeHasText;
    static inline Hook<bool()> fishGiftIsOnSale;
    static inline Hook<std::string(int level)> vipName;
    static inline Hook<int(int amount)> vipCharge{[](int amount) { return amount; }};
};
