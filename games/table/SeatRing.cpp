#include "games/table/SeatRing.h"

#include "games/table/TableParts.h"

namespace ns_agame_qv_game {

Vec2 SeatRing::Position(int place, bool isOwn) const {
    if (!Has(place)) return {-10000, -10000};
    return AtMiddle(place == kOwnPlace && isOwn ? own : offsets[place]);
}

std::vector<Vec2> SeatRing::Path(int from, int to, bool backwards) const {
    if (!Has(from) || !Has(to)) return {};
    std::vector<Vec2> path;
    int place = from;
    do {
        place = (place + Count() + (backwards ? -1 : 1)) % Count();
        path.push_back(Position(place, false));
    } while (place != to);
    if (to != kOwnPlace) return path;

    // Coming from the left, the own seat lies before the middle of the lower edge.
    if (!backwards) path.pop_back();
    path.push_back(Position(kOwnPlace, true));
    return path;
}

}  // namespace ns_agame_qv_game
