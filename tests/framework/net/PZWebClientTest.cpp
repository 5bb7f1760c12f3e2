#include "framework/net/PZWebClient.h"

#include <gmock/gmock.h>

#include "framework/Device.h"
#include "framework/PZGameLayer.h"
#include "framework/net/HostInfo.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"

using testing::ElementsAre;

namespace {

struct Answer {
    int tag, result;
    std::string reply;
    bool operator==(const Answer&) const = default;
};

struct Screen : PZGameLayer {
    void CallBackAsyncHttpRes(Bytes data, const std::string&, int tag, int err) override {
        answers.push_back({tag, err, std::string(AsText(data))});
    }
    std::vector<Answer> answers;
};

WebPage Echo(const WebRequest& request) { return {request.body}; }

std::string Url(const ByteServer& server) { return "http://127.0.0.1:" + std::to_string(server.Port()); }

class WebClient : public GameTest {
protected:
    WebClient() {
        client->SetBlockTimeOut(6);
        client->IniGameID(0);
    }

    PZWebClient* const client = PZWebClient::shareWebClient();
    RefPtr<Screen> screen = make<Screen>();
    std::string reply;
};

// Its hosts have names that no name server knows, so that only their addresses lead to it.
class BlockedHosts : public WebClient {
protected:
    BlockedHosts() {
        server.OnPage("page", [](const WebRequest& request) { return WebPage{request.headers.at("host")}; });
        HttpClient::getInstance()->setCertificateFile(writable.Write("own.pem", certificate.Pem()));
        client->SetBlockTimeOut(2);
        client->SetDohEndpoint(names.Url("resolve"));
    }
    int Ask(const std::string& host) {
        return client->BlockGetWebsiteContent("https://" + host + Port() + "/page", reply);
    }
    std::string Port() const { return ":" + std::to_string(server.Port()); }

    const Certificate certificate{{"main.test", "second.test", "fixed.test", "slow.test"}};
    WebServer server{&certificate}, names;
};

}  // namespace

TEST_F(WebClient, BringsOneAnswerAFrameInTheOrderAsked) {
    WebServer server;
    server.OnPage("echo", Echo);
    for (int tag : {1, 2, 3}) client->AsyncGetWebsiteContent(server.Url("echo"), screen, tag, "body");
    client->AsyncGetWebsiteContent(server.Url("none"), screen, 4);
    ASSERT_TRUE(RunUntil([&] { return !screen->answers.empty(); }));
    EXPECT_EQ(screen->answers.size(), 1u);
    Step();
    EXPECT_EQ(screen->answers.size(), 2u);
    ASSERT_TRUE(RunUntil([&] { return screen->answers.size() == 4; }));
    EXPECT_THAT(screen->answers, ElementsAre(Answer{1, 0, "body"}, Answer{2, 0, "body"}, Answer{3, 0, "body"},
                                             Answer{4, kHttpBadStatus, ""}));
}

TEST_F(WebClient, ReportsThatNobodyAnswersHoldUpNoOtherRequest) {
    WebServer server, busy;
    server.OnPage("echo", Echo);
    busy.DelayAnswers(WebServer::kForever);
    for (int i = 0; i < 2; ++i) client->AsyncGetWebsiteContent(busy.Url(), nullptr, 1, "report", true);
    ASSERT_TRUE(RunUntil([&] { return !busy.Requests("").empty(); }));
    client->AsyncGetWebsiteContent(server.Url("echo"), screen, 2, "spin");
    StepSeconds(1);
    EXPECT_THAT(screen->answers, ElementsAre(Answer{2, 0, "spin"}));
}

TEST_F(WebClient, SignsBodiesAndMarksThemWithTheGame) {
    WebServer server;
    server.OnPage("echo", Echo);
    struct Case {
        int game;
        std::string body, sent;
    };
    for (const Case& c : {Case{3, Packed(148, "rest"), Packed(3 * 65536 + 148, "rest")},
                          {0, Packed(148), Packed(148)},
                          {3, Packed(65536 + 148), Packed(65536 + 148)}}) {
        client->IniGameID(c.game);
        EXPECT_EQ(client->BlockGetWebsiteContent(server.Url("echo"), reply, c.body), 0);
        EXPECT_EQ(reply, c.sent);
        EXPECT_TRUE(server.Requests("echo").back().isSigned);
    }
    EXPECT_EQ(client->GetLastBlockConnectIP(), "127.0.0.1");
    EXPECT_EQ(client->GetHttpMD5Packet("abc"), "");
}

