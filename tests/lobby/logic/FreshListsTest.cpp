// Lists that are fetched anew only when they are old.
#include <gmock/gmock.h>

#include "tests/kit/GameTest.h"
#include "tests/lobby/logic/Logic.h"

namespace {

class FreshListsTest : public GameTest {
protected:
    FreshListsTest() { VK_LogicLayer::SetServerTime(0); }
    // Of the player's own jackpots.
    std::string Page(int list, int page) {
        return Reply(153, 0, Packed(list, int32_t{3}, page, FixedText<16>(), int32_t{0}));
    }

    RefPtr<Logic> logic = make<Logic>();
    const WebMsgWay later = WebMsgWay::Background();
};

TEST_F(FreshListsTest, ARankingHoldsForAnHour) {
    GoldRankingInfo first;
    first.iUserId = 7;
    first.iRankNo = 3;
    logic->Answer(Reply(55, 0, Packed(int32_t{1}, int32_t{0}, FixedText<12>(), int32_t{1}, first)), 55);
    EXPECT_EQ(logic->GetRankingNum(7, 0), 3);
    EXPECT_EQ(logic->SendGetGoldRankingReq(0, later).code, 1);
    EXPECT_EQ(logic->SendGetGoldRankingReq(1, later).code, 0);
    Clock::advance(3600);
    EXPECT_EQ(logic->SendGetGoldRankingReq(0, later).code, 0);
    EXPECT_EQ(logic->posted.size(), 2u);
}

TEST_F(FreshListsTest, OwnJackpotsComeInPages) {
    logic->Answer(Page(1, 1), 153);
    logic->Answer(Page(1, 2), 153);
    EXPECT_EQ(logic->SendGetSlotSelfJakpotRankingReq(1, 2, later).code, 1);
    EXPECT_EQ(logic->SendGetSlotSelfJakpotRankingReq(1, 3, later).code, 0);
    logic->Answer(Page(2, 1), 153);
    EXPECT_EQ(logic->SendGetSlotSelfJakpotRankingReq(2, 3, later).code, 1);
    Clock::advance(10);
    EXPECT_EQ(logic->SendGetSlotSelfJakpotRankingReq(2, 3, later).code, 0);
    EXPECT_EQ(logic->SendGetSlotSelfJakpotRankingReq(1, 1, later).code, 0) << "he may have won his first one";
}

TEST_F(FreshListsTest, AClaimedRewardHasTheUnionsTasksFetchedAgain) {
    Clock::advance(100);
    logic->Answer(Reply(169, 0), 169);
    EXPECT_EQ(logic->SendGethUnionTaskInfoReq(later).code, 1);
    logic->answer = Reply(170, 0, std::string(20, '\0'));
    logic->SendUnionGetTaskRewardReq(1);
    EXPECT_EQ(logic->SendGethUnionTaskInfoReq(later).code, 0);
}

TEST_F(FreshListsTest, AFinishedStepOfAUnionTaskWaitsForItsClaim) {
    struct Case {
        int type, step;
        const char *progress, *targets;
        bool waits;
    };
    const Case cases[] = {{1, 1, "12", "5,10,20", true},  {1, 2, "12", "5,10,20", false},
                          {1, 3, "99", "5,10,20", false}, {3, 0, "1999999", "2", false},
                          {3, 0, "2000000", "2", true},   {1, 0, "5", "", false}};
    for (const Case& task : cases) {
        logic->m_UnionAllInfo.tasks = {{1, task.type, "", task.progress, task.step, task.targets}};
        EXPECT_EQ(logic->CheckUnionHaveTaskFinish(), task.waits) << task.progress << " of " << task.targets;
    }
}

}  // namespace
