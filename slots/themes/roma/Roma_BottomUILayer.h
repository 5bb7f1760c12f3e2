// Roma's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

// Adds nothing to the base bar but two options: it has prize lines, and it ends quick spins.
class Roma_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Roma_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.hasPrizeLines = true, .endsQuickSpins = true}) {}
};

}  // namespace SLOTCOMMON_NS
