#include "games/betting/rocket/Rocket_BetLayer.h"
#include "games/betting/rocket/Rocket_KeyBoardLayer.h"
#include "games/betting/rocket/Rocket_PlayerInfo.h"
#include "lobby/events/column/CommonActivity.h"
#include "tests/games/betting/BettingTest.h"
#include "tests/games/betting/rocket/RocketHouse.h"
#include "tests/lobby/events/EventArt.h"
#include "tests/lobby/shop/ShopHouse.h"

using namespace ns_brrocket;

namespace {

using Bet = std::tuple<int, int64_t, int>;  // the slot, the amount, and its multiple

std::string ByHand(int32_t multiple, int32_t slot) { return Packed(multiple, slot); }
std::string Automatic(int32_t multiple, int32_t slot) {
    return Packed(multiple, slot, std::string(12, '\0'));
}

class Rocket : public BettingTest<RocketHouse> {
protected:
    void Enter() {
        LogIn();
        ASSERT_TRUE(house.EnterAndPlay());
    }
    Bet Served(float seconds = 3) {
        const auto bet = house.ServeBet(seconds);
        return bet ? Bet(int{bet->iSlot}, int64_t{bet->llAmount}, int{bet->iAutoMultiple}) : Bet();
    }
    void BetInBothSlots() {
        Tap("btnBet1");
        Tap("btnBet2");
        ASSERT_TRUE(house.ServeBet() && house.ServeBet());
    }
    // One that stays, or comes beside another.
    void Finger(TouchPhase phase, int id, std::string_view button) {
        const Node* node = Find(button);
        ASSERT_TRUE(node);
        Window& window = *Director::getInstance()->getWindow();
        const Vec2 pixel = window.pointToPixel(node->getParent()->convertToWorldSpace(node->getPosition()));
        phase == TouchPhase::Began ? window.touchesBegin({id}, {pixel}) : window.touchesEnd({id}, {pixel});
        Step(3);
    }
    void BetAndFlyTo(int multiple) {
        Tap("btnBet1");
        ASSERT_TRUE(house.ServeBet());
        house.TakeOff();
        house.ClimbTo(multiple);
    }
};

TEST_F(Rocket, OneBetIsCashedOutByHandAndOneAtItsMultipleAndTheNextIsLost) {
    Enter();
    EXPECT_EQ(TextOf("stake1") + " " + TextOf("autoStop1"), "10,000 10.00x");
    Tap("btnMore1");
    EXPECT_TRUE(Find("Bets of 100K"));
    Tap("btnUnlockClose");
    Tap("btnLess2");
    house.TypeMultiple(2, "2.5");
    Tap("keyConfirm");
    Tap("btnBet1");
    EXPECT_EQ(Served(), Bet(0, 10'000, 1000));
    Tap("btnBet2");
    EXPECT_EQ(Served(), Bet(1, 5000, 250));
    house.OtherBets(RocketHouse::kBudi, 2000);
    house.OtherBets(RocketHouse::kCitra, 1000);
    ExpectTheBooks();
    EXPECT_FALSE(Find<ui::Button>("btnMenu")->isEnabled());

    house.TakeOff();
    EXPECT_EQ(TextOf("btnCashOut1") + " " + TextOf("btnCashOut2"), "10K 5K");
    Tap("btnCashOut1");  // nothing is won yet
    house.ClimbTo(150, RocketHouse::kBudi);
    EXPECT_EQ(TextOf("btnCashOut1") + " " + TextOf("btnCashOut2"), "15K 7.5K");
    Tap("btnCashOut1");
    EXPECT_EQ(house.ServeCashOut(), ByHand(150, 0));
    house.ClimbTo(249);
    EXPECT_FALSE(house.ServeCashOut(0.1f));
    house.ClimbTo(320);
    EXPECT_EQ(house.ServeCashOut(), Automatic(250, 1));
    EXPECT_NEAR(Find("rocket")->getPositionX(), 640 + 495, 1);
    house.Crash();
    StepSeconds(3);
    EXPECT_EQ(TextOf("coins"), "1,247,067");
    EXPECT_TRUE(Find("+3K") && Find("Citra")->getColor() != Find("Budi")->getColor());
    EXPECT_EQ(Find("lastCrashes")->getChildrenCount(), 14u);

    Tap("btnBet1");
    EXPECT_TRUE(Find("btnWaiting1"));
    house.StartRound();
    EXPECT_EQ(Served(), Bet(0, 10'000, 1000));
    house.TakeOff();
    house.ClimbTo(110);
    house.Crash();
    EXPECT_TRUE(Find("crashWord") && Find("btnBet1"));
    StepSeconds(1);
    LeaveWithTheBooks();

    ASSERT_TRUE(house.EnterAndPlay());
    EXPECT_TRUE(Find("Please wait for the next round"));
    ExpectTheBooks();
    LeaveWithTheBooks();
}

TEST_F(Rocket, BothBetsAreCashedOutInOneSecondAndALateAnswerStillCounts) {
    Enter();
    BetInBothSlots();
    house.TakeOff();
    house.ClimbTo(120);
    Tap("btnCashOut1");
    Tap("btnCashOut2");
    house.Crash();
    StepSeconds(2);
    EXPECT_EQ(house.room.Messages(kRocketEndBet).size(), 2u);
    house.Tell(Rocket_EndBetRes{.iMultiple = 120, .llWin = 12'000});
    EXPECT_EQ(TextOf("coins"), "1,226,567");
}

TEST_F(Rocket, HoldingBetsInEveryRoundUntilTheCoinsRunOut) {
    house.me.llMoney = 55'000;
    house.table.iBetIndex1 = house.table.iBetIndex2 = 2;
    Enter();
    for (const int slot : {1, 2}) {
        house.Hold(slot);
        EXPECT_EQ(Served(), Bet(slot - 1, 10'000, 1000));
    }
    const auto nextRound = [this] {
        house.TakeOff();
        house.Crash();
        house.StartRound();
    };
    nextRound();
    EXPECT_EQ(Served(0.1f), Bet(0, 10'000, 1000));
    EXPECT_EQ(Served(0.7f), Bet());
    EXPECT_EQ(Served(0.5f), Bet(1, 10'000, 1000));
    nextRound();
    Served();
    EXPECT_EQ(Served(1.5f), Bet());
    EXPECT_TRUE(Find("You have too few coins") && Find("btnBet2") && Find("btnAuto1"));
    nextRound();
    EXPECT_TRUE(Find(g_szBaseText[kLineNeedsCoins]) && Find("btnBet1"));
}

TEST_F(Rocket, ACutAndTheBackgroundLeadBackIntoTheFlight) {
    house.table.iAutoMultiple1 = 150;
    house.table.iAutoMultiple2 = 200;
    Enter();
    BetInBothSlots();
    house.TakeOff();
    house.ClimbTo(120);
    house.room.Cut();
    house.table.iMultiple = 170;
    ASSERT_TRUE(house.Welcome());
    EXPECT_EQ(TextOf("multiple"), "1.70x");
    EXPECT_NEAR(Find("rocket")->getPositionX(), 640 - 236 + 731 * std::log(1.7) / std::log(3), 1);

    // The first one's multiple has passed while he was away.
    house.ClimbTo(200);
    EXPECT_EQ(house.ServeCashOut(), Automatic(200, 1));
    // A level's award counts once, though the next login tells it again.
    house.Tell(BLevel{.fLevel = 13, .iAwardCoins = 700});
    house.me.llMoney += 700;
    StayInBackground();
    ASSERT_TRUE(house.Welcome());
    ExpectTheBooks();
    house.ClimbTo(210);
    Tap("btnCashOut1");
    EXPECT_EQ(house.ServeCashOut(), ByHand(210, 0));
    StepSeconds(3);
    ExpectTheBooks();
    LeaveWithTheBooks();
}

TEST_F(Rocket, WhoIsBackBeforeHisNetworkFliesOnAndOnlyASecondFailureLeadsOut) {
    Enter();
    BetInBothSlots();
    house.TakeOff();
    house.ClimbTo(120);
    // The operator's proxy can't be reached either.
    Connection().m_Proxy.m_strProxyServer = "127.0.0.1";
    Connection().m_Proxy.m_iProxyPort = 1;
    const ClientServerInfo server = RoomsServer();
    RoomsServer().iPort = 1;
    StayInBackground();
    RoomsServer() = server;
    ASSERT_TRUE(house.Welcome());
    house.ClimbTo(130);
    Tap("btnCashOut1");
    EXPECT_EQ(house.ServeCashOut(), ByHand(130, 0));

    // A loss that was told before he left doesn't count, and the next one comes before the room's greeting.
    house.room.Cut();
    StepSeconds(1);
    StayInBackground();
    ASSERT_TRUE(house.HearBytes(kGameAuthenReq));
    Step(3);
    house.room.Cut();
    ASSERT_TRUE(house.Welcome());

    // He's back before his network again, after such a loss.
    house.room.Cut();
    StepSeconds(1);
    RoomsServer().iPort = 1;
    StayInBackground();
    RoomsServer() = server;
    ASSERT_TRUE(house.Welcome());

    // When there is still no connection, or it's lost again, he switches on another network.
    const auto isLedOut = [this] { return Find("btnConfirm"); };
    RoomsServer().iPort = 1;
    StayInBackground();
    ASSERT_TRUE(RunUntil(isLedOut, 5));
    RoomsServer() = server;
    StayInBackground();
    ASSERT_TRUE(house.Welcome());
    EXPECT_FALSE(isLedOut());
    house.room.Cut();
    ASSERT_TRUE(house.HearBytes(kGameAuthenReq, 5));
    Step(3);
    house.room.Cut();
    ASSERT_TRUE(RunUntil(isLedOut, 1));
    StayInBackground();
    ASSERT_TRUE(house.Welcome());
    StepSeconds(6);
    house.ClimbTo(140);
    Tap("btnCashOut2");
    EXPECT_EQ(house.ServeCashOut(), ByHand(140, 1));

    RoomsServer().iPort = 1;
    StayInBackground();
    StepSeconds(2);
    EXPECT_FALSE(isLedOut());
    ASSERT_TRUE(RunUntil(isLedOut, 3));
    Answer("btnConfirm");
    EXPECT_TRUE(house.IsInLobby());
}

TEST_F(Rocket, AChosenStakeAndItsAutomaticBetsOutlastAnAbsence) {
    Enter();
    Tap("btnLess1");
    Tap("btnLess1");
    house.TypeMultiple(1, "3");
    Tap("keyConfirm");
    house.Hold(1);
    EXPECT_EQ(Served(), Bet(0, 1000, 300));
    house.TakeOff();
    house.Crash();
    house.table.iBetIndex1 = house.table.iAutoMultiple1 = 0;
    StayInBackground();
    ASSERT_TRUE(house.Welcome());
    EXPECT_EQ(TextOf("stake1") + " " + TextOf("autoStop1"), "1,000 3.00x");
    house.StartRound();
    EXPECT_EQ(Served(), Bet(0, 1000, 300));

    house.TakeOff();
    house.Crash();
    house.table.iMinBetIndex = 1;
    StayInBackground();
    ASSERT_TRUE(house.Welcome());
    EXPECT_EQ(TextOf("stake1"), "5,000") << "the smallest bet that the room takes now";
}

TEST_F(Rocket, NoBetGoesOutThatNobodyHasMeant) {
    Enter();
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"auto mode is taken back in the flight",
         [this] {
             house.TakeOff();
             house.Hold(1);
             Tap("btnAuto1");
         }},
        {"a tap on \"cash out\" comes after the crash",
         [this] {
             BetAndFlyTo(150);
             house.Crash();
             Tap("btnBet1");
         }},
        {"the second of two taps on \"cash out\"",
         [this] {
             BetAndFlyTo(150);
             Tap("btnCashOut1");
             EXPECT_TRUE(house.ServeCashOut());
             Tap("btnBet1");
         }},
        {"a tap on \"cash out\" comes after a new login",
         [this] {
             BetAndFlyTo(150);
             StayInBackground();
             house.table.cState = kPhaseResult;
             house.table.cBetMask = 0;
             house.table.llMyBet1 = 0;
             EXPECT_TRUE(house.Welcome());
             Tap("btnBet1");
         }},
        {"a tap before the room has told the table",
         [this] {
             house.TakeOff();
             StayInBackground();
             Tap("btnBet1");
             EXPECT_TRUE(house.Welcome());
         }},
    };
    for (const auto& [name, play] : cases) {
        play();
        house.Crash();
        StepSeconds(1.5f);
        house.StartRound();
        EXPECT_EQ(Served(0.5f), Bet()) << name;
    }
}

TEST_F(Rocket, TheSecondTapOnCashOutDoesNotEndAutoMode) {
    Enter();
    house.Hold(1);
    Served();
    house.TakeOff();
    house.ClimbTo(150);
    Tap("btnCashOut1");
    EXPECT_TRUE(house.ServeCashOut());
    Tap("btnAuto1");
    house.Crash();
    house.StartRound();
    EXPECT_EQ(Served(), Bet(0, 10'000, 1000));
}

TEST_F(Rocket, AStopThatIsReachedJustAfterHisReturnFires) {
    house.table.iAutoMultiple1 = 200;
    Enter();
    BetAndFlyTo(120);
    house.room.Cut();
    house.table.iMultiple = 199;
    ASSERT_TRUE(house.Welcome());
    house.ClimbTo(202);
    EXPECT_EQ(house.ServeCashOut(), Automatic(200, 0));
}

TEST_F(Rocket, ASlowPhoneSeesTheRocketWhereItIs) {
    Enter();
    BetAndFlyTo(110);
    for (int multiple = 111; multiple <= 170; ++multiple)
        house.room.Send(kRocketProgress, Rocket_GameProgressMsg{.iMultiple = multiple});
    Step();
    for (int frame = 0; frame < 10; ++frame) {
        Clock::advance(0.2);
        Director::getInstance()->mainLoop();
    }
    EXPECT_EQ(TextOf("multiple"), "1.70x");
}

TEST_F(Rocket, TheCoinsOfANewLevelCanBeBetInTheNextRound) {
    house.me.llMoney = 12'000;
    house.table.iBetIndex1 = 2;
    Enter();
    Tap("btnBet1");
    Served();
    for (const int coins : {5'000, 4'000}) house.Tell(BLevel{.fLevel = 12.4f, .iAwardCoins = coins});
    house.me.llMoney += 9'000;
    house.TakeOff();
    house.Crash();
    StepSeconds(1);
    house.StartRound();
    ExpectTheBooks();
    Tap("btnBet1");
    EXPECT_EQ(Served(), Bet(0, 10'000, 1000));
}

TEST_F(Rocket, AnOfferThatOpensUnderAFingerTurnsNoTapIntoAutoMode) {
    house.me.llMoney = 15'000;
    house.table.iBetIndex1 = 2;
    house.table.iBetIndex2 = 1;
    Enter();
    house.Hold(1);
    Served();
    house.TakeOff();
    house.Crash();
    Finger(TouchPhase::Began, 1, "btnBet2");
    house.StartRound();
    StepSeconds(1);
    EXPECT_TRUE(Find(g_szBaseText[kLineNeedsCoins]));
    Finger(TouchPhase::Ended, 1, "btnBet2");
    EXPECT_EQ(Served(0.5f), Bet());
}

TEST_F(Rocket, TwoThumbsPlaceTwoBets) {
    Enter();
    for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended}) {
        Finger(phase, 1, "btnBet1");
        Finger(phase, 2, "btnBet2");
    }
    EXPECT_EQ(Served(), Bet(0, 10'000, 1000));
    EXPECT_EQ(Served(), Bet(1, 10'000, 1000));
}

TEST_F(Rocket, TheSecondBetNeedsCoinsBesideTheFirst) {
    house.me.llMoney = 15'000;
    house.table.iBetIndex1 = house.table.iBetIndex2 = 2;
    Enter();
    Tap("btnBet1");
    Tap("btnBet2");
    EXPECT_TRUE(Find("You have too few coins") && Find("btnBet2"));
    EXPECT_EQ(Served(), Bet(0, 10'000, 1000));
    EXPECT_EQ(Served(0.5f), Bet());
}

TEST_F(Rocket, WhoseBetGoesOutBehindTheQuestionStaysForIt) {
    Enter();
    house.Hold(1);
    Served();
    house.TakeOff();
    house.Crash();
    Tap("btnMenu");
    Tap("btnToLobby");
    house.StartRound();
    Answer("btnConfirm");
    EXPECT_TRUE(Find("Please wait for the next round"));
    Served();
    house.TakeOff();
    house.ClimbTo(120);
    Tap("btnCashOut1");
    EXPECT_TRUE(house.ServeCashOut());
}

TEST_F(Rocket, NothingKeepsThePlayerFromCashingOut) {
    Enter();
    BetInBothSlots();
    Tap("btnTrend");
    StepSeconds(1);
    house.TakeOff();
    house.room.Send(kGameActiveMoney, GameActiveMoneyMsg{.iKind = 1, .iAmount = 30});
    Tap("btnCashOut2");  // nothing is won yet
    house.ClimbTo(105);
    EXPECT_EQ(User().iActiCoin, 30);
    Tap("btnCashOut2");
    EXPECT_EQ(house.ServeCashOut(), ByHand(105, 1));
    house.Crash();
    house.room.Send(kGameActiveMoney, GameActiveMoneyMsg{.iKind = 1, .iAmount = 20});
    StepSeconds(0.5f);
    EXPECT_FALSE(Find("30") || Find("20")) << "the coins of the activity cover the explosion";
    StepSeconds(1);
    EXPECT_TRUE(Find("50"));
}

TEST_F(Rocket, AnActivitysGuideIsForTheTimeBetweenFlights) {
    WriteEventArt(shipped);
    Enter();
    BetInBothSlots();
    OpenActivityGuide();
    ASSERT_TRUE(Find("GuidePicture"));
    house.TakeOff();
    house.ClimbTo(120);
    Tap("btnCashOut1");
    EXPECT_TRUE(house.ServeCashOut());
    Answer("Activity2");
    EXPECT_FALSE(Find("GuidePicture"));
}

TEST_F(Rocket, WhatOpensInAFlightLetsTapsOnCashOutPass) {
    Enter();
    for (const std::string opener : {"btnTrend", "btnChat", "btnKeyBoard2", "a notice"}) {
        BetAndFlyTo(120);
        Find(opener) ? Tap(opener) : KickOut(2);
        StepSeconds(0.5f);
        Tap("btnCashOut1");
        EXPECT_TRUE(house.ServeCashOut(1)) << opener;
        house.Crash();
        if (Find("keyClose")) Tap("keyClose");
        StepSeconds(1.5f);
        house.StartRound();
    }
    EXPECT_TRUE(Find("Goodbye"));
}

TEST_F(Rocket, WhoIsThrownOutOfAFlightNeedsNoCoinsToComeBack) {
    house.me.llMoney = 10'500;
    Enter();
    BetAndFlyTo(120);
    house.room.Cut();
    ASSERT_TRUE(house.HearBytes(kGameAuthenReq, 10));
    Step(3);
    house.Tell(house.gameInfo);  // but not the table
    StandInFor({"first_charge"});
    Tap("btnAddMoney");
    EXPECT_TRUE(opened.empty()) << "he has a bet there";
    KickOut(5);
    StepSeconds(16);
    ASSERT_TRUE(house.IsInLobby());
    EXPECT_LT(User().iMoney, 10'000);
    EXPECT_TRUE(house.Enter());
}

TEST_F(Rocket, ABetThatCameTooLateIsOpenOnlyUntilTheCrash) {
    Enter();
    Tap("btnBet1");
    ASSERT_TRUE(house.Hear<Rocket_BetReq>());
    house.TakeOff();
    EXPECT_FALSE(Find<ui::Button>("btnMenu")->isEnabled());
    house.Crash();
    EXPECT_TRUE(Find<ui::Button>("btnMenu")->isEnabled());
    StepSeconds(1);
    house.StartRound();
    Tap("btnBet1");
    EXPECT_EQ(Served(), Bet(0, 10'000, 1000));
    ExpectTheBooks();
}

TEST_F(Rocket, ACashOutThatCameTooLateIsOpenOnlyUntilTheNextRound) {
    house.me.llMoney = 10'500;
    Enter();
    BetAndFlyTo(120);
    Tap("btnCashOut1");
    EXPECT_TRUE(house.HearBytes(kRocketEndBet));
    house.Crash();
    StepSeconds(1);
    house.StartRound();
    house.room.Send(kGameActiveMoney, GameActiveMoneyMsg{.iKind = 1, .iAmount = 30});
    StepSeconds(0.5f);
    EXPECT_TRUE(Find("30")) << "the coins of the activity";
    CollectAward();
    ASSERT_TRUE(house.Leave());
    EXPECT_FALSE(house.Enter()) << "the game is for who has 10,000";
}

TEST_F(Rocket, AStopThatHasPassedIsBackInTheNextFlight) {
    house.table.iAutoMultiple1 = 150;
    Enter();
    BetAndFlyTo(120);
    house.room.Cut();
    house.table.iMultiple = 170;
    ASSERT_TRUE(house.Welcome());
    house.ClimbTo(180);
    EXPECT_FALSE(house.ServeCashOut(0.1f));
    visit.application.applicationDidEnterBackground();
    house.table.cState = kPhaseBetting;
    house.table.iMultiple = 100;
    house.table.llMyBet1 = house.table.cBetMask = 0;
    visit.application.applicationWillEnterForeground();
    ASSERT_TRUE(house.Welcome());
    StepSeconds(1);
    BetAndFlyTo(160);
    EXPECT_EQ(house.ServeCashOut(), Automatic(150, 0));
}

TEST_F(Rocket, ANewLevelOpensItsBetAtOnce) {
    Enter();
    house.Tell(BLevel{.fLevel = 20});
    Tap("btnMore1");
    EXPECT_EQ(TextOf("stake1"), "50,000");
}

class RocketShop : public Rocket {
protected:
    ShopHouse shop{*this, visit};
};

TEST_F(RocketShop, ASilentRoomLetsThePlayerGoAndTheLobbyFindsOutWhatItHasPaid) {
    Enter();
    BetAndFlyTo(150);
    StepSeconds(30);
    house.Tell(Rocket_ServerDayMsg{});  // which tells nothing of the round
    StepSeconds(25);
    EXPECT_FALSE(Find<ui::Button>("btnMenu")->isEnabled());
    StepSeconds(6);
    shop.Change([](ShopHouse::Books& books) { books.coins = 2'000'000; });
    ASSERT_TRUE(house.Leave());
    EXPECT_TRUE(RunUntil([] { return User().iMoney == 2'000'000; }, 10));
}

TEST_F(Rocket, AnyFlightCanBeJoined) {
    Enter();
    house.table.cState = kPhaseClosed;
    for (const auto& [rate, multiple] : {std::pair(10'600, 100), {10'000, 150}, {10'001, 5'000'000}}) {
        house.table.iRiseRate = rate;
        house.table.iMultiple = multiple;
        house.Tell(house.table);
        house.Tell(Rocket_GameProgressMsg{.iMultiple = multiple + 1});
        StepSeconds(0.5f);
        const Vec2 place = Find("rocket")->getPosition();
        EXPECT_TRUE(Rect(404, 213, 732, 326).containsPoint(place))
            << rate << ": " << place.x << ", " << place.y;
    }
    EXPECT_TRUE(Find("3520s"));
}

TEST_F(Rocket, QuickTextsFlyUntilTheChatIsSwitchedOff) {
    Enter();
    Tap("btnChat");
    EXPECT_FALSE(Find("Never read"));
    Tap("Jump now!");
    const auto sent = house.Hear<BChat>();
    ASSERT_TRUE(sent);
    EXPECT_EQ(FormatText("%s %s %d", sent->szNickName.View(), sent->szText.View(), sent->cSoundIndex),
              "Ann Jump now! 8");
    house.TellBytes(Packed(*sent), RoomServer::kAll);
    Tap("btnChat");
    Tap("To the moon!");
    EXPECT_FALSE(house.Hear<BChat>(3));
    house.TellBytes(Packed(BChat{.iUserID = RocketHouse::kBudi, .iVipType = 2, .szText = "Hello"}),
                    RoomServer::kAll);
    EXPECT_TRUE(RunUntil([this] { return Find("Hello"); }));
    EXPECT_TRUE(Find("Jump now!") && Find("To the moon!"));
    EXPECT_TRUE(Room().m_ChatQueue.empty());

    Tap("btnMenu");
    Tap("btnChatTexts");
    EXPECT_TRUE(Find("The chat is off") && !Find("Hello"));
    EXPECT_EQ(UserDefault::getInstance()->getIntegerForKey("key_bandar_chat_text", 1), 0);
}

TEST_F(Rocket, AnotherPlayersLineIsOneLineWithHisRealHead) {
    Enter();
    const std::string picture = visit.server.Url("/huge.png");
    house.TellBytes(Packed(BChat{.iUserID = RocketHouse::kBudi,
                                 .iVipType = 2,
                                 .szHeadImg = std::string_view(picture),
                                 .szText = "Hello\n\n\nyou"}),
                    RoomServer::kAll);
    EXPECT_TRUE(RunUntil([this] { return Find("Hello"); }));
    StepSeconds(1);
    EXPECT_TRUE(visit.server.Requests("/huge.png").empty());
}

TEST_F(Rocket, TheGamesOwnBoxLeadsToTheShopOrToTheLogin) {
    LogIn();
    StandInFor({"first_charge"});
    EnterTooPoor(43);
    Answer("btnConfirm");
    EXPECT_EQ(opened, std::vector<std::string>{"first_charge"});

    Purse::TakeOver(Purse::kCoins, house.me.llMoney);
    StepSeconds(2);
    ASSERT_TRUE(house.EnterAndPlay());
    KickOut(1);
    StepSeconds(1.5f);
    EXPECT_TRUE(Find("Goodbye") && Find("Waiting (14)"));
    EXPECT_TRUE(RunUntil([this] { return Find("pBtnGuestLogin"); }, 25));
}

TEST_F(Rocket, ASeatOpensThePlayersCard) {
    house.me.iInfo2 = 37;
    house.me.llInfo3 = 2'000'000;
    Enter();
    Node* view = Find("BR_IntoGameLayer")->getChildren().front();
    Ship("sheet seat.plist\n  longhu_game_tx_duoren.png 100x100");
    SpriteFrameCache::getInstance()->addSpriteFramesWithFile("seat.plist");
    auto* seat = make<Rocket_PlayerInfo>();
    seat->initPlayerInfo(-1, true, dynamic_cast<BIGameCallBack*>(view));
    PutAt(view, seat, {}, 50)->SetPlayerInfo(&Room().m_SelfNode);
    seat->UpdateMoney(5000, 5000);
    Tap(seat);
    StepSeconds(0.3f);
    EXPECT_TRUE(Find("+5K") && Find("ID:4711") && Find("2M"));
    TapAt({640, 360});
    Step(3);
    EXPECT_FALSE(Find("playerCard"));
}

TEST_F(Rocket, BrokenMessagesDoNoHarm) {
    Enter();
    Rocket_OneSecondBetMsg bettors;
    Rocket_RankPlayerMsg rank;
    for (int i = 0; i < kMostBettors; ++i) {
        bettors.bettors[i].iUserID = 100 + i % 17;
        rank.players[i] = {.iUserID = 100 + i, .iMultiple = 200, .llWin = 1};
    }
    Rocket_TableInfoMsg flying = house.table;
    flying.cState = kPhaseClosed;
    house.SendBroken({Packed(house.table), Packed(Rocket_BetStartMsg{}), Packed(Rocket_BetRes{}),
                      Packed(bettors), Packed(rank), Packed(Rocket_BetOverMsg{}),
                      Packed(Rocket_GameProgressMsg{}), Packed(Rocket_EndBetRes{}),
                      Packed(Rocket_RankOnePlayerDownMsg{.iUserID = 100}), Packed(Rocket_BetResultMsg{}),
                      Packed(flying), Packed(Rocket_GameProgressMsg{}), Packed(Rocket_ServerDayMsg{})});
    house.Crash();
    StepSeconds(1);
    house.Tell(house.me);
    ASSERT_TRUE(house.Leave());
}

TEST(RocketPanel, TheMultipleClimbsALadder) {
    const struct {
        int from, down, up;
    } cases[] = {{101, 101, 110},      {105, 101, 110},        {110, 101, 120},         {115, 110, 125},
                 {290, 280, 300},      {300, 290, 400},        {350, 300, 450},         {1000, 900, 2000},
                 {9500, 8500, 10'000}, {10'000, 9000, 20'000}, {20'000, 10'000, 30'000}};
    for (const auto& each : cases) {
        EXPECT_EQ(Rocket_BetLayer::CheckGap(false, each.from), each.down);
        EXPECT_EQ(Rocket_BetLayer::CheckGap(true, each.from), each.up);
    }
}

TEST(RocketKeyBoard, KeysMakeAMultiple) {
    const struct {
        std::string keys, entry;
        int multiple;
    } cases[] = {{"", "", 101},
                 {"(", "", 101},
                 {"0", "1.01", 101},
                 {"0(", "1.0", 100},
                 {"2.5", "2.5", 250},
                 {"2.05", "2.05", 205},
                 {"2..", "2.", 200},
                 {".50", ".50", 50},
                 {"12.345", "12.34", 1234},
                 {"1234", "1000.00", 100'000},
                 {"1234(5", "1000.05", 100'005},
                 {"1234(((9999999", "1000.00", 100'000}};
    for (const auto& each : cases) {
        std::string entry;
        for (const char key : each.keys) entry = Rocket_KeyBoardLayer::Typed(entry, key);
        EXPECT_EQ(entry, each.entry) << each.keys;
        EXPECT_EQ(Rocket_KeyBoardLayer::MultipleOf(entry), each.multiple) << each.keys;
    }
}

}  // namespace
