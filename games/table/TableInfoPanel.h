// What lies on the table behind the seats.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"
#include "games/table/SeatRing.h"

namespace ns_agame_qv_game {

// Draws the frames of empty seats.
class TableInfoPanel : public PZGameLayer {
public:
    void ShowSeatIcon(int place, bool show);

protected:
    TableInfoPanel(const SeatRing& ring, std::string frame) : m_ring(ring), m_frame(std::move(frame)) {}

    // Place 1 is the own seat unless the player watches.
    Vec2 SeatPoint(int place) const;

private:
    const SeatRing& m_ring;
    const std::string m_frame;
};

}  // namespace ns_agame_qv_game
