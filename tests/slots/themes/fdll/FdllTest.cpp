/*
 * Runs the common suite on the Fdll case, then walks one player through what only this theme does.
 * The single test goes from the rules through a growing pool, a refusal and a resumed round to a
 * recording that is turned down. Each part starts from the state the one before has left, so their
 * order matters.
 */
#include "common/LobbyTexts.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/fdll/Fdll_MsgBox.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/fdll/FdllCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Fdll, ThemeSuite, testing::Values(&kFdllCase));

using FdllGame = GameTest;

TEST_F(FdllGame, ShowsItsRulesAndItsBoxAndRefusesRecordings) {
    // The size has to be set before the player enters, because the frame's height checked below
    // depends on it.
    Director::getInstance()->getWindow()->setFrameSize(1560, 720);  // a tall phone
    ThemePlayer player(*this, kFdllCase.Make(), [](const std::string&, const std::string&) {});
    player.Enter();
    Screenshot("fdll_tall.png");
    EXPECT_NEAR(player.Screen().m_pFrameUILayer->getPositionY(), 1126.67, 0.01);

    player.Screen().CallBackOpenRule();
    for (int page = 0; page < 2; ++page) Tap("BtnPrevious");
    EXPECT_TRUE(Find("fdll_rule_page_4.png"));
    EXPECT_TRUE(Find("fdll_rule_subtitle_3.png"));
    Screenshot("fdll_rules.png");
    Tap("BtnBack");

    // A pool that has grown runs up.
    player.PlayUpTo(player.Round("bags that grow"), 1);
    player.Await([&] { return TextOf("mini") != "3,500"; }, "MINI grows");
    // Texts are compared here, which orders them like numbers only because both have the same
    // length. Being below 3,600 at the first change shows that the pool runs up to 3,900 and
    // doesn't jump.
    EXPECT_LT(TextOf("mini"), "3,600");
    player.PlayOn(1);
    EXPECT_EQ(TextOf("mini"), "3,900");
    // The box of the refusal is opened on an idle screen, not in the middle of the spin.
    player.Await(SlotHouse::IsIdle, "the spin ends");

    // A refusal of the room is told in its own box.
    player.Screen().CallBackLevelNotEnough("Come back at level 20.");
    EXPECT_TRUE(Fdll_MsgBox::shareMessageBox()->isRunning());
    Tap("BtnConfirm");

    // The offer to go on is in the theme's own words.
    const ThemeRound& round = player.Round("Lu's free games");
    player.PlayUpTo(round, 1);
    player.BeCutOff();
    // The room's record has to be replaced before the theme opens again, since it is what tells of
    // the free game still owed.
    player.house.baseRecord = round.steps[0].comeBack;
    player.Open();
    ASSERT_TRUE(RunUntil([&] { return Find("The gods still owe you free games."); }));
    Screenshot("fdll_resume.png");
    player.BeCutOff();

    // The recording holds a proper result, that of the losing round, so it is the theme that
    // refuses and not a broken record.
    player.OpenReplay(player.Round("loss").steps[0].messages[0].bytes);
    EXPECT_EQ(TextOf("MsgBoxPanel"), VK_QvGameText::g_szGameText[kTextNoReplay]);
    Tap("BtnConfirm");
    EXPECT_TRUE(RunUntil(SlotHouse::HasLeft));
    EXPECT_TRUE(player.house.Requests().empty());
}

}  // namespace
}  // namespace SLOTCOMMON_NS
