// What lies behind Train's reels in each mode, and its four jackpots.
#pragma once

#include "slots/effects/JackpotPlates.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

class Train_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;
    void setBonusValue(int betIndex) override;
    // The grand's pool: at once, and running up.
    void setMyBonusGrand(int64_t pool);
    void setBonusGrand(int64_t pool) override;
    // To the background of that mode.
    void replaceGameView(int mode, float seconds);

private:
    void AddBackgrounds();
    void AddJackpots();

    std::array<WeakRef<Node>, 3> m_pBackground;  // by mode
    WeakRef<JackpotPlates> m_pPlates;
};

}  // namespace SLOTCOMMON_NS
