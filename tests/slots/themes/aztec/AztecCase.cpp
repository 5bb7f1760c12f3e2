#include "tests/slots/themes/aztec/AztecCase.h"

#include "framework/FormatText.h"
#include "slots/themes/aztec/Aztec_PopUps.h"
#include "tests/kit/Packed.h"
#include "tests/slots/families/topreel/TopReelRounds.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kAztecOutline = R"(
picture aztk_main_sky.jpg 720x600 " " #2a6a8a
picture aztk_free_sky.jpg 720x600 " " #6a2a4a
picture aztk_youwin_bj.jpg 720x1280 " " #2a1a10
picture aztk_rule_%d.png 0..5 560x560 "Equal symbols win from the left" #3a2a18
font aztc_bl_num.fnt 56 0123456789x
sheet aztk_frame_ui_now.plist
  aztk_main_way.png 720x460 " " #2a2014
  aztk_free_way.png 720x460 " " #3a1420
  aztk_main_di.png 118x98 " " #1c2c24
  aztk_free_di.png 118x98 " " #341c2c
  aztk_main_bg_wz.png 420x70 "AZTEC" #a87828
  aztk_free_bg_wz.png 420x70 "FREE GAMES" #a87828
  aztc_lobby_bl.png 100x30 "WAYS" #2a2014
  aztc_free_bl.png 100x30 "WAYS" #3a1420
  aztk_icon_kuang_yin.png 120x100 " " #e0e8f070
  aztk_icon_kuang_jin.png 120x100 " " #ffc800b0
  aztk_frame_s.png 620x330 " " #3a2a18
  aztk_frame_ss.png 60x60 " " #3a2a18
  aztk_frame_L.png 660x960 " " #2a1a10
  aztk_btn_s_green.png 200x70 " " #3c9a4e
  aztk_btn_s_red.png 200x70 " " #b03a3a
  aztk_btn_s_green_qda.png 90x34 "OK" #3c9a4e
  aztk_btn_L_green.png 240x70 " " #3c9a4e
  aztk_btn_L_green_qr.png 90x34 "OK" #3c9a4e
  aztk_free_wenzi.png 420x60 "FREE GAMES" #b04a20
  aztc_youwin_wz_1.png 50x40 "IN" #5a2a78
  aztc_youwin_wz_2.png 190x40 "FREE GAMES" #5a2a78
  aztk_icon_%d_mh.png 2..12 84x76 " " #ffffff50
sheet word_aztec_u.plist
  aztk_loading_left_word.png 330x180 "Stands for all that pay" #3a2a18
  aztk_loading_right_word.png 330x180 "Four win free games" #3a2a18
sheet aztk_rule_ui.plist
  aztk_rule_%d_title.png 1..6 300x50 "RULES" #a87828
  aztk_rule_spot.png 16x16 " " #707070
  aztk_rule_spot2.png 16x16 " " #ffd020
  ziz_rule_arrow.png 70x60 ">" #a87828
skeleton eff_spine_aztec_Nearwin
  slot left 6x500 at -57,0
  slot right 6x500 at 57,0
)";

// The plates of each height, sharp and blurred.
std::string AztecPlates() {
    std::string outline = "sheet aztk_symbol_ui.plist\n";
    for (int height = 1; height <= TopReel::kTallest; ++height) {
        for (const char* ending : {"", "_mh"}) {
            const auto add = [&](const char* name, const char* look) {
                outline += FormatText("  aztk_icon_%s_%d%s.png 112x%d %s\n", name, height, ending,
                                      100 * height - 8, look);
            };
            add("0", R"("SCATTER" #7a2a90)");
            add("1", R"("WILD" #b04050)");
            add("2", R"(" " #ffa338)");
            add("3", R"(" " #fb6161)");
            add("tubiao", R"(" " #c0c0c0)");
            add("wenzi", R"(" " #909090)");
        }
    }
    return outline;
}

std::vector<SkeletonArt> AztecSkeletons() {
    SkeletonArt scatter{"eff_spine_aztec_scatter_x"}, wild{"eff_spine_aztec_wild"};
    for (int height = 1; height <= TopReel::kTallest; ++height) {
        const std::string size = FormatText("112x%d ", 100 * height - 8);
        for (const char* play : {"scatter%d_luoxia", "scatter%d_luoxia_loop", "scatter%d_luoxia_31",
                                 "xz_scatter%d_wait", "scatter%d_zhongjiang"})
            scatter.plays.emplace_back(FormatText(play, height), size + R"("SCATTER" #9a3ab0)");
        for (const char* play : {"huang_%d", "idle_%d"})
            wild.plays.emplace_back(FormatText(play, height), size + R"("WILD" #d04050)");
    }
    SkeletonArt bigWin{"eff_spine_aztec_bigwin"};
    for (const std::string level : {"bigwin", "megawin", "superwin"})
        for (const std::string& play : {level, level + "_loop"})
            bigWin.plays.emplace_back(play, R"(640x420 " " #b04a20)");
    return {scatter, wild, bigWin};
}

