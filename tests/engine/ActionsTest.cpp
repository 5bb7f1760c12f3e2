// What actions do to a node over time.
#include <gmock/gmock.h>

#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

// Gives a test one node in the running scene. Frame advances by a chosen time, whereas Step takes
// one frame of the usual length.
class Actions : public GameTest {
protected:
    Actions() { scene->addChild(node); }
    static void Frame(float seconds) { Director::getInstance()->step(seconds); }
    void StartAfresh() {
        node->removeFromParent();
        node = make<Node>();
        scene->addChild(node);
    }
    CallFunc* Note(char letter) {
        return CallFunc::create([this, letter] { notes += letter; });
    }

    RefPtr<Node> node = make<Node>();
    std::string notes;
};

void ExpectNear(const Vec2& have, const Vec2& want) {
    EXPECT_NEAR(have.x, want.x, 1e-3);
    EXPECT_NEAR(have.y, want.y, 1e-3);
}

}  // namespace

TEST_F(Actions, SequencesRunAllThatIsDueInOneFrame) {
    // A delay of -1 takes no time, so b is due together with a. The first frame uses 0.1 of the
    // 0.3 before c; the second brings 1 second, enough for the remaining 0.2 and the 0.1 after c.
    node->runAction(Sequence::create(Note('a'), DelayTime::create(-1), Note('b'), DelayTime::create(0.3f),
                                     Note('c'), DelayTime::create(0.1f), Hide::create(), Note('d')));
    EXPECT_EQ(notes, "") << "nothing runs inside the call";
    Frame(0.1f);
    EXPECT_EQ(notes, "ab");
    Frame(1);
    EXPECT_EQ(notes, "abcd");
    EXPECT_FALSE(node->isVisible());
    EXPECT_EQ(node->getNumberOfRunningActions(), 0u);
}

TEST_F(Actions, StartInTheFrameAfterTheCall) {
    // b is started while the frame runs, so it waits for the next one; a was started before the
    // frame and runs in it.
    node->runAction(CallFunc::create([&] { node->runAction(Note('b')); }));
    node->runAction(Note('a'));
    Frame(0.1f);
    EXPECT_EQ(notes, "a");
    Frame(0.1f);
    EXPECT_EQ(notes, "ab");
}

// Some eases swing beyond both ends or come back several times.
TEST_F(Actions, EasesMoveWholeSequencesBackAndForth) {
    using Ease = std::function<ActionInterval*(ActionInterval*)>;
    const Ease eases[] = {
        [](auto* inner) { return EaseBackIn::create(inner); },
        [](auto* inner) { return EaseBackOut::create(inner); },
        [](auto* inner) { return EaseBackInOut::create(inner); },
        [](auto* inner) { return EaseBounceIn::create(inner); },
        [](auto* inner) { return EaseBounceOut::create(inner); },
        [](auto* inner) { return EaseElasticIn::create(inner); },
        [](auto* inner) { return EaseElasticOut::create(inner); },
        [](auto* inner) { return EaseSineInOut::create(inner); },
        [](auto* inner) { return EaseIn::create(EaseBackIn::create(inner), 3); },
    };
    for (size_t i = 0; i < std::size(eases); ++i) {
        SCOPED_TRACE(i);
        StartAfresh();
        notes.clear();
        float previous = 0, farthest = 0;
        // Lasts 3 seconds, 1 + 1 + the longer part of the Spawn, which makes 180 frames. d may
        // come only in the last, even if an ease goes past the end earlier and returns. The moves
        // lead to 100, 200 and 300.
        auto* moves = Sequence::create(
            Note('a'), MoveBy::create(1, Vec2{100, 0}), Note('b'), MoveTo::create(1, Vec2{200, 0}),
            Spawn::create(MoveBy::create(1, Vec2{100, 0}), ScaleTo::create(0.5f, 2), Note('c')), Note('d'));
        node->runAction(eases[i](moves));
        for (int frame = 0; frame < 179; ++frame) {
            Step();
            // A move undone or redone at once would show as a step of about 100, over the limit of
            // 60.
            farthest = std::max(farthest, std::abs(node->getPositionX() - previous));
            previous = node->getPositionX();
            EXPECT_EQ(notes.find('d'), std::string::npos);
        }
        Step();
        EXPECT_EQ(notes, "abcd");
        ExpectNear(node->getPosition(), {300, 0});
        EXPECT_FLOAT_EQ(node->getScale(), 2);
        EXPECT_LT(farthest, 60) << "it never jumps";
    }
}

