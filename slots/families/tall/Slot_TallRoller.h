// A column of a Slot_TallMainUILayer.
#pragma once

#include <string_view>

#include "slots/framework/reels/Slot_BaseHeightenedRoller.h"

namespace SLOTCOMMON_NS {

// It rolls the symbols of its strip in random heights, and enters the stage with the first of them. A fast
// stop shows its result at once. Scatters and wilds of the result lie in front of the others.
class Slot_TallRoller : public Slot_BaseHeightenedRoller {
public:
    struct Strip {
        std::string_view symbols;  // a hexadecimal digit for each
        bool hasTallOnes = false;
        bool hasFrames = false;    // every other tall one has a silver one
        int inPlaceOfScatter = 0;  // none waits above a reel at rest
    };
    Slot_TallRoller(Slot_BaseMainUILayer* screen, const Slot_RollerStyle& style, const Strip& strip);
    // Six rows, which hop a little when they land and fall ever faster.
    static Slot_RollerStyle SixRows(float width, float rowHeight, int rollTime);

    void onEnter() override;
    void stopRoll(bool = false) override { ContinueGame(); }
    // For the next fall: the steps until it begins, and the points between two new symbols.
    void PrepareFall(int delay, float gap);

protected:
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    int FallDelay() const override { return m_iFallDelay; }
    void OnSymbolAtRest(int place) override;

private:
    // With a random height, of so many rows at most.
    int Dressed(int symbol, int rows) const;

    const Strip m_strip;
    std::vector<int> m_symbols;
    int m_iZOrder = 0;  // of the symbol that has come in last
    int m_iFallDelay = 0;
};

}  // namespace SLOTCOMMON_NS
