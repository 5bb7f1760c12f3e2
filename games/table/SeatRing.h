// Where the seats stand around a table, and how they turn when the player sits down.
#pragma once

#include <span>
#include <vector>

#include "app/table/A_TableInfo.h"
#include "framework/framework.h"

namespace ns_agame_qv_game {

inline constexpr int kOwnPlace = 1;

// Offsets count from the middle of the scene.
struct SeatRing {
    int Count() const { return static_cast<int>(offsets.size()); }
    bool Has(int place) const { return place >= 0 && place < Count(); }
    // `isOwn` moves place 1 aside. Other places than the table's lie far off the screen.
    Vec2 Position(int place, bool isOwn) const;
    // The points that a seat passes on its way around the table.
    std::vector<Vec2> Path(int from, int to, bool backwards) const;

    std::span<const Vec2> offsets;  // by place
    Vec2 own;                       // of the player's own seat, which leaves room for his hand
};

// Gives each seat of an array the index that its player has now that the own player has sat down;
// `serverSeatOf` tells that player's seat. Those that have no place any more leave the stage.
template <class Seats, class ServerSeatOf>
void TurnSeats(Seats& seats, A_TableInfo& table, const ServerSeatOf& serverSeatOf) {
    for (const auto& seat : std::exchange(seats, {})) {
        if (!seat) continue;
        const int place = table.GetClientPosFormMyServerPos(serverSeatOf(*seat));
        if (place >= 0 && place < std::ssize(seats) && !seats[place]) {
            seats[place] = seat;
        } else {
            seat->removeFromParent();
        }
    }
}

}  // namespace ns_agame_qv_game
