#include "slots/themes/storm/Storm_Icon.h"

#include "slots/themes/storm/Storm_GameLogic.h"

namespace SLOTCOMMON_NS {

Label* Storm_Icon::CreateValueLabel(int value) {
    return Label::createWithBMFont("storm_sprite_ui2.fnt", std::to_string(value) + "X");
}

void Storm_Icon::setIcon(int symbol, int value, int kind) {
    m_iBounsNum = value;
    m_iLevel = kind;
    setIcon(symbol);
    SetBonusLabelVisiable(false);
}

std::string Storm_Icon::PictureOf(int id) const {
    return Storm_GameLogic::getIconName(id, m_iBounsNum, m_iLevel);
}

}  // namespace SLOTCOMMON_NS
