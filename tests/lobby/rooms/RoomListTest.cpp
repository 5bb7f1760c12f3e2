#include <gmock/gmock.h>

#include "app/GameScene.h"
#include "app/net/BBaseGameManage.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "lobby/rooms/VK_QvBtnRoomInfo.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"
#include "tests/app/table/TableGame.h"
#include "tests/lobby/rooms/RoomVisit.h"
#include "tests/visit/VisitTest.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

TEST(RoomCards, CoinsAndKindsOfRoomsGiveTheFourCards) {
    struct Case {
        int kinds;
        int64_t coins;  // kind n takes from n * 100 up to the next hundred
        std::vector<int> cards;
    };
    const Case cases[] = {
        {1, 0, {1, 1, 1, 1}},   {2, 100, {1, 2, 2, 2}}, {4, 0, {1, 2, 3, 4}},   {6, 100, {1, 2, 3, 4}},
        {6, 500, {2, 3, 4, 5}}, {6, 599, {2, 3, 4, 5}}, {6, 600, {3, 4, 5, 6}}, {6, 700, {1, 2, 3, 4}},
        {9, 100, {2, 3, 4, 5}}, {9, 600, {3, 4, 5, 6}},
    };
    for (const Case& each : cases) {
        std::vector<HttpRoomTypeInfo> types;
        for (int kind = 1; kind <= each.kinds; ++kind)
            types.push_back({.iRoomTypeID = kind, .llMinMoney = kind * 100, .llMaxMoney = kind * 100 + 100});
        std::vector<RoomItemInfo> rooms;
        for (const HttpRoomTypeInfo& type : types) rooms.push_back({12, 0, &type, nullptr});
        std::vector<int> cards;
        for (const RoomItemInfo& room : VK_QvGameRoomLayer::PickUpRoomItem(rooms, 4, each.coins))
            cards.push_back(room.pRoomType->iRoomTypeID);
        EXPECT_EQ(cards, each.cards) << each.kinds << " kinds, " << each.coins << " coins";
    }
}

struct LeavableGame : BareGame {
    void CallBackQuitGame() override { A_GameView::CallBackQuitGame(); }
};

class RoomListTest : public VisitTest {
protected:
    static constexpr int kGame = 12, kOnlineNumbers = 9, kVipRoom = 10;

    // Kind n has the server n + 100.
    RoomListTest() {
        types = {RoomType(kGame, 1, "1000", "10000", "10"),
                 RoomType(kGame, 2, "10000", "100000", "100"),
                 RoomType(kGame, 3, "100000", "1000000", "1000"),
                 RoomType(kGame, 4, "1000000", "10000000", "10000"),
                 RoomType(kGame, 5, "10000000", "100000000", "100000"),
                 RoomType(kGame, 6, "100000000", "999999999999999", "1000000")};
        for (int kind = 6; kind >= 1; --kind)
            servers.push_back(GameServer(kGame, 100 + kind, kind, room.Port()));
        Windows::Add("game12", [](const WindowRequest&) { return make<LeavableGame>(); });
        StandInFor({windows::kShop, windows::kFirstCharge, windows::kSignInWheel, windows::kReliefByShare});
    }

    void Open(int64_t coins) {
        OfferRooms(*this, visit, types, servers);
        LogIn();
        Purse::TakeOver(Purse::kCoins, coins);
        ASSERT_TRUE(OpenRoomList(*this, kGame));
    }
    static VK_QvGameRoomLayer& List() { return dynamic_cast<VK_QvGameRoomLayer&>(*GameScene::m_pRoomList); }
    std::vector<std::string> OnCards(const char* part) const {
        std::vector<std::string> texts;
        for (int card = 0; card < 4; ++card)
            texts.push_back(Find(FormatText("RoomBg_%d", card))->find<ui::TextWidget>(part)->getString());
        return texts;
    }
    // The kind of room at whose table the player arrives; 0 if he doesn't.
    int TableReached() {
        const auto sits = [] { return GameScene::m_pGameView && GameScene::m_pGameView->isRunning(); };
        if (!RunUntil(sits, 2)) return 0;
        Step(2);
        return List().isRunning() ? -1 : ChosenRoom::Of(List());
    }
    void LeaveTable() {
        dynamic_cast<LeavableGame&>(*GameScene::m_pGameView).CallBackQuitGame();
        StepSeconds(1);
    }
    void TapCard(int card) {
        TapRoomCard(*this, card);
        StepSeconds(0.3f);
    }

