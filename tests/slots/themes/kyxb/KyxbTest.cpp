#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/kyxb/Kyxb_FrameUILayer.h"
#include "slots/themes/kyxb/Kyxb_GameLogic.h"
#include "slots/themes/kyxb/Kyxb_MainUILayer.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/RoundSounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/kyxb/KyxbCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Kyxb, ThemeSuite, testing::Values(&kKyxbCase));

TEST(KyxbLogic, TheMultiplierDoublesUpTo1024) {
    const struct {
        bool isFree;
        int falls, multiple;
    } cases[] = {{false, -1, 1}, {false, 0, 1}, {false, 3, 8},   {false, 10, 1024}, {false, 99, 1024},
                 {true, -1, 8},  {true, 1, 16}, {true, 7, 1024}, {true, 8, 1024}};
    for (const auto& [isFree, falls, multiple] : cases)
        EXPECT_EQ(Kyxb_GameLogic::GetDoublingMultiple(isFree, falls), multiple) << isFree << " " << falls;
}

TEST(KyxbLogic, ShortReelsBeginWithTheSecondCellOfTheirColumn) {
    const struct {
        int column, row, cell;
    } cases[] = {{0, 0, 1},  {0, 3, 4},  {1, 3, 9},   {2, 0, 10}, {2, 4, 14},
                 {3, 4, 19}, {4, 0, 21}, {5, -1, 25}, {5, 2, 28}};
    for (const auto& [column, row, cell] : cases) {
        EXPECT_EQ(Kyxb_GameLogic::getIconReslutId(column, row), cell);
        EXPECT_EQ(Kyxb_GameLogic::getIconIndex(cell), row);
    }
}

class KyxbPlay : public GameTest {
protected:
    Kyxb_MainUILayer& Screen() { return player.Screen<Kyxb_MainUILayer>(); }
    Slot_BaseBottomUILayer& Bar() { return *Screen().m_pBottomUILayer.get(); }
    // The multipliers that are lit one after the other, until the round is over.
    std::string Multipliers() {
        std::string lit;
        int last = 0;
        player.Await(
            [&] {
                const int now = Screen().Frame().SelectedMultiple();
                if (now > 0 && std::exchange(last, now) != now) lit += "x" + std::to_string(now) + " ";
                return SlotHouse::IsIdle();
            },
            "the round ends");
        return lit;
    }

    ThemePlayer player{*this, kKyxbCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(KyxbPlay, AfterAStopWhileAColumnBouncesEachSymbolIsSeen) {
    player.Enter();
    player.PlayUpTo(player.Round("loss"), 1);
    player.Await([&] { return Screen().m_pRoller[0]->getRollerType() == Slot_BaseRoller::kRising; },
                 "the first column bounces");
    player.house.TapSpin();
    player.Await(SlotHouse::IsIdle, "the spin ends");
    NeedWholeBoard(player);
}

TEST_F(KyxbPlay, TheColumnAndTheFrameFollowAChainThatIsPaidAtItsEnd) {
    player.Enter();
    EXPECT_FALSE(Find("score"));
    player.PlayUpTo(player.Round("two wins"), 3);
    EXPECT_EQ(TextOf("score"), "60");
    player.Await([&] { return TextOf("score") == "120"; }, "the multiplier reaches the frame");
    EXPECT_EQ(Bar().GetShowMoney(), 180);
    EXPECT_EQ(TextOf("money"), "999,850");
    EXPECT_EQ(Multipliers(), "x2 x4 ");
    NeedWholeBoard(player);

    ThemeRound round = player.Round("free games");
    for (ThemeStep& step : round.steps) step.pictures.clear();
    std::string lit;
    round.begin = [&](ThemePlayer&) {
        player.house.TapSpin();
        lit = Multipliers();
    };
    player.speed = 3;
    player.Play(round);
    EXPECT_EQ(lit, "x1 x2 x8 x16 x32 x8 x16 x8 x16 ");
    player.Play("loss");
    EXPECT_EQ(Screen().Frame().SelectedMultiple(), 1);
    EXPECT_FALSE(Find("score") || Find("free spins left"));
    player.Leave();

    player.house.baseRecord = round.steps[3].comeBack;
    player.Open();
    player.Await([&] { return Screen().GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped; },
                 "the chain goes on");
    EXPECT_EQ(Screen().Frame().SelectedMultiple(), 16);
    EXPECT_EQ(TextOf("free spins left"), "1");
    EXPECT_EQ(Bar().GetShowMoney(), 60 + 480);
    player.Await([&] { return Find("score"); }, "the frame has the grid's win");
    EXPECT_EQ(TextOf("score"), "60");
}

TEST_F(KyxbPlay, TwoScattersSlowTheReelsThreeAreAnnouncedAndTheRulesKeepTheirPage) {
    player.Enter();
    player.PlayUpTo(player.Round("near win"), 1);
    player.Await([&] { return Find("nearwin"); }, "the third column is lit");
    player.PlayOn(2);
    const Slot_BaseRoller& lit = *Screen().m_pRoller[2].get();
    EXPECT_EQ(lit.getRollerType(), Slot_BaseRoller::kRolling);
    player.Await([&] { return lit.getRollerType() == Slot_BaseRoller::kLanding; }, "its result comes down");
    const float height = lit.ResultIcon(0)->getPositionY();
    Step();
    EXPECT_LT(height - lit.ResultIcon(0)->getPositionY(), 15) << "as slowly as before";
    player.PlayOn(1);
    EXPECT_EQ(lit.getRollerType(), Slot_BaseRoller::kIdle);
    EXPECT_EQ(Screen().m_pRoller[3]->getRollerType(), Slot_BaseRoller::kRolling);
    player.house.TapSpin();
    player.PlayOn(0.6f);
    EXPECT_TRUE(SlotHouse::IsIdle());
    EXPECT_FALSE(Find("nearwin"));
    NeedWholeBoard(player);

    Screen().CallBackOpenRule();
    Tap("BtnNext");
    Tap("BtnBack");
    Screen().CallBackOpenRule();
    EXPECT_TRUE(Find("Panel_2") && !Find("Panel_1"));
    Screenshot("kyxb_rules.png");
    Tap("BtnBack");

    player.PlayUpTo(player.Round("highest win in free games"), 1);
    player.PlayOn(2.8f);
    EXPECT_EQ(Bar().getBtnStatus(), Slot_BaseBottomUILayer::kLocked);
    player.PlayOn(0.4f);
    EXPECT_EQ(Bar().getBtnStatus(), Slot_BaseBottomUILayer::kCanStop);
}

TEST_F(KyxbPlay, AChainHasItsSounds) {
    player.speed = 3;
    player.Enter();
    RoundSounds sounds(player, "",
                       "west_spin west_reel_down west_symbol_win west_symbol_clearing west_symbol_wild "
                       "west_symbol_cleared west_symbol_multitrans west_symbol_multiplie Kyxb_reel_down "
                       "Kyxb_win_frame west_symbol_scatter west_btn_stop");
    EXPECT_EQ(sounds.Of("two wins"),
              "west_spin west_reel_down Kyxb_win_frame west_symbol_win west_symbol_clearing west_symbol_wild "
              "west_symbol_cleared west_symbol_multitrans Kyxb_reel_down Kyxb_win_frame west_symbol_win "
              "west_symbol_multiplie west_symbol_clearing Kyxb_win_frame west_symbol_cleared "
              "west_symbol_multitrans Kyxb_reel_down");
    player.stopsReels = true;
    EXPECT_EQ(sounds.Of("near win"), "west_spin west_symbol_scatter west_btn_stop");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
