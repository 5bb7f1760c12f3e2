// Free spins for coins and for cards, and the turbo bet.
#include "app/BaseGlobal.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "lobby/logic/models/JbdjModel.h"
#include "lobby/main/FeatureWindows.h"
#include "tests/slots/framework/screen/ScreenTest.h"

namespace SLOTCOMMON_NS {
namespace {

class SlotOffers : public ScreenTest {
protected:
    static constexpr int kCard = 701, kCardNumber = 4;

    void PlanFreeGame() { Plan({Awarding(kLoss, 1, 1), FreeSpin(kWin, 0, 1, 300), kLoss}); }
    void ChooseCard() {
        Lobby().SetPropInfo({.iPropID = kCard, .iPropType = 7, .iPropNum = 1, .iBuff1 = kCardNumber});
        Lobby().m_UsePropCard = {.iFlag = 1, .iSubID = kCardNumber, .iPropID = kCard};
    }
};

TEST_F(SlotOffers, BoughtSpinsCostTheirPriceOnce) {
    constexpr int64_t kOfferPrice = 20 * kPrice;
    StandInFor<ISlotBuyButton>(SlotWindow::kBuyButton);
    StandInFor<ISlotBuyDialog>(SlotWindow::kBuyDialog);
    PlanFreeGame();
    ASSERT_TRUE(Enter());
    SlotBuyFreeGameInfo offer{};
    offer.iKind = 2;
    room.Send(kSlotBuyFreeGameInfo, offer);
    StepSeconds(0.1f);
    Screen()->ChangeButMoney();
    EXPECT_TRUE(Find(SlotWindow::kBuyButton));
    Screen()->CreateBuyTc(1);

    money -= kOfferPrice - kPrice;  // the spin takes the rest
    room.Send(kSlotBuyFreeGameResult, Packed(int32_t{0}, kOfferPrice));
    ASSERT_TRUE(RunUntil([&] { return Asked() == "paid free "; }));
    EXPECT_EQ(TextOf("money"), "7,000");
    EXPECT_FALSE(Find(SlotWindow::kBuyDialog));
    Screen()->CallBackRefreshMoney(0);  // an order has been credited
    EXPECT_FALSE(Find(SlotWindow::kBuyButton));
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TextOf("money"), "7,300");
    EXPECT_EQ(money, 7'300);
    EXPECT_TRUE(Find(SlotWindow::kBuyButton));
}

// By then the room advises higher ones to him.
TEST_F(SlotOffers, BoughtSpinsArePlayedAtTheirBetWhateverItIs) {
    money = 5'000'000;
    PlanFreeGame();
    ASSERT_TRUE(Enter());
    AllowBetsUpTo(9);
    Local().m_betAdvice[0] = {1, 5};
    room.Send(kSlotBuyFreeGameResult, Packed(int32_t{0}, 20 * kPrice));
    ASSERT_TRUE(RunUntil([&] { return Asked() == "paid free "; }));
    EXPECT_EQ(Sent(kSlotStartReq).front(), (std::vector<int32_t>{0, 30, 1, 5}));
    ASSERT_TRUE(Settle());
    TapSpin();
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kBetLockedText]) << "the next one he has to choose";
    EXPECT_EQ(Asked(), "paid free ");
}

