#include "slots/themes/tgrc/Tgrc_Icon.h"

#include "slots/themes/tgrc/Tgrc_GameLogic.h"

namespace SLOTCOMMON_NS {

Label* Tgrc_Icon::CreateValueLabel(int value, float scale) {
    Label* label = Label::createWithBMFont("tgrc_symbol_1num.fnt", std::to_string(value) + "*");
    label->setScale(scale * (value < 100 ? 0.66f : 0.55f));
    return label;
}

std::string Tgrc_Icon::PictureOf(int id) const {
    constexpr int kFirstTierPicture = 20;
    const int tier =
        id == MultiplierBoard::kMultiplier ? Tgrc_GameLogic::GetBonusSprIdByPosItem(m_iBounsNum).tier : -1;
    return Slot_MultiplierIcon::PictureOf(tier < 0 ? id : kFirstTierPicture + tier);
}

void Tgrc_Icon::ChangeBonusSp() {
    if (m_iIconId == MultiplierBoard::kMultiplier && m_iBounsNum > 0) ShowPicture("tgrc_icon_12.png");
}

}  // namespace SLOTCOMMON_NS
