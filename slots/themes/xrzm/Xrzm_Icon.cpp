#include "slots/themes/xrzm/Xrzm_Icon.h"

#include "common/pieces/Skeletons.h"
#include "slots/themes/xrzm/Xrzm_GameLogic.h"

namespace SLOTCOMMON_NS {

Label* Xrzm_Icon::CreateValueLabel(int value) {
    return Label::createWithBMFont("xrzm_icon_2_num.fnt", std::to_string(value) + "x");
}

Label* Xrzm_Icon::NewValueLabel() const {
    Label* label = CreateValueLabel(m_iBounsNum);
    label->setRotation(16);
    label->setPosition(-3, 3);
    return label;
}

void Xrzm_Icon::setIcon(int id) {
    constexpr const char* kScatterName = "ScatterAniIdle";
    const bool isScatter = id == MultiplierBoard::kScatter;
    Slot_MultiplierIcon::setIcon(id);
    if (m_pPicture) m_pPicture->setVisible(!isScatter);
    removeChildByName(kScatterName);
    if (isScatter) AddSkeleton(this, kScatterSkeleton, {.loop = "idle"})->setName(kScatterName);
}

std::string Xrzm_Icon::PictureOf(int id) const {
    constexpr int kRedPicture = 20;
    const OrbColour colour = Xrzm_GameLogic::GetBonusSprIdByPosItem(m_iBounsNum);
    const bool hasColour = id == MultiplierBoard::kMultiplier && colour != kNoOrbColour;
    return Slot_MultiplierIcon::PictureOf(hasColour ? kRedPicture + colour : id);
}

}  // namespace SLOTCOMMON_NS