TEST_F(WebClient, LayersThatGoTakeTheirRequestsWithThem) {
    WebServer server;
    server.OnPage("echo", Echo);
    server.DelayAnswers(1);
    RefPtr<Screen> leaving = make<Screen>();
    client->AsyncGetWebsiteContent(server.Url("echo"), leaving, 1, "served already");
    client->AsyncGetWebsiteContent(server.Url("echo"), leaving, 2, "waiting");
    client->AsyncGetWebsiteContent(server.Url("echo"), screen, 3, "stopped");
    client->AsyncGetWebsiteContent(server.Url("echo"), screen, 4, "kept");
    Step();
    leaving = nullptr;
    EXPECT_TRUE(client->AsyncStopReq(screen, 3));
    EXPECT_FALSE(client->AsyncStopReq(screen, 3));
    ASSERT_TRUE(RunUntil([&] { return !screen->answers.empty(); }));
    EXPECT_THAT(screen->answers, ElementsAre(Answer{4, 0, "kept"}));
    EXPECT_EQ(server.Requests("echo").size(), 2u);
}

TEST_F(WebClient, SaysAtOnceWhatCannotBeSent) {
    client->AsyncGetWebsiteContent("file:///etc/passwd", screen, 1);
    client->SetNetDisable(true);
    client->AsyncGetWebsiteContent("http://127.0.0.1/", screen, 2);
    EXPECT_EQ(client->BlockGetWebsiteContent("http://127.0.0.1/", reply), kWebOffline);
    client->SetNetDisable(false);
    EXPECT_EQ(client->BlockGetWebsiteContent("file:///etc/passwd", reply), kWebNoUrl);
    EXPECT_THAT(screen->answers, ElementsAre(Answer{1, kWebNoUrl, ""}, Answer{2, kWebOffline, ""}));
}

TEST_F(WebClient, ServesTheBuffersOfScripts) {
    using enum PZGameLayer::PZDataForLuaType;
    WebServer server;
    server.OnPage("echo", Echo);
    PZGameLayer::GetPZDataForLua(HttpSend)->SetBuffer(AsBytes("body"));
    EXPECT_EQ(screen->BlockGetWebsiteContent(server.Url("echo")), 0);
    EXPECT_EQ(AsText(PZGameLayer::GetPZDataForLua(BlockRes)->GetBuffer()), "body");
    screen->AsyncGetWebsiteContent(server.Url("echo"), screen, 7);
    ASSERT_TRUE(RunUntil([&] { return !screen->answers.empty(); }));
    EXPECT_THAT(screen->answers, ElementsAre(Answer{7, 0, "body"}));
}

TEST_F(WebClient, PutsLaterBodiesInTheAddressWhereOneWasSwallowed) {
    const std::string empty = "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n";
    const std::string hex = "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\n6869";
    ByteServer server({{Act::AwaitBytes(1), Act::Send(empty), Act::Close()},
                       {Act::AwaitBytes(1), Act::Send(hex), Act::Close()}});
    EXPECT_EQ(client->BlockGetWebsiteContent(Url(server), reply, "gift"), kHttpEmpty);
    for (int round = 0; round < 2; ++round) {
        EXPECT_EQ(client->BlockGetWebsiteContent(Url(server), reply, "body"), 0);
        EXPECT_EQ(reply, "hi");
    }
    const std::vector<std::string> requests = server.Received();
    ASSERT_EQ(requests.size(), 3u);
    EXPECT_TRUE(requests[0].starts_with("POST / "));
    EXPECT_TRUE(requests[1].starts_with("GET /?v=626F6479"));
    EXPECT_TRUE(requests[2].starts_with("GET /?v=626F6479"));
}

