#include "tests/slots/themes/thor/ThorCase.h"

#include "framework/FormatText.h"
#include "slots/themes/thor/Thor_GameLogic.h"
#include "slots/themes/thor/Thor_PopUps.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

namespace {

std::string ThorRules() {
    std::string disabled = "1";
    for (int cell = 1; cell < 48; ++cell) disabled += cell == 40 ? ",1" : ",0";
    return FormatText(R"([MAIN]
COL_COUNT = 6
ROW_COUNT = 8
ITEM_COUNT = 13
GRID_DISABLES = %s
GRID_DISABLES_FREE = %s
USE_WILDS = 0,0,1,1,1,1,1,1,1,1,1,1,0
BASE_NUMS = 3,3,2,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_2 = 0,1,2,5,10,25
ITEM_PRIZES_3 = 0,0,2,4,8,16
ITEM_PRIZES_4 = 0,0,2,4,8,16
LINE_MODE = 1
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1,1
)",
                      disabled, disabled);
}

// --- art

constexpr const char* kThorOutline = R"(
sheet thor_frame_ui.plist
  basegame_jitai.png 910x470 " " #1a2030
  freegame_jitai.png 910x470 " " #30161a
  basegame_ways.png 210x80 " " #1a2030
  basegame_ways02.png 76x30 "ways" #1a2030
  freegame_multiplier.png 150x40 "multiplier" #30161a
  thor_1_1.png 140x100 "WILD" #c08010
  thor_12_1.png 288x100 "HAMMER" #607080
  thor_13.png 140x416 " " #c08010
  thor_13_wilds.png 120x40 "WILDS" #c08010
  thor_0_1.png 140x105 " " #b02828
  slot_thor_mf_z.png 260x46 "FREE SPINS" #b04a20
  slot_thor_mmf_z.png 260x46 "MORE FREE SPINS" #b04a20
  slot_thor_js_win_z.png 420x46 "COINS WON" #b04a20
  slot_thor_js_z1.png 60x46 "IN" #b04a20
  slot_thor_btn_bg.png 240x70 " " #3c9a4e
  slot_thor_btn_z2.png 140x40 "START" #3c9a4e
  slot_thor_btn_z1.png 180x40 "COLLECT" #3c9a4e
sheet thor_zhuanpan_ui.plist
  basegame2_zp_02.png 360x360 "" #806030 ring
  basegame2_zp_03.png 50x50 " " #30c050
  basegame2_zp_01.png 8x330 " " #ffffff60
  basegame2_wzsm.png 900x36 "Green climbs a level; anything else loses the free spins" #1a2030
  basegame2_BT_collect02.png 280x140 " " #3c9a4e
  basegame2_BT_collect01.png 280x140 " " #707070
  basegame2_BT_wz01.png 180x40 "COLLECT" #3c9a4e
  basegame2_BT_z02.png 110x60 "TURN" #b04a20
  basegame2_dp_WZ_fg.png 150x30 "level" #504030
  basegame2_dp_WZ_sf.png 150x30 "next level" #504030
  basegame2_dp_3.png 220x110 " " #00000090
sheet thor_rule_ui.plist
  rule_title_0%d.png 1..4 300x46
  rule_BT_wz_back.png 120x36 "BACK" #3c9a4e
scene thor_rule_node.csb 0x0
  button_back button 200x60 at 0,-300
  button_left button 70x60 at -300,-300
  button_right button 70x60 at 300,-300
  rule_dian_dangqian node
  rule_title_label sprite at 0,260
  PageView_1 pages 900x400 at -450,-200 horizontal
    Panel_1 layout 900x400
)";

