// What the segments of the task wheel may hold.
#pragma once

#include <algorithm>

struct WheelPrize {
    int propId;
    const char *icon, *burst;
    int award;  // its kind for Comm_AniAwardMoney
};

inline constexpr int kEWalletProp = 314;
inline constexpr WheelPrize kWheelPrizes[] = {
    {1, "VK_icon_money_coins.png", "win_u_jb", 38},
    {2, "VK_icon_money_rss.png", "win_u_jq", 39},
    {313, "VK_icon_money_hfcard_RS100.png", "win_u_money", 40},
    {kEWalletProp, "VK_icon_money_ewallet_RS100.png", "win_u_money2", 41},
};

// Null for any other prop.
inline const WheelPrize* FindWheelPrize(int propId) {
    const WheelPrize* found = std::ranges::find(kWheelPrizes, propId, &WheelPrize::propId);
    return found == std::end(kWheelPrizes) ? nullptr : found;
}
