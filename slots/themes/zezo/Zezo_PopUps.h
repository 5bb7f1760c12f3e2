// What covers the screens of Zezo and Zaza2: the cards of free games, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"
#include "slots/themes/zezo/ZezoStyle.h"

namespace SLOTCOMMON_NS {

// A shine plays in front of it while it comes.
template <class PopUp>
class ZezoCard : public PopUp {
public:
    using PopUp::PopUp;

protected:
    void Decorate() override { RemoveAfter(this->m_vcLayer.back().get(), 1.67f); }
};

// --- those of Zaza2 go at once

class Zaza2_EffectFreeGameEnter : public ZezoCard<Slot_BaseEffectFreeGameEnter> {
public:
    using ZezoCard::ZezoCard;
    Slot_PopUpStyle Style() const override;
};

class Zaza2_EffectAddFreeGame : public ZezoCard<Slot_BaseEffectAddFreeGame> {
public:
    using ZezoCard::ZezoCard;
    Slot_PopUpStyle Style() const override;
};

class Zaza2_EffectFreeGameWin : public ZezoCard<Slot_BaseEffectFreeGameWin> {
public:
    using ZezoCard::ZezoCard;
    Slot_PopUpStyle Style() const override;
};

// --- those of Zezo play their leaving; the first and the last one then have the screen change its scene

class Zezo_EffectFreeGameEnter : public Zaza2_EffectFreeGameEnter {
public:
    using Zaza2_EffectFreeGameEnter::Zaza2_EffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Report() override;
};

class Zezo_EffectAddFreeGame : public Zaza2_EffectAddFreeGame {
public:
    using Zaza2_EffectAddFreeGame::Zaza2_EffectAddFreeGame;
    Slot_PopUpStyle Style() const override;
};

class Zezo_EffectFreeGameWin : public Zaza2_EffectFreeGameWin {
public:
    using Zaza2_EffectFreeGameWin::Zaza2_EffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Report() override;
};

// The first page has the pay table for the present bet.
class Zezo_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    Zezo_RuleUILayer(Slot_BaseMainUILayer* screen, const ZezoStyle& style);

protected:
    void onCreate() override;
};

}  // namespace SLOTCOMMON_NS
