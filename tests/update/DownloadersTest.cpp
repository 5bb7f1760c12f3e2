/*
 * Runs three kinds of downloader against small web servers on this machine and compares the
 * callbacks they make and the files they leave with what is expected. A Requester writes callbacks
 * down as lines of text, and Heard() lets the game run, then hands those lines out and empties the
 * list, so an expectation covers just what came since the last call. The tests on EachDownloader
 * run once per kind through the common DownloadQueue, with the kind deciding the few results that
 * vary. The later ones use one particular downloader for what it alone does.
 */
#include <gmock/gmock.h>
#include <utime.h>

#include <filesystem>

#include "framework/Ciphers.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/Hex.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/GameTest.h"
#include "tests/update/ResourceServer.h"
#include "update/DownloadNode.h"
#include "update/FileDownloader.h"
#include "update/PZFileDowndloader.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Lines = std::vector<std::string>;

// Progress is kept apart from the other callbacks because the number of its lines depends on
// timing, while the lines in "heard" are compared exactly and in order.
struct Requester : PZGameLayer {
    void CallBackDownloadProcessSize(const std::string& name, int bytes, int inAll, int done,
                                     int files) override {
        progress.push_back(FormatText("%s %d/%d %d/%d", name, bytes, inAll, done, files));
    }
    void CallBackDownloadFileDone(const std::string& name, int done, int files) override {
        heard.push_back(FormatText("%s %d/%d", name, done, files));
    }
    void CallBackDownloadError(const std::string& name, int error) override {
        heard.push_back(FormatText("%s error %d", name, error));
    }
    void CallBackDownloadVerFileDone() override { heard.push_back("list"); }
    void CallBackDownloadUnZipBegin(const std::string& name) override {
        heard.push_back("unpacking " + name);
    }
    void CallBackDownloadUnZipOK(const std::string& name) override { heard.push_back("unpacked " + name); }
    void CallBackVerAllDownOK(const std::string& url) override {
        heard.push_back("all " + NameOfDownload(url));
    }

    Lines heard, progress;
};

// The marker stays readable and just the text behind it becomes hex digits. Digests in the lists
// are usually made from the plain text, so a file in this form matches only if it is decoded
// first.
std::string InHex(const std::string& text) { return "HEXMODE|" + CharArrayToHexString(text); }
std::string UrlOf(const ByteServer& server, const std::string& path) {
    return FormatText("http://127.0.0.1:%d%s", server.Port(), path);
}
// Promises a length without sending a body, so that a test can deliver the body slowly or cut it
// short. Head(6) followed by "abcd" and a close is a file that lacks two bytes.
Act Head(int length) {
    return Act::Send(FormatText("HTTP/1.1 200 OK\r\nContent-Length: %d\r\n\r\n", length));
}

class Downloads : public GameTest {
protected:
    // Callbacks arrive while the game steps, so a result that takes longer than these two seconds
    // would turn up in the next call instead.
    Lines Heard() {
        StepSeconds(2);
        return std::exchange(layer->heard, {});
    }
    // A file that can't be read gives "none", which keeps a missing file apart from an empty one.
    std::string Have(const std::string& name) const {
        return ReadWholeFile(folder + "/" + name).value_or("none");
    }
    // All files that have been written, anywhere.
    Lines Written() const {
        Lines files;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(writable.Path())) {
            if (entry.is_regular_file())
                files.push_back(entry.path().string().substr(writable.Path().size()));
        }
        // The directory iterator promises no order, so the paths are sorted before they are
        // compared.
        std::ranges::sort(files);
        return files;
    }

    WebServer server;
    const std::string folder = writable.Path() + "game";
    RefPtr<Requester> layer = make<Requester>();
};

// --- what all of them do

enum Kind { kThread, kShared, kNode };

