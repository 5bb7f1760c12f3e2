#include "framework/net/TcpClientSock.h"

#include <fcntl.h>
#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "tests/kit/ByteServer.h"

using namespace std::literals;

namespace {

std::string Frame(std::string_view message) {
    const size_t length = message.size() + 4;
    return std::string{3, 0, static_cast<char>(length >> 8), static_cast<char>(length)} +
           std::string(message);
}

struct Owner : INetLogic {
    std::vector<std::string> messages;
    std::vector<int> reasons;
    std::function<bool(std::string_view)> onMessage = [](std::string_view) { return true; };
    std::function<void()> onLoss = [] {};

    bool CallbackTCPReadData(int sockId, Bytes message) override {
        messages.emplace_back(AsText(message));
        return onMessage(messages.back());
    }
    void CallbackDelSocketNode(int sockId, int reason) override {
        reasons.push_back(reason);
        onLoss();
    }
};

class TcpClientSockTest : public testing::Test {
protected:
    bool Connect(const ByteServer& server) {
        return client->ConnectServer("127.0.0.1", server.Port(), 5, 5) > 0;
    }

    // Polls as the owner does in every frame.
    template <class Condition>
    bool PollUntil(Condition condition) {
        const Deadline deadline(10);
        while (!condition() && !deadline.Passed()) {
            if (client) client->ReadSocketNodeData();
            std::this_thread::sleep_for(std::chrono::microseconds(200));
        }
        return condition();
    }
    bool PollUntilLost() {
        return PollUntil([this] { return !client->IsSocketConnectOK(); });
    }

    Owner owner;
    std::unique_ptr<TcpClientSock> client = std::make_unique<TcpClientSock>(7, &owner, 4096, 4096);
};

}  // namespace

