// Who hears a finger and a key, and in what order.
#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

// Sends fingers, keys and named events through the window and the dispatcher and compares what was
// heard, in order, as one string. Listeners made by Listen append their letter when a touch begins
// and ends, and '-' when it moves; Heard hands the string over and empties it for the next check.
// A listener with a node is ordered by the node's place in the scene, one without by a fixed
// priority. Some tests swap in callbacks of their own or use layers that keep separate notes.
class Touches : public GameTest {
protected:
    // These listeners hang on no node that could take them along, and their callbacks hold this,
    // so they have to leave the dispatcher before the fixture goes.
    ~Touches() override {
        for (const auto& listener : fixed) events.removeEventListener(listener);
    }
    // A listener that notes its letter for each beginning, claims, and swallows if wanted.
    EventListenerTouchOneByOne* Listen(Node* node, char letter, bool claims = true, bool swallows = false) {
        auto* listener = EventListenerTouchOneByOne::create();
        listener->setSwallowTouches(swallows);
        listener->onTouchBegan = [this, letter, claims](Touch*, Event*) {
            heard += letter;
            return claims;
        };
        listener->onTouchMoved = [this](Touch*, Event*) { heard += '-'; };
        listener->onTouchEnded = [this, letter](Touch*, Event*) { heard += letter; };
        if (node) {
            events.addEventListenerWithSceneGraphPriority(listener, node);
        } else {
            // Kept for the destructor. Only '<' gets -1 and is heard before the nodes' listeners;
            // another letter gets 1 and is heard after them.
            fixed.emplace_back(listener);
            events.addEventListenerWithFixedPriority(listener, letter == '<' ? -1 : 1);
        }
        return listener;
    }
    Node* AddNode(Node* parent, int order = 0) {
        auto* node = make<Node>();
        parent->addChild(node, order);
        return node;
    }
    // The window takes pixels, whose y counts from the top, unlike that of points. One touch keeps
    // the same id from Began to Ended.
    void Finger(TouchPhase phase, int id = 0, const Vec2& pixel = {100, 100}) {
        Window& window = *Director::getInstance()->getWindow();
        if (phase == TouchPhase::Began) window.touchesBegin({id}, {pixel});
        if (phase == TouchPhase::Moved) window.touchesMove({id}, {pixel});
        if (phase == TouchPhase::Ended) window.touchesEnd({id}, {pixel});
    }
    std::string Heard() { return std::exchange(heard, {}); }

    EventDispatcher& events = *Node::getEventDispatcher();
    std::vector<RefPtr<EventListener>> fixed;  // not bound to a node
    std::string heard;
};

}  // namespace

TEST_F(Touches, ReachTheFrontFirst) {
    struct Built : Node {
        Built() { addPart(part); }
        // Initialised before the constructor's body runs, so addPart gets a finished node.
        const RefPtr<Node> part = make<Node>();
    };
    auto* a = make<Built>();
    scene->addChild(a);
    Node* b = AddNode(scene, -1);
    Node* c = AddNode(a);
    Node* d = AddNode(a, -1);
    Node* e = AddNode(scene);
    Node* f = AddNode(b);
    f->setGlobalZOrder(1);
    const std::pair<Node*, char> all[] = {{d, 'd'},       {e, 'e'}, {scene, 's'}, {a, 'a'},
                                          {a->part, 'p'}, {f, 'f'}, {c, 'c'},     {b, 'b'}};
    for (const auto& [node, letter] : all) Listen(node, letter, false);
    Listen(nullptr, '>', false);
    Listen(nullptr, '<', false);
    Finger(TouchPhase::Began);
    // From back to front lie b (-1), the scene, d (-1), a, its part, c, e, and f for its global
    // order of 1. Touches take this backwards, between the two fixed listeners.
    EXPECT_EQ(Heard(), "<fecpadsb>");
    Finger(TouchPhase::Ended);
    EXPECT_EQ(Heard(), "") << "nobody has claimed it";

    // Brings a with its whole subtree in front of e, which then hears just ahead of the scene.
    a->setLocalZOrder(5);
    e->setVisible(false);
    Finger(TouchPhase::Began);
    EXPECT_EQ(Heard(), "<fcpadesb>")
        << "the order is that of the moment, and a hidden node's own listener hears too";
}