TEST_F(WebClient, WhatIsAwaitedGoesFirst) {
    WebServer server;
    server.OnPage("echo", Echo);
    server.DelayAnswers(0.2);
    for (int tag : {1, 2, 3}) client->AsyncGetWebsiteContent(server.Url("echo"), screen, tag, "body");
    client->AsyncGetWebsiteContent(server.Url("echo"), screen, 4, "body", false, true);
    ASSERT_TRUE(RunUntil([&] { return screen->answers.size() == 4; }));
    EXPECT_TRUE(screen->answers[0].tag == 4 || screen->answers[1].tag == 4);
    EXPECT_EQ(screen->answers[3].tag, 3);
}

TEST_F(WebClient, HangsNoLongerThanAConnectionMayTake) {
    const std::vector<std::vector<Act>> silence(1);
    ByteServer server(silence);
    const std::string url = "https://127.0.0.1:" + std::to_string(server.Port()) + "/gift";
    client->AddUrlUseHex(url);
    client->SetBlockTimeOut(30);
    const auto start = std::chrono::steady_clock::now();
    EXPECT_EQ(client->BlockGetWebsiteContent(url, reply, "coins"), kWebNoAnswer);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(14));
    EXPECT_FALSE(client->HasBlockGoneOut());
}

TEST_F(WebClient, GivesUpOnSilentServers) {
    const Certificate certificate;
    const std::vector<std::vector<Act>> silence(1);
    ByteServer plain(silence), secure(silence, &certificate);
    client->SetBlockTimeOut(1);
    EXPECT_EQ(client->BlockGetWebsiteContent(Url(plain), reply), kHttpTimeout);
    const std::string url = "https://127.0.0.1:" + std::to_string(secure.Port());
    EXPECT_EQ(client->BlockGetWebsiteContent(url, reply), kWebNoAnswer);
}

TEST_F(WebClient, GivesUpOnServersThatNeverEnd) {
    std::vector<Act> drops = InPieces(std::string(3000, 'x'), 1, 0.005);
    drops.insert(drops.begin(), Act::Send("HTTP/1.1 200 OK\r\nContent-Length: 5000\r\n\r\n"));
    ByteServer server({drops});
    std::atomic<bool> hasEnded = false;
    std::thread clock([&] {  // a byte a second
        for (; !hasEnded; Clock::advance(1)) std::this_thread::sleep_for(std::chrono::milliseconds(5));
    });
    const double start = Clock::steadySeconds();
    EXPECT_EQ(client->BlockGetWebsiteContent(Url(server), reply), kHttpTimeout);
    EXPECT_LT(Clock::steadySeconds() - start, 2000);
    hasEnded = true;
    clock.join();
}

TEST_F(BlockedHosts, HexBodiesTravelOverHttps) {
    const std::string url = server.Url("message");
    server.OnPage("message", [](const WebRequest& request) {
        return WebPage{request.isHex ? "6869\r\n" : request.query + request.body};
    });
    EXPECT_EQ(client->BlockGetWebsiteContent(url + "?a=1", reply, "body"), 0);
    EXPECT_EQ(reply, "a=1");
    EXPECT_TRUE(HasLogged("body is lost"));
    client->AddUrlUseHex(url);
    EXPECT_EQ(client->BlockGetWebsiteContent(url, reply, "body"), 0);
    EXPECT_EQ(reply, "hi");
    EXPECT_EQ(server.Requests("message").back().body, "body");
    server.OnPage("message", [](const WebRequest&) { return WebPage{"<html>"}; });
    EXPECT_EQ(client->BlockGetWebsiteContent(url, reply, "body"), kWebBadReply);
    EXPECT_EQ(client->BlockGetWebsiteContent(server.Url("none"), reply), 404);
}

