// What a theme gets from the screen without saying much.
#include "lobby/logic/models/JbdjModel.h"
#include "tests/slots/framework/screen/ScreenTest.h"

namespace SLOTCOMMON_NS {
namespace {

// Symbol 8 in the last column wins a respin that costs nothing; the coins of free games fly.
class RespinScreen : public Test_MainUILayer {
public:
    using Test_MainUILayer::ShowMaxWin;
    void CallBackGetFreeGameMoney() override { FlyFreeGameMoney(); }
    void CallBackEnterBonusGame() override {
        m_iMainUiType = kSpinIdle;
        m_pBottomUILayer->startAutoSpin();
    }

protected:
    bool HasWonBonusGame() override { return Test_GameLogic::m_gameInfo.iIcons[13] == 8; }
    int TakeSpin(int unitBet, int betNum) override {
        return HasWonBonusGame() ? 2 : Test_MainUILayer::TakeSpin(unitBet, betNum);
    }
};

class SlotPopUps : public ScreenTest {
protected:
    SlotPopUps() {
        AddSlotTheme<Slot_ThemeView<Test_GameLogic, Slot_BaseMsgBox, Slot_BaseGameLoading, RespinScreen>>(
            static_cast<SLOT_SUB_GAME_ID>(kTestGame));
        SlotWinHistory::add = [this](int, int kind, int64_t coins, int) { history.push_back({kind, coins}); };
    }
    ~SlotPopUps() override {
        SlotWinHistory::add = m_add;
        JbdjModel::getInstance()->m_vcJbdjInfo.clear();
    }
    std::vector<std::pair<int, int64_t>> history;

private:
    const decltype(SlotWinHistory::add) m_add = SlotWinHistory::add;
};

TEST_F(SlotPopUps, TheBagRaisesABigWinButNotTheBalance) {
    StandInFor(SlotWindow::kBigWin);
    Plan({TestResult({5, 5, 5, 5, 5}, 1500), kLoss});
    ASSERT_TRUE(Enter());
    Slot_BaseGameLogic::shareGameLogic()->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llNum = 3, .llValue = 500}};
    Local().m_iAutoSpinNum = 1;
    TapSpin();
    ASSERT_TRUE(Await(SlotWindow::kBigWin));
    StepSeconds(3);
    EXPECT_EQ(TextOf("win"), "3,000");
    EXPECT_EQ(TextOf("money"), "11,350");
    EXPECT_EQ(requests[SlotWindow::kBigWin].kind, 2);
    EXPECT_EQ(history, (decltype(history){{2, 1500}}));
    EXPECT_EQ(Asked(), "paid ");

    JbdjModel::getInstance()->m_vcJbdjInfo.clear();
    for (int report = 0; report < 2; ++report) {
        Screen()->CallBackScreenShot(1500, 0, 2, false, 0);
        Step(3);
    }
    ASSERT_TRUE(Settle(30));
    EXPECT_FALSE(Find(SlotWindow::kBigWin));
    EXPECT_EQ(Asked(), "paid paid ");
    EXPECT_EQ(TextOf("money"), Balance());
}

TEST_F(SlotPopUps, TheHighestWinEndsAFreeGameWhoseCoinsThenFly) {
    for (const char* window : {SlotWindow::kBigWin, SlotWindow::kMaxWin, SlotWindow::kFlyGold})
        StandInFor(window);
    Plan({Awarding(kLoss, 5, 5), FreeSpin(TestResult({5, 5, 5, 5, 5}, 9000), 4, 5, 9000)});
    ASSERT_TRUE(Enter());
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return Find(SlotWindow::kBigWin); }, 20));
    static_cast<RespinScreen*>(Screen())->ShowMaxWin(9000, 60);
    Screen()->CallBackScreenShot(9000, 0, 99, false, 1);
    ASSERT_TRUE(RunUntil([&] { return Find(SlotWindow::kFlyGold); }, 20));
    EXPECT_EQ(history.back().first, 99);
    EXPECT_FALSE(Find(SlotWindow::kMaxWin));
    EXPECT_EQ(TextOf("money"), "9,850");

    Screen()->CallBackFirstFlyEnd(requests[SlotWindow::kFlyGold].id);
    Screen()->CallBackAllFlyEnd(requests[SlotWindow::kFlyGold].id);
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TextOf("money"), "18,850");
    EXPECT_EQ(Asked(), "paid free ");
}

TEST_F(SlotPopUps, AThemesOwnSpinsCostNothing) {
    Plan({TestResult({2, 3, 4, 6, 8}), kWin});
    ASSERT_TRUE(Enter());
    TapSpin();
    ASSERT_TRUE(Settle());
    EXPECT_EQ(Sent(kSlotStartReq), (Numbers{{0, 30, 1, 5}, {2, 30, 1, 5}}));
    EXPECT_EQ(TextOf("money"), "10,150");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
