/*
 * Plays skeletal animations on a small arm described in JSON and checks its poses, events, skins,
 * attached nodes and the refusal of damaged data. The fixture writes the JSON and an atlas, builds
 * the node from them and puts it on the scene. Tests set animations on tracks, pass time by
 * calling update or by stepping the stage, then read bone and slot states or the text that the
 * listeners have gathered. That text is shared by the listeners, so it also shows the order of
 * their calls.
 */
#include <fstream>

#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

// An arm that swings from its shoulder, with a hand that holds something.
constexpr const char* kArm = R"({
  "bones": [
    {"name": "shoulder", "at": [100, 50], "scale": [0.5, 0.5]},
    {"name": "hand", "parent": "shoulder", "at": [80, 0], "scale": [2, 4], "length": 10}
  ],
  "slots": [
    {"name": "sleeve", "attachment": "sleeve"},
    {"name": "thing", "bone": "hand", "attachment": "cup", "color": "ff800040", "blend": "additive"}
  ],
  "skins": {"sunday": {"thing": {"cup": {"region": "gold", "at": [0, 5]}, "flower": {"size": [8, 8]}}}},
  "animations": [
    {"name": "raise", "duration": 1,
     "bones": {"shoulder": {"rotation": [[0, 0], [1, 90]]}},
     "events": [[0.75, "high"], [0.25, "low"], [1, "top"]]},
    {"name": "wave", "bones": {"hand": {"at": [[0, 80, 0], [0.5, 80, 20], [0.5, 0, 0]], "rotation": [[0, 30]]}}},
    {"name": "drop", "duration": 0.5, "slots": {"thing": {"attachment": [[0.25, ""]], "color": [[0, "000000ff"]]}},
     "order": [[0.25, "sleeve"]]}
  ]
})";

// The scene owns the arm after the constructor, which must write both files before it creates the
// node from them.
class SkeletonTest : public GameTest {
protected:
    SkeletonTest() {
        shipped.Write("arm.json", kArm);
        shipped.Write("arm.atlas",
                      "arm.png\n0 0 40 10 sleeve\n40 0 10 10 cup\n0 10 6 6 gold\n6 10 4 4 flower\n");
        arm = SkeletonAnimation::createWithJsonFile("arm.json", "arm.atlas");
        scene->addChild(arm);
    }
    // Writes each kind of call in its own form: "<raise " for a start, "raise> " for an end, "done
    // " for a completed run, and the bare name for an event.
    void ListenToAll() {
        arm->setStartListener([this](TrackEntry* entry) { heard += "<" + entry->animation->name + " "; });
        arm->setEndListener([this](TrackEntry* entry) { heard += entry->animation->name + "> "; });
        arm->setCompleteListener([this](TrackEntry*) { heard += "done "; });
        arm->setEventListener([this](TrackEntry*, const std::string& event) { heard += event + " "; });
    }
    // Hands over the text and empties it, so that each check sees only what came since the last
    // one.
    std::string TakeHeard() { return std::exchange(heard, {}); }
    // Place of the hand in the arm's own space. In the setup pose it is 80 along a shoulder scaled
    // by 0.5, which gives (100 + 40, 50) = (140, 50).
    Vec2 Hand() const {
        SkeletonAnimation::SlotState state;
        EXPECT_TRUE(arm->getBoneState("hand", state));
        return state.position;
    }

    SkeletonAnimation* arm;
    std::string heard;
};

void ExpectNear(const Vec2& actual, const Vec2& wanted) {
    EXPECT_NEAR(actual.x, wanted.x, 0.01f);
    EXPECT_NEAR(actual.y, wanted.y, 0.01f);
}

}  // namespace

TEST_F(SkeletonTest, FileOrderAndNamesAreKept) {
    const SkeletonData& data = *arm->getSkeletonData();
    ASSERT_EQ(data.animations.size(), 3u);
    EXPECT_EQ(data.animations[1].name, "wave");
    // The animation has no duration of its own in the data; it takes the time of its last key,
    // 0.5.
    EXPECT_FLOAT_EQ(data.animations[1].duration, 0.5f);
    EXPECT_EQ(arm->findAnimation("sleep"), nullptr);
    arm->setAnimation(0, "raise", false);
    // An unknown name gives null and leaves what is playing alone.
    EXPECT_EQ(arm->setAnimation(0, "sleep", true), nullptr);
    EXPECT_EQ(arm->getCurrent()->animation->name, "raise");
}

