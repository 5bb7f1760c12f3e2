#include "slots/framework/reels/Slot_CellRoller.h"

namespace SLOTCOMMON_NS {

void Slot_CellRoller::setFirstResult(int symbol, int number) {
    m_iResult.front() = symbol;
    m_iResultBouns.front() = number;
    setItemVisble(-1, true);
    TurnToOrgin();
}

void Slot_CellRoller::OnRebound() {
    for (const auto& icon : m_pIcon)
        if (m_style.landsAlone && icon.get() != ResultIcon(0)) icon->setVisible(false);
    Slot_BaseRoller::OnRebound();
}

}  // namespace SLOTCOMMON_NS
