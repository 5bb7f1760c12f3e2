// The developer's panel for Storm. Nothing opens it.
#pragma once

#include "slots/effects/debug/Slot_DebugButton.h"
#include "slots/themes/storm/Storm_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Storm_DebugButton : public Slot_DebugButton {
public:
    void onEnter() override {
        Slot_DebugButton::onEnter();
        SetBtnName(0, "clearAllEffect", kTestRow);
    }
    void CallBackTestInfo(int index) override {
        if (auto* screen = dynamic_cast<Storm_MainUILayer*>(m_pMainUILayer.get()))
            screen->CallBackTestButton(index);
    }
};

}  // namespace SLOTCOMMON_NS
