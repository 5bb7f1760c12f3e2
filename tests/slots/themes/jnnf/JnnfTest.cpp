#include "slots/framework/shared/Slot_BaseRuleUILayer.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"
#include "slots/themes/jnnf/Jnnf_DebugButton.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/ThreePotsCase.h"
#include "tests/slots/themes/jnnf/JnnfCase.h"

namespace SLOTCOMMON_NS {

namespace {

INSTANTIATE_TEST_SUITE_P(Jnnf, ThemeSuite, testing::Values(&kJnnfCase));

using JnnfGame = GameTest;

TEST_F(JnnfGame, PotsRiseToTheRoomsLevelAndTheLobbyHearsOfTheGrand) {
    ThemePlayer player(*this, kJnnfCase.Make(), [](const std::string&, const std::string&) {});
    auto base = ThreePotsBase<JnnfBaseInfo>();
    base.bonusType = 3;  // without a stage there is nothing to resume
    player.house.baseRecord = Greeting(base);
    player.speed = 2;
    player.Enter();

    // Two red scatters, from level 5 to 7.
    auto result =
        ThreePotsResult<JnnfGameInfo>({7, 0, 9, 12, 13, /**/ 6, 14, 0, 7, 8, /**/ 9, 16, 7, 13, 17});
    result.outcome.potLevel[ThreePots::kRed] = 7;
    const ThemeRound twoScatters{"two scatters", {Paid(result)}};
    player.Play(twoScatters);
    player.PlayOn(1);
    EXPECT_FLOAT_EQ(static_cast<ExSkeletonAnimation*>(Find("pot_red"))->getCurrent()->trackTime, 0.2964f);

    player.house.Send({RoomMessage(Jnnf::kJackpotNotice, ""), RoomServer::kAll});
    player.Await([] { return Slot_JackpotInfo::GetJackpot(kSlotJnnf) == kThreePotsGrand; },
                 "the lobby has the GRAND");

    Slot_BaseMainUILayer& screen = player.Screen();
    screen.CallBackOpenRule();
    EXPECT_TRUE(player.Press("BtnPrevious"));
    EXPECT_EQ(static_cast<Slot_BaseRuleUILayer*>(screen.m_pRuleLayer.get())->GetRulePage(), 7);
    auto* panel = make<Jnnf_DebugButton>();
    panel->initInfo(&screen, Slot_DebugButton::kSecondRow, 0, 10);
    screen.addChild(panel);
    EXPECT_TRUE(Find("fly"));
}

}  // namespace

}  // namespace SLOTCOMMON_NS
