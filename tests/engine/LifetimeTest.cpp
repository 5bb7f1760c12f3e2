// Nodes remove themselves, their ancestors and their siblings inside their own callbacks.
#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

using Callback = std::function<void()>;

// Counts its visits on stage and does as it's told at any point of its life.
class Actor : public Layer {
public:
    Actor() { ++s_alive; }
    ~Actor() override {
        removeAllChildren();  // a destructor may call anything
        --s_alive;
    }
    // The count changes before any callback runs, so it's balanced even if a callback takes the
    // node off the stage halfway. At rest it's 1 on stage and 0 elsewhere; a second entering or a
    // missed exit shows as another number.
    void onEnter() override {
        ++visits;
        Do(beforeEnter);
        Layer::onEnter();
        Do(afterEnter);
    }
    void onExit() override {
        --visits;
        Do(beforeExit);
        Layer::onExit();
        Do(afterExit);
    }
    void update(float) override { Do(onUpdate); }
    bool onTouchBegan(Touch*, Event*) override {
        Do(onTouch);
        return true;
    }
    void onKeyReleased(int, Event*) override { Do(onKey); }

    // Each runs once.
    Callback beforeEnter, afterEnter, beforeExit, afterExit, onUpdate, onTouch, onKey;
    int visits = 0;
    static inline int s_alive = 0;

private:
    // Empties the slot before the call, so a deed that leads back to the same point doesn't start
    // again. The function lives in the local copy while it runs, and the slot isn't touched
    // afterwards.
    static void Do(Callback& callback) {
        if (const Callback once = std::exchange(callback, nullptr)) once();
    }
};

// A stage with a family on it: grandmother, mother and three children. What happens to the middle one is up
// to the case.
struct Family {
    // These references keep all five alive after they are removed, so that their state can be
    // checked at the end. The middle one has a sister on either side, because a loop over the
    // children can stumble over a change before as well as behind its place.
    RefPtr<Actor> grandmother = make<Actor>(), mother = make<Actor>(), elder = make<Actor>(),
                  middle = make<Actor>(), younger = make<Actor>();
    std::vector<Actor*> All() const { return {grandmother, mother, elder, middle, younger}; }
};

// One half of a case: when something happens. The callback may run inside run() or in one of the
// steps after it.
struct Moment {
    const char* name;
    // Arranges that the callback runs, and makes it happen.
    std::function<void(Stage&, Family&, const Callback&)> run;
};

// The other half: what happens then, whichever moment it is.
struct Deed {
    const char* name;
    std::function<void(Stage&, Family&)> run;
};

// Adding the grandmother makes the whole family enter at once.
void PutOnStage(Stage& stage, Family& family) { stage.scene->addChild(family.grandmother); }

Moment AtEntering(const char* name, Callback Actor::*when) {
    return {name, [when](Stage& stage, Family& family, const Callback& deed) {
                // Must be set before the family goes on stage, since the entering happens inside
                // addChild().
                family.middle.get()->*when = deed;
                PutOnStage(stage, family);
            }};
}

Moment AtLeaving(const char* name, Callback Actor::*when) {
    return {name, [when](Stage& stage, Family& family, const Callback& deed) {
                PutOnStage(stage, family);
                // Set after the entering and before the removal. The middle one leaves as part of
                // her grandmother's exit, so a deed that removes the grandmother does it a second
                // time, in the midst of the first.
                family.middle.get()->*when = deed;
                stage.scene->removeChild(family.grandmother);
            }};
}

// The family is already running when the trigger is called. It may run the deed at once, as the
// event does, or leave it to the next steps, as the update does.
Moment OnStage(const char* name, std::function<void(Stage&, Actor&, const Callback&)> trigger) {
    return {name, [trigger](Stage& stage, Family& family, const Callback& deed) {
                PutOnStage(stage, family);
                trigger(stage, *family.middle, deed);
            }};
}

