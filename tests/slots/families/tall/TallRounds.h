// What the cases of themes with six rows of tall symbols share.
#pragma once

#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

// A rule file in which the symbols from 2 to 6 pay in ways, from three columns on.
std::string TallRules(int columns, int symbols, const std::string& more = {});

// A round's check: the bar shows so many coins, and each symbol of the last grid is seen once and in its
// place, by its picture or by an effect.
std::function<void(ThemePlayer&)> EndsOnTallBoard(int64_t won);

// The player may come back after any step but the last, or after none.
ThemeRound TallRound(const std::string& name, std::vector<ThemeStep> steps, int64_t won, bool resumes);

}  // namespace SLOTCOMMON_NS
