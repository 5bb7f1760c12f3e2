// The pop-ups around free games and bonus games. A theme's are their styles, and hooks for the rest:
//
//     class Kyxb_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
//     public:
//         using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
//         Slot_PopUpStyle Style() const override {
//             return {.dimmer = {.fadeIn = 0.1f, .fadeOut = 0.3f, .outEvent = "danchu"},
//                     .layers = {{"card", "appear_d", "loop", "leave_d"},
//                                {"card", "appear_u", {}, "leave_u"}},
//                     .spins = {.font = "num.fnt", .slot = "num"},
//                     .button = {"button.png", "start.png", "btn"},
//                     .leaving = {.seconds = 3.27f, .changeEvent = "change"}};
//         }
//     };
//
// If the style of the first or the last one of free games tells when the screen is covered, that changes its
// looks then.
#pragma once

#include "slots/effects/Slot_WinPopUp.h"

namespace SLOTCOMMON_NS {

// Free games have been won. Reports CallBackEnterFreeGame.
class Slot_BaseEffectFreeGameEnter : public Slot_PopUp {
public:
    explicit Slot_BaseEffectFreeGameEnter(Slot_BaseMainUILayer* screen, int spins = 0)
        : Slot_PopUp(screen, spins) {}

    // For themes with several kinds of them.
    virtual void selectFreeGame(int kind) {}
    virtual void OnClickEnter(Ref*) { scheduleAutoEnter(0); }
    virtual void scheduleAutoEnter(float) { Close(); }

protected:
    void OnChange() override;
    void Report() override;

private:
    void TimeIsUp() override { scheduleAutoEnter(0); }
    void OnButton(Ref* sender) override { OnClickEnter(sender); }
};

// More of them have been won. Reports CallBackEnterFreeGame.
class Slot_BaseEffectAddFreeGame : public Slot_PopUp {
public:
    Slot_BaseEffectAddFreeGame(Slot_BaseMainUILayer* screen, int spins) : Slot_PopUp(screen, spins) {}

    virtual void scheduleAutoAdd(float) { Close(); }

protected:
    void Report() override;

private:
    void TimeIsUp() override { scheduleAutoAdd(0); }
    void OnButton(Ref*) override { scheduleAutoAdd(0); }
};

// They are over; their win runs up for so many seconds. Reports CallBackGetFreeGameMoney.
class Slot_BaseEffectFreeGameWin : public Slot_WinPopUp {
public:
    Slot_BaseEffectFreeGameWin(Slot_BaseMainUILayer* screen, int spins, int64_t win, float seconds)
        : Slot_WinPopUp(screen, spins, win, seconds, kUsualStay) {}

protected:
    void OnChange() override;
    void Report() override;
};

// The same on a plain panel, for themes that have none of their own.
class Slot_PlainFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override { return {.counting = {.touchAfter = Slot_PopUpStyle::kForEver}}; }

protected:
    void Decorate() override;
};

// A bonus game or a jackpot is over; what its kind means is the theme's affair. Reports
// CallBackGetBonusGameMoney.
class Slot_BaseEffectBonusWin : public Slot_WinPopUp {
public:
    Slot_BaseEffectBonusWin(Slot_BaseMainUILayer* screen, int kind, int64_t win, float seconds)
        : Slot_WinPopUp(screen, 0, win, seconds, 2.5f), m_iBonusType(kind) {}

protected:
    void Report() override;

    const int m_iBonusType;
};

}  // namespace SLOTCOMMON_NS
