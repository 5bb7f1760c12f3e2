#include <gmock/gmock.h>

#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/logic/models/VK_QvTaskWheelModel.h"

namespace {

using testing::ElementsAre;

TEST(DigDigModel, CountsItsAmountsInMillions) {
    VKJcwbModel model;
    model.SetDigDigConf({2, "30", "1,2", "x#1#5,bad,x#2#0"});
    const DigDigTierInfo& tier = model.m_TierInfo[1];
    EXPECT_EQ(tier.llGrandMoney, 30'000'000);
    EXPECT_THAT(tier.llStepPrize, ElementsAre(1'000'000, 2'000'000, 0, 0, 0));
    EXPECT_EQ(tier.WheelItem[0].llMoney, 5'000'000);
    EXPECT_EQ(tier.WheelItem[1].iKind, 0);
    EXPECT_EQ(tier.WheelItem[2].iKind, 2);
    model.SetDigDigConf({4, "30", "1", ""});  // there is no such tier

    EXPECT_FALSE(model.ChechEnterDig());
    model.SetDigDigUserNodeInfoConf({3, 1, 0, 1});
    EXPECT_FALSE(model.ChechEnterDig());
    model.SetDigDigUserNodeInfoConf({1, 1, 0, 0});
    EXPECT_TRUE(model.ChechEnterDig());
}

TEST(CoinRankModel, RanksLeadUpAndDown) {
    VK_QvCoinRankModel model;
    model.m_iUpRankNum = 10;
    model.m_iKeepRankNum = 30;
    struct Case {
        int level, rank, newLevel, mark;
    };
    for (const Case& expected : {Case{3, 10, 4, 1},
                                 {5, 1, 5, 0},
                                 {3, 30, 3, 0},
                                 {3, 31, 2, 2},
                                 {1, 99, 1, 0},
                                 {INT_MAX, 1, 5, 0},
                                 {INT_MIN, 99, 1, 0}}) {
        int level = 0, mark = 0;
        model.GetShowleveUpAndDownState(expected.level, expected.rank, level, mark);
        EXPECT_EQ(level, expected.newLevel) << expected.level << " " << expected.rank;
        EXPECT_EQ(mark, expected.mark) << expected.level << " " << expected.rank;
    }
}

TEST(CoinRankModel, FindsTheRewardOfARank) {
    VK_QvCoinRankModel model;
    model.m_vcRewardConf = {{1, "1,1#9"}, {2, "1,1#500|13#2+2-5,1#100+bad"}};
    EXPECT_EQ(model.GetRewardStrConf(2, 1), "1#500|13#2");
    EXPECT_EQ(model.GetRewardStrConf(2, 5), "1#100");
    EXPECT_EQ(model.GetRewardStrConf(2, 6), "");
    EXPECT_EQ(model.GetRewardStrConf(3, 1), "");
}

TEST(LuckyTalismans, TheSecondOneWaits) {
    VK_LuckyTaismanSys talismans;
    talismans.TakeTalisman("3|2|80,x,92,215", 1000);
    EXPECT_EQ(talismans.m_CurLuckFuInfo.iLuckID, 3);
    EXPECT_THAT(talismans.m_CurLuckFuInfo.iGameID, ElementsAre(80, 0, 92));
    talismans.TakeTalisman("4|1|81", 2000);
    EXPECT_EQ(talismans.m_CurLuckFuInfo.iLuckID, 3);
    EXPECT_EQ(talismans.m_NewLuckFuInfo.iEndTime, 2000);
    talismans.TakeTalisman("4|1", 2000);  // no talisman at all
    EXPECT_EQ(talismans.m_NewLuckFuInfo.iLuckID, 4);
}

TEST(TaskWheel, KnowsWhetherThereIsSomethingToCollect) {
    VK_QvTaskWheelModel model;
    model.m_iLoaded = 1;
    model.m_TaskInfo[2] = {3, 4, 5, 0};
    EXPECT_EQ(model.CheckCanGetReward(), 0);
    model.m_TaskInfo[2].iCurNum = 5;
    EXPECT_EQ(model.CheckCanGetReward(), 1);
    model.m_TaskInfo[2].iGetFlag = 1;
    EXPECT_EQ(model.CheckCanGetReward(), 0);
}

}  // namespace
