/*
 * Plays whole spins through the screen against a room whose results are planned in advance, and
 * compares the coins shown with the room's own books. Plan and the starting state are set before
 * Enter, then taps start the spins and RunUntil or Settle waits for them. Asked lists the spins
 * that reached the room, which also proves when none was sent.
 */
#include "framework/RunLater.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "tests/slots/screen/SlotGame.h"

namespace SLOTCOMMON_NS {
namespace {

const Test_GameInfo kLoss = TestResult({2, 3, 4, 6, 7});
const Test_GameInfo kWin = TestResult({5, 1, 5, 8, 3}, 300);

using SpinFlow = SlotGame;

TEST_F(SpinFlow, TakesThePriceAndPaysTheWin) {
    Plan({kLoss, kWin});
    Enter();
    EXPECT_EQ(TextOf("money"), "10,000");
    EXPECT_TRUE(Screenshot("slot_idle.png"));

    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return money == 10'000 - kPrice; }));
    EXPECT_EQ(TextOf("money"), Balance());
    StepSeconds(0.4f);
    EXPECT_TRUE(Screenshot("slot_spinning.png"));
    Settle();
    EXPECT_EQ(TextOf("money"), Balance());

    TapSpin();
    Settle();
    // Two spins at 150 and one win of 300 cancel out: 10,000 - 150 - 150 + 300.
    EXPECT_EQ(TextOf("money"), "10,000");
    EXPECT_EQ(TextOf("money"), Balance());
    EXPECT_EQ(TextOf("win"), "300");
    EXPECT_TRUE(Screenshot("slot_line_win.png"));
}

TEST_F(SpinFlow, StopsTheReelsAtOnceWhenAsked) {
    Plan({kLoss, kLoss});
    Enter();
    const auto spin = [&](bool stops) {
        TapSpin();
        if (stops) {
            // The second tap has to wait for this button state, or it wouldn't be taken as a
            // request to stop.
            RunUntil([&] { return Screen()->m_pBottomUILayer->getBtnStatus() == 1; });
            TapSpin();
        }
        const int64_t start = Clock::steadyMilliseconds();
        RunUntil([] { return IsIdle(); });
        return Clock::steadyMilliseconds() - start;
    };
    const int64_t usual = spin(false);
    EXPECT_LT(spin(true), usual / 2);
}

TEST_F(SpinFlow, FreeSpinsPayAtTheEnd) {
    // Two free spins are awarded and the first adds a third, so the total goes from 2 to 3. Their
    // wins add up to 300 and 600, but the coins stay at 10,000 - 150 = 9,850 until the last one is
    // over, and only then become 10,450.
    Plan({Awarding(kLoss, 2, 2), FreeSpin(kWin, 1, 2, 300), FreeSpin(kWin, 1, 3, 600),
          FreeSpin(kLoss, 0, 3, 600), kLoss});
    Enter();
    Local().m_iAutoSpinNum = 1;
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return freeWin == 300; }));
    EXPECT_EQ(TextOf("money"), Balance());
    ASSERT_TRUE(RunUntil([&] { return TextOf("win") == "300"; }));
    EXPECT_TRUE(Screenshot("slot_free_spins.png"));
    ASSERT_TRUE(RunUntil([&] { return Screen()->m_pBottomUILayer->GetShowMoney() == 600; }));
    EXPECT_EQ(TextOf("money"), "9,850");

    // The next automatic spin follows.
    freeWin = 0;
    ASSERT_TRUE(RunUntil([&] { return TextOf("money") == "10,450"; }));
    Settle();
    EXPECT_EQ(TextOf("money"), Balance());
    EXPECT_EQ(Asked(), "paid free free free paid ");
    EXPECT_EQ(Local().m_iAutoSpinNum, 0);
}

TEST_F(SpinFlow, AutomaticSpinsEndWithTheirNumberOrTheCoins) {
    Plan({kLoss, kWin, kLoss, kLoss, kLoss});
    Enter();
    // The tapped spin isn't counted among the 2 automatic ones, so three are paid: 650 - 3 * 150 +
    // 300 = 500. With -1 there is no limit, and the coins for two spins end the series.
    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = money = 650;
    Local().m_iAutoSpinNum = 2;
    TapSpin();
    Settle(30);
    EXPECT_EQ(Asked(), "paid paid paid ");
    EXPECT_EQ(TextOf("money"), "500");

    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = money = 2 * kPrice;
    Local().m_iAutoSpinNum = -1;
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
    EXPECT_EQ(TextOf("MsgBoxPanel"), "Text 5");
    EXPECT_EQ(money, 0);
    EXPECT_EQ(Asked(), "paid paid paid paid paid ");
}

TEST_F(SpinFlow, RefusesWhatThePlayerMayNotBet) {
    Enter();
    std::ranges::fill(Slot_BaseGameLogic::m_gameExtraInfo.iNeedLevel, 100);
    // Only bet 1 is open to the player. The refusal moves him to that bet instead of spinning, and
    // the empty list at the end shows that neither refused tap reached the room.
    Slot_BaseGameLogic::m_gameExtraInfo.iNeedLevel[1] = 1;
    Local().m_iUnLockBetIndex = 1;
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
    EXPECT_EQ(TextOf("MsgBoxPanel"), "Text 57");
    Tap("BtnConfirm");
    ASSERT_TRUE(RunUntil([] { return IsIdle(); }));
    EXPECT_EQ(Local().m_iBetIndex, 1);

    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = 50;
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
    EXPECT_EQ(TextOf("MsgBoxPanel"), "Text 5");
    EXPECT_EQ(Asked(), "");
}

// The room settles a spin whose answer the player never sees.
TEST_F(SpinFlow, GoesOnWhereTheConnectionWasCut) {
    Enter();
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return Asked() == "paid "; }));
    // The books already hold the 300 won in free spins, while the screen must still show 9,850
    // after he returns. The last free spin brings the win to 600, and 9,850 + 600 = 10,450 is
    // shown at the end.
    money = 10'000 - kPrice + 300;
    freeWin = 300;
    room.Cut();
    ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
    Tap("BtnConfirm");
    ASSERT_TRUE(RunUntil([] { return !Slot_IntoGameLayer::sharedIntoGameLayer(); }));

    baseInfo.stBase.iGameType = 1;
    baseInfo.stBase.iFreeTotal = 5;
    baseInfo.stBase.iFreeLeft = 1;
    baseInfo.stBase.llFreeWin = 300;
    Plan({FreeSpin(kWin, 0, 5, 600)});
    Enter();
    ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
    EXPECT_EQ(TextOf("MsgBoxPanel"), "Text 3");
    EXPECT_TRUE(Screenshot("slot_resume.png"));
    Tap("BtnConfirm");
    ASSERT_TRUE(RunUntil([&] { return TextOf("money") == "9,850"; }));
    Settle();
    freeWin = 0;
    EXPECT_EQ(TextOf("money"), "10,450");
    EXPECT_EQ(TextOf("money"), Balance());
}

}  // namespace
}  // namespace SLOTCOMMON_NS
