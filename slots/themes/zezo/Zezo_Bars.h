// The bars of Zezo and Zaza2.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopMenu.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/themes/zezo/Zezo_GameLogic.h"

namespace SLOTCOMMON_NS {

// It also leads to the choice between the two versions.
class Zezo_TopMenu : public Slot_BaseTopMenu {
public:
    static constexpr int kChooser = 4;
    using Slot_BaseTopMenu::Slot_BaseTopMenu;

protected:
    void CreateButtons() override;
};

// Its screen is a ZezoScreen.
class Zezo_TopUILayer : public Slot_BaseTopUILayer {
public:
    explicit Zezo_TopUILayer(Slot_BaseMainUILayer* screen);
    void CallBackTopMenu(int choice) override;

protected:
    Slot_BaseTopMenu* CreateMenu(bool soundOn, bool portrait) override {
        return make<Zezo_TopMenu>(this, soundOn, portrait);
    }
};

class Zaza2_TopUILayer : public Zezo_TopUILayer {
public:
    using Zezo_TopUILayer::Zezo_TopUILayer;
    void CallBackTopMenu(int choice) override;
};

class Zezo_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Zezo_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen,
                                 {.spinSound = "dozirar_btn_spin", .stopSound = "dozirar_btn_click"}) {}
};

class Zaza2_BottomUILayer : public Zezo_BottomUILayer {
public:
    using Zezo_BottomUILayer::Zezo_BottomUILayer;

protected:
    int64_t MaxWin() const override { return Zaza2_GameLogic::WinCap(); }
};

}  // namespace SLOTCOMMON_NS
