// The bottom bar of the "all aboard" games.
#pragma once

#include "slots/families/aboard/AllAboardLogic.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

// Outside the base game it keeps its win and its automatic spins.
class AllAboardBottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit AllAboardBottomUILayer(Slot_BaseMainUILayer* screen, const std::string& spinSound = {},
                                    const std::string& stopSound = {})
        : Slot_BaseBottomUILayer(
              screen, {.spinSound = spinSound, .stopSound = stopSound, .sheet = "rivo_bottom_ui.plist"}) {}

protected:
    bool IsFreeSpin() const override { return AllAboardState::m_iGameMode != AllAboard::kBaseGame; }
    void ShowNewSpin() override {
        if (!IsFreeSpin()) showSpinTips(kLuckTip);
    }
};

}  // namespace SLOTCOMMON_NS
