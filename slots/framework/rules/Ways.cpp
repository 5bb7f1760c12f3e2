// Wins in ways: a symbol pays when neighbouring columns from the left have it, in whatever rows.
#include "engine/core/Log.h"
#include "slots/framework/rules/Slot_BaseGameRule.h"

namespace SLOTCOMMON_NS {

// Goes through the columns from left to right, and getPrizeLines1 depends on that order to notice
// gaps.
void Slot_BaseGameRule::ForEachSymbol(const SymbolCounter& count) const {
    for (int col = 0; col < m_iColCount; ++col) {
        for (int row = 0; row < m_iRowCount; ++row) {
            const int cell = getPos(col, row);
            const int symbol = SymbolInPlay(cell);
            if (symbol >= m_iItemCount) break;
            if (symbol == kEmptyCell) continue;
            const int wildMultiple = checkWildMultiple(cell);
            if (wildMultiple <= 0) {
                count(symbol, col, cell, 1);
                continue;
            }
            for (int other = 0; other < m_iItemCount; ++other) {
                // The wild is no exception here: it counts as itself only if its own USE_WILDS
                // entry is 1.
                if (m_iUseWilds[other] == 1) count(other, col, cell, wildMultiple);
            }
        }
    }
}

const Slot_BasePrizeItem* Slot_BaseGameRule::AddSymbolPrize(int symbol, int lineType, int ways,
                                                            int wildMultiple, const SlotCells& cells) {
    // Zero has to be refused even if the symbol has no least number, because the next line reads
    // entry `lineType` - 1.
    if (lineType <= 0 || lineType < m_iBaseNums[symbol]) return nullptr;
    const int pay = m_iItemPrizes[symbol][lineType - 1];
    if (pay <= 0) return nullptr;

    Slot_BasePrizeItem item;
    item.iLineType = lineType;
    item.iItemId = symbol;
    item.iCount = ways;
    item.iCells = cells;
    item.iBasePrize = pay;
    item.iWildMultiple = wildMultiple;
    // Calculated in 64 bits, since the product may not fit an int. With 4 ways, a pay of 10 and a
    // wild multiple of 2 the prize is 80.
    item.iPrize = SlotProduct<int64_t>(SlotProduct<int64_t>(ways, pay), wildMultiple);
    return AddPrizeItem(item);
}

void Slot_BaseGameRule::getPrizeLines1() {
    struct Ways {
        int columns = 0;
        SlotColumns inColumn = {};
        int wildMultiple = 1;
        SlotCells cells = {};
    };
    std::array<Ways, kSlotSymbols> symbols;
    ForEachSymbol([&](int symbol, int col, int cell, int wildMultiple) {
        Ways& found = symbols[symbol];
        // `columns` is how many columns in a row have had the symbol. If it is in columns 0 and 2
        // only, `columns` is 1 when column 2 comes, and 1 < 2 drops the cell. A second one in the
        // same column passes, as `columns` is then already `col` + 1.
        if (found.columns < col) return;  // there was a gap
        found.columns = col + 1;
        ++found.inColumn[col];
        found.wildMultiple = SlotProduct(found.wildMultiple, wildMultiple);
        found.cells[cell] = 1;
    });

    for (int symbol = 0; symbol < m_iItemCount; ++symbol) {
        const Ways& found = symbols[symbol];
        int ways = 1;
        // Each column multiplies the ways: 2, 1 and 3 symbols in three columns give 6. For a
        // symbol that column 0 lacks, `columns` stays 0 and AddSymbolPrize turns it down.
        for (int col = 0; col < found.columns; ++col) ways = SlotProduct(ways, found.inColumn[col]);
        const auto* item = AddSymbolPrize(symbol, found.columns, ways, found.wildMultiple, found.cells);
        if (!item) continue;
        engine::log("%s:=======getPrizeLines1;index[%d];linetype[%d];itemid[%d];wildmultiple[%d];prize[%lld]",
                    RuleName(), m_pPrizeResult.iPrizeItemCount, item->iLineType, symbol, item->iWildMultiple,
                    static_cast<long long>(item->iPrize));
    }
}

}  // namespace SLOTCOMMON_NS
