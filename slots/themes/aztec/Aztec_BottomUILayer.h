// Aztec's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Aztec_BottomUILayer : public Slot_BaseVerticalBottomUILayer {
public:
    explicit Aztec_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseVerticalBottomUILayer(screen, {.tipSize = 30}) {}
};

}  // namespace SLOTCOMMON_NS
