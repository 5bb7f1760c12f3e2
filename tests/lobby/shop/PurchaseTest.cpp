// A paid purchase is credited exactly once, whatever closes or fails meanwhile.
#include "app/GameScene.h"
#include "app/GameSceneBase.h"
#include "common/award/PrizeToCome.h"
#include "framework/Hex.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"
#include "lobby/shop/window/VK_QvShopLayer.h"
#include "tests/lobby/shop/ShopTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

const WebPage kUnreachable = {"", 503}, kStrangeAnswer = {"<html>Log in to this network</html>"};

class PurchaseTest : public ShopTest {
protected:
    static constexpr int kPageAtOnce = 3;  // for iChargeChooseType

    void Order(const char* item = "Item2") {
        if (!Find("BtnBack")) OpenShop();
        Answer(item);
    }
    void CloseShop() {
        VK_QvShopLayer::sharedShopLayer()->onBtnClose(nullptr);
        Step(2);
    }
    void LogOut() {
        GameScene::Current()->QuitLobbyView(0);
        ASSERT_TRUE(RunUntil([&] { return Find("pBtnGuestLogin") != nullptr; }));
        StepSeconds(1);
    }
    void LogInAsAnother() {
        visit.server.On(145,
                        [](Bytes) { return Packed(4713, FixedText<32>("token"), FixedText<64>("code")); });
        ASSERT_TRUE(visit.LogInAsGuest());
    }
    void ComeBack() {
        visit.application.enterBackground();
        visit.application.enterForeground();
        StepSeconds(1);
    }
    void OrderOnPage() {
        house.phone->agent = ShopHouse::kAgentWithChannels;
        LogInAsCustomer();
        Order();
        Answer("BtnChannel4");
    }
    void LogInWithBrowser() {
        house.phone->agent = ShopHouse::kAgentWithChannels;
        LogInAsCustomer();
        ChargeCatalogue::m_mapChargeWebInfo[4] = VK_LogicLayer::m_LobbyInfo.iVersion;
        ShopHouse::OpenActivity(40);
    }
    void OrderInBrowser(const char* item) {
        Order(item);
        Answer("BtnChannel4");
    }
    void SayPaidInVain() {
        Answer("BtnYellow");
        StepSeconds(101);
        Answer("BtnGreen");
    }
    // Somebody has paid for him on another site.
    void PayElsewhere() {
        house.Change([](ShopHouse::Books& books) {
            books.charged += 50'000;
            books.coins += 5'000'000;
        });
    }
    // From now on the server can't be asked about receipts, or an answer comes from somebody else.
    void LoseReceipts() {
        std::deque<WebPage> pages;
        for (int i = 0; i < 10; ++i) pages.push_back(i % 2 ? kStrangeAnswer : kUnreachable);
        house.PlanPages("/receipt", std::move(pages));
    }
    static int Hammers() { return VKJcwbModel::getInstance()->m_iDigNum[1]; }
};

TEST_F(PurchaseTest, ThroughTheStore) {
    LogInAsCustomer();
    ListenAsScript();
    ShopHouse::OpenActivity(40);
    const int timeOut = PZWebClient::shareWebClient()->GetBlockTimeOut();
    Order();
    EXPECT_EQ(
        visit.server.Requests("/order").at(0).query,
        FormatText("costKey=coins2&userId=4711&mac=device-address&infullType=1&platform=1&version=%s&"
                   "agentId=10000104&gameId=9&extendParam=empty&languageType=%d&orderType=0&lastgameid=0",
                   VK_LogicLayer::m_LobbyInfo.szVersion, g_GlobalGameInfo.m_iLanguageType));
    EXPECT_THAT(house.phone->inStore, ElementsAre("order1 coins2"));

    house.HandOverReceipt();
    EXPECT_EQ(visit.server.Requests("/receipt").at(0).query,
              "orderNo=order1&purchaseData=" + CharArrayToHexString(std::string(2000, 'd')) +
                  "&dataSignature=" + CharArrayToHexString(std::string(344, 's')));
    EXPECT_EQ(house.phone->closed, "0");
    EXPECT_EQ(PZWebClient::shareWebClient()->GetBlockTimeOut(), timeOut);
    StepSeconds(14);
    EXPECT_THAT(BoxText(), HasSubstr("Waiting for your purchase"));
    StepSeconds(3);
    EXPECT_TRUE(Find("pAniAwardProp"));
    EXPECT_EQ(TextOf("LabelMoney"), "3.23M");
    EXPECT_EQ(ScriptHeard(), "ChargeSucToLua(2000000,0,0,0)");

    CloseShop();  // the award outlives it
    CollectAward();
    EXPECT_EQ(ScriptHeard(), "Received(3234567,2,2,0)");
    StepSeconds(30);
    ExpectServersBalance();
    EXPECT_EQ(Hammers(), 2);
    EXPECT_EQ(house.Polls(), 3u);  // one before the order
    EXPECT_THAT(house.phone->reported, ElementsAre("order1"));
}

