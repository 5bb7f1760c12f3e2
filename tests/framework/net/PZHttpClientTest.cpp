#include "framework/net/PZHttpClient.h"

#include <gmock/gmock.h>

#include "engine/core/Clock.h"
#include "framework/Ciphers.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/Hex.h"
#include "settings.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"

using namespace std::literals;

namespace {

std::string Url(const ByteServer& server, const std::string& path = "/page") {
    return "http://127.0.0.1:" + std::to_string(server.Port()) + path;
}

std::string Page(const std::string& body) {
    return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
}

struct Download : IFileDownloader {
    int64_t size = -1;
    std::string content;
    void CallBackFileSize(int64_t bytes) override { size = bytes; }
    bool CallBackFileData(Bytes data) override {
        content += AsText(data);
        return content.find("disk full") == std::string::npos;
    }
};

class PZHttpClientTest : public testing::Test {
protected:
    PZHttpClient client;
    std::string reply = "old";
};

class PZHttpClientHosts : public GameTest {
protected:
    PZHttpClient client;
    std::string reply;
};

}  // namespace

TEST_F(PZHttpClientTest, TakesAddressesApart) {
    struct Case {
        const char *url, *host, *path;
        int port;
    };
    for (const Case& c : {Case{"http://h:8080/x/y?z=1", "h", "x/y?z=1", 8080},
                          {"http://h", "h", "", 80},
                          {"https://h/p", "h", "p", 80},
                          {"http://h?q=a/b", "h", "?q=a/b", 80},
                          {"http://[::1]:81/p", "[::1]", "p", 81},
                          {"http://[::1]/p:2", "[::1]", "p:2", 80},
                          {"http://h:70000/", "h", "", 0}}) {
        const PZHttpClient::Url url = PZHttpClient::ParseURL(c.url);
        EXPECT_EQ(url.host, c.host) << c.url;
        EXPECT_EQ(url.path, c.path) << c.url;
        EXPECT_EQ(url.port, c.port) << c.url;
    }
}

TEST_F(PZHttpClientTest, AsksInTheWordsThatServersKnow) {
    const std::string lines =
        "Accept:*/*\r\nAccept-Language: zh-CN\r\n"
        "User-Agent:Mozilla/5.0 (Windows NT 6.1; WOW64; Trident/7.0; rv:11.0) like Gecko\r\n"
        "Connection:Keep-Alive\r\nCache-Control:no-cache\r\n\r\n";
    struct Case {
        std::string data;
        PZHttpClient::Data use;
        bool hex;
        std::string answer, request;
    };
    using Data = PZHttpClient::Data;
    const Case cases[] = {
        {"", Data::kBody, false, "ok", "GET /page HTTP/1.0\r\nHost:127.0.0.1\r\n" + lines},
        {"a\0bcd"s, Data::kBody, false, "ok",
         "POST /page HTTP/1.0\r\nHost:127.0.0.1\r\nContent-Length:5\r\n"
         "Content-type:text/html,application/xhtml+xml,application/xml\r\n" +
             lines + "a\0bcd"s},
        {"dn=1 2\r\nX: y", Data::kQuery, false, "ok",
         "GET /page?dn=1%202%0D%0AX:%20y HTTP/1.0\r\nHost:127.0.0.1\r\n" + lines},
        {"\1\xAB", Data::kBody, true, "6F6b", "GET /page?v=01AB HTTP/1.0\r\nHost:127.0.0.1\r\n" + lines},
        {"\1", Data::kBody, true, "6F6B\r\n", "GET /page?v=01 HTTP/1.0\r\nHost:127.0.0.1\r\n" + lines},
        {"", Data::kBody, true, "ok", "GET /page HTTP/1.0\r\nHost:127.0.0.1\r\n" + lines},
    };
    for (const Case& c : cases) {
        ByteServer server({{Act::AwaitBytes(c.request.size()), Act::Send(Page(c.answer))}});
        client.SetUseHexMode(c.hex);
        EXPECT_EQ(client.GetWebsiteContent(Url(server), reply, c.data, c.use), kHttpOk) << c.request;
        EXPECT_EQ(reply, "ok");
        EXPECT_EQ(server.Received().at(0), c.request);
    }
}

