// What covers Panda's screen as its features begin and end.
#pragma once

#include "slots/effects/FeaturePopUps.h"

namespace SLOTCOMMON_NS {

// For the first free games, and for more of them.
class Panda_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Panda_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    Panda_EffectFreeGameWin(Slot_BaseMainUILayer* screen, int spins, int64_t win)
        : Slot_BaseEffectFreeGameWin(screen, spins, win, 8) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

// Reports CallBackEnterBonusGame.
class Panda_EffectBonusGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override { return {.stay = 10}; }

protected:
    void Decorate() override;
    void Report() override;
};

class Panda_EffectBonusGameWin : public Slot_BaseEffectBonusWin {
public:
    Panda_EffectBonusGameWin(Slot_BaseMainUILayer* screen, int64_t win)
        : Slot_BaseEffectBonusWin(screen, 0, win, 8) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

// A jackpot. Reports CallBackGetJPGameEnd.
class Panda_EffectBonusWin : public Slot_BaseEffectBonusWin {
public:
    Panda_EffectBonusWin(Slot_BaseMainUILayer* screen, int jackpot, int64_t win)
        : Slot_BaseEffectBonusWin(screen, jackpot, win, 8) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Report() override;
};

// --- two that no screen shows

// A dark moment before the game begins. Reports CallBackUserLoginOK.
class Panda_EffectEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override { return {.stay = 0.1f}; }

protected:
    void Report() override;
};

// Four wilds fly along curves.
class Panda_EffectWild : public Node {
public:
    Panda_EffectWild(const Vec2& start, const Vec2& target);
};

}  // namespace SLOTCOMMON_NS
