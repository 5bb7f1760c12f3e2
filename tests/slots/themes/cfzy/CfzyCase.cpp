#include "tests/slots/themes/cfzy/CfzyCase.h"

#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/themes/cfzy/Cfzy_MainUILayer.h"
#include "slots/themes/cfzy/Cfzy_PopUps.h"
#include "tests/slots/themes/AllAboardRounds.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;
using AllAboard::kNothing;
using AllAboard::kScatters;
using AllAboard::kTwoLines;

namespace {

constexpr const char* kCfzyOutline = R"(
picture cfzy_kuang_bg.png 970x465 " " #2c1418
picture cfzy_free_roller_bg.png 970x465 " " #141c2c
picture cfzy_frame_rule.png 520x640 " " #2c1418
picture cfzy_rule_5.png 900x340 "The last page" #1b2440
font cfzy_bonus_num.fnt 130 0123456789,.KMB
font lanterns47_jbp_nf.fnt 24 0123456789,
font cfzy_free_num2.fnt 28 0123456789
sheet cfzy_frame_ui.plist
  cfzy_jp_grand.png 190x22 "GRAND" #c02828
  cfzy_jp_major.png 170x22 "MAJOR" #8030b0
  cfzy_jp_minor.png 170x22 "MINOR" #2860c0
  cfzy_jp_mini.png 170x22 "MINI" #28904c
  cfzy_main_kuang_gan.png 4x450 " " #c08a14
  cfzy_bonus_jbts.png 68x76 " " #6a4a10
sheet cfzy_icon_ui.plist
  cfzy_icon_0.png 180x140 "SCATTER" #7a2a90
  cfzy_icon_1.png 180x140 "WILD" #b04050
  cfzy_icon_2_0.png 545x425 " " #a06a10
  cfzy_bonus_mini.png 400x130 "MINI" #28904c
  cfzy_bonus_minor.png 400x130 "MINOR" #2860c0
  cfzy_bonus_major.png 400x130 "MAJOR" #8030b0
sheet cfzy_btn_ui.plist
  cfzy_btn_m_red.png 200x76 " " #b03a3a
  cfzy_btn_m_ks.png 120x36 "START" #b03a3a
  cfzy_btn_m_blue_trntukan.png 120x36 "OK" #b03a3a
  cfzy_btn_m_blue.png 200x76 " " #2860c0
  cfzy_btn_m_red_kemball.png 110x36 "BACK" #2860c0
  cfzy_btn_l.png 260x76 " " #3c9a4e
  cfzy_btn_l_kemball.png 140x36 "BACK" #3c9a4e
  cfzy_rule_arrow.png 70x70 "<" #3c9a4e
  cfzy_rule_word_%d.png 1..5 400x40 "Rules" #1b2440
  cfzy_free_select_num_2.png 420x90 "2 FREE GAMES" #5a2a78
  cfzy_bonus_wenzi.png 420x60 "BONUS GAME" #5a2a78
skeleton eff_spine_cfzy_cut
  play cut 1.0, event qiehuan at 0.5
skeleton eff_spine_cfzy_sdjs
  play bao 0.2
  play shandian 0.4, event baodian at 0.1
skeleton eff_spine_cfzy_again
  play cx_down 0.5
  play close 0.5, event tw at 0.2
)";

// A spin costs 150 coins, so a value of 50 pays as much.
constexpr int64_t kCoinsAValue = 3, kPool = 40'000;
constexpr int64_t kJackpotWin[kJackpots] = {1'500, 3'000, 15'000, 150'000};
using Values = std::map<int, int>;  // by cell

Grid WithBlock(int symbol, Grid grid = kNothing) {
    std::fill_n(grid.begin() + kBlockCorner, kBlockCells, symbol);
    return grid;
}

Values BlockOf(int value, Values others = {}) {
    for (int cell = kBlockCorner; IsInBlock(cell); ++cell) others[cell] = value;
    return others;
}

