#include "slots/effects/Slot_BaseAniSpine.h"

#include "common/animation/SpineCache.h"
#include "tests/kit/GameTest.h"

namespace SLOTCOMMON_NS {
namespace {

class AniSpine : public GameTest {
protected:
    AniSpine() {
        Ship(R"(
skeleton role
  slots hand
  play enter 1.0, event ui at 0.5, event ui at 0.6, event other at 0.7
  play idle 2.0
)");
    }
    ~AniSpine() override { SpineCache::GetInstance()->ClearCache(); }

    std::string heard;
};

class QuickAni : public Slot_BaseAniSpine {
public:
    QuickAni(const char* name, int index) : Slot_BaseAniSpine(name, index) { m_fTimeScale = 2; }
};

TEST_F(AniSpine, AnAnimationByNumberTellsHowLongItLasts) {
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
