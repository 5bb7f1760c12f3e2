// Free spins for coins, locked bets and the turbo bet.
#include "app/GameSceneBase.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "tests/slots/windows/WindowTest.h"

namespace SLOTCOMMON_NS {
namespace {

class Offers : public WindowTest {
protected:
    static SlotHouse::Answer Purchase(int result, int64_t price) {
        return {.request = kSlotBuyFreeGame,
                .messages = {{RoomMessage(kSlotBuyFreeGameResult, Packed(result, price))}},
                .coins = result == 0 ? TestHouse::kPrice - price : 0};  // the spin takes the rest
    }
    void Confirm(int slotText) {
        EXPECT_EQ(TextOf("GameMsgBox"), Slot_BaseText::g_szSlotText[slotText]);
        Press("BtnGreen");
    }
    std::string LastPurchase() {
        return House().room.Messages(kSlotBuyFreeGame).back().substr(sizeof(GameMsgHead));
    }
};

TEST_F(Offers, FreeSpinsAreRefusedOnceAndThenBought) {
    Start();
    player->Enter({WindowVisit::Offer({})});
    House().PlanAnswers(
        {Purchase(1, 0),
         Purchase(0, 3'000),
         {.messages = {{RoomMessage(kSlotGameInfo, TestHouse::Awarding(kLoss, 1, 1))}}},
         {.messages = {{RoomMessage(kSlotGameInfo, TestHouse::FreeSpin(kWin, 0, 1, 300))}}, .coins = 300}});
    EXPECT_EQ(TextOf("BuyFreeSpins"), "3K");
    Press("BuyFreeSpins");
    EXPECT_EQ(TextOf("BuyPrice"), "3,000");
    Press("BuyOffer0");
    Confirm(40);
    EXPECT_EQ(TextOf("money"), "10,000");

    Tap("BuyOffer0");
    ASSERT_TRUE(RunUntil([&] { return House().Asked() == "paid "; }));
    EXPECT_EQ(LastPurchase(), Packed(int32_t{2}, int32_t{0}));
    EXPECT_FALSE(Find("BuyPrice"));
    EXPECT_EQ(TextOf("money"), "7,000");
    ASSERT_TRUE(House().Settle(40));
    EXPECT_EQ(TextOf("money"), "7,300");
    EXPECT_EQ(House().money, 7'300);
    EXPECT_THAT(player->Reports(kUseFreeSpinOrder), testing::Each("0 10000 150 1 0"));

    // An answer that can't be read may have been a yes.
    House().PlanAnswers(
        {{.request = kSlotBuyFreeGame, .messages = {{RoomMessage(kSlotBuyFreeGameResult, "abc")}}}});
    Press("BuyFreeSpins");
    Press("BuyOffer0");
    Press("BuyOffer0");
    EXPECT_EQ(House().Requests().size(), 1u);
    Clock::advance(20);
    StepSeconds(0.1f);
    EXPECT_FALSE(Find("BuyPrice"));
}

// The room may have sold them, and has the word until he comes back.
TEST_F(Offers, CoinsDontLetHimBuyAgainWhatTheRoomHasntAnswered) {
    Start();
    player->Enter({WindowVisit::BetRules(), WindowVisit::TurboBet(600, false), WindowVisit::Offer({})});
    Press("BuyFreeSpins");
    Press("BuyOffer0");
    House().Screen()->CallBackRefreshMoney(1'000);
    StepSeconds(1);
    Press("BuyFreeSpins");
    EXPECT_TRUE(Find("BuyLoading")) << "the question lies in front of the button, which is new";

    Clock::advance(20);
    StepSeconds(0.1f);
    House().Screen()->CallBackRefreshMoney(1'000);
    StepSeconds(1);
    EXPECT_FALSE(TestHouse::IsIdle());
}

TEST_F(Offers, TheButtonFollowsBetLevelAndBalance) {
    Start();
    player->Enter({WindowVisit::Offer({50, 30, 80})});
    SlotBuyFreeGameInfo& offer = Slot_BaseGameLogic::m_BaseBuyFreeGameInfo;
    const SlotBuyFreeGameInfo usual = offer;
    const struct {
        int vip, level, minBet, maxBet, balance;
        int result;
        const char* price;
    } cases[] = {
        {0, 0, 0, 1, 20, 0, "4.5K"}, {3, 1, 0, 1, 20, 0, "4.5K"}, {3, 2, 1, 0, 99, 3, "4.5K"},
        {0, 0, 1, 0, 99, 4, "--"},   {0, 0, 1, 1, 99, 5, "--"},   {0, 0, 0, 1, 67, 2, "4.5K"},
    };
    for (const auto& c : cases) {
        offer.iNeedVip = c.vip;
        offer.iNeedLevel = c.level;
        offer.llMinBet = c.minBet;
        offer.llMaxBet = c.maxBet;
        offer.iPriceMultiple = c.balance;
        EXPECT_EQ(House().Screen()->m_pBuyFreeSpins->ChangeBuySLLabel(), c.result);
        EXPECT_EQ(TextOf("BuyFreeSpins"), c.price) << c.result;
        EXPECT_EQ(Find("BuyLock") != nullptr, c.result != 0);
    }
    Press("BuyFreeSpins");
    Confirm(36);
    offer = usual;
    Press("BuyFreeSpins");
    House().room.On(kSlotBuyFreeGame, [](Bytes) { return RoomServer::Answer(); });
    Slot_BaseGameLogic::shareGameLogic()->CloseAllSocketConnect(false);
    Tap("BuyOffer0");
    EXPECT_FALSE(Find("BuyLoading")) << "nothing could be sent";
    Tap("BuyClose");
    EXPECT_FALSE(Find("BuyPrice"));
}

TEST_F(Offers, OneOfFourIsChosenWhileTheOfferLasts) {
    Start(kSlotFmyc);
    player->Enter({WindowVisit::Offer({100, 20, 30, 40}, 20)});
    Press("BuyFreeSpins");
    Screenshot("slot_buy_choice.png");
    EXPECT_GT(PlaceOf("BuyOffer0").x, PlaceOf("BuyOffer3").x);
    EXPECT_THAT(TextOf("BuyTimeLeft"), StartsWith("The offer ends in 00:1"));
    Press("BuyOffer0");
    Confirm(37);
    Press("BuyOffer2");
    Tap("BuyOffer1");
    Tap("BuyClose");
    EXPECT_TRUE(Find("BuyLoading"));
    EXPECT_EQ(LastPurchase(), Packed(int32_t{2}, int32_t{2}));
    EXPECT_THAT(player->Reports(kUseFreeSpinOrder), ElementsAre(StartsWith("1000 "), StartsWith("2 ")));
    StepSeconds(16);
    EXPECT_TRUE(Find("BuyOffer0")) << "it ends once the room has answered";
    House().room.Send(kSlotBuyFreeGameResult, Packed(int32_t{1}, int64_t{0}));
    StepSeconds(2);
    Confirm(40);
    EXPECT_FALSE(Find("BuyOffer0"));
    EXPECT_FALSE(Find("BuyFreeSpins"));
}

TEST(LockedBets, TheLastOfTheNextGroupIsNamed) {
    const struct {
        std::vector<int> levels, vips;  // the last one holds for all further bets
        int level, vip, bet;
    } cases[] = {
        {{5, 5, 10, 10, 15}, {0}, 3, 0, 1}, {{5, 5, 10, 10, 15}, {0}, 5, 0, 3}, {{0, 5, 10}, {0}, 1, 0, 0},
        {{5, 10}, {1, 1, 1, 2}, 1, 0, 2},   {{5, 10}, {0}, 9, 0, 29},           {{5, 10}, {1}, 10, 1, 0},
    };
    for (const auto& c : cases) {
        SlotGameExtraInfo rules{};
        for (size_t bet = 0; bet < kSlotBetNum; ++bet) {
            rules.iNeedLevel[bet] = c.levels[std::min(bet, c.levels.size() - 1)];
            rules.iNeedVip[bet] = c.vips[std::min(bet, c.vips.size() - 1)];
        }
        EXPECT_EQ(Slot_BaseBetUnLockLayer::NextLockedBet(rules, c.level, c.vip), c.bet) << &c - cases;
    }
}

TEST_F(Offers, ATurboBetBeginsRunsOutAndLeadsToTheLockedBet) {
    Start();
    player->Enter({WindowVisit::BetRules(), WindowVisit::TurboBet(15)});
    EXPECT_EQ(TextOf("TurboAmount"), "400");
    EXPECT_EQ(TextOf("TurboTime"), "for 00:00:15");
    ASSERT_TRUE(Await("TurboTimeLeft"));
    EXPECT_EQ(TextOf("total_bet"), "400");
    Press("Activity7");
    EXPECT_EQ(TextOf("TurboTime"), TextOf("TurboTimeLeft"));
    Press("TurboClose");
    EXPECT_FALSE(Find("TurboAmount"));

    ASSERT_TRUE(Await("TurboKeep", 15));
    House().TapSpin();
    Tap("TurboKeep");
    Tap("TurboKeep");
    StepSeconds(1);
    EXPECT_EQ(TextOf("UnLockLevel"), "20");
    EXPECT_EQ(TextOf("UnLockAmount"), "Bet up to 400");
    Tap("UnLockBack");
    EXPECT_FALSE(Find("UnLockBack") || Find("TurboKeep") || Find("Activity7"));
    EXPECT_EQ(TextOf("total_bet"), "200");
    EXPECT_EQ(House().Asked(), "");
    EXPECT_THAT(player->Reports(kUseTurboBet), ElementsAre(StartsWith("4 10000 0 3,7,"), StartsWith("0 "),
                                                           "1 10000 0 3,7,0,7", "2 10000 0 3,7,0,7"));
    Tap("plus");
    EXPECT_TRUE(Find("UnLockCharge"));
}

// Before his first spin the offer to continue would free the game anyway.
TEST_F(Offers, ANewTurboBetTakesAwayTheQuestionAboutTheLastOne) {
    Start();
    player->Enter({WindowVisit::BetRules(), WindowVisit::TurboBet(15, false)});
    House().PlanAnswers({{.messages = {{RoomMessage(kSlotGameInfo, kLoss)}}}});
    House().TapSpin();
    ASSERT_TRUE(House().Settle());
    ASSERT_TRUE(Await("TurboKeep", 25));
    House().Send({WindowVisit::TurboBet(600, false)});
    StepSeconds(0.2f);
    House().Screen()->CallBackRefreshMoney(5'000);
    StepSeconds(1);
    EXPECT_FALSE(Find("TurboKeep"));
    EXPECT_TRUE(Find("TurboTimeLeft"));
    EXPECT_TRUE(House().IsIdle());
}

// Dig-dig lies, and so does the whole screen meanwhile.
TEST_F(Offers, APurchaseBehindAnUprightGamesBackMovesNothing) {
    Start(kSlotVodo);
    player->Enter({WindowVisit::BetRules(), WindowVisit::Offer({}), WindowVisit::TurboBet(600, false)});
    const auto places = [this] {
        Press("Activity7");
        const std::vector<Vec2> places{PlaceOf("BuyFreeSpins"), PlaceOf("TurboTimeLeft"),
                                       PlaceOf("TurboClose"), PlaceOf("ActivityBar")};
        Press("TurboClose");
        return places;
    };
    Drag(PlaceOf("ActivityBar") + Vec2(50, -15), {100, 200}, 3);
    const std::vector<Vec2> before = places();
    const float upperEdge = Find("total_frame")->getContentSize().height / 2;
    EXPECT_EQ(PlaceOf("TurboTimeLeft"), PlaceOf("total_frame") + Vec2(0, upperEdge));
    const auto tell = [](const char* event, void* value = nullptr) {
        Node::getEventDispatcher()->dispatchCustomEvent(event, value);
    };
    int digDig = 40;
    tell("CREATE_SLOT_ACT", &digDig);
    ASSERT_FALSE(Find("money"));
    Purse::Add(Purse::kCoins, 5'000);
    House().Screen()->CallBackRefreshMoney(5'000);
    House().Screen()->CallBackGetAward(1, 0);
    tell("COMMON_ACTIVITY_REFRESH");
    CommonClientRes notice{};
    notice.sKind = 2;
    notice.szText = "The server closes in an hour.";
    House().room.Send(kGameKickOut, notice);
    StepSeconds(1);
    EXPECT_EQ(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney, 15'000);

    tell("CREATE_DIGDIG_INFULL_REFRESH");
    StepSeconds(1);
    const Size window = Director::getInstance()->getWinSize();
    EXPECT_GT(window.height, window.width);
    EXPECT_EQ(PlaceOf("Slot_MsgBox"), Vec2(window.width / 2, window.height / 2));
    Tap("BtnConfirm");
    EXPECT_EQ(places(), before);
}

// Whatever else comes meanwhile, the player's bet stays his.
TEST_F(Offers, OnlyItsBeginningRaisesTheBet) {
    Start();
    player->Enter({WindowVisit::BetRules(), WindowVisit::TurboBet(600), WindowVisit::Offer({})});
    ASSERT_TRUE(Await("TurboTimeLeft"));
    ASSERT_EQ(TextOf("total_bet"), "400");
    while (TextOf("total_bet") != "50") Tap("minus");
    const auto credit = [&] {
        House().Screen()->CallBackRefreshMoney(1'000);
        StepSeconds(0.3f);
        EXPECT_EQ(TextOf("total_bet"), "50");
    };
    credit();
    StepSeconds(1);
    Press("BuyFreeSpins");
    credit();
    EXPECT_EQ(TextOf("BuyPrice"), "1,000");
    Press("BuyClose");

    House().Plan({kLoss, kLoss});
    House().Local().m_iAutoSpinNum = 1;
    House().TapSpin();
    credit();
    ASSERT_TRUE(House().Settle());
    EXPECT_EQ(House().Asked(), "paid paid ");
    EXPECT_EQ(House().money, 9'900);
    player->Leave();

    // The room has noted it, also one that only the turbo bet allows.
    for (const int bet : {0, 7}) {
        House().baseInfo.stBase.iUnitBet = (bet + 1) * 10;
        player->Enter({WindowVisit::BetRules(), WindowVisit::TurboBet(600, false)});
        EXPECT_TRUE(Find("TurboTimeLeft"));
        EXPECT_EQ(House().Local().m_iBetIndex, bet);
        player->Leave();
    }
}

// With a result the spin is played to its end. Without one the game is entered anew.
TEST_F(Offers, TheRoomMayEndATurboBetInMidSpin) {
    Start();
    for (const bool answers : {true, false}) {
        SCOPED_TRACE(answers);
        player->Enter({WindowVisit::BetRules(), WindowVisit::TurboBet(600)});
        ASSERT_TRUE(Await("TurboTimeLeft"));
        House().Plan(answers ? std::vector{kWin, kLoss} : std::vector<Test_GameInfo>{});
        House().Local().m_iAutoSpinNum = 5;
        House().TapSpin();
        StepSeconds(0.2f);
        House().Send({RoomMessage(kSlotTurboBetError, Packed(int32_t{0}))});
        ASSERT_TRUE(Await("BtnConfirm"));
        EXPECT_EQ(TextOf("MsgBoxPanel"), Slot_BaseText::g_szSlotText[kTurboBetEndedText]);
        StepSeconds(0.5f);
        Tap("BtnConfirm");
        if (answers) {
            StepSeconds(0.1f);
            EXPECT_FALSE(TestHouse::IsIdle());
            ASSERT_TRUE(Await("TurboGiveUp"));
            Press("TurboGiveUp");
        } else {
            ASSERT_TRUE(RunUntil(TestHouse::HasLeft));
            ASSERT_TRUE(House().Open()) << "the lobby leads back";
        }
        ASSERT_TRUE(House().Settle());
        EXPECT_EQ(TextOf("money"), House().Balance());
        EXPECT_EQ(House().Asked(), answers ? "paid " : "paid paid ");
        player->Leave();
    }
}

TEST_F(Offers, AKeptBetIsReportedAfterItsFreeGameAlsoWithoutArt) {
    Start(kSlotRivo, false);
    BaseInfoBase& base = House().baseInfo.stBase;
    base.iUnitBet = 80;
    base.iGameType = base.iFreeTotal = base.iFreeLeft = 1;
    House().Plan({TestHouse::FreeSpin(kWin, 0, 1, 300), kLoss});
    player->Enter({RoomMessage(kSlotTurboBetLater, Packed(int32_t{7})), WindowVisit::BetRules()});
    ASSERT_TRUE(Await("BtnConfirm"));
    Tap("BtnConfirm");
    ASSERT_TRUE(Await("TurboGiveUp", 40));
    Press("TurboGiveUp");
    EXPECT_THAT(player->Reports(kUseTurboBet), ElementsAre("1 10300 0 3,7,0,7", "3 10300 0 3,7,0,7"));
    House().TapSpin();
    ASSERT_TRUE(House().Settle());
    EXPECT_EQ(TextOf("money"), "10,100");
    EXPECT_FALSE(Find("TurboGiveUp") || Find("UnLockBack"));
}

TEST_F(Offers, WhoLosesNothingHearsNothingOfItsEnd) {
    Start();
    House().baseInfo.stBase.iMaxBetIndex = 3;
    player->Enter({WindowVisit::BetRules(), WindowVisit::TurboBet(5, false)});
    EXPECT_TRUE(Find("TurboTimeLeft"));
    StepSeconds(7);
    EXPECT_FALSE(Find("TurboTimeLeft") || Find("TurboKeep"));
    EXPECT_TRUE(TestHouse::IsIdle());
    EXPECT_THAT(player->Reports(kUseTurboBet), ElementsAre());
}

}  // namespace
}  // namespace SLOTCOMMON_NS
