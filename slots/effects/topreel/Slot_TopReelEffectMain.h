// The effects on a board with a top reel.
#pragma once

#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/effects/topreel/TopReelLayout.h"

namespace SLOTCOMMON_NS {

// It stands in the middle of the window. Its cells are those of the board that the reels show: after a
// refill has come, that is still the one that has won.
class Slot_TopReelEffectMain : public Slot_BaseEffectMain {
public:
    Slot_TopReelEffectMain(Slot_BaseMainUILayer* screen, const TopReelLayout& layout)
        : Slot_BaseEffectMain(screen), m_layout(layout) {}

    // The middle of the symbol.
    Vec2 GetPos(int column, int row) override;

protected:
    // Null for a cell that is empty, or takes no part in the game.
    const TallSymbol* SymbolOn(int cell) const;
    // Has a scatter or wild play these, whose "%d" is the height. One that plays either of them goes on.
    void PlayStandIn(int cell, int symbol, const char* skeleton, int z, const Motion& motion, int height);
    static Motion OfHeight(const Motion& motion, int height);

    // Black among the cells' effects, in place of another one of that name.
    Node* Darken(const std::string& name, const Rect& area, int z, uint8_t opacity, float seconds);
    // It fades and goes, if it's there.
    void Lighten(const std::string& name, float seconds);

    const TopReelLayout m_layout;
};

}  // namespace SLOTCOMMON_NS
