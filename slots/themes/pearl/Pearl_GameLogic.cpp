/*
 * Turns the room's numbers into what the rest of Pearl can use: pearls count as wilds in the grid
 * it is given, and flagged cells are listed by symbol. The row of multipliers passes through one
 * clamp, whether it comes with the base info or with a choice.
 */
#include "slots/themes/pearl/Pearl_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

void Pearl_GameLogic::ChangeReslutForParseGameInfo(std::span<int> grid, int) {
    std::ranges::replace(grid, Pearl::kPearl, kWildSymbol);
}

std::vector<int> Pearl_GameLogic::MultiplyingCells(int symbol) {
    std::vector<int> cells;
    for (int cell = 0; cell < Pearl::kCells; ++cell)
        if (s_gameInfo.iIcons[cell] == symbol && s_gameInfo.iFeatureFlags[cell] == 1) cells.push_back(cell);
    return cells;
}

// In a replay the window of the choice has to know the recorded offer before it asks.
void Pearl_GameLogic::TakeBaseInfo() {
    SetMultipleRow(s_baseInfo.iMultipleRow);
    // A record of any other size, an empty one included, leaves the offer as it is.
    if (m_recordedChoice.size() == sizeof(PearlSelectFreeGameNotice))
        s_baseInfo.iOffer = ReadRecord<PearlSelectFreeGameNotice>(m_recordedChoice)->iOffer;
}

void Pearl_GameLogic::TakeChoice(const PearlSelectFreeGameNotice& notice) {
    s_baseInfo.iOffer = notice.iOffer;
    SetMultipleRow(notice.iMultipleRow);
}

void Pearl_GameLogic::SetMultipleRow(int row) {
    // With six rows, 9 becomes 5 and -2 becomes 0, so the row can index iMultiples.
    s_baseInfo.iMultipleRow = std::clamp(row, 0, Pearl::kMultipleRows - 1);
}

}  // namespace SLOTCOMMON_NS
