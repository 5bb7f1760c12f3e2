#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/train/Train_DebugButton.h"
#include "slots/themes/train/Train_EffectMain.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/train/TrainCase.h"
#include "tests/slots/windows/WindowVisit.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Train, ThemeSuite, testing::Values(&kTrainCase));

TEST(TrainRules, ABonusSymbolCarriesItsGroupButNeverMoreThanSixCoins) {
    const struct {
        std::vector<int> groups;
        int cell;
        std::vector<int> members;
    } cases[] = {{{1, 0, 2}, 0, {0}},
                 {{2, 1, 0, 2, 2}, 3, {0, 3, 4}},
                 {{0, 0, 0}, 1, {1}},
                 {{1, 1, 1, 1, 1, 1, 1, 1}, 0, {0, 1, 2, 3, 4, 5}},
                 {{1, 1, 1, 1, 1, 1, 1, 1}, 7, {0, 1, 2, 3, 4, 7}}};
    for (const auto& [groups, cell, members] : cases) EXPECT_EQ(Train::GroupOf(groups, cell), members);
}

TEST(TrainRules, NearWins) {
    using enum AllAboardEffects::Wish;
    const struct {
        int scatters, coins;
        bool isFree;
        int column;
        AllAboardEffects::Wish wish;
    } cases[] = {{1, 3, false, 3, kNoWish},  {2, 3, false, 1, kScatters}, {1, 4, false, 0, kBonuses},
                 {2, 4, false, 1, kBoth},    {1, 4, true, 2, kNoWish},    {1, 4, true, 3, kBoth},
                 {2, 4, true, 2, kScatters}, {2, 4, true, 3, kBoth},      {2, 3, true, 3, kScatters}};
    for (const auto& [scatters, coins, isFree, column, wish] : cases)
        EXPECT_EQ(Train::WishOf(scatters, coins, isFree, column), wish)
            << scatters << coins << isFree << column;
}

using TrainGame = GameTest;

TEST_F(TrainGame, ShowsItsRulesANearWinAndItsCoinsThroughAWarning) {
    ThemePlayer player(*this, kTrainCase.Make(), [](const std::string&, const std::string&) {});
    player.speed = 2;
    player.Enter();
    auto& screen = player.Screen<Train_MainUILayer>();
    screen.CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_TRUE(Find("Panel_4") && !Find("Panel_1"));
    Tap("BtnBack");

    // The first two reels have four coins.
    player.PlayUpTo(player.Round("respins and the wheel"), 1);
    player.Await([&] { return Find("NearWin"); }, "the third reel is lit");
    EXPECT_EQ(Find("NearWin")->getPositionX(), 0);
    player.PlayOn(2);
    Screenshot("train_near_win.png");
    player.house.TapSpin();
    player.PlayOn(0.2f);
    EXPECT_FALSE(Find("NearWin"));
    player.BeCutOff();

    player.Enter();
    player.PlayUpTo(player.Round("respins and the wheel"), 3);
    EXPECT_EQ(player.Screen().m_pBottomUILayer->getBtnStatus(), Slot_BaseBottomUILayer::kLocked);
    EXPECT_EQ(TextOf("respins_left"), "2 RESPINS LEFT");
    const auto& effects = static_cast<Train_EffectMain&>(*player.Screen().m_pEffectMain.get());
    EXPECT_TRUE(effects.Cells().At(13, CellEffects::kAllKinds));
}

TEST_F(TrainGame, CoinsThatComeWhileItOpensLetNobodySpinYet) {
    ThemePlayer player(*this, kTrainCase.Make(), [](const std::string&, const std::string&) {});
    player.house.notices = {WindowVisit::BetRules(), WindowVisit::TurboBet(600, false)};
    player.house.Announce();
    Tap("pBtnGame" + std::to_string(kSlotTrain));
    ASSERT_TRUE(player.house.Greet() && RunUntil([] { return SlotHouse::Screen() != nullptr; }));
    player.Screen<Train_MainUILayer>().CallBackRefreshMoney(1'000);
    StepSeconds(0.5f);
    EXPECT_FALSE(SlotHouse::IsIdle());
    EXPECT_TRUE(RunUntil(SlotHouse::IsIdle, 3));
}

TEST_F(TrainGame, EachDropIntoTheBagCountsOnceInFreeGames) {
    ThemePlayer player(*this, kTrainCase.Make());
    player.speed = 4;
    player.Enter();
    TrainLogic().m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llValue = 10}};
    ThemeRound round = player.Round("free games");
    for (const int step : {1, 3}) round.steps[step] = round.steps[step].After(PropsFallen(2));
    player.Play(round);
    EXPECT_EQ(player.Screen().m_pBottomUILayer->GetShowMoney(), 1100 + 2 * 20);
    JbdjModel::getInstance()->m_vcJbdjInfo.clear();
}

}  // namespace
}  // namespace SLOTCOMMON_NS
