#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/qilin/Qilin_DebugButton.h"
#include "slots/themes/qilin/Qilin_MainUILayer.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/qilin/QilinCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Qilin, ThemeSuite, testing::Values(&kQilinCase));

TEST(QilinCells, CodesTellSymbolHeightFrameAndValue) {
    struct Row {
        int code;
        Qilin::Cell cell;
        bool mayBeRecorded, isDrawn;
    };
    constexpr Row kRows[] = {{1210, {12, 1, 0, 0}, true, true},   {432, {4, 3, 2, 0}, true, true},
                             {-310, {0, 1, 0, 3}, true, true},    {-300, {0, 0, 0, 3}, true, false},
                             {-1, {-1, 0, 0, 0}, true, false},    {110, {1, 1, 0, 0}, true, true},
                             {111, {1, 1, 1, 0}, false, false},   {250, {2, 5, 0, 0}, false, false},
                             {1310, {13, 1, 0, 0}, false, false}, {-510, {0, 1, 0, 5}, false, false}};
    for (const Row& row : kRows) {
        SCOPED_TRACE(row.code);
        EXPECT_EQ(Qilin::Cell::Decode(row.code), row.cell);
        EXPECT_EQ(Qilin_GameLogic::IsSoundCode(row.code), row.mayBeRecorded);
        EXPECT_EQ(Qilin_GameLogic::CheckIconError(row.cell), row.isDrawn);
    }
    QilinGridInfo grid = QilinGrid({{-1, 250}});
    EXPECT_EQ(Qilin_GameLogic::BoardOf(grid).value().Codes()[0], kEmptyCell);
    for (const int length : {-1, 7}) {
        grid.iRollerLength[5] = length;
        EXPECT_FALSE(Qilin_GameLogic::BoardOf(grid));
    }
}

TEST(QilinCells, SymbolsLandCountedFromTheBottom) {
    struct Row {
        const char* what;
        std::vector<int> from, winners, to, landings;
    };
    const Row rows[] = {
        {"refills of one row", {310, 420, 530}, {1}, {710, 810, 310, 530}, {2, -1, 3}},
        {"a tall refill", {310, 420, 530}, {2}, {730, 310, 420}, {1, 2, -1}},
        {"silver stays", {321, 410, 330}, {0, 2}, {720, 810, 522, 410}, {2, 3, -1}},
        {"gold splits", {410, 332, 510, 310}, {1, 3}, {710, 410, 110, 110, 110, 510}, {1, 4, 5, -1}},
        {"gold that hasn't won", {332, 530}, {1}, {730, 332}, {1, -1}},
        {"a refill without room", {310, 420, 530}, {}, {740}, {-1, -1, 0}}};
    for (const Row& row : rows) {
        SlotCells wins = {};
        for (const int cell : row.winners) wins[cell] = 1;
        std::vector<int> landings =
            Qilin_GameLogic::Landings(*Qilin_GameLogic::BoardOf(QilinGrid({row.from})), wins,
                                      *Qilin_GameLogic::BoardOf(QilinGrid({row.to})));
        landings.resize(row.from.size());
        EXPECT_EQ(landings, row.landings) << row.what;
    }
}

class QilinPlay : public GameTest {
protected:
    Qilin_MainUILayer& Screen() { return player.Screen<Qilin_MainUILayer>(); }
    void AwaitNode(const std::string& name) {
        player.Await([&] { return Find(name); }, name + " is seen");
    }
    // The labels of the wheel, from the bottom of its arc.
    std::string Wheel() {
        std::multimap<float, std::string> labels;
        for (const auto& node : Find("multiple")->getParent()->getChildren())
            if (auto* label = dynamic_cast<Label*>(node.get()); label && label->getPositionX() > 300)
                labels.emplace(label->getPositionY(), label->getString());
        std::string text;
        for (const auto& [y, label] : labels) text += std::abs(y - 20) < 1 ? "[" + label + "]" : label;
        return text;
    }

