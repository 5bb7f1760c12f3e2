/*
 * Draws a symbol, sharp or blurred, over a golden frame that is seen only when the cell code asks
 * for it. Both setters go through Show, and onEnter shows the stored symbol again once the frame
 * exists.
 */
#include "slots/families/cascade/Slot_FramedIcon.h"

#include "framework/FormatText.h"
#include "slots/families/cascade/CellCode.h"
#include "slots/framework/rules/SlotPrizes.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

Slot_FramedIcon::Slot_FramedIcon(Slot_BaseRoller* reel, std::string symbols, std::string frame,
                                 std::string blurred)
    : Slot_PictureIcon(reel, std::move(symbols), {45, -30}),
      m_strGoldFrame(std::move(frame)),
      m_strBlurred(std::move(blurred)) {}

void Slot_FramedIcon::onEnter() {
    Slot_PictureIcon::onEnter();
    m_pGoldFrame = AddSlotPicture(this, m_strGoldFrame);
    m_pGoldFrame->setLocalZOrder(-1);
    m_pGoldFrame->setVisible(false);
    // Before this the frame was null and Show could only skip it, so the code is rebuilt from id
    // and mark.
    if (m_iIconId >= 0) setIcon(CellCode::Of(m_iIconId, m_iIconKind == 1));
}

void Slot_FramedIcon::Show(int code, bool isBlurred) {
    m_iIconId = CellCode::SymbolOf(code);
    m_iIconKind = CellCode::MarkOf(code);
    if (!CellCode::IsKnown(code) || m_iIconKind < 0 || m_iIconKind > 1) return;
    ShowPicture(isBlurred ? FormatText(m_strBlurred, m_iIconId) : PictureOf(m_iIconId));
    if (m_pGoldFrame) m_pGoldFrame->setVisible(CellCode::IsFramed(code) && m_iIconId > kWildSymbol);
}

}  // namespace SLOTCOMMON_NS
