#include "slots/themes/tgrc/Tgrc_Roller.h"

#include "slots/effects/multipliers/MultiplierBoard.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr Slot_RollerStyle kTgrcReel = {
    .rows = MultiplierBoard::kRows,
    .width = 170,
    .itemHeight = MultiplierBoard::kCellHeight,
    .fall = {.columnDelay = 8, .speed = 58, .speedLess = 5, .hop = -14.4f, .hopSpeed = 1.44f}};
constexpr Slot_DropStyle kTgrcDrop = {.out = {.columnDelay = 4, .speed = 66, .speedLess = 5},
                                      .in = {.columnDelay = 8, .speed = 58, .speedLess = 5, .above = 30}};

constexpr int kUsualCandies[MultiplierBoard::kColumns][12] = {
    {5, 5, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6}, {8, 4, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6},
    {8, 3, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6}, {8, 6, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6},
    {8, 7, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6}, {8, 5, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6}};
constexpr int kCandiesOfLowBets[MultiplierBoard::kColumns][12] = {
    {6, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9},  {3, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9},
    {11, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9}, {11, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9},
    {6, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9},  {3, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9}};

}  // namespace

Tgrc_Roller::Tgrc_Roller(Slot_BaseMainUILayer* screen)
    : Slot_MultiplierRoller(screen, kTgrcReel, kTgrcDrop) {}

int Tgrc_Roller::getItemRandId() {
    const bool isLowBet = ScreenState::Logic()->getTotalPlayMoney() < 10;
    return RandomOf(isLowBet ? kCandiesOfLowBets[m_iIndex] : kUsualCandies[m_iIndex]);
}

// Scatters reach over their neighbours.
void Tgrc_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    Slot_MultiplierRoller::ShowResult(icon, place);
    icon->setLocalZOrder(m_iResult[place] == MultiplierBoard::kScatter ? 50 - place : 0);
}

}  // namespace SLOTCOMMON_NS
