/*
 * Sets which of a reel's symbols is drawn in front, and reads the next symbol of a strip.
 */
#include "slots/families/cascade/Slot_CascadeRoller.h"

namespace SLOTCOMMON_NS {

void Slot_CascadeRoller::ShowPassing(Slot_BaseIcon* icon) {
    constexpr int kInFront = 99;
    Slot_BaseHeightenedRoller::ShowPassing(icon);
    icon->setLocalZOrder(kInFront);
}

void Slot_CascadeRoller::SortRoller() {
    for (int place = 0; place < std::ssize(m_pIcon); ++place) m_pIcon[place]->setLocalZOrder(-place);
}

int Slot_CascadeRoller::NextDigitOf(std::string_view strip) {
    // Taking off '0' turns a digit character into its number: '7' becomes 7.
    return NextOf(std::vector<int>(strip.begin(), strip.end())) - '0';
}

}  // namespace SLOTCOMMON_NS
