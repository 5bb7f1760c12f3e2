// When timers call, and what they may do meanwhile.
#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

class Timers : public GameTest {
protected:
    // One frame of this length.
    static void Frame(float seconds) { Director::getInstance()->step(seconds); }
    Scheduler& scheduler = *Director::getInstance()->getScheduler();
};

// Two counters, so that the calls of every frame and those of a timer can be told apart.
struct Clockwork : Node {
    void update(float) override { ++updates; }
    void Tick(float) { ++ticks; }
    int updates = 0, ticks = 0;
};

}  // namespace

TEST_F(Timers, CallWhenTheyAreDue) {
    struct Case {
        const char* name;
        float interval;
        unsigned repeat;
        float delay, frame;
        // Its length also sets how many frames are run.
        std::string calls;  // one character a frame
    };
    // The repeat counts the calls after the first, so 2 gives three calls. With an interval of
    // 0.25 and frames of 0.1, calls are due at 0.25, 0.5, 0.75 and 1.0 and come in frames 3, 5, 8
    // and 10. A frame of 0.4 holds four intervals of 0.1 but still gives one call.
    const Case cases[] = {
        {"every frame", 0, kRepeatForever, 0, 0.1f, "xxxxxx"},
        {"first after one interval", 0.3f, kRepeatForever, 0, 0.1f, "..x..x..x"},
        {"once, in the next frame", 0, 0, 0, 0.1f, "x....."},
        {"once, later", 0, 0, 0.25f, 0.1f, "..x..."},
        {"repeated twice", 0.2f, 2, 0, 0.1f, ".x.x.x..."},
        {"a delay stands for the first interval", 0.2f, kRepeatForever, 0.4f, 0.1f, "...x.x.x"},
        {"the surplus counts", 0.25f, kRepeatForever, 0, 0.1f, "..x.x..x.x"},
        {"a long frame calls once", 0.1f, 3, 0, 0.4f, "xxxx.."},
    };
    for (const Case& row : cases) {
        SCOPED_TRACE(row.name);
        std::string calls;
        scene->schedule([&](float) { calls.back() = 'x'; }, "timer", row.interval, row.repeat, row.delay);
        while (calls.size() < row.calls.size()) {
            // The dot has to be there before the frame runs, since the timer turns the last
            // character into an x.
            calls += '.';
            Frame(row.frame);
        }
        EXPECT_EQ(calls, row.calls);
        // The timer refers to this round's text, so it must go before the text does.
        scene->unschedule("timer");
    }
}

TEST_F(Timers, TellTheTimeThatHasReallyPassed) {
    float told = 0;
    scene->schedule([&](float seconds) { told += seconds; }, "timer", 0.25f);
    // The frames add up to 1. The last one is longer than the interval, so it surely ends in a
    // call that tells the rest.
    for (const float frame : {0.1f, 0.4f, 0.02f, 0.03f, 0.45f}) Frame(frame);
    EXPECT_FLOAT_EQ(told, 1);
}

TEST_F(Timers, MayChangeThemselvesAndOthersWithinACall) {
    std::string order;
    scene->schedule(
        [&](float) {
            order += 'a';
            scene->unschedule("b");
            scene->unschedule("nothing");
            // This replaces the very function that is running. It still uses its captures in the
            // next line, so the scheduler has to keep it alive until it returns.
            scene->schedule([&](float) { order += 'A'; }, "a");
            scene->schedule([&](float) { order += 'n'; }, "new");
        },
        "a");
    scene->schedule([&](float) { order += 'b'; }, "b");
    scene->schedule([&](float) { order += 'c'; }, "c");
    Frame(0.1f);
    order += ' ';
    Frame(0.1f);
    // In the first frame b is already gone when its turn comes, and the new timers wait for the
    // next one. There c leads, because the renewed a has lost its old place and lines up behind
    // it.
    EXPECT_EQ(order, "ac cAn");
}

TEST_F(Timers, UpdatesComeByPriorityAndBesideATimerOfTheSameFunction) {
    std::string order;
    int targets[4];
    const int priorities[] = {1, 0, -1, 0};
    for (int i = 0; i < 4; ++i) {
        // The addresses serve only as keys. The lowest priority goes first and equals keep the
        // order they were added in: 2, then 1 and 3, then 0.
        scheduler.scheduleUpdate(
            &targets[i], [&order, i](float) { order += std::to_string(i); }, priorities[i]);
    }
    Frame(0.1f);
    EXPECT_EQ(order, "2130");
    // The keys and the text live on this stack, so nothing may call them later.
    for (int& target : targets) scheduler.unscheduleAllForTarget(&target);

    auto* clockwork = make<Clockwork>();
    scene->addChild(clockwork);
    clockwork->scheduleUpdate();
    // The same function now has two entries: four calls from the frames and two from the timer, at
    // 0.2 and 0.4.
    clockwork->schedule(&Clockwork::update, 0.2f);
    for (int i = 0; i < 4; ++i) Frame(0.1f);
    EXPECT_EQ(clockwork->updates, 4 + 2);
}

TEST_F(Timers, WaitWhileTheNodeIsOffStage) {
    // Held here, since it leaves the scene several times and has to live on.
    const RefPtr<Clockwork> clockwork = make<Clockwork>();
    const auto ticksIn = [&](int frames) {
        const int before = clockwork->ticks;
        for (int i = 0; i < frames; ++i) Frame(0.1f);
        return clockwork->ticks - before;
    };
    clockwork->schedule(&Clockwork::Tick, 0.2f);
    clockwork->runAction(MoveBy::create(1, Vec2{100, 0}));
    EXPECT_EQ(ticksIn(4), 0);
    scene->addChild(clockwork);
    // Half a second gives ticks at 0.2 and 0.4, with 0.1 left over; the move is half done, at 50.
    EXPECT_EQ(ticksIn(5), 2);
    // Without clean-up the timer and the move only stand still, so the left-over 0.1 makes the
    // next tick due after a single frame.
    scene->removeChild(clockwork, false);
    EXPECT_EQ(ticksIn(4), 0);
    EXPECT_FLOAT_EQ(clockwork->getPositionX(), 50);
    scene->addChild(clockwork);
    EXPECT_EQ(ticksIn(1), 1) << "what had passed before counts";
    clockwork->pause();
    EXPECT_EQ(ticksIn(4), 0);
    clockwork->resume();
    EXPECT_EQ(ticksIn(4), 2);
    // The move ran for 0.5, 0.1 and 0.4 seconds, with the breaks not counted.
    EXPECT_FLOAT_EQ(clockwork->getPositionX(), 100);

    clockwork->runAction(MoveBy::create(1, Vec2{100, 0}));
    // Removal with clean-up, the default, ends both the timer and the new move.
    scene->removeChild(clockwork);
    scene->addChild(clockwork);
    EXPECT_EQ(ticksIn(4), 0) << "clean-up drops them";
    EXPECT_FLOAT_EQ(clockwork->getPositionX(), 100);
}

TEST_F(Timers, EndWithTheirTarget) {
    int calls = 0;
    {
        // The scheduler must not hold its target, or the target would outlive this block and be
        // called again.
        const RefPtr<Ref> target = make<Ref>();
        scheduler.schedule(target.get(), "timer", [&](float) { ++calls; });
        Frame(0.1f);
    }
    Frame(0.1f);
    EXPECT_EQ(calls, 1);
}
