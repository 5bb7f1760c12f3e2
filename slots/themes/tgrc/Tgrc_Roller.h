// A column of candies.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierRoller.h"
#include "slots/themes/tgrc/Tgrc_Icon.h"

namespace SLOTCOMMON_NS {

// The lower a candy lies, the faster it falls. Only in a cascade it bounces.
class Tgrc_Roller : public Slot_MultiplierRoller {
public:
    explicit Tgrc_Roller(Slot_BaseMainUILayer* screen);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Tgrc_Icon>(this); }
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    // What lands plays on its cell, and doesn't bounce along.
    void OnResultMoved(int, float) override {}
};

}  // namespace SLOTCOMMON_NS
