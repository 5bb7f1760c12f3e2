#include <set>

#include "framework/net/WebMessageHead.h"
#include "tests/whole/careless/CarelessVisit.h"

namespace {

constexpr double kWindowSeconds = 4;

// The web messages that give or take coins, diamonds or props.
constexpr int kBookings[] = {16,  17,  22,  37,  50,  67,  72,  98,  99,  106, 107, 112,  128,  130,  151,
                             154, 161, 167, 170, 173, 178, 180, 181, 184, 191, 200, 4117, 4121, 4123, 4124};

class CarelessInLobby : public CarelessVisit, public testing::WithParamInterface<int> {
protected:
    CarelessInLobby() : CarelessVisit(GetParam()) {}

    void ExpectNothingTwiceSinceLastGesture() {
        for (const int type : kBookings) {
            const std::vector<std::string> all = world.visit.server.Messages(type);
            std::set<std::string> bodies;
            for (size_t& at = m_seen[type]; at < all.size(); ++at)
                EXPECT_TRUE(bodies.insert(all[at].substr(sizeof(TXWebMsgHead))).second)
                    << "message " << type << " comes twice after" << fingers.LastDoings();
        }
    }

    // The web server is slow or out of order for one gesture at a time: frames take real time while it's
    // slow.
    void DisturbServers() {
        WebServer& web = world.visit.server;
        web.DelayAnswers(OneIn(8) ? 0.15 : 0);
        web.OnPage("",
                   OneIn(12) ? [](const WebRequest&) { return WebPage{"", 503}; } : WebServer::PageHandler());
        if (OneIn(30)) Disturb(world.chat);
        if (OneIn(30)) world.chat.Say(ChatServer::kWorld, {101, "Budi"}, "Hello");
    }

    testing::AssertionResult Browse() {
        fingers.whenIdle = [this] {
            ExpectNothingTwiceSinceLastGesture();
            DisturbServers();
            fingers.DoAnything();
        };
        Live(kWindowSeconds, [] { return true; });
        world.visit.server.DelayAnswers(0);
        world.visit.server.OnPage("", {});
        return FindsHisWayOut();
    }

private:
    std::map<int, size_t> m_seen;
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

GTEST_ALLOW_UNINSTANTIATED_PARAMETERIZED_TEST(CarelessInLobby);
INSTANTIATE_TEST_SUITE_P(Seeded, CarelessInLobby, testing::ValuesIn(Seeds()));

}  // namespace
