// Draws a past win again, as the game showed it at the end.
#pragma once

#include <cstdint>
#include <string>

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

struct SlotWin {
    int kind = 0;  // as Slot_BaseShareLayer::setData has it
    int game = 0;
    int64_t money = 0;
    int multiple = 0;  // of the bet, for the highest win
};

// The file of a game's background; empty if there is none. Some games have theirs in the folder of the
// theme, which is searched from then on.
std::string FindWinBackground(int gameId);

// Adds the animation in its last pose, with the amount on it. The layer holds the sheets that it takes. False
// if the win can't be told without pictures that this device doesn't have.
bool DrawWin(const SlotWin& win, Node* picture, PZGameLayer* layer);

}  // namespace SLOTCOMMON_NS