TEST_F(SkeletonTest, TellsWhatALongStepPasses) {
    ListenToAll();
    arm->setAnimation(0, "raise", true);
    arm->update(0);
    EXPECT_EQ(TakeHeard(), "<raise ");
    arm->update(0.5f);
    EXPECT_EQ(TakeHeard(), "low ");
    // Goes from 0.5 to 1.5 across the loop's end: high at 0.75, top at 1, then low at 1.25. Events
    // come in order of time, although the data lists high before low.
    arm->update(1);
    EXPECT_EQ(TakeHeard(), "high top done low ");
    arm->addAnimation(0, "wave", false);
    arm->addAnimation(0, "drop", false, 0.25f);
    // Raise ends its loop at 2 and wave follows. The step reaches 2.25, and 0.25 after the start
    // of wave it is drop's turn, before wave could complete.
    arm->update(0.75f);
    EXPECT_EQ(TakeHeard(), "high top done raise> <wave wave> <drop ");
    // At double speed a quarter of a second covers the whole 0.5 of drop. The five seconds after
    // that add nothing, since a run that doesn't loop completes once.
    arm->setTimeScale(2);
    arm->update(0.25f);
    arm->update(5);
    EXPECT_EQ(TakeHeard(), "done ");
    arm->clearTracks();
    arm->update(0);
    EXPECT_EQ(TakeHeard(), "drop> ");
}

TEST_F(SkeletonTest, OddTimesDoNoHarm) {
    ListenToAll();
    TrackEntry* entry = arm->setAnimation(0, "raise", true);
    entry->timeScale = 0;
    arm->update(10);
    EXPECT_EQ(TakeHeard(), "<raise ");
    entry->timeScale = 1;
    arm->setTimeScale(0);
    // One divided by a scale of 0 is infinite, and infinity times 0 is not a number. Such a step
    // must pass no event.
    arm->update(1 / arm->getTimeScale());
    arm->setTimeScale(1);
    arm->update(-1);
    EXPECT_EQ(TakeHeard(), "");
    // An infinite step would take a looping animation through endless rounds. Each round tells 18
    // characters, so the bound allows fewer than 167 of them.
    arm->update(1 / (arm->getTimeScale() - 1));
    EXPECT_LT(TakeHeard().size(), 3000u);
}

TEST_F(SkeletonTest, TracksMoveTheBonesTogether) {
    ExpectNear(Hand(), {140, 50});
    arm->setAnimation(0, "raise", false);
    arm->setAnimation(1, "wave", false);
    arm->update(0.25f);
    // Raise has turned the shoulder by a quarter of 90 degrees, and wave has brought the hand
    // halfway to (80, 20), which is (80, 10), or (40, 5) after the shoulder's scale.
    ExpectNear(Hand(), Vec2{100, 50} + Vec2{40, 5}.rotated(toRadians(22.5f)));
    arm->update(5);  // both have ended and hold their last pose
    // Wave has two keys at 0.5 and the later one holds, which puts the hand on the shoulder.
    ExpectNear(Hand(), {100, 50});
    // Clearing a track doesn't reset the bones it has moved; that takes setToSetupPose. The next
    // update then applies only raise, whose 90 degrees put the hand 40 above the shoulder.
    arm->clearTrack(1);
    arm->update(0);
    ExpectNear(Hand(), {100, 50});
    arm->setToSetupPose();
    ExpectNear(Hand(), {140, 50});
    arm->update(0);
    ExpectNear(Hand(), {100, 90});

    // Drop has no keys for bones, so over the one second of the mix the shoulder turns back to its
    // setup angle: 90 degrees at first, 45 halfway, 0 at the end.
    arm->setMix("raise", "drop", 1);
    arm->setAnimation(0, "drop", false);
    arm->update(0);
    ExpectNear(Hand(), {100, 90});
    arm->update(0.5f);
    ExpectNear(Hand(), Vec2{100, 50} + Vec2{40, 0}.rotated(toRadians(45)));
    arm->update(0.5f);
    ExpectNear(Hand(), {140, 50});
}

