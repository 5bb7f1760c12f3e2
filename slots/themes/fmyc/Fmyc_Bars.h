// Fmyc's bars.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopMenu.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

class Fmyc_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Fmyc_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(
              screen,
              {.spinSound = "fmyc_spin", .stopSound = "fmyc_btn_stop", .sheet = "rivo_bottom_ui.plist"}) {}
    // No code calls it at present.
    virtual void OnClickBtnToDo() {
        if (m_pMainUILayer) m_pMainUILayer->CallBackUpdateFrame();
    }
};

// It has the rules too, as on upright screens.
class Fmyc_TopMenu : public Slot_BaseTopMenu {
public:
    Fmyc_TopMenu(Slot_BaseTopUILayer* bar, bool soundOn) : Slot_BaseTopMenu(bar, soundOn, true) {}
};

// The bar with that menu. The screen shows the usual one.
class Fmyc_TopUILayer : public Slot_BaseTopUILayer {
public:
    using Slot_BaseTopUILayer::Slot_BaseTopUILayer;
    void CallBackTopMenu(int choice) override {
        Slot_BaseTopUILayer::CallBackTopMenu(choice);
        if (choice == Slot_BaseTopMenu::kRules) Slot_BaseSound::PlayEffectSound("Fmyc_btn_info");
    }

protected:
    Slot_BaseTopMenu* CreateMenu(bool soundOn, bool) override { return make<Fmyc_TopMenu>(this, soundOn); }
};

}  // namespace SLOTCOMMON_NS
