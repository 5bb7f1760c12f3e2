#include "tests/slots/themes/xrzm/XrzmCase.h"

#include "slots/themes/xrzm/Xrzm_EffectMain.h"
#include "tests/slots/themes/OrbRounds.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kXrzmOutline = R"(
sheet xrzm_game_word_ui.plist
  SD_game_word1.png 520x40 "Eight equal symbols win, anywhere" #2a6a78
  SD_game_word2.png 520x40 "Four scatters win free spins" #2a6a78
  SD_game_word3.png 520x40 "Multipliers add up" #2a6a78
  SD_game_word4.png 520x40 "In free spins the multiplier stays" #2a6a78
  SD_getfree_word1.png 260x46 "FREE SPINS" #b04a20
  SD_getfree_word2.png 260x46 "MORE" #b04a20
  SD_getfree_word3.png 60x46 "IN" #b04a20
  SD_youwin_word.png 420x46 "YOU HAVE WON" #b04a20
  SD_getfree_btn_start.png 240x70 "START" #3c9a4e
  SD_youwin_btn_confirm.png 240x70 "OK" #3c9a4e
sheet xrzm_rule_ui.plist
  SD_rule_title2_1.png 300x40 "PAY TABLE"
  SD_rule_title2_2.png 300x40 "RULES"
font xrzm_icon_2_num.fnt 44 0123456789x
font SD_getfree_num.fnt 90 0123456789,
scene xrzm_frame_node.csb 0x0
  Layout layout 180x200 at -610,-240
  freegame_node node
    left text at -520,244 "SPINS LEFT"
    multiplier text at -520,116 "MULTIPLIER"
  winmoney_node node at 0,278
scene xrzm_rule_node.csb 0x0
  titlelabel sprite at 0,260
  leftbtn button 70x60 at -300,-285
  rightbtn button 70x60 at 300,-285
  backbtn button 200x60 at 0,-285
  PageView_1 pages 800x400 at -400,-200
    Panel_1 layout 800x400
      betlabel_0 text at 200,200 "?"
      betlabel_5 text at 600,200 "?"
    Panel_2 layout 800x400
    Panel_3 layout 800x400
skeleton eff_spine_slot_xrzm_renwu
  slot Character 150x340 "Character" #6a5a8a at 0,330
  play base_idle 4
  play base_idle2 2.5
  play base_bonus 2.3
  play base_scatter 1.8
  play free_idle 4
sheet xrzm_frame_ui.plist
  xrzm_icon_%d.png 20..23 120x92 " " #c03070
  SD_game_integral_score_bg.png 176x38 " " #102030
)";

// The multiplier in its colours, and the low symbols, which share a file.
std::vector<SkeletonArt> XrzmSymbolArt(const std::vector<std::string>& captions) {
    SkeletonArt multiplier{.name = "eff_spine_slot_xrzm_icon_2", .slots = {{"beishu", {}}}};
    for (const auto& [colour, paint] :
         {std::pair("red", "c03030"), {"purple", "8030c0"}, {"blue", "3060d0"}, {"lv", "30a050"}})
        for (const std::string kind : {"cx_", "pay_"})
            multiplier.plays.emplace_back(kind + colour, FormatText(R"(120x92 " " #%s)", paint));
    SkeletonArt low{"eff_spine_slot_xrzm_icon_7891011"};
    for (const int symbol : {10, 11, 7, 9, 8})
        for (const std::string play : {"land", "win"})
            low.plays.emplace_back(play + captions[symbol],
                                   FormatText(R"(120x92 "%s" #4a4a58)", captions[symbol]));
    return {multiplier, low};
}

ThemeArt XrzmArt() {
    const std::vector<std::string> captions = {"SCATTER", "",  "Ball", "Sun", "Boat", "Shell",
                                               "Crab",    "A", "K",    "Q",   "J",    "10"};
    CellEffectsStyle cells = Xrzm_EffectMain::Style();
    std::vector<SkeletonArt> skeletons = XrzmSymbolArt(captions);
    skeletons.push_back(
        {"eff_spine_slot_xrzm_icon_shuzi", {{"shuzi", R"(100x50 " " #201020)"}}, {{"shuzi", {}}}});
    skeletons.push_back(
        {"eff_spine_slot_xrzm_bs_fk", {{"beishu_idle", R"(130x90 " " #8030c0)"}}, {{"shuzi", {}}}});
    skeletons.push_back({"eff_spine_slot_xrzm_tc",
                         {{"cf_cx_d", R"(640x480 "" #5a2a78)"},
                          {"cf_loop", R"(640x480 "" #5a2a78)"},
                          {"zccf_d", R"(640x480 "" #5a2a78)"},
                          {"js_cx_d", R"(640x480 "" #5a2a78)"},
                          {"js_loop", R"(640x480 "" #5a2a78)"}},
                         {{"bt", {0, 170}},
                          {"jine", {0, 60}},
                          {"in", {-220, -50}},
                          {"cishu", {-130, -50}},
                          {"freegames", {60, -50}},
                          {"anniu", {0, -180}}},
                         {},
                         "",
                         true});
    return {.backgrounds = {"SD_game_bg.jpg", "SD_game_free_bg.jpg"},
            .sheet = "xrzm_symbol_ui.plist",
            .symbols = "xrzm_icon_%d.png",
            .captions = captions,
            .width = 120,
            .height = 92,
            .fonts = {"SD_game_totalwin_num.fnt", "SD_game_integral_score_num.fnt",
                      "SD_game_free_bouns_num.fnt", "SD_game_free_spins_num.fnt"},
            .winFrame = cells.winFrame,
            .symbolLooks = cells.symbols,
            .skeletons = skeletons,
            .outline = kXrzmOutline + SmallIcons("xrzm_zs_icon_%d.png", captions)};
}

std::vector<ThemeRound> XrzmRounds() {
    using namespace OrbGrids;
    using Dealer = OrbDealer<>;
    std::vector<ThemeRound> rounds = OrbRounds<Dealer>();
    const Grid first =
        Grid::First().With({3}, kMultiplier, 2).With({12}, kMultiplier, 10).With({20}, kMultiplier, 3);
    ThemeRound three = Dealer().Spin({TwoWins(first), 15}).Round("three multipliers", 1800, {1});
    three.steps[0] = three.steps[0].Show("win", "Eight suns win, wherever they lie.", Seen("amount"), 0.6f);
    three.steps[2] = three.steps[2].Show("orbs", "The multipliers fly to the win; the list has what has won.",
                                         Seen("pMultiple"), 0.15f);
    rounds.push_back(three);

    const Grid scatters = Grid::Loss().With({2, 8, 17, 27}, kScatter).With({13}, kMultiplier, 5);
    rounds.push_back(Dealer()
                         .Spin({.chain = OneWin(scatters), .multiple = 5, .scatterWin = 100, .gridWin = 200})
                         .Round("scatters aren't multiplied", 1100));
    rounds.push_back(
        Dealer().Spin({OneWin(Grid::Loss(), {4, 5, 6, 7, 8, 9, 13, 14})}).Round("columns land together", 60));
    return rounds;
}

}  // namespace

const ThemeEntry kXrzmCase([] {
    return ThemeCase{.id = kSlotXrzm,
                     .name = "Xrzm",
                     .files = {{"slot_gameConfig_summer.conf", kOrbRules},
                               {"summerWord.txt", NumberedTexts({{10, "Your last spin goes on."}}, 10)}},
                     .art = XrzmArt(),
                     .base = Greeting(OrbDealer<>::Base()),
                     .rounds = XrzmRounds()};
});

}  // namespace SLOTCOMMON_NS
