// For the cases of line games.
#pragma once

#include <algorithm>

#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

// A result that brings so many free spins.
template <class Result>
Result Awarding(int spins, Result result) {
    result.iFreeLeft = result.iFreeTotal = spins;
    return result;
}

// The result of a free spin; `won` is what all have won so far.
template <class Result>
Result AsFreeSpin(int left, int total, int64_t won, Result result) {
    result.iGameType = 1;
    result.iFreeLeft = left;
    result.iFreeTotal = total;
    result.llFreeWin = won;
    return result;
}

// Whether the bottom bar has added up so much.
std::function<void(ThemePlayer&)> BarShows(int64_t coins);

}  // namespace SLOTCOMMON_NS
