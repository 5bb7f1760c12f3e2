#include "tests/slots/themes/vegas/VegasCase.h"

#include "framework/FormatText.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/vegas/Vegas_MainUILayer.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

namespace {

// A spin costs 150 coins, and a prize counts 30 times. The first three of the lines are the rows.
std::string VegasRules() {
    std::string rules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 3
ITEM_COUNT = 18
USE_WILDS = 0,0,1,1,1,1,1,1,1,1,1,1,0,0,0,0,0,0
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,10,20,50
LINE_MODE = 2
RULE_COUNT = 50
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
)";
    for (int line = 0; line < Vegas::kLines; ++line) {
        const int row = line % 3, bend = line / 3;
        rules += FormatText("LINE_RULES_%d = %d,%d,%d,%d,%d\n", line, row, 3 + (row + bend) % 3,
                            6 + (row + bend / 3) % 3, 9 + (row + bend / 9) % 3, 12 + row);
    }
    return rules;
}

constexpr const char* kVegasOutline = R"(
picture vegas_xg_bg_d.png 1024x1024 " " #14502c
picture vegas_rule_bg_d.png 200x200 " " #241838
font vegas_xg_font2_d.fnt 48 0123456789,Bonus:
font vegas_xg_font3_d.fnt 40 0123456789
font vegas_fgenter_font_d.fnt 72 0123456789,
font vegas_fgenter_font1_d.fnt 56 0123456789,x=
skeleton eff_spine_xk_slot_vn_tsk
  slot hint_plate 400x70 " " #06080f at 0,-310
  play appear 0.5, shows hint_plate
  play leave 0.5
  play respins 1.0
  play loop 1.0, shows hint_plate
sheet Vegas_frame_ui.plist
  icon_mask.png 40x40 " " #ffffff
  icon_bg.png 40x40 " " #1c1430
  icon_fenge.png 3x11 " " #e0b040
  icon_line.png 20x6 " " #ffffff
  vegas_frame_jpkuang%d.png 1..4 40x40 " " #701828
  vegas_frame_zigrand.png 96x30 "GRAND" #d09a10
  vegas_frame_zimajor.png 96x30 "MAJOR" #7a2a90
  vegas_frame_ziminor.png 90x30 "MINOR" #286090
  vegas_frame_zimini.png 70x30 "MINI" #307850
  vegas_frame_flashbg.png 78x53 " " #101010
  vegas_frame_flashingzi.png 150x30 "RESPINS" #101010
  vegas_frame_lastrespin.png 220x30 "LAST RESPIN" #101010
  vegas_frame_xgjdtbg.png 56x244 " " #101010
  vegas_frame_xgjdt.png 46x230 " " #f0c020
  vegas_frame_xgicon.png 64x56 "PICK" #b04a20
  vegas_frame_xgtips.png 70x240 " " #241838
sheet Vegas_fgenter_ui.plist
  vegas_totalwin_bg.png 100x143 " " #5a2a78
  vegas_fgenter_youwin.png 300x56 "YOU WIN" #b04a20
  vegas_fgenter_fg.png 300x56 "FREE GAMES" #b04a20
  vegas_fgenter_in2.png 70x40 "IN" #b04a20
  vegas_fgenter_logo2.png 240x50 "RESPINS" #b04a20
  vegas_fgenter_btn.png 240x70 "START" #3c9a4e
  vegas_fgenter_btn2.png 240x70 "COLLECT" #3c9a4e
  vegas_fgenter_gangzi.png 500x4 " " #e0b040
  vegas_totalwin_grand.png 200x46 "GRAND" #d09a10
  vegas_totalwin_jackpot.png 260x46 "JACKPOT" #d09a10
  vegas_totalwin_flashspin.png 190x36 "RESPINS:" #b04a20
  vegas_totalwin_maohao.png 14x30 ":" #b04a20
  vegas_totalwin_cm.png 140x120 "x2" #286090
  vegas_totalwin_zi.png 160x36 "TOTAL:" #b04a20
  vegas_mawin_tbzi.png 220x34 "BONUS WIN" #b04a20
  vegas_mawin_mazi.png 200x40 "MATCHED" #b04a20
sheet vk_slot_Vegas_res/Vegas_bonus_ui.plist
  vegas_xg_paibg.png 136x187 "?" #8a1c1c
  vegas_xg_paibg2.png 136x187 " " #f0ead8
  x%d.png 2..10 100x70 "x%d" #286090
  vegas_xg_bonusbg.png 68x104 " " #0c3018
  vegas_xg_tips.png 260x80 "equal cards win| " #00000000
  vegas_xg_jpqpai.png 90x120 " " #8a1c1c
