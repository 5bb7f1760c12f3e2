/*
 * Runs the shared download queue against local servers and checks what the owner is told and what
 * lies on disk. Add hands over a job for the fixture's owner, whose callbacks write lines into
 * heard in the order they come. Hears runs frames until that many lines are there, counted from
 * the start of the test.
 */
#include <gmock/gmock.h>

#include "common/pictures/com_DownloadFile.h"
#include "framework/Files.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"

using testing::ElementsAre;

namespace {

// Writes down what it hears.
class Owner : public PZGameLayer {
public:
    void CallBackDownloadFileDone(const std::string& name, int, int) override { Hear("done " + name); }
    void CallBackDownloadError(const std::string& name, int) override { Hear("failed " + name); }

    std::vector<std::string> heard;
    std::function<void()> whenHearing;

private:
    void Hear(const std::string& what) {
        heard.push_back(what);
        // The hook is taken out before it runs, as it may add a download that is told at once and
        // leads back here.
        if (whenHearing) std::exchange(whenHearing, nullptr)();
    }
};

class DownloadQueue : public GameTest {
protected:
    void Add(const std::string& url, const std::string& name, int mode = 0) {
        queue->AddDownload({.strUrl = url, .szFileName = name, .cMode = mode, .pOwner = owner.get()});
    }
    bool Hears(size_t count) {
        return RunUntil([&] { return owner->heard.size() >= count; });
    }
    std::string File(const std::string& name) const {
        return ReadWholeFile(writable.Path() + name).value_or("none");
    }

    com_DownloadFile* const queue = com_DownloadFile::shareDownloadFile();
    const RefPtr<Owner> owner = make<Owner>();
    WebServer server;
};

}  // namespace

TEST_F(DownloadQueue, ServesOneAfterTheOther) {
    writable.Write("old", "old");
    server.Serve("/a", "A");
    server.Serve("/b", "B");
    Add(server.Url("/b"), "old");
    EXPECT_THAT(owner->heard, ElementsAre("done old")) << "what is there needs no server";

    // Runs at "done a", while /b still waits. The file a exists by now, but the new job queues
    // behind old and is then answered from disk: four lines, yet one request for /a.
    owner->whenHearing = [&] {
        EXPECT_TRUE(server.Requests("/b").empty());
        Add(server.Url("/a"), "a");
    };
    Add(server.Url("/a"), "a");
    Add(server.Url("/b"), "old", 1);
    EXPECT_TRUE(queue->IfRepeatFile({.strUrl = server.Url("/a"), .szFileName = "a"}));
    // Both the address and the name are queued, but in different jobs.
    EXPECT_FALSE(queue->IfRepeatFile({.strUrl = server.Url("/a"), .szFileName = "old"}));
    ASSERT_TRUE(Hears(4));
    EXPECT_THAT(owner->heard, ElementsAre("done old", "done a", "done old", "done a"));
    EXPECT_EQ(File("a") + File("old"), "AB");
    EXPECT_EQ(server.Requests("/a").size(), 1u);
}

TEST_F(DownloadQueue, FailuresAreToldAndLeaveTheOldFile) {
    // Promises 10 bytes and closes after the 4 of "half"; such a part must not replace the old
    // file.
    ByteServer breaking({{Act::Send("HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\nhalf"), Act::Close()}});
    writable.Write("old", "old");
    Add(server.Url("/missing"), "new");
    Add(server.Url("/missing"), "old", 1);
    Add("http://127.0.0.1:" + std::to_string(breaking.Port()), "old", 1);
    Add(server.Url("/missing"), "old", -1);
    Add(server.Url("/missing"), "../old", 1);
    ASSERT_TRUE(Hears(5));
    EXPECT_THAT(owner->heard,
                ElementsAre("failed new", "failed old", "failed old", "failed old", "failed ../old"));
    EXPECT_EQ(File("old") + File("new"), "oldnone");
}

TEST_F(DownloadQueue, AnOwnerWhoIsGoneHoldsNobodyUp) {
    server.Serve("/a", "A");
    // The temporary RefPtr gives up its reference when the statement ends, after the job is
    // queued. Only b is heard, but a is still written.
    queue->AddDownload(
        {.strUrl = server.Url("/a"), .szFileName = "a", .pOwner = RefPtr<Owner>::adopt(new Owner).get()});
    Add(server.Url("/a"), "b");
    ASSERT_TRUE(Hears(1));
    EXPECT_EQ(File("a") + File("b"), "AA");
}
