// What covers Fmyc's screen: free games begin and end, a jackpot is won, and the rules.
#pragma once

#include "slots/families/threepots/ThreePotsJackpotCard.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

using Fmyc_EffectEnter = ThreePotsEnter;

// The screen hears FreeGameEnterTipExit behind its curtain, and it goes by itself.
class Fmyc_EffectFuNiuGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    // `pots` tells which have opened the games, as the room does.
    Fmyc_EffectFuNiuGameEnter(Slot_BaseMainUILayer* screen, int pots)
        : Slot_BaseEffectFreeGameEnter(screen), m_iPots(pots) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnChange() override;
    void Report() override { removeFromParent(); }

private:
    const int m_iPots;
};

// A touch ends its count, and collects.
class Fmyc_EffectRespinGameWin : public Slot_BaseEffectFreeGameWin {
public:
    Fmyc_EffectRespinGameWin(Slot_BaseMainUILayer* screen, int spins, int64_t win)
        : Slot_BaseEffectFreeGameWin(screen, spins, win, 8) {}
    Slot_PopUpStyle Style() const override;
    bool onTouchBegan(Touch*, Event*) override;

protected:
    void Decorate() override;
    void OnLeave() override;
};

class Fmyc_EffectBonusWin : public ThreePotsJackpotCard {
public:
    using ThreePotsJackpotCard::ThreePotsJackpotCard;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnLeave() override;
};

class Fmyc_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Fmyc_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
