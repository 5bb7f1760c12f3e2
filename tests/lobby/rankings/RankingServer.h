// The web server of a visit, with rankings, a race for coins and a slot challenge.
#pragma once

#include <string>
#include <vector>

#include "app/net/GameProtocol.h"
#include "tests/visit/Visit.h"

// In all lists the players are "Player 1" and so on, with the ids 101 and so on; the guest, who has 1,234,567
// coins and is a VIP of level 1, stands at kOwnRank.
namespace ranking_server {

inline constexpr int kOwnRank = 4;

// Bits of the player's flags.
inline constexpr int kRaceFlag = 31, kRankingsFlag = 33, kSlotReplaysFlag = 49;
// Before the visit starts: ships the art, and gives the guest these flags.
void Open(Stage& player, Visit& visit, const std::vector<int>& flags);
// Into the lobby, where these actions pop up if they are due, and no others.
bool LogIn(Visit& visit, const std::vector<int>& popups = {});

// Lists of 20 players. The first jackpots are in the games 80, 46, 44, 49 and 83, the others in 87; their
// replays are called "replay-1" and so on. The guest's own ones come in two parts of 8.
void ServeRankings(WebServer& server);
// Where the game looks for the replay of the jackpot of that rank.
std::string ReplayPath(int rank);
std::string ReplayOf(int game, int version, const std::string& records);
// A record of that size, with numbers at their positions.
std::string RecordWith(size_t size, const std::vector<std::pair<size_t, int32_t>>& numbers);

// The guest is in level 3, where the first 4 of 12 rise and the last 3 sink. With `settled` he has just risen
// from level 2 as the second, which has brought him the frame 115, and nine players share that pool.
void ServeRace(Stage& player, WebServer& server, bool settled = false, int64_t pool = 9'000'000);
// The message of a room that puts him at that rank, among the first 40.
std::string RaceReport(int userId, int rank);

// In game 80, for a fee of 50,000.
void ServeChallenge(WebServer& server, bool isOver, bool takesPart = false);
inline constexpr const char* kChallengeReplayPath = "/replays/record.txt";

}  // namespace ranking_server
