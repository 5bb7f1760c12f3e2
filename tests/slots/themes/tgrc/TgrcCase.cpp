#include "tests/slots/themes/tgrc/TgrcCase.h"

#include "slots/themes/tgrc/Tgrc_EffectMain.h"
#include "slots/themes/tgrc/Tgrc_GameLogic.h"
#include "slots/themes/tgrc/Tgrc_PopUps.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/MultiplierGrid.h"

namespace SLOTCOMMON_NS {

namespace {

using CandyGrid = MultiplierGrid;

constexpr const char* kTgrcOutline = R"(
sheet tgrc_icon_ui.plist
  tgrc_icon_%d.png 20..22 120x88 " " #c03070
  tgrc_icon_12.png 120x88 "used" #604050
sheet tgrc_frame_ui.plist
  tgrc_frame_base.png 810x490 " " #2a1830
  tgrc_frame_free.png 810x490 " " #101838
  tgrc_line_base.png 2x480 " " #806090
  tgrc_line_free.png 2x480 " " #506090
  tgrc_frame_logo.png 520x40 "Eight equal candies win, anywhere" #7a3a78
  tgrc_frame_info2_1.png 520x40 "Four scatters win free spins" #7a3a78
  tgrc_frame_info3_2.png 520x40 "Bonus candies multiply free spins" #7a3a78
  tgrc_btn_GN.png 240x70 " " #3c9a4e
sheet tgrc_game_word_ui.plist
  tgrc_free_num_10.png 120x46 "10" #b04a20
  tgrc_free_num_add5.png 120x46 "+5" #b04a20
  tgrc_free_title.png 420x46 "FREE SPINS" #b04a20
  tgrc_free_result_title.png 420x46 "YOU HAVE WON" #b04a20
  tgrc_free_result_in.png 60x46 "IN" #b04a20
  tgrc_free_result_fs.png 240x46 "FREE SPINS" #b04a20
  tgrc_btn_S_GN_start.png 140x40 "START" #3c9a4e
  tgrc_btn_GN_back.png 140x40 "BACK" #3c9a4e
font tgrc_symbol_1num.fnt 72 0123456789*
font tgrc_free_result_num.fnt 72 0123456789,*
scene tgrc_frame_node.csb 0x0
  top node at 0,272
    winmoney_node node
scene rule_layer_node.csb 0x0
  dian_sp image 16x16 picture tgrc_dot.png
  Button_2 button 70x60 at -300,-285
  Button_2_0 button 70x60 at 300,-285
  rule_node_1 node
    Text text "Eight equal candies win wherever they lie, and go"
  rule_node_2 node
    Text text "Four scatters win free spins"
  rule_node_3 node
    Text text "In free spins bonus candies multiply the win"
picture tgrc_dot.png 16x16 " " #ffd020
skeleton eff_spine_XK_tgrc_ren
  slot Character 140x340 "Candy Girl" at 480,-40
  play loading 0.5
  play idle 2
  play idle_1 1
  play idle_2 1
  play yujing 2
  play freegame 1
)";

SkeletonArt BonusCandyArt() {
    SkeletonArt candy{.name = "eff_spine_XK_tgrc_symbol_1", .slots = {{"beishu", {}}}};
    for (const std::string tier : {"1", "2", "3"}) {
        candy.plays.emplace_back(tier + "_smart", R"(120x88 " " #c03070)");
        candy.plays.emplace_back(tier + "_pay", R"(120x88 " " #f050a0)");
    }
    return candy;
}

SkeletonArt ResultCardArt() {
    SkeletonArt card{.name = "eff_spine_XK_tgrc_js",
                     .slots = {{"youwin", {0, 160}},
                               {"jine", {0, 40}},
                               {"in", {-170, -60}},
                               {"cishu", {-90, -60}},
                               {"freespins", {80, -60}},
                               {"anniu", {0, -180}}},
                     .hasHint = true};
    for (const char* play :
         {"youwin_appear_d", "youwin_appear_loop", "youwin_disapper", "youwin_disapper_loop"})
        card.plays.emplace_back(play, R"(640x480 "" #5a2a78)");
    return card;
}

ThemeArt TgrcArt() {
    const CellEffectsStyle cells = Tgrc_EffectMain::Style();
    return {.backgrounds = {"tgrc_base_bg.jpg", "tgrc_free_bg.jpg"},
            .sheet = "tgrc_icon_ui.plist",
            .symbols = "tgrc_icon_%d.png",
            .captions = {"SCATTER", "", "Bonus", "Heart", "Star", "Bear", "Ring", "Drop", "Bean", "Mint",
                         "Plum", "Lime"},
            .width = 120,
            .height = 88,
            .popUps = {make<Tgrc_EffectFreeGameEnter>(nullptr)->Style(),
                       make<Tgrc_EffectAddFreeGame>(nullptr, 0)->Style(),
                       make<Tgrc_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style()},
            .winFrame = cells.winFrame,
            .symbolLooks = cells.symbols,
            .skeletons = {BonusCandyArt(),
                          ResultCardArt(),
                          {"eff_spine_XK_tgrc_symbol_fenshu",
                           {{"fenshu", R"(200x80 " " #201020)"}},
                           {{"fenshu", {}}}}},
            .outline = kTgrcOutline};
}

// Four scatters of a first grid are always announced.
Tgrc_BaseInfoNotice TgrcBase(const Tgrc_GameInfoNotice& left = {}) {
    Tgrc_BaseInfoNotice base{.stBase = InFreeGames(left.iFreeLeft, left.iFreeTotal, left.llFreeWin),
                             .iCascadeIndex = left.iCascadeIndex,
                             .llStepWin = left.llStepWin,
                             .llTotalWin = left.llTotalWin,
                             .iFreeAwardGames = 2,
                             .iFreeAddGames = 1,
                             .iTeaseHit = 1,
                             .iTeaseRange = 1};
    std::ranges::copy(left.iCells, base.iCells);
    std::ranges::copy(left.iBonusValue, base.iBonusValue);
    return base;
}

// Deals a round. A grid that wins pays 60; a chain is booked at its end.
class TgrcDealer {
public:
    struct End {
        int freeSpins = 0, multiple = 0;
        int64_t extra = 0;
    };
    TgrcDealer& Spin(const std::vector<CandyGrid>& chain, const End& end) {
        m_info.iResultType = m_info.iFreeLeft > 0;
        m_info.iFreeLeft -= m_info.iResultType;
        m_info.llTotalWin = 0;
        for (int index = 0; index < std::ssize(chain); ++index)
            AddStep(chain[index], index, index + 1 == std::ssize(chain) ? end : End{0});
        return *this;
    }
    TgrcDealer& Spin(const std::vector<CandyGrid>& chain) { return Spin(chain, End{0}); }

