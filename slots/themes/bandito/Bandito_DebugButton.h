// The developer's panel for Bandito. Nothing opens it.
#pragma once

#include "slots/effects/debug/Slot_DebugButton.h"
#include "slots/themes/bandito/Bandito_MainUILayer.h"

namespace SLOTCOMMON_NS {

// Its first button brings the board closer as for a near win, and the second one takes it back.
class Bandito_DebugButton : public Slot_DebugButton {
public:
    void onEnter() override {
        Slot_DebugButton::onEnter();
        NameUsualButtons();
    }
    void CallBackTestInfo(int index) override {
        auto* screen = dynamic_cast<Bandito_MainUILayer*>(m_pMainUILayer.get());
        if (screen && (index == 0 || index == 1)) screen->ShowNearWinAni(index == 0);
    }
};

}  // namespace SLOTCOMMON_NS
