#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

using Frame = GameTest;

TEST_F(Frame, RunsActionsThenUpdatesThenTimersThenPostedFunctions) {
    std::string order;
    auto* node = Node::create();
    scene->addChild(node);
    Director::getInstance()->getScheduler()->performFunctionInMainThread([&] { order += "p"; });
    node->scheduleOnce([&](float) { order += "t"; }, 0, "timer");
    Director::getInstance()->getScheduler()->scheduleUpdate(node, [&](float) { order += "u"; });
    node->runAction(CallFunc::create([&] { order += "a"; }));
    Step();
    EXPECT_EQ(order, "autp");
}

TEST_F(Frame, StepsBehindRemoveSelfStillRunInThatFrame) {
    int calls = 0;
    auto* node = Node::create();
    scene->addChild(node);
    node->runAction(
        Sequence::create(DelayTime::create(1), RemoveSelf::create(), CallFunc::create([&] { ++calls; })));
    Step(59);
    EXPECT_EQ(calls, 0);
    Step();
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(scene->getChildrenCount(), 0u);
}
