// The friends' window with a few friends, and with as many as its list takes.
#include <cmath>
#include <cstdio>
#include <numeric>

#include "demo/benchmark/Benchmarks.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "tests/kit/FrameWatch.h"
#include "tests/whole/World.h"

namespace {

constexpr int kFew = 5, kMany = 999;

void Befriend(World& world, int count) {
    constexpr int kFirstId = 20'000;
    world.friends->friends.assign(static_cast<size_t>(count), {});
    for (int id = kFirstId; GameFriendRecord & record : world.friends->friends) {
        record.iUserID = id++;
        record.szNickName.Set("Friend " + std::to_string(record.iUserID));
        record.szMoney = "2500000";
    }
    User().iFriendMutualNum = 1;  // so that the lobby asks for them anew
}

double DrawnFrame(Stage& stage) {
    constexpr int kFrames = 60;
    if (!Renderer::createOffscreen(1280, 720)) return NAN;  // not measured
    stage.Step(10);                                         // the first ones load the pictures
    const FrameWatch watch;
    stage.Step(kFrames);
    const double sum = std::reduce(watch.Frames().begin(), watch.Frames().end());
    Renderer::destroy();
    return sum / kFrames;
}

void Measure(World& world, int friends) {
    constexpr float kSecondsForARow = 0.02f;
    constexpr Vec2 kBeside{640, 5};
    Befriend(world, friends);
    Stage& stage = world.stage;
    const double opening = LongestFrame([&] {
        RunningLobby()->CallBackLobbyEvent(kActionFriends);
        stage.StepSeconds(1);
    });
    stage.StepSeconds(kSecondsForARow * static_cast<float>(friends));
    const double drawn = DrawnFrame(stage), tap = LongestFrame([&] { stage.TapAt(kBeside); });
    const double closing = LongestFrame([&] { world.Press("BtnCloseFriends"); });
    std::printf("%-18s %8.1f %8.1f %8.1f %8.1f\n", (std::to_string(friends) + " friends").c_str(), opening,
                drawn, tap, closing);
}

}  // namespace

void MeasureFriends(World& world) {
    std::printf("The friends' window in ms of the processor: opening it, a drawn frame, a tap, closing it\n");
    for (const int friends : {kFew, kMany}) Measure(world, friends);
}
