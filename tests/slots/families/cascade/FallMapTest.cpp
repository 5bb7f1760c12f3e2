/*
 * Checks the map that tells where each symbol lands when cells below it empty, and which cells are
 * left for new symbols, on small grids written as strings.
 */
#include "slots/families/cascade/FallMap.h"

#include <gtest/gtest.h>

#include <string>

namespace SLOTCOMMON_NS {
namespace {

TEST(FallMap, SymbolsLandOnWhatStaysInTheirColumn) {
    // Cells run down one column after another, and -1 marks a symbol that goes. In oxox the lower
    // o moves from 2 to 3 and the upper from 0 to 2, so 0 and 1 are refilled. In o-x the o falls
    // past the missing cell, which maps to itself.
    const struct {
        std::string cells;  // x goes, - is no cell
        int rows;
        std::vector<int> landings, refilled;
    } cases[] = {
        {"ooo", 3, {0, 1, 2}, {}},
        {"xxx", 3, {-1, -1, -1}, {0, 1, 2}},
        {"oxox", 4, {2, -1, 3, -1}, {0, 1}},
        {"xooxoo", 3, {-1, 1, 2, -1, 4, 5}, {0, 3}},
        {"ooooox", 3, {0, 1, 2, 4, 5, -1}, {3}},
        {"-oox-", 5, {0, 2, 3, -1, 4}, {1}},
        {"o-x", 3, {2, 1, -1}, {0}},
    };
    for (const auto& [cells, rows, landings, refilled] : cases) {
        std::vector<CellFate> fates;
        for (const char cell : cells)
            fates.push_back(cell == 'x'   ? CellFate::kGoes
                            : cell == '-' ? CellFate::kNoCell
                                          : CellFate::kStays);
        const std::vector<int> map = FallMap(fates, rows);
        EXPECT_EQ(map, landings) << cells;
        std::vector<int> found;
        for (int cell = 0; cell < std::ssize(cells); ++cell)
            if (IsRefilled(map, cell)) found.push_back(cell);
        EXPECT_EQ(found, refilled) << cells;
    }
}

}  // namespace
}  // namespace SLOTCOMMON_NS