TEST_F(PurchaseTest, ThroughAPageWhileTheLobbyStillHearsItsOwnCommands) {
    OrderOnPage();
    EXPECT_EQ(house.phone->page, "https://pay.example/order1");
    house.Credit("order1");
    house.phone->CallbackWebReturnParam("xcodapayComplete");
    StepSeconds(6);
    EXPECT_EQ(house.Polls(), 1u);
    house.phone->CallbackWebReturnParam("codapayComplete&id=1");
    StepSeconds(6);
    ExpectServersBalance();
    house.phone->CallbackWebReturnParam("show_web_page_https://news.example/");
    EXPECT_THAT(house.phone->browser, HasSubstr("news.example"));
}

TEST_F(PurchaseTest, WhoClosesThePageIsAskedUnlessItHasToldItsEnd) {
    OrderOnPage();
    house.phone->CallbackCloseWebView();
    EXPECT_THAT(BoxText(), HasSubstr("Have you paid"));
    Answer("BtnGreen");
    house.phone->CallbackCloseWebView();  // of another page
    EXPECT_FALSE(Find("MsgBoxBg"));

    Order();
    Answer("BtnChannel4");
    house.phone->CallbackWebReturnParam("codapayClose");
    house.phone->CallbackCloseWebView();
    StepSeconds(0.5f);
    EXPECT_THAT(BoxText(), Not(HasSubstr("Have you paid")));
}

TEST_F(PurchaseTest, WhoHasPaidOnAPageAndSaysNoGetsItAllTheSame) {
    OrderOnPage();
    house.phone->CallbackCloseWebView();
    Answer("BtnGreen");
    house.Credit("order1");
    StepSeconds(16);
    ExpectServersBalance();
}

TEST_F(PurchaseTest, OnTheServersOwnPageWithoutAnOrder) {
    constexpr int kSkinIsOffered = 46;
    house.SetFlags({kSkinIsOffered});
    LogInAsCustomer();
    User().iChargeChooseType = kPageAtOnce;
    Open(windows::kSpinSkins, {.kind = 9});
    Answer("BtnBuy");
    EXPECT_THAT(house.phone->browser, HasSubstr("chargeid=skin"));
    ComeBack();
    EXPECT_THAT(BoxText(), HasSubstr("Have you paid"));
    StepSeconds(60);
    house.CreditItem("skin");
    StepSeconds(11);
    EXPECT_TRUE(Find("The new skin is yours."));
    EXPECT_FALSE(HasFlag(UserFlag::kSpinSkinOffer));
    ExpectServersBalance();
    EXPECT_THAT(house.phone->reported, IsEmpty());
}

TEST_F(PurchaseTest, WhatWasPaidOnTheServersOwnPageIsNotSoldAgain) {
    LogInAsCustomer();
    User().iChargeChooseType = kPageAtOnce;
    Order();
    ComeBack();
    Answer("BtnGreen");
    StepSeconds(110);
    house.CreditItem("coins2");
    house.phone->browser.clear();
    Order();
    EXPECT_TRUE(Find("pAniAwardProp"));
    EXPECT_EQ(house.phone->browser, "");
    CollectAward();
    ExpectServersBalance();
}

TEST_F(PurchaseTest, WhoPaysThereAfterTheStoreHasFailedGetsWhatHeHasChosen) {
    house.SetFlags({22});
    LogInAsCustomer();
    Order();
    house.phone->CallBackVacResult(0, "order1", "Payment failed GooglePay 7x", 7);
    for (int box = 0; box < 2; ++box) Answer("BtnGreen");
    EXPECT_THAT(house.phone->browser, HasSubstr("game.example/charge"));
    ComeBack();
    StepSeconds(60);
    PayElsewhere();
    StepSeconds(11);
    ExpectServersBalance();
}

