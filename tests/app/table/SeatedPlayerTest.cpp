#include <chrono>

#include "app/hooks/PurchaseHooks.h"
#include "app/net/BBaseGameManage.h"
#include "app/table/ChatData.h"
#include "common/GlobalGameInfo.h"
#include "common/award/AwardKind.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "platform/OsApiBase.h"
#include "tests/app/net/GameRooms.h"
#include "tests/app/table/TableGame.h"
#include "tests/kit/WebServer.h"

namespace {

constexpr int kGame = 12, kServer = 30;

// A room for 100 to 999 coins, and a better one on the same server.
class SeatedPlayerTest : public TableGameTest {
protected:
    SeatedPlayerTest() {
        TellRooms({RoomType(kGame, 1, "100", "1000", "1"), RoomType(kGame, 2, "1000", "9000", "10")},
                  {GameServer(kGame, kServer, 1, room.Port()), GameServer(kGame, 31, 2, room.Port())});
        GlobalInfoDef::Get().m_iServerID = kServer;
        GlobalInfoDef::Get().m_iEnterGameID = kGame;
        user = {};
        user.iUserID = kMe;
        SitDown();
        table.m_llRoomLeastMoney = 100;
        game->Take();
    }
    ~SeatedPlayerTest() override { user = {}; }

