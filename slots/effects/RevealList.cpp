/*
 * Builds a shuffled list of jackpot levels that ends with the winning one, and finds the level
 * that a bet unlocks.
 */
#include "slots/effects/RevealList.h"

#include <algorithm>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

std::vector<int> RevealList(int won, int unlocked, int toWin) {
    constexpr int kMostLevels = 7, kDecoys = 2;
    std::vector<int> list;
    if (won < 1 || won > kMostLevels) return list;
    // RevealList(2, 3) starts as 1 1 2 2 2 3 3. After the shuffle, whatever follows the last 2 is
    // cut off, so the third 2 is the final entry.
    for (int level = 1; level <= std::clamp(unlocked, won, kMostLevels); ++level)
        list.insert(list.end(), level == won ? toWin : kDecoys, level);
    ShuffleReveals(list);
    while (!list.empty() && list.back() != won) list.pop_back();
    return list;
}

int UnlockedLevel(std::span<const int32_t> leastBets, int64_t totalBet) {
    // The bets must ascend: with 100, 200, 500 and a total of 250, level 3 fails and 2 is the
    // answer.
    int level = static_cast<int>(leastBets.size());
    while (level > 0 && totalBet < leastBets[level - 1]) --level;
    return level;
}

void ShuffleReveals(std::vector<int>& list) {
    const int size = static_cast<int>(list.size());
    for (int i = 0; i < size && i <= size / 2; ++i) std::swap(list[i], list[Random::between(0, size - 1)]);
}

}  // namespace SLOTCOMMON_NS
