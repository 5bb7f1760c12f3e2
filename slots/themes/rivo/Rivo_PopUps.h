// What covers Rivo's screen: free games begin, grow and end, a jackpot is won, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// It lasts as long as its animation, on which the number appears after a moment.
template <class PopUp>
class Rivo_FreeSpinsPopUp : public PopUp {
public:
    using PopUp::PopUp;
    Slot_PopUpStyle Style() const override {
        return {.layers = {{.skeleton = "slot_freespinsEff_lanterns47", .appear = 0}},
                .spins = {.font = "lanterns47_freespins_nf.fnt", .place = {210, 10}, .scale = 0.6f},
                .sound = "game_fvo"};
    }

protected:
    void Decorate() override {
        this->m_style.stay = SecondsOf(this->m_pMainAni.get(), 0);
        Node* number = this->getChildByName("PopUpSpins");
        number->setVisible(false);
        number->runAction(Sequence::create(DelayTime::create(0.2f), Show::create()));
    }
};
using Rivo_EffectFreeGameEnter = Rivo_FreeSpinsPopUp<Slot_BaseEffectFreeGameEnter>;
using Rivo_EffectAddFreeGame = Rivo_FreeSpinsPopUp<Slot_BaseEffectAddFreeGame>;

class Rivo_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Rivo_EffectBonusWin : public Slot_BaseEffectBonusWin {
public:
    using Slot_BaseEffectBonusWin::Slot_BaseEffectBonusWin;
    Slot_PopUpStyle Style() const override;
};

class Rivo_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Rivo_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
