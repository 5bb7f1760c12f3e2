// Cfzy's top bar, which also counts the filled cells of a bonus game.
#pragma once

#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/themes/cfzy/Cfzy_GameLogic.h"

namespace SLOTCOMMON_NS {

// The counter lies on the screen's effects, which must be there first.
class Cfzy_TopUILayer : public Slot_BaseTopUILayer {
public:
    using Slot_BaseTopUILayer::Slot_BaseTopUILayer;

    void onEnter() override;
    // It is seen with respin boards only.
    void SetBonusCount(Cfzy::BoardState board);
    void AddBonusCount(int cells);
    void ShowBonusCountsEffect();

private:
    WeakRef<Node> m_pCounter, m_pCounterFlash;
    WeakRef<Label> m_pCountLabel;
    int m_iBonusCount = 0;
};

}  // namespace SLOTCOMMON_NS
