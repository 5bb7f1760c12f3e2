// A player in the list of rooms comes by coins through the shop, its offers, the sign-in wheel, and a hand
// that he has left.
#include "lobby/news/wheel/VK_QvLobbyWheelSignInLayer.h"
#include "tests/games/qiuqiu/QiuQiuHouse.h"
#include "tests/lobby/news/NewsDesk.h"
#include "tests/lobby/rooms/RoomVisit.h"
#include "tests/lobby/shop/ShopTest.h"

namespace {

class RoomCoinsTest : public ShopTest {
protected:
    static constexpr int kGame = 10;

    // Once he is there, the player has too little for its one room.
    void OpenList(int charged) {
        OfferRooms(*this, visit, {RoomType(kGame, 1, "1000000", "90000000", "10")},
                   {GameServer(kGame, 101, 1)});
        LogInAsCustomer(charged);
        ASSERT_TRUE(OpenRoomList(*this, kGame));
        Purse::TakeOver(Purse::kCoins, 5);
        house.Change([](ShopHouse::Books& books) { books.coins = 5; });
    }
    void AskForCoins() {
        TapRoomCard(*this, 0);
        StepSeconds(0.5f);
        ASSERT_EQ(Message(), g_szBaseText[kLineTooPoorToPlay]);
        Tap("BtnGreen");
        StepSeconds(1.5f);
    }
};

TEST_F(RoomCoinsTest, AFirstOfferIsChangedAndBoughtAndTheListShowsTheCoins) {
    OpenList(0);
    AskForCoins();
    Answer("BtnChange");
    EXPECT_TRUE(Find("firstCharge") && Find("2,000,000"));
    Answer("BtnBuy");
    PayInStore();
    CollectAward();
    EXPECT_FALSE(Find("firstCharge"));
    EXPECT_EQ(User().iMoney, 2'000'005);
    EXPECT_EQ(TextOf("RoomCoins"), "2M");
}

TEST_F(RoomCoinsTest, StartLeadsIntoTheRoomThatFitsTheCoinsBoughtThere) {
    std::vector<HttpRoomTypeRecord> kinds;
    std::vector<HttpServerInfo> servers;
    const char* const least[] = {"0", "100", "1000", "10000", "100000", "1000000", "100000000"};
    for (int kind = 1; kind <= 6; ++kind) {
        kinds.push_back(RoomType(kGame, kind, least[kind - 1], least[kind], least[kind]));
        servers.push_back(GameServer(kGame, 100 + kind, kind, kind));  // at the port of that number
    }
    OfferRooms(*this, visit, kinds, servers);
    house.Change([](ShopHouse::Books& books) { books.coins = 5; });
    LogInAsCustomer();
    ASSERT_TRUE(OpenRoomList(*this, kGame));
    Answer("BtnAddMoney");
    StepSeconds(1);
    Answer("Item2");
    PayInStore();
    CollectAward();
    Answer("BtnBack");
    Answer("BtnQuickStart");
    EXPECT_EQ(GlobalInfoDef::Get().m_iServerPort, 6);
}

TEST_F(RoomCoinsTest, WhoLeavesTheShopEmptyHandedSpinsTheWheelAndIsBackInTheList) {
    NewsDesk desk(*this, visit);
    desk.SetPlayer({NewsDesk::kWheelBit});
    desk.LetWin({4, kWheelCoins, "1500000"});
    OpenList(1);
    User().iChargeFlag = 1;
    Answer("BtnAddMoney");
    StepSeconds(1);
    Answer("BtnBack");
    EXPECT_FALSE(Find("Wheel")) << "he has only looked";

    AskForCoins();
    Tap("BtnBack");
    StepSeconds(1.5f);
    Tap("BtnSpin");
    StepSeconds(10);
    Tap("BtnGreen");
    StepSeconds(4);
    EXPECT_FALSE(Find("Wheel"));
    EXPECT_EQ(TextOf("RoomCoins"), "1.5M");
    Answer("BtnQuit");
    EXPECT_FALSE(Find("RoomBg_0"));
}

// All that he has is on the table, and the room plays on without him.
class LeftHandTest : public VisitTest {
protected:
    LeftHandTest() : VisitTest("12", nullptr) {}

    void PutAllIn() {
        LogIn();
        ASSERT_TRUE(table.Enter(12) && table.Welcome());
        table.Me().llMoney = 60'000;
        Tap("sitDown3");
        Tap("btnTakeIn");
        ASSERT_TRUE(table.TakeIn() && table.Deal());
        table.Bet(QiuQiuHouse::kCitra, ns_qiuqiu_qv_game::kBetRaise, 90'000);
        table.GiveTurn();
        StepSeconds(0.7f);
        Tap("btnAllIn");
        ASSERT_TRUE(table.HearBet());
    }
    void ServerHas(int64_t coins) {
        shop.Change([coins](ShopHouse::Books& books) { books.coins = coins; });
    }

    ShopHouse shop{*this, visit};
    QiuQiuHouse table{*this, visit};
};

TEST_F(LeftHandTest, WhatItPaysReachesTheListAndLetsHimBackIn) {
    PutAllIn();
    EXPECT_EQ(User().iMoney, 0);
    ServerHas(3000);  // a side pot
    TableHouse::MoveRoom(1);
    table.room.Cut();
    ASSERT_TRUE(RunUntil([this] { return Find("BtnQuit"); }, 15));
    StepSeconds(5);
    EXPECT_EQ(TextOf("RoomCoins"), "3K");
    ServerHas(180'000);
    StepSeconds(65);
    EXPECT_EQ(TextOf("RoomCoins"), "180K");
    TapRoomCard(*this, 0);
    EXPECT_TRUE(table.HearBytes(kGameAuthenReq));
}

}  // namespace
