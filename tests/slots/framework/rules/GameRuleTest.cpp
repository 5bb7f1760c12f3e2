// Five reels of three rows: the cells are 0 to 2 in the first reel, 3 to 5 in the second and so on.
#include "tests/slots/framework/rules/RuleTest.h"

using SLOTCOMMON_NS::Slot_BaseGameRule;

namespace {

constexpr const char* kFiveReels = R"(
COL_COUNT = 5
ROW_COUNT = 3
ITEM_COUNT = 10
USE_WILDS = 0,0,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_1 = 0,0,100,200,500
ITEM_PRIZES_2 = 0,0,8,16,40
ITEM_PRIZES_3 = 0,0,6,12,30
ITEM_PRIZES_4 = 0,0,5,10,25
ITEM_PRIZES_5 = 0,0,10,20,50
ITEM_PRIZES_6 = 0,2,9,10,11
ITEM_PRIZES_8 = 0,0,4,5,6
RULE_COUNT = 1
LINE_RULES_0 = 1,4,7,10,13
)";

class GameRule : public RuleTest {
protected:
    const Slot_BaseGameRule& Evaluate(const std::string& changes, const std::string& grid,
                                      int wildMultiple = 1, int gameType = 0) {
        SCOPED_TRACE(changes + ": " + grid);
        Load(rule, changes, kFiveReels);
        rule.ParseGameInfo(Grid(grid), gameType, wildMultiple);
        return rule;
    }
    // The pay line is the middle row.
    std::string LineWins(const std::string& changes, const std::string& row, int wildMultiple = 1) {
        return Wins(Evaluate(changes, ". . . . . / " + row + " / . . . . .", wildMultiple));
    }

    Slot_BaseGameRule rule;
};

}  // namespace

TEST_F(GameRule, PayLines) {
    const std::string left = "LINE_MODE = 2\n", both = "LINE_MODE = 3\n",
                      wildLine = left + "FULL_WILD_LINE = 1\n";
    const std::string mixed = left +
                              "MIX_LINE_GROUPS = 0,0,4,4,0,0,5,5\n"
                              "MIX_PRIZES_4 = 0,0,5,20,25\nMIX_PRIZES_5 = 0,0,1,2,3\n";
    const std::string sixesFromRight = left + "BOTH_SIDES = 0,0,0,0,0,0,1\n";
    const struct {
        std::string changes, row;
        int wildMultiple;
        std::string wins;
    } cases[] = {
        {left, "5 1 5 6 5", 2, "0: 3x5 = 20 at 1 4 7"},
        {left, "5 1 1 6 5", 3, "0: 3x5 = 90 at 1 4 7"},
        {left, "5 5 6 5 5", 1, ""},
        {left, "5 5 5 12 5", 1, "0: 3x5 = 10 at 1 4 7"},
        {left, "5 . 5 5 2", 1, "0: 3x5 = 10 at 1 4 7"},
        {left + "GRID_DISABLES = 0,0,0,0,0,0,0,1", "5 5 5 5 5", 1, ""},
        // Symbol 8 takes no wilds, but the ones at the start of a line belong to whatever follows.
        {left, "8 1 8 8 8", 1, ""},
        {left, "1 8 8 2 2", 1, "0: 3x8 = 4 at 1 4 7"},
        {left, "1 1 1 1 1", 1, "0: 5x1 = 500 at 1 4 7 10 13"},
        {left, "1 1 1 5 6", 1, "0: 4x5 = 20 at 1 4 7 10"},
        {wildLine, "1 1 1 5 6", 1, "0: 3x1 = 100 at 1 4 7"},
        {wildLine, "1 5 5 5 5", 1, "0: 5x5 = 50 at 1 4 7 10 13"},
        // A mixed line has the name of its last symbol.
        {mixed, "2 2 3 6 6", 1, "0: 3x3 = 5 at 1 4 7"},
        {mixed, "2 2 2 3 6", 1, "0: 4x3 = 20 at 1 4 7 10"},
        {mixed, "6 6 6 7 2", 1, "0: 3x6 = 9 at 1 4 7"},
        {mixed, "1 2 3 1 5", 2, "0: 4x3 = 80 at 1 4 7 10"},
        {both + "BASE_NUMS = 3,3,3,3,3,3,2", "2 3 8 6 6", 1, "0: 2x6 = 2 at 10 13"},
        {both, "5 5 5 5 5", 1, "0: 5x5 = 50 at 1 4 7 10 13"},
        {both, "4 4 4 6 6", 1, "0: 3x4 = 5 at 1 4 7"},
        {sixesFromRight, "2 2 6 6 6", 1, "0: 3x6 = 9 at 7 10 13"},
        {sixesFromRight, "2 2 5 5 5", 1, ""},
        {"LINE_MODE = 4", "5 5 5 5 5", 1, ""},
    };
    for (const auto& c : cases) EXPECT_EQ(LineWins(c.changes, c.row, c.wildMultiple), c.wins) << c.row;
}

