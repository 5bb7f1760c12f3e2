/*
 * Brings a node closer and lets it tremble, gives it a short shake, or takes it back to its
 * resting size and place. Both methods work through actions on the node itself, and one flag
 * remembers whether it is focused.
 */
#include "slots/themes/train/Train_Zoom.h"

#include "framework/RunLater.h"

namespace SLOTCOMMON_NS {

bool Train_Zoom::Focus(bool on) {
    constexpr float kGrowSeconds = 4, kBackSeconds = 0.5f, kTremble = 3;
    // Stores the new state and compares the old one in one go, so asking twice doesn't start the
    // growing again.
    if (std::exchange(m_bFocused, on) == on) return false;
    if (!on) {
        stopAllActions();
        runAction(EaseSineInOut::create(
            Spawn::create(ScaleTo::create(kBackSeconds, 1), MoveTo::create(kBackSeconds, Vec2()))));
        return true;
    }
    runAction(MoveBy::create(kGrowSeconds, Vec2(0, m_fLift)));
    runAction(EaseSineInOut::create(ScaleTo::create(kGrowSeconds, 1.2f)));
    // The trembling sets the position outright, so it waits for the rise to end. With a lift of 0
    // it jumps to 3 and slides to -3, over and over.
    RunLater(this, kGrowSeconds, [this] {
        runAction(RepeatForever::create(Sequence::create(Place::create({0, m_fLift + kTremble}),
                                                         MoveTo::create(0.1f, Vec2(0, m_fLift - kTremble)))));
    });
    return true;
}

void Train_Zoom::Shake() {
    const auto to = [](float x, float y) { return MoveTo::create(0.1f, Vec2(x, y)); };
    // Ends growing and trembling too, so a Focus for the same coin has to come after it. The flag
    // is left as it is.
    stopAllActions();
    setPosition(4, 4);
    runAction(Sequence::create(to(3, -3), to(-2, 2), to(1, 1), to(0, 0)));
}

}  // namespace SLOTCOMMON_NS