    ThemePlayer player{*this, kQilinCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(QilinPlay, FramesChangeAndThreeScattersSlowReelsAndFall) {
    player.speed = 2;
    player.Enter();
    player.PlayUpTo(player.Round("frames"), 2);
    player.Await([&] { return Screen().Shown().Column(1).size() == 5; }, "the fall begins");
    std::vector<float> wilds;
    for (int place = 0; place < 3; ++place)
        wilds.push_back(Screen().m_pRoller[1]->ResultIcon(place)->getPositionY());
    EXPECT_NEAR(wilds[1] - wilds[0], 86, 0.1f) << "the wilds fall from where the golden symbol was";
    EXPECT_NEAR(wilds[2] - wilds[1], 86, 0.1f);
    player.BeCutOff();

    player.Enter();
    player.PlayUpTo(player.Round("near_win"), 1);
    AwaitNode("nearwin");
    EXPECT_EQ(Find("nearwin")->getPositionX(), 52);
    EXPECT_TRUE(Find("dark column 2") && !Find("dark column 3"));
    EXPECT_EQ(TextOf("ways"), "54");
    const Node* scatter = static_cast<Qilin_EffectMain&>(*Screen().m_pEffectMain.get()).Cells().At(0);
    const auto* window = dynamic_cast<ClippingRectangleNode*>(scatter->getParent());
    ASSERT_TRUE(window);
    EXPECT_EQ(window->getClippingRegion().size, Size(648, 546));
    player.BeCutOff();

    player.Enter();
    player.PlayUpTo(player.Round("near_win"), 2);
    AwaitNode("dark column 5");
    AwaitNode("awaited 2");
    player.Await([&] { return !Find("awaited 0"); }, "the first column is filled");
    EXPECT_TRUE(Find("awaited 1") && !Find("awaited 3"));
    player.Await(SlotHouse::IsIdle, "the round ends");
    player.Round("near_win").check(player);
    EXPECT_EQ(TextOf("ways"), "2592");

    Screen().CallBackOpenRule();
    Tap("left_btn");
    Tap("bace_btn");
    Screen().CallBackOpenRule();
    EXPECT_EQ(Find("QL_rule_qy2_4")->getPositionX(), 62) << "the rules keep their page";
    Screen().CallBackCloseRule();

    Local().m_iFreeGameAddNum = 3;
    Screen().doShowAddFreeGame(0);
    EXPECT_EQ(TextOf("PopUpSpins"), "3");
    player.PlayOn(2.2f);
    EXPECT_FALSE(Screen().m_pAddFreeGame);

    auto* panel = make<Qilin_DebugButton>();
    panel->initInfo(&Screen(), Slot_DebugButton::kTestRow, 8, 0);
    Screen().addChild(panel);
    for (const int test : {3, 4, 6, 1}) panel->CallBackTestInfo(test);
    AwaitNode("PopUpButton");
    player.PlayOn(0.3f);
    EXPECT_EQ(TextOf("PopUpSpins"), "11") << "the developer's grid has a scatter of each value";
}

TEST_F(QilinPlay, AScatterThatWinsOnTheLastReelLandsToItsEnd) {
    constexpr int kCell = (Qilin::kColumns - 1) * Qilin::kRows;
    player.Enter();
    player.PlayUpTo(player.Round("free_games"), 1);
    player.Await([&] { return Screen().GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped; }, "they stop");
    player.PlayOn(0.6f);  // the others have come to rest
    const CellEffects& cells = static_cast<Qilin_EffectMain&>(*Screen().m_pEffectMain.get()).Cells();
    EXPECT_STREQ(cells.At<ExSkeletonAnimation>(0)->GetRunUpdateName(0), "idle");
    EXPECT_STREQ(cells.At<ExSkeletonAnimation>(kCell)->GetRunUpdateName(0), "cx");
}

TEST_F(QilinPlay, ScattersAddGamesAndTheWheelFollowsTheWinsAlsoAfterACut) {
    const ThemeRound& round = player.Round("free_games");
    player.speed = 4;
    player.Enter();
    player.PlayUpTo(round, 2);
    AwaitNode("PopUpButton");
    player.PlayOn(0.3f);
    EXPECT_EQ(TextOf("PopUpSpins"), "8");
    EXPECT_EQ(TextOf("PopUpMultiple"), "x2");
    player.BeCutOff();

    player.Enter();
    player.PlayUpTo(round, 6);
    player.Await([&] { return TextOf("free games left") == "1"; }, "the scatter adds a game");
    EXPECT_EQ(Wheel(), "x1x3[x5]x7x9");
    EXPECT_EQ(TextOf("score"), "360");
    player.BeCutOff();

    player.house.baseRecord = round.steps[6].comeBack;
    player.Open();
    AwaitNode("flying multiple");
    EXPECT_EQ(Wheel(), "x1x3[x5]x7x9");
    EXPECT_EQ(TextOf("flying multiple"), "x5");
    EXPECT_EQ(TextOf("score"), "120");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
