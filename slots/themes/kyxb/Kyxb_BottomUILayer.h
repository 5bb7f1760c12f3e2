// Kyxb's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Kyxb_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Kyxb_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "west_spin",
                                          .stopSound = "west_btn_stop",
                                          .endsQuickSpins = true,
                                          .stopSilences = true}) {}
};

}  // namespace SLOTCOMMON_NS
