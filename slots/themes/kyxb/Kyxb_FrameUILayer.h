// What stands around Kyxb's reels: the scene, the column of multipliers and the counter of free spins.
#pragma once

#include <array>

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

// The multipliers are badges on a strip behind a window of five; the middle one counts. In free games those
// below 8 are taken out, and the others move down. Its place is the window's corner.
class Kyxb_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    // --- the column, after so many falls: of a paid spin, and of a free one that is resumed
    void setMultiplesFrameNum(int falls);
    void countinueSetMultiplesFrameNum(int falls);
    // Free games begin: behind the curtain, and when it has gone.
    void SetMultiplesFrameFree();
    void setMultiplesFrameNumDisappear();
    // One more fall after so many; and back to the first multiplier from there.
    void setMultiplesFrameNumDown(int falls);
    void setMultiplesFrameNumBack(int falls);
    // Of the badge that is lit; 0 if none is.
    int SelectedMultiple() const { return m_iSelected < 0 ? 0 : MultipleOfRow(m_iSelected); }

    enum Counter { kHide = -1, kSet = 0, kAppear = 1, kAdd = 2 };
    void SetFreeGameTimes(int left, Counter how);

private:
    static constexpr int kBadges = 15;
    void AddColumn(const Vec2& place);
    void AddCounter(const Vec2& place);
    void LayOut(bool freeGame);
    int FirstRow() const;
    int MultipleOfRow(int row) const;
    // The row after so many falls comes to the middle at once.
    void JumpTo(int falls);
    void Select(int row);
    // The same with a flash.
    void Promote(int row, float flashSeconds);
    void prepareMultiplesFrameNum();
    void setFreeGameEnterMultiplesNumDown();

    WeakRef<ExSkeletonAnimation> m_pSceneBgAni, m_pFrameAni, m_pFreeSpinAni, m_pChangeAni;
    WeakRef<Sprite> m_pMultipleFrame, m_pMultipleCover;
    WeakRef<Node> m_pBadgeStrip, m_pFreeSpinNode;
    std::array<WeakRef<ExSkeletonAnimation>, kBadges> m_pBadgeAni;  // from the bottom
    std::array<WeakRef<Sprite>, kBadges> m_pBadgeNum;
    WeakRef<Label> m_pFreeNumLabel;
    bool m_bFreeLayout = false;
    int m_iSelected = -1;
};

}  // namespace SLOTCOMMON_NS
