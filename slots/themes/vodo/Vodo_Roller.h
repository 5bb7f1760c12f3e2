// Vodo's reels and symbols.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

class Vodo_Icon : public Slot_PictureIcon {
public:
    explicit Vodo_Icon(Slot_BaseRoller* reel) : Slot_PictureIcon(reel, "icon_%d.png", {45, -50}) {}
};

// Each has four rows, but only the middle reel shows its top one.
class Vodo_Roller : public Slot_BaseRoller {
public:
    explicit Vodo_Roller(Slot_BaseMainUILayer* screen);
    void setIndex(int column) override;
    void onEnter() override;
    void setRollerBG(bool freeGame) override;

protected:
    Slot_BaseIcon* NewIcon() override { return make<Vodo_Icon>(this); }
    int getItemRandId() override;

private:
    WeakRef<Node> m_pBackground;
};

}  // namespace SLOTCOMMON_NS
