/*
 * Asks the two picture loaders for files from a local web server and checks the number returned at
 * once, the later callback and the file on the disk. The fixture is itself the listener: it writes
 * callbacks down as text, which Heard() collects after half a second. Both loaders are shared
 * objects, so what a test leaves registered would reach the next one.
 */
#include <gmock/gmock.h>

#include "framework/Files.h"
#include "framework/FormatText.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"
#include "update/ImgDownLoader.h"
#include "update/VK_SimpleImgDownLoader.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class Pictures : public GameTest, protected IGameImgDownInterface {
protected:
    // Without a "then" a call throws, so a listener that must not be told needs no further check.
    struct Other : IGameImgDownInterface {
        void CallBackGameImgDown(int, const std::string&, const std::string&) override { then(); }
        std::function<void()> then;
    };

    Pictures() {
        Ship("picture a.png 4x4");
        server.Serve("/a.png", picture = *ReadWholeFile(shipped.Path() + "a.png"));
        server.Serve("/page.png", "<html>");
    }
    void CallBackGameImgDown(int state, const std::string& name, const std::string& path) override {
        heard.push_back(FormatText("%d %s %s", state, name, path.substr(writable.Path().size())));
    }
    std::vector<std::string> Heard() {
        StepSeconds(0.5f);
        return std::exchange(heard, {});
    }
    // Returns 0 if a download begins, 2 if that file is already on its way, 1 if it is there and
    // -1 if the name is refused.
    int Ask(const std::string& path, IGameImgDownInterface* listener, const std::string& name = {}) {
        return loader.AddFileDownLoad(server.Url(path), "event_file/", listener, name);
    }

    WebServer server;
    std::string picture;
    std::vector<std::string> heard;
    ImgDownLoader& loader = *ImgDownLoader::getInstance();
};

TEST_F(Pictures, AreFetchedOnceAndKept) {
    EXPECT_EQ(Ask("/a.png", nullptr), 0);
    EXPECT_EQ(Ask("/a.png", this), 2);
    EXPECT_EQ(Ask("/a.png", this), 2);
    // Another name is another file, so the same address is fetched again.
    EXPECT_EQ(Ask("/a.png", this, "b.png"), 0);
    EXPECT_FALSE(loader.IsFileDownloadFinish(server.Url("/a.png"), "event_file/"));
    EXPECT_THAT(Heard(), ElementsAre("1 a.png event_file/a.png", "1 b.png event_file/b.png"));
    EXPECT_TRUE(loader.IsFileDownloadFinish(server.Url("/a.png"), "event_file/"));
    EXPECT_EQ(ReadWholeFile(writable.Path() + "event_file/b.png"), picture);
    EXPECT_EQ(Ask("/a.png", this), 1);
    // The file is there, so the callback comes before the call returns; no step is needed.
    EXPECT_THAT(heard, ElementsAre("1 a.png event_file/a.png"));
}

TEST_F(Pictures, ThatAreNoneLeaveNoFile) {
    for (const std::string name : {"page.png", "gone.png"}) {
        Ask("/" + name, this);
        EXPECT_THAT(Heard(), ElementsAre("0 " + name + " event_file/" + name));
        EXPECT_FALSE(loader.IsFileDownloadFinish(server.Url("/" + name), "event_file/"));
    }
    // An address without a server is accepted at first and fails later, while the names below are
    // refused at once.
    EXPECT_EQ(loader.AddFileDownLoad("/c", "", this), 0);
    EXPECT_THAT(Heard(), ElementsAre("0 c c"));
    for (const char* path : {"/x/", "/..", "/..\\a.png"}) EXPECT_EQ(Ask(path, this), -1) << path;
    EXPECT_EQ(Ask("/a.png", this, "../a.png"), -1);
}

TEST_F(Pictures, ListenersMayGoOrAskAgainWhileTheyAreTold) {
    struct Tile : Node, Other {};
    auto victim = std::make_unique<Other>();
    Other first;
    first.then = [&] {
        loader.RemoveInterface(victim.get());
        victim.reset();
        server.Serve("/late.png", picture);
        // The 0 shows that the failed download is off the list before its listeners are told;
        // otherwise this would be 2.
        EXPECT_EQ(Ask("/late.png", this), 0);
    };
    // The delay lets all three join the same download before it fails.
    server.DelayAnswers(0.1);
    Ask("/late.png", &first);
    Ask("/late.png", victim.get());
    Ask("/late.png", make<Tile>());  // goes with the frame
    EXPECT_THAT(Heard(), ElementsAre("1 late.png event_file/late.png"));
}

TEST_F(Pictures, WithAPrefixAreNamedWithoutTheQuery) {
    VK_SimpleImgDownLoader& simple = *VK_SimpleImgDownLoader::shareSimpleImgDownLoader();
    simple.SetSavePathFileHeader(writable.Path() + "pics");
    const std::string url = server.Url("/a.png?size=2");
    EXPECT_EQ(simple.AddFileDownLoad(url, "shop", nullptr), 0);
    EXPECT_EQ(simple.AddFileDownLoad(url, "shop", this), 2);
    EXPECT_EQ(simple.AddFileDownLoad(server.Url("/gone.png"), "shop", this), 0);
    // Prefix, underscore and name make the file's name, without "?size=2".
    EXPECT_THAT(Heard(), ElementsAre("1 a.png pics/shop_a.png", "0 gone.png pics/shop_gone.png"));
    EXPECT_EQ(ReadWholeFile(writable.Path() + "pics/shop_a.png"), picture);
    EXPECT_EQ(simple.AddFileDownLoad(url, "shop", nullptr), 1);
    EXPECT_EQ(simple.AddFileDownLoad(server.Url("/.."), "shop", this), -1);

    // A new prefix means a new file, so a download is under way when the listener leaves.
    simple.AddFileDownLoad(url, "mall", this);
    simple.RemoveInterface(this);
    EXPECT_THAT(Heard(), IsEmpty());
}

}  // namespace