sheet Vegas_rule_ui.plist
  vegas_rule_icon%d.png 0..10 110x100 "%d"
  vegas_rule_linebg1.png 104x52 " " #101010
  vegas_rule_linebg2.png 18x14 " " #f0c020
  vegas_rule_jiantou.png 80x50 "<" #3c9a4e
  vegas_rule_back.png 200x50 "BACK" #3c9a4e
sheet Vegas_btn_ui.plist
  TS_sl_tc.png 608x302 " " #1b2440
  TS_sl_tc_an.png 200x70 "OK" #3c9a4e
)";

constexpr int64_t kMini = 1'500, kGrand = 300'000;

Vegas_BaseInfo VegasBase(const BaseInfoBase& bets = UsualBets()) {
    Vegas_BaseInfo base{};
    base.stBase = bets;
    base.cGameType = static_cast<uint8_t>(bets.iGameType);
    base.iProgressMax = 40;
    for (int bet = 0; bet < kSlotBetNum; ++bet) {
        base.llMiniJp[bet] = (bet + 1) * kMini / 3;
        base.llMinorJp[bet] = (bet + 1) * 2'000;
        base.llMajorJp[bet] = (bet + 1) * 10'000;
        base.llGrandJp[bet] = (bet + 1) * kGrand / 3;
    }
    return base;
}

// Reel by reel.
constexpr Vegas::Grid kNothing = {4, 5, 6, /**/ 7, 8, 9, /**/ 10, 11, 2, /**/ 4, 6, 8, /**/ 5, 7, 9};
constexpr Vegas::Grid kLine = {4, 3, 6, /**/ 7, 1, 9, /**/ 10, 3, 2, /**/ 4, 6, 8, /**/ 5, 7, 9};
constexpr Vegas::Grid kTwoScatters = {0, 5, 6, /**/ 7, 8, 9, /**/ 10, 0, 2, /**/ 4, 6, 8, /**/ 5, 7, 9};
constexpr Vegas::Grid kThreeScatters = {0, 5, 6, /**/ 7, 8, 9, /**/ 10, 0, 2, /**/ 4, 6, 8, /**/ 5, 7, 0};
constexpr Vegas::Grid kGiantLoses = {4, 5, 6, /**/ 2, 2, 2, 2, 2, 2, 2, 2, 2, /**/ 5, 7, 9};
constexpr Vegas::Grid kGiantWins = {4, 5, 3, /**/ 3, 3, 3, 3, 3, 3, 3, 3, 3, /**/ 5, 7, 9};
constexpr Vegas::Grid kAllAlike = {3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3};

// Values of cells: six that are worth 1,350 coins; with a MINI; a full board; the big cell.
constexpr Vegas::Grid kSixValues = {100, 0, 0, 0, 0, 50, 0, 0, 200, 150, 0, 0, 100, 0, 300};
constexpr Vegas::Grid kWithMini = {100, 0, 0, -1, 0, 50, 0, 0, 200, 150, 0, 0, 100, 0, 300};
constexpr Vegas::Grid kFull = {100, 100, 100, -1, -50, 50, 100, 100, 200, 150, 100, 100, 100, 100, 300};
constexpr Vegas::Grid kBigValue = {0, 0, 0, 200, 200, 200, 200, 200, 200, 200, 200, 200, 0, 100, 0};

Vegas_GameInfo VegasResult(const Vegas::Grid& grid, int64_t win = 0) {
    Vegas_GameInfo result{};
    std::ranges::copy(grid, result.iIcons);
    result.llWinMoney = win;
    return result;
}

Vegas_GameInfo WithValues(Vegas_GameInfo result, const Vegas::Grid& values, int respins) {
    for (int cell = 0; cell < Vegas::kCells; ++cell) {
        result.iCellValue[cell] = values[cell];
        if (values[cell] != 0) result.iIcons[cell] = Vegas::kMoney + std::clamp(values[cell], -3, 0);
        if (values[cell] == Vegas::kMultiplierValue) result.iIcons[cell] = Vegas::kMultiplier;
    }
    result.iRespinLeft = respins;
    return result;
}

// What lies between the values lines up.
Vegas_GameInfo Respin(const Vegas::Grid& values, int left, int64_t win = 0) {
    Vegas_GameInfo result = WithValues(VegasResult(kAllAlike, win), values, left);
    result.iGameType = Vegas::kRespin;
    return result;
}

