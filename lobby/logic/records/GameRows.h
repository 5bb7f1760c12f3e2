// What each game is, for all that must tell one kind of game from another.
#pragma once

#include <algorithm>

#include "lobby/logic/records/GameNumbers.h"

enum GameKind { kTable, kBetting, kScript, kSlot };
enum GameTrait : unsigned {
    kUpright = 1,  // the screen is turned for it
    kReplays = 2,  // its greatest wins can be watched
    kMini = 4,     // among the small games
    kRules = 8,    // has a page in the window of rules
    kNotListed = 16
};

struct GameRow {
    int id;
    GameKind kind;
    unsigned traits = 0;
};

// In the order in which the lobby lists them. Games that the configuration doesn't name are named by it.
constexpr GameRow kGames[] = {
    {kZuzaduGame, kTable, kRules},
    {kZuzaduBetGame, kTable, kRules},
    {kQiuQiuGame, kTable, kRules},
    {kHoldemGame, kTable},
    {kPlinkoGame, kScript, kMini | kReplays},
    {kCasesGame, kScript, kMini | kReplays},
    {kDiceGame, kScript, kMini | kReplays},
    {kFishGame, kScript},
    {kMissileGame, kBetting},
    {kRocketGame, kBetting, kMini},
    {kUnlistedBettingGame, kBetting, kNotListed},

    {kSlotRivo, kSlot, kReplays},
    {kSlotJjbx, kSlot, kReplays},
    {kSlotStorm, kSlot, kReplays},
    {kSlotCsfff, kSlot, kReplays},
    {kSlotVodo, kSlot, kReplays | kUpright},
    {kSlotVozo, kSlot, kReplays},
    {kSlotVU777Zavoda, kSlot},
    {kSlotAztec, kSlot, kReplays | kUpright},
    {kSlotZezo, kSlot, kReplays},
    {kSlotZaza2, kSlot, kReplays},
    {kSlotRoma, kSlot},
    {kSlotPanda, kSlot, kReplays},
    {kSlotFdll, kSlot, kUpright},
    {kSlotLuckyNeko, kSlot},
    {kSlotCfzy, kSlot, kReplays},
    {kSlotMahjong, kSlot, kReplays},
    {kSlotMahjong2, kSlot, kReplays},
    {kSlotPearl, kSlot, kReplays},
    {kSlotMmkf, kSlot, kReplays},
    {kSlotThor, kSlot, kReplays},
    {kSlotQilin, kSlot, kReplays},
    {kSlotJnnf, kSlot, kReplays | kUpright},
    {kSlotXrzm, kSlot, kReplays},
    {kSlotYnhs, kSlot, kReplays | kUpright},
    {kSlotFmyc, kSlot, kReplays},
    {kSlotTgrc, kSlot, kReplays},
    {kSlotKyxb, kSlot, kReplays},
    {kSlotRara3, kSlot, kReplays},
    {kSlotEgypt, kSlot, kReplays},
    {kSlotTree, kSlot, kReplays},
    {kSlotAce, kSlot, kReplays | kUpright},
    {kSlotAce2, kSlot, kReplays | kUpright},
    {kSlotRivo2, kSlot, kReplays},
    {kSlotBandito, kSlot, kReplays},
    {kSlotTrain, kSlot, kReplays},
    {kSlotSakura, kSlot, kReplays | kUpright},
    {kSlotVegas, kSlot, kNotListed},
    {kSlotBingo, kSlot, kUpright | kNotListed},
};

constexpr const GameRow* FindGameRow(int id) {
    const auto* found = std::ranges::find(kGames, id, &GameRow::id);
    return found == std::end(kGames) ? nullptr : found;
}

constexpr bool IsGameOf(int id, GameKind kind) {
    const GameRow* row = FindGameRow(id);
    return row && row->kind == kind;
}

constexpr bool GameHas(int id, GameTrait trait) {
    const GameRow* row = FindGameRow(id);
    return row && (row->traits & trait);
}
