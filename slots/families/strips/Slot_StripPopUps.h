// How the free games of Egypt and Tree begin and end: both pop-ups leave behind the screen's transition, and
// report CallBackCreateTranstion.
#pragma once

#include "slots/effects/FeaturePopUps.h"

namespace SLOTCOMMON_NS {

class Slot_StripFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;

protected:
    // For a theme to add its pictures to.
    static Slot_PopUpStyle StyleOn(const std::string& skeleton);
    void Report() override;
};

// In a replay it stays, under the panel of the end.
class Slot_StripFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    Slot_StripFreeGameWin(Slot_BaseMainUILayer* screen, int spins, int64_t win)
        : Slot_BaseEffectFreeGameWin(screen, spins, win, 8) {}

protected:
    static Slot_PopUpStyle StyleOn(const std::string& skeleton);
    void Report() override;
};

}  // namespace SLOTCOMMON_NS
