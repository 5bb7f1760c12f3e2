// Something that is sold for real money.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "framework/framework.h"

// An entry of the catalogue, or one that a script has made. Windows keep copies: the catalogue is read anew
// at any time.
struct VK_ChargeInfoDef {
    int iID = 0;                  // its section in the catalogue
    std::string szChargeID = {};  // what the servers and the store know it by
    std::string szPrice = {};     // for the analytics
    std::string szShowPrice = {}, szShowPricePkr = {};
    // Amounts in digits: coins, or what else the item gives.
    std::string szGetMoney = {}, szGetMoneyEx = {}, szGetMoneyExEWallet = {};
    // The channels through which it can be paid.
    std::vector<int> vcSMSCZID = {}, vcOtherCZID = {}, vcEWalletCZID = {}, vcOtherCZState = {};
    // A downloaded picture of the whole offer, and the places of the buttons in it.
    std::string szTeShuLIBaoImgName = {};
    Rect rcCloseBtn = {}, rcOkBtn = {}, rcChangeBtn = {};
    int iGetActiCoin = 0;
    int iShowMsg = 0, iShowMinVersion = 0;
    int iPopularityTag = 0;                // 1 popular, 2 best value
    int iOrderType = 0;                    // an offer may set it for its order
    int iAddDigType = 0, iAddDigCoin = 0;  // hammers of the tiers 1 to 3
    int iGetDiamondNum = 0, iGetDiamondNumEx = 0;

    void Clear() { *this = {}; }
    // Those of all three lists.
    std::vector<int> Channels() const;
};

// What an item gives.
struct ChargeAmounts {
    explicit ChargeAmounts(const VK_ChargeInfoDef& item);

    int64_t base = 0;
    int64_t total = 0;    // with the extra
    int64_t percent = 0;  // the total of the base; 0 without a base
};

// What it adds to the player's total charge, going by its price; 0 if that isn't a number.
int ChargeWorth(const VK_ChargeInfoDef& item);
// Whether the player reads the item's price in the second currency.
bool HasSecondPrice(const VK_ChargeInfoDef& item);
// The price as he reads it.
std::string ChargePriceText(const VK_ChargeInfoDef& item);
// ... with its currency.
std::string ShopPriceText(const VK_ChargeInfoDef& item);
