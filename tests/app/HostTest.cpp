#include "app/Host.h"

#include "framework/PZGameLayer.h"
#include "framework/Windows.h"
#include "tests/kit/GameTest.h"

namespace {

class HostTest : public GameTest {};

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
    gamecore_start_string("1");
    frames();
    gamecore_touch(0, 1, 300, 100);
    frames();
    gamecore_touch(2, 1, 300, 100);
    frames();
    EXPECT_EQ(taps, 1);
    Windows::Add("login", [](const WindowRequest&) { return nullptr; });
}

}  // namespace