// A round as the room keeps it. It pays a bonus game by itself, also during free games.
class CfzyRoom {
public:
    CfzyRoom& Reels(const Grid& grid, int64_t win = 0) {
        const bool isFree = m_result.iFreeLeft > 0;
        m_result = {.iGameType = isFree,
                    .iFreeTotal = m_result.iFreeTotal,
                    .llFreeWin = m_result.llFreeWin + (isFree ? win : 0),
                    .iFreeLeft = m_result.iFreeLeft - isFree,
                    .llWinMoney = win};
        std::ranges::copy(m_reels = grid, m_result.iIcons);
        return *this;
    }
    CfzyRoom& Award(int spins) {
        m_result.iFreeTotal += spins;
        m_result.iFreeLeft += spins;
        return *this;
    }
    CfzyRoom& Lands(const Values& values) {
        for (const auto& [cell, value] : values) {
            m_result.iIcons[cell] = kBonus;
            m_result.iBonusValue[cell] = value;
        }
        if (!values.empty()) m_result.iRespinLeft = 3;
        return *this;
    }
    // Its grid repeats the symbols that are held.
    CfzyRoom& Respin(const Values& landed = {}) {
        m_result.iGameType = kRespin;
        m_result.llWinMoney = 0;
        --m_result.iRespinLeft;
        return Lands(landed);
    }
    CfzyRoom& Ends(int64_t win, bool winsGrand = false) {
        m_result.iRespinLeft = 0;
        m_result.llGrandWin = winsGrand ? kPool + kJackpotWin[kGrand] : 0;
        m_result.llWinMoney = win + m_result.llGrandWin;
        return *this;
    }

    ThemeStep Step() const { return Spun(m_result.iGameType, m_result, m_result.llWinMoney); }
    ThemeStep StepAndCut() const { return Step().ComeBack(Greeting()); }

    CfzyBaseInfo Greeting() const {
        CfzyBaseInfo base{.stBase = InFreeGames(m_result.iFreeLeft, m_result.iFreeTotal, m_result.llFreeWin),
                          .iLeastBet = {50, 100, 150, 400},
                          .iRespinLeft = m_result.iRespinLeft,
                          .llGrandPool = kPool};
        base.stBase.iGameType = m_result.iGameType;
        std::ranges::copy(m_reels, base.iIcons);
        std::ranges::copy(m_result.iBonusValue, base.iBonusValue);
        for (int jackpot = 0; jackpot < kJackpots; ++jackpot)
            for (int bet = 0; bet < kSlotBetNum; ++bet)
                base.llJackpot[jackpot][bet] = kJackpotWin[jackpot] * (bet + 1) / 3;
        return base;
    }

private:
    CfzyGameInfoNotice m_result = {};
    Grid m_reels = {};
};

using Screen = Slot_BaseMainUILayer;

const Values kSixValues = {{0, 50}, {1, 100}, {5, kMiniValue}, {6, 25}, {9, 250}, {13, 75}};
constexpr int64_t kSixPrizes = 500 * kCoinsAValue + kJackpotWin[kMini];

// Also when the time is over that the count of their win would have taken.
void LinesTakeTurns(ThemePlayer& player) {
    const auto& effects = static_cast<Slot_BaseEffectMain&>(*player.Screen().m_pEffectMain.get());
    player.PlayOn(3);
    for (const int cell : {0, 1, 0})
        player.Await([&] { return effects.Cells().SymbolAt(cell) >= 0; }, "the lines take turns");
}

ThemeRound FreeGames() {
    CfzyRoom room;
    return {"free_games",
            {room.Reels(kScatters, 50)
                 .Award(2)
                 .StepAndCut()
                 .Show("free_games", "Three scatters win free games.", Opened(&Screen::m_pFreeGameEnter)),
             room.Reels(WithBlock(3, kTwoLines), 900)
                 .StepAndCut()
                 .Show("block", "One giant symbol takes the three middle reels.", ReelsStopped(), 1.5f),
             room.Reels(WithBlock(kScatter)).Award(1).Step(),
             room.Reels(WithBlock(4, kTwoLines), 1500).Step().Tap({"stop_win"})},
            BarShows(2400)};
}

ThemeRound FullBoard() {
    constexpr int64_t kWin = kSixPrizes + 7 * 50 * kCoinsAValue + kJackpotWin[kMinor] + kJackpotWin[kMajor];
    CfzyRoom room;
    return {
        "respins",
        {room.Reels(kNothing).Lands(kSixValues).StepAndCut(),
         room.Respin({{3, kMajorValue}, {11, kMinorValue}})
             .StepAndCut()
             .Show("respins", "Bonus symbols stay, and each new one brings three respins.", ReelsStopped(),
                   0.4f),
         room.Respin().Step(),
         room.Respin({{2, 50}, {4, 50}, {7, 50}, {8, 50}, {10, 50}, {12, 50}}).StepAndCut(),
         room.Respin({{14, 50}})
             .Ends(kWin, true)
             .Step()
             .Show("bonus_win", "The full board has won the Grand too.", Opened(&Screen::m_pBonusWin), 4.5f)},
        [](ThemePlayer& player) {
            BarShows(kWin + kPool + kJackpotWin[kGrand])(player);
            player.Need(player.stage.TextOf("grand") == "150,000", "the pool begins anew");
        }};
}

