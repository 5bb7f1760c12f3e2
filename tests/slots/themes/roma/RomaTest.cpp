#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/roma/Roma_BonusGameLayer.h"
#include "slots/themes/roma/Roma_MainUILayer.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/roma/RomaCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Roma, ThemeSuite, testing::Values(&kRomaCase));

class RomaPlay : public GameTest {
protected:
    Roma_MainUILayer& Screen() { return player.Screen<Roma_MainUILayer>(); }
    void AwaitSight(const std::string& name) {
        player.Await([&] { return Find(name); }, name + " is seen");
    }

    ThemePlayer player{*this, kRomaCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(RomaPlay, TheGateOpensOnceAndACountdownPicksForAPlayerWhoWaits) {
    ThemeRound round = player.Round("arena");
    for (ThemeStep& step : round.steps) step.taps.clear();
    player.speed = 2;
    player.Enter();
    player.PlayUpTo(round, 1);
    AwaitSight("ArenaGate");
    Tap("ArenaGate");
    AwaitSight("3 lives");
    const WeakRef<Roma_BonusGameLayer> arena = Screen().m_pBonusGameLayer;
    Tap("ArenaGate");
    player.house.PlanAnswers({{.messages = round.steps[1].messages}});
    player.PlayOn(1.7f);
    EXPECT_TRUE(arena && !Find("ArenaCoin1") && !Find("ArenaGate"));
    player.PlayOn(4.8f);
    EXPECT_EQ(TextOf("countdown"), "4");
    Screenshot("roma_countdown.png");
    player.PlayOn(3);
    EXPECT_TRUE(player.house.Requests().empty());
    AwaitSight("2 lives");
    EXPECT_EQ(TextOf("arena total"), "300");
    player.PlayOn(10);
    EXPECT_EQ(player.house.Requests(), (std::vector<SlotHouse::Request>{{kSlotStartReq, Roma::kArenaTurn}}));
    EXPECT_FALSE(Roma_GameLogic::shareGameLogic()->IsWaiting());
}

TEST_F(RomaPlay, GemsCountTheFallsAndEachUnfinishedGameHasItsOwnOffer) {
    player.speed = 4;
    player.Enter();
    player.Play("cascade");
    EXPECT_TRUE(Find("gem2") && !Find("gem3"));
    player.PlayUpTo(player.Round("more free games"), 7);
    player.Await([&] { return Screen().m_pAddFreeGame != nullptr; }, "games are added");
    EXPECT_EQ(TextOf("PopUpSpins"), "3");
    player.Await([&] { return TextOf("free games left") == "2"; }, "the first of them begins");
    EXPECT_FALSE(Find("gem1"));
    player.BeCutOff();

    const struct {
        const char* round;
        int step;
        std::string offer;
        int64_t onTheBar;
        std::string inTheArena = {};
    } kCases[] = {{"cascade", 1, "Go on with your spin?", 60},
                  {"free games", 5, "slot 3", 240},
                  {"arena", 2, "slot 4", 0, "1,200"},
                  {"arena in a free game", 5, "slot 4", 60, "90"}};
    for (const auto& [round, step, offer, onTheBar, inTheArena] : kCases) {
        SCOPED_TRACE(round);
        player.house.baseRecord = player.Round(round).steps[step].comeBack;
        player.Open();
        ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
        EXPECT_EQ(TextOf("MsgBoxPanel"),
                  offer.starts_with("slot") ? Slot_BaseText::g_szSlotText[offer.back() - '0'] : offer);
        player.Press("BtnConfirm");
        ASSERT_TRUE(RunUntil([&] { return Screen().GetMainUiType() != Slot_BaseMainUILayer::kSpinIdle; }));
        EXPECT_EQ(Screen().m_pBottomUILayer->GetShowMoney(), onTheBar);
        EXPECT_EQ(Find("1 lives") != nullptr, !inTheArena.empty());
        if (!inTheArena.empty()) EXPECT_EQ(TextOf("arena total"), inTheArena);
        player.BeCutOff();
    }
}

TEST_F(RomaPlay, ATouchSilencesAFinishedWinCardAndOnlyTheArenasGoesWithASecondOne) {
    constexpr float kCounted = 4.7f;
    player.Enter();
    for (const bool isArena : {false, true}) {
        SCOPED_TRACE(isArena);
        const ThemeRound& round = player.Round(isArena ? "arena" : "free games");
        const WeakRef<Node>& card = isArena ? Screen().m_pBonusWin : Screen().m_pFreeGameWin;
        player.speed = 4;
        player.PlayUpTo(round, round.steps.size() - isArena);  // a fall follows the arena
        player.Await([&] { return card != nullptr; }, "the win is counted");
        player.speed = 1;
        player.PlayOn(kCounted);
        TapAt({10, 10});
        player.PlayOn(0.3f);
        EXPECT_TRUE(card);
        TapAt({10, 10});
        player.PlayOn(0.3f);
        EXPECT_EQ(card == nullptr, isArena);
        if (!isArena) player.Await(SlotHouse::IsIdle, "the round ends");
    }
}

TEST_F(RomaPlay, TipsTakeTurnsAndTheRulesDrawThePayLinesThatExist) {
    player.speed = 4;
    player.Enter();
    AwaitSight("tip3");
    player.PlayOn(13);
    EXPECT_TRUE(Find("tip3"));
    player.PlayOn(1);
    EXPECT_TRUE(Find("tip0") && !Find("tip3"));

    Screen().CallBackOpenRule();
    Tap("Button_2");
    EXPECT_EQ(Find("page dot")->getPositionX(), 615);
    EXPECT_NEAR(Find("line 15")->getPosition().distance({854.9f, 82.62f}), 0, 0.01f);
    Screenshot("roma_rules.png");
    Tap("Button_1");
    Roma_GameLogic::shareGameLogic()->m_iRuleCount = 9;
    Screen().CallBackOpenRule();
    EXPECT_TRUE(Find("line 9") && !Find("line 10"));
}

TEST_F(RomaPlay, InFastPlayColumnsEmptyTogetherAndAChainIsShorter) {
    player.Enter();
    const auto lowest = [&](int column) { return Screen().m_pRoller[column]->ResultIcon(0)->getPositionY(); };
    const float home = lowest(0);
    int tenths[2] = {};  // of a second, until the second gem has come
    for (const bool isFast : {false, true}) {
        if (isFast) Screen().SetFastAuto();
        std::vector<SlotHouse::Answer> answers;
        for (const ThemeStep& step : player.Round("cascade").steps)
            answers.push_back({.messages = step.messages});
        player.house.PlanAnswers(answers);
        player.house.TapSpin();
        ASSERT_TRUE(RunUntil([&] { return lowest(0) < home; }));
        EXPECT_EQ(lowest(4) < home, isFast);
        for (; !Find("gem2") && tenths[isFast] < 200; ++tenths[isFast]) player.PlayOn(0.1f);
        player.Await(SlotHouse::IsIdle, "the chain ends");
    }
    EXPECT_GE(tenths[0] - tenths[1], 18);  // two wins are shown 0.7 s less, and one removal 0.4 s
}

TEST_F(RomaPlay, RefusesARecording) {
    player.OpenReplay(player.Round("loss").steps[0].messages[0].bytes);
    AwaitSight("MsgBoxPanel");
    EXPECT_EQ(VK_LogicLayer::shareLogicLayer()->m_iReplaySpinIndex, 0);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
