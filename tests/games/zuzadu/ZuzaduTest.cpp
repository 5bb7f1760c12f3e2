#include <gmock/gmock.h>

#include "app/GameSceneBase.h"
#include "app/GameWindows.h"
#include "app/hooks/PurchaseHooks.h"
#include "app/table/ChatData.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"
#include "lobby/logic/Shorthands.h"
#include "tests/games/zuzadu/ZuzaduHouse.h"
#include "tests/kit/Speaker.h"
#include "tests/visit/VisitTest.h"

using namespace ns_zuzadujl_qv_game;

namespace {

const FreeTask kEasyTask{.iTaskID = 31, .iLevel = 1, .iTarget = 2, .iReward = 5000};

class Zuzadu : public VisitTest {
protected:
    void Enter(int game = 10, bool hasFreeTasks = false) {
        LogIn();
        ASSERT_TRUE(house.Enter(game));
        house.TellGameInfo(hasFreeTasks);
    }
    void SitDown(int game = 10) {
        Enter(game);
        ASSERT_TRUE(house.Hear<TableSitReq>());
        house.SeatEverybody();
        ASSERT_TRUE(house.HearBytes(kTableReadyReq));
    }
    static std::deque<Tile> LineShown() {
        std::deque<Tile> tiles;
        for (const ZuzaduSpriteCard& card : ZuZaduJL_SendCard::sharedSendCard()->GetAllSendCard())
            tiles.push_back(card.m_cCard);
        return tiles;
    }
    static std::array<int, kSeats> TilesCounted() {
        std::array<int, kSeats> tiles{};
        std::ranges::transform(State().m_places, tiles.begin(), &PlaceRecord::tiles);
        return tiles;
    }
    void LookAtAnotherApplication() {
        visit.application.enterBackground();
        visit.application.enterForeground();
    }
    void StandUpAndLookAway() {
        house.TapMenu(TableHouse::kStandUp);
        ASSERT_TRUE(house.Hear<TableLeaveReq>());
        house.Unseat(ZuzaduHouse::kOwnSeat, kLeaveStandUp);
        while (house.HearBytes(kTableReadyReq, 0.1f)) {
        }
        LookAtAnotherApplication();
        ASSERT_TRUE(house.HearBytes(kGameAuthenReq) && house.Settle());
    }
    void ExpectToStandUpAgain() {
        const auto leave = house.Hear<TableLeaveReq>();
        ASSERT_TRUE(leave && leave->iReason == kLeaveStandUp);
        EXPECT_FALSE(house.HearBytes(kTableReadyReq, 2));
        house.Unseat(ZuzaduHouse::kOwnSeat, kLeaveStandUp);
    }
    bool ResultOpens() {
        return RunUntil([&] { return Find("result"); }, 15);
    }
    static FreeTask Task(const char* text) {
        FreeTask task = kEasyTask;
        task.szText = text;
        return task;
    }

