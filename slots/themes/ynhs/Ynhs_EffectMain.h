// What Ynhs shows in front of its frame: the way into the bonus game, and what coins do to the locks.
#pragma once

#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

class Ynhs_MainUILayer;

class Ynhs_EffectMain : public Slot_BaseEffectMain {
public:
    using Slot_BaseEffectMain::Slot_BaseEffectMain;

    void ShowLavaEffect();
    // Behind a curtain the screen changes its looks; then it hears ShowChangeFrameEffect.
    void PlayChangeBonusEffect();

    // One more coin has been counted, before which so many rows were locked. They jolt, and the lowest one
    // opens if the logic says so. It ends with the screen's CalBonusResult.
    void ChangeLastLockCount(int lockedBefore);

private:
    Ynhs_MainUILayer& Screen() const;
    void ChangeToBoard();
    void UnLockBonusMask(int row);
    void CountNextIn(float seconds);
};

}  // namespace SLOTCOMMON_NS
