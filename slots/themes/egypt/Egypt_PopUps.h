// What covers Egypt's screen: free games begin, grow and end, and the rules.
#pragma once

#include "slots/families/strips/Slot_StripPopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Egypt_EffectFreeGameEnter : public Slot_StripFreeGameEnter {
public:
    using Slot_StripFreeGameEnter::Slot_StripFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnLeave() override;
};

// In the middle of its animation the screen counts the games and goes on. It removes itself.
class Egypt_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    SkeletonStages AppearStages() override;
    void Report() override { removeFromParent(); }
};

// After the count a touch only silences it.
class Egypt_EffectFreeGameWin : public Slot_StripFreeGameWin {
public:
    using Slot_StripFreeGameWin::Slot_StripFreeGameWin;
    Slot_PopUpStyle Style() const override;
    bool onTouchBegan(Touch* touch, Event* event) override;

protected:
    void Decorate() override;
    void OnLeave() override;
};

class Egypt_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Egypt_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