    // The player may come back after these steps.
    ThemeRound Round(const std::string& name, int64_t shown, std::initializer_list<int> cuts = {}) {
        for (const int cut : cuts) m_steps[cut] = m_steps[cut].ComeBack(TgrcBase(m_results[cut]));
        return {name, m_steps, EndsWithWin(shown)};
    }

private:
    void AddStep(const CandyGrid& grid, int index, const End& end) {
        std::ranges::copy(grid.symbols, m_info.iCells);
        std::ranges::copy(grid.values, m_info.iBonusValue);
        std::ranges::transform(grid.symbols, m_info.iWinMask, [&](int id) { return id == grid.winner; });
        m_info.iCascadeIndex = index;
        m_info.llStepWin = grid.winner >= 0 ? 60 : 0;
        m_info.llTotalWin += m_info.llStepWin + end.extra;
        m_info.llFinalWin = m_info.llTotalWin * std::max(end.multiple, 1);
        m_info.iBonusMulti = end.multiple;
        m_info.llExtraWin = end.extra;
        m_info.iFreeAdd = m_info.iResultType * end.freeSpins;
        m_info.iFreeTotal += end.freeSpins;
        m_info.iFreeLeft += end.freeSpins;
        const int64_t booked = grid.winner >= 0 ? 0 : m_info.llFinalWin;
        m_info.llFreeWin += m_info.iResultType * booked;
        m_steps.push_back(Spun(m_info.iResultType, m_info, booked));
        m_results.push_back(m_info);
    }

