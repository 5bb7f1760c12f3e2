// Around the play: the first visit, and the ways out of a slot game.
#include <gmock/gmock.h>

#include "app/GameApplication.h"
#include "app/hooks/PurchaseHooks.h"
#include "common/PropId.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/view/Slot_ResLoader.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/framework/screen/ScreenTest.h"

namespace SLOTCOMMON_NS {
namespace {

using SlotSession = ScreenTest;

TEST_F(SlotSession, ANewPlayerIsGuidedOnce) {
    struct Guide : ISlotNewPlayerGuide {
        void ShowGuideByIndex(int step) override { setTag(step); }
    };
    StandInFor<Guide>(SlotWindow::kNewPlayerGuide);
    Plan({kLoss});
    baseInfo.stBase.iMinBetIndex = 1;
    ASSERT_TRUE(Enter());
    const auto welcome = [] {
        Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID = kSlotRivo;
        Slot_BaseGameLogic::m_baseLogicInfo.m_iLanguageType = 1;
        Slot_BaseGameLogic::shareGameLogic()->m_iNewPlayerFlag = 1;
        Screen()->CheckShowAllGuide();
        return Screen()->getChildByName("pNewPlayPoint");
    };
    Node* guide = welcome();
    ASSERT_TRUE(guide);
    EXPECT_EQ(TextOf("total_bet"), "100");
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return guide->getTag() == 3; }));
    EXPECT_FALSE(IsIdle());

    Screen()->CallBackNewPlayerEnd();
    guide->removeFromParent();
    EXPECT_TRUE(IsIdle());
    EXPECT_FALSE(welcome());
}

TEST_F(SlotSession, LeavingAsksFirstAndTakesTheCoinsAlong) {
    Plan({kWin});
    ASSERT_TRUE(Enter());
    TapSpin();
    ASSERT_TRUE(Settle());
    Ship("sheet slot_wordUI_lanterns47.plist\n  rivo_btn_S_GN_qd.png 90x30\n");
    Screen()->CallBackExitGame();
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kLeaveText]);
    EXPECT_TRUE(SpriteFrameCache::getInstance()->findSpriteFrame("rivo_btn_S_GN_qd.png"));
    Tap("BtnConfirm");
    ASSERT_TRUE(RunUntil(HasLeft));
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 10'150);
}

// Also if the room answers only when he has gone.
TEST_F(SlotSession, WhoeverLeavesBeforeAnAnswerAsksForHisBalance) {
    int checks = 0;
    PurchaseHooks::checkBalance = [&] { ++checks; };
    const struct {
        const char* name;
        int checks;
        bool isKept;
        std::function<void()> play;
    } cases[] = {
        {"nothing", 0, false, [] {}},
        {"a whole spin", 0, false,
         [this] {
             Plan({kLoss});
             TapSpin();
             EXPECT_TRUE(Settle());
         }},
        {"props of the bag", 1, true,
         [] {
             Screen()->CallBackSendUseHjbx(0, 3);
             Clock::advance(25);
         }},
        {"free spins", 1, true, [] { Slot_BaseGameLogic::shareGameLogic()->SendBuyFreeGameStartReq(2, 0); }},
        {"a card's games, which the room has only announced", 0, true,
         [this] { room.Send(kSlotBuyFeatureMinBet, Packed(int32_t{3})); }},
        {"a card that he has only chosen", 0, false,
         [] { Lobby().m_UsePropCard = {.iFlag = 1, .iSubID = 4, .iPropID = 701}; }},
        {"bought coins, maybe with a win", 1, false, [] { Screen()->CallBackRefreshMoney(500); }},
        {"bought free spins, for whose first one he lacks the coins", 0, true,
         [this] {
             Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = 100;
             room.Send(kSlotBuyFreeGameResult, Packed(int32_t{0}, kPrice));
             EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kNoMoneyText]);
             Tap("BtnConfirm");
             EXPECT_TRUE(RunUntil(IsIdle));
         }},
    };
    for (const auto& [name, expected, isKept, play] : cases) {
        checks = 0;
        ASSERT_TRUE(Enter());
        play();
        StepSeconds(0.2f);
        Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
        ASSERT_TRUE(RunUntil(HasLeft));
        EXPECT_EQ(checks, expected) << name;
        EXPECT_EQ(BBaseGameManage::KeptRoom(kTestGame) != 0, isKept) << name;
    }
    PurchaseHooks::checkBalance.Clear();
}

