// What covers Csfff's screen: free games begin, grow and end, the whole grid wins, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Csfff_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

// It stays as long as its animation lasts.
class Csfff_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    void Begin() override;
};

// Only for free games that have made a big win, of level 1 to 3.
class Csfff_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    Csfff_EffectFreeGameWin(Slot_BaseMainUILayer* screen, int level, int64_t win);
    Slot_PopUpStyle Style() const override;

private:
    const int m_iLevel;
};

// Of level 1 to 3. Reports CallBackScreenShot, as a big win does.
class Csfff_EffectAllPlateLineWin : public Slot_WinPopUp {
public:
    Csfff_EffectAllPlateLineWin(Slot_BaseMainUILayer* screen, int level, int64_t win);
    Slot_PopUpStyle Style() const override;
    // What the history and the share call it.
    int Kind() const { return 7 + m_iLevel; }

protected:
    void Report() override;

private:
    const int m_iLevel;
};

class Csfff_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Csfff_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