const Moment kMoments[] = {
    AtEntering("before the base enters", &Actor::beforeEnter),
    AtEntering("after the base has entered", &Actor::afterEnter),
    AtLeaving("before the base exits", &Actor::beforeExit),
    AtLeaving("after the base has exited", &Actor::afterExit),
    OnStage("in an update",
            [](Stage&, Actor& actor, const Callback& deed) {
                actor.onUpdate = deed;
                actor.scheduleUpdate();
            }),
    OnStage("in a timer",
            [](Stage&, Actor& actor, const Callback& deed) {
                actor.scheduleOnce([deed](float) { deed(); }, 0, "timer");
            }),
    OnStage("in an action",
            [](Stage&, Actor& actor, const Callback& deed) {
                // The action never ends by itself, so the deed always strikes while it's still in
                // progress. The pause keeps the sequence from starting over at once.
                actor.runAction(
                    RepeatForever::create(Sequence::create(CallFunc::create(deed), DelayTime::create(1))));
            }),
    OnStage("in an event",
            [](Stage&, Actor& actor, const Callback& deed) {
                EventDispatcher& events = *Node::getEventDispatcher();
                auto* listener = EventListenerCustom::create("deed", [deed](Event*) { deed(); });
                // Ties the listener to the node, so a deed that removes the node also takes away
                // the listener while the dispatcher is calling it.
                events.addEventListenerWithSceneGraphPriority(listener, &actor);
                events.dispatchCustomEvent("deed");
            }),
    OnStage("in a touch",
            [](Stage& stage, Actor& actor, const Callback& deed) {
                actor.onTouch = deed;
                actor.setTouchMode(TouchMode::OneByOne);
                actor.setTouchEnabled(true);
                stage.TapAt({100, 100});
            }),
    OnStage("at a key",
            [](Stage& stage, Actor& actor, const Callback& deed) {
                actor.onKey = deed;
                actor.setKeyboardEnabled(true);
                stage.PressBack();
            }),
};

// Every deed meets every moment, 10 * 8 = 80 cases. A new entry in either list is combined with
// the whole other one.
const Deed kDeeds[] = {
    {"removes itself", [](Stage&, Family& family) { family.middle->removeFromParent(); }},
    {"removes its elder sister", [](Stage&, Family& family) { family.elder->removeFromParent(); }},
    {"removes its younger sister", [](Stage&, Family& family) { family.younger->removeFromParent(); }},
    {"removes its mother", [](Stage&, Family& family) { family.mother->removeFromParent(); }},
    {"removes its grandmother", [](Stage&, Family& family) { family.grandmother->removeFromParent(); }},
    {"empties its mother", [](Stage&, Family& family) { family.mother->removeAllChildren(); }},
    {"moves to the stage",
     [](Stage& stage, Family& family) {
         // The family's reference keeps the node alive between these two calls.
         family.middle->removeFromParent();
         stage.scene->addChild(family.middle);
     }},
    {"gets another sister", [](Stage&, Family& family) { family.mother->addChild(make<Actor>()); }},
};

// A node counts as below itself. The walk ends with null at the top of a tree that is not on
// stage, which gives false.
bool IsBelow(const Node* node, const Node* root) {
    while (node && node != root) node = node->getParent();
    return node;
}

}  // namespace

using Lifetime = GameTest;

TEST_F(Lifetime, NodesMayRemoveAnyoneAtAnyTime) {
    for (const Moment& moment : kMoments) {
        for (const Deed& deed : kDeeds) {
            SCOPED_TRACE(std::string("a node ") + deed.name + " " + moment.name);
            {
                // The inner block ends the family's references before the living actors are
                // counted.
                Family family;
                for (Actor* child : {family.elder, family.middle, family.younger})
                    family.mother->addChild(child);
                family.grandmother->addChild(family.mother);
                bool done = false;
                moment.run(*this, family, [&] {
                    done = true;
                    deed.run(*this, family);
                });
                // Timers, updates and actions run the deed in these steps. The check for done
                // catches a moment that never came.
                Step(3);
                EXPECT_TRUE(done);
                for (const Actor* actor : family.All()) {
                    // Whatever was done, a node must run exactly if it hangs below the scene. The
                    // visits are compared with the same truth value, so they must be 1 or 0.
                    EXPECT_EQ(actor->isRunning(), IsBelow(actor, scene));
                    EXPECT_EQ(actor->visits, actor->isRunning());
                }
                scene->removeAllChildren();
            }
            // Gives the engine a step to drop what it may still hold. An actor left over after
            // that is a leak, and the trace names the case.
            Step();
            EXPECT_EQ(Actor::s_alive, 0);
        }
    }
}

// The observer doesn't keep the node alive. No step follows the end of the block, so it must turn
// empty together with the last reference.
TEST_F(Lifetime, ObserversSeeTheEndOfAnObject) {
    WeakRef<Node> observer;
    {
        const RefPtr<Node> owner = make<Node>();
        observer = owner.get();
        Step();
        EXPECT_TRUE(observer);
    }
    EXPECT_FALSE(observer);
}
