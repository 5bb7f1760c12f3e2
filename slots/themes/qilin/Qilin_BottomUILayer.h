// Qilin's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

// Adds no behaviour of its own: it hands the base bar an empty spinSound and turns endsQuickSpins
// on.
class Qilin_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Qilin_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = {}, .endsQuickSpins = true}) {}
};

}  // namespace SLOTCOMMON_NS
