// The reels of Egypt and Tree.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"

namespace SLOTCOMMON_NS {

// What passes by comes from a strip of 120 symbols, a near win slows them down, and a fast stop is at once.
class Slot_StripRoller : public Slot_BaseRoller {
public:
    // The style tells the window, and how they slow down.
    Slot_StripRoller(Slot_BaseMainUILayer* screen, Slot_RollerStyle style);
    // A reel that has landed comes to rest as usual.
    void stopRoll(bool now = false) override;

protected:
    int getItemRandId() override;
    void DoStartSonRoller() override { setItemVisble(-1, true); }
};

}  // namespace SLOTCOMMON_NS
