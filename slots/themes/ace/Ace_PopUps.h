// What covers the screens of Ace and Ace2: the pop-ups of free games, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"
#include "slots/themes/ace/Ace_Style.h"

namespace SLOTCOMMON_NS {

class Ace_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    Ace_EffectFreeGameEnter(Slot_BaseMainUILayer* screen, const Ace_Style& style, int spins)
        : Slot_BaseEffectFreeGameEnter(screen, spins), m_ace(style) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    SkeletonStages LeaveStages() override;

private:
    const Ace_Style& m_ace;
};

class Ace_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    Ace_EffectAddFreeGame(Slot_BaseMainUILayer* screen, const Ace_Style& style, int spins)
        : Slot_BaseEffectAddFreeGame(screen, spins), m_ace(style) {}
    Slot_PopUpStyle Style() const override;

protected:
    SkeletonStages AppearStages() override;

private:
    const Ace_Style& m_ace;
};

class Ace_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    Ace_EffectFreeGameWin(Slot_BaseMainUILayer* screen, const Ace_Style& style, int spins, int64_t win)
        : Slot_BaseEffectFreeGameWin(screen, spins, win, 4.5f), m_ace(style) {}
    Slot_PopUpStyle Style() const override;
    void OnClickGet(Ref* sender) override;

private:
    const Ace_Style& m_ace;
};

class Ace_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    Ace_RuleUILayer(Slot_BaseMainUILayer* screen, const Ace_Style& style);
};

}  // namespace SLOTCOMMON_NS
