// What stands around Thor's reels: the scene, the number of ways, and the multiplier of free games.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

class Thor_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    void SetFrameByGameType(bool freeGame);
    // 0 hides the number.
    void SetLineNum(int ways);
    enum Change { kStill = 0, kFlownIn = 1, kRaised = 2 };
    void SetScaleBet(int multiple, bool show, Change change);

    // Of the badge, and of the multiplier that flies to it.
    static constexpr const char* kMultiplierSkeleton = "eff_spine_thor_fg_beishu";
    static constexpr float kBadgeScale = 0.38f;
    static Label* AddMultiplierText(ExSkeletonAnimation* carrier, int multiple);

private:
    void AddWays();
    void AddBadge();

    WeakRef<Sprite> m_pFrameSpr;
    WeakRef<Label> m_pWaysLabel, m_pMultipleLabel;
    WeakRef<Node> m_pMultipleNode, m_pReelLightNode;
    WeakRef<ExSkeletonAnimation> m_pSceneAni, m_pMultipleLowAni, m_pMultipleUpAni;
};

}  // namespace SLOTCOMMON_NS
