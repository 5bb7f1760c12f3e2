// The frame of Sakura's reels.
#pragma once

#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

class Sakura_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    // In place of the plain grid.
    void onEnter() override {
        PZGameLayer::onEnter();
        AddSlotPicture(this, "slot_yjwy_game_pm.png", {0, 127});
    }
};

}  // namespace SLOTCOMMON_NS
