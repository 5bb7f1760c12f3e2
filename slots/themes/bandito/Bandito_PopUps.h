// What covers Bandito's screen: the pop-ups of free games, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Bandito_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;
};

class Bandito_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    SkeletonStages AppearStages() override;
};

class Bandito_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;
    void OnClickGet(Ref* sender) override;

protected:
    void OnCounted() override;
};

class Bandito_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Bandito_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
