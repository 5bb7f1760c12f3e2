// The background of Qilin's reels, and the wheel of multipliers beside them.
#pragma once

#include <array>

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

// Six labels on an arc: the present multiplier in its middle, the coming ones above and the past ones below.
// It's seen in free games only.
class Qilin_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    void SetFrameByGameType(bool isFreeGame);
    // A new wheel comes in, and begins with 1; one that is resumed just stands there.
    void InitMultiple(int step, int current, bool isResumed);
    // Turns it by one place.
    void SetMultiple();

private:
    static constexpr int kLabels = 6;
    // The label that stands so many places above the middle.
    Label* LabelAt(int ahead) const;
    void ComeIn();
    void setZhuanDongAct(Label* label, int path);
    void FlashMiddle();

    WeakRef<Node> m_pWheel;
    WeakRef<Sprite> m_pBackground;
    WeakRef<ExSkeletonAnimation> m_pWheelAni;
    std::array<WeakRef<Label>, kLabels> m_pLabel;
    int m_iLabelIndex = 0;  // the one in the middle
    int m_iPast = 0;        // labels below it
    int64_t m_iStep = 0, m_iMultiple = 0;
};

}  // namespace SLOTCOMMON_NS
