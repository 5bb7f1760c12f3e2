// Mmkf's test panel, which nothing opens.
#pragma once

#include "slots/effects/debug/Slot_DebugButton.h"

namespace SLOTCOMMON_NS {

class Mmkf_DebugButton : public Slot_DebugButton {
public:
    void onEnter() override;
    void CallBackTestInfo(int index) override;
    void CallBackDebugInfo(int) override {}
};

}  // namespace SLOTCOMMON_NS