// They may have cost him nearly all he had.
TEST_F(SlotSession, WhoLeavesFreeGamesBehindNeedsNoCoinsToComeBack) {
    for (const bool isBought : {false, true}) {
        SCOPED_TRACE(isBought ? "bought in the moment of the loss" : "won");
        Plan({Awarding(kLoss, 5, 5), FreeSpin(kWin, 4, 5, 300)});
        ASSERT_TRUE(Enter());
        if (!isBought) {
            TapSpin();
            ASSERT_TRUE(RunUntil([] { return Local().m_baseInfo.iFreeLeft > 0; }));
        }
        Slot_BaseGameView::shareGameView()->CallBackKickOutServer(0, "The connection is lost");
        if (isBought) room.Send(kSlotBuyFreeGameResult, Packed(int32_t{0}, 20 * kPrice));
        StepSeconds(0.5f);
        Tap("BtnConfirm");
        ASSERT_TRUE(RunUntil(HasLeft));
        EXPECT_NE(BBaseGameManage::KeptRoom(kTestGame), 0);
        BBaseGameManage::ForgetRooms();
    }
}

TEST_F(SlotSession, ActivityCoinsThatNoSymbolHasBroughtYetAreHisWhenHeLeaves) {
    ASSERT_TRUE(Enter());
    for (const auto& [kind, coins] : {std::pair{0, 40}, {1, 3}})
        room.Send(kGameActiveMoney, Packed(int32_t{kind}, int32_t{coins}));
    StepSeconds(0.2f);
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iActiCoin, 43);
}

// After 20 seconds without an answer he may leave, but not ask again: the room may have booked it.
TEST_F(SlotSession, ASilentRoomDoesNotKeepThePlayer) {
    constexpr int kCard = 701;
    StandInFor<ISlotBuyDialog>(SlotWindow::kBuyDialog);
    const struct {
        const char* name;
        int request;
        std::function<void()> ask;
    } cases[] = {
        {"a spin", kSlotStartReq, [this] { TapSpin(); }},
        {"a purchase", kSlotBuyFreeGame,
         [] {
             Screen()->CreateBuyTc(1);
             Slot_BaseGameLogic::shareGameLogic()->SendBuyFreeGameStartReq(2, 0);
         }},
        {"props of the bag", kSlotPropBagUseReq,
         [this] {
             Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = 100;
             Slot_BaseGameLogic::shareGameLogic()->m_bJbdjOpen = true;
             JbdjModel::getInstance()->m_vcJbdjInfo = {
                 {.iPropID = kPropCoinBox, .iAutoUseFlag = 1, .llValue = 40}};
             Lobby().m_vcPropInfo = {{.iPropID = kPropCoinBox, .iPropNum = 5}};
             TapSpin();
         }},
        {"a card, while it does refuse props", kSlotBuyFeaturePropReq,
         [this] {
             Lobby().m_UsePropCard = {.iFlag = 1, .iSubID = 4, .iPropID = kCard};
             Screen()->CallBackBuyFeatureCardToGame();
             StepSeconds(0.2f);
             Screen()->CallBackSendUseHjbx(0, 3);
             StepSeconds(0.2f);
             room.Send(kSlotPropBagUsed, Packed(int32_t{0}, int32_t{3}, int32_t{0}, int64_t{0}, '\0'));
             StepSeconds(0.5f);
             Tap("BtnConfirm");
         }},
    };
    for (const auto& [name, request, ask] : cases) {
        SCOPED_TRACE(name);
        ASSERT_TRUE(Enter());
        ask();
        ASSERT_EQ(Sent(request).size(), 1u);
        room.Send(0xA014, Packed(int32_t{0}));  // the theme's word on something else
        for (const bool isOver : {false, true}) {
            Clock::advance(isOver ? 4 : 17);
            StepSeconds(0.1f);
            EXPECT_EQ(Screen()->m_pTopUILayer->getBtnStatus() == Slot_BaseTopUILayer::kBroken, isOver);
        }
        EXPECT_FALSE(Find(SlotWindow::kBuyDialog));
        TapSpin();
        EXPECT_EQ(Sent(request).size(), 1u);
        Tap("Slot_v_RD_top_btn_more.png");
        Tap("Slot_v_RD_top_btn_quit.png");
        StepSeconds(0.5f);
        Tap("BtnConfirm");
        ASSERT_TRUE(RunUntil(HasLeft));
    }
}