// The settings are undone after every test because the shared downloaders outlive it and would
// carry a version or an extra path into the next one.
class EachDownloader : public Downloads, public testing::WithParamInterface<Kind> {
protected:
    ~EachDownloader() override {
        downloader.SetDownloadVersion(0);
        downloader.SetResourceUpdateExtraUrlPathMode(false);
    }
    DownloadQueue& Choose() const {
        if (GetParam() == kThread) return *PZFileDowndloader::shareFileDownloader();
        if (GetParam() == kShared) return *FileDownloader::shareFileDownloader();
        return *node.get();
    }
    // The 1 means that the update was accepted; how it went is told only by the callbacks.
    Lines Update(bool unZip = false) {
        EXPECT_EQ(downloader.ResourceUpdate(server.Url("/r/files.dat"), folder, layer, unZip), 1);
        return Heard();
    }

    // Must stay above "downloader": members are initialised in the order of their declaration, and
    // Choose() reads the node.
    const RefPtr<DownloadNode> node = DownloadNode::Create();
    DownloadQueue& downloader = Choose();
};
INSTANTIATE_TEST_SUITE_P(, EachDownloader, testing::Values(kThread, kShared, kNode));

TEST_P(EachDownloader, FetchesOnlyWhatIsMissingOrDiffers) {
    writable.Write("game/same.png", "same");
    writable.Write("game/sound/win.mp3", "");
    server.Serve("/r/sound/win.mp3", "new");
    server.Serve("/r/pack.zip", "not to be unpacked");
    // The digest of "same" in capitals, ended by bare line feeds and an empty line. Together with
    // the byte order mark, the hex form, the backslash and the "./" below, it shows what a list
    // may look like and still be understood.
    const std::string upperCase = "same.png 51037A4A37730F52C8732586D3AAA316\n\n";
    server.Serve("/r/files.dat",
                 InHex("\xEF\xBB\xBF" + upperCase +
                       ListOf({{"sound\\win.mp3", "new"}, {"./pack.zip", "not to be unpacked"}})));
    server.Serve("/r/./pack.zip", "not to be unpacked");

    // The counts cover only what has to be fetched: same.png matches and is left out, so two of
    // the three listed files remain. The empty win.mp3 counts as different.
    EXPECT_THAT(Update(), ElementsAre("files.dat 1/1", "list", "sound\\win.mp3 1/2", "./pack.zip 2/2",
                                      "all files.dat"));
    EXPECT_EQ(Have("sound/win.mp3"), "new");
    EXPECT_THAT(Update(), ElementsAre("files.dat 1/1", "list", "all files.dat"));
    EXPECT_THAT(Written(),
                ElementsAre("game/files.dat", "game/pack.zip", "game/same.png", "game/sound/win.mp3"));

    // A list of nothing but a line break is valid and ends well, unlike the wholly empty one in a
    // later test.
    server.Serve("/r/files.dat", "\r\n");
    EXPECT_THAT(Update(), ElementsAre("files.dat 1/1", "list", "all files.dat"));
}

TEST_P(EachDownloader, AcceptsAFileInHexFormButOnlyTheNodeFetchesItAgain) {
    Publish(server, "/r/", {{"a.conf", "text"}});
    // Replaces the content that Publish has just served, while the list keeps the digest of the
    // plain "text". The second update then shows who accepts the hex form on the disk: the node
    // asks again and makes two requests, the others stay at one.
    server.Serve("/r/a.conf", InHex("text"));
    EXPECT_EQ(Update().back(), "all files.dat");
    EXPECT_EQ(Update().back(), "all files.dat");
    EXPECT_EQ(server.Requests("/r/a.conf").size(), GetParam() == kNode ? 2U : 1U);
}

