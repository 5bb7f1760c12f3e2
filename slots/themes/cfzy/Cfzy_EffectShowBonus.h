// Cfzy's bonus symbols are struck by lightning one after the other, and their prizes go to the bar.
#pragma once

#include "slots/effects/CollectInTurn.h"
#include "slots/themes/cfzy/Cfzy_GameLogic.h"

namespace SLOTCOMMON_NS {

class Cfzy_MainUILayer;

// It stands in the middle of the window, and ends with the screen's CallBackShowBonusWin.
class Cfzy_EffectShowBonus : public PZGameLayer {
public:
    Cfzy_EffectShowBonus(Cfzy_MainUILayer* screen, const Cfzy::Grid& values);

    void onEnter() override;

private:
    void playBonusLightningEffect(int cell, const NextCoin& next);
    void playLightningEffect(int cell, const NextCoin& next);
    void scheduleEnd(float);

    const WeakRef<Cfzy_MainUILayer> m_pMainUILayer;
    const Cfzy::Grid m_values;
};

}  // namespace SLOTCOMMON_NS
