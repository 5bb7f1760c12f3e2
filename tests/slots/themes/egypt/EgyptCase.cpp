#include "tests/slots/themes/egypt/EgyptCase.h"

#include "framework/FormatText.h"
#include "slots/themes/egypt/Egypt_AniFreeGameSymbol.h"
#include "slots/themes/egypt/Egypt_MainUILayer.h"
#include "slots/themes/egypt/Egypt_PopUps.h"
#include "tests/slots/themes/LineGames.h"

namespace SLOTCOMMON_NS {

namespace {

// The rows are the lines: the middle one, the top one, the lowest. A prize counts 30 times on a line, and 300
// times for a collected symbol.
constexpr const char* kEgyptRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 3
ITEM_COUNT = 11
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,1,10,20,50
ITEM_PRIZES_4 = 0,1,1,1,2
LINE_MODE = 2
RULE_COUNT = 3
LINE_RULES_0 = 1,4,7,10,13
LINE_RULES_1 = 0,3,6,9,12
LINE_RULES_2 = 2,5,8,11,14
SCATTER_MODE = 1
SCATTER_ID = 1
SCATTER_COLS = 1,1,1,1,1
)";

constexpr const char* kEgyptOutline = R"(
picture VK_slot_aj_pm.png 840x540 " " #1c1430
skeleton slot_transition_Eff_aj
  play transition 1.0, event change at 0.5
sheet egypt_frame_ui.plist
  slot_aj_line1.png 800x6 " " #ffe000
  slot_aj_linebj.png 170x50 " " #402010
  slot_aj_fg_k.png 830x190 " " #6a4a18
  slot_aj_jrfg_wz.png 400x50 "FREE GAMES" #5a2a78
  slot_aj_jrfg_wz1.png 400x50 "MORE FREE GAMES" #5a2a78
  slot_aj_js_wz2.png 400x50 "FREE GAMES ARE OVER" #5a2a78
  slot_aj_js_bt.png 600x50 "COINS WON AND GAMES PLAYED" #5a2a78
  slot_aj_btn.png 240x70 " " #3c9a4e
  slot_aj_btn_wz1.png 140x40 "START" #3c9a4e
  slot_aj_btn_wz2.png 180x40 "COLLECT" #3c9a4e
scene egypt_rule_node.csb 0x0
  PageView_1 pages 900x400 at -450,-200
    Panel_1 layout 900x400
    Panel_2 layout 900x400
    Panel_3 layout 900x400
sheet egypt_rule_ui.plist
  slot_aj_gz_fbt%d.png 1..2 400x50 "Rules %d" #2a1c44
  slot_aj_gz_yq2.png 20x20 " " #ffe000
  slot_aj_gz_btn2.png 80x70 "<" #3c9a4e
  slot_aj_gz_btn.png 240x70 "BACK" #3c9a4e
)";

ThemeArt EgyptArt() {
    ThemeArt art{
        .backgrounds = {"VK_slot_aj_beasbg.jpg", "VK_slot_aj_freebg.jpg", "VK_slot_aj_lod.jpg"},
        .sheet = "egypt_symbol_ui.plist",
        .symbols = "slot_aj_symbol_%d.png",
        .captions = {"", "SCATTER", "Pharaoh", "Jackal", "Falcon", "Scarab", "A", "K", "Q", "J", "10"},
        .width = 150,
        .height = 140,
        .fonts = {"slot_aj_line_num.fnt"},
        .popUps = {make<Egypt_EffectFreeGameEnter>(nullptr)->Style(),
                   make<Egypt_EffectAddFreeGame>(nullptr, 0)->Style(),
                   make<Egypt_EffectFreeGameWin>(nullptr, 0, 0)->Style()},
        .symbolLooks = {{.symbol = Egypt::kScatter,
                         .skeleton = "slot_symbol1_Eff_aj",
                         .land = {"appear", "idle"},
                         .win = {"trigger"},
                         .wish = {.loop = "nearwin"}}},
        .skeletons = {{"slot_nearwin_Eff_aj",
                       {{"frame", R"(160x148 " " #ffe00050)"},
                        {"scatter", ""},
                        {"column", R"(160x450 " " #ffe00050)"}}},
                      {"slot_symbol_b_Eff_aj", {{"expand", ""}}}},
        .outline = kEgyptOutline};
    art.outline += "sheet egypt_symbol_ui.plist\n";
    for (int symbol = Egypt::kFirstSymbol; symbol < std::ssize(art.captions); ++symbol) {
        const auto picture = [&](int width, int height, const char* color) {
            return FormatText(R"(%dx%d "%s" #%s)", width, height, art.captions[symbol], color);
        };
        art.outline += FormatText("  slot_aj_symbol_j_%d.png %s\n  slot_aj_symbol_j_%d_2.png %s\n", symbol,
                                  picture(150, 140, "d09a10"), symbol, picture(150, 140, "303038"));
        if (symbol != 3 && symbol != 4) continue;  // these win
        SkeletonArt& skeleton =
            art.skeletons.emplace_back(SkeletonArt{FormatText("slot_symbol%d_Eff_aj", symbol)});
        for (int index = 0; index <= 14; ++index)
            skeleton.plays.push_back(
                {FormatText("number%d", index), index % 14 ? "" : picture(150, 140, "d09a10")});
        for (const int reels : {1, 5})
            for (const char* name : {"merge", "win"})
                skeleton.plays.push_back(
                    {FormatText("%s_3x%d", name, reels), picture(164 * reels - 10, 440, "d09a10")});
    }
    return art;
}

