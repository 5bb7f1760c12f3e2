// What a theme says of its bottom bar when it makes it.
#pragma once

#include <string>

namespace SLOTCOMMON_NS {

struct BarHabits {
    std::string spinSound = "slot_spin_lanterns47", stopSound = "game_stop";
    float tipSize = 24;  // of the texts in the middle of the bar
    // The tips also say what each line has won, in the theme's texts 3, 4, 5 and 9.
    bool hasPrizeLines = false;
    // While automatic spins are quick, the stop button ends them and lets the reels run out.
    bool endsQuickSpins = false;
    // An upright bar has another title for the highest bet.
    bool hasMaxBetTitle = true;
};

}  // namespace SLOTCOMMON_NS
