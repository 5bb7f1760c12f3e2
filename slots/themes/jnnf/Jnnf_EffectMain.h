// What Jnnf shows above its reels: wins and scatters.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/threepots/ThreePotsEffects.h"

namespace SLOTCOMMON_NS {

using Jnnf_AniWild = Slot_BaseAniSpine;
using Jnnf_AniSymbol3 = Slot_BaseAniSpine;
using Jnnf_AniSymbol4 = Slot_BaseAniSpine;
using Jnnf_AniSymbol5 = Slot_BaseAniSpine;
using Jnnf_AniSymbol6 = Slot_BaseAniSpine;
using Jnnf_AniSymbol7 = Slot_BaseAniSpine;
using Jnnf_AniSymbol8 = Slot_BaseAniSpine;
using Jnnf_AniSymbol9 = Slot_BaseAniSpine;
using Jnnf_AniSymbol10 = Slot_BaseAniSpine;
using Jnnf_AniSymbol11 = Slot_BaseAniSpine;
using Jnnf_AniSymbolNormal = Slot_BaseAniSpine;
using Jnnf_AniTuoWei = Slot_BaseAniSpine;
using Jnnf_AniRespinUI = Slot_BaseAniSpine;
using Jnnf_AniBonus = Slot_BaseAniSpine;
using Jnnf_EffectWild = ScatterCoins;

// It stands in the middle of the reels. The ox game is a child of it.
class Jnnf_EffectMain : public ThreePotsEffects {
public:
    explicit Jnnf_EffectMain(Slot_BaseMainUILayer* screen) : ThreePotsEffects(screen, Style()) {}
    static CellEffectsStyle Style();

    void playItemShowEffect(int column, int symbol) override;
    void addScatterEff(int colour, int cell) override { AddScatter(colour, cell, false); }
    // The scatters that have landed in this spin.
    int getItemEffectCount() override { return m_iScatters; }
    void removeItemEffect() override;

protected:
    void LandScatter(int colour, int cell) override;

private:
    void AddScatter(int colour, int cell, bool lands);
    void ShowLowSymbol(int cell, int symbol);

    int m_iScatters = 0;
};

}  // namespace SLOTCOMMON_NS