    ZuzaduHouse house{*this, visit};
};

class ZuzaduGame : public Zuzadu, public testing::WithParamInterface<int> {};

TEST_P(ZuzaduGame, AHandIsPlayedThroughACutToItsResult) {
    SitDown(GetParam());
    ASSERT_TRUE(house.Deal(ZuzaduHouse::kLongHand));
    EXPECT_EQ(TilesCounted(), (std::array{7, 7, 7, 7}));
    for (int turn = 0; turn < 10; ++turn) ASSERT_TRUE(house.PlayTurn()) << turn;
    const auto unseen = State().m_iLeavePointNum;

    ASSERT_TRUE(house.CutAndRestore(Packed(house.HandState())));
    EXPECT_EQ(LineShown(), house.line);
    EXPECT_EQ(State().m_iLeavePointNum, unseen);
    ASSERT_TRUE(house.PlayOn());
    EXPECT_EQ(LineShown(), house.line);
    EXPECT_GE(std::ranges::min(house.ownTilesAt), 3);
    EXPECT_EQ(house.ownPasses, 1);
    EXPECT_EQ(User().iMoney, house.Me().llMoney);

    house.SendResult(ZuzaduHouse::kOwnSeat, 4);
    ASSERT_TRUE(ResultOpens());
    EXPECT_TRUE(Find("Quartet x4") && Find("+12K"));
    for (int seat = 0; seat < kSeats; ++seat)
        EXPECT_EQ(State().GetPlayer(seat)->llMoney, house.guests[seat].llMoney);
    while (house.HearBytes(kTableReadyReq, 0.1f)) {
    }
    Tap("btnNext");
    EXPECT_TRUE(house.HearBytes(kTableReadyReq));
    EXPECT_TRUE(house.Settle() && LineShown().empty());

    ASSERT_TRUE(house.Leave());
    EXPECT_EQ(User().iMoney, house.Me().llMoney);
}

INSTANTIATE_TEST_SUITE_P(Games, ZuzaduGame, testing::Values(10, 11));

TEST_F(Zuzadu, OnlyATileThatFitsIsPlayedAndOnlyInTurn) {
    SitDown();
    house.Deal({{{0x45, 0x00}, {0x11, 0x45, 0x25}, {0x33, 0x22}, {0x44, 0x66}}}, 0);
    house.hands[0] = {0x55, 0x00};
    for (const Tile tile : {0x25, 0x11, 0x25}) {
        house.DragTile(tile, kLeftEnd);
        StepSeconds(1);
    }
    const auto depth = [this](const char* tile) {
        const auto& drawn = Find(tile)->getParent()->getChildren();
        return std::find(drawn.begin(), drawn.end(), Find(tile)) - drawn.begin();
    };
    EXPECT_GT(depth("tile2:5"), depth("tile1:1")) << "it was picked up after that one";
    house.PlayTurn();
    house.Tell(TurnMsg{.cSeat = 1});
    house.DragTile(0x11, kLeftEnd);
    EXPECT_FALSE(house.Hear<PlayReq>(1));

    // The counters show which tiles of a value are still out.
    const Node* fives = Find("unseen5");
    EXPECT_EQ(dynamic_cast<const NumberScroller*>(fives)->getNumber(), 4);

    house.DragTile(0x45, kRightEnd);
    const auto play = house.Hear<PlayReq>();
    ASSERT_TRUE(play);
    EXPECT_EQ(std::pair(int{play->cTile}, int{play->cEnd}), std::pair(0x45, 1));
}

TEST_F(Zuzadu, AfterAPassThatCostsNothingHeMayArrangeHisTilesAgain) {
    SitDown();
    house.Deal({{{0x55}, {0x11, 0x12}, {0x33}, {0x44}}}, 0);
    house.PlayTurn();
    house.Tell(TurnMsg{.cSeat = 1});
    ASSERT_TRUE(house.Hear<PlayReq>());
    const Node* mask = Find("tile1:1")->getChildByName("shadow");
    EXPECT_TRUE(mask->isVisible());
    house.Tell(PlayNotice{.cSeat = 1});
    EXPECT_FALSE(mask->isVisible());
}

TEST_F(Zuzadu, APassIsSaidInThePlayersLanguage) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    house.PlayTurn();
    const std::string voice = FormatText("music/boys_%d/vornpass.mp3", g_GlobalGameInfo.m_iLanguageType);
    Ship("sound " + voice + " 1\nsound music/vorn_coin_fly.mp3 0.1");
    Speaker speaker;
    house.Tell(PlayNotice{.cSeat = 2, .cPaidSeat = 1, .iPenalty = 500});
    EXPECT_THAT(speaker.Heard(), testing::IsSupersetOf({voice, std::string("music/vorn_coin_fly.mp3")}));
}

TEST_F(Zuzadu, WhoLetsHisTimeRunOutIsPlayedForUntilHeTouches) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    house.Tell(TurnMsg{.cSeat = 1});
    EXPECT_FALSE(house.Hear<PlayReq>(9));
    const auto played = house.Hear<PlayReq>(2);
    ASSERT_TRUE(played);
    EXPECT_TRUE(Find("autoPlay"));
    house.Tell(PlayNotice{.cSeat = 1, .cLays = 1, .cTile = played->cTile, .cEnd = played->cEnd});
    house.Tell(TurnMsg{.cSeat = 1});
    TapAt({640, 500});
    EXPECT_FALSE(Find("autoPlay"));
    EXPECT_FALSE(house.Hear<PlayReq>(9)) << "it's his turn again, with all its time";
    EXPECT_TRUE(house.Hear<PlayReq>(2));
    EXPECT_TRUE(Find("autoPlay"));
    house.DragTile(house.hands[ZuzaduHouse::kOwnSeat].back(), kLeftEnd);
    EXPECT_FALSE(Find("autoPlay")) << "he has touched one of his tiles";
}

