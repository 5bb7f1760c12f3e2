#include "slots/framework/reels/TallBoard.h"

#include <algorithm>

#include "engine/core/Log.h"

namespace SLOTCOMMON_NS {

TallBoard::TallBoard(const TallBoardShape& shape)
    : m_shape(shape), m_columns(shape.columns), m_codes(shape.Cells(), -1), m_entries(shape.Cells(), -1) {}

std::optional<TallBoard> TallBoard::Read(const TallBoardShape& shape, std::span<const int> counts,
                                         std::span<const int> codes, std::span<const int> heights) {
    TallBoard board(shape);
    const bool needsHeights = shape.tallest > 0 && !shape.heightOf;
    bool isSound = std::ssize(counts) >= shape.Groups() && std::ssize(codes) >= shape.Entries() &&
                   (!needsHeights || std::ssize(heights) >= shape.Entries()) && board.ReadTopReel(codes);
    for (int column = 0; isSound && column < shape.columns; ++column)
        isSound = board.ReadColumn(column, counts[column + shape.TopRows()], codes, heights);
    if (isSound) return board;
    log("a board is dropped: its counts, heights or symbols make no sense");
    return std::nullopt;
}

bool TallBoard::ReadColumn(int column, int count, std::span<const int> codes, std::span<const int> heights) {
    const TallBoardShape& shape = m_shape;
    const int most = column == 0 && shape.mostInFirstColumn > 0 ? shape.mostInFirstColumn : shape.rows;
    if (count < shape.leastSymbols || count > most) return false;
    for (int place = 0, foot = 0; place < count; ++place) {
        const int row = count - 1 - place;
        const int cell = column * shape.CellsOfColumn() + shape.TopRows() + row;
        const int entry = (column + shape.TopRows()) * shape.rows + (shape.lowestFirst ? place : row);
        const int code = codes[entry];
        const int height = shape.tallest == 0 ? 1 : shape.heightOf ? shape.heightOf(code) : heights[entry];
        if (height < 1 || height > std::max(shape.tallest, 1) || !Put(cell, entry, code)) return false;
        m_columns[column].push_back({code, height, foot, cell, entry});
        foot += height;
    }
    return true;
}

bool TallBoard::ReadTopReel(std::span<const int> codes) {
    const TallBoardShape::TopReel& top = m_shape.top;
    for (int place = 0; place < top.cells; ++place) {
        const int entry = top.firstEntry + place, code = codes[entry];
        const int cell = (top.firstColumn + place) * m_shape.CellsOfColumn();
        if (!Put(cell, entry, code)) return false;
        const bool isWide = code == top.wideCode;
        if (isWide && !m_top.empty() && m_top.back().foot + m_top.back().height > place) continue;
        const bool isCut = isWide && place == 0 && (top.cells < 2 || codes[entry + 1] != code);
        const int foot = m_top.empty() ? -int{isCut} : m_top.back().foot + m_top.back().height;
        m_top.push_back({code, isWide ? 2 : 1, foot, cell, entry});
    }
    return true;
}

bool TallBoard::Put(int cell, int entry, int code) {
    m_codes[cell] = code;
    m_entries[cell] = entry;
    return !m_shape.isKnown || m_shape.isKnown(code);
}

std::span<const TallSymbol> TallBoard::Column(int column) const {
    if (column < 0 || column >= m_shape.columns) return {};
    return m_columns[column];
}

bool TallBoard::IsOnTopReel(int cell) const {
    return m_shape.TopRows() > 0 && cell % m_shape.CellsOfColumn() == 0;
}

const TallSymbol* TallBoard::At(int cell) const {
    if (cell < 0 || cell >= m_shape.Cells() || m_entries[cell] < 0) return nullptr;
    const auto reel = IsOnTopReel(cell) ? TopReel() : Column(cell / m_shape.CellsOfColumn());
    auto found = std::ranges::find(reel, cell, &TallSymbol::cell);
    // The second cell of a wide symbol.
    if (found == reel.end())
        found = std::ranges::find(reel, cell - m_shape.CellsOfColumn(), &TallSymbol::cell);
    return &*found;
}

int TallBoard::Ways() const {
    int ways = 1;
    for (int column = 0; column < m_shape.columns; ++column) {
        const bool hasTop = m_shape.TopRows() > 0 && At(column * m_shape.CellsOfColumn());
        ways *= static_cast<int>(m_columns[column].size()) + hasTop;
    }
    return ways;
}

std::vector<int> TallBoard::ToCells(std::span<const int> entries, int none) const {
    std::vector<int> cells;
    for (const int entry : m_entries)
        cells.push_back(entry >= 0 && entry < std::ssize(entries) ? entries[entry] : none);
    return cells;
}

std::vector<int> TallBoard::ToEntries(std::span<const int> cells, int none) const {
    std::vector<int> entries(m_shape.Entries(), none);
    for (size_t cell = 0; cell < std::min(cells.size(), m_entries.size()); ++cell)
        if (m_entries[cell] >= 0) entries[m_entries[cell]] = cells[cell];
    return entries;
}

std::vector<int> TallBoard::FallMapTo(const TallBoard& next, const std::function<bool(int)>& goes) const {
    std::vector<int> landings(m_shape.Cells(), -1);
    const auto closeUp = [&](std::span<const TallSymbol> from, std::span<const TallSymbol> to) {
        size_t place = 0;
        for (const TallSymbol& symbol : from)
            if (place < to.size() && !goes(symbol.cell)) landings[symbol.cell] = to[place++].cell;
    };
    closeUp(TopReel(), next.TopReel());
    for (int column = 0; column < m_shape.columns; ++column) closeUp(Column(column), next.Column(column));
    return landings;
}

}  // namespace SLOTCOMMON_NS