TEST_F(GameRule, Ways) {
    const std::string ways = "LINE_MODE = 1\n";
    const struct {
        std::string changes, grid;
        int wildMultiple;
        std::string wins;
    } cases[] = {
        {ways, "4 4 4 9 9 / 4 1 9 9 9 / 9 8 9 9 9", 1, "4: 3x4x4 = 20 at 0 1 3 4 6"},
        {ways, "4 4 4 9 9 / 4 1 9 9 9 / 9 8 9 9 9", 3, "4: 3x4x4 = 60 at 0 1 3 4 6"},
        // The wilds of the second reel go on for both symbols; the one behind the gap multiplies nothing.
        {ways, "2 1 2 9 1 / 3 9 3 9 9 / 9 9 9 9 9", 2, "2: 3x2 = 16 at 0 3 6, 3: 3x3 = 12 at 1 3 7"},
        {ways, "4 9 4 4 4 / 9 9 9 9 9 / 9 9 9 9 9", 1, ""},
        // Nothing below an unknown symbol counts.
        {ways, "4 4 12 9 9 / 9 9 4 9 9 / 9 9 9 9 9", 1, ""},
        {ways + "GRID_DISABLES = 1", "4 4 4 9 9 / 4 9 9 9 9 / 9 9 9 9 9", 1, "4: 3x4 = 5 at 1 3 6"},
    };
    for (const auto& c : cases)
        EXPECT_EQ(Wins(Evaluate(c.changes, c.grid, c.wildMultiple)), c.wins) << c.grid;
}

TEST_F(GameRule, FreeGamesHaveDisabledCellsOfTheirOwn) {
    const std::string changes = "LINE_MODE = 2\nGRID_DISABLES_FREE = 0,0,0,0,1";
    const std::string fives = ". . . . . / 5 5 5 5 5 / . . . . .";
    EXPECT_TRUE(Evaluate(changes, fives).judgeHave5OfAKind());
    EXPECT_FALSE(rule.judgeGridDisabled(4));
    EXPECT_EQ(Wins(Evaluate(changes, fives, 1, 2)), "");
    EXPECT_FALSE(rule.judgeHave5OfAKind());
    EXPECT_TRUE(rule.judgeGridDisabled(4));
}

TEST_F(GameRule, Scatters) {
    const std::string rules =
        "SCATTER_MODE = 1\nSCATTER_ID = 8,9\nSCATTER_COLS = 1,1,1,1,1\n"
        "SCATTER_MULTIPLES = 0,0,2,5,10\nSCATTER_PRIZES = 0,0,3,10,50\n";
    const struct {
        std::string changes, grid;
        int multiple, serialCount;
        std::string wins;
    } cases[] = {
        {"SCATTER_SERIAL = 1", "8 8 2 8 2 / 2 2 2 2 2 / 2 2 2 2 2", 0, 2, "-1: 3x-1 = 3 at 0 3 9"},
        {"", "8 8 2 8 2 / 2 2 2 2 2 / 2 2 2 2 2", 2, 3, "-1: 3x-1 = 3 at 0 3 9"},
        {"", "8 2 2 2 2 / 8 2 2 2 8 / 2 2 2 2 8", 5, 4, "-1: 4x-1 = 10 at 0 1 13 14"},
        {"SCATTER_SERIAL = 1\nSCATTER_COLS = 1,0,1,0,1", "8 2 8 8 8 / 2 2 2 2 2 / 2 2 2 2 2", 2, 3,
         "-1: 3x-1 = 3 at 0 6 12"},
        {"SCATTER_COUNT = 2", "8 9 8 2 2 / 2 2 2 2 2 / 2 2 2 2 2", 2, 3, "-1: 3x-1 = 3 at 0 3 6"},
        {"SCATTER_COUNT = 2\nSCATTER_MIX = 0", "8 9 8 8 2 / 2 2 2 2 2 / 2 2 2 2 2", 2, 3,
         "-1: 3x-1 = 3 at 0 6 9"},
        {"GRID_DISABLES = 1", "8 8 8 2 2 / 2 2 2 2 2 / 2 2 2 2 2", 0, 2, ""},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(Wins(Evaluate(c.changes + "\n" + rules, c.grid)), c.wins) << c.changes;
        EXPECT_EQ(rule.getSlotPrizeResult().iScatterMultiple, c.multiple) << c.changes;
        EXPECT_EQ(rule.getSlotPrizeResult().iScatterSerialCount, c.serialCount) << c.changes;
    }
    // Two that pay nothing are still known by their places.
    EXPECT_EQ(Marked(rule.getSlotPrizeResult().iScatterPos), "3 6");
    EXPECT_EQ(Marked(rule.getSlotPrizeResult().iScatterCols), "1 2");
    EXPECT_EQ(Marked(rule.getSlotPrizeResult().iWinPos), "");
}

