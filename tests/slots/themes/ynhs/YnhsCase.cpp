#include "tests/slots/themes/ynhs/YnhsCase.h"

#include "slots/themes/ynhs/Ynhs_MainUILayer.h"
#include "slots/themes/ynhs/Ynhs_PopUps.h"
#include "tests/slots/themes/LineGames.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;

namespace {

constexpr const char* kYnhsOutline = R"(
picture slot_frameS_lava.png 632x408 " " #3a1414
picture ynhs_frame_L.png 620x980 " " #3a1414
font ynhs_symbol_num.fnt 34 0123456789*
sheet ynhs_lobby_ui.plist
  ynhs_base_reel.png 138x384 " " #14182c
  ynhs_free_reel.png 138x384 " " #2c1418
  ynhs_bonus_reel.png 705x790 " " #101010
  ynhs_gray_icon_%d.png 1..11 130x88 " " #383838
  ynhs_icon_2.png 130x90 " " #a06a10
  ynhs_main_symbol_z1.png 110x40 "MINI" #28904c
  ynhs_main_symbol_z2.png 110x40 "MINOR" #2860c0
  ynhs_main_symbol_z3.png 110x40 "MAJOR" #8030b0
  ynhs_main_symbol_z4.png 110x40 "GRAND" #c02828
  ynhs_main_jp_mini.png 240x60 " " #28904c
  ynhs_main_jp_minor.png 240x60 " " #2860c0
  ynhs_main_jp_major.png 360x64 " " #8030b0
  ynhs_main_jp_grand.png 420x72 " " #c02828
  ynhs_bonus_unlock_bg.png 700x92 " " #00000080
  ynhs_bonus_lock.png 64x64 " " #606878
  ynhs_bonus_unlock_word.png 280x36 "COINS TO UNLOCK" #303440
  ynhs_btn_S_GN.png 200x76 " " #3c9a4e
  ynhs_btn_S_GN_start.png 120x36 "START" #3c9a4e
  ynhs_btn_S_RD_confirm.png 120x36 "OK" #3c9a4e
  ynhs_btn_GN.png 240x76 " " #3c9a4e
  ynhs_btn_GN_back.png 120x36 "BACK" #3c9a4e
  ynhs_result_bonus_word.png 420x60 "BONUS GAME" #5a2a78
  ynhs_rule_btn_arrow.png 70x70 "<" #3c9a4e
  ynhs_rule_page3_bg.png 60x60 " " #e8d8c0
  ynhs_rule_page3_1.png 84x48 " " #806050
  ynhs_rule_page3_2.png 15x11 " " #ffd040
skeleton eff_spine_ynhs_jpk
  slot GRAND 100x20 "GRAND" #c02828 at 0,24
  slot MAJOR 100x18 "MAJOR" #8030b0 at 0,22
  slot MINOR 80x16 "MINOR" #2860c0 at 0,20
  slot MINI 80x16 "MINI" #28904c at 0,20
  play grand 1, shows GRAND
  play major 1, shows MAJOR
  play minor 1, shows MINOR
  play mini 1, shows MINI
skeleton eff_spine_ynhs_bg_hs
  play b_b 0.8, event zc at 0.4
skeleton eff_spine_ynhs_suo
  play kuang 0.4, event lizi at 0.2
  play suo_kai 0.6, event baozha at 0.3
skeleton eff_spine_ynhs_freeagain_tw
  play animation 1.0, event weiyi at 0.3, event bao at 0.6
)";

// The second row, the top row, and 48 more lines that begin in the lowest one. Only symbols 3 and 4 pay.
std::string YnhsRules() {
    std::string rules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 4
ITEM_COUNT = 12
USE_WILDS = 0,0,0,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,5,10,20
ITEM_PRIZES_4 = 0,0,2,4,8
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
LINE_MODE = 2
RULE_COUNT = 50
LINE_RULES_0 = 1,5,9,13,17
LINE_RULES_1 = 0,4,8,12,16
)";
    for (int line = 2; line < 50; ++line)
        rules += FormatText("LINE_RULES_%d = 3,%d,%d,%d,18\n", line, 4 + line % 4, 8 + line / 4 % 4,
                            12 + line / 16);
    return rules;
}

constexpr ReelGrid kNoWin = {7, 5, 9,      6, /**/ 8, 6, 10,      7,  /**/ 11, 7,
                             5, 8, /**/ 6, 9, 8,      5, /**/ 10, 11, 7,       9};
constexpr ReelGrid kLines = {4, 3, 9,      6, /**/ 4, 3, 10,      7,  /**/ 4, 1,
                             5, 8, /**/ 6, 3, 8,      5, /**/ 10, 11, 7,      9};
constexpr ReelGrid kThreeScatters = {0, 5, 9,      6, /**/ 8, 6, 0,       7,  /**/ 11, 7,
                                     5, 8, /**/ 6, 0, 8,      5, /**/ 10, 11, 7,       9};

