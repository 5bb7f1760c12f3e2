// What the cases of the two "all aboard" games share.
#pragma once

#include <array>
#include <string>

#include "framework/FormatText.h"
#include "slots/families/aboard/AllAboardLogic.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "tests/slots/themes/LineGames.h"

namespace SLOTCOMMON_NS::AllAboard {

// Column by column. The player's spin costs 150 coins.
using Grid = std::array<int, kCells>;
constexpr Grid kNothing = {7, 5, 9, /**/ 8, 6, 10, /**/ 11, 7, 5, /**/ 6, 9, 8, /**/ 10, 11, 7};
constexpr Grid kTwoLines = {4, 3, 9, /**/ 4, 3, 10, /**/ 4, 1, 5, /**/ 6, 3, 8, /**/ 10, 11, 7};
constexpr Grid kScatters = {7, 5, 9, /**/ 0, 6, 10, /**/ 11, 0, 5, /**/ 6, 9, 0, /**/ 10, 11, 7};
constexpr Grid kSixBonuses = {2, 2, 9, /**/ 2, 6, 2, /**/ 11, 2, 5, /**/ 6, 9, 2, /**/ 10, 11, 7};

// The middle row, the top row, and 48 more lines that begin with a step. Only symbols 3 and 4 pay.
inline std::string Rules() {
    std::string rules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 3
ITEM_COUNT = 12
USE_WILDS = 0,0,0,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,2,4,8
ITEM_PRIZES_4 = 0,0,1,2,4
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
LINE_MODE = 2
RULE_COUNT = 50
LINE_RULES_0 = 1,4,7,10,13
LINE_RULES_1 = 0,3,6,9,12
)";
    for (int line = 2; line < 50; ++line)
        rules += FormatText("LINE_RULES_%d = %d,5,%d,%d,%d\n", line, line % 2, 6 + line / 2 % 3,
                            9 + line / 6 % 3, 12 + line / 18 % 3);
    return rules;
}

// The lines of kTwoLines take turns.
inline std::function<void(ThemePlayer&)> LinesPay(const std::string& first, const std::string& second) {
    return [=](ThemePlayer& player) {
        for (const std::string& text : {"Line 1 wins " + first, "Line 2 wins " + second})
            player.Await(
                [&] { return player.stage.Find("line_win") && player.stage.TextOf("line_win") == text; },
                "the bar says: " + text);
    };
}

}  // namespace SLOTCOMMON_NS::AllAboard
