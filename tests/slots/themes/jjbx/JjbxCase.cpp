/*
 * Scripts the rounds of the Jjbx theme and describes its art. A JjbxSpin lists what matters in a
 * spin, and JjbxResult turns it into the room's record, with the points that the scatters and
 * collectors carry. Both features start alike: ScattersAsk lets the player choose, Chosen is the
 * room's answer, and free spins follow. WithPageOf then compares the sum on the result page with
 * the total worked out here. The remaining rounds cover jackpots, a full board and pools that are
 * broadcast.
 */
#include "tests/slots/themes/jjbx/JjbxCase.h"

#include "common/ComMethod.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"
#include "slots/themes/jjbx/Jjbx_PopUps.h"
#include "tests/slots/themes/PotGameCase.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kJjbxOutline = R"(
picture slot_loadingBG_jjbx.jpg 1280x720 "JJBX" #5c2a34
picture jjbx_bg_jp.jpg 1280x720 " " #6a1c1c
picture jjbx_bg_main_di.jpg 880x470 " " #1c1430
picture jjbx_bg_free_di.jpg 880x470 " " #301420
picture jjbx_frame_M.png 440x440 " " #4a1420
picture jjbx_frame_L.png 560x620 " " #4a1420
picture slot_frameS_jjbx.png 304x302 " " #4a1420
picture jjbx_rule_%d.png 1..9 900x380 "Page %d of the rules" #2a1c44
sheet jjbx_frame_ui.plist
  jjbx_bg_main.png 1080x660 " " #00000000
  jjbx_bg_free.png 1080x660 " " #00000000
  jjbx_jp_grand.png 100x34 "GRAND" #8a1c1c
  jjbx_jp_major.png 100x34 "MAJOR" #5a1c8a
  jjbx_jp_minor.png 100x34 "MINOR" #1c3c8a
  jjbx_jp_mini.png 80x34 "MINI" #1c6a3a
  jjbx_free_grand.png 120x28 "GRAND" #8a1c1c
  jjbx_free_fuxing.png 160x34 "POINTS" #a07818
  jjbx_free_word.png 300x40 "A full board wins the GRAND" #8a1c1c
  jjbx_free_word2.png 220x34 "EACH COLLECTOR" #a07818
  jjbx_free_word3.png 300x40 "Collectors gather points" #8a1c1c
  jjbx_icon_%d_m.png 4..12 80x46 "Gold %d"
  jjbx_icon_%d_1.png 4..15 156x138 " " #402838
  jjbx_icon_98.png 156x138 " " #402838
  jjbx_icon_99.png 90x40 "+1 SPIN" #3c9a4e
  jjbx_icon_0.png 156x138 " " #b02828
  jjbx_icon_2.png 156x138 " " #c89020
  jjbx_icon_3.png 156x138 " " #2868b0
  jjbx_free_iconbg_%d.png 1..15 173x154 " " #301420
  jjbx_icon_jp_jb.png 190x190 "?" #c89020
  jjbx_icon_jp_1.png 190x190 "MINI" #1c6a3a
  jjbx_icon_jp_2.png 190x190 "MINOR" #1c3c8a
  jjbx_icon_jp_3.png 190x190 "MAJOR" #5a1c8a
  jjbx_icon_jp_4.png 190x190 "GRAND" #8a1c1c
  jjbx_tips.png 150x70 " " #301010e0
  jjbx_tips_word.png 640x44 "Higher bets bring better symbols" #4a1420
  jjbx_select_word.png 420x30 "Choose your feature" #4a1420
  jjbx_youwin_word1.png 160x30 "POINTS" #5a2a78
  jjbx_youwin_word2.png 160x30 "TIMES BET" #5a2a78
  jjbx_youwin_word3.png 160x30 "LINE WINS" #5a2a78
  jjbx_youwin.png 260x50 "YOU WIN" #b04a20
  jjbx_btn_L.png 260x70 " " #3c9a4e
  jjbx_btn_L_word.png 200x36 "BACK TO GAME" #3c9a4e
  jjbx_rule_arrow.png 70x70 "<" #a07818
