// Purchases at a table and in a slot game, which keep balances of their own.
#include "app/table/A_GameView.h"
#include "lobby/logic/models/JbdjModel.h"
#include "lobby/shop/window/VK_QvShopLayer.h"
#include "slots/framework/view/Slot_BaseGameView.h"
#include "slots/framework/windows/ActivityWindows.h"
#include "tests/app/table/TableGame.h"
#include "tests/games/zuzadu/ZuzaduHouse.h"
#include "tests/lobby/shop/ShopTest.h"
#include "tests/slots/TestHouse.h"

namespace {

using SLOTCOMMON_NS::kSlotBaseInfo, SLOTCOMMON_NS::kSlotPlayerInfo, SLOTCOMMON_NS::kSlotRefreshUserInfo;
using SLOTCOMMON_NS::kSlotChargeReq, SLOTCOMMON_NS::TestHouse, SLOTCOMMON_NS::TestResult;

const SLOTCOMMON_NS::Test_GameInfo kLoss = TestResult({2, 3, 4, 6, 7}),
                                   kWin = TestResult({5, 1, 5, 8, 3}, 300);

class SlotPurchaseTest : public ShopTest {
protected:
    void SetUp() override {
        LogInAsCustomer();
        UserDefault::getInstance()->setIntegerForKey("lastIntoGameID", 80);
        slot.emplace(static_cast<Stage&>(*this), 80);
    }
    void TearDown() override {
        house.beforeAnswer = [] {};  // the room goes first
    }
    void EnterGame() {
        slot->money = told = house.Now().coins;
        Tap("pBtnGame80");
        ASSERT_TRUE(slot->Open());
        StepSeconds(1);
    }
    void OrderInGame() {
        EnterGame();
        Answer("Slot_v_RD_top_btn_add.png");
        StepSeconds(1);
        Answer("Item2");
    }
    void CloseShop() {
        VK_QvShopLayer::sharedShopLayer()->onBtnClose(nullptr);
        Step(2);
    }
    void LeaveGame() {
        SLOTCOMMON_NS::Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
        ASSERT_TRUE(RunUntil(TestHouse::HasLeft));
    }
    void ExpectBalanceInGame() {
        EXPECT_EQ(house.Now().coins, 3'234'567);
        EXPECT_EQ(User().iMoney, 3'234'567);
        EXPECT_EQ(TextOf("money"), "3,234,567");
    }

    // The web server hears what the room has booked since it last did.
    void TellServer() {
        const int64_t money = slot->money;
        house.Change(
            [=, this](ShopHouse::Books& books) { books.coins += money - std::exchange(told, money); });
    }
    // It only hears when the player may buy.
    void TellServerOfCharges() {
        slot->room.On(kSlotChargeReq, [this](Bytes) {
            TellServer();
            return RoomServer::Answer();
        });
        house.beforeAnswer = [this] { slot->room.Messages(kSlotChargeReq); };  // waits until it has
    }
    bool ShowsBoughtCoins() const {
        return TextOf("money") == ComMethod::GetMonyString(slot->money + 2'000'000, 1);
    }

