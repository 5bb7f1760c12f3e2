// A reel that doesn't roll: its symbols fall out of the window, and the result falls in.
#pragma once

#include "slots/framework/reels/Slot_BaseHeightenedRoller.h"

namespace SLOTCOMMON_NS {

// The result falls once all reels of the board are empty. Cascades are those of its base.
class Slot_BaseDropRoller : public Slot_BaseHeightenedRoller {
public:
    Slot_BaseDropRoller(Slot_BaseMainUILayer* screen, const Slot_RollerStyle& style,
                        const Slot_DropStyle& drop = {});

    void startRoll() override;
    // Lets the result fall at once; with `now` it's there.
    void stopRoll(bool now = false) override;
    // Has the result fall so many steps later.
    void addRollTime(int steps) override;

protected:
    // Steps from the empty board until the result falls in, without those of addRollTime.
    virtual int DropDelay() const { return m_drop.in.columnDelay * m_iIndex; }
    void updateRoller() override;

    Slot_DropStyle m_drop;

private:
    void DropResult();

    int m_iDropDelay = 0;
};

}  // namespace SLOTCOMMON_NS
