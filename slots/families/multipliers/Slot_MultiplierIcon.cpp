#include "slots/families/multipliers/Slot_MultiplierIcon.h"

#include "slots/families/multipliers/MultiplierBoard.h"

namespace SLOTCOMMON_NS {

void Slot_MultiplierIcon::setIcon(int id) {
    Slot_PictureIcon::setIcon(id);
    RemoveValue();
    if (id != MultiplierBoard::kMultiplier || m_iBounsNum < 1) return;
    m_pValueLabel = NewValueLabel();
    addChild(m_pValueLabel.get(), 0, "value");
}

void Slot_MultiplierIcon::SetBonusLabelVisiable(bool visible) {
    if (m_pValueLabel) m_pValueLabel->setVisible(visible);
}

void Slot_MultiplierIcon::RemoveValue() {
    if (Node* label = std::exchange(m_pValueLabel, nullptr).get()) label->removeFromParent();
}

}  // namespace SLOTCOMMON_NS
