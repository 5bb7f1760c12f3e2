// The lobbies take over what the server says that the player has, and no coin counts twice.
#include "app/hooks/PurchaseHooks.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "lobby/main/hooks/ScriptHooks.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"
#include "slots/framework/view/Slot_BaseGameView.h"
#include "tests/games/zuzadu/ZuzaduHouse.h"
#include "tests/kit/SlotLobbyArt.h"
#include "tests/lobby/rooms/RoomVisit.h"
#include "tests/lobby/shop/ShopTest.h"
#include "tests/slots/TestHouse.h"

namespace {

using SLOTCOMMON_NS::Slot_BaseGameView, SLOTCOMMON_NS::Slot_MoreGameLayer, SLOTCOMMON_NS::TestHouse;

class BalanceTest : public ShopTest {
protected:
    enum Message { kKeyInfo = 34, kRelief = 99, kProps = 126 };

    void Pay(int64_t coins) {
        house.Change([coins](ShopHouse::Books& books) { books.coins += coins; });
    }
    void GiveRelief() {
        visit.server.On(kRelief, [this](Bytes) {
            Pay(300);
            return Packed(0, 300, 0, 0);
        });
    }
    void ExpectShown(int style) {
        const int64_t coins = house.Now().coins;
        EXPECT_EQ(User().iMoney, coins);
        EXPECT_TRUE(Find(ComMethod::GetMonyString(coins, style)));
    }
};

TEST_F(BalanceTest, WhatARoundThatWasLeftHasWonCountsOnceInBothLobbies) {
    LogInAsCustomer();
    WriteSlotLobbyArt(shipped);
    TestHouse slot(*this, 80);
    GiveRelief();
    const auto leaveInMidRound = [&] {
        StepSeconds(1);
        slot.money = house.Now().coins;
        RunningLobby()->CallBackIntoGame({.iGameID = 80});
        ASSERT_TRUE(slot.Open());
        slot.TapSpin();
        Pay(5000);
        Clock::advance(60);                                        // then the lobby asks for its news, too
        Logic().SendGetRoomOnlineNum(0, WebMsgWay::Background());  // the next question waits
        Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
        ASSERT_TRUE(RunUntil(TestHouse::HasLeft));
    };
    RunningLobby()->CallBackIntoGame({.iEntryKind = -2});
    Slot_MoreGameLayer* slotLobby = Slot_MoreGameLayer::sharedMoreGameLayer();
    ASSERT_TRUE(slotLobby);

    visit.server.DelayAnswers(1);
    leaveInMidRound();
    slotLobby->NextFrameAlms(nullptr);
    CollectAward();
    StepSeconds(5);
    ExpectShown(1);

    leaveInMidRound();
    Tap("BtnBack");
    StepSeconds(5);
    ExpectShown(0);
}

TEST_F(BalanceTest, AnAwardIsNotLostWithTheGameThatShowsIt) {
    LogInAsCustomer();
    TestHouse slot(*this, 80);
    GiveRelief();
    slot.money = house.Now().coins;
    RunningLobby()->CallBackIntoGame({.iGameID = 80});
    ASSERT_TRUE(slot.Open());
    TestHouse::Screen()->NextFrameAlms(nullptr);
    ASSERT_TRUE(RunUntil([this] { return Find("BtnGreen"); }));
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    ASSERT_TRUE(RunUntil(TestHouse::HasLeft));
    StepSeconds(5);
    ExpectShown(0);
}

TEST_F(BalanceTest, WhatIsSpentWhileTheServerAnswersStaysSpent) {
    LogInAsCustomer();
    visit.server.DelayAnswers(1);
    Pay(500);
    const auto check = [] { PurchaseHooks::checkBalance(); };
    const auto comeBack = [this] {
        visit.application.enterBackground();
        visit.application.enterForeground();
    };
    const auto usePouch = [this] {
        Logic().AddPropNum(ShopHouse::kPouch, -1);
        house.Change([](ShopHouse::Books& books) { --books.pouches; });
    };
    const auto payDiamonds = [this] {
        Purse::Add(Purse::kDiamonds, -10);
        house.Change([](ShopHouse::Books& books) { books.diamonds -= 10; });
    };
    const struct {
        const char* name;
        std::function<void()> ask;
        int answer;
        std::function<void()> spend;
    } kCases[] = {{"props", check, kProps, usePouch},
                  {"diamonds", check, kKeyInfo, payDiamonds},
                  {"diamonds, after a return", comeBack, kKeyInfo, payDiamonds}};
    for (const auto& [name, ask, answer, spend] : kCases) {
        SCOPED_TRACE(name);
        const size_t before = visit.server.Messages(answer).size();
        ask();
        ASSERT_TRUE(RunUntil([&] { return visit.server.Messages(answer).size() > before; }));
        spend();
        StepSeconds(1.5f);
        EXPECT_EQ(Logic().GetPropInfo(ShopHouse::kPouch).iPropNum, house.Now().pouches);
        EXPECT_EQ(User().iDiamondNum, house.Now().diamonds);
    }
    ExpectServersBalance();
}

// The question about purchases comes first, or their coins would be there without a word.
TEST_F(BalanceTest, ARefusedQuestionIsAskedAgainBeforeTheNext) {
    constexpr int kBusy = 5;
    LogInAsCustomer();
    ListenAsScript();
    house.PlanPolls({WebReply::Refusal(kBusy, "Not now.")});
    house.CreditItem("coins2");
    PurchaseHooks::checkBalance();
    StepSeconds(15);
    EXPECT_EQ(ScriptHeard(), "ChargeSucToLua(2000000,0,0,0)");
    ExpectServersBalance();
}

TEST_F(BalanceTest, AGameInScriptOverTheLobbyKeepsItsOwnBalance) {
    LogInAsCustomer();
    bool isOpen = true;
    ScriptHooks::gameIsOpen = [&isOpen] { return isOpen; };
    Pay(500);
    PurchaseHooks::checkBalance();
    StepSeconds(5);
    EXPECT_EQ(User().iMoney, ShopHouse::kStartCoins);
    isOpen = false;
    StepSeconds(5);
    ScriptHooks::gameIsOpen.Clear();
    ExpectServersBalance();
}

class RoomListBalanceTest : public BalanceTest {
protected:
    ~RoomListBalanceTest() override { ActivityCoinHooks::activityText.Clear(); }