std::string SymbolOutline() {
    constexpr const char* kNames[] = {"Thor", "Loki", "Odin", "Raven", "A", "K", "Q", "J", "10", "9"};
    constexpr const char* kColors[] = {"2860b0", "7a2a90", "287890", "4a4a58", "805030"};
    std::string outline = "sheet thor_symbol_ui.plist\n";
    for (int rows = Thor::kLeastSymbols; rows <= Thor::kMostSymbols; ++rows) {
        const int height = 420 / rows - 4;
        for (int index = 0; index < std::ssize(kNames); ++index)
            for (const char* ending : {"", "_2"})
                outline += FormatText("  thor_%d_%d%s.png 140x%d \"%s\" #%s\n", index + 2, rows, ending,
                                      height, kNames[index], kColors[std::min(index, 4)]);
        outline += FormatText("  thor_0_%d.png 146x%d \" \" #b02828\n", rows, height + 12);
        outline += FormatText("  thor_13_%d.png 60x60 \"%d\" #c08010\n", rows, rows);
    }
    for (int index = 0; index < 5; ++index)
        outline +=
            FormatText("  thor_scatter_%d.png 70x70 \"%s\" #b02828\n", index, std::string(1, "THOR4"[index]));
    for (int level = 1; level <= Thor::kTopLevel; ++level)
        outline += FormatText("  basegame2_Nub0%d.png 50x44 \"%d\" #504030\n", level, level);
    return outline;
}

std::string RestOfTheRules() {
    std::string outline;
    for (int symbol = 2; symbol <= Thor::kLastPaying; ++symbol)
        outline += FormatText("      label_%d text at %d,200 \"0\"\n", symbol, 88 * symbol - 120);
    for (int page = 2; page <= 4; ++page) outline += FormatText("    Panel_%d layout 900x400\n", page);
    return outline;
}

// The hammer strikes columns of three and four.
constexpr const char* kStrikeOutline = R"(
skeleton eff_spine_thor_wild_cz_shu
  slot reel 140x416 " " #8a5c0a
  slot shuzi 1x1 at 0,-90
  slot wild 1x1 at 0,-160
  play wild_3 2, event za_1 at 0.5, event za_2 at 1, event za_end at 1.8
  play wild_4 2, event za_1 at 0.5, event za_2 at 1, event za_3 at 1.4, event za_end at 1.8
  play wild_pay 1.4, shows reel
)";

ThemeArt ThorArt() {
    constexpr const char* kCard = R"(640x480 "" #5a2a78)";
    SkeletonArt winner{"eff_spine_thor_symbol3"};
    for (int rows = Thor::kLeastSymbols; rows <= Thor::kMostSymbols; ++rows)
        winner.plays.emplace_back(FormatText("symbol%d", 8 - rows),
                                  FormatText(R"(140x%d "Loki" #d09a10)", 420 / rows - 4));
    return {.backgrounds = {"thor_basegame_bj.jpg", "thor_freegame_bj.jpg"},
            .sheet = "slot_wordUI_thor.plist",
            .fonts = {"Slot_thor_besa_num.fnt"},
            .skeletons = {winner,
                          {Thor::kCardSkeleton,
                           {{"cf_cx_d", kCard},
                            {"cf_loop", kCard},
                            {"zccf_d", kCard},
                            {"js_cx_d", kCard},
                            {"js_loop", kCard}},
                           {{"bt", {0, 170}},
                            {"jine", {0, 70}},
                            {"in", {-210, -50}},
                            {"cishu", {-120, -50}},
                            {"freegames_spin", {90, -50}},
                            {"anniu", {0, -180}}},
                           {},
                           "",
                           true},
                          {"eff_spine_thor_zp",
                           {{"dun_idle_d", R"(220x110 " " #504030)"},
                            {"dun_tishi", ""},
                            {"dun_yd_u", ""},
                            {"dun_jiesuo_u", ""},
                            {"dun_idle_u", R"(236x126 " " #ffe00050)"}},
                           {{"dun_wz", {0, 30}}, {"dun_shuzi", {0, -14}}, {"spin_zi", {}}}}},
            .outline = kThorOutline + RestOfTheRules() + SymbolOutline() + kStrikeOutline +
                       "font Slot_thor_free_num.fnt 150 0123456789,\n"
                       "font Slot_thor_free_num2.fnt 120 0123456789x\n"};
}

// --- the room

// The top reel, then the columns from the top.
using Grid = std::vector<std::vector<int>>;

const Grid kNothing = {
    {12, 7, 8, 9}, {5, 6, 7}, {8, 9, 10, 11}, {2, 8, 9}, {4, 5}, {6, 7, 8, 9, 10, 11}, {2, 3, 4, 5, 6, 7, 8}};
