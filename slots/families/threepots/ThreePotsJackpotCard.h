// Tells of a jackpot in a game with three pots.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/families/threepots/ThreePotsUILayer.h"

namespace SLOTCOMMON_NS {

// Its kind is a bonus type. A theme adds its layers and the amount's place to this style. Reports
// CallBackGetAllBonusMoney.
class ThreePotsJackpotCard : public Slot_BaseEffectBonusWin {
public:
    ThreePotsJackpotCard(Slot_BaseMainUILayer* screen, int kind, int64_t win)
        : Slot_BaseEffectBonusWin(screen, kind, win, 8) {}

    Slot_PopUpStyle Style() const override {
        return {.dimmer = {.opacity = 168, .fadeIn = 0.3f},
                .amount = {.font = "base_game_youwin_n1.fnt", .kerning = 3, .fadeIn = 0.5f},
                .counting = {.hint = true, .skipStopsMusic = true, .touchCollects = true},
                .stay = 0.5f};
    }

protected:
    void Report() override { Screen<ThreePotsUILayer>()->CallBackGetAllBonusMoney(); }
};

}  // namespace SLOTCOMMON_NS
