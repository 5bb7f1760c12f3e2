#include "games/zuzadu/ZuZaduJL_PassCardVal.h"

#include "framework/FormatText.h"
#include "games/table/TableParts.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

void ZuZaduJL_PassCardVal::initPassCardVal(const Vec2& anchor, Alignment alignment) {
    m_ptAnchor = anchor;
    m_iAlignment = alignment;
}

void ZuZaduJL_PassCardVal::AddPassCardVal(int pips) {
    const std::string name = FormatText("passed%d", pips);
    if (!IsPipValue(pips) || getChildByName(name)) return;
    AddFrame(this, FormatText("VZ_game_icon_ds_%d.png", pips), {}, {.name = name});
    ResetAllCardPosition();
}

void ZuZaduJL_PassCardVal::ResetAllCardPosition() {
    constexpr float kIconWidth = 26, kStep = 30;
    const float width = (static_cast<float>(getChildrenCount()) - 1) * kStep + kIconWidth;
    float x = m_ptAnchor.x - width * static_cast<float>(m_iAlignment + 1) / 2 + kIconWidth / 2;
    for (Node* icon : getChildren()) {
        icon->setPosition(x, m_ptAnchor.y);
        x += kStep;
    }
}

}  // namespace ns_zuzadujl_qv_game