TEST_F(Zuzadu, WhatTheServerPlaysForHimIsLaidAndAnotherTileThanHisBringsTheTableAnew) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    house.playsForHim = true;
    for (int turn = 0; turn < 5; ++turn) ASSERT_TRUE(house.PlayTurn());
    EXPECT_EQ(LineShown(), house.line);
    EXPECT_EQ(TilesCounted(), (std::array{6, 5, 6, 6}));
    EXPECT_FALSE(Find("tile0:1") || Find("turnRing") || house.Hear<PlayReq>(11));
    EXPECT_EQ(User().iMoney, house.Me().llMoney);

    house.Tell(TurnMsg{.cSeat = 1});
    house.DragTile(0x16, kLeftEnd);
    ASSERT_TRUE(house.Hear<PlayReq>());
    house.Tell(PlayNotice{.cSeat = 1, .cLays = 1, .cTile = 0x26});
    EXPECT_TRUE(house.HearBytes(kGameAuthenReq, 5));
}

TEST_F(Zuzadu, WhoIsTakenFromTheTableInMidHandCanLeave) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    house.Unseat(ZuzaduHouse::kOwnSeat, kLeaveRemoved);
    ASSERT_TRUE(house.Leave());
    EXPECT_EQ(User().iMoney, house.Me().llMoney);
}

TEST_F(Zuzadu, WhoseFriendClosesTheRoomReadsItAndLeaves) {
    std::string texts;
    for (int line = 1; line < 89; ++line) texts += "-\n";
    for (const int language : {0, 1, 2})
        shipped.Write(FormatText("game_friend_text_%d.conf", language), texts + "The room is closed");
    Enter();
    house.room.Send(kTableDissolved, "");
    ASSERT_TRUE(RunUntil([&] { return Find("The room is closed"); }));
    EXPECT_TRUE(RunUntil([&] { return Find("BtnQuit"); }, 12));
}