TEST_F(Touches, AreClaimedAndSwallowedSeparately) {
    auto* front = Listen(AddNode(scene, 3), 'a', true, false);
    auto* middle = Listen(AddNode(scene, 2), 'b', true, true);
    Listen(AddNode(scene, 1), 'c');
    Finger(TouchPhase::Began);
    Finger(TouchPhase::Moved);
    Finger(TouchPhase::Ended);
    // b swallows the beginning, so c has no claim and is left out of the move and the end as well.
    EXPECT_EQ(Heard(), "ab--ab");

    middle->setSwallowTouches(false);
    Finger(TouchPhase::Began);
    front->setSwallowTouches(true);
    // All three have claimed this touch, but a swallows its end, so b and c don't hear it.
    Finger(TouchPhase::Ended);
    EXPECT_EQ(Heard(), "abca") << "swallowing may change meanwhile";

    front->onTouchBegan = [&](Touch*, Event*) { return false; };
    Finger(TouchPhase::Began);
    Finger(TouchPhase::Ended);
    EXPECT_EQ(Heard(), "bcbc") << "who claims nothing swallows nothing";
}

TEST_F(Touches, BelongToThoseWhoWereThereAtTheStart) {
    Node* node = AddNode(scene);
    auto* first = Listen(node, 'a');
    first->onTouchBegan = [&](Touch*, Event*) {
        // Joins while the beginning is being handed out, so 'b' has neither a beginning nor a
        // claim and stays silent at the end too.
        Listen(node, 'b');
        return true;
    };
    auto* all = EventListenerTouchAllAtOnce::create();
    all->onTouchesBegan = [&](const auto& touches, Event*) {
        heard += "all" + std::to_string(touches.size());
    };
    all->onTouchesEnded = all->onTouchesBegan;
    Finger(TouchPhase::Began);
    events.addEventListenerWithSceneGraphPriority(all, node);
    Finger(TouchPhase::Ended);
    EXPECT_EQ(Heard(), "a");

    first->onTouchBegan = [&](Touch*, Event*) { return true; };
    Finger(TouchPhase::Began, 1);
    Finger(TouchPhase::Began, 2);
    EXPECT_EQ(Heard(), "ball1ball1") << "one at a time comes first";
    // Without cleanup the listeners stay with the node: finger 1 ends unheard, but finger 2, which
    // ends after the node is back, reaches all three.
    node->removeFromParentAndCleanup(false);
    Finger(TouchPhase::Ended, 1);
    scene->addChild(node);
    Finger(TouchPhase::Ended, 2);
    EXPECT_EQ(Heard(), "aball1") << "nobody hears off stage";
}

TEST_F(Touches, OfTwoFingersReachALayerTogether) {
    struct Pad : Layer {
        void onTouchesMoved(const std::vector<Touch*>& touches, Event*) override {
            for (const Touch* touch : touches) moved += touch->getDelta();
        }
        Vec2 moved;
    };
    auto* pad = make<Pad>();
    scene->addChild(pad);
    pad->setTouchEnabled(true);
    Window& window = *Director::getInstance()->getWindow();
    window.touchesBegin({1, 2}, {{100, 100}, {200, 100}});
    // The deltas are (10, 0) and (0, 10), since a smaller pixel y is higher up. Finger 3 never
    // began and adds nothing.
    window.touchesMove({1, 2, 3}, {{110, 100}, {200, 90}, {5, 5}});
    EXPECT_EQ(pad->moved, Vec2(10, 10));
    pad->setTouchEnabled(false);
    window.touchesMove({1}, {{150, 100}});
    EXPECT_EQ(pad->moved, Vec2(10, 10));
}

TEST_F(Touches, SwitchesOfLayersAreRecordedWhenAsked) {
    struct Records : TouchRecords {
        void* nodeEntered(Node* node) override { return Note("enter", node), this; }
        void nodeExits(Node* node) override { Note(node->isRunning() ? "exit" : "late", node); }
        void touchSwitched(Node* node, bool on) override { Note(on ? "on" : "off", node); }
        void keysSwitched(Node* node, bool on) override { Note(on ? "keys" : "nokeys", node); }
        void Note(const std::string& what, Node* node) { notes += what + node->getName() + " "; }
        std::string notes;
    } records;
    TouchRecords::install(&records);
    auto* outer = make<Layer>();
    auto* inner = make<Layer>();
    outer->setName("A");
    inner->setName("B");
    AddNode(outer);
    outer->addChild(inner);
    scene->addChild(outer);
    outer->setTouchEnabled(true);
    outer->setTouchEnabled(true);
    outer->setTouchEnabled(false, false, false);
    outer->setTouchEnabled(true, true);
    outer->setKeypadEnabled(true);
    outer->setKeyboardEnabled(true);
    scene->removeAllChildren();
    // The recorder is a local of this test, so it has to be taken out before the test ends.
    TouchRecords::install(nullptr);
    // Children enter before their parent but leave after it. Switching on what is on already is
    // noted again, the call with two further false arguments isn't, and the plain node leaves no
    // note.
    EXPECT_EQ(records.notes, "enterB enterA onA onA onA keysA exitA exitB ");
}

