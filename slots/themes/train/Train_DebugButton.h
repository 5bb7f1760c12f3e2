// Train's test panel, which nothing opens.
#pragma once

#include "slots/effects/debug/Slot_DebugButton.h"
#include "slots/themes/train/Train_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Train_DebugButton : public Slot_DebugButton {
public:
    void onEnter() override {
        Slot_DebugButton::onEnter();
        NameUsualButtons();
    }
    void CallBackTestInfo(int index) override {
        auto* screen = static_cast<Train_MainUILayer*>(m_pMainUILayer.get());
        if (screen && index == 0) screen->test1();
        if (screen && index == 2) screen->test3();
    }
};

}  // namespace SLOTCOMMON_NS
