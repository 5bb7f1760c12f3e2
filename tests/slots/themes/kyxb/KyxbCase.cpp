#include "tests/slots/themes/kyxb/KyxbCase.h"

#include "framework/FormatText.h"
#include "slots/themes/kyxb/Kyxb_EffectMain.h"
#include "slots/themes/kyxb/Kyxb_GameLogic.h"
#include "slots/themes/kyxb/Kyxb_PopUps.h"
#include "tests/slots/themes/CascadeRounds.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kKyxbRules = R"([MAIN]
COL_COUNT = 6
ROW_COUNT = 5
ITEM_COUNT = 10
GRID_DISABLES = 1,0,0,0,1,1,0,0,0,0,0,0,0,0,0,0,0,0,0,0,1,0,0,0,0,1,0,0,0,1
GRID_DISABLES_FREE = 1,0,0,0,1,1,0,0,0,0,0,0,0,0,0,0,0,0,0,0,1,0,0,0,0,1,0,0,0,1
USE_WILDS = 0,0,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,2,4,8,16
ITEM_PRIZES_4 = 0,0,2,4,8,16
LINE_MODE = 1
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1,1
)";

constexpr const char* kKyxbOutline = R"(
sheet kyxb_frame_ui.plist
  XB_game_pm_bgd.png 690x570 " " #2a1a10
  XB_game_pm_fgd.png 690x570 " " #10202a
  XB_game_pm_bgmk.png 150x345 " " #2a1a10
  XB_game_pm_fgmk.png 150x345 " " #10202a
  XB_symbol_icon_bg.png 110x108 " " #ffd020
  XB_freegame_pmd_bg%d.png 1..3 620x48 " " #7a4a18
  XB_game_pmd_z1.png 560x30 "Each fall doubles the multiplier" #7a4a18
  XB_game_pmd_z2.png 700x30 "A winner in a golden frame stays, and turns wild" #7a4a18
  XB_game_pmd_z3.png 560x30 "Three scatters win free spins" #7a4a18
  XB_game_pmd_z4.png 560x30 "Free spins begin with x8" #7a4a18
sheet kyxb_btn_ui.plist
  XB_tc_fg2.png 420x46 "FREE SPINS" #b04a20
  XB_tc_fg.png 420x46 "COINS WON IN THE" #b04a20
  XB_mfg.png 420x46 "MORE FREE SPINS" #b04a20
  XB_tc_bnt.png 240x70 " " #3c9a4e
  XB_zj_start.png 140x40 "START" #3c9a4e
  XB_zj_collect.png 180x40 "COLLECT" #3c9a4e
sheet kyxb_rule_ui.plist
  XB_rules_dk.png 1000x560 " " #2a1a10
  XB_rules_bt.png 240x46 "RULES" #b04a20
  XB_rule_qy1.png 16x16 " " #707070
  XB_rule_qy2.png 16x16 " " #ffd020
  XB_rule_bnt_bg.png 70x60 "<" #a87828
  XB_rules_fh.png 120x36 "BACK" #3c9a4e
scene kyxb_rule.csb 0x0
  Panel_1 node
    Text text "Equal symbols from the left win, and go"
  Panel_2 node
    Text text "Each fall doubles the multiplier"
  Panel_3 node
    Text text "Three scatters win free spins"
skeleton eff_spine_XB_nj
  slot Sheriff 150x340
  play idle 2
sheet kyxb_game_word_ui.plist
)";

std::string BadgeOutline() {
    std::string outline;
    for (int multiple = 1; multiple <= Kyxb::kHighestMultiple; multiple *= 2)
        for (const char* look : {R"(x%d.png 100x50 "x%d" #504030)", R"(x%d_xz.png 116x56 "x%d" #e0a020)",
                                 R"(X%d_fd.png 170x90 "x%d" #e0a020)"})
            outline += "  " + FormatText(look, multiple, multiple) + "\n";
    return outline;
}

