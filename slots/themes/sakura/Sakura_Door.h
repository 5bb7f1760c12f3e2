// One of the doors beside Sakura's first column.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/themes/sakura/Sakura_GameLogic.h"

namespace SLOTCOMMON_NS {

// The first win of its cell opens it, the next one shows a multiplier of 2, and each further one adds 2.
class Sakura_Door : public Node {
public:
    Sakura_Door();

    // Sakura::kClosed, Sakura::kOpen or the multiplier.
    int Value() const { return m_iDoorMul; }
    void SetValue(int value);
    // Its cell wins.
    void SetLit(bool isLit);
    // Its cell has gone.
    void Advance();

private:
    void ShowMultiple();
    void SlideUpFrom(int before);

    WeakRef<ExSkeletonAnimation> m_pDoorAni, m_pDoorNumAni, m_pDoorLight;
    WeakRef<Node> m_pDoorClip;
    WeakRef<Label> m_pDoorLabel;
    int m_iDoorMul = Sakura::kClosed;
};

}  // namespace SLOTCOMMON_NS