    std::optional<TestHouse> slot;
    int64_t told = 0;
};

TEST_F(SlotPurchaseTest, TheGameShowsTheCoins) {
    ListenAsScript();
    OrderInGame();
    PayInStore();
    EXPECT_TRUE(Find("pAniAwardProp"));
    CollectAward();
    Answer("BtnTab2");
    Answer("BtnChange1");
    EXPECT_EQ(Message(), "Exchanges are made in the lobby.");
    Answer("BtnGreen");
    Answer("BtnBack");
    ExpectBalanceInGame();
    EXPECT_EQ(ScriptHeard(), "ChargeSucToLua(2000000,0,0,0)CloseShopToLua(0)");
}

TEST_F(SlotPurchaseTest, AlsoWhenTheShopWasClosed) {
    OrderInGame();
    CloseShop();
    house.Change([](ShopHouse::Books& books) { books.activityCoins = 20; });
    PayInStore();
    StepSeconds(2);
    ExpectBalanceInGame();
    LeaveGame();
    EXPECT_EQ(User().iActiCoin, 20);
}

TEST_F(SlotPurchaseTest, WhatWasLostBeforeTheCreditStaysLost) {
    for (const bool hearsOfEachSpin : {true, false}) {
        SCOPED_TRACE(hearsOfEachSpin);
        if (!hearsOfEachSpin) TellServerOfCharges();
        OrderInGame();
        CloseShop();
        slot->Plan({kLoss});
        slot->TapSpin();
        ASSERT_TRUE(slot->Settle());
        if (hearsOfEachSpin) TellServer();
        PayInStore();
        StepSeconds(2);
        EXPECT_TRUE(ShowsBoughtCoins()) << TextOf("money");
        LeaveGame();
        EXPECT_EQ(User().iMoney, house.Now().coins);
        StepSeconds(1);
    }
}

// The shop has the coins that are left when the answer comes.
TEST_F(SlotPurchaseTest, WhatIsLostWhileTheServerAnswersStaysLost) {
    constexpr int kAmounts = 34;
    house.receiptLag = 0;
    OrderInGame();
    CloseShop();
    slot->Plan({kLoss});
    house.HandOverReceipt();
    StepSeconds(2);
    const size_t before = visit.server.Messages(kAmounts).size();
    visit.server.DelayAnswers(7);
    ASSERT_TRUE(RunUntil([&] { return visit.server.Messages(kAmounts).size() > before; }));
    slot->TapSpin();
    ASSERT_TRUE(slot->Settle());
    TellServer();
    Answer("Slot_v_RD_top_btn_add.png");
    StepSeconds(25);
    CloseShop();
    EXPECT_EQ(User().iTotalInfullNum, house.Now().charged);
    EXPECT_TRUE(ShowsBoughtCoins()) << TextOf("money");
}

TEST_F(SlotPurchaseTest, TheWinOfFreeGamesIsNotTakenForBought) {
    OrderInGame();
    CloseShop();
    slot->Plan({TestHouse::Awarding(kLoss, 3, 3), TestHouse::FreeSpin(kWin, 2, 3, 300),
                TestHouse::FreeSpin(kWin, 1, 3, 600), TestHouse::FreeSpin(kWin, 0, 3, 900)});
    house.receiptLag = 0;
    house.HandOverReceipt();
    slot->TapSpin();
    ASSERT_TRUE(RunUntil(
        [this] {
            TellServer();
            return slot->Answered() == 4 && TestHouse::IsIdle();
        },
        60));
    StepSeconds(12);
    EXPECT_TRUE(ShowsBoughtCoins()) << TextOf("money");
}

TEST_F(SlotPurchaseTest, CoinsComeDuringAutomaticSpins) {
    TellServerOfCharges();
    OrderInGame();
    CloseShop();
    slot->Plan(std::vector(50, kLoss));
    TestHouse::Local().m_iAutoSpinNum = -1;
    slot->TapSpin();
    StepSeconds(10);
    house.HandOverReceipt();
    StepSeconds(30);
    EXPECT_FALSE(TestHouse::IsIdle());
    EXPECT_EQ(User().iTotalInfullNum, house.Now().charged);
    TestHouse::Local().m_iAutoSpinNum = 0;
    ASSERT_TRUE(slot->Settle());
    EXPECT_TRUE(ShowsBoughtCoins()) << TextOf("money");
}

TEST_F(SlotPurchaseTest, WhoHasRunOutOfCoinsGetsNewOnesAtOnce) {
    house.Change([](ShopHouse::Books& books) { books.coins = 200; });
    EnterGame();
    slot->Plan({kLoss});
    TestHouse::Local().m_iAutoSpinNum = 5;
    slot->TapSpin();
    ASSERT_TRUE(RunUntil([this] { return Find("MsgBoxPanel"); }));
    TellServer();
    Answer("BtnConfirm");
    StepSeconds(1);
    Answer("Item2");
    PayInStore();
    EXPECT_TRUE(Find("pAniAwardProp"));
    EXPECT_TRUE(ShowsBoughtCoins()) << TextOf("money");
}

// The bag helps in place of the shop, and he goes on with a bet that he can pay.
TEST_F(SlotPurchaseTest, WinsAreNotTakenForBoughtAfterHeHasRunOutOfCoins) {
    constexpr int kBagProp = 1001;
    Windows::Add(SLOTCOMMON_NS::SlotWindow::kPropBag,
                 [](const WindowRequest&) -> Node* { return make<PZGameLayer>(); });
    TellServerOfCharges();
    house.Change([](ShopHouse::Books& books) { books.coins = 200; });
    OrderInGame();
    CloseShop();
    slot->Plan({kLoss});
    slot->TapSpin();
    ASSERT_TRUE(slot->Settle());
    slot->TapSpin();
    ASSERT_TRUE(RunUntil([this] { return Find("MsgBoxPanel"); }));
    SLOTCOMMON_NS::Slot_BaseGameLogic::shareGameLogic()->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = kBagProp}};
    Logic().m_vcPropInfo = {{.iPropID = kBagProp, .iPropNum = 1}};
    Answer("BtnConfirm");
    ASSERT_TRUE(RunUntil(TestHouse::IsIdle));

    for (int bet = 0; bet < 2; ++bet) Tap("minus");
    slot->Plan(std::vector(50, kWin));
    TestHouse::Local().m_iAutoSpinNum = -1;
    slot->TapSpin();
    house.HandOverReceipt();
    StepSeconds(40);
    EXPECT_EQ(User().iTotalInfullNum, house.Now().charged);
    TestHouse::Local().m_iAutoSpinNum = 0;
    ASSERT_TRUE(slot->Settle(40));
    EXPECT_TRUE(ShowsBoughtCoins()) << TextOf("money") << " of " << slot->money;
}

