/*
 * Supplies the symbols of the base reels and builds the ox game's board from reels of a single
 * cell. Symbols that pass by are drawn at random from strips, where an id that's listed twice
 * comes up more often.
 */
#include "slots/themes/jnnf/Jnnf_Roller.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/jnnf/JnnfProtocol.h"

namespace SLOTCOMMON_NS {

Jnnf_Roller::Jnnf_Roller(Slot_BaseMainUILayer* screen)
    : ThreePotsRoller(screen, {.width = 230, .itemHeight = 126}) {}

int Jnnf_Roller::getItemRandId() {
    static constexpr int kStrip[] = {0, 1, 7, 3, 4, 5, 6, 12, 13, 14, 15, 16, 17, 0};
    return Pots().SymbolAtBet(RandomOf(kStrip), kBestSymbol);
}

// --- the ox game

Jnnf_SingleRoller::Jnnf_SingleRoller(Slot_BaseMainUILayer* screen)
    : Slot_CellRoller(
          screen,
          {.rows = 1, .icons = 3, .width = 230, .itemHeight = 137, .rollSpeed = 20, .overshoot = 20}) {}

void Jnnf_SingleRoller::onEnter() {
    Slot_CellRoller::onEnter();
    // Added to the reel and not to its window, so it remains when setItemVisble hides the window.
    AddSlotPicture(this, "jnnf_free_frame_reeldi.png", {0, -5})->setLocalZOrder(-1);
}

Slot_BaseIcon* Jnnf_SingleRoller::NewIcon() {
    auto* icon = make<Jnnf_Icon>(this);
    icon->setBBGFlag(1);
    return icon;
}

int Jnnf_SingleRoller::getItemFirstRandId() {
    // Ids 2, 16 and 17 are left out here and pass by just while a cell rolls.
    static constexpr int kRestingStrip[] = {8, 9, 10, 11, 12, 13, 14, 15, 10, 11, 12, 13, 14, 15};
    return RandomOf(kRestingStrip);
}

int Jnnf_SingleRoller::getItemRandId() {
    static constexpr int kRollingStrip[] = {2, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 12, 13, 14, 2};
    return m_iRollState == kIdle ? getItemFirstRandId() : RandomOf(kRollingStrip);
}

Jnnf_OxBoard::Jnnf_OxBoard(Slot_BaseMainUILayer* screen, int size)
    : Slot_RespinBoard(screen, {.rollTimeAdd = 25, .quickRollTime = 20}), m_iSize(size) {}

void Jnnf_OxBoard::onEnter() {
    Slot_RespinBoard::onEnter();
    const int rows = Jnnf::OxRows(m_iSize), lowest = ThreePots::IsTall() ? -417 : -337;
    AddCells<Jnnf_SingleRoller>(Jnnf::OxCells(m_iSize), [&](int cell) {
        // The lowest row keeps its height: with three rows the top one is 250 above it, with four
        // 375.
        return Vec2(131 * (cell / rows) - 262, lowest + 125 * (rows - 1 - cell % rows));
    });
    for (int cell = 0; cell < CellCount(); ++cell) Cell<Jnnf_SingleRoller>(cell)->setIcon();
}

int Jnnf_OxBoard::RollTimeOf(int cell, int) const {
    // The column replaces the given turn, so with four rows cells 4 to 7 all count as turn 1.
    return Slot_RespinBoard::RollTimeOf(cell, cell / Jnnf::OxRows(m_iSize));
}

}  // namespace SLOTCOMMON_NS
