#include "slots/framework/shared/Slot_BaseRuleUILayer.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"
#include "slots/themes/jnnf/Jnnf_DebugButton.h"
#include "slots/themes/jnnf/Jnnf_Roller.h"
#include "tests/slots/themes/RoundSounds.h"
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

TEST_F(JnnfGame, OnATallPhoneAnOxGameWaitsBehindThePickAndBothHaveTheirSounds) {
    Director::getInstance()->getWindow()->setFrameSize(1560, 720);
    ThemePlayer player(*this, kJnnfCase.Make(), [](const std::string&, const std::string&) {});
    player.speed = 4;
    player.Enter();
    EXPECT_EQ(player.Screen().m_pRoller[0]->getPositionY(), -297);
    RoundSounds sounds(player, "jnnf_",
                       "close_trigger bonus_bgm jp_upgrade fn_final bonus_result main_bgm fn_bgm fn_count0 "
                       "fn_count1 fn_count2 fn_count3 fn_add0 fn_add1 fn_add2 fn_add3 fn_newcow fn_turnover");

    // The spin that opens the ox game fills the red pot too. The answer to the claim has no oxen.
    ThemeRound round = player.Round("ox_game");
    alignas(8) auto opening = *ReadRecord<JnnfGameInfo>(AsBytes(round.steps[0].messages[0].bytes));
    JnnfGameInfo answer{.gameType = kClaimRequest, .outcome = opening.outcome};
    opening.outcome.bonusType = 13;
    round.steps[0] = Spun(kClaimRequest, answer, kThreePotsGrand).Tap({"PopUpButton"});
    round.steps.insert(round.steps.begin(), Paid(opening).Tap(BonusCards(16)));
    const std::string three = "fn_count0 fn_count1 fn_count2 ", paid = "fn_add0 fn_add1 fn_add2 ";
    EXPECT_EQ(sounds.Of(round),
              "close_trigger bonus_bgm jp_upgrade fn_final bonus_result main_bgm close_trigger fn_bgm " +
                  three + "fn_newcow " + three + paid + "fn_turnover " + three + "fn_count3 " + paid +
                  "fn_add3 fn_final main_bgm");
    Screenshot("jnnf_tall.png");
}

TEST_F(JnnfGame, WithoutAStageNoOxGameIsOffered) {
    ThemePlayer player(*this, kJnnfCase.Make());
    player.house.baseRecord = Greeting(ThreePotsBase<JnnfBaseInfo>(InFreeGames(2, 3, 0)));
    player.Open();
    player.PlayOn(3);
    EXPECT_FALSE(Find("points"));
    EXPECT_TRUE(SlotHouse::IsIdle());
}

}  // namespace

}  // namespace SLOTCOMMON_NS
