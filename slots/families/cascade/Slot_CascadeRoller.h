// The reel that most themes with cascades have.
#pragma once

#include <string_view>

#include "slots/framework/reels/Slot_BaseHeightenedRoller.h"

namespace SLOTCOMMON_NS {

// A fast stop shows its result at once. At rest each symbol lies in front of the one above it.
class Slot_CascadeRoller : public Slot_BaseHeightenedRoller {
public:
    using Slot_BaseHeightenedRoller::Slot_BaseHeightenedRoller;

    void stopRoll(bool = false) override { ContinueGame(); }

protected:
    void ShowPassing(Slot_BaseIcon* icon) override;
    void SortRoller() override;
    // The next symbol of a strip that has a digit for each.
    int NextDigitOf(std::string_view strip);
};

}  // namespace SLOTCOMMON_NS