    struct ChosenRoom : RoomListLayer {
        static int Of(RoomListLayer& list) { return (list.*&ChosenRoom::m_RoomTypeInfo).iRoomTypeID; }
    };
    RoomServer room;
    A_TableInfo table;
    std::vector<HttpRoomTypeRecord> types;
    std::vector<HttpServerInfo> servers;
};

TEST_F(RoomListTest, ACardLeadsToTheTableAndAfterwardsTheCardsFitTheNewCoins) {
    types[3].szValue1 = "500000";
    types[3].szValue2 = "4";
    types[3].iValue3 = 7;
    servers.push_back(GameServer(kGame, 204, 4, room.Port()));
    visit.server.On(kOnlineNumbers, [](Bytes) { return Packed(3, 101, 31, 104, 40, 204, 2); });
    Open(1'234'567);
    EXPECT_THAT(OnCards("Fnt_MoneyScope"), ElementsAre("1K-10K", "10K-100K", "100K-1M", "1M-10M"));
    EXPECT_THAT(OnCards("Fnt_BetMoney"), ElementsAre("10", "100", "1K", "10K"));
    EXPECT_THAT(OnCards("Text_OnLineNum"), ElementsAre(" 31", " 5", " 5", " 42"));
    EXPECT_TRUE(Find("(500K-2M)"));
    EXPECT_EQ(TextOf("RoomCoins"), "1.23M");
    EXPECT_EQ(TextOf("RoomTickets"), "120");

    TapCard(3);
    ASSERT_EQ(TableReached(), 4);
    EXPECT_EQ(Stored("lastIntoGameID"), kGame);
    EXPECT_EQ(Stored("lastIntoPlayerNum"), 7);
    EXPECT_EQ(Stored("today_into_game_4711"), 1);

    Purse::TakeOver(Purse::kCoins, 200'000'000);
    LeaveTable();
    EXPECT_THAT(OnCards("Fnt_MoneyScope"), ElementsAre("100K-1M", "1M-10M", "10M-100M", "100M+"));
    EXPECT_EQ(TextOf("RoomCoins"), "200M");
    Tap("BtnQuit");
    StepSeconds(1);
    EXPECT_FALSE(Find("RoomBg_0"));
    EXPECT_TRUE(OpenRoomList(*this, kGame));
}

TEST_F(RoomListTest, ASecondTapOnTheWayLeadsToTheSameTable) {
    Open(1'234'567);
    for (int frames = 0; frames < 5; ++frames) {
        ASSERT_TRUE(List().EnterLockServer(104, 0));
        Step(frames);
        List().EnterLockServer(104, 0);
        ASSERT_EQ(TableReached(), 4) << frames;
        LeaveTable();
    }
}

TEST_F(RoomListTest, ASecondTapCountsOnlyWhenTheRoomHasBeenSilentForLong) {
    const int patience = std::exchange(GameSceneBase::m_iConnectWaitTime, 0);
    room.On(kGameAuthenReq, [](Bytes) { return std::string(); });
    Open(5000);
    const auto loginsAfter = [&](int taps) {
        for (int tap = 0; tap < taps; ++tap) {
            TapCard(0);
            StepSeconds(2.7f);
        }
        return room.Messages(kGameAuthenReq).size();
    };
    EXPECT_EQ(loginsAfter(3), 1u);
    StepSeconds(2);
    EXPECT_EQ(loginsAfter(1), 2u);
    GameSceneBase::m_iConnectWaitTime = patience;
}

