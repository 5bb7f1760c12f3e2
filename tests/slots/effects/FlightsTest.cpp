#include "slots/effects/Flights.h"

#include "slots/effects/TrailFlight.h"
#include "tests/slots/effects/EffectsTest.h"

namespace SLOTCOMMON_NS {
namespace {

using Flights = EffectsTest;

TEST_F(Flights, TheHeapSetsOffAtItsEvent) {
    WriteEffectArt(shipped);
    ASSERT_TRUE(Enter());
    Show<Slot_BaseEffectFlyGoldNew>();
    StepSeconds(0.8f);
    EXPECT_EQ(Heard(), "");
    StepSeconds(0.7f);
    EXPECT_EQ(Heard(), "first ");
    StepSeconds(5);
    EXPECT_EQ(Heard(), "all ");
}

class Shower : public Slot_BaseEffectFlyGold {
public:
    Shower(Slot_BaseMainUILayer* screen, int count, int born) : Slot_BaseEffectFlyGold(screen) {
        init(0, count, {}, {300, 300});
        m_pGoldNode = Node::create();
        addChild(m_pGoldNode.get());
        for (int i = 0; i < born; ++i) BornGold(1);
        scheduleBeginUpdate(0);
    }
    size_t Coins() const { return m_pGoldNode->getChildrenCount(); }
};

TEST_F(Flights, AShowerOfAnySizeReportsBothEndsInOrder) {
    ASSERT_TRUE(Enter());
    for (const auto& [count, born] : {std::pair(10, 10), {1, 1}, {0, 0}, {5, 2}}) {
        Shower* shower = Show<Shower>(count, born);
        StepSeconds(1.3f);
        EXPECT_EQ(Heard(), "first all ") << count;
        EXPECT_EQ(shower->Coins(), 0u);
    }
}

TEST_F(Flights, AnActivityCoinIsCountedAndLeavesNothingBehind) {
    ASSERT_TRUE(Enter());
    const size_t nodes = Screen()->getChildrenCount();
    Slot_BaseGameLogic::shareGameLogic()->m_iResultFlag[4] = 1;
    Screen()->doShowActCoinEffect(0);
    StepSeconds(0.7f);
    EXPECT_EQ(Screen()->getChildrenCount(), nodes + 1);
    StepSeconds(0.2f);
    EXPECT_EQ(Screen()->getChildrenCount(), nodes);
}

TEST_F(Flights, ATrailFollowsItsCargoWhichArrivesOnce) {
    ASSERT_TRUE(Enter());
    Node* sky = Node::create();
    Screen()->addChild(sky);
    int arrivals = 0;
    const Node* cargo = FlyWithTrail(sky, {.to = {300, 100},
                                           .delay = 0.2f,
                                           .via = {{{0, 100}, 0.2f}},
                                           .seconds = 0.4f,
                                           .facesWay = true,
                                           .trail = {.picture = "tail.png", .stay = 0.5f},
                                           .sparks = {.files = {"sparks.plist"}},
                                           .onArrival = [&] { ++arrivals; }});
    StepSeconds(0.6f);
    EXPECT_NEAR(cargo->getPositionX(), 150, 15);
    EXPECT_NEAR(cargo->getRotation(), 90, 1);
    EXPECT_EQ(sky->getChildByName("emitterTuowei")->getPosition(), cargo->getPosition());
    StepSeconds(0.3f);
    EXPECT_EQ(sky->getChildrenCount(), 1u);
    StepSeconds(0.5f);
    EXPECT_EQ(sky->getChildrenCount(), 0u);
    EXPECT_EQ(arrivals, 1);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
