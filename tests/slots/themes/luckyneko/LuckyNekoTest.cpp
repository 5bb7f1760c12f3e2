/*
 * Plays LuckyNeko rounds on the game's own screen and checks the multiplier, the money shown, the
 * near win, the rule pages and a refused recording. Play lets a whole round run and then calls its
 * check, while PlayUpTo and Open leave the test in the middle, where Await and PlayOn move on to
 * the moment of interest. A return after a cut is tried by setting house.baseRecord before Open.
 */
#include "common/LobbyTexts.h"
#include "slots/families/tall/Slot_TallIcon.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/luckyneko/LuckyNeko_FrameUILayer.h"
#include "slots/themes/luckyneko/LuckyNeko_MainUILayer.h"
#include "tests/slots/families/topreel/TopReelRounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/luckyneko/LuckyNekoCase.h"

namespace SLOTCOMMON_NS {
namespace {

// Only the address is taken, so it doesn't matter whether the entry in the other file is already
// constructed during static initialisation.
INSTANTIATE_TEST_SUITE_P(LuckyNeko, ThemeSuite, testing::Values(&kLuckyNekoCase));

class LuckyNekoPlay : public GameTest {
protected:
    LuckyNeko_MainUILayer& Screen() { return player.Screen<LuckyNeko_MainUILayer>(); }
    // The frame layer is held by its base type, so the cast is right only while the LuckyNeko
    // screen is open.
    int Multiple() {
        return static_cast<LuckyNeko_FrameUILayer&>(*Screen().m_pFrameUILayer.get()).Multiple();
    }
    void Play(const ThemeRound& round) {
        player.Play(round);
        round.check(player);
    }

