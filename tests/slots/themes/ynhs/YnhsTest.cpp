#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/Slot_PosConf.h"
#include "slots/themes/ynhs/Ynhs_MainUILayer.h"
#include "slots/themes/ynhs/Ynhs_RollerLayer.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/ynhs/YnhsCase.h"

namespace SLOTCOMMON_NS {
namespace {

using namespace Ynhs;

INSTANTIATE_TEST_SUITE_P(Ynhs, ThemeSuite, testing::Values(&kYnhsCase));

TEST(YnhsRules, CoinCodes) {
    const struct {
        int code;
        bool isCoin;
        int worth;
        bool hasPopUp;
    } cases[] = {{11, false, 0, false},  {12, true, 0, false},    {250, true, 2, false},
                 {-1, true, 0, false},   {-100, true, -1, false}, {-200, true, -2, false},
                 {-300, true, -3, true}, {-400, true, -4, true}};
    for (const auto& [code, isCoin, worth, hasPopUp] : cases)
        EXPECT_EQ(std::tuple(IsCoin(code), WorthOf(code), HasPopUp(code)),
                  std::tuple(isCoin, worth, hasPopUp))
            << code;
}

TEST(YnhsRules, LockCounts) {
    for (const auto& [coins, rows] :
         {std::pair(3, 5), {4, 4}, {7, 4}, {8, 3}, {15, 2}, {19, 1}, {20, 0}, {40, 0}})
        EXPECT_EQ(Ynhs_GameLogic::CalBonusLockCount(coins), rows) << coins;
}

TEST(YnhsRules, StartOrder) {
    EXPECT_EQ(Ynhs_RollerLayer::StartOrder(),
              (std::vector{0, 1,  8,  2,  9,  16, 3,  10, 17, 24, 4,  11, 18, 25, 32, 5,  12, 19, 26, 33,
                           6, 13, 20, 27, 34, 7,  14, 21, 28, 35, 15, 22, 29, 36, 23, 30, 37, 31, 38, 39}));
}

using YnhsGame = GameTest;

TEST_F(YnhsGame, DrawsItsLinesAndKeepsEarlierCoinsOffTheBoard) {
    ThemePlayer player(*this, kYnhsCase.Make(), [](const std::string&, const std::string&) {});
    const Vec2 bulletins = Slot_PosConf::g_ptBullPos;
    player.speed = 4;
    player.Enter();
    auto& screen = player.Screen<Ynhs_MainUILayer>();

    screen.CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_EQ(Find("pay_lines")->getChildrenCount(), 2 * 50);
    Screenshot("ynhs_rules.png");
    Tap("BtnBack");

    // Single precision can't tell this worth from its neighbours.
    EXPECT_EQ(YnhsLogic().GetSingleBonusWin(16'777'219), 50'331'657);

    player.PlayUpTo(player.Round("bonus_in_free_games"), 4);
    EXPECT_EQ(TextOf("lock3"), "2");
    player.Await([&] { return screen.m_pBonusWin != nullptr; }, "the bonus game is over");
    EXPECT_EQ(screen.m_pBottomUILayer->GetShowMoney(), 6 * 150);
    player.Await([&] { return screen.m_pBonusWin == nullptr; }, "its win is collected");
    EXPECT_FALSE(Find("lock3"));

    player.BeCutOff();
    EXPECT_EQ(Slot_PosConf::g_ptBullPos, bulletins);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