// The answer comes at last, while he reads the question.
TEST_F(SlotSession, NothingIsBetBehindTheQuestionWhetherToLeave) {
    ASSERT_TRUE(Enter());
    Local().m_iAutoSpinNum = -1;
    TapSpin();
    StepSeconds(0.2f);
    Clock::advance(20);
    StepSeconds(0.1f);
    Tap("Slot_v_RD_top_btn_more.png");
    Tap("Slot_v_RD_top_btn_quit.png");
    StepSeconds(0.5f);
    room.Send(kSlotGameInfo, kLoss);
    StepSeconds(12);
    EXPECT_EQ(Asked(), "paid ");
}

TEST_F(SlotSession, ASpinThatTheRoomCantHearOfCostsNothing) {
    const auto canStop = [] {
        return Screen()->m_pBottomUILayer->getBtnStatus() == Slot_BaseBottomUILayer::kCanStop;
    };
    for (const bool byItself : {true, false}) {
        SCOPED_TRACE(byItself ? "the next automatic one" : "a finger on the button");
        Plan({kLoss});
        ASSERT_TRUE(Enter());
        if (byItself) {
            Local().m_iAutoSpinNum = -1;
            TapSpin();
            ASSERT_TRUE(RunUntil(canStop));
            room.Cut();
        } else {
            scene->scheduleOnce([this](float) { room.Cut(); }, 0.1f, "loss");
            HoldSpin(0.4f);
        }
        StepSeconds(8);
        Tap("BtnConfirm");
        ASSERT_TRUE(RunUntil(HasLeft));
        EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, money);
    }
}

TEST_F(SlotSession, AnActivityOpensOnlyIfThePlayerLeavesForIt) {
    ASSERT_TRUE(Enter());
    Screen()->CallBackSlotQuitAndGotoAct(36);
    StepSeconds(0.5f);
    Tap("BtnCancel");
    StepSeconds(0.2f);
    ASSERT_FALSE(HasLeft());
    EXPECT_EQ(Lobby().m_iSlotQuitEvent, 0);

    Screen()->CallBackSlotQuitAndGotoAct(36);
    StepSeconds(0.5f);
    Tap("BtnConfirm");
    ASSERT_TRUE(RunUntil(HasLeft));
    EXPECT_EQ(Lobby().m_iSlotQuitEvent, 36);
}

TEST_F(SlotSession, LeavingWhileItLoadsCostsNoNewUpdate) {
    SlotThemes::Add(kTestGame, {.create = [](Slot_MoreGameDelegate* delegate) {
                        return make<Test_GameView>(
                            delegate, Slot_ThemeFiles{.folder = "meadow",
                                                      .isUpdated = false,
                                                      .steps = std::vector<Slot_ThemeFiles::Step>(20)});
                    }});
    scene->addChild(Slot_IntoGameLayer::create(nullptr, kTestGame));
    ASSERT_TRUE(RunUntil([] { return Slot_BaseGameView::shareGameView() != nullptr; }));
    Slot_ResLoader* loader = Slot_ResLoader::ShareResLoader();
    loader->SetLastUpdateTime(77);
    ASSERT_TRUE(RunUntil([&] { return loader->GetLastUpdateTime() == 0; }));
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    ASSERT_TRUE(RunUntil(HasLeft));
    EXPECT_EQ(loader->GetLastUpdateTime(), 77);
}

