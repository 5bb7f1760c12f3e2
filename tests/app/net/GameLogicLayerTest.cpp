#include "app/net/GameLogicLayer.h"

#include "engine/core/Clock.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"

class GameLogicLayerTest : public GameTest {
protected:
    // Local time.
    static void SetHour(int hour) {
        tm time{};
        time.tm_year = 124;
        time.tm_mday = 15;
        time.tm_hour = hour;
        engine::Clock::setWall(mktime(&time) * 1000LL);
    }
    GameLogicLayer& rooms = *GameLogicLayer::shareGameLogicLayer();
};

TEST_F(GameLogicLayerTest, KnowsWhichServersAreOpen) {
    const struct {
        int start, hours, now;
        bool open;
    } cases[] = {{22, 4, 23, true}, {22, 4, 1, true},  {22, 4, 2, false}, {22, 4, 21, false},
                 {8, 2, 9, true},   {8, 2, 10, false}, {8, 24, 3, true},  {20, 4, 0, false}};
    for (const auto& row : cases) {
        SetHour(row.now);
        EXPECT_EQ(GameLogicLayer::CheckRoomTime(GameServer(1, 1, 1, 1, row.start, row.hours)), row.open)
            << row.start << "+" << row.hours << " at " << row.now;
    }
}

TEST_F(GameLogicLayerTest, ChoosesRoomsByThePlayersCoins) {
    const std::vector types{RoomType(1, 20, "10000", "100000", "1000"), RoomType(1, 10, "0", "10000", "100")};
    ASSERT_TRUE(TellRooms(types, {GameServer(1, 7, 10), GameServer(1, 8, 20)}));
    int64_t needed = 0;
    EXPECT_EQ(rooms.CheckIntoGameServer(1, 5000, needed), 0);
    EXPECT_EQ(rooms.CheckIntoGameServer(1, 200000, needed), 4);
    EXPECT_EQ(rooms.CheckIntoGameServer(2, 5000, needed), 1);
    EXPECT_EQ(rooms.FindCanPlayServerInfo(1, 9999).iServerID, 7);
    EXPECT_EQ(rooms.FindCanPlayServerInfo(1, 10000).iServerID, 8);
    EXPECT_EQ(rooms.FindCanPlayServerInfo(1, 100000).iServerID, 0);
    EXPECT_EQ(rooms.IFNowServerContinue(8, 0, 9999, -1), -1);
    EXPECT_EQ(rooms.IFNowServerContinue(8, 5000, 9999, -1), 0);
    EXPECT_EQ(rooms.IFNowServerContinue(8, 0, 20000, 100000), 1);
    EXPECT_EQ(rooms.IFNowServerContinue(9, 0, 20000, -1), -2);

    SetHour(12);
    ASSERT_TRUE(TellRooms(types, {GameServer(1, 7, 10, 1, 3, 2), GameServer(1, 8, 20)}));
    EXPECT_EQ(rooms.CheckIntoGameServer(1, 5000, needed), 3);
    EXPECT_EQ(needed, 10000);
}

TEST_F(GameLogicLayerTest, RefusesRoomInformationThatLies) {
    ASSERT_TRUE(TellRooms({RoomType(1, 10, "0", "10000", "100")}, {GameServer(1, 7, 10)}));
    const std::pair<int32_t, int32_t> counts[] = {
        {2, 3}, {-1, 1}, {1, -4}, {INT32_MAX, INT32_MAX}, {30678338, 0}};
    for (const auto& [types, servers] : counts)
        EXPECT_FALSE(
            rooms.HandleGameServerRoomInfo(AsBytes(Packed(types, servers) + std::string(100, '\0'))));
    EXPECT_FALSE(rooms.HandleGameServerRoomInfo({}));
    EXPECT_EQ(rooms.GetGameID(7), 1);  // what was known stays
}

TEST_F(GameLogicLayerTest, FetchesRoomsAtMostEveryTenSeconds) {
    GameLogicLayer rooms;  // which hasn't fetched any yet
    WebServer web;
    web.On(8, [](Bytes) { return WebReply::Refusal(3, "closed today"); });
    std::string text;
    EXPECT_EQ(rooms.GetAllRoomInfo(web.Url(), text), 5);
    EXPECT_EQ(text, "closed today");
    web.On(8, [](Bytes) {
        return WebReply(Packed(int32_t{1}, int32_t{1}, RoomType(4, 10, "0", "9", "1"), GameServer(4, 7, 10)));
    });
    EXPECT_EQ(rooms.GetAllRoomInfo(web.Url(), text), 0);
    EXPECT_EQ(rooms.GetAllRoomInfo(web.Url(), text), 0);
    EXPECT_EQ(web.Messages(8).size(), 2u);
    EXPECT_EQ(rooms.GetGameOnLineNum(4), 5);
    StepSeconds(10);
    EXPECT_EQ(rooms.GetAllRoomInfo(web.Url(), text), 0);
    EXPECT_EQ(web.Messages(8).size(), 3u);

    rooms.SetLogHttpUrl(web.Url());
    EXPECT_TRUE(rooms.RecordGameStateNew(5, 6, 1, 2, 3, AsBytes("a block that is too long")));
    ASSERT_TRUE(RunUntil([&] { return web.Messages(18).size() == 1; }));
    EXPECT_EQ(web.Messages(18)[0].substr(168), "a block that" + std::string(12, '\0'));
}
