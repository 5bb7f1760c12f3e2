#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "tests/kit/GameTest.h"

namespace SLOTCOMMON_NS {
namespace {

class Frame : public Slot_BaseFrameUILayer {
public:
    Frame() : Slot_BaseFrameUILayer(nullptr) {}
    void setBonusValue(int betIndex) override { shownBet = betIndex; }
    int64_t grand = 0;
    int shownBet = -1;

protected:
    void ShowBonusGrand(int64_t value) override { grand = value; }
};

class ReelFrame : public GameTest {};

TEST_F(ReelFrame, RunsUpToTheJackpotAndShowsTheBetWhenItHasNotRisen) {
    Slot_BaseGameLogic::m_baseLocalInfo.m_iBetIndex = 7;
    auto* frame = make<Frame>();
    frame->setPosition(640, 360);
    scene->addChild(frame);
    frame->setBonusGrand(1000);
    Step(1);
    EXPECT_EQ(frame->grand, 2);
    Step(600);
    EXPECT_EQ(frame->grand, 1000);
    EXPECT_EQ(frame->shownBet, -1);
    frame->setBonusGrand(1000);
    EXPECT_EQ(frame->shownBet, 7);
    Screenshot("reel_frame.png");
    Slot_BaseGameLogic::m_baseLocalInfo = {};
}

}  // namespace
}  // namespace SLOTCOMMON_NS
