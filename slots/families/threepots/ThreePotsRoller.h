// A reel of a game with three pots.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"

namespace SLOTCOMMON_NS {

// The theme tells its size; all of them move alike.
class ThreePotsRoller : public Slot_BaseRoller {
public:
    // Its column of the grid is shown at once, without a spin.
    void setResult2(int column, std::span<const int> grid);
    // The same, but empty cells keep their symbols, and those that wait above the window follow the bet.
    void ResetRollerIcon(int column, std::span<const int> grid);

protected:
    ThreePotsRoller(Slot_BaseMainUILayer* screen, const Slot_RollerStyle& size);
};

}  // namespace SLOTCOMMON_NS
