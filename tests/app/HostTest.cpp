#include "app/Host.h"

#include <filesystem>
#include <sstream>

#include "app/GameSceneBase.h"
#include "app/ScreenShape.h"
#include "app/StartGame.h"
#include "framework/PZGameLayer.h"
#include "framework/Windows.h"
#include "platform/OsApiBase.h"
#include "tests/kit/GameTest.h"

namespace {

class HostTest : public GameTest {
protected:
    HostTest() {
        shipped.Write("pt_base_ip5.conf",
                      "[game position info]\ng_iWindowWidth = 1280\ng_iWindowHeight = 720\n"
                      "g_fContentScaleFactor = 1\n");
    }
};

TEST_F(HostTest, AHostStartsTheGameAndTouchesIt) {
    Ship("picture button.png 200x100\n");
    int taps = 0;
    const auto frames = [] {
        for (int i = 0; i < 30; ++i) {
            Clock::advance(1 / 60.0);
            gamecore_frame();
        }
    };
    const std::string resources = shipped.Path(), files = writable.Path();
    EXPECT_EQ(gamecore_start(resources.c_str(), files.c_str(), 0, 720, 0), 0);
    const std::string noFolder = writable.Write("file", "") + "/below";
    EXPECT_EQ(gamecore_start(resources.c_str(), noFolder.c_str(), 1280, 720, 0), 0);
    EXPECT_EQ(gamecore_start(resources.c_str(), files.c_str(), 1280, 720, 1), 0);
    EXPECT_EQ(gamecore_start(files.c_str(), files.c_str(), 1280, 720, 0), 0);
    EXPECT_TRUE(HasLogged("pt_base_ip5.conf is missing"));
    ASSERT_EQ(gamecore_start(resources.c_str(), files.c_str(), 1280, 720, 0), 1);
    EXPECT_EQ(gamecore_start(resources.c_str(), files.c_str(), 1280, 720, 0), 0);
    Windows::Add("login", [&](const WindowRequest&) {
        ui::Button* button = ui::Button::create("button.png");
        button->setPosition({300, 620});
        button->addClickEventListener([&](Ref*) { ++taps; });
        PZGameLayer* login = PZGameLayer::create();
        login->addChild(button);
        return login;
    });
    const auto tap = [&](float x, float y) {
        gamecore_touch(0, 1, x, y);
        frames();
        gamecore_touch(2, 1, x, y);
        frames();
    };
    gamecore_start_string("1");
    frames();
    tap(300, 100);
    EXPECT_EQ(taps, 1);
    gamecore_resized(640, 360);
    tap(150, 50);
    EXPECT_EQ(taps, 2);
    Director::getInstance()->forgetElapsedTime();
    tap(150, 50);  // while the game waited for a server
    EXPECT_EQ(taps, 2);
    Windows::Add("login", [](const WindowRequest&) { return nullptr; });
}

// What the game has asked of its host since the last look.
std::string g_asked;

template <class... Values>
void Ask(const Values&... values) {
    std::ostringstream line;
    ((line << values << ' '), ...);
    g_asked += line.str() + "\n";
}

std::string Asked() { return std::exchange(g_asked, {}); }

TEST_F(HostTest, AnUprightGameTurnsTheWindowOrFitsIntoIt) {
    Window& window = *Director::getInstance()->getWindow();
    const auto turn = [&] {
        ScreenShape::ChangeDeviceOrientation();
        return std::pair(window.getFrameSize(), window.getDesignResolutionSize());
    };
    const Size lying(1280, 720), upright(720, 1280);
    InstallHostPlatform();
    GameSceneBase::m_iGameOrientation = GameSceneBase::kLandscape;
    ScreenShape::SetDefaultDesignSize(true);
    EXPECT_EQ(turn(), std::pair(lying, upright));
    EXPECT_EQ(window.getViewport().getMidX(), 640);
    EXPECT_EQ(turn(), std::pair(lying, lying));

    const gamecore_window host{.turn = [](int isUpright) { Ask("turn", isUpright); },
                               .quit = [] { Ask("quit"); }};
    gamecore_use_window(&host);
    EXPECT_EQ(turn(), std::pair(upright, upright));
    OsApiBase::shareOsApi()->GameExit();
    EXPECT_EQ(Asked(), "turn 1 \nquit \n");
    gamecore_use_window(nullptr);
    OsApiBase::Install(std::make_unique<OsApiBase>());
}

class LendingHostTest : public GameTest {
protected:
    LendingHostTest() {
        Asked();
        const gamecore_sounds sounds{
            .open = [](int sound,
                       const char* file) { Ask("sound", sound, std::string(file).ends_with("win.mp3")); },
            .play = [](int sound) { Ask("play", sound); },
            .pause = [](int sound) { Ask("pause", sound); },
            .set_loop = [](int, int) {},
            .set_volume = [](int, float) {},
            .close = [](int sound) { Ask("end", sound); },
        };
        const gamecore_keyboard keyboard{
            .open = [](int field, int kind) { g_field = field, Ask("keyboard", kind); },
            .close = [] { Ask("no keyboard"); },
        };
        const gamecore_views views{
            .place = [](int view, float x, float y, float width,
                        float height) { Ask("place", view, x, y, width, height); },
            .close = [](int view) { Ask("close", view); },
            .load_page = [](int view, const char* url, const char*,
                            int fits) { Ask("page", view, url, fits); },
            .stop_loading = [](int) {},
            .run_script = [](int, const char*) {},
            .open_video = [](int view, const char* file,
                             int) { Ask("video", view, std::filesystem::exists(file)); },
            .control_video = [](int view, int command) { Ask("control", view, command); },
            .seek_video = [](int, float) {},
        };
        gamecore_use_sounds(&sounds);
        gamecore_use_keyboard(&keyboard);
        gamecore_use_views(&views);
    }
    ~LendingHostTest() override {
        gamecore_use_sounds(nullptr);
        gamecore_use_keyboard(nullptr);
        gamecore_use_views(nullptr);
    }
    static inline int g_field = 0;
};

TEST_F(LendingHostTest, ASoundBeginsAndEndsAtTheHost) {
    Ship("sound win.mp3 1");
    AudioEngine::play2d("win.mp3");
    EXPECT_EQ(Asked(), "sound 1 1 \nplay 1 \n");
    StepSeconds(1.5f);
    EXPECT_EQ(Asked(), "end 1 \n");
}

TEST_F(LendingHostTest, LettersReachTheFieldThatThePlayerHasTapped) {
    const auto add = [this](const char* name, float x, ui::EditBox::InputMode mode) {
        auto* box = ui::EditBox::create({200, 50}, nullptr);
        box->setName(name);
        box->setPosition({x, 200});
        box->setInputMode(mode);
        scene->addChild(box);
        return box;
    };
    ui::EditBox* account = add("account", 200, ui::EditBox::InputMode::Numeric);
    ui::EditBox* word = add("password", 600, ui::EditBox::InputMode::SingleLine);
    word->setInputFlag(ui::EditBox::InputFlag::Password);

    gamecore_type(g_field, "nobody");
    Tap("account");
    const int first = g_field;
    gamecore_type(first, "47");
    gamecore_type(first, "11");
    gamecore_delete(first);
    Tap("password");
    EXPECT_EQ(Asked(), "keyboard 2 \nno keyboard \nkeyboard 3 \n");
    gamecore_type(first, "late");
    gamecore_keyboard_closed(first, 0);
    gamecore_delete(g_field);
    gamecore_type(g_field, "ä\U0001F3B0");
    gamecore_delete(g_field);
    EXPECT_EQ(account->getText(), "471");
    EXPECT_EQ(word->getText(), "ä");

    gamecore_keyboard_closed(g_field, 1);
    gamecore_type(g_field, "late");
    EXPECT_EQ(word->getText(), "ä");
    EXPECT_FALSE(word->isEditing());
}

TEST_F(LendingHostTest, PagesAndVideosReportUntilTheyAreGone) {
    std::string heard;
    ui::WebView* page = ui::WebView::create();
    page->setContentSize({400, 300});
    page->setPosition({640, 360});
    page->setScalesPageToFit(true);
    page->setJavascriptInterfaceScheme("game");
    page->setOnDidFinishLoading(
        [&](ui::WebView*, const std::string& url) { heard += "loaded " + url + "\n"; });
    page->setOnDidFailLoading([&](ui::WebView*, const std::string& url) { heard += "failed " + url + "\n"; });
    page->setOnJSCallback([&](ui::WebView* view, const std::string& url) {
        heard += "told " + url + "\n";
        view->removeFromParent();
    });
    page->loadURL("rules");
    scene->addChild(page);
    Step();
    EXPECT_EQ(Asked(), "page 1 rules 1 \nplace 1 440 210 400 300 \n");
    gamecore_page_loaded(1, 1);
    EXPECT_TRUE(gamecore_page_follows(1, "more"));
    gamecore_page_loaded(1, 0);
    EXPECT_FALSE(gamecore_page_follows(1, "game://shop"));
    EXPECT_EQ(heard, "loaded rules\nfailed more\ntold game://shop\n");
    EXPECT_EQ(Asked(), "place 1 0 0 0 0 \nclose 1 \n");

    shipped.Write("film.mp4", "a film");
    ui::VideoPlayer* video = ui::VideoPlayer::create();
    video->setContentSize({1280, 720});
    video->setPosition({640, 360});
    video->addEventListener([&](Ref*, ui::VideoPlayer::EventType event) {
        if (event == ui::VideoPlayer::EventType::Prepared) video->play();
        if (event == ui::VideoPlayer::EventType::Completed) video->removeFromParent();
    });
    video->setFileName("film.mp4");
    scene->addChild(video);
    Step();
    EXPECT_EQ(Asked(), "video 2 1 \nplace 2 0 0 1280 720 \n");
    gamecore_video_event(2, 4);
    gamecore_video_event(2, 3);
    EXPECT_EQ(Asked(), "control 2 0 \nplace 2 0 0 0 0 \nclose 2 \n");

    heard.clear();
    gamecore_page_loaded(1, 1);
    EXPECT_FALSE(gamecore_page_follows(1, "more"));
    gamecore_video_event(2, 3);
    gamecore_video_event(1, 3);
    EXPECT_EQ(heard, "");
}

}  // namespace
