/*
 * Draws a symbol with two more sprites on top, one for an item and one for a mystery, which an id
 * of 0 hides.
 */
#include "slots/themes/fdll/Fdll_Icon.h"

#include "slots/themes/fdll/FdllArt.h"

namespace SLOTCOMMON_NS {

Fdll_Icon::Fdll_Icon(Slot_BaseRoller* reel) : Slot_PictureIcon(reel, fdll::kSymbolFrames, {45, -50}) {}

void Fdll_Icon::onEnter() {
    Slot_PictureIcon::onEnter();
    AddPlist("gamebase_coin_u.plist");
    for (const auto& [cover, name] : {std::pair(&m_pItem, "item"), {&m_pMystery, "mystery"}}) {
        *cover = Sprite::create();
        (*cover)->setVisible(false);
        // Both have the same z-order, so the mystery, added second, lies over the item.
        addChild(cover->get(), 0, name);
    }
}

void Fdll_Icon::setBounsNum(int item) {
    Slot_PictureIcon::setBounsNum(item);
    setIconBonus(item);
}

void Fdll_Icon::Cover(Sprite* cover, int id) const {
    if (!cover) return;
    cover->setVisible(id > 0);
    if (id > 0) cover->setSpriteFrame(PictureOf(id));
}

}  // namespace SLOTCOMMON_NS
