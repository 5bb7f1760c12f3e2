// Six reels of six rows: cell 6 is the top of the second reel.
#include "tests/slots/framework/rules/RuleTest.h"

using SLOTCOMMON_NS::Slot_BaseSpeGameRule;

namespace {

constexpr const char* kSixReels = R"(
COL_COUNT = 6
ROW_COUNT = 6
ITEM_COUNT = 25
USE_WILDS = 0,0,1,1,1,1,1
BASE_NUMS = 8,8,8,8,8,8,8
ITEM_PRIZES_5 = 0,0,0,0,0,0,0,20,30,40
ITEM_PRIZES_6 = 7,7,7,7,7,7,7,7,7,7
ITEM_PRIZES_24 = 0,0,3
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1,1
SCATTER_PRIZES = 0,2,5,9
SCATTER_MULTIPLES = 0,1,1,1
)";

class SpeGameRule : public RuleTest {
protected:
    std::string Evaluate(const std::string& changes, const std::string& grid, int wildMultiple = 1) {
        Load(rule, changes, kSixReels);
        rule.ParseGameInfo(Grid(grid), 0, wildMultiple);
        return Wins(rule);
    }

    Slot_BaseSpeGameRule rule;
};

}  // namespace

TEST_F(SpeGameRule, SymbolsPayByTheirNumberAnywhere) {
    const std::string rest = " / . . . . . . / . . . . . . / . . . . . . / . . . . . .";
    EXPECT_EQ(Evaluate("LINE_MODE = 4", "5 5 . 5 5 5 / 5 . 5 1 . 5" + rest, 3),
              "0: 9x5 = 90 at 0 1 6 13 18 19 24 30 31");
    EXPECT_EQ(Evaluate("LINE_MODE = 4", "5 5 . 5 5 5 / 5 . . . . 5" + rest), "");
    EXPECT_EQ(Evaluate("LINE_MODE = 4", "24 . . 24 . . / . . . . . 24" + rest), "0: 3x24 = 3 at 0 18 31");
}

TEST_F(SpeGameRule, AFullGridPaysFromItsOwnRow) {
    std::string pays = "ITEM_PRIZES_5 = 1";
    for (int count = 2; count <= 36; ++count) pays += "," + std::to_string(count * count);
    Load(rule, "LINE_MODE = 4\n" + pays, kSixReels);
    rule.ParseGameInfo(std::vector<int>(36, 5), 0, 1);
    EXPECT_EQ(rule.getSlotPrizeResult().llTotalPrize, 36 * 36);
    EXPECT_EQ(rule.getItemPrizesByItemIdAndNum(5, 2), 9);
    EXPECT_EQ(rule.getItemPrizesByItemIdAndNum(5, 80) + rule.getItemPrizesByItemIdAndNum(-1, 0), 0);
}

TEST_F(SpeGameRule, ScattersInNeighbouringColumns) {
    const std::string rest = " / . . . . . . / . . . . . . / . . . . . . / . . . . . . / . . . . . .";
    const std::string fallen = "0 0 . 0 . ." + rest;
    EXPECT_EQ(Evaluate("SCATTER_MODE = 1", fallen), "-1: 3x-1 = 5 at 0 6 18");
    EXPECT_EQ(Evaluate("SCATTER_MODE = 2", fallen), "-1: 2x-1 = 2 at 0 6");
    EXPECT_EQ(Evaluate("SCATTER_MODE = 2\nSCATTER_COLS = 0,1,1,1,1,1", ". 0 0 . . ." + rest),
              "-1: 2x-1 = 2 at 6 12");
    EXPECT_EQ(Evaluate("SCATTER_MODE = 2", ". 0 0 0 . ." + rest), "");
}
