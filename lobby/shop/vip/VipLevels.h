// How VIP levels and the way to the next one are shown.
#pragma once

#include <cstdint>
#include <string>

#include "common/MoneyText.h"
#include "common/VipLevel.h"

// VK_QvVipLayer has all of it under its own name, but none of it needs a window.
class VipLevels {
public:
    // Index 0 is level 1. Empty for one that isn't there.
    static std::string GetVipName(int index);
    // A charge in the player's currency.
    static int64_t GetVipChargeNum(int64_t amount);

    // A frame of "VK_VIP_res.plist".
    static std::string IconOf(int level);
    // Above the top there is the top again.
    static int64_t ChargeForNext(int level);
    static float PercentToNext(int level, int charged);
    // "charged/needed", in the player's currency.
    static std::string ProgressText(int level, int charged, AmountStyle style);
};
