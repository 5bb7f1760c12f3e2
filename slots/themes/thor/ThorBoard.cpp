#include "slots/themes/thor/ThorBoard.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "slots/framework/rules/SlotPrizes.h"

namespace SLOTCOMMON_NS::Thor {

static constexpr TallBoardShape kShape = {.columns = kColumns,
                                          .rows = kMostSymbols,
                                          .tallest = 0,
                                          .top = {.cells = kTopCells, .firstEntry = 1, .wideCode = kHammer}};

std::optional<TallBoard> ReadBoard(std::span<const int> lengths, std::span<const int> codes,
                                   bool mayBeEmpty) {
    const auto isTooShort = [&](int length) {
        return length < kLeastSymbols && !(mayBeEmpty && length == 0);
    };
    if (std::ranges::none_of(lengths.subspan(1), isTooShort)) return TallBoard::Read(kShape, lengths, codes);
    log("a board is dropped: a column has too few symbols");
    return std::nullopt;
}

TallBoard EmptyBoard() { return TallBoard(kShape); }

float CellHeight(int symbols) { return kReelHeight / std::clamp(symbols, kLeastSymbols, kMostSymbols); }

Vec2 CellPlace(int column, int row, int symbols) {
    if (row == 0) return {kColumnDistance * column - 373, 260};
    return {kColumnDistance * column - 370, 179 - CellHeight(symbols) * (row - 0.5f)};
}

static bool HasHammer(std::span<const int> codes, int column) {
    return codes[column] == kHammer && codes[column + 1] == kHammer;
}

int HammerColumn(std::span<const int> codes, int lastColumn) {
    for (int column = 1; column <= lastColumn; ++column)
        if (HasHammer(codes, column)) return column;
    return 0;
}

int StruckColumn(std::span<const int> lengths, std::span<const int> codes) {
    const auto isWild = [&](int column) {
        const int symbols = std::clamp(lengths[column + 1], 0, kMostSymbols);
        return symbols > 0 && std::ranges::count(codes.subspan((column + 1) * kMostSymbols, symbols),
                                                 kWildSymbol) == symbols;
    };
    for (int column = 1; column < kTopCells; ++column)
        if (HasHammer(codes, column) && isWild(column) && isWild(column + 1)) return column;
    return 0;
}

}  // namespace SLOTCOMMON_NS::Thor