// Whatever takes its box. The shop is closed first, and no spin is paid that the room can't hear of.
TEST_F(SlotSession, ASlowConnectionLeadsIntoTheGameAnew) {
    ASSERT_TRUE(Enter());
    Node* shop = Node::create();
    scene->addChild(shop, 0, "shop");
    Screen()->CallBackNetDelayTime();
    GameSceneBase::ShowMsgBox(0, "The store's answer", kMsgTell, Screen());
    Screen()->m_pBottomUILayer->startAutoSpin();
    StepSeconds(4);
    ASSERT_FALSE(HasLeft());
    shop->removeFromParent();
    ASSERT_TRUE(RunUntil(HasLeft, 5));
    EXPECT_EQ(Lobby().m_iSlotQuitEvent, 10'000 + kTestGame);
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 10'000);
}

TEST_F(SlotSession, WhoIsSentAwayReadsWhyAndIsNotLedBack) {
    ASSERT_TRUE(Enter());
    Screen()->CallBackNetDelayTime();
    Slot_BaseGameView::shareGameView()->CallBackKickOutServer(0, "You play elsewhere");
    StepSeconds(4);
    ASSERT_EQ(Message(), "You play elsewhere");
    Tap("BtnConfirm");
    ASSERT_TRUE(RunUntil(HasLeft));
    EXPECT_EQ(Lobby().m_iSlotQuitEvent, 0);
}

class SilentScreen : public Test_MainUILayer {
public:
    SilentScreen() { m_bHasSilentReplays = true; }

protected:
    std::string MusicName(bool freeGame) const override { return freeGame ? "free" : "main"; }
};

TEST_F(SlotSession, TheBackgroundBringsNoMusicIntoASilentReplay) {
    Ship("sound main.mp3 5\nsound free.mp3 5");
    AddSlotTheme<Slot_ThemeView<Test_GameLogic, Slot_BaseMsgBox, Slot_BaseGameLoading, SilentScreen>>(
        static_cast<SLOT_SUB_GAME_ID>(kTestGame));
    WriteTestReplay(writable, Packed(Awarding(kWin, 1, 1), FreeSpin(kWin, 0, 1, 300)));
    Lobby().m_bInReplayGame = true;
    Speaker speaker;
    const auto comeBack = [&] {
        for (const char* change : {g_strAppEnterBack, g_strAppEnterFore})
            NotificationCenter::getInstance()->postNotification(change);
        StepSeconds(0.2f);
        return speaker.Now();
    };
    ASSERT_TRUE(Enter());
    Slot_BaseSound::SetOpen(true, true);
    EXPECT_THAT(comeBack(), testing::IsEmpty());
    ASSERT_TRUE(RunUntil([&] { return !speaker.Now().empty(); }));
    EXPECT_THAT(comeBack(), testing::ElementsAre(testing::StartsWith("free.mp3")));
}

TEST_F(SlotSession, DigDigCoversTheGameAndBringsItsCoins) {
    Plan({kLoss});
    ASSERT_TRUE(Enter());
    TapSpin();
    ASSERT_TRUE(Settle());
    EventDispatcher* events = scene->getEventDispatcher();
    events->dispatchCustomEvent(
        "CREATE_DIGDIG_INFULL_REFRESH");  // without the game: the lobby's coins are old
    StepSeconds(0.2f);
    EXPECT_EQ(TextOf("money"), "9,850");

    int digDig = 40;
    events->dispatchCustomEvent("CREATE_SLOT_ACT", &digDig);
    EXPECT_FALSE(Find("money"));
    Purse::TakeOver(Purse::kCoins, 12'000);
    events->dispatchCustomEvent("CREATE_DIGDIG_INFULL_REFRESH");
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TextOf("money"), "12,000");
    EXPECT_EQ(Sent(kSlotRefreshUserInfo), (Numbers{{1}}));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
