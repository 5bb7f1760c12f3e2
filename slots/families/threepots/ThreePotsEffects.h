// What games with three pots show alike above their reels: scatters land, and their coins fly to the pots.
#pragma once

#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/effects/TrailFlight.h"

namespace SLOTCOMMON_NS {

// Five coins wait around the start, and then fly together.
struct ScatterCoins {
    Vec2 from, to;
    std::string skeleton, sparks, sound;
    TrailFlight::Trail trail;
    bool lastGlows = false;  // its trail is additive
};

class ThreePotsEffects : public Slot_BaseEffectMain {
public:
    void ShowWin(const SlotCells& cells) override { ShowWinInColumns(cells); }
    // The scatters of the column that has stopped.
    void LandScatters(int column);
    // One that only stands there.
    virtual void addScatterEff(int colour, int cell) = 0;
    void CallBackAniBurstGold(int pot);

protected:
    using Slot_BaseEffectMain::Slot_BaseEffectMain;
    virtual void LandScatter(int colour, int cell) = 0;
    void FlyScatterCoins(ScatterCoins coins);
};

}  // namespace SLOTCOMMON_NS
