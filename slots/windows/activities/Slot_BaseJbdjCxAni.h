// The bag of props, for themes that show it before a big win.
#pragma once

#include "slots/effects/PropBagBox.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

// Shows the bag's box above a darkened screen, and then calls CallBackShowBigWin. It stays until the screen
// makes the next one, without taking touches.
class Slot_BaseJbdjCxAni : public PZGameLayer {
public:
    // It reads the bag here, which the history of wins empties.
    Slot_BaseJbdjCxAni(Slot_BaseMainUILayer* screen, int64_t win)
        : m_pMainUILayer(screen), m_share(PropBagShare::Read(win)) {}
    void onEnter() override;

private:
    void BaoXiangFlyEnd();

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    const PropBagShare m_share;
    WeakRef<LayerColor> m_pColorLayer;
};

}  // namespace SLOTCOMMON_NS