Vegas_GameInfo Counting(Vegas_GameInfo result, int left, int total, int64_t won) {
    result.iFreeLeft = left;
    result.iFreeTotal = total;
    result.llFreeWin = won;
    return result;
}

Vegas_GameInfo FreeSpin(Vegas_GameInfo result, int left, int64_t won, int total = 6) {
    result.iGameType = Vegas::kFree;
    return Counting(result, left, total, won);
}

Vegas_GameInfo WithPick(Vegas_GameInfo result) {
    result.iBonusPicks = 4;
    result.iBonusMul = 3;
    result.llBonusWin = 5'000;
    result.iProgress = 40;
    return result;
}

Vegas_GameInfo Settlement() {
    Vegas_GameInfo result{};
    result.iGameType = Vegas::kSettlement;
    return result;
}

// The room's greeting for one who has left after that result, in a feature that the other one has opened.
Vegas_BaseInfo LeftAfter(const Vegas_GameInfo& result, const Vegas_GameInfo& opening) {
    Vegas_BaseInfo base = VegasBase(InFreeGames(result.iFreeLeft, result.iFreeTotal, result.llFreeWin));
    for (int cell = 0; cell < Vegas::kCells; ++cell)
        base.iIcons[cell] = std::max(opening.iIcons[cell], opening.iCellValue[cell]);
    std::ranges::copy(result.iCellValue, base.iCellValue);
    base.cGameType = static_cast<uint8_t>(result.iGameType);
    base.cRespinLeft = static_cast<int8_t>(result.iRespinLeft);
    base.cBonusPicks = static_cast<int8_t>(result.iBonusPicks);
    base.cBonusMul = static_cast<int8_t>(result.iBonusMul);
    base.llBonusWin = result.llBonusWin;
    return base;
}

ThemeStep Answer(const Vegas_GameInfo& result, int64_t coins = 0) {
    return Spun(result.iGameType, result, coins);
}

ThemeStep CutAfter(const Vegas_GameInfo& result, int64_t coins = 0, std::vector<std::string> taps = {}) {
    taps.push_back("BtnConfirm");
    return Answer(result, coins).ComeBack(LeftAfter(result, result)).Tap(taps);
}

ThemeStep CutWithin(const Vegas_GameInfo& opening, const Vegas_GameInfo& result, int64_t coins = 0) {
    return CutAfter(result, coins).ComeBack(LeftAfter(result, opening));
}

Sight OpenedOwn(WeakRef<Node> Vegas_MainUILayer::*popUp) {
    return Opened(static_cast<WeakRef<Node> Slot_BaseMainUILayer::*>(popUp));
}

// The bar has that win, and the reels that grid. Of one that has opened respins, a player who is back knows
// only the values.
std::function<void(ThemePlayer&)> EndsWith(int64_t win, const Vegas_GameInfo& grid) {
    return [=](ThemePlayer& player) {
        Slot_BaseMainUILayer& screen = player.Screen();
        player.Need(screen.m_pBottomUILayer->GetShowMoney() == win, "the bar shows the win");
        for (int cell = 0; cell < Vegas::kCells; ++cell) {
            if (player.isBack && grid.iRespinLeft > 0 && grid.iCellValue[cell] == 0) continue;
            const auto& reel = screen.m_pRoller[cell / Vegas::kRows];
            player.Need(
                reel->isVisible() && reel->RowIcon(cell % Vegas::kRows)->getIconId() == grid.iIcons[cell],
                "the reels show the grid that has opened the feature");
        }
    };
}

std::function<void(ThemePlayer&)> MeterShows(float percent) {
    return [=](ThemePlayer& player) {
        player.Need(static_cast<ProgressTimer*>(player.stage.Find("meter"))->getPercentage() == percent,
                    "the meter shows the progress");
        player.Need(!player.stage.Find("scatter_flight"), "no flight is left");
    };
}

std::vector<ThemeRound> VegasRespins() {
    const Vegas_GameInfo six = WithValues(VegasResult(kNothing), kSixValues, 3);
    constexpr int64_t kFullWin = kGrand + kMini + 2'400;
    return {{"respins",
             {CutAfter(six), CutWithin(six, Respin(kSixValues, 2)),
              Answer(Respin(kWithMini, 3))
                  .Show("respins", "A MINI has landed: three respins again.", ReelsStopped(), 0.5f),
              Answer(Respin(kFull, 0, kFullWin), kFullWin)
                  .Show("grand", "A full board wins the GRAND.", OpenedOwn(&Vegas_MainUILayer::m_pGrandJp))
                  .Show("respin_win", "The values are added up.", OpenedOwn(&Vegas_MainUILayer::m_pRespinWin),
                        9)},
             EndsWith(kFullWin, six)}};
}

