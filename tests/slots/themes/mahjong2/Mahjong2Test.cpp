#include "slots/themes/mahjong2/Mahjong2_MainUILayer.h"
#include "slots/themes/mahjong2/Mahjong2_Roller.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/mahjong2/Mahjong2Case.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Mahjong2, ThemeSuite, testing::Values(&kMahjong2Case));

using Mahjong2Play = GameTest;

TEST_F(Mahjong2Play, TheDragonComesWithTheFirstFreeSpinAndAfterAWinAndGoesWhenItsReelLands) {
    ThemePlayer player(*this, kMahjong2Case.Make());
    player.speed = 3;
    player.Enter();
    auto& screen = player.Screen<Mahjong2_MainUILayer>();
    const auto& middle = static_cast<Mahjong2_Roller&>(*screen.m_pRoller[2].get());
    // A letter for each spin: with the dragon, or without.
    const auto dragonsOf = [&](const char* name) {
        std::string spins;
        ThemeRound round = player.Round(name);
        round.begin = [&](ThemePlayer&) {
            player.house.TapSpin();
            player.Await(
                [&, rolled = false]() mutable {
                    const bool rolls = middle.getRollerType() == Slot_BaseRoller::kRolling;
                    const bool isShown = screen.m_pFreeGameLong->IsShown();
                    if (!std::exchange(rolled, rolls) && rolls) spins += isShown ? "D" : "-";
                    EXPECT_FALSE(isShown && screen.GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped);
                    return SlotHouse::IsIdle();
                },
                "the round ends");
        };
        player.Play(round);
        EXPECT_FALSE(middle.m_bGolden);
        return spins;
    };
    EXPECT_EQ(dragonsOf("bought free games"), "-D-");
    player.stopsReels = true;
    EXPECT_EQ(dragonsOf("free games").substr(1), "DDD");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
