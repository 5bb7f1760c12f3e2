// Boards whose symbols may be several rows high, so that a column holds more or fewer of them.
#pragma once

#include <functional>
#include <optional>
#include <span>
#include <vector>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// A message tells such a board in groups of `rows` entries: the top reel's, if there is one, and then one for
// each column. Of a column's entries only the first ones count, one for each symbol.
//
// The rules and the effects go by cells, column after column: the top reel's cell above the column, if there
// is such a reel, and then one for each symbol from the top, whatever its height.
struct TallBoardShape {
    int columns = 6, rows = 5;
    bool lowestFirst = false;  // within a group

    // --- what a message may hold
    int leastSymbols = 0;                 // of a column
    int mostInFirstColumn = 0;            // 0 is as many as it has rows
    int tallest = 4;                      // 0: no heights are told, and a column's symbols share it equally
    int (*heightOf)(int code) = nullptr;  // for codes that tell their height
    bool (*isKnown)(int code) = nullptr;  // null is any code

    // --- the reel that lies on its side above the columns
    struct TopReel {
        int cells = 0;       // 0 is none
        int firstEntry = 0;  // of its group
        int firstColumn = 1;
        std::optional<int> wideCode = {};  // takes two cells, and is told in both
    };
    TopReel top = {};

    constexpr int TopRows() const { return top.cells > 0; }
    constexpr int CellsOfColumn() const { return rows + TopRows(); }
    constexpr int Cells() const { return columns * CellsOfColumn(); }
    constexpr int Groups() const { return columns + TopRows(); }
    constexpr int Entries() const { return Groups() * rows; }
};

struct TallSymbol {
    int code = -1;   // as it was told
    int height = 1;  // rows; on the top reel, cells
    int foot = 0;    // the heights of those below it, or on its left; -1 for a wide one that's half outside
    int cell = 0, entry = 0;  // the first ones that it has
};

// One such board, checked:
//
//     const auto board = TallBoard::Read(kShape, info.iCounts, info.iItems);
//     if (board) Reel<Slot_BaseHeightenedRoller>(column)->SetSymbols(board->Column(column));
class TallBoard {
public:
    // One without symbols.
    explicit TallBoard(const TallBoardShape& shape);
    // Nothing, and it's logged, if a count, height or code is none that the shape allows. There's a count for
    // each group; that of the top reel isn't read, nor are its heights. These lie like the codes, unless the
    // shape has another source.
    static std::optional<TallBoard> Read(const TallBoardShape& shape, std::span<const int> counts,
                                         std::span<const int> codes, std::span<const int> heights = {});

    const TallBoardShape& Shape() const { return m_shape; }
    // The lowest first; empty for a column that isn't there.
    std::span<const TallSymbol> Column(int column) const;
    // From the left.
    std::span<const TallSymbol> TopReel() const { return m_top; }
    // Null for a cell without a symbol.
    const TallSymbol* At(int cell) const;
    bool IsOnTopReel(int cell) const;
    // The product of the columns' symbols, the top reel's included.
    int Ways() const;

    // The code of each cell; -1 where there is no symbol.
    const std::vector<int>& Codes() const { return m_codes; }
    // A number for each entry, such as a mark, as one for each cell; and back. What has no symbol is `none`.
    std::vector<int> ToCells(std::span<const int> entries, int none = -1) const;
    std::vector<int> ToEntries(std::span<const int> cells, int none = -1) const;

    // For each cell the one that its symbol has on the next board, or -1. What stays closes up, downwards or
    // to the left.
    std::vector<int> FallMapTo(const TallBoard& next, const std::function<bool(int cell)>& goes) const;

private:
    bool ReadColumn(int column, int count, std::span<const int> codes, std::span<const int> heights);
    bool ReadTopReel(std::span<const int> codes);
    bool Put(int cell, int entry, int code);

    TallBoardShape m_shape;
    std::vector<std::vector<TallSymbol>> m_columns;
    std::vector<TallSymbol> m_top;
    std::vector<int> m_codes, m_entries;  // of each cell
};

}  // namespace SLOTCOMMON_NS
