// The lobby's chat when others have written much.
#include <chrono>
#include <cstdio>

#include "demo/benchmark/Benchmarks.h"
#include "lobby/chat/ui/Lobby_ChatLayer.h"
#include "lobby/main/RunningLobby.h"
#include "tests/whole/World.h"

namespace {

double OpenChat(World& world) {
    const double longest = LongestFrame([&] { world.Press("BtnSmallChat"); });
    world.Press("BtnCloseChat");
    return longest;
}

// By the clock, since waiting for the disk takes no time of the processor.
double RealMilliseconds(const std::function<void()>& work) {
    const auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

}  // namespace

void MeasureChat(World& world) {
    constexpr int kMessages = 20;
    constexpr size_t kBytes = 3900;
    const double empty = OpenChat(world);
    std::string text;
    while (text.size() < kBytes) text += "and so on ";
    for (int i = 0; i < kMessages; ++i) world.chat.Say(ChatServer::kWorld, {.id = 5001, .name = "Bob"}, text);
    world.stage.StepSeconds(1);
    std::printf(
        "Opening the chat with %d messages of %zu bytes: %.0f ms of the processor (%.0f when empty)\n",
        kMessages, kBytes, OpenChat(world), empty);
}

void MeasurePartners(World& world) {
    constexpr int kPartners = 500, kFirstId = 7000;
    for (int i = 0; i < kPartners; ++i)
        world.chat.Say(ChatServer::kPrivate, {.id = kFirstId + i, .name = "Bob"}, "Hello!");
    world.stage.StepSeconds(1);
    RunningLobby()->ShowLobbyChatLayer(0);
    world.stage.StepSeconds(1);
    Lobby_ChatLayer* window = Lobby_ChatLayer::shared();
    const double opening = RealMilliseconds([&] { window->ShowCurView(Lobby_ChatLayer::kPrivateView); });
    world.stage.StepSeconds(1);
    const double closing = RealMilliseconds([&] { window->removeFromParent(); });
    std::printf("The private chat with %d partners: %.0f ms to open its tab, %.0f to close the window\n",
                kPartners, opening, closing);
}
