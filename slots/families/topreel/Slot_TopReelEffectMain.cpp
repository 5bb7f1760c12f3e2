#include "slots/families/topreel/Slot_TopReelEffectMain.h"

namespace SLOTCOMMON_NS {

Vec2 Slot_TopReelEffectMain::GetPos(int column, int row) {
    const TallSymbol* symbol = SymbolOn(column * TopReel::kShape.CellsOfColumn() + row);
    if (row == 0 || !symbol) return {m_layout.ColumnX(column), m_layout.topY};
    return {m_layout.ColumnX(column),
            m_layout.bottom + m_layout.cell.height * (symbol->foot + symbol->height / 2.0f)};
}

}  // namespace SLOTCOMMON_NS
