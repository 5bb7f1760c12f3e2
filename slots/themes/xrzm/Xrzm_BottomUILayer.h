// Xrzm's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

// Gives the base bar its sounds and sheet. Their names don't begin with the theme's, so a search
// for that prefix misses them.
class Xrzm_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Xrzm_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "dozirar_btn_spin",
                                          .stopSound = "dozirar_btn_click",
                                          .sheet = "rivo_bottom_ui.plist"}) {}
};

}  // namespace SLOTCOMMON_NS