// Nobody may ask for his balance before the free games are over, and they wait for him.
TEST_F(SlotPurchaseTest, WhoBuysBetweenFreeGamesIsNotKeptInTheShop) {
    OrderInGame();
    TestHouse::Local().m_baseInfo.iFreeLeft = 3;
    house.HandOverReceipt();
    StepSeconds(110);
    EXPECT_EQ(BoxText(), "");
    TestHouse::Local().m_baseInfo.iFreeLeft = 0;
    StepSeconds(17);
    EXPECT_TRUE(Find("pAniAwardProp"));
}

TEST_F(SlotPurchaseTest, AFastGameLeavesTheServerItsTime) {
    OrderInGame();
    Director::getInstance()->setTimeScale(5);
    house.receiptLag = 1000;
    house.HandOverReceipt();
    StepSeconds(30);
    EXPECT_THAT(BoxText(), testing::HasSubstr("Waiting for your purchase"));
    house.Credit(house.LastOrder());
    StepSeconds(11);
    EXPECT_TRUE(Find("pAniAwardProp"));
    CollectAward();
    CloseShop();
    ExpectBalanceInGame();
}

TEST_F(SlotPurchaseTest, CoinsThatTheRoomHasToldAlreadyAreNotAddedAgain) {
    OpenShop();
    Answer("Item2");
    house.receiptLag = 0;
    house.HandOverReceipt();
    house.PlanPolls({WebReply::Refusal(5, "Busy")});
    CloseShop();
    EnterGame();
    StepSeconds(20);
    EXPECT_EQ(User().iTotalInfullNum, house.Now().charged);
    ExpectBalanceInGame();
}

TEST_F(SlotPurchaseTest, CoinsThatComeWhileTheGameLoadsAreThereInIt) {
    OpenShop();
    Answer("Item2");
    CloseShop();
    Tap("pBtnGame80");
    ASSERT_TRUE(RunUntil([] { return TestHouse::Local().m_bAuthenOK; }));
    slot->room.Send(kSlotPlayerInfo, Packed(std::string(324, '\0'), house.Now().coins, int64_t{0}, 1.0f));
    house.HandOverReceipt();
    StepSeconds(5);
    slot->room.Send(kSlotBaseInfo, slot->baseInfo);
    ASSERT_TRUE(RunUntil([] { return TestHouse::Screen() != nullptr; }));
    StepSeconds(17);
    ExpectBalanceInGame();
    EXPECT_FALSE(slot->room.Messages(kSlotRefreshUserInfo).empty()) << "the room must hear of it";
    LeaveGame();
    ExpectServersBalance();
}

TEST_F(SlotPurchaseTest, TheLobbyShowsThemWhenTheGameWasLeft) {
    OrderInGame();
    house.HandOverReceipt();
    LeaveGame();
    StepSeconds(17);
    if (Find("BtnBack")) CloseShop();
    ExpectServersBalance();
}

