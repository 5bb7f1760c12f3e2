/*
 * Chooses the extra steps for line mode 4 and scatter mode 2, and passes other modes on to the
 * base class. The order of an evaluation stays that of ParseResult, which calls the two overridden
 * Find methods.
 */
#include "slots/framework/rules/Slot_BaseSpeGameRule.h"

#include "engine/core/Log.h"

namespace SLOTCOMMON_NS {

int Slot_BaseSpeGameRule::getItemPrizesByItemIdAndNum(int item, int index) const {
    // getItemPrizes checks only the symbol, so the index into its row is checked here.
    return index >= 0 && index < kSlotCells ? getItemPrizes(item)[index] : 0;
}

void Slot_BaseSpeGameRule::FindLinePrizes() {
    if (m_iLineMode == 4) {
        getPrizeLines4();
    } else {
        Slot_BaseGameRule::FindLinePrizes();
    }
}

void Slot_BaseSpeGameRule::FindScatterPrizes() {
    if (m_scatter.iMode == 2) {
        getScatterMode2();
    } else {
        Slot_BaseGameRule::FindScatterPrizes();
    }
}

void Slot_BaseSpeGameRule::getPrizeLines4() {
    struct Number {
        int count = 0;
        int wildMultiple = 1;
        SlotCells cells = {};
    };
    std::array<Number, kSlotSymbols> symbols;
    // The column is ignored, as place doesn't matter. A wild raises the number of each symbol that
    // it stands in for.
    ForEachSymbol([&](int symbol, int, int cell, int wildMultiple) {
        Number& found = symbols[symbol];
        ++found.count;
        // Wilds multiply each other: multiples of 2 and 3 make 6.
        found.wildMultiple = SlotProduct(found.wildMultiple, wildMultiple);
        found.cells[cell] = 1;
    });

    for (int symbol = 0; symbol < m_iItemCount; ++symbol) {
        const Number& found = symbols[symbol];
        // The number of symbols takes the place of the line type, with one way. Eight symbols are
        // thus paid by entry 7 of the symbol's row, times the wild multiple.
        const auto* item = AddSymbolPrize(symbol, found.count, 1, found.wildMultiple, found.cells);
        if (!item) continue;
        engine::log("%s:=======getPrizeLines4;index[%d];ruleid[0];linetype[%d];itemid[%d];prize[%lld]",
                    RuleName(), m_pPrizeResult.iPrizeItemCount, item->iLineType, symbol,
                    static_cast<long long>(item->iPrize));
    }
}

void Slot_BaseSpeGameRule::getScatterMode2() { CountScatters("getScatterMode2", true); }

}  // namespace SLOTCOMMON_NS
