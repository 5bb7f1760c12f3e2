#include "tests/whole/careless/CarelessVisit.h"

namespace {

constexpr double kWindowSeconds = 4;

class CarelessInLobby : public CarelessVisit, public testing::WithParamInterface<int> {
protected:
    CarelessInLobby() : CarelessVisit(GetParam()) {}

    // The web server is slow, silent or out of order for one gesture at a time.
    void DisturbServers() {
        constexpr double kLong = 12;
        WebServer& web = world.visit.server;
        web.DelayAnswers(OneIn(300) ? kLong : OneIn(8) ? 0.15 : 0);
        web.OnPage("",
                   OneIn(12) ? [](const WebRequest&) { return WebPage{"", 503}; } : WebServer::PageHandler());
        if (OneIn(30)) Disturb(world.chat);
        if (OneIn(30)) world.chat.Say(ChatServer::kWorld, {101, "Budi"}, "Hello");
    }

    testing::AssertionResult Browse() {
        TapAround([this] { DisturbServers(); });
        Live(kWindowSeconds, [] { return true; });
        world.visit.server.DelayAnswers(0);
        world.visit.server.OnPage("", {});
        return FindsHisWayOut();
    }
};

// He begins at the login and in each window, as far as he still finds its button.
TEST_P(CarelessInLobby, NeverPaysTwiceAndGetsOut) {
    world.Start();
    world.LogIn(World::kBen);
    world.LogOut();
    ASSERT_TRUE(Browse());
    for (const World::Window& window : World::LobbyWindows()) {
        SCOPED_TRACE(window.name);
        for (const char* name : window.taps) {
            if (Node* button = Fingers::Target(name)) fingers.Tap(*button);
            Live(0.7, [] { return true; });
        }
        ASSERT_TRUE(Browse());
    }
}

INSTANTIATE_TEST_SUITE_P(Visits, CarelessInLobby, testing::Values(1));

}  // namespace