// A list that can't be read ends with error 104 and leaves the previous files.dat. One that can be
// read replaces it, even if a file it names then fails with 106.
TEST_P(EachDownloader, KeepsOldFilesWhenSomethingIsWrong) {
    const std::string good = ListOf({{"a.png", "new"}}), digest = MakeMD5("new");
    const std::string notFound = GetParam() == kThread ? " error 6" : " error 1";
    const struct {
        std::string list, end;
    } kCases[] = {
        {"<html>", "files.dat error 104"},
        {good + "a.png " + digest + " ", "files.dat error 104"},
        {"a.png " + digest.substr(1), "files.dat error 104"},
        {"my a.png " + digest, "files.dat error 104"},
        {ListOf({{"gone.png", ""}, {"a.png", "newer"}}), "gone.png error 106"},
    };
    // Nothing is served yet, so the first update fails on the list itself, and the thread has
    // another number for that than the other two.
    writable.Write("game/a.png", "old");
    EXPECT_THAT(Update(), ElementsAre("files.dat" + notFound));
    server.Serve("/r/a.png", "new");
    // The broken lists are a page of HTML, a second line with a space behind its digest, a digest
    // of 31 digits and a name with a space. The last list is sound, but gone.png isn't served and
    // the a.png on the server is "new" instead of "newer"; a single error, for gone.png, is told.
    for (const auto& each : kCases) {
        writable.Write("game/files.dat", "the last good list");
        server.Serve("/r/files.dat", each.list);
        EXPECT_THAT(Update(), ElementsAre("files.dat 1/1", "list", each.end));
        EXPECT_EQ(Have("a.png"), "old") << each.list;
        EXPECT_EQ(Have("files.dat"), each.end.ends_with("104") ? "the last good list" : each.list);
    }
    EXPECT_EQ(Have("a.png.bak") + Have("a.png.new"), "nonenone");
    server.Serve("/r/files.dat", "");
    EXPECT_THAT(Update().back(), testing::StartsWith("files.dat error"));
    EXPECT_NE(Have("files.dat"), "");

    // Three bytes are promised and two arrive before the connection closes, so the old file must
    // not be replaced by the shorter one.
    ByteServer cut({{Head(3), Act::Send("ne"), Act::Close()}});
    downloader.SingleFileDownload(UrlOf(cut, "/a.png"), folder, layer);
    EXPECT_THAT(Heard(), ElementsAre(GetParam() == kThread ? "a.png error 7" : "a.png error 1"));
    EXPECT_EQ(Have("a.png"), "old");

    // One failure doesn't keep the other file from coming. The failed one counts as done, hence
    // "2/2" for a.png, and its error is told at the end in place of "all".
    server.Serve("/r/files.dat", ListOf({{"gone.png", ""}}) + good);
    EXPECT_THAT(Update(), ElementsAre("files.dat 1/1", "list", "a.png 2/2", "gone.png error 106"));
    EXPECT_EQ(Have("a.png"), "new");
}

TEST_P(EachDownloader, UnpacksArchivesAndNeverCallsADamagedOneCurrent) {
    const std::string old = Zipped({{"in/a.txt", "first"}});
    Publish(server, "/r/", {{"a.zip", old}});
    EXPECT_THAT(Update(true), ElementsAre("files.dat 1/1", "list", "a.zip 1/1", "unpacking a.zip",
                                          "unpacked a.zip", "all files.dat"));

    // The entry is stored uncompressed, so one letter can be changed in place and only its
    // checksum in the archive is wrong. This happens before Publish, which makes the digest from
    // the damaged bytes: the download passes its check and unpacking alone fails.
    std::string damaged = Zipped({{"in/a.txt", "second"}});
    damaged[damaged.find("second")] = 'S';
    Publish(server, "/r/", {{"a.zip", damaged}, {"b.png", "b"}});
    Lines expected{"files.dat 1/1", "list", "a.zip 1/2", "unpacking a.zip", "a.zip error 105"};
    // The thread gives up after the bad archive, while the others go on to the next file.
    if (GetParam() != kThread) expected.push_back("b.png 2/2");
    EXPECT_EQ(Update(true), expected);
    EXPECT_EQ(Have("in/a.txt"), "first");
    EXPECT_EQ(Have("a.zip"), old);

    server.Serve("/one", old);
    // The last argument names the file, which would otherwise be called "one" after its address.
    // The folder may end with a backslash, and the contents go to a folder of their own.
    downloader.SingleFileDownload(server.Url("/one"), folder + "\\", layer, false, true, folder + "/out",
                                  "b.zip");
    EXPECT_THAT(Heard(), ElementsAre("b.zip 1/1", "unpacking b.zip", "unpacked b.zip"));
    EXPECT_EQ(Have("out/in/a.txt"), "first");
}

