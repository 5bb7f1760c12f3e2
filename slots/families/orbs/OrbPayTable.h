// The pay table of games with orbs, for their rules.
#pragma once

#include <array>
#include <string>

namespace SLOTCOMMON_NS {

constexpr int kOrbPayingSymbols[] = {0, 3, 4, 5, 6, 7, 8, 9, 10, 11};

// So many of a symbol win that amount.
struct OrbPay {
    std::string count, amount;
};

// At the present bet, the highest first. Other symbols than the scatter pay their prize times the unit bet,
// and that times the fraction.
std::array<OrbPay, 3> OrbPaysOf(int symbol, int numerator = 1, int denominator = 1);

}  // namespace SLOTCOMMON_NS
