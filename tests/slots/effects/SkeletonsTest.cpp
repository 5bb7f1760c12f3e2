/*
 * Plays skeletons in a scene and checks what callers get from their timing: stages started through
 * RunStages, and animations that Slot_BaseAniSpine picks by number. The fixture ships one
 * skeleton, role; the name nothing has no file and stands for missing art. Callbacks append words
 * to one string, which shows both what ran and in which order.
 */
#include "common/animation/SpineCache.h"
#include "slots/effects/Slot_BaseAniSpine.h"
#include "tests/kit/GameTest.h"

namespace SLOTCOMMON_NS {
namespace {

class SlotSkeletons : public GameTest {
protected:
    SlotSkeletons() {
        Ship(R"(
skeleton role
  slots hand
  play enter 1.0, event ui at 0.5, event ui at 0.6, event other at 0.7
  play idle 2.0
)");
    }
    // The cache is a singleton that outlives the test, so it is emptied here.
    ~SlotSkeletons() override { SpineCache::GetInstance()->ClearCache(); }

    std::function<void()> Note(const char* what) {
        return [this, what] { heard += what; };
    }
    std::function<void()> Run(const char* name) {
        role = AddSkeleton(scene, name, {});
        return RunStages(role.get(), {"enter", "idle"}, {{"missing", Note("missing ")}, {"ui", Note("ui ")}},
                         Note("done"));
    }
    WeakRef<ExSkeletonAnimation> role;
    std::string heard;
};

// The ui event fires at 0.5 and 0.6, yet its stage runs once. No event is called missing, so that
// stage waits for the end of enter at 1.0, just before done.
TEST_F(SlotSkeletons, EachStageRunsOnceAtItsEventOrAtTheEnd) {
    const auto finish = Run("role");
    StepSeconds(0.9f);
    EXPECT_EQ(heard, "ui ");
    StepSeconds(0.2f);
    EXPECT_EQ(heard, "ui missing done");
    EXPECT_STREQ(role->GetRunUpdateName(0), "idle");
    finish();
    StepSeconds(3);
    EXPECT_EQ(heard, "ui missing done");
}

TEST_F(SlotSkeletons, StagesNeedNoArtAndSurviveAnotherAnimation) {
    Run("nothing");
    EXPECT_EQ(std::exchange(heard, {}), "missing ui done");

    Run("role");
    PlayMotion(role.get(), {.loop = "idle"});
    StepSeconds(1.1f);
    EXPECT_EQ(heard, "missing ui done");
}

// Without art the stages run inside RunStages itself; a takes the skeleton off the scene, so
// neither b nor done may follow.
TEST_F(SlotSkeletons, AStageThatRemovesTheSkeletonIsTheLast) {
    role = AddSkeleton(scene, "nothing", {});
    RunStages(role.get(), {"enter"}, {{"a", [&] { role->removeFromParent(); }}, {"b", Note("b")}},
              Note("done"));
    EXPECT_EQ(heard, "");
}

class QuickAni : public Slot_BaseAniSpine {
public:
    QuickAni(const char* name, int index) : Slot_BaseAniSpine(name, index) { m_fTimeScale = 2; }
};

TEST_F(SlotSkeletons, AnAnimationByNumberTellsHowLongItLasts) {
    // At a time scale of 2, idle lasts 2.0 / 2 = 1 and enter 1.0 / 2 = 0.5. A number outside the
    // two animations gives 0, as does a missing skeleton, and nothing plays.
    const struct {
        const char* name;
        int index;
        float seconds;
    } cases[] = {{"role", 1, 1}, {"role.skel", 0, 0.5f}, {"role", 2, 0}, {"role", -1, 0}, {"nothing", 0, 0}};
    for (const auto& [name, index, seconds] : cases) {
        auto* ani = make<QuickAni>(name, index);
        scene->addChild(ani);
        EXPECT_FLOAT_EQ(ani->CallBackAniStart(false), seconds) << name << index;
        EXPECT_EQ(ani->IsPlaying(), seconds > 0);
    }

    auto* ani = make<QuickAni>("role", 1);
    scene->addChild(ani);
    ani->CallBackAniChange(false, 0);
    Node* ring = Node::create();
    EXPECT_FLOAT_EQ(
        ani->CallBackAniStartByAll(
            {{"hand", ring}}, [&](TrackEntry*, const std::string& event) { heard += event; }, false, true),
        1);
    EXPECT_EQ(ani->getChildrenCount(), 1u);
    EXPECT_TRUE(ring->isRunning());
    StepSeconds(1);
    EXPECT_EQ(heard, "uiuiother");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
