// Mahjong2's own frame.
#pragma once

#include "slots/themes/mahjong/Mahjong_TileFrame.h"

namespace SLOTCOMMON_NS {

// A scene moves behind it.
class Mahjong2_FrameUILayer : public Mahjong_TileFrame {
public:
    using Mahjong_TileFrame::Mahjong_TileFrame;
    void onEnter() override;

protected:
    void Dress(bool freeGame) override;
    Motion MoveBox(Counter how) override;
    Label* CreateCount(int left) const override;

private:
    WeakRef<ExSkeletonAnimation> m_pBackdrop;
};

}  // namespace SLOTCOMMON_NS