TEST_F(Zuzadu, AWatcherSitsDownAndTheTableTurns) {
    Enter();
    house.Hear<TableSitReq>();
    house.Tell(TableSitRes{.cKind = 2, .iTableNumber = 1});
    house.Seat(0, "Budi", 480'000);
    house.Seat(1, "Citra", 92'000);
    house.Announce();
    house.Tell(PlayNotice{.cSeat = 0, .cLays = 1, .cTile = 0x15});
    EXPECT_TRUE(LineShown().empty()) << "he doesn't know what lies there already";
    TapAt(kRing.Position(kBottomPlace, false));
    EXPECT_TRUE(Find("ID:100") && Find("42%") && !Find("emotes"));

    // Budi is at the watcher's place, but neither his time nor his robot is the watcher's.
    house.Tell(TurnMsg{.cSeat = 0});
    StepSeconds(11);
    EXPECT_FALSE(Find("robot"));
    house.Tell(TableTuoGuan{.cSeat = 0, .cOn = 1});
    TapAt({640, 400});
    EXPECT_TRUE(Find("robot"));
    ChatData::GetInstance()->m_vcQuickText = {{.szText = "Good luck"}};
    house.Tell(TableChat{.cSeat = 0, .cKind = TableChat::kText});
    EXPECT_TRUE(Find("Good luck"));
    house.Tell(TableLevel{.fLevel = 13.5f});
    EXPECT_FLOAT_EQ(User().fNowExp, 13.5f);
    EXPECT_FLOAT_EQ(State().GetPlayer(kOwnPlace)->fLevel, house.guests[0].fLevel);

    Tap("sitDown3");
    EXPECT_EQ(house.Hear<TableSitReq>()->cSeat, 2);
    house.Tell(TableSitRes{.cResult = TableSitRes::kSeatedAt, .cSeat = 2, .iTableNumber = 1});
    house.SeatPlayer(2);
    house.Announce();
    StepSeconds(1);
    for (const auto& [name, place] :
         {std::pair("Ann", kBottomPlace), std::pair("Citra", kLeftPlace), std::pair("Budi", kTopPlace)})
        EXPECT_LT(Find(name)->getParent()->getPosition().distance(kRing.Position(place, true)), 1) << name;
    EXPECT_FALSE(Find("sitDown2"));
}

TEST_F(Zuzadu, WithoutAResultPageTheNextHandFollowsAtOnce) {
    house.hasResultPage = false;
    SitDown();
    for (const int endKind : {2, kDeadEnd}) {
        house.Deal(ZuzaduHouse::kLongHand);
        house.PlayTurn();
        house.SendResult(0, endKind);
        EXPECT_TRUE(house.HearBytes(kTableReadyReq, 10)) << endKind;
        EXPECT_TRUE(house.Settle() && LineShown().empty() && !Find("result"));
        EXPECT_EQ(User().iMoney, house.Me().llMoney);
    }
}

TEST_F(Zuzadu, OddHandsEndAllTheSame) {
    SitDown();
    // Who begins isn't at the table, and there are too many tiles.
    house.MakeAllReady();
    ASSERT_TRUE(house.Tell(
        DealMsg{.cStarter = 9, .cCount = 12, .cTiles = {0x00, 0x01, 0x02, 0x03, 0x04, 0x05, 0x06}}));
    EXPECT_TRUE(Find("tile0:6"));
    EXPECT_EQ(TilesCounted(), (std::array{7, 7, 7, 7}));

    // Nobody has lost coins, and there is no time to count down.
    house.room.Send(kResult,
                    ZuZaduJLGameResult{.m_llScore = {0, 500}, .m_llWinMoney = {0, 500}, .m_iEndKind = 2});
    ASSERT_TRUE(ResultOpens());
    EXPECT_TRUE(house.HearBytes(kTableReadyReq, 1.2f));
    EXPECT_FALSE(Find("result"));
}

TEST_F(Zuzadu, WhoLeavesFromTheResultHasHisBalanceAskedForOnlyIfATaskIsPaidBehindIt) {
    const std::pair<std::string, int> cases[] = {
        {Packed(FreeTaskProgress{.iReached = 1}), 0},
        {Packed(FreeTaskProgress{.iKind = FreeTaskProgress::kCompleted}), 1},
        {Packed(OneTaskMsg{.cKind = OneTaskMsg::kFailed}), 0},
        {Packed(OneTaskMsg{.cKind = OneTaskMsg::kCompleted}), 1}};
    int checks = 0;
    PurchaseHooks::checkBalance = [&] { ++checks; };
    LogIn();
    for (const auto& [behind, expected] : cases) {
        ASSERT_TRUE(house.Enter(10));
        house.TellGameInfo();
        house.SeatEverybody();
        house.Deal(ZuzaduHouse::kLongHand);
        house.SendResult(0, 2);
        const int type = GameMessageType(AsBytes(behind));
        house.room.Send(type, behind.substr(sizeof(GameMsgHead)));
        ASSERT_TRUE(ResultOpens());
        Tap("btnLeave");
        ASSERT_TRUE(RunUntil([&] { return Find("BtnQuit"); }));
        EXPECT_EQ(std::exchange(checks, 0), expected) << type;
        ASSERT_TRUE(house.Leave());
    }
    PurchaseHooks::checkBalance.Clear();
}

TEST_F(Zuzadu, AChoiceToLeaveWaitsForTheEndOfTheHand) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    house.TapMenu(TableHouse::kLeave);
    EXPECT_TRUE(Find("endAuto") && Find(LobbyText(kTextLeavesAfterHand)));
    house.SendResult(0, 2);
    ASSERT_TRUE(RunUntil([&] { return Find("BtnQuit"); }, 20));
    EXPECT_EQ(User().iMoney, TableHouse::kCoins - ZuzaduHouse::kFee - 2 * TableHouse::kStake);
}

TEST_F(Zuzadu, AChoiceToLeaveOutlivesALostConnectionAndTheHandIsNotAskedForAnew) {
    SitDown();
    house.gameInfo[offsetof(TableGameInfo, iStartTime)] = 5;
    house.Deal(ZuzaduHouse::kLongHand);
    house.TapMenu(TableHouse::kLeave);
    while (house.HearBytes(kTableReadyReq, 0.1f)) {
    }
    ASSERT_TRUE(house.CutAndRestore(Packed(house.HandState())));
    EXPECT_TRUE(Find("endAuto"));
    EXPECT_FALSE(house.HearBytes(kTableReadyReq, 6));
    house.SendResult(0, 2);
    ASSERT_TRUE(RunUntil([&] { return Find("BtnQuit"); }, 20));
}

TEST_F(Zuzadu, WhoIsBackBeforeHisNetworkStaysInTheHandAndOnlyASecondFailureLeadsOut) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    TableHouse::MoveRoom(1);
    LookAtAnotherApplication();
    TableHouse::MoveRoom(house.room.Port());
    ASSERT_TRUE(house.Restore(Packed(house.HandState())));
    EXPECT_TRUE(house.PlayTurn());

    // The same if the loss was told before he left.
    house.room.Cut();
    StepSeconds(1);
    TableHouse::MoveRoom(1);
    LookAtAnotherApplication();
    TableHouse::MoveRoom(house.room.Port());
    ASSERT_TRUE(house.Restore(Packed(house.HandState())));
    EXPECT_TRUE(house.PlayTurn());

    // Or if he has switched on another network after the second try.
    TableHouse::MoveRoom(1);
    LookAtAnotherApplication();
    StepSeconds(4);
    visit.application.enterBackground();
    Clock::advance(10);
    TableHouse::MoveRoom(house.room.Port());
    visit.application.enterForeground();
    ASSERT_TRUE(house.Restore(Packed(house.HandState())));
    EXPECT_TRUE(house.PlayTurn());

    TableHouse::MoveRoom(1);
    LookAtAnotherApplication();
    StepSeconds(2);
    EXPECT_FALSE(Find("BtnQuit"));
    EXPECT_TRUE(RunUntil([&] { return Find("BtnQuit"); }, 8));
}

