// A candy.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierIcon.h"

namespace SLOTCOMMON_NS {

// The picture of a bonus candy goes by its value.
class Tgrc_Icon : public Slot_MultiplierIcon {
public:
    explicit Tgrc_Icon(Slot_BaseRoller* reel) : Slot_MultiplierIcon(reel, "tgrc_icon_%d.png", {45, -30}) {}
    // As a bonus candy carries it, or so many times as large.
    static Label* CreateValueLabel(int value, float scale = 1);

    // A bonus candy has given its value away.
    void ChangeBonusSp();

protected:
    std::string PictureOf(int id) const override;
    Label* NewValueLabel() const override { return CreateValueLabel(m_iBounsNum); }
};

}  // namespace SLOTCOMMON_NS