TEST_F(TcpClientSockTest, DeliversWholeMessagesHoweverTheyArrive) {
    const std::vector<std::string> small = {"a", "two", "three"};
    const std::vector<std::string> large = {std::string(6000, 'x'), "y", std::string(8188, 'z'), "end"};
    struct Case {
        std::vector<std::string> messages;
        size_t piece;
    };
    // Byte by byte, with the next head split, and all at once; frames above one read and as long as possible.
    for (const Case& c :
         {Case{small, 1}, {small, 7}, {small, 99}, {large, 100'000}, {large, 4096}, {large, 3000}}) {
        std::string stream;
        for (const std::string& message : c.messages) stream += Frame(message);
        ByteServer server({InPieces(stream, c.piece, 0.005)});
        owner = {};
        ASSERT_TRUE(Connect(server));
        ASSERT_TRUE(PollUntil([&] { return owner.messages.size() >= c.messages.size(); })) << c.piece;
        EXPECT_EQ(owner.messages, c.messages) << c.piece;
        EXPECT_TRUE(client->IsSocketConnectOK());
    }
}

TEST_F(TcpClientSockTest, ReportsEveryLossOnce) {
    const std::string half = Frame("unfinished").substr(0, 8);
    struct Case {
        const char* name;
        std::vector<Act> behaviour;
    };
    const Case cases[] = {
        {"closes", {Act::Close()}},
        {"closes within a frame", {Act::Send(half), Act::Pause(), Act::Close()}},
        {"resets", {Act::Send(half), Act::Pause(), Act::Reset()}},
        {"is no game server", {Act::Send("HTTP/1.1 400 Bad Request\r\n\r\n")}},
        {"sends an empty frame", {Act::Send(Frame(""))}},
        {"claims an absurd length", {Act::Send("\3\0\xFF\xFF??"s)}},
        {"sends what the owner refuses", {Act::Send(Frame("refuse") + Frame("too late"))}},
    };
    for (const Case& c : cases) {
        auto behaviour = c.behaviour;
        behaviour.insert(behaviour.begin(), Act::Send(Frame("hello")));
        ByteServer server({behaviour});
        owner = {};
        owner.onMessage = [](std::string_view message) { return message != "refuse"; };
        ASSERT_TRUE(Connect(server)) << c.name;
        EXPECT_TRUE(PollUntilLost()) << c.name;
        client->ReadSocketNodeData();
        EXPECT_EQ(client->SendMsg(AsBytes("?")), -1) << c.name;
        client->DisconnectServer(1, true);
        EXPECT_EQ(owner.reasons, std::vector{0}) << c.name;
        EXPECT_EQ(owner.messages.front(), "hello") << c.name;
        EXPECT_NE(owner.messages.back(), "too late") << c.name;
    }
}

TEST_F(TcpClientSockTest, LetsTheOwnerReconnectOrDeleteItInCallbacks) {
    ByteServer server({{Act::Send(Frame("old") + Frame("gone")), Act::Pause(), Act::Close()},
                       {Act::Close()},
                       {Act::Send(Frame("new") + Frame("delete") + Frame("gone"))}});
    owner.onMessage = [&](std::string_view message) {
        if (message == "old") return Connect(server);
        if (message == "delete") client.reset();
        return true;
    };
    owner.onLoss = [&] { EXPECT_TRUE(Connect(server)); };
    ASSERT_TRUE(Connect(server));
    EXPECT_TRUE(PollUntil([&] { return !client; }));
    EXPECT_EQ(owner.messages, (std::vector<std::string>{"old", "new", "delete"}));
    EXPECT_EQ(owner.reasons, std::vector{0});
}

TEST_F(TcpClientSockTest, SendsMoreThanTheSystemTakesAtOnce) {
    ByteServer server({});
    const int socket = client->ConnectServer("127.0.0.1", server.Port(), 5, 5);
    const int room = 1;  // the system makes it the least that it allows
    ASSERT_EQ(setsockopt(socket, SOL_SOCKET, SO_SNDBUF, &room, sizeof(room)), 0);
    EXPECT_EQ(client->SendMsg({}), -1);
    EXPECT_EQ(client->SendMsg(AsBytes(std::string(8189, 'x'))), -1);
    std::string expected;
    for (int i = 0; i < 200; ++i) {
        const std::string message = std::to_string(i) + std::string(8000, static_cast<char>('a' + i % 26));
        ASSERT_GE(client->SendMsg(AsBytes(message)), 0);
        expected += Frame(message);
    }
    EXPECT_TRUE(PollUntil([&] { return server.Received().at(0).size() == expected.size(); }));
    EXPECT_TRUE(server.Received().at(0) == expected);
}

TEST_F(TcpClientSockTest, GoesThroughAProxy) {
    const std::string request = "CONNECT game.test:7001 HTTP/1.1\r\nHost: game.test:7001\r\n\r\n";
    ByteServer proxy(
        {{Act::AwaitBytes(request.size()), Act::Send("HTTP/1.1 200 Connection established\r\n\r"),
          Act::Pause(), Act::Send("\n" + Frame("welcome") + Frame("cut").substr(0, 5)), Act::Pause(),
          Act::Send(Frame("cut").substr(5))}});
    client->IniProxyInfo("127.0.0.1", proxy.Port());
    ASSERT_GT(client->ConnectServer("game.test", 7001, 5, 5), 0);
    EXPECT_EQ(client->SendMsg(AsBytes("early")), 0);
    EXPECT_EQ(client->SendMsg(AsBytes("bird")), 0);
    EXPECT_TRUE(PollUntil([&] { return owner.messages.size() == 2; }));
    EXPECT_EQ(owner.messages, (std::vector<std::string>{"welcome", "cut"}));
    EXPECT_EQ(proxy.Received().at(0), request + Frame("early") + Frame("bird"));
}

TEST_F(TcpClientSockTest, LosesAProxyThatRefuses) {
    for (const std::vector<Act>& behaviour : {std::vector{Act::Send("HTTP/1.1 407 Who are you?\r\n\r\n")},
                                              {Act::Send(std::string(5000, '?'))},
                                              {Act::Close()}}) {
        ByteServer proxy({behaviour});
        owner = {};
        client->IniProxyInfo("127.0.0.1", proxy.Port());
        ASSERT_GT(client->ConnectServer("game.test", 7001, 5, 5), 0);
        EXPECT_TRUE(PollUntilLost());
        EXPECT_EQ(owner.reasons, std::vector{0});
    }
}

TEST_F(TcpClientSockTest, DoesNotWaitForASilentProxyForEver) {
    ByteServer proxy({});
    client->IniProxyInfo("127.0.0.1", proxy.Port());
    engine::Clock::simulate(0);
    ASSERT_GT(client->ConnectServer("game.test", 7001, 5, 5), 0);
    engine::Clock::advance(10);
    client->ReadSocketNodeData();
    EXPECT_TRUE(client->IsSocketConnectOK());
    engine::Clock::advance(2);
    client->ReadSocketNodeData();
    EXPECT_EQ(owner.reasons, std::vector{0});
    engine::Clock::useRealTime();
}

TEST_F(TcpClientSockTest, WorksAboveAThousandDescriptors) {
    std::vector<Socket> open;
    while (open.size() < 1100) open.emplace_back(fcntl(0, F_DUPFD_CLOEXEC, 0));
    ASSERT_TRUE(open.back().IsOpen());
    ByteServer server({{Act::AwaitBytes(1), Act::Send(Frame("answer"))}});
    ASSERT_GT(client->ConnectServer("127.0.0.1", server.Port(), 5, 5), 1024);
    client->SendMsg(AsBytes("question"));
    EXPECT_TRUE(PollUntil([&] { return !owner.messages.empty(); }));
}

TEST_F(TcpClientSockTest, AsksAndWaits) {
    ByteServer server({{Act::AwaitBytes(12), Act::Pause(), Act::Send(Frame("answer"))}, {Act::Close()}});
    std::string answer;
    EXPECT_EQ(client->BlockGetTcpMsg("127.0.0.1", server.Port(), AsBytes("question"), answer), 0);
    EXPECT_EQ(answer, "answer");
    EXPECT_EQ(client->BlockGetTcpMsg("127.0.0.1", server.Port(), AsBytes("question"), answer), -1);
    EXPECT_FALSE(client->IsSocketConnectOK());
}
