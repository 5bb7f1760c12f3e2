#include <gmock/gmock.h>

#include "app/GameScene.h"
#include "engine/script/ScriptValue.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/Windows.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/ResourceHooks.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/GameTest.h"
#include "tests/update/screens/DownloadVisit.h"
#include "update/VK_UpdatePackageLayerBase.h"
#include "update/screens/ResourceScreen.h"
#include "update/screens/ScriptWindows.h"

namespace {

using testing::ElementsAre;

constexpr const char *kCaption = "Fetching the newest files ...", *kFailure = "The server can't be reached.";
const std::string kQiuQiu = "res/game_qiuqiu/version_3/";

// A main script that says that it has run.
std::string MainScript(const std::string& name) {
    return "started = started .. '" + name + " ' .. tostring(g_app_info.open_collect_card_type) .. '|'";
}

class DownloadedGames : public GameTest {
protected:
    DownloadedGames() {
        OfferDownloads(*this, visit, server.Url("res"));
        Publish(server, "res/2/", {});
        ScriptHost::getInstance()->executeString("started = '' function Started() return started end");
    }
    void LogIn() { ASSERT_TRUE(visit.Start() && visit.LogInAsGuest()); }
    bool Sees(const std::string& what) {
        return RunUntil([&] { return Find(what) != nullptr; });
    }
    void Answer(const std::string& text, const char* button = "OK") {
        ASSERT_TRUE(Sees(text));
        StepSeconds(0.5f);
        Tap(button);
    }
    void Download(int game) {
        Tap(FormatText("pBtnGame%d", game));
        Answer(kDownloadQuestion);
    }
    // Also waits for the panel to go.
    std::string Started() {
        StepSeconds(3);
        EXPECT_FALSE(Find(kCaption));
        return callGlobalScript<std::string>("Started");
    }
    bool RoomListOpens() {
        return RunUntil(
            [] { return dynamic_cast<VK_QvGameRoomLayer*>(GameSceneBase::m_pRoomList.get()) != nullptr; });
    }
    std::string Have(const std::string& name) const {
        return ReadWholeFile(writable.Path() + name).value_or("none");
    }
    static VK_QvLobbyLayer& Lobby() { return *VK_QvLobbyLayer::sharedLobbyLayer(); }

