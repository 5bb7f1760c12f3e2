#include "app/GameSceneBase.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseIcon.h"
#include "slots/windows/guide/Slot_NewPlayPoint.h"
#include "slots/windows/history/Slot_HistoryBigWin.h"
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
    for (const char* bubble : {"JackpotTip", "BetTip"})
        EXPECT_TRUE(dynamic_cast<Sprite&>(*Find(bubble)).getTexture()) << bubble;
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
}

TEST_F(RivoGame, TheGuideSpinsForANewPlayerAndPointsAtHisWin) {
    ThemePlayer player(*this, kRivoCase.Make(), [](const std::string&, const std::string&) {});
    player.speed = 2;
    GameSceneBase::m_GlobalGameInfo.m_iLanguageType = 1;  // only these players have a guide
    player.Open();
    Screenshot("rivo_before_guide.png");  // the veil is drawn when it's made, so drawing must have begun
    player.house.Send({RoomMessage(kSlotNewPlayerFlag, Packed(int32_t{1}))});
    player.Await([&] { return Find("1/5"); }, "the guide begins");
    TapAt({640, 400});
    Tap("GuideNext");
    player.Await([&] { return Find("3/5"); }, "the guided spin ends");
    Screenshot("rivo_guide.png");
    const auto isWinner = [](Node* node) {
        auto* icon = dynamic_cast<Slot_BaseIcon*>(node);
        return icon && icon->getIconId() == 11;
    };
    EXPECT_EQ(std::ranges::count_if(Find("pNewPlayPoint")->getChildren(), isWinner), 5);
    for (int tip = 3; tip <= 5; ++tip) TapAt({640, 400});
    EXPECT_TRUE(player.house.Requests().empty());
    EXPECT_TRUE(Slot_HistoryBigWin::GetHistoryInfo(Slot_HistoryBigWin::kNewest).empty());
    EXPECT_EQ(TextOf("grand"), "54,000");  // with the pool
    player.Play("line win");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
