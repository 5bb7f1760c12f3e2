// The pop-up of the highest win that a game allows.
#pragma once

#include "slots/effects/Slot_WinPopUp.h"

namespace SLOTCOMMON_NS {

// Shows the multiple, counts the win up, and reports CallBackScreenShot. A touch only shortens the count.
class Slot_BaseAniMaxWin : public Slot_WinPopUp {
public:
    enum Type { kWide = 0, kUpright = 1 };
    Slot_BaseAniMaxWin(Slot_BaseMainUILayer* screen, int type, int64_t win, int multiple, std::string sound);
    Slot_PopUpStyle Style() const override;

    void stopEffect(float) { scheduleAutoGet(0); }
    // No code calls it at present.
    void doNext() { stopEffect(0); }

protected:
    void Decorate() override;
    void Report() override;

private:
    const int m_iType, m_iMultiple;
    const std::string m_strSound;
};

}  // namespace SLOTCOMMON_NS