TEST_F(RoomListTest, EachReasonToStayOutHasItsBox) {
    types[2].iRoomKind = kVipRoom;
    servers[4].iOpenHours = 0;  // kind 2
    Open(5000);
    VK_LogicLayer::m_LobbyInfo.llVipInfullNum[0] = 1;
    TapCard(1);
    EXPECT_EQ(Message(), g_szBaseText[12]);
    Answer("BtnGreen");
    TapCard(2);
    EXPECT_EQ(Message(), g_szBaseText[120]);
    Answer("BtnGreen");
    TapCard(3);
    EXPECT_EQ(Message(), g_szBaseText[18]);
    User().iChargeFlag = 1;
    Answer("BtnYellow");
    EXPECT_THAT(Records(), Contains(Record{53, 2, {kGame, 1, 5000}, "", "4"}));
    Purse::TakeOver(Purse::kCoins, 5);
    TapCard(0);
    EXPECT_EQ(Message(), g_szBaseText[kLineTooPoorToPlay]);
    Answer("BtnClose");
    EXPECT_THAT(Records(), Contains(Record{53, 1, {kGame, 5, 1000}, "1"}));
    EXPECT_THAT(opened, ElementsAre(windows::kFirstCharge, windows::kShop));
    EXPECT_EQ(TableReached(), 0);
}

TEST_F(RoomListTest, WhoHasLeftARunningHandNeedsNoCoinsToComeBack) {
    room.On(kGameAuthenReq, [](Bytes) {
        GameAuthenRes res{};
        res.iServerID = 104;
        res.iUserID = Visit::kGuestId;
        return RoomMessage(kGameAuthenRes, res);
    });
    Open(1'234'567);
    TapCard(3);
    ASSERT_EQ(TableReached(), 4);
    Purse::TakeOver(Purse::kCoins, 5);
    for (const int state : {kTableInHand, kTableSeated}) {  // at last he leaves before his record has come
        table.m_iTableState = state;
        LeaveTable();
        TapCard(0);
        ASSERT_EQ(TableReached(), 4) << state;
    }
    PlayerInfoNotice me = Player(Visit::kGuestId, -1);
    me.llMoney = 5;
    room.Send(kTablePlayerInfo, me);
    StepSeconds(0.5f);
    LeaveTable();
    TapCard(0);
    EXPECT_EQ(TableReached(), 0);
    EXPECT_EQ(Message(), g_szBaseText[kLineTooPoorToPlay]);
}

TEST_F(RoomListTest, ARoomThatSendsHimAwayHasNoHandOfHis) {
    room.On(kGameAuthenReq, [](Bytes) {
        return RoomMessage(kGameKickOut, CommonClientRes{.sKind = 5, .szText = "Too few coins"});
    });
    Open(5);
    BBaseGameManage::NoteRoom(kGame, 104, true);
    TapCard(0);
    StepSeconds(0.5f);
    EXPECT_EQ(Message(), "Too few coins");
    GameSceneBase::CloseMsgBox();
    StepSeconds(0.5f);
    TapCard(0);
    EXPECT_EQ(Message(), g_szBaseText[kLineTooPoorToPlay]);
}

TEST_F(RoomListTest, WhoseHandIsInARoomThatIsDownIsOfferedCoinsAtEverySecondTap) {
    servers[2].server.iPort = 1;
    Open(5);
    BBaseGameManage::NoteRoom(kGame, 104, true);
    const std::string isDown = "[127.0.0.1:1]" + g_szBaseText[kLineRoomSilent],
                      offer = g_szBaseText[kLineTooPoorToPlay];
    phone->network = 0;  // which says nothing about the room
    for (const std::string& message : {isDown, isDown, offer, isDown}) {
        TapCard(0);
        EXPECT_EQ(Message(), message);
        GameSceneBase::CloseMsgBox();
        StepSeconds(0.5f);
        phone->network = 2;
    }
}

