// What covers Storm's screen: the cards of free games and jackpots, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// This one and that of their end leave behind the screen's transition: they report CreateGuoChang.
class Storm_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void Report() override;
};

class Storm_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Storm_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void Report() override;
};

// Its kind is the number of jackpot symbols. It has no button, and closes by itself.
class Storm_EffectJpWin : public Slot_BaseEffectBonusWin {
public:
    using Slot_BaseEffectBonusWin::Slot_BaseEffectBonusWin;
    Slot_PopUpStyle Style() const override;
};

class Storm_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Storm_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
