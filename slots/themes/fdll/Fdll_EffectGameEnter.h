// The show with which Fdll opens.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Fdll_MainUILayer;

// It tells the main screen when the gods and their panels are to come, and goes when it's over.
class Fdll_EffectGameEnter : public PZGameLayer {
public:
    explicit Fdll_EffectGameEnter(Fdll_MainUILayer* screen) : m_screen(*screen) {}
    void onEnter() override;

private:
    void CallBackChangeAni();
    void EndAnimation();

    Fdll_MainUILayer& m_screen;  // its parent
    int m_iAnimationsLeft = 2;
};

}  // namespace SLOTCOMMON_NS
