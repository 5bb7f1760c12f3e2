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
    // What plays on the spin button. That of a skin lies on the bar instead.
    enum Effect { kNoEffect = -1, kGlow = 0, kStars = 1, kSkinEffect = 2 };

    std::string plate = {};  // none if it's empty
    Looks spin = {}, spinWord = {};
    float spinWordScale = 1;
    Vec2 spinWordPos = {};
    float spinWordSinks = 0;    // by so much while the button is pressed
    std::string autoMark = {};  // none if it's empty
    Vec2 autoMarkPos = {};
    int effectKind = kGlow;
    Vec2 effectPos = {};
    Looks stop = {}, stopWord = {};
    float stopWordScale = 1;
    Vec2 stopWordPos = {}, stopWordPosWithCount = {};  // beside the number of automatic spins
    std::string countFont = "gamemain_RD_btn_stop_n.fnt";
    float countScale = 1, endlessScale = 1;
    Vec2 countPos = {}, endlessPos = {};  // the number, and the mark that stands in for it
    // These lie on the stop button or, if the theme has it so, on the bar.
    bool countOnBar = false, endlessOnBar = false;
};

}  // namespace SLOTCOMMON_NS
