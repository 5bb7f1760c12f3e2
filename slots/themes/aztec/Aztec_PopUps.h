// What covers Aztec's screen: big wins, the pop-ups of free games, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/effects/Slot_BaseEffectBigWin.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// It begins as a big win, and grows to its level while it counts.
class Aztec_EffectBigWin : public Slot_BaseEffectBigWin {
public:
    using Slot_BaseEffectBigWin::Slot_BaseEffectBigWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    float RollTime() const override;
    void ShowAmount(int64_t amount) override;
    void OnTouched() override;
    PropBagBox::Style BoxStyle() const override;

private:
    WeakRef<Node> m_pTimeline;
};

// A door closes over the reels, and opens on the free games. The goddess then starts them.
class Aztec_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Begin() override;
    SkeletonStages AppearStages() override;
    void OnLeave() override;
    void Report() override;
};

class Aztec_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    void OnLeave() override;
};

class Aztec_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;
};

class Aztec_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Aztec_RuleUILayer(Slot_BaseMainUILayer* screen);

protected:
    void onCreate() override;
};

}  // namespace SLOTCOMMON_NS
