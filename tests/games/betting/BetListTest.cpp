#include <gtest/gtest.h>

#include "games/betting/B_GameView.h"
#include "games/betting/betlist/BetListRoom.h"
#include "lobby/logic/Shorthands.h"

using namespace ns_bgame_qv_game;

namespace {

class BetList : public testing::Test {
protected:
    BetList() {
        VK_LogicLayer::m_LobbyInfo.llVipInfullNum[0] = 10;
        VK_LogicLayer::m_LobbyInfo.llVipInfullNum[1] = 20;
        SetVip(0);
        room.m_iBetUnit = 100;
        room.m_iBetValue = {10, 50, 100, 500, 1000};
        room.m_iMaxBetIndex = 4;
    }
    static void SetVip(int vip) { User().iTotalInfullNum = 10 * vip; }
    // Up to that index; -1 opens all.
    void Open(int index) {
        room.m_SelfNode.m_fLevel = 1;
        room.m_iUnlockLevel.fill(0);
        if (index < 0) return;
        room.m_iUnlockLevel.fill(99);
        std::fill_n(room.m_iUnlockLevel.begin(), index + 1, 1);
    }

    BetListRoom room;
};

TEST_F(BetList, LevelsAndVipOpenBetsAndTellWhatComesNext) {
    BetListRoom::PerIndex atTheEnd{};
    atTheEnd.fill(1);
    atTheEnd[28] = atTheEnd[29] = 50;
    const struct {
        BetListRoom::PerIndex levels, vips;
        float level;
        int vip, lowest, open, next;
    } cases[] = {
        {{}, {}, 9, 2, 0, -1, 0},
        {{5, 5, 10, 10, 20}, {}, 6, 0, 0, 1, 3},
        {{5, 5, 10, 10, 20}, {}, 9.9f, 0, 0, 1, 3},
        {{5, 5, 10, 10, 20}, {}, 20, 0, 0, 4, 0},
        {{5, 5, 10, 10, 20}, {1, 1, 1, 2, 2}, 6, 1, 0, 2, 4},
        // No gate is met.
        {{0, 0, 10, 10, 20}, {}, 1, 0, 0, 1, 3},
        {{5, 5, 10, 10, 20}, {}, 1, 0, 0, 0, 1},
        {{5, 5, 10, 10, 20}, {}, 1, 0, 2, 2, 1},
        {atTheEnd, {}, 1, 0, 0, 27, 29},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(&each - cases);
        room.m_iUnlockLevel = each.levels;
        room.m_iUnlockVip = each.vips;
        room.m_SelfNode.m_fLevel = each.level;
        room.m_iMinBetIndex = each.lowest;
        SetVip(each.vip);
        EXPECT_EQ(room.getBetUnLockIndex(), each.open);
        EXPECT_EQ(room.GetNextUnlockIndex(), each.next);
    }
}

TEST_F(BetList, TheAdviceOnlyRaisesAndStaysWithinWhatIsOpen) {
    const struct {
        int64_t coins;
        int rate, open, given, advised;
    } cases[] = {
        {1'000'000, 100, -1, 1, 2},
        {1'000'000, 0, -1, 0, 2},
        {1'000'000, 100, 1, 0, 1},
        {1'000'000, 100, -1, 3, 3},
        {1'000'000, 20, -1, 0, 3},
        {750'000, 100, -1, 0, 1} /* half-way */,
        {INT64_MAX / 1000'000, 100, -1, 0, 4},
    };
    for (const auto& each : cases) {
        room.m_SelfNode.m_llMoney = each.coins;
        room.m_iAdviceRate = each.rate;
        Open(each.open);
        int index = each.given;
        room.SetBetAdviceIndex(index);
        EXPECT_EQ(index, each.advised) << &each - cases;
        EXPECT_EQ(room.SuggestedIndex(each.given), each.advised) << &each - cases;
    }
}

TEST_F(BetList, StepsGoRoundWhatIsOffered) {
    room.m_iShowMoneyLimit = {1, 1000};
    room.m_cShowBetIndex = {1, 3};
    const struct {
        int64_t coins;
        int open, from;
        bool up;
        int to;
        bool isLocked = false;
    } cases[] = {
        {0, -1, 1, true, 2},         {0, -1, 4, true, 0},
        {0, -1, 0, false, 4},        {0, 2, 0, false, 2},
        {0, 2, 2, true, 2, true},    {2'000'000, -1, 4, true, 1},
        {2'000'000, 3, 1, false, 3}, {2'500'000'000, -1, 4, true, 3},
    };
    for (const auto& each : cases) {
        room.m_SelfNode.m_llMoney = each.coins;
        Open(each.open);
        const auto step = room.StepIndex(each.from, each.up);
        EXPECT_EQ(std::pair(step.index, step.isLocked), std::pair(each.to, each.isLocked)) << &each - cases;
    }
}

TEST_F(BetList, WhatLiesBeyondTheRoomsRangeBecomesItsSmallest) {
    room.m_iMinBetIndex = 3;
    Open(2);
    for (const int index : {room.SuggestedIndex(0), room.TopIndex(), room.StepIndex(3, true).index, 1, 7})
        EXPECT_EQ(room.ValidIndex(index), 3) << index;
}

TEST(BetLimits, TheHigherStepOfLevelAndVipCounts) {
    B_RoomInfo& room = *B_RoomInfo::sharedRoomInfo();
    for (int step = 0; step < kLimitSteps; ++step) {
        room.m_iStepMaxBet[step] = 3'000'000 + step;
        room.m_iStepLevel[step] = 5 * step;
        room.m_iStepVip[step] = step + 1;
    }
    const struct {
        float level;
        int8_t vip;
        int step;
    } cases[] = {{4.9f, 0, 0}, {7.9f, 0, 1}, {7.9f, 4, 3}, {30, 2, 6}, {99, 0, 10}};
    for (const auto& each : cases) {
        User().fNowExp = each.level;
        room.m_SelfNode.m_cVipType = each.vip;
        B_GameView::RefreshMaxBetMoney();
        EXPECT_EQ(room.m_llMaxBetMoney, 3'000'000'000 + 1000 * each.step) << each.level;
    }
}

}  // namespace
