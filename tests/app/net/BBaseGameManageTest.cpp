#include "app/net/BBaseGameManage.h"

#include <gmock/gmock.h>

#include "framework/Ciphers.h"
#include "platform/OsApiBase.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/RoomServer.h"

namespace {

constexpr int kSpin = 0xE101;
using Texts = std::vector<std::string>;

struct Owner : IBGameCallBack {
    void CallBackGameError(int kind, int code, int sub, const std::string& text) override {
        heard.push_back("error " + std::to_string(kind) + " " + std::to_string(code) + " " +
                        std::to_string(sub) + " " + text);
    }
    void CallBackAuthenResult(int result, int, int, int) override {
        heard.push_back("login " + std::to_string(result));
    }
    void CallBackHandleMainSocketNetMsg(Bytes message) override {
        heard.emplace_back(AsText(message.subspan(sizeof(GameMsgHead))));
    }
    void CallBackHandleAllSocketNetMsg(Bytes message) override {
        if (GameMessageType(message) != kGameAuthenRes) CallBackHandleMainSocketNetMsg(message);
    }
    void CallBackHandleActGameBaseTaskTips(int number, const std::string& text) override {
        heard.push_back(std::to_string(number) + text);
    }
    Texts heard;
};

class BBaseGameManageTest : public GameTest {
protected:
    BBaseGameManageTest() {
        manage.m_ServerInfo = {.uiAddress = kLoopback, .iPort = room.Port()};
        Director::getInstance()->getScheduler()->scheduleUpdate(
            scene.get(), [this](float seconds) { manage.ReadMsgUpdate(seconds); });
    }
    // What the owner has heard since the last call, once it's that much.
    Texts Heard(size_t count) {
        RunUntil([&] { return owner.heard.size() >= count; }, 3);
        return std::exchange(owner.heard, {});
    }

    RoomServer room;
    Owner owner;
    BBaseGameManage manage{&owner};
};

// A game with two rooms: server 7 for 1,000 coins or more, and server 8 for 4,000.
class TwoRooms : public BBaseGameManageTest {
protected:
    static constexpr int kGame = 81, kClosedPort = 1;
    struct Phone : OsApiBase {
        int GetNetStatusID() override { return network; }
        int network = 2;
    };

    ~TwoRooms() override {
        TellRooms({}, {});
        BBaseGameManage::ForgetRooms();
        OsApiBase::Install(std::make_unique<OsApiBase>());
    }
    static Phone& InstallPhone() {
        OsApiBase::Install(std::make_unique<Phone>());
        return static_cast<Phone&>(*OsApiBase::shareOsApi());
    }
    static bool Tell(int firstPort, int secondPort) {
        return TellRooms({RoomType(kGame, 1, "1000", "4000", "10"), RoomType(kGame, 2, "4000", "9000", "10")},
                         {GameServer(kGame, 7, 1, firstPort), GameServer(kGame, 8, 2, secondPort)});
    }
    Texts Enter(int coins) {
        manage.CloseAllSocketConnect(false);
        manage.EnterRoom(kGame, coins, {});
        return Heard(1);
    }

    Phone& phone = InstallPhone();
    const Texts isClosed{"error 0 125 0 "}, isLetIn{"login 0"};
};

}  // namespace

TEST_F(BBaseGameManageTest, PlaysOnBothConnectionsAndEntersAgainAfterACut) {
    manage.IniMainSocketAuthen(true);
    ASSERT_EQ(Heard(1), Texts{"login 0"});
    room.Send(kSpin, "win");
    EXPECT_EQ(Heard(1), Texts{"win"});
    room.Send(kSpin, "jackpot", RoomServer::kAll);
    EXPECT_EQ(Heard(1), Texts{"jackpot"});

    manage.SendMsgToMainSocket(AsBytes(RoomMessage(0, "bet")), kSpin);
    StepSeconds(0.1f);
    EXPECT_EQ(room.Messages(kSpin), Texts{RoomMessage(kSpin, "bet")});
    // Encrypted messages grow.
    const std::string key(16, 'k'), large(GameConnection::kMostMessageBytes, 'x');
    EXPECT_EQ(manage.SendMsgToMainSocket(AsBytes(large), kSpin, key), -1);

    room.Cut();
    EXPECT_EQ(Heard(2), (Texts{"error 0 1001 0 ", "error 0 1002 0 "}));
    manage.IniMainSocketAuthen(true);
    EXPECT_EQ(Heard(1), Texts{"login 0"});
}

TEST_F(BBaseGameManageTest, ARoomThatKeepsSomethingTakesThePlayerBackUntilNothingIsLeft) {
    constexpr int kGame = 81, kOther = 82, kRich = 5000, kPoor = 5;
    ASSERT_TRUE(TellRooms({RoomType(kGame, 1, "1000", "9000", "10"), RoomType(kOther, 2, "1", "9000", "10")},
                          {GameServer(kGame, 7, 1, room.Port()), GameServer(kOther, 8, 2, room.Port())}));
    const auto visit = [&](int game, int money) {
        manage.EnterRoom(game, money, {});
        const Texts heard = Heard(1);
        manage.CloseAllSocketConnect(false);
        return heard[0].substr(0, 7);
    };
    ASSERT_EQ(visit(kGame, kRich), "login 0");
    manage.LeaveRoom(true);
    ASSERT_EQ(visit(kOther, kPoor), "login 0");
    manage.LeaveRoom(false);
    for (int cut = 0; cut < 2; ++cut) EXPECT_EQ(visit(kGame, kPoor), "login 0") << cut;
    manage.LeaveRoom(false);
    EXPECT_EQ(visit(kGame, kPoor), "error 0");
    TellRooms({}, {});
}

