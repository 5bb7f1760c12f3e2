#include "engine/net/HttpClient.h"

#include <future>
#include <optional>

#include "engine/files/FileUtils.h"
#include "engine/files/Files.h"
#include "engine/net/Downloader.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"

using namespace engine;

namespace {

class Http : public GameTest {
protected:
    // What the callback on the main thread gets.
    HttpResponse Ask(HttpRequest request) {
        std::optional<HttpResponse> answer;
        client->send(std::move(request), [&](const HttpResponse& response) { answer = response; });
        EXPECT_TRUE(RunUntil([&] { return answer.has_value(); }));
        return answer.value_or(HttpResponse());
    }
    HttpClient* client = HttpClient::getInstance();
};

const std::vector<std::vector<Act>> kSilence(1);

std::string Answer(const std::string& head, const std::string& body = {}) {
    return "HTTP/1.1 " + head + "\r\n\r\n" + body;
}

// Counts what a downloader says.
struct Report {
    explicit Report(Downloader& downloader) {
        downloader.onTaskProgress = [this](const DownloadTask&, int64_t now, int64_t soFar, int64_t inAll) {
            received += now;
            EXPECT_EQ(received, soFar);
            whole = inAll;
        };
        downloader.onFileTaskSuccess = [this](const DownloadTask& task) { done.push_back(task.identifier); };
        downloader.onTaskError = [this](const DownloadTask&, int error, int, const std::string& text) {
            EXPECT_FALSE(text.empty());
            errors.push_back(error);
        };
    }
    int64_t received = 0, whole = 0;
    std::vector<std::string> done;
    std::vector<int> errors;
};

size_t FilesIn(const std::string& path) { return FileUtils::getInstance()->listFiles(path).size(); }

}  // namespace

TEST_F(Http, SendsEachKindOfRequest) {
    WebServer server;
    server.OnPage("a%20b", [](const WebRequest& request) {
        return WebPage{request.method + "|" + request.query + "|" + request.headers.at("x-name") + "|" +
                       request.body};
    });
    const std::string body = std::string("one\0two", 7);
    using Type = HttpRequest::Type;
    const std::tuple<Type, std::string, std::string> cases[] = {
        {Type::Get, "", "GET"},     {Type::Get, body, "GET"}, {Type::Post, "", "POST"},
        {Type::Post, body, "POST"}, {Type::Put, body, "PUT"}, {Type::Delete, "", "DELETE"}};
    for (const auto& [type, data, name] : cases) {
        const HttpRequest request{.url = server.Url("a b?q=1"),
                                  .type = type,
                                  .data = data,
                                  .headers = {"X-Name: Anna"},
                                  .tag = "7"};
        const HttpResponse response = Ask(request);
        EXPECT_TRUE(response.succeeded) << response.error;
        EXPECT_EQ(response.code, 200);
        EXPECT_EQ(response.data, name + "|q=1|Anna|" + data);
        EXPECT_EQ(response.request.tag, "7");
        EXPECT_EQ(client->sendAndWait(request).data, response.data);
    }
}

TEST_F(Http, TellsEveryFailure) {
    const std::string endless = Answer("302 Found\r\nLocation: /\r\nContent-Length: 0");
    const std::pair<std::vector<Act>, long> cases[] = {
        {{Act::Send(Answer("404 Not Found\r\nContent-Length: 4", "gone"))}, 404},
        {{Act::Send(Answer("200 OK\r\nContent-Length: 10", "half")), Act::Close()}, 200},
        {{Act::Send("no HTTP at all\r\n\r\n"), Act::Close()}, 0},
        {{Act::AwaitBytes(1), Act::Reset()}, 0},
        {{Act::Send(Answer("302 Found\r\nLocation: file:///etc/passwd\r\nContent-Length: 0"))}, 302},
        {{Act::Send(endless), Act::Close()}, 302}};
    for (const auto& [acts, status] : cases) {
        ByteServer server({acts});
        const HttpResponse response = Ask({.url = "http://127.0.0.1:" + std::to_string(server.Port())});
        EXPECT_FALSE(response.succeeded) << acts[0].bytes;
        EXPECT_FALSE(response.error.empty());
        EXPECT_EQ(response.code, status) << acts[0].bytes;
        EXPECT_LE(server.Received().size(), 6u);
    }
    for (const char* url : {"", "file:///etc/passwd", "ftp://127.0.0.1/", "http://", "http://127.0.0.1:1/"}) {
        EXPECT_FALSE(Ask({.url = url}).succeeded) << url;
    }
    EXPECT_FALSE(Ask({.url = "http://127.0.0.1:1/", .headers = {"A: b\r\nC: d"}}).succeeded);
}

TEST_F(Http, GivesUpOnASilentServer) {
    client->setTimeoutForRead(1);
    ByteServer server(kSilence);
    EXPECT_FALSE(Ask({.url = "http://127.0.0.1:" + std::to_string(server.Port())}).succeeded);
}

