// The panel above Tgrc's board.
#pragma once

#include "slots/families/multipliers/PanelPictures.h"
#include "slots/families/multipliers/Slot_MultiplierFrame.h"

namespace SLOTCOMMON_NS {

// Without a win three pictures take turns on it.
class Tgrc_FrameUILayer : public Slot_MultiplierFrame {
public:
    explicit Tgrc_FrameUILayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;

    Vec2 GetMultiple(int value) override { return MiddleOfMultiple(value); }

protected:
    void ShowWinPanel(bool show) override { m_pPictures->ShowWin(show); }

private:
    WeakRef<PanelPictures> m_pPictures;
};

}  // namespace SLOTCOMMON_NS