TEST_F(TwoRooms, OneOutOfOrderKeepsNobodyFromTheOther) {
    ASSERT_TRUE(Tell(room.Port(), kClosedPort));
    ASSERT_EQ(Enter(2000), isLetIn);
    manage.LeaveRoom(true);

    ASSERT_TRUE(Tell(kClosedPort, room.Port()));
    phone.network = 0;  // which says nothing about the room
    EXPECT_EQ(Enter(5000), isClosed);
    phone.network = 2;
    EXPECT_EQ(Enter(5000), isClosed);
    EXPECT_EQ(Enter(5000), isLetIn);
    // What he leaves behind there doesn't hide the first room.
    manage.LeaveRoom(true);
    EXPECT_EQ(BBaseGameManage::KeptRoom(kGame), 8);
    manage.LeaveRoom(false);
    EXPECT_EQ(BBaseGameManage::KeptRoom(kGame), 7);

    // A room that says where else he sits is in order.
    ASSERT_TRUE(Tell(room.Port(), kClosedPort));
    room.On(kGameAuthenReq, [](Bytes) {
        GameAuthenRes res{};
        res.cResult = 1;
        return RoomMessage(kGameAuthenRes, res);
    });
    for (int visit = 0; visit < 2; ++visit) {
        EXPECT_EQ(Enter(5000), Texts{"login 1"}) << visit;
        manage.LeaveInVain();
    }
}

TEST_F(TwoRooms, OneThatLetsHimInButShowsNothingIsPassedOverOnce) {
    ASSERT_TRUE(Tell(room.Port(), kClosedPort));
    BBaseGameManage::NoteRoom(kGame, 7, true);
    ASSERT_EQ(Enter(5000), isLetIn);  // a recording, which leaves without a word
    ASSERT_EQ(Enter(5000), isLetIn);
    manage.LeaveInVain();
    EXPECT_EQ(Enter(5000), isClosed);
    EXPECT_EQ(Enter(5000), isLetIn);
}

TEST_F(TwoRooms, WithFewCoinsHeGetsToEachThatKeepsSomething) {
    ASSERT_TRUE(Tell(room.Port(), kClosedPort));
    for (const int server : {7, 8}) BBaseGameManage::NoteRoom(kGame, server, true);
    EXPECT_EQ(Enter(5), isClosed);
    EXPECT_EQ(Enter(5), isLetIn);
}

TEST_F(BBaseGameManageTest, TakesTheFirstServerThatAnswers) {
    const ClientServerInfo closed{.uiAddress = kLoopback, .iPort = 1};
    manage.m_vcServerList = {closed, manage.m_ServerInfo};
    manage.IniMainSocketAuthen(false);
    EXPECT_EQ(Heard(1), Texts{"login 0"});
    EXPECT_TRUE(manage.m_vcServerList.empty());
    EXPECT_TRUE(manage.IsAllSocketConnect());

    manage.m_ServerInfo = closed;
    manage.IniMainSocketAuthen(false);
    EXPECT_EQ(Heard(1), Texts{"error 0 125 0 "});
}

TEST_F(BBaseGameManageTest, HoldsMessagesButNotUrgentNotices) {
    manage.IniMainSocketAuthen(false);
    ASSERT_EQ(Heard(1), Texts{"login 0"});
    manage.m_iLockMsgCount = 1;
    CommonClientRes notice{};
    notice.sKind = 2;
    notice.sUrgent = 1;
    notice.szText = "soon";
    room.Send(kSpin, "win");
    room.Send(kGameTaskTips, Packed(int32_t{4}, std::string("th")));
    room.Send(kGameTaskTips, "xy");                  // cut
    room.Send(kGameServerList, Packed(int32_t{9}));  // without its servers
    room.Send(kGameKickOut, notice);
    EXPECT_EQ(Heard(1), Texts{"error 1 2 1 soon"});
    StepSeconds(1);
    EXPECT_TRUE(owner.heard.empty());
    manage.m_iLockMsgCount = 0;
    manage.m_iLockMsgTime = 500;
    StepSeconds(0.4f);
    EXPECT_TRUE(owner.heard.empty());
    EXPECT_EQ(Heard(2), (Texts{"win", "4th"}));
    StepSeconds(0.5f);
    EXPECT_TRUE(owner.heard.empty());
    EXPECT_TRUE(manage.IsMainSocketConnect());
}

TEST_F(BBaseGameManageTest, ALossDoesNotOvertakeAKickOutThatWaits) {
    manage.IniMainSocketAuthen(false);
    ASSERT_EQ(Heard(1), Texts{"login 0"});
    manage.m_iLockMsgCount = 1;
    CommonClientRes notice{};
    notice.sKind = 1;
    notice.szText = "bye";
    room.Send(kGameKickOut, notice);
    room.Cut();
    EXPECT_EQ(Heard(2), Texts{"error 1 1 0 bye"});
}

TEST_F(BBaseGameManageTest, WhoIsSentAwayIsNotLetIn) {
    room.On(kGameAuthenReq, [this](Bytes request) {
        CommonClientRes notice{};
        notice.sKind = notice.sUrgent = 1;
        notice.szText = "bye";
        room.Send(kGameKickOut, notice);
        return RoomServer::LetIn(request);
    });
    manage.IniMainSocketAuthen(false);
    EXPECT_EQ(Heard(2), Texts{"error 1 1 1 bye"});
}