TEST_F(Http, ChecksCertificates) {
    const Certificate certificate({"game.test"});
    WebServer server(&certificate);
    server.Serve("", "secret");
    const std::string port = std::to_string(server.Port());
    const HttpRequest request{.url = "https://game.test:" + port + "/", .connectTo = "127.0.0.1"};
    EXPECT_FALSE(Ask(request).succeeded);
    client->setCertificateFile(writable.Write("own.pem", certificate.Pem()));
    EXPECT_EQ(Ask(request).data, "secret");
    EXPECT_FALSE(Ask({.url = "https://other.test:" + port + "/", .connectTo = "127.0.0.1"}).succeeded);
}

TEST_F(Http, KeepsTheTargetUntilTheCallback) {
    WebServer server;
    server.Serve("", "x");
    WeakRef<Node> target = Node::create();
    bool called = false;
    client->send({.url = server.Url("")}, target.get(), [&](const HttpResponse&) { called = bool(target); });
    EXPECT_TRUE(RunUntil([&] { return called; }));
    Step(2);
    EXPECT_FALSE(target);
}

TEST_F(Http, MainThreadMayWaitForAnImmediateRequest) {
    WebServer server;
    server.Serve("", "now");
    std::promise<std::string> answer;
    client->sendImmediateBlock({.url = server.Url("")},
                               [&](const HttpResponse& response) { answer.set_value(response.data); });
    EXPECT_EQ(answer.get_future().get(), "now");
}

TEST_F(Http, ExitDoesNotWaitForTransfers) {
    const Certificate certificate;
    ByteServer silent(kSilence), silentSecure(kSilence, &certificate);
    client->setCertificateFile(writable.Write("own.pem", certificate.Pem()));
    const std::string ports[] = {"http://127.0.0.1:" + std::to_string(silent.Port()),
                                 "https://127.0.0.1:" + std::to_string(silentSecure.Port())};
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    EXPECT_EXIT(
        {
            for (const std::string& url : ports) {
                client->send({.url = url}, [](const HttpResponse&) {});
                std::thread([=, this] { client->sendAndWait({.url = url}); }).detach();
            }
            silent.AwaitClients(2);
            silentSecure.AwaitClients(2);
            std::exit(0);
        },
        testing::ExitedWithCode(0), "");
}

TEST_F(Http, DownloadsWholeFiles) {
    WebServer server;
    const std::string content(3'000'000, 'x');
    server.Serve("pack.zip", content);
    Downloader downloader;
    Report report(downloader);
    const std::string path = writable.Path() + "new/pack.zip";
    std::thread([&] { downloader.createDownloadFileTask(server.Url("pack.zip"), path, "pack"); }).join();
    EXPECT_TRUE(RunUntil([&] { return !report.done.empty(); }));
    EXPECT_EQ(report.done, std::vector<std::string>{"pack"});
    EXPECT_TRUE(ReadWholeFile(path) == content);
    EXPECT_EQ(report.received, 3'000'000);
    EXPECT_EQ(report.whole, 3'000'000);
}

TEST_F(Http, FailedDownloadsLeaveTheOldFile) {
    const std::string path = writable.Write("res/a.txt", "old");
    Downloader downloader;
    Report report(downloader);
    ByteServer server({{Act::Send(Answer("200 OK\r\nContent-Length: 10", "half")), Act::Close()},
                       {Act::Send(Answer("404 Not Found\r\nContent-Length: 4", "gone"))}});
    const std::string url = "http://127.0.0.1:" + std::to_string(server.Port());
    for (const int error : {200, 404}) {
        downloader.createDownloadFileTask(url, path);
        EXPECT_TRUE(RunUntil([&] { return !report.errors.empty(); }));
        EXPECT_EQ(report.errors, std::vector{error});
        report.errors.clear();
    }
    downloader.createDownloadFileTask(url, path + "/below/a/file");
    EXPECT_TRUE(RunUntil([&] { return !report.errors.empty(); }));
    EXPECT_EQ(ReadWholeFile(path), "old");
    EXPECT_EQ(FilesIn(writable.Path() + "res"), 1u);
}

TEST_F(Http, DeletedDownloaderStopsSilently) {
    ByteServer server({{Act::Send(Answer("200 OK\r\nContent-Length: 10", "half"))}});
    auto downloader = std::make_unique<Downloader>();
    Report report(*downloader);
    // It's deleted by its own callback.
    downloader->onTaskProgress = [&](const DownloadTask&, int64_t, int64_t, int64_t) { downloader.reset(); };
    downloader->createDownloadFileTask("http://127.0.0.1:" + std::to_string(server.Port()),
                                       writable.Path() + "res/a");
    EXPECT_TRUE(RunUntil([&] { return !downloader; }));
    EXPECT_TRUE(RunUntil([] { return Downloader::getPendingCount() == 0; }));
    EXPECT_TRUE(report.errors.empty());
    EXPECT_EQ(FilesIn(writable.Path() + "res"), 0u);
}
