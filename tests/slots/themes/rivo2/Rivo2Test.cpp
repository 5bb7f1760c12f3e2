#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/rivo2/Rivo2_DebugButton.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/rivo2/Rivo2Case.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Rivo2, ThemeSuite, testing::Values(&kRivo2Case));

using Rivo2Game = GameTest;

TEST_F(Rivo2Game, EachBetHasItsJackpotsAndItsWildsAndTheRoomHearsOfPicksAndBets) {
    ThemePlayer player(*this, kRivo2Case.Make(), [](const std::string&, const std::string&) {});
    player.speed = 4;
    player.Enter();
    const std::pair<int, int64_t> kJackpots[] = {{0, 0},       {1, 1500},    {2, 3000}, {3, 15'000},
                                                 {4, 200'000}, {5, 400'000}, {6, 0}};
    for (const auto& [kind, coins] : kJackpots) EXPECT_EQ(Rivo2_GameLogic::getJPValue(kind), coins) << kind;

    player.Play("a sticky wild");
    const Rivo2::Cells& locks = Rivo2_GameLogic::shareGameLogic()->m_iWildLock;
    Slot_BaseMainUILayer& screen = player.Screen();
    screen.m_pBottomUILayer->SetMaxBet();
    EXPECT_EQ(std::ranges::max(locks), 0);
    EXPECT_EQ(TextOf("base_grand"), "550,000");
    screen.m_pBottomUILayer->setBetIndex(2);
    EXPECT_EQ(std::ranges::max(locks), 3);

    Slot_BaseGameLogic::m_baseActInfo = {.m_bActCoin = true, .m_iPendingCoin = 100};
    player.Play("the left pot");
    EXPECT_EQ(Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin, 100 - 14) << "the picks take some";
    std::vector<int> picks;
    for (const std::string& request : player.house.room.Messages(kSlotStartReq))
        picks.push_back(*ReadRecord<int32_t>(AsBytes(request).subspan(sizeof(Slot_GameStartReq))));
    EXPECT_EQ(picks, (std::vector{-1, -1, 6, 7, 8, 9, -2}));
    const auto bets = player.house.room.Messages(Rivo2::kChangeBetReq);
    ASSERT_EQ(bets.size(), 1u);
    EXPECT_EQ(+ReadRecord<Rivo2ChangeBetReq>(AsBytes(bets.front()))->iUnitBet, 100);

    screen.CallBackOpenRule();
    EXPECT_TRUE(Find("Panel_1") && !Find("Panel_2"));
    auto* panel = make<Rivo2_DebugButton>();
    panel->initInfo(&screen, Slot_DebugButton::kTestRow, 9, 0);
    screen.addChild(panel);
    panel->CallBackTestBtnDown();
    EXPECT_TRUE(Find("JP"));
}

TEST(Rivo2Jackpots, LongAmountsShrink) {
    const struct {
        int64_t coins;
        int usual, narrow;
    } kCases[] = {{999'999'998, 58, 50},     {999'999'999, 56, 48},        {99'999'999'999, 52, 46},
                  {999'999'999'999, 50, 42}, {99'999'999'999'999, 46, 40}, {INT64_MAX, 60, 50}};
    for (const auto& [coins, usual, narrow] : kCases) {
        EXPECT_EQ(Rivo2_GameLogic::getJpLabelScale(coins), usual) << coins;
        EXPECT_EQ(Rivo2_GameLogic::getJpDBLabelScale(coins), narrow) << coins;
    }
}

}  // namespace
}  // namespace SLOTCOMMON_NS
