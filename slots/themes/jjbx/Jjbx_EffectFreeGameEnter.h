// The choice between free games, on the right, and the step-up game.
#pragma once

#include <array>

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

// It tells the logic; the screen removes it when the room has agreed.
class Jjbx_EffectFreeGameEnter : public PZGameLayer {
public:
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event*) override;
    // 0 is the right panel, 1 the left one.
    void CallBackSelectGame(int index);

private:
    void AddTitle();
    void ShrinkPanel(int index);

    std::array<WeakRef<ExSkeletonAnimation>, 2> m_pPanel;
    bool m_bChosen = false;
};

}  // namespace SLOTCOMMON_NS
