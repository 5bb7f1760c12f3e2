/*
 * Checks skinned models and their clips with a tiny model, written as JSON to the shipped files
 * before it's loaded. Most tests start a clip, let time pass and read where the knee is. Thirty
 * frames take one second, so the expected angles and places follow from the keys: the knee turns 3
 * degrees a frame up to frame 30 and then moves 100 nearer up to frame 60. The last test draws a
 * model between flat areas and reads the colours.
 */
#include "engine/engine.h"
#include "tests/engine/DrawnTest.h"

using namespace engine;

namespace {

// A stick that bends at its knee: the upper half turns left, then comes nearer, frame by frame.
constexpr const char* kStick = R"({
  "bones": [{"name": "foot", "at": [10, 0, 0]}, {"name": "knee", "parent": "foot", "at": [0, 50, 0]}],
  "meshes": [{"vertices": [[0, 0, 0, 0, 0], [20, 0, 0, 0, 0, 0, 1], [20, 100, 0, 0, 0, 1, 1], [0, 100, 0, 0, 0, 1, 1]],
              "triangles": [0, 1, 2, 0, 2, 3]}],
  "animation": {"knee": {"rotation": [[0, 0, 0, 0], [30, 0, 0, 90]], "at": [[30, 0, 50, 0], [60, 0, 50, 100]]}}
})";

class ModelTest : public GameTest {
protected:
    ModelTest() {
        shipped.Write("stick.c3b", kStick);
        stick = SkinnedModel::create("stick.c3b");
        scene->addChild(stick);
    }
    // The place and the direction of the upper half.
    Vec3 Knee(const Vec3& point = {}) const {
        // The matrix leads from the bone to the model, so the default point gives the bone's own
        // place: (10, 0, 0) of the foot plus (0, 50, 0) is (10, 50, 0).
        Mat4 knee;
        EXPECT_TRUE(stick->getBoneTransform("knee", knee));
        return knee.transformPoint(point);
    }
    // The difference of two points leaves just the direction of the upper half. Upright (0, 1)
    // gives 0 degrees, pointing left (-1, 0) gives 90.
    float Bend() const {
        const Vec3 up = Knee({0, 1, 0}) - Knee();
        return toDegrees(std::atan2(-up.x, up.y));
    }
    static AnimateModel* Frames(int from, int to) {
        return AnimateModel::create(ModelClip::createWithFrames("stick.c3b", from, to));
    }
    SkinnedModel* stick;
};

}  // namespace

TEST_F(ModelTest, BonesMoveThroughRangesOfFrames) {
    EXPECT_EQ(Knee(), Vec3(10, 50, 0));
    EXPECT_EQ(stick->getParentBone("knee"), "foot");
    EXPECT_EQ(stick->getParentBone("foot"), "");
    EXPECT_EQ(stick->getBoundingBox(), Rect(0, 0, 20, 100));
    stick->setScale(2);
    EXPECT_EQ(stick->getScaleZ(), 2);
    stick->setScale(1);
    // The rotation has no key after frame 30 and stays at 90 degrees, while z goes from 0 to 100.
    // When the clip is over, its last pose remains.
    stick->runAction(Frames(30, 60));
    StepSeconds(0.5f);
    EXPECT_NEAR(Knee().z, 50, 2);
    StepSeconds(1);
    EXPECT_EQ(Knee(), Vec3(10, 50, 100));
    // Around the knee at (10, 50) the corner (20, 100) lies at (10, 50); turned left by 90 degrees
    // that is (-50, 10), so it ends at (-40, 60).
    const Rect bent = stick->getBoundingBox();  // the upper half lies on its side now
    EXPECT_NEAR(bent.getMinX(), -40, 0.01f);
    EXPECT_NEAR(bent.getMaxY(), 60, 0.01f);
}

TEST_F(ModelTest, AnotherClipTakesOverSmoothly) {
    // Fifteen frames are half a second and 45 degrees. Just before their end the bend is about 44,
    // and the second round starts from 0 again.
    stick->runAction(Repeat::create(Frames(0, 15), 2));
    StepSeconds(0.49f);
    EXPECT_GT(Bend(), 40);
    Step(3);  // its second round begins at once
    EXPECT_LT(Bend(), 10);
    StepSeconds(1);
    AnimateModel* next = Frames(0, 1000);
    // Halfway through the transition both poses count alike: the old one rests at 45 degrees, the
    // new clip has reached 22.5. After 0.75 seconds the old one has no more part, and 22.5 frames
    // give 67.5 degrees.
    next->setTransitionTime(0.5f);
    stick->runAction(next);
    StepSeconds(0.25f);
    EXPECT_NEAR(Bend(), (45 + 22.5f) / 2, 3);
    StepSeconds(0.5f);
    EXPECT_NEAR(Bend(), 67.5f, 3);
}

