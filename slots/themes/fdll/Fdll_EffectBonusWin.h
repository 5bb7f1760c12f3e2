// A jackpot of Fdll has been won.
#pragma once

#include "slots/effects/FeaturePopUps.h"

namespace SLOTCOMMON_NS {

// Its kind is the level, from 1 for MINI to 6 for GRAND. The Fu god dances behind the amount.
class Fdll_EffectBonusWin : public Slot_BaseEffectBonusWin {
public:
    using Slot_BaseEffectBonusWin::Slot_BaseEffectBonusWin;
    Slot_PopUpStyle Style() const override;
    int Level() const { return m_iBonusType - 1; }

private:
    void Decorate() override;
    void OnTouched() override;
    void OnCounted() override;
};

}  // namespace SLOTCOMMON_NS
