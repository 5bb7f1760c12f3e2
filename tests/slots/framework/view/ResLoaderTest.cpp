#include <gmock/gmock.h>

#include "framework/Ciphers.h"
#include "framework/ConfigStore.h"
#include "framework/Files.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/view/IResLoaderListener.h"
#include "slots/framework/view/Slot_ResLoader.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"

namespace SLOTCOMMON_NS {
namespace {

using testing::ElementsAre;

const std::string kFolder = "meadow_V101.bundle/", kUrl = "/slotgame/meadow/2/" + kFolder;

struct Hearer : IResLoaderListener {
    void CallBackCheckStart() override { heard.push_back("start"); }
    void CallBackResUpdateEnd(int code) override { heard.push_back("end " + std::to_string(code)); }
    std::vector<std::string> heard;
};

std::string Line(const std::string& path, const std::string& content) {
    return path + " " + MakeMD5(content) + "\r\n";
}

class ResLoader : public GameTest {
protected:
    ResLoader() {
        VK_LogicLayer::shareLogicLayer();  // reads the configuration
        VK_LogicLayer::m_LobbyInfo.szResourceURL = server.Url();
        loader->Init(Slot_ResLoader::kVersion, "meadow");
        loader->SetAgentAndUseRes(0, 2);
    }
    ~ResLoader() override {
        loader->Init("", "");  // ends what is under way
        VK_LogicLayer::m_LobbyInfo = {};
    }
    void Serve(const std::string& path, const std::string& content) {
        server.Serve(kUrl + path + "123", content);
    }
    size_t Asked(const std::string& path) { return server.Requests(kUrl + path + "123").size(); }
    std::string Have(const std::string& path) const {
        return ReadWholeFile(writable.Path() + kFolder + path).value_or("none");
    }
    std::vector<std::string> Check() {
        loader->CheckResUpdate();
        RunUntil([&] { return !hearer.heard.empty() && hearer.heard.back() != "start"; });
        return std::exchange(hearer.heard, {});
    }

    WebServer server;
    Hearer hearer;
    Slot_ResLoader* loader = Slot_ResLoader::ShareResLoader();
};

TEST_F(ResLoader, FetchesWhatIsMissingOrDiffers) {
    writable.Write(kFolder + "same.png", "same");
    writable.Write(kFolder + "sound/win.mp3", "old");
    Serve("files.dat", Line("same.png", "same") + Line("sound/win.mp3", "new") + Line("../outside", "bad") +
                           Line("/outside", "bad") + Line("res_conf.cf", "[info]\nupdate_time=3600"));
    Serve("sound/win.mp3", "new");
    Serve("res_conf.cf", "[info]\nupdate_time=3600");

    VK_LogicLayer::m_LobbyInfo.iResDownValue = 9;
    EXPECT_THAT(Check(), ElementsAre("start", "end 0"));
    EXPECT_EQ(Have("sound/win.mp3"), "new");
    EXPECT_EQ(server.Requests(kUrl + "sound/win.mp3123").at(0).query, "v=9");
    EXPECT_EQ(Asked("same.png"), 0U);
    EXPECT_EQ(Have("../outside"), "none");

    // The next hour there's nothing to ask, unless the clock has been set back.
    EXPECT_THAT(Check(), ElementsAre("end 0"));
    loader->SetLastUpdateTime(loader->GetLastUpdateTime() + 1000);
    EXPECT_THAT(Check(), ElementsAre("start", "end 0"));
    StepSeconds(3601);
    EXPECT_THAT(Check(), ElementsAre("start", "end 0"));
    EXPECT_EQ(Asked("files.dat"), 3U);
    EXPECT_EQ(Asked("sound/win.mp3"), 1U);
}

TEST_F(ResLoader, KeepsOldFilesWhenAnUpdateFails) {
    const struct {
        const char* what;
        std::string list, content;
        const char* end;
    } kCases[] = {
        {"an error page in place of the list", "<html>Please log in</html>", "new", "end 2"},
        {"a damaged list", "win.mp3 0123", "new", "end 2"},
        {"a missing file", Line("gone.png", "") + Line("win.mp3", "new"), "ne", "end 2"},
        {"a damaged file, which is there in an older version", Line("win.mp3", "new"), "ne", "end 0"},
    };
    writable.Write(kFolder + "win.mp3", "old");
    EXPECT_THAT(Check(), ElementsAre("start", "end 2")) << "no list";
    for (const auto& each : kCases) {
        Serve("files.dat", each.list);
        Serve("win.mp3", each.content);
        EXPECT_THAT(Check(), ElementsAre("start", each.end)) << each.what;
        EXPECT_EQ(Have("win.mp3"), "old") << each.what;
        EXPECT_EQ(loader->GetLastUpdateTime(), 0) << each.what;
    }
    VK_LogicLayer::m_LobbyInfo.szResourceURL.clear();
    EXPECT_THAT(Check(), ElementsAre("end 1"));
}

// Whatever the files say that have come until then.
TEST_F(ResLoader, IsNotUpToDateAfterABrokenUpdateNorInAnotherLanguage) {
    const std::string conf = "[info]\nupdate_time=3600";
    Serve("files.dat", Line("res_conf.cf", conf) + Line("gone.png", ""));
    Serve("res_conf.cf", conf);
    loader->SetLastUpdateTime(static_cast<int>(Clock::wallSeconds()) - 60);
    for (int twice = 0; twice < 2; ++twice) EXPECT_THAT(Check(), ElementsAre("start", "end 2"));
    EXPECT_EQ(Have("res_conf.cf"), conf);

    Serve("gone.png", "");
    EXPECT_THAT(Check(), ElementsAre("start", "end 0"));
    EXPECT_THAT(Check(), ElementsAre("end 0"));
    loader->SetAgentAndUseRes(0, 3);
    EXPECT_THAT(Check(), ElementsAre("start", "end 2")) << "the server has nothing in it";
}

TEST_F(ResLoader, OneThemeNeverHearsOfAnothersFiles) {
    Serve("files.dat", "");
    loader->CheckResUpdate();
    loader->Init(Slot_ResLoader::kVersion, "forest");
    StepSeconds(1);
    EXPECT_THAT(hearer.heard, ElementsAre("start"));
    EXPECT_EQ(loader->GetLastUpdateTime(), 0);
    EXPECT_EQ(Slot_ResLoader::RootDirOf("V1.01", "../meadow"), "");
}

TEST(ResLoaderListeners, MayGoWhileTheyAreTold) {
    struct Killer : IResLoaderListener {
        void CallBackCheckStart() override { victim.reset(); }
        std::unique_ptr<Hearer> victim;
    } killer;
    killer.victim = std::make_unique<Hearer>();
    Hearer last;
    IResLoaderListener::TellAll(&IResLoaderListener::CallBackCheckStart);
    EXPECT_THAT(last.heard, ElementsAre("start"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
