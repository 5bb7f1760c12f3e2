// The panel above Tgrc's board.
#pragma once

#include "slots/effects/multipliers/Slot_MultiplierFrame.h"

namespace SLOTCOMMON_NS {

// Without a win three pictures take turns on it.
class Tgrc_FrameUILayer : public Slot_MultiplierFrame {
public:
    explicit Tgrc_FrameUILayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;

    // The multiplier's middle.
    Vec2 GetMultiple(int value) override;

protected:
    void ShowWinPanel(bool show) override;

private:
    void ShowPictures();
    void ShowNextPicture(float);

    WeakRef<Node> m_pPictureNode;
    WeakRef<Sprite> m_pPicture;
    int m_iPictureIndex = 0;
    bool m_bShowsWin = false;
};

}  // namespace SLOTCOMMON_NS