TEST_F(Touches, KeysReachEveryone) {
    for (const char letter : {'a', 'b'}) {
        auto* listener = EventListenerKeyboard::create();
        listener->onKeyReleased = [this, letter](int code, Event*) {
            heard += letter + std::to_string(code);
        };
        events.addEventListenerWithSceneGraphPriority(listener, AddNode(scene));
    }
    PressBack();
    EXPECT_EQ(Heard(), "b6a6");
}

TEST_F(Touches, FindTheirPlaceInAnyWindow) {
    // Each row is checked in both directions. "bars left and right" keeps scale 1 and leaves (1600
    // - 1280) / 2 = 160 at each side; "cut above and below" loses (720 - 600) / 2 = 60 at the
    // bottom; "wider" has scale 360 / 720 = 0.5, so 1440 pixels are 2880 points.
    const struct {
        const char* name;
        Size frame, design;
        ResolutionPolicy policy;
        Vec2 pixel, point;
    } cases[] = {
        {"same", {1280, 720}, {1280, 720}, ResolutionPolicy::ShowAll, {0, 720}, {0, 0}},
        {"stretched", {640, 720}, {1280, 720}, ResolutionPolicy::ExactFit, {320, 180}, {640, 540}},
        {"bars left and right", {1600, 720}, {1280, 720}, ResolutionPolicy::ShowAll, {160, 720}, {0, 0}},
        {"cut above and below", {1280, 600}, {1280, 720}, ResolutionPolicy::NoBorder, {0, 600}, {0, 60}},
        {"wider", {1440, 360}, {1280, 720}, ResolutionPolicy::FixedHeight, {1440, 0}, {2880, 720}},
        {"higher", {640, 720}, {1280, 720}, ResolutionPolicy::FixedWidth, {640, 0}, {1280, 1440}},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.name);
        auto* window = Window::create("other", row.frame);
        window->setDesignResolutionSize(row.design.width, row.design.height, row.policy);
        EXPECT_EQ(window->pixelToPoint(row.pixel), row.point);
        EXPECT_EQ(window->pointToPixel(row.point), row.pixel);
    }
}

TEST_F(Touches, NamedEventsCarryAPayload) {
    int payload = 3;
    auto* listener = events.addCustomEventListener("news", [&](Event* event) {
        heard += event->getEventName() + std::to_string(*static_cast<int*>(event->getUserData()));
        events.addCustomEventListener("news", [&](Event*) { heard += '!'; });
    });
    events.dispatchCustomEvent("news", &payload);
    events.dispatchCustomEvent("other", &payload);
    EXPECT_EQ(Heard(), "news3") << "who comes within a call waits for the next";
    events.removeEventListener(listener);
    events.dispatchCustomEvent("news", &payload);
    EXPECT_EQ(Heard(), "!");
    events.removeCustomEventListeners("news");
    events.dispatchCustomEvent("news", &payload);
    EXPECT_EQ(Heard(), "");
}

TEST_F(Touches, ObserversAreRegisteredOnce) {
    NotificationCenter& center = *NotificationCenter::getInstance();
    RefPtr<Node> observer = make<Node>();
    for (int i = 0; i < 2; ++i) {
        // A second registration with the same observer and name brings no second call, hence one
        // 'x'. The callback also removes "other" before that is posted, hence no 'y'.
        center.addObserver(observer, "news", [&](Ref*) {
            heard += 'x';
            center.removeObserver(observer, "other");
        });
    }
    center.addObserver(observer, "other", [&](Ref*) { heard += 'y'; });
    center.postNotification("news");
    center.postNotification("other");
    EXPECT_EQ(Heard(), "x");
    // A registration ends with its observer: after this and a step, the callback no longer runs.
    observer = nullptr;
    Step();
    center.postNotification("news");
    EXPECT_EQ(Heard(), "");
}

