// What Vozo shows above its reels.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/choice/ChoiceGame_EffectMain.h"
#include "slots/themes/vozo/Vozo_GameLogic.h"
#include "slots/themes/vozo/Vozo_Roller.h"

namespace SLOTCOMMON_NS {

using Vozo_AniScatter = Slot_BaseAniSpine;
using Vozo_AniWild = Slot_BaseAniSpine;
using Vozo_AniBonus = Slot_BaseAniSpine;
using Vozo_AniKuang = Slot_BaseAniSpine;
using Vozo_AniBigWin = Slot_BaseAniSpine;
using Vozo_AniFreeSelect = Slot_BaseAniSpine;
using Vozo_AniFreeAdd = Slot_BaseAniSpine;
using Vozo_AniFreeResult = Slot_BaseAniSpine;
using Vozo_AniLobby = Slot_BaseAniSpine;
using Vozo_AniLotus = Slot_BaseAniSpine;

// Takes its effects from ChoiceGame_EffectMain in Vozo's style, and adds only how symbols land and
// which icon is drawn.
class Vozo_EffectMain : public ChoiceGame_EffectMain {
public:
    explicit Vozo_EffectMain(Slot_BaseMainUILayer* screen) : ChoiceGame_EffectMain(screen, VozoStyle()) {}

    // Scatters, wilds and bonus symbols land as they win.
    void playItemShowSpeEffect(int column, int symbol, int) override {
        // Relies on the special symbols having the lowest numbers, up to kBonus. Symbols above it
        // land without an effect.
        if (symbol <= Vozo::kBonus) playItemShowEffect(column, symbol);
    }

protected:
    // These icons are made for the effects and belong to no reel, hence the null. Vozo_Icon must
    // manage without one.
    Slot_BaseIcon* NewIcon() override { return make<Vozo_Icon>(nullptr); }
};

}  // namespace SLOTCOMMON_NS
