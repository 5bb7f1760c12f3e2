// The rule object of themes with large grids and falling symbols. It also knows symbols that pay by their
// number anywhere in the grid (line mode 4) and scatters that must stand in neighbouring columns (scatter
// mode 2).
#pragma once

#include "slots/framework/rules/Slot_BaseGameRule.h"

namespace SLOTCOMMON_NS {

class Slot_BaseSpeGameRule : public Slot_BaseGameRule {
public:
    // The pay for `index` + 1 symbols; 0 for what the pay table lacks.
    int getItemPrizesByItemIdAndNum(int item, int index) const;

protected:
    void FindLinePrizes() override;
    void FindScatterPrizes() override;
    virtual void getPrizeLines4();
    virtual void getScatterMode2();
    const char* RuleName() const override { return "Slot_BaseSpeGameRule"; }
};

}  // namespace SLOTCOMMON_NS
