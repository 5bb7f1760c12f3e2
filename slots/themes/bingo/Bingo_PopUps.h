// What covers Bingo's screen: free games begin, grow and end, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Bingo_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;
};

class Bingo_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Bingo_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Bingo_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Bingo_RuleUILayer(Slot_BaseMainUILayer* screen);

protected:
    void onCreate() override;
};

}  // namespace SLOTCOMMON_NS
