// Scatters and bonus symbols, which pay wherever they stand.
#include <algorithm>

#include "engine/core/Log.h"
#include "slots/framework/rules/Slot_BaseGameRule.h"

namespace SLOTCOMMON_NS {

struct Slot_BaseGameRule::CountedSymbols {
    SlotColumns cols = {};
    SlotCells cells = {};
    int symbols = 0, columns = 0;
    int serialSymbols = 0, serialColumns = 0;  // up to the first column without any, if the rule is serial
};

Slot_BaseGameRule::CountedSymbols Slot_BaseGameRule::CountSymbols(const SlotScatterRule& rule,
                                                                  bool endAtGap) const {
    CountedSymbols counted;
    const auto ids = std::span(rule.iId).first(rule.iCount);
    int firstSymbol = kEmptyCell;
    bool isSerial = true;
    for (int col = 0; col < m_iColCount; ++col) {
        if (rule.iCols[col] != 1) continue;
        int inColumn = 0;
        for (int row = 0; row < m_iRowCount; ++row) {
            const int cell = getPos(col, row);
            const int symbol = SymbolInPlay(cell);
            if (symbol == kEmptyCell || symbol >= m_iItemCount) continue;
            if (std::ranges::find(ids, symbol) == ids.end()) continue;
            if (firstSymbol == kEmptyCell) firstSymbol = symbol;
            if (symbol != firstSymbol && rule.iMix != 1) continue;
            counted.cells[cell] = 1;
            ++inColumn;
        }
        if (inColumn == 0) {
            if (endAtGap) break;
            if (rule.iSerial == 1) isSerial = false;
            continue;
        }
        counted.cols[col] = 1;
        counted.symbols += inColumn;
        ++counted.columns;
        if (isSerial) {
            counted.serialSymbols += inColumn;
            ++counted.serialColumns;
        }
    }
    return counted;
}

namespace {

int PayFor(const SlotCells& pays, int count) { return count > 0 ? pays[count - 1] : 0; }

}  // namespace

void Slot_BaseGameRule::CountScatters(const char* step, bool endAtGap) {
    const CountedSymbols counted = CountSymbols(m_scatter, endAtGap);
    Slot_BasePrizeResult& result = m_pPrizeResult;
    result.iScatterCols = counted.cols;
    result.iScatterPos = counted.cells;
    result.iScatterCount = counted.symbols;
    result.iScatterSerialCount = counted.serialSymbols;
    result.iScatterMultiple = PayFor(m_scatter.iMultiples, counted.serialSymbols);
    result.iScatterPrize = PayFor(m_scatter.iPrizes, counted.symbols);
    engine::log("%s:=======%s;iScatterMultiple[%d];iScatterPrize[%d];_iCount[%d]", RuleName(), step,
                result.iScatterMultiple, result.iScatterPrize, counted.serialSymbols);
    setScatterPosToAll();
}

void Slot_BaseGameRule::getScatterMode1() { CountScatters("getScatterMode1", false); }

void Slot_BaseGameRule::getBonusMode1() {
    const CountedSymbols counted = CountSymbols(m_bonus, false);
    Slot_BasePrizeResult& result = m_pPrizeResult;
    result.iBonusCols = counted.cols;
    result.iBonusPos = counted.cells;
    result.iBonusCount = counted.symbols;
    result.iBonusMultiple = PayFor(m_bonus.iMultiples, counted.serialColumns);
    result.iBonusPrize = PayFor(m_bonus.iPrizes, counted.columns);
    engine::log("%s:=======getBonusMode1;iBonusMultiple[%d];iBonusPrize[%d];_iCount[%d]", RuleName(),
                result.iBonusMultiple, result.iBonusPrize, counted.serialColumns);
    setBonusPosToAll();
}

void Slot_BaseGameRule::setScatterPosToAll() {
    if (m_pPrizeResult.iScatterMultiple > 0 || m_pPrizeResult.iScatterPrize > 0) {
        MarkWinCells(m_pPrizeResult.iScatterPos);
    }
}

void Slot_BaseGameRule::setBonusPosToAll() {
    if (m_pPrizeResult.iBonusMultiple > 0 || m_pPrizeResult.iBonusPrize > 0) {
        MarkWinCells(m_pPrizeResult.iBonusPos);
    }
}

}  // namespace SLOTCOMMON_NS
