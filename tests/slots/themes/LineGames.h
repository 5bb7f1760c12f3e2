// What the cases of line games on five reels of three rows are made of.
#pragma once

#include <array>
#include <string>

#include "framework/FormatText.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

// The three rows are the lines; the symbols 3 and 4 pay. The player's spin costs 150 coins, and a prize
// counts 30 times. Symbol 0 is the scatter.
inline std::string ThreeRowRules(int symbols) {
    return "[MAIN]\nITEM_COUNT = " + std::to_string(symbols) + R"(
COL_COUNT = 5
ROW_COUNT = 3
USE_WILDS = 0,0,0,1,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,10,20,50
ITEM_PRIZES_4 = 0,0,5,10,20
LINE_MODE = 2
RULE_COUNT = 3
LINE_RULES_0 = 0,3,6,9,12
LINE_RULES_1 = 1,4,7,10,13
LINE_RULES_2 = 2,5,8,11,14
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
)";
}

// As the player sees them, from the top.
using ThreeRows = std::array<int, 15>;
constexpr ThreeRows kRowsOfNothing = {3, 5, 8, 10, 12, /**/ 6, 9, 4, 11, 7, /**/ 10, 12, 6, 5, 9};
constexpr ThreeRows kRowsOfOneLine = {6, 5, 8, 10, 12, /**/ 3, 1, 3, 11, 7, /**/ 10, 12, 6, 5, 9};

// Column by column, as a record has them.
inline void PutRows(int32_t* cells, const ThreeRows& rows) {
    for (int cell = 0; cell < 15; ++cell) cells[cell] = rows[cell % 3 * 5 + cell / 3];
}

template <class GameInfo>
GameInfo InFreeSpin(GameInfo result, int left, int total, int64_t won) {
    result.iGameType = 1;
    result.iFreeLeft = left;
    result.iFreeTotal = total;
    result.llFreeWin = won;
    return result;
}

// A result that brings so many free spins.
template <class GameInfo>
GameInfo Awarding(int spins, GameInfo result) {
    result.iFreeLeft = result.iFreeTotal = spins;
    return result;
}

inline std::function<void(ThemePlayer&)> BarShows(int64_t coins) {
    return [coins](ThemePlayer& player) {
        const int64_t shown = player.Screen().m_pBottomUILayer->GetShowMoney();
        player.Need(shown == coins, FormatText("the bar shows %d coins, not %d", coins, shown));
    };
}

}  // namespace SLOTCOMMON_NS
