/*
 * Scripts the rounds of the Fdll theme: which results the room sends, and what the screen has to
 * show after them. A Spin fills one result record; Paid, Filling or Free then closes it into a
 * step, which Tap, Show and ComeBack extend. Base makes the record the player enters with, and
 * also those he comes back to in the middle of a round. The amounts that Shows expects follow from
 * the constants and from that record, so they have to change together.
 */
#include "tests/slots/themes/fdll/FdllCase.h"

#include "slots/themes/fdll/Fdll_GameLogic.h"
#include "tests/slots/themes/ThemePlayer.h"
#include "tests/slots/themes/fdll/FdllArtOutline.h"

namespace SLOTCOMMON_NS {

namespace {

using namespace fdll;
using Screen = Slot_BaseMainUILayer;

// The three rows are the lines. The player's spin costs 150 coins, and a prize counts 30 times.
constexpr const char* kFdllRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 3
ITEM_COUNT = 14
USE_WILDS = 0,0,1,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,10,20,60
ITEM_PRIZES_7 = 0,0,5,10,20
LINE_MODE = 2
RULE_COUNT = 3
LINE_RULES_0 = 0,3,6,9,12
LINE_RULES_1 = 1,4,7,10,13
LINE_RULES_2 = 2,5,8,11,14
)";

constexpr int kBet = 2;  // the player's
constexpr int kLuBit = 1, kShouBit = 2, kFuBit = 4;
constexpr int64_t kMiniBase = 3'000, kMiniPool = 500, kMinorBase = 6'000;

FdllBaseInfo Base(const BaseInfoBase& bets = UsualBets(), int fullBags = 0,
                  std::array<int, kBags> counts = {1, 1, 0}) {
    FdllBaseInfo base{};
    base.stBase = bets;
    base.iFullBags = fullBags;
    for (const Bag bag : kAllBags) base.stThresholds[bag] = {3, 5};
    // Only the counts at the player's bet are filled; those of the other bets stay zero.
    std::ranges::copy(counts, base.iBagCounts[kBet]);
    base.llPools[0] = kMiniPool;
    // A jackpot's base grows with the bet and doubles with each level. At kBet, the third bet,
    // level 0 is 3 * 1,000 = 3,000 and level 1 is 6,000, which kMiniBase and kMinorBase repeat.
    // With its pool of 500, MINI therefore starts at 3,500.
    for (int level = 0; level < kLevels; ++level)
        for (int bet = 0; bet < kSlotBetNum; ++bet) base.llJPBase[level][bet] = (bet + 1) * (1'000 << level);
    return base;
}

// He has won MINI and found an icon of MINOR.
FdllBaseInfo BaseAfterMini(const BaseInfoBase& bets, int fullBags) {
    // The bag counts stay the usual ones; only the emptied pool and the single MINOR icon tell of
    // the spin before.
    FdllBaseInfo base = Base(bets, fullBags);
    base.llPools[0] = 0;
    base.iJPCollected[1] = 1;
    return base;
}

// Row by row.
using Grid = std::array<int, kCells>;
constexpr Grid kNothing = {3, 5, 8, 10, 2, /**/ 6, 9, 4, 11, 7, /**/ 10, 2, 6, 5, 9};
// Once the mysteries have opened as symbol 3, the middle row begins with three of it: a prize of
// 10, counted 30 times, makes the round's 300.
constexpr Grid kMysteries = {6, 5, 8, 10, 2, /**/ 3, 12, 13, 11, 7, /**/ 10, 2, 6, 5, 9};
// Three of symbol 7 pay 5 and the five of the middle row pay 60, where the 1 stands in for a 3.
// That is 65 * 30 = 1,950, the win of the round that uses it.
constexpr Grid kTwoLines = {7, 7, 7, 10, 2, /**/ 3, 3, 1, 3, 3, /**/ 10, 2, 6, 5, 9};

struct Spin {
    explicit Spin(const Grid& grid, int64_t win = 0) {
        // The grids are written row by row, but the record counts down the columns. Cell 4 is the
        // middle of the second column, so it takes grid[1 * 5 + 1], the seventh number written.
        for (int cell = 0; cell < kCells; ++cell)
            result.iIcons[cell] = grid[cell % kRows * kColumns + cell / kRows];
        result.iReveal = 3;
        result.llWinMoney = win;
    }
    // Items 101 to 103 are the bags of Lu, Shou and Fu, and 201 and 202 are icons of MINI and
    // MINOR. Cells not named keep zero, and a later call adds to an earlier one.
    Spin& With(const std::map<int, int>& itemsByCell) {
        for (const auto& [cell, item] : itemsByCell) result.iPosItems[cell] = item;
        return *this;
    }
    // The counts and the pool are sent together under iBagUpdate. The spins that don't call this
    // leave all three at zero.
    Spin& Raising(std::array<int, kBags> counts, int64_t miniPool) {
        result.iBagUpdate = 1;
        std::ranges::copy(counts, result.iBagCounts);
        result.llPools[0] = miniPool;
        return *this;
    }
    // The name has to be qualified: inside Spin a plain Paid would find this method and not the
    // function that makes a step.
    ThemeStep Paid() const { return SLOTCOMMON_NS::Paid(result, result.llWinMoney); }
    // It's still a paid spin: the free games it opens are all left, so left and total are equal.
    ThemeStep Filling(int bags, int spins) {
        result.iFullBags = bags;
        result.iFreeLeft = result.iFreeTotal = spins;
        return Paid();
    }
    // The sum won so far counts this spin's own win too, so the caller has to add up the wins of
    // the spins before.
    ThemeStep Free(int bags, int left, int total, int64_t won) {
        result.iGameType = 1;
        result.iFullBags = bags;
        result.iFreeLeft = left;
        result.iFreeTotal = total;
        result.llFreeWin = won;
        return SLOTCOMMON_NS::Free(result, result.llWinMoney);
    }

    FdllGameInfo result{};
};

// What the screen shows under these names, and how full the bags are.
auto Shows(std::map<std::string, std::string> texts, std::array<int, kBags> counts) {
    // The expectations are captured by value because the check runs long after this call has
    // returned.
    return [=](ThemePlayer& player) {
        for (const auto& [name, text] : texts)
            player.Need(player.stage.TextOf(name) == text,
                        name + " shows " + text + ", not " + player.stage.TextOf(name));
        for (const Bag bag : kAllBags)
            player.Need(Fdll_GameLogic::GetFudaiAccumNum(bag) == counts[bag], "the bags have their counts");
    };
}

// The expected counts follow on from round to round: {1, 1, 0} at the start, {1, 0, 0} once Shou's
// and Fu's bags are spent, {2, 1, 2} as Raising sends them, {0, 1, 2} after Lu's and then zeros. A
// round put in between has to fit this chain.
std::vector<ThemeRound> Rounds() {
    // The win of 9,800 shown after Fu's games is this 3,500, a line of 300 and MINOR's 6,000. MINI
    // then reads 3,000, since its pool has been paid out.
    constexpr int64_t kMini = kMiniBase + kMiniPool;
    constexpr int kTwoBags = kShouBit | kFuBit, kThreeBags = kTwoBags | kLuBit;
    return {
        {"loss",
         {Spin(kNothing).Paid()},
         Shows({{"mini", "3,500"}, {"grand", "96,000"}, {"shou_spins", "10"}}, {1, 1, 0})},
        {"line win with mysteries",
         {Spin(kMysteries, 300)
              .Paid()
              .Show("win", "Two mysteries have opened and complete a line of ingots.", ReelsStopped(), 2.3f)},
         [](ThemePlayer& player) {
             player.Need(Fdll_GameLogic::shareGameLogic()->getPrizeLines().size() == 2, "the line is found");
             player.Need(!player.stage.Find("mystery"), "no cover is left");
         }},
        {"big win with five of a kind", {Spin(kTwoLines, 1950).Paid()}},
        {"Fu's free games, in which two icons win MINI",
         {Spin(kNothing)
              .With({{4, 102}, {9, 103}})
              .Filling(kTwoBags, 2)
              .Show("free_games", "Two bags are full: their gods bring free games.", Seen("PopUpSpins")),
          Spin(kMysteries, kMini + 300)
              .With({{0, 201}, {2, 202}, {14, 201}})
              .Free(kTwoBags, 1, 2, kMini + 300)
              .ComeBack(BaseAfterMini(InFreeGames(1, 2, kMini + 300), kTwoBags))
              .Show("icons", "Jackpot icons fly to their plates.", ReelsStopped(), 2.2f)
              .Show("jackpot", "The second icon has won MINI.", Opened(&Screen::m_pBonusWin), 8.5f),
          Spin(kNothing, kMinorBase)
              .With({{7, 202}})
              .Free(kTwoBags, 0, 2, kMini + 300 + kMinorBase)
              .Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 6.6f)},
         Shows({{"win", "9,800"}, {"mini", "3,000"}, {"shou_spins", "9"}}, {1, 0, 0})},
        {"bags that grow",
         {Spin(kNothing)
              .With({{1, 101}, {5, 102}, {6, 103}, {13, 103}})
              .Raising({2, 1, 2}, 900)
              .Paid()
              .Show("bags", "Lucky bags fly to their gods.", ReelsStopped(), 1.5f)},
         Shows({{"mini", "3,900"}, {"shou_spins", "10"}}, {2, 1, 2})},
        {"Lu's free games",
         {Spin(kNothing)
              .With({{3, 101}})
              .Filling(kLuBit, 1)
              .Tap({"PopUpButton"})
              .ComeBack(Base(InFreeGames(1, 1, 0), kLuBit, {2, 1, 2}))
              .Show("fewer_symbols", "Lu takes the lowest symbols off the reels.", Seen("pMainNode"), 2),
          Spin(kNothing).Free(kLuBit, 0, 1, 0)},
         Shows({}, {0, 1, 2})},
        {"bags and jackpot icons in one spin",
         {Spin(kNothing).With({{0, 101}, {1, 102}, {2, 103}}).Filling(kThreeBags, 1),
          Spin(kNothing, kMinorBase)
              .With({{0, 202}, {4, 101}, {8, 202}, {12, 103}})
              .Free(kThreeBags, 0, 1, kMinorBase)},
         Shows({{"win", "6,000"}}, {0, 0, 0})},
    };
}

}  // namespace

const ThemeEntry kFdllCase([] {
    return ThemeCase{.id = kSlotFdll,
                     .name = "Fdll",
                     .files = {{"fdll_game_config.conf", kFdllRules},
                               {"fdll.txt", NumberedTexts({{3, "The gods still owe you free games."}}, 31)}},
                     .art = FdllArtOutline(),
                     .base = Greeting(Base()),
                     .rounds = Rounds(),
                     .hasReplay = false};
});

}  // namespace SLOTCOMMON_NS
