#include <set>

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/vegas/Vegas_BonusGameLayer.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"
#include "slots/themes/vegas/Vegas_MainUILayer.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/vegas/VegasCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Vegas, ThemeSuite, testing::Values(&kVegasCase));

TEST(VegasRules, ACellIsWorthItsPercentOfTheStakeToTheCoin) {
    const struct {
        int value;
        int64_t stake, money;
    } cases[] = {{70, 1'000, 700}, {210, 100, 210}, {50, 1, 0},     {150, 20'000'000'002, 30'000'000'003},
                 {0, 150, 0},      {-2, 150, -2},   {-50, 150, -50}};
    for (const auto& [value, stake, money] : cases)
        EXPECT_EQ(Vegas_GameLogic::CellMoney(value, stake), money);
}

TEST(VegasRules, OnlyTheLastPickShowsAFaceForTheSecondTime) {
    const std::pair<int, size_t> picksAndCards[] = {{-1, 2}, {1, 2}, {2, 2},  {3, 3},
                                                    {6, 6},  {7, 6}, {127, 6}};
    for (const int multiplier : Vegas_BonusGameLayer::kFaces) {
        for (const auto& [picks, cards] : picksAndCards) {
            const std::vector<int> faces = Vegas_BonusGameLayer::PickSequence(multiplier, picks);
            ASSERT_EQ(faces.size(), cards);
            EXPECT_EQ(faces.back(), multiplier);
            EXPECT_EQ(std::ranges::count(faces, multiplier), 2);
            EXPECT_EQ(std::set(faces.begin(), faces.end()).size(), cards - 1);
        }
    }
}

using VegasGame = GameTest;

TEST_F(VegasGame, ItsJackpotsGrowToTheirCapsAndAreWonAsTheRoomHasHeardThem) {
    ThemePlayer player(*this, kVegasCase.Make(), [](const std::string&, const std::string&) {});
    auto base = *ReadRecord<Vegas_BaseInfo>(AsBytes(player.theme.base));
    base.iJpStep[Vegas::kMini] = 100;
    base.iJpMaxRate[Vegas::kMini] = 1'000;
    player.house.baseRecord = Greeting(base);
    player.Enter();
    EXPECT_EQ(TextOf("mini"), "1,650");
    EXPECT_EQ(TextOf("grand"), "300,000");

    auto& screen = player.Screen<Vegas_MainUILayer>();
    Tap("BtnMeter");
    EXPECT_TRUE(Find("MeterTips"));
    screen.CallBackOpenRule();
    Screenshot("vegas_rules.png");
    Tap("BtnPrevious");
    Screenshot("vegas_lines.png");
    Tap("BtnPrevious");
    Tap("BtnBack");
    EXPECT_TRUE(RunUntil([&] { return !screen.m_pRuleLayer; }));

    // Here he may also spin with a bet that he hasn't unlocked yet.
    SlotGameExtraInfo rules{};
    std::ranges::fill(rules.iNeedLevel, 100);
    rules.iNeedLevel[0] = 1;
    player.house.room.Send(kSlotGameExtraInfo, rules);
    ASSERT_TRUE(RunUntil([] { return Local().m_iUnLockBetIndex == 0; }));

    player.speed = 4;
    player.PlayUpTo(player.Round("respins"), 4);
    EXPECT_FALSE(Find("MeterTips"));
    player.Await([&] { return screen.m_pRespinWin != nullptr; }, "the values are collected");
    EXPECT_EQ(screen.m_pBottomUILayer->GetShowMoney(), 300'000 + 1'650 + 2'400);
    const std::vector<std::string> notices = player.house.room.Messages(Vegas::kJpNotice);
    ASSERT_EQ(notices.size(), 1u);
    const auto notice = *ReadRecord<Vegas_JpNotice>(AsBytes(notices[0]));
    EXPECT_EQ(+notice.iBetIndex, 2);
    EXPECT_EQ(+notice.llJpOffset[Vegas::kMini], 150);
}

TEST_F(VegasGame, ASpinThatWinsFreeGamesTellsAsEveryOtherHowManyAutomaticOnesAreLeft) {
    ThemePlayer player(*this, kVegasCase.Make());
    player.Enter();
    Local().m_iAutoSpinNum = 77;
    player.PlayUpTo(player.Round("free_games"), 1);
    const auto& bar = player.Screen().m_pBottomUILayer;
    player.Await([&] { return bar->getBtnStatus() == Slot_BaseBottomUILayer::kCanStop; }, "he may stop");
    EXPECT_TRUE(Find("77"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
