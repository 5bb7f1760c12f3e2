// Bandito's reels and symbols.
#pragma once

#include "slots/families/cascade/Slot_CascadeRoller.h"
#include "slots/families/cascade/Slot_FramedIcon.h"

namespace SLOTCOMMON_NS {

class Bandito_Icon : public Slot_FramedIcon {
public:
    explicit Bandito_Icon(Slot_BaseRoller* reel)
        : Slot_FramedIcon(reel, "VK_slot_dezav_symbol_%d.png", "VK_slot_dezav_symbol_0_1.png",
                          "VK_slot_dezav_symbol_%d_0.png") {}
};

// All columns fall together, and their symbols don't hop then.
class Bandito_Roller : public Slot_CascadeRoller {
public:
    explicit Bandito_Roller(Slot_BaseMainUILayer* screen);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Bandito_Icon>(this); }
    int getItemRandId() override;
    int FallDelay() const override { return 8; }
};

}  // namespace SLOTCOMMON_NS
