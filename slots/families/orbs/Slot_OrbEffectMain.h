// What games with orbs show on their cells.
#pragma once

#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

class Slot_OrbEffectMain : public Slot_BaseEffectMain {
public:
    // The skeleton is that of a symbol which goes.
    Slot_OrbEffectMain(Slot_BaseMainUILayer* screen, CellEffectsStyle style, std::string burst)
        : Slot_BaseEffectMain(screen, std::move(style)), m_burst(std::move(burst)) {}

    // It wins, in a frame; and it bursts.
    virtual void ShowSymbolItemAni(int symbol, int cell);
    void playItemShowEliminateEffect(int cell);
    // What a symbol has won, over one of its cells.
    virtual void ShowNumAni(int cell, int64_t amount) = 0;

protected:
    static constexpr int kAboveCells = 200;
    // In place of the symbol that the cell shows. It must have a look.
    ExSkeletonAnimation* ShowAnew(int cell, int symbol, const Motion& motion);

private:
    const std::string m_burst;
};

}  // namespace SLOTCOMMON_NS
