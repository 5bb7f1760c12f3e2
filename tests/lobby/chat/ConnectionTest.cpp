#include <arpa/inet.h>
#include <unistd.h>

#include "app/hooks/ChatHooks.h"
#include "tests/kit/ByteServer.h"
#include "tests/lobby/chat/ChatTest.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

// A port on which nobody is served: it refuses, or it lets the caller wait.
class DeadPort {
public:
    enum Manner { kRefuses, kIsSilent };
    explicit DeadPort(Manner manner) : m_socket(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
        socklen_t size = sizeof address;
        bind(m_socket.Descriptor(), reinterpret_cast<sockaddr*>(&address), size);
        getsockname(m_socket.Descriptor(), reinterpret_cast<sockaddr*>(&address), &size);
        port = ntohs(address.sin_port);
        if (manner == kRefuses) return;
        listen(m_socket.Descriptor(), 0);
        m_onlyCaller = Socket::Connect(ResolveHost("127.0.0.1", port), 1);  // fills the queue
    }

    int port = 0;

private:
    Socket m_socket, m_onlyCaller;
};

void TellProxies(const std::string& list) { Logic().HandleReply(23, AsBytes(Packed(23, 0, list)), 0); }

using ChatConnection = ChatTest;

TEST_F(ChatConnection, LetsThePlayerInOnceAndTellsFriendsAndPlace) {
    User().iVipType = 2;
    g_GlobalGameInfo = {.m_iLanguageType = 1, .m_iClientTimeDiff = 700};
    Logic().m_vcGameFriendInfo = {{.iUserID = 7}, {.iUserID = 8}};
    ChatHooks::tellPlace(87);
    chat.Admit({.vipLevel = 4, .worldLock = 1, .worldLockValue = 9, .sendInterval = 5, .likeAward = 300});
    Load();
    ASSERT_TRUE(Connect());  // asks a second time in the same frame

    EXPECT_THAT(chat.Messages(kGameAuthenReq),
                ElementsAre(RoomMessage(0xFFA0, Packed(kMe, 0, FixedText<32>("token"), FixedText<12>("V1.01"),
                                                       std::string{0, 2, 1, 2}, 1, 700))));
    EXPECT_THAT(chat.Messages(0xC026), ElementsAre(RoomMessage(0xC026, Packed(2, 7, 8))));
    EXPECT_THAT(chat.Messages(0xC022), ElementsAre(RoomMessage(0xC022, Packed(kMe, 87, 0))));
    const ChatSettings& told = LobbyChat();
    EXPECT_THAT((std::array{told.m_iVipLevel, told.m_iWorldChatLock, told.m_iWorldLockValue,
                            told.m_iSendInterval, told.m_iVipZanAward, told.m_iUnionChatLock}),
                ElementsAre(4, 1, 9, 5, 300, 0));

    ChatHooks::renew();
    Step(5);
    EXPECT_THAT(chat.Messages(kGameAuthenReq), SizeIs(1));
}

TEST_F(ChatConnection, FriendsWhoComeLaterAreToldOnce) {
    ASSERT_TRUE(Connect());
    Logic().m_iGameFriendTime = 1;  // when he had none
    chat.HandOverLeft(7, {"one", "two"});
    Step(5);
    ChatHooks::friendsCame();
    EXPECT_THAT(chat.Messages(0xC026), IsEmpty());
    Logic().m_vcGameFriendInfo = {{.iUserID = 7}};
    for (int list = 0; list < 2; ++list) ChatHooks::friendsCame();
    EXPECT_THAT(chat.Messages(0xC026), ElementsAre(RoomMessage(0xC026, Packed(1, 7))));
    ASSERT_THAT(LobbyChat().m_vcFriendChatUser, SizeIs(1));
    EXPECT_THAT(LobbyChat().m_vcFriendChatUser[0].m_vcMsgInfo, SizeIs(2)) << "left while he was away";
}