    alignas(8) Tgrc_GameInfoNotice m_info = {};
    std::vector<Tgrc_GameInfoNotice> m_results;
    std::vector<ThemeStep> m_steps;
};

std::vector<CandyGrid> TwoCandyWins(const CandyGrid& first = CandyGrid::First()) {
    return {first, first.Second(), first.Second().Third()};
}

std::vector<CandyGrid> OneCandyWin() { return {CandyGrid::First().Second(), CandyGrid::Loss()}; }

// A 12 and a bonus candy, which counts for nothing in a paid spin, fall along.
ThemeRound TgrcCascade() {
    const CandyGrid first = CandyGrid::First().With({1}, 12).With({7}, MultiplierBoard::kMultiplier, 8);
    ThemeRound round = TgrcDealer().Spin(TwoCandyWins(first)).Round("cascade", 120, {0, 1});
    round.steps[0] = round.steps[0].Show("win", "Eight hearts win, wherever they lie.", Seen("DeFen"), 0.9f);
    return round;
}

// The spin that wins them is paid at once, and isn't part of their sum.
ThemeRound TgrcFreeGames() {
    using Screen = Slot_BaseMainUILayer;
    const CandyGrid first = CandyGrid::First().With({1, 7, 12, 20}, MultiplierBoard::kScatter);
    ThemeRound round = TgrcDealer()
                           .Spin(TwoCandyWins(first), {.freeSpins = 2, .extra = 450})
                           .Spin(OneCandyWin())
                           .Spin({CandyGrid::Loss().With({0, 8, 27}, MultiplierBoard::kScatter)},
                                 {.freeSpins = 1, .extra = 30})
                           .Spin(OneCandyWin())
                           .Round("free_games", 150, {1, 2, 3, 5, 6});
    std::vector<ThemeStep>& steps = round.steps;
    steps[2] =
        steps[2].Show("free_games", "Four scatters win free spins.", Opened(&Screen::m_pFreeGameEnter));
    steps[7] = steps[7].Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 5);
    return round;
}

// One of three bonus candies has no value, and scatters have won too. For the second spin the room tells a
// multiplier without any.
ThemeRound TgrcCandies() {
    using MultiplierBoard::kMultiplier;
    const CandyGrid first =
        CandyGrid::First().With({3}, kMultiplier, 5).With({7}, kMultiplier).With({20}, kMultiplier, 15);
    ThemeRound round =
        TgrcDealer()
            .Spin({CandyGrid::Loss().With({0, 8, 16, 27}, MultiplierBoard::kScatter)}, {.freeSpins = 2})
            .Spin(TwoCandyWins(first), {.multiple = 20, .extra = 30})
            .Spin(OneCandyWin(), {.multiple = 2})
            .Round("candies", 3120, {2});
    round.steps[3] = round.steps[3].Show(
        "candies", "The first bonus candy multiplies the win, and the second flies to join it.",
        Seen("pMultiple"), 0.2f);
    return round;
}

}  // namespace

const ThemeEntry kTgrcCase([] {
    return ThemeCase{.id = kSlotTgrc,
                     .name = "Tgrc",
                     .files = {{"slot_gameConfig_gummy.conf", kMultiplierRules},
                               {"gummyWord.txt", NumberedTexts({{10, "Your last spin goes on."}}, 10)}},
                     .art = TgrcArt(),
                     .base = Greeting(TgrcBase()),
                     .rounds = {TgrcDealer().Spin({CandyGrid::Loss()}).Round("loss", 0), TgrcCascade(),
                                TgrcFreeGames(), TgrcCandies(),
                                TgrcDealer()
                                    .Spin({CandyGrid::Loss()}, {.freeSpins = 1})
                                    .Spin({CandyGrid::Loss()}, {.freeSpins = 1})
                                    .Spin(OneCandyWin())
                                    .Round("free games without scatters", 60)}};
});

}  // namespace SLOTCOMMON_NS