TEST_F(Touches, ATakenTouchIsCancelledOnceForThoseBehind) {
    Listen(AddNode(scene), 'a')->onTouchCancelled = [this](Touch*, Event*) { heard += 'x'; };
    // The later sibling is in front, so the order is c, b, a. On the first move c notes '-', b
    // takes the touch and a gets 'x'; on the second a is out already, and the end reaches only c
    // and b.
    Listen(AddNode(scene), 'b')->onTouchMoved = [](Touch*, Event* event) { event->takeTouch(); };
    Listen(AddNode(scene), 'c');
    for (const TouchPhase phase :
         {TouchPhase::Began, TouchPhase::Moved, TouchPhase::Moved, TouchPhase::Ended})
        Finger(phase);
    EXPECT_EQ(heard, "cba-x-cb");
}

TEST_F(Touches, ALayerThatIsSwitchedOffInMidTouchHearsItCancelledOnce) {
    struct Listening : Layer {
        explicit Listening(TouchMode mode) {
            setTouchMode(mode);
            setTouchEnabled(true);
        }
        bool onTouchBegan(Touch*, Event*) override { return Note('b'); }
        void onTouchEnded(Touch*, Event*) override { Note('e'); }
        void onTouchCancelled(Touch*, Event*) override { Note('x'); }
        void onTouchesBegan(const std::vector<Touch*>&, Event*) override { Note('b'); }
        void onTouchesEnded(const std::vector<Touch*>&, Event*) override { Note('e'); }
        void onTouchesCancelled(const std::vector<Touch*>&, Event*) override { Note('x'); }
        // The result claims the touch when onTouchBegan passes it on. For 'b' and 'e' the layer is
        // switched off from within its own callback.
        bool Note(char what) {
            heard += what;
            if (what == switchesOffAt) setTouchEnabled(false);
            return true;
        }
        std::string heard;
        char switchesOffAt = 0;
    };
    const struct {
        char switchesOffAt;  // by itself; '-' is somebody else between beginning and end, '<' it leaves first
        const char* heard;
    } cases[] = {{0, "be"}, {'-', "bx"}, {'b', "bx"}, {'e', "be"}, {'<', "b"}};
    // Switched off before the end, a layer hears 'x' in place of 'e'. Within the end itself the
    // touch is already over, and a layer that has left the scene first hears nothing more.
    for (const TouchMode mode : {TouchMode::OneByOne, TouchMode::AllAtOnce}) {
        for (const auto& each : cases) {
            // Held here so that the layer outlives its removal and its notes can still be read.
            const RefPtr<Listening> layer = make<Listening>(mode);
            layer->switchesOffAt = each.switchesOffAt;
            scene->addChild(layer);
            Finger(TouchPhase::Began);
            if (each.switchesOffAt == '<') layer->removeFromParentAndCleanup(false);
            if (each.switchesOffAt == '-' || each.switchesOffAt == '<') layer->setTouchEnabled(false);
            Finger(TouchPhase::Ended);
            EXPECT_EQ(layer->heard, each.heard) << each.switchesOffAt;
            layer->removeFromParent();
        }
    }
}

TEST_F(Touches, ACoveredSceneRunsButHearsNothingUntilTheOneAboveGoes) {
    Director& director = *Director::getInstance();
    const RefPtr<Scene> first = Scene::create(), second = Scene::create();
    Listen(AddNode(scene), 'a');
    Listen(AddNode(second), 'b');
    director.pushScene(first);
    Step();
    // Replaces only first, which lies on top; scene stays below it, running but deaf.
    director.replaceScene(second);
    Step();
    EXPECT_TRUE(scene->isRunning() && !first->isRunning());
    TapAt({100, 100});
    // There is one scene to pop, so the second call has to leave the last scene in place, which
    // then hears the tap.
    for (int pops = 0; pops < 2; ++pops) director.popScene();
    Step();
    TapAt({100, 100});
    EXPECT_EQ(heard, "bbaa");
    EXPECT_FALSE(second->isRunning());

    director.pushScene(first);
    Step();
    // Clears the whole stack, not just its top.
    director.runWithScene(second);
    Step();
    EXPECT_FALSE(scene->isRunning() || first->isRunning() || director.getSceneBelow());
}
