// What covers LuckyNeko's screen: big wins, the pop-ups of free games, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/effects/Slot_BaseEffectBigWin.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class LuckyNeko_EffectBigWin : public Slot_BaseEffectBigWin {
public:
    LuckyNeko_EffectBigWin(Slot_BaseMainUILayer* screen, int level, int64_t win)
        : Slot_BaseEffectBigWin(screen, level, win, "bigwin") {}
    Slot_PopUpStyle Style() const override;

protected:
    PropBagBox::Style BoxStyle() const override;
};

class LuckyNeko_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    SkeletonStages AppearStages() override;
};

class LuckyNeko_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;
};

class LuckyNeko_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class LuckyNeko_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit LuckyNeko_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
