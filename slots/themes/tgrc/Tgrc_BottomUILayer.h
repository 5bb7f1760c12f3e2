// Tgrc's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Tgrc_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Tgrc_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(
              screen,
              {.spinSound = "tgrc_btn_spin", .stopSound = "tgrc_btn_spin", .sheet = "rivo_bottom_ui.plist"}) {
    }
};

}  // namespace SLOTCOMMON_NS
