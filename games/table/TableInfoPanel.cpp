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
    if (show && m_ring.Has(place)) AddFrame(this, m_frame, SeatPoint(place), {.z = -1, .name = name});
}

}  // namespace ns_agame_qv_game
