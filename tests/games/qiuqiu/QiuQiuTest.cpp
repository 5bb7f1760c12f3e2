#include "app/GameSceneBase.h"
#include "app/hooks/PurchaseHooks.h"
#include "common/award/AwardKind.h"
#include "games/qiuqiu/QiuQiu_TableInfo.h"
#include "lobby/logic/Shorthands.h"
#include "tests/games/qiuqiu/QiuQiuHouse.h"
#include "tests/visit/VisitTest.h"

using namespace ns_qiuqiu_qv_game;

namespace {

constexpr int kBudi = QiuQiuHouse::kBudi, kCitra = QiuQiuHouse::kCitra;
using Bet = std::pair<int, int64_t>;

class QiuQiu : public VisitTest {
protected:
    void Watch() {
        LogIn();
        ASSERT_TRUE(house.Enter(12) && house.Welcome());
    }
    // With 60,000.
    void SitDown() {
        Watch();
        Tap("sitDown3");
        Tap("btnTakeIn");
        ASSERT_TRUE(house.TakeIn());
    }
    Bet OwnBet() {
        const auto bet = house.HearBet();
        return bet ? Bet(int{bet->cKind}, int64_t{bet->llAmount}) : Bet(-99, 0);
    }
    void Turn() {
        house.GiveTurn();
        StepSeconds(0.5f);  // sooner a tap may be meant for what was there before
    }
    void ExpectTheBooks() {
        for (const auto& [seat, guest] : house.guests)
            EXPECT_EQ(State().GetPlayer(State().GetClientTablePos(seat))->llTableMoney, guest.llTableMoney)
                << seat;
    }
    std::string PotShown() { return Find<QiuQiu_PotMoney>("pot")->GetText(); }
    // With it a watcher is offered a quick seat.
    void TellThatHeHasStoodUp(int64_t moneyBack = 0) {
        house.Tell(TableSitRes{
            .cResult = TableSitRes::kStoodUp, .cKind = 2, .iTableNumber = 1, .llMoneyBack = moneyBack});
    }
    static IGameBaseCallBack& Table() {
        return dynamic_cast<IGameBaseCallBack&>(*GameSceneBase::m_pGameView);
    }
    void CloseShopWithoutBuying() {
        Node* offer = Find("firstCharge");
        ASSERT_TRUE(offer);
        offer->removeFromParent();
        Table().CallBackCloseShop(kShopNotBought);
        StepSeconds(0.5f);
    }

