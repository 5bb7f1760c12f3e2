// Bingo's reels and symbols.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

// A diamond shows its value.
class Bingo_Icon : public Slot_PictureIcon {
public:
    explicit Bingo_Icon(Slot_BaseRoller* reel);
    void setIcon(int id) override;
};

// One for each cell, whose number is its index. That of the centre stands still and shows the wild.
class Bingo_Roller : public Slot_BaseRoller {
public:
    explicit Bingo_Roller(Slot_BaseMainUILayer* screen);
    void startRoll() override;

protected:
    Slot_BaseIcon* NewIcon() override { return make<Bingo_Icon>(this); }
    int getItemRandId() override;
    int RollTime() const override;
    void updateRoller() override;
};

}  // namespace SLOTCOMMON_NS
