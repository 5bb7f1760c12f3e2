/*
 * Plays enter and then idle on a skeleton and checks, by the words in heard, that a stage is
 * called at the event of its name, or when enter ends without it.
 */
#include "common/animation/SpineCache.h"
#include "common/pieces/Skeletons.h"
#include "tests/kit/GameTest.h"

namespace {

class Skeletons : public GameTest {
protected:
    Skeletons() {
        Ship(R"(
skeleton role
  slots hand
  play enter 1.0, event ui at 0.5, event ui at 0.6, event other at 0.7
  play idle 2.0
)");
    }
    ~Skeletons() override { SpineCache::GetInstance()->ClearCache(); }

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

TEST_F(Skeletons, EachStageRunsOnceAtItsEventOrAtTheEnd) {
    const auto finish = Run("role");
    StepSeconds(0.9f);
    // The event comes at 0.5 and again at 0.6, but its stage runs once.
    EXPECT_EQ(heard, "ui ");
    StepSeconds(0.2f);
    EXPECT_EQ(heard, "ui missing done");
    EXPECT_STREQ(role->GetRunUpdateName(0), "idle");
    finish();
    StepSeconds(3);
    EXPECT_EQ(heard, "ui missing done");
}

TEST_F(Skeletons, StagesNeedNoArtAndSurviveAnotherAnimation) {
    // No such skeleton was shipped, so the stages run inside the call, in the order listed.
    Run("nothing");
    EXPECT_EQ(std::exchange(heard, {}), "missing ui done");

    Run("role");
    // Cuts off enter before its first event; the stages still come once the 1.0 seconds of enter
    // would be over.
    PlayMotion(role.get(), {.loop = "idle"});
    StepSeconds(1.1f);
    EXPECT_EQ(heard, "missing ui done");
}

TEST_F(Skeletons, AStageThatRemovesTheSkeletonIsTheLast) {
    role = AddSkeleton(scene, "nothing", {});
    RunStages(role.get(), {"enter"}, {{"a", [&] { role->removeFromParent(); }}, {"b", Note("b")}},
              Note("done"));
    EXPECT_EQ(heard, "");
}

}  // namespace
