// A room that deals chains on a board with a top reel, for Aztec and LuckyNeko.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "slots/families/topreel/TopReelProtocol.h"
#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

// The top reel from the left, and each column from the bottom.
struct TopReelGrid {
    std::array<std::vector<int>, TopReel::kReels> reels;
    // Of the grid before: see iPosFlags.
    std::array<std::vector<int>, TopReel::kReels> flags = {};

    // With another code in a place.
    TopReelGrid With(int reel, int place, int code) const;
    // On the lowest place of so many columns from the left; those are one row high.
    TopReelGrid WithScatters(int count) const;
};

// Each refill is what the fall leaves of the grid before it.
struct TopReelGrids {
    static const TopReelGrid kLoss;
    // The threes win, one of them on the top reel and one three rows high; then the fours; then nothing.
    static const std::array<TopReelGrid, 3> kCascade;
    // A silver and a golden three win; then the five and the wild that they have become; then the new wild.
    static const std::array<TopReelGrid, 4> kFrames;
    static const char* const kRules;
};

// Deals the spins of one round. It books the steps of free games at once, and other chains at their end.
class TopReelDealer {
public:
    struct Deal {
        TopReelGrid grid;
        int64_t win = 0;
        int freeSpins = 0;  // that are won with it
        int multiple = 0;
    };
    // Whether the spin that wins free games counts as one of them, as in LuckyNeko.
    explicit TopReelDealer(bool countsTrigger = false) : m_countsTrigger(countsTrigger) {}
    TopReelDealer& Spin(const std::vector<Deal>& chain);
    // With `resumes` the player may come back after any step but the last, unless it's the first of a chain.
    ThemeRound Round(const std::string& name, bool resumes = false) const;

    // How the room would greet him now, in that state.
    TopReelBaseInfo Base(int state) const;

private:
    void AddStep(const Deal& deal, int state);

    const bool m_countsTrigger;
    TopReelGameInfo m_last = {};
    std::vector<ThemeStep> m_steps;
    int64_t m_won = 0;
};

// The spin that wins one free game wins coins too, and so does that game.
ThemeRound WinningTrigger(bool countsTrigger);

// The kinds that the requests of the last round have named in their last number.
std::vector<int> RequestKinds(ThemePlayer& player, size_t count);

}  // namespace SLOTCOMMON_NS