// The last free spin wins one more bonus game.
ThemeRound RespinsInFreeGames() {
    CfzyRoom room;
    return {"respins_in_free_games",
            {room.Reels(kScatters).Award(3).Step(), room.Reels(WithBlock(3, kTwoLines), 300).Step(),
             room.Reels(kNothing).Lands(BlockOf(50)).Step(),
             room.Respin({{1, 100}})
                 .StepAndCut()
                 .Show("nine_cells", "In free games the block is held, and six cells spin.", ReelsStopped(),
                       0.4f),
             room.Respin().Step(), room.Respin().Step(), room.Respin().Ends(550 * kCoinsAValue).Step(),
             room.Reels(kNothing).Lands(BlockOf(kMiniValue)).StepAndCut(),
             room.Respin().Ends(kJackpotWin[kMini]).Step()},
            BarShows(300)};
}

ThemeRound BothFeatures() {
    const Values six = {{0, 50}, {1, 50}, {2, 50}, {12, 50}, {13, 50}, {14, 50}};
    CfzyRoom room;
    return {"respins, then free games",
            {room.Reels(kScatters, 50).Award(1).Lands(six).StepAndCut(),
             room.Respin().Ends(300 * kCoinsAValue).Step(), room.Reels(WithBlock(3, kTwoLines), 300).Step()},
            BarShows(300)};
}

// There is nothing left to spin, and the block's Major counts once.
ThemeRound AllBonusInFreeGames() {
    const Values all = BlockOf(kMajorValue, {{0, 50}, {1, 50}, {2, 50}, {12, 50}, {13, 50}, {14, 50}});
    CfzyRoom room;
    return {"fifteen in a free spin",
            {room.Reels(kScatters).Award(1).Step(),
             room.Reels(kNothing).Lands(all).Ends(300 * kCoinsAValue + kJackpotWin[kMajor], true).Step()}};
}

ThemeArt CfzyArt() {
    return {
        .backgrounds = {"cfzy_main_bg.jpg", "cfzy_free_bg.jpg", "cfzy_bonus_bg.jpg", "cfzy_loading_bg.jpg"},
        .sheet = "cfzy_free_ui.plist",
        .symbols = "cfzy_icon_%d_0.png",
        .captions = {"SCATTER", "WILD", "", "Ship", "Turtle", "Ingot", "Coins", "A", "K", "Q", "J", "10"},
        .width = 545,
        .height = 425,
        .popUps = {make<Cfzy_EffectFreeGameEnter>(nullptr, 2)->Style(),
                   make<Cfzy_EffectFreeGameWin>(nullptr, 0, 1, 0)->Style(),
                   make<Cfzy_EffectBonusGameWin>(nullptr, 0, 1, 0)->Style(),
                   make<Cfzy_EffectGrandJP>(nullptr, 1)->Style(),
                   make<Cfzy_EffectMajorJP>(nullptr, 1)->Style()},
        .winFrame = {.skeleton = "eff_spine_cfzy_hrk", .win = {.loop = "win"}},
        .outline = kCfzyOutline};
}

std::string CfzyTexts() {
    return NumberedTexts({{6, "Bet %s to play for the %s"},
                          {10, "3 scatters win free games"},
                          {11, "6 bonus symbols win respins"},
                          {12, "You win %lld"},
                          {13, "Free games"},
                          {14, "The free games are over"},
                          {15, "respins left"},
                          {16, "The bonus game is over"}},
                         16);
}

}  // namespace

const ThemeEntry kCfzyCase([] {
    const std::string bonusRules = "BONUS_MODE = 1\nBONUS_ID = 2\nBONUS_COLS = 1,1,1,1,1\n";
    return ThemeCase{
        .id = kSlotCfzy,
        .name = "Cfzy",
        .files = {{"cfzy_game_config.conf", AllAboard::Rules() + bonusRules}, {"cfzy.txt", CfzyTexts()}},
        .art = CfzyArt(),
        .base = Greeting(CfzyRoom().Greeting()),
        .rounds =
            {{"loss", {CfzyRoom().Reels(kNothing).Step()}},
             {"line_win",
              {CfzyRoom().Reels(kTwoLines, 450).Step().Show("win", "Two lines win.", ReelsStopped(), 4.5f)},
              [](ThemePlayer& player) {
                  player.Need(player.stage.TextOf("message") == "You win 450", "the frame tells the win");
              }},
             {"a win that he cuts short",
              {CfzyRoom().Reels(kTwoLines, 900).Step().Tap({"stop_win"})},
              &LinesTakeTurns},
             FreeGames(),
             FullBoard(),
             RespinsInFreeGames(),
             BothFeatures(),
             AllBonusInFreeGames()},
        .taps = {"PopUpAmount"}};  // or each count would take a minute
});

}  // namespace SLOTCOMMON_NS
