// Storm's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/storm/Storm_GameLogic.h"

namespace SLOTCOMMON_NS {

class Storm_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Storm_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(
              screen, {.spinSound = "storm_spin", .stopSound = "dozirar_btn_click", .hasPrizeLines = true}) {}

protected:
    int64_t MaxWin() const override { return Storm_GameLogic::WinCap(); }
};

}  // namespace SLOTCOMMON_NS