// The 3s win, one of them on the top reel; then the 4s, which take the hammer along.
const Grid kThrees = {{3, 12, 12, 9}, {4, 3, 7},           {8, 9, 4, 11},        {3, 8, 4},
                      {6, 5},         {6, 7, 8, 9, 10, 3}, {2, 3, 4, 5, 6, 7, 8}};
const Grid kFours = {{12, 12, 9, 5}, {6, 4, 7},           {8, 9, 4, 11},        {10, 8, 4},
                     {6, 5},         {6, 7, 8, 9, 10, 3}, {2, 3, 4, 5, 6, 7, 8}};
const Grid kAfterFours = {{9, 5, 10, 12}, {5, 6, 7},           {2, 8, 9, 11},        {11, 10, 8},
                          {6, 5},         {6, 7, 8, 9, 10, 3}, {2, 3, 4, 5, 6, 7, 8}};
const Grid kStruck = {{12, 12, 9, 5}, {6, 3, 7},           {1, 1, 1, 1},         {1, 1, 1},
                      {6, 5},         {6, 7, 8, 9, 10, 3}, {2, 3, 4, 5, 6, 7, 8}};
// A fall brings the hammer over two columns, which it strikes then.
const Grid kBeforeStrike = {{3, 12, 12, 9}, {6, 3, 7},           {8, 9, 4, 11},        {3, 8, 20},
                            {6, 5},         {6, 7, 8, 9, 10, 3}, {2, 3, 4, 5, 6, 7, 8}};

Grid WithScatters(int count) {
    Grid grid = kNothing;
    for (int scatter = 0; scatter < count; ++scatter)
        grid[1 + scatter % 6][scatter / 6] = Thor::kFirstLetter + std::min(scatter, 4);
    return grid;
}

Grid WithScattersOnTop() {
    Grid grid = kNothing;
    grid[0] = {20, 21, 8, 22};
    return grid;
}

template <class Record>
Record WithGrid(Record record, const Grid& grid) {
    std::ranges::fill(record.iResult, -1);
    for (int reel = 0; reel < std::ssize(grid); ++reel) {
        record.iColLen[reel] = static_cast<int>(grid[reel].size());
        std::ranges::copy(grid[reel], record.iResult + 7 * reel + (reel == 0));
    }
    return record;
}

// Deals the steps of one round, and books each spin when its chain is over.
class ThorDealer {
public:
    // The last grid wins nothing, and the free spins; each of the others wins 60 times the multiplier.
    ThorDealer& Spin(const std::vector<Grid>& chain, int freeSpins = 0) {
        m_last.iGameType = m_last.iFreeLeft > 0;
        m_last.iFreeLeft -= m_last.iGameType;
        m_last.llTotalWin = 0;
        if (m_last.iGameType == 1) m_last.iZhuanPanStep = Thor::kCollected;
        for (int index = 0; index < std::ssize(chain); ++index) {
            const bool isLast = index + 1 == std::ssize(chain);
            m_last.iEliminateStep = index;
            m_last.iMultiple += m_last.iGameType == 1 && index > 0;
            m_last.llStepWin = isLast ? 0 : 60 * m_last.iMultiple;
            m_last.llTotalWin += m_last.llStepWin;
            if (isLast) EndSpin(freeSpins);
            m_grid = chain[index];
            Add(Spun(m_last.iGameType, WithGrid(m_last, m_grid), isLast ? m_last.llTotalWin : 0));
        }
        return *this;
    }

    // He taps the button; the answer has no grid.
    ThorDealer& Turn(const std::string& button, int step, int freeSpins) {
        m_steps.back().taps = {button};
        m_last.iGameType = 1;
        m_last.iFreeLeft = m_last.iFreeTotal = freeSpins;
        m_last.iZhuanPanStep = step;
        Add(Free(m_last));
        return *this;
    }

    ThorDealer& Show(const std::string& name, const std::string& line, Sight sight, float seconds = 1) {
        m_steps.back() = m_steps.back().Show(name, line, std::move(sight), seconds);
        return *this;
    }

