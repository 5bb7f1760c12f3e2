// What the widgets of the QiuQiu table agree on.
#pragma once

#include "games/qiuqiu/QiuQiuMessages.h"
#include "games/table/SeatRing.h"

namespace ns_qiuqiu_qv_game {

using namespace ns_agame_qv_game;

// From the lower left, against the clock.
inline constexpr Vec2 kSeatOffsets[kSeats] = {{-468, -156}, {0, -156},   {468, -156}, {528, 70},
                                              {320, 260},   {-320, 260}, {-528, 70}};
inline constexpr SeatRing kRing{kSeatOffsets, {-155, -156}};

inline constexpr char kTapSound[] = "button", kChipsSound[] = "qq_xiazhu_jinbi";

// The kinds of CallBackGameAni, after kAniSeatMove.
enum AniKind {
    kAniChipsInPot = 1,
    kAniChipsAtWinner = 2,  // his place
    kAniPrizeShown = 3,     // these three with the amount
    kAniPrizeOver = 4,
    kAniYBGained = 5,
};

// The kinds of CallBackTimeOut.
enum TimeOutKind { kBetTimeOver = 1, kArrangementFinal = 2 };

// The kinds of CallBackQuickGame.
enum QuickGameKind { kQuickWithUsualAmount = 1, kQuickWithChoice = 2 };

}  // namespace ns_qiuqiu_qv_game
