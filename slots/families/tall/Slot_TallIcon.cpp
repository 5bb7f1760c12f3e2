#include "slots/families/tall/Slot_TallIcon.h"

#include <algorithm>

#include "slots/framework/rules/SlotPrizes.h"

namespace SLOTCOMMON_NS {

Slot_TallIcon::Slot_TallIcon(Slot_BaseRoller* reel, float rowHeight, const Vec2& coinPlace)
    : Slot_PictureIcon(reel, {}, coinPlace), m_fRowHeight(rowHeight) {
    m_pBody = Node::create();
    m_pBody->setCascadeOpacityEnabled(true);
    addChild(m_pBody.get());
}

Sprite* Slot_TallIcon::AddLayer() {
    Sprite* layer = Sprite::create();
    m_pBody->addChild(layer);
    return layer;
}

void Slot_TallIcon::Show(int code, bool isBlurred) {
    const int height = TallCode::HeightOf(code);
    m_iIconId = code < 0 ? kEmptyCell : TallCode::SymbolOf(code);
    m_iIconKind = TallCode::FrameOf(code);
    m_iCellCount = std::clamp(height, 1, TallCode::kTallest);
    if (!m_pBody) return;
    m_pBody->setVisible(code >= 0);
    m_pBody->setPositionY(m_fRowHeight * (m_iCellCount - 1) / 2);
    if (height >= 1) Draw(isBlurred);
}

Slot_TallIcon* Slot_TallIcon::Alone(int code) {
    setIcon(code);
    setPositionY(-m_pBody->getPositionY());
    return this;
}

}  // namespace SLOTCOMMON_NS