    Visit visit{*this};
    WebServer& server = visit.server;
};

TEST_F(DownloadedGames, StartUpFetchesTheLobbysChangedFilesFromTheFirstServerThatHasThem) {
    OfferDownloads(*this, visit, server.Url("dead"), server.Url("other"));
    Publish(server, "other/2/", {{"same.png", "same"}, {"pics/changed.png", "new"}});
    writable.Write("same.png", "same");
    writable.Write("pics/changed.png", "old");
    server.On(3, [](Bytes) { return std::string(6000, '\0').replace(2412 - 8, 4, Packed(int32_t{9})); });
    LogIn();
    EXPECT_EQ(Have("pics/changed.png"), "new");
    EXPECT_EQ(server.Requests("dead/2/files.dat").size(), 1U);
    EXPECT_EQ(server.Requests("other/2/same.png").size(), 0U);
    EXPECT_EQ(server.Requests("other/2/pics/changed.png").at(0).query, "v=9");

    Download(12);
    ASSERT_TRUE(Sees(kFailure));
    EXPECT_EQ(server.Requests("other/game_qiuqiu/version_3/files.dat").at(0).query, "v=9");
}

TEST_F(DownloadedGames, AGameAsksShowsTheBarAndOpensWithItsFoldersSearched) {
    Publish(server, kQiuQiu,
            {{"res_dir.conf", "[com_dir]\nrf_1 = pics\nrf_2 = " + std::string(300, 'x') +
                                  "\nrf_4 = gap\n[word_2_dir]\nrf_1 = word\n[word_1_dir]\nrf_1 = foreign\n"},
             {"pics/table.png", "table"},
             {"game_install.bat", "1"}});
    shipped.Write("game_qiuqiu/res_inner_dir.conf", "[com_dir]\nrf_1 = inner\n");
    writable.Write("game_qiuqiu/version_2/pics/table.png", "old");
    LogIn();
    Tap("pBtnGame12");
    Answer(kDownloadQuestion, "No");
    StepSeconds(1);
    EXPECT_EQ(server.Requests(kQiuQiu + "files.dat").size(), 0U);

    Download(12);
    ASSERT_TRUE(Sees(kCaption));
    EXPECT_FALSE(Find("0%"));
    const float captionY = Find(kCaption)->getPositionY();
    ASSERT_TRUE(Sees("66%"));
    EXPECT_EQ(Find(kCaption)->getPositionY(), captionY + 30);
    ASSERT_TRUE(RoomListOpens());
    const std::string dir = writable.Path() + "/game_qiuqiu/version_3/";
    const auto paths = FileUtils::getInstance()->getSearchPaths();
    EXPECT_THAT(std::vector(paths.begin() + 1, paths.begin() + 5),
                ElementsAre(dir + "pics", dir + std::string(300, 'x'), dir + "word", "game_qiuqiu/inner"));
    EXPECT_EQ(FileUtils::getInstance()->getStringFromFile("table.png"), "table");
    StepSeconds(1);
    EXPECT_FALSE(Find(kCaption));
    EXPECT_THAT(FileUtils::getInstance()->listFiles(writable.Path() + "game_qiuqiu"),
                ElementsAre(writable.Path() + "game_qiuqiu/version_3/"));
}

TEST_F(DownloadedGames, AFailureIsToldAndCanBeTriedAgain) {
    Publish(server, kQiuQiu, {{"a.png", "new"}});
    server.Serve(kQiuQiu + "a.png", "wrong");
    LogIn();
    Lobby().IntoGame(12, 5, 6, false);
    Answer(kDownloadQuestion);
    Answer(kFailure);
    StepSeconds(1);
    EXPECT_FALSE(Find(kCaption));
    EXPECT_EQ(VK_QvLobbyLayer::m_iInfoServerID, 0) << "the next game would be sought on that server";
    EXPECT_EQ(Have("game_qiuqiu/version_3/a.png"), "none") << "it isn't what the list names";

    Download(12);
    ASSERT_TRUE(Sees(kFailure));
    GameSceneBase::ShowMsgBox(0, "A notice", kMsgTell, &Lobby());
    Answer("A notice");
    StepSeconds(1);
    TapAt({100, 400});
    EXPECT_FALSE(Find(kCaption));

    server.Serve(kQiuQiu + "a.png", "new");
    Download(12);
    EXPECT_TRUE(RoomListOpens());
}

// It's the first game of the day, so the lobby would ask whether he wants to play.
TEST_F(DownloadedGames, TheBackKeyEndsASlowDownload) {
    ByteServer slow({{}});
    LogIn();
    VK_LogicLayer::m_LobbyInfo.szResourceURL = FormatText("http://127.0.0.1:%d", slow.Port());
    Download(12);
    ASSERT_TRUE(Sees(kCaption));
    PressBack();
    StepSeconds(1);
    EXPECT_FALSE(Find(kCaption));
    EXPECT_FALSE(Find("MsgBoxBg"));
    PressBack();
    EXPECT_TRUE(Sees("MsgBoxBg")) << "the lobby hears it again";
}

TEST_F(DownloadedGames, NothingOpensOverAGameThatTheirPlayerHasEnteredMeanwhile) {
    Publish(server, kQiuQiu, {{"a.png", "a"}});
    Publish(server, "res/lua_c_common_game/", {{"src/Common.lua", "return 1"}});
    Publish(server, "res/lua_c_dice_game/", {{"src/DiceGameView.lua", MainScript("dice")}});
    LogIn();
    for (const int game : {12, 46}) {
        game == 12 ? Download(game) : Tap("pBtnGame46");
        ASSERT_TRUE(Sees(kCaption));
        Lobby().setVisible(false);  // as a slot game does
        EXPECT_EQ(Started(), "") << game;
        EXPECT_FALSE(Find("MsgBoxBg"));
        EXPECT_FALSE(GameSceneBase::m_pRoomList);
        Lobby().setVisible(true);
        EXPECT_FALSE(Find(kCaption)) << "the panel has gone";
    }
}

TEST_F(DownloadedGames, LoggingOutInMidTransferLeavesTheOldFile) {
    const auto page = [](const std::string& body, size_t length) {
        return Act::Send(
            FormatText("HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: %d\r\n\r\n%s", length, body));
    };
    const std::string list = ListOf({{"a.png", "abcd"}});
    ByteServer slow({{page(list, list.size())}, {page("ab", 4), Act::Pause(1), Act::Send("cd")}});
    writable.Write("game_qiuqiu/version_3/a.png", "old");
    LogIn();
    VK_LogicLayer::m_LobbyInfo.szResourceURL = FormatText("http://127.0.0.1:%d", slow.Port());
    Download(12);
    ASSERT_TRUE(RunUntil([&] { return slow.Received().size() == 2; }));
    StepSeconds(0.3f);
    GameScene::Current()->QuitLobbyView(0);
    ASSERT_TRUE(Sees("pBtnGuestLogin"));
    StepSeconds(2);
    EXPECT_EQ(Have("game_qiuqiu/version_3/a.png"), "old");
    EXPECT_EQ(FileUtils::getInstance()->listFiles(writable.Path() + "game_qiuqiu/version_3").size(), 2U);
}

TEST_F(DownloadedGames, AScriptGameRunsOnlyAfterBothStages) {
    Publish(server, "res/lua_c_common_game/", {{"src/Common.lua", "return 1"}});
    LogIn();
    Tap("pBtnGame46");
    Answer(kFailure);
    EXPECT_EQ(Started(), "");
    EXPECT_EQ(Have("lua_c_common_game/src/Common.lua"), "return 1");

    Publish(server, "res/lua_c_dice_game/",
            {{"src/DiceGameView.lua", "require 'Rules'"}, {"src/Rules.lua", MainScript("dice")}});
    int replayed = 0;
    auto* listener = Director::getInstance()->getEventDispatcher()->addCustomEventListener(
        "LOBBY_CREATE_CGAME_REPLAY",
        [&](Event* event) { replayed = *static_cast<int*>(event->getUserData()); });
    Lobby().IntoGame(46, 0, 0, true);
    EXPECT_EQ(Started(), "");
    EXPECT_EQ(replayed, 46);
    Director::getInstance()->getEventDispatcher()->removeEventListener(listener);

    Tap("pBtnGame46");
    EXPECT_EQ(Started(), "dice nil|");
    EXPECT_EQ(GameScene::getLuaValue("LuaMainPath").asString(), writable.Path() + "/lua_c_dice_game");
}

TEST_F(DownloadedGames, AFileThatDiffersFromItsListKeepsNobodyOut) {
    const std::string main = "lua_c_dice_game/src/DiceGameView.lua";
    Publish(server, "res/lua_c_common_game/", {{"src/Common.lua", "return 1"}});
    Publish(server, "res/lua_c_dice_game/", {{"src/DiceGameView.lua", MainScript("new")}});
    server.Serve("res/" + main, MainScript("other"));
    LogIn();
    Tap("pBtnGame46");
    Answer(kFailure);
    EXPECT_EQ(Started(), "") << "there is no older one";

    writable.Write(main, MainScript("old"));
    Tap("pBtnGame46");
    EXPECT_EQ(Started(), "old nil|");
}

TEST_F(DownloadedGames, EachActivityRunsItsOwnMainScriptOnce) {
    Publish(server, "res/act_package/", {{"a.png", "a"}});
    Publish(server, "res/act_digdig/", {{"src/GameMainLayer.lua", MainScript("dig")}});
    LogIn();
    Lobby().OnBtnLuaActivity(nullptr);
    Answer(kFailure);
    EXPECT_EQ(Logic().m_iEnterGameID, 0) << "the shop takes him for somebody in a game";
    Publish(server, "res/game_Monopoly/", {{"src/GameMainLayer.lua", MainScript("board")}});
    ActInfo activity;
    activity.iActID = 40;
    activity.iIfDownRes = 1;
    activity.szFolder = "act_package";
    activity.szText = kDownloadQuestion;
    Lobby().CallBackIntoAct(activity);
    Answer(kDownloadQuestion);
    EXPECT_EQ(Started(), "dig 0|");
    EXPECT_EQ(Have("act_package/a.png"), "a");

    for (int tap = 0; tap < 2; ++tap) Lobby().OnBtnLuaActivity(nullptr);
    EXPECT_EQ(Started(), "dig 0|board 0|");
    Lobby().IntoAct(40, 7);
    EXPECT_EQ(Started(), "dig 0|board 0|dig 7|");
}

// A script hides the slot game behind it before it has loaded everything.
TEST_F(DownloadedGames, ADamagedActivityGivesTheSlotGameBack) {
    Publish(server, "res/act_digdig/", {{"src/GameMainLayer.lua", "error('damaged')"}});
    LogIn();
    int shown = 0;
    auto* listener = Director::getInstance()->getEventDispatcher()->addCustomEventListener(
        "CREATE_DIGDIG_INFULL_REFRESH", [&](Event*) { ++shown; });
    VK_LogicLayer::m_iIsInSlotGame = 1;
    Lobby().setVisible(false);
    Lobby().IntoAct(40, 0);
    Answer(g_szBaseText[kLineGameError]);
    EXPECT_EQ(shown, 1);
    EXPECT_FALSE(Lobby().isVisible());
    VK_LogicLayer::m_iIsInSlotGame = 0;
    Director::getInstance()->getEventDispatcher()->removeEventListener(listener);
}

TEST_F(DownloadedGames, TheFishViewGetsItsFolderAndReplacesAnOlderOne) {
    Publish(server, "res/game_fish/", {{"game_install.bat", "1"}});
    std::vector<std::string> opened;
    Windows::Add(windows::kFishView, [&](const WindowRequest& request) {
        opened.push_back(dynamic_cast<GetResourceLayerBase&>(*request.host).GetResultDir() + " " +
                         request.text);
        return Node::create();
    });
    LogIn();
    Download(200);
    Started();
    const WeakRef<Node> first = Find("LuaByBaseView");
    ASSERT_TRUE(first);
    Tap("pBtnGame200");  // it's installed, so nobody is asked
    Started();
    EXPECT_FALSE(first);
    EXPECT_EQ(Find("LuaByBaseView")->getLocalZOrder(), 1000);
    EXPECT_EQ(opened, std::vector(2, writable.Path() + "/game_fish GameBuyuMainLayer"));

    Windows::Add(windows::kFishView, [](const WindowRequest&) { return nullptr; });
    Lobby().IntoGame(200, 5, 6, false);
    Started();
    EXPECT_EQ(VK_QvLobbyLayer::m_iInfoServerID, 0);
}

TEST_F(DownloadedGames, AnOnlineScriptGameIsFetchedByTheScreenOfTheScriptBridge) {
    struct Screen : ResourceScreen {
        void OpenWhatWasFetched() override { ScriptHost::getInstance()->executeString(MainScript(what)); }
        std::string what;
    };
    Publish(server, "res/online/", {{"a", "a"}});
    const GameResources wanted{
        .frame = GameResources::kOnlineView, .module = "online", .view = "Main", .gameId = 33};
    LogIn();
    Windows::Add(windows::kOnlineScriptGame, [](const WindowRequest& request) {
        auto* screen = make<Screen>();
        screen->what = FormatText("%s %d", request.text, request.id);
        return screen;
    });
    EXPECT_TRUE(ResourceHooks::open(wanted));
    EXPECT_EQ(Started(), "Main 33 nil|");
    EXPECT_EQ(Have("online/a"), "a");
    Windows::Add(windows::kOnlineScriptGame, [](const WindowRequest&) { return nullptr; });
    EXPECT_FALSE(ResourceHooks::open(wanted));

    EXPECT_TRUE(ResourceHooks::open({.module = "online"}));
    EXPECT_EQ(Started(), "Main 33 nil|") << "without a script the screen only goes";
}

// --- the layer for a new version of the application

class PackageLayer : public DownloadedGames {
protected:
    RefPtr<VK_UpdatePackageLayerBase> Open() {
        auto* layer = make<VK_UpdatePackageLayerBase>();
        GameScene::Current()->addChild(layer, 500);
        return layer;
    }
};

TEST_F(PackageLayer, AsksAsTheServerSays) {
    ASSERT_TRUE(visit.Start());
    Logic().m_CheckVersionUpdate.szUpdateMsg = "There is a new version.";
    for (const int level : {0, 1, 2}) {
        Logic().m_CheckVersionUpdate.iUpdateLev = level;
        const auto layer = Open();
        layer->ShowDefaultAskIfDownload({}, -1);
        EXPECT_EQ(Find("No") != nullptr, level == 1);
        if (level != 0) Answer("There is a new version.", level == 1 ? "No" : "Update");
        StepSeconds(0.5f);
        EXPECT_FALSE(Find("askLayer"));
        EXPECT_EQ(layer->isRunning(), level == 2);
    }
}

TEST_F(PackageLayer, ShowsProgressAndErrorsUnlessAScriptDoes) {
    ASSERT_TRUE(visit.Start());
    const auto layer = Open();
    layer->setProcessLabel(Label::createWithSystemFont("", "Arial", 20));
    layer->CallBackUpdateInstallStatus(1, 5, 0);
    EXPECT_EQ(TextOf("processLabel"), "100%");
    layer->CallBackUpdateInstallStatus(1, 2, 3);
    EXPECT_EQ(TextOf("processLabel"), "66%");

    ScriptHost& scripts = *ScriptHost::getInstance();
    scripts.executeString(
        "function hear(list) started = started .. table.concat(list or {}, ' ') .. '|' end");
    const Ref* object = layer.get();
    for (const int type : {UPLB_Process, UPLB_BeginInstall, UPLB_Result}) {
        scripts.pushGlobalFunction("hear");
        scripts.setObjectHandler(object, type, scripts.makeHandler(-1));
        lua_pop(scripts.getState(), 1);
    }
    layer->CallBackUpdateInstallStatus(1, 1, 4);
    layer->CallBackUpdateInstallStatus(2, 0, 0);
    layer->CallBackUpdateInstallResult(3, 1);
    EXPECT_EQ(Started(), "25||3 1|");
    EXPECT_EQ(TextOf("processLabel"), "66%");
    EXPECT_FALSE(Find("DownLoad Error:[3][1]"));

    scripts.removeObjectHandler(object, UPLB_Result);
    layer->CallBackUpdateInstallResult(3, 1);
    Answer("DownLoad Error:[3][1]");
    StepSeconds(1);
    EXPECT_FALSE(layer->isRunning());
}

}  // namespace
