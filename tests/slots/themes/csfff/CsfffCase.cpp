#include "tests/slots/themes/csfff/CsfffCase.h"

#include "slots/themes/csfff/Csfff_GameLogic.h"
#include "slots/themes/csfff/Csfff_PopUps.h"
#include "tests/slots/themes/LineGames.h"

namespace SLOTCOMMON_NS {

namespace {

// The rows are the lines: the middle one, the top one, the lowest. A prize counts 30 times, but that of
// scatters by the price of a spin.
constexpr const char* kCsfffRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 3
ITEM_COUNT = 11
USE_WILDS = 0,0,0,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_1 = 0,0,0,0,20
ITEM_PRIZES_3 = 0,0,10,20,50
ITEM_PRIZES_4 = 0,0,5,10,20
LINE_MODE = 2
RULE_COUNT = 3
LINE_RULES_0 = 1,4,7,10,13
LINE_RULES_1 = 0,3,6,9,12
LINE_RULES_2 = 2,5,8,11,14
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
SCATTER_PRIZES = 0,0,2
)";

constexpr const char* kCsfffOutline = R"(
picture csfff_cs_bg.jpg 1280x720 "FREE GAMES" #b04a20
font csfff_qp_num.fnt 72 0123456789,
sheet csfff_frame_ui.plist
  csfff_bg_tiao.jpg 166x510 " " #1c1430
  csfff_free_tiao.jpg 166x510 " " #40141c
  csfff_line_1.png 900x8 " " #ffffff
  csfff_line_light.png 40x40 " " #ffe000
sheet csfff_rule_ui.plist
  csfff_rule_word%d.png 1..3 900x480 "Rules, page %d" #2a1c44
  csfff_rule_btn_jt.png 80x70 "<" #3c9a4e
  csfff_rule_btn_back.png 240x70 "BACK" #3c9a4e
)";

// Column by column.
constexpr Csfff::Grid kNothing = {3, 5, 8, 6, 9, 4, 10, 7, 6, 5, 8, 9, 7, 10, 4};
constexpr Csfff::Grid kOneLine = {6, 3, 8, 5, 1, 4, 10, 3, 6, 5, 8, 9, 7, 10, 4};
constexpr Csfff::Grid kLineAndScatters = {0, 3, 8, 5, 1, 4, 0, 3, 6, 0, 8, 9, 7, 10, 4};
constexpr Csfff::Grid kTwoFeatureWilds = {3, 4, 8, 2, 9, 6, 2, 7, 6, 5, 8, 9, 7, 10, 5};
constexpr Csfff::Grid kScatters = {0, 5, 8, 6, 0, 4, 10, 7, 6, 5, 8, 0, 7, 10, 4};
constexpr Csfff::Grid kTwoBats = {3, 4, 8, 2, 2, 2, 2, 2, 2, 5, 7, 9, 7, 10, 5};

Csfff::Grid Full(int symbol) {
    Csfff::Grid grid;
    grid.fill(symbol);
    return grid;
}

CsfffBaseInfo CsfffBase(const BaseInfoBase& bets = UsualBets()) { return {.stBase = bets}; }

CsfffGameInfoNotice CsfffResult(const Csfff::Grid& grid, int64_t win = 0, int plate = Csfff::kNoPlate) {
    CsfffGameInfoNotice result{.iAllPlateType = plate, .llWinMoney = win};
    std::ranges::copy(grid, result.iIcons);
    return result;
}

std::vector<ThemeRound> CsfffRounds() {
    using Screen = Slot_BaseMainUILayer;
    return {
        {"loss", {Paid(CsfffResult(kNothing))}},
        {"line win",
         {Paid(CsfffResult(kOneLine, 300), 300)
              .Show("win", "Two gods and a wild win.", Seen("line_coins"), 0.5f)},
         BarShows(300)},
        {"line and scatters", {Paid(CsfffResult(kLineAndScatters, 600), 600)}, BarShows(600)},
        {"two feature wilds",
         {Paid(CsfffResult(kTwoFeatureWilds, 450), 450)
              .Show("feature_wilds", "Two feature wilds have turned their reels wild.", Seen("line_coins"),
                    2)},
         BarShows(450)},
        {"all plate",
         {Paid(CsfffResult(Full(3), 9'000, 4), 9'000)
              .Show("all_plate", "One symbol fills the grid.", Opened(&Screen::m_pBigWin), 15.2f)},
         BarShows(9'000)},
        {"free games",
         {Paid(Awarding(2, CsfffResult(kScatters))).ComeBack(CsfffBase(InFreeGames(2, 2, 0))),
          Free(InFreeSpin(CsfffResult(kTwoBats, 450), 1, 2, 450), 450)
              .ComeBack(CsfffBase(InFreeGames(1, 2, 450)))
              .Show(
                  "bats", "In a free spin bats bring two wild reels.",
                  [](const Stage&, Screen&) { return true; }, 1),
          Free(InFreeSpin(CsfffResult(Full(Csfff::kFeatureWild), 1'800), 0, 2, 2'250), 1'800)
              .Show("free_win", "Five bats have made the free games a big win.",
                    Opened(&Screen::m_pFreeGameWin), 10.2f)},
         BarShows(2'250)},
        {"free games added, without scatters at first",
         {Paid(Awarding(1, CsfffResult(kNothing))), Free(InFreeSpin(CsfffResult(kScatters), 1, 2, 0)),
          Free(InFreeSpin(CsfffResult(kOneLine, 300), 0, 2, 300), 300)}},
    };
}

}  // namespace

const ThemeEntry kCsfffCase([] {
    return ThemeCase{
        .id = kSlotCsfff,
        .name = "Csfff",
        .files = {{"slot_god_fortune_cf.conf", kCsfffRules}, {"GODOFFORTUNE.txt", ""}},
        .art = {.backgrounds = {"csfff_bg.jpg", "csfff_free.jpg", "slot_god_fortune_lod_bj.jpg"},
                .sheet = "csfff_sprite_ui.plist",
                .symbols = "csfff_frame_icon_%d.png",
                .captions = {"SCATTER", "WILD", "FEATURE", "Red god", "Green god", "Boy", "Girl", "Drum",
                             "Jade", "Cracker", "Coin"},
                .width = 156,
                .height = 156,
                .winFrame = {.skeleton = "eff_spine_slot_csfff_lxxz", .win = {.loop = 0}},
                .skeletons = {{"eff_spine_slot_csfff_bf", {{"fly", ""}, {"wild", R"(150x90 "BAT" #a02070)"}}},
                              {"eff_spine_slot_csfff_qpj",
                               {{"appear", R"(700x110 "ALL PLATE" #c0306a)"},
                                {"loop", R"(700x110 "ALL PLATE" #c0306a)"}}}},
                .outline = kCsfffOutline},
        .base = Greeting(CsfffBase()),
        .rounds = CsfffRounds()};
});

}  // namespace SLOTCOMMON_NS
