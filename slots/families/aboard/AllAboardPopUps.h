// The pop-ups around the board of the "all aboard" games, and how all their wins are counted.
#pragma once

#include "slots/effects/FeaturePopUps.h"

namespace SLOTCOMMON_NS {

// The style for the win of free games or of the board: the button skips the count, and then collects.
Slot_PopUpStyle AsAllAboardWin(Slot_PopUpStyle style, const std::string& tick, float maxWidth);
// The style for a jackpot on the slot "sum" of its skeleton, which goes soon after its count.
Slot_PopUpStyle AllAboardJackpot(std::vector<Slot_PopUpStyle::Layer> layers, uint8_t dimmer);

// Behind it the screen changes to the board. Reports CallBackEnterAllAboard.
class AllAboardEnterPopUp : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;

protected:
    void OnChange() override;
    void Report() override;
};

// Behind it the screen changes back. Reports CallBackGetAllAboardMoney; a replay ends with it, unless free
// games go on.
class AllAboardWinPopUp : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    void scheduleAutoGet(float) override;

protected:
    void OnChange() override;
    void Report() override;
};

}  // namespace SLOTCOMMON_NS
