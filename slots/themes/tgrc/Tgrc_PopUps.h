// What covers Tgrc's screen: the cards of free games, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// Its number is a picture. It reports CallBackZhuanChang.
class Tgrc_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnLeave() override;
    void Report() override;
};

class Tgrc_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;
};

// Its button comes with an animation of its own, after the count.
class Tgrc_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnCounted() override;
};

class Tgrc_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Tgrc_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
