// Grids and rules for the cases of themes on a MultiplierBoard.
#pragma once

#include <array>
#include <string>

#include "slots/families/multipliers/MultiplierBoard.h"

namespace SLOTCOMMON_NS {

// Eight of the symbols 3 and 4 win, wherever they stand.
inline constexpr const char* kMultiplierRules = R"([MAIN]
COL_COUNT = 6
ROW_COUNT = 5
ITEM_COUNT = 13
BASE_NUMS = 8,8,8,8,8,8,8,8,8,8,8,8,8
ITEM_PRIZES_3 = 0,0,0,0,0,0,0,2
ITEM_PRIZES_4 = 0,0,0,0,0,0,0,2
LINE_MODE = 4
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1,1
)";

struct MultiplierGrid {
    using Cells = std::array<int, MultiplierBoard::kCells>;
    Cells symbols = {}, values = {}, kinds = {};
    int winner = -1;  // the symbol that wins on it

    // Eight 3s win; after their fall eight 4s, none of them in the last column; after theirs nothing. The
    // symbols that win in neither are in the cells 1, 3, 4, 7, 9, 10, 12, 16, 17, 19, 20, 23 to 26, 28, 29.
    static MultiplierGrid First() { return Of("35367 43839 a4b34 36748 934ab 56378", 3); }
    MultiplierGrid Second() const { return Fallen("44 45 9 a 5 b", 4); }
    MultiplierGrid Third() const { return Fallen("8b 36 57 9 6 ", -1); }
    static MultiplierGrid Loss() { return First().Second().Third(); }

    MultiplierGrid With(std::initializer_list<int> cells, int symbol, int value = 0, int kind = 0) const {
        MultiplierGrid grid = *this;
        for (const int cell : cells) {
            grid.symbols[cell] = symbol;
            grid.values[cell] = value;
            grid.kinds[cell] = kind;
        }
        return grid;
    }

private:
    // A hexadecimal digit for each symbol, from the top; blanks are for the eye.
    static MultiplierGrid Of(std::string digits, int winner) {
        std::erase(digits, ' ');
        MultiplierGrid grid{.winner = winner};
        for (size_t cell = 0; cell < digits.size(); ++cell)
            grid.symbols.at(cell) = std::stoi(digits.substr(cell, 1), nullptr, 16);
        return grid;
    }

    // The winners go, and these come in from above.
    MultiplierGrid Fallen(const std::string& digits, int nextWinner) const {
        using MultiplierBoard::kRows;
        const Cells refill = Of(digits, 0).symbols;
        MultiplierGrid next{.winner = nextWinner};
        for (int top = 0, taken = 0; top < MultiplierBoard::kCells; top += kRows) {
            int free = top + kRows - 1;
            for (int cell = free; cell >= top; --cell)
                if (symbols[cell] != winner)
                    next = next.With({free--}, symbols[cell], values[cell], kinds[cell]);
            for (int cell = top; cell <= free; ++cell) next.symbols[cell] = refill[taken++];
        }
        return next;
    }
};

}  // namespace SLOTCOMMON_NS
