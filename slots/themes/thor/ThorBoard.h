// Thor's board: six reels of two to seven symbols, and a reel of four cells that lies on the middle ones.
#pragma once

#include <optional>
#include <span>
#include <vector>

#include "slots/framework/reels/TallBoard.h"

namespace SLOTCOMMON_NS::Thor {

// A column has the top reel's cell in row 0, and its symbols below that.
constexpr int kColumns = 6, kLeastSymbols = 2, kMostSymbols = 7, kRows = kMostSymbols + 1, kTopCells = 4;
// The top reel comes first, in messages and on the screen.
constexpr int kReels = kColumns + 1, kEntries = kReels * kMostSymbols;
constexpr float kColumnDistance = 149, kReelHeight = 420;

// A scatter is told as the code of its letter.
constexpr int kScatter = 0, kLastPaying = 11, kHammer = 12, kFirstLetter = 20, kLastCode = 24;
constexpr int SymbolOf(int code) { return code >= kFirstLetter ? kScatter : code; }

// Of the turntable: its levels, a turn that is lost, and its free games.
constexpr int kFirstLevel = 1, kTopLevel = 4, kTurnLost = 99, kCollected = 100;
enum Request { kSpin = 0, kTurn = 1, kCollect = kCollected };

// Nothing if a column has too few or too many symbols. Before the first spin it may have none.
std::optional<TallBoard> ReadBoard(std::span<const int> lengths, std::span<const int> codes,
                                   bool mayBeEmpty = false);
TallBoard EmptyBoard();

// Of a column with so many symbols; other numbers count as the nearest one that there is.
float CellHeight(int symbols);
// The middle of a cell, as the effects have it.
Vec2 CellPlace(int column, int row, int symbols);

// The left one of the first two columns that have a hammer above them, up to that one; else 0. The codes are
// those of a message.
int HammerColumn(std::span<const int> codes, int lastColumn);
// The same for a hammer that strikes: both its columns are all wild.
int StruckColumn(std::span<const int> lengths, std::span<const int> codes);

}  // namespace SLOTCOMMON_NS::Thor
