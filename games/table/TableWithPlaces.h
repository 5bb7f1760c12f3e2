// What a game keeps for each place at its table.
#pragma once

#include <algorithm>
#include <array>

#include "games/table/SeatRing.h"

namespace ns_agame_qv_game {

// One record a place, counted as on the screen.
template <class Record, int kPlaces>
class TableWithPlaces : public A_TableInfo {
public:
    void TurnPlaces(int ownPlace) override {
        std::ranges::rotate(m_places, m_places.begin() + (ownPlace - kOwnPlace + kPlaces) % kPlaces);
    }

    std::array<Record, kPlaces> m_places{};
};

}  // namespace ns_agame_qv_game
