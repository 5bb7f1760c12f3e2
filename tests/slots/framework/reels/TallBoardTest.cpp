#include "slots/framework/reels/TallBoard.h"

#include <gtest/gtest.h>

namespace SLOTCOMMON_NS {
namespace {

using Numbers = std::vector<int>;

// Codes are ten times the symbol and its height.
constexpr TallBoardShape kUnderTopReel = {.columns = 3,
                                          .rows = 3,
                                          .lowestFirst = true,
                                          .tallest = 2,
                                          .heightOf = [](int code) { return code % 10; },
                                          .isKnown = [](int code) { return code >= 0 && code < 100; },
                                          .top = {.cells = 1}};
constexpr TallBoardShape kWithHeights = {.columns = 2, .rows = 3, .leastSymbols = 1, .mostInFirstColumn = 2};
constexpr TallBoardShape kEqualHeights = {
    .columns = 2, .rows = 3, .tallest = 0, .top = {.cells = 1, .firstEntry = 1}};

Numbers Each(std::span<const TallSymbol> symbols, int TallSymbol::*field) {
    Numbers numbers;
    for (const TallSymbol& symbol : symbols) numbers.push_back(symbol.*field);
    return numbers;
}

TEST(TallBoard, MakesCellsOfAMessageOrRefusesIt) {
    const Numbers under = {50, 0, 0, 11, 22, -7, 31, 41, 51, 999, 0, 0};
    const auto with = [&](int entry, int code) {
        Numbers codes = under;
        codes[entry] = code;
        return codes;
    };
    const struct {
        const char* what;
        TallBoardShape shape;
        Numbers counts, codes, heights, cells;  // no cells: refused
    } cases[] = {
        {"lowest first",
         kUnderTopReel,
         {9, 2, 3, 0},
         under,
         {},
         {-1, 22, 11, -1, 50, 51, 41, 31, -1, -1, -1, -1}},
        {"too many", kUnderTopReel, {1, 2, 4, 0}, under, {}, {}},
        {"negative count", kUnderTopReel, {1, 2, 3, -1}, under, {}, {}},
        {"too tall", kUnderTopReel, {1, 2, 3, 0}, with(4, 23), {}, {}},
        {"no height", kUnderTopReel, {1, 2, 3, 0}, with(4, 20), {}, {}},
        {"unknown code", kUnderTopReel, {1, 2, 3, 0}, with(4, 101), {}, {}},
        {"unknown on top", kUnderTopReel, {1, 2, 3, 0}, with(0, -1), {}, {}},
        {"too few counts", kUnderTopReel, {1, 2, 3}, under, {}, {}},
        {"top first", kWithHeights, {2, 1}, {1, 2, 3, 4, 5, 6}, {1, 2, 0, 3, 0, 0}, {1, 2, -1, 4, -1, -1}},
        {"short first column", kWithHeights, {3, 1}, {1, 2, 3, 4, 5, 6}, {1, 1, 1, 3, 0, 0}, {}},
        {"empty column", kWithHeights, {2, 0}, {1, 2, 3, 4, 5, 6}, {1, 2, 0, 3, 0, 0}, {}},
        {"heights missing", kWithHeights, {2, 1}, {1, 2, 3, 4, 5, 6}, {}, {}},
        {"equal heights",
         kEqualHeights,
         {0, 2, 3},
         {1, 2, 3, 4, 5, 6, 7, 8, 9},
         {},
         {-1, 4, 5, -1, 2, 7, 8, 9}},
    };
    for (const auto& [what, shape, counts, codes, heights, cells] : cases) {
        const auto board = TallBoard::Read(shape, counts, codes, heights);
        EXPECT_EQ(board ? board->Codes() : Numbers(), cells) << what;
    }
}

TEST(TallBoard, TellsPlacesWaysEntriesAndWhereSymbolsFall) {
    const Numbers codes = {50, 0, 0, 11, 22, 0, 31, 41, 51, 62, 71, 0};
    const TallBoard board = *TallBoard::Read(kUnderTopReel, Numbers{1, 2, 3, 2}, codes);
    EXPECT_EQ(Each(board.Column(2), &TallSymbol::foot), (Numbers{0, 2}));
    EXPECT_EQ(Each(board.Column(2), &TallSymbol::cell), (Numbers{10, 9}));
    EXPECT_EQ(board.At(1)->height, 2);
    for (const int cell : {-1, 0, 3, 8, 12}) EXPECT_FALSE(board.At(cell)) << cell;
    EXPECT_EQ(board.Ways(), 2 * 4 * 2);
    EXPECT_EQ(board.ToCells(codes), board.Codes());
    EXPECT_EQ(board.ToEntries(board.Codes(), 0), codes);

    const TallBoard next = *TallBoard::Read(kUnderTopReel, Numbers{1, 3, 2, 2},
                                            Numbers{80, 0, 0, 11, 81, 91, 41, 82, 0, 62, 71, 0});
    const auto goes = [](int cell) { return cell == 1 || cell == 4 || cell == 5 || cell == 7; };
    EXPECT_EQ(board.FallMapTo(next, goes), (Numbers{-1, -1, 3, -1, -1, -1, 6, -1, -1, 9, 10, -1}));
}

TEST(TallBoard, WideSymbolTakesTwoCellsOfTheTopReel) {
    constexpr TallBoardShape kShape = {
        .rows = 7, .tallest = 0, .top = {.cells = 4, .firstEntry = 1, .wideCode = 12}};
    const struct {
        Numbers told, codes, feet;
    } cases[] = {
        {{2, 3, 4, 5}, {2, 3, 4, 5}, {0, 1, 2, 3}},   {{12, 12, 5, 7}, {12, 5, 7}, {0, 2, 3}},
        {{5, 12, 12, 7}, {5, 12, 7}, {0, 1, 3}},      {{12, 3, 4, 5}, {12, 3, 4, 5}, {-1, 1, 2, 3}},
        {{3, 4, 5, 12}, {3, 4, 5, 12}, {0, 1, 2, 3}}, {{12, 3, 12, 12}, {12, 3, 12}, {-1, 1, 2}},
    };
    for (const auto& [told, codes, feet] : cases) {
        Numbers entries(kShape.Entries());
        std::ranges::copy(told, entries.begin() + 1);
        const TallBoard board = *TallBoard::Read(kShape, Numbers(7), entries);
        EXPECT_EQ(Each(board.TopReel(), &TallSymbol::code), codes);
        EXPECT_EQ(Each(board.TopReel(), &TallSymbol::foot), feet);
        for (int place = 0; place < 4; ++place) EXPECT_EQ(board.At(8 * (place + 1))->code, told[place]);
    }
}

}  // namespace
}  // namespace SLOTCOMMON_NS
