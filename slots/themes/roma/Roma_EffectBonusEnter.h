// The gate of Roma's arena.
#pragma once

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Roma_MainUILayer;

// It closes over the reels, waits, and opens: by itself or by its button. Behind it the main screen brings
// the arena, once (CallBackBonusEnter). Then it removes itself.
class Roma_EffectBonusEnter : public PZGameLayer {
public:
    explicit Roma_EffectBonusEnter(Roma_MainUILayer* screen);
    void onEnter() override;
    void OnClickGet(Ref*);

private:
    void Wait();
    void Open();
    void FanHuiYouXi();

    const WeakRef<Roma_MainUILayer> m_pMainUI;
    WeakRef<ExSkeletonAnimation> m_pPopAni;
    bool m_bOpens = false;
};

}  // namespace SLOTCOMMON_NS