sheet slot_btnUI_jjbx.plist
  jjbx_btn_S_green.png 200x76 " " #3c9a4e
  jjbx_btn_S_green_word.png 90x30 "OK" #3c9a4e
)";

// The left half of the choice is the step-up game and the right half the free games, and both
// captions have to be there in each of the three states.
CaptionedSkeleton JjbxChoice() {
    CaptionedSkeleton choice{"eff_spine_jjbx_xzjm", 260, 310, {{"a", ""}, {"b", ""}, {"c", ""}}};
    for (const char* what : {"cx", "loop", "liang"}) {
        choice.animations.push_back({FormatText("animation_left_%s", what), "STEP-UP"});
        choice.animations.push_back({FormatText("animation_right_%s", what), "FREE-GAMES"});
    }
    return choice;
}

constexpr SeenGrid kJjbxNothing = {7, 8, 9, 10, 13, /**/ 6, 13, 14, 15, 7, /**/ 11, 14, 15, 7, 8};
// The 11 of the first and third reels needs the wild, 1, between them. With a collector, 3, in
// that place the next grid wins only in the free games, where collectors are wild.
constexpr SeenGrid kJjbxWin = {7, 8, 11, 10, 13, /**/ 11, 1, 14, 15, 7, /**/ 13, 14, 15, 9, 8};
constexpr SeenGrid kJjbxCollector = {7, 8, 11, 10, 13, /**/ 11, 3, 14, 15, 7, /**/ 13, 14, 15, 9, 8};
// They fill the first two reels, with 10 points each.
constexpr SeenGrid kJjbxScatters = {0, 0, 9, 10, 13, /**/ 0, 0, 14, 15, 7, /**/ 0, 0, 15, 7, 8};
// A point is worth 150 coins, so the 60 points of six scatters come to 9,000.
constexpr int64_t kJjbxPrice = 150, kJjbxPool = 500;

JjbxBaseInfo JjbxBase(const BaseInfoBase& bets = UsualBets(), int freeGameType = 0) {
    auto base = PotGameBase<JjbxBaseInfo>(bets);
    base.iFreeGameType = freeGameType;
    base.iBonusCollectMax = 10;
    for (int level = 0; level < kJackpotLevels; ++level) base.llJackpot[level] = kJjbxPool;
    // From kStepUp on, the record also holds the six scatters that led there: cells count down the
    // columns, so the first six are the two reels that kJjbxScatters fills. For lower types the
    // loop doesn't run, and the cells stay empty.
    for (int cell = 0; cell < 6 && freeGameType >= Jjbx::kStepUp; ++cell) {
        base.iStepValue[cell] = 1;
        base.iCellValue[cell] = 10;
    }
    return base;
}

JjbxBaseInfo WithJackpot(JjbxBaseInfo base, int type, int64_t coins) {
    base.iBonusType = type;
    base.llBonusMoney = coins;
    return base;
}

// Many spins are written without field names, so the order of the fields matters: {kRest, 0, 1, 2,
// 3, 5} is a free spin of the step-up game that wins nothing and leaves three of five. A new field
// belongs at the end.
struct JjbxSpin {
    SeenGrid grid = kJjbxNothing;
    int64_t win = 0;
    int isFree = 0, freeGameType = 0, left = 0, total = 0;
    int64_t won = 0;
    int jackpot = 0;
    int64_t jackpotCoins = 0;
    // The default matches no cell, so no flag is set.
    int addsSpin = -1;  // a cell
};