// Names in a list that lead out of the folder are passed over without an error, and the update
// still ends with "all". A single download of that sort is refused with 0 and no callback follows.
TEST_P(EachDownloader, WritesNothingOutsideItsFolder) {
    Publish(server, "/r/",
            {{"../up", "x"}, {"a\\..\\..\\up", "x"}, {writable.Path() + "up", "x"}, {"\\up", "x"}});
    EXPECT_THAT(Update(), ElementsAre("files.dat 1/1", "list", "all files.dat"));
    for (const std::string& url :
         {server.Url("/r/.."), server.Url("\\../up"), server.Url("/r/"), std::string("up")})
        EXPECT_EQ(downloader.SingleFileDownload(url, folder, layer), 0) << url;
    EXPECT_EQ(downloader.SingleFileDownload(server.Url("/up"), folder, layer, false, false, {}, "../up"), 0);
    EXPECT_EQ(downloader.SingleFileDownload(server.Url("/up"), "", layer), 0);
    EXPECT_THAT(Heard(), IsEmpty());
    EXPECT_THAT(Written(), ElementsAre("game/files.dat"));
}

TEST_P(EachDownloader, PutsTheExtraPathAndTheVersionIntoAddresses) {
    downloader.SetDownloadVersion(7);
    downloader.SetResourceUpdateExtraUrlPathMode(true);
    // The suffix puts the list at "/r/files.dat123" and the picture at "/r/a.png123", so the
    // update succeeds only if both are asked for with it.
    Publish(server, "/r/", {{"a.png", "a"}}, "123");
    EXPECT_EQ(Update().back(), "all files.dat");
    EXPECT_EQ(server.Requests("/r/a.png123").at(0).query, "v=7");

    server.Serve("/b.png", "b");
    // The version joins a query that is already there with "&", but an address with its own "v"
    // keeps that one. Single downloads don't get the extra path.
    for (const char* path : {"/b.png?size=2", "/b.png?v=1"})
        downloader.SingleFileDownload(server.Url(path), folder, layer);
    EXPECT_THAT(Heard(), ElementsAre("b.png 1/1", "b.png 1/1"));
    EXPECT_EQ(server.Requests("/b.png").at(0).query, "size=2&v=7");
    EXPECT_EQ(server.Requests("/b.png").at(1).query, "v=1");
}

TEST_P(EachDownloader, TellsOfProgressButNotTooOften) {
    // The body comes in small pieces, which gives far more occasions to report than reports are
    // wanted.
    std::vector<Act> acts = InPieces(std::string(50, 'x'), 1);
    acts.insert(acts.begin(), Head(50));
    ByteServer slow({acts});
    downloader.SingleFileDownload(UrlOf(slow, "/a.png"), folder, layer);
    const double start = Clock::steadySeconds();
    ASSERT_TRUE(RunUntil([&] { return Have("a.png") != "none"; }));
    const double seconds = Clock::steadySeconds() - start;
    StepSeconds(3);
    EXPECT_THAT(layer->progress, testing::Each(testing::MatchesRegex("a.png [0-9]+/50 0/1")));
    EXPECT_GE(layer->progress.size(), 5U);
    // At most one report in 0.051 seconds, plus the first: a download of 0.5 seconds may give 0.5
    // / 0.051 + 1 = 10.8, so no more than 10.
    EXPECT_LE(layer->progress.size(), seconds / 0.051 + 1);
}

