#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/egypt/Egypt_AniFreeGameSymbol.h"
#include "slots/themes/egypt/Egypt_DebugButton.h"
#include "slots/themes/egypt/Egypt_MainUILayer.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/egypt/EgyptCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Egypt, ThemeSuite, testing::Values(&kEgyptCase));

TEST(EgyptFreeSymbols, PayOnAnyReelsThatShowThem) {
    const auto rule = std::make_unique<Slot_BaseGameRule>();
    rule->m_iItemPrizes[4] = {0, 5, 30};
    rule->m_iItemPrizes[7] = {0, 1, 2};
    rule->m_iItemPrizes[9] = {0, 0, 5, 25, 2'000'000'000};
    const auto linesOf = [&](std::vector<int> grid, int gameType = 1, int newIndex = -1) {
        EgyptGameInfo result{
            .iGameType = gameType, .iNewIndex = newIndex, .iCollected = {0, 0, 1, 0, 0, 1, 0, 1, 0}};
        std::ranges::copy(grid, result.iIcons);
        return Egypt_GameLogic::ParseEgyptFreeGameInfo(result, *rule, 20);
    };
    using Lines = std::vector<FreeSymbolLineBaseInfo>;
    const std::vector<int> apart = {4, 4, 7, 3, 3, 7, 3, 0, 0, 0, 0, 0, 0, 0, 4};
    EXPECT_EQ(linesOf(apart), (Lines{{4, {true, false, false, false, true}, false, 1'000}}));
    EXPECT_EQ(linesOf(apart, 0), Lines{}) << "a paid spin";
    EXPECT_EQ(linesOf(apart, 1, 2), Lines{}) << "collected only now";
    EXPECT_EQ(linesOf({9, 7, 0, 7, 9, 0, 0, 7, 9, 9, 0, 0, 0, 9, 0}),
              (Lines{{7, {true, true, true}, false, 400},
                     {9, {true, true, true, true, true}, true, 400'000'000'000}}));
}

using EgyptGame = GameTest;

TEST_F(EgyptGame, HoldsItsReelsForAScatterAndCollectsWithoutAny) {
    ThemePlayer player(*this, kEgyptCase.Make(), [](const std::string&, const std::string&) {});
    player.Enter();
    auto& screen = player.Screen<Egypt_MainUILayer>();
    screen.CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_TRUE(Find("slot_aj_gz_fbt2.png"));
    EXPECT_EQ(Find("slot_aj_gz_yq2.png")->getPosition(), Vec2(50, -207));
    Tap("BtnBack");

    // The first and the third reel have a scatter.
    player.PlayUpTo(player.Round("free games"), 1);
    player.Await([&] { return Find("pLight"); }, "the fourth reel is lit");
    EXPECT_EQ(screen.m_pRoller[2]->ResultIcon(0)->getPositionY(), 75) << "its scatter comes with it";
    player.PlayOn(2);
    EXPECT_EQ(Find("pLight")->getPositionX(), 159);
    Screenshot("egypt_near_win.png");
    player.Await([&] { return Find("pLight")->getPositionX() == 323; }, "the last reel is lit");
    player.BeCutOff();

    // The panel of bought games has the symbol of their result, and gets the next one.
    player.Enter();
    player.PlayUpTo(player.Round("bought games, and more without scatters"), 3);
    const auto& panel = player.Screen<Egypt_MainUILayer>().m_pFreeSymbols;
    EXPECT_TRUE(!panel->IsCollected(0) && panel->IsCollected(1) && panel->IsCollected(2));

    auto* buttons = make<Egypt_DebugButton>();
    buttons->initInfo(&player.Screen(), Slot_DebugButton::kTestRow, 10, 0);
    player.Screen().addChild(buttons);
    buttons->CallBackTestInfo(6);
    EXPECT_EQ(TextOf("PopUpSpins"), "10");
}

}  // namespace

}  // namespace SLOTCOMMON_NS
