// The bar above the 777 machine, and its menu.
#pragma once

#include "slots/framework/bars/Slot_BaseTopMenu.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

class VU777Zavoda_TopMenu : public Slot_BaseTopMenu {
public:
    explicit VU777Zavoda_TopMenu(Slot_BaseTopUILayer* bar) : Slot_BaseTopMenu(bar, true, false) {}

protected:
    void CreateButtons() override;
};

// Its left end is free for the player's seat.
class VU777Zavoda_TopUILayer : public Slot_BaseTopUILayer {
public:
    using Slot_BaseTopUILayer::Slot_BaseTopUILayer;
    void onEnter() override;
    static Vec2 ActCoinPlace();

protected:
    void CreateMoney() override;
    void CreateActCoin() override;
    void CreateMenuButton() override;
    Slot_BaseTopMenu* CreateMenu(bool, bool) override;
    void CreateMenuLayer() override;
    void FitMoney(int64_t shown) override;
};

}  // namespace SLOTONLINE_NS
