// A reel of Xrzm.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierRoller.h"
#include "slots/themes/xrzm/Xrzm_Icon.h"

namespace SLOTCOMMON_NS {

// The lower a symbol lies, the faster it falls. It dips below its cell when it lands.
class Xrzm_Roller : public Slot_MultiplierRoller {
public:
    explicit Xrzm_Roller(Slot_BaseMainUILayer* screen);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Xrzm_Icon>(this); }
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    void OnSymbolLanded(int place, bool first) override;
};

}  // namespace SLOTCOMMON_NS
