// The scenery behind Egypt's reels.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

// Buildings in the usual game; in free games a dog and a bird.
class Egypt_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    static constexpr const char* kScene = "slot_scene_Eff_aj";
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;
    void InitLayer(bool isFree);
    // A collected symbol is on all reels. The two cheer, and the screen hears CallBackZd.
    void playAllLineAni();

private:
    void NextFrameUpdateFrame(Ref*);

    WeakRef<ExSkeletonAnimation> m_pBuildings, m_pBackground, m_pFreeAni;
};

}  // namespace SLOTCOMMON_NS
