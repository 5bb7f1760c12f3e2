// Rara3's symbols, its reels and the cells of its board.
#pragma once

#include "slots/families/aboard/AllAboardRoller.h"

namespace SLOTCOMMON_NS {

class Rara3_Icon : public AllAboardIcon {
public:
    explicit Rara3_Icon(Slot_BaseRoller* reel) : AllAboardIcon(reel, "slot_ab_zezo_symbol_%d.png") {}
    void setMaskIcon(int id) override;
};

// In a near win it brakes while its result comes in.
class Rara3_Roller : public AllAboardRoller {
public:
    explicit Rara3_Roller(Slot_BaseMainUILayer* screen);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Rara3_Icon>(this); }
};

class Rara3_SingleRoller : public AllAboardCell {
public:
    explicit Rara3_SingleRoller(Slot_BaseMainUILayer* screen) : AllAboardCell(screen, 151, 0) {}

protected:
    Slot_BaseIcon* NewIcon() override { return make<Rara3_Icon>(this); }
    // At rest it has no trains but those that have landed.
    int getItemRandId() override;
};

}  // namespace SLOTCOMMON_NS
