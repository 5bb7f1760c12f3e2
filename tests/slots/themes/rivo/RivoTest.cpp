#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseIcon.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/rivo/RivoCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Rivo, ThemeSuite, testing::Values(&kRivoCase));

using RivoGame = GameTest;

TEST_F(RivoGame, TellsWhatBetsUnlockAndLightsTheReelsThatMayBringAScatter) {
    ThemePlayer player(*this, kRivoCase.Make(), [](const std::string&, const std::string&) {});
    player.Open();
    Screenshot("rivo_opening.png");
    player.Await([] { return SlotHouse::IsIdle(); }, "the splash goes");
    Slot_BaseMainUILayer& screen = player.Screen();
    EXPECT_EQ(TextOf("JackpotTip"), "Bet 250 to unlock the MAJOR");
    EXPECT_TRUE(Find("BetTip"));
    EXPECT_EQ(TextOf("grand"), "62,000");

    player.PlayOn(3.1f);
    screen.m_pBottomUILayer->SetMaxBet();
    EXPECT_FALSE(Find("JackpotTip"));
    EXPECT_EQ(TextOf("grand"), "90,000");

    screen.CallBackOpenRule();
    Screenshot("rivo_rules.png");
    Tap("BtnBack");

    // The first two reels have a scatter each.
    player.PlayUpTo(player.Round("free games, with added ones"), 1);
    player.Await([&] { return Find("column_light"); }, "the third reel is lit");
    player.PlayOn(2);
    EXPECT_EQ(Find("column_light")->getPositionX(), 0);
    player.PlayOn(0.5f);
    EXPECT_EQ(Find("column_light")->getPositionX(), 174);

    EXPECT_EQ(OpenSlotWindow<Slot_BaseIcon>(SlotWindow::kGuideSymbol, {.kind = 11})->getIconId(), 11);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