    // He may come back after any step but the last.
    ThemeRound Round(const std::string& name, int64_t shownWin, bool resumes = false) {
        for (ThemeStep& step : m_steps)
            if (!resumes || &step == &m_steps.back()) step.comeBack.clear();
        return {name, m_steps, EndsWithWin(shownWin)};
    }

private:
    void EndSpin(int freeSpins) {
        m_last.iFreeLeft += freeSpins;
        m_last.iFreeTotal += freeSpins;
        if (m_last.iGameType == 1) m_last.llFreeWin += m_last.llTotalWin;
        if (m_last.iGameType == 0 && freeSpins > 0) m_last.iZhuanPanStep = Thor::kFirstLevel;
    }

    void Add(const ThemeStep& step) {
        Thor_BaseInfo base{.stBase = InFreeGames(m_last.iFreeLeft, m_last.iFreeTotal, m_last.llFreeWin),
                           .iEliminateStep = m_last.iEliminateStep,
                           .llStepWin = m_last.llStepWin,
                           .llTotalWin = m_last.llTotalWin,
                           .iMultiple = m_last.iMultiple + (m_last.llStepWin > 0),
                           .iZhuanPanStep = m_last.iZhuanPanStep};
        base.stBase.iGameType = m_last.iFreeTotal > 0;
        m_steps.push_back(step.ComeBack(WithGrid(base, m_grid)));
    }

    Thor_GameInfo m_last{.iMultiple = 1};
    Grid m_grid;
    std::vector<ThemeStep> m_steps;
};

std::vector<ThemeRound> ThorRounds() {
    using Screen = Slot_BaseMainUILayer;
    const Grid five = WithScatters(5);
    ThemeRound lost =
        ThorDealer().Spin({five}, 1).Turn("BtnTurn", Thor::kTurnLost, 0).Round("turn lost", 0, true);
    // Behind a turntable that is resumed the reels haven't got the room's grid.
    lost.check = [check = lost.check](ThemePlayer& player) {
        if (!player.isBack) check(player);
    };
    return {ThorDealer().Spin({kNothing}).Round("loss", 0),
            ThorDealer().Spin({kThrees, kFours, kAfterFours}).Round("cascade", 120, true),
            ThorDealer().Spin({kStruck, kAfterFours}).Round("hammer", 60, true),
            ThorDealer().Spin({kBeforeStrike, kStruck, kAfterFours}).Round("hammer after a fall", 120),
            ThorDealer()
                .Spin({five}, 1)
                .Turn("BtnTurn", 2, 1)
                .Turn("BtnTurn", 3, 1)
                .Turn("BtnTurn", Thor::kTopLevel, 2)
                .Spin({kFours, kAfterFours})
                .Spin({kNothing})
                .Round("turn won", 60, true),
            lost,
            ThorDealer()
                .Spin({kFours, five}, 1)
                .Turn("BtnTurn", 2, 2)
                .Show("turntable", "Five scatters have opened the turntable, and its first turn is won.",
                      Seen("outcome"), 0.8f)
                .Turn("BtnCollect", Thor::kCollected, 2)
                .Show("free_games", "The free spins of the second level are collected.",
                      Opened(&Screen::m_pFreeGameEnter))
                .Spin({kThrees, kFours, kAfterFours})
                .Show("free_spin", "Each fall in free games raises the multiplier.", ReelsStopped(), 3)
                .Spin({kNothing})
                .Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 5)
                .Round("turn collected", 180),
            ThorDealer()
                .Spin({WithScatters(7)}, 1)
                .Spin({WithScattersOnTop()}, 1)
                .Spin({kFours, kAfterFours})
                .Round("seven scatters", 60)};
}

}  // namespace

const ThemeEntry kThorCase([] {
    std::vector<ThemeRound> rounds = ThorRounds();
    ThemeStep &win = rounds[1].steps[0], &strike = rounds[2].steps[0];
    win = win.Show("win", "Three symbols win, one of them on the top reel.", ReelsStopped(), 0.8f);
    strike = strike.Show("hammer", "The hammer has struck two reels wild.", ReelsStopped(), 3.4f);
    return ThemeCase{.id = kSlotThor,
                     .name = "Thor",
                     .files = {{"slot_gameConfig_thor.conf", ThorRules()},
                               {"thorWorld.txt", NumberedTexts({{6, "WON"}, {7, "LOST"}}, 7)}},
                     .art = ThorArt(),
                     .base = Greeting(Thor_BaseInfo{.stBase = UsualBets()}),
                     .rounds = rounds};
});

}  // namespace SLOTCOMMON_NS
