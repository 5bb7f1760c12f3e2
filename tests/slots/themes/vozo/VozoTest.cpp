#include "slots/themes/vozo/Vozo_GameView.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/vozo/VozoCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Vozo, ThemeSuite, testing::Values(&kVozoCase));

using VozoGame = GameTest;

TEST_F(VozoGame, ItsPoolRunsUpBonusSymbolsHoldTheReelsAndTheButtonEndsTheCount) {
    ThemePlayer player(*this, kVozoCase.Make(), [](const std::string&, const std::string&) {});
    player.speed = 2;
    player.Enter();
    player.Screen().CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_TRUE(Find("vozo_rule_word3.png"));
    Screenshot("vozo_rules.png");
    Tap("BtnBack");

    EXPECT_EQ(TextOf("mini") + " " + TextOf("minor") + " " + TextOf("major") + " " + TextOf("grand"),
              "30 300 3,000 80,000");
    player.house.Send({RoomMessage(kSlotJPInfo, VozoJPInfo{{}, 0, 50'100}), RoomServer::kAll});
    player.Await([&] { return TextOf("grand") != "80,000"; }, "the pool runs up");
    EXPECT_NE(TextOf("grand"), "80,100");
    player.Await([&] { return TextOf("grand") == "80,100"; }, "it arrives");

    // The second bonus symbol is on the third reel, and the third on the fourth.
    player.PlayUpTo(player.Round("grand"), 1);
    player.Await([&] { return Find("column_light"); }, "the fourth reel is lit");
    EXPECT_EQ(Find("column_light")->getPositionX(), 166);
    player.Await([&] { return Find("column_light")->getPositionX() == 332; }, "and then the fifth");

    // The pick gets no answer that can be read.
    player.Await([&] { return Find("BonusCard1"); }, "the pick opens");
    player.house.Send({RoomMessage(Vozo::kBonusInfoNotice, Packed(int32_t{0})), RoomServer::kMain});
    player.PlayOn(1);
    Tap("Slot_v_RD_top_btn_more.png");
    EXPECT_TRUE(Find("Slot_v_RD_top_btn_quit.png"));
    player.BeCutOff();

    // The count would take a minute. A first press shows it all, and a second one collects.
    ThemeRound round = player.Round("free games, and more of them");
    round.steps.back().taps.clear();
    player.Enter();
    player.PlayUpTo(round, round.steps.size());
    player.Await([&] { return Find("PopUpButton"); }, "the result comes");
    player.PlayOn(7);
    EXPECT_FALSE(Find<ui::Button>("PopUpButton")->isEnabled());
    player.PlayOn(1.5f);
    Tap("PopUpButton");
    Step();
    EXPECT_EQ(TextOf("PopUpAmount"), "900");
    Screenshot("vozo_free_win.png");
    Tap("PopUpButton");
    EXPECT_FALSE(player.Screen().m_pFreeGameWin);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
