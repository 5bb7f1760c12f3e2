// What surrounds LuckyNeko's reels: two cats, the count of ways, and the multiplier's badge.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

class LuckyNeko_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    // 0 while they aren't known.
    void ChangeLineNumByCount(int ways);
    // Below 1 there is none. Unless it `settles`, the badge goes on flashing for more.
    void ChangeBeiShu(int multiple, bool settles = true);
    int Multiple() const { return m_iMultiple; }
    void ChangeBjByGameType(bool isFree);
    enum Cats { kIdle, kWinFreeGames, kFreeIdle, kWinMore };
    void SetMaoType(Cats type);

private:
    void AddWays();
    void AddBadge();

    WeakRef<ui::TextWidget> m_pWays;
    WeakRef<Node> m_pWaysWord;
    WeakRef<Label> m_pMultiple;
    WeakRef<Sprite> m_pReelBg, m_pSymbolBg;
    WeakRef<ExSkeletonAnimation> m_pLeftCat, m_pRightCat, m_pLowerBg, m_pUpperBg, m_pLowerBadge,
        m_pUpperBadge;
    int m_iMultiple = 0;
};

}  // namespace SLOTCOMMON_NS
