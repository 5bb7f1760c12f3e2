// Shows which symbols the free games of the Lu bag are without.
#pragma once

#include <array>

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// Crosses out so many of them, six at most, from the highest down. Then the screen hears
// CallBackEnterFreeGame, and it goes.
class Fdll_EffectReduceSymbol : public PZGameLayer {
public:
    Fdll_EffectReduceSymbol(Slot_BaseMainUILayer* screen, int count);
    void onEnter() override;

private:
    void AddSymbols();
    void CallBackFrameShowEnd();
    void DoShowXXEffect(float);
    void DoShowXXEffectEnd(float);
    void CallBackTipsShowEnd();

    Slot_BaseMainUILayer& m_screen;  // its parent
    const int m_iCount;
    int m_iCrossed = 0;
    WeakRef<Node> m_pShade, m_pPanel;
    std::array<WeakRef<Sprite>, 11> m_pSymbol;
};

}  // namespace SLOTCOMMON_NS
