#include <gmock/gmock.h>

#include "framework/ModalMask.h"
#include "framework/PZGameLayer.h"
#include "framework/PZGameScene.h"
#include "framework/PZRemoveChildManage.h"
#include "framework/Windows.h"
#include "tests/kit/GameTest.h"

namespace {

// Hears every touch that nobody in front of it takes.
class Ear : public Layer {
public:
    Ear() {
        setTouchMode(TouchMode::OneByOne);
        setTouchEnabled(true);
    }
    bool onTouchBegan(Touch*, Event*) override {
        ++touches;
        return false;
    }
    int touches = 0;
};

class ModalTouch : public GameTest {
protected:
    Ear* AddEar(Node* parent) {
        auto* ear = make<Ear>();
        parent->addChild(ear);
        return ear;
    }
    RefPtr<PZGameLayer> ShowModal() {
        RefPtr<PZGameLayer> screen = PZGameLayer::create();
        screen->SetNeedDiableOtherTouch(true);
        scene->addChild(screen);
        return screen;
    }
    bool Hears(Ear* ear) {
        const int before = ear->touches;
        TapAt({100, 100});
        return ear->touches > before;
    }
};

TEST_F(ModalTouch, OnlyTheModalScreenHearsTouches) {
    Ear* below = AddEar(scene);
    const auto modal = ShowModal();
    Ear* own = AddEar(modal);
    EXPECT_FALSE(Hears(below));
    EXPECT_TRUE(Hears(own));
    modal->removeFromParent();
    EXPECT_TRUE(Hears(below));
}

TEST_F(ModalTouch, TheLastOfSeveralModalScreensGivesTouchBack) {
    for (const bool lowerLeavesFirst : {true, false}) {
        SCOPED_TRACE(lowerLeavesFirst);
        Ear* below = AddEar(scene);
        const auto lower = ShowModal();
        Ear* between = AddEar(scene);
        const auto upper = ShowModal();
        (lowerLeavesFirst ? lower : upper)->removeFromParent();
        EXPECT_FALSE(Hears(below));
        EXPECT_EQ(Hears(between), !lowerLeavesFirst);
        (lowerLeavesFirst ? upper : lower)->removeFromParent();
        EXPECT_TRUE(Hears(below));
        EXPECT_TRUE(Hears(between));
        scene->removeAllChildren();
    }
}

TEST_F(ModalTouch, PartsOfAScreenThatComeWithTheModalOneStayAwake) {
    auto* screen = Node::create();
    Ear* part = AddEar(screen);
    auto* panel = PZGameLayer::create();
    panel->SetNeedDiableOtherTouch(true);
    screen->addChild(panel);
    scene->addChild(screen);
    EXPECT_TRUE(Hears(part));
    const auto modal = ShowModal();
    EXPECT_FALSE(Hears(part));
    modal->removeFromParent();
    EXPECT_TRUE(Hears(part));
}

TEST_F(ModalTouch, WhatTheApplicationSwitchesMeanwhileStays) {
    Ear* silenced = AddEar(scene);
    Ear* woken = AddEar(scene);
    woken->setTouchEnabled(false);
    const auto modal = ShowModal();
    silenced->setTouchEnabled(false);
    woken->setTouchEnabled(true);
    modal->removeFromParent();
    EXPECT_FALSE(Hears(silenced));
    EXPECT_TRUE(Hears(woken));
}

TEST_F(ModalTouch, WhoeverLeavesMeanwhileHearsTouchesElsewhere) {
    const RefPtr<Ear> ear = AddEar(scene);
    const auto modal = ShowModal();
    ear->removeFromParent();
    modal->removeFromParent();
    scene->addChild(ear);
    EXPECT_TRUE(Hears(ear));
}

TEST_F(ModalTouch, AMaskTakesWhatTheWindowDoesNotWant) {
    Ear* below = AddEar(scene);
    auto* window = Node::create();
    window->setPosition(640, 360);
    scene->addChild(window);
    int taps = 0;
    AddModalMask(window, 200, [&] {
        ++taps;
        window->removeFromParent();
    });
    EXPECT_FALSE(Hears(below));
    EXPECT_EQ(taps, 1);
    EXPECT_TRUE(Hears(below));
}

TEST_F(ModalTouch, WindowsOpenByName) {
    Windows::Add("gift", [](const WindowRequest& request) -> Node* {
        if (request.kind != 2) return nullptr;
        auto* window = Node::create();
        window->setName(request.text);
        return window;
    });
    EXPECT_EQ(Windows::Open("gift"), nullptr);
    EXPECT_EQ(Windows::Open("gift", {.kind = 2, .text = "for you"})->getName(), "for you");
    EXPECT_EQ(Windows::Open("cinema"), nullptr);
    EXPECT_TRUE(HasLogged("cinema"));
}

// --- removals at the end of the frame

TEST_F(ModalTouch, DeferredRemovalsWaitForTheEndOfTheFrame) {
    auto& removals = *PZRemoveChildManage::sharedRemoveChildManage();
    auto* parent = Node::create();
    scene->addChild(parent);
    const WeakRef<Ear> gone = AddEar(parent), moved = AddEar(parent);
    removals.RemoveChild(gone.get(), parent);
    removals.RemoveChild(moved.get(), parent);
    EXPECT_TRUE(gone->isRunning());
    const RefPtr<Node> kept = moved.get();
    moved->removeFromParent();
    scene->addChild(moved.get());
    Step();
    EXPECT_FALSE(gone);
    EXPECT_TRUE(moved->isRunning());
}

TEST_F(ModalTouch, ARemovalMayAskForTheNext) {
    class Leaver : public Node {
    public:
        void onExit() override {
            Node::onExit();
            if (onLeave) onLeave();
        }
        std::function<void()> onLeave;
    };
    auto& removals = *PZRemoveChildManage::sharedRemoveChildManage();
    auto* first = make<Leaver>();
    const WeakRef<Ear> second = AddEar(scene);
    scene->addChild(first);
    first->onLeave = [&] { removals.RemoveChild(second.get()); };
    removals.RemoveChild(first);
    Step();
    EXPECT_TRUE(second);
    Step();
    EXPECT_FALSE(second);
}

}  // namespace