TEST_P(EachDownloader, ALayerThatGoesTakesOnlyItsOwnRequestsAlong) {
    ByteServer slow({{Head(4), Act::Send("ab"), Act::Pause(0.5), Act::Send("cd")}});
    server.Serve("/b.png", "b");
    server.Serve("/c.png", "c");
    RefPtr<Requester> leaving = make<Requester>();
    downloader.SingleFileDownload(UrlOf(slow, "/a.png"), folder, leaving);
    downloader.SingleFileDownload(server.Url("/b.png"), folder, leaving);
    downloader.SingleFileDownload(server.Url("/c.png"), folder, layer);
    // By now a.png has sent its first half and pauses, and b.png waits behind it. When the layer
    // goes, the thread breaks a.png off, while the others finish it without telling anybody. The
    // waiting b.png is dropped by all three.
    StepSeconds(0.25f);
    leaving = nullptr;
    EXPECT_THAT(Heard(), ElementsAre("c.png 1/1"));
    EXPECT_EQ(Have("a.png"), GetParam() == kThread ? "none" : "abcd");
    EXPECT_EQ(Have("b.png"), "none");
}

// --- where they differ

TEST_F(Downloads, AStopLetsTheSharedOneFinishAndDropsWhatWaitsUnlessMoreComes) {
    FileDownloader& downloader = *FileDownloader::shareFileDownloader();
    Publish(server, "/", {{"a", "a"}, {"b", "b"}});
    const auto ask = [&](const char* path) {
        downloader.SingleFileDownload(server.Url(path), folder, layer);
    };
    ask("/a");
    ask("/b");
    // "/a" is already on its way and is finished, "/b" still waits and is dropped. In the second
    // round "/b" is asked for after the stop and is therefore fetched.
    downloader.StopFileDownload();
    EXPECT_THAT(Heard(), ElementsAre("a 1/1"));
    ask("/a");
    downloader.StopFileDownload();
    ask("/b");
    EXPECT_THAT(Heard(), ElementsAre("a 1/1", "b 1/1"));
}

// The screen is both the node's parent and its listener, so leaving the scene lets go of both
// while the node is still busy with the list. The node has to get through the rest of that work
// regardless.
TEST_F(Downloads, ANodeMayGoInItsOwnCallback) {
    struct Screen : Requester {
        void CallBackDownloadVerFileDone() override { removeFromParent(); }
    };
    auto* screen = make<Screen>();
    DownloadNode* node = DownloadNode::Create();
    screen->addChild(node);
    scene->addChild(screen);
    Publish(server, "/", {{"a", "a"}});
    node->ResourceUpdate(server.Url("/files.dat"), folder, screen);
    StepSeconds(1);
    EXPECT_THAT(scene->getChildren(), IsEmpty());
}

class ThreadDownloader : public Downloads {
protected:
    // The downloader isn't deleted here but ends after its layer is reported gone. Waiting for
    // that in the destructor's body keeps the server and the layer alive for as long as the thread
    // may use them.
    ~ThreadDownloader() override {
        downloader->AsyncPZGameLayerDestory(layer);
        EXPECT_TRUE(RunUntil([&] { return !PZFileDowndloader::IsNotSharedDownloaderAlive(downloader); }));
    }
    Lines Fetch(const std::string& url, bool followRedirect = false) {
        downloader->SingleFileDownload(url, folder, layer, followRedirect);
        return Heard();
    }
    // Leaves the beginning of "a" as a broken-off download would, in "a.bak", last changed that
    // many seconds ago.
    void LeavePart(const std::string& content, int age) const {
        const time_t then = Clock::wallSeconds() - age;
        const utimbuf times{then, then};
        utime(writable.Write("game/a.bak", content).c_str(), &times);
    }
    void Redirect(const std::string& path, const std::string& to) {
        server.OnPage(path, [to](const WebRequest&) { return WebPage{"moved", 302, {"Location: " + to}}; });
    }

