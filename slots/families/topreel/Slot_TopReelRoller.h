// One of the seven reels of a board with a top reel.
#pragma once

#include <string_view>

#include "slots/families/topreel/TopReelLayout.h"
#include "slots/framework/reels/Slot_BaseHeightenedRoller.h"

namespace SLOTCOMMON_NS {

// Reel 0 lies on its side. That one and the outer columns only roll symbols of one cell.
class Slot_TopReelRoller : public Slot_BaseHeightenedRoller {
public:
    using Slot_BaseHeightenedRoller::Slot_BaseHeightenedRoller;

protected:
    // Its window; it sets off without a lift, and stops right on its result.
    static Slot_RollerStyle WindowOf(int reel, const Size& cell, float topHeight);

    static bool HasTallSymbols(int reel) { return reel > 1 && reel < TopReel::kColumns; }
    // The next symbol of a strip that has a hexadecimal digit for each.
    int NextSymbolOf(std::string_view strip);
};

}  // namespace SLOTCOMMON_NS
