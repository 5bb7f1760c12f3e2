// The art of a bottom bar as data. The bar in its own look and with a skin on are two of these.
#pragma once

#include <array>
#include <optional>
#include <span>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// A child of the bar.
struct BarPart {
    const char* name;
    Vec2 place;
    std::array<const char*, 3> pictures = {};  // normal, pressed, disabled; all but buttons have one
    Size size = {};                            // if it isn't that of the picture
    std::optional<bool> shown = {};            // if the look decides that
};

struct BarLook {
    std::span<const char* const> sheets;
    BarPart bar;  // the node that holds all others
    std::span<const BarPart> parts;
    Vec2 spinPlace;  // of the spin and the stop button, and of what plays there
    Vec2 maxBetMark;
    Vec2 freeSpinWord, freeSpinCount;
    float firstChoice = 32;  // height of the lowest choice of automatic spins
    // Of the numbers on the choices, and what stands for "without end".
    const char* choiceFont = "gamemain_cs_n.fnt";
    const char* endlessChoice = "slot_main_cishu_wqd.png";
    // Of a skin: where it counts down, and the button that closes that.
    Vec2 countdownPlace = {};
    const char* countdownClose = nullptr;
    bool burnsAboveStop = false;  // while automatic spins run; it always does below the button
};

}  // namespace SLOTCOMMON_NS
