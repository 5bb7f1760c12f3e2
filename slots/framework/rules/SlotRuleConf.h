// What the rule file of a slot theme says: the grid, the symbols and what they pay.
//
// The file has one section, MAIN; a missing key reads as 0 or as an empty list. In lists of cells or symbols
// entry i stands for cell or symbol i, in lists of pays entry n - 1 for n symbols.
#pragma once

#include <string>
#include <vector>

#include "slots/framework/rules/SlotPrizes.h"

namespace SLOTCOMMON_NS {

constexpr int kSlotMixGroups = 5;
constexpr int kSlotSpecialPlates = 3;

// Symbols that pay wherever they stand: scatters by their number, bonus symbols by the columns that have any.
struct SlotScatterRule {
    int iMode = 0;
    std::array<int, 3> iId = {};
    int iCount = 0;          // how many of these ids are in use
    int iMix = 0;            // 1: different ones count together, else only the first one met
    SlotColumns iCols = {};  // 1 for columns in which they count
    int iSerial = 0;         // 1: the multiple counts only up to the first column without any
    SlotCells iMultiples = {}, iPrizes = {};
};

struct SlotRuleConf {
    // Reads all of the file anew. What there is no room for is cut, with a line in the log.
    void Load(const std::string& fileName);

    int m_iColCount = 0, m_iRowCount = 0, m_iItemCount = 0;
    int m_iGridCount = 0;
    SlotCells m_iGridDisables = {}, m_iGridDisablesFree = {};  // 1 for cells that take no part

    SlotSymbols m_iUseWilds = {};  // 1 where wilds stand in for the symbol
    SlotSymbols m_iBaseNums = {};  // how many of the symbol pay at least
    std::array<SlotCells, kSlotSymbols> m_iItemPrizes = {};

    int m_iLineMode = 0;  // 1 ways, 2 pay lines from the left, 3 from both sides
    int m_iRuleCount = 0;
    std::array<SlotColumns, kSlotPayLines> m_iLineRules = {};  // the cell in each column, -1 for none
    SlotSymbols m_iBothSides = {};      // not 0 where a symbol pays from the right in line mode 2 as well
    bool m_bBothSides = false;          // whether any does
    int m_iFullWildLine = 0;            // 1: the wilds at the start of a line may pay by themselves
    SlotSymbols m_iMixLineGroups = {};  // symbols of one group, from 1, form lines together
    std::array<SlotColumns, kSlotMixGroups> m_iMixPrizes = {};

    // A plate is a grid full of one symbol, or of the symbols of one type.
    bool m_bItemPlate = false;
    SlotSymbols m_iItemPlatePrizes = {};
    int m_iSpecialPlateCount = 0;
    std::array<std::array<int, 5>, kSlotSpecialPlates> m_iSpecialPlateTypes = {};  // symbols, up to a -1
    std::array<int, kSlotSpecialPlates> m_iSpecialPlatePrizes = {};

    SlotScatterRule m_scatter, m_bonus;

    // Grids with which the reels may begin.
    int m_iInitRollerCount = 0;
    std::vector<std::vector<int>> m_vcInitRollerIcons;
};

}  // namespace SLOTCOMMON_NS