TEST_F(PurchaseTest, WhatWasPaidOnAPageIsNotSoldAgainWhileNobodyKnowsWhetherItIsCredited) {
    constexpr int kAmounts = 34;
    OrderOnPage();
    house.phone->CallbackCloseWebView();
    SayPaidInVain();
    house.Credit("order1");
    const auto orderAgain = [this] {
        Order();
        Answer("BtnChannel4");
        EXPECT_EQ(visit.server.Requests("/order").size(), 1u);
    };
    visit.server.LoseAnswer(kAmounts);
    orderAgain();
    EXPECT_THAT(BoxText(), testing::StartsWith(g_szBaseText[kLineNoServer]));
    Answer("BtnGreen");
    orderAgain();
    EXPECT_TRUE(Find("pAniAwardProp"));
    CollectAward();
    ExpectServersBalance();
}

TEST_F(PurchaseTest, InTheBrowserThePlayerSaysThatHeHasPaid) {
    LogInWithBrowser();
    OrderInBrowser("Item2");
    EXPECT_EQ(house.phone->browser, "https://pay.example/order1");
    EXPECT_THAT(BoxText(), HasSubstr("Have you paid"));
    house.Credit("order1");
    Answer("BtnYellow");
    StepSeconds(6);
    ExpectServersBalance();
}

TEST_F(PurchaseTest, AnOrderThatWasNeverPaidDoesNotTakeTheCreditOfTheNext) {
    LogInWithBrowser();
    OrderInBrowser("Item1");
    SayPaidInVain();
    PayElsewhere();
    ComeBack();
    EXPECT_EQ(Hammers(), 0);
    OrderInBrowser("Item2");
    house.Credit("order2");
    ComeBack();
    EXPECT_TRUE(Find("pAniAwardProp"));
    CollectAward();
    StepSeconds(105);
    ExpectServersBalance();
    EXPECT_EQ(Hammers(), 2);
    EXPECT_THAT(house.phone->reported, ElementsAre("order2"));
}

TEST_F(PurchaseTest, TwoPagesThatAreCreditedTogetherBothBringTheirGoods) {
    LogInWithBrowser();
    OrderInBrowser("Item1");
    SayPaidInVain();
    OrderInBrowser("Item2");
    house.Credit("order1");
    house.Credit("order2");
    Answer("BtnYellow");
    StepSeconds(110);
    ExpectServersBalance();
    EXPECT_EQ(Hammers(), 3);
}

TEST_F(PurchaseTest, PaymentsThatNobodyHasToldOfAreBookedOnTheirOwn) {
    LogInWithBrowser();
    OrderInBrowser("Item2");
    ComeBack();
    Answer("BtnGreen");  // he says no, and goes to a kiosk
    StepSeconds(120);
    house.Credit("order1");
    ComeBack();
    ExpectServersBalance();
    EXPECT_EQ(Hammers(), 2);
    CollectAward();

    PayElsewhere();
    VK_LogicLayer::m_LobbyInfo.iAgentID = 10000104;
    Order("Item1");
    ExpectServersBalance();
    house.HandOverReceipt();
    StepSeconds(7);
    EXPECT_FALSE(Find("pAniAwardProp")) << "only the other payment is credited";
    StepSeconds(10);
    EXPECT_TRUE(Find("pAniAwardProp"));
    ExpectServersBalance();
    EXPECT_EQ(Hammers(), 3);
}

TEST_F(PurchaseTest, WhatIsOnlyLateIsNotBoughtTwice) {
    LogInAsCustomer();
    house.receiptLag = 1000;
    Order();
    house.HandOverReceipt();
    StepSeconds(102);
    EXPECT_THAT(BoxText(), HasSubstr("hasn't arrived yet"));
    Answer("BtnGreen");
    house.Credit("order1");
    Order();
    EXPECT_TRUE(Find("pAniAwardProp"));
    EXPECT_THAT(house.phone->inStore, ElementsAre("order1 coins2"));
    CollectAward();
    ExpectServersBalance();
}

TEST_F(PurchaseTest, AStoreThatFallsSilentLetsThePlayerGoOn) {
    LogInAsCustomer();
    Order();
    StepSeconds(90);
    Answer("BtnTab2");
    EXPECT_EQ(VK_QvShopLayer::sharedShopLayer()->m_iCurPage, 0);
    StepSeconds(12);
    Answer("BtnTab2");
    EXPECT_EQ(VK_QvShopLayer::sharedShopLayer()->m_iCurPage, 2);
    PayInStore();
    EXPECT_TRUE(Find("pAniAwardProp"));
    ExpectServersBalance();
}