TEST_F(Zuzadu, ALevelsAwardCountsOnceThoughHeChangesTheTable) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    house.Tell(TableLevel{.fLevel = 13, .iAwardCoins = 700});
    house.Me().llMoney += 700;
    house.SendResult(ZuzaduHouse::kOwnSeat, 2);
    ASSERT_TRUE(ResultOpens());
    Tap("btnChange");
    const auto request = house.Hear<TableLeaveReq>();
    ASSERT_TRUE(request);
    EXPECT_EQ(int{request->iReason}, kLeaveChangeTable);
    CollectAward();
    EXPECT_EQ(User().iMoney, house.Me().llMoney);

    house.Unseat(ZuzaduHouse::kOwnSeat, kLeaveChangeTable);
    house.SeatEverybody();
    house.Deal(ZuzaduHouse::kLongHand);
    house.SendResult(0, 2);
    ASSERT_TRUE(ResultOpens());
    Tap("btnNext");
    CollectAward();
    EXPECT_EQ(User().iMoney, house.Me().llMoney);
}

TEST_F(Zuzadu, WhoLeavesWithALevelsAwardDoesSoThoughTheConnectionIsLostMeanwhile) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    house.TapMenu(TableHouse::kLeave);
    house.Tell(TableLevel{.fLevel = 13, .iAwardCoins = 700});
    house.SendResult(0, 2);
    const auto request = house.Hear<TableLeaveReq>(20);
    ASSERT_TRUE(request);
    EXPECT_EQ(int{request->iReason}, kLeaveGame);
    while (house.Hear<TableSitReq>(0.1f)) {
    }
    house.room.Cut();
    ASSERT_TRUE(house.HearBytes(kGameAuthenReq, 10) && house.Settle());
    house.TellGameInfo();
    EXPECT_FALSE(house.Hear<TableSitReq>(0.5f));
    EXPECT_TRUE(RunUntil([&] { return Find("BtnQuit"); }));
}

TEST_F(Zuzadu, TheResultTakesThePlaceOfAnActivitysPicture) {
    StandInFor({"activity_guide"});
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    dynamic_cast<IGameBaseCallBack&>(*GameSceneBase::m_pGameView).CallBackShowActiGuideLayer("act.png");
    ASSERT_TRUE(Find(game_children::kActivityGuide));
    house.SendResult(0, 2);
    ASSERT_TRUE(ResultOpens());
    EXPECT_FALSE(Find(game_children::kActivityGuide));
}

TEST_F(Zuzadu, ASilentRoomCanBeLeftInMidHand) {
    LogIn();
    VK_LogicLayer::m_LobbyInfo.iNetTestTime = 1;
    VK_LogicLayer::m_LobbyInfo.iNetTestCount = 3;
    ASSERT_TRUE(house.Enter(10));
    house.TellGameInfo(false);
    house.SeatEverybody();
    house.Deal(ZuzaduHouse::kLongHand);
    for (const int type : {kGameNetTest, kGameAuthenReq})
        house.room.On(type, [](Bytes) { return std::string(); });
    StepSeconds(10);
    EXPECT_TRUE(house.Leave());
}

