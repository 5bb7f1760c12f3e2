// Plates: grids full of one symbol, or of the symbols of one type.
#include <algorithm>

#include "engine/core/Log.h"
#include "slots/framework/rules/Slot_BaseGameRule.h"

namespace SLOTCOMMON_NS {

struct Slot_BaseGameRule::Plate {
    SlotCells cells = {};
    int multiple = 1;  // of all its wilds
};

// `fits` is asked for the symbol of each cell in play and whether it's wild; false if one doesn't fit.
template <class Fits>
bool Slot_BaseGameRule::FillPlate(Plate& plate, Fits fits) const {
    for (int cell = 0; cell < m_iGridCount; ++cell) {
        const int symbol = SymbolInPlay(cell);
        if (symbol == kEmptyCell) continue;
        const int wildMultiple = checkWildMultiple(cell);
        if (symbol >= m_iItemCount || !fits(symbol, wildMultiple > 0)) return false;
        plate.cells[cell] = 1;
        if (wildMultiple > 0) plate.multiple = SlotProduct(plate.multiple, wildMultiple);
    }
    return true;
}

void Slot_BaseGameRule::getAllPlateLines() {
    if (m_bItemPlate && FindItemPlate()) return;
    for (int type = 0; type < m_iSpecialPlateCount; ++type) {
        if (FindSpecialPlate(type)) return;
    }
}

bool Slot_BaseGameRule::FindItemPlate() {
    Plate plate;
    int plateSymbol = kEmptyCell;
    bool onlyWilds = true;  // the symbol is the first one after the wilds at the start
    const bool isFull = FillPlate(plate, [&](int symbol, bool isWild) {
        if (onlyWilds) plateSymbol = symbol;
        onlyWilds = onlyWilds && isWild;
        return symbol == plateSymbol || (isWild && m_iUseWilds[plateSymbol] == 1);
    });
    if (!isFull || plateSymbol == kEmptyCell || m_iItemPlatePrizes[plateSymbol] <= 0) return false;

    m_pPrizeResult.iWinPos = plate.cells;
    m_pPrizeResult.iItemPlateId = plateSymbol;
    m_pPrizeResult.iItemPlatePrize = SlotProduct(m_iItemPlatePrizes[plateSymbol], plate.multiple);
    engine::log("%s:=======getAllPlateLines;iItemPlateId[%d];iItemPlatePrize[%d];iWildMultiple[%d]",
                RuleName(), plateSymbol, m_pPrizeResult.iItemPlatePrize, plate.multiple);
    return true;
}

bool Slot_BaseGameRule::FindSpecialPlate(int type) {
    Plate plate;
    const auto& symbols = m_iSpecialPlateTypes[type];
    const auto end = std::ranges::find(symbols, -1);
    const bool isFull = FillPlate(plate, [&](int symbol, bool isWild) {
        return std::find(symbols.begin(), end, symbol) != end || (isWild && m_iUseWilds[symbol] == 1);
    });
    // The grid's last symbol must be one that fills plates.
    const int last = SymbolAt(m_iGridCount - 1);
    const bool endsPlate = last >= 0 && last < m_iItemCount && m_iItemPlatePrizes[last] > 0;
    if (!isFull || !endsPlate) return false;

    m_pPrizeResult.iWinPos = plate.cells;
    m_pPrizeResult.iSpecialPlateType = type;
    m_pPrizeResult.iSpecialPlatePrize = SlotProduct(m_iSpecialPlatePrizes[type], plate.multiple);
    engine::log("%s:=======getAllPlateLines;iSpecialPlateType[%d];iSpecialPlatePrize[%d];iWildMultiple[%d]",
                RuleName(), type, m_pPrizeResult.iSpecialPlatePrize, plate.multiple);
    return true;
}

}  // namespace SLOTCOMMON_NS
