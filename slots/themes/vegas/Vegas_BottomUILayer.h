// Vegas's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

// Builds the bottom bar by handing the screen and the spin button's sound to the base class.
class Vegas_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Vegas_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "vegas2_btn_spin"}) {}
};

}  // namespace SLOTCOMMON_NS