TEST_F(GameRule, BonusSymbolsPayByTheirColumns) {
    const std::string rules =
        "BONUS_MODE = 1\nBONUS_ID = 9\nBONUS_COLS = 1,1,1,1,1\nBONUS_SERIAL = 1\n"
        "BONUS_MULTIPLES = 0,7,8\nBONUS_PRIZES = 0,4,6";
    const auto& found = Evaluate(rules, "9 9 2 9 2 / 9 2 2 2 2 / 2 2 2 2 2").getSlotPrizeResult();
    EXPECT_EQ(found.iBonusCount, 4);
    EXPECT_EQ(found.iBonusMultiple, 7);
    EXPECT_EQ(found.iBonusPrize, 6);
    EXPECT_EQ(Marked(found.iBonusCols), "0 1 3");
    EXPECT_EQ(Marked(found.iWinPos), "0 1 3 9");
}

TEST_F(GameRule, Plates) {
    const std::string item = "ITEM_PLATE = 1\nITEM_PLATE_PRIZES = 0,0,0,100,0,0,0,0,20\n";
    const std::string special =
        "ITEM_PLATE_PRIZES = 0,0,0,100\nSPECIAL_PLATE_COUNT = 2\n"
        "SPECIAL_PLATE_TYPES_0 = 4,5,-1\nSPECIAL_PLATE_TYPES_1 = 2,3,-1\nSPECIAL_PLATE_PRIZES = 30,40\n";
    const std::string all = "0 1 2 3 4 5 6 7 8 9 10 11 12 13 14";
    const struct {
        std::string changes, grid, wins;
    } cases[] = {
        {item, "3 3 3 3 3 / 3 1 3 1 3 / 3 3 3 3 3", "-103: 3x-103 = 400 at " + all},
        {item, "1 8 8 8 8 / 1 8 8 8 8 / 8 8 8 8 8", "-108: 8x-108 = 80 at " + all},
        {item, "8 8 8 8 8 / 8 1 8 8 8 / 8 8 8 8 8", ""},
        {item, "3 3 3 3 3 / 3 . 3 3 3 / 3 3 3 3 3", "-103: 3x-103 = 100 at 0 1 2 3 5 6 7 8 9 10 11 12 13 14"},
        {item + "GRID_DISABLES = 1", "5 3 3 3 3 / 3 3 3 3 3 / 3 3 3 3 3",
         "-103: 3x-103 = 100 at 1 2 3 4 5 6 7 8 9 10 11 12 13 14"},
        {item, "2 2 2 2 2 / 2 2 2 2 2 / 2 2 2 2 2", ""},
        {item, ". . . . . / . . . . . / . . . . .", ""},
        {special, "2 3 2 3 2 / 3 3 3 2 3 / 2 2 3 3 3", "-1001: 1x-1001 = 40 at " + all},
        {special, "2 3 2 3 2 / 3 3 4 2 3 / 2 2 3 3 3", ""},
        {special + item, "3 3 3 3 3 / 3 3 3 3 3 / 3 3 3 3 3", "-103: 3x-103 = 100 at " + all},
    };
    for (const auto& c : cases) EXPECT_EQ(Wins(Evaluate(c.changes, c.grid, 2)), c.wins) << c.grid;
}

TEST_F(GameRule, WinsOfASymbolFormOneGroup) {
    Evaluate("LINE_MODE = 2\nRULE_COUNT = 3\nLINE_RULES_1 = 0,3,6,9,12\nLINE_RULES_2 = 2,3,6,9,12",
             "5 5 5 2 2 / 4 4 4 2 2 / 5 2 2 2 2");
    const std::map<int, std::vector<int>> lines = {{0, {0}}, {1, {1, 2}}, {2, {-3}}};
    EXPECT_EQ(rule.m_mapLineIndexs, lines);
    EXPECT_EQ(Marked(rule.m_mapLineCells.at(1)), "0 2 3 6");
    EXPECT_EQ(rule.getSlotPrizeResult().llTotalPrize, 25);
}

TEST_F(GameRule, EachWildMayHaveItsOwnMultiple) {
    Load(rule, "LINE_MODE = 2", kFiveReels);
    std::vector<int> multiples(15, 9);
    multiples[4] = 2;
    multiples[7] = 3;
    rule.ParseGameInfoWildMul(Grid(". . . . . / 5 1 1 6 5 / . . . . ."), 0, multiples);
    EXPECT_EQ(Wins(rule), "0: 3x5 = 60 at 1 4 7");
}

