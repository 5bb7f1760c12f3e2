// A reel of a MultiplierBoard.
#pragma once

#include "slots/framework/reels/Slot_BaseDropRoller.h"

namespace SLOTCOMMON_NS {

// Its screen is a Slot_MultiplierMainUILayer, which hears of each symbol that lands in a spin. A fast stop
// shows the result at once.
class Slot_MultiplierRoller : public Slot_BaseDropRoller {
public:
    using Slot_BaseDropRoller::Slot_BaseDropRoller;

    void stopRoll(bool = false) override;
    void doDownIconAni(bool onlyTheRest = false) override;

protected:
    void OnSymbolLanded(int place, bool first) override;
    // Of all its symbols, from the lowest on.
    void ReportLandings();

private:
    void ReportLanding(int place);
};

}  // namespace SLOTCOMMON_NS