TEST_F(SlotOffers, ARefusedPurchaseSaysWhy) {
    struct Dialog : ISlotBuyDialog {
        void SetLoading(bool loading) override { setTag(loading ? 1 : 2); }
    };
    StandInFor<Dialog>(SlotWindow::kBuyDialog);
    baseInfo.stBase.iBetMultiple = 50'000;  // half a million for each step of the bet
    ASSERT_TRUE(Enter());
    SlotBuyFreeGameInfo& offer = Slot_BaseGameLogic::m_BaseBuyFreeGameInfo;
    offer.llMinBet = 2;
    offer.llMaxBet = 1;
    offer.iNeedLevel = 30;
    offer.iPriceMultiple = 2000;
    Screen()->CreateBuyTc(1);
    const struct {
        int result, text;
        const char* line;
        std::string shown;
    } cases[] = {
        {1, 40, "Not now", "Not now"},
        {2, 36, "Costs %s", "Costs " + BaseGlobal::GetMonyString(3'000'000'000)},
        {3, 38, "Level %d%s", "Level 30"},
        {4, 39, "At most %s", "At most " + BaseGlobal::GetMonyString(1'000'000)},
        {5, 42, "At least %s", "At least " + BaseGlobal::GetMonyString(2'000'000)},
        {7, 37, "Later", "Later"},
        {6, 41, "Over", "Over"},
    };
    for (const auto& [result, text, line, shown] : cases) {
        SetText(Slot_BaseText::g_szSlotText, writable, text, line);
        room.Send(kSlotBuyFreeGameResult, Packed(int32_t{result}, int64_t{500}));
        EXPECT_EQ(SceneMessage(), shown);
        EXPECT_EQ(Screen()->m_pBuyFreeSpinsTC->getTag(), 2);
        StepSeconds(0.5f);
        Tap("BtnGreen");
        StepSeconds(0.5f);
        ASSERT_EQ(Screen()->IsBuyFreeSpinTcShow(), result != 6) << result;
    }
    EXPECT_EQ(TextOf("money"), "10,000");
    EXPECT_EQ(Asked(), "");
}

// Not even in the moment between the start and the question may he spin.
TEST_F(SlotOffers, AnUnplayedPurchaseGoesOnWithItsBet) {
    PlanFreeGame();
    scene->addChild(Slot_IntoGameLayer::create(nullptr, kTestGame));
    ASSERT_TRUE(RunUntil([] { return Slot_BaseGameView::shareGameView() && Local().m_bAuthenOK; }));
    Local().m_iPendingBuyBet = 250;
    bool couldSpin = false;
    scene->schedule([&](float) { couldSpin = couldSpin || (Screen() && IsIdle()); }, "watch");
    ASSERT_TRUE(Open());
    scene->unschedule("watch");
    EXPECT_FALSE(couldSpin);
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kGoOnText]);
    Tap("BtnConfirm");
    EXPECT_EQ(Sent(kSlotStartReq), (Numbers{{0, 50, 1, 5}}));
    ASSERT_TRUE(Settle());
    EXPECT_EQ(Asked(), "paid free ");
    EXPECT_FALSE(Screen()->CheckNeedResetFreeGame());
}

TEST_F(SlotOffers, ACardFromTheLobbyPaysForAHigherBet) {
    Ship(R"(
skeleton vorn_buyfeature_bag_EFF_porp
  slots icon bet freespin
  play d 2.2, event change at 1.5, event out at 2.0
  play x_u 2.2
  play bet_eff 1.0
  play x_xs 1.0, event change at 0.5
)");
    shipped.Write("game_info_2.conf", FormatText("[0]\ngame_id = %d\nlv_limit_ingame = 5\n", int{kTestGame}));
    ClearConfInfo();
    PlanFreeGame();
    ChooseCard();  // a gift: nobody has asked for his level
    ASSERT_TRUE(Enter());
    AllowBetsUpTo(3);
    Screen()->CallBackBuyFeatureCardToGame();  // it's on its way already
    StepSeconds(0.2f);
    EXPECT_EQ(Sent(kSlotBuyFeaturePropReq), (Numbers{{kCard, kCardNumber}}));
    EXPECT_FALSE(IsIdle());

    room.Send(kSlotBuyFeaturePropResult, Packed(int32_t{1}, int32_t{7}, '\0'));
    StepSeconds(1.8f);
    EXPECT_EQ(TextOf("total_bet"), "400");
    EXPECT_EQ(Sent(kSlotStartReq), (Numbers{{0, 80, 1, 5}}));
    EXPECT_EQ(TextOf("money"), "10,000");
    EXPECT_EQ(Lobby().GetPropInfoEx(kCardNumber, kCard).iPropNum, 0);
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TextOf("money"), "10,300");

    // The next spin is his own again, with his bet.
    EXPECT_EQ(TextOf("total_bet"), "150");
    TapSpin();
    EXPECT_EQ(Asked(), "paid free ");
    EXPECT_EQ(Message(), FormatText(Slot_BaseText::g_szSlotText[11], 5));
    Tap("BtnConfirm");
    Slot_BaseGameLogic::m_baseLogicInfo.m_fNowExp = 5;
    TapSpin();
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TextOf("money"), "10,150");
}

TEST_F(SlotOffers, ARefusedCardPaysNothing) {
    Plan({kLoss});
    ASSERT_TRUE(Enter());
    ChooseCard();
    Screen()->CallBackBuyFeatureCardToGame();
    ASSERT_EQ(Sent(kSlotBuyFeaturePropReq).size(), 1u);
    room.Send(kSlotBuyFeaturePropResult, Packed(int32_t{2}, int32_t{0}, std::string("Expired")));
    EXPECT_EQ(SceneMessage(), "Expired");
    GameSceneBase::CloseMsgBox();
    EXPECT_EQ(Lobby().GetPropInfoEx(kCardNumber, kCard).iPropNum, 1);
    TapSpin();
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TextOf("money"), "9,850");
}

