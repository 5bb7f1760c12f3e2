// A symbol of Xrzm.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierIcon.h"

namespace SLOTCOMMON_NS {

// A scatter is a skeleton, and the picture of a multiplier goes by its value.
class Xrzm_Icon : public Slot_MultiplierIcon {
public:
    static constexpr const char* kScatterSkeleton = "eff_spine_slot_xrzm_icon_0";
    explicit Xrzm_Icon(Slot_BaseRoller* reel) : Slot_MultiplierIcon(reel, "xrzm_icon_%d.png", {45, -30}) {}
    static Label* CreateValueLabel(int value);

    void setIcon(int id) override;

protected:
    std::string PictureOf(int id) const override;
    Label* NewValueLabel() const override;
};

}  // namespace SLOTCOMMON_NS