    PZFileDowndloader* const downloader = PZFileDowndloader::CreateNotSharedDownloader();
};

// The four bytes that came are kept and the next request asks for the rest from byte 4. Progress
// counts only that rest, hence "2/2" for a file of six bytes, and the part is gone once the file
// is complete.
TEST_F(ThreadDownloader, ContinuesACutFile) {
    ByteServer cut({{Head(6), Act::Send("abcd"), Act::Close()}});
    EXPECT_THAT(Fetch(UrlOf(cut, "/a")), ElementsAre("a error 7"));
    server.Serve("/a", "abcdef");
    EXPECT_THAT(Fetch(server.Url("/a")), ElementsAre("a 1/1"));
    EXPECT_EQ(server.Requests("/a").at(0).headers["range"], "bytes=4-");
    EXPECT_EQ(layer->progress.back(), "a 2/2 0/1");
    EXPECT_EQ(Have("a"), "abcdef");
    EXPECT_THAT(Written(), ElementsAre("game/a"));
}

TEST_F(ThreadDownloader, BeginsAnewIfThePartIsOldOrTheServerWontContinueIt) {
    server.Serve("/a", "abcdef");
    server.OnPage("/whole/a", [](const WebRequest&) { return WebPage{"abcdef"}; });
    // "XY" differs from the served beginning, so the result shows what happened: "XYcdef" was
    // continued, "abcdef" begun anew. A part of 3590 seconds is within the limit of 3600 and one
    // of 3601 isn't; a limit of 0 rules out even a fresh one. "/whole/a" answers with everything,
    // which must not be appended.
    const struct {
        const char *path, *result;
        int age, limit;
    } kCases[] = {{"/a", "XYcdef", 3590, 3600},
                  {"/a", "abcdef", 3601, 3600},
                  {"/a", "abcdef", 0, 0},
                  {"/whole/a", "abcdef", 0, 3600}};
    for (const auto& each : kCases) {
        LeavePart("XY", each.age);
        downloader->SetBakFileUsefullMaxTime(each.limit);
        EXPECT_THAT(Fetch(server.Url(each.path)), ElementsAre("a 1/1"));
        EXPECT_EQ(Have("a"), each.result) << each.path << " " << each.age;
    }
}

TEST_F(ThreadDownloader, DropsThePartOfAnOlderVersion) {
    Publish(server, "/", {{"a", "abcdef"}});
    LeavePart("XY", 0);
    // The first update continues the part to "XYcdef", which doesn't match the digest in the list.
    // The part is then discarded, so the second fetches the file whole.
    for (const char* end : {"a error 106", "all files.dat"}) {
        downloader->ResourceUpdate(server.Url("/files.dat"), folder, layer);
        EXPECT_EQ(Heard().back(), end);
    }
    EXPECT_EQ(Have("a"), "abcdef");
}

TEST_F(ThreadDownloader, InRawModeKnowsBothFormsAndFetchesEmptyFiles) {
    downloader->SetCheckMd5WithDecryptHex(false);
    // The digest of "raw" is that of its hex form and matches the disk as it stands; that of
    // "decoded" matches only after decoding. The empty file matches neither way and is the only
    // one fetched.
    Publish(server, "/", {{"raw", InHex("a")}, {"decoded", "a"}, {"empty", "a"}});
    writable.Write("game/raw", InHex("a"));
    writable.Write("game/decoded", InHex("a"));
    writable.Write("game/empty", "");
    downloader->ResourceUpdate(server.Url("/files.dat"), folder, layer);
    EXPECT_THAT(Heard(), ElementsAre("files.dat 1/1", "list", "empty 1/1", "all files.dat"));
}