TEST_F(SkeletonTest, ListenersMayReplaceThemselvesAndWhatPlays) {
    // The listener replaces itself, restarts the track and updates the arm, all from within an
    // update. The outer step still tells its remaining high, to the new listener, and only then
    // comes low from the restarted run. The event's name is copied into the new listener because
    // it is used after this call has returned.
    arm->setEventListener([this](TrackEntry*, const std::string& event) {
        heard += event + " ";
        arm->setEventListener(
            [this, event](TrackEntry*, const std::string& next) { heard += event + "-" + next + " "; });
        arm->setAnimation(0, "raise", false);
        arm->update(0.3f);
    });
    TrackEntry* entry = arm->setAnimation(0, "raise", false);
    arm->setTrackCompleteListener(entry, [this](TrackEntry*) { heard += "first "; });
    arm->update(0.8f);
    EXPECT_EQ(TakeHeard(), "low low-high low-low ");
    arm->setTrackCompleteListener(entry, [](TrackEntry*) { FAIL() << "that run is over"; });
    // The new run goes from 0.3 to 1.3 and passes high and top. Its completion must not reach the
    // listener set on the replaced entry.
    arm->update(1);
    EXPECT_EQ(TakeHeard(), "low-high low-top ");
}

// As a screen does that closes with its animation, and has the listener's data.
TEST_F(SkeletonTest, NothingIsToldOnceAListenerHasTakenTheNodeAway) {
    auto* screen = make<Layer>();
    scene->addChild(screen);
    // Keeps the arm alive while it changes parents, and also after the screen has gone, so that a
    // further call would still be possible and would show.
    const RefPtr<SkeletonAnimation> moved(arm);
    arm->removeFromParent();
    screen->addChild(arm);
    auto told = std::make_unique<std::string>();
    arm->setEventListener([&, data = told.get()](TrackEntry*, const std::string& event) {
        *data += event;
        // Copied before the reset, which frees the string that data points to. The looping
        // animation has more events within the two seconds, and another call would use that freed
        // string.
        heard = *data;
        screen->removeFromParent();
        told.reset();
    });
    arm->setAnimation(0, "raise", true);
    StepSeconds(2);
    EXPECT_EQ(heard, "low");
}

TEST_F(SkeletonTest, NodesFollowTheirSlots) {
    auto *all = Sprite::create(), *placeOnly = Sprite::create();
    EXPECT_FALSE(arm->attachNode("pocket", all));
    ASSERT_TRUE(arm->attachNode("thing", all));
    // With all five switches off the node keeps its own opacity, blending and rotation, but still
    // follows the slot's position.
    ASSERT_TRUE(arm->attachNode("thing", placeOnly, {false, false, false, false, false}));
    EXPECT_EQ(all->getPosition(), Vec2(140, 50));
    // The scales multiply along the bones: 0.5 times (2, 4) is (1, 2).
    EXPECT_EQ(Vec2(all->getScaleX(), all->getScaleY()), Vec2(1, 2));
    EXPECT_EQ(all->getColor(), (Color3B{255, 128, 0}));
    EXPECT_EQ(all->getOpacity(), 0x40);
    EXPECT_EQ(all->getBlendFunc(), (BlendFunc{1, 1}));
    EXPECT_EQ(placeOnly->getOpacity(), 255);
    EXPECT_EQ(placeOnly->getBlendFunc(), BlendFunc::ALPHA_PREMULTIPLIED);

    arm->setPosition(1000, 0);
    Vec2 atEvent;
    // Reads the node's place from inside the event, so the nodes must have been moved to the new
    // pose before the listeners are told.
    arm->setEventListener([&](TrackEntry*, const std::string&) { atEvent = all->convertToWorldSpaceAR({}); });
    arm->setAnimation(0, "raise", false);
    arm->setAnimation(1, "wave", false);
    arm->update(1);
    ExpectNear(atEvent, {1100, 50});
    EXPECT_FLOAT_EQ(all->getRotation(), -30);
    EXPECT_EQ(placeOnly->getRotation(), 0);
    // One node leaves by itself while still attached, the other is detached. The arm must cope
    // with the first, and the second stays where it was when the pose changes.
    all->removeFromParent();
    arm->detachNodes();
    arm->setToSetupPose();
    ExpectNear(placeOnly->getPosition(), {100, 50});
}

