#include "framework/ConfigStore.h"
#include "slots/themes/mmkf/Mmkf_DebugButton.h"
#include "slots/themes/mmkf/Mmkf_GameView.h"
#include "tests/slots/themes/LineGames.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/mmkf/MmkfCase.h"
#include "tests/slots/windows/WindowVisit.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Mmkf, ThemeSuite, testing::Values(&kMmkfCase));

using MmkfGame = GameTest;

TEST_F(MmkfGame, TheMultipliersOnALineAddUp) {
    shipped.Write("slot_gameConfig_kafe.conf", ThreeRowRules(13));
    ClearConfInfo();
    const RefPtr<Mmkf_GameLogic> logic(Mmkf_GameLogic::shareGameLogic());
    // The multipliers of the three cells in the middle of a line of five; 0 is no wild.
    const std::pair<std::array<int, 3>, int> cases[] = {{{0, 0, 0}, 1}, {{2, 0, 3}, 5}, {{1, 3, 0}, 3},
                                                        {{3, 1, 0}, 3}, {{2, 2, 2}, 6}, {{3, 3, 3}, 9},
                                                        {{1, 1, 1}, 1}};
    for (const auto& [wilds, multiple] : cases) {
        std::array<int32_t, 15> grid, multiples{};
        PutRows(grid.data(), {6, 5, 8, 10, 12, /**/ 3, 3, 3, 3, 3, /**/ 10, 12, 6, 5, 9});
        for (int i = 0; i < 3; ++i) {
            multiples[4 + 3 * i] = wilds[i];
            if (wilds[i] > 0) grid[4 + 3 * i] = kWildSymbol;
        }
        logic->ParseGameInfoWildMul(grid, 0, multiples);
        EXPECT_EQ(logic->getSlotPrizeResult().llTotalPrize, 50 * multiple)
            << wilds[0] << wilds[1] << wilds[2];
    }
}

TEST_F(MmkfGame, TheTurntableShowsTheAwardAndWildsStayThroughFreeGames) {
    ThemePlayer player(*this, kMmkfCase.Make());
    player.speed = 4;
    Ship(R"(sheet slot_baseWordUI_cafe.plist
  mmkf_loading_left_word.png 30x20
  mmkf_loading_right_word.png 30x20)");
    const ThemeRound& round = player.Round("free games");
    player.Enter();
    EXPECT_FALSE(HasLogged("mmkf_loading_")) << "its sheet is there in time";
    player.PlayUpTo(round, 6);
    EXPECT_EQ(player.Screen().GetMainUiType(), Slot_BaseMainUILayer::kSpinRolling);
    EXPECT_TRUE(Find("2x"));
    player.BeCutOff();

    // Without scatters he is asked first. The greeting has told no values.
    player.Enter();
    MmkfGameInfo award{.iTurntable = {1, 0, 0, 0, 0, 0, 0, 2, 4}, .iFreeTotal = 7, .iFreeLeft = 7};
    std::ranges::fill(award.iIcons, 9);
    const ThemeRound withoutScatters{"award", {Paid(award)}};
    player.PlayUpTo(withoutScatters, 1);
    player.Await([&] { return Find("PopUpSpins"); }, "the turntable has counted");
    EXPECT_EQ(TextOf("turntable_total"), "7");
    player.BeCutOff();

    player.house.baseRecord = round.steps.front().comeBack;
    player.Open();
    player.Await([&] { return Find("PopUpSpins"); }, "the turntable of the greeting has counted");
    EXPECT_EQ(TextOf("turntable_total"), "10");

    auto* panel = make<Mmkf_DebugButton>();
    panel->initInfo(&player.Screen(), Slot_DebugButton::kTestRow, 6, 0);
    player.Screen().addChild(panel);
    for (int button = 5; button >= 0; --button) panel->CallBackTestInfo(button);
    player.Await([&] { return TextOf("turntable_total") == "18"; }, "the test panel's turntable counts");
}

TEST_F(MmkfGame, ItsLastRulePageHasATitleAndItsBoxOffersToGoOn) {
    ThemePlayer player(*this, kMmkfCase.Make(), [](const std::string&, const std::string&) {});
    player.Enter();
    player.Screen().CallBackOpenRule();
    Tap("BtnPrevious");
    ASSERT_TRUE(Find("mmkf_rule_page3.png"));
    EXPECT_EQ(Find("mmkf_rule_page3.png")->getChildren().size(), 1u);
    Screenshot("mmkf_rules.png");
    player.BeCutOff();

    player.house.baseRecord = player.Round("free games").steps[4].comeBack;
    player.Open();
    ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
    EXPECT_TRUE(Find("2x"));
    StepSeconds(0.5f);
    Screenshot("mmkf_box.png");
    Tap("BtnConfirm");
    StepSeconds(0.1f);
    EXPECT_EQ(Find("free_light")->getOpacity(), 255);
}

TEST_F(MmkfGame, CoinsThatComeDuringTheTurntableDontAskAgainWhetherHeGoesOn) {
    ThemePlayer player(*this, kMmkfCase.Make(), [](const std::string&, const std::string&) {});
    player.house.notices = {WindowVisit::BetRules(), WindowVisit::TurboBet(600, false)};
    player.house.baseRecord = player.Round("free games").steps.front().comeBack;
    player.Open();
    ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
    StepSeconds(0.5f);
    Tap("BtnConfirm");
    StepSeconds(1);
    ASSERT_FALSE(Find("MsgBoxPanel"));
    player.Screen().CallBackRefreshMoney(1'000);
    StepSeconds(0.5f);
    EXPECT_FALSE(Find("MsgBoxPanel"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
