// One of Qilin's six reels.
#pragma once

#include "slots/families/tall/Slot_TallRoller.h"

namespace SLOTCOMMON_NS {

// The outer ones only roll symbols of one row. After a near win it brakes until it lands.
class Qilin_Roller : public Slot_TallRoller {
public:
    Qilin_Roller(Slot_BaseMainUILayer* screen, int column);

    // Just before a fall: the symbol in that place becomes a wild in each of its rows. The places above it
    // change with that.
    void ChangeIconToWild(int place);

protected:
    Slot_BaseIcon* NewIcon() override;
    void ChangeSpeed() override;
};

}  // namespace SLOTCOMMON_NS
