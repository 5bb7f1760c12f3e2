// One cell of Vodo's wheel.
#pragma once

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// The wheel says what it shows, and holds its nodes.
struct Slot_TurnItem {
    // Makes the nodes, which stand on the hub and point up.
    void initDate(int itsKind, int itsPosition);
    void showTurnTableItem() const;

    int kind = 0;          // a Vodo::WheelKind
    int position = 0;      // from 1 on, in the order in which the cells come to the top
    int serverIndex = -1;  // the entry of the server's wheel
    int64_t value = 0;
    bool hasChanged = false;
    WeakRef<Node> frame, content;  // the GRAND has no content

private:
    void ShowCoins() const;
    void ShowMultiplier() const;
};

}  // namespace SLOTCOMMON_NS
