// Numbers in the lobby's lists of games that stand for something special.
#pragma once

// Kinds of entries that lead to lists.
inline constexpr int kMoreGames = -1, kSlotLobby = -2, kMiniGames = -3;
inline constexpr int kFishGame = 200;
// Places, as the chat knows them.
inline constexpr int kLobbyPlace = 997, kSlotLobbyPlace = 998, kScriptGamePlace = 990;
