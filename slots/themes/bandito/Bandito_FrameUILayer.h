// The wheel of multipliers beside Bandito's reels.
#pragma once

#include <array>

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

// It turns by one of its six labels with each fall. The label that comes next is written just in time.
class Bandito_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    enum Turn { kOneStep = 0, kBackToOne = 1, kSetTo = 2 };
    void playMultipleEff(Turn turn, int value = 1);
    // Out from behind the reels, or back.
    void showMultiple(bool out);

    int curMultiple = 1;

private:
    static constexpr int kLabels = 6;
    void TurnOn();
    void TurnBack();
    // At rest, with the first label in front.
    void ShowFrom(int multiple);
    void WriteLabel(int index, int multiple);

    WeakRef<ExSkeletonAnimation> m_pWheel;
    std::array<WeakRef<Label>, kLabels> m_pLabel;
    int m_iPosition = 0;  // the label in front
};

}  // namespace SLOTCOMMON_NS
