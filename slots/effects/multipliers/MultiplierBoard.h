// The board of games in which symbols fall, and those with a value multiply the win when the chain is over.
#pragma once

namespace SLOTCOMMON_NS::MultiplierBoard {

constexpr int kColumns = 6, kRows = 5, kCells = kColumns * kRows;
constexpr float kCellHeight = 96;
constexpr int kScatter = 0, kMultiplier = 2, kLastSymbol = 12;
// Those that have a skeleton for their win.
constexpr int kFirstPlain = 3, kLastPlain = 11;

}  // namespace SLOTCOMMON_NS::MultiplierBoard
