#include <gmock/gmock.h>

#include "app/hooks/PurchaseHooks.h"
#include "framework/ConfigStore.h"
#include "tests/kit/ClearHooks.h"
#include "tests/kit/GameTest.h"
#include "tests/lobby/logic/Logic.h"

namespace {

constexpr int kDay = 86400, kCard = 150, kFrame = 200, kCrown = 201;

class PropsTest : public GameTest {
protected:
    PropsTest() {
        ClearConfInfo();
        writable.Write("prop_info_2.conf",
                       "[150]\nprop_type = -1\nvalue_config = 1#20\n"
                       "[200]\nprop_type = 1\n"
                       "[201]\nprop_type = 1\nif_permanent = 1\n"
                       "[1001]\nvalue_config = 1#1000\n"
                       "[1002]\nvalue_config = 1001#1\npakage_use_once = 10\n");
        VK_LogicLayer::GetItemInfoConfig();
        now = VK_LogicLayer::GetServerTime();
    }
    ~PropsTest() override { VK_LogicLayer::m_vcItemInfo.clear(); }

    RefPtr<Logic> logic = make<Logic>();
    int now = 0;
};

TEST_F(PropsTest, DaysAreAddedToWhatIsLeft) {
    struct Case {
        int left;
        int64_t days;
        int after;
    };
    for (const Case& expected : {Case{7200, 3, 7200 + 3 * kDay}, {10, 3, 3 * kDay}, {-5000, 1, kDay}}) {
        logic->m_vcPropInfo = {{.iPropID = kFrame, .iPropType = 1, .iLastTime = now + expected.left}};
        logic->AddPropNum(kFrame, expected.days);
        EXPECT_NEAR(logic->m_vcPropInfo[0].iLastTime, now + expected.after, 1) << expected.left;
    }
    logic->AddPropNum(kFrame, INT64_MAX);
    EXPECT_EQ(logic->m_vcPropInfo[0].iLastTime, INT32_MAX);
}

TEST_F(PropsTest, CountsNeverFallBelowNothing) {
    logic->AddPropNum(kCard, -5);
    EXPECT_TRUE(logic->m_vcPropInfo.empty());
    logic->AddPropNum(kCard, 3);
    logic->AddPropNum(kCard, -5);
    EXPECT_EQ(logic->GetPropInfo(kCard).iPropNum, 0);
}

TEST_F(PropsTest, AreWorthCoins) {
    logic->AddPropNum(kCard, 3);
    logic->AddPropNum(1001, 2);
    logic->AddPropNum(1002, 25);
    EXPECT_EQ(logic->GetPropNumMoney(), 3 * 20 + 2 * 1000 + 2 * 1000);
}

TEST_F(PropsTest, PermanentPropsHaveNoEnd) {
    logic->SetPropInfo({.iPropID = kCrown, .iPropNum = 1, .iLastTime = 12345});
    EXPECT_EQ(logic->GetPropInfo(kCrown).iLastTime, -1);
    EXPECT_GT(logic->JudgePropTime(kCrown), 900 * kDay);
    logic->SetPropInfo({.iPropID = kFrame, .iPropNum = 1, .iLastTime = now + 20});
    EXPECT_EQ(logic->JudgePropTime(kFrame), 0);
}

TEST_F(PropsTest, AnAwardOfAnIslandGoesWhereItBelongs) {
    logic->answer = Reply(4121, 0,
                          Packed(int32_t{0}, int32_t{7}, FixedText<32>(), int32_t{0},
                                 "501#3,702#5,701#1900000000#80#4#6,1#100,odd"));
    std::vector<OneIslandAwardInfoDef> awards;
    ASSERT_TRUE(logic->SendGetIslandRewardReq(1, false, awards).Ok());
    EXPECT_EQ(awards.size(), 4u);
    EXPECT_NEAR(logic->m_CannonInfo.iEndTime, now + 3 * kDay, 1);
    EXPECT_EQ(logic->GetPropInfo(702).iPropNum, 5);
    const PropInfo card = logic->GetPropInfoEx(4, 701);
    EXPECT_EQ(card.szPropBuff, "60000");
    EXPECT_EQ(card.iPropNum, 1);
    EXPECT_EQ(card.iLastTime, 1'900'000'000);
    EXPECT_EQ(logic->m_UserInfo.iMoney, 100);
}

// The game has its own count of them, which it writes back at its end.
TEST_F(PropsTest, ActivityCoinsToldDuringASlotGameAreAskedForAgain) {
    int questions = 0;
    PurchaseHooks::checkBalance = [&] { ++questions; };
    Purse::TakeOver(Purse::kActivityCoins, 10);
    VK_LogicLayer::m_iIsInSlotGame = 1;
    logic->Answer(Reply(125, 0, Packed(int32_t{60})), 125);
    VK_LogicLayer::m_iIsInSlotGame = 0;
    EXPECT_EQ(logic->m_UserInfo.iActiCoin, 10);
    EXPECT_EQ(questions, 1);
    ClearHooks("PurchaseHooks.h");
}

TEST_F(PropsTest, ChannelsThatAddNothingAreNotTheLeast) {
    struct Case {
        std::vector<GetGwChargeInfo> channels;
        int least, most;
    };
    const Case cases[] = {{{}, 0, 0},
                          {{{1, 50}, {2, 50}}, 0, 50},
                          {{{1, 0}, {2, 30}, {3, 80}}, 30, 80},
                          {{{1, 30}, {2, 0}}, 0, 30}};
    for (const Case& expected : cases) {
        logic->m_vcGetGwChargeInfo = expected.channels;
        int least = -1, most = -1;
        logic->GetThirdChargeInfoMinAndMax(least, most);
        EXPECT_EQ(least, expected.least);
        EXPECT_EQ(most, expected.most);
    }
}

}  // namespace
