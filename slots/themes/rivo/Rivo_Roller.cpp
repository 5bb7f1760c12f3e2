/*
 * Draws the symbols in the dragon's columns, with a flash on the best, and picks random symbols
 * for the reels.
 */
#include "slots/themes/rivo/Rivo_Roller.h"

#include "slots/families/pots/Slot_PotGameFrame.h"
#include "slots/themes/rivo/Rivo_GameLogic.h"

namespace SLOTCOMMON_NS {

void Rivo_ItemIcon::setIcon(int id) {
    constexpr int kBest = 2, kShines[] = {0, 2, 1, 3};
    // The same id again must not restart the flash.
    if (id == m_iIconId) return;
    Slot_PictureIcon::setIcon(id);
    // Ids 2 to 5 flash, with animations 0, 2, 1 and 3; from 6 on they stay plain pictures.
    if (id < kBest || id - kBest >= std::ssize(kShines)) return;
    HideFor(m_pPicture.get(), FlashSkeleton(this, "slot_iconEff_lanterns47", kShines[id - kBest], {}, 50));
}

Rivo_Roller::Rivo_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(screen, {.width = 176, .itemHeight = Rivo::kCellHeight}) {}

int Rivo_Roller::getItemRandId() {
    constexpr size_t kInFreeGames = 6;
    const int tier = Rivo_GameLogic::SymbolTier();
    const bool hasWilds = m_iIndex > 0 && m_iIndex < 4;
    const int strip[] = {hasWilds ? kWildSymbol : 6 - tier,
                         Rivo::kScatter,
                         7 - tier,
                         8 - tier,
                         9 - tier,
                         10 - tier,
                         11,
                         12,
                         13,
                         14,
                         15,
                         16};
    // Free games draw from the first six entries only, so the order of the strip matters. At tier
    // 2 a middle reel then has the wild, 0, 5, 6, 7 and 8.
    return RandomOf({strip, m_bFreeGameBG ? kInFreeGames : std::size(strip)});
}

}  // namespace SLOTCOMMON_NS
