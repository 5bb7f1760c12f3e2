#include "slots/effects/Flights.h"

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

}  // namespace
}  // namespace SLOTCOMMON_NS
