// Rivo's reels and symbols.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

class Rivo_Icon : public Slot_PictureIcon {
public:
    explicit Rivo_Icon(Slot_BaseRoller* reel) : Slot_PictureIcon(reel, "rivo_icon_%d.png") {}
};

// A small one beside the reels. The better ones shine when they come.
class Rivo_ItemIcon : public Slot_PictureIcon {
public:
    Rivo_ItemIcon() : Slot_PictureIcon(nullptr, "rivo_icon_%d_m.png") {}
    void setIcon(int id) override;
};

// What passes by goes with the bet; in free games it's no low symbol.
class Rivo_Roller : public Slot_BaseRoller {
public:
    explicit Rivo_Roller(Slot_BaseMainUILayer* screen);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Rivo_Icon>(this); }
    int getItemRandId() override;
};

}  // namespace SLOTCOMMON_NS
