/*
 * Makes rules, rounds and art for themes with tiles on five columns and five or six rows. In a
 * grid a tile is its symbol times ten, plus 1 if it is golden, and cells are counted down one
 * column after the other. TileRounds hands such grids to CascadeRounds and then adjusts the list
 * it gets back. TileArt, TileTips and TilePages write outline lines whose indentation decides what
 * they belong to, so the caller has to join them in a fitting order.
 */
#include "tests/slots/themes/mahjong/TileGame.h"

#include "framework/FormatText.h"

namespace SLOTCOMMON_NS {

namespace {

// The index is the symbol, 0 being the scatter of SCATTER_ID and 1 the wild. There are eleven, as
// many as ITEM_COUNT says.
constexpr const char* kFaces[] = {"HU", "WILD", "Fa", "Zhong", "Bai", "8", "5o", "5I", "2o", "2I", "3o"};
constexpr const char* kTips[] = {"Each fall raises the multiplier", "Golden tiles that win turn wild",
                                 "Three HU win free spins", "Free spins double all multipliers"};

// The first three columns of five; the others never change.
std::vector<int> TileGrid(int rows, std::vector<int> cells) {
    // Appends columns 3 and 4, so the caller's cells must be exactly 15, five for each of the
    // first three columns.
    cells.insert(cells.end(), {30, 70, 90, 21, 50, /**/ 80, 20, 70, 40, 60});
    // With six rows each column gets symbol 10 at its foot. The places 25, 20, 15, 10 and 5 are
    // filled from the back, because an insertion further forward would shift those still to come.
    for (int column = 5; rows == 6 && column > 0; --column) cells.insert(cells.begin() + 5 * column, 100);
    return cells;
}

}  // namespace

std::string TileRules(int rows) {
    std::string disabled;
    // The top cell of each column is disabled; with six rows so are the bottom cells of the first
    // and last column, 5 and 29. Five rows give 1,0,0,0,0 five times over.
    for (int cell = 0; cell < 5 * rows; ++cell)
        disabled += FormatText("%s%d", cell ? "," : "",
                               int{cell % rows == 0 || (rows == 6 && (cell == 5 || cell == 29))});
    return FormatText(R"([MAIN]
COL_COUNT = 5
ROW_COUNT = %d
ITEM_COUNT = 11
GRID_DISABLES = %s
GRID_DISABLES_FREE = %s
USE_WILDS = 0,0,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,2,4,8
ITEM_PRIZES_4 = 0,0,2,5,25
LINE_MODE = 1
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
)",
                      rows, disabled, disabled);
}

// The result and greeting functions come from the theme, so the same grids can serve themes with
// different messages.
std::vector<ThemeRound> TileRounds(int rows, std::string (*result)(const CascadeState&),
                                   std::string (*greeting)(const CascadeState&)) {
    // In the first grid 30, 31 and 30 win in the first three columns. The golden 31 turns into 10,
    // the wild, which in the second grid wins with 40 and 40 and is gone in the third. Row 0 is
    // disabled, so newCells names row 1, the uppermost that counts. The multipliers run 1, 2, 3
    // and then 5, or 2, 4, 6 and 10 in free spins.
    std::vector<ThemeRound> rounds = CascadeRounds(
        {.grids = {TileGrid(rows, {40, 50, 30, 60, 90, /**/ 50, 80, 90, 31, 20, /**/ 40, 20, 30, 80, 70}),
                   TileGrid(rows, {70, 40, 50, 60, 90, /**/ 50, 80, 90, 10, 20, /**/ 30, 40, 20, 80, 70}),
                   TileGrid(rows, {20, 70, 50, 60, 90, /**/ 60, 50, 80, 90, 20, /**/ 50, 30, 20, 80, 70})},
         .newCells = {1, rows + 1, 2 * rows + 1},
         .idleCell = 4 * rows + 2,
         .multipleOf = [](bool isFree, int index,
                          int) { return (isFree ? 2 : 1) * (index < 3 ? index + 1 : 5); },
         .result = result,
         .greeting = greeting,
         .chainLine = "After the fall the wild has won at the second multiplier, and goes.",
         .freeGameLine = "Three scatters have fallen, and win free spins.",
         .chainSight = ReelsStopped(),
         .chainSeconds = 0.1f});
    // Comes before the search below, since erasing moves the elements and a reference taken
    // earlier could end up at another round.
    std::erase_if(rounds, [](const ThemeRound& round) { return round.name.starts_with("highest win"); });
    // Relies on a round named near win with at least one step; without it find would return the
    // end, which must not be dereferenced.
    ThemeStep& nearWin = std::ranges::find(rounds, "near win", &ThemeRound::name)->steps[0];
    nearWin =
        nearWin.Show("near_win", "Two scatters have landed: the next reel slows down.", Seen("nearwin"));
    return rounds;
}

