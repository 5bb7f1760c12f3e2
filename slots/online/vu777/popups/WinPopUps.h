// What covers the 777 room after a large win.
#pragma once

#include "slots/effects/Slot_BaseEffectBigWin.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

// A big, mega or super win.
class VU777Zavoda_EffectBigWin : public Slot_BaseEffectBigWin {
public:
    VU777Zavoda_EffectBigWin(Slot_BaseMainUILayer* screen, int level, int64_t win);
    Slot_PopUpStyle Style() const override;

protected:
    PropBagBox::Style BoxStyle() const override;
};

// Three triple sevens. It's shared as level 0, and leaves the bag of props out.
class VU777Zavoda_Effect777Win : public VU777Zavoda_EffectBigWin {
public:
    VU777Zavoda_Effect777Win(Slot_BaseMainUILayer* screen, int64_t win);
    Slot_PopUpStyle Style() const override;

protected:
    float RollTime() const override { return 8; }
    void Decorate() override;
    void OnCounted() override { ShowBaoGuangEffect(); }

private:
    void ShowBaoGuangEffect();
};

}  // namespace SLOTONLINE_NS
