#include "slots/themes/jjbx/Jjbx_Icon.h"

#include "framework/FormatText.h"
#include "slots/families/pots/Slot_PotGameFrame.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/jjbx/JjbxProtocol.h"

namespace SLOTCOMMON_NS {

std::string Jjbx_Icon::PictureOf(int id) const {
    const bool isPlain = id == kWildSymbol || (id > Jjbx::kSmallCollector && id <= Jjbx::kLastSymbol);
    const bool isStepUp = Local().m_baseInfo.iGameType == 1 && m_iBBGFlag > 0;
    return isPlain && isStepUp ? FormatText("jjbx_icon_%d_1.png", id) : Slot_PictureIcon::PictureOf(id);
}

Label* Jjbx_Icon::CreateNumber(int64_t value, bool ofCollector) {
    constexpr int kLongNumber = 10'000;
    Label* label = Label::createWithBMFont(
        ofCollector ? "jjbx_icon_scatter_num2.fnt" : "jjbx_icon_scatter_num.fnt", std::to_string(value));
    label->setScale(value > kLongNumber ? 0.84f : 1);
    label->setPosition(0, 4);
    return label;
}

void Jjbx_Icon::setNumber(int value, int style) {
    if (Node* old = std::exchange(m_pNumber, nullptr).get()) old->removeFromParent();
    if (value < 1) return;
    m_pNumber = CreateNumber(value, style == 1);
    addChild(m_pNumber.get());
}

void Jjbx_Icon::ShowAddSpin(bool on) {
    if (on && !m_pAddSpin) {
        m_pAddSpin = AddSlotPicture(this, PictureOf(kAddSpin));
        m_pAddSpin->setLocalZOrder(1);
    }
    if (m_pAddSpin) m_pAddSpin->setVisible(on);
}

void Jjbx_ItemIcon::setIcon(int id) {
    constexpr int kFirstHigh = 4, kLastHigh = 8;
    if (id == m_iIconId) return;
    Slot_PictureIcon::setIcon(id);
    if (id >= kFirstHigh && id <= kLastHigh)
        FlashSkeleton(this, "eff_spine_jjbx_dt_icon", id - kFirstHigh, {}, 50);
    HideFor(m_pPicture.get(), 0);
}

}  // namespace SLOTCOMMON_NS
