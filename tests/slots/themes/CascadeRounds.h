// The rounds that every game with cascades has, from a room that plays chains.
#pragma once

#include <array>
#include <functional>
#include <string>
#include <vector>

#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

// What the room knows when it has dealt a grid.
struct CascadeState {
    std::vector<int> grid = {};
    int gameType = 0, freeLeft = 0, freeTotal = 0;
    int64_t freeWin = 0;  // of chains that are over, with the one that has won the free games
    int index = 0, multiple = 1;
    int64_t win = 0, spinWin = 0, maxWin = 0;

    BaseInfoBase Bets() const;
};

struct CascadeGame {
    static constexpr int kMaxMultiple = 100;
    static constexpr int64_t kMaxWin = 15'000;
    static constexpr int64_t kGridWin = 60;  // a prize of 2, by the rule file

    // Two grids that win, and one that doesn't; each is what the fall leaves of the one before it.
    std::array<std::vector<int>, 3> grids;
    std::array<int, 3> newCells;  // of the last one, in the first three columns: scatters go there
    int idleCell;                 // in the last column
    // Of a grid, after so many falls in the free spins before this one.
    std::function<int(bool isFree, int index, int earlierFalls)> multipleOf;
    std::function<std::string(const CascadeState&)> result, greeting;  // whole messages

    // Lines for the pictures of the second win of a chain, and of the pop-up that begins free games.
    std::string chainLine, freeGameLine;
    Sight chainSight;
    float chainSeconds;
};

// "loss", "two wins", "near win", "free games", "bought free games", "highest win", "highest win in free
// games" and "useless answers".
std::vector<ThemeRound> CascadeRounds(const CascadeGame& game);

// For an outline: a skeleton that is a golden plate.
std::string GoldFrameOutline(const std::string& skeleton, int width, int height);

// Each cell shows its symbol once: by its picture, or by an effect in its place.
void NeedWholeBoard(ThemePlayer& player);
// A round's check: that, and the bar shows so many coins.
std::function<void(ThemePlayer&)> EndsWithWin(int64_t won);

}  // namespace SLOTCOMMON_NS