TEST_F(SkeletonTest, SkinsAndAnimationsChangeThePictures) {
    const auto thing = [this] {
        SkeletonAnimation::SlotState state;
        arm->getSlotState("thing", state);
        return state;
    };
    arm->setAttachment("sleeve", "");
    // With the sleeve gone only the cup counts: 10 by 10, scaled by (1, 2) and centred on (140,
    // 50).
    EXPECT_EQ(arm->getBoundingBox(), Rect(135, 40, 10, 20));
    EXPECT_FALSE(arm->setSkin("monday"));
    EXPECT_TRUE(arm->setSkin("sunday"));
    EXPECT_FALSE(arm->setSkin("monday"));
    // The skin swaps the cup for gold, 6 by 6 and moved by 5, which the scale makes 10: 6 by 12
    // around (140, 60).
    EXPECT_EQ(arm->getBoundingBox(), Rect(137, 54, 6, 12));
    EXPECT_FALSE(arm->setAttachment("thing", "hat"));
    EXPECT_FALSE(arm->setAttachment("pocket", "cup"));
    EXPECT_TRUE(arm->setAttachment("thing", "flower"));
    // The flower exists only in the skin, and its own size of 8 by 8 replaces the 4 by 4 of the
    // atlas.
    EXPECT_EQ(arm->getBoundingBox(), Rect(136, 42, 8, 16));

    arm->setAnimation(0, "drop", false);
    EXPECT_EQ(thing().color, Color4B(0, 0, 0, 255)) << "before its first frame has passed";
    arm->update(0.2f);
    EXPECT_TRUE(thing().visible);
    EXPECT_EQ(thing().color, Color4B(0, 0, 0, 255));
    // Passes 0.25, where an empty attachment name takes the picture away.
    arm->update(0.1f);
    EXPECT_FALSE(thing().visible);
}

TEST_F(SkeletonTest, DamagedFilesAreRefused) {
    const std::string whole = kArm;
    std::string error;
    // Any shorter piece lacks at least the closing brace, so each cut must be refused and give an
    // error text.
    for (size_t length = 0; length < whole.size(); length += 3) {
        shipped.Write("cut.json", whole.substr(0, length));
        EXPECT_EQ(SkeletonData::create("cut.json", nullptr, 1, &error), nullptr) << length;
        EXPECT_FALSE(error.empty());
    }
    // Each pair replaces one piece of the good data, for example making a bone its own parent or
    // giving a number too large for a float. The first text must occur in kArm letter for letter,
    // or replace throws.
    for (const auto& [from, to] : std::initializer_list<std::pair<const char*, const char*>>{
             {R"("parent": "shoulder")", R"("parent": "hand")"},
             {R"("bone": "hand")", R"("bone": "foot")"},
             {R"("bone": "hand")", R"("bone": 7)"},
             {"[100, 50]", "[1e300, 50]"},
             {"[100, 50]", "[100]"},
             {"[[0, 0], [1, 90]]", "[[0], [1, 90]]"},
             {"[0.25, \"low\"]", "[-1, \"low\"]"},
             {"ff800040", "red"},
             {"additive", "magic"},
             {R"("order": [[0.25, "sleeve"]])", R"("order": [[0.25, "sleeve", "sleeve"]])"}}) {
        std::string damaged = whole;
        damaged.replace(whole.find(from), std::string(from).size(), to);
        shipped.Write("damaged.json", damaged);
        EXPECT_EQ(SkeletonData::create("damaged.json", nullptr), nullptr) << to;
    }
    // A good line is x, y, width, height and name; here one of them is missing, zero, negative or
    // far too large.
    for (const char* line :
         {"0 0 40 sleeve", "0 0 0 10 sleeve", "-1 0 40 10 sleeve", "0 0 40 10", "0 0 1e30 10 sleeve"}) {
        shipped.Write("damaged.atlas", std::string("arm.png\n") + line);
        EXPECT_EQ(SkeletonAtlas::create("damaged.atlas"), nullptr) << line;
    }
}

TEST_F(SkeletonTest, WithoutFilesItIsAnEmptyNode) {
    // Missing files still give a node that can be placed and asked; it has nothing to play, and
    // the name of the missing file goes to the log.
    auto* none = SkeletonAnimation::createWithBinaryFile("none.skel", "none.atlas");
    scene->addChild(none);
    EXPECT_EQ(none->setAnimation(0, "raise", true), nullptr);
    StepSeconds(0.1f);
    none->clearTracks();
    EXPECT_EQ(none->getCurrent(), nullptr);
    EXPECT_TRUE(HasLogged("none.skel"));
}
