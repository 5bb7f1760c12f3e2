// How a bottom bar draws its spin and stop buttons.
#pragma once

#include <array>
#include <string>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// Pictures for the normal, the pressed and the disabled look. Positions are those in the node that the part
// is added to, from its lower left corner.
struct Slot_SpinStyleInfo {
    using Looks = std::array<std::string, 3>;

    std::string plate;
    Looks spin, spinWord;
    float spinWordScale = 1;
    Vec2 spinWordPos;
    std::string autoMark;
    Vec2 autoMarkPos;
    int effectKind = 0;  // 1 is the other effect on the spin button
    Vec2 effectPos;
    Looks stop, stopWord;
    float stopWordScale = 1;
    Vec2 stopWordPos, stopWordPosWithCount;  // beside the number of automatic spins
    float countScale = 1;
    Vec2 countPos;
};

}  // namespace SLOTCOMMON_NS
