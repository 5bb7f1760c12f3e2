#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "tests/slots/framework/screen/ScreenTest.h"

namespace SLOTCOMMON_NS {
namespace {

using SpinFlow = ScreenTest;

TEST_F(SpinFlow, TakesThePriceAndPaysTheWin) {
    Plan({kLoss, kWin});
    ASSERT_TRUE(Enter());
    EXPECT_EQ(TextOf("money"), "10,000");
    EXPECT_TRUE(Screenshot("slot_idle.png"));

    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return money == 10'000 - kPrice; }));
    EXPECT_EQ(TextOf("money"), Balance());
    StepSeconds(0.4f);
    EXPECT_TRUE(Screenshot("slot_spinning.png"));
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TextOf("money"), Balance());

    TapSpin();
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TextOf("money"), "10,000");
    EXPECT_EQ(TextOf("money"), Balance());
    EXPECT_EQ(TextOf("win"), "300");
    EXPECT_TRUE(Screenshot("slot_line_win.png"));
}

TEST_F(SpinFlow, LinesTellWhatTheyHaveWonAlsoWhenAnotherBetIsChosen) {
    std::string rules = kTestRules;
    rules.replace(rules.find("RULE_COUNT = 1"), 14, "RULE_COUNT = 2\nLINE_RULES_1 = 0,3,6,9,12");
    shipped.Write("test_game_config.conf", rules);
    Test_GameInfo twoLines = TestResult({5, 1, 5, 8, 3}, 600);
    for (const int cell : {0, 3, 6}) twoLines.iIcons[cell] = 5;
    Plan({twoLines});
    ASSERT_TRUE(Enter());
    TapSpin();
    ASSERT_TRUE(Settle());
    Screen()->m_pBottomUILayer->SetMaxBet();
    for (const char* text : {"Line 1 wins 300", "Line 2 wins 300"})
        EXPECT_TRUE(RunUntil([&] { return TextOf("line_win") == text; }, 10)) << text;
}

TEST_F(SpinFlow, StopsTheReelsAtOnceWhenAsked) {
    Plan({kLoss, kLoss});
    ASSERT_TRUE(Enter());
    int endings = 0;
    Screen()->EndAtFastStop([&] { ++endings; });
    const auto spin = [&](bool stops) {
        TapSpin();
        if (stops) {
            RunUntil([&] { return Screen()->m_pBottomUILayer->getBtnStatus() == 1; });
            TapSpin();
            EXPECT_EQ(endings, 1);
        }
        const int64_t start = Clock::steadyMilliseconds();
        RunUntil([] { return IsIdle(); });
        return Clock::steadyMilliseconds() - start;
    };
    const int64_t usual = spin(false);
    EXPECT_LT(spin(true), usual / 2);
}

TEST_F(SpinFlow, FreeSpinsPayAtTheEnd) {
    Plan({Awarding(kLoss, 2, 2), FreeSpin(kWin, 1, 2, 300), FreeSpin(kWin, 1, 3, 600),
          FreeSpin(kLoss, 0, 3, 600), kLoss});
    ASSERT_TRUE(Enter());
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
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TextOf("money"), Balance());
    EXPECT_EQ(Asked(), "paid free free free paid ");
    EXPECT_EQ(Local().m_iAutoSpinNum, 0);
}

TEST_F(SpinFlow, AutomaticSpinsEndWithTheirNumberOrTheCoins) {
    Plan({kLoss, kWin, kLoss, kLoss, kLoss});
    ASSERT_TRUE(Enter());
    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = money = 650;
    Local().m_iAutoSpinNum = 2;
    TapSpin();
    ASSERT_TRUE(Settle(30));
    EXPECT_EQ(Asked(), "paid paid paid ");
    EXPECT_EQ(TextOf("money"), "500");

    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = money = 2 * kPrice;
    Local().m_iAutoSpinNum = -1;
    TapSpin();
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kNoMoneyText]);
    EXPECT_EQ(money, 0);
    EXPECT_EQ(Asked(), "paid paid paid paid paid ");
}

// On narrow screens it lies over the choices of automatic spins, and it may be dragged onto anything.
TEST_F(SpinFlow, ATapOnTheSpeedButtonTapsNothingBehindIt) {
    Lobby().m_iSlotAddSpeedFlag = 6;
    ASSERT_TRUE(Enter());
    Tap("pBtnSpeed");  // ends its guide
    HoldSpin(0.7f);
    ASSERT_TRUE(Find("choices"));
    Tap("pBtnSpeed");
    EXPECT_GT(Director::getInstance()->getTimeScale(), 1);
    EXPECT_TRUE(IsIdle()) << "a spin has begun";
    EXPECT_TRUE(Find("choices"));
}

