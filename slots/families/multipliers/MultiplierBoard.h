// The board of games in which symbols fall, and those with a value multiply the win when the chain is over.
#pragma once

#include <algorithm>
#include <array>
#include <span>

namespace SLOTCOMMON_NS::MultiplierBoard {

constexpr int kColumns = 6, kRows = 5, kCells = kColumns * kRows;
constexpr float kCellHeight = 96;
constexpr int kScatter = 0, kMultiplier = 2, kLastSymbol = 12;
// Those that have a skeleton for their win.
constexpr int kFirstPlain = 3, kLastPlain = 11;

// For each column the seconds by which it falls in later, once so many scatters have landed before it.
constexpr int kNoSuspense = -1;
constexpr std::array<int, kColumns> NearWinDelays(std::span<const int, kCells> grid, int scatters) {
    std::array<int, kColumns> delays;
    for (int column = 0, late = 0; column < kColumns; ++column)
        delays[column] =
            std::ranges::count(grid.first(column * kRows), kScatter) >= scatters ? ++late : kNoSuspense;
    return delays;
}

}  // namespace SLOTCOMMON_NS::MultiplierBoard
