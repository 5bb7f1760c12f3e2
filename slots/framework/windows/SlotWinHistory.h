// The player's own list of big wins, which slots/windows/history keeps.
#pragma once

#include <cstdint>

#include "framework/Hook.h"

namespace SLOTCOMMON_NS {

struct SlotWinHistory {
    static constexpr int kMaxWin = 99;  // a kind of win; 1 to 3 are the levels of big wins
    static inline Hook<void()> read;
    // Big wins take in what the bag of props has won.
    static inline Hook<void(int gameId, int kind, int64_t coins, int multiple)> add;
};

}  // namespace SLOTCOMMON_NS