TEST_F(ThreadDownloader, FollowsOneRedirectIfAsked) {
    server.Serve("there", "content");
    Redirect("/a", "/there");
    // "/twice" leads to "/a" and from there to "/there", one step more than is followed, so it
    // fails like a redirect that wasn't to be followed at all. The saved file is named after the
    // address asked for, not after the target.
    Redirect("/twice", server.Url("/a"));
    EXPECT_THAT(Fetch(server.Url("/a")), ElementsAre("a error 9"));
    EXPECT_THAT(Fetch(server.Url("/twice"), true), ElementsAre("twice error 9"));
    EXPECT_THAT(Fetch(server.Url("/a"), true), ElementsAre("a 1/1"));
    EXPECT_EQ(Have("a"), "content");
}

TEST_F(ThreadDownloader, FetchesHttpsWithTlsAlsoBehindARedirect) {
    const Certificate certificate;
    WebServer secure(&certificate);
    HttpClient::getInstance()->setCertificateFile(shipped.Write("trusted.pem", certificate.Pem()));
    secure.Serve("/a", "secret");
    // Over https the part isn't continued, or the file would read "XYcret".
    LeavePart("XY", 0);
    EXPECT_THAT(Fetch(secure.Url("/a")), ElementsAre("a 1/1"));
    Redirect("/b", secure.Url("/a"));
    EXPECT_THAT(Fetch(server.Url("/b"), true), ElementsAre("b 1/1"));
    EXPECT_EQ(Have("a") + Have("b"), "secretsecret");
    // The client is shared by the whole program, so the certificate must not stay for later tests.
    HttpClient::getInstance()->setCertificateFile({});
}

TEST_F(ThreadDownloader, GoesThroughItsProxy) {
    // The first answer opens the tunnel and the second, on the same connection, is the file. The
    // pause keeps them apart. CONNECT is used for plain http too, and it passes the host's name on
    // to the proxy.
    ByteServer proxy({{Act::AwaitBytes(1), Act::Send("HTTP/1.1 200 OK\r\n\r\n"), Act::Pause(0.1), Head(1),
                       Act::Send("a")}});
    downloader->SetProxyUrl(UrlOf(proxy, ""));
    EXPECT_THAT(Fetch("http://resources.test/a"), ElementsAre("a 1/1"));
    EXPECT_THAT(proxy.Received().at(0), testing::StartsWith("CONNECT resources.test:80"));
}

TEST_F(ThreadDownloader, StopsWithoutAWordAndWorksAgainAfterwards) {
    ByteServer slow({{Head(6), Act::Send("abcd"), Act::Pause(5)}});
    Publish(server, "/", {{"b", "b"}, {"c", "c"}});
    downloader->SingleFileDownload(UrlOf(slow, "/a"), folder, layer);
    downloader->SingleFileDownload(server.Url("/b"), folder, layer);
    // Stopping only now makes sure that the thread is in the middle of "/a". The server then stays
    // silent for five seconds, longer than Heard() waits, so "/c" arrives in time only if the stop
    // ends that wait. The part stays, and "/b" is never fetched.
    ASSERT_TRUE(RunUntil([&] { return Have("a.bak") == "abcd"; }));
    downloader->StopFileDownload();
    EXPECT_THAT(Fetch(server.Url("/c")), ElementsAre("c 1/1"));
    EXPECT_THAT(Written(), ElementsAre("game/a.bak", "game/c"));
}

TEST_F(ThreadDownloader, TellsWhatIsWrongWithTheDisk) {
    Publish(server, "/", {{"a", "a"}, {"b", "b"}});
    // A file inside turns "a" into a folder that isn't empty, so the finished download can't take
    // its place. The same is then done to the part of "b", and at last a file stands where the
    // target folder should be.
    writable.Write("game/a/in the way", "");
    EXPECT_THAT(Fetch(server.Url("/a")), ElementsAre("a error 103"));
    writable.Write("game/b.bak/in the way", "");
    EXPECT_THAT(Fetch(server.Url("/b")), ElementsAre("b error 101"));
    downloader->SingleFileDownload(server.Url("/a"), folder + "/a/in the way", layer);
    EXPECT_THAT(Heard(), ElementsAre("a error 100"));
}

}  // namespace