TEST_F(Actions, RepeatingKeepsTime) {
    int rounds = 0;
    const auto round = [&] {
        return Sequence::create(DelayTime::create(0.1f), CallFunc::create([&] { ++rounds; }));
    };
    node->runAction(RepeatForever::create(round()));
    // 7 times 0.45 is 3.15 seconds, so 31 rounds of 0.1. What is left of a frame has to carry
    // over: with 4 whole rounds a frame and the rest lost, it would be 28.
    for (int i = 0; i < 7; ++i) Frame(0.45f);
    EXPECT_EQ(rounds, 31);

    StartAfresh();
    rounds = 0;
    node->runAction(Sequence::create(Repeat::create(round(), 3), Repeat::create(Note('x'), 2)));
    Frame(0.25f);
    EXPECT_EQ(rounds, 2);
    Frame(0.25f);
    EXPECT_EQ(rounds, 3);
    EXPECT_EQ(notes, "xx");

    // A round that takes no time never uses up the frame, so filling the frame with rounds would
    // not end.
    node->runAction(RepeatForever::create(Note('y')));
    Frame(1);
    EXPECT_EQ(notes, "xxy") << "what takes no time comes once a frame";
}

TEST_F(Actions, RepeatingEndsWhenItsOwnCallStopsIt) {
    // One second has room for ten rounds, but the stop from inside the first has to hold at once,
    // in the middle of the frame.
    node->runAction(RepeatForever::create(Sequence::create(DelayTime::create(0.1f), CallFunc::create([&] {
                                                               notes += 'x';
                                                               node->stopAllActions();
                                                           }))));
    Frame(1);
    Frame(1);
    EXPECT_EQ(notes, "x");
}

TEST_F(Actions, MayStartThemselvesAnew) {
    // Declared before it is filled, as the last call captures it by reference. It also keeps the
    // sequence alive when stopAllActions lets go of it from within. A round adds two letters, so
    // it starts over at 2 and stops at 4.
    RefPtr<Action> round;
    round = Sequence::create(Note('a'), DelayTime::create(0.1f), Note('b'), CallFunc::create([&] {
                                 node->stopAllActions();
                                 if (notes.size() < 4) node->runAction(round);
                             }));
    node->runAction(round);
    for (int i = 0; i < 5; ++i) Frame(0.1f);
    EXPECT_EQ(notes, "abab");

    auto* other = make<Node>();
    scene->addChild(other);
    const RefPtr<Action> move = MoveBy::create(1, Vec2{100, 0});
    // One action runs on two nodes at the same time, so neither run may keep its progress where
    // the other would change it.
    node->runAction(move);
    other->runAction(move);
    Frame(1);
    ExpectNear(node->getPosition(), {100, 0});
    ExpectNear(other->getPosition(), {100, 0});
}

TEST_F(Actions, OverlappingMovesAddUp) {
    node->runAction(MoveBy::create(1, Vec2{100, 0}));
    node->runAction(EaseBackIn::create(JumpBy::create(0.5f, {0, 50}, 20, 2)));
    Frame(0.5f);
    // A shift by hand in the middle of the move is kept, 1000 + 100: the moves add their change to
    // the present place instead of setting one worked out from the start.
    node->setPositionX(node->getPositionX() + 1000);
    Frame(0.5f);
    ExpectNear(node->getPosition(), {1100, 50});
}