TEST_F(Zuzadu, WhoWantsToLeaveDoesSoThoughHisHandStandsStill) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    house.TapMenu(TableHouse::kLeave);
    StepSeconds(45);
    EXPECT_TRUE(Find("endAuto"));
    ASSERT_TRUE(RunUntil([&] { return Find("BtnQuit"); }, 30));
    EXPECT_EQ(User().iMoney, TableHouse::kCoins - ZuzaduHouse::kFee);
}

TEST_F(Zuzadu, HisHandDoesNotStandStillBecauseHeWasAway) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    house.TapMenu(TableHouse::kLeave);
    house.room.On(kGameAuthenReq, [](Bytes) { return std::string(); });  // not yet
    visit.application.enterBackground();
    Clock::advance(90);
    visit.application.enterForeground();
    StepSeconds(1);
    EXPECT_FALSE(Find("BtnQuit"));
}

TEST_F(Zuzadu, TheTaskOfAHandPaysYB) {
    SitDown();
    OneTaskMsg task{.cIsFirstShow = 1,
                    .iTaskID = 4,
                    .szText = "Win with|4:4",
                    .iReward = 2000,
                    .iDoubled = 500,
                    .iSeconds = 3725};
    house.room.Send(kOneTask, task);
    ASSERT_TRUE(RunUntil([&] { return Find("01:02:05"); }));
    EXPECT_TRUE(Find("1500") && Find("taskTile"));
    EXPECT_EQ(GameViewBase::m_iLockMainMsgCount, 1);

    task.cKind = OneTaskMsg::kCompleted;
    ASSERT_TRUE(house.Tell(task));
    EXPECT_EQ(TextOf("yb"), "2120");
    EXPECT_EQ(User().iLottery, 2120);
    EXPECT_EQ(User().iPlayValue2, 2000);
}

TEST_F(Zuzadu, AFreeTaskIsChosenCountedAndPaid) {
    Enter(10, true);
    EXPECT_FALSE(house.Hear<TableSitReq>(1));
    house.Tell(FreeTaskOffers{.offers = {{}, Task("Win two hands"), {}}});
    StepSeconds(1);
    EXPECT_FALSE(Find("btnKeepTask"));
    Tap("offer1");
    EXPECT_EQ(house.Hear<FreeTaskReq>()->iTaskID, kEasyTask.iTaskID);
    ASSERT_TRUE(house.Hear<TableSitReq>());
    house.SeatEverybody();

    house.Tell(FreeTaskProgress{.iReached = 1});
    EXPECT_TRUE(Find("(1/2)"));
    house.room.Send(kFreeTaskProgress,
                    FreeTaskProgress{.iKind = FreeTaskProgress::kCompleted, .iReward = 5000});
    EXPECT_EQ(house.Hear<TableLeaveReq>()->iReason, kLeaveRemoved);
    house.room.Send(kTableLeaveNotice,
                    TableLeaveNotice{.iReason = kLeaveRemoved, .iUserID = house.Me().iUserID});
    ASSERT_TRUE(RunUntil([&] { return Find("+5K"); }));
    StepSeconds(1);
    EXPECT_TRUE(Find("+5K")) << "it still rises from his seat";
    EXPECT_EQ(User().iMoney, TableHouse::kCoins + 5000);
    EXPECT_EQ(house.Hear<FreeTaskReq>()->iTaskID, 0);

    // A seated player's wish for another one waits until he stands up.
    ASSERT_TRUE(house.Settle());
    house.SeatEverybody();
    house.Tell(FreeTaskInfo{.cIsSeated = 1, .task = Task("Pass|three times")});
    StepSeconds(1);
    Tap("btnChangeTask");
    EXPECT_FALSE(house.Hear<FreeTaskReq>(1));
    house.Unseat(ZuzaduHouse::kOwnSeat, kLeaveStandUp);
    EXPECT_TRUE(house.Hear<FreeTaskReq>());
}

TEST_F(Zuzadu, WhoWatchesStillWatchesAfterANewLogin) {
    SitDown();
    for (const uint8_t kind : {0, 1}) {  // 1 where a hand is running
        StandUpAndLookAway();
        house.TellGameInfo();
        ASSERT_TRUE(house.Hear<TableSitReq>());
        house.SeatEverybody(kind);
        ExpectToStandUpAgain();
        EXPECT_TRUE(Find("Budi") && Find("Citra"));
        Tap("sitDown1");
        ASSERT_TRUE(house.Hear<TableSitReq>());
        house.SeatEverybody();
        EXPECT_TRUE(house.HearBytes(kTableReadyReq));
    }
}