    QiuQiuHouse house{*this, visit};
};

TEST_F(QiuQiu, AHandIsPlayedThroughACutAndTwoPotsArePaid) {
    Watch();
    Tap("sitDown3");
    EXPECT_EQ(TextOf("takeInAmount"), "60K");
    for (const char* button : {"btnPlus", "btnPlus", "btnMinus", "autoTakeIn", "btnTakeIn"}) Tap(button);
    const auto takeIn = house.TakeIn();
    ASSERT_TRUE(takeIn);
    EXPECT_EQ(Packed(*takeIn).substr(12), Packed(int8_t{2}, int8_t{0}, int16_t{0}, int64_t{80'000}));
    EXPECT_EQ(UserDefault::getInstance()->getIntegerForKey("key_qiuqiu_auto_money", 7), 0);

    ASSERT_TRUE(house.Deal());
    StepSeconds(0.5f);
    EXPECT_EQ(TextOf("points1") + TextOf("points2"), "8?");
    house.Bet(kCitra, kBetRaise, 2000);
    Turn();
    Tap("btnRaise");
    Tap("quickRaise0");
    EXPECT_EQ(OwnBet(), Bet(kBetRaise, 7000));
    house.Bet(kBudi, kBetAllIn, 5000);
    house.Bet(kCitra, kBetCall, 5000);
    EXPECT_TRUE(Find("Call:7K") && Find("allIn"));
    EXPECT_EQ(PotShown(), "0000000022000");

    ASSERT_TRUE(house.DealFourth());
    house.Bet(kCitra, kBetRaise, 3000);
    ASSERT_TRUE(house.CutAndRestore(Packed(house.HandState())));
    StepSeconds(0.5f);
    EXPECT_EQ(PotShown(), "0000000025000");
    EXPECT_EQ(TextOf("points1") + TextOf("points2"), "98");
    Tap("btnCall");
    EXPECT_EQ(OwnBet(), Bet(kBetCall, 3000));

    house.Tell(ArrangeMsg{.cSeconds = 8});
    Tap("tile1:2");
    StepSeconds(0.5f);
    Tap(Find("ccardNode")->getChildByName("btn"));
    EXPECT_EQ(house.Hear<ArrangedReq>()->cTiles, (Hand{0x14, 0x01, 0x12, 0x26}));
    EXPECT_FALSE(house.Hear<ArrangedReq>(9));

    while (house.HearBytes(kTableReadyReq, 0.1f)) {
    }
    ASSERT_TRUE(house.Tell(house.Result({{18'000, {kBudi}}, {10'000, {house.ownSeat}}})));
    ExpectTheBooks();
    EXPECT_TRUE(house.HearBytes(kTableReadyReq));
    EXPECT_EQ(User().iMoney, TableHouse::kCoins - 1000);

    ASSERT_TRUE(house.Deal());
    EXPECT_EQ(PotShown(), "0000000003000");
    ExpectTheBooks();
}

TEST_F(QiuQiu, WhoComesBackToARunningHandBetsAtOnce) {
    SitDown();
    house.Deal();
    house.room.Send(kDeal, DealMsg{.cBanker = kCitra});
    StepSeconds(0.2f);
    visit.application.enterBackground();
    visit.application.enterForeground();
    const double back = Clock::steadySeconds();
    ASSERT_TRUE(house.Restore(Packed(house.HandState())));
    EXPECT_LT(Clock::steadySeconds() - back, 2);
    StepSeconds(0.5f);
    Tap("btnFold");
    EXPECT_EQ(OwnBet(), Bet(kBetFold, 0));
}

TEST_F(QiuQiu, ActivityCoinsFromBeforeACutDoNotCoverTheHandThatGoesOn) {
    SitDown();
    house.Deal();
    house.room.Send(kGameActiveMoney, GameActiveMoneyMsg{.iKind = 1, .iAmount = 5});
    StepSeconds(0.2f);
    EXPECT_EQ(User().iActiCoin, 5);
    ASSERT_TRUE(house.CutAndRestore(Packed(house.HandState())));
    StepSeconds(0.5f);
    EXPECT_FALSE(Find("AniAward"));
    Tap("btnFold");
    EXPECT_EQ(OwnBet(), Bet(kBetFold, 0));
    EXPECT_TRUE(RunUntil([&] { return Find("AniAward"); }));  // the hand goes on without him
}

TEST_F(QiuQiu, TheRaiseDialogGoesUpToAllInAndClosesForOtherButtons) {
    SitDown();
    house.Deal();
    Turn();
    Tap("btnRaise");
    EXPECT_EQ(TextOf("raiseAmount"), "2K");
    EXPECT_TRUE(Find("quickRaise2") && !Find("quickRaise3"));
    Tap("btnFold");
    EXPECT_FALSE(Find("raise") || house.Hear<BetReq>(0.5f));

    Tap("btnRaise");
    const Vec2 knob = Find("raise")->convertToWorldSpace({74, 70});
    Drag(knob, knob + Vec2{0, 450});
    EXPECT_TRUE(Find("allin"));
    Tap("btnRaise");
    EXPECT_EQ(OwnBet(), Bet(kBetAllIn, 59'000));
    ExpectTheBooks();
}

TEST_F(QiuQiu, WhatIsChosenInAdvanceIsPlayedWhileItStillFits) {
    struct Case {
        const char* box;
        int64_t before, after;  // what Budi raises before the choice, and Citra after it
        Bet bet;                // none: the buttons show
    };
    const Bet kNone(-99, 0);
    const Case kCases[] = {{"preCheck", 0, 0, {kBetCheck, 0}},
                           {"preCheck", 0, 2000, kNone},
                           {"preCallAny", 0, 2000, {kBetCall, 2000}},
                           {"preCheckOrFold", 0, 0, {kBetCheck, 0}},
                           {"preCheckOrFold", 0, 2000, {kBetFold, 0}},
                           {"preCall", 2000, 0, {kBetCall, 2000}},
                           {"preCall", 2000, 4000, kNone},
                           {"preCallAny", 0, 90'000, {kBetAllIn, 48'000}}};
    SitDown();
    for (const Case& it : kCases) {
        house.Deal();
        if (it.before > 0) house.Bet(kBudi, kBetRaise, it.before);
        StepSeconds(0.3f);
        Tap(it.box);
        const BetKind stays = it.before > 0 ? kBetFold : kBetCheck;
        house.Bet(kCitra, it.after > 0 ? kBetRaise : stays, it.after);
        house.GiveTurn();
        EXPECT_EQ(OwnBet(), it.bet) << it.box << it.after;
        ASSERT_TRUE(house.Tell(house.Result({{house.pot, {kBudi}}})));
        ExpectTheBooks();
    }
}

TEST_F(QiuQiu, WhoHasLostAllThatHeHadAtTheTableIsRefilledOrAskedForMore) {
    SitDown();
    const auto loseAll = [this] {
        house.Deal();
        StepSeconds(0.3f);
        Tap("preCallAny");
        house.Bet(kCitra, kBetRaise, 90'000);
        house.GiveTurn();
        EXPECT_EQ(OwnBet(), Bet(kBetAllIn, 59'000));
        return house.Result({{house.pot, {kCitra}}});
    };
    ResultMsg result = loseAll();
    house.Me().llTableMoney = result.llOwnTableMoney = 60'000;
    ASSERT_TRUE(house.Tell(result));
    EXPECT_TRUE(Find("You now have 60K on the table."));
    ExpectTheBooks();

    result = loseAll();
    result.cOwnState = ResultMsg::kNeedsTakeIn;
    ASSERT_TRUE(house.Tell(result));
    house.Unseat(house.ownSeat, kLeaveStandUp);
    Tap("btnTakeIn");
    ASSERT_TRUE(house.TakeIn());
    loseAll();
}

TEST_F(QiuQiu, WhoLeavesAfterAHandHasHisBalanceAskedForIfATaskIsPaidBehindTheResult) {
    int checks = 0;
    PurchaseHooks::checkBalance = [&] { ++checks; };
    LogIn();
    for (const auto kind : {TaskNotice::kNewJackpot, TaskNotice::kCompleted}) {
        ASSERT_TRUE(house.Enter(12) && house.Welcome());
        Tap("sitDown3");
        Tap("btnTakeIn");
        ASSERT_TRUE(house.TakeIn());
        house.Deal();
        house.TapMenu(TableHouse::kLeave);
        Answer("BtnGreen");
        house.room.Send(kResult, house.Result({{house.pot, {kBudi}}}));
        house.room.Send(kTaskNotice, TaskNotice{.cKind = kind, .iTaskID = 5, .iAmount = 40});
        ASSERT_TRUE(RunUntil([&] { return Find("BtnQuit"); }, 20));
        EXPECT_EQ(std::exchange(checks, 0), kind == TaskNotice::kCompleted) << kind;
        ASSERT_TRUE(house.Leave());
    }
    PurchaseHooks::checkBalance.Clear();
}

TEST_F(QiuQiu, WhoLeavesSoonAfterACutHasHisBalanceAskedFor) {
    int checks = 0;
    PurchaseHooks::checkBalance = [&] { ++checks; };
    SitDown();
    house.Deal();
    house.room.Cut();
    ASSERT_TRUE(house.HearBytes(kGameAuthenReq, 10) && house.Settle());
    // The hand is over, and may have paid him tickets.
    house.ownSeat = -1;
    house.guests.clear();
    ASSERT_TRUE(house.Welcome() && house.Leave());
    EXPECT_EQ(checks, 1);
    PurchaseHooks::checkBalance.Clear();
}

TEST_F(QiuQiu, WhoLetsHisTimeRunOutFolds) {
    SitDown();
    house.Deal();
    house.Bet(kCitra, kBetRaise, 2000);
    house.GiveTurn();
    StepSeconds(9.5f);
    EXPECT_EQ(OwnBet(), Bet(kBetFold, 0));
    Tap("autoPlay");
    EXPECT_FALSE(Find("autoPlay") || State().GetPlayer(kOwnPlace)->cTuoGuan);
}

TEST_F(QiuQiu, WhatTheServerBetsForHimCountsAndAnotherBetThanHisBringsTheTableAnew) {
    SitDown();
    for (const auto& [kind, amount] : {std::pair(kBetFold, 0), {kBetCall, 2000}}) {
        house.Tell(house.Result({{house.pot, {kBudi}}}));
        house.Deal();
        house.Bet(kCitra, kBetRaise, 2000);
        house.Bet(house.ownSeat, kind, amount);
        EXPECT_FALSE(Find("btnFold") || house.Hear<BetReq>(11)) << amount;
        ExpectTheBooks();
        EXPECT_EQ(PotShown(), FormatText("%013d", house.pot));
        EXPECT_EQ(User().iMoney, house.Me().llMoney);
    }

    Turn();
    Tap("btnCheck");
    ASSERT_TRUE(house.Hear<BetReq>());
    house.Tell(BetNotice{.cSeat = static_cast<int8_t>(house.ownSeat)});
    EXPECT_TRUE(house.HearBytes(kGameAuthenReq, 5));
}

TEST_F(QiuQiu, WhoComesBackWhileArrangingFindsWhatHeHasConfirmed) {
    SitDown();
    house.Deal();
    house.DealFourth();
    HandState hand = house.HandState();
    hand.cPhase = HandState::kArranging;
    hand.cSeatStates[house.ownSeat] = HandState::kThinks;
    ASSERT_TRUE(house.CutAndRestore(Packed(hand)));
    const auto arranged = house.Hear<ArrangedReq>(7);
    ASSERT_TRUE(arranged);
    EXPECT_EQ(arranged->cTiles, (Hand{0x26, 0x01, 0x12, 0x14}));

    hand.cSeatStates[house.ownSeat] = HandState::kConfirmed;
    ASSERT_TRUE(house.CutAndRestore(Packed(hand)));
    EXPECT_FALSE(house.Hear<ArrangedReq>(7) || Find("cOrderNode"));
    EXPECT_EQ(TextOf("points1") + TextOf("points2"), "16");
}

TEST_F(QiuQiu, AWatcherWhoCameInMidHandSeesTheNextOne) {
    Watch();
    house.MakeAllReady();
    house.Bet(kCitra, kBetRaise, 2000);
    house.DealFourth();
    EXPECT_TRUE(Find("hiddenTile"));
    // More than the chips that he has seen; a pot without winners, and a winner who has left.
    house.room.Send(kResult, house.Result({{9000, {kCitra}}, {500, {}}, {4000, {1, kBudi}}}));
    EXPECT_TRUE(RunUntil([&] { return Find("tile0:3") && Find("tile0:4"); }));
    EXPECT_TRUE(RunUntil([&] { return PotShown() == "0000000013500" && Find("9K"); })) << "the first pot";
    ASSERT_TRUE(house.Settle());
    ExpectTheBooks();
    EXPECT_EQ(User().iMoney, TableHouse::kCoins);

    ASSERT_TRUE(house.Deal());
    EXPECT_TRUE(Find("hiddenTile"));
    EXPECT_EQ(PotShown(), "0000000002000");
}

TEST_F(QiuQiu, WhoHasFoldedStaysOutOfTheHandWhenAWatcherSitsDown) {
    Watch();
    house.Deal();
    house.Bet(kBudi, kBetFold);
    Tap("sitDown3");
    Tap("btnTakeIn");
    ASSERT_TRUE(house.TakeIn());
    house.DealFourth();
    house.Tell(ArrangeMsg{.cSeconds = 8});
    for (const auto& [name, tiles] : {std::pair("Budi", 3), {"Citra", 4}}) {
        const Node* seat = Find(name)->getParent();
        const auto& hand = seat->getChildByName("hand")->getChildren();
        EXPECT_EQ(std::ranges::count(hand, "hiddenTile", &Node::getName), tiles) << name;
        EXPECT_EQ(seat->getChildByName("think") != nullptr, tiles == 4) << name;
    }
}

TEST_F(QiuQiu, WhoHasFoldedHimselfStaysOutOfTheHandWhenHeComesBack) {
    SitDown();
    house.Deal();
    house.TapMenu(TableHouse::kLeave);
    Answer("BtnGreen");  // no, only after the hand
    Turn();
    Tap("btnFold");
    EXPECT_EQ(OwnBet(), Bet(kBetFold, 0));
    HandState hand = house.HandState();
    hand.cTurn = kCitra;
    ASSERT_TRUE(house.CutAndRestore(Packed(hand)));
    house.DealFourth();
    house.Tell(ArrangeMsg{.cSeconds = 8});
    EXPECT_FALSE(Find("ccardNode")) << "he could arrange his tiles";
    EXPECT_FALSE(house.Hear<ArrangedReq>(9)) << "they were arranged for him";
    EXPECT_TRUE(Find("endAuto"));
}

TEST_F(QiuQiu, WhoWaitsForTheNextHandIsToldSoAlsoWhenHeComesBack) {
    Watch();
    house.Deal();
    Tap("sitDown3");
    Tap("btnTakeIn");
    ASSERT_TRUE(house.TakeIn());
    EXPECT_TRUE(Find("waitNext"));
    ASSERT_TRUE(house.CutAndRestore(Packed(house.HandState())));
    EXPECT_TRUE(Find("waitNext"));
}

TEST_F(QiuQiu, ThePrizeAndTheTasksPayYB) {
    SitDown();
    const Vec2 home = Find("JiShuJiangIcon")->getPosition();
    house.Tell(TasksMsg{.jackpot = {1, "Six devils", 1000}, .xiJin = {{5, "Win with QiuQiu", 40}, {}}});
    house.room.Send(kTaskNotice, TaskNotice{.iAmount = 1500}, RoomServer::kAll);
    StepSeconds(2);
    EXPECT_EQ(Find<QiuQiu_PotMoney>("jackpot")->GetText(), "001500");
    house.Tell(TaskNotice{.cKind = TaskNotice::kJackpotWon, .iUserID = 9, .szName = " Dewi Lestari"});
    EXPECT_TRUE(Find("\"Dewi\""));
    house.room.Send(kTaskNotice, TaskNotice{.cKind = TaskNotice::kCompleted, .iTaskID = 5, .iAmount = 40});
    CollectAward();
    EXPECT_EQ(TextOf("yb"), "160");

    house.Deal();
    ResultMsg result = house.Result({{3000, {house.ownSeat}}});
    result.cOwnState = ResultMsg::kPrizeReached;
    result.iPrizeAward = QiuQiuHouse::kPrize;
    ASSERT_TRUE(house.Tell(result));
    EXPECT_TRUE(Find("prizeFeast") && !Find("WinFlag"));
    EXPECT_EQ(User().iLottery, 460);
    house.Deal();
    house.Tell(house.Result({{3000, {kBudi}}}));
    EXPECT_EQ(Find("JiShuJiangIcon")->getPosition(), home);

    // The table goes on even if the icon is taken away on its way to the middle.
    house.room.Send(kResult, result);
    ASSERT_TRUE(RunUntil([&] { return Find("JiShuJiangIcon")->getPosition() != home; }, 15));
    Find("JiShuJiangIcon")->removeFromParent();
    EXPECT_TRUE(house.Settle());

    // The list of rooms tells of the YB that he has won.
    VK_LogicLayer::m_LobbyInfo.iRoomTimerSwitch = 640;
    VK_LogicLayer::SetUserInfoFlagOneBit(3, true);
    house.TapMenu(TableHouse::kLeave);
    EXPECT_TRUE(RunUntil([&] { return Find("BtnShare"); }));
    EXPECT_TRUE(Find("640"));
}

TEST_F(QiuQiu, TheHandTypesKeepTouchesOnlyWhileTheyShow) {
    Watch();
    house.TapMenu(TableHouse::kRules);
    ASSERT_TRUE(Find("Four doubles."));
    Tap("sitDown0");
    EXPECT_FALSE(Find("Four doubles.") || Find("btnTakeIn"));
    Tap("sitDown0");
    EXPECT_TRUE(Find("btnTakeIn"));
}

TEST_F(QiuQiu, CoinsThatComeDuringTheTakeInShowThere) {
    Watch();
    Tap("sitDown3");
    EXPECT_TRUE(Find("1,234,567"));
    Purse::Add(Purse::kCoins, 433);
    Table().CallBackRefreshMoney(433);
    EXPECT_TRUE(Find("1,235,000"));
    Table().CallBackGetAward(kAwardRelief, 500);
    EXPECT_TRUE(Find("1,235,500"));
}

TEST_F(QiuQiu, AWatcherFindsASeatAtAnEmptyTable) {
    Watch();
    TellThatHeHasStoodUp();
    house.TapMenu(TableHouse::kChangeTable);
    ASSERT_TRUE(house.Hear<TableLeaveReq>());
    house.Tell(TableLeaveNotice{.iReason = kLeaveChangeTable, .iUserID = Visit::kGuestId});
    ASSERT_TRUE(house.Hear<TableSitReq>());
    house.Tell(TableSitRes{.cKind = 2, .iTableNumber = 2});
    Tap("btnQuickSeat");
    const auto takeIn = house.Hear<TableBuyInReq>();
    ASSERT_TRUE(takeIn);
    EXPECT_FALSE(takeIn->cAuto) << "he has never been asked whether to refill him";
    StepSeconds(7);  // by then he may tap again
    Tap("sitDown0");
    EXPECT_TRUE(Find("btnTakeIn"));
}

TEST_F(QiuQiu, WhoHasTooFewCoinsCanBuySomeAndStays) {
    Watch();
    TellThatHeHasStoodUp();
    StandInFor({"first_charge"});
    Purse::TakeOver(Purse::kCoins, 500);
    Tap("btnQuickSeat");
    EXPECT_EQ(Message(), g_szBaseText[kLineNeedsCoins]);
    Purse::TakeOver(Purse::kCoins, 15'000);
    Answer("BtnGreen");
    EXPECT_TRUE(opened.empty()) << "they have come meanwhile";

    Tap("btnQuickSeat");
    EXPECT_EQ(TextOf("takeInAmount"), "15K");
    Tap("btnShop");
    CloseShopWithoutBuying();
    Purse::Add(Purse::kCoins, 900'000'000);
    Table().CallBackRefreshMoney(900'000'000);
    EXPECT_EQ(TextOf("takeInAmount"), "20K") << "the least that the room takes";
    Tap("btnTakeIn");
    EXPECT_FALSE(house.Hear<TableBuyInReq>(0.5f)) << "he has too many for the room now";
    Answer("BtnGreen");
    Answer("BtnGreen");
    EXPECT_EQ(opened.size(), 2u) << "nor is there another room for so many";
}

TEST_F(QiuQiu, ATapClosesAnOpenCardAndDoesNotReachTheTilesBehindIt) {
    SitDown();
    house.Deal();
    StepSeconds(0.5f);
    const Vec2 head = kRing.Position(kOwnPlace, true);
    TapAt(head);
    ASSERT_TRUE(Find("card"));
    TapAt(head);
    EXPECT_FALSE(Find("card"));
    TapAt(head);
    Tap("card");
    EXPECT_FALSE(Find("card"));
    EXPECT_EQ(TextOf("points1"), "8");
}

TEST_F(QiuQiu, HeGivesAHandUpToStandUpAndComesBackQuickly) {
    SitDown();
    house.Deal();
    ASSERT_TRUE(house.CutAndRestore(Packed(house.HandState())));
    house.TapMenu(TableHouse::kStandUp);
    EXPECT_EQ(Message(), "Give up this hand and stand up?");
    Answer("BtnYellow");
    ASSERT_EQ(house.Hear<GiveUpMsg>()->cChoice, kAfterHandStandUp);
    house.Tell(GiveUpMsg{.cChoice = kAfterHandStandUp, .cStatus = 1});
    EXPECT_EQ(house.Hear<TableLeaveReq>()->iReason, kLeaveStandUp);
    house.Unseat(house.ownSeat, kLeaveStandUp);
    EXPECT_FALSE(Find("JiShuJiangIcon") || Find("preCallAny"));

    Tap("btnQuickSeat");
    EXPECT_EQ(Packed(*house.Hear<TableBuyInReq>()).substr(12),
              Packed(int8_t{-1}, int8_t{1}, int16_t{0}, int64_t{60'000}));

    // What he had on the table may be more than a take-in.
    TellThatHeHasStoodUp(900'000);
    StepSeconds(0.5f);
    Answer("BtnYellow");
    EXPECT_EQ(Packed(*house.Hear<TableBuyInReq>()).substr(12),
              Packed(int8_t{-1}, int8_t{0}, int16_t{1}, int64_t{900'000}));
}

TEST_F(QiuQiu, TheQuestionAboutTheTakeInGoesOnceHeSits) {
    StandInFor({"first_charge"});
    SitDown();
    house.Unseat(house.ownSeat, kLeaveStandUp);
    Tap("btnQuickSeat");
    StepSeconds(7);  // by then he may tap again
    Tap("btnChooseTakeIn");
    Tap("btnShop");
    ASSERT_TRUE(house.TakeIn());
    EXPECT_FALSE(Find("btnTakeIn"));
    CloseShopWithoutBuying();
    ASSERT_FALSE(Find("BtnQuit")) << "he has only looked into the shop";

    house.Unseat(house.ownSeat, kLeaveStandUp);
    TellThatHeHasStoodUp(900'000);
    Answer("BtnYellow");
    ASSERT_TRUE(house.Hear<TableBuyInReq>());
    house.Tell(TableBuyInRes{.cSeat = 2});
    StepSeconds(7);
    Tap("btnChooseTakeIn");
    house.Tell(TableSitRes{.cResult = TableSitRes::kSeatedAt, .cSeat = 2, .iTableNumber = 1});
    Answer("BtnYellow");
    EXPECT_FALSE(house.Hear<TableBuyInReq>(0.5f)) << "this question stays, but asks for nothing any more";
}

TEST_F(QiuQiu, ASecondTapOnTheRaiseDoesNotChooseWhatTakesItsPlace) {
    SitDown();
    house.Deal();
    Turn();
    const Node* raise = Find("btnRaise");
    const Vec2 place = raise->convertToWorldSpace(MiddleOf(*raise));
    TapAt(place);
    TapAt(place);
    StepSeconds(0.2f);  // the boxes have slid in
    TapAt(place);
    EXPECT_EQ(OwnBet(), Bet(kBetRaise, 2000));
    house.Bet(kCitra, kBetRaise, 90'000);
    Turn();
    EXPECT_TRUE(Find("btnFold"));
    EXPECT_FALSE(house.Hear<BetReq>(0.5f));
}

TEST_F(QiuQiu, WhoStandsUpWhileThePotsArePaidIsNotDealtIn) {
    SitDown();
    for (const bool isAskedBefore : {false, true}) {
        SCOPED_TRACE(isAskedBefore);
        house.Deal();
        if (isAskedBefore) house.TapMenu(TableHouse::kStandUp);
        house.room.Send(kResult, house.Result({{3000, {kBudi}}}));
        StepSeconds(2);
        isAskedBefore ? Answer("BtnYellow") : house.TapMenu(TableHouse::kStandUp);
        EXPECT_EQ(Message(), "");
        const auto request = house.Hear<TableLeaveReq>(10);
        ASSERT_TRUE(request);
        EXPECT_EQ(int{request->iReason}, kLeaveStandUp);
        EXPECT_FALSE(house.Hear<GiveUpMsg>(0.1f));
        house.Unseat(house.ownSeat, kLeaveStandUp);
        Tap("btnQuickSeat");
        ASSERT_TRUE(house.TakeIn());
    }
}

TEST_F(QiuQiu, AQuestionFromOneTableDoesNotGiveUpAHandAtTheNext) {
    SitDown();
    house.Deal();
    house.TapMenu(TableHouse::kChangeTable);
    house.room.Send(kResult, house.Result({{3000, {kBudi}}}));
    const auto request = house.Hear<TableLeaveReq>(15);
    ASSERT_TRUE(request);
    EXPECT_EQ(int{request->iReason}, kLeaveChangeTable);
    house.Unseat(house.ownSeat, kLeaveChangeTable);
    ASSERT_TRUE(house.Hear<TableSitReq>());
    house.Tell(TableSitRes{.iTableNumber = 2});
    house.SeatPlayer(2);
    house.Announce();
    house.Deal();
    Answer("BtnYellow");
    EXPECT_FALSE(house.Hear<GiveUpMsg>(0.5f));
}

TEST_F(QiuQiu, WhoGivesUpAsTheConnectionGoesLeavesAtTheHandsEnd) {
    SitDown();
    house.Deal();
    house.TapMenu(TableHouse::kLeave);
    Answer("BtnYellow");
    ASSERT_TRUE(house.Hear<GiveUpMsg>());
    ASSERT_TRUE(house.CutAndRestore(Packed(house.HandState())));
    EXPECT_TRUE(Find("endAuto"));
    house.room.Send(kResult, house.Result({{3000, {kBudi}}}));
    EXPECT_TRUE(RunUntil([&] { return Find("BtnQuit"); }, 15));
}

TEST_F(QiuQiu, WhoIsNotHeardWhenHeGivesUpCanLeaveLater) {
    SitDown();
    house.Deal();
    house.TapMenu(TableHouse::kLeave);
    Answer("BtnYellow");
    ASSERT_TRUE(house.Hear<GiveUpMsg>());
    StepSeconds(70);
    EXPECT_FALSE(Find("BtnQuit"));
    EXPECT_TRUE(house.Leave());
}

TEST_F(QiuQiu, BrokenMessagesLeaveNoHold) {
    SitDown();
    house.Deal();
    const TableAgainLogin again{.iOffset = sizeof(TableAgainLogin), .cTableState = kTableInHand};
    const auto seat = static_cast<int8_t>(house.ownSeat);
    HandState arranging = house.HandState();
    arranging.cPhase = HandState::kArranging;
    const auto collect = [&] {
        if (Find("BtnGreen")) Tap("BtnGreen");
    };
    EXPECT_TRUE(house.SendBroken(
        {Packed(TurnMsg{.cSeat = seat}), Packed(BetNotice{.cKind = kBetRaise, .llAmount = 70}),
         Packed(FourthTileMsg{}), Packed(ArrangeMsg{}), Packed(ArrangedNotice{}),
         Packed(again, house.HandState()), Packed(again, arranging), Packed(DealMsg{.iAnte = 10}),
         Packed(TasksMsg{.jackpot = {1, "a", 1}, .xiJin = {{2, "b", 1}}}),
         Packed(TaskNotice{.cKind = TaskNotice::kCompleted, .iTaskID = 1, .iAmount = 1}),
         Packed(house.Result({{10, {kBudi}}, {20, {kBudi, seat}}})),
         Packed(GiveUpMsg{.cStatus = 9}).substr(0, 14)},
        collect));
}

}  // namespace
