// The colour of an orb goes by its value.
#pragma once

#include <algorithm>
#include <vector>

namespace SLOTCOMMON_NS {

enum OrbColour { kNoOrbColour = -1, kRedOrb, kPurpleOrb, kBlueOrb, kGreenOrb };

inline OrbColour OrbColourOf(int value) {
    const std::vector<int> values[] = {{100, 250, 500}, {50, 75}, {10, 12, 15, 20, 25}, {2, 3, 4, 5, 6, 8}};
    for (const OrbColour colour : {kRedOrb, kPurpleOrb, kBlueOrb, kGreenOrb})
        if (std::ranges::count(values[colour], value) > 0) return colour;
    return kNoOrbColour;
}

}  // namespace SLOTCOMMON_NS
