#include "tests/slots/framework/logic/SlotRoom.h"

namespace SLOTCOMMON_NS {
namespace {

using Bets = SlotRoom;

TEST_F(Bets, GoRoundAndCostWhatTheTableSays) {
    Open();
    BaseInfoBase base = TestBaseInfo().stBase;
    base.iMinBetIndex = 1;
    base.iUnitBets[9] = 2'000'000'000;
    base.iUnitBets[8] = INT32_MAX;
    base.iBetNums[8] = INT32_MAX;
    base.iBetMultiple = 7;
    logic->SetBaseInfoBase(base);
    EXPECT_EQ(Local().m_iBetIndex, 2);
    logic->setBetIndex(10);
    EXPECT_EQ(Local().m_iBetIndex, 1);
    logic->setBetIndex(0);
    EXPECT_EQ(Local().m_iBetIndex, 9);
    EXPECT_EQ(logic->getTotalPlayMoney(), 14'000'000'000);
    EXPECT_EQ(logic->getTotalPlayMoneyByBetIndex(8), INT64_MAX);
    EXPECT_EQ(logic->getTotalPlayMoneyByUnitBetAndBetNum(-5, 1), INT64_MAX);
    EXPECT_EQ(logic->getBetIndexByTotalBetMoney(210), 2);
    EXPECT_EQ(logic->getBetIndexByTotalBetMoney(0), 0);

    // Indexes that don't exist.
    base.iMaxBetIndex = 500;
    base.iMinBetIndex = 700;
    logic->SetBaseInfoBase(base);
    logic->setBetIndex(3);
    EXPECT_EQ(Local().m_iBetIndex, 29);
}

TEST_F(Bets, AreAdvisedByCoins) {
    Open();
    const BaseInfoBaseEx advice{.iMoney = {1, 5, 10, 20}, .cBetIndex = {2, 3, 4, 5}, .iPendingBuyBet = 50};
    logic->SetBaseInfoBaseEx(RecordBytes(advice).first(24));
    EXPECT_EQ(Local().m_iPendingBuyBet, 0);
    logic->SetBaseInfoBaseEx(RecordBytes(advice));
    EXPECT_EQ(Local().m_iPendingBuyBet, 50);
    logic->SetBaseInfoBaseEx2({.iMoney = {50, 0, 60}, .cBetIndex = {6, 7, 8}});
    const struct {
        int64_t money;
        int index;
    } cases[] = {{999'999, 0}, {1'000'000, 2}, {19'999'999, 4}, {49'000'000, 5}, {900'000'000, 6}};
    for (const auto& expected : cases) {
        Player().m_lMoney = expected.money;
        EXPECT_EQ(logic->GetSeverShowMinBetIndex(), expected.index) << expected.money;
    }
}

TEST_F(Bets, OpenWithLevelsAndOffers) {
    Enter();
    SlotGameExtraInfo rules{};
    for (int i = 0; i < 10; ++i) rules.iNeedLevel[i] = i * 10 + 1;
    Player().m_fNowExp = 25;
    room.Send(kSlotGameExtraInfo, rules);
    ASSERT_TRUE(RunUntil([&] { return Local().m_iUnLockBetIndex == 2; }));

    const int later = VK_LogicLayer::GetServerTime() + 60;
    room.Send(kSlotTurboBet, Packed(int32_t{0}, int32_t{later}, int32_t{1}, int32_t{5}, int32_t{2}));
    ASSERT_TRUE(RunUntil([&] { return logic->CheckCanShowAct(Slot_BaseGameLogic::kBarTurboBet); }));
    EXPECT_EQ(logic->getBetUnLockIndex(), 5);
    const auto betOfGreeting = [&](int noted) {
        BaseInfoBase base = TestBaseInfo().stBase;
        base.iUnitBet = base.iUnitBets[noted];
        logic->SetBaseInfoBase(base);
        return Local().m_iBetIndex;
    };
    EXPECT_EQ(betOfGreeting(5), 5);
    EXPECT_EQ(betOfGreeting(6), 5);
    StepSeconds(61);
    EXPECT_EQ(logic->getBetUnLockIndex(), 2);
    EXPECT_EQ(betOfGreeting(5), 2);
    room.Send(kSlotTurboBetLater, Packed(int32_t{4}));
    ASSERT_TRUE(RunUntil([&] { return logic->getBetUnLockIndex() == 4; }));

    room.Send(kSlotBuyFeatureMinBet, Packed(int32_t{99}));
    ASSERT_TRUE(RunUntil([&] { return logic->CheckUseBuyFeatureProp(); }));
    EXPECT_EQ(logic->getBetUnLockIndex(), 29);
    logic->ClearUseBuyFeatureProp();

    room.Send(kSlotTurboBetError, Packed(int32_t{0}));
    EXPECT_EQ(Heard(1), Texts{"turbo bet ended"});
    EXPECT_EQ(Local().m_iUnLockBetIndex, 2);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