TEST_F(PZHttpClientTest, TakesAnswersAsBadNetworksDeliverThem) {
    const std::string open = "HTTP/1.1 200 OK\r\nServer: x\r\n\r\n",
                      closing = "HTTP/1.0 200 Ok\r\nconnection: Close\r\n\r\n";
    const auto with = [](std::vector<Act> acts, Act last) {
        acts.push_back(last);
        return acts;
    };
    struct Case {
        const char* name;
        std::vector<Act> behaviour;
        int result;
        std::string reply, redirect = {};
    };
    const Case cases[] = {
        {"byte by byte", InPieces(Page("0123456789"), 1, 0.001), kHttpOk, "0123456789"},
        {"name in lower case",
         {Act::Send("HTTP/1.1 200 OK\r\ncontent-length:2\r\n\r\nab"), Act::Pause(), Act::Send("c")},
         kHttpOk,
         "ab"},
        {"ends with the connection", with(InPieces(closing + "0123456789", 45), Act::Close()), kHttpOk,
         "0123456789"},
        {"ends in silence", InPieces(open + "0123456789", 35), kHttpOk, "0123456789"},
        {"empty", {Act::Send(Page(""))}, kHttpEmpty, ""},
        {"closes within the body",
         {Act::Send(Page("0123456789").substr(0, 45)), Act::Close()},
         kHttpBroken,
         ""},
        {"breaks within a body without length",
         {Act::Send(closing + "01234"), Act::Pause(), Act::Reset()},
         kHttpBroken,
         ""},
        {"claims an absurd length",
         {Act::Send("HTTP/1.1 200 OK\r\nContent-Length: 9223372036854775807\r\n\r\n0"), Act::Close()},
         kHttpBroken,
         ""},
        {"missing", {Act::Send("HTTP/1.1 404 200 OK\r\n\r\n")}, kHttpBadStatus, ""},
        {"moved",
         {Act::Send("HTTP/1.1 302 Found\r\nlocation: http://h/new\r\n\r\n")},
         kHttpRedirect,
         "",
         "http://h/new"},
        {"moved on the same server",
         {Act::Send("HTTP/1.1 301 Moved\r\nLocation: /new\r\n\r\n")},
         kHttpRedirect,
         "",
         "http://127.0.0.1:%d/new"},
        {"garbage", {Act::Send(std::string(2000, '?'))}, kHttpLongHead, "IP: 127.0.0.1 127.0.0.1: %d: 1024"},
        {"closes within the head",
         {Act::Send("HTTP/"), Act::Close()},
         kHttpNoAnswer,
         "IP: 127.0.0.1 127.0.0.1: %d: 5"},
        {"falls silent", {Act::Send("HTTP/")}, kHttpTimeout, ""},
    };
    client.m_iRecTimeOutSec = 2;
    for (const Case& c : cases) {
        ByteServer server({c.behaviour});
        EXPECT_EQ(client.GetWebsiteContent(Url(server), reply), c.result) << c.name;
        EXPECT_EQ(reply, FormatText(c.reply, server.Port())) << c.name;
        EXPECT_EQ(client.GetRedirectUrl(), FormatText(c.redirect, server.Port())) << c.name;
    }
}

TEST_F(PZHttpClientTest, KeepsItsConnectionWhileItIsGood) {
    const auto answer = [](const char* page, size_t request) {
        return std::vector{Act::AwaitBytes(request), Act::Send(Page(page))};
    };
    auto closes = answer("one", 1), silent = answer("two", 1), good = answer("three", 1);
    closes.push_back(Act::Close());
    good.push_back(Act::AwaitBytes(300));
    good.push_back(Act::Send(Page("four")));
    ByteServer server({closes, silent, good});
    client.m_iRecTimeOutSec = 1;
    for (const char* page : {"one", "two", "three", "four"}) {
        EXPECT_EQ(client.GetWebsiteContent(Url(server), reply), kHttpOk);
        EXPECT_EQ(reply, page);
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
    }
    EXPECT_EQ(server.Received().size(), 3u);
}