// A spin costs 150 coins, which is what the code kOneBet pays.
constexpr int64_t kBet = 150, kPool = 40'000;
constexpr int64_t kJackpotWin[kJackpots] = {1'500, 3'000, 15'000, 150'000};
constexpr int kOneBet = 5000;
using Coins = std::map<int, int>;  // by cell of the board

Coins OneBetEach(std::initializer_list<int> cells) {
    Coins coins;
    for (const int cell : cells) coins[cell] = kOneBet;
    return coins;
}

// A round as the room keeps it. It pays a bonus game by itself, also during free games.
class YnhsRoom {
public:
    YnhsRoom& Reels(const ReelGrid& grid, int64_t win = 0) {
        const bool isFree = m_result.iFreeLeft > 0;
        m_result = {.iFreeTotal = m_result.iFreeTotal,
                    .llFreeWin = m_result.llFreeWin + (isFree ? win : 0),
                    .iFreeLeft = m_result.iFreeLeft - isFree,
                    .iGameType = isFree,
                    .llTotalWin = win,
                    .llGrandPool = kPool};
        for (int cell = 0; cell < kReelCells; ++cell)
            m_result.iResult[ChangeIndexToBonusRoller(cell)] = grid[cell];
        if (!isFree) m_lastPaid = grid;
        return *this;
    }
    YnhsRoom& Award(int spins) {
        m_result.iFreeTotal += spins;
        m_result.iFreeLeft += spins;
        return *this;
    }
    YnhsRoom& Lands(const Coins& coins) {
        for (const auto& [cell, code] : coins) m_result.iResult[cell] = code;
        m_result.iCoinCount += static_cast<int>(coins.size());
        if (!coins.empty() && m_result.iCoinCount >= 4) m_result.iRespinLeft = kAllRespins;
        return *this;
    }
    YnhsRoom& Respin(const Coins& landed = {}) {
        m_result.iGameType = kRespin;
        m_result.llTotalWin = 0;
        --m_result.iRespinLeft;
        return Lands(landed);
    }
    YnhsRoom& Ends(int64_t win, bool winsGrand = false) {
        m_result.iRespinLeft = 0;
        m_result.llJackpotWin = winsGrand ? std::exchange(m_result.llGrandPool, 0) + kJackpotWin[3] : 0;
        m_result.llTotalWin = win + m_result.llJackpotWin;
        return *this;
    }

    ThemeStep Step() const { return Spun(m_result.iGameType, m_result, m_result.llTotalWin); }
    ThemeStep StepAndCut(int lockRows = 0) const { return Step().ComeBack(Greeting(lockRows)); }

    Ynhs_BaseInfo Greeting(int lockRows = 0) const {
        Ynhs_BaseInfo base{.stBase = InFreeGames(m_result.iFreeLeft, m_result.iFreeTotal, m_result.llFreeWin),
                           .iRespinLeft = lockRows > 0 ? m_result.iRespinLeft : kAllRespins,
                           .iLockRows = lockRows,
                           .llGrandPool = kPool};
        base.stBase.iGameType = lockRows > 0 ? kRespin : m_result.iGameType;
        std::ranges::copy(m_result.iResult, base.iResult);
        std::ranges::copy(m_lastPaid, base.iLastBaseResult);
        for (int jackpot = 0; jackpot < kJackpots; ++jackpot)
            for (int bet = 0; bet < kSlotBetNum; ++bet)
                base.llJackpot[jackpot][bet] = kJackpotWin[jackpot] * (bet + 1) / 3;
        return base;
    }

private:
    Ynhs_GameInfo m_result = {};
    ReelGrid m_lastPaid = kNoWin;
};

using Screen = Slot_BaseMainUILayer;

const Coins kSixCoins = OneBetEach({4, 6, 13, 23, 28, 38});

Sight LockShows(int row, const std::string& count) {
    return [name = FormatText("lock%d", row), count](const Stage& stage, Screen&) {
        return stage.Find(name) && stage.TextOf(name) == count;
    };
}

void LinesTakeTurns(ThemePlayer& player) {
    for (const std::string text : {"Line 1 Wins 300", "Line 2 Wins 60"})
        player.Await([&] { return player.stage.Find("line_win") && player.stage.TextOf("line_win") == text; },
                     "the bar says: " + text);
}

ThemeRound FreeGames() {
    YnhsRoom room;
    return {"free_games",
            {room.Reels(kThreeScatters, 50)
                 .Award(2)
                 .StepAndCut()
                 .Show("free_games", "Three scatters win free games.", Opened(&Screen::m_pFreeGameEnter)),
             room.Reels(kLines, 360).StepAndCut(), room.Reels(kThreeScatters).Award(1).Step(),
             room.Reels(kLines, 1500).Step().Tap({"PopUpButton"})},
            BarShows(1860)};
}

