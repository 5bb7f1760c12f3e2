// What Xrzm shows on its cells.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/orbs/Slot_OrbEffectMain.h"

namespace SLOTCOMMON_NS {

using Xrzm_AniSymbol_3 = Slot_BaseAniSpine;
using Xrzm_AniSymbol_4 = Slot_BaseAniSpine;
using Xrzm_AniSymbol_5 = Slot_BaseAniSpine;
using Xrzm_AniSymbol_6 = Slot_BaseAniSpine;
using Xrzm_AniSymbol_Low = Slot_BaseAniSpine;
using Xrzm_AniSymbol_XC = Slot_BaseAniSpine;
using Xrzm_AniKuang = Slot_BaseAniSpine;

// Each symbol is a skeleton from its landing until the next fall.
class Xrzm_EffectMain : public Slot_OrbEffectMain {
public:
    explicit Xrzm_EffectMain(Slot_BaseMainUILayer* screen)
        : Slot_OrbEffectMain(screen, Style(), "eff_spine_slot_xrzm_icon_xc") {}
    static CellEffectsStyle Style();

    // A symbol lands; the value is that of a multiplier.
    void playItemShowSpeEffect(int cell, int symbol, int value) override;
    // A scatter has won free games, or lands once more for those that it adds.
    void ShowScatter(int cell, bool pays);
    // A multiplier gives its value away.
    void playItemShowBounsEffect(int cell, int value) { ShowMultiplier(cell, value, "pay_"); }
    void ShowNumAni(int cell, int64_t amount) override;

private:
    // Its animation is that of its colour which begins so.
    void ShowMultiplier(int cell, int value, const std::string& kind);
};

}  // namespace SLOTCOMMON_NS