    void OpenShopThere() {
        LogInAsCustomer();
        ASSERT_TRUE(OpenRoomList(*this, 10));
        Tap("BtnAddMoney");
        StepSeconds(1.5f);
    }

    ZuzaduHouse table{*this, visit};
};

TEST_F(RoomListBalanceTest, AnExchangeWhoseAnswerIsLostShowsTheNewDiamonds) {
    constexpr int kExchange = 181;
    OpenShopThere();
    Answer("BtnTab2");
    visit.server.LoseAnswer(kExchange);
    Answer("BtnChange2");
    Answer("BtnYellow");
    EXPECT_THAT(VisitTest::Message(), testing::StartsWith(g_szBaseText[kLineNoServer]));
    EXPECT_EQ(house.Now().diamonds, 30);
    EXPECT_EQ(TextOf("LabelDiamond"), "30");
}

TEST_F(RoomListBalanceTest, ACheckDoesNotTakeThePurchasesCoins) {
    ActivityCoinHooks::activityText = [] { return "Collect stars"; };
    house.receiptLag = 1000;
    OpenShopThere();
    Answer("Item2");
    PurchaseHooks::checkBalance();
    StepSeconds(53);
    house.HandOverReceipt();
    StepSeconds(9);
    house.Credit("order1");
    StepSeconds(12);
    EXPECT_TRUE(Find("pAniAwardProp")) << VisitTest::Message();
    EXPECT_TRUE(Find("2,000,000"));
    EXPECT_FALSE(Find("BtnYellow")) << "the activity can't be opened from here";
}

}  // namespace