ThemeRound AztecCascade() {
    const auto& grids = TopReelGrids::kCascade;
    return TopReelDealer()
        .Spin({{grids[0], 60}, {grids[1], 1'480, 0, 2}, {grids[2], 0, 0, 3}})
        .Round("cascade", true);
}

ThemeRound AztecFrames() {
    const auto& grids = TopReelGrids::kFrames;
    ThemeRound round =
        TopReelDealer().Spin({{grids[0], 120}, {grids[1], 120}, {grids[2], 180}, {grids[3]}}).Round("frames");
    round.steps[0] = round.steps[0].Show("frames", "A silver and a golden symbol win.", ReelsStopped(), 0.6f);
    const auto hasFallen = [](const Stage& stage, Slot_BaseMainUILayer&) {
        return stage.Find("ColorTop1") && stage.TextOf("multiple") == "x2";
    };
    round.steps[1] = round.steps[1].Show(
        "cascade", "The silver one has turned golden, the golden one wild. Both win again, twice as much.",
        hasFallen, 0.4f);
    return round;
}

// Three scatters make the last reels wait, and the fourth one wins. Later three of them wait for a fall.
ThemeRound AztecFreeGames() {
    using Screen = Slot_BaseMainUILayer;
    const auto& grids = TopReelGrids::kCascade;
    const TopReelGrid scatters = TopReelGrids::kLoss.WithScatters(4);
    ThemeRound round = TopReelDealer()
                           .Spin({{scatters, 0, 2, 2}})
                           .Spin({{grids[1].WithScatters(2), 240, 0, 2}, {grids[2].WithScatters(2), 0, 0, 4}})
                           .Spin({{scatters, 0, 1, 4}})
                           .Spin({{grids[0], 120, 0, 4}, {grids[1], 360, 0, 6}, {grids[2], 0, 0, 8}})
                           .Round("free_games", true);
    std::vector<ThemeStep>& steps = round.steps;
    steps[0] =
        steps[0]
            .Show("near_win", "Three scatters: the next reel slows down.", Seen("nearwin"), 0.5f)
            .Show("free_games", "Four scatters win free games.", Opened(&Screen::m_pFreeGameEnter), 1.5f);
    steps[3] =
        steps[3].Show("more_free_games", "Four more add to them.", Opened(&Screen::m_pAddFreeGame), 0.7f);
    steps[6] = steps[6].Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 6.5f);
    return round;
}

// The spin that follows the purchase takes its usual share of the price.
ThemeRound AztecBoughtGames() {
    constexpr int64_t kPrice = 3'000, kBet = 150;
    TopReelDealer dealer;
    const std::string unspun =
        Greeting(dealer.Base(TopReel::kBoughtGames)) + Packed(BaseInfoBaseEx{.iPendingBuyBet = kBet});
    const TopReelBaseInfo unplayed =
        dealer.Spin({{TopReelGrids::kLoss, 0, 1, 2}}).Base(TopReel::kBoughtGames);
    ThemeRound round =
        dealer.Spin({{TopReelGrids::kCascade[1], 240}, {TopReelGrids::kCascade[2]}}).Round("bought_games");
    round.steps[0] = round.steps[0].ComeBack(unplayed);
    round.steps[0].coins = -kBet;
    round.steps.insert(round.steps.begin(),
                       Asked(kSlotBuyFreeGame, ThemeStep::kAnyKind,
                             RoomMessage(kSlotBuyFreeGameResult, Packed(0, kPrice)), kBet - kPrice));
    round.steps[0].comeBack = unspun;
    round.begin = [](ThemePlayer&) { Slot_BaseGameLogic::shareGameLogic()->SendBuyFreeGameStartReq(2, 0); };
    return round;
}

}  // namespace

const ThemeEntry kAztecCase([] {
    return ThemeCase{
        .id = kSlotAztec,
        .name = "Aztec",
        .files = {{"slot_aztec_c.conf", TopReelGrids::kRules}, {"lanterns47Word.txt", NumberedTexts({}, 9)}},
        .art = {.backgrounds = {"lod_aztec_b.jpg"},
                .sheet = "aztk_symbol_ui.plist",
                .symbols = "aztk_icon_%d.png",
                .captions = {"", "", "Mask", "Chief", "Eagle", "Snake", "Totem", "Stone", "A", "K", "Q", "J",
                             "10"},
                .width = 84,
                .height = 60,
                .fonts = {"aztc_lobby_num.fnt", "aztc_free_num.fnt"},
                .popUps = {make<Aztec_EffectFreeGameEnter>(nullptr)->Style(),
                           make<Aztec_EffectAddFreeGame>(nullptr, 0)->Style(),
                           make<Aztec_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style()},
                .popUpTitles = {"", "MORE FREE GAMES"},
                .skeletons = AztecSkeletons(),
                .outline = kAztecOutline + AztecPlates()},
        .base = Greeting(TopReelDealer().Base(TopReel::kPaidSpin)),
        .rounds = {TopReelDealer().Spin({{TopReelGrids::kLoss}}).Round("loss"), AztecCascade(), AztecFrames(),
                   AztecBoughtGames(), AztecFreeGames()}};
});

}  // namespace SLOTCOMMON_NS
