// What it takes to bet more.
#pragma once

#include "slots/framework/logic/SlotProtocol.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

// Names the next bet that a level or a VIP level opens. It stays below the shop that it leads to.
class Slot_BaseBetUnLockLayer : public PZGameLayer {
public:
    explicit Slot_BaseBetUnLockLayer(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}
    // The highest of the bets that the next level of either kind opens; 0 if none is locked.
    static int NextLockedBet(const SlotGameExtraInfo& rules, int level, int vip);

    void onEnter() override;
    void OnClickClose(Ref*) { removeFromParent(); }
    void OnClickCharge(Ref*);

private:
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
};

}  // namespace SLOTCOMMON_NS