TEST_F(SpinFlow, RefusesWhatThePlayerMayNotBet) {
    ASSERT_TRUE(Enter());
    std::ranges::fill(Slot_BaseGameLogic::m_gameExtraInfo.iNeedLevel, 100);
    Slot_BaseGameLogic::m_gameExtraInfo.iNeedLevel[1] = 1;
    Local().m_iUnLockBetIndex = 1;
    TapSpin();
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kBetLockedText]);
    Tap("BtnConfirm");
    ASSERT_TRUE(RunUntil([] { return IsIdle(); }));
    EXPECT_EQ(Local().m_iBetIndex, 1);

    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = 50;
    TapSpin();
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kNoMoneyText]);
    EXPECT_EQ(Asked(), "");
}

// The room advises higher bets to a player who has won enough. He taps for one spin then, not for all.
TEST_F(SpinFlow, ARefusalEndsTheAutomaticSpins) {
    money = 999'900;
    Plan({kWin, kLoss, kLoss});
    ASSERT_TRUE(Enter());
    AllowBetsUpTo(9);
    Slot_BaseGameLogic::m_baseLocalInfo.m_betAdvice[0] = {1, 5};
    Local().m_iAutoSpinNum = 100;
    TapSpin();
    ASSERT_EQ(Message(), Slot_BaseText::g_szSlotText[kBetLockedText]);
    Tap("BtnConfirm");
    ASSERT_TRUE(RunUntil([] { return IsIdle(); }));
    EXPECT_EQ(Asked(), "paid ");
    TapSpin();
    ASSERT_TRUE(Settle());
    StepSeconds(5);
    EXPECT_EQ(Asked(), "paid paid ");
    EXPECT_EQ(Sent(kSlotStartReq).back(), (std::vector<int32_t>{0, 60, 1, 5}));
}

// The lobby gets all that the room has booked: what free games have won so far, but nothing twice.
TEST_F(SpinFlow, FreeGamesThatAreCutOffLeaveTheirCoins) {
    const auto leave = [&] {
        room.Cut();
        EXPECT_TRUE(RunUntil(
            [&] { return Find("MsgBoxPanel") && Message() != Slot_BaseText::g_szSlotText[kGoOnText]; }));
        StepSeconds(0.5f);
        Tap("BtnConfirm");
        EXPECT_TRUE(RunUntil(HasLeft));
        EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, money);
    };
    Plan({Awarding(kLoss, 5, 5), FreeSpin(kWin, 4, 5, 300)});
    ASSERT_TRUE(Enter());
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return Find("win") && TextOf("win") == "300"; }));
    leave();

    baseInfo.stBase.iGameType = 1;
    baseInfo.stBase.iFreeTotal = 5;
    baseInfo.stBase.iFreeLeft = 4;
    baseInfo.stBase.llFreeWin = 300;
    for (const bool goesOn : {false, true}) {
        SCOPED_TRACE(goesOn);
        Plan({});
        ASSERT_TRUE(Enter());
        ASSERT_EQ(Message(), Slot_BaseText::g_szSlotText[kGoOnText]);
        if (goesOn) Tap("BtnConfirm");
        StepSeconds(1);
        leave();
    }
}

// The room settles a spin whose answer the player never sees.
TEST_F(SpinFlow, GoesOnWhereTheConnectionWasCut) {
    ASSERT_TRUE(Enter());
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return Asked() == "paid "; }));
    money = 10'000 - kPrice + 300;
    freeWin = 300;
    room.Cut();
    EXPECT_NE(Message(), "");
    Tap("BtnConfirm");
    ASSERT_TRUE(RunUntil([] { return !Slot_IntoGameLayer::sharedIntoGameLayer(); }));

    baseInfo.stBase.iGameType = 1;
    baseInfo.stBase.iFreeTotal = 5;
    baseInfo.stBase.iFreeLeft = 1;
    baseInfo.stBase.llFreeWin = 300;
    Plan({FreeSpin(kWin, 0, 5, 600)});
    ASSERT_TRUE(Enter());
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kGoOnText]);
    EXPECT_TRUE(Screenshot("slot_resume.png"));
    Tap("BtnConfirm");
    ASSERT_TRUE(RunUntil([&] { return TextOf("money") == "9,850"; }));
    ASSERT_TRUE(Settle());
    freeWin = 0;
    EXPECT_EQ(TextOf("money"), "10,450");
    EXPECT_EQ(TextOf("money"), Balance());
}

