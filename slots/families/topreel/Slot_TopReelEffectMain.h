// The effects on a board with a top reel.
#pragma once

#include "slots/families/tall/Slot_TallEffectMain.h"
#include "slots/families/topreel/TopReelLayout.h"

namespace SLOTCOMMON_NS {

// It stands in the middle of the window.
class Slot_TopReelEffectMain : public Slot_TallEffectMain {
public:
    Slot_TopReelEffectMain(Slot_BaseMainUILayer* screen, const TopReelLayout& layout)
        : Slot_TallEffectMain(screen), m_layout(layout) {}

    // The middle of the symbol.
    Vec2 GetPos(int column, int row) override;

protected:
    const TopReelLayout m_layout;
};

}  // namespace SLOTCOMMON_NS
