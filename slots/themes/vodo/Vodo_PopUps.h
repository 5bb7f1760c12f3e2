// What covers Vodo's screen: free games begin and end, the GRAND is won, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Vodo_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;
};

class Vodo_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

// The plaque of the GRAND comes down into the middle, and the amount runs up on it.
class Vodo_EffectBonusWin : public Slot_BaseEffectBonusWin {
public:
    using Slot_BaseEffectBonusWin::Slot_BaseEffectBonusWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Vodo_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Vodo_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