TEST_F(ModelTest, WhatIsMissingDoesNoHarm) {
    EXPECT_EQ(ModelClip::createWithFrames("none.c3b", 0, 30), nullptr);
    auto* none = SkinnedModel::create("none.c3b");
    scene->addChild(none);
    bool over = false;
    // An animation without a clip, or on a model without bones, must still come to its end, or the
    // sequence would never reach its last action.
    none->runAction(Sequence::create(
        {AnimateModel::create(nullptr), Frames(0, 3), CallFunc::create([&] { over = true; })}));
    none->runAction(Frames(0, 0));
    EXPECT_TRUE(RunUntil([&] { return over; }, 1));
    Mat4 transform;
    EXPECT_FALSE(none->getBoneTransform("knee", transform));
    EXPECT_FALSE(none->initWithFile("none.c3b"));
    EXPECT_TRUE(HasLogged("none.c3b"));
}

TEST_F(ModelTest, DamagedFilesAreRefused) {
    const std::string whole = kStick;
    for (size_t length = 0; length < whole.size(); length += 3) {
        shipped.Write("cut.c3b", whole.substr(0, length));
        EXPECT_EQ(ModelFile::load("cut.c3b"), nullptr) << length;
    }
    // Each pair spoils one rule in an otherwise good file, such as a bone that is its own parent,
    // corner 4 where there are just 0 to 3, or triangles whose corners don't come in threes. The
    // first text must occur in the model letter by letter, or replace() throws.
    for (const auto& [from, to] : std::initializer_list<std::pair<const char*, const char*>>{
             {R"("parent": "foot")", R"("parent": "knee")"},
             {"[0, 1, 2, 0, 2, 3]", "[0, 1, 2, 0, 2, 4]"},
             {"[0, 1, 2, 0, 2, 3]", "[0, 1, 2, 0, -2, 3]"},
             {"[0, 1, 2, 0, 2, 3]", "[0, 1, 2, 0]"},
             {"[20, 0, 0, 0, 0, 0, 1]", "[20, 0, 0, 0, 0, 2, 1]"},
             {"[20, 0, 0, 0, 0, 0, 1]", "[20, 0, 0, 0, 0, 0]"},
             {"[20, 0, 0, 0, 0, 0, 1]", "[20, 0, 0, 0]"},
             {"{\"knee\": {\"rot", "{\"hand\": {\"rot"},
             {"[30, 0, 0, 90]", "[30, 0, 90]"}}) {
        std::string damaged = whole;
        damaged.replace(whole.find(from), std::string(from).size(), to);
        shipped.Write("damaged.c3b", damaged);
        EXPECT_EQ(ModelFile::load("damaged.c3b"), nullptr) << to;
    }
}

using DrawnModel = DrawnTest;

TEST_F(DrawnModel, HidesWhatLiesBehindButNoOtherNodes) {
    // The nearer half, left and right, is drawn first.
    shipped.Write("box.c3b", R"({"meshes": [{"texture": "colors.png", "vertices":
        [[-50, -50, 20, 0, 1], [50, -50, 20, 0, 1], [50, 50, 20, 0, 1], [-50, -50, 0, 0, 0], [50, 50, 0, 0, 0], [-50, 50, 0, 0, 0],
         [50, -50, 0, 0, 0]], "triangles": [0, 1, 2, 3, 6, 4, 3, 4, 5]}]})");
    ASSERT_TRUE(FourColors(40, 40).save(shipped.Path() + "colors.png"));
    Area({0, 255, 0, 255}, 60, {640, 360});
    auto* box = Show(SkinnedModel::create("box.c3b"), {640, 360});
    // The farther square is drawn last and would cover everything if depth didn't count. One of
    // the four places lies beside the nearer triangle and shows the farther red, three show its
    // blue.
    EXPECT_EQ(Around({645, 355}, 15), "RBBB");
    // Between nodes the order of adding counts, not the depth: the box still covers the green area
    // added before it, and the white area added later covers the box.
    box->setPositionZ(-200);
    EXPECT_EQ(Around({645, 355}, 15), "RBBB");
    Area({255, 255, 255, 255}, 20, {640, 360});
    EXPECT_EQ(At(640, 360), 'W');
}
