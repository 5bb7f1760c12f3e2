/*
 * Fills the reels and the respin cells with symbols, random ones as they pass and those of the
 * result where they stop. The reels put values on their symbols, and at rest they can be set to a
 * given grid or to sticking wilds; while they roll, such a call does nothing. The respin cells
 * show masked symbols and draw them from one strip at rest and another while rolling.
 */
#include "slots/themes/rivo2/Rivo2_Roller.h"

#include "slots/themes/rivo2/Rivo2Protocol.h"

namespace SLOTCOMMON_NS {

// The cast is unchecked. It holds because both rollers make their icons as Rivo2_Icon in NewIcon.
static Rivo2_Icon& OwnIcon(Slot_BaseIcon* icon) { return static_cast<Rivo2_Icon&>(*icon); }

Rivo2_Roller::Rivo2_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(screen, {.width = Rivo2::kCellWidth,
                               .itemHeight = Rivo2::kCellHeight,
                               .iconShift = {5, 0},
                               .clipSide = 10,
                               .clipAbove = 2,
                               .fillsEmptyCells = true,
                               .rollSpeed = 40,
                               .landSpeed = 60,
                               .overshoot = 40,
                               .bounceSpeed = 10}) {}

int Rivo2_Roller::getItemRandId() { return Random::between(Rivo2::kCoin, Rivo2::kLastPlain); }

void Rivo2_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    Slot_BaseRoller::ShowResult(icon, place);
    // A negative number means no value, while 0 is still set as a score.
    if (m_iResultBouns[place] >= 0) OwnIcon(icon).setScore(m_iResult[place], m_iResultBouns[place]);
}

void Rivo2_Roller::setIconShow(int column, std::span<const int> grid) {
    if (m_iRollState != kIdle) return;
    setResult(column, grid);
    // The values and flags of the last result must go before the reel is redrawn, or they would
    // sit on the new symbols.
    setResultBouns(column, {});
    setResultFlag(column, {});
    TurnToOrgin();
    setItemVisble(-1, true);
}

void Rivo2_Roller::setWildShow(int column, std::span<const int> locks) {
    if (m_iRollState != kIdle) return;
    setResultFlag(column, {});
    TurnToOrgin();
    setItemVisble(-1, true);
    // The locks cover the whole grid. This column's share must have a number for each of the
    // ResultCount() places.
    const std::vector<int> own = ColumnOf(column, locks);
    for (int place = 0; place < ResultCount(); ++place) OwnIcon(ResultIcon(place)).setWildIcon(own[place]);
}

// setIconShow and setWildShow call the inherited setItemVisble, spelled without the second i, not
// this method.
void Rivo2_Roller::setItemVisible(int which, bool visible) {
    if (which != -1) return;
    for (const auto& icon : m_pIcon) icon->setVisible(visible);
}

Rivo2_SingleRoller::Rivo2_SingleRoller(Slot_BaseMainUILayer* screen)
    : Slot_CellRoller(screen, {.rows = 1,
                               .icons = 3,
                               .width = Rivo2::kCellWidth,
                               .itemHeight = Rivo2::kCellHeight,
                               .rollSpeed = 20,
                               .overshoot = 20,
                               .landsAlone = true}) {}

// Coins only pass by while it rolls.
int Rivo2_SingleRoller::getItemRandId() {
    // The strips match place by place, except that 4 stands at rest where 2 and 0 pass while
    // rolling. So 4 has 6 of the 13 entries at rest and 2 while rolling. setFirstResult gets the
    // resting strip only if the roller is idle.
    static constexpr int kRollingStrip[] = {2, 8, 9, 0, 3, 4, 5, 6, 7, 2, 3, 4, 2};
    static constexpr int kRestingStrip[] = {4, 8, 9, 4, 3, 4, 5, 6, 7, 4, 3, 4, 4};
    return RandomOf(m_iRollState == kIdle ? kRestingStrip : kRollingStrip);
}

void Rivo2_SingleRoller::ShowPassing(Slot_BaseIcon* icon) { OwnIcon(icon).setMaskIcon(getItemRandId()); }

void Rivo2_SingleRoller::ShowResult(Slot_BaseIcon* icon, int place) {
    OwnIcon(icon).setMaskIcon(m_iResult[place]);
}

}  // namespace SLOTCOMMON_NS
