/*
 * Scripts the rounds of the Fmyc theme and describes the art it is drawn with. Results start from
 * a grid as the player sees it, and each round then sets the marks, cell values and outcome it is
 * about. The wild is the theme's own feature: a result marks only where a new one lands, and the
 * climbing from spin to spin is left to the game. RowsOfWilds reads the outcome off the screen,
 * for the round here and for the tests.
 */
#include "tests/slots/themes/fmyc/FmycCase.h"

#include <cmath>

#include "slots/themes/fmyc/Fmyc_EffectMain.h"
#include "slots/themes/fmyc/Fmyc_GameLogic.h"
#include "slots/themes/fmyc/Fmyc_PopUps.h"
#include "tests/slots/themes/ThreePotsCase.h"

namespace SLOTCOMMON_NS {

namespace {

// A name with %d and a range stands for one picture per number, so 6..9 makes four of them, and a
// %d in a caption takes the same number.
constexpr const char* kFmycOutline = R"(
picture vk_slot_fmyc_load_bg.jpg 1280x720 "FMYC" #5c2a34
picture fmyc_rule_img1.jpg 700x380 "Wilds climb"
picture fmyc_rule_img7.jpg 700x380 "Jackpots"
font fmyc_jp_num.fnt 24 0123456789,
sheet fmyc_jp_icon.plist
  fmyc_Symbol_1_%d.png 1..4 140x126 "WILD" #c02828
  fmyc_jp_kuang%d.png 1..4 240x56 " " #4a1420
  fmyc_jp_kuang_title1.png 170x16 "DOUBLE GRAND" #c86010
  fmyc_jp_kuang_title2.png 110x16 "GRAND" #8a1c1c
  fmyc_jp_kuang_title3.png 110x16 "MAJOR" #5a1c8a
  fmyc_jp_kuang_title4.png 110x16 "MINOR" #1c3c8a
  fmyc_jp_kuang_title5.png 110x16 "GRAND" #8a1c1c
  fmyc_jp_kuang_title6.png 110x16 "MAJOR" #5a1c8a
  fmyc_jp_kuang_title7.png 110x16 "MINOR" #1c3c8a
  fmyc_jp_kuang_title8.png 110x16 "MINI" #1c6a3a
  fmyc_main_icon%d.png 6..9 90x44 "locked" #505058
  fmyc_free_num2.png 80x46 "6" #b04a20
  fmyc_free_text_BU.png 360x46 "FREE GAMES" #1c3c8a
  fmyc_result_text.png 200x46 "FREE GAMES" #1c3c8a
  fmyc_btn_M_RD.png 240x76 " " #b03a3a
  fmyc_btn_M_RD_start.png 140x40 "START" #b03a3a
  fmyc_btn_RD.png 240x76 " " #b03a3a
  fmyc_btn_back.png 140x40 "BACK" #b03a3a
  fmyc_btn_S_GN.png 200x76 "OK" #3c9a4e
  fmyc_btn_GN.png 240x76 " " #3c9a4e
  fmyc_rule_btn_arrow.png 70x70 "<" #a07818
)";

std::vector<CaptionedSkeleton> FmycSkeletons() {
    CaptionedSkeleton pot{"eff_spine_fmyc_jbp", 130, 70, {}}, panel{"eff_spine_fmyc_yazhu", 90, 44, {}};
    // The animations count from 1 and the captions from 0: pen_level_1 reads "Pot 0".
    for (int level = 0; level < ThreePots::kFullPot; ++level)
        pot.animations.push_back({FormatText("pen_level_%d", level + 1), FormatText("Pot %d", level)});
    for (int icon = 1; icon <= 5; ++icon) panel.animations.push_back({FormatText("icon%d", icon), "gold"});
    return {pot, panel, {"eff_spine_fmyc_icon_jp", 160, 130, PickFaces()}};
}

constexpr SeenGrid kFmycNothing = {7, 8, 9, 5, 12, /**/ 6, 13, 12, 7, 8, /**/ 9, 5, 7, 13, 9};
// The 0 in the middle of the third column is the scatter, at the cell that kScatterCell names.
constexpr SeenGrid kFmycScatter = {7, 8, 9, 5, 12, /**/ 6, 13, 0, 7, 8, /**/ 9, 5, 7, 13, 9};
// A wild on the second reel makes a line of it.
constexpr SeenGrid kFmycGap = {7, 8, 6, 5, 12, /**/ 6, 13, 12, 7, 8, /**/ 9, 5, 7, 13, 9};
// Cells count down the columns, three to each: 7 is the middle of the third column, and 5 the
// bottom of the second.
constexpr int kScatterCell = 7, kLowWildCell = 5;

constexpr auto FmycResult = ThreePotsResult<FmycGameInfo>;

// The wild lands in the lowest row, and the check then spins three more times to follow it upwards
// and out. Expected are the rows 2, 1, 0 and then none.
ThemeRound ClimbingWild() {
    FmycGameInfo lands = FmycResult(kFmycGap, 300);
    lands.wildMarks[kLowWildCell] = 1;
    const auto check = [](ThemePlayer& player) {
        const auto need = [&](std::vector<int> rows, const char* what) {
            player.Need(RowsOfWilds(&player.Screen()) == rows, what);
        };
        need({2}, "the wild has landed in the lowest row");
        FmycGameInfo again = FmycResult(kFmycGap, 300);
        // One cell above the landing place is the middle row, just where the old wild arrives. The
        // two have to become one, so a single row is expected and not two.
        again.wildMarks[kLowWildCell - 1] = 1;
        player.Play({"a new wild where it climbs to", {Paid(again, 300)}});
        need({1}, "there is one wild, in the middle row");
        // This result marks no wild, yet it wins 300 with the same gap: the line is made by the
        // wild that has climbed to the top.
        player.Play({"it climbs on", {Paid(FmycResult(kFmycGap, 300), 300)}});
        need({0}, "it's in the top row");
        player.Need(Fmyc_GameLogic::shareGameLogic()->getSlotPrizeLine().size() == 2,
                    "it still makes the line");
        player.Play("loss");
        need({}, "it has left");
    };
    return {"climbing_wild",
            {Paid(lands, 300).Show("wild", "A wild has flown in and makes a line.", ReelsStopped(), 1.2f)},
            check};
}

// The second spin wins, and the sixth brings two more.
ThemeRound FmycFreeGames() {
    // Step 0 is the paid spin and step n the nth free one, which FmycTest relies on when it
    // changes steps by number.
    constexpr int64_t kWin = 600;
    FmycGameInfo opening = FmycResult(kFmycScatter, 0);
    opening.outcome.freeLeft = opening.outcome.freeTotal = 6;
    opening.outcome.fuNiuLevel = 1;
    opening.outcome.scatterKinds = 0;
    std::vector<ThemeStep> steps = {
        Paid(opening)
            .Tap({"PopUpButton"})
            .Show("free_games", "The blue pot opens six free games.", Seen("PopUpButton"), 0)};
    for (int spin = 1; spin <= 8; ++spin) {
        const int64_t win = spin == 2 ? kWin : 0;
        FmycGameInfo result = FmycResult(spin == 2 ? kFmycGap : spin == 6 ? kFmycScatter : kFmycNothing, win);
        result.gameType = spin == 4 ? 7 : 1;  // whatever isn't paid is free
        result.wildMarks[kLowWildCell] = spin == 2;
        result.cellValues[kScatterCell] = spin == 6 ? 2 : 0;
        // The two added spins raise the total from the sixth spin on, and what is left follows
        // from it: 6 - 5 = 1 after the fifth, 8 - 6 = 2 after the sixth and 0 after the eighth.
        result.outcome.freeTotal = spin < 6 ? 6 : 8;
        result.outcome.freeLeft = result.outcome.freeTotal - spin;
        // The sum includes the spin it comes with, so it is 0 for the first spin and 600 from the
        // second to the last.
        result.outcome.freeWin = spin < 2 ? 0 : kWin;
        result.outcome.fuNiuLevel = 1;
        steps.push_back(Free(result, win));
    }
    // These are the figures of the third spin: three of six left and 600 won. They have to agree
    // with the step they are put on.
    auto back = ThreePotsBase<FmycBaseInfo>(InFreeGames(3, 6, kWin));
    back.pots.fuNiuLevel = 1;
    back.lastWin = kWin;
    steps[3] = steps[3].ComeBack(back);
    steps.back() = steps.back().Show("free_win", "Eight free games are over.",
                                     Opened(&Slot_BaseMainUILayer::m_pFreeGameWin), 8.2f);
    return {"free_games", steps};
}

}  // namespace

