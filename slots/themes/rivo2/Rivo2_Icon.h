// Rivo2's symbols.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

// Wilds and the high symbols have a second picture under them. A coin shows any value until it gets its own.
class Rivo2_Icon : public Slot_PictureIcon {
public:
    static constexpr int kLastHigh = 5;
    explicit Rivo2_Icon(Slot_BaseRoller* reel)
        : Slot_PictureIcon(reel, "slot_dfdcg_symbols_%d.png", {40, -35}) {}

    void onEnter() override;
    void setIcon(int id) override;
    void setScore(int id, int value);
    // The colour of a wild that sticks for so many spins; 0 changes nothing.
    void setWildIcon(int lock);
    // As on the respin board, where all but coins are faint.
    void setMaskIcon(int id);
    // In place of the value; 0 is none.
    void setNumber(int number, int);

private:
    // Symbols beyond the last picture have that one.
    void Show(int id, bool isMasked);

    WeakRef<Sprite> m_pUnder;
    WeakRef<Label> m_pValueLabel;
};

}  // namespace SLOTCOMMON_NS
