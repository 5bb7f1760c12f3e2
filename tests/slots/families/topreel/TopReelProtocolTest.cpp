/*
 * Checks which kind a refill has after a given state and count of free games.
 */
#include "slots/families/topreel/TopReelProtocol.h"

#include <gtest/gtest.h>

namespace SLOTCOMMON_NS {
namespace {

TEST(TopReelProtocol, TheKindOfARefillGoesByTheStateAndTheFreeGamesLeft) {
    // In state 0, 12 left of 12 gives kind 3, but 11 of 11 gives 4.
    const struct {
        int state, left, total, kind;
    } cases[] = {{0, 0, 0, 3}, {3, 10, 10, 3}, {0, 12, 12, 3}, {0, 11, 11, 4},
                 {3, 8, 8, 4}, {0, 0, 10, 4},  {1, 10, 12, 4}, {4, 0, 0, 4}};
    for (const auto& [state, left, total, kind] : cases)
        EXPECT_EQ(TopReel::RefillAfter(state, left, total), kind) << state << " " << left << " " << total;
}

}  // namespace
}  // namespace SLOTCOMMON_NS