JjbxGameInfo JjbxResult(const JjbxSpin& spin) {
    // The record starts zeroed, so whatever isn't set below is sent as 0.
    alignas(8) JjbxGameInfo result{};
    PutByColumns(spin.grid, result.iGrid);
    for (int cell = 0; cell < Jjbx::kCells; ++cell) {
        const bool isWild =
            result.iGrid[cell] == Jjbx::kSmallCollector && spin.freeGameType == Jjbx::kFreeGames;
        // In the free games a small collector carries all 60 points. A scatter carries 10, but
        // only in a paid spin: the zeros in the grids of the step-up game bring no new points.
        result.iCellValue[cell] = isWild ? 60 : result.iGrid[cell] == Jjbx::kScatter && !spin.isFree ? 10 : 0;
        result.iCellFlag[cell] = cell == spin.addsSpin;
    }
    result.llWinMoney = spin.win;
    result.iFreeGame = spin.isFree;
    result.iFreeGameType = spin.freeGameType;
    result.iFreeGameLeft = spin.left;
    result.iFreeGameTotal = spin.total;
    result.llFreeGameWin = spin.won;
    // Six scatters make 60 points. A grid of zeros in a paid spin is a board full of them, 15 * 10
    // = 150.
    result.iIntegral = spin.grid == SeenGrid{} && !spin.isFree ? 150 : 60;
    result.iBonusType = spin.jackpot;
    result.llBonusMoney = spin.jackpotCoins;
    return result;
}

ThemeStep ScattersAsk(const char* panel) {
    // The record to come back to still has the choice open, so a player who was cut off has to
    // choose again.
    return Paid(JjbxResult({.grid = kJjbxScatters, .freeGameType = Jjbx::kChoice}))
        .Tap({panel})
        .ComeBack(JjbxBase(UsualBets(), Jjbx::kChoice));
}

ThemeStep Chosen(int kind, int spins) {
    // At the start all the spins are left, so the same number is sent twice, and the 60 are the
    // points of the six scatters.
    return Asked(Jjbx::kSelectReq, kind,
                 RoomMessage(Jjbx::kSelectNotice, JjbxSelectFreeGameNotice{{}, 1, kind, spins, spins, 60}));
}

// The result page adds the points up by itself, and comes to the room's sum. So it does after coming back.
ThemeRound WithPageOf(int64_t total, ThemeRound round) {
    // Both callbacks share this text: one notes it while the round runs, the other reads it at the
    // end. Holding it by shared pointer keeps it alive for as long as either exists.
    const auto shown = std::make_shared<std::string>();
    round.begin = [shown](ThemePlayer& player) {
        // The round may be played again after coming back, and an old sum would keep the new one
        // from being read.
        shown->clear();
        // This runs on every frame, as the page may have closed by the time of the check. Only the
        // first text found is kept, so it's the sum at the moment the page opens.
        const auto read = [=, &player](float) {
            const Slot_BaseMainUILayer* screen = SlotHouse::Screen();
            if (screen && screen->m_pFreeGameWin && shown->empty())
                *shown = player.stage.TextOf("PopUpAmount");
        };
        // The reading has to be scheduled before the spin is tapped, or a page could be missed.
        Director::getInstance()->getRunningScene()->schedule(read, "page");
        player.house.TapSpin();
    };
    round.check = [=](ThemePlayer& player) {
        // The key is the one it was scheduled under. The callback refers to the player, so it
        // mustn't outlive the round.
        Director::getInstance()->getRunningScene()->unschedule("page");
        player.Need(*shown == ComMethod::GetMonyString(total, 1), "the points add up, not to " + *shown);
        NeedMaxBetButton(player);
    };
    return round;
}

