#include "lobby/logic/Shorthands.h"
#include "tests/whole/careless/CarelessVisit.h"

namespace {

constexpr double kWindowSeconds = 4;

class CarelessInLobby : public CarelessVisit, public testing::WithParamInterface<int> {
protected:
    CarelessInLobby() : CarelessVisit(GetParam()) {}

    testing::AssertionResult Browse() {
        TapAround([this] {
            DisturbWeb();
            if (OneIn(30)) Disturb(world.chat);
            if (OneIn(30)) world.chat.Say(ChatServer::kWorld, {101, "Budi"}, "Hello");
        });
        bool hasPlayed = false;  // in a script, which alone knows what it pays
        const auto look = [&] {
            hasPlayed |= Find("coins") != nullptr;
            return true;
        };
        Live(kWindowSeconds, look);
        const testing::AssertionResult isOut = FindsHisWayOut(look);
        if (isOut && hasPlayed) world.SetCoins(User().iMoney);
        return isOut ? SeesHisCoins() : isOut;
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
