// A slot game: spins, a win, free spins, and how long its frames take.
#include <chrono>

#include "demo/Walk.h"
#include "engine/draw/Renderer.h"
#include "framework/FormatText.h"
#include "tests/slots/SlotHouse.h"

using namespace SLOTCOMMON_NS;

namespace {

// Milliseconds, on average.
double FrameTime() {
    constexpr int kFrames = 100;
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < kFrames; ++i) Director::getInstance()->step(1 / 60.0f);
    const std::chrono::duration<double, std::milli> passed = std::chrono::steady_clock::now() - start;
    return passed.count() / kFrames;
}

}  // namespace

void ShowSlots(Walk& walk) {
    const Test_GameInfo loss = TestResult({2, 3, 4, 6, 7}), win = TestResult({5, 1, 5, 8, 3}, 300);
    SlotHouse house(walk);
    house.Plan({loss, win, SlotHouse::Awarding(loss, 2, 2), SlotHouse::FreeSpin(win, 1, 2, 300),
                SlotHouse::FreeSpin(loss, 0, 2, 300)});
    const auto spin = [&](const char* what) {
        house.TapSpin();
        walk.Expect(house.Settle(30), std::string(what) + " ends");
        walk.Expect(walk.TextOf("money") == house.Balance(), std::string("the balance after ") + what);
    };
    walk.Expect(house.Enter(), "the slot game opens");

    house.TapSpin();
    walk.StepSeconds(0.5f);
    walk.Show("slot-spinning", "The reels of a slot game roll.");
    walk.Expect(house.Settle(), "a spin ends");
    spin("a win");
    walk.Show("slot-win", "Three symbols in a row have won.");

    house.TapSpin();
    walk.Expect(walk.RunUntil([&] { return house.freeWin == 300; }), "free spins begin");
    walk.StepSeconds(3);
    walk.Show("slot-free-spins", "Free spins play by themselves.");
    walk.Expect(house.Settle(30), "free spins end");
    house.freeWin = 0;
    walk.Expect(walk.TextOf("money") == house.Balance(), "free spins pay at their end");

    // Without an answer the reels roll on.
    house.TapSpin();
    const double drawn = Renderer::getInstance() ? FrameTime() : 0;
    Renderer::destroy();
    walk.Say(FormatText("One frame of rolling reels takes %.2f ms, and %.2f ms with drawing.", FrameTime(),
                        drawn));
}
