/*
 * Sets how Rara3's symbols and reels look and move. The icon dims itself for the board, the reel
 * hands its measures and speeds to AllAboardRoller, and the board's cell picks its filler symbols
 * by its state.
 */
#include "slots/themes/rara3/Rara3_Roller.h"

namespace SLOTCOMMON_NS {

void Rara3_Icon::setMaskIcon(int id) {
    setIcon(id);
    // Both values are set, as an icon that was dimmed may be given the bonus symbol next.
    m_pPicture->setOpacity(id == AllAboard::kBonus ? 255 : 50);
}

Rara3_Roller::Rara3_Roller(Slot_BaseMainUILayer* screen)
    : AllAboardRoller(screen, {.width = AllAboard::kReelWidth,
                               .itemHeight = 152,
                               .clipSide = 10,
                               .fillsEmptyCells = true,
                               .rollSpeed = 40,
                               .landSpeed = 60,
                               .overshoot = 40,
                               .bounceSpeed = 10,
                               .slowSpeed = 40,
                               .slowBy = 1,
                               .slowestSpeed = 10,
                               .slowSteps = 0}) {}

// Repeats in the lists act as weights. While spinning, 2 has 4 of the 15 places; at rest it has
// none, and 4 has 6.
int Rara3_SingleRoller::getItemRandId() {
    static constexpr int kSpinning[] = {2, 8, 9, 10, 11, 2, 3, 4, 5, 6, 7, 2, 3, 4, 2};
    static constexpr int kResting[] = {4, 8, 9, 10, 11, 4, 3, 4, 5, 6, 7, 4, 3, 4, 4};
    return RandomOf(m_iRollState == kIdle ? kResting : kSpinning);
}

}  // namespace SLOTCOMMON_NS
