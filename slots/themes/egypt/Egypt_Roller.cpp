/*
 * Gives icons their two special looks and fades in the icons of a reel's result. Symbols from
 * kFirstLowSymbol on get a border, while the others have a picture of their own.
 */
#include "slots/themes/egypt/Egypt_Roller.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/egypt/Egypt_GameLogic.h"

namespace SLOTCOMMON_NS {

void Egypt_Icon::setJsIcon(int symbol) {
    setIcon(symbol);
    if (symbol >= Egypt::kFirstLowSymbol) return ShowBorder("slot_aj_lxl_j.png");
    ShowPicture(FormatText("slot_aj_symbol_j_%d.png", symbol));
}

// Unlike setJsIcon this stores the id itself, and a low symbol gets both a border and a picture.
void Egypt_Icon::setHsIcon(int symbol) {
    m_iIconId = symbol;
    if (symbol >= Egypt::kFirstLowSymbol) ShowBorder("slot_aj_lxl_j_2.png");
    ShowPicture(FormatText("slot_aj_symbol_j_%d_2.png", symbol));
}

void Egypt_Icon::ShowBorder(const std::string& picture) {
    // An existing border only changes its picture, so an icon never has two.
    if (m_pBorder) return ChangeSlotPicture(m_pBorder.get(), picture);
    m_pBorder = CreateSlotPicture(picture);
    addChild(m_pBorder.get(), -1);
}

void Egypt_Roller::SetIconFadeTo() {
    for (int place = 0; place < ResultCount(); ++place) {
        Slot_BaseIcon* icon = ResultIcon(place);
        // Without this the icon's children, such as the border, would stay opaque during the fade.
        icon->setCascadeOpacityEnabled(true);
        icon->setOpacity(0);
        icon->runAction(FadeIn::create(0.3f));
    }
}

}  // namespace SLOTCOMMON_NS
