// What a theme says of its bottom bar when it makes it.
#pragma once

#include <string>

namespace SLOTCOMMON_NS {

struct BarHabits {
    // Any of these may be empty.
    std::string spinSound = "slot_spin_lanterns47", stopSound = "game_stop";
    std::string sheet = {};  // one more that the bar holds
    // Of the texts in the middle of the bar: how large they are, and how long until they change.
    float tipSize = 24, tipSeconds = 4;
    // The tips also say what each line has won, in the theme's texts 3, 4, 5 and 9.
    bool hasPrizeLines = false;
    // While automatic spins are quick, the stop button ends them and lets the reels run out.
    bool endsQuickSpins = false;
    // Stopping the reels ends all sounds but those with which they land.
    bool stopSilences = false;
    int choices = 4;  // of automatic spins; at most 5
    // An upright bar has another title for the highest bet.
    bool hasMaxBetTitle = true;
};

}  // namespace SLOTCOMMON_NS
