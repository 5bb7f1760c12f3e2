// What players do, for the server, which doesn't answer. A report that is there already keeps its function; a
// new one takes LogLobbyUse, whose values have room for coins.
#pragma once

#include "app/net/GameLogicLayer.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"

// By the way of the game rooms. Texts have 12 bytes at most.
inline void LogUse(int state, int subState = 0, int game = 0, int value1 = 0, int value2 = 0,
                   std::string_view text1 = {}, std::string_view text2 = {}) {
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(state, subState, game, value1, value2,
                                                              AsBytes(text1), AsBytes(text2));
}
// By the lobby's own message.
inline void LogLobbyUse(int state, int subState = 0, int game = 0, int64_t value1 = 0, int64_t value2 = 0) {
    VK_LogicLayer::shareLogicLayer()->RecordGameStateNew2(state, subState, game, value1, value2);
}
