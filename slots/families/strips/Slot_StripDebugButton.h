// The developer's panel for Egypt and for Tree. Nothing opens it.
#pragma once

#include "slots/effects/debug/Slot_DebugButton.h"
#include "slots/families/strips/Slot_StripMainUILayer.h"

namespace SLOTCOMMON_NS {

class Slot_StripDebugButton : public Slot_DebugButton {
public:
    void onEnter() override {
        Slot_DebugButton::onEnter();
        SetBtnName(0, "clearAllEffect", kTestRow);
    }
    void CallBackTestInfo(int index) override {
        if (auto* screen = dynamic_cast<Slot_StripMainUILayer*>(m_pMainUILayer.get()))
            screen->CallBackTestButton(index);
    }
};

}  // namespace SLOTCOMMON_NS
