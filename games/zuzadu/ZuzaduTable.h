// What the widgets of the zuzadu table agree on.
#pragma once

#include "games/table/SeatRing.h"
#include "games/zuzadu/ZuzaduMessages.h"

namespace ns_zuzadujl_qv_game {

using namespace ns_agame_qv_game;

enum Place { kLeftPlace, kBottomPlace, kRightPlace, kTopPlace };

inline constexpr Vec2 kSeatOffsets[kSeats] = {{-540, 34}, {0, -222}, {540, 34}, {0, 280}};
inline constexpr SeatRing kRing{kSeatOffsets, {-540, -222}};

// The kinds of CallBackGameAni, after kAniSeatMove.
enum AniKind {
    kAniPassCoins = 1,  // with the stage of the flight, as the next two
    kAniMoreResultCoins = 2,
    kAniResultCoins = 3,
    kAniDealtTo = 4,       // a place
    kAniOwnTileShown = 5,  // the tile
    kAniDealOver = 6,
    kAniYBGained = 8,     // the amount
    kAniCoinsGained = 9,  // likewise
};

}  // namespace ns_zuzadujl_qv_game