TEST_F(SlotOffers, WhoUsesACardCanChooseNothingElseMeanwhile) {
    StandInFor(SlotWindow::kPropBag);
    ASSERT_TRUE(Enter());
    HoldSpin(0.8f);
    StepSeconds(1.1f);
    Tap("DJk_icon_bb.png");
    ASSERT_TRUE(Find("choices") && Find(SlotWindow::kPropBag));
    ChooseCard();
    Screen()->CallBackBuyFeatureCardToGame();
    ASSERT_EQ(Sent(kSlotBuyFeaturePropReq).size(), 1u);
    EXPECT_FALSE(Find("choices") || Find(SlotWindow::kPropBag));

    // The room refuses props that he has used before.
    Slot_BaseGameLogic::shareGameLogic()->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .iAutoUseFlag = 2, .llValue = 40}};
    Lobby().SetPropInfo({.iPropID = 1001, .iPropNum = 5});
    room.Send(kSlotPropBagUsed, Packed(int32_t{0}, int32_t{3}, int32_t{0}, int64_t{0}, '\0'));
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kPropsNotUsedText]);
    StepSeconds(0.5f);
    Tap("BtnConfirm");
    StepSeconds(0.2f);
    EXPECT_FALSE(IsIdle());
    EXPECT_FALSE(Find(SlotWindow::kPropBag));
}

// --- the turbo bet

class SlotTurboBet : public ScreenTest {
protected:
    // Its tag counts how often the player has heard that the time is over.
    struct Turbo : ISlotTurboBet {
        Turbo() { setTag(0); }
        void CreateOverTimeLayer() override { setTag(getTag() + 1); }
        bool IsAsking() const override { return Local().m_iUnLockBetIndex < Local().m_baseInfo.iMaxBetIndex; }
    };
    SlotTurboBet() { StandInFor<Turbo>(SlotWindow::kTurboBet); }

    // The player's level allows bet 3, the turbo bet 7.
    void Begin() {
        ASSERT_TRUE(Enter());
        AllowBetsUpTo(3);
        room.Send(kSlotTurboBet, Packed(int32_t{0}, VK_LogicLayer::GetServerTime() + 600, int32_t{600},
                                        int32_t{7}, int32_t{1}));
        StepSeconds(0.1f);
        Screen()->CallBackCreateTurboBet(nullptr);
        Screen()->CallBackChangeUnBetIndex();
        StepSeconds(0.2f);
        ASSERT_EQ(TextOf("total_bet"), "400");
    }
    static void RunOut() {
        Slot_BaseGameLogic::shareGameLogic()->m_iTurboEndTime = VK_LogicLayer::GetServerTime() - 1;
        Screen()->CallBackCreateOverTimeLayer();
    }
    static int TimesTold() { return Screen()->m_pTurboBetAni ? Screen()->m_pTurboBetAni->getTag() : 0; }
    // The player has heard it once, and plays on with the bet of his level.
    void ExpectEnd(const std::string& spins) {
        ASSERT_TRUE(RunUntil([] { return TimesTold() > 0; }, 20));
        EXPECT_EQ(Asked(), spins);
        Screen()->OnBtnCloseTurboBet(nullptr);
        EXPECT_EQ(TextOf("total_bet"), "200");
        Plan({kLoss});
        TapSpin();
        ASSERT_TRUE(Settle());
        EXPECT_EQ(Asked(), spins + "paid ");
        EXPECT_EQ(TimesTold(), 1);
        EXPECT_EQ(TextOf("money"), Balance());
    }
};

TEST_F(SlotTurboBet, ItsEndWaitsForTheFreeGameAndStopsAutomaticSpins) {
    Plan({Awarding(kLoss, 1, 1), FreeSpin(kWin, 0, 1, 300), kLoss});
    Begin();
    Local().m_iAutoSpinNum = -1;
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return Asked() == "paid "; }));
    RunOut();
    ASSERT_TRUE(RunUntil([&] { return Asked() == "paid free "; }));
    Screen()->CallBackChangeUnBetIndex();  // mustn't offer the running game again
    StepSeconds(0.3f);
    EXPECT_FALSE(Find("MsgBoxPanel"));
    ExpectEnd("paid free ");
}

// Their answer has come late. Whoever is told before them would play them with a lower bet.
TEST_F(SlotTurboBet, ItsEndWaitsForFreeSpinsThatWereBoughtWithIt) {
    Plan({kLoss, Awarding(kLoss, 1, 1), FreeSpin(kWin, 0, 1, 300)});
    Begin();
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return Asked() == "paid "; }));
    room.Send(kSlotBuyFreeGameResult, Packed(int32_t{0}, int64_t{400}));
    StepSeconds(0.1f);
    RunOut();
    ASSERT_TRUE(Settle());
    EXPECT_EQ(TimesTold(), 0);
    EXPECT_EQ(TextOf("total_bet"), "400");
    TapSpin();
    ExpectEnd("paid paid free ");
}

