#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/view/Slot_BaseGameView.h"
#include "slots/themes/pearl/Pearl_DebugButton.h"
#include "slots/themes/pearl/Pearl_GameView.h"
#include "slots/themes/pearl/Pearl_Roller.h"
#include "slots/windows/activities/Slot_BaseJbdjCxAni.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/pearl/PearlCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Pearl, ThemeSuite, testing::Values(&kPearlCase));

using PearlGame = GameTest;

TEST_F(PearlGame, AReelMakesFiftyStepsASecond) {
    auto* reel = make<Pearl_Roller>(nullptr);
    reel->setIndex(4);
    scene->addChild(reel);
    reel->setResult(4, std::vector<int>(15, 3));
    reel->startRoll();
    StepSeconds(2.65f);  // 136 steps take 2.72
    EXPECT_EQ(reel->getRollerType(), Slot_BaseRoller::kRolling);
    StepSeconds(0.1f);
    EXPECT_EQ(reel->getRollerType(), Slot_BaseRoller::kPlacing);
}

TEST_F(PearlGame, ABigWinEntersTheHistoryOnceAndAReplayTurnsTheMysteryCard) {
    ThemePlayer player(*this, kPearlCase.Make());
    player.speed = 4;
    player.Enter();
    std::vector<std::pair<int, int64_t>> history;
    const auto keeper = std::exchange(
        SlotWinHistory::add, [&](int, int level, int64_t coins, int) { history.emplace_back(level, coins); });
    PearlGameInfo mega{.iWildMultiple = 1, .llWinMoney = 3000};
    std::ranges::fill(mega.iIcons, 3);
    const ThemeRound round{"mega win", {Paid(mega, 3000)}};
    player.PlayUpTo(round, 1);
    player.Await([&] { return Find("big_win_glow"); }, "the reels glow");
    player.PlayOn(14.5f);
    EXPECT_FALSE(SlotHouse::IsIdle());
    player.PlayOn(1);
    EXPECT_TRUE(SlotHouse::IsIdle());

    // Only with the bag is this one big, and the bag's box comes after its tune.
    Pearl_GameLogic::shareGameLogic()->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llNum = 3, .llValue = 500}};
    mega.llWinMoney = 300;
    const ThemeRound withBag{"with the bag", {Paid(mega, 300)}};
    player.PlayUpTo(withBag, 1);
    player.Await([&] { return dynamic_cast<Slot_BaseJbdjCxAni*>(player.Screen().m_pJbdjCxAni.get()); },
                 "the bag opens");
    player.Await(SlotHouse::IsIdle, "he may spin again");
    JbdjModel::getInstance()->m_vcJbdjInfo.clear();
    SlotWinHistory::add = keeper;
    EXPECT_EQ(history, (decltype(history){{2, 3000}, {1, 300}}));

    auto* panel = make<Pearl_DebugButton>();
    panel->initInfo(&player.Screen(), Slot_DebugButton::kTestRow, 3, 0);
    player.Screen().addChild(panel);
    panel->CallBackTestInfo(1);
    EXPECT_TRUE(Find("Offer6"));
    panel->CallBackTestInfo(2);
    EXPECT_FALSE(Find("Offer6"));
    player.Leave();

    std::string records;
    for (const ThemeStep& step : player.Round("the mystery, without three scatters").steps)
        records += step.messages.front().bytes;
    player.OpenReplay(records);
    player.Await([&] { return Find("pearl_freegame_BS_4.png") && Find("pearl_freegame_1.png"); },
                 "the card shows the recorded games and multipliers");
    player.Await([&] { return Find("wild_title"); }, "the free games begin");
    EXPECT_EQ(TextOf("wild_title"), "x10");
}

TEST_F(PearlGame, ItsRulesTurnAndAChoiceWithoutAnAnswerLeavesTheMenuInReach) {
    ThemePlayer player(*this, kPearlCase.Make(), [](const std::string&, const std::string&) {});
    player.speed = 4;
    player.Enter();
    player.Screen().CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_TRUE(Find("pearl_rule_word3.png"));
    Tap("BtnBack");

    ThemeRound round = player.Round("the first offer");
    round.steps[1].messages.front().bytes = RoomMessage(kSelectFreeGameNotice, Packed(int32_t{0}));
    player.PlayUpTo(round, 2);
    player.PlayOn(1);
    Tap("Slot_v_RD_top_btn_more.png");
    EXPECT_TRUE(Find("Slot_v_RD_top_btn_quit.png"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
