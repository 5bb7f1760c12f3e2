#include "app/LobbyEntry.h"
#include "games/betting/B_GameView.h"
#include "games/betting/B_MoreGameLayer.h"
#include "games/betting/missile/Missile_BounsLayer.h"
#include "lobby/events/column/CommonActivity.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/news/bars/GameTopBull.h"
#include "lobby/rankings/race/VK_QvCoinRankInGameLayer.h"
#include "lobby/shop/offers/VK_QvFristChargeLayer.h"
#include "lobby/shop/window/VK_QvShopLayer.h"
#include "tests/app/net/GameRooms.h"
#include "tests/games/betting/BettingTest.h"
#include "tests/games/betting/missile/MissileHouse.h"
#include "tests/lobby/events/EventArt.h"
#include "tests/lobby/shop/ShopHouse.h"

using namespace ns_brmissile;

namespace {

constexpr MissileGameHistory kFirstAreaHit = {kHit, 0, 0, 0, kDud, 0};
using Request = std::pair<int, int>;  // the value and the area

class Missile : public BettingTest<MissileHouse> {
protected:
    void Enter() {
        LogIn();
        ASSERT_TRUE(house.Enter());
    }
    Request Served(float seconds = 3) {
        const auto request = house.Serve(seconds);
        return request ? Request(int{request->iBetValue}, int{request->iArea}) : Request();
    }
    void PlayRound(int tier = 0) {
        house.Strike(kFirstAreaHit, tier);
        house.Watch();
    }
    // While the page of the win is there, the menu hears nothing.
    void WinAndLeave() {
        Enter();
        Tap("area2");
        EXPECT_EQ(Served(), Request(10, 2));
        PlayRound();
        EXPECT_EQ(TextOf("winnings") + " " + TextOf("streak"), "15,000 1");
        EXPECT_TRUE(house.Leave());
    }
    void SurviveARound() {
        Enter();
        Tap("area2");
        Served();
        PlayRound();
    }
    bool IsEnabled(const char* button) { return Find<ui::Button>(button)->isEnabled(); }
    // It takes the box of any other message.
    void ShowStoreAnswer() {
        GameSceneBase::ShowMsgBox(0, "The store's answer", kMsgTell, Find<PZGameLayer>("BR_IntoGameLayer"));
    }
    size_t HeadsOn(int area) { return Find(FormatText("area%d", area))->getChildrenCount(); }
};

TEST_F(Missile, WinningsRideUntilTheyAreCollectedOrHit) {
    Enter();
    EXPECT_EQ(ReadRecord<GameAuthenReq>(AsBytes(house.room.Messages(kGameAuthenReq)[0]))->cGameVer, 3);
    EXPECT_EQ(TextOf("stake"), "10,000");
    Tap("btnAdd");
    EXPECT_TRUE(Find("Bets of 100K") && Find("20"));
    Tap("btnUnlockClose");
    Tap("btnSub");
    StepSeconds(4.6f);
    EXPECT_NEAR(Find("countdownBar")->getContentSize().width, 458 / 2, 10);

    Tap("area1");
    EXPECT_EQ(Served(), Request(5, 1));
    Tap("area5");
    EXPECT_EQ(Served(), Request(5, 5));
    house.OtherBets(MissileHouse::kBudi, 5);
    house.OtherBets(MissileHouse::kCitra, 1);
    EXPECT_EQ(std::pair(HeadsOn(1), HeadsOn(5)), std::pair(size_t{1}, size_t{2}));
    ExpectTheBooks();
    EXPECT_FALSE(house.Leave());
    StepSeconds(2);

    PlayRound();
    EXPECT_EQ(TextOf("winnings") + " " + TextOf("streak"), "7,500 1");
    EXPECT_EQ(HeadsOn(1), 0u);
    EXPECT_TRUE(Find("Budi") && Find("2.50x") && !Find("Citra"));
    EXPECT_EQ(Find("rounds")->getChildrenCount(), 9u);

    house.StartRound();
    EXPECT_EQ(Served(), Request(5, 5));
    EXPECT_FALSE(IsEnabled("btnAdd"));
    PlayRound();
    Tap("btnGet");
    EXPECT_EQ(Served(), Request(0, kCollect));
    StepSeconds(3);
    EXPECT_EQ(TextOf("coins") + " " + TextOf("winnings"), "1,239,567 0");

    house.StartRound();
    EXPECT_EQ(Served(0.2f), Request());
    Tap("area1");
    Served();
    PlayRound();
    EXPECT_EQ(TextOf("winnings") + " " + TextOf("streak"), "0 0");
    Tap("area2");
    EXPECT_EQ(Message(), "Betting is closed");
    StepSeconds(3.5f);
    LeaveWithTheBooks();
}

TEST_F(Missile, WhoMovesHisBetTooLateAsksOnceAndMayLeaveAfterTheRound) {
    Enter();
    Tap("area1");
    Served();
    house.Strike({kHit});
    for (int taps = 0; taps < 2; ++taps) Tap("area2");
    EXPECT_EQ(Served(), Request(10, 2));
    EXPECT_EQ(Served(0.5f), Request());
    house.Watch();
    LeaveWithTheBooks();
}

TEST_F(Missile, WinningsRideOnlyAsOftenAsTheirStakeAllows) {
    house.table.iMaxStreak[2] = 1;
    SurviveARound();
    house.StartRound();
    EXPECT_EQ(Served(0.5f), Request());
    EXPECT_EQ(Message(), "");
    Tap("area4");
    EXPECT_EQ(Message(), "Collect your winnings first");
    EXPECT_EQ(Served(3.5f), Request());
    Tap("btnGet");
    EXPECT_EQ(Served(), Request(0, kCollect));
    StepSeconds(3);
    ExpectTheBooks();
}

TEST_F(Missile, AutoModeCollectsAtItsStreakAndEndsWithTheCoins) {
    house.me.llMoney = 15'000;
    house.table.iBetIndex = 2;
    Enter();
    Tap("area2");
    Served();
    for (const char* button : {"btnAuto", "key0", "key0", "key9", "key9", "keyDelete", "key2"}) Tap(button);
    EXPECT_EQ(TextOf("entry"), "002");
    Tap("keyConfirm");
    EXPECT_EQ(TextOf("autoTarget"), "2 wins");
    PlayRound();
    house.StartRound();
    EXPECT_EQ(Served(), Request(10, 2));
    PlayRound();
    EXPECT_EQ(Served(), Request(0, kCollect));

    for (int round = 0; round < 2; ++round) {
        house.StartRound();
        EXPECT_EQ(Served(), Request(10, 2));
        house.Strike({0, kHit});
        house.Watch();
    }
    house.StartRound();
    EXPECT_EQ(Served(0.5f), Request());
    EXPECT_EQ(Message(), g_szBaseText[kLineNeedsCoins]);
    User().iChargeFlag = 1;
    Answer("BtnYellow");
    EXPECT_TRUE(Find("shop"));
    // Paying happens in another application.
    StayInBackground();
    EXPECT_FALSE(house.HearBytes(kGameAuthenReq, 1));
}

TEST_F(Missile, AutoModeCollectsSoonerWhereTheStakeAllowsNoLongerStreak) {
    house.table.iBetIndex = 2;
    house.table.iMaxStreak[1] = 1;
    Enter();
    Tap("area2");
    Served();
    for (const char* button : {"btnAuto", "key3", "keyConfirm"}) Tap(button);
    PlayRound();
    Tap("btnGet");
    EXPECT_EQ(Served(), Request(0, kCollect));
    StepSeconds(3);
    Tap("btnSub");
    house.StartRound();
    EXPECT_EQ(Served(), Request(5, 2));
    PlayRound();
    EXPECT_EQ(Served(), Request(0, kCollect));
}

TEST_F(Missile, TheTargetOfAutoModeIsFiveUntilAnotherIsTyped) {
    house.me.llMoney = 15'000;
    house.table.iBetIndex = 2;
    Enter();
    Tap("area2");
    Served();
    house.Strike({0, kHit});
    house.Watch();
    house.StartRound();
    Tap("area2");
    EXPECT_EQ(Message(), g_szBaseText[kLineNeedsCoins]);
    EXPECT_EQ(TextOf("autoTarget"), "5 wins");
}

TEST_F(Missile, AWinCountsOnceAndItsPageGoesWithoutEventsOfTheArt) {
    WriteArt(shipped, "skeleton vorn_main_EFF_missile\n  slot settle_num 2x2\n  play settle 1.5");
    WinAndLeave();
}

TEST_F(Missile, AWinCountsOnceAndItsPageGoesWithoutArt) {
    for (const char* file : {"vorn_main_EFF_missile.json", "vorn_main_EFF_missile.skel"})
        shipped.Write(file, "");
    WinAndLeave();
}

TEST_F(Missile, ALevelsAwardIsNotAddedToABalanceThatHasIt) {
    Enter();
    house.me.llMoney += 5'000;
    house.Tell(BLevel{.fLevel = 13, .iAwardCoins = 5'000});
    User().iChargeFlag = 1;
    Tap("btnAddMoney");
    ASSERT_TRUE(house.Hear<BRefreshUserReq>());
    house.Tell(BRefreshUserRes{.llMoney = house.me.llMoney});
    StepSeconds(1);
    VK_QvShopLayer::sharedShopLayer()->onBtnClose(nullptr);
    Step(2);
    LeaveWithTheBooks();
}

TEST_F(Missile, TheJackpotIsPickedClaimedAndCollected) {
    Enter();
    Tap("btnJackpot");
    EXPECT_TRUE(Find("1K-10K") && Find("2.50% pool") && Find("Bets from 5K take part."));
    Tap("btnCloseRule");
    Tap("area3");
    Served();
    PlayRound(kMajor);
    ASSERT_TRUE(house.PickHats());
    house.Tell(Missile_BetRes{.iArea = kClaimJackpot,
                              .llJackpot = 999,
                              .iTier = kMini,
                              .player = house.Guest(MissileHouse::kBudi)});
    EXPECT_EQ(Served(), Request(10, kClaimJackpot));
    TapAt({640, 360});
    EXPECT_EQ(Served(7), Request());
    EXPECT_EQ(TextOf("jackpotCoins"), "2,500,000");
    TapAt({640, 360});
    EXPECT_EQ(Served(), Request(0, kCollect));
    StepSeconds(3);
    ExpectTheBooks();

    // An unclaimed tier waits for the player; one that pays nothing lets him go.
    house.table.iTier = kGrand;
    house.Tell(house.table);
    ASSERT_TRUE(house.PickHats());
    house.Tell(Missile_BetRes{.iArea = kClaimJackpot});
    LeaveWithTheBooks();
}

TEST_F(Missile, AResultThatComesWithTheNextStartEndsTheStreakAtOnce) {
    SurviveARound();
    house.StartRound();
    EXPECT_EQ(Served(), Request(10, 2));
    house.Strike({0, kHit});
    house.StartRound();
    EXPECT_EQ(Served(0.5f), Request());
    EXPECT_EQ(TextOf("winnings") + " " + TextOf("streak"), "0 0");
    ExpectTheBooks();
}

TEST_F(Missile, AutoModeCollectsAtItsStreakThoughTheResultComesWithTheNextStart) {
    Enter();
    Tap("area2");
    Served();
    for (const char* button : {"btnAuto", "key1", "keyConfirm"}) Tap(button);
    house.Strike(kFirstAreaHit);
    house.StartRound();
    EXPECT_EQ(Served(), Request(0, kCollect));
    house.Watch();
    EXPECT_EQ(Served(0.5f), Request());
    ExpectTheBooks();
    house.StartRound();
    EXPECT_EQ(Served(), Request(10, 2));
}

TEST_F(Missile, WhatIsCollectedAfterALateResultStaysCollected) {
    Enter();
    Tap("area2");
    Served();
    house.Strike(kFirstAreaHit);
    house.StartRound();
    EXPECT_EQ(Served(), Request(10, 2));
    Tap("btnGet");
    EXPECT_EQ(Served(), Request(0, kCollect));
    house.Watch();
    EXPECT_EQ(TextOf("winnings") + " " + TextOf("streak"), "0 0");
    ExpectTheBooks();
}

TEST_F(Missile, NothingIsBetBehindThePickGame) {
    Enter();
    Tap("area3");
    Served();
    PlayRound(kMajor);
    for (int round = 0; round < 2; ++round) {
        house.StartRound();
        EXPECT_EQ(Served(0.5f), Request());
        PlayRound();
    }
    // The room doesn't answer the claim.
    ASSERT_TRUE(house.PickHats());
    StepSeconds(59);
    EXPECT_TRUE(Find("hat0"));
    StepSeconds(2);
    EXPECT_FALSE(Find("hat0"));
    EXPECT_TRUE(house.Leave());
}

TEST_F(Missile, WhoLeavesWinningsBehindNeedsNoCoinsToComeBack) {
    house.me.llMoney = 10'500;
    SurviveARound();
    EXPECT_TRUE(house.Leave());
    EXPECT_EQ(User().iMoney, 9'500) << "the game is for who has 10,000";
    ASSERT_TRUE(house.Enter());
    EXPECT_EQ(TextOf("winnings"), "1,500");
    house.table.llTotalWin = house.table.iStreak = house.table.cMyArea = 0;
    house.Tell(house.table);
    EXPECT_TRUE(house.Leave());
    EXPECT_FALSE(house.Enter()) << "the room has told of none";
}

TEST_F(Missile, WhoIsSentAwayWithFewCoinsIsOfferedSomeNextTime) {
    constexpr int kRoom = 7;
    const std::pair<const char*, RoomServer::Handler> cases[] = {
        {"let in, but nothing of his is there", RoomServer::LetIn},
        {"refused", [](Bytes) { return RoomMessage(kGameAuthenRes, GameAuthenRes{.cResult = 2}); }},
    };
    house.me.llMoney = 9'500;
    LogIn();
    Purse::TakeOver(Purse::kCoins, 9'500);
    for (const auto& [what, login] : cases) {
        BBaseGameManage::NoteRoom(kMissileGame, kRoom, true);
        house.room.On(kGameAuthenReq, login);
        ASSERT_TRUE(house.Enter()) << what;
        KickOut(5);
        StepSeconds(1);
        if (Find("BtnGreen")) Answer("BtnGreen");
        ASSERT_TRUE(RunUntil([this] { return house.IsInLobby(); }, 16)) << what;
        EXPECT_FALSE(house.Enter()) << what;
        GameSceneBase::CloseMsgBox();
        StepSeconds(1);
    }
}

TEST_F(Missile, ARoomThatLetsHimInButTellsNothingIsPassedOver) {
    RoomServer silent;
    LogIn();
    TellRooms(
        {RoomType(kMissileGame, 1, "10000", "900000000", "1000"),
         RoomType(kMissileGame, 2, "900000000", "0", "1000")},
        {GameServer(kMissileGame, 7, 1, house.room.Port()), GameServer(kMissileGame, 8, 2, silent.Port())});
    BBaseGameManage::NoteRoom(kMissileGame, 8, true);
    EXPECT_FALSE(house.Enter());
    EXPECT_EQ(silent.Messages(kGameAuthenReq).size(), 1U);
    EXPECT_TRUE(house.Leave());
    EXPECT_TRUE(house.Enter());
}

TEST_F(Missile, WinningsWaitWhileThePlayerIsInTheShop) {
    SurviveARound();
    User().iChargeFlag = 1;
    Tap("btnAddMoney");
    house.StartRound();
    EXPECT_EQ(Served(0.5f), Request());
    VK_QvShopLayer::sharedShopLayer()->onBtnClose(nullptr);
    Step(2);
    EXPECT_EQ(TextOf("winnings") + " " + TextOf("streak"), "15,000 1");
    Tap("area4");
    EXPECT_EQ(Served(), Request(10, 4));
}

TEST_F(Missile, WhoCollectsBetsNothingThoughTheAnswerIsLate) {
    SurviveARound();
    Tap("btnGet");
    EXPECT_TRUE(house.Hear<Missile_BetReq>());
    house.StartRound();
    EXPECT_EQ(Served(0.5f), Request());
}

TEST_F(Missile, AutoModeStillCollectsAfterAnAbsence) {
    Enter();
    Tap("area2");
    Served();
    for (const char* button : {"btnAuto", "key2", "keyConfirm"}) Tap(button);
    PlayRound();
    house.StartRound();
    EXPECT_EQ(Served(), Request(10, 2));
    StayInBackground();
    EXPECT_EQ(TextOf("autoTarget"), "2 wins") << "though the table isn't told yet";
    ASSERT_TRUE(house.Welcome());
    EXPECT_EQ(TextOf("autoTarget"), "2 wins");
    PlayRound();
    EXPECT_EQ(Served(), Request(0, kCollect));
}

// Auto mode, which would have collected, is gone.
TEST_F(Missile, WinningsWaitAfterARestart) {
    house.table.cMyArea = 2;
    house.table.iStreak = 1;
    house.table.llTotalWin = 15'000;
    Enter();
    StayInBackground();
    ASSERT_TRUE(house.Welcome());
    PlayRound();
    house.StartRound();
    EXPECT_EQ(Served(0.5f), Request());
    Tap("btnGet");
    EXPECT_EQ(Served(), Request(0, kCollect));
}

TEST_F(Missile, AutoModeCanBeginWithABetFromBeforeARestart) {
    house.table.cMyArea = 2;
    Enter();
    for (const char* button : {"btnAuto", "key1", "keyConfirm"}) Tap(button);
    PlayRound();
    house.StartRound();
    EXPECT_EQ(Served(), Request(0, kCollect));
}

TEST_F(Missile, WinningsWaitWhileThePlayerReads) {
    SurviveARound();
    Tap("btnJackpot");
    house.StartRound();
    EXPECT_EQ(Served(0.5f), Request());
    Tap("btnCloseRule");
    // The chart of hits lies over an area and "collect", the board of bettors over the edge of another area.
    Tap("btnTotals");
    for (const char* covered : {"area6", "btnGet"}) Tap(covered);
    TapAt({260, 280});
    EXPECT_EQ(Served(0.5f), Request());
    Tap("btnTotals");
    Tap("btnGet");
    EXPECT_EQ(Served(), Request(0, kCollect));
}

TEST_F(Missile, ActivityCoinsShowAfterTheRoundAndDoNotCoverCollect) {
    SurviveARound();
    house.StartRound();
    EXPECT_EQ(Served(), Request(10, 2));
    house.room.Send(kGameActiveMoney, GameActiveMoneyMsg{.iKind = 1, .iAmount = 30});
    StepSeconds(0.5f);
    EXPECT_EQ(User().iActiCoin, 30);
    Tap("btnGet");
    EXPECT_EQ(Served(), Request(0, kCollect));
    Tap("area5");
    EXPECT_EQ(Served(), Request(10, 5));
    StepSeconds(0.2f);
    EXPECT_EQ(TextOf("coins"), "1,214,567") << "what he has collected is still on its way";
    StepSeconds(3);
    ExpectTheBooks();

    house.Strike(kFirstAreaHit);
    StepSeconds(7);
    house.room.Send(kGameActiveMoney, GameActiveMoneyMsg{.iKind = 1, .iAmount = 20});
    StepSeconds(0.2f);
    EXPECT_TRUE(Find("roundWin") && !Find("30") && !Find("20")) << "they cover his win";
    StepSeconds(2.3f);
    EXPECT_TRUE(Find("50"));
}

TEST_F(Missile, TheCountdownKeepsUpWithTheRoomOnASlowPhone) {
    Enter();
    StepSeconds(1);
    const float width = Find("countdownBar")->getContentSize().width;
    for (int frame = 0; frame < 10; ++frame) {
        Clock::advance(0.2);
        Director::getInstance()->mainLoop();
    }
    EXPECT_NEAR(Find("countdownBar")->getContentSize().width, width - 458 * 2 / 10.0f, 10);
}

TEST_F(Missile, ButtonsAreOffWhileTheyWouldChangeABetOrNothing) {
    Enter();
    StayInBackground();
    ASSERT_TRUE(house.HearBytes(kGameAuthenReq));
    Step(3);
    house.Tell(house.me);
    EXPECT_FALSE(IsEnabled("btnAdd")) << "the table isn't told yet";
    StandInFor({"first_charge"});
    Tap("btnAddMoney");
    EXPECT_TRUE(opened.empty()) << "he may have a bet there";
    StepSeconds(2);
    house.Tell(house.table);
    EXPECT_TRUE(IsEnabled("btnAdd"));

    // His winnings reach the bar between his next bet and the room's answer.
    Tap("area2");
    Served();
    PlayRound();
    house.StartRound();
    Served();
    Tap("btnGet");
    EXPECT_EQ(Served(), Request(0, kCollect));
    Tap("area1");
    StepSeconds(2);
    EXPECT_EQ(Served(), Request(10, 1));
    EXPECT_FALSE(IsEnabled("btnAdd")) << "a bet lies on the table";

    house.table.cState = kPhaseClosed;
    house.table.iStreak = 1;
    house.Tell(house.table);
    EXPECT_FALSE(IsEnabled("btnGet")) << "the missiles fly";

    house.StartRound();
    house.Tell(Missile_BetOverMsg{});
    EXPECT_EQ(Served(), Request(10, 1));
    EXPECT_FALSE(IsEnabled("btnGet")) << "the room has taken his bet just before they flew";
}

TEST_F(Missile, AutoModeCanEndBetweenTwoRounds) {
    Enter();
    Tap("area2");
    Served();
    for (const char* button : {"btnAuto", "key3", "keyConfirm"}) Tap(button);
    house.Strike({0, kHit});
    house.Watch();
    EXPECT_FALSE(Find("autoCover"));
    Tap("btnAuto");
    house.StartRound();
    EXPECT_EQ(Served(0.5f), Request());
}

TEST_F(Missile, AChosenStakeAndItsAutomaticBetsOutlastAnAbsence) {
    Enter();
    Tap("btnSub");
    Tap("btnSub");
    house.table.iBetIndex = 1;
    StayInBackground();
    ASSERT_TRUE(house.Welcome());
    EXPECT_EQ(TextOf("stake"), "1,000");
    Tap("area2");
    EXPECT_EQ(Served(), Request(1, 2));
    StayInBackground();
    ASSERT_TRUE(house.Welcome());
    Tap("btnAuto");
    EXPECT_TRUE(Find("keyConfirm"));
    Tap("keyClose");
    PlayRound();
    house.StartRound();
    EXPECT_FALSE(house.Leave()) << "the bet is on its way";
    EXPECT_EQ(Served(), Request(1, 2));
}

TEST_F(Missile, OnlyTheAwardedTierShowsThreeStarsAndItsThirdIsTheLast) {
    for (int game = 0; game < 200; ++game) {
        const int awarded = kMini + game % kTiers;
        const auto stars = Missile_BounsLayer::createBonusResult(awarded);
        ASSERT_EQ(stars.back(), awarded);
        for (int tier = kMini; tier <= kGrand; ++tier)
            ASSERT_EQ(std::ranges::count(stars, tier) == 3, tier == awarded);
    }
}

TEST_F(Missile, ACutAndTheBackgroundLeadBackIntoTheRound) {
    house.table.cState = kPhaseClosed;
    Enter();
    Tap("area4");
    EXPECT_EQ(Served(0.2f), Request());
    house.table.cState = kPhaseBetting;
    house.room.Cut();
    ASSERT_TRUE(RunUntil([this] { return Message() != ""; }));
    ShowStoreAnswer();
    ASSERT_TRUE(house.Welcome());
    Tap("area4");
    EXPECT_EQ(Served(), Request(10, 4));
    StayInBackground();
    ASSERT_TRUE(house.Welcome());
    EXPECT_EQ(HeadsOn(4), 1u);
    ExpectTheBooks();

    // The next round begins while the last is still being shown.
    house.Strike({0, 0, 0, kHit});
    house.StartRound();
    Tap("area6");
    Served();
    house.Watch();
    EXPECT_EQ(HeadsOn(6), 1u);
    EXPECT_FALSE(house.Leave());
}

TEST_F(Missile, ABetGoesOutOnceAndKeepsNobodyInASilentRoom) {
    LogIn();
    VK_LogicLayer::m_LobbyInfo.iNetTestTime = 1;
    VK_LogicLayer::m_LobbyInfo.iNetTestCount = 3;
    ASSERT_TRUE(house.Enter());
    Tap("area2");
    Tap("area2");
    EXPECT_EQ(Served(), Request(10, 2));
    EXPECT_EQ(Served(0.2f), Request());
    EXPECT_FALSE(house.Leave());
    for (const int type : {kGameNetTest, kGameAuthenReq})
        house.room.On(type, [](Bytes) { return std::string(); });
    StepSeconds(10);
    EXPECT_TRUE(house.Leave());
}

TEST_F(Missile, SilenceIsALossAndASecondLossOrAKickOutEndsTheGame) {
    LogIn();
    VK_LogicLayer::m_LobbyInfo.iNetTestTime = 1;
    VK_LogicLayer::m_LobbyInfo.iNetTestCount = 3;
    ASSERT_TRUE(house.Enter());
    KickOut(2);
    StepSeconds(1);
    EXPECT_EQ(Message(), "Goodbye");
    StepSeconds(4);
    EXPECT_EQ(Message(), "");

    house.room.On(kGameNetTest, [](Bytes) { return std::string(); });
    ASSERT_TRUE(house.HearBytes(kGameAuthenReq, 8));
    Step(3);
    house.room.Cut();
    StepSeconds(1);
    EXPECT_EQ(Message(), g_szBaseText[17]);
    StepSeconds(4);
    ASSERT_TRUE(house.IsInLobby());
    EXPECT_EQ(User().iMoney, MissileHouse::kCoins);

    ASSERT_TRUE(house.Enter());
    KickOut(1);
    StepSeconds(10);
    EXPECT_EQ(Message(), "Goodbye");
    ShowStoreAnswer();
    Answer("BtnGreen");
    StepSeconds(1);
    EXPECT_EQ(Message(), "Goodbye");
    StayInBackground();
    EXPECT_FALSE(house.HearBytes(kGameAuthenReq, 1));
    EXPECT_TRUE(RunUntil([this] { return Find("pBtnGuestLogin"); }, 15));
}

TEST_F(Missile, WaysInThatLeadNowhereLeaveTheLobbyAsItWas) {
    LogIn();
    auto* lobby = dynamic_cast<VK_QvLobbyLayer*>(GameSceneBase::m_pLobbyView.get());
    LobbyEntry::m_iIFAutoGame = LobbyEntry::m_iInfoServerID = 1;
    lobby->CallBackIntoGame({.iGameID = 40, .iGameState = 1});
    EXPECT_TRUE(Find("BR_IntoGameLayer"));
    StepSeconds(2);
    EXPECT_FALSE(Find("BR_IntoGameLayer"));
    EXPECT_EQ(LobbyEntry::m_iInfoServerID, 0);

    // He leaves before the server has told who he is.
    ASSERT_TRUE(lobby->IntoGame(47, 3, 7, false));
    EXPECT_EQ(int{house.Hear<GameAuthenReq>()->iLockServerID}, 3);
    Step(3);
    LeaveWithTheBooks();
    EXPECT_FLOAT_EQ(User().fNowExp, 12.4f);

    ASSERT_TRUE(lobby->IntoGame(47, 3, 8, false));
    StepSeconds(1);
    ShowStoreAnswer();
    Answer("BtnGreen");
    StepSeconds(1);
    EXPECT_EQ(Message(), g_szBaseText[kLineServerListRefused]);
    Answer("BtnGreen");
    ASSERT_TRUE(house.IsInLobby());

    BBaseGameManage::ForgetRooms();  // the first one hasn't told whether he still sits there
    User().iChargeFlag = 1;
    EnterTooPoor(47);
    Answer("BtnGreen");
    EXPECT_TRUE(std::ranges::any_of(lobby->getChildren(),
                                    [](Node* window) { return dynamic_cast<VK_QvShopLayer*>(window); }));
}

// One who has never paid is offered a first purchase in place of the shop.
class MissileShop : public Missile {
protected:
    ShopHouse shop{*this, visit};
};

TEST_F(MissileShop, TheUnlockPageLeadsToAPurchaseWhoseCoinsReachTheBar) {
    Enter();
    Tap("btnAdd");
    Answer("btnUnlockCharge");
    EXPECT_EQ(int{house.Hear<BRefreshUserReq>()->iReason}, 3);
    Answer("BtnChange");
    ASSERT_TRUE(dynamic_cast<VK_QvFristChargeLayer*>(Find("firstCharge")));
    Answer("BtnBuy");
    StayInBackground();
    shop.HandOverReceipt();
    StepSeconds(17);
    CollectAward();
    EXPECT_FALSE(Find("firstCharge") || house.HearBytes(kGameAuthenReq, 0.1f));
    EXPECT_EQ(int{house.Hear<BRefreshUserReq>()->iReason}, 1);
    house.me.llMoney += 2'000'000;
    ExpectTheBooks();
    LeaveWithTheBooks();

    User().iChargeFlag = 0;
    EnterTooPoor(47);
    Answer("BtnGreen");
    EXPECT_TRUE(Find("BtnBuy"));
}

TEST_F(Missile, WhatComesBesideTheRoundsReachesTheLobbysWindowsAndRecords) {
    WriteEventArt(shipped);
    LogIn();
    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    race.m_iActOpen = 1;
    race.m_iActEndTime = WallSeconds() + 1000;
    race.m_iGameRankInterval = 5;
    ASSERT_TRUE(house.Enter());
    EXPECT_EQ(int{house.Hear<CoinRankReq>()->iUserID}, Visit::kGuestId);
    house.room.Send(kGameCoinRankRes, CoinRankRes{.iMyRank = 12});
    EXPECT_EQ(int{house.Hear<CoinRankReq>(6)->iMyRank}, 12);
    house.room.Send(kGameBulletin, CommBullMsg{.szText = "Good luck"}, RoomServer::kAll);

    OpenActivityGuide();
    EXPECT_TRUE(Find("GuidePicture"));
    TapAt({640, 100});

    // The new coins wait behind the award.
    house.room.Send(kGameActiveMoney, GameActiveMoneyMsg{.iKind = 1, .iAmount = 30});
    house.Tell(BRefreshUserRes{.llMoney = 50'000, .llLottery = 120});
    Step(10);
    EXPECT_TRUE(Find("GameTopBull") && Find("pQvCoinRankInGameLayer"));
    ExpectTheBooks();
    CollectAward();
    EXPECT_EQ(TextOf("coins"), "50,000");
    EXPECT_EQ(User().iActiCoin, 30);

    house.Tell(BLevel{.fLevel = 13, .iAwardCoins = 700});
    house.me.llMoney = 50'700;
    LeaveWithTheBooks();
    EXPECT_EQ(User().fNowExp, 13);
}

TEST_F(Missile, LimitsAndTheAwardOfALevelCanBeShown) {
    Enter();
    auto* host = dynamic_cast<B_MoreGameLayer*>(Find("BR_IntoGameLayer"));
    Node* game = host->getChildren().front();
    auto* view = dynamic_cast<B_GameView*>(game);
    house.Tell(BBetLimits{.iMaxBet = {1, 2, 5, 40, 50},
                          .iLevel = {0, 10, 20, 20, 30, 40, 50, 60, 70, 80, 90},
                          .iVip = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11}});
    Step(3);
    ASSERT_TRUE(view->ShowNextUnlockBet());
    EXPECT_TRUE(Find("Bets up to 40K"));
    EXPECT_FALSE(Find("btnUnlockCharge"));
    Answer("btnUnlockClose");
    EXPECT_FALSE(Find("btnUnlockClose"));

    house.Tell(BLevel{.fLevel = 90, .iAwardCoins = 700});
    Step(3);
    EXPECT_FALSE(view->ShowNextUnlockBet());
    view->LvUpdateLogic();
    CollectAward();
    house.me.llMoney += 700;
    ExpectTheBooks();

    EXPECT_FALSE(host->CheckMoneyLimit(1000, "Missile"));
    EXPECT_TRUE(host->CheckMoneyLimit(2'000'000, "Missile"));
    ASSERT_TRUE(house.IsInLobby());
    EXPECT_EQ(Message(), "2000000 money can't play Missile");
    EXPECT_EQ(User().iMoney, int64_t{house.me.llMoney});
}

TEST_F(Missile, BrokenMessagesDoNoHarm) {
    Enter();
    Missile_OneSecondBetMsg bettors;
    Missile_GameResultMsg result{.cOutcomes = kFirstAreaHit, .cTookPart = 1, .llWin = 5};
    for (int i = 0; i < kMostBettors; ++i)
        bettors.bettors[i].iUserID = result.bettors[i].iUserID = 100 + i % 17;
    const auto answer = [this](int area) {
        return Packed(Missile_BetRes{.iArea = area, .llJackpot = 5, .iOldArea = 2, .player = house.me});
    };
    house.SendBroken({Packed(house.table), Packed(Missile_BetStartMsg{}), Packed(Missile_JpInfoMsg{}),
                      answer(2), Packed(bettors), answer(kCollect), answer(kClaimJackpot),
                      Packed(Missile_BetOverMsg{}), Packed(result), Packed(house.table)});
    for (const char* button : {"btnAdd", "btnSub", "btnTotals", "area3"}) Tap(button);
    StepSeconds(11);

    house.room.Cut();
    ASSERT_TRUE(house.Welcome());
    LeaveWithTheBooks();
}

}  // namespace