SkeletonArt CounterArt() {
    SkeletonArt counter{.name = "eff_spine_XB_FGspin", .slots = {{"shuzi", {0, 40}}}};
    for (const char* play : {"cx", "idle", "zj_d"})
        counter.plays.emplace_back(play, R"(130x30 "spins left" #504030)");
    return counter;
}

std::string KyxbResult(const CascadeState& state) {
    KyxbGameInfo result{.iGameType = state.gameType,
                        .iFreeTotal = state.freeTotal,
                        .iFreeLeft = state.freeLeft,
                        .llFreeWin = state.freeWin,
                        .iEliminateNum = state.index,
                        .llEliminateWin = state.win,
                        .llTotalWin = state.spinWin,
                        .llMaxWin = state.maxWin,
                        .llShowWin = state.win / state.multiple};
    std::ranges::copy(state.grid, result.iResult);
    return RoomMessage(kSlotGameInfo, result);
}

// Three scatters of a paid spin are always announced.
std::string KyxbGreeting(const CascadeState& state) {
    KyxbBaseInfo base{.stBase = state.Bets(),
                      .iWinFrameMul = {0, 5},
                      .iScatterExpect = {1, 1, 1, 0},
                      .iEliminateNum = state.index,
                      .llEliminateWin = state.win,
                      .llTotalWin = state.spinWin,
                      .iMaxWinMul = CascadeGame::kMaxMultiple};
    std::ranges::copy(state.grid, base.iLastResult);
    return Greeting(base);
}

// The first three columns; the others never change. Cells that no reel shows have a scatter.
std::vector<int> KyxbGrid(std::vector<int> cells) {
    cells.insert(cells.end(), {60, 70, 90, 20, 51, /**/ 0, 80, 50, 60, 90, /**/ 0, 20, 70, 40, 0});
    return cells;
}

CascadeGame KyxbGame() {
    return {.grids = {KyxbGrid({0, 40, 30, 60, 0, /**/ 0, 80, 90, 31, 20, /**/ 50, 20, 30, 80, 70}),
                      KyxbGrid({0, 90, 40, 60, 0, /**/ 0, 80, 90, 10, 20, /**/ 40, 50, 20, 80, 70}),
                      KyxbGrid({0, 70, 90, 60, 0, /**/ 0, 50, 80, 90, 20, /**/ 30, 50, 20, 80, 70})},
            .newCells = {1, 6, 10},
            .idleCell = 28,
            .multipleOf = [](bool isFree, int index, int) { return (isFree ? 8 : 1) << index; },
            .result = KyxbResult,
            .greeting = KyxbGreeting,
            .chainLine = "After the fall the wild wins, and the multiplier has doubled.",
            .freeGameLine = "Three scatters have fallen, and win free spins.",
            .chainSight = ReelsStopped(),
            .chainSeconds = 0.5f};
}

}  // namespace

const ThemeEntry kKyxbCase([] {
    return ThemeCase{
        .id = kSlotKyxb,
        .name = "Kyxb",
        .files = {{"slot_gameConfig_west.conf", kKyxbRules}, {"westWord.txt", NumberedTexts({}, 7)}},
        .art = {.backgrounds = {"XB_beasgame_bg.jpg", "XB_freegame_bg.jpg"},
                .sheet = "kyxb_symbol_ui.plist",
                .symbols = "XB_symbol_icon%d.png",
                .captions = {"SCATTER", "WILD", "Star", "Gun", "Hat", "Flask", "A", "K", "Q", "J"},
                .width = 98,
                .height = 96,
                .fonts = {"game_num.fnt"},
                .popUps = {make<Kyxb_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style(),
                           make<Kyxb_EffectAddFreeGame>(nullptr, 0)->Style(),
                           make<Kyxb_EffectFreeGameEnter>(nullptr)->Style()},
                .symbolLooks = Kyxb_EffectMain::Style().symbols,
                .skeletons = {CounterArt()},
                .outline =
                    kKyxbOutline + BadgeOutline() + GoldFrameOutline("eff_spine_XB_symbol_frame", 110, 108)},
        .base = KyxbGreeting({}),
        .rounds = CascadeRounds(KyxbGame())};
});

}  // namespace SLOTCOMMON_NS
