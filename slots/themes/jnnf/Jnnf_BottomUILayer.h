// Jnnf's bottom bar: each spin clears its win.
#pragma once

#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Jnnf_BottomUILayer : public Slot_BaseVerticalBottomUILayer {
public:
    explicit Jnnf_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseVerticalBottomUILayer(
              screen,
              {.spinSound = "jnnf_spin", .stopSound = "jnnf_btn_stop", .sheet = "rivo_bottom_ui.plist"}) {}

protected:
    bool KeepsWin() const override { return false; }
};

}  // namespace SLOTCOMMON_NS