TEST_F(Actions, EndWhereTheyShouldAndGoBack) {
    struct Case {
        const char* name;
        std::function<FiniteTimeAction*()> make;
        std::function<std::vector<float>(Node&)> read;
        std::vector<float> half, end;
    };
    const auto place = [](Node& n) { return std::vector<float>{n.getPositionX(), n.getPositionY()}; };
    const auto scale = [](Node& n) { return std::vector<float>{n.getScaleX(), n.getScaleY()}; };
    const auto turn = [](Node& n) { return std::vector<float>{n.getRotation3D().x, n.getRotation()}; };
    const auto skew = [](Node& n) { return std::vector<float>{n.getSkewX(), n.getSkewY()}; };
    const auto look = [](Node& n) { return std::vector<float>(1, n.getOpacity()); };
    const auto tint = [](Node& n) { return std::vector<float>(1, n.getColor().g); };
    // The third point is the end. Halfway, the first two weigh 3/8 each and the end 1/8: x is 37.5
    // + 37.5 = 75, y is 37.5 + 12.5 = 50.
    const BezierConfig curve{{100, 0}, {100, 100}, {0, 100}};
    const Case cases[] = {
        {"move",
         [] {
             return MoveBy::create(1, Vec2{10, 20});
         },
         place,
         {5, 10},
         {10, 20}},
        {"jump",
         [] {
             return JumpBy::create(1, {10, 0}, 8, 1);
         },
         place,
         {5, 8},
         {10, 0}},
        {"curve", [&] { return BezierBy::create(1, curve); }, place, {75, 50}, {0, 100}},
        {"scale", [] { return ScaleBy::create(1, 3, 0.5f); }, scale, {2, 0.75f}, {3, 0.5f}},
        {"rotate",
         [] {
             return RotateBy::create(1, Vec3{90, 0, -400});
         },
         turn,
         {45, -200},
         {90, -400}},
        {"skew", [] { return SkewBy::create(1, 10, 20); }, skew, {5, 10}, {10, 20}},
        {"fade", [] { return FadeOut::create(1); }, look, {128}, {0}},
        {"tint", [] { return TintBy::create(1, 0, -100, 0); }, tint, {205}, {155}},
        {"ease",
         [] {
             // 0.5 squared is 0.25, a quarter of 16. The way back has to pass 4 at half time too,
             // so it covers 12 in its first half.
             return EaseIn::create(MoveBy::create(1, Vec2{16, 0}), 2);
         },
         place,
         {4, 0},
         {16, 0}},
    };
    for (const Case& row : cases) {
        SCOPED_TRACE(row.name);
        StartAfresh();
        const std::vector<float> start = row.read(*node);
        const RefPtr<FiniteTimeAction> action = row.make();
        const auto run = [&](FiniteTimeAction* way, const std::vector<float>& half,
                             const std::vector<float>& end) {
            node->runAction(way);
            Frame(0.5f);
            EXPECT_THAT(row.read(*node), testing::Pointwise(testing::FloatNear(1e-3f), half));
            Frame(0.5f);
            EXPECT_THAT(row.read(*node), testing::Pointwise(testing::FloatNear(1e-3f), end));
        };
        // The clone runs, so the action that is reversed has not been started itself. The way back
        // begins where the clone ended.
        run(action->clone(), row.half, row.end);
        run(action->reverse(), row.half, start);
    }
}

TEST_F(Actions, RotateToGoesTheShortWay) {
    // A start outside one turn is first brought inside: 3620 counts as 20 and ends at 30. Then a
    // way of more than half a turn is changed by one full turn, and only one: from 0 to 270 ends
    // at -90, but 1054 from 10 is 1044 away, which becomes 684 and ends at 694.
    const struct {
        float from, to, end;
    } cases[] = {
        {0, 90, 90}, {0, 270, -90}, {270, 0, 360}, {10, 1054, 694}, {3600 + 20, 30, 30}, {-170, 170, -190},
    };
    for (const auto& [from, to, end] : cases) {
        node->setRotation(from);
        node->runAction(RotateTo::create(1, to));
        Frame(1);
        EXPECT_NEAR(node->getRotation(), end, 1e-3) << from << " to " << to;
    }
    node->setRotation3D({270, 0, 0});
    node->runAction(RotateTo::create(1, Vec3{0, 0, 0}));
    Frame(1);
    EXPECT_FLOAT_EQ(node->getRotation3D().x, 360);
}