TEST_F(PurchaseTest, TheBonusThatTheLoginKeepsBackCountsOnce) {
    LogInAsCustomer();
    ListenAsScript();
    User().iLoginAward[5] = 300;
    Purse::Add(Purse::kCoins, -300);
    Order();
    PayInStore();
    EXPECT_EQ(ScriptHeard(), "ChargeSucToLua(2000000,0,0,0)");
    CollectAward();
    CloseShop();
    RunningLobby()->PayKeptBonus();  // as on the way into a game
    ExpectServersBalance();
}

TEST_F(PurchaseTest, APrizeThatTheServerHasCountedAlreadyCountsOnce) {
    LogInAsCustomer();
    Order();
    CloseShop();
    auto prize = std::make_optional<PrizeToCome>();
    house.Change([](ShopHouse::Books& books) { books.coins += 300; });
    PayInStore();
    EXPECT_TRUE(Logic().SendRefreshUserInfo().Ok());
    EXPECT_EQ(User().iMoney, ShopHouse::kStartCoins);
    Purse::Add(Purse::kCoins, 300);
    RunningLobby()->CallBackRefreshMoney(300);
    prize.reset();
    StepSeconds(10);
    ExpectServersBalance();
}

TEST_F(PurchaseTest, WithItsWindowClosed) {
    LogInAsCustomer();
    ListenAsScript();
    ShopHouse::OpenActivity(40);
    Order();
    CloseShop();
    PayInStore();
    ExpectServersBalance();
    EXPECT_EQ(Hammers(), 2);
    EXPECT_EQ(ScriptHeard(), "ChargeSucToLua(2000000,0,0,0)Received(3234567,2,2,0)");
    EXPECT_THAT(house.phone->reported, ElementsAre("order1"));
}

TEST_F(PurchaseTest, LostAndBrokenPollsAreAskedAgain) {
    LogInAsCustomer();
    Order();
    house.PlanPolls({Packed(FixedText<20>("5"), 99999, 1, 0), WebReply::Refusal(5, "Busy")});
    house.HandOverReceipt();
    PZWebClient::shareWebClient()->SetNetDisable(true);
    StepSeconds(6);
    PZWebClient::shareWebClient()->SetNetDisable(false);
    StepSeconds(30);
    EXPECT_THAT(BoxText(), HasSubstr("Waiting for your purchase"));
    StepSeconds(11);
    ExpectServersBalance();
}

TEST_F(PurchaseTest, AReceiptThatCouldNotBeCheckedStaysOpen) {
    house.SetFlags({22});  // he may be led to the page that takes payments
    LogInAsCustomer();
    Order();
    LoseReceipts();
    house.HandOverReceipt();
    StepSeconds(4);
    EXPECT_THAT(BoxText(), HasSubstr("Waiting for your purchase"));
    StepSeconds(102);
    EXPECT_THAT(BoxText(), AllOf(HasSubstr("hasn't arrived yet"), Not(HasSubstr("has failed"))));
    Answer("BtnGreen");
    EXPECT_EQ(BoxText(), "");
    EXPECT_THAT(visit.server.Requests("/error"), IsEmpty());
    EXPECT_EQ(house.Polls(), 11u);
    EXPECT_EQ(house.phone->closed, "");

    house.PlanPages("/receipt", {});
    StepSeconds(50);
    EXPECT_EQ(house.phone->closed, "0");
    ExpectServersBalance();
    EXPECT_THAT(house.phone->reported, ElementsAre("order1"));
}

TEST_F(PurchaseTest, WhoseReceiptHasWaitedDoesNotOrderTheSameAgain) {
    LogInAsCustomer();
    Order();
    LoseReceipts();
    house.HandOverReceipt();
    StepSeconds(106);
    Answer("BtnGreen");
    house.PlanPages("/receipt", {});
    Order();
    EXPECT_THAT(BoxText(), HasSubstr("Waiting for your purchase"));
    StepSeconds(17);
    EXPECT_TRUE(Find("pAniAwardProp"));
    EXPECT_THAT(house.phone->inStore, ElementsAre("order1 coins2"));
    ExpectServersBalance();
}

