// The five bats of Csfff's free games, one above each reel.
#pragma once

#include <array>
#include <vector>

#include "slots/themes/csfff/Csfff_EffectMain.h"

namespace SLOTCOMMON_NS {

// Tells the screen's CallBackBatEffectEnd when they have done what it has asked for.
class Csfff_EffectBat : public PZGameLayer {
public:
    enum Type { kHidden = -1, kFlyIn = 0, kWild = 1 };  // their animations
    explicit Csfff_EffectBat(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    void playBatEffect(Type type, const std::vector<int>& columns = {0, 1, 2, 3, 4});

private:
    void stopBatEffect(float);

    Type m_type = kHidden;
    std::array<WeakRef<ExSkeletonAnimation>, 5> m_pBat;
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
};

}  // namespace SLOTCOMMON_NS
