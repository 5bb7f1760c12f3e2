// What the lobby asks of lobby/rankings.
#pragma once

#include "framework/Hook.h"

struct RankingHooks {
    // Pages: 0 and 1 coins, 2 slots, 3 jackpots.
    static inline Hook<void(int page)> refreshWidget;
    static inline Hook<bool()> isOpen;
    static inline Hook<void(int game)> replay;
};
