#include "app/GameScene.h"

#include "app/GameApplication.h"
#include "app/IShellScreen.h"
#include "framework/Hex.h"
#include "framework/Windows.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/Packed.h"
#include "tests/kit/WebServer.h"

namespace {

constexpr int kRooms = 8;

struct Phone : OsApiBase {
    int GetScreenWidth() override { return width; }
    int GetScreenHeight() override { return height; }
    int GetScreenOrientation() override { return height > width; }
    void SetScreenOrientation(int orientation) override {
        if (orientation != GetScreenOrientation()) std::swap(width, height);
    }
    void GameExit() override { ++exits; }
    int width = 1280, height = 720, exits = 0;
};

// A device whose video player tells nothing by itself.
struct SilentMedia : ui::MediaHost {
    SilentMedia() { install(this); }
    ~SilentMedia() override { install(nullptr); }
    void place(ui::PlatformView*, const Rect&) override {}
    void forget(ui::PlatformView*) override {}
    void loadPage(ui::WebView*, const std::string&, const std::string&) override {}
    void stopLoading(ui::WebView*) override {}
    void runScript(ui::WebView*, const std::string&) override {}
    void openVideo(ui::VideoPlayer*, const std::string&) override {}
    void control(ui::VideoPlayer*, Command) override {}
    void seek(ui::VideoPlayer*, float) override {}
};

class GameSceneTest : public GameTest {
protected:
    GameSceneTest() {
        auto installed = std::make_unique<Phone>();
        phone = installed.get();
        OsApiBase::Install(std::move(installed));
        FileUtils::getInstance()->writeStringToFile(
            "[game position info]\ng_iWindowWidth = 1280\ng_iWindowHeight = 720\ng_fContentScaleFactor = 1\n",
            shipped.Path() + "pt_base_ip5.conf");
    }
    ~GameSceneTest() override {
        OsApiBase::Install(std::make_unique<OsApiBase>());
        GameSceneBase::m_GlobalGameInfo = {};
    }

    void Start(const std::string& start) {
        phone->m_strUserData = start;
        application.applicationDidFinishLaunching();
        StepSeconds(0.5f);
    }
    bool Shows(std::string_view screen) { return Find(screen) != nullptr; }

