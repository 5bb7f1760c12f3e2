// Games that several rooms know by their numbers, and what else stands in lists of games.
#pragma once

inline constexpr int kZuzaduGame = 10;
inline constexpr int kQiuQiuGame = 12;
inline constexpr int kMissileGame = 47;
inline constexpr int kZezoGame = 87, kNewZezoGame = 217;  // two versions of one game
inline constexpr int kFishGame = 200;
inline constexpr int kSmallGame = 996;  // the one in script that the lobby opens by itself

// Kinds of entries that lead to lists.
inline constexpr int kMoreGames = -1, kSlotLobby = -2, kMiniGames = -3;
// Places, as the chat knows them.
inline constexpr int kLobbyPlace = 997, kSlotLobbyPlace = 998, kScriptGamePlace = 990;
