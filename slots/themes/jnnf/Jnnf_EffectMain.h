// What Jnnf shows above its reels: wins and scatters.
#pragma once

#include "slots/themes/fmyc/pots/ThreePotsEffects.h"

namespace SLOTCOMMON_NS {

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
