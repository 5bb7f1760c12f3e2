#include "tests/slots/themes/storm/StormCase.h"

#include "framework/FormatText.h"
#include "slots/themes/storm/Storm_EffectMain.h"
#include "slots/themes/storm/Storm_GameLogic.h"
#include "slots/themes/storm/Storm_PopUps.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/MultiplierGrid.h"

namespace SLOTCOMMON_NS {

namespace {

using StormGrid = MultiplierGrid;
using MultiplierBoard::kScatter;
using Storm::kBall;

constexpr int64_t kStormMaxWin = 100 * 150, kGrandPool = 7000;

constexpr const char* kStormOutline = R"(
sheet storm_symbol_ui.plist
  storm_icon_2_%d_0.png 0..3 88x88 "" #209050 ring
  storm_icon_2_%d_1.png 0..3 88x88 "" #c05020 ring
sheet storm_frame_ui.plist
  storm_iconbg.png 118x480 " " #201830
  storm_iconbgf.png 118x480 " " #101838
  storm_frame_kuangb.png 366x6 " " #d0a030
  storm_frame_kuangt.png 366x6 " " #d0a030
  storm_frame_kuangl.png 6x480 " " #d0a030
  storm_frame_kuangbf.png 366x6 " " #60a0e0
  storm_frame_kuangtf.png 366x6 " " #60a0e0
  storm_frame_kuanglf.png 6x480 " " #60a0e0
  storm_frame_topinfobg.png 560x62 " " #201830
  storm_frame_topinfobgfg.png 560x62 " " #101838
sheet storm_youwin_ui.plist
  storm_fgenter_logo.png 420x46 "STORM" #b04a20
  storm_fgenter_youwin.png 420x46 "YOU HAVE WON" #b04a20
  storm_fgenter_zifgs2.png 200x46 "FREE SPINS" #b04a20
  storm_fgenter_zifgs3.png 420x46 "MORE FREE SPINS" #b04a20
  storm_fgenter_ziin.png 60x46 "IN" #b04a20
  storm_fgenter_btnstart.png 240x70 "START" #3c9a4e
  storm_fgenter_btncollect.png 240x70 "COLLECT" #3c9a4e
  storm_jpwin_zigrand.png 420x46 "GRAND" #b04a20
  storm_jpwin_zijp.png 420x46 "JACKPOT" #b04a20
sheet storm_rule_ui.plist
  storm_rule_p1l1.png 300x46 "WINS" #b04a20
  storm_rule_p2l1.png 300x46 "BALLS" #b04a20
  storm_rule_p3l1.png 300x46 "FREE SPINS" #b04a20
  storm_rule_p4l1.png 300x46 "JACKPOTS" #b04a20
font storm_frame_txt_ui.fnt 26 0123456789,
scene storm_rule_node.csb 0x0
  storm_rule_title sprite at 0,260
  storm_rule_dian_icon sprite at -60,-222
  storm_rule_left_btn button 70x60 at -300,-285
  storm_rule_right_btn button 70x60 at 300,-285
  storm_rule_close_btn button 200x60 at 0,-285
  PageView_1 pages 800x400 at -400,-200
    Page_1 layout 800x400
    Page_2 layout 800x400
    Page_3 layout 800x400
    Page_4 layout 800x400
skeleton eff_spine_XK_slot_Riro_role_R
  slot Thrower 130x300 at 470,-60
  play appear 0.5
  play idle 2
  play throw 1
picture eff_spine_XK_slot_Riro_role_R.png 132x302 "Thrower" #7a4fa3
skeleton eff_spine_XK_slot_Riro_nearwin
  slot left 6x480 at -60,14
  slot right 6x480 at 60,14
  play loop 1
picture eff_spine_XK_slot_Riro_nearwin.png 20x970 " " #ffe000
)";

std::string StormFrameOutline() {
    constexpr const char* kTips[] = {"Eight equal symbols win", "Balls multiply the win",
                                     "Four scatters win free spins", "Two to five JP win a jackpot"};
    constexpr const char* kPieces[] = {"-183,-229", "363,14", "183,-229", "-363,14", "183,257", "-183,257"};
    std::string pictures, scene = "scene storm_main_bj_node.csb 0x0\n  storm_frame_kuang_node node\n";
    for (int i = 0; i < MultiplierBoard::kColumns; ++i)
        scene += FormatText("    storm_iconbg_%d sprite at %d,14\n    storm_frame_kuang_%d sprite at %s\n", i,
                            120 * i - 300, i, kPieces[i]);
    scene += "  storm_defen_bj image 560x62 at 0,292\n    Panel_1 layout 425x40 at 68,11\n";
    for (int i = 0; i < Storm::kJackpots; ++i) {
        pictures += FormatText("picture storm_tip%d.png 330x36 \"%s\" #201830\n", i, kTips[i]);
        scene += FormatText("      tips_%d sprite at 0,19 picture storm_tip%d.png\n", i + 1, i);
    }
    for (int i = 0; i < Storm::kJackpots; ++i) {
        const char* name = Storm::kJackpotNames[i];
        pictures += FormatText("picture storm_%s.png 200x34 \"%s\" #7a4a18\n", name, name);
        scene += FormatText("  storm_%s_jp_icon layout 200x90 at -600,%d\n", name, 100 * i - 220);
        scene += FormatText("    Title sprite at 100,66 picture storm_%s.png\n", name);
    }
    return pictures + scene;
}

SkeletonArt StormCardArt() {
    SkeletonArt card{.name = "eff_spine_XK_slot_Riro_pop",
                     .slots = {{"title", {0, 180}},
                               {"text_u", {0, 130}},
                               {"sum", {0, 40}},
                               {"in", {-120, -60}},
                               {"num", {-90, -60}},
                               {"freespins", {60, -60}},
                               {"btn", {0, -180}}},
                     .hasHint = true};
    for (const char* play :
         {"trigger_appear_m", "trigger_loop_m", "settle_appear_m", "settle_loop_m", "retrigger_m"})
        card.plays.emplace_back(play, R"(640x480 "" #5a2a78)");
    return card;
}

std::vector<SkeletonArt> StormSkeletons() {
    SkeletonArt ball{"eff_spine_XK_slot_Riro_ball"}, scatter{"eff_spine_XK_slot_Riro_scatter"};
    SkeletonArt sum{
        "eff_spine_XK_slot_Riro_multipleball", {{"level1", R"(90x70 " " #209050)"}}, {{"num", {}}}};
    for (const std::string color : {"green", "blue"}) {
        ball.plays.emplace_back(color + "_4", R"(88x88 "" #209050 ring)");
        ball.plays.emplace_back(color + "_8", R"(88x88 "" #c05020 ring)");
    }
    for (const char* play : {"idle", "appear", "wish", "win"})
        scatter.plays.emplace_back(play, R"(110x88 "SCATTER" #a030c0)");
    return {StormCardArt(),
            ball,
            scatter,
            sum,
            {"eff_spine_XK_slot_Riro_jp", {{"appear", R"(110x88 "JP" #d09a10)"}}}};
}

ThemeArt StormArt() {
    const CellEffectsStyle cells = Storm_EffectMain::Style();
    return {.backgrounds = {"storm_bg.jpg", "storm_fgbg.jpg"},
            .sheet = "storm_symbol_ui.plist",
            .symbols = "storm_icon_%d.png",
            .captions = {"SCATTER", "", "", "Crown", "Cup", "Ring", "Harp", "A", "K", "Q", "J", "10", "JP"},
            .width = 110,
            .height = 88,
            .fonts = {"storm_sprite_ui1.fnt", "storm_sprite_ui2.fnt"},
            .popUps = {make<Storm_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style(),
                       make<Storm_EffectJpWin>(nullptr, 5, 0, 0)->Style()},
            .winFrame = cells.winFrame,
            .symbolLooks = cells.symbols,
            .skeletons = StormSkeletons(),
            .outline = kStormOutline + StormFrameOutline()};
}

Storm_BaseInfo StormBase(const Storm_GameInfo& left = {}) {
    Storm_BaseInfo base{.stBase = InFreeGames(left.iFreeGameLeft, left.iFreeGameTimes, left.lFreeGameWin),
                        .iEliminateStep = left.iEliminateStep,
                        .iRoundWin = left.iRoundWin,
                        .iRoundMultiple = left.iRoundMultiple,
                        .iSpinTotalWin = left.iSpinTotalWin,
                        .iFreeGameMultiple = left.iFreeGameMultiple,
                        .iGrandValue = 5000,
                        .iJpMul = {2, 5, 10, 20},
                        .iMulLadder = {2, 5, 10, 25},
                        .iMaxWinMul = 100};
    std::ranges::copy(left.iIconResult, base.iIconResult);
    std::ranges::copy(left.iIconBouns, base.iIconBouns);
    std::ranges::copy(left.iIconLevel, base.iIconLevel);
    return base;
}

// A grid that wins pays 60.
struct StormDeal {
    StormGrid grid;
    int64_t booked = 0;  // by the room, with this step
    int multiple = 0;    // of the balls that it collects
    int freeSpins = 0;
    int64_t scatterWin = 0, jackpot = 0, maxWin = 0;
    int storm = 0;
};

// The bar ends on all that the room has booked. The player may come back after the steps `cuts`.
ThemeRound StormRound(const std::string& name, const std::vector<StormDeal>& deals,
                      std::initializer_list<size_t> cuts = {}) {
    ThemeRound round{name};
    alignas(8) Storm_GameInfo info{.iGrandValue = kGrandPool};
    int64_t won = 0;
    for (const StormDeal& deal : deals) {
        ++info.iEliminateStep;
        if (info.iRoundWin == 0) {
            info.iFreeGame = info.iFreeGameLeft > 0;
            info.iFreeGameLeft -= info.iFreeGame;
            info.iSpinTotalWin = info.iEliminateStep = 0;
        }
        std::ranges::copy(deal.grid.symbols, info.iIconResult);
        std::ranges::copy(deal.grid.values, info.iIconBouns);
        std::ranges::copy(deal.grid.kinds, info.iIconLevel);
        info.iRoundWin = deal.grid.winner >= 0 ? 60 : 0;
        info.iSpinTotalWin += info.iRoundWin;
        info.iRoundMultiple = deal.multiple;
        info.iFreeGameMultiple += info.iFreeGame * deal.multiple;
        info.iAddFreeGame = deal.freeSpins;
        info.iFreeGameTimes += deal.freeSpins;
        info.iFreeGameLeft += deal.freeSpins;
        if (info.iFreeGameTimes > 0) info.lFreeGameWin += deal.booked;
        info.iScatterWin = deal.scatterWin;
        info.iJpWin = deal.jackpot;
        info.iMaxWin = deal.maxWin;
        info.iStormType = deal.storm;
        won += deal.booked;
        ThemeStep step = Spun(info.iFreeGame, info, deal.booked);
        round.steps.push_back(std::ranges::count(cuts, round.steps.size()) ? step.ComeBack(StormBase(info))
                                                                           : step);
    }
    round.check = EndsWithWin(won);
    return round;
}

ThemeRound Shown(ThemeRound round, size_t step, const std::string& name, const std::string& line, Sight sight,
                 float seconds = 1) {
    round.steps[step] = round.steps[step].Show(name, line, std::move(sight), seconds);
    return round;
}

// Two grids that win, and this end.
std::vector<StormDeal> TwoStormWins(StormDeal end, int storm = 0) {
    const StormGrid first = end.grid;
    end.grid = first.Second().Third();
    return {{.grid = first, .storm = storm}, {first.Second()}, end};
}

// The second ball falls in with the last grid.
ThemeRound TwoBalls() {
    std::vector<StormDeal> deals = TwoStormWins({StormGrid::First().With({7}, kBall, 2), 840, 7});
    deals[2].grid = deals[2].grid.With({15}, kBall, 5);
    return Shown(StormRound("two_balls", deals, {1}), 2, "two_balls",
                 "Two balls have flown up, and multiply the win together.", Seen("pMultiple"), 0.6f);
}

ThemeRound ClimbingBall() {
    const auto at = [](int value) {
        return StormGrid::First().With({7}, kBall, value, Storm::kClimbingBall);
    };
    return StormRound("climbing_ball", {{at(2)}, {at(5).Second()}, {at(10).Second().Third(), 1200, 10}}, {0});
}

// Two of the three lie in one column, with winners between and below them.
ThemeRound ScatterWish() {
    const StormGrid first = StormGrid::First().With({10, 12, 26}, kScatter);
    return Shown(StormRound("scatter_wish", TwoStormWins({first, 120}), {0}), 1, "scatter_wish",
                 "One more scatter would win free spins: the gaps are filled column by column.",
                 Seen("nearwin"), 2.5f);
}

// The spin that wins them is paid with them. Balls of 10 and 3 add up.
ThemeRound StormFreeGames() {
    using Screen = Slot_BaseMainUILayer;
    const StormGrid trigger = StormGrid::First().With({1, 7, 12, 20}, kScatter).Second();
    const auto withBall = [](int value) { return StormGrid::First().With({7}, kBall, value).Second(); };
    ThemeRound round =
        StormRound("free_games",
                   {{trigger},
                    {.grid = trigger.Third(), .booked = 510, .freeSpins = 2, .scatterWin = 450},
                    {.grid = StormGrid::Loss().With({0, 8, 27}, kScatter), .freeSpins = 1},
                    {withBall(10)},
                    {withBall(10).Third(), 600, 10},
                    {withBall(3)},
                    {withBall(3).Third(), 780, 3}},
                   {0, 1, 3, 4, 5});
    round = Shown(round, 1, "free_games", "Four scatters win free spins.", Opened(&Screen::m_pFreeGameEnter));
    round =
        Shown(round, 6, "free_multiple", "In free spins the balls add up: 3 joins the 10 of an earlier spin.",
              Seen("pMultiple"), 1.1f);
    return Shown(round, 6, "free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin));
}

// The room tells a multiple of 0.
ThemeRound GrandJackpot() {
    constexpr int64_t kGrand = 20 * 150 + kGrandPool;
    const StormGrid first = StormGrid::First().With({1, 7, 12, 20, 29}, Storm::kJackpotSymbol);
    return Shown(
        StormRound("jackpot", TwoStormWins({.grid = first, .booked = kGrand + 120, .jackpot = kGrand})), 2,
        "jackpot", "Five jackpot symbols win the grand.", Opened(&Slot_BaseMainUILayer::m_pBonusWin), 4.5f);
}

std::vector<ThemeRound> StormRounds() {
    const StormGrid first = StormGrid::First(), withBalls = first.With({1, 20}, kBall, 2);
    std::vector<StormDeal> lateStorm = TwoStormWins({first, 120});
    lateStorm[1].storm = Storm::kStormFeature;
    const StormDeal trigger = {.grid = StormGrid::Loss(), .booked = 450, .freeSpins = 3, .scatterWin = 450};
    ThemeRound highest = StormRound(
        "max_win", {{first}, {.grid = first.Second(), .booked = kStormMaxWin, .maxWin = kStormMaxWin}});
    ThemeRound highestOfFree =
        StormRound("max_win in free games",
                   {trigger, {.grid = first, .booked = kStormMaxWin - 450, .maxWin = kStormMaxWin}});
    return {
        StormRound("loss", {{StormGrid::Loss()}}),
        Shown(StormRound("cascade", TwoStormWins({first, 120}), {0, 1}), 0, "win",
              "Eight crowns win, wherever they lie.", ReelsStopped(), 0.9f),
        TwoBalls(),
        ClimbingBall(),
        ScatterWish(),
        StormFreeGames(),
        GrandJackpot(),
        StormRound("storm", TwoStormWins({withBalls, 480, 4}, Storm::kStormFeature)),
        StormRound("storm in a chain", lateStorm),
        StormRound("mega_prize", TwoStormWins({withBalls, 480, 4}, Storm::kMegaPrize)),
        highest,
        highestOfFree,
        StormRound("multiple without a ball", TwoStormWins({first, 360, 3})),
        StormRound("scatters without free games",
                   TwoStormWins({.grid = withBalls, .booked = 480 + 450, .multiple = 4, .scatterWin = 450})),
        StormRound("the same with a jackpot", {{.grid = StormGrid::Loss().With({1, 7}, Storm::kJackpotSymbol),
                                                .booked = 300 + 450,
                                                .scatterWin = 450,
                                                .jackpot = 300}}),
        StormRound("the same at the max_win", {{.grid = StormGrid::Loss(),
                                                .booked = kStormMaxWin,
                                                .scatterWin = 2 * kStormMaxWin,
                                                .maxWin = kStormMaxWin}})};
}

}  // namespace

const ThemeEntry kStormCase([] {
    return ThemeCase{.id = kSlotStorm,
                     .name = "Storm",
                     .files = {{"storm_game_config.conf", kMultiplierRules},
                               {"storm.txt", NumberedTexts({{10, "Your last spin goes on."}}, 12)}},
                     .art = StormArt(),
                     .base = Greeting(StormBase()),
                     .rounds = StormRounds()};
});

}  // namespace SLOTCOMMON_NS
