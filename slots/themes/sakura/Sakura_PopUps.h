// What covers Sakura's screen: the pop-ups of free games, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/effects/Flights.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Sakura_Transition;

class Sakura_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnLeave() override;

private:
    WeakRef<Sakura_Transition> m_pTransition;
};

class Sakura_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    SkeletonStages AppearStages() override;
};

// It counts once the doors have opened on it.
class Sakura_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;
    void update(float seconds) override;

protected:
    void Decorate() override;
    void ShowAmount(int64_t amount) override;
    void OnLeave() override;

private:
    WeakRef<Sakura_Transition> m_pTransition;
    WeakRef<Node> m_pCoinAni;
    bool m_bIsSeen = false;
};

// It shows nothing, and nothing opens it: the usual coins fly after free games.
class Slot_SakuraEffectFlyGoldNew : public Slot_BaseEffectFlyGoldNew {
public:
    using Slot_BaseEffectFlyGoldNew::Slot_BaseEffectFlyGoldNew;
    void onEnter() override { PZGameLayer::onEnter(); }
};

class Sakura_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Sakura_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
