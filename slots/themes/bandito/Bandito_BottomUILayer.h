// Bandito's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Bandito_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Bandito_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "Viruzo_reel_spin",
                                          .stopSound = "Viruzo_reel_spin",
                                          .hasPrizeLines = true,
                                          .endsQuickSpins = true,
                                          .stopSilences = true}) {}
};

}  // namespace SLOTCOMMON_NS