TEST_F(ChatConnection, WhatFriendsHaveLeftWaitsForTheirListThoughAnotherWritesFirst) {
    ASSERT_TRUE(Connect());
    chat.Say(ChatServer::kFriend, bob, "hi");
    chat.HandOverLeft(7, {"one", "two"});
    Step(5);
    Logic().m_vcGameFriendInfo = {{.iUserID = 7}, {.iUserID = bob.id}};
    ChatHooks::friendsCame();
    std::map<int, size_t> messages;
    for (const CM_ChatUserInfo& partner : LobbyChat().m_vcFriendChatUser)
        messages[partner.m_iUserID] = partner.m_vcMsgInfo.size();
    EXPECT_THAT(messages, ElementsAre(testing::Pair(7, 2), testing::Pair(bob.id, 1)));
}

TEST_F(ChatConnection, ComesBackByItselfUnlessTheServerHasEndedIt) {
    ASSERT_TRUE(Connect());
    const auto waitAfter = [this](const std::function<void()>& loss) {
        loss();
        Step(5);
        Clock::advance(20);
        Step(5);
        return LobbyChat().IsMainSocketConnect();
    };
    EXPECT_TRUE(waitAfter([this] { chat.Cut(); }));
    EXPECT_FALSE(waitAfter([this] { chat.Send(kGameKickOut, Packed(int16_t{1})); }));
}

TEST_F(ChatConnection, PrivateTalksOutliveLoginsOfTheirPlayer) {
    ASSERT_TRUE(Connect());
    chat.Say(ChatServer::kPrivate, bob, "hi");
    chat.Say(ChatServer::kFriend, cleo, "hello");
    Step(5);
    const auto talks = [] {
        size_t messages = 0;
        for (const auto* partners : {&LobbyChat().m_vcPrivateUser, &LobbyChat().m_vcFriendChatUser})
            for (const CM_ChatUserInfo& partner : *partners) messages += partner.m_vcMsgInfo.size();
        return messages;
    };
    for (int login = 0; login < 2; ++login) {
        LogIn(kMe);
        Logic().m_vcGameFriendInfo.clear();  // until the server sends them
        Load();
    }
    EXPECT_EQ(talks(), 2);
    ChatHooks::friendsCame();
    EXPECT_EQ(talks(), 1) << "Cleo is no friend any more";
    LogIn(kMe + 1);
    EXPECT_EQ(talks(), 0);
}

TEST_F(ChatConnection, EndsWhenTheServerSaysSo) {
    const std::string toUsualServer = Packed(-5), cutList = Packed(2, ClientServerInfo{});
    const struct {
        const char* what;
        int type;
        std::string body;
        bool stays;
    } cases[] = {
        {"kicked out", kGameKickOut, Packed(int16_t{1}), false},
        {"only warned", kGameKickOut, Packed(int16_t{2}), true},
        {"refused", kGameAuthenRes, Packed(int8_t{1}), false},
        {"let in without rooms", kGameAuthenRes, Packed(int8_t{-1}), true},
        {"no other server", kGameServerList, Packed(0), false},
        {"list refused", kGameServerList, Packed(-2), false},
        {"usual server again", kGameServerList, toUsualServer, true},
        {"list cut short", kGameServerList, cutList, true},
        {"longest message", 0xC005, std::string(4096 - 12, 'a'), true},
        {"too long", 0xC005, std::string(4097 - 12, 'a'), false},
    };
    for (const auto& each : cases) {
        ChatHooks::renew();
        Step(5);
        chat.Send(each.type, each.body);
        Step(5);
        EXPECT_EQ(LobbyChat().IsMainSocketConnect(), each.stays) << each.what;
    }
}

TEST_F(ChatConnection, TriesTheServersOfAListInTurn) {
    const DeadPort dead(DeadPort::kRefuses);
    ChatServer second, third;
    ASSERT_TRUE(Connect());
    const auto at = [](int port) { return ChatServer::RoomAt(port).server; };
    chat.Send(kGameServerList, Packed(3, at(dead.port), at(second.Port()), at(third.Port())));
    Step(5);
    EXPECT_THAT(second.Messages(kGameAuthenReq), SizeIs(1));

    second.Cut();
    Step(2);
    ChatHooks::renew();
    Step(5);
    EXPECT_THAT(third.Messages(kGameAuthenReq), IsEmpty());
    EXPECT_THAT(chat.Messages(kGameAuthenReq), SizeIs(2));
}

