// What the lobby asks lobby/chat about the chat for VIPs.
#pragma once

#include <cstdint>

#include "framework/Hook.h"

struct VipChatHooks {
    static inline Hook<int()> neededLevel;
    // Tells them of a win: the place (990 or 200), the coins and the game.
    static inline Hook<void(int place, int64_t coins, int game)> tellOfWin;
};
