#include "tests/slots/themes/qilin/QilinCase.h"

#include "framework/FormatText.h"
#include "slots/themes/qilin/Qilin_PopUps.h"
#include "tests/slots/families/tall/TallRounds.h"

namespace SLOTCOMMON_NS {

QilinGridInfo QilinGrid(const std::vector<std::vector<int>>& columns) {
    QilinGridInfo grid = {};
    std::ranges::fill(grid.iIconRestult, -1);
    for (int column = 0; column < std::ssize(columns); ++column) {
        grid.iRollerLength[column] = static_cast<int>(columns[column].size());
        std::ranges::copy(columns[column], grid.iIconRestult + column * Qilin::kRows);
    }
    return grid;
}

namespace {

// The three columns on the right never win.
QilinGridInfo LeftHalf(std::vector<std::vector<int>> columns, int topRight = 810) {
    columns.insert(columns.end(), {{921, 1240}, {730, 1020, 1110}, {topRight, 710, 910, 1010, 110, 1210}});
    return QilinGrid(columns);
}

// The 2s win, and what falls in doesn't.
QilinGridInfo TwosWin(int scatter = 1110, int topRight = 810) {
    return LeftHalf({{scatter, 810, 210, 910, 210, 1010}, {1120, scatter, 230}, {scatter, 220, 1230}},
                    topRight);
}
QilinGridInfo AfterTwos(int scatter = 1110, int topRight = 810) {
    return LeftHalf({{710, 1210, scatter, 810, 910, 1010}, {721, 810, 1120, scatter}, {1020, scatter, 1230}},
                    topRight);
}

// Deals the spins of one round. Each is booked when its chain is over.
class QilinDealer {
public:
    struct Deal {
        QilinGridInfo grid;
        int64_t win = 0;  // before the multiplier
        int freeSpins = 0;
    };

    QilinDealer& Spin(const std::vector<Deal>& chain) {
        QilinGameInfoNotice& state = m_state;
        state.iGameType = state.iFreeLeft > 0;
        state.iFreeLeft -= state.iGameType;
        state.llTotalWin = 0;
        for (int index = 0; index < std::ssize(chain); ++index) {
            const Deal& deal = chain[index];
            state.show = deal.grid;
            state.iStep = index;
            state.llStepWin = deal.win * state.iMultiple;
            state.llTotalWin += state.llStepWin;
            state.iFreeLeft += deal.freeSpins;
            state.iFreeTotal += deal.freeSpins;
            if (state.iGameType == 1 && deal.win > 0) state.iMultiple += state.iMultipleStep;
            const int64_t booked = deal.win > 0 ? 0 : state.llTotalWin;
            if (state.iGameType == 1) state.llFreeWin += booked;
            m_steps.push_back(Spun(state.iGameType, state, booked).ComeBack(Base()));
        }
        return *this;
    }

    QilinBaseInfoNotice Base() const {
        QilinBaseInfoNotice base = {
            .stBase = InFreeGames(m_state.iFreeLeft, m_state.iFreeTotal, m_state.llFreeWin),
            .show = m_state.show,
            .iWinFrameMul = {1, 3},
            .iStep = m_state.iStep,
            .iMultiple = m_state.iMultiple,
            .iMultipleStep = m_state.iMultipleStep,
            .iIntroFreeGames = 5,
            .llStepWin = m_state.llStepWin,
            .llTotalWin = m_state.llTotalWin};
        base.stBase.iGameType = m_state.iGameType;
        return base;
    }

