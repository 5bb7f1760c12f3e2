#include "lobby/logic/models/JbdjModel.h"
#include "slots/families/tall/Slot_TallIcon.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/aztec/Aztec_GameLogic.h"
#include "slots/themes/aztec/Aztec_MainUILayer.h"
#include "slots/themes/aztec/Aztec_MsgBox.h"
#include "slots/themes/aztec/Aztec_PopUps.h"
#include "tests/kit/Packed.h"
#include "tests/slots/families/topreel/TopReelRounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/aztec/AztecCase.h"
#include "tests/slots/windows/WindowArt.h"
#include "tests/slots/windows/WindowVisit.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Aztec, ThemeSuite, testing::Values(&kAztecCase));

class AztecPlay : public GameTest {
protected:
    Aztec_MainUILayer& Screen() { return player.Screen<Aztec_MainUILayer>(); }
    void Play(const std::string& name) {
        player.Play(name);
        player.Round(name).check(player);
    }
    void TapBoard(const Vec2& place) {
        const Size window = Director::getInstance()->getWinSize();
        TapAt(Vec2(window.width, window.height) / 2 + place);
    }

    ThemePlayer player{*this, kAztecCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(AztecPlay, FramesChangeAndTheMultiplierRisesWithEachFall) {
    constexpr int kSilverCell = 8, kGoldCell = 14;
    player.speed = 2;
    player.Enter();
    player.PlayUpTo(player.Round("frames"), 2);
    EXPECT_EQ(TextOf("ways"), "4800");
    player.PlayOn(0.75f);
    EXPECT_EQ(Screen().IconAt(kSilverCell)->getIconId(), 5);
    EXPECT_EQ(Screen().IconAt(kSilverCell)->getIconKind(), TallCode::kGold);
    EXPECT_EQ(Screen().IconAt(kGoldCell)->getIconId(), 3);
    EXPECT_EQ(TextOf("multiple"), "x1");
    player.PlayOn(0.4f);
    EXPECT_EQ(TextOf("multiple"), "x2");
    player.BeCutOff();

    player.speed = 4;
    player.Enter();
    Play("frames");
    EXPECT_EQ(TextOf("multiple"), "x4");
    Play("cascade");
    EXPECT_EQ(TextOf("multiple"), "x3");
    Play("free_games");
    EXPECT_EQ(TextOf("multiple"), "x8") << "from 2 on in steps of 2, over all free spins";
    EXPECT_EQ(RequestKinds(player, 10), (std::vector{0, 3, 3, 0, 1, 4, 1, 1, 4, 4}));

    const ThemeRound trigger = WinningTrigger(false);
    player.Play(trigger);
    trigger.check(player);
}

TEST_F(AztecPlay, TheGoddessLightsTheFireOfFreeGamesUnlessTheyGoOn) {
    const ThemeRound& round = player.Round("free_games");
    const auto burns = [&] { return Find("pHuoYan") != nullptr; };
    player.speed = 4;
    player.Enter();
    player.Play(round);
    player.PlayUpTo(round, 1);
    player.Await([&] { return TextOf("multiple") == "x2"; },
                 "the door has shut, and free games lie behind it");
    EXPECT_FALSE(burns());
    player.Await(burns, "she lights it again");
    player.BeCutOff();

    player.house.baseRecord = round.steps[0].comeBack;
    player.Open();
    player.Await(burns, "it still burns when he comes back");
}

TEST_F(AztecPlay, AThirdScatterOnTheLastReelLandsToItsEnd) {
    const TopReelGrid scatters =
        TopReelGrids::kLoss.WithScatters(2).With(TopReel::kColumns, 0, TallCode::Of(TopReel::kScatter));
    const ThemeRound round = TopReelDealer().Spin({{scatters}}).Round("scatters");
    player.Enter();
    player.PlayUpTo(round, 1);
    player.Await([&] { return Screen().GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped; }, "they stop");
    player.PlayOn(0.3f);
    const CellEffects& cells = static_cast<Slot_BaseEffectMain&>(*Screen().m_pEffectMain.get()).Cells();
    const int last = Screen().Shown().Column(TopReel::kColumns - 1)[0].cell;
    EXPECT_STREQ(cells.At<ExSkeletonAnimation>(last)->GetRunUpdateName(0), "scatter1_luoxia");
}

TEST_F(AztecPlay, AfterAStopWhileAColumnBouncesEachSymbolIsSeenInItsPlace) {
    const ThemeRound round = TopReelDealer().Spin({{TopReelGrids::kLoss.WithScatters(1)}}).Round("scatter");
    player.Enter();
    player.PlayUpTo(round, 1);
    player.Await([&] { return Screen().m_pRoller[1]->getRollerType() == Slot_BaseRoller::kRising; },
                 "the column with the scatter bounces");
    player.house.TapSpin();
    player.Await(SlotHouse::IsIdle, "the spin ends");
    round.check(player);
}

TEST_F(AztecPlay, ABigWinGrowsToItsLevelATapSkipsThatAndTheBagGetsItsBox) {
    const auto open = [&](int level) {
        Screen().m_pBigWin = make<Aztec_EffectBigWin>(&Screen(), level, 90'000)->AsUsual();
        Screen().m_pBigWin->setPosition(Screen().m_pEffectMain->getPosition());
        Screen().addChild(Screen().m_pBigWin.get());
    };
    const auto isPlayed = [&](const Clip& clip) {
        return std::ranges::any_of(Screen().m_pBigWin->getChildren(), [&](const auto& child) {
            const auto* banner = dynamic_cast<SkeletonAnimation*>(child.get());
            return banner && banner->getCurrent() && banner->getCurrent()->animation == clip.In(banner);
        });
    };
    player.speed = 4;
    player.Enter();
    open(3);
    const std::pair<float, const char*> kTimeline[] = {{3, "bigwin"},   {1, "bigwin_loop"},
                                                       {1, "megawin"},  {3, "megawin_loop"},
                                                       {2, "superwin"}, {3, "superwin_loop"}};
    for (const auto& [seconds, animation] : kTimeline) {
        player.PlayOn(seconds);
        EXPECT_TRUE(isPlayed(animation)) << animation;
    }
    Screen().CallBackEndBigWin();

    Aztec_GameLogic::shareGameLogic()->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llNum = 3, .llValue = 10}};
    open(2);
    player.PlayOn(3);
    Screenshot("aztec_big_win.png");
    TapBoard({});
    player.Await([&] { return Find("BagAmount"); }, "the box opens");
    player.PlayOn(1.6f);
    EXPECT_EQ(TextOf("BagAmount"), "90,000");
    player.Await([&] { return !Screen().m_pBigWin; }, "the box has flown");
    JbdjModel::getInstance()->m_vcJbdjInfo.clear();

    open(2);
    player.PlayOn(3);
    TapBoard({});
    player.PlayOn(1.7f);
    EXPECT_TRUE(isPlayed("megawin_loop")) << "the steps that were still to come are dropped";
    Screen().CallBackEndBigWin();

    for (const int64_t win : {0, 500}) {
        Node* result = make<Aztec_EffectFreeGameWin>(&Screen(), 5, win, 30.0f);
        Screen().addChild(result);
        player.PlayOn(3);
        EXPECT_EQ(Find(Slot_BaseText::g_szSlotText[21]) != nullptr, win > 0)
            << "there's a count to cut short";
        result->removeFromParent();
    }
}

TEST_F(AztecPlay, ActivityCoinsLieOnSymbolsThatPayAndABoardWithoutSenseIsDropped) {
    player.Enter();
    Aztec_GameLogic* logic = Aztec_GameLogic::shareGameLogic();
    logic->CallBackHandleActiveMoney(1, 99);
    player.PlayUpTo(player.Round("cascade"), 1);
    for (int cell = 0; cell < TopReel::kShape.Cells(); ++cell) {
        const TallSymbol* symbol = Screen().Shown().At(cell);
        EXPECT_EQ(logic->m_iResultFlag[cell], symbol && TallCode::SymbolOf(symbol->code) >= 2) << cell;
    }
    EXPECT_EQ(logic->GameRule().getSlotPrizeResult().iScatterCount, 1) << "the top reel's fifth entry is 0";
    player.BeCutOff();

    player.Enter();
    player.PlayUpTo(TopReelDealer().Spin({{TopReelGrids::kLoss.With(2, 0, TallCode::Of(13))}}).Round("13"),
                    1);
    EXPECT_EQ(Screen().m_pTopUILayer->getBtnStatus(), Slot_BaseTopUILayer::kBroken);
}

TEST_F(AztecPlay, TellsWhatATappedSymbolPaysAndHasItsBoxAndRules) {
    WriteSlotWindowArt(shipped);
    VK_LogicLayer::shareLogicLayer()->m_iSlotAddSpeedFlag = 6;
    player.Enter();
    TapBoard({60, 40});  // the highest row of the mask
    EXPECT_EQ(TextOf("pays"), "80\n60\n40\n30");
    EXPECT_EQ(Find("pay tips")->getPosition() - Screen().m_pEffectMain->getPosition(), Vec2(140, -247));
    Screenshot("aztec_pay_tips.png");
    TapBoard({-180, 240});
    EXPECT_FALSE(Find("pay tips")) << "another symbol only closes it";
    TapBoard({-180, 240});
    EXPECT_EQ(TextOf("pays"), "15\n12\n10\n6");
    TapBoard({0, 500});
    TapBoard({-300, 240});
    EXPECT_FALSE(Find("pay tips")) << "beside the top reel";

    WindowVisit::OpenActivities();
    Screen().OnRefreshActivityIcon(false);
    const auto placeOf = [this](const char* name) { return Find(name)->convertToWorldSpaceAR({}); };
    const Vec2 board = Screen().m_pEffectMain->getPosition(), bar = placeOf("ActivityBar");
    Drag(bar + Vec2(50, -15), board, 1);
    EXPECT_NE(placeOf("ActivityBar"), bar);
    EXPECT_FALSE(Find("pay tips")) << "the finger has moved the activity bar";
    Drag(placeOf("pBtnSpeed"), board, 1);
    Tap("pBtnSpeed");
    EXPECT_GT(Director::getInstance()->getTimeScale(), 1);
    EXPECT_FALSE(Find("pay tips")) << "nor are touches of the speed button taps";

    Screen().CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_TRUE(Find("aztk_rule_5.png") && Find("aztk_rule_6_title.png"));
    Screenshot("aztec_rules.png");
    TapBoard({60, 40});
    EXPECT_FALSE(Find("pay tips"));
    Tap("BtnBack");

    player.house.Send({RoomMessage(kSlotBuyFreeGameResult, Packed(6, int64_t{0}))});
    player.Await([&] { return Aztec_MsgBox::shareMessageBox()->isRunning(); }, "a purchase is refused");
    EXPECT_EQ(TextOf("MsgBoxPanel"), Slot_BaseText::g_szSlotText[kOfferEndedText]);
    Tap("BtnConfirm");

    bool hasRefused = false;
    Aztec_MsgBox::shareMessageBox()->ShowMessage("123456789", Aztec_MsgBox::kAskPrice, &Screen(), {},
                                                 [&](Ref*) { hasRefused = true; });
    EXPECT_EQ(TextOf("price"), "123,456,789");
    EXPECT_FLOAT_EQ(Find("price")->getScale(), 0.63f);
    Tap("BtnCancel");
    player.PlayOn(0.2f);
    EXPECT_TRUE(hasRefused);

    player.PlayUpTo(player.Round("loss"), 1);
    TapBoard({60, 40});
    EXPECT_FALSE(Find("pay tips")) << "while the reels roll";
}

TEST_F(AztecPlay, ABetBeyondThePlayersLevelIsNotSpun) {
    player.Enter();
    SlotGameExtraInfo rules{};
    std::ranges::fill(rules.iNeedLevel, 99);
    rules.iNeedLevel[0] = 1;
    Slot_BaseGameLogic::m_baseLogicInfo.m_fNowExp = 1;
    player.house.Send({RoomMessage(kSlotGameExtraInfo, rules)});
    player.Await([] { return Local().m_iUnLockBetIndex == 0; }, "the room tells which bets he may play");
    const std::string coins = TextOf("money");
    player.house.TapSpin();
    EXPECT_EQ(TextOf("MsgBoxPanel"), Slot_BaseText::g_szSlotText[kBetLockedText]);
    EXPECT_EQ(TextOf("money"), coins);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
