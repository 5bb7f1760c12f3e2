#include "update/screens/GetResourceLayerBase.h"

#include <gmock/gmock.h>

#include "app/GameSceneBase.h"
#include "engine/script/ScriptValue.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "tests/kit/GameTest.h"
#include "tests/update/ResourceServer.h"

namespace {

using testing::ElementsAre;

class GettingResources : public GameTest, protected ICallBackGetResource {
protected:
    GettingResources() {
        scene->addChild(screen);
        screen->setCallBackTarget(this);
    }
    ~GettingResources() override { VK_LogicLayer::m_LobbyInfo = {}; }
    void CallBackGetResourceState(ICBGR_Type type, int value, const std::string& text) override {
        if (type == ICBGR_Error) end = FormatText("%s error %d", text, value);
        if (type == ICBGR_Finish) end = text.substr(server.Url().size());
    }
    std::string Get() {
        end.clear();
        screen->BeginGetting();
        screen->BeginGetting();
        RunUntil([&] { return !end.empty(); });
        return end;
    }

    WebServer server;
    const RefPtr<GetResourceLayerBase> screen = make<GetResourceLayerBase>();
    std::string end;
};

TEST_F(GettingResources, VersionsAreFoldersOnTheServerAndOnTheDevice) {
    VK_LogicLayer::m_LobbyInfo.iVersion = 57;
    const struct {
        bool withLobby;
        int version;
        std::string url, folder;
    } kCases[] = {{false, 0, "/fish/", "/fish"},
                  {true, 0, "/57/fish/", "57/fish"},
                  {false, 3, "/fish/version_3/", "/fish/version_3"}};
    for (const auto& each : kCases) {
        Publish(server, each.url, {{"a", "a"}});
        screen->setGetingInfo(server.Url(), "fish", each.withLobby, each.version);
        for (int time = 0; time < 2; ++time) EXPECT_EQ(Get(), each.url + "files.dat");
        EXPECT_EQ(screen->GetResultDir(), writable.Path() + each.folder);
        EXPECT_EQ(server.Requests(each.url + "files.dat").size(), 2U);
    }
    screen->setGetingInfo(server.Url(), "fish/../..");
    EXPECT_EQ(Get(), "files.dat error 100");
}

TEST_F(GettingResources, TriesOnceMoreWithTheExtraPathAndKeepsItForTheSecondStage) {
    screen->setGetingInfo(server.Url(), "dice", false, 0, "common");
    EXPECT_EQ(Get(), "files.dat error 1");
    Publish(server, "/common/", {{"a", "a"}}, "wj123");
    Publish(server, "/dice/", {{"b", "b"}}, "wj123");
    EXPECT_EQ(Get(), "/dice/files.dat");
    EXPECT_EQ(server.Requests("/common/files.dat").size(), 2U);
    EXPECT_EQ(server.Requests("/common/files.datwj123").size(), 2U);
    EXPECT_EQ(server.Requests("/dice/files.dat").size(), 0U);
}

TEST_F(GettingResources, SearchesItsFoldersInThePlayersLanguageBeforeOlderOnes) {
    GameSceneBase::m_GlobalGameInfo.m_iLanguageType = 2;
    ResourceFiles files;
    for (const char* folder :
         {"res/comm_sound/deep", "res/sound1", "res/sound2", "res/word2", "res/wordart", "src/ui"})
        files.emplace_back(folder + std::string("/a"), "a");
    Publish(server, "/g/", files);
    const std::string dir = writable.Path() + "/g/";
    FileUtils::getInstance()->setSearchPaths({"first", "older", dir + "res"});
    screen->setGetingInfo(server.Url(), "g");
    screen->setAddResSearchPath(true, 1);
    screen->setAddLuaSearchPath(true, 0);
    screen->setAddResSearchPath("more");
    Get();
    Get();
    EXPECT_THAT(FileUtils::getInstance()->getSearchPaths(),
                ElementsAre("first", dir + "src", "luaSrc/luaKelpa", "luaSrc/luaKelpa/kelpa", "luaSrc/g/src",
                            dir + "res", dir + "res/comm_sound", dir + "res/sound2", dir + "res/word2",
                            dir + "more", "luaSrc/g/res", "luaSrc/g/res/word2", "luaSrc/g/res/comm_sound",
                            "luaSrc/g/res/sound2", "older"));
    EXPECT_TRUE(ScriptHost::getInstance()->executeString(
        "local _, count = package.path:gsub('luaKelpa/kelpa/%?%.lua;', '') assert(count == 1)"));
}

TEST_F(GettingResources, ShowsAndTellsPercentagesOfFilesButNotOfTheList) {
    ScriptHost& scripts = *ScriptHost::getInstance();
    scripts.executeString(
        "heard = '' function hear(...) heard = heard .. table.concat({...}, ' ') .. '|' end");
    scripts.executeString("function told() return heard end");
    scripts.pushGlobalFunction("hear");
    screen->setLuaHandler(scripts.makeHandler(-1));
    lua_pop(scripts.getState(), 1);
    const RefPtr<Label> old = Label::createWithSystemFont("", "Arial", 20);
    screen->setProcessLabel(old);
    screen->setProcessLabel(Label::createWithSystemFont("", "Arial", 20), "%d of 100 %s%n");
    EXPECT_FALSE(old->getParent());

    screen->CallBackDownloadProcessSize("files.dat", 5, 10, 0, 1);
    screen->CallBackDownloadProcessSize("a", 5, 10, 1, 4);
    EXPECT_TRUE(Find("37 of 100 %s%n"));
    screen->CallBackDownloadProcessSize("a", 5, 0, 1, 4);
    screen->CallBackDownloadFileDone("a", 2, 3);
    screen->setExMode(false);
    screen->CallBackDownloadError("b", 1);
    screen->CallBackVerAllDownOK(server.Url());
    EXPECT_EQ(callGlobalScript<std::string>("told"),
              "3 files.dat 5 10 0 1|1 37|3 a 5 10 1 4|1 25|3 a 5 0 1 4|1 66|2 a 2 3|-1 b 1|0 " +
                  server.Url() + "|");
}

}  // namespace
