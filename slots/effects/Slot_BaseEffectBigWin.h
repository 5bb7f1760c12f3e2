// The pop-up of a big, mega or super win.
#pragma once

#include <array>

#include "slots/effects/PropBagBox.h"
#include "slots/effects/Slot_WinPopUp.h"

namespace SLOTCOMMON_NS {

// Counts up the win with what has fallen into the bag of props, and reports CallBackScreenShot. If something
// has fallen, the bag's box follows the count, and it reports CallBackEndBigWin. A theme with its own art
// changes the Style that this has.
class Slot_BaseEffectBigWin : public Slot_WinPopUp {
public:
    // The level is 1 to 3. It reads the bag here, which the history of wins empties.
    Slot_BaseEffectBigWin(Slot_BaseMainUILayer* screen, int level, int64_t win,
                          std::string bigSound = "base_bigwin",
                          std::string megaSound = "slot_megaWin_lanterns47",
                          std::string superSound = "slot_superWin_lanterns47");
    // Sets the three members below for its level and the running game, and logs what is in the bag.
    Slot_BaseEffectBigWin* AsUsual();
    Slot_PopUpStyle Style() const override;

    void stopEffect(float) { scheduleAutoGet(0); }
    // A theme's own sound ends.
    virtual void setstopsound() {}

    bool m_bShowAni = false;  // without, it only darkens the screen until it's touched
    int m_iVertical = 0;
    int m_iShotLevel = 1;  // the kind of win that is shared

protected:
    // Seconds of the count; by the level, or few in quick automatic play.
    virtual float RollTime() const;
    virtual PropBagBox::Style BoxStyle() const;
    virtual void CreateHjbxAni();

    void Begin() override;
    void OnTouched() override { setstopsound(); }
    void OnCounted() override;
    void Report() override;

    const int m_iWinLevel;
    const PropBagShare m_share;

private:
    const std::array<std::string, 3> m_sounds;
};

}  // namespace SLOTCOMMON_NS