    Phone* phone;
    GameApplication application;
};

std::string Login(int game, int user) {
    UserLoginData login;
    login.iEnterGameID = game;
    login.iUserID = user;
    return CharArrayToHexString(Packed(login));
}

TEST_F(GameSceneTest, TheVideoIsPlayedUntilItHasOnceFailedToEnd) {
    using Video = ui::VideoPlayer;
    const auto video = []() -> Video* {
        for (Node* child : Director::getInstance()->getRunningScene()->getChildren())
            if (auto* player = dynamic_cast<Video*>(child)) return player;
        return nullptr;
    };
    const auto restart = [this] {
        Director::getInstance()->replaceScene(GameScene::create());
        StepSeconds(0.5f);
    };
    SilentMedia media;
    shipped.Write("garnuVideo.mp4", "a film");
    GameScene::m_bVideoComplete = false;
    Start("1");
    ASSERT_TRUE(video());
    EXPECT_FALSE(GameScene::m_bVideoComplete) << "the login waits";
    video()->report(Video::EventType::Completed);
    StepSeconds(9);
    EXPECT_TRUE(!video() && GameScene::m_bVideoComplete);

    GameScene::m_bVideoComplete = false;
    restart();
    StepSeconds(7);
    EXPECT_TRUE(video() && !GameScene::m_bVideoComplete);
    StepSeconds(1);
    EXPECT_TRUE(!video() && GameScene::m_bVideoComplete);

    restart();
    EXPECT_FALSE(video());
}

TEST_F(GameSceneTest, TheStartStringChoosesTheFirstScreen) {
    const std::pair<std::string, std::string> cases[] = {
        {"1", "login"},
        {"10", "login"},
        {Login(12, 0).substr(1), "login"},
        {Login(12, 0), "game12"},
        {Login(12, 7), "room_list"},
    };
    for (const auto& [start, screen] : cases) {
        SCOPED_TRACE(start);
        phone->m_strUserData = start;
        Director::getInstance()->replaceScene(GameScene::create());
        StepSeconds(0.5f);
        for (const std::string name : {"login", "game12", "room_list"})
            EXPECT_EQ(Shows(name), name == screen);
    }
}

TEST_F(GameSceneTest, OnlyALongAbsenceStartsAnew) {
    Start("1");
    int told = 0;
    NotificationCenter::getInstance()->addObserver(scene.get(), g_strAppEnterFore, [&](Ref*) { ++told; });
    application.enterForeground();
    EXPECT_EQ(told, 0) << "it wasn't away";

    const auto leaveFor = [&](int seconds) {
        const RefPtr<GameScene> before = GameScene::Current();
        application.enterBackground();
        Clock::advance(seconds);
        application.enterForeground();
        StepSeconds(0.5f);
        return GameScene::Current() != before;
    };
    EXPECT_FALSE(leaveFor(900));
    EXPECT_EQ(told, 1);
    EXPECT_TRUE(leaveFor(901));
    EXPECT_EQ(told, 1);
    EXPECT_TRUE(Shows("login"));
    EXPECT_FALSE(Director::getInstance()->isPaused());
}

struct Table : PZGameLayer, IShellScreen {
    void CallBackGameEnterBackGround() override { setName("away"); }
    void CallBackGameEnterForeGround() override { setName("back"); }
};

TEST_F(GameSceneTest, ATableHearsOfTheBackground) {
    Windows::Add("game13", [](const WindowRequest&) { return make<Table>(); });
    Start(Login(13, 0));
    application.enterBackground();
    EXPECT_TRUE(Shows("away"));
    application.enterForeground();
    EXPECT_TRUE(Shows("back"));
}

TEST_F(GameSceneTest, APhoneHeldUprightIsTurned) {
    phone->width = 1080;
    phone->height = 2400;
    Director::getInstance()->getWindow()->setFrameSize(1080, 2400);
    Start("1");
    EXPECT_EQ(Director::getInstance()->getWindow()->getFrameSize(), Size(2400, 1080));
    EXPECT_EQ(Director::getInstance()->getWinSize(), Size(1560, 720))
        << "wider than the design, up to a limit";
    EXPECT_EQ(GameSceneBase::m_ptLOffset, Vec2(140, 0));
    EXPECT_TRUE(Shows("login"));
}

TEST_F(GameSceneTest, FromTheLoginToATableAndBack) {
    WebServer server;
    FileUtils::getInstance()->writeStringToFile("[release]\nhttp_url = " + server.Url() + "\n",
                                                shipped.Path() + "server.conf");
    VK_LogicLayer::shareLogicLayer()->GetServerConf(1);
    server.On(kRooms, [](Bytes) { return WebReply::Refusal(5, "No rooms today"); });
    Start("1");
    GameScene* shell = GameScene::Current();
    shell->ShowLobbyLoding(9999);
    ASSERT_TRUE(RunUntil([&] { return Shows("No rooms today"); }));
    StepSeconds(3);
    EXPECT_FALSE(Shows("lobby"));
    shell->QuitLobbyLoding();

    server.On(kRooms,
              [](Bytes) { return Packed(int32_t{1}, int32_t{1}, HttpRoomTypeRecord{}, HttpServerInfo{}); });
    Ship("sheet VK_lobby_ui.plist\n  bubble.png 20x20");
    const auto knowsBubble = [] { return SpriteFrameCache::getInstance()->findSpriteFrame("bubble.png"); };
    shell->ShowLobbyLoding(9999);
    ASSERT_TRUE(RunUntil([&] { return Shows("lobby"); }, 30));
    EXPECT_FALSE(Shows("login"));
    Step(2);
    EXPECT_TRUE(knowsBubble()) << "all screens share what the loading has fetched";

    shell->LobbyEnterGame(Login(12, 7));
    ASSERT_TRUE(RunUntil([&] { return Shows("room_list"); }));
    EXPECT_FALSE(Shows("lobby"));
    shell->CreateGameView(12);
    shell->ShowGameView();
    Step();
    EXPECT_TRUE(Shows("game12") && knowsBubble());
    shell->QuitGameView(GameSceneBase::kQuitToRoomList);
    Step(2);
    EXPECT_FALSE(Shows("game12"));
    EXPECT_TRUE(Shows("room_list"));
    Ship("picture felt.png 20x20");
    ASSERT_TRUE(TextureCache::getInstance()->addImage("felt.png"));
    ASSERT_TRUE(TextureCache::getInstance()->getTextureForKey("felt.png"));
    shell->QuitGameView(GameSceneBase::kQuitToLobby);
    Step(2);
    EXPECT_FALSE(Shows("room_list"));
    EXPECT_TRUE(Shows("lobby"));
    StepSeconds(0.5f);
    EXPECT_FALSE(TextureCache::getInstance()->getTextureForKey("felt.png")) << "art goes with its game";
    EXPECT_EQ(phone->exits, 0);
}

}  // namespace