TEST_F(BlockedHosts, AreReachedByTheAddressesOfAPublicNameService) {
    names.OnPage("resolve", [](const WebRequest& request) {
        if (request.query != "name=second.test&type=A") return WebPage{"{\"Answer\": [{\"type\": 1}, 5]}"};
        return WebPage{R"({"Answer": [{"name": "second.test", "type": 5, "data": "127.0.0.9"},
                                      {"name": "www.blocked.test", "type": 1, "data": "127.0.0.9"},
                                      {"name": "second.test", "type": 1, "data": "second.test"},
                                      {"name": "second.test", "type": 1, "data": "127.0.0.1"}]})"};
    });
    PZWebClient::AddBackUpHostAndDNSInfo("main.test", "second.test");
    for (int round = 0; round < 2; ++round) {
        EXPECT_EQ(Ask("main.test"), 0);
        EXPECT_EQ(reply, "main.test" + Port());
    }
    EXPECT_EQ(names.Requests("resolve").size(), 2u);
    EXPECT_EQ(server.Requests("page").size(), 2u);
}

TEST_F(BlockedHosts, AreReachedByRegisteredAddressesIfTheCertificateIsTheirs) {
    PZWebClient::AddMainDNSInfo("fixed.test", "127.0.0.1");
    PZWebClient::AddMainDNSInfo("stranger.test", "127.0.0.1");
    EXPECT_EQ(Ask("fixed.test"), 0);
    EXPECT_NE(Ask("stranger.test"), 0);
    EXPECT_EQ(server.Requests("page").size(), 1u);
}

TEST_F(BlockedHosts, AreNotBlamedForALostNetwork) {
    PZWebClient::AddMainDNSInfo("lost.test", "127.0.0.1");
    int asked = 0;
    const auto state = std::exchange(Device::Get().networkState, [&asked] { return asked++ ? 0 : 1; });
    EXPECT_EQ(Ask("lost.test"), kWebConnectionLost);
    Device::Get().networkState = state;
    EXPECT_EQ(HostInfo::GetMainHostInfo("lost.test").GetUsingHost(), HostWay{"lost.test"});
}

TEST_F(BlockedHosts, NeverGetABodyTwice) {
    const std::string url = "https://slow.test" + Port() + "/gift";
    client->AddUrlUseHex(url);
    client->SetBlockTimeOut(1);
    PZWebClient::AddMainDNSInfo("slow.test", "127.0.0.1");
    PZWebClient::AddBackUpHostAndDNSInfo("slow.test", "second.test", "127.0.0.1");
    server.OnPage("gift", [](const WebRequest&) { return WebPage{"6869"}; });
    server.DelayAnswers(WebServer::kForever);
    // The names lead nowhere, so the body goes on until it reaches an address.
    EXPECT_EQ(client->BlockGetWebsiteContent(url, reply, "coins"), kWebNoAnswer);
    EXPECT_EQ(server.Requests("gift").size(), 1u);
    EXPECT_EQ(HostInfo::GetMainHostInfo("slow.test").GetUsingHost(), (HostWay{"second.test", "127.0.0.1"}));
}

TEST_F(BlockedHosts, NeverGetABodyTwiceOnAKeptConnection) {
    const std::string page = "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\n6869";
    ByteServer forgetful({{Act::AwaitBytes(1), Act::Send(page), Act::AwaitBytes(300), Act::Close()},
                          {Act::AwaitBytes(1), Act::Send(page)}},
                         &certificate);
    const std::string url = "https://127.0.0.1:" + std::to_string(forgetful.Port()) + "/gift";
    client->AddUrlUseHex(url);
    EXPECT_EQ(client->BlockGetWebsiteContent(url, reply, "login"), 0);
    EXPECT_EQ(client->BlockGetWebsiteContent(url, reply, "coins"), kWebNoAnswer);
    EXPECT_THAT(forgetful.Received(), ElementsAre(testing::HasSubstr("?v="), ""));
}

TEST_F(BlockedHosts, CannotRedirectToPlainAddresses) {
    names.Serve("plain", "forged");
    server.OnPage("moved", [&](const WebRequest&) {
        return WebPage{"", 302, {"Location: " + names.Url("plain")}};
    });
    EXPECT_NE(client->BlockGetWebsiteContent(server.Url("moved"), reply), 0);
    EXPECT_TRUE(names.Requests("plain").empty());
}
