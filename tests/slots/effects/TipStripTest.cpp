/*
 * Checks that tips take turns of four seconds, that one too wide for its window scrolls, and that
 * some are left out in free games.
 */
#include "slots/effects/TipStrip.h"

#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "tests/kit/GameTest.h"

namespace SLOTCOMMON_NS {
namespace {

using Tips = GameTest;

TEST_F(Tips, TakeTurnsScrollIfTooWideAndSomeStayOutOfFreeGames) {
    Node* panel = Node::create();
    scene->addChild(panel);
    std::vector<TipStrip::Tip> tips;
    for (const float width : {750.0f, 300.0f, 590.0f}) {
        Node* tip = Node::create();
        tip->setContentSize({width, 40});
        panel->addChild(tip);
        tips.push_back({tip, TipStrip::ScrollIfWider(tip, 590), width != 300});
    }
    TipStrip::Add(scene, panel, tips, 4);
    // 750 is 160 wider than 590, so the tip starts half of that, 80, off the centre.
    EXPECT_EQ(tips[0].node->getPositionX(), 80);
    StepSeconds(2);
    EXPECT_NEAR(tips[0].node->getPositionX(), 0, 3);

    std::string shown;
    for (int turn = 0; turn < 7; ++turn, StepSeconds(4)) {
        for (size_t i = 0; i < tips.size(); ++i)
            if (tips[i].node->isVisible()) shown += std::to_string(i);
        // The type turns to 1 after the third sample, so tip 1 has its one turn before that and is
        // passed over later.
        Local().m_baseInfo.iGameType = turn >= 2;
    }
    Local() = {};
    EXPECT_EQ(shown, "0120202");
    EXPECT_EQ(tips[2].node->getPositionX(), 0);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
