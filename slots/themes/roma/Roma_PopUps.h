// Roma's pop-ups around free games and after the arena.
#pragma once

#include "slots/effects/FeaturePopUps.h"

namespace SLOTCOMMON_NS {

// A panel and a flash that pop in together. Base is one of the pop-ups that all themes share.
template <class Base>
class Roma_PopUp : public Base {
public:
    using Base::Base;

protected:
    void Decorate() override;
};

// Its panel swells while the win runs up, and pulses at the end. Only then the button shows.
template <class Base>
class Roma_WinPopUp : public Roma_PopUp<Base> {
public:
    using Roma_PopUp<Base>::Roma_PopUp;

protected:
    void Decorate() override;
    void OnCounted() override;

private:
    void Swell(float);

    float m_fPopScale = 1;
};

class Roma_EffectFreeGameEnter : public Roma_PopUp<Slot_BaseEffectFreeGameEnter> {
public:
    using Roma_PopUp::Roma_PopUp;
    Slot_PopUpStyle Style() const override;
};

class Roma_EffectAddFreeGame : public Roma_PopUp<Slot_BaseEffectAddFreeGame> {
public:
    using Roma_PopUp::Roma_PopUp;
    Slot_PopUpStyle Style() const override;
};

// Only one touch counts: it ends the count, or after that the sounds. It never collects.
class Roma_EffectFreeGameWin : public Roma_WinPopUp<Slot_BaseEffectFreeGameWin> {
public:
    using Roma_WinPopUp::Roma_WinPopUp;
    Slot_PopUpStyle Style() const override;
    bool onTouchBegan(Touch*, Event*) override;
};

// The first touch ends the count and the music, and the second one collects.
class Roma_EffectBonusWin : public Roma_WinPopUp<Slot_BaseEffectBonusWin> {
public:
    using Roma_WinPopUp::Roma_WinPopUp;
    Slot_PopUpStyle Style() const override;
    bool onTouchBegan(Touch* touch, Event* event) override;

protected:
    void OnTouched() override { m_bTouched = true; }

private:
    bool m_bTouched = false;
};

}  // namespace SLOTCOMMON_NS
