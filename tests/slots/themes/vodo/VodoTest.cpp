#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/vodo/Vodo_EffectMain.h"
#include "slots/themes/vodo/Vodo_GameView.h"
#include "slots/themes/vodo/Vodo_RandomTable.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/vodo/VodoCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Vodo, ThemeSuite, testing::Values(&kVodoCase));

using VodoGame = GameTest;

TEST_F(VodoGame, ShowsItsRulesItsPoolAndTheReelsThatMayBringAScatter) {
    Director::getInstance()->getWindow()->setFrameSize(1560, 720);  // a tall phone
    ThemePlayer player(*this, kVodoCase.Make(), [](const std::string&, const std::string&) {});
    player.Enter();
    auto& screen = player.Screen<Vodo_MainUILayer>();
    Screenshot("vodo_tall.png");
    EXPECT_EQ(screen.m_pTopUILayer->getPositionY(), 1560 - 90);  // below the notch
    EXPECT_NEAR(screen.m_pRandomTable->getPositionY(), 717, 0.01);
    EXPECT_NEAR(Find("grand")->getParent()->getPositionY(), 1225.17, 0.01);

    screen.CallBackOpenRule();
    Screenshot("vodo_rules.png");
    Tap("BtnBack");
    EXPECT_FALSE(screen.m_pRuleLayer);

    EXPECT_EQ(TextOf("grand"), "80,000");
    player.house.Send({RoomMessage(kSlotJPInfo, VodoJPInfo{{}, 0, 5'000'050'000}), RoomServer::kAll});
    player.Await([&] { return TextOf("grand") != "80,000"; }, "the pool runs up");
    EXPECT_NE(TextOf("grand"), "5,000,080,000");
    player.PlayOn(10.5f);
    EXPECT_EQ(TextOf("grand"), "5,000,080,000");

    // The first two reels have a scatter each.
    player.PlayUpTo(player.Round("free games"), 1);
    player.Await([&] { return Find("column_light"); }, "the third reel is lit");
    const float tall = Find("column_light")->getScaleY();
    player.PlayOn(2);
    EXPECT_EQ(Find("column_light")->getPositionX(), 0);
    player.PlayOn(0.5f);
    EXPECT_EQ(Find("column_light")->getPosition(), Vec2(136, -71));
    EXPECT_GT(tall, Find("column_light")->getScaleY());
    player.BeCutOff();

    // Its own box tells him that he lacks coins.
    player.house.money = 10;
    player.Enter();
    player.house.TapSpin();
    EXPECT_TRUE(RunUntil([] { return Vodo_MsgBox::shareMessageBox()->isRunning(); }));
    Screenshot("vodo_no_coins.png");
}

TEST_F(VodoGame, TheSuspenseOfANearWinIsOverOnceHeStopsTheReels) {
    Ship("sound music/game_scatterlong.mp3 3");
    ThemePlayer player(*this, kVodoCase.Make());
    player.Enter();
    FileUtils::getInstance()->addSearchPath("music");
    Slot_BaseSound::SetOpen(true, true);
    Speaker speaker;
    player.PlayUpTo(player.Round("free games"), 1);
    player.Await([&] { return !speaker.Now().empty(); }, "the second scatter has landed");
    player.house.TapSpin();
    EXPECT_TRUE(speaker.Now().empty());
}

}  // namespace
}  // namespace SLOTCOMMON_NS