// What still keeps the coins back when he taps the same item again, after he has read that they haven't come.
enum Delay { kReceiptIsLost, kReceiptIsRefusedOnce, kCreditIsToCome, kQuestionIsLost, kQuestionIsRefused };
class LatePaymentTest : public PurchaseTest, public testing::WithParamInterface<Delay> {
protected:
    void Pay() {
        LogInAsCustomer();
        house.receiptLag = 1000;
        Order();
        const bool isReceiptLate = GetParam() != kQuestionIsLost && GetParam() != kQuestionIsRefused;
        if (isReceiptLate) LoseReceipts();
        house.HandOverReceipt();
        StepSeconds(106);
        Answer("BtnGreen");
    }
    void ReturnWithNetwork() {
        CloseShop();
        house.PlanPages("/receipt", {});
        ComeBack();
    }
    void OrderInVain() {
        constexpr int kAmounts = 34;
        house.Credit("order1");
        if (GetParam() == kQuestionIsLost) visit.server.LoseAnswer(kAmounts);
        if (GetParam() == kQuestionIsRefused) house.PlanPolls({WebReply::Refusal(5, "Busy")});
        Order();
        EXPECT_THAT(BoxText(), testing::StartsWith(g_szBaseText[kLineNoServer]));
        Answer("BtnGreen");
    }
};

TEST_P(LatePaymentTest, IsNotMadeAgain) {
    Pay();
    switch (GetParam()) {
        case kReceiptIsLost: break;
        case kReceiptIsRefusedOnce: house.PlanPages("/receipt", {{"7#Not now."}}); break;
        case kCreditIsToCome: ReturnWithNetwork(); break;
        case kQuestionIsLost:
        case kQuestionIsRefused: OrderInVain(); break;
    }
    Order();
    if (!Find("pAniAwardProp")) {
        EXPECT_THAT(BoxText(), HasSubstr("Waiting for your purchase"));
        house.Credit("order1");
        StepSeconds(11);
    }
    EXPECT_TRUE(Find("pAniAwardProp"));
    EXPECT_THAT(house.phone->inStore, ElementsAre("order1 coins2"));
    CollectAward();
    ExpectServersBalance();
}

INSTANTIATE_TEST_SUITE_P(Purchase, LatePaymentTest,
                         testing::Values(kReceiptIsLost, kReceiptIsRefusedOnce, kCreditIsToCome,
                                         kQuestionIsLost, kQuestionIsRefused));

TEST_F(PurchaseTest, LateCoinsAreNotTakenForCardsWithTheirChargeId) {
    LogInAsCustomer();
    house.receiptLag = 1000;
    Order();
    house.HandOverReceipt();
    StepSeconds(102);
    Answer("BtnGreen");
    house.Credit("order1");
    VK_QvShopLayer::sharedShopLayer()->CallBackChargeInfo({.szChargeID = "coins2", .iOrderType = 10043});
    StepSeconds(1);
    EXPECT_FALSE(Find("pAniAwardProp"));
    EXPECT_THAT(house.phone->inStore, ElementsAre("order1 coins2", "order2 coins2"));
    ExpectServersBalance();
}

TEST_F(PurchaseTest, ThatHeWaitsIsToldAgainAfterAnotherMessage) {
    LogInAsCustomer();
    house.receiptLag = 1000;
    Order();
    house.HandOverReceipt();
    GameSceneBase::CloseMsgBox();
    StepSeconds(6);
    EXPECT_THAT(BoxText(), HasSubstr("Waiting for your purchase"));
    house.Credit("order1");
    StepSeconds(11);
    EXPECT_TRUE(Find("pAniAwardProp"));
    CollectAward();
    StepSeconds(12);
    EXPECT_EQ(BoxText(), "");
}

TEST_F(PurchaseTest, WhetherHeHasPaidIsAskedUntilHeAnswers) {
    LogInWithBrowser();
    OrderInBrowser("Item1");
    ComeBack();
    GameSceneBase::CloseMsgBox();
    StepSeconds(6);
    EXPECT_THAT(BoxText(), HasSubstr("Have you paid"));
    Answer("BtnGreen");
    StepSeconds(12);
    EXPECT_EQ(BoxText(), "");
}

