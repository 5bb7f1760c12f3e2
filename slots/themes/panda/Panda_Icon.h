// Panda's symbols.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

class Panda_Icon : public Slot_PictureIcon {
public:
    explicit Panda_Icon(Slot_BaseRoller* reel = nullptr)
        : Slot_PictureIcon(reel, "Panda_frame_icon_%d.png") {}
    static Panda_Icon* Of(int symbol);

    // The worth of a coin, on a reel; 0 is none.
    void ShowValue(int64_t value);
    // The same on an effect. Null below 1,000.
    static Label* AddValue(Node* coin, int64_t value);
    // A coin that is locked writes it larger, unless it's a long number of millions.
    static float LockedScale(const Label* label, int64_t value);

private:
    WeakRef<Label> m_pValue;
};

// A small symbol, which no screen shows.
class Panda_ItemIcon : public Slot_PictureIcon {
public:
    explicit Panda_ItemIcon(Slot_BaseRoller* reel) : Slot_PictureIcon(reel, "rivo_icon_%d_m.png") {}
};

}  // namespace SLOTCOMMON_NS
