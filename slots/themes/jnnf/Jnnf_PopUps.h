// What covers Jnnf's screen: an ox game begins and ends, a jackpot is won, and the rules.
#pragma once

#include "slots/families/threepots/ThreePotsJackpotCard.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

using Jnnf_EffectEnter = ThreePotsEnter;

// Reports FreeGameEnterTipExit.
class Jnnf_EffectFuNiuGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    Jnnf_EffectFuNiuGameEnter(Slot_BaseMainUILayer* screen, int size)
        : Slot_BaseEffectFreeGameEnter(screen), m_iSize(size) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Report() override;

private:
    const int m_iSize;
};

// The points times the value of one make the win. Nothing counts up.
class Jnnf_EffectRespinGameWin : public Slot_BaseEffectFreeGameWin {
public:
    Jnnf_EffectRespinGameWin(Slot_BaseMainUILayer* screen, int64_t points, int64_t pointValue)
        : Slot_BaseEffectFreeGameWin(screen, 0, 0, 0), m_llPoints(points), m_llPointValue(pointValue) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;

private:
    const int64_t m_llPoints, m_llPointValue;
};

class Jnnf_EffectBonusWin : public ThreePotsJackpotCard {
public:
    using ThreePotsJackpotCard::ThreePotsJackpotCard;
    Slot_PopUpStyle Style() const override;
};

class Jnnf_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Jnnf_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
