// The button that offers free spins for coins.
#pragma once

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

// Shows the lowest price at the present bet, and a lock while the player can't buy. A tap opens the dialog,
// or has the screen tell why not.
class Slot_BaseBuyFreeSpins : public ISlotBuyButton {
public:
    explicit Slot_BaseBuyFreeSpins(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

    void onEnter() override;
    void OnTimer(int id) override;
    int ChangeBuySLLabel() override;
    void OnClickBtn(Ref*);

private:
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    WeakRef<Label> m_pPriceLabel;
    WeakRef<Sprite> m_pLockMask;
};

}  // namespace SLOTCOMMON_NS
