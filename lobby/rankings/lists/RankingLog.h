// What players look at in the rankings, for the server.
#pragma once

#include "lobby/logic/ReplayFile.h"
#include "lobby/main/UsageLog.h"

enum class LoggedList { kCoins, kSlots, kJackpots, kOwnJackpots };

// With kUseRankings, as the steps of replays are.
enum RankingUse { kTapsWidget = 0, kLooksAtList = 1 };

inline void LogWidgetTapped(int tab) { LogLobbyUse(kUseRankings, kTapsWidget, 0, tab); }
inline void LogListShown(LoggedList list, int page, int gameId = 0) {
    LogLobbyUse(kUseRankings, kLooksAtList, gameId, static_cast<int>(list), page);
}
inline void LogReplayTapped(LoggedList list, int page, int gameId, std::string_view replayId) {
    LogReplayUse(kReplayTapped, gameId, static_cast<int>(list), page, replayId);
}
