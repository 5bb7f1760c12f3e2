// The bottom bar of Ace and Ace2.
#pragma once

#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"
#include "slots/themes/ace/Ace_Style.h"

namespace SLOTCOMMON_NS {

class Ace_BottomUILayer : public Slot_BaseVerticalBottomUILayer {
public:
    Ace_BottomUILayer(Slot_BaseMainUILayer* screen, const Ace_Style& style)
        : Slot_BaseVerticalBottomUILayer(
              screen, {.spinSound = style.File("spin"), .stopSound = {}, .sheet = "rivo_bottom_ui.plist"}) {}

protected:
    // The first free spin begins anew too; those that follow leave win and tip alone.
    void ShowNewSpin() override {
        if (!IsFreeSpin() || !KeepsWin()) showSpinTips(kLuckTip);
    }
};

}  // namespace SLOTCOMMON_NS