TEST_F(PZHttpClientTest, RepeatsABodyOnlyWhenItsKeptConnectionIsClosed) {
    struct Case {
        Act second;
        int result;
        size_t connections;
    };
    client.m_iRecTimeOutSec = 1;
    for (const Case& c : {Case{Act::Reset(), kHttpOk, 2}, {Act::Pause(), kHttpTimeout, 1}}) {
        ByteServer server({{Act::AwaitBytes(1), Act::Send(Page("one")), Act::AwaitBytes(400), c.second},
                           {Act::AwaitBytes(1), Act::Send(Page("two"))}});
        EXPECT_EQ(client.GetWebsiteContent(Url(server), reply, "login"), kHttpOk);
        EXPECT_EQ(client.GetWebsiteContent(Url(server), reply, "gift"), c.result);
        EXPECT_EQ(server.Received().size(), c.connections);
    }
}

TEST_F(PZHttpClientTest, DownloadsFromWhereItStopped) {
    const std::string file(100'000, 'x');
    WebServer web;
    web.Serve("/file", file + "end");
    for (const int64_t start : {0, 99'999}) {
        Download sink;
        EXPECT_EQ(client.GetDownloadFile(web.Url("/file"), sink, start), kHttpOk);
        EXPECT_EQ(sink.size, 100'003 - start);
        EXPECT_TRUE(sink.content == (file + "end").substr(start));
    }

    // The whole file instead of the rest would be appended to the part that is there.
    ByteServer whole({{Act::Send(Page("whole"))}});
    Download sink;
    EXPECT_EQ(client.GetDownloadFile(Url(whole), sink, 3), kHttpBadStatus);
    EXPECT_EQ(sink.content, "");

    ByteServer large({{Act::Send(Page("disk full" + file))}});
    EXPECT_EQ(client.GetDownloadFile(Url(large), sink), kHttpRefused);
}

TEST_F(PZHttpClientTest, StopsWhenAnotherThreadAsksIt) {
    ByteServer server({{Act::Send(Page(std::string(10'000, 'x')).substr(0, 5000))}});
    Download sink;
    std::thread other([&] {
        server.AwaitClients(1);
        client.StopRequest();
    });
    EXPECT_EQ(client.GetDownloadFile(Url(server), sink), kHttpStopped);
    other.join();
}

TEST_F(PZHttpClientTest, GoesThroughAProxy) {
    const std::string request = "CONNECT web.test:81 HTTP/1.1\r\nHost: web.test:81\r\n\r\n";
    ByteServer proxy({{Act::AwaitBytes(request.size()), Act::Send("HTTP/1.1 200 OK\r\n\r\n"),
                       Act::AwaitBytes(request.size() + 1), Act::Send(Page("one")), Act::AwaitBytes(300),
                       Act::Send(Page("two"))},
                      {Act::Send("HTTP/1.1 403 No\r\n\r\n")}});
    const std::string address = Url(proxy, "");
    for (const char* page : {"one", "two"}) {
        EXPECT_EQ(client.GetWebsiteContent("http://web.test:81/a", reply, {}, {}, address), kHttpOk);
        EXPECT_EQ(reply, page);
    }
    EXPECT_THAT(proxy.Received().at(0),
                testing::StartsWith(request + "GET /a HTTP/1.0\r\nHost:web.test\r\n"));
    EXPECT_EQ(client.GetWebsiteContent("http://other.test/a", reply, {}, {}, address), kHttpNoProxy);
}

TEST_F(PZHttpClientTest, TriesTheMappedAddressWhenTheUsualOneIsWrong) {
    ByteServer server({{Act::Send("HTTP/1.1 404 Not Found\r\n\r\n")}, {Act::Send(Page("right"))}});
    PZHttpClient::AddDNSInfo("localhost", "127.1");  // the same machine by another name
    EXPECT_EQ(client.GetWebsiteContent("http://localhost:" + std::to_string(server.Port()), reply), kHttpOk);
    EXPECT_EQ(reply, "right");
}

TEST_F(PZHttpClientTest, TakesTheMappedAddressForLaterBodiesUntilItFails) {
    ByteServer server({{Act::AwaitBytes(1), Act::Send("HTTP/1.1 504 Too Slow\r\n\r\n")},
                       {Act::AwaitBytes(1), Act::Send(Page("right"))}});
    const std::string url = "http://127.0.0.1:" + std::to_string(server.Port());
    PZHttpClient::AddDNSInfo("127.0.0.1", "127.0.0.9");  // nobody listens there
    EXPECT_EQ(client.GetWebsiteContent(url, reply, "gift"), kHttpBadStatus);
    EXPECT_EQ(client.GetWebsiteContent(url, reply, "next"), kHttpNoConnection);
    EXPECT_EQ(client.GetWebsiteContent(url, reply, "last"), kHttpOk);
    PZHttpClient::AddDNSInfo("127.0.0.1", "");
}

TEST_F(PZHttpClientHosts, AreFoundByTheNameServiceAndTheMap) {
    WebServer service;
    std::string answer;
    service.OnPage("/d", [&](const WebRequest& request) {
        EXPECT_EQ(
            request.query,
            "dn=" + des_CharArrayToHexString(DES_Encrypt("game.test", settings::httpDnsKey, 0)) + "&id=24");
        return WebPage{answer};
    });
    const auto asked = [&] { return service.Requests("/d").size(); };
    const auto encrypted = [](const char* text) {
        return des_CharArrayToHexString(DES_Encrypt(text, settings::httpDnsKey, 0));
    };
    PZHttpClient::SetDPlusEndpoint(service.Url("/d"));
    EXPECT_EQ(PZHttpClient::GetIPFromMapDPlusUrl("game.test"), "");
    EXPECT_EQ(asked(), 0u);

    ClearConfInfo();
    shipped.Write("agent.txt", "[agent_info]\nd_plus_state = 1");
    PZHttpClient::ReadDPlusState();
    for (const std::string& garbage : {"<html>"s, "00"s, encrypted("no;addresses")}) {
        answer = garbage;
        EXPECT_EQ(PZHttpClient::GetIPFromMapDPlusUrl("game.test"), "") << garbage;
    }
    answer = encrypted("127.0.0.1;127.0.0.1;oops");
    for (int i = 0; i < 5; ++i) EXPECT_EQ(PZHttpClient::GetIPFromMapDPlusUrl("game.test"), "127.0.0.1");
    EXPECT_EQ(asked(), 4u);

    ByteServer web({{Act::Send(Page("found"))}});
    const std::string port = std::to_string(web.Port());
    EXPECT_EQ(client.GetWebsiteContent("http://game.test:" + port, reply), kHttpOk);
    EXPECT_EQ(client.GetAddress(), "127.0.0.1");
    EXPECT_THAT(web.Received().at(0), testing::HasSubstr("\r\nHost:game.test\r\n"));

    engine::Clock::advance(3601);
    answer = encrypted("127.0.0.2");
    EXPECT_EQ(PZHttpClient::GetIPFromMapDPlusUrl("game.test"), "127.0.0.2");

    PZHttpClient::SetDPlus(0);
    client.SetConnectiongKeepAlive(0);
    EXPECT_EQ(client.GetWebsiteContent("http://game.test:" + port, reply), kHttpNoHost);
    PZHttpClient::AddDNSInfo("game.test", "127.0.0.3");
    PZHttpClient::AddDNSInfo("game.test", "127.0.0.1");
    EXPECT_EQ(client.GetWebsiteContent("http://game.test:" + port, reply), kHttpOk);
}