TEST_F(PurchaseTest, WhatIsCreditedWhileHeChoosesHowToPayIsNotOrderedAgain) {
    OrderOnPage();
    house.phone->CallbackCloseWebView();
    Answer("BtnGreen");  // he says no
    CloseShop();
    Order();
    ASSERT_TRUE(Find("BtnChannel4"));
    house.Credit("order1");
    StepSeconds(11);
    EXPECT_FALSE(Find("BtnChannel4"));
    EXPECT_EQ(visit.server.Requests("/order").size(), 1u);
    ExpectServersBalance();
}

// Why the server says that the receipt of a purchase, which it has just credited, was used before.
enum Repeated { kAnswerWasLost, kEvenTheFirst, kReported, kReportedBeforeLogin };
class RepeatedReceiptTest : public PurchaseTest, public testing::WithParamInterface<Repeated> {};

TEST_P(RepeatedReceiptTest, IsCreditedOnceAndClosedOnce) {
    const bool wasBoughtBefore = GetParam() == kReportedBeforeLogin;
    ASSERT_TRUE(visit.Start());
    if (!wasBoughtBefore) {
        ASSERT_TRUE(visit.LogInAsGuest());
        Order();
    }
    const std::string order = wasBoughtBefore ? "yesterday" : "order1";
    if (GetParam() == kAnswerWasLost) house.PlanPages("/receipt", {kUnreachable, {"2#Used before."}});
    if (GetParam() == kEvenTheFirst) house.PlanPages("/receipt", {{"2#Used before."}});
    house.HandOverReceipt(order);
    house.HandOverReceipt(order);
    if (wasBoughtBefore) ASSERT_TRUE(visit.LogInAsGuest());
    StepSeconds(4);
    EXPECT_EQ(BoxText().find("Used before") != std::string::npos, GetParam() == kEvenTheFirst);
    house.Credit(order);
    StepSeconds(17);
    EXPECT_EQ(Find("pAniAwardProp") != nullptr, !wasBoughtBefore);
    ExpectServersBalance();
    EXPECT_EQ(house.phone->closed.size(), 1u);
}

INSTANTIATE_TEST_SUITE_P(Purchase, RepeatedReceiptTest,
                         testing::Values(kAnswerWasLost, kEvenTheFirst, kReported, kReportedBeforeLogin));

TEST_F(PurchaseTest, ResultsThatAreToldTwiceCountOnce) {
    LogInAsCustomer();
    ShopHouse::OpenActivity(40);
    Order();
    house.phone->CallBackVacResult(1, "", "", 0);
    house.HandOverReceipt();
    house.phone->CallBackVacResult(0, "order1", "too late", 0);
    PayInStore();
    CollectAward();
    house.phone->CallBackVacResult(1, "", "", 0);
    PayInStore();
    ExpectServersBalance();
    EXPECT_EQ(BoxText(), "");
    EXPECT_EQ(Hammers(), 2);
    EXPECT_THAT(house.phone->reported, ElementsAre("order1"));
}

TEST_F(PurchaseTest, AReceiptIsAcceptedAfterTheStoreHasToldAFailure) {
    LogInAsCustomer();
    Order();
    house.phone->CallBackVacResult(0, "order1", "Payment failed GooglePay 7x", 7);
    EXPECT_THAT(BoxText(), HasSubstr("The payment has failed.|G_Err[7]"));
    PayInStore();
    EXPECT_TRUE(Find("pAniAwardProp"));
    ExpectServersBalance();
}

TEST_F(PurchaseTest, AReceiptBeforeTheLoginWaitsForIt) {
    ASSERT_TRUE(visit.Start());
    house.HandOverReceipt("yesterday");
    StepSeconds(5);
    EXPECT_THAT(visit.server.Requests("/receipt"), IsEmpty());
    ASSERT_TRUE(visit.LogInAsGuest());
    StepSeconds(15);
    ExpectServersBalance();
    EXPECT_EQ(house.phone->closed, "0");
}

