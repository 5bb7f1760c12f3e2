// The frame below Kyxb's reels.
#pragma once

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class TipStrip;

// Shows the win of a grid, in a richer frame if it's high; without one, tips.
class Kyxb_EffectTotalWin : public PZGameLayer {
public:
    void onEnter() override;
    void SetWinFrame(int64_t win);

private:
    void AddTips();
    static int LevelOf(int64_t win);
    void SetLevel(int level);

    WeakRef<ExSkeletonAnimation> m_pAniDown;
    WeakRef<Sprite> m_pFrame;
    WeakRef<Label> m_pAmount;
    WeakRef<TipStrip> m_pTips;
    int m_iLevel = 1;
};

}  // namespace SLOTCOMMON_NS
