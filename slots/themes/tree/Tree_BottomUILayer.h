// Tree's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Tree_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    using Slot_BaseBottomUILayer::Slot_BaseBottomUILayer;
    // In place of the win it shows the bet, which the coins of free games multiply.
    void setBetMoney();

protected:
    bool KeepsWin() const override;
};

}  // namespace SLOTCOMMON_NS