TEST_F(ChatConnection, GoesThroughTheProxyForAnHourWhenItIsRefused) {
    const DeadPort dead(DeadPort::kRefuses);
    ByteServer proxy({{Act::AwaitBytes(20), Act::Send("HTTP/1.1 200 Connection established\r\n\r\n")}});
    TellProxies(Packed(1, htonl(INADDR_LOOPBACK), proxy.Port()));
    ListChatAt(dead.port);
    Load();
    Step(10);
    ASSERT_THAT(proxy.Received(), SizeIs(1));
    EXPECT_THAT(proxy.Received()[0], testing::StartsWith("CONNECT 127.0.0.1:" + std::to_string(dead.port)));
    EXPECT_THAT(proxy.Received()[0], testing::HasSubstr("V1.01"));

    ListChatAt(chat.Port());
    Clock::advance(3500);
    Load();
    Step(5);
    EXPECT_THAT(proxy.Received(), SizeIs(2));
    Clock::advance(101);
    EXPECT_TRUE(Connect());
    EXPECT_THAT(proxy.Received(), SizeIs(2));
    TellProxies(Packed(0));
}

TEST_F(ChatConnection, ReachesTheServerAgainAfterTheProxyHasFailedToo) {
    const DeadPort dead(DeadPort::kRefuses);
    TellProxies(Packed(1, htonl(INADDR_LOOPBACK), dead.port));
    ListChatAt(dead.port);
    Load();
    StepSeconds(1);
    ListChatAt(chat.Port());
    EXPECT_TRUE(Connect());
    TellProxies(Packed(0));
}

TEST_F(ChatConnection, ACloseOrAnotherLoginWhileItConnectsCounts) {
    Load();
    ChatHooks::close();
    Step(5);
    EXPECT_FALSE(LobbyChat().IsMainSocketConnect());
    EXPECT_THAT(chat.Messages(kGameAuthenReq), IsEmpty());

    Load();
    LogIn(kMe + 1);
    ASSERT_TRUE(Connect());
    EXPECT_THAT(chat.Messages(kGameAuthenReq), SizeIs(1));
}

TEST_F(ChatConnection, ASilentServerHoldsUpNeitherFramesNorTheEnd) {
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    const auto play = [] {
        const DeadPort silent(DeadPort::kIsSilent);
        ListChatAt(silent.port);
        alarm(4);  // less than a connect takes
        Load();
        for (int frame = 0; frame < 100; ++frame) {
            Director::getInstance()->step(1 / 60.0f);
            LobbyChat().SendChatContentMassReq("anybody there?");
            ChatHooks::renew();
        }
        ChatHooks::close();
        std::exit(WorkUnderWay::Count() == 1 ? 0 : 1);
    };
    EXPECT_EXIT(play(), testing::ExitedWithCode(0), "");
}

TEST_F(ChatConnection, KeepsAliveAndTestsTheNetworkTwentyTimesInAll) {
    const auto wait = [this](int rounds) {
        for (int i = 0; i < rounds; ++i) {
            Clock::advance(20);
            Step();
        }
    };
    ASSERT_TRUE(Connect());
    wait(2);
    EXPECT_THAT(chat.Messages(kGameKeepAlive), SizeIs(2));
    EXPECT_THAT(chat.Messages(kGameNetTest), IsEmpty());

    g_GlobalGameInfo.m_iCountryID = 1;
    wait(15);
    delete Lobby_ChatManage::shared();
    ASSERT_TRUE(Connect());
    wait(15);
    EXPECT_THAT(chat.Messages(kGameNetTest), SizeIs(20));
}

}  // namespace