class AnyBetScreen : public Test_MainUILayer {
public:
    AnyBetScreen() { m_bChecksBetLock = false; }
};

TEST_F(SlotTurboBet, ItsEndKeepsAFingerFromTheSpin) {
    AddSlotTheme<Slot_ThemeView<Test_GameLogic, Slot_BaseMsgBox, Slot_BaseGameLoading, AnyBetScreen>>(
        static_cast<SLOT_SUB_GAME_ID>(kTestGame));
    Plan({kLoss});
    Begin();
    scene->scheduleOnce([](float) { RunOut(); }, 0.1f, "end");
    HoldSpin(0.3f);
    ASSERT_EQ(TimesTold(), 1);
    EXPECT_EQ(Asked(), "");
    ExpectEnd("");
}

// It would lie above the question. Who may play all bets isn't asked.
TEST_F(SlotTurboBet, ItsEndClosesTheBagOnlyForTheQuestion) {
    StandInFor(SlotWindow::kPropBag);
    Begin();
    for (const int highest : {9, 3}) {
        AllowBetsUpTo(highest);
        StepSeconds(1.1f);
        Tap("DJk_icon_bb.png");
        ASSERT_TRUE(Find(SlotWindow::kPropBag));
        RunOut();
        EXPECT_EQ(Find(SlotWindow::kPropBag) != nullptr, highest == 9);
    }
}

TEST_F(SlotTurboBet, WhoBuysCoinsAtItsEndGetsABetThatHeMayPlay) {
    StandInFor(windows::kShop);
    VK_LogicLayer::m_UserInfo.iChargeFlag = 1;
    Plan({kLoss});
    Begin();
    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = 100;
    TapSpin();
    ASSERT_EQ(Message(), Slot_BaseText::g_szSlotText[kNoMoneyText]);
    Tap("BtnConfirm");
    ASSERT_TRUE(Await("shop"));
    RunOut();
    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = 10'000;
    Screen()->CallBackCloseShop(0);
    Find("shop")->removeFromParent();
    TapSpin();
    ASSERT_EQ(Message(), Slot_BaseText::g_szSlotText[kBetLockedText]);
    Tap("BtnConfirm");
    StepSeconds(0.2f);
    EXPECT_EQ(TextOf("total_bet"), "200");
    TapSpin();
    EXPECT_EQ(Sent(kSlotStartReq), (Numbers{{0, 40, 1, 5}}));
}

TEST_F(SlotTurboBet, ItsEndWaitsForACardThatWasJustChosen) {
    Begin();
    Lobby().m_UsePropCard = {.iFlag = 1, .iSubID = 4, .iPropID = 701};
    Screen()->CallBackBuyFeatureCardToGame();
    RunOut();
    EXPECT_EQ(TimesTold(), 0);
    ASSERT_EQ(Sent(kSlotBuyFeaturePropReq).size(), 1u);
    room.Send(kSlotBuyFeaturePropResult, Packed(int32_t{2}, int32_t{0}, '\0'));
    EXPECT_TRUE(RunUntil([] { return TimesTold() == 1; })) << "it's refused";
}

TEST_F(SlotTurboBet, ItsEndIsToldOnceAfterAGameThatCoveredTheScreen) {
    Begin();
    Screen()->CreateDigDidLayerEvent();
    RunOut();
    EXPECT_EQ(TimesTold(), 0);
    Screen()->ClooseActLayer(40);
    ExpectEnd("");
}

// It has run out while the player was away.
TEST_F(SlotTurboBet, ABetThatTheRoomHasKeptEndsWithTheFreeGame) {
    baseInfo.stBase.iUnitBet = 80;
    baseInfo.stBase.iGameType = baseInfo.stBase.iFreeTotal = baseInfo.stBase.iFreeLeft = 1;
    Plan({FreeSpin(kWin, 0, 1, 300)});
    ASSERT_TRUE(Enter());
    AllowBetsUpTo(3);
    room.Send(kSlotTurboBetLater, Packed(int32_t{7}));
    StepSeconds(0.1f);
    Screen()->CallBackChangeUnBetIndex();
    StepSeconds(0.2f);
    Tap("BtnConfirm");
    ExpectEnd("free ");
}

TEST_F(SlotTurboBet, TheRoomMayEndIt) {
    Begin();
    room.Send(kSlotTurboBetError, Packed(int32_t{0}));
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kTurboBetEndedText]);
    Tap("BtnConfirm");
    StepSeconds(0.2f);
    EXPECT_EQ(TextOf("total_bet"), "200");
    EXPECT_TRUE(IsIdle());
}

}  // namespace
}  // namespace SLOTCOMMON_NS
