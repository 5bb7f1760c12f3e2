// The race for coins as game servers tell it. All games handle its two messages alike.
#pragma once

#include <optional>

#include "app/net/GameProtocol.h"

// What was told lies in VK_QvCoinRankModel.
namespace CoinRace {

// Whether the player takes part in races, be there one at present or not.
bool IsOpen();
// Games show the race and ask for ranks only while it runs.
bool IsRunning();

// The request to send now; the next one is due an interval later.
CoinRankReq NextRequest(int userId);
bool IsRequestDue();

// How the player's rank has changed, by the numbers of the animations.
enum RankChange { kRankUp = 7, kRankFarUp = 8, kRankNotUp = 100 };
// Takes in a CoinRankRes; nothing if it is too short.
std::optional<RankChange> TakeRanks(Bytes message, int userId);

}  // namespace CoinRace
