// What covers Train's screen: free games, the board, jackpots and the rules.
#pragma once

#include "slots/families/aboard/AllAboardPopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// The inherited constructors stay, so a screen makes it with the same arguments as the base
// pop-up, and Style is all that Train replaces.
class Train_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;
};

class Train_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    SkeletonStages AppearStages() override;
    void Report() override;
};

class Train_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void OnLeave() override;
};

// It brings the scenery of the board along, which fades once the screen has its own.
class Train_EffectBonusEnter : public AllAboardEnterPopUp {
public:
    using AllAboardEnterPopUp::AllAboardEnterPopUp;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnChange() override;

private:
    // Weak, so the pop-up doesn't keep the scenery alive. Test it before use, as the node may have
    // gone by then.
    WeakRef<Node> m_pScenery;
};

class Train_EffectBonusWin : public AllAboardWinPopUp {
public:
    using AllAboardWinPopUp::AllAboardWinPopUp;
    Slot_PopUpStyle Style() const override;

protected:
    void OnLeave() override;
};

class Train_EffectJPWin : public Slot_BaseEffectBonusWin {
public:
    // Starts at 1, so a kind of 0 stands for neither of the two.
    enum Kind { kMajorWin = 1, kGrandWin = 2 };
    using Slot_BaseEffectBonusWin::Slot_BaseEffectBonusWin;
    Slot_PopUpStyle Style() const override;

protected:
    void OnCounted() override;
    void OnLeave() override;
    void Report() override;
};

// All balls of the wheel have a coin.
class Train_EffectBonusGrandWin : public Slot_BaseEffectBonusWin {
public:
    using Slot_BaseEffectBonusWin::Slot_BaseEffectBonusWin;
    Slot_PopUpStyle Style() const override;

protected:
    // Takes the last layer away after 1.5 seconds. back() needs an element, so m_vcLayer must hold
    // at least one layer by the time this runs.
    void Decorate() override { RemoveAfter(m_vcLayer.back().get(), 1.5f); }
    void Report() override;
};

class Train_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Train_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
