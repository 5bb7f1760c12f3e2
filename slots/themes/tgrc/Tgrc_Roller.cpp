#include "slots/themes/tgrc/Tgrc_Roller.h"

#include "slots/families/multipliers/MultiplierBoard.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr Slot_RollerStyle kTgrcReel = {
    .rows = MultiplierBoard::kRows,
    .width = 170,
    .itemHeight = MultiplierBoard::kCellHeight,
    .fall = {.columnDelay = 8, .speed = 58, .speedLess = 5, .hop = -14.4f, .hopSpeed = 1.44f}};
constexpr Slot_DropStyle kTgrcDrop = {.out = {.columnDelay = 4, .speed = 66, .speedLess = 5},
                                      .in = {.columnDelay = 8, .speed = 58, .speedLess = 5, .above = 30},
                                      .overhang = 104.5f};

}  // namespace

Tgrc_Roller::Tgrc_Roller(Slot_BaseMainUILayer* screen)
    : Slot_MultiplierRoller(screen, kTgrcReel, kTgrcDrop) {}

void Tgrc_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    Slot_MultiplierRoller::ShowResult(icon, place);
    RaiseScatter(icon, place);
}

}  // namespace SLOTCOMMON_NS