ThemeRound JjbxFreeGames() {
    // Each of the two spins wins a line of 150 and 60 points at 150 coins: 9,150, and 18,300
    // together.
    constexpr int64_t kFirst = 150 + 60 * kJjbxPrice, kAll = 2 * kFirst;
    JjbxBaseInfo halfway = JjbxBase(InFreeGames(1, 2, kFirst), Jjbx::kFreeGames);
    halfway.iIntegral = 60;
    halfway.iCollectCount = 1;
    return WithPageOf(
        kAll, {.name = "free games",
               .steps = {ScattersAsk("ChoiceFreeGames")
                             .Show("choice", "Six scatters let the player choose.", Seen("ChoiceStepUp"), 0),
                         Chosen(Jjbx::kFreeGames, 2),
                         Free(JjbxResult({kJjbxCollector, 150, 1, 1, 1, 2, kFirst}), kFirst)
                             .ComeBack(halfway)
                             .Show("free_spin", "A collector is wild, and wins the scatters' points.",
                                   ReelsStopped(), 2.2f),
                         Free(JjbxResult({kJjbxCollector, 150, 1, 1, 0, 2, kAll}), kFirst)}});
}

// Eight small collectors gather 60 each, and the great one all of that and the 60.
ThemeRound JjbxStepUp() {
    // The zeros here mean nothing new. With the six scatters already on the board, the three grids
    // add one, seven and one collector and so fill all fifteen cells.
    constexpr SeenGrid kFirst = {0, 0, 3, 0, 0, /**/ 0, 0, 0, 0, 0, /**/ 0, 0, 0, 0, 0};
    constexpr SeenGrid kRest = {0, 0, 0, 3, 3, /**/ 0, 0, 3, 3, 3, /**/ 0, 0, 3, 3, 0};
    constexpr SeenGrid kLast = {0, 0, 0, 0, 0, /**/ 0, 0, 0, 0, 0, /**/ 0, 0, 0, 0, 2};
    // The first collector gathers 60, and the eight together 480. The great one takes these 480
    // and the scatters' 60, so 540. That makes 1,080 points, or 162,000 coins. The page shows this
    // sum without the GRAND, which is added only to what the last spin pays.
    constexpr int64_t kWin = (60 + 480 + 540) * kJjbxPrice, kGrand = 12'500;
    JjbxBaseInfo halfway = JjbxBase(InFreeGames(4, 5, 0), Jjbx::kStepUp);
    // Cell 6 is the top of the third column, where the first collector has landed with its 60
    // points. One of the chosen four spins is used and cell 13 has added one, which leaves four of
    // five.
    halfway.iStepValue[6] = 3;
    halfway.iCellValue[6] = 60;
    return WithPageOf(
        kWin,
        {.name = "the step-up game, to a full board",
         .steps = {
             ScattersAsk("ChoiceStepUp"), Chosen(Jjbx::kStepUp, 4),
             Free(
                 JjbxResult(
                     {.grid = kFirst, .isFree = 1, .freeGameType = 2, .left = 4, .total = 5, .addsSpin = 13}))
                 .ComeBack(halfway)
                 .Show("step_up", "A collector gathers the points of the scatters.", ReelsStopped(), 5),
             Free(JjbxResult({kRest, 0, 1, 2, 3, 5})),
             Free(JjbxResult({kLast, 0, 1, 2, 2, 5, kWin, Jjbx::kFullBoard, kGrand}), kWin + kGrand)}});
}

