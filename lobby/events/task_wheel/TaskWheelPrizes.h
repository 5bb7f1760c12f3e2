// What the segments of the task wheel may hold.
#pragma once

#include <algorithm>

#include "common/PropId.h"
#include "common/award/AwardKind.h"

struct WheelPrize {
    int propId;
    const char *icon, *burst;
    AwardKind award;
};

inline constexpr WheelPrize kWheelPrizes[] = {
    {kPropCoins, "VK_icon_money_coins.png", "win_u_jb", kAwardTaskWheelCoins},
    {kPropLottery, "VK_icon_money_rss.png", "win_u_jq", kAwardTaskWheelTickets},
    {kPropPhoneCredit, "VK_icon_money_hfcard_RS100.png", "win_u_money", kAwardPhoneCredit},
    {kPropWallet, "VK_icon_money_ewallet_RS100.png", "win_u_money2", kAwardWallet},
};

// Null for any other prop.
inline const WheelPrize* FindWheelPrize(int propId) {
    const WheelPrize* found = std::ranges::find(kWheelPrizes, propId, &WheelPrize::propId);
    return found == std::end(kWheelPrizes) ? nullptr : found;
}
