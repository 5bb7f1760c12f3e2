// The multiplier above Aztec's reels.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

// A higher one rolls into its window from above, a lower one from below. From 10 on it pulses.
class Aztec_BeiShuEffect : public PZGameLayer {
public:
    void onEnter() override;
    // 0 changes nothing.
    void ChangeAniBeiShu(int value, bool withSound);

private:
    void BaoZha(float);
    void SetBetLoop(float);

    WeakRef<Label> m_pNew, m_pOld;
    int m_iShown = 1;
};

}  // namespace SLOTCOMMON_NS