    // Googletest builds a new fixture for each test, so each makes its own case, and a record or
    // speed set by one doesn't reach the next. The callback ignores its two strings.
    ThemePlayer player{*this, kLuckyNekoCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(LuckyNekoPlay, EachCatRaisesTheMultiplierOnceAlsoAfterACut) {
    player.speed = 4;
    player.Enter();
    // Counted before the round, so that flying cats left behind would show up as extra children.
    const size_t children = Screen().getChildrenCount();
    Play(player.Round("lucky_cats"));
    // Three cats at 2 each.
    EXPECT_EQ(TextOf("multiple"), "*6");
    EXPECT_EQ(TextOf("tips_4_1_0"), "720");
    EXPECT_EQ(Screen().getChildrenCount(), children) << "what has flown is gone";
    // One request for each of the three grids: 0 starts the spin, 3 asks for the next fall of the
    // chain.
    EXPECT_EQ(RequestKinds(player, 3), (std::vector{0, 3, 3}));
    Play(player.Round("frames"));
    EXPECT_EQ(Multiple(), 0);
    Play(player.Round("free_games"));
    EXPECT_EQ(Multiple(), 2) << "in free games a cat counts without a win";
    player.Leave();

    const TopReelGrid withCat = TopReelGrids::kCascade[1].With(6, 0, TallCode::Of(2));
    // The player comes back at the second grid, which holds a cat not yet counted on the screen.
    // The record's 6 includes it, so the screen starts at 6 - 2 = 4 and reaches 6 once the cat has
    // flown.
    player.house.baseRecord = Greeting(TopReelDealer()
                                           .Spin({{TopReelGrids::kCascade[0], 60}, {withCat, 720, 0, 6}})
                                           .Base(TopReel::kPaidRefill));
    player.Open();
    player.Await([&] { return Find("flying cat"); }, "the chain goes on");
    EXPECT_EQ(Multiple(), 4);
    player.PlayOn(2);
    EXPECT_EQ(Multiple(), 6);
    // 60 from before the cut and 720 from the grid the player comes back to.
    EXPECT_EQ(Screen().m_pBottomUILayer->GetShowMoney(), 780);
}

TEST_F(LuckyNekoPlay, TheSpinThatWinsFreeGamesIsPaidWithThemAndLeadsIntoThemAfterACut) {
    const auto& grids = TopReelGrids::kCascade;
    player.speed = 4;
    player.Enter();
    Play(WinningTrigger(true));
    player.Leave();

    TopReelDealer dealer(true);
    dealer.Spin(
        {{grids[0], 60}, {grids[1].WithScatters(3), 240, 10, 4}, {grids[2].WithScatters(3), 0, 0, 4}});
    const ThemeRound round = dealer.Round("trigger", true);
    // Comes back at the second grid, which has won both 240 and the ten free games while a fall is
    // still to come.
    player.house.baseRecord = round.steps[1].comeBack;
    const auto requests = [&] { return player.house.room.Messages(kSlotStartReq).size(); };
    // Earlier play has left requests in the same room, so only a count above this one shows a new
    // request.
    const size_t before = requests();
    player.Open();
    player.Await([&] { return requests() > before; }, "the chain goes on");
    EXPECT_EQ(RequestKinds(player, 1), std::vector{3});
    // The answer to that request, the third grid, is sent by hand; the announcement can only
    // follow once the chain has ended.
    player.house.Send(round.steps[2].messages[0]);
    player.Await([&] { return Screen().m_pFreeGameEnter.get(); }, "the free games are announced");
    EXPECT_EQ(Multiple(), 0);
    // 60 + 240, already shown when the free games are announced.
    EXPECT_EQ(Screen().m_pBottomUILayer->GetShowMoney(), 300);
}

TEST_F(LuckyNekoPlay, ANearWinMovesOnAndAFallWithoutAStoneEnds) {
    player.speed = 2;
    player.Enter();
    player.PlayUpTo(player.Round("near_win"), 1);
    player.Await([&] { return Find("nearwin"); }, "the fourth column is lit");
    // Columns stand 104 apart around the middle of six, so the fourth is centred at 104 / 2 = 52
    // and the fifth at 52 + 104 = 156.
    EXPECT_EQ(Find("nearwin")->getPositionX(), 52);
    // These names count from 0, so dark column 3 would be the fourth column, which is lit.
    EXPECT_TRUE(Find("dark column 4") && !Find("dark column 3"));
    EXPECT_EQ(Screen().m_pBottomUILayer->getBtnStatus(), Slot_BaseBottomUILayer::kLocked);
    player.PlayOn(2.5f);
    EXPECT_EQ(Screen().m_pRoller[4]->getRollerType(), Slot_BaseRoller::kRolling);
    player.Await([&] { return Find("nearwin") && Find("nearwin")->getPositionX() == 156; },
                 "the next one is lit");
    player.Await(SlotHouse::IsIdle, "the round ends");
    player.PlayOn(0.3f);
    EXPECT_FALSE(Find("nearwin") || Find("dark column 0"));

    // One stone is taken out of a reel and the reel's flags are replaced along with it. The round
    // has to come to its end with this grid too.
    TopReelGrid gap = TopReelGrids::kLoss;
    gap.reels[1].erase(gap.reels[1].begin() + 1);
    gap.flags[1] = {0, 1};
    Play(TopReelDealer().Spin({{TopReelGrids::kCascade[0], 60}, {gap}}).Round("gap"));

    player.PlayUpTo(player.Round("cascade"), 1);
    // Set while the reels turn, so that they stop with automatic spins still to come.
    Local().m_iAutoSpinNum = 5;
    player.Await([&] { return Screen().GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped; }, "they stop");
    EXPECT_EQ(Screen().m_pBottomUILayer->getBtnStatus(), Slot_BaseBottomUILayer::kLocked)
        << "also in automatic spins";
}

TEST_F(LuckyNekoPlay, AScatterOnTheLastReelLandsToTheEndAlsoIfItWinsFreeGames) {
    // The last cell of the grid, where the fourth scatter below lands.
    constexpr int kCell = TopReel::kShape.Cells() - 1;
    player.Enter();
    const TopReelGrid grid =
        TopReelGrids::kLoss.WithScatters(3).With(TopReel::kColumns, 0, TallCode::Of(TopReel::kScatter));
    const ThemeRound round = TopReelDealer().Spin({{grid, 0, 10}}).Round("four scatters");
    player.PlayUpTo(round, 1);
    player.Await([&] { return Screen().GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped; }, "they stop");
    // This soon after the stop the landing play cx must still be running, in its one-cell form,
    // although ten free games have been won.
    player.PlayOn(0.1f);
    const auto& effects = static_cast<Slot_BaseEffectMain&>(*Screen().m_pEffectMain.get());
    EXPECT_STREQ(effects.Cells().At<ExSkeletonAnimation>(kCell)->GetRunUpdateName(0), "cx_1x1");
}

TEST_F(LuckyNekoPlay, HasRulePagesAndRefusesARecording) {
    player.Enter();
    Screen().CallBackOpenRule();
    Tap("Button_1");
    EXPECT_NEAR(Find("Luckyneko_gz_fy2_btn_15_4")->getPositionX(), 835.27f, 0.1f);
    Tap("Button_1_1");
    EXPECT_FALSE(Screen().m_pRuleLayer);
    player.Leave();

    // The bytes of an ordinary loss serve as the recording, so it is the theme and not the content
    // that leads to the message box.
    player.OpenReplay(player.Round("loss").steps[0].messages[0].bytes);
    player.Await([&] { return Find("MsgBoxPanel"); }, "a box opens");
    EXPECT_EQ(TextOf("MsgBoxPanel"), VK_QvGameText::g_szGameText[731]);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