// The coin in the fourth row counts once that has opened; the one in the top row never does.
ThemeRound Bonus() {
    constexpr int64_t kWin = 8 * kBet + kJackpotWin[0] + 2 * kBet;
    YnhsRoom room;
    return {"bonus",
            {room.Reels(kNoWin).Lands(kSixCoins).Step(),
             room.Respin({{11, -100}, {16, -300}, {21, kOneBet}})
                 .Step()
                 .Show("locked", "Coins in locked rows don't count yet.", LockShows(3, "1"), 0.2f),
             room.Respin({{31, kOneBet}})
                 .StepAndCut(3)
                 .Show("bonus", "The eighth coin has opened a row.", LockShows(2, "3"), 0.2f),
             room.Respin({{27, 2 * kOneBet}}).Step(),
             room.Respin().Ends(kWin).Step().Show("bonus_win", "The coins of the open rows have paid.",
                                                  Opened(&Screen::m_pBonusWin), 8)},
            BarShows(kWin)};
}

ThemeRound JackpotCoins() {
    constexpr int64_t kWin = 4 * kBet + kJackpotWin[1] + kJackpotWin[2];
    YnhsRoom room;
    return {"jackpot_coins",
            {room.Reels(kNoWin).Lands(OneBetEach({4, 13, 23, 38})).Step(),
             room.Respin({{5, -300}, {14, -200}, {39, -400}}).Ends(kWin, true).Step()},
            [](ThemePlayer& player) {
                BarShows(kWin + kPool + kJackpotWin[3])(player);
                player.Need(player.stage.TextOf("grand") == "150,000", "the pool begins anew");
            }};
}

// The first free spin has coins that are too few. The last one wins one more bonus game.
ThemeRound BonusInFreeGames() {
    YnhsRoom room;
    return {"bonus_in_free_games",
            {room.Reels(kThreeScatters).Award(3).Step(),
             room.Reels(kLines, 360).Lands({{7, -300}, {39, -300}}).Step(),
             room.Reels(kNoWin).Lands(kSixCoins).StepAndCut(4), room.Respin().Ends(6 * kBet).Step(),
             room.Reels(kLines, 360).Lands(OneBetEach({7, 15, 23, 31})).StepAndCut(4),
             room.Respin().Ends(4 * kBet).Step()},
            BarShows(720)};
}

ThemeRound BothFeatures() {
    YnhsRoom room;
    return {"bonus, then free games",
            {room.Reels(kThreeScatters, 50).Award(1).Lands(OneBetEach({7, 15, 23, 31})).StepAndCut(4),
             room.Respin().Ends(4 * kBet).Step(), room.Reels(kLines, 360).Step()},
            BarShows(360)};
}

ThemeArt YnhsArt() {
    const char* coin = R"(130x90 " " #c08a14)";
    return {
        .backgrounds = {"ynhs_basebg.jpg", "ynhs_freebg.jpg", "ynhs_bonusbg.jpg", "slot_loadingBG_lava.jpg"},
        .sheet = "ynhs_symbol_ui.plist",
        .symbols = "ynhs_icon_%d.png",
        .captions = {"SCATTER", "WILD", "", "Mask", "Drum", "Flower", "A", "K", "Q", "J", "10", "9"},
        .width = 128,
        .height = 86,
        .fonts = {"ynhs_main_jp_num.fnt", "ynhs_bonus_lock_num.fnt", "ynhs_result_cs_num.fnt"},
        .popUps = {make<Ynhs_EffectFreeGameEnter>(nullptr)->Style(),
                   make<Ynhs_EffectFreeGameWin>(nullptr, 0, 1)->Style(),
                   make<Ynhs_EffectBonusWin>(nullptr, 1)->Style(),
                   make<Ynhs_EffectJackpot>(nullptr, 1, true)->Style(),
                   make<Ynhs_EffectJackpot>(nullptr, 1, false)->Style()},
        .popUpTitles = {"FREE GAMES"},
        .winFrame = {.skeleton = "eff_spine_ynhs_lxk", .win = {.loop = "animation"}},
        .skeletons = {{"eff_spine_ynhs_bonus",
                       {{"smart", coin}, {"idle", coin}, {"pay", coin}, {"scale", coin}},
                       {{"fenshu", {}}}}},
        .outline = kYnhsOutline};
}

}  // namespace

const ThemeEntry kYnhsCase([] {
    return ThemeCase{
        .id = kSlotYnhs,
        .name = "Ynhs",
        .files = {{"slot_gameConfig_lava.conf", YnhsRules()}, {"lavaWord.txt", NumberedTexts({}, 1)}},
        .art = YnhsArt(),
        .base = Greeting(YnhsRoom().Greeting()),
        .rounds = {{"loss", {YnhsRoom().Reels(kNoWin).Step()}},
                   {"line_win",
                    {YnhsRoom().Reels(kLines, 360).Step().Show("win", "Two lines win.", ReelsStopped(), 7)},
                    &LinesTakeTurns},
                   FreeGames(),
                   Bonus(),
                   JackpotCoins(),
                   BonusInFreeGames(),
                   BothFeatures()}};
});

}  // namespace SLOTCOMMON_NS