// The server's balance has a win as soon as the room has answered, the game only when its reels have stopped.
TEST_F(SlotPurchaseTest, AWinCountsOnceThoughAnOrderIsCreditedMeanwhile) {
    constexpr int kSpins = 7, kWin = 5'000;
    OrderInGame();
    CloseShop();
    slot->Plan(std::vector(kSpins, SLOTCOMMON_NS::TestResult({5, 1, 5, 8, 3}, kWin)));
    house.HandOverReceipt();
    for (size_t spin = 1; spin <= kSpins; ++spin) {
        slot->TapSpin();
        ASSERT_TRUE(RunUntil([&] { return slot->Answered() == spin; }));
        house.Change([](ShopHouse::Books& books) { books.coins += kWin - TestHouse::kPrice; });
        ASSERT_TRUE(slot->Settle(40));
    }
    LeaveGame();
    StepSeconds(5);
    EXPECT_GT(house.Now().charged, 1);
    ExpectServersBalance();
}

class TablePurchaseTest : public ShopTest {
protected:
    struct Game : BareGame {
        void RefreshMoney(int) override { shown = User().iMoney; }
        int64_t shown = 0;
    };

    void SetUp() override {
        LogInAsCustomer();
        room.On(kGameAuthenReq, [](Bytes) {
            GameAuthenRes res{};
            res.cResult = -1;
            res.iUserID = Visit::kGuestId;
            return RoomMessage(kGameAuthenRes, res);
        });
        GlobalInfoDef& info = GlobalInfoDef::Get();
        info.m_iUserID = Visit::kGuestId;
        info.m_iGameType = 0;
        info.m_szServerIP = "127.0.0.1";
        info.m_iServerPort = room.Port();
        Director::getInstance()->getRunningScene()->addChild(game, 500);
        game->IniMainSocketAuthen();
        StepSeconds(0.5f);
        room.Send(kTableGameInfo, TableGameInfo{.cLeastPlayers = 2, .iStartTime = 5});
        room.Send(kTableSitRes, TableSitRes{.iTableNumber = 12});
        room.Send(kTablePlayerInfo, Player(Visit::kGuestId, 3));
        StepSeconds(0.5f);
    }
    void TearDown() override { game->removeFromParent(); }

    RoomServer room;
    A_TableInfo table;
    const RefPtr<Game> game = make<Game>();
};

TEST_F(TablePurchaseTest, TheSeatShowsTheCoinsAndThePlayerStays) {
    game->AutoIntoShop();
    StepSeconds(1);
    Answer("Item2");
    PayInStore();
    CollectAward();
    game->Take();
    Answer("BtnBack");
    EXPECT_EQ(User().iMoney, house.Now().coins);
    EXPECT_EQ(game->shown, 3'234'567);
    EXPECT_EQ(game->Take(), "");
}

class VipSeatTest : public ShopTest {
protected:
    ZuzaduHouse table{*this, visit};
};

TEST_F(VipSeatTest, WhoBecomesVipAtATableWearsTheFrameThere) {
    LogInAsCustomer();
    OpenShop();
    Answer("Item2");
    VK_QvShopLayer::sharedShopLayer()->onBtnClose(nullptr);
    Step(2);
    ASSERT_TRUE(table.Enter(10));
    table.TellGameInfo();
    ASSERT_TRUE(table.Hear<TableSitReq>());
    table.SeatEverybody();
    ASSERT_TRUE(table.HearBytes(kTableReadyReq));
    EXPECT_FALSE(Find("UserIconKuang"));
    PayInStore();
    EXPECT_TRUE(Find("UserIconKuang"));
}

TEST_F(TablePurchaseTest, AVipWhoEntersIsAnnouncedOnce) {
    VK_LogicLayer::m_LobbyInfo.iVipTipOtherInterval = 20;
    const VipPlayerIntoGameNotice notice{.iUserID = 8, .szNickName = "Ben", .iTotalInfullNum = 60'000};
    const std::string body = Packed(notice).substr(sizeof(GameMsgHead));
    const auto isAnnounced = [&](const std::string& message) {
        room.Send(kGameVipEntered, message, RoomServer::kAll);
        StepSeconds(2);
        EXPECT_FALSE(Find("Ben"));
        StepSeconds(2);
        const bool isThere = Find("Ben") && Find("Silver ");
        StepSeconds(5);
        EXPECT_FALSE(Find("pIntoGameTips"));
        return isThere;
    };
    EXPECT_FALSE(isAnnounced(body.substr(0, 100)));
    EXPECT_TRUE(isAnnounced(body));
    EXPECT_FALSE(isAnnounced(body));
    StepSeconds(3);
    Clock::setWall(Clock::wallMilliseconds() - 3'600'000);
    EXPECT_TRUE(isAnnounced(body));
}

}  // namespace
