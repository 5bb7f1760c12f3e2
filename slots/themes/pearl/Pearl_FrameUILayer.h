// What surrounds Pearl's reels: the pearl with its multiplier, and in free games those of the wild.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

class Pearl_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    enum PearlState { kPearlComes, kPearlWaits, kPearlMultiplies, kPearlHidden };
    void setPearlState(int state);
    // Without `show` the pearl goes too.
    void setPearlMultiples(int64_t multiple, bool show);

    enum WildState { kWildWaits, kWildMultiplies, kWildHidden };
    void setWildlState(int state, int multiple);
    // The three multipliers that a wild may have in these free games.
    void setWildTitle(bool show);

private:
    ExSkeletonAnimation* AddHidden(const char* skeleton, int animation, const Vec2& place, float scale = 1);
    void AddPearl();
    void AddWild();
    // Once, and then it waits.
    void PlayPearl(int animation);
    void FillWildTitle();

    WeakRef<ExSkeletonAnimation> m_pPearl, m_pWaitingPearl;
    WeakRef<Node> m_pPearlMultiple;
    WeakRef<Label> m_pPearlLabel;

    WeakRef<ExSkeletonAnimation> m_pWaitingWild, m_pMultiplyingWild, m_pWildFlash;
    WeakRef<Label> m_pWildLabel;
    WeakRef<Node> m_pWildTitle;
    int m_iWildState = kWildHidden;
};

}  // namespace SLOTCOMMON_NS
