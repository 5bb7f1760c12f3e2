/*
 * Draws a symbol from four stacked sprites, choosing pictures by its id, its kind and the number
 * of cells it covers. Draw sets them all; a change of the cat's badge redraws just the caption.
 */
#include "slots/themes/luckyneko/LuckyNeko_Icon.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/luckyneko/LuckyNeko_GameLogic.h"

namespace SLOTCOMMON_NS {

LuckyNeko_Icon::LuckyNeko_Icon(Slot_BaseRoller* reel)
    : Slot_TallIcon(reel, LuckyNeko::kLayout.cell.height, {30, -22}) {
    // The order is the stacking order, from the box at the back to the caption in front.
    for (WeakRef<Sprite>* layer : {&m_pBox, &m_pFrame, &m_pPicture, &m_pCaption}) *layer = AddLayer();
}

void LuckyNeko_Icon::Draw(bool) {
    const int id = m_iIconId, height = m_iCellCount;
    // Wilds have no box, so no box picture is looked up for them.
    m_pBox->setVisible(id != kWildSymbol);
    if (m_pBox->isVisible())
        ChangeSlotPicture(m_pBox.get(), FormatText("luckyneko_symbol_%d_k%d.png", id, height));
    m_pFrame->setVisible(m_iIconKind == TallCode::kSilver || m_iIconKind == TallCode::kGold);
    const char* frame =
        m_iIconKind == TallCode::kGold ? "luckyneko_symbol_jin_k%d.png" : "luckyneko_symbol_yin_k%d.png";
    if (m_pFrame->isVisible()) ChangeSlotPicture(m_pFrame.get(), FormatText(frame, height));
    // Cats have pictures for up to two cells. One of three cells takes "luckyneko_symbol_2_2.png",
    // though its box is still "luckyneko_symbol_2_k3.png".
    const int drawnHeight = id == LuckyNeko::kCat ? std::min(height, 2) : height;
    // Ids above the cat's use one picture for every height; the others have one for each.
    ShowPicture(id > LuckyNeko::kCat ? FormatText("luckyneko_symbol_%d.png", id)
                                     : FormatText("luckyneko_symbol_%d_%d.png", id, drawnHeight));
    DrawCaption();
}

void LuckyNeko_Icon::DrawCaption() {
    constexpr const char* kCaptions[] = {"luckyneko_symbol_scatter_z.png", "luckyneko_symbol_wild_z.png",
                                         "luckyneko_symbol_X2_z.png"};
    m_pCaption->setVisible(m_iIconId == TopReel::kScatter || m_iIconId == kWildSymbol || HasX2());
    if (!m_pCaption->isVisible()) return;
    // The id is the index, so the captions must stand in the order of the ids: the cat's 2 picks
    // the X2 word.
    ChangeSlotPicture(m_pCaption.get(), kCaptions[m_iIconId]);
    // Keeps the word 20 above the symbol's lower edge: -23 for one cell, -66 for two.
    m_pCaption->setPositionY(20 - LuckyNeko::kLayout.cell.height * m_iCellCount / 2);
}

void LuckyNeko_Icon::SetX2(bool wears) {
    // Kept for other symbols too, but it shows on cats alone.
    m_bWearsBadge = wears;
    DrawCaption();
}

bool LuckyNeko_Icon::HasX2() const { return m_iIconId == LuckyNeko::kCat && m_bWearsBadge; }

}  // namespace SLOTCOMMON_NS
