/*
 * Builds the LuckyNeko case that the theme tests play: plain boxes described as text in place of
 * the art, and six rounds dealt from the shared TopReel grids. The outline is joined from three
 * pieces of text, while NekoSkeletons returns its part as objects. The round functions feed grids
 * and their wins to a TopReelDealer, name the result, and some then mark steps with Show by their
 * index. Adding or removing a grid therefore shifts the steps that come after it. LuckyNekoTest
 * finds rounds and scene nodes by the names given here.
 */
#include "tests/slots/themes/luckyneko/LuckyNekoCase.h"

#include "framework/FormatText.h"
#include "slots/themes/luckyneko/LuckyNeko_GameLogic.h"
#include "tests/slots/families/topreel/TopReelRounds.h"

namespace SLOTCOMMON_NS {

namespace {

// The index is the symbol id. NekoSkeletons reads ids 3 to 6, Drum to Sushi, and kLuckyNekoCase
// hands on the whole list as captions, so an entry put in between would shift the names of the
// later symbols.
constexpr const char* kNekoSymbols[] = {"",     "",  "",  "Drum", "Lantern", "Fan", "Sushi",
                                        "Sake", "A", "K", "Q",    "J",       "10"};

// Indentation nests: two spaces put an entry under the sheet, scene or skeleton above it, four
// under a node. The text ends with a line break, so the sheet that NekoBoxes opens starts on a
// line of its own.
constexpr const char* kNekoOutline = R"(
picture luckynoke_jrfg_bg1.jpg 1280x720 " " #2a1020
picture luckynoke_js_bg1.jpg 1280x720 " " #2a1020
sheet luckyneko_frame_ui.plist
  luckyneko_beasgame_symbol_bg.png 640x530 " " #201430
  luckyneko_freegame_symbol_bg.png 640x530 " " #301420
  luckyneko_symbol_scatter_z.png 96x24 "SCATTER" #5a1a70
  luckyneko_symbol_wild_z.png 70x24 "WILD" #802030
  luckyneko_symbol_X2_z.png 44x26 "X2" #d02020
  Luckyneko_jrfg_z_1.png 300x50 "FREE GAMES" #b04a20
  Luckyneko_js_z_1.png 420x60 "YOU HAVE WON" #b04a20
  Luckyneko_js_z_2.png 50x40 "IN" #5a2a78
  Luckyneko_js_z_22.png 220x40 "FREE GAMES" #5a2a78
  Luckyneko_js_btn.png 240x70 " " #3c9a4e
  Luckyneko_jrfg_z_3.png 140x40 "START" #3c9a4e
  Luckyneko_jrfg_z_4.png 180x40 "COLLECT" #3c9a4e
font Luckyneko_js_font.fnt 72 0123456789,
font luckyneko_game_bs_font.fnt 150 0123456789*
scene FrameNode.csb 0x0
  luckyneko_besagame_jf_d_4 node at 306,200
    line_num text "0"
    line_num_0 text at 0,29 " WAYS"
scene kuangNode.csb 0x0
  pmd node
  Panel_1 layout 452x40 at -226,-12
    tipsnode_1 text at 226,20 "Four scatters win free games"
    tipsnode_2 text at 226,20 "Each cat adds 2 to the multiplier"
    tipsnode_3 text at 226,20 "Silver frames turn golden"
    tipsnode_4 text at 226,20 "Golden frames turn wild"
  tips_4_1_0 text at 0,8 "0"
scene ruleNode.csb 0x0
  Luckyneko_gz_bg_7 node at -780,-300
    Button_1 button 60x60 at 600,56
    Button_1_0 button 60x60 at 960,56
    Button_1_1 button 60x60 at 1300,600
    Luckyneko_gz_fy2_btn_15_4 node
skeleton eff_spine_luckyneko_1x5kuang
  slot left 6x430 at -49,0
  slot right 6x430 at 49,0
)";

// The boxes and frames of each height.
std::string NekoBoxes() {
    // One colour for each id from 0 to 6. Higher ids take a grey below, and the check against 7
    // has to follow the length of this list, or it would read past the end.
    constexpr const char* kColors[] = {"7a2a90", "b04050", "e0a030", "c05050", "b060b0", "6070c0", "408060"};
    std::string outline = "sheet luckneko_symbol_ui.plist\n";
    for (int height = 1; height <= TopReel::kTallest; ++height) {
        // Each height has its own picture, a cell being 104 wide and 86 high. With margin 6 a
        // symbol of height 2 becomes 98x166 (104 - 6, 2 * 86 - 6), and id 3 is then named
        // luckyneko_symbol_3_k2.png.
        const auto add = [&](const std::string& name, int margin, const std::string& look) {
            outline += FormatText("  luckyneko_symbol_%s%d.png %dx%d %s\n", name, height, 104 - margin,
                                  86 * height - margin, look);
        };
        for (int id = 0; id <= TopReel::kLastSymbol; ++id)
            add(FormatText("%d_k", id), 6, FormatText(R"(" " #%s)", id < 7 ? kColors[id] : "4a4a58"));
        // Margin 0 makes the two frames cover the full cells, 104x172 at height 2, so they reach
        // past the symbol's box.
        add("jin_k", 0, R"(" " #ffc800b0)");
        add("yin_k", 0, R"(" " #e0e8f070)");
        add("0_", 6, R"(" " #7a2a90)");
        add("1_", 6, R"(" " #b04050)");
        // The cat's plate keeps 64x36 at each height and only its name changes, so it can't go
        // through add, which scales the picture.
        outline += FormatText("  luckyneko_symbol_2_%d.png 64x36 \"Cat\" #e0a030\n", height);
    }
    return outline;
}

// Each height needs plays of its own, as their names contain it: the test expects cx_1x1 for a
// scatter on a single cell.
std::vector<SkeletonArt> NekoSkeletons() {
    SkeletonArt scatter{"eff_spine_luckyneko_symbol_0"}, wild{"eff_spine_luckyneko_symbol_1"};
    SkeletonArt frame{"eff_spine_luckyneko_kuang"};
    for (int height = 1; height <= TopReel::kTallest; ++height) {
        // The size is that of the boxes with margin 6, so at height 3 the play cx becomes cx_1x3
        // with 98x252.
        const auto add = [&](SkeletonArt& art, std::initializer_list<const char*> plays, const char* look) {
            for (const char* play : plays)
                art.plays.emplace_back(FormatText("%s_1x%d", play, height),
                                       FormatText("98x%d %s", 86 * height - 6, look));
        };
        add(scatter, {"cx", "loop", "deng1_cx", "deng1_wait", "pay"}, R"("SCATTER" #9a3ab0)");
        add(wild, {"cx", "loop", "bian", "pay_xc"}, R"("WILD" #d04050)");
        // Here the height stands in the middle of the name, so the play itself is the pattern:
        // kuang_1x%d_pay becomes kuang_1x2_pay, 104x172.
        for (const char* play : {"kuang_1x%d_pay", "kuang_1x%d_idle"})
            frame.plays.emplace_back(FormatText(play, height),
                                     FormatText(R"(104x%d " " #ffe00070)", 86 * height));
        for (const char* play : {"kuang_1x%d_xc", "wild_cx_1x%d"})
            frame.plays.emplace_back(FormatText(play, height), "");
    }
    const char* card = R"(720x480 "" #5a2a78)";
    // The list copies scatter, wild and frame, so their plays must be complete by now; what is
    // added to them later would not arrive here.
    std::vector<SkeletonArt> skeletons = {
        scatter,
        wild,
        frame,
        {"eff_spine_luckyneko_x2", {{"shouji", R"(70x50 "X2" #d02020)"}}, {{"B_fanbei", {}}}},
        {"eff_spine_luckyneko_cffg",
         {{"cffg_cx_d", card}, {"cffg_loop", card}, {"zaicifg_cx_d", card}, {"zaicifg_loop", card}},
         {{"cf_cishu", {80, 0}},
          {"cf_cishuzi", {80, 10}},
          {"zccf_cishu", {80, 0}},
          {"zccf_cishuzi", {80, 0}},
          {"anniu", {}}}},
        {"eff_spine_luckyneko_js",
         {{"js_cx_d", card}, {"js_loop", card}},
         {{"js_bt", {0, 150}}, {"js_jine", {0, 20}}, {"js_cishu", {100, -108}}, {"js_cishuzi", {40, -100}}}}};
    for (int id = 3; id <= 6; ++id) {
        // The reference holds only until the next emplace_back, which may move the elements, so it
        // is fetched anew for each id.
        SkeletonArt& paying =
            skeletons.emplace_back(SkeletonArt{FormatText("eff_spine_luckyneko_symbol_%d", id)});
        for (int height = 1; height <= TopReel::kTallest; ++height)
            paying.plays.emplace_back(FormatText("pay_xc_1x%d", height),
                                      FormatText(R"(80x50 "%s" #603010)", kNekoSymbols[id]));
    }
    return skeletons;
}

// The badge's slot lies on its side.
constexpr const char* kBadgeSkeleton = R"(
picture eff_spine_luckyneko_xjs.png 2x2
text eff_spine_luckyneko_xjs.atlas
  eff_spine_luckyneko_xjs.png
  0 0 1 1 nothing
text eff_spine_luckyneko_xjs.skel
  {"bones":[{"name":"badge","at":[422,12],"rotation":90}],"slots":[{"name":"bck_fanbei","bone":"badge"}]}
)";

