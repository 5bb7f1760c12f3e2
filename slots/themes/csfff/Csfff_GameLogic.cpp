#include "slots/themes/csfff/Csfff_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

Csfff::Grid Csfff_GameLogic::ParseFeatureWild(Csfff::Grid grid, bool isFree) {
    std::vector<int> tops;
    for (int top = 0; top < Csfff::kCells; top += Csfff::kRows)
        if (grid[top] == Csfff::kFeatureWild) tops.push_back(top);
    if (tops.size() == 1 && !isFree) {
        std::ranges::replace(grid, Csfff::kFeatureWild, kWildSymbol);
        return grid;
    }
    for (const int top : tops) std::fill_n(grid.begin() + top, Csfff::kRows, kWildSymbol);
    return grid;
}

void Csfff_GameLogic::EvaluateResult() {
    Slot_ThemeLogic::EvaluateResult();
    std::ranges::copy(s_gameInfo.iIcons, m_iShowGrid.begin());
    const Csfff::Grid paid = ParseFeatureWild(m_iShowGrid, s_gameInfo.iGameType != 0);
    if (paid != m_iShowGrid) ParseChangedGrid(paid, 1);
}

int Csfff_GameLogic::FeatureWildsIn(int column) {
    if (column < 0 || column >= Csfff::kColumns) return 0;
    const auto cells = std::span(s_gameInfo.iIcons).subspan(column * Csfff::kRows, Csfff::kRows);
    return static_cast<int>(std::ranges::count(cells, Csfff::kFeatureWild));
}

int Csfff_GameLogic::AllPlateLevel() {
    const int type = s_gameInfo.iAllPlateType;
    if (type == Csfff::kNoPlate) return 0;
    return type >= 1 && type <= 4 ? (type + 1) / 2 : 3;
}

}  // namespace SLOTCOMMON_NS
