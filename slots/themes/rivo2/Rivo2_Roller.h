// Rivo2's five reels, and the fifteen cells of its respin board.
#pragma once

#include "slots/framework/reels/Slot_CellRoller.h"
#include "slots/themes/rivo2/Rivo2_Icon.h"

namespace SLOTCOMMON_NS {

// The numbers of its result are the values of the coins.
class Rivo2_Roller : public Slot_BaseRoller {
public:
    explicit Rivo2_Roller(Slot_BaseMainUILayer* screen);
    // Both at once, unless it rolls: this grid, or the last result with wilds that stick for so many spins.
    void setIconShow(int column, std::span<const int> grid);
    void setWildShow(int column, std::span<const int> locks);
    // Only -1, all symbols, has an effect.
    void setItemVisible(int which, bool visible);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Rivo2_Icon>(this); }
    int getItemRandId() override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;
};

class Rivo2_SingleRoller : public Slot_CellRoller {
public:
    explicit Rivo2_SingleRoller(Slot_BaseMainUILayer* screen);
    // Any plain symbol.
    void setFirstResult() { Slot_CellRoller::setFirstResult(getItemRandId()); }

protected:
    Slot_BaseIcon* NewIcon() override { return make<Rivo2_Icon>(this); }
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;
};

}  // namespace SLOTCOMMON_NS
