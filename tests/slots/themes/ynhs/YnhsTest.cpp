#include <set>

#include "slots/framework/shared/Slot_PosConf.h"
#include "slots/themes/ynhs/Ynhs_BottomUILayer.h"
#include "slots/themes/ynhs/Ynhs_GameView.h"
#include "slots/themes/ynhs/Ynhs_RollerLayer.h"
#include "tests/slots/themes/RoundSounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/ynhs/YnhsCase.h"

namespace SLOTCOMMON_NS {
namespace {

using namespace Ynhs;

INSTANTIATE_TEST_SUITE_P(Ynhs, ThemeSuite, testing::Values(&kYnhsCase));

TEST(YnhsRules, CoinCodes) {
    const struct {
        int code;
        bool isCoin;
        int worth;
        bool hasPopUp;
    } cases[] = {{11, false, 0, false},  {12, true, 0, false},    {250, true, 2, false},
                 {-1, true, 0, false},   {-100, true, -1, false}, {-200, true, -2, false},
                 {-300, true, -3, true}, {-400, true, -4, true}};
    for (const auto& [code, isCoin, worth, hasPopUp] : cases)
        EXPECT_EQ(std::tuple(IsCoin(code), WorthOf(code), HasPopUp(code)),
                  std::tuple(isCoin, worth, hasPopUp))
            << code;
}

TEST(YnhsRules, LockCounts) {
    for (const auto& [coins, rows] :
         {std::pair(3, 5), {4, 4}, {7, 4}, {8, 3}, {15, 2}, {19, 1}, {20, 0}, {40, 0}})
        EXPECT_EQ(Ynhs_GameLogic::CalBonusLockCount(coins), rows) << coins;
}

TEST(YnhsRules, StartOrder) {
    EXPECT_EQ(Ynhs_RollerLayer::StartOrder(),
              (std::vector{0, 1,  8,  2,  9,  16, 3,  10, 17, 24, 4,  11, 18, 25, 32, 5,  12, 19, 26, 33,
                           6, 13, 20, 27, 34, 7,  14, 21, 28, 35, 15, 22, 29, 36, 23, 30, 37, 31, 38, 39}));
}

TEST(YnhsRules, LineTexts) {
    const struct {
        int lineMode, times, wildMultiple;
        const char* text;
        int symbol;
    } cases[] = {{1, 1, 1, "Wins 50", 4},
                 {1, 3, 1, "Wins 50 (x3) = 150", 4},
                 {1, 1, 2, "Wins 100 = 50 x 2", 4},
                 {1, 3, 2, "Wins 50 (x3) = 150 x 2", 4},
                 {2, 1, 1, "Line 7 Wins 50", -1},
                 {3, 3, 1, "Line 7 Wins 150 (x3)", -1},
                 {2, 1, 2, "Line 7 Wins 50 x 2", -1},
                 {4, 1, 1, "", -1}};
    for (const auto& [lineMode, times, wildMultiple, text, symbol] : cases) {
        const Slot_BasePrizeItem item{.iLineIndex = 6,
                                      .iLineType = 3,
                                      .iItemId = 4,
                                      .iBasePrize = 5,
                                      .iWildMultiple = wildMultiple,
                                      .iPrize = 5 * times * wildMultiple};
        const auto win = Ynhs_BottomUILayer::DescribeWin(item, lineMode, 10);
        EXPECT_EQ(win.text, text);
        EXPECT_EQ(win.symbol, symbol) << text;
    }
}

using YnhsGame = GameTest;

TEST_F(YnhsGame, DownloadsOfTwoChecksShareTheBar) {
    struct Loading : Ynhs_GameLoading {
        void SetProgressValue(float part) override { shown = part; }
        float shown = -1;
    };
    const RefPtr<Loading> loading = make<Loading>();
    for (const float part : {-1.0f, 0.075f, 0.475f}) {
        loading->CallBackResUpdateEnd(0);
        if (part > 0) loading->CallBackCheckStart();
        loading->CallBackDownloadProcessSize("file", 50, 100, 1, 2);
        EXPECT_FLOAT_EQ(loading->shown, part);
    }
    loading->CallBackResUpdateEnd(0);
    loading->CallBackDownloadProcessSize("file", 50, 100, 1, 2);
    EXPECT_EQ(loading->shown, 1);
}

TEST_F(YnhsGame, TheRestoredReelsTakeNoActivityCoins) {
    ThemePlayer player(*this, kYnhsCase.Make());
    player.speed = 4;
    player.Enter();
    auto& activity = Slot_BaseGameLogic::m_baseActInfo;
    activity.m_bActCoin = true;
    activity.m_iPendingCoin = 100;
    player.Play("jackpot_coins");
    EXPECT_EQ(activity.m_iPendingCoin, 100 - (kReelCells - 4));  // the paid spin's plain symbols
}

TEST_F(YnhsGame, LinesTellWhatTheyHaveWonAlsoWhenAnotherBetIsChosen) {
    ThemePlayer player(*this, kYnhsCase.Make(), [](const std::string&, const std::string&) {});
    player.Enter();
    player.Play("line_win");
    const auto listen = [&] {
        std::set<std::string> told;
        for (int i = 0; i < 20; ++i) {
            player.PlayOn(0.5f);
            if (Find("line_win")) told.insert(TextOf("line_win"));
        }
        return told;
    };
    const std::set<std::string> told = listen();
    EXPECT_EQ(told.size(), 2u);
    player.Screen().m_pBottomUILayer->SetMaxBet();
    EXPECT_EQ(listen(), told);
}

TEST_F(YnhsGame, AReplayIgnoresTheBonusGameThatThePlayerHasLeft) {
    ThemePlayer player(*this, kYnhsCase.Make());
    player.speed = 4;
    player.house.baseRecord = player.Round("bonus").steps[2].comeBack;
    player.WatchReplay(player.Round("line_win"));
}

TEST_F(YnhsGame, DrawsItsLinesAndKeepsEarlierCoinsOffTheBoard) {
    ThemePlayer player(*this, kYnhsCase.Make(), [](const std::string&, const std::string&) {});
    const Vec2 bulletins = Slot_PosConf::g_ptBullPos;
    player.speed = 4;
    player.Enter();
    auto& screen = player.Screen<Ynhs_MainUILayer>();

    screen.CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_EQ(Find("pay_lines")->getChildrenCount(), 2 * 50);
    Screenshot("ynhs_rules.png");
    Tap("BtnBack");

    // Single precision can't tell this worth from its neighbours.
    EXPECT_EQ(YnhsLogic().GetSingleBonusWin(16'777'219), 50'331'657);

    player.PlayUpTo(player.Round("bonus_in_free_games"), 4);
    EXPECT_EQ(TextOf("lock3"), "2");
    player.Await([&] { return screen.m_pBonusWin != nullptr; }, "the bonus game is over");
    EXPECT_EQ(screen.m_pBottomUILayer->GetShowMoney(), 6 * 150);
    player.Await([&] { return screen.m_pBonusWin == nullptr; }, "its win is collected");
    EXPECT_FALSE(Find("lock3"));

    player.BeCutOff();
    EXPECT_EQ(Slot_PosConf::g_ptBullPos, bulletins);
}

TEST_F(YnhsGame, ABonusGameHasItsSounds) {
    ThemePlayer player(*this, kYnhsCase.Make(), [](const std::string&, const std::string&) {});
    player.speed = 3;
    player.Enter();
    RoundSounds sounds(player, "ynhs_",
                       "bonus_pay bonus_translate bonus_expend bonus_lock bonus_bgsmart bonus_reset "
                       "bonus_numcha bonus_unlock bonus_endpay bonus_collect bonus_collect4 rewards_stop");
    const std::string landed = "bonus_bgsmart bonus_reset bonus_numcha ";
    EXPECT_EQ(sounds.Of("bonus"), "bonus_pay bonus_translate bonus_expend bonus_lock " + landed + landed +
                                      "bonus_unlock bonus_numcha " + landed +
                                      "bonus_endpay bonus_collect bonus_collect4 bonus_collect rewards_stop");
}

TEST_F(YnhsGame, ASoundIsHeardThoughItsStepSilencesAllEarlierOnes) {
    ThemePlayer player(*this, kYnhsCase.Make());
    player.speed = 4;
    player.Enter();
    RoundSounds sounds(player, "", "ynhs_free_enter_btn EOF_btn_bonus_spin");
    ThemeRound round = player.Round("bonus_in_free_games");
    round.steps.front() = round.steps.front().Tap({"PopUpButton"});
    EXPECT_EQ(sounds.Of(round), "ynhs_free_enter_btn EOF_btn_bonus_spin");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