TEST_F(GameRule, AChangedGridPaysButTheFallenOneIsShown) {
    Evaluate("LINE_MODE = 2\nSCATTER_MODE = 1\nSCATTER_ID = 9\nSCATTER_COLS = 1,1,1,1,1",
             "9 2 2 2 2 / 5 9 5 6 6 / 2 2 2 2 2");
    EXPECT_EQ(Wins(rule), "");
    rule.ParseChangedGrid(Grid("9 2 2 2 2 / 5 1 5 6 6 / 2 2 2 2 2"), 1);
    EXPECT_EQ(Wins(rule), "0: 3x5 = 10 at 1 4 7");
    EXPECT_EQ(rule.getItemId(4), 9);
    EXPECT_EQ(Marked(rule.getSlotPrizeResult().iScatterPos), "0 4");
    EXPECT_EQ(rule.getSlotPrizeResult().iScatterCount, 2);
}

TEST_F(GameRule, OddValuesInTheFile) {
    Load(rule,
         "LINE_RULES_0 = 1,,4,7\nMIX_LINE_GROUPS = 0,0,6,-1\nSCATTER_COUNT = 7\nSCATTER_ID = 9\n"
         "INIT_ROLLER_COUNT = 2\nINIT_ROLLER_ICON_1 = 3,4",
         kFiveReels);
    EXPECT_EQ(rule.getConfLineRules(0), (SLOTCOMMON_NS::SlotColumns{1, 4, 7, 0, 0, -1, -1, -1}));
    EXPECT_EQ(rule.getConfLineRules(-1)[0], -1);
    EXPECT_EQ(rule.m_iMixLineGroups[2] + rule.m_iMixLineGroups[3], 0);
    ASSERT_EQ(rule.m_vcInitRollerIcons.size(), 2u);
    EXPECT_EQ(rule.m_vcInitRollerIcons[1][1], 4);

    Load(rule, "", "");
    EXPECT_EQ(rule.getGridCount() + rule.getRuleCount() + rule.m_iInitRollerCount, 0);
    rule.ParseGameInfo(Grid("5 5 5 5 5"), 0, 1);
    EXPECT_EQ(Wins(rule), "");
}

TEST_F(GameRule, PayRulesOfAnUpdateCountAtTheNextEntry) {
    const std::string lines = "LINE_MODE = 2\n";
    EXPECT_EQ(LineWins(lines, "5 5 5 9 9"), "0: 3x5 = 10 at 1 4 7");
    shipped.Write("rule.conf", "[MAIN]\n" + lines + "ITEM_PRIZES_5 = 0,0,70\n" + kFiveReels);
    rule.LoadGameConf("rule.conf");
    rule.ParseGameInfo(Grid(". . . . . / 5 5 5 9 9 / . . . . ."), 0, 1);
    EXPECT_EQ(Wins(rule), "0: 3x5 = 70 at 1 4 7");
}

// Files and servers may say what they like: nothing may leave the tables or overflow.
TEST_F(GameRule, SurvivesWhatItHasNoRoomFor) {
    const std::string changes =
        "COL_COUNT = 9\nROW_COUNT = 99\nITEM_COUNT = 500\nRULE_COUNT = 1000000\nSPECIAL_PLATE_COUNT = 9\n"
        "BONUS_COUNT = -4\nSCATTER_MODE = 1\nBONUS_MODE = 1\nITEM_PLATE = 1\nMIX_PRIZES_1 = 1,1,1,1,1,1,1,1\n"
        "ITEM_PRIZES_5 = 0,0,2147483647,2147483647,2147483647,2147483647,2147483647,9999999999\n"
        "LINE_RULES_0 = 1,80,-7,4000000000\n";
    for (const char* mode : {"1", "2", "3"}) {
        Load(rule, changes + "LINE_MODE = " + mode, kFiveReels);
        std::vector<int> grid(200, 5);
        grid[0] = grid[10] = 1;
        grid[21] = -1000;
        grid[32] = 80;
        grid[43] = 2147483647;
        rule.ParseGameInfo(grid, 0, 2147483647);
        rule.ParseGameInfo({}, 0, 1);
        EXPECT_EQ(Wins(rule), "");
    }
}

TEST_F(GameRule, AllLinesMayWinFromBothSides) {
    std::string lines = "LINE_MODE = 3\nRULE_COUNT = 100\nBASE_NUMS = 0,0,0,0,2,0,2\nITEM_PRIZES_4 = 0,1\n";
    for (int line = 0; line < 100; ++line) lines += "LINE_RULES_" + std::to_string(line) + " = 1,4,7,10,13\n";
    const auto& found = Evaluate(lines, ". . . . . / 4 4 9 6 6 / . . . . .").getSlotPrizeResult();
    EXPECT_EQ(found.iPrizeItemCount, 200);
    EXPECT_EQ(found.llTotalPrize, 100 * (1 + 2));
}
