// What happens in a frame, in which order, and how scenes follow each other.
#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

class Frame : public GameTest {
protected:
    // Notes its end.
    struct Mortal : Ref {
        explicit Mortal(std::string& order) : order(order) {}
        ~Mortal() override { order += " pool"; }
        std::string& order;
    };
    struct FrameHooks : Hooks {
        explicit FrameHooks(std::string& order) : order(order) {}
        void removeDeferredChildren() override { order += " removals"; }
        void purgeUnusedResources() override { order += " purge"; }
        std::optional<std::string> readImageFile(const std::string&) override { return std::nullopt; }
        std::string& order;
    };

    Director& director = *Director::getInstance();
    std::string order;
};

}  // namespace

TEST_F(Frame, HasAFixedOrder) {
    FrameHooks hooks(order);
    Hooks::install(&hooks);
    auto* node = make<Node>();
    scene->addChild(node);
    director.getScheduler()->performFunctionInMainThread([&] {
        order += " posted";
        make<Mortal>(order);
    });
    node->scheduleOnce([&](float) { order += " timer"; }, 0, "timer");
    director.getScheduler()->scheduleUpdate(node, [&](float) { order += " update"; });
    node->runAction(CallFunc::create([&] { order += "action"; }));
    Step();
    Hooks::install(nullptr);
    EXPECT_EQ(order, "action update timer posted removals pool purge");
}

TEST_F(Frame, StepsBehindRemoveSelfStillRunInThatFrame) {
    int calls = 0;
    auto* node = make<Node>();
    scene->addChild(node);
    node->runAction(
        Sequence::create(DelayTime::create(1), RemoveSelf::create(), CallFunc::create([&] { ++calls; })));
    Step(59);
    EXPECT_EQ(calls, 0);
    Step();
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(scene->getChildrenCount(), 0u);
}

TEST_F(Frame, TimeMayRunFasterOrStandStill) {
    float passed = 0;
    scene->schedule([&](float seconds) { passed += seconds; }, "timer");
    scene->runAction(MoveBy::create(100, Vec2{100, 0}));
    director.setTimeScale(2);
    director.step(0.5f);
    director.pause();
    bool posted = false, touched = false;
    director.getScheduler()->performFunctionInMainThread([&] { posted = true; });
    auto* listener = EventListenerTouchOneByOne::create();
    listener->onTouchBegan = [&](Touch*, Event*) { return touched = true; };
    Node::getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, scene);
    TapAt({5, 5});
    EXPECT_FLOAT_EQ(passed, 1);
    EXPECT_TRUE(posted);
    EXPECT_TRUE(touched);
    director.resume();
    director.step(0.5f);
    EXPECT_FLOAT_EQ(passed, 2);
    EXPECT_FLOAT_EQ(scene->getPositionX(), 2);
}

TEST_F(Frame, IsNormalAfterABlockingCall) {
    float longest = 0;
    scene->schedule([&](float seconds) { longest = std::max(longest, seconds); }, "timer");
    director.mainLoop();
    Clock::advance(30);
    director.mainLoop();
    EXPECT_LE(longest, 0.1f);
    longest = 0;
    Clock::advance(30);
    director.forgetElapsedTime();
    director.mainLoop();
    EXPECT_FLOAT_EQ(longest, 1 / 60.0f);
}

TEST_F(Frame, WhatIsTappedWhileEverythingStandsStillReachesNobody) {
    int taps = 0;
    auto* listener = EventListenerTouchOneByOne::create();
    listener->onTouchBegan = [&](Touch*, Event*) { return ++taps; };
    Node::getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, scene);
    const auto tap = [] {
        Window& window = *Director::getInstance()->getWindow();
        window.touchesBegin({0}, {{5, 5}});
        window.touchesEnd({0}, {{5, 5}});
    };
    scene->scheduleOnce([](float) { Clock::advance(1); }, 0, "connects");
    director.mainLoop();
    tap();
    EXPECT_EQ(taps, 0);
    Clock::advance(1);
    director.mainLoop();
    tap();
    EXPECT_EQ(taps, 1);
}

TEST_F(Frame, FastScreensMakeNoMoreFrames) {
    for (const int hertz : {60, 90, 120, 240}) {
        director.forgetElapsedTime();
        const unsigned before = director.getTotalFrames();
        for (int i = 0; i < hertz; ++i) {
            Clock::advance(1.0 / hertz);
            director.mainLoop();
        }
        EXPECT_NEAR(director.getTotalFrames() - before, 60, 1) << hertz;
    }
}

TEST_F(Frame, ScenesFollowEachOther) {
    struct Act : Scene {
        Act(std::string& order, char name) : order(order), name(name) {}
        ~Act() override { order += '~'; }
        void onEnter() override {
            Scene::onEnter();
            order += name;
        }
        void onExit() override {
            order += '/';
            EXPECT_EQ(Director::getInstance()->getRunningScene(), this);
            Scene::onExit();
        }
        std::string& order;
        char name;
    };
    director.replaceScene(make<Act>(order, 'a'));
    EXPECT_EQ(order, "") << "the next frame shows it";
    Step();
    director.getRunningScene()->scheduleOnce(
        [&](float) {
            director.replaceScene(make<Act>(order, 'x'));
            director.replaceScene(make<Act>(order, 'b'));
        },
        0, "timer");
    Step();
    EXPECT_EQ(order, "a~");
    Step();
    EXPECT_EQ(order, "a~/b~");
    EXPECT_FALSE(scene->isRunning());
    director.replaceScene(scene);
    Step();
}

TEST_F(Frame, TheApplicationHearsOfThePlatformFirst) {
    struct Program : Application {
        explicit Program(std::string& order) : order(order) {}
        bool applicationDidFinishLaunching() override { return true; }
        void applicationDidEnterBackground() override { order += "away"; }
        void applicationWillEnterForeground() override { order += " back"; }
        std::string& order;
    } program(order);
    auto* listener = Node::getEventDispatcher()->addCustomEventListener(kEventComeToBackground,
                                                                        [&](Event*) { order += " event"; });
    program.enterBackground();
    program.enterForeground();
    Node::getEventDispatcher()->removeEventListener(listener);
    EXPECT_EQ(order, "away event back");
}

TEST_F(Frame, TheWindowReallyTurns) {
    director.getWindow()->setDesignResolutionSize(1280, 720, ResolutionPolicy::FixedHeight);
    Application::setOrientation(Orientation::Portrait);
    EXPECT_EQ(Application::getOrientation(), Orientation::Portrait);
    EXPECT_EQ(director.getWindow()->getFrameSize(), Size(720, 1280));
    EXPECT_EQ(director.getWinSize(), Size(720, 1280));
    Application::setOrientation(Orientation::Landscape);
    EXPECT_EQ(director.getWinSize(), Size(1280, 720));
}
