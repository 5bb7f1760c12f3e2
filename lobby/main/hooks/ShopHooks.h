// What the lobby asks lobby/shop about offers and the levels of VIPs.
#pragma once

#include <cstdint>
#include <string>

#include "framework/Hook.h"

struct ShopHooks {
    static inline Hook<int()> firstChargeOffer;
    static inline Hook<bool()> firstChargeHasText;
    static inline Hook<bool()> fishGiftIsOnSale;
    static inline Hook<std::string(int level)> vipName;
    static inline Hook<int64_t(int64_t amount)> vipCharge{[](int64_t amount) { return amount; }};
};
