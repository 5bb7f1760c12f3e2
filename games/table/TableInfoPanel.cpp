#include "games/table/TableInfoPanel.h"

#include "framework/FormatText.h"
#include "games/table/TableParts.h"

namespace ns_agame_qv_game {

Vec2 TableInfoPanel::SeatPoint(int place) const {
    return m_ring.Position(place, A_TableInfo::sharedTableInfo()->m_iTableState != kTableWatching);
}

void TableInfoPanel::ShowSeatIcon(int place, bool show) {
    const std::string name = FormatText("seatIcon%d", place);
    removeChildByName(name);
    if (show && m_ring.Has(place)) PutSprite(this, m_frame, SeatPoint(place), -1, name);
}

}  // namespace ns_agame_qv_game
