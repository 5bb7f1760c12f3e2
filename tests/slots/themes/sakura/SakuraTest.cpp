#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/sakura/Sakura_DebugButton.h"
#include "slots/themes/sakura/Sakura_MainUILayer.h"
#include "slots/windows/activities/Slot_CommonActivity.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/sakura/SakuraCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Sakura, ThemeSuite, testing::Values(&kSakuraCase));

TEST(SakuraRecords, DoorsOpenAndThenGrowByTwo) {
    for (const auto& [value, next] :
         {std::pair{-2, 0}, {0, 2}, {2, 4}, {4, 6}, {-1, -1}, {-4, -4}, {INT32_MAX, INT32_MAX}})
        EXPECT_EQ(Sakura::NextDoorValue(value), next);
}

TEST(SakuraRecords, CountsAndHeightsAreChecked) {
    struct Row {
        int column, count, height;
        bool isSound;
    };
    for (const Row& row : {Row{0, 5, 1, true},
                           {0, 6, 1, false},
                           {4, 6, 1, true},
                           {4, 7, 1, false},
                           {2, 0, 1, false},
                           {2, 1, 4, true},
                           {2, 1, 5, false},
                           {2, 1, 0, false}}) {
        Sakura_ShowInfo show = {.iRollerNum = {1, 1, 1, 1, 1}};
        std::ranges::fill(show.iIconHigh, 1);
        show.iRollerNum[row.column] = row.count;
        show.iIconHigh[row.column * Sakura::kRows] = row.height;
        const auto board = Sakura_GameLogic::BoardOf(show);
        ASSERT_EQ(board.has_value(), row.isSound) << row.column << " " << row.count << " " << row.height;
        if (board) EXPECT_EQ(board->Codes()[7], kEmptyCell) << "what lies beyond a count is no scatter";
    }
}

class SakuraPlay : public GameTest {
protected:
    Sakura_MainUILayer& Screen() { return player.Screen<Sakura_MainUILayer>(); }
    std::vector<int> Doors() {
        std::vector<int> values;
        for (int row = 0; row < Sakura::kDoors; ++row) values.push_back(Screen().Door(row).Value());
        return values;
    }
    void Play(const std::string& name) {
        player.Play(name);
        player.Round(name).check(player);
    }

    ThemePlayer player{*this, kSakuraCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(SakuraPlay, DoorsMultiplyOneSpinAlsoAfterACutAndTheBagCountsOnce) {
    const ThemeRound& doors = player.Round("doors");
    player.speed = 4;
    player.Enter();
    Play("doors");
    EXPECT_EQ(Doors(), (std::vector{4, -2, 2, -2, 0}));
    EXPECT_EQ(TextOf("score"), "1,080");
    EXPECT_EQ(TextOf("ways"), "360x");
    Play("tall_symbols");
    EXPECT_EQ(Doors(), (std::vector{-2, 0, -2, -2, -2}));

    Sakura_GameLogic::shareGameLogic()->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llValue = 10}};
    ThemeRound withBag = doors;
    withBag.steps[0] = withBag.steps[0].After(PropsFallen(3));
    player.Play(withBag);
    EXPECT_EQ(Screen().m_pBottomUILayer->GetShowMoney(), 1'110);
    JbdjModel::getInstance()->m_vcJbdjInfo.clear();
    player.Leave();

    player.house.baseRecord = doors.steps[2].comeBack;
    player.Open();
    player.Await([&] { return Find("score") && TextOf("score") == "180"; }, "the chain goes on");
    EXPECT_EQ(Doors(), (std::vector{2, -2, 2, -2, 0}));
}

TEST_F(SakuraPlay, WarnsOfAPrizeLightsTheNextColumnAndHasRules) {
    player.speed = 4;
    player.Enter();
    player.PlayUpTo(player.Round("near_win"), 1);
    EXPECT_TRUE(Find("prize warning"));
    EXPECT_EQ(TextOf("ways"), "...x");
    player.Await([&] { return Find("NearWin"); }, "the second column is lit");
    EXPECT_EQ(TextOf("ways"), "5x");
    EXPECT_TRUE(Find("dark column 0") && !Find("dark column 1") && Find("dark column 4"));
    player.Await([&] { return Find("dark column 1"); }, "the light moves on");
    EXPECT_NEAR(Find("NearWin")->getPositionX(), 49.2f, 0.01f);
    player.house.TapSpin();
    player.Await(SlotHouse::IsIdle, "a fast stop ends it");
    EXPECT_FALSE(Find("NearWin") || Find("dark column 0"));
    player.Round("near_win").check(player);

    Screen().CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_TRUE(Find("Panel_3") && !Find("Panel_1"));
    Tap("BtnBack");
    EXPECT_FALSE(Screen().m_pRuleLayer);

    auto* panel = make<Sakura_DebugButton>();
    panel->initInfo(&Screen(), Slot_DebugButton::kTestRow, 1, 0);
    Screen().addChild(panel);
    panel->CallBackTestInfo(0);
    player.PlayOn(5.5f);
    EXPECT_EQ(TextOf("PopUpAmount"), "9,999,999");
    EXPECT_FLOAT_EQ(Find("PopUpAmount")->getScale(), 0.8f);
}

TEST_F(SakuraPlay, AnActivityThatBeginsInFreeGamesDoesNotBringTheBarBack) {
    SetFlag(UserFlag::kTaskWheel, true);
    player.speed = 4;
    player.Enter();
    Play("free_games");
    EXPECT_TRUE(Find("ActivityBar"));
    player.PlayUpTo(player.Round("free_games"), 3);
    player.Await([&] { return !Find("ActivityBar"); }, "free games hide it");
    Director::getInstance()->getEventDispatcher()->dispatchCustomEvent("COMMON_ACTIVITY_REFRESH");
    EXPECT_FALSE(Find("ActivityBar"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
