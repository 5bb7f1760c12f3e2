// The developer's panel for Qilin. Nothing opens it.
#pragma once

#include "slots/effects/debug/Slot_DebugButton.h"

namespace SLOTCOMMON_NS {

// Its buttons are the cases of the screen's CallBackTestButton.
class Qilin_DebugButton : public Slot_DebugButton {
public:
    void onEnter() override;
    void CallBackTestInfo(int index) override;
};

}  // namespace SLOTCOMMON_NS
