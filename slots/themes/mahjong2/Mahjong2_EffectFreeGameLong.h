// The dragon that rises over Mahjong2's middle reel in free spins.
#pragma once

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Mahjong2_MainUILayer;

// A while after it has come, it has the main screen turn that reel to gold.
class Mahjong2_EffectFreeGameLong : public PZGameLayer {
public:
    explicit Mahjong2_EffectFreeGameLong(Mahjong2_MainUILayer* screen);
    void onEnter() override;

    enum Type { kShow = 1, kFadeOut = 2 };
    void SetLongType(Type type);
    bool IsShown() const { return m_bIsShown; }

private:
    const WeakRef<Mahjong2_MainUILayer> m_pMainUI;
    WeakRef<ExSkeletonAnimation> m_pDragonAni;
    bool m_bIsShown = false;
};

}  // namespace SLOTCOMMON_NS
