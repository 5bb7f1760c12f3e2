// What covers Thor's screen: the cards of free games, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

namespace Thor {
// It also has the flash between two scenes, which covers the screen after so many seconds.
constexpr const char* kCardSkeleton = "eff_spine_thor_tc";
constexpr float kScreenCovered = 0.57f;
}  // namespace Thor

class Thor_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;
};

class Thor_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;
};

class Thor_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void OnLeave() override;
};

// The first page has what each symbol pays at the present bet.
class Thor_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Thor_RuleUILayer(Slot_BaseMainUILayer* screen);

protected:
    void onCreate() override;
};

}  // namespace SLOTCOMMON_NS
