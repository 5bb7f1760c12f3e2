/*
 * Fits the common reel to Vodo: its size, how much of it shows, its background and its symbols.
 * The column must be set for the clipping to be right.
 */
#include "slots/themes/vodo/Vodo_Roller.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/vodo/Vodo_GameLogic.h"

namespace SLOTCOMMON_NS {

Vodo_Roller::Vodo_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(
          screen,
          {.rows = Vodo::kRows, .icons = 6, .width = Vodo::kCellWidth, .itemHeight = Vodo::kCellHeight}) {}

void Vodo_Roller::setIndex(int column) {
    Slot_BaseRoller::setIndex(column);
    // Minus one cell's height hides the top row on the outer reels.
    m_style.clipAbove = column == Vodo::kMiddleColumn ? 0 : -Vodo::kCellHeight;
}

void Vodo_Roller::onEnter() {
    AddPlist("slot_frame_ui.plist");
    Slot_BaseRoller::onEnter();
    setRollerBG(false);
}

void Vodo_Roller::setRollerBG(bool freeGame) {
    Slot_BaseRoller::setRollerBG(freeGame);
    // Without a window there is nothing to hang the background on. An old background is removed
    // first, so only one remains.
    if (!m_pWindow) return;
    if (m_pBackground) m_pBackground->removeFromParent();
    m_pBackground = CreateSlotPicture(freeGame ? "vodo_frame_bg_free.png" : "vodo_frame_bg_base.png");
    m_pBackground->setAnchorPoint({0.5f, 0});
    m_pBackground->setPosition(Vodo::kCellWidth / 2, -48);
    m_pWindow->addChild(m_pBackground.get(), -1);
}

int Vodo_Roller::getItemRandId() {
    // Symbol 2 is left out, so random filling never shows it.
    static constexpr int kStrip[] = {0, 1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12};
    return RandomOf(kStrip);
}

}  // namespace SLOTCOMMON_NS
