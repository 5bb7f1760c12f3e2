// What covers the 777 room before and after a series of respins.
#pragma once

#include "slots/effects/FeaturePopUps.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

// It plays once, and has no button.
class VU777Zavoda_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Begin() override;
    void Report() override;
};

class VU777Zavoda_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnCounted() override;
};

}  // namespace SLOTONLINE_NS
