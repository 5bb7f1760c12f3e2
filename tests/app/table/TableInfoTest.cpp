#include "app/table/A_TableInfo.h"

#include <gtest/gtest.h>

using namespace ns_agame_qv_game;

namespace {

PlayerInfoNotice Player(int userId, int seat) {
    PlayerInfoNotice notice;
    notice.iUserID = userId;
    notice.cServerSeat = static_cast<int8_t>(seat);
    notice.cReady = 1;
    return notice;
}

}  // namespace

TEST(TableInfoTest, TheOwnSeatIsShownAtPlaceOne) {
    A_TableInfo table;
    table.SetTablePlayerMax(7);
    EXPECT_EQ(table.GetClientPosFormMyServerPos(3), -1);
    table.m_iMyServerSeat = 3;
    const int kPlaces[7] = {5, 6, 0, 1, 2, 3, 4};
    for (int seat = 0; seat < 7; ++seat) {
        EXPECT_EQ(table.GetClientPosFormMyServerPos(seat), kPlaces[seat]);
        EXPECT_EQ(table.GetServerTablePos(kPlaces[seat]), seat);
    }
    EXPECT_EQ(table.GetClientPosFormMyServerPos(7), -1);
}

TEST(TableInfoTest, WhatAGameSetsOnceOutlastsAReset) {
    A_TableInfo table;
    EXPECT_FALSE(table.m_bVoice);
    table.m_bVoice = true;
    table.m_iGameID = 12;
    table.Reset();
    EXPECT_TRUE(table.m_bVoice);
    EXPECT_EQ(table.m_iGameID, 12);
}

TEST(TableInfoTest, PlayersComeAndGo) {
    A_TableInfo table;
    table.SetTablePlayerMax(400);
    table.m_iMyServerSeat = 9;
    EXPECT_EQ(table.AddPlayerNodeToTable(RecordBytes(Player(77, 0))), 2);
    EXPECT_EQ(table.AddPlayerNodeToTable(RecordBytes(Player(78, -1))), -1);
    EXPECT_EQ(table.AddPlayerNodeToTable(RecordBytes(Player(79, 10))), -1);
    EXPECT_EQ(table.AddPlayerNodeToTable(RecordBytes(Player(80, 4)).first(463)), -1);
    EXPECT_EQ(table.FindUserClientTablePos(77), 2);
    EXPECT_EQ(table.GetClientTablePos(0), 2);
    table.OneGameReset();
    EXPECT_EQ(table.GetPlayer(2)->cReady, 0);
    EXPECT_TRUE(table.SubPlayerNodeToTable(2));
    EXPECT_FALSE(table.SubPlayerNodeToTable(2));
    EXPECT_EQ(table.FindUserClientTablePos(77), -1);
}
