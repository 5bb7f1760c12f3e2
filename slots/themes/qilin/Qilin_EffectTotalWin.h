// The box below Qilin's reels.
#pragma once

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class TipStrip;

// Shows the win of a step in one of three frames, and tips while there is none.
class Qilin_EffectTotalWin : public PZGameLayer {
public:
    void onEnter() override;
    // A multiple above 1 has just fallen into it.
    void SetWinMoneyKuang(int64_t win, int multiple = 0);

private:
    void AddTips();
    void ShowMultiple(int multiple);
    void SetLevel(int level);

    WeakRef<ExSkeletonAnimation> m_pAni;
    WeakRef<Sprite> m_pBackground;
    WeakRef<Label> m_pAmount;
    WeakRef<TipStrip> m_pTips;
};

}  // namespace SLOTCOMMON_NS
