// What covers Xrzm's screen: the cards of free games, big wins, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/effects/Slot_BaseEffectBigWin.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// A card behind which the scene changes, to the looks of that kind of spin.
template <class PopUp, int kKind>
class Xrzm_SceneCard : public PopUp {
public:
    using PopUp::PopUp;

protected:
    void Decorate() override;
    void OnLeave() override;
};

class Xrzm_EffectFreeGameEnter : public Xrzm_SceneCard<Slot_BaseEffectFreeGameEnter, 1> {
public:
    Xrzm_EffectFreeGameEnter(Slot_BaseMainUILayer* screen, int spins);
    Slot_PopUpStyle Style() const override;
};

class Xrzm_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Xrzm_EffectFreeGameWin : public Xrzm_SceneCard<Slot_BaseEffectFreeGameWin, 0> {
public:
    Xrzm_EffectFreeGameWin(Slot_BaseMainUILayer* screen, int spins, int64_t win, float seconds);
    Slot_PopUpStyle Style() const override;
};

// A touch ends its music with a last chord.
class Xrzm_EffectBigWin : public Slot_BaseEffectBigWin {
public:
    Xrzm_EffectBigWin(Slot_BaseMainUILayer* screen, int level, int64_t win)
        : Slot_BaseEffectBigWin(screen, level, win, "xrzm_bigwin", "xrzm_megawin", "xrzm_superwin") {}
    void setstopsound() override;

private:
    bool m_bHasStopped = false;
};

// The first page has the pay table for the present bet.
class Xrzm_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Xrzm_RuleUILayer(Slot_BaseMainUILayer* screen);

protected:
    void onCreate() override;
};

}  // namespace SLOTCOMMON_NS
