// The order in which the cards of a game of picking show a jackpot that the server has chosen.
#pragma once

#include <cstdint>
#include <span>
#include <vector>

namespace SLOTCOMMON_NS {

// Levels count from 1. Those up to the unlocked or the won one show twice at most, but the won one `toWin`
// times, and with that the list ends. It's empty if `won` is no level.
std::vector<int> RevealList(int won, int unlocked, int toWin = 3);
// The highest level whose least bet is reached; 0 if none is.
int UnlockedLevel(std::span<const int32_t> leastBets, int64_t totalBet);
// Each entry up to the middle changes places with any one.
void ShuffleReveals(std::vector<int>& list);

}  // namespace SLOTCOMMON_NS
