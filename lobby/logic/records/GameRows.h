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
    {11, kTable, kRules},
    {kQiuQiuGame, kTable, kRules},
    {13, kTable},
    {44, kScript, kMini | kReplays},
    {49, kScript, kMini | kReplays},
    {46, kScript, kMini | kReplays},
    {kFishGame, kScript},
    {kMissileGame, kBetting},
    {43, kBetting, kMini},
    {40, kBetting, kNotListed},

    {80, kSlot, kReplays},
    {84, kSlot, kReplays},
    {228, kSlot, kReplays},
    {81, kSlot, kReplays},
    {86, kSlot, kReplays | kUpright},
    {82, kSlot, kReplays},
    {83, kSlot},
    {85, kSlot, kReplays | kUpright},
    {kZezoGame, kSlot, kReplays},
    {kNewZezoGame, kSlot, kReplays},
    {90, kSlot},
    {93, kSlot, kReplays},
    {96, kSlot, kUpright},
    {92, kSlot},
    {97, kSlot, kReplays},
    {94, kSlot, kReplays},
    {95, kSlot, kReplays},
    {98, kSlot, kReplays},
    {99, kSlot, kReplays},
    {211, kSlot, kReplays},
    {214, kSlot, kReplays},
    {212, kSlot, kReplays | kUpright},
    {210, kSlot, kReplays},
    {213, kSlot, kReplays | kUpright},
    {215, kSlot, kReplays},
    {216, kSlot, kReplays},
    {219, kSlot, kReplays},
    {218, kSlot, kReplays},
    {220, kSlot, kReplays},
    {221, kSlot, kReplays},
    {222, kSlot, kReplays | kUpright},
    {223, kSlot, kReplays | kUpright},
    {224, kSlot, kReplays},
    {225, kSlot, kReplays},
    {226, kSlot, kReplays},
    {227, kSlot, kReplays | kUpright},
    {88, kSlot, kNotListed},
    {89, kSlot, kUpright | kNotListed},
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