std::vector<ThemeRound> VegasFreeGames() {
    using Screen = Slot_BaseMainUILayer;
    Vegas_GameInfo award = Counting(VegasResult(kThreeScatters, 450), 6, 6, 150);
    award.llFreeHeld = 150;
    const Vegas_GameInfo loses = VegasResult(kGiantLoses),
                         six = WithValues(VegasResult(kTwoScatters), kSixValues, 3);
    return {{"free_games",
             {CutAfter(award, 450)
                  .Show("free_enter", "Scatters win six free games.", Opened(&Screen::m_pFreeGameEnter)),
              CutWithin(award, FreeSpin(VegasResult(kGiantWins, 600), 5, 750), 600)
                  .Show("free_games", "One giant symbol covers the middle reels.", ReelsStopped(), 0.8f),
              Answer(FreeSpin(loses, 4, 750)), Answer(FreeSpin(loses, 3, 750)),
              Answer(FreeSpin(loses, 2, 750)), Answer(FreeSpin(loses, 1, 750)),
              Answer(FreeSpin(loses, 0, 750))
                  .Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 5.5f)},
             EndsWith(750, award)},
            {"respins win free games, whose last one has a pick and respins",
             {Answer(six), Answer(Counting(Respin(kSixValues, 0, 1'350), 6, 6, 0), 1'350),
              Answer(FreeSpin(loses, 1, 0, 7)),
              CutWithin(six, FreeSpin(WithPick(WithValues(loses, kBigValue, 3)), 0, 0, 7)),
              Answer(Counting(WithValues(Settlement(), {}, 3), 0, 7, 0), 15'000),
              Answer(Counting(Respin(kBigValue, 0, 2'850), 0, 7, 2'850), 2'850)},
             EndsWith(2'850, six)}};
}

std::vector<ThemeRound> VegasRounds() {
    Vegas_GameInfo scatters = VegasResult(kTwoScatters);
    scatters.iProgress = 10;
    std::vector<ThemeRound> rounds = {
        {"loss", {Paid(VegasResult(kNothing))}},
        {"line_win",
         {Paid(VegasResult(kLine, 300), 300).Show("win", "Two dice and a wild win.", ReelsStopped(), 1.3f)}},
        {"scatter_flights", {Paid(scatters)}, MeterShows(25)},
        {"pick",
         {CutAfter(WithPick(VegasResult(kTwoScatters)), 0,
                   {"BonusCard2", "BonusCard5", "BonusCard7", "BonusCard8"})
              .Show("pick", "Cards are turned until two are alike.",
                    Opened(&Slot_BaseMainUILayer::m_pBonusLayer), 8),
          Answer(Settlement(), 15'000)
              .Show("pick_win", "The pair multiplies the bonus.",
                    Opened(&Slot_BaseMainUILayer::m_pBonusWin))},
         MeterShows(0)}};
    std::ranges::move(VegasRespins(), std::back_inserter(rounds));
    std::ranges::move(VegasFreeGames(), std::back_inserter(rounds));
    return rounds;
}

}  // namespace

const ThemeEntry kVegasCase([] {
    const std::map<int, std::string> texts = {
        {3, "Your respins go on."},    {4, "Your free games go on."},
        {5, "Your bonus is waiting."}, {6, "Scatters fill the meter. A full one opens the pick bonus."},
        {7, "What the symbols pay"},   {8, "What they pay in free games"}};
    return ThemeCase{
        .id = kSlotVegas,
        .name = "Vegas",
        .files = {{"Vegas_game_config.conf", VegasRules()}, {"vegas.txt", NumberedTexts(texts, 30)}},
        .art = {.backgrounds = {"vegas_bg_d.png", "vegas_fgbg_d.jpg"},
                .sheet = "Vegas_symbol_ui.plist",
                .symbols = "big_icon_%d.png",
                .captions = {"SCATTER", "WILD", "Lady", "Dice", "Car", "Ring", "A", "K", "Q", "J", "10", "9",
                             "", "MAJOR", "MINOR", "MINI", " ", "x2"},
                .width = 420,
                .height = 360,
                .fonts = {"grand_font.fnt", "roll_icons_font.fnt", "vegas_flash_font_d.fnt"},
                .outline = kVegasOutline},
        .base = Greeting(VegasBase()),
        .rounds = VegasRounds(),
        .hasReplay = false};
});

}  // namespace SLOTCOMMON_NS