std::vector<int> RowsOfWilds(Node* node) {
    // A wild of row 0 stands at a height of 80, and each row below is 140 lower: -60 gives (80 +
    // 60) / 140 = 1, and -200 gives 2. Rounding absorbs small offsets. The search doesn't go on
    // below a wild.
    if (node->getName() == "wild") return {static_cast<int>(std::lround((80 - node->getPositionY()) / 140))};
    std::vector<int> rows;
    for (const auto& child : node->getChildren())
        if (child->isVisible()) std::ranges::copy(RowsOfWilds(child.get()), std::back_inserter(rows));
    // The tree may hold the wilds in any order, and the callers compare whole lists.
    std::ranges::sort(rows);
    return rows;
}

// The captions go by symbol number, so 0 is the scatter and 6, which the climbing wild joins into
// a line, is the ingot. The pop-ups and their titles are matched by position. Three pop-ups are
// made here without a parent, just to read their styles.
const ThemeEntry kFmycCase([] {
    return ThemeCase{
        .id = kSlotFmyc,
        .name = "Fmyc",
        .files = {{"slot_gameConfig_fmyc.conf", kWaysRules}, {"fly_house.txt", NumberedTexts({}, 1)}},
        .art = {.backgrounds = {"fmyc_main_bg.jpg", "fmyc_free_bg.jpg", "fmyc_jp_bg.jpg"},
                .sheet = "fmyc_sprite_ui.plist",
                .symbols = "fmyc_Symbol_%d.png",
                .captions = {"SCATTER", "", "Gold 1", "Gold 2", "Gold 3", "Gold 4", "Ingot", "Silver 1",
                             "Silver 2", "Silver 3", "Silver 4", "A", "K", "Q"},
                .width = 140,
                .height = 126,
                .popUps = {make<Fmyc_EffectFuNiuGameEnter>(nullptr, 1)->Style(),
                           make<Fmyc_EffectRespinGameWin>(nullptr, 0, 0)->Style(),
                           make<Fmyc_EffectBonusWin>(nullptr, 13, 0)->Style()},
                .popUpTitles = {"", "", "JACKPOT"},
                .winFrame = Fmyc_EffectMain::Style().winFrame,
                .skeletons = {{.name = "eff_spine_fmyc_ruchang_jz",
                               .plays = {{"animation", ""}, {"freegame", ""}},
                               .events = {"ui", "jp", "jbp", "jbp2"}}},
                .outline = kFmycOutline,
                .captioned = FmycSkeletons()},
        .base = Greeting(ThreePotsBase<FmycBaseInfo>()),
        .rounds = {{"loss", {Paid(FmycResult(kFmycNothing, 0))}},
                   ClimbingWild(),
                   FmycFreeGames(),
                   ClimbingPick(FmycResult(kFmycScatter, 0), ThreePotsBase<FmycBaseInfo>())}};
});

}  // namespace SLOTCOMMON_NS
