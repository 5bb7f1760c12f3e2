// What the evaluation of a result grid finds. Prizes are multiples of the bet.
//
// Every list with one entry per cell has room for the largest grid; the cells are numbered column by column,
// top row first.
#pragma once

#include <array>
#include <cstdint>
#include <limits>

namespace SLOTCOMMON_NS {

constexpr int kSlotCells = 80;
constexpr int kSlotColumns = 8;
constexpr int kSlotSymbols = 80;
constexpr int kSlotPayLines = 100;
constexpr int kSlotPrizeItems = 2 * kSlotPayLines;  // a pay line may win from both sides

using SlotCells = std::array<int, kSlotCells>;
using SlotColumns = std::array<int, kSlotColumns>;
using SlotSymbols = std::array<int, kSlotSymbols>;

constexpr int kEmptyCell = -1;
constexpr int kWildSymbol = 1;  // in every theme

// Where a result line isn't a pay line or a symbol, its index tells what it is.
constexpr int kScatterLine = -1;
constexpr int kAllWinsLine = -3;
constexpr int kItemPlateLine = -100;      // less the symbol of the plate
constexpr int kSpecialPlateLine = -1000;  // less the type of the plate

// Whatever multiples a server sends, a prize stays within its type.
template <class Number>
Number SlotProduct(Number a, Number b) {
    Number product;
    return __builtin_mul_overflow(a, b, &product) ? std::numeric_limits<Number>::max() : product;
}

// One win on a pay line, in ways or by count.
struct Slot_BasePrizeItem {
    int iLineIndex = 0;  // the pay line; 0 for other wins
    int iLineType = 0;   // how many symbols or, in ways, columns it has
    int iItemId = 0;
    int iCount = 0;  // the number of ways; 1 for other wins
    SlotCells iCells = {};
    int iBasePrize = 0;
    int iWildMultiple = 0;
    int iExtraMultiple = 0;  // of pay lines only
    int64_t iPrize = 0;
    int iMixGroup = 0;  // the group of symbols that won together, or 0
};

// One pay line while it's being counted.
struct Slot_BasePrizeLineInfo {
    int iCount = 0;
    int iItemId = kEmptyCell;
    int iMixGroup = 0;
    int iPrize = 0;  // from the pay table, before multipliers
    int iWildMultiple = 1;
    int iExtraMultiple = 1;
    int64_t llTotal = 0;
    bool bValid = false;
    int iKind = 0;  // 1 for a line of scatter symbols, 2 if they're mixed
    bool bMixed = false;
};

// One result line as the screens show it: a win, or one of the special lines above.
struct Slot_BasePrizeLine {
    int iItemId = 0;    // the symbol, or what the special line is
    int iLineType = 0;  // how many symbols; for a plate its symbol or type
    int iCount = 0;     // the number of ways; 1 for other lines
    SlotCells iCells = {};
    int iBasePrize = 0;
    int64_t iPrize = 0;
};

// All that one evaluation found.
struct Slot_BasePrizeResult {
    SlotCells iResult = {};            // the grid
    SlotCells iCellWildMultiple = {};  // 0 for cells that aren't wild
    SlotCells iCellExtraMultiple = {};
    std::array<Slot_BasePrizeItem, kSlotPrizeItems> stPrizeItem = {};
    int iPrizeItemCount = 0;
    int64_t llTotalPrize = 0;  // of the prize items; scatters, bonus symbols and plates come on top

    int iItemPlateId = 0, iItemPlatePrize = 0;
    int iSpecialPlateType = 0, iSpecialPlatePrize = 0;

    SlotCells iWinPos = {};  // 1 for every cell that takes part in a win

    int iScatterMultiple = 0, iScatterPrize = 0;
    SlotColumns iScatterCols = {};
    SlotCells iScatterPos = {};
    int iScatterCount = 0;

    int iBonusMultiple = 0, iBonusPrize = 0;
    SlotColumns iBonusCols = {};
    SlotCells iBonusPos = {};
    int iBonusCount = 0;

    int iScatterSerialCount = 0;  // the scatters before the first gap
};

// The records of the large grids are the same.
using Slot_BaseSpePrizeItem = Slot_BasePrizeItem;
using Slot_BaseSpePrizeLineInfo = Slot_BasePrizeLineInfo;
using Slot_BaseSpePrizeLine = Slot_BasePrizeLine;
using Slot_BaseSpePrizeResult = Slot_BasePrizeResult;

}  // namespace SLOTCOMMON_NS
