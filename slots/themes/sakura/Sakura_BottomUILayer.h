// Sakura's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Sakura_BottomUILayer : public Slot_BaseVerticalBottomUILayer {
public:
    explicit Sakura_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseVerticalBottomUILayer(
              screen, {.spinSound = {}, .endsQuickSpins = true, .hasMaxBetTitle = false}) {}
};

}  // namespace SLOTCOMMON_NS
