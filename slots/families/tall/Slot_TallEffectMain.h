// The effects on the board of a Slot_TallMainUILayer.
#pragma once

#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/framework/reels/TallBoard.h"

namespace SLOTCOMMON_NS {

// Its cells are those of the board that the reels show: after a refill has come, that is still the one that
// has won.
class Slot_TallEffectMain : public Slot_BaseEffectMain {
public:
    using Slot_BaseEffectMain::Slot_BaseEffectMain;

protected:
    // Null for a cell that is empty, or takes no part in the game.
    const TallSymbol* SymbolOn(int cell) const;
    // Has a scatter or wild play these, whose "%d" is the height. One that plays either of them goes on, and
    // so does one whose landing comes to the loop by itself.
    void PlayStandIn(int cell, int symbol, const char* skeleton, int z, const Motion& motion, int height,
                     const Motion& landing = {});
    static Motion OfHeight(const Motion& motion, int height);

    // Black among the cells' effects, in place of another one of that name.
    Node* Darken(const std::string& name, const Rect& area, int z, uint8_t opacity, float seconds);
    // It fades and goes, if it's there.
    void Lighten(const std::string& name, float seconds);
};

}  // namespace SLOTCOMMON_NS