    ThemeRound Round(const std::string& name, int64_t won, bool resumes = false) const {
        return TallRound(name, m_steps, won, resumes);
    }

private:
    QilinGameInfoNotice m_state = {.iMultiple = 1, .iMultipleStep = 2};
    std::vector<ThemeStep> m_steps;
};

// In the second column a golden 3 splits into wilds, and a silver one becomes a golden 5 that wins with them.
ThemeRound QilinFrames() {
    ThemeRound round =
        QilinDealer()
            .Spin(
                {{LeftHalf({{810, 310, 910, 1010, 1110, 1210}, {321, 332, 310}, {1120, 320, 1220}}), 180},
                 {LeftHalf({{510, 810, 910, 1010, 1110, 1210}, {710, 522, 110, 110, 110}, {520, 1120, 1220}}),
                  240},
                 {LeftHalf({{710, 810, 910, 1010, 1110, 1210}, {830, 710, 110, 110}, {920, 1120, 1220}})}})
            .Round("frames", 420);
    round.steps[0] = round.steps[0].Show("frames", "A silver and a golden symbol win.", ReelsStopped(), 1);
    round.steps[1] = round.steps[1].Show(
        "frames_change", "The golden one splits into wilds; the silver one changes.", Seen("pIcon"), 0.8f);
    return round;
}

ThemeRound QilinNearWin() {
    ThemeRound round = QilinDealer().Spin({{TwosWin(-210), 120}, {AfterTwos(-210)}}).Round("near_win", 120);
    round.steps[0] =
        round.steps[0].Show("near_win", "Three scatters: the next reel slows down.", Seen("nearwin"), 0.5f);
    return round;
}

// The spin that wins them is paid at once. Their wins count once, three times and five times.
ThemeRound QilinFreeGames() {
    using Screen = Slot_BaseMainUILayer;
    ThemeRound round = QilinDealer()
                           .Spin({{TwosWin(-110, -410), 120, 2}, {AfterTwos(-110, -410)}})
                           .Spin({{TwosWin(), 120}, {AfterTwos()}})
                           .Spin({{TwosWin(1110, -110), 120}, {AfterTwos(1110, -110), 0, 1}})
                           .Spin({{TwosWin(), 120}, {AfterTwos()}})
                           .Round("free_games", 1'080, true);
    std::vector<ThemeStep>& steps = round.steps;
    steps[1] = steps[1].Show("free_games", "The values of four scatters fly to the free games.",
                             Opened(&Screen::m_pFreeGameEnter), 1.7f);
    steps[6] = steps[6].Show("free_spin", "The wheel multiplies a win by 5.", Seen("flying multiple"), 0.7f);
    steps[7] = steps[7].Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 5.5f);
    return round;
}

constexpr const char* kQilinSymbols[] = {"",     "Qilin", "Toad", "Carp", "Bowl", "Jade", "Purse",
                                         "Coin", "A",     "K",    "Q",    "J",    "10"};

// The third tip is empty: it scrolls far, and this panel does not clip.
constexpr const char* kQilinOutline = R"(
sheet qilin_frame_ui.plist
  QL_beasgame_qpbg.png 640x530 " " #201430
  QL_freegame_qpbg.png 640x530 " " #301420
  QL_freegame_xs_wz.png 150x30 "WAYS" #00000000
  QL_freegame_cs_wz.png 170x34 "FREE GAMES" #b04a20
  QL_freegame_pmd_bg1.png 480x32 " " #305070
  QL_freegame_pmd_bg2.png 480x32 " " #704090
  QL_freegame_pmd_bg3.png 480x32 " " #b03030
  QL_tc_bnt_bg2.png 240x70 " " #3c9a4e
  QL_tc_bnt_z1.png 140x40 "START" #3c9a4e
  QL_tc_bnt_z2.png 180x40 "COLLECT" #3c9a4e
  QL_tc_jrfree_wz2.png 420x40 "EACH WIN ADDS" #5a2a78
  QL_tc_js_wz_cs1.png 50x40 "IN" #5a2a78
  QL_tc_js_wz_cs2.png 220x40 "FREE GAMES" #5a2a78
font Slot_qilin_js_num.fnt 110 0123456789,x
font Slot_qilin_fg_num.fnt 70 0123456789x
font Slot_qilin_fg2_num.fnt 70 0123456789x
font Slot_qilin_fg3_num.fnt 70 0123456789
scene qilin_win_kuang_node.csb 0x0
  Panel_1 layout 452x40 at -226,-12
    qilin_kuang_label_0 text at 226,20 "Four scatters win free games"
    qilin_kuang_label_1 text at 226,20 "Silver frames turn golden"
    qilin_kuang_label_2 node
    qilin_kuang_label_3 text at 226,20 "Up to 46656 ways"
scene qilin_rule_node.csb 0x0
  bace_btn button 200x60 at 0,-290
  left_btn button 60x60 at -400,-290
  right_btn button 60x60 at 400,-290
  QL_rule_qy2_4 node
)";

std::string QilinSymbolOutline() {
    constexpr const char* kColors[] = {"c09020", "c05050", "b060b0", "408060", "6070c0", "a06030", "4a4a58"};
    std::string outline = R"(sheet qilin_symbol_ui.plist
  qilin_icon_0.png 98x80 " " #9a3ab0
  qilin_icon_sactter.png 94x30 "SCATTER" #9a3ab0
  qilin_icon_0_bj.png 98x80 " " #9a3ab0
  qilin_icon_1_1_bj.png 98x80 " " #d04050
)";
    for (int value = 1; value <= Qilin::kMultiplierScatter; ++value)
        outline += FormatText("  qilin_icon_0_%d.png 70x50 \"%s\" #9a3ab0\n", value,
                              value < 4 ? FormatText("+%d", value) : "x1");
    for (int height = 1; height <= TallCode::kTallest; ++height) {
        for (int id = 2; id <= 8; ++id)
            outline += FormatText("  qilin_icon_bj_%d_%d.png 98x%d \" \" #%s\n", id, height, 86 * height - 6,
                                  kColors[id - 2]);
        outline += FormatText("  qilin_icon_kuang_1_%d.png 104x%d \" \" #e0e8f070\n", height, 86 * height);
        outline += FormatText("  qilin_icon_kuang_2_%d.png 104x%d \" \" #ffc80090\n", height, 86 * height);
    }
    return outline;
}

