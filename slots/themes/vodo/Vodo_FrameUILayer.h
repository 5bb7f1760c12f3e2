// The border of Vodo's reels, and the plaque of the GRAND above the wheel.
#pragma once

#include "slots/effects/JackpotPlates.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

// It stands in the lower left corner of the window. What runs up is the pool; the bet's share comes on top.
class Vodo_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;
    void setBonusValue(int betIndex) override;
    void setBonusGrand(int64_t pool) override { m_pPlates->RunPool(kGrandLevel, pool); }
    // The pool has been won.
    void ResetBonusGrand(int betIndex) { ShowAtOnce(betIndex, 0); }

    static constexpr const char* kGrandFont = "vodo_main_GRAND_num.fnt";
    // Without its amount.
    static Node* CreatePlaque();

private:
    static constexpr int kGrandLevel = 0;  // the only one
    void AddPlaque();
    void AddBorder();
    void ShowAtOnce(int betIndex, int64_t pool);

    WeakRef<JackpotPlates> m_pPlates;
};

}  // namespace SLOTCOMMON_NS
