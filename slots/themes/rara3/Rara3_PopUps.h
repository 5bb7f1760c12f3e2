// What covers Rara3's screen: free games, the board, the super jackpot and the rules.
#pragma once

#include "slots/families/aboard/AllAboardPopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// Has a start button with a glow, and plays the transfer effect as it leaves.
class Rara3_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    SkeletonStages LeaveStages() override;
};

// Closes by itself after its stay. It raises the count in the bottom bar while it appears, so the
// screen need not do so as well.
class Rara3_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    SkeletonStages AppearStages() override;
};

// Shows the spins and the amount won, and leaves with the same transfer as
// Rara3_EffectFreeGameEnter.
class Rara3_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    SkeletonStages LeaveStages() override;
};

// Adds only its style and the glow; its stages are those of the family.
class Rara3_EffectAllAboardEnter : public AllAboardEnterPopUp {
public:
    using AllAboardEnterPopUp::AllAboardEnterPopUp;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

// Shares its skeleton with Rara3_EffectAllAboardEnter but plays other animations of it.
class Rara3_EffectAllAboardWin : public AllAboardWinPopUp {
public:
    using AllAboardWinPopUp::AllAboardWinPopUp;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

// The super jackpot.
class Rara3_EffectBonusWin : public Slot_BaseEffectBonusWin {
public:
    using Slot_BaseEffectBonusWin::Slot_BaseEffectBonusWin;
    Slot_PopUpStyle Style() const override;
};

// Three pages from the panels of one scene. The arrow for the next page is the previous one's
// picture, mirrored.
class Rara3_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Rara3_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
