// What lies behind Aztec's reels: the sky, the goddess, and the count of ways.
#pragma once

#include <vector>

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

class Aztec_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    void InitGameType(bool isFree);
    // 0 while they aren't known.
    void SetLineNum(int ways);
    enum Goddess { kIdle, kKiss, kExpects, kVictory, kStrike, kRelaxes };
    void SetGoddessAni(Goddess kind);
    // The fire is lit, and burns until the free games are over; it may flare up first.
    void CallBackHuoYan(bool flares);

private:
    void AddCells();
    void CreateTuJinBi();
    void CentreWays();

    WeakRef<Sprite> m_pSky, m_pWaysPanel, m_pCaption, m_pWaysWord;
    WeakRef<ExSkeletonAnimation> m_pScene, m_pGoddess, m_pFire;
    WeakRef<Node> m_pFireNode;
    WeakRef<Label> m_pWays;
    std::vector<WeakRef<Sprite>> m_vcCells;
};

}  // namespace SLOTCOMMON_NS