TEST_F(SpinFlow, AQuestionComesBackAfterWhatHasCoveredIt) {
    baseInfo.stBase.iGameType = 1;
    baseInfo.stBase.iFreeTotal = 5;
    baseInfo.stBase.iFreeLeft = 1;
    baseInfo.stBase.llFreeWin = freeWin = 300;
    Plan({FreeSpin(kWin, 0, 5, 600)});
    ASSERT_TRUE(Enter());
    const TextTable& texts = Slot_BaseText::g_szSlotText;
    ASSERT_EQ(Message(), texts[3]);

    CommonClientRes notice{};
    notice.sKind = 2;
    notice.szText = "The server closes in an hour.";
    room.Send(kGameKickOut, notice);
    ASSERT_TRUE(Await("The server closes in an hour."));
    room.Send(kSlotTurboBetError, Packed(0));
    ASSERT_TRUE(Await(texts[48]));
    for (const int text : {48, 3}) {
        StepSeconds(0.5f);
        ASSERT_EQ(Message(), texts[text]);
        Tap("BtnConfirm");
    }
    ASSERT_TRUE(RunUntil([&] { return Asked() == "free "; }));
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TextOf("money"), "10,300");
}

TEST_F(SpinFlow, PlaysRecordings) {
    struct Panel : ISlotReplayPanel {
        void SetEndNodeVisible() override { setTag(1); }
    };
    WeakRef<Panel> panel;
    Windows::Add(SlotWindow::kReplayPanel,
                 [&](const WindowRequest&) { return (panel = make<Panel>()).get(); });
    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
    const std::string loss = Packed(kLoss);
    const std::string freeGame =
        Packed(Awarding(kWin, 1, 1), FreeSpin(kWin, 0, 1, 300), kLoss /* of another game */);
    for (const std::string& records : {loss, freeGame}) {
        WriteTestReplay(writable, records);
        ASSERT_TRUE(Enter());
        ASSERT_TRUE(panel);
        ASSERT_TRUE(RunUntil([&] { return panel->getTag() == 1; }));
        EXPECT_FALSE(Find("money"));
        EXPECT_EQ(TextOf("total_bet"), "250");
        Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
        ASSERT_TRUE(RunUntil([] { return !Slot_IntoGameLayer::sharedIntoGameLayer(); }));
        EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, money);
        VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
    }
    EXPECT_EQ(Asked(), "");
    Windows::Add(SlotWindow::kReplayPanel, [](const WindowRequest&) { return nullptr; });
}

// Whatever the speed of the game, the gap is one of real time.
TEST_F(SpinFlow, KeepsAGapBetweenSpins) {
    ASSERT_TRUE(Enter());
    for (const float speed : {1.0f, 4.0f}) {
        SCOPED_TRACE(speed);
        Game_BaseAddSpeedLayer::m_iSlotsMinSpinGap = 4000;
        Game_BaseAddSpeedLayer::m_fSlotsTimeScale = speed;
        Director::getInstance()->setTimeScale(speed);
        Plan({kLoss, kLoss});
        Local().m_iAutoSpinNum = 1;
        const size_t before = Asked().size();
        TapSpin();
        RunUntil([&] { return Asked().size() > before; });
        const int64_t start = Clock::steadyMilliseconds();
        RunUntil([&] { return Asked().size() > before + 5; });
        EXPECT_NEAR(Clock::steadyMilliseconds() - start, 4000, 100);
        ASSERT_TRUE(Settle());
    }
    Game_BaseAddSpeedLayer::m_iSlotsMinSpinGap = 360;
    Game_BaseAddSpeedLayer::m_fSlotsTimeScale = 1;
    Director::getInstance()->setTimeScale(1);
}

TEST_F(SpinFlow, ActivityCoinsFlyFromTheirCellToTheBar) {
    struct Flag : ISlotFlight {
        explicit Flag(Node* host) : screen(static_cast<Test_MainUILayer*>(host)) {}
        void initFlagInfo(const Vec2& from, const Vec2& to) override {
            way = {from, to};
            scheduleOnce([this](float) { screen->CallBackFlyFlagEnd(); }, 0.5f, "land");
        }
        Test_MainUILayer* screen;
        std::pair<Vec2, Vec2> way;
    };
    WeakRef<Flag> flag;
    Windows::Add(SlotWindow::kFlyFlag,
                 [&](const WindowRequest& request) { return (flag = make<Flag>(request.host)).get(); });
    ASSERT_TRUE(Enter());
    room.Send(kGameActiveMoney, Packed(int32_t{0}, int32_t{40}));
    room.Send(kGameActiveMoney, Packed(int32_t{1}, int32_t{1}));
    Test_GameInfo result = kLoss;
    std::ranges::fill(result.iIcons, kWildSymbol);
    result.iIcons[2 * 3] = 7;  // the only plain symbol
    Plan({result});
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return flag != nullptr; }));
    EXPECT_EQ(flag->way.first, Vec2(640, 500));
    EXPECT_EQ(flag->way.second, Vec2(358, 684));
    EXPECT_EQ(TextOf("act_coin"), "40");
    StepSeconds(1);
    EXPECT_EQ(TextOf("act_coin"), "41");
    Windows::Add(SlotWindow::kFlyFlag, [](const WindowRequest&) { return nullptr; });
}

}  // namespace
}  // namespace SLOTCOMMON_NS
