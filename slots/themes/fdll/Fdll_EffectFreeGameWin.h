// What the free games of Fdll have won.
#pragma once

#include "slots/effects/FeaturePopUps.h"

namespace SLOTCOMMON_NS {

// While its transition covers the screen, that hears CallBackShowFreeGameWinEnd.
class Fdll_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

private:
    void Decorate() override;
    void OnCounted() override;
    void OnLeave() override;
    void Report() override;
    void AddSpins();
    void FadeOutFreeGameWin();
    void ShowMainGame();

    bool m_bHasChanged = false;
};

}  // namespace SLOTCOMMON_NS
