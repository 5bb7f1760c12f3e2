// The developer's panel for Sakura. Nothing opens it.
#pragma once

#include "slots/effects/debug/Slot_DebugButton.h"
#include "slots/themes/sakura/Sakura_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Sakura_DebugButton : public Slot_DebugButton {
public:
    void CallBackTestInfo(int index) override {
        if (auto* screen = dynamic_cast<Sakura_MainUILayer*>(m_pMainUILayer.get()))
            screen->CallBackTestButton(index);
    }
};

}  // namespace SLOTCOMMON_NS