    // Why the player has asked to leave his seat, the last time.
    int LeaveReason() {
        StepSeconds(0.2f);
        const auto requests = room.Messages(kTableLeaveReq);
        return requests.empty() ? 0 : ReadRecord<TableLeaveReq>(AsBytes(requests.back()))->iReason;
    }
    A_PlayerNode& Me() { return *table.GetPlayer(A_GameView::kMyPos); }
    void GainActivityCoins(int coins) {
        After(kGameActiveMoney, GameActiveMoneyMsg{.head = {}, .iKind = 1, .iAmount = coins});
    }
    void EndHand() {
        game->IFContinueGame();
        table.m_iTableState = kTableSeated;
        StepSeconds(0.2f);
    }

    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
};

TEST_F(SeatedPlayerTest, AHandEndsAsThePlayerAndHisCoinsAllow) {
    struct Case {
        int64_t money, tableMoney;
        int afterHand, levelAward;
        int goesOn, reason;
    };
    const Case cases[] = {
        {500, 0, kAfterHandNothing, 0, 1, 0},
        {5000, 70, kAfterHandNothing, 0, 1, 0},  // has brought money to the table
        {50, 0, kAfterHandNothing, 0, 0, kLeaveStandUp},
        {5000, 0, kAfterHandNothing, 0, 0, kLeaveStandUp},
        {500, 0, kAfterHandStandUp, 0, 0, kLeaveStandUp},
        {50, 0, kAfterHandLeave, 8, 0, kLeaveGame},
        {90, 0, kAfterHandNothing, 20, 1, kLeaveGame},  // the award makes it enough
    };
    for (const Case& expected : cases) {
        SCOPED_TRACE(testing::Message() << expected.money << " coins, then " << expected.afterHand);
        Purse::TakeOver(Purse::kCoins, expected.money);
        Me().llTableMoney = expected.tableMoney;
        table.m_iTableState = kTableInHand;
        table.m_iAfterHand = expected.afterHand;
        table.m_iLevelAwardCoins = expected.levelAward;
        EXPECT_EQ(game->IFContinueGame(), expected.goesOn);
        EXPECT_EQ(LeaveReason(), expected.reason);
        EXPECT_EQ(table.m_iLevelAwardCoins, 0);
    }

    table.m_iTableState = kTableWatching;
    Purse::TakeOver(Purse::kCoins, 0);
    EXPECT_EQ(game->IFContinueGame(), 1);
}

TEST_F(SeatedPlayerTest, TheLobbyLearnsOfTheSeat) {
    Me().llMoney = 49;
    Me().iPlayed = 3;
    Me().llBestWin = 700;
    auto& games = VK_LogicLayer::shareLogicLayer()->m_mapUserGameInfo;
    games[kMe].second = {{kGame, 1, 1, "900"}};
    game->UpdateLobbyUserInfo(Me(), true);
    EXPECT_EQ(user.iMoney, 0);
    EXPECT_EQ(user.iTodayGameNum, 1);
    EXPECT_EQ(games[kMe].second[0].iPlayNum, 3);
    EXPECT_EQ(games[kMe].second[0].szMoney, "900");

    Purse::Add(Purse::kCoins, 60);
    game->CallBackRefreshMoney(60);
    EXPECT_EQ(Me().llMoney, 60);
    GainActivityCoins(5);
    game->CallBackGetAward(kAwardActivityCoins, 5);
    EXPECT_EQ(user.iActiCoin, 5);
    EXPECT_EQ(user.iMoney, 60);
    EXPECT_EQ(GameViewBase::m_iLockMainMsgCount, 0);
}

TEST_F(SeatedPlayerTest, ActivityCoinsShowWhenTheHandIsOver) {
    table.m_iTableState = kTableInHand;
    GainActivityCoins(5);
    EXPECT_EQ(user.iActiCoin, 5);
    EXPECT_FALSE(game->getChildByName("AniAward"));
    EndHand();
    EXPECT_TRUE(game->getChildByName("AniAward"));
    EXPECT_EQ(GameViewBase::m_iLockMainMsgCount, 0);
}

TEST_F(SeatedPlayerTest, WhoStandsUpStillSeesHisActivityCoins) {
    After(kTableSitRes, TableSitRes{.cResult = TableSitRes::kStoodUp, .cKind = 2});
    GainActivityCoins(5);
    EXPECT_TRUE(game->getChildByName("AniAward"));
}

TEST_F(SeatedPlayerTest, ActivityCoinsCountDuringAnAnimationAndShowAfterTheHandThatWaitsBehindIt) {
    QueueHold animation = QueueHold::Take();
    After(kTableReadyNotice, TableReadyNotice{.cSeat = 3});
    After(kTableAgainLogin, TableAgainLogin{.iTableNumber = 12, .cTableState = kTableInHand});
    GainActivityCoins(5);
    EXPECT_EQ(user.iActiCoin, 5);
    animation.Release();
    StepSeconds(0.2f);
    EXPECT_FALSE(game->getChildByName("AniAward"));
    EndHand();
    EXPECT_TRUE(game->getChildByName("AniAward"));
}

TEST_F(SeatedPlayerTest, ActivityCoinsDoNotCoverAnotherAward) {
    Ship("font WY_tybj_font.fnt 28 0123456789");
    GainActivityCoins(5);
    GainActivityCoins(7);
    EXPECT_TRUE(Find("5") && !Find("7"));
    StepSeconds(3);
    EXPECT_TRUE(Find("7") && !Find("5"));
    StepSeconds(3);

    table.m_iTableState = kTableInHand;
    GainActivityCoins(9);
    After(kTableLevel, TableLevel{.iAwardCoins = 50});
    EndHand();
    EXPECT_TRUE(game->getChildByName("AniAward") && !Find("9"));
    StepSeconds(3);
    EXPECT_TRUE(Find("9"));
}

TEST_F(SeatedPlayerTest, WhoLeavesBeforeThePaymentsThatWaitHasHisBalanceAskedFor) {
    int checks = 0;
    PurchaseHooks::checkBalance = [&] { ++checks; };
    const auto checksOnLeaving = [&] {
        game->CallBackQuitGameLog();
        return std::exchange(checks, 0);
    };
    const std::pair<std::string, int> cases[] = {
        {Packed(TableReadyNotice{.cSeat = 3}), 0},
        {Packed(TableRefreshUserRes{.iUserID = kMe, .llMoney = 900}), 1},
        {RoomMessage(kGameActiveMoney, GameActiveMoneyMsg{.head = {}, .iKind = 1, .iAmount = 5}), 0}};
    for (const auto& [message, expected] : cases) {
        QueueHold animation = QueueHold::Take();
        After(GameMessageType(AsBytes(message)), message.substr(sizeof(GameMsgHead)));
        EXPECT_EQ(checksOnLeaving(), expected) << GameMessageType(AsBytes(message));
        animation.Release();
        StepSeconds(0.2f);
    }
    StepSeconds(3);
    EXPECT_EQ(checksOnLeaving(), 0);

    // What waited before a new login has gone.
    room.On(kGameAuthenReq, [](Bytes) { return std::string(); });
    game->IniMainSocketAuthen();
    Logins(2);
    EXPECT_EQ(checksOnLeaving(), 1);
    PurchaseHooks::checkBalance.Clear();
}

TEST_F(SeatedPlayerTest, WhoLeavesTakesHisCoinsAndHisAwardOnce) {
    Me().llMoney = 700;
    After(kTableLevel, TableLevel{.iAwardCoins = 50});
    game->A_GameView::CallBackQuitGame();
    EXPECT_EQ(user.iMoney, 750);
    EXPECT_EQ(table.m_iLevelAwardCoins, 0);
}

TEST_F(SeatedPlayerTest, TheRichMoveToAnotherServerOnce) {
    RoomServer better;
    TellRooms({RoomType(kGame, 2, "1000", "9000", "10")}, {GameServer(kGame, 31, 2, better.Port())});
    Purse::TakeOver(Purse::kCoins, 5000);
    game->AutoChangeServer();
    StepSeconds(0.1f);
    game->AutoChangeServer();
    StepSeconds(1);
    EXPECT_EQ(better.Messages(kGameAuthenReq).size(), 1u);
    EXPECT_EQ(room.Messages(kGameAuthenReq).size(), 1u);
}

TEST_F(SeatedPlayerTest, WhoWatchesAndChangesTheRoomPlaysThere) {
    table.m_iTableState = kTableWatching;
    Purse::TakeOver(Purse::kCoins, 5000);
    game->AutoChangeServer();
    Logins(2);
    SitDown();
    EXPECT_EQ(LeaveReason(), 0);
}

TEST_F(SeatedPlayerTest, WhoAsksForASeatGetsItThoughTheConnectionBreaksBeforeTheAnswer) {
    const struct {
        const char* name;
        bool staysSeated;
        std::function<void()> ask;
    } ways[] = {{"a seat", true, [&] { game->SendSitReq(); }},
                {"money for the table", true, [&] { game->SendGameIntoMoneyReq(200, false, false, 1); }},
                {"another table", true, [&] { game->SendLeaveTableReq(kLeaveChangeTable); }},
                {"an award that logs in", true, [&] { game->CallBackGetAward(kAwardAd, 0); }},
                {"a seat, and then none", false, [&] {
                     game->SendSitReq();
                     game->CallBackStandUp();
                 }}};
    Purse::TakeOver(Purse::kCoins, 500);
    int& port = GlobalInfoDef::Get().m_iServerPort;
    for (const auto& [way, staysSeated, ask] : ways) {
        After(kTableLeaveNotice, TableLeaveNotice{.iReason = kLeaveStandUp, .iUserID = kMe});
        ASSERT_EQ(table.m_iTableState, kTableWatching) << way;
        room.Cut();
        port = 1;
        ask();
        StepSeconds(1);
        port = room.Port();
        const size_t logins = room.Messages(kGameAuthenReq).size();
        Logins(logins + 1);
        SitDown();
        EXPECT_EQ(LeaveReason() != kLeaveStandUp, staysSeated) << way;
    }
}

TEST_F(SeatedPlayerTest, MoneyForTheTableBringsASeatOnlyToWhoStillWantsOne) {
    const struct {
        const char* name;
        std::function<void()> meanwhile;
        size_t seats;
    } cases[] = {{"he waits", [] {}, 1},
                 {"he calls it off", [&] { game->CallBackStandUp(); }, 0},
                 {"he has asked twice, and sits", [&] { SitDown(); }, 0}};
    Purse::TakeOver(Purse::kCoins, 500);
    for (const auto& [name, meanwhile, seats] : cases) {
        After(kTableLeaveNotice, TableLeaveNotice{.iReason = kLeaveStandUp, .iUserID = kMe});
        game->SendGameIntoMoneyReq(200, false, false, 3);
        meanwhile();
        const size_t before = room.Messages(kTableSitReq).size();
        After(kTableBuyIn, TableBuyInRes{.cSeat = 3});
        EXPECT_EQ(room.Messages(kTableSitReq).size() - before, seats) << name;
        EXPECT_NE(LeaveReason(), kLeaveChangeTable) << name;
    }
}

TEST_F(SeatedPlayerTest, ARoomThatSendsHimAwayHasNoHandOfHis) {
    table.m_iTableState = kTableInHand;
    After(kGameKickOut, CommonClientRes{.szText = "The hand is over"});
    game->CallBackQuitGameLog();
    EXPECT_EQ(BBaseGameManage::KeptRoom(kGame), 0);
}

TEST_F(SeatedPlayerTest, ARoomThatRefusesHimHasNoHandOfHis) {
    table.m_iTableState = kTableInHand;
    room.On(kGameAuthenReq, [](Bytes) { return RoomMessage(kGameAuthenRes, GameAuthenRes{.cResult = 9}); });
    game->IniMainSocketAuthen();
    Logins(2);
    EXPECT_EQ(BBaseGameManage::KeptRoom(kGame), 0);
}

TEST_F(SeatedPlayerTest, PhrasesAreSentWithPausesAndFreeTextOfOthersStaysHidden) {
    ChatData& chat = *ChatData::GetInstance();
    chat.InitData();
    chat.m_vcQuickText = {{.szText = "Hello"}, {.szText = "Bye"}};
    After(kTablePlayerInfo, Player(kFriend, 4));

    game->CallBackSendQuickChat(0, 1, "Bye");
    StepSeconds(4);
    game->CallBackSendQuickChat(0, 0, "Hello");
    EXPECT_EQ(game->Take(), "1 says Bye, 1 says Hello");
    EXPECT_EQ(room.Messages(kTableChat).size(), 1u);

    const auto hear = [&](int seat, int index) {
        return After(kTableChat, TableChat{.cSeat = static_cast<int8_t>(seat),
                                           .cKind = TableChat::kText,
                                           .cIndex = static_cast<uint8_t>(index),
                                           .szText = "rude"});
    };
    EXPECT_EQ(hear(4, 0), "2 says Hello");
    for (int index : {2, 127, 128, 255}) EXPECT_EQ(hear(4, index), "") << index;
    EXPECT_EQ(hear(3, 0), "");
    EXPECT_EQ(hear(77, 0), "");
}

TEST_F(SeatedPlayerTest, AThrownFaceCostsOnlyDuringAHand) {
    After(kTablePlayerInfo, Player(kFriend, 4));
    Me().llMoney = 500;
    const TableFace face{.cFromSeat = 3, .cToSeat = 4, .cFace = 2, .iCost = 20};
    EXPECT_EQ(After(kTableFace, face), "face 2 from 1 to 2");
    EXPECT_EQ(Me().llMoney, 500);
    table.m_iTableState = kTableInHand;
    After(kTableFace, face);
    EXPECT_EQ(Me().llMoney, 480);
    EXPECT_EQ(user.iMoney, 480) << "he may stand up before the room tells it anew";

    game->CallBackSendFaceAni(2, A_GameView::kMyPos);
    game->CallBackSendFaceAni(2, 5);  // nobody there
    game->CallBackSendFaceAni(2, TableFace::kEverybody);
    StepSeconds(0.2f);
    EXPECT_EQ(room.Messages(kTableFace).size(), 1u);
}

TEST_F(SeatedPlayerTest, ATaskNeedsItsPicture) {
    FileUtils* files = FileUtils::getInstance();
    files->writeStringToFile("png", files->getWritablePath() + "task.png");
    const auto shows = [&](const char* picture) {
        ActGameBaseTaskInfoMsg task{};
        task.iKind = 1;
        task.szPicture = picture;
        After(kGameTaskInfo, task);
        return game->CheckCanShowAct(2);
    };
    EXPECT_TRUE(shows("task.png"));
    EXPECT_FALSE(shows("other.png"));
    EXPECT_FALSE(shows("./task.png"));
    EXPECT_FALSE(shows(""));
}

TEST_F(SeatedPlayerTest, AsksForRanksWhileTheRaceRuns) {
    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    race.m_iActOpen = race.m_iActInfoOk = 1;
    race.m_iMyRank = 17;
    game->SendSitReq();
    StepSeconds(1);  // between two races
    race.m_iActEndTime = VK_LogicLayer::GetServerTime() + 250;
    StepSeconds(400);
    const auto requests = room.Messages(kGameCoinRankReq);
    ASSERT_EQ(requests.size(), 2u);
    EXPECT_EQ(ReadRecord<CoinRankReq>(AsBytes(requests[0]))->iMyRank, 17);
    VK_QvCoinRankModel::destroyQvCoinRankModel();
}

TEST_F(SeatedPlayerTest, WhoComesBackIntoAHandFetchesTheMissingSettingsOfTheRace) {
    constexpr int kRaceSettings = 4114;
    WebServer web;
    VK_LogicLayer::m_LobbyInfo.szHttpURL = web.Url();
    VK_QvCoinRankModel::getInstance()->m_iActOpen = 1;
    web.DelayAnswers(WebServer::kForever);
    const auto before = std::chrono::steady_clock::now();
    After(kTableAgainLogin, TableAgainLogin{.cTableState = kTableInHand});
    EXPECT_LT(std::chrono::steady_clock::now() - before, std::chrono::seconds(5)) << "his turn may run";
    EXPECT_TRUE(RunUntil([&] { return web.Messages(kRaceSettings).size() == 1; }));
    VK_QvCoinRankModel::destroyQvCoinRankModel();
    VK_LogicLayer::m_LobbyInfo = {};
}

TEST_F(SeatedPlayerTest, AShareForReliefClosesTheConnectionUntilItsEnd) {
    struct Phone : OsApiBase {
        void GameShare(int, const std::string&, const std::string& title, const std::string& text,
                       const std::string& url, const std::string&, const std::string&, const std::string&,
                       int, const std::string&) override {
            words = title + ": " + text;
            link = url;
        }
        std::string words, link;
    };
    auto installed = std::make_unique<Phone>();
    Phone& phone = *installed;
    OsApiBase::Install(std::move(installed));
    g_GlobalGameInfo.m_iLanguageType = 1;
    VK_LogicLayer::m_LobbyInfo.strShareUrl = "https://example.com/share?a=1";
    VK_LogicLayer::m_LobbyInfo.strSharePicture = "lion";
    VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = 0;  // there is no relief for anybody

    game->CallBackShare(7, "");
    EXPECT_EQ(phone.words, "fb_share: " + LobbyText(kTextOfShares));
    EXPECT_EQ(phone.link,
              "https://example.com/share?a=1&pictureName=lion&shareType=7&languageType=1&userId=7");
    EXPECT_FALSE(game->IsMainSocketConnect());
    game->SendShareLogReq(0, 1, "");
    Logins(2);
    EXPECT_EQ(game->Take(), "");
    game->SendShareLogReq(0, 0, "");
    StepSeconds(0.2f);
    EXPECT_EQ(game->Take(), "quit");
    OsApiBase::Install(std::make_unique<OsApiBase>());
}

TEST_F(SeatedPlayerTest, ThePoorGetReliefOnce) {
    WebServer web;
    web.On(99, [](Bytes) { return Packed(int32_t{2}, int32_t{300}, int32_t{0}, int32_t{0}); });
    VK_LogicLayer::m_LobbyInfo.szHttpURL = web.Url();
    VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = 400;
    Purse::TakeOver(Purse::kCoins, 50);
    user.iRemainReliefTimes = 3;
    game->CallBackCloseShop(1);
    ASSERT_TRUE(RunUntil([&] { return game->getChildByName("AniAward") != nullptr; }));
    EXPECT_EQ(web.Messages(99).size(), 1u);
    EXPECT_EQ(user.iRemainReliefTimes, 2);
    EXPECT_EQ(game->Take(), "");
    game->CallBackGetAward(kAwardRelief, 300);
    EXPECT_EQ(Me().llMoney, 300);
}

TEST_F(SeatedPlayerTest, WhoDoesNotShareForReliefKeepsHisSeatWhenHePlaysWithOtherCoins) {
    Windows::Add("relief_by_share", [](const WindowRequest&) { return Node::create(); });
    SetFlag(UserFlag::kReliefByShare, true);
    VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = 400;
    Purse::TakeOver(Purse::kCoins, 50);
    game->CallBackCloseShop(kShopNotBought);
    ASSERT_TRUE(game->getChildByName("reliefByShare"));
    game->removeChildByName("reliefByShare");
    Purse::TakeOver(Purse::kCoins, 500);
    table.m_iTableState = kTableInHand;
    EXPECT_EQ(game->IFContinueGame(), 1);
}

TEST_F(SeatedPlayerTest, WhoClosesTheShopWithEnoughCoinsLeaves) {
    VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = 400;
    Purse::TakeOver(Purse::kCoins, 400);
    game->CallBackCloseShop(1);
    EXPECT_EQ(game->Take(), "");
    StepSeconds(0.2f);
    EXPECT_EQ(game->Take(), "quit");
}

}  // namespace
