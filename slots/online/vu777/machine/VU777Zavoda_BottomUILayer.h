// The bar below the 777 machine.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

// The usual one, but a tap on it doesn't hold back the bag of props.
class VU777Zavoda_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit VU777Zavoda_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.sheet = "rivo_bottom_ui.plist"}) {}
    void setClickTime() override {}
};

}  // namespace SLOTONLINE_NS
