/*
 * Builds a tile that hands itself to the callback when tapped. The visibility of its mark is the
 * only record of being chosen.
 */
#include "lobby/gifts/lucky/VK_YundaoSelectItem.h"

#include "common/pieces/Pieces.h"

VK_YundaoSelectItem::VK_YundaoSelectItem(int id, Node* icon, std::function<void(VK_YundaoSelectItem*)> tapped)
    : m_iItemID(id) {
    AddTouchable(this, "YD_lb_xz_dk.png", "pItem" + std::to_string(id), {},
                 [this, tapped = std::move(tapped)] { tapped(this); });
    addChild(icon);
    m_pSelectMark = AddFrame(this, "YD_lb_xz_btn.png", {44, -43}, {.z = 20});
    SetSelectFlag(false);
}