std::vector<SkeletonArt> QilinSkeletons() {
    SkeletonArt scatter{"eff_spine_QL_symnol_icon8_yx"}, wild{"eff_spine_QL_symnol_icon_ql"},
        frame{"eff_spine_QL_kuang"};
    for (const char* play : {"cx", "idle", "qidai1", "qidai2", "pay", "pay_loop", "cx2", "2_idle", "shou"})
        scatter.plays.emplace_back(play, R"(98x80 "SCATTER" #9a3ab0)");
    for (const char* play : {"cx1", "idle1", "fenlie_cx_x", "idle2", "pay"})
        wild.plays.emplace_back(play, R"(98x80 "WILD" #d04050)");
    for (int height = 1; height <= TallCode::kTallest; ++height)
        for (const char* play : {"pay", "idle", "ybj_cx_d", "ybj_loop"})
            frame.plays.emplace_back(FormatText("kuang_1x%d_%s", height, play),
                                     FormatText(R"(104x%d " " #ffffff40)", 86 * height));
    const char* card = R"(900x600 "" #5a2a78)";
    return {scatter,
            wild,
            frame,
            {"eff_spine_QL_nearwin",
             {{"light", R"(104x516 " " #ffe00040)"}, {"last", R"(104x516 " " #ffe00040)"}}},
            {"eff_spine_QL_xjsk", {{"js_1dang_d", ""}}, {{"kuang", {0, 8}}, {"kuang_zi", {0, 5}}}},
            {"eff_spine_QL_freespin",
             {{"cx_down", card}, {"loop", card}},
             {{"cishu", {0, 100}}, {"xiazi", {0, -175}}, {"btn", {0, -200}}},
             {},
             "FREE GAMES"},
            {"eff_spine_QL_youwin",
             {{"cx_down", card}, {"loop", card}},
             {{"jine", {0, 60}},
              {"in", {-100, -60}},
              {"cishu", {-70, -70}},
              {"freespins", {60, -60}},
              {"btn", {0, -200}}},
             {},
             "YOU HAVE WON",
             true}};
}

}  // namespace

const ThemeEntry kQilinCase([] {
    return ThemeCase{
        .id = kSlotQilin,
        .name = "Qilin",
        .files = {{"slot_gameConfig_qilin.conf", TallRules(Qilin::kColumns, Qilin::kLastSymbol + 1)},
                  {"kylinWord.txt", NumberedTexts({}, 6)}},
        .art = {.backgrounds = {"QL_beasgame_bg.jpg", "QL_freegame_bg.jpg"},
                .sheet = "qilin_symbol_ui.plist",
                .symbols = "qilin_icon_%d.png",
                .captions = {std::begin(kQilinSymbols), std::end(kQilinSymbols)},
                .width = 80,
                .height = 50,
                .fonts = {"Slot_qilin_beishu_num.fnt"},
                .skeletons = QilinSkeletons(),
                .outline = kQilinOutline + QilinSymbolOutline()},
        .base = Greeting(QilinDealer().Base()),
        .rounds = {QilinDealer().Spin({{AfterTwos()}}).Round("loss", 0),
                   QilinDealer().Spin({{TwosWin(), 120}, {AfterTwos()}}).Round("cascade", 120, true),
                   QilinFrames(), QilinNearWin(), QilinFreeGames()}};
});

}  // namespace SLOTCOMMON_NS
