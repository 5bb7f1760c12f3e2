#include "slots/families/orbs/Slot_OrbEffectMain.h"

#include "slots/families/multipliers/MultiplierBoard.h"

namespace SLOTCOMMON_NS {

void Slot_OrbEffectMain::ShowSymbolItemAni(int symbol, int cell) {
    if (symbol >= MultiplierBoard::kFirstPlain && symbol <= MultiplierBoard::kLastPlain)
        Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
    Cells().ShowWinFrame(cell);
}

void Slot_OrbEffectMain::playItemShowEliminateEffect(int cell) {
    Cells().Remove(cell);
    FlashSkeleton(&Cells(), m_burst, 0, PlaceOf(cell), kAboveCells);
}

ExSkeletonAnimation* Slot_OrbEffectMain::ShowAnew(int cell, int symbol, const Motion& motion) {
    Cells().Remove(cell);
    ExSkeletonAnimation* shown = Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kIdle);
    PlayMotion(shown, motion);
    return shown;
}

}  // namespace SLOTCOMMON_NS
