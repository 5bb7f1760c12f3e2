// What covers Tree's screen: free games begin and end, and the rules.
#pragma once

#include "slots/families/strips/Slot_StripPopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Tree_EffectFreeGameEnter : public Slot_StripFreeGameEnter {
public:
    using Slot_StripFreeGameEnter::Slot_StripFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Tree_EffectFreeGameWin : public Slot_StripFreeGameWin {
public:
    using Slot_StripFreeGameWin::Slot_StripFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Tree_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Tree_RuleUILayer(Slot_BaseMainUILayer* screen);

protected:
    void onCreate() override;
};

}  // namespace SLOTCOMMON_NS