ThemeArt TileArt(int game, const std::string& sheet, int width, int height,
                 const std::string& plainMultipliers) {
    // Each pattern must hold exactly one %d, which takes the game's number.
    const auto named = [game](const char* pattern) { return FormatText(pattern, game); };
    const std::string tiles = named("mj%d_symbol_");
    const auto tile = [&](const char* caption, const char* color) {
        return FormatText(R"(%dx%d "%s" #%s)", width, height, caption, color);
    };
    // The outline opens the sheet that the entries of add go into, and to which indented lines
    // appended by the caller still belong.
    ThemeArt art{.backgrounds = {named("solts_mj%d_bg_blue.jpg"), named("solts_mj%d_bg_red.jpg")},
                 .sheet = sheet,
                 .fonts = {named("slots_mj%d_tips_num.fnt")},
                 .outline = "sheet " + sheet + "\n"};
    const auto add = [&](const std::string& name, const std::string& look) {
        art.outline += "  " + name + " " + look + "\n";
    };
    // Both endings get the same pictures; only the names differ.
    for (const char* ending : {".png", "_mh.png"}) {
        add(tiles + "0" + ending, tile("HU", "b02828"));
        add(tiles + "1" + ending, tile("WILD", "c08010"));
        // Starts at 2, as HU and WILD have pictures of full tile size above. These faces keep
        // 70x56 whatever the tile measures, while bg_b and bg_h take its whole size.
        for (int symbol = 2; symbol < std::ssize(kFaces); ++symbol)
            add(tiles + std::to_string(symbol) + ending, FormatText(R"(70x56 "%s")", kFaces[symbol]));
        add(tiles + "bg_b" + ending, tile(" ", "f0f0e0"));
        add(tiles + "bg_h" + ending, tile(" ", "ffd020"));
    }
    // The multipliers that TileRounds can give: 1, 2, 3 and 5, and doubled 2, 4, 6 and 10. Each
    // gets one picture whose name ends in a, and one named by the caller's pattern.
    for (const int value : {1, 2, 3, 4, 5, 6, 10}) {
        add(FormatText("slots_mj%d_top_%da.png", game, value), FormatText(R"(70x40 "x%d" #e0a020)", value));
        add(FormatText(plainMultipliers, value), FormatText(R"(70x40 "x%d" #504030)", value));
    }

    SkeletonArt symbols{.name = named("eff_spine_mj%d_symbol"), .slots = {{"pai", {}}}};
    for (const char* play : {"scatter_cx", "scatter_loop", "scatter_nh_cx", "scatter_nh_dd", "scatter_zj"})
        symbols.plays.emplace_back(play, tile("HU", "e03030"));
    for (const char* play : {"wild_loop", "wild_xc", "j_to_wild_d"})
        symbols.plays.emplace_back(play, tile("WILD", "e09010"));
    symbols.plays.emplace_back("sy_zj", tile(" ", "ffe00060"));
    SkeletonArt counter{.name = named("eff_spine_mj%d_bck"), .slots = {{"shuzi", {0, 50}}}};
    for (const char* play : {"cx", "cx_d", "idle", "zj_d"})
        counter.plays.emplace_back(play, R"(130x30 "spins left" #504030)");
    // Game 1 shows the column in long_cx and the dragon in long_loop; another game has the dragon
    // in both. The dragon is 50 wider than a column.
    const std::string column = FormatText(R"(%dx560 " " #ffe00040)", width);
    const std::string dragon = FormatText(R"(%dx420 "DRAGON" #e04010a0)", width + 50);
    art.skeletons = {symbols,
                     counter,
                     {named("eff_spine_mj%d_nearwin"),
                      {{"long_cx", game == 1 ? column : dragon}, {"long_loop", dragon}, {"frame", column}}}};
    return art;
}

std::string TileTips(int game) {
    // How far a tip that slides by reaches to each side; it's told at both ends.
    constexpr int kReaches[][std::size(kTips)] = {{0, 451, 439, 384}, {529, 0, 0, 470}};
    std::string lines;
    for (int tip = 0; tip < std::ssize(kTips); ++tip) {
        lines += FormatText("    slots_mj%d_tips_%d node at 259,23\n", game, tip + 1);
        // The table has rows for games 1 and 2 only, so another number would read outside it.
        const int reach = kReaches[game - 1][tip];
        // A reach of 0 marks a tip that stands still and needs a single text.
        if (reach == 0) {
            lines += FormatText("      told text \"%s\"\n", kTips[tip]);
            continue;
        }
        // The first text is anchored at its left edge, the last at its right. A reach of 451 puts
        // them at 451 / 6 - 451 = -376, the division dropping the remainder, and at 451 - 10 =
        // 441.
        lines += FormatText("      first text at %d,0 anchor 0,0.5 \"%s\"\n", reach / 6 - reach, kTips[tip]);
        lines += FormatText("      last text at %d,0 anchor 1,0.5 \"%s\"\n", reach - 10, kTips[tip]);
    }
    return lines;
}

std::string TilePages(int pages, int lastSymbol, const Vec2& place) {
    std::string lines =
        FormatText("  PageView_1 pages 900x400 at %d,%d horizontal\n    Panel_1 layout 900x400\n",
                   int(place.x), int(place.y));
    // Labels start at symbol 2, leaving out scatter and wild. They stand 95 apart, so symbols 2 to
    // 9 run from 70 to 735 within the page's width of 900.
    for (int symbol = 2; symbol <= lastSymbol; ++symbol)
        lines += FormatText("      winlabel_%d text at %d,200 \"0\"\n", symbol, 95 * symbol - 120);
    // Page 1 is already written above with the labels, so this adds the remaining pages, which
    // stay empty.
    for (int page = 2; page <= pages; ++page) lines += FormatText("    Panel_%d layout 900x400\n", page);
    return lines;
}

}  // namespace SLOTCOMMON_NS
