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
    // The first free spin shows a tip too, until the next win adds to the one before it. Those that follow
    // leave win and tip alone.
    void ShowNewSpin() override {
        if (IsFreeSpin() && KeepsWin()) return;
        const int64_t kept = KeepsWin() ? m_lTargetMoney : 0;
        showSpinTips(kLuckTip);
        m_lShowMoney = m_lTargetMoney = kept;
    }
};

}  // namespace SLOTCOMMON_NS