// Each entry of Spin is one grid of the chain with its win; the last grid comes without one and
// closes the chain.
ThemeRound NekoCascade() {
    const auto& grids = TopReelGrids::kCascade;
    return TopReelDealer().Spin({{grids[0], 60}, {grids[1], 1'480}, {grids[2]}}).Round("cascade", true);
}

// Three wins, 120, 60 and 60, come before the fourth grid ends the chain. LuckyNekoTest expects
// the multiplier to be 0 afterwards.
ThemeRound NekoFrames() {
    const auto& grids = TopReelGrids::kFrames;
    ThemeRound round =
        TopReelDealer().Spin({{grids[0], 120}, {grids[1], 60}, {grids[2], 60}, {grids[3]}}).Round("frames");
    round.steps[0] = round.steps[0].Show("frames", "A silver and a golden symbol win.", ReelsStopped(), 1);
    return round;
}

// Two cats of one column stay through the chain, and a third one falls into the top reel.
ThemeRound NekoLuckyCats() {
    constexpr int kCat = TallCode::Of(LuckyNeko::kCat);
    // Puts the same two cats into column 6 of each grid, so they keep their places through the
    // falls and count 2 * 2 = 4 for the first win.
    const auto withCats = [](int step) {
        return TopReelGrids::kCascade[step].With(6, 0, kCat).With(6, 2, kCat);
    };
    // The fourth number is the multiplier in force. 240 is the plain cascade's 60 times 4; the
    // third cat lifts it to 6, so the next 120 pay 720. That cat enters at place 3 of the top reel
    // and has moved to place 2 in the last grid, where the 6 remains though nothing is won.
    ThemeRound round = TopReelDealer()
                           .Spin({{withCats(0), 240, 0, 4},
                                  {withCats(1).With(0, 3, kCat), 720, 0, 6},
                                  {withCats(2).With(0, 2, kCat), 0, 0, 6}})
                           .Round("lucky_cats");
    round.steps[0] = round.steps[0].Show("lucky_cats", "With a win the cats' badges fly to the multiplier.",
                                         Seen("flying cat"), 1.27f);
    round.steps[1] =
        round.steps[1].Show("multiplier", "A new cat raises it from 4 to 6.", Seen("flying cat"), 1.6f);
    return round;
}

// One scatter short of the four that win free games in NekoFreeGames, so the next reel could still
// decide it.
ThemeRound NekoNearWin() {
    ThemeRound round = TopReelDealer().Spin({{TopReelGrids::kLoss.WithScatters(3)}}).Round("near_win");
    round.steps[0] =
        round.steps[0].Show("near_win", "Three scatters: the next reel slows down.", Seen("nearwin"));
    return round;
}

// A cat counts without a win, and three scatters wait for a fall.
ThemeRound NekoFreeGames() {
    using Screen = Slot_BaseMainUILayer;
    const auto& grids = TopReelGrids::kCascade;
    // One scatter each in columns 5 and 6 and two from WithScatters make the four that win.
    const TopReelGrid scatters = TopReelGrids::kLoss.With(5, 0, TallCode::Of(TopReel::kScatter))
                                     .With(6, 0, TallCode::Of(TopReel::kScatter))
                                     .WithScatters(2);
    // The third number is the free games won: two by the first spin and one more by the second,
    // which accounts for the three spins after the first. The second spin's cat sets the
    // multiplier to 2, and it stays so to the end, so the 60 of grids[0] pay 120.
    ThemeRound round = TopReelDealer()
                           .Spin({{scatters, 0, 2}})
                           .Spin({{scatters.With(4, 0, TallCode::Of(LuckyNeko::kCat)), 0, 1, 2}})
                           .Spin({{grids[1].WithScatters(2), 240, 0, 2}, {grids[2].WithScatters(2), 0, 0, 2}})
                           .Spin({{grids[0], 120, 0, 2}, {grids[1], 240, 0, 2}, {grids[2], 0, 0, 2}})
                           .Round("free_games", true);
    // There is one step for each grid: 1 + 1 + 2 + 3 makes seven, so index 6 is the last grid of
    // the last free game.
    std::vector<ThemeStep>& steps = round.steps;
    steps[0] =
        steps[0].Show("free_games", "Four scatters win free games.", Opened(&Screen::m_pFreeGameEnter), 1.5f);
    steps[6] = steps[6].Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 6.5f);
    return round;
}

}  // namespace

// The tests fetch the case through Make. In the joined outline NekoBoxes ends inside its sheet,
// and kBadgeSkeleton follows with entries that start at the margin and so close it. With hasReplay
// false, LuckyNekoTest checks that a recording is answered by a message box.
const ThemeEntry kLuckyNekoCase([] {
    return ThemeCase{.id = kSlotLuckyNeko,
                     .name = "LuckyNeko",
                     .files = {{"slot_gameConfig_neko.conf", TopReelGrids::kRules},
                               {"nekoWord.txt", NumberedTexts({}, 13)}},
                     .art = {.backgrounds = {"luckyneko_beasgame_bg.jpg", "luckyneko_freegame_bg.jpg"},
                             .sheet = "luckneko_symbol_ui.plist",
                             .symbols = "luckyneko_symbol_%d.png",
                             .captions = {std::begin(kNekoSymbols), std::end(kNekoSymbols)},
                             .width = 80,
                             .height = 50,
                             .skeletons = NekoSkeletons(),
                             .outline = kNekoOutline + NekoBoxes() + kBadgeSkeleton},
                     .base = Greeting(TopReelDealer().Base(TopReel::kPaidSpin)),
                     .rounds = {TopReelDealer().Spin({{TopReelGrids::kLoss}}).Round("loss"), NekoCascade(),
                                NekoFrames(), NekoLuckyCats(), NekoNearWin(), NekoFreeGames()},
                     .hasReplay = false};
});

}  // namespace SLOTCOMMON_NS
