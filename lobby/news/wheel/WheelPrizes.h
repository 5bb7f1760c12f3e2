// What can be won on the sign-in wheel and on the paid one.
#pragma once

#include <cstdint>
#include <string>

#include "common/IGameBaseCallBack.h"
#include "framework/framework.h"

enum WheelPrizeType : int {
    kWheelCoins = 1,
    kWheelTickets = 2,
    kWheelDiamonds = 3,
    kWheelProp10302 = 5,
    kWheelProp10301 = 6,
    kWheelProp10300 = 7,
    kWheelTalisman = 8,
    kWheelActivityCoins = 10,
};

// The direction of a slot from the wheel's middle, counted clockwise from the top. Zero if there is no such
// slot.
Vec2 GetRoundNormalize(int slot, int slots);
// A prize's icon and its amount, as they stand on a wheel.
Sprite* CreateWheelSignPropNode(int type);
std::string GetItemNumStr(int type, int64_t amount);
// The player has taken it: diamonds and activity coins count at once; the host, which may be null, books
// coins and tickets and shows what he has now.
void BookWheelPrize(int type, int64_t amount, IGameBaseCallBack* host);