std::vector<ThemeRound> JjbxRounds() {
    using Screen = Slot_BaseMainUILayer;
    // Each pool is added to its jackpot's base: MINI shows 3,000 + 100 and MAJOR 9,000 + 800 in
    // the round that receives this.
    const std::string pools =
        RoomMessage(Jjbx::kJackpotNotice, JjbxJackpotNotice{{}, 0, {100, 700, 800, 900}});
    // A won jackpot is paid by a request of its own, whose answer is marked with 2 where a free
    // spin has 1.
    const auto claim = [](int64_t coins) { return Spun(2, JjbxResult({.isFree = 2}), coins); };
    return {
        {"loss", {Paid(JjbxResult({}))}},
        {"line win",
         {Paid(JjbxResult({kJjbxWin, 150}), 150)
              .Show("win", "A wild completes three symbols.", ReelsStopped(), 1.9f)}},
        JjbxFreeGames(),
        JjbxStepUp(),
        {"a MINOR",
         {Paid(JjbxResult({.jackpot = 2, .jackpotCoins = 6500}))
              .Tap(BonusCards())
              .ComeBack(WithJackpot(JjbxBase(), 2, 6500))
              .Show("pick", "The pot has burst; three equal cards win their jackpot.", LastCardTurned(),
                    1.8f),
          claim(6500).Show("jackpot", "The MINOR is paid.", Opened(&Screen::m_pBonusWin), 8.2f)},
         NeedText("minor", "6,000")},
        {"a full board of scatters",
         {Paid(JjbxResult({SeenGrid{}, 0, 0, 1, 1, 1, 0, Jjbx::kFullBoard, 12'500}), 12'500),
          Free(JjbxResult({kJjbxNothing, 0, 1, 1, 0, 1}))}},
        {"a choice without scatters",
         {Paid(JjbxResult({.freeGameType = Jjbx::kChoice})).Tap({"ChoiceFreeGames"}),
          Chosen(Jjbx::kFreeGames, 1), Free(JjbxResult({kJjbxNothing, 0, 1, 1, 0, 1}))}},
        {"pools that are broadcast",
         {Paid(JjbxResult({})).After(pools, RoomServer::kAll)},
         [](ThemePlayer& player) {
             NeedText("mini", "3,100")(player);
             NeedText("major", "9,800")(player);
             player.Need(Slot_JackpotInfo::GetJackpot(kSlotJjbx) == 40'900, "the lobby knows of the GRAND");
         }},
    };
}

}  // namespace

// The spin itself brings a MINOR of 6,500, but the record to come back to owes the GRAND. The
// round therefore fits only a player who is cut off after the first step: the claim then pays
// 12,500.
ThemeRound JjbxOwedGrand() {
    return {"an owed GRAND",
            {Paid(JjbxResult({.jackpot = 2, .jackpotCoins = 6500}))
                 .Tap(BonusCards())
                 .ComeBack(WithJackpot(JjbxBase(), Jjbx::kFullBoard, 12'500)),
             Spun(2, JjbxResult({.isFree = 2}), 12'500)}};
}

// The captions go by symbol number: 1 is the wild and 11 the drum of the line win. The numbers
// with empty captions include the scatter and the two collectors.
const ThemeEntry kJjbxCase([] {
    return ThemeCase{
        .id = kSlotJjbx,
        .name = "Jjbx",
        .files = {{"slot_gameConfig_jjbx.conf", kWaysRules}, {"jjbxWord.txt", PotGameTexts()}},
        .art = {.backgrounds = {"jjbx_bg_1.jpg", "jjbx_bg_2.jpg"},
                .sheet = "jjbx_sprite_ui.plist",
                .symbols = "jjbx_icon_%d.png",
                .captions = {"", "WILD", "", "", "Bird", "Ship", "Turtle", "Ingot", "Coins", "Fish", "Fan",
                             "Drum", "Tea", "A", "K", "Q"},
                .width = 156,
                .height = 138,
                .fonts = {"jjbx_jp_num.fnt", "jjbx_jp_num_big.fnt", "jjbx_icon_scatter_num.fnt",
                          "jjbx_icon_scatter_num2.fnt", "jjbx_youwin_number.fnt", "jjbx_youwin_number2.fnt"},
                .popUps = {make<Jjbx_EffectBonusWin>(nullptr, 2, 0, 0)->Style()},
                .popUpTitles = {"JACKPOT"},
                .winFrame = {.skeleton = "slot_winframeEff_lanterns47", .win = {.loop = 1}},
                .outline = kJjbxOutline,
                .captioned = {JjbxChoice()}},
        .base = Greeting(JjbxBase()),
        .rounds = JjbxRounds()};
});

}  // namespace SLOTCOMMON_NS
