// A symbol of Zezo or Zaza2.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierIcon.h"
#include "slots/themes/zezo/ZezoStyle.h"

namespace SLOTCOMMON_NS {

// The picture of an orb goes by its value.
class Zezo_Icon : public Slot_MultiplierIcon {
public:
    Zezo_Icon(Slot_BaseRoller* reel, const ZezoStyle& style)
        : Slot_MultiplierIcon(reel, style.symbols, {45, -30}), m_style(style) {}
    static Label* CreateValueLabel(int value) {
        return Label::createWithBMFont(kZezoValueFont, std::to_string(value) + "x");
    }

protected:
    std::string PictureOf(int id) const override {
        return Slot_MultiplierIcon::PictureOf(
            id == MultiplierBoard::kMultiplier ? m_style.orbLook(m_iBounsNum).picture : id);
    }
    Label* NewValueLabel() const override { return CreateValueLabel(m_iBounsNum); }

private:
    const ZezoStyle& m_style;
};

}  // namespace SLOTCOMMON_NS
