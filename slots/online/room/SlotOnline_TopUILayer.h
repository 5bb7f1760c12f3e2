// The top bar of rooms without one of their own, and its menu.
#pragma once

#include "slots/framework/bars/Slot_BaseTopMenu.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

class SlotOnline_TopMenu : public Slot_BaseTopMenu {
public:
    SlotOnline_TopMenu(Slot_BaseTopUILayer* bar, bool soundOn) : Slot_BaseTopMenu(bar, soundOn, false) {}

protected:
    void CreateButtons() override;
};

// A title and the menu, which takes the title's place. The coins are at the seats.
class SlotOnline_TopUILayer : public Slot_BaseTopUILayer {
public:
    using Slot_BaseTopUILayer::Slot_BaseTopUILayer;

    void CallBackTopMenu(int choice) override;
    // False, and the bar flashes, while the player may not go to the shop.
    virtual bool checkBtnStatus();

protected:
    void CreateMoney() override {}
    void CreateActCoin() override {}
    void CreateJbdjIcon() override {}
    void CreateMenuButton() override;
    Slot_BaseTopMenu* CreateMenu(bool soundOn, bool portrait) override;

private:
    WeakRef<Node> m_pTitle;
};

}  // namespace SLOTONLINE_NS
