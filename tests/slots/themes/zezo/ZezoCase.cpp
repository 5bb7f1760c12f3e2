#include "tests/slots/themes/zezo/ZezoCase.h"

#include "slots/themes/zezo/Zezo_EffectMain.h"
#include "slots/themes/zezo/Zezo_PopUps.h"
#include "tests/slots/themes/OrbRounds.h"

namespace SLOTCOMMON_NS {

namespace {

using Zaza2Dealer = OrbDealer<Zaza2_BaseInfoNotice, Zaza2_GameInfoNotice>;

constexpr const char* kZezoOutline = R"(
picture DAVU_game_zz.png 790x480 " " #000000
picture DAVU_xz_bj.jpg 1280x720 " " #202038
skeleton eff_spine_dozirar_payk
  slot top 136x5 " " #ffe000 at 0,52
  slot bottom 136x5 " " #ffe000 at 0,-52
  slot left 5x109 " " #ffe000 at -66,0
  slot right 5x109 " " #ffe000 at 66,0
  play win 1
sheet zezo_words.plist
  dozirar_basegame_word%d.png 1..4 520x40 "Eight equal symbols win, anywhere" #4a3a88
  DAVU_game_pmd_z%d.png 1..5 520x40 "Eight equal symbols win, anywhere" #4a3a88
  dozirar_frame_info2logo.png 170x30 "MULTIPLIER" #4a3a88
  dozirar_frame_info3bg.png 170x90 " " #201838
  dozirar_frame_info3logo.png 170x30 "FREE SPINS" #4a3a88
  dozirar_fgenter_logo.png 300x46 "ZEZO" #b04a20
  dozirar_fgenter_youwin.png 420x46 "YOU HAVE WON" #b04a20
  dozirar_fgenter_fg.png 420x46 "FREE SPINS" #b04a20
  dozirar_fgenter_efg.png 420x46 "MORE FREE SPINS" #b04a20
  dozirar_pop_word4.png 420x46 "FREE SPINS PLAYED" #b04a20
  dozirar_fgenter_btnstart.png 240x70 "START" #3c9a4e
  dozirar_fgenter_btncollect.png 240x70 "COLLECT" #3c9a4e
  zezo_choose.png 50x50 "1 / 2"
font zezo_num_2.fnt 26 0123456789.KMB #102030
font zezo_num_3.fnt 56 "0123456789,x "
font zezo_num_4.fnt 40 0123456789
scene zezo_frame.csb 0x0
  main node
  Layout layout 180x204 at -600,-250
  layout node
scene zaza2_frame.csb 0x0
  main node
  Layout layout 180x204 at -600,-250
  layout node
  free_node node
    FreeGameMulBj node at -520,200
    Title_1 text at -520,255 "MULTIPLIER"
    Title_2 text at -520,132 "FREE SPINS"
scene zezo_rule.csb 0x0
  bg node
    btnClose button 200x60 at 0,-285
    btnLeft button 70x60 at -300,-285
    btnRight button 70x60 at 300,-285
    PageView pages 800x400 at -400,-200
      Panel_1 layout 800x400
        icon_0 node at 200,200
          Text_1 text "?"
        icon_5 node at 600,200
          Text_3 text "?"
      Panel_2 layout 800x400
      Panel_3 layout 800x400
sheet zezo_rule.plist
  dozirar_rule_btnback1.png 200x60 "BACK"
sheet lanterns47_frame_u.plist
  dozirar_icon_%d.png 20..23 120x88 " " #3060d0
  zaza2_icon_%d.png 20..24 120x88 " " #3060d0
  dozirar_frame_infoitembg.png 170x38 " " #102030
  DAVU_game_szdk.png 170x38 " " #102030
)";

// Twelve animations, which go by their numbers.
SkeletonArt OrbArt(const std::string& name) {
    SkeletonArt orb{name};
    for (int number = 0; number < 12; ++number)
        orb.plays.emplace_back(std::to_string(number), R"(120x88 " " #3060d0)");
    return orb;
}

SkeletonArt ZezoCardArt() {
    const char* card = R"(640x480 "" #5a2a78)";
    SkeletonArt art{"eff_spine_dozirar_freein_x", {{"freein_d", card}, {"freeout_d", card}}};
    art.slots = {{"title", {0, 190}},
                 {"freein_zi1", {0, 120}},
                 {"freein_num", {0, 20}},
                 {"freein_zi2", {0, -80}},
                 {"freein_btn", {0, -180}},
                 {"freeout_zi1", {0, 120}},
                 {"freeout_kuang_num", {0, 30}},
                 {"freeout_num", {-230, -80}},
                 {"freeout_zi2", {40, -80}},
                 {"freeout_btn", {0, -180}}};
    return art;
}

ThemeArt ZezoArt(const ZezoStyle& style) {
    const std::vector<std::string> captions = {"SCATTER", "",    "Orb",    "Crown",  "Glass", "Ring",
                                               "Cup",     "Red", "Violet", "Yellow", "Green", "Blue"};
    CellEffectsStyle cells = Zezo_EffectMain::Style(style);
    std::erase_if(cells.symbols, [](const SymbolLook& look) { return look.win.loop.IsNone(); });
    const char *scatter = R"(120x88 "SCATTER" #7a2a90)", *bright = R"(120x88 "SCATTER" #e050f0)";
    return {.backgrounds = {style.background, style.freeBackground},
            .sheet = "zezo_ui.plist",
            .symbols = style.symbols,
            .captions = captions,
            .width = 120,
            .height = 88,
            .popUps = {make<Zezo_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style()},
            .symbolLooks = cells.symbols,
            .skeletons = {OrbArt(style.orb),
                          ZezoCardArt(),
                          {style.scatter,
                           {{"smart", scatter}, {"idle", scatter}, {"wish", bright}, {"pay", bright}}},
                          {style.figure,
                           {{"idle1", R"(150x340 "Zezo" #606880)"}, {"idle2", R"(150x340 "Zezo" #c0b040)"}}},
                          {"eff_spine_dozirar_nearwin_x", {{"light", R"(130x480 " " #ffe00060)"}}}},
            .outline = kZezoOutline + SmallIcons("dozirar_smallicon_%d.png", captions)};
}

template <class Dealer>
std::vector<ThemeRound> ZezoRounds() {
    using namespace OrbGrids;
    std::vector<ThemeRound> rounds = OrbRounds<Dealer>();
    // A 12 falls along.
    const Grid first = Grid::First().With({1}, 12).With({3}, kMultiplier, 4).With({20}, kMultiplier, 10);
    ThemeRound orbs = Dealer().Spin({TwoWins(first), 14}).Round("two orbs", 1680, {0, 1});
    orbs.steps[0] = orbs.steps[0].Show("win", "Eight crowns win, wherever they lie.", Seen("amount"), 0.6f);
    orbs.steps[2] = orbs.steps[2].Show("orbs", "The orbs fly to the win; the list has what has won.",
                                       Seen("pMultiple"), 0.1f);
    rounds.push_back(orbs);

    // Two of the three scatters fall.
    const Grid scatters = Grid::Loss().With({5, 15, 27}, kScatter);
    ThemeRound wish = Dealer().Spin({OneWin(scatters, {6, 7, 8, 16, 17, 19, 20, 21})}).Round("wish", 60);
    wish.steps[1] = wish.steps[1].Show(
        "wish", "One more scatter would win free spins: the three wish for it.", Seen("pScatterColor"), 0.5f);
    rounds.push_back(wish);
    return rounds;
}

// Either has the rules and texts of both, so that the player can change over. He has chosen his version.
template <class Dealer>
ThemeCase ZezoVersion(int id, const std::string& name, const ZezoStyle& style) {
    return {.id = id,
            .name = name,
            .files = {{"slot_gameConfig_zezo1.conf", kOrbRules},
                      {"zaza2_game_config.conf", kOrbRules},
                      {"zezo1Word.txt", NumberedTexts({{10, "Your last spin goes on."}}, 10)},
                      {"zaza2.txt", NumberedTexts({{5, "Your last spin goes on."}}, 5)}},
            .art = ZezoArt(style),
            .base = Greeting(Dealer::Base()),
            .rounds = ZezoRounds<Dealer>(),
            .setUp = [id](ThemePlayer&) {
                Random::seed(1);
                UserDefault::getInstance()->setIntegerForKey("ZEZO_TYPE", id);
                UserDefault::getInstance()->setIntegerForKey("not_prompting_when_entering_the_game", 1);
            }};
}

}  // namespace

const ThemeEntry kZezoCase([] {
    ThemeCase zezo = ZezoVersion<OrbDealer<>>(kSlotZezo, "Zezo", kZezoStyle);
    ThemeStep& refill = zezo.rounds.back().steps[1];
    refill = refill.Show("wish_drop", "The gaps are filled column by column, under a light.",
                         Seen("pScatterColor"), 2.8f);
    return zezo;
});

const ThemeEntry kZaza2Case([] {
    using namespace OrbGrids;
    constexpr int64_t kHighest = 15'000;
    ThemeCase zaza = ZezoVersion<Zaza2Dealer>(kSlotZaza2, "Zaza2", kZaza2Style);
    const Zaza2Dealer::Deal highest{
        .chain = {Grid::First(), Grid::First().Second()}, .gridWin = 9'000, .maxWin = kHighest};
    const Grid trigger = Grid::Loss().With({2, 8, 17, 27}, kScatter);
    zaza.rounds.push_back(Zaza2Dealer().Spin(highest).Round("highest win", kHighest));
    zaza.rounds.push_back(
        Zaza2Dealer().Spin({{trigger}, 0, 3}).Spin(highest).Round("highest win in free games", kHighest));
    return zaza;
});

}  // namespace SLOTCOMMON_NS
