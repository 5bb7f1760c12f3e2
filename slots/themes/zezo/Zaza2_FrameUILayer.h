// What surrounds Zaza2's reels.
#pragma once

#include "slots/themes/zezo/ZezoFrame.h"

namespace SLOTCOMMON_NS {

// It shows no more than the room pays, and its badge only for a high multiplier.
class Zaza2_FrameUILayer : public ZezoFrame {
public:
    explicit Zaza2_FrameUILayer(Slot_BaseMainUILayer* screen) : ZezoFrame(screen, kZaza2Style) {}
    void onEnter() override;

protected:
    void ShowFreeMultiple(bool isCollected) override;
    int64_t MaxWin() const override { return Zaza2_GameLogic::WinCap(); }
    int64_t LimitProduct(int64_t product) const override;
};

}  // namespace SLOTCOMMON_NS
