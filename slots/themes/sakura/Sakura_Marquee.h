// The banner at Sakura's reels.
#pragma once

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"
#include "slots/effects/TimedCount.h"

namespace SLOTCOMMON_NS {

class TipStrip;

// Shows tips in turn, or the win of the spin in a frame that climbs through three levels.
class Sakura_Marquee : public PZGameLayer {
public:
    void onEnter() override;
    void update(float seconds) override;

    // Back to the tips, with the next one.
    void beginTipsWord();
    void SetWinMoney(int64_t amount);
    // Counts up for a second.
    void AddWinMoney(int64_t amount);

private:
    void SetTipsWord();
    void ShowMoney(int64_t amount);
    // By one level at most.
    void changeFrame();
    void SetFrameLevel(int level);

    WeakRef<Sprite> m_pFrame;
    WeakRef<TipStrip> m_pTips;
    WeakRef<ExSkeletonAnimation> m_pAniDown, m_pAniUp;
    WeakRef<Label> m_pWinLabel;
    int m_iFrameLevel = 0;
    int64_t m_lShowMoney = 0, m_lEndMoney = 0;
    TimedCount m_count;
};

}  // namespace SLOTCOMMON_NS
