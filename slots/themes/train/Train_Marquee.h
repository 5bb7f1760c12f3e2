// The strip above Train's reels: three tips in turn, or the respins that are left.
#pragma once

#include <array>

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Train_Marquee : public PZGameLayer {
public:
    void onEnter() override;
    // Off, the tips go on where they were.
    void setFrameState(bool on, int respins);

private:
    void SetTipsWordAppear(float);
    void SetTipsWord(int tip);  // -1 is none

    std::array<WeakRef<Node>, 3> m_pTipNodes;
    int m_iTipIndex = 0;  // the next one
    WeakRef<Label> m_pStateLabel;
};

}  // namespace SLOTCOMMON_NS
