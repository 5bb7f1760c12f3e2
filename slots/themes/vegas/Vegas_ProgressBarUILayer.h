// The meter to the right of Vegas's reels, which the scatters fill.
#pragma once

#include "common/pieces/Skeletons.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// It only shows the value; a tap between spins tells what it's for. Its position is the middle of the window.
class Vegas_ProgressBarUILayer : public PZGameLayer {
public:
    explicit Vegas_ProgressBarUILayer(Slot_BaseMainUILayer* screen);

    void onEnter() override;
    void update(float) override;
    void CallBackUpdateProgress(int value);

private:
    void AddMeter();
    void AddTips();
    void OnClickBtn();
    bool IsIdle() const;

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    const int m_iProgressMax;
    WeakRef<ProgressTimer> m_pProgress;
    WeakRef<ClippingRectangleNode> m_pClipNode;
    WeakRef<ExSkeletonAnimation> m_pGlowAni;
    WeakRef<Node> m_pIdleIcon, m_pTips;
};

}  // namespace SLOTCOMMON_NS
