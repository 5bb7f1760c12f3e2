// All that surrounds Xrzm's reels: the scenery, the win, its list, and the box of free games.
#pragma once

#include "common/animation/ExSkeletonAnimation.h"
#include "slots/families/multipliers/PanelPictures.h"
#include "slots/families/orbs/Slot_OrbFrame.h"

namespace SLOTCOMMON_NS {

// Without a win four hints take turns in its place.
class Xrzm_FrameUILayer : public Slot_OrbFrame {
public:
    explicit Xrzm_FrameUILayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;

    void ChangeBjAni(bool freeGame);
    void setFreeGameNum(bool show, int left) override;
    Vec2 GetMultiple(int value) override;

protected:
    void ShowWinPanel(bool show) override { m_pWordNode->ShowWin(show); }
    void ShowFreeMultiple(bool isCollected) override;

private:
    void AddFreeGameBox();

    WeakRef<PanelPictures> m_pWordNode;
    WeakRef<ExSkeletonAnimation> m_pBjAni, m_pMultipleAni;
    WeakRef<Node> m_pFreeGameNode;
    WeakRef<Label> m_pBonusNumLabel, m_pFreeTimesLabel;
};

}  // namespace SLOTCOMMON_NS
