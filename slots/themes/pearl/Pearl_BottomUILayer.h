// Pearl's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/pearl/Pearl_MainUILayer.h"

namespace SLOTCOMMON_NS {

// The last spin's pearl goes when the next one begins.
class Pearl_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Pearl_BottomUILayer(Pearl_MainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "pearl_click", .tipSeconds = 3}) {}

protected:
    void ShowNewSpin() override {
        Slot_BaseBottomUILayer::ShowNewSpin();
        if (m_pMainUILayer) static_cast<Pearl_MainUILayer*>(m_pMainUILayer.get())->CallBackPearlDisappear();
    }
};

}  // namespace SLOTCOMMON_NS
