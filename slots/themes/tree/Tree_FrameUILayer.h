// The frame of Tree's reels, and the money tree beside it.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/tree/Tree_GameLogic.h"

namespace SLOTCOMMON_NS {

// In free games golds hang on the tree, and three lights tell the spins that are left.
class Tree_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    static constexpr int kLights = 3;
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;
    void InitLayer(bool isFree);
    // After the delay, and in place of a change that still waits.
    void SetRespinTime(int count, float delay);

    // So many hang there from now on.
    void SetGoldNum(int count);
    int GoldNum() const { return m_iGoldNum; }
    // It hangs there with a flash.
    void ShowNewGold(int index);
    // Where one more is to fly. It hangs there when it has arrived, unless the tree is full.
    Vec2 GetGoldPos();
    // Each gold in turn goes to the screen's CallBackGoldFly. False if there is none, or no coin for them.
    bool RunRespinGoldAction();

private:
    void NextFrameUpdateFrame(Ref*);
    void ShowLights(int count);
    void HangGold(int index);
    void PlayGold(int index, const Motion& motion);

    WeakRef<Sprite> m_pFrameSprite;
    WeakRef<Node> m_pRespinNode;
    std::array<WeakRef<ExSkeletonAnimation>, kLights> m_pRespinLight;
    WeakRef<ExSkeletonAnimation> m_pBaseTreeAni, m_pFreeTreeAni;
    std::array<WeakRef<ExSkeletonAnimation>, Tree::kMostGolds> m_pGold;
    int m_iGoldNum = 0;
    int m_iLastRespinTime = 0;
};

}  // namespace SLOTCOMMON_NS