TEST_F(Zuzadu, WhoWantsToStandUpDoesSoThoughTheRoomSeatsHimAnew) {
    enum Loss { kInHand, kAtItsEnd, kBetweenHands };
    SitDown();
    for (const Loss loss : {kInHand, kAtItsEnd, kBetweenHands}) {
        SCOPED_TRACE(loss);
        if (loss != kBetweenHands) house.Deal(ZuzaduHouse::kLongHand);
        house.TapMenu(TableHouse::kStandUp);
        if (loss == kAtItsEnd) house.SendResult(0, 2);
        if (loss != kInHand) ASSERT_TRUE(house.Hear<TableLeaveReq>(20));
        while (house.HearBytes(kTableReadyReq, 0.1f)) {
        }
        LookAtAnotherApplication();
        ASSERT_TRUE(house.HearBytes(kGameAuthenReq) && house.Settle());
        house.TellGameInfo();
        ASSERT_TRUE(house.Hear<TableSitReq>());
        if (loss == kAtItsEnd) house.Unseat(ZuzaduHouse::kOwnSeat, kLeaveStandUp);  // the answer from before
        house.SeatEverybody();
        ExpectToStandUpAgain();
        Tap("sitDown1");
        ASSERT_TRUE(house.Hear<TableSitReq>());
        house.SeatEverybody();
        EXPECT_TRUE(house.HearBytes(kTableReadyReq));
    }
}

TEST_F(Zuzadu, WhoWatchesWithAFreeTaskStillWatchesAfterANewLogin) {
    Enter(10, true);
    const auto takeSeat = [this] {
        house.Tell(FreeTaskInfo{.task = Task("Pass|three times")});
        ASSERT_TRUE(house.Hear<TableSitReq>());
        house.SeatEverybody();
    };
    takeSeat();
    EXPECT_TRUE(house.HearBytes(kTableReadyReq));
    StandUpAndLookAway();
    house.TellBytes(house.gameInfo);
    takeSeat();
    ExpectToStandUpAgain();
}

TEST_F(Zuzadu, WhoComesBackToARunningDealGoesOnAtOnce) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    DealMsg deal{.cStarter = 1, .cCount = 7};
    std::ranges::copy(house.hands[1], deal.cTiles);
    house.room.Send(kDeal, deal);
    StepSeconds(0.2f);
    LookAtAnotherApplication();
    const double back = Clock::steadySeconds();
    ASSERT_TRUE(house.Restore(Packed(house.HandState())));
    EXPECT_LT(Clock::steadySeconds() - back, 2);
    EXPECT_TRUE(house.PlayTurn() && house.PlayTurn());
    EXPECT_EQ(LineShown(), house.line);
}

TEST_F(Zuzadu, BrokenMessagesLeaveNoHold) {
    SitDown();
    house.Deal(ZuzaduHouse::kLongHand);
    house.PlayTurn();
    const TableAgainLogin again{.iOffset = sizeof(TableAgainLogin), .cTableState = kTableInHand};
    const auto goOn = [&] {
        if (Find("btnNext")) Tap("btnNext");
    };
    EXPECT_TRUE(house.SendBroken(
        {Packed(TurnMsg{.cSeat = 1}), Packed(PlayNotice{.cSeat = 2, .cLays = 1, .cTile = 0x11}),
         Packed(PlayNotice{.cSeat = 2, .iPenalty = 5}), Packed(again, house.HandState()),
         Packed(DealMsg{.cCount = 7}), Packed(OneTaskMsg{.cIsFirstShow = 1, .iTaskID = 1, .szText = "a|1:1"}),
         Packed(OneTaskMsg{.cKind = OneTaskMsg::kCompleted, .iReward = 1}),
         Packed(FreeTaskInfo{.task = Task("a|b")}),
         Packed(FreeTaskProgress{.iKind = FreeTaskProgress::kCompleted}), Packed(FreeTaskOffers{}),
         Packed(ZuZaduJLGameResult{.m_llScore = {1}, .m_llWinMoney = {1, -1}})},
        goOn));
}

}  // namespace
