// Games that several rooms know by their numbers, and what else stands in lists of games.
#pragma once

inline constexpr int kZuzaduGame = 10;
inline constexpr int kZuzaduBetGame = 11;
inline constexpr int kQiuQiuGame = 12;
inline constexpr int kHoldemGame = 13;
inline constexpr int kFishGame = 200;
inline constexpr int kSmallGame = 996;  // the one in script that the lobby opens by itself

// Games in script whose replays the rankings show.
enum ScriptReplayGame { kPlinkoGame = 44, kDiceGame = 46, kCasesGame = 49 };

inline constexpr int kUnlistedBettingGame = 40;

namespace ns_bgame_qv_game {
enum B_SUB_GAME_ID : int { kRocketGame = 43, kMissileGame = 47 };
}
using enum ns_bgame_qv_game::B_SUB_GAME_ID;

namespace SLOTCOMMON_NS {

// The slot games. 91 isn't one.
enum SLOT_SUB_GAME_ID : int {
    kSlotRivo = 80,
    kSlotCsfff = 81,
    kSlotVozo = 82,
    kSlotVU777Zavoda = 83,
    kSlotJjbx = 84,
    kSlotAztec = 85,
    kSlotVodo = 86,
    kSlotZezo = 87,
    kSlotVegas = 88,
    kSlotBingo = 89,
    kSlotRoma = 90,
    kSlotLuckyNeko = 92,
    kSlotPanda = 93,
    kSlotMahjong = 94,
    kSlotMahjong2 = 95,
    kSlotFdll = 96,
    kSlotCfzy = 97,
    kSlotPearl = 98,
    kSlotMmkf = 99,
    kSlotXrzm = 210,
    kSlotThor = 211,
    kSlotJnnf = 212,
    kSlotYnhs = 213,
    kSlotQilin = 214,
    kSlotFmyc = 215,
    kSlotTgrc = 216,
    kSlotZaza2 = 217,  // the new Zezo
    kSlotRara3 = 218,
    kSlotKyxb = 219,
    kSlotEgypt = 220,
    kSlotTree = 221,
    kSlotAce = 222,
    kSlotAce2 = 223,
    kSlotRivo2 = 224,
    kSlotBandito = 225,
    kSlotTrain = 226,
    kSlotSakura = 227,
    kSlotStorm = 228,
};

}  // namespace SLOTCOMMON_NS
using enum SLOTCOMMON_NS::SLOT_SUB_GAME_ID;

// Kinds of entries that lead to lists.
inline constexpr int kMoreGames = -1, kSlotLobby = -2, kMiniGames = -3;
// Places, as the chat knows them.
inline constexpr int kLobbyPlace = 997, kSlotLobbyPlace = 998, kScriptGamePlace = 990;
inline constexpr int kEnteredLobbyPlace = 999;  // the lobby, when the player comes
