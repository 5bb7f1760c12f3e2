/*
 * Works out what an offer gives, what it counts for and how its price reads. The price functions
 * build on HasSecondPrice, so text and currency line switch together.
 */
#include "lobby/shop/catalogue/VK_ChargeInfoDef.h"

#include "common/BaseText.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"

std::vector<int> VK_ChargeInfoDef::Channels() const {
    std::vector<int> all;
    for (const std::vector<int>* list : {&vcSMSCZID, &vcOtherCZID, &vcEWalletCZID})
        all.insert(all.end(), list->begin(), list->end());
    return all;
}

ChargeAmounts::ChargeAmounts(const VK_ChargeInfoDef& item)
    : base(ToInt64(item.szGetMoney)), total(AddAmount(base, ToInt64(item.szGetMoneyEx))) {
    // The clamp keeps the multiplication by 100 from overflowing. A total of 1500 on a base of
    // 1000 gives 150.
    constexpr int64_t kMost = INT64_MAX / 100;
    if (base > 0) percent = std::clamp(total, -kMost, kMost) * 100 / base;
}

int ChargeWorth(const VK_ChargeInfoDef& item) {
    std::string price = item.szShowPrice;
    // Commas that group digits would disturb the conversion: "1,500" has to count as 1500.
    std::erase(price, ',');
    return ToInt(price);
}

bool HasSecondPrice(const VK_ChargeInfoDef& item) {
    return User().iUserCountryType == 1 && !item.szShowPricePkr.empty();
}

std::string ChargePriceText(const VK_ChargeInfoDef& item) {
    return HasSecondPrice(item) ? item.szShowPricePkr : item.szShowPrice;
}

std::string ShopPriceText(const VK_ChargeInfoDef& item) {
    return FormatText(g_szBaseText[HasSecondPrice(item) ? kLineSecondPrice : kLinePrice],
                      ChargePriceText(item));
}
