// Rivo2's test panel, for developers. No screen makes it.
#pragma once

#include "slots/effects/debug/Slot_DebugButton.h"

namespace SLOTCOMMON_NS {

class Rivo2_DebugButton : public Slot_DebugButton {
public:
    void onEnter() override {
        Slot_DebugButton::onEnter();
        NameUsualButtons();
    }
};

}  // namespace SLOTCOMMON_NS
