// The icon of the digging for treasures.
#pragma once

#include <array>

#include "common/pieces/Skeletons.h"
#include "slots/windows/activities/RedCount.h"

namespace SLOTCOMMON_NS {

// Three shovels, of which the one that the present bet earns stands in front, with the way to the next of its
// kind, the time that is left and the shovels that the player has.
class DigDigIcon : public Node {
public:
    // Null without its skeleton.
    static DigDigIcon* create();
    DigDigIcon();

    void ShowBet(bool atOnce);
    void ShowTime();
    void ShowShovels();
    // So many percent of a shovel have fallen.
    void Collect(int propId, int percent);

private:
    void AddProgress();
    void ShowProgress(int percent, const char* format = "%d %%");
    void ShowNewShovel();

    std::array<WeakRef<ExSkeletonAnimation>, 3> m_pShovels;
    WeakRef<ProgressTimer> m_pProgress;
    WeakRef<Label> m_pPercent, m_pTime;
    WeakRef<RedCount> m_pCount;
};

}  // namespace SLOTCOMMON_NS
