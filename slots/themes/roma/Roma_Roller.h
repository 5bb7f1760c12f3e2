// Roma's reels and symbols.
#pragma once

#include "slots/framework/reels/Slot_BaseDropRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

class Roma_Icon : public Slot_PictureIcon {
public:
    explicit Roma_Icon(Slot_BaseRoller* reel) : Slot_PictureIcon(reel, "RomaX_symbol_%d.png", {45, -30}) {}
};

// In fast play all columns empty together, and only the last symbol is heard to land.
class Roma_Roller : public Slot_BaseDropRoller {
public:
    explicit Roma_Roller(Slot_BaseMainUILayer* screen);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Roma_Icon>(this); }
    int getItemRandId() override;
    void DoStartSonRoller() override;
    void OnSymbolLanded(int place, bool first) override;

private:
    bool IsFast() const;
};

}  // namespace SLOTCOMMON_NS