TEST_F(PurchaseTest, WhatWasBoughtBeforeARestartIsNoLongerOnSale) {
    constexpr int kSkinIsOffered = 46;
    OpenPurchases saved;
    saved.Add({.order = "yesterday",
               .user = Visit::kGuestId,
               .product = "skin",
               .price = "9000",
               .worth = 9000,
               .goods = {"offer 922", "skin"}});
    house.SetFlags({kSkinIsOffered});
    ASSERT_TRUE(visit.Start());
    UserDefault::getInstance()->setStringForKey("open_purchases", saved.Text());
    house.HandOverReceipt("yesterday");
    ASSERT_TRUE(visit.LogInAsGuest());
    StepSeconds(15);
    ExpectServersBalance();
    EXPECT_FALSE(HasFlag(UserFlag::kSpinSkinOffer) || Find("pBtnSSS"));
    EXPECT_GT(Logic().GetPropInfo(kPropSpinSkin).iLastTime, VK_LogicLayer::GetServerTime());
    EXPECT_EQ(house.phone->reportedPrice, 900'000);
}

TEST_F(PurchaseTest, GoesOnAfterALogout) {
    LogInAsCustomer();
    Order();
    house.HandOverReceipt();
    LogOut();
    StepSeconds(20);
    EXPECT_EQ(house.Polls(), 1u);
    ASSERT_TRUE(visit.LogInAsGuest());
    StepSeconds(15);
    ExpectServersBalance();
}

TEST_F(PurchaseTest, WhoseApplicationEndsBeforeHePaysGetsItAndOrdersOnce) {
    LogInWithBrowser();
    OrderInBrowser("Item2");
    LogOut();
    ASSERT_TRUE(visit.LogInAsGuest());
    house.Credit("order1");
    OrderInBrowser("Item2");
    EXPECT_TRUE(Find("pAniAwardProp"));
    CollectAward();
    EXPECT_EQ(visit.server.Requests("/order").size(), 1u);
    ExpectServersBalance();
    EXPECT_EQ(Hammers(), 2);
}

TEST_F(PurchaseTest, WhatTheLoginBringsIsNotBookedAgain) {
    LogInAsCustomer();
    house.receiptLag = 0;
    Order();
    house.HandOverReceipt();
    LogOut();
    ASSERT_TRUE(visit.LogInAsGuest());
    StepSeconds(15);
    ExpectServersBalance();
    EXPECT_EQ(house.Polls(), 1u);
    EXPECT_THAT(house.phone->reported, ElementsAre("order1"));
}

TEST_F(PurchaseTest, AnotherPlayersLoginEndsThePolling) {
    LogInAsCustomer();
    Order();
    house.HandOverReceipt();
    LogOut();
    LogInAsAnother();
    StepSeconds(30);
    EXPECT_EQ(house.Polls(), 1u);
    EXPECT_EQ(User().iMoney, ShopHouse::kStartCoins);
}

TEST_F(PurchaseTest, NobodyWaitsForWhatAnotherPlayerHasPaid) {
    LogInAsCustomer();
    Order();
    LoseReceipts();
    house.HandOverReceipt();
    LogOut();
    LogInAsAnother();
    house.PlanPages("/receipt", {});
    Order();
    EXPECT_EQ(house.phone->closed, "0") << "the first player's receipt is accepted";
    EXPECT_THAT(house.phone->inStore, ElementsAre("order1 coins2", "order2 coins2"));
}

// When the server credits the first of two purchases, which it hasn't confirmed in time.
enum Late { kBeforeTheSecond, kWhileTheSecondWaits, kWithTheSecond, kAfterTheSecond, kLongAfter };
class TwoPurchasesTest : public PurchaseTest, public testing::WithParamInterface<Late> {};

TEST_P(TwoPurchasesTest, BothAreBooked) {
    LogInAsCustomer();
    ShopHouse::OpenActivity(40);
    house.receiptLag = 1000;
    Order("Item1");
    house.HandOverReceipt();
    StepSeconds(101);
    EXPECT_THAT(BoxText(), HasSubstr("hasn't arrived yet"));
    Answer("BtnGreen");

    if (GetParam() == kBeforeTheSecond) house.Credit("order1");
    Order("Item2");
    house.HandOverReceipt();
    if (GetParam() == kWhileTheSecondWaits) house.Credit("order1");
    StepSeconds(7);
    EXPECT_FALSE(Find("pAniAwardProp")) << "the second isn't credited yet";
    if (GetParam() == kWithTheSecond) house.Credit("order1");
    house.Credit("order2");
    StepSeconds(10);
    EXPECT_TRUE(Find("pAniAwardProp"));
    CollectAward();
    if (GetParam() == kLongAfter) StepSeconds(105);
    house.Credit("order1");
    ComeBack();
    StepSeconds(105);
    ExpectServersBalance();
    EXPECT_EQ(BoxText(), "");
    EXPECT_EQ(Hammers(), 3);
    EXPECT_THAT(house.phone->reported, testing::UnorderedElementsAre("order1", "order2"));
}

INSTANTIATE_TEST_SUITE_P(Purchase, TwoPurchasesTest,
                         testing::Values(kBeforeTheSecond, kWhileTheSecondWaits, kWithTheSecond,
                                         kAfterTheSecond, kLongAfter));

TEST_F(PurchaseTest, ABadAnswerToTheOrderIsToldAndNothingIsBought) {
    const std::pair<WebPage, const char*> cases[] = {
        {{"5#Your limit is reached."}, "Your limit is reached."},
        {{"5#"}, "isn't on sale"},
        {{"0"}, "isn't on sale"},
        {{"0#"}, "isn't on sale"},
        {{"<a href=\"#top\">"}, "isn't on sale"},
        {kUnreachable, "code[503]"},
    };
    LogInAsCustomer();
    for (const auto& [page, text] : cases) {
        house.PlanPages("/order", {page});
        Order();
        EXPECT_THAT(BoxText(), HasSubstr(text)) << page.body;
        Answer("BtnGreen");
    }
    EXPECT_THAT(house.phone->inStore, IsEmpty());
    Order();
    PayInStore();
    ExpectServersBalance();
}

TEST_F(PurchaseTest, AnOrderWithoutItsPageIsAnError) {
    house.PlanPages("/order", {{"0#order9"}});
    OrderOnPage();
    EXPECT_THAT(BoxText(), HasSubstr("code[-99]"));
}

TEST_F(PurchaseTest, ACancelledPaymentIsToldAndReported) {
    OrderOnPage();
    house.phone->CallbackWebReturnParam("codapayClose");
    StepSeconds(10);
    EXPECT_THAT(BoxText(), HasSubstr("The payment has failed.|Payment Cancel"));
    EXPECT_EQ(visit.server.Requests("/error").at(0).query,
              "orderNo=order1&type=3&errMsg=" + CharArrayToHexString("Payment Cancel"));
    EXPECT_EQ(house.Polls(), 1u);
    Answer("BtnGreen");
    EXPECT_EQ(BoxText(), "");
}

TEST_F(PurchaseTest, ARefusedReceiptIsClosedAndLeadsToTheWebPage) {
    house.SetFlags({22});
    LogInAsCustomer();
    Order();
    house.PlanPages("/receipt", {{"2#Used before."}, {"7#Forged."}, {"7#Forged."}});
    house.HandOverReceipt();
    EXPECT_THAT(BoxText(), HasSubstr("Used before."));
    Answer("BtnGreen");
    Order();
    PayInStore();
    EXPECT_THAT(BoxText(), HasSubstr("The payment has failed.|Forged."));
    EXPECT_EQ(house.phone->closed, "11");
    EXPECT_EQ(house.Polls(), 4u);
    Answer("BtnGreen");
    Answer("BtnGreen");
    EXPECT_THAT(house.phone->browser, HasSubstr("game.example/charge"));
}

TEST_F(PurchaseTest, AnInvalidRequestOrdersNothing) {
    LogInAsCustomer();
    LobbyCommonVac::SharedLobbyCommonVac()->StartCommonPay({.iGameID = 9, .iVacType = kVacStore},
                                                           RunningLobby(), [](const LobbyComVacTips&) {}, {});
    VK_LogicLayer::m_LobbyInfo.iLobbyGameID = 0;
    Order();
    EXPECT_THAT(BoxText(), HasSubstr("This can't be bought."));
    EXPECT_THAT(visit.server.Requests("/order"), IsEmpty());
}

TEST_F(PurchaseTest, TheOtherStoreOrdersAndChecksItsReceipts) {
    LogInAsCustomer();
    Order();
    LobbyCommonVac& flow = *LobbyCommonVac::SharedLobbyCommonVac();
    std::string order, text;
    ASSERT_EQ(flow.GetCCCHIosOrderId(0, 0, order, text), 0);
    house.PlanPages("/receipt", {{"7#Forged."}});
    EXPECT_EQ(flow.SendIosOOOPData(order, "a+b", {}, text), 7);
    EXPECT_EQ(text, "Forged.");
    EXPECT_EQ(flow.SendIosOOOPData(order, "a+b", {}, text), 0);
    EXPECT_EQ(visit.server.Requests("/receipt").at(1).query, "orderNo=order2&appleKey=a%2Bb");
    flow.CallBackIOSOOOPRes(1);
    StepSeconds(17);
    ExpectServersBalance();
}

}  // namespace