TEST_F(RoomListTest, WhoHasMoreCoinsThanAnyRoomTakesIsOfferedNone) {
    types.pop_back();
    servers.erase(servers.begin());
    servers[1].server.iPort = 1;
    Open(200'000'000);
    for (const bool hasHand : {true, true, false}) {
        BBaseGameManage::NoteRoom(kGame, 104, hasHand);
        const std::string result =
            hasHand ? "[127.0.0.1:1]" + g_szBaseText[kLineRoomSilent] : g_szBaseText[12];
        TapCard(0);
        EXPECT_EQ(Message(), FormatText(g_szBaseText[19], "200M"));
        for (const char* way : {"BtnGreen", "BtnQuickStart"}) {
            Answer(way);
            EXPECT_EQ(Message(), result) << way;
            Answer("BtnGreen");
        }
    }
}

TEST_F(RoomListTest, ARoomForVipsDoesNotKeepHimFromHisHand) {
    types[0].iRoomKind = kVipRoom;
    Open(5000);
    VK_LogicLayer::m_LobbyInfo.llVipInfullNum[0] = 1;
    BBaseGameManage::NoteRoom(kGame, 104, true);
    Tap("BtnQuickStart");
    EXPECT_EQ(TableReached(), 4);
    LeaveTable();
    BBaseGameManage::NoteRoom(kGame, 104, true);
    TapCard(3);
    EXPECT_EQ(Message(), g_szBaseText[18]);
    Answer("BtnGreen");  // to a room that fits his coins
    EXPECT_EQ(TableReached(), 4);
}

TEST_F(RoomListTest, ChangeRoomAlsoEntersOneThatIsOnNoCard) {
    Open(5000);
    Purse::TakeOver(Purse::kCoins, 20'000'000);
    TapCard(0);
    EXPECT_EQ(Message(), FormatText(g_szBaseText[19], "20M"));
    Answer("BtnGreen");
    ASSERT_EQ(TableReached(), 5);
    LeaveTable();
    Purse::TakeOver(Purse::kCoins, 5000);
    TapCard(0);
    EXPECT_EQ(Message(), g_szBaseText[18]);
    Answer("BtnGreen");
    EXPECT_EQ(TableReached(), 1);
}

TEST_F(RoomListTest, QuickStartTakesTheHighestRoomThatThePlayerMayEnterOrForNewcomersTheLowest) {
    for (HttpRoomTypeRecord& type : types) type.szMaxMoney = "9000000";
    types[3].iRoomKind = kVipRoom;
    Open(2'000'000);
    std::ranges::fill(VK_LogicLayer::m_LobbyInfo.llVipInfullNum, 100);
    for (const auto& [charged, isNew, kind] : {std::tuple(0, false, 3), {100, false, 4}, {0, true, 1}}) {
        User().iTotalInfullNum = charged;
        VK_LogicLayer::SetUserInfoFlagOneBit(0, isNew);
        Tap("BtnQuickStart");
        ASSERT_EQ(TableReached(), kind);
        LeaveTable();
    }
}

