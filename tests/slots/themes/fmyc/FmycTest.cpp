/*
 * Runs the common suite on the Fmyc case and tests what is particular to the theme: wilds kept for
 * each bet, the sounds of a round, and picks in the middle and at the end of free games. The tests
 * with a player script the room and read the result off the screen. The last four need neither and
 * check plain rules: how wilds climb, and how the three pots reveal, pay and colour their
 * features.
 */
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/fmyc/Fmyc_GameLogic.h"
#include "slots/themes/fmyc/Fmyc_Roller.h"
#include "tests/kit/Packed.h"
#include "tests/slots/themes/RoundSounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/ThreePotsCase.h"
#include "tests/slots/themes/fmyc/FmycCase.h"

namespace SLOTCOMMON_NS {

namespace {

INSTANTIATE_TEST_SUITE_P(Fmyc, ThemeSuite, testing::Values(&kFmycCase));

using FmycGame = GameTest;
using Rows = std::vector<int>;

TEST_F(FmycGame, WithoutAnyOfItsFilesARefusalStillLeadsBackToTheLobby) {
    ThemeCase theme = kFmycCase.Make();
    // The case is a copy of its own, so taking its files away doesn't touch the other tests.
    theme.files.clear();
    ThemePlayer player(*this, theme);
    // The answer has to be in place before the player tries to open, because the refusal comes
    // during that attempt.
    player.house.room.On(kGameAuthenReq, [](Bytes) {
        GameAuthenRes refusal{};
        refusal.cResult = 2;
        return RoomMessage(kGameAuthenRes, refusal);
    });
    EXPECT_FALSE(player.TryToOpen());
    ASSERT_TRUE(Find("BtnConfirm"));
    Tap("BtnConfirm");
    EXPECT_TRUE(RunUntil(SlotHouse::HasLeft));
}

// Bet 2 has a wild in its lowest row when the player leaves it for bet 9, and finds it there when
// he returns. After that only the paid spins move it: one row up with the free games and one more
// with the pick.
TEST_F(FmycGame, EachBetHasItsWildsWhichFeaturesLeaveAlone) {
    ThemePlayer player(*this, kFmycCase.Make(), [](const std::string&, const std::string&) {});
    player.speed = 4;
    player.Enter();
    Slot_BaseMainUILayer& screen = player.Screen();
    const auto choose = [&](int bet) {
        screen.m_pBottomUILayer->setBetIndex(bet);
        screen.CallBackUpdateFrame();
        player.PlayOn(0.5f);
    };
    player.Play("climbing_wild");
    choose(9);
    EXPECT_EQ(RowsOfWilds(&screen), Rows{});
    EXPECT_EQ(TextOf("jackpot4"), "550,000");
    // The note marks cells 0 and 1, the upper two of the first column, which are seen as rows 0
    // and 1.
    player.house.Send({RoomMessage(Fmyc::kChangeBetNotice,
                                   FmycChangeBetNotice{.unitBet = 100, .betNum = 1, .note = {{1, 1}}})});
    player.Await([&] { return RowsOfWilds(&screen) == Rows{0, 1}; }, "the room's wilds of that bet are seen");
    choose(2);
    EXPECT_EQ(RowsOfWilds(&screen), Rows{2});

    std::vector<int> asked;
    for (const std::string& request : player.house.room.Messages(Fmyc::kChangeBetReq))
        asked.push_back(+ReadRecord<FmycChangeBetReq>(AsBytes(request))->unitBet);
    EXPECT_EQ(asked, (std::vector{30, 100}));

    // Each begins with a paid spin.
    player.Play("free_games");
    // The free games have a wild of their own in the second spin, which must not show up among
    // those of the bet.
    EXPECT_EQ(RowsOfWilds(&screen), Rows{1});
    player.Play("pick");
    EXPECT_EQ(RowsOfWilds(&screen), Rows{0});
    // Cell 3 is the top of the second column: the wild that landed in cell 5 has climbed twice.
    EXPECT_EQ(Fmyc_GameLogic::shareGameLogic()->Note().wildState[3], 1);
}

TEST_F(FmycGame, RoundsHaveTheirSoundsAndScattersTakeTheLastActivityCoins) {
    ThemePlayer player(*this, kFmycCase.Make());
    player.speed = 4;
    player.Enter();
    RoundSounds sounds(
        player, "fmyc_",
        "wild_smart main_horse_win main_smallwin scatter_show scatter_fly scatter_add bowl_up "
        "close_trigger bonus_bgm jp_upgrade jp_major rewards_stop bonus_result main_bgm free_enter "
        "free_enter_btn free_bgm free_exadd free_music rewards_num");
    const std::string scatter = "scatter_show scatter_fly ";
    // The scatter is heard twice, once for the paid spin that opens the games and once for the
    // sixth free spin, which adds two.
    EXPECT_EQ(sounds.Of("free_games"),
              scatter +
                  "scatter_add bowl_up close_trigger free_enter free_enter_btn free_bgm wild_smart "
                  "main_horse_win main_smallwin " +
                  scatter + "free_exadd bowl_up scatter_add free_music rewards_num main_bgm");

    // Fourteen symbols and the scatter carry one each.
    for (const auto& [kind, coins] : {std::pair{0, 5}, {1, 20}})
        player.house.Send({RoomMessage(kGameActiveMoney, Packed(kind, coins))});
    EXPECT_EQ(sounds.Of("pick"), scatter +
                                     "scatter_add bowl_up close_trigger bonus_bgm jp_upgrade jp_major "
                                     "rewards_stop bonus_result main_bgm");
    EXPECT_EQ(TextOf("act_coin"), "20");

    // Of the first column an empty cell keeps its symbol.
    auto* reel = static_cast<Fmyc_Roller*>(player.Screen().m_pRoller[0].get());
    // The symbol that has to stay is the 6 in the middle of the first column, left there by the
    // pick's grid.
    reel->ResetRollerIcon(0, std::array{11, kEmptyCell, 12});
    for (const auto& [row, symbol] : {std::pair{0, 11}, {1, 6}, {2, 12}})
        EXPECT_EQ(reel->RowIcon(row)->getIconId(), symbol);
}

// Two steps of the scripted free games are turned into picks, each followed by the answer that
// pays it. The round is then played through once, and resumed once at the pick in the middle.
TEST_F(FmycGame, FreeGamesGoOnAfterAPickAndEndAfterOne) {
    ThemePlayer player(*this, kFmycCase.Make());
    player.speed = 4;
    ThemeRound round = player.Round("free_games");
    const auto pick = [&](size_t spin, int bonusType, int64_t coins) {
        // The record is copied out of the message's bytes, so the changes below don't reach the
        // original step.
        alignas(8) auto result = *ReadRecord<FmycGameInfo>(AsBytes(round.steps[spin].messages[0].bytes));
        // The answer takes the outcome before the bonus type is set, so it doesn't announce the
        // same pick again.
        const FmycGameInfo answer{.gameType = kClaimRequest, .outcome = result.outcome};
        result.outcome.bonusType = bonusType;
        // A new step replaces the old one, and what Show or ComeBack had added to that is gone.
        // The record to come back to is therefore put on after the picks.
        round.steps[spin] = Free(result).Tap(BonusCards(16));
        round.steps.insert(round.steps.begin() + spin + 1, Spun(kClaimRequest, answer, coins));
    };
    constexpr int kMiddle = 5, kLast = 8;
    // The later pick goes first: each one inserts a step behind it, so starting with the fifth
    // spin would move the eighth to index 9.
    pick(kLast, 3, 15'000);
    pick(kMiddle, 12, 15'000);
    // After the fifth spin one of six is left and 600 has been won. The bonus type has to be the
    // one given to that pick.
    auto back = ThreePotsBase<FmycBaseInfo>(InFreeGames(1, 6, 600));
    back.pots.fuNiuLevel = 1;
    back.bonusType = 12;
    round.steps[kMiddle] = round.steps[kMiddle].ComeBack(back);
    player.Enter();
    player.Play(round);
    player.Leave();
    player.Resume(round, kMiddle);
}

// A column is three cells, and cells not written are zero. The fourth case has a wild climb onto a
// new mark, which leaves one there; the last shows that values other than 1 are no wilds.
TEST(FmycWilds, ClimbOneRowAndLeaveAtTheTop) {
    const struct {
        Fmyc::Cells before, marks, after;
    } kCases[] = {{{0, 0, 1}, {}, {0, 1, 0}},
                  {{1, 1, 1}, {}, {1, 1, 0}},
                  {{0, 0, 0, 1}, {}, {}},  // not into the column before
                  {{0, 0, 1}, {0, 1, 1}, {0, 1, 1}},
                  {{0, 2}, {0, 0, 7}, {}}};
    for (const auto& [before, marks, after] : kCases)
        EXPECT_EQ(Fmyc_GameLogic::Climbed(before, marks), after);
}

// The last digit of a type is the kind that wins: 13 ends with 3, and no other kind may come up
// three times. With 15 none of the four does, and the script ends with 5 after four upgrade coins
// in all.
TEST(ThreePotsRules, TheScriptEndsWithTheFirstKindToWin) {
    for (const int type : {1, 2, 3, 4, 11, 12, 13, 14, 15}) {
        // Repeating each type holds every script to the rule, should it differ from one call to
        // the next.
        for (int run = 0; run < 50; ++run) {
            const std::vector<int> script = ThreePots::RevealScript(type);
            const int won = type % 10;
            ASSERT_EQ(script.back(), won);
            for (int kind = 1; kind <= 4; ++kind)
                ASSERT_EQ(std::ranges::count(script, kind) >= 3, kind == won);
            ASSERT_EQ(std::ranges::count(script, ThreePots::kUpgradeCoin), type == 15  ? 4
                                                                           : type > 10 ? 3
                                                                                       : 0);
            ASSERT_TRUE(type == 15 || script[script.size() - 2] != ThreePots::kUpgradeCoin);
        }
    }
    for (const int type : {-1, 0, 5, 10, 16}) EXPECT_TRUE(ThreePots::RevealScript(type).empty()) << type;
}

TEST(ThreePotsRules, BonusTypesAreWorthTheirJackpots) {
    // The grand is 1,000 * 5,000,000 and the pool of 7, so 5,000,000,007, which no longer fits 32
    // bits. Types 14 and 15 pay it twice, pool included.
    const ThreePotsState pots{{.rates = {10, 20, 100, 1000}}};
    constexpr int64_t kBet = 5'000'000, kGrand = 5'000'000'007;
    const std::pair<int, int64_t> kCases[] = {
        {0, 0},          {1, 10 * kBet},   {2, 20 * kBet}, {3, 100 * kBet},  {4, kGrand},     {5, 10 * kBet},
        {11, 20 * kBet}, {12, 100 * kBet}, {13, kGrand},   {14, 2 * kGrand}, {15, 2 * kGrand}};
    for (const auto& [type, coins] : kCases)
        EXPECT_EQ(pots.JackpotValue(ThreePots::JackpotOf(type), kBet, 7), coins) << type;
}

TEST(ThreePotsRules, EachColourComesBeforeAnyComesTwice) {
    using namespace ThreePots;
    const struct {
        int kinds, scatters;
        std::vector<int> colours;
    } kCases[] = {{-1, 2, {}},
                  {7, 2, {}},
                  {6, 0, {}},
                  {1, 2, {kGreen, kGreen}},
                  {6, 2, {kBlue, kRed}},
                  {5, 2, {kRed, kGreen}},
                  {6, 3, {kBlue, kRed, kGreen}}};
    for (const auto& [kinds, scatters, colours] : kCases) {
        std::vector<int> dealt = ScatterColours(kinds, scatters);
        // The colours may be dealt in any order, so they are sorted before comparing, and the
        // lists above have to be in ascending order.
        std::ranges::sort(dealt);
        EXPECT_EQ(dealt, colours) << kinds;
    }
}

}  // namespace

}  // namespace SLOTCOMMON_NS
