// The lobby's chat when others have written much.
#include <cstdio>

#include "demo/benchmark/Benchmarks.h"
#include "tests/whole/World.h"

namespace {

double OpenChat(World& world) {
    const double longest = LongestFrame([&] { world.Press("BtnSmallChat"); });
    world.Press("BtnCloseChat");
    return longest;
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
