// Mahjong's own frame.
#pragma once

#include "slots/themes/mahjong/Mahjong_TileFrame.h"

namespace SLOTCOMMON_NS {

// The box of its counter has a lower and an upper half. A tip of free games gives way to the multipliers
// while they change.
class Mahjong_FrameUILayer : public Mahjong_TileFrame {
public:
    using Mahjong_TileFrame::Mahjong_TileFrame;
    void onEnter() override;
    void CreateZhuanChangEffect() override;
    void DeleteZhuanChangEffect() override;

protected:
    void Dress(bool freeGame) override;
    Motion MoveBox(Counter how) override;
    Label* CreateCount(int left) const override;

private:
    WeakRef<ExSkeletonAnimation> m_pUpperBoxAni;
};

}  // namespace SLOTCOMMON_NS
