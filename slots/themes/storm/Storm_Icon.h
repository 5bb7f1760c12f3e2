// A symbol of Storm.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierIcon.h"

namespace SLOTCOMMON_NS {

// A ball's picture goes by its value and kind. The value is hidden until the ball has landed. Activity coins
// aren't drawn.
class Storm_Icon : public Slot_MultiplierIcon {
public:
    explicit Storm_Icon(Slot_BaseRoller* reel) : Slot_MultiplierIcon(reel, {}) {}
    static Label* CreateValueLabel(int value);

    using Slot_MultiplierIcon::setIcon;
    void setIcon(int symbol, int value, int kind);
    void setFlag(int flag) override { Slot_BaseIcon::setFlag(flag); }

protected:
    std::string PictureOf(int id) const override;
    Label* NewValueLabel() const override { return CreateValueLabel(m_iBounsNum); }

private:
    int m_iLevel = 0;
};

}  // namespace SLOTCOMMON_NS
