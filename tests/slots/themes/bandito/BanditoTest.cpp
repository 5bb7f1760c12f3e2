#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/bandito/Bandito_DebugButton.h"
#include "slots/themes/bandito/Bandito_EffectMain.h"
#include "slots/themes/bandito/Bandito_FrameUILayer.h"
#include "tests/kit/Packed.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/bandito/BanditoCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Bandito, ThemeSuite, testing::Values(&kBanditoCase));

class BanditoPlay : public GameTest {
protected:
    Bandito_MainUILayer& Screen() { return player.Screen<Bandito_MainUILayer>(); }
    CellEffects& Cells() { return static_cast<Bandito_EffectMain&>(*Screen().m_pEffectMain.get()).Cells(); }
    Slot_BaseBottomUILayer& Bar() { return *Screen().m_pBottomUILayer.get(); }
    void AwaitIdle() { player.Await(SlotHouse::IsIdle, "the round ends"); }
    std::string WheelLabels() {
        std::string labels;
        for (int index = 0; index < 6; ++index) labels += TextOf("multiple" + std::to_string(index)) + " ";
        return labels;
    }

    ThemePlayer player{*this, kBanditoCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(BanditoPlay, AFramedWinnerTurnsWildAndTheChainIsMultipliedAndPaidAtItsEnd) {
    constexpr int kFramed = 6;
    player.Enter();
    player.PlayUpTo(player.Round("two wins"), 3);
    EXPECT_EQ(Cells().SymbolAt(kFramed), kWildSymbol);
    EXPECT_EQ(TextOf("score"), "60");
    EXPECT_EQ(Bar().GetShowMoney(), 60);
    player.Await([&] { return TextOf("score") == "120"; }, "the multiplier reaches the score");
    player.Await([&] { return Bar().GetShowMoney() == 180; }, "the score reaches the bar");
    EXPECT_EQ(TextOf("money"), "999,850");
    AwaitIdle();
    NeedWholeBoard(player);
    EXPECT_EQ(Screen().Wheel().curMultiple, 3);

    for (int step = 0; step < 4; ++step) Screen().Wheel().playMultipleEff(Bandito_FrameUILayer::kOneStep);
    EXPECT_EQ(WheelLabels(), "x7 x8 x3 x4 x5 x6 ");
    player.Play("loss");
    EXPECT_EQ(WheelLabels(), "x1 x2 x3 x4 x5  ");
}

TEST_F(BanditoPlay, ANearWinMovesOnUntilAFastStopAndAPrizeWarningLocksThatButton) {
    player.Enter();
    player.PlayUpTo(player.Round("near win"), 1);
    player.Await([&] { return Find("nearwin"); }, "the third column is lit");
    EXPECT_EQ(Find("nearwin")->getPositionX(), 0);
    EXPECT_TRUE(Find("dark column 1") && !Find("dark column 2"));
    player.PlayOn(2.5f);
    EXPECT_EQ(Find("nearwin")->getPositionX(), 140);
    EXPECT_EQ(Screen().m_pRoller[4]->getRollerType(), Slot_BaseRoller::kRolling);
    EXPECT_GT(Screen().m_pEffectMain->getScale(), 1.1f);
    player.house.TapSpin();
    player.PlayOn(1);
    EXPECT_TRUE(SlotHouse::IsIdle());
    EXPECT_FALSE(Find("nearwin") || Find("dark column 0"));
    EXPECT_FLOAT_EQ(Screen().m_pEffectMain->getScale(), 1);
    NeedWholeBoard(player);

    player.PlayUpTo(player.Round("prize warning"), 1);
    player.PlayOn(2.8f);
    EXPECT_EQ(Bar().getBtnStatus(), Slot_BaseBottomUILayer::kLocked);
    player.PlayOn(0.4f);
    EXPECT_EQ(Bar().getBtnStatus(), Slot_BaseBottomUILayer::kCanStop);
    EXPECT_EQ(Screen().m_pRoller[0]->getRollerType(), Slot_BaseRoller::kRolling);
}

TEST_F(BanditoPlay, ResumesABoughtFeatureAndAChainOfAFreeSpin) {
    ThemeRound bought = player.Round("bought free games");
    bought.begin = [](ThemePlayer& player) { player.Open(); };
    player.house.baseRecord += Packed(BaseInfoBaseEx{.iPendingBuyBet = 250});
    player.speed = 4;
    player.Play(bought);
    EXPECT_EQ(player.house.money, ThemePlayer::kCoins - 250 + 60);
    player.Leave();

    // The trigger has won 60, and so has the first grid of this spin; the second one is still to be shown.
    player.house.baseRecord = player.Round("free games").steps[3].comeBack;
    player.Open();
    player.Await([&] { return Screen().GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped; },
                 "the chain goes on");
    EXPECT_EQ(Bar().GetShowMoney(), 120);
    EXPECT_EQ(WheelLabels(), "x2 x3 x4 x5 x6 x1 ");
}

TEST_F(BanditoPlay, HasRulePagesAndADevelopersPanel) {
    player.Enter();
    Screen().CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_TRUE(Find("Panel_3") && !Find("Panel_1"));
    Screenshot("bandito_rules.png");
    Tap("BtnBack");

    auto* panel = make<Bandito_DebugButton>();
    panel->initInfo(&Screen(), 1, 9, 0);
    Screen().addChild(panel);
    panel->CallBackTestBtnDown();
    Tap("freeEnter");
    player.PlayOn(4.1f);
    EXPECT_FLOAT_EQ(Screen().m_pEffectMain->getScale(), 1.2f);
    Tap("freeWin");
    player.PlayOn(0.6f);
    EXPECT_FLOAT_EQ(Screen().m_pEffectMain->getScale(), 1);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
