// What surrounds Zezo's reels.
#pragma once

#include "slots/themes/zezo/ZezoFrame.h"

namespace SLOTCOMMON_NS {

// It also has the scenery, and its badge changes as the multiplier grows.
class Zezo_FrameUILayer : public ZezoFrame {
public:
    explicit Zezo_FrameUILayer(Slot_BaseMainUILayer* screen) : ZezoFrame(screen, kZezoStyle) {}
    void onEnter() override;
    void SetFrameType(bool freeGame);

protected:
    void ShowWinPanel(bool show) override;
    void ShowFreeMultiple(bool isCollected) override;
};

}  // namespace SLOTCOMMON_NS
