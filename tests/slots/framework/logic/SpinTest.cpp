#include <gmock/gmock.h>

#include "slots/framework/rules/Slot_BaseSpeGameRule.h"
#include "tests/slots/framework/logic/SlotRoom.h"

namespace SLOTCOMMON_NS {
namespace {

using testing::ElementsAre;

using Spin = SlotRoom;

TEST_F(Spin, AsksForResultsAndEvaluatesThem) {
    Enter();
    Test_GameInfo result = TestResult({5, 1, 5, 9, 9}, 300);
    result.iGameType = 1;
    result.iFreeTotal = 8;
    result.iFreeLeft = 7;
    result.llFreeWin = 300;
    result.fAddLevel = 0.5f;
    room.On(kSlotStartReq, [&](Bytes) { return RoomMessage(kSlotGameInfo, result); });

    EXPECT_EQ(logic->getTotalPlayMoney(), 150);
    logic->SendGameStartReq(1, 30, 1);
    EXPECT_EQ(Heard(1), Texts{"result"});
    EXPECT_EQ(room.Messages(kSlotStartReq),
              Texts{RoomMessage(kSlotStartReq, Packed(int32_t{1}, int32_t{30}, int32_t{1}, int32_t{5}))});

    EXPECT_EQ(logic->getSlotPrizeResult().llTotalPrize, 10);
    EXPECT_EQ(Test_GameLogic::m_gameInfo.llWinMoney, 300);
    EXPECT_TRUE(Local().m_bFreeGameAdd);
    for (const auto* base : {&std::as_const(Local().m_baseInfo), &Test_GameLogic::m_baseInfo.stBase}) {
        EXPECT_EQ(base->iGameType, 1);
        EXPECT_EQ(base->iFreeLeft, 7);
        EXPECT_EQ(base->llFreeWin, 300);
    }
    EXPECT_FLOAT_EQ(Player().m_fNowExp, 0.5f);

    room.Send(kSlotGameInfo, Packed(int32_t{1}));  // cut
    StepSeconds(0.1f);
    EXPECT_TRUE(screens.heard.empty());
}

TEST_F(Spin, PutsActivityCoinsOnPlainSymbols) {
    Enter();
    room.Send(kGameActiveMoney, Packed(int32_t{0}, int32_t{40}));
    room.Send(kGameActiveMoney, Packed(int32_t{1}, int32_t{2}));
    EXPECT_EQ(Heard(2), (Texts{"activity coins", "activity coins"}));

    Test_GameInfo result = TestResult({0, 1, 3, 1, 4});
    for (int i = 0; i < 15; ++i)
        if (i % 3 != 1) result.iIcons[i] = 1;
    room.Send(kSlotGameInfo, result);
    EXPECT_EQ(Heard(1), Texts{"result"});
    EXPECT_EQ(logic->m_iResultFlag[7] + logic->m_iResultFlag[13], 2);
    EXPECT_EQ(Player().m_iActiCoin, 42);

    room.Send(kSlotGameInfo, result);  // none are left
    EXPECT_EQ(Heard(1), Texts{"result"});
    EXPECT_EQ(logic->m_iResultFlag, SlotCells{});
    EXPECT_EQ(Player().m_iActiCoin, 42);
}

TEST_F(Spin, TellsNewFreeGamesFromAddedOnes) {
    Open();
    const struct {
        int total, left;
        bool hasGiven;
        int added;
    } cases[] = {
        {10, 10, true, 0}, {10, 9, false, 0}, {15, 13, true, 5}, {15, 12, false, 0}, {0, 0, false, 0}};
    for (const auto& c : cases) {
        Test_GameInfo result{};
        result.iFreeTotal = c.total;
        result.iFreeLeft = c.left;
        logic->CallBackHandleMainSocketNetMsg(AsBytes(RoomMessage(kSlotGameInfo, result)));
        EXPECT_EQ(Local().m_bFreeGameAdd, c.hasGiven) << c.left;
        EXPECT_EQ(Local().m_iFreeGameAddNum, c.added) << c.left;
    }
}

// Its symbols come as tens and pay by their number. The first column takes no part.
class LargeGrid_GameLogic : public Test_GameLogic {
public:
    LargeGrid_GameLogic() { m_gameRule.LoadGameConf("large.conf"); }
    Slot_BaseGameRule& GameRule() override { return m_gameRule; }
    void ChangeReslutForParseGameInfo(std::span<int> grid, int) override {
        for (int& code : grid) code /= 10;
    }
    Slot_BaseSpeGameRule m_gameRule;
};

TEST_F(Spin, MayBeEvaluatedByARuleObjectOfTheTheme) {
    shipped.Write(
        "large.conf",
        "[MAIN]\nCOL_COUNT = 5\nROW_COUNT = 3\nITEM_COUNT = 10\nLINE_MODE = 4\nBASE_NUMS = 0,0,0,0,0,4\n"
        "ITEM_PRIZES_5 = 0,0,0,7\nGRID_DISABLES = 1,1,1");
    const RefPtr<LargeGrid_GameLogic> large = make<LargeGrid_GameLogic>();
    Open();
    ASSERT_EQ(logic.get(), large.get());
    logic->CallBackHandleActiveMoney(1, 3);
    Test_GameInfo result = TestResult({50, 50, 50, 50, 59});
    for (int i = 0; i < 15; ++i)
        if (i % 3 != 1) result.iIcons[i] = 0;
    logic->CallBackHandleMainSocketNetMsg(AsBytes(RoomMessage(kSlotGameInfo, result)));
    EXPECT_EQ(large->m_gameRule.getSlotPrizeResult().llTotalPrize, 7);
    const SlotCells& coins = logic->m_iResultFlag;
    EXPECT_EQ(coins[4] + coins[7] + coins[10] + coins[13], 3);
}

#pragma pack(push, 1)
// Ends after the grid if nothing was won.
struct Wheel_GameInfo : Test_GameInfo {
    static constexpr size_t kLeastBytes = offsetof(Test_GameInfo, llWinMoney);
};
#pragma pack(pop)

// Results of type 2 are turns of a wheel, which leave the reels alone.
class Wheel_GameLogic : public Slot_ThemeLogic<Wheel_GameLogic, Test_BaseInfo, Wheel_GameInfo> {
public:
    Wheel_GameLogic() : Slot_ThemeLogic("test_game_config.conf") {}
    void TakeBaseInfo() override { highestBet = m_baseInfo.stBase.iMaxBetIndex; }
    void HandleResult(const Wheel_GameInfo& info) override {
        if (info.iGameType != 2) return Slot_ThemeLogic::HandleResult(info);
        ++turns;
    }
    int highestBet = 0, turns = 0;
};

TEST_F(Spin, MayBeAskedAndAnsweredInTheThemesOwnWay) {
    const RefPtr<Wheel_GameLogic> wheel = Wheel_GameLogic::shareGameLogic();
    wheel->InitBaseInfo({.m_lMoney = 1000, .m_iGameID = kTestGame});
    scene->addChild(wheel);
    wheel->BlockGetServerInfo();
    ASSERT_TRUE(RunUntil([&] { return Local().m_bAuthenOK; }));
    Test_BaseInfo base = TestBaseInfo();
    base.stBase.iMaxBetIndex = 500;
    room.Send(kSlotBaseInfo, base);

    Test_GameInfo result = TestResult({2, 3, 4, 5, 6}, 300);
    room.Send(kSlotGameInfo, Packed(result).substr(12, Wheel_GameInfo::kLeastBytes - 12));
    ASSERT_TRUE(RunUntil([&] { return wheel->m_gameInfo.iIcons[1] == 2; }));
    EXPECT_EQ(wheel->GetLastResult().win, 0);
    EXPECT_EQ(wheel->highestBet, 29);

    wheel->SendLongGameStartReq(1, 30, 1, 100);
    EXPECT_EQ(wheel->m_LastGameInfo.iIcons[1], 2) << "before the answer";
    ASSERT_TRUE(RunUntil([&] { return !room.Messages(kSlotStartReq).empty(); }));
    EXPECT_EQ(room.Messages(kSlotStartReq), Texts{RoomMessage(kSlotStartReq, Packed(1, 30, 1, 5, 100))});
    result.iGameType = 2;
    room.Send(kSlotGameInfo, result);
    ASSERT_TRUE(RunUntil([&] { return wheel->turns == 1; }));
    EXPECT_EQ(wheel->GetLastResult().gameType, 0);
    wheel->removeFromParent();
}

class Replay : public SlotRoom {
protected:
    void Record(const std::string& records, int version = 1) {
        WriteTestReplay(writable, records, version);
        VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
    }
    void SpinOnce() { logic->SendGameStartReq(0, 0, 0); }
};

TEST_F(Replay, PlaysRecordedResultsToTheEnd) {
    const Test_GameInfo win = TestResult({5, 5, 5, 9, 9}, 300), loss = TestResult({2, 3, 4, 5, 6});
    Record(Packed(win, loss, std::string(40, 'x')));
    Open();
    EXPECT_EQ(VK_LogicLayer::shareLogicLayer()->m_llReplayTotalBet, 250);
    SpinOnce();
    StepSeconds(0.25f);
    EXPECT_TRUE(screens.heard.empty());
    EXPECT_EQ(Heard(1), Texts{"result"});
    EXPECT_EQ(Test_GameLogic::m_gameInfo.llWinMoney, 300);
    EXPECT_FALSE(logic->IsReplayOver());
    SpinOnce();
    EXPECT_EQ(Heard(1), Texts{"result"});
    EXPECT_TRUE(logic->IsReplayOver());
    SpinOnce();
    EXPECT_EQ(Heard(1), Texts{"replay over"});
}

TEST_F(Replay, PlaysNoMoreThanTheFileHas) {
    const std::string record = Packed(TestResult({2, 3, 4, 5, 6}));
    Record({});
    writable.Write("slot_file/SlotRePlay_Data.dat", Packed(std::string(124, '\0'), INT32_MAX, record));
    Open();
    SpinOnce();
    EXPECT_EQ(Heard(1), Texts{"result"});
    EXPECT_TRUE(logic->IsReplayOver());
}

TEST_F(Replay, LeavesOutThePlayersOwnFreeGame) {
    Record(Packed(TestResult({2, 3, 4, 5, 6})));
    Open();
    Test_BaseInfo info = TestBaseInfo();
    info.stBase.iGameType = 1;
    info.stBase.iFreeTotal = 10;
    info.stBase.iFreeLeft = 4;
    info.stBase.llFreeWin = 900;
    logic->CallBackHandleMainSocketNetMsg(AsBytes(RoomMessage(kSlotBaseInfo, info)));
    const BaseInfoBase& base = Local().m_baseInfo;
    EXPECT_EQ(base.iGameType + base.iFreeTotal + base.iFreeLeft + base.llFreeWin, 0);
}

TEST_F(Replay, RefusesWhatMakesNoSense) {
    Test_GameInfo stranger = TestResult({5, 5, 12, 9, 9}), debt = TestResult({5, 5, 5, 5, 5});
    debt.llFreeWin = -1;
    for (const std::string& records : {Packed(stranger), Packed(debt), std::string(), std::string(30, 'x')}) {
        Record(records, 2);
        Open();
        EXPECT_TRUE(logic->CheckReplayVersion(logic->m_cReplayVersion));
        SpinOnce();
        EXPECT_EQ(Heard(1), Texts{"replay error 1"});
        logic->removeFromParent();
    }
}

}  // namespace
}  // namespace SLOTCOMMON_NS
