// Mahjong2's reels.
#pragma once

#include "slots/themes/mahjong/Mahjong_Roller.h"

namespace SLOTCOMMON_NS {

// They roll longer while the dragon is there, which turns the middle one to gold.
class Mahjong2_Roller : public Mahjong_Roller {
public:
    using Mahjong_Roller::Mahjong_Roller;
    void onEnter() override;

    bool m_bLongSpin = false;  // for one spin
    bool m_bGolden = false;    // all that passes by; when it lands, the dragon goes

protected:
    bool PassesInGold() override { return m_bGolden || Mahjong_Roller::PassesInGold(); }
    int RollTime() const override { return Mahjong_Roller::RollTime() + (m_bLongSpin ? 100 : 0); }
    void updateRoller() override;
    void SortRoller() override;
};

}  // namespace SLOTCOMMON_NS