TEST_F(Actions, ATurnAboutXBringsTheUpperEdgeNearerAndOneAboutYTheLeft) {
    // The matrix is stored by columns, so 2 and 6 hold the depth of the node's right and up
    // directions. The sine of 30 degrees is 0.5, and greater depth is nearer.
    constexpr int kDepthOfRight = 2, kDepthOfUp = 6;
    node->setRotation3D({30, 0, 0});
    EXPECT_NEAR(node->getNodeToParentTransform().m[kDepthOfUp], 0.5, 1e-3);
    node->setRotation3D({0, 30, 0});
    EXPECT_NEAR(node->getNodeToParentTransform().m[kDepthOfRight], -0.5, 1e-3);
}

TEST_F(Actions, EasesBeginAndEndTogether) {
    using namespace curves;
    // Values at a quarter and at half of the time, such as 0.25 * 0.25 = 0.0625 for quadIn. Curves
    // with a second parameter sit in lambdas without captures, which turn into plain function
    // pointers.
    const struct {
        const char* name;
        float (*curve)(float);
        float quarter, half;
    } cases[] = {
        {"sineIn", sineIn, 0.0761f, 0.2929f},
        {"sineOut", sineOut, 0.3827f, 0.7071f},
        {"quadIn", quadIn, 0.0625f, 0.25f},
        {"quadInOut", quadInOut, 0.125f, 0.5f},
        {"cubicOut", cubicOut, 0.5781f, 0.875f},
        {"quartIn", quartIn, 0.0039f, 0.0625f},
        {"quintOut", quintOut, 0.7627f, 0.9688f},
        {"exponentialIn", exponentialIn, 0.0055f, 0.0313f},
        {"exponentialInOut", exponentialInOut, 0.0156f, 0.5f},
        {"circleIn", circleIn, 0.0318f, 0.1340f},
        {"backIn", backIn, -0.0641f, -0.0877f},
        {"backInOut", backInOut, -0.0997f, 0.5f},
        {"bounceOut", bounceOut, 0.4727f, 0.7656f},
        {"bounceInOut", bounceInOut, 0.1172f, 0.5f},
        {"elasticOut", [](float t) { return elasticOut(t, 0.3f); }, 0.9116f, 1.0156f},
        {"rateInOut", [](float t) { return rateInOut(t, 3); }, 0.0625f, 0.5f},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.name);
        EXPECT_NEAR(row.curve(0), 0, 1e-3);
        EXPECT_NEAR(row.curve(0.25f), row.quarter, 1e-3);
        EXPECT_NEAR(row.curve(0.5f), row.half, 1e-3);
        EXPECT_NEAR(row.curve(1), 1, 1e-3);
    }
}

TEST_F(Actions, AreFoundAndStoppedByTag) {
    node->runAction(MoveBy::create(1, Vec2{100, 0}))->setTag(7);
    Action* second = node->runAction(MoveBy::create(1, Vec2{0, 100}));
    EXPECT_TRUE(node->getActionByTag(7));
    Frame(0.5f);
    // Stops the first move halfway, at 50, while the second goes on to 75. Tag 8 belongs to no
    // action and changes nothing.
    node->stopActionByTag(7);
    node->stopActionByTag(8);
    EXPECT_FALSE(node->getActionByTag(7));
    Frame(0.25f);
    node->stopAction(second);
    Frame(1);
    ExpectNear(node->getPosition(), {50, 75});
}

TEST_F(Actions, MissingOnesDoNothing) {
    node->runAction(nullptr);
    node->runAction(Sequence::create(static_cast<MoveBy*>(nullptr), Repeat::create(nullptr, 2), Note('a')));
    node->runAction(RepeatForever::create(nullptr));
    node->runAction(EaseSineIn::create(nullptr));
    Frame(0.1f);
    EXPECT_EQ(notes, "a");
}

TEST_F(Actions, BlinkingEndsAsItBegan) {
    // A blink of 0.5 seconds hides the node up to 0.25 and shows it after. At 1.0 that would mean
    // hidden, but the end restores what was there before, hence the last x.
    node->runAction(Blink::create(1, 2));
    std::string seen;
    for (int i = 0; i < 8; ++i) {
        Frame(0.125f);
        seen += node->isVisible() ? 'x' : '.';
    }
    EXPECT_EQ(seen, "..x...xx");
}
