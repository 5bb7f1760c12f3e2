// A reel of a single cell, of which a respin board has many.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"

namespace SLOTCOMMON_NS {

// Its index is the number of its cell, so setResult(cell, grid) takes that entry of the grid. Its style has
// one row, and the start delay is the same for all cells. How long it rolls is the board's affair.
class Slot_CellRoller : public Slot_BaseRoller {
public:
    using Slot_BaseRoller::Slot_BaseRoller;

    // At once, and without a word to anybody.
    void setFirstResult(int symbol, int number = 0);
    int Symbol() const { return m_iResult.front(); }

protected:
    float StartDelay() const override { return m_style.startDelay; }
    void DoStartSonRoller() override { setItemVisble(-1, true); }
    void OnRebound() override;
};

}  // namespace SLOTCOMMON_NS
