#include "common/WheelSpin.h"

#include "tests/kit/GameTest.h"

namespace {

class WheelSpinTest : public GameTest {
protected:
    WheelSpinTest() { scene->addChild(wheel); }
    int FramesOfTurning() {
        int frames = 0;
        for (; spin.IsTurning() && frames < 1000; ++frames) Step();
        return frames;
    }

    RefPtr<Node> wheel = Node::create();
    WheelSpin spin;
};

TEST_F(WheelSpinTest, RestsWithTheSectorAtTheTop) {
    const struct {
        int from, sector, sectors, rest;
    } kCases[] = {{0, 0, 8, 720},     {100, 3, 8, 945}, {350, 1, 8, 1035},
                  {100, 1, 10, 1044}, {120, 0, 8, 720}, {0, 12, 10, 720}};
    for (const auto& it : kCases) EXPECT_EQ(WheelSpin::RestingAngle(it.from, it.sector, it.sectors), it.rest);
}

TEST_F(WheelSpinTest, SlowsDownBeyondTheSectorAndSwingsBack) {
    for (const bool oneTurnLess : {false, true}) {
        float seconds = 0;
        int stops = 0;
        const float rest = oneTurnLess ? 585 : 945;
        wheel->setRotation(462);  // the first frame takes it back to 100
        spin.Start(wheel, {.oneTurnLess = oneTurnLess,
                           .onSlowDown = [&](float time) { seconds = time; },
                           .onStopped = [&] { ++stops; }});
        spin.StopAt(3, 8);
        FramesOfTurning();
        EXPECT_FLOAT_EQ(seconds, 3.1125f);
        StepSeconds(3.1f);
        EXPECT_NEAR(wheel->getRotation(), rest + 10, 0.5);
        EXPECT_EQ(stops, 0);
        StepSeconds(0.3f);
        EXPECT_FLOAT_EQ(wheel->getRotation(), rest);
        EXPECT_EQ(stops, 1);
    }
}

TEST_F(WheelSpinTest, TurnsUntilTheAnswerAndItsLeastTime) {
    const struct {
        WheelSpin::Options options;
        int answerAt, end;
        float speed = 1;  // of the game
    } kCases[] = {{{.leastSeconds = 3}, 60, 180},
                  {{.leastSeconds = 3}, 540, 541},
                  {{.leastFrames = 290}, 120, 290},
                  {{.framesAfterAnswer = 150}, 60, 210},
                  {{.framesAfterAnswer = 200}, 60, 120, 5}};
    for (const auto& it : kCases) {
        Director::getInstance()->setTimeScale(it.speed);
        spin.Start(wheel, it.options);
        Step(it.answerAt);
        spin.StopAt(1, 8);
        EXPECT_NEAR(it.answerAt + FramesOfTurning(), it.end, 1);
    }
}

TEST_F(WheelSpinTest, ACancelledWheelStandsStillAndTellsNobody) {
    for (const bool slowsDown : {false, true}) {
        int ticks = 0;
        spin.Start(wheel, {.onTick = [&] { ++ticks; }, .onStopped = [] { ADD_FAILURE(); }});
        StepSeconds(2);
        EXPECT_NEAR(ticks, 12, 1);
        if (slowsDown) spin.StopAt(1, 8);
        Step(5);
        spin.Cancel();
        const float rotation = wheel->getRotation();
        StepSeconds(5);
        EXPECT_EQ(wheel->getRotation(), rotation);
    }
}

}  // namespace