TEST_F(RoomListTest, TheLobbysQuickStartAndASeatThatIsStillTakenLeadStraightToTheTable) {
    Open(50'000);
    Tap("BtnQuit");
    StepSeconds(1);
    Tap("pBtnQuickStart");
    ASSERT_EQ(TableReached(), 2);
    LeaveTable();
    EXPECT_EQ(TableReached(), 0);
    Tap("BtnQuit");
    StepSeconds(1);
    VK_QvLobbyLayer::sharedLobbyLayer()->IntoGame(kGame, 77, 106, false);
    ASSERT_EQ(TableReached(), 6);
    EXPECT_EQ(ReadRecord<GameAuthenReq>(AsBytes(room.Messages(kGameAuthenReq).back()))->iLockServerID, 77);
}

TEST_F(RoomListTest, PopupsComeAfterATableToWhichHisSeatHasLedButNotAfterTheListAlone) {
    int asked = 0;
    PopupQueueHooks::findReturnEvent = [&] { return ++asked, 0; };
    Open(50'000);
    Tap("BtnQuit");
    StepSeconds(1);
    EXPECT_EQ(asked, 0) << "he has only seen the list";
    VK_QvLobbyLayer::sharedLobbyLayer()->IntoGame(kGame, 77, 106, false);
    ASSERT_EQ(TableReached(), 6);
    LeaveTable();
    Tap("BtnQuit");
    StepSeconds(1);
    EXPECT_EQ(asked, 1);
}

TEST_F(RoomListTest, ARoomButtonShowsItsRoomAndEntersIt) {
    Open(5000);
    const HttpRoomTypeInfo type{.iRoomTypeID = 1, .llMinMoney = 2000, .llMaxMoney = 9000};
    const auto add = [&](int index) {
        VK_QvBtnRoomInfo* button = VK_QvBtnRoomInfo::create();
        button->iniQvBtnRoomInfo(index, {kGame, 10, &type, &servers[5]}, &List());
        button->setPosition(1100, 300);
        List().addChild(button, 50);
    };
    add(5);
    EXPECT_FALSE(Find("BtnRoom"));
    add(1);
    EXPECT_TRUE(Find("2K-9K") && Find("5"));
    Tap("BtnRoom");
    EXPECT_EQ(TableReached(), 1);
}

TEST_F(RoomListTest, ADeadServerIsToldAndReportedAndAnotherRoomCanBeEntered) {
    servers[5].server.iPort = 1;
    types[1].szMinMoney = "0";
    Open(5000);
    TapCard(0);
    EXPECT_EQ(Message(), "[127.0.0.1:1]" + g_szBaseText[kLineRoomSilent]);
    Answer("BtnGreen");
    EXPECT_THAT(Records(), Contains(Record{101, 0, {}, "127.0.0.1"}));
    TapCard(1);
    EXPECT_EQ(TableReached(), 2);
}

TEST_F(RoomListTest, TheWayToThePrizesIsPointedOutAfterThreeRoomsAndWhenTheTicketsSuffice) {
    Open(5000);
    const auto play = [this] {
        TapCard(0);
        ASSERT_EQ(TableReached(), 1);
        LeaveTable();
    };
    std::vector<bool> tips{Find(LobbyText(kTextTicketsBuyPrizes)) != nullptr};
    for (int round = 0; round < 4; ++round) {
        play();
        tips.push_back(Find(LobbyText(kTextTicketsBuyPrizes)));
    }
    EXPECT_THAT(tips, ElementsAre(false, true, true, true, false));

    VK_LogicLayer::SetUserInfoFlagOneBit(44, true);
    User().iRoomTimerValue = 120;
    play();
    Screenshot("exchange_reminder.png");
    Answer("BtnClose");
    EXPECT_TRUE(Find(LobbyText(352)));
    StepSeconds(5);
    EXPECT_FALSE(Find(LobbyText(352)));
    play();
    Answer("BtnGreen");
    EXPECT_EQ(Message(), g_szBaseText[121]);
    Answer("BtnGreen");
    VK_LogicLayer::m_LobbyInfo.strExchangeUrl = "https://prizes.example/";
    Answer("BtnAwardChange");
    EXPECT_TRUE(Find(LobbyText(202)));
    phone->CallbackWebReturnParam("update_lottery_2000000");
    EXPECT_EQ(TextOf("RoomTickets"), "2M");
    phone->CallbackWebReturnParam("add_prop_302_3");
    EXPECT_EQ(Logic().GetPropInfo(302).iPropNum, 3);
    phone->CallbackWebReturnParam("close_web");
    StepSeconds(0.5f);
    EXPECT_FALSE(Find(LobbyText(202)));
}

TEST_F(RoomListTest, WhoHasWonTicketsMayShareThatAndIsPaid) {
    visit.server.On(180, [](Bytes) { return Packed(1, 1, 3000); });
    Open(5000);
    LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    lobby.iRoomTimerSwitch = 1000;
    lobby.iShareAward = 3000;
    lobby.strShareUrl = "https://share.example/" + std::string(600, 'x');
    VK_LogicLayer::SetUserInfoFlagOneBit(3, true);
    for (const int tickets : {999, 1000}) {
        EXPECT_FALSE(Find("BtnShare"));
        TapCard(0);
        ASSERT_EQ(TableReached(), 1);
        User().iPlayValue1 += 3;
        User().iPlayValue2 += tickets;
        LeaveTable();
    }
    EXPECT_TRUE(Find("1,000"));
    EXPECT_TRUE(Find("+3K"));
    Screenshot("share_results.png");
    Answer("BtnShare");
    EXPECT_FALSE(Find("BtnShare"));
    EXPECT_THAT(phone->shareUrl, HasSubstr("x?pictureName=&shareType=2&languageType="));
    phone->SendShareLogByPlatformType(7, 1, "");
    CollectAward();
    EXPECT_EQ(TextOf("RoomCoins"), "8K");
    EXPECT_FALSE(HasFlag(UserFlag::kShareIsPaid));
}

TEST_F(RoomListTest, WhoLeavesTheShopWithoutCoinsGetsTheWheelOrRelief) {
    constexpr int kWheel = 199, kRelief = 99;
    Open(5);
    const auto leaveShop = [this] {
        List().CallBackCloseShop(1);
        StepSeconds(0.5f);
    };
    VK_LogicLayer::SetUserInfoFlagOneBit(47, true);
    VK_LogicLayer::m_LobbyInfo.iSignInSpinNum[1] = 1;
    phone->network = 0;
    leaveShop();
    EXPECT_THAT(Message(), HasSubstr(g_szBaseText[kLineNoServer]));
    Answer("BtnGreen");
    phone->network = 2;
    visit.server.On(kWheel, [](Bytes) { return WebReply::Refusal(5, "No wheel today."); });
    leaveShop();
    EXPECT_EQ(Message(), "No wheel today.");
    Answer("BtnGreen");
    visit.server.On(kWheel, [](Bytes) { return std::string(400, '\0'); });
    leaveShop();
    EXPECT_EQ(Message(), "");

    User().iSignInSpinNum = 1;
    User().iRemainReliefTimes = 1;
    VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = 5000;
    visit.server.On(kRelief, [](Bytes) { return Packed(0, 1995, 0, 1); });
    leaveShop();
    CollectAward();
    EXPECT_EQ(TextOf("RoomCoins"), "2K");
    leaveShop();
    EXPECT_THAT(opened, ElementsAre(windows::kSignInWheel, windows::kReliefByShare));
}

TEST_F(RoomListTest, ALateAnswerLeavesAnotherMessageInFront) {
    constexpr int kWheel = 199;
    Open(5);
    VK_LogicLayer::SetUserInfoFlagOneBit(47, true);
    VK_LogicLayer::m_LobbyInfo.iSignInSpinNum[1] = 1;
    visit.server.On(kWheel, [](Bytes) { return std::string(400, '\0'); });
    visit.server.DelayAnswers(0.5);
    List().CallBackCloseShop(1);
    Step(2);
    GameSceneBase::ShowMsgBox(0, "Have you paid?", kMsgAsk, &List());
    EXPECT_TRUE(RunUntil([&] { return !opened.empty(); }));
    EXPECT_EQ(Message(), "Have you paid?");
}

}  // namespace