// Column by column.
using EgyptGrid = std::array<int, Egypt::kCells>;
constexpr EgyptGrid kNothing = {2, 5, 8, 6, 9, 7, 10, 7, 6, 5, 8, 9, 7, 10, 6};
constexpr EgyptGrid kOneLine = {6, 3, 8, 5, 3, 7, 10, 3, 6, 5, 8, 9, 7, 10, 6};
constexpr EgyptGrid kScatters = {1, 5, 8, 6, 9, 7, 10, 1, 6, 5, 8, 9, 7, 10, 1};
// Symbol 3 on two reels, and symbol 4 on all.
constexpr EgyptGrid kTwoSymbols = {4, 3, 8, 6, 4, 7, 3, 7, 4, 4, 8, 9, 7, 4, 6};

// Symbols are collected from 3 on.
Egypt::Collected Collected(int count) {
    Egypt::Collected flags{};
    std::fill_n(flags.begin() + 1, count, 1);
    return flags;
}

EgyptBaseInfo EgyptBase(const BaseInfoBase& bets = UsualBets(), int collected = 0) {
    return {
        .stBase = bets, .iMaxWinMultiple = 20, .iFreeGamesPerAward = 2, .iCollected = Collected(collected)};
}

EgyptGameInfo EgyptResult(const EgyptGrid& grid, int64_t win = 0, int collected = 0) {
    EgyptGameInfo result{.iNewIndex = -1, .llWinMoney = win, .iCollected = Collected(collected)};
    std::ranges::copy(grid, result.iIcons);
    return result;
}

EgyptGameInfo Collecting(int count, const EgyptGrid& grid) {
    EgyptGameInfo result = EgyptResult(grid, 0, count);
    result.iNewIndex = count;
    return result;
}

std::vector<ThemeRound> EgyptRounds() {
    using Screen = Slot_BaseMainUILayer;
    EgyptGameInfo preheated = EgyptResult(kOneLine, 300);
    preheated.iPreheat = 1;
    // The line would win 300, and symbol 3 another 3,000.
    EgyptGameInfo highest = InFreeSpin(EgyptResult(kOneLine, 3'300, 1), 1, 2, 3'000);
    highest.llMaxWin = 3'000;
    EgyptGameInfo winningTrigger = Awarding(2, Collecting(1, kOneLine));
    winningTrigger.llWinMoney = winningTrigger.llFreeWin = 300;
    return {
        {"loss", {Paid(EgyptResult(kNothing))}},
        {"line win",
         {Paid(EgyptResult(kOneLine, 300), 300).Show("win", "Three jackals win.", Seen("line_coins"), 0.3f)},
         BarShows(300)},
        {"preheat", {Paid(preheated, 300)}},
        {"free games",
         {Paid(Awarding(2, Collecting(1, kScatters)))
              .ComeBack(EgyptBase(InFreeGames(2, 2, 0), 1))
              .Show("free_games", "Three scatters win free games.", Opened(&Screen::m_pFreeGameEnter))
              .Show("choice", "The light has chosen the symbol that expands.", Seen("pAniLight"), 3.3f),
          Free(InFreeSpin(Collecting(2, kScatters), 3, 4, 0)),
          Free(InFreeSpin(EgyptResult(kTwoSymbols, 900, 2), 2, 4, 900), 900)
              .ComeBack(EgyptBase(InFreeGames(2, 4, 900), 2))
              .Show("expanding", "A collected symbol fills its two reels.", Seen("line_coins"), 1),
          Free(InFreeSpin(EgyptResult(kNothing, 0, 2), 1, 4, 900)),
          Free(InFreeSpin(EgyptResult(kNothing, 0, 2), 0, 4, 900))
              .Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 8.5f)},
         BarShows(900)},
        {"bought games, and more without scatters",
         {Paid(winningTrigger, 300), Free(InFreeSpin(Collecting(2, kNothing), 2, 3, 300)),
          Free(InFreeSpin(EgyptResult(kNothing, 0, 2), 1, 3, 300)),
          Free(InFreeSpin(EgyptResult(kNothing, 0, 2), 0, 3, 300))},
         BarShows(300)},
        {"maximum win", {Paid(Awarding(2, Collecting(1, kScatters))), Free(highest, 3'000)}, BarShows(3'000)},
    };
}

}  // namespace

const ThemeEntry kEgyptCase([] {
    return ThemeCase{.id = kSlotEgypt,
                     .name = "Egypt",
                     .files = {{"egypt_game_config.conf", kEgyptRules}, {"lanterns47Word.txt", ""}},
                     .art = EgyptArt(),
                     .base = Greeting(EgyptBase()),
                     .rounds = EgyptRounds()};
});

}  // namespace SLOTCOMMON_NS
