#include "app/LobbyEntry.h"
#include "app/ScreenShape.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "common/messages/RunBlocking.h"
#include "framework/ConfigStore.h"
#include "framework/net/PZWebClient.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/main/hooks/ResourceHooks.h"
#include "lobby/shop/window/VK_QvShopLayer.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"
#include "tests/kit/ClearHooks.h"
#include "tests/kit/SlotLobbyArt.h"
#include "tests/lobby/shop/ShopTest.h"
#include "tests/slots/TestHouse.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

constexpr int kHasRows = 18;

class ShopWindowTest : public ShopTest {
protected:
    ~ShopWindowTest() override {
        ClearHooks("lobby/main/hooks/");
        ActivityCoinHooks::activityRuns.Clear();
        LobbyEntry::m_iShopBackFlag = 0;
    }

    static void RunActivity() {
        static const PopActInfo kActivity{.activity_btn_show = 9998,  // its window
                                          .skeleton = "new.art/button"};
        PopActHooks::info = [] { return &kActivity; };
        ActivityCoinHooks::activityRuns = PopActHooks::buttonShows = [] { return true; };
    }
    float HeightOnScreen(const char* name) const { return Find(name)->convertToWorldSpace({}).y; }
    void OpenExchanges() {
        LogIn();
        Open(windows::kShop, {.kind = 1, .id = 2});
    }
    size_t Exchanges() { return visit.server.Messages(181).size(); }
};

TEST_F(ShopWindowTest, TilesShowTheirItemsAndWhatChannelsAdd) {
    house.phone->agent = ShopHouse::kAgentWithChannels;
    LogIn();
    Logic().m_vcGetGwChargeInfo = {{2, 10}, {5, 30}, {7, 90}};
    OpenShop();
    EXPECT_FALSE(Find("Item0"));
    for (const char* text : {"Rp 20,000", "2,000,000", "2,600,000", "+10%~30%"})
        EXPECT_TRUE(Find(text)) << text;
    Answer("BtnTab1");
    EXPECT_TRUE(Find("200"));
    EXPECT_FALSE(Find("+10%~30%") || Find("Item2"));
}

TEST_F(ShopWindowTest, AHintPointsAtTheFirstItemThatReachesTheLevel) {
    LogIn();
    RunningLobby()->CallBackCommEvent(19, 2, 0, 0, 0, 0);
    StepSeconds(1);
    EXPECT_EQ(Find("SprHandle")->getPosition(), Find("Item5")->getPosition());
    Answer("Item1");
    EXPECT_FALSE(Find("SprHandle") || Find("pSpriteBg"));
}

TEST_F(ShopWindowTest, AnEmptyCatalogueSaysSoAndCanBeLeft) {
    LogIn();
    for (const char* file : {"game_shop_1.conf", "game_shop_2.conf"}) writable.Write(file, "garbage");
    RunActivity();
    for (const bool hasRows : {false, true}) {
        VK_LogicLayer::SetUserInfoFlagOneBit(kHasRows, hasRows);
        OpenShop();
        EXPECT_TRUE(Find("This isn't on sale at the moment."));
        Answer("BtnBack");
        EXPECT_FALSE(VK_QvShopLayer::sharedShopLayer());
    }
    Answer("pBtnReward");
    EXPECT_FALSE(Find("QvFristChargeLayer"));
}

TEST_F(ShopWindowTest, RowsFollowThePlayersOrderAndUnfoldOneAtATime) {
    house.SetFlags({kHasRows});
    house.SetRowOrder("3,99,1,-1,2,7");
    LogIn();
    RunActivity();
    WriteArt(writable, "skeleton new.art/button\n  slots face");
    Tap("BtnShop");
    Answer("Item3");
    EXPECT_FALSE(Find("X30")) << "they are still coming in";
    StepSeconds(1);
    EXPECT_GT(HeightOnScreen("Item3"), HeightOnScreen("Item1"));
    EXPECT_FALSE(Find("Item4"));

    const float folded = HeightOnScreen("Item1");
    Answer("Item3");
    EXPECT_TRUE(Find("X30") && Find("lucky stars"));
    EXPECT_LT(HeightOnScreen("Item1"), folded);
    Answer("Item1");
    EXPECT_TRUE(Find("X10") && !Find("X30"));
    EXPECT_THAT(house.phone->inStore, IsEmpty());
    Answer("BtnBuy1");
    EXPECT_EQ(house.phone->inStore.at(0), "order1 coins1");
    house.Change([](ShopHouse::Books& books) { books.activityCoins = 10; });
    PayInStore();
    EXPECT_EQ(TextOf("pBtnActivity"), "10");
    EXPECT_TRUE(HasArt(Find<SkeletonAnimation>("activity_ani_btn")));
}

TEST_F(ShopWindowTest, TheCarouselGoesRoundAndEndsWithTheFirstPurchase) {
    house.SetFlags({kHasRows});
    LogIn();
    OpenShop();
    const auto* view = dynamic_cast<ui::PageView*>(
        static_cast<ui::Widget*>(Find("Gift1")->getParent())->getOuterWidget()->getOuterWidget());
    ASSERT_TRUE(view);
    for (const int page : {1, 2, 1, 2}) {
        EXPECT_EQ(view->getCurrentPageIndex(), page);
        StepSeconds(5);
    }
    TapAt(view->convertToWorldSpace(MiddleOf(*view)));
    StepSeconds(1);
    EXPECT_FALSE(Find("BtnChange"));
    Answer("BtnBuy");
    EXPECT_EQ(house.phone->inStore.at(0), "order1 first");
    PayInStore();
    CollectAward();
    EXPECT_EQ(TextOf("LabelMoney"), "4.23M");
    EXPECT_FALSE(Find("Gift1"));
    ExpectServersBalance();
}

TEST_F(ShopWindowTest, TheUprightListTakesTheRoomThatIsLeft) {
    house.SetFlags({kHasRows});
    LogIn();
    RunActivity();
    ScreenShape::SetDefaultDesignSize(false);
    const auto list = [this] {
        Node* node = Find("Item1");
        while (!dynamic_cast<ui::ListView*>(node)) node = node->getParent();
        return Rect(node->getPosition(), node->getContentSize());
    };
    Node* shop = Open(windows::kUprightShop);
    EXPECT_EQ(list(), Rect(-360, -640, 720, 690));
    EXPECT_TRUE(Find("LabelMoney") && !Find("LabelDiamond"));
    shop->removeFromParent();

    User().iChargeFlag = 1;
    ActivityCoinHooks::activityRuns = [] { return false; };
    Open(windows::kUprightShop);
    EXPECT_EQ(list(), Rect(-360, -500, 720, 888));
}

// --- how to pay

TEST_F(ShopWindowTest, TheChooserDecidesWhereThereIsNoChoice) {
    house.phone->agent = ShopHouse::kAgentWithChannels;
    LogIn();
    const auto buy = [this](const VK_ChargeInfoDef& item) {
        const size_t before = visit.server.Requests("/order").size();
        VK_QvShopLayer::sharedShopLayer()->CallBackChargeInfo(item);
        StepSeconds(0.5f);
        EXPECT_FALSE(Find("pQvChooseCZLayer"));
        const std::vector<WebRequest> orders = visit.server.Requests("/order");
        return orders.size() == before ? "" : orders.back().query;
    };
    OpenShop();
    EXPECT_EQ(buy({.szChargeID = "a", .vcSMSCZID = {0}}), "");
    EXPECT_THAT(buy({.szChargeID = "a&b", .vcSMSCZID = {0}, .vcEWalletCZID = {7}}),
                testing::AllOf(HasSubstr("infullType=7&"), HasSubstr("costKey=a%26b&")));
    SetConfValue(12, "third_vac_id", "agent.txt", "agent_info");
    EXPECT_THAT(buy({.szChargeID = "a", .vcSMSCZID = {2, 3}}), HasSubstr("infullType=12&"));
    EXPECT_EQ(buy({}), "");
    EXPECT_THAT(BoxText(), HasSubstr("isn't on sale"));
}

TEST_F(ShopWindowTest, TheGuideLeadsToTheWebPageOrTheStore) {
    LogIn();
    OpenShop();
    User().iChargeChooseType = 2;
    Answer("Item2");
    EXPECT_FALSE(Find("Button_Close"));
    Answer("BtnGw");
    EXPECT_THAT(house.phone->browser, HasSubstr("coins2"));
    EXPECT_THAT(house.phone->inStore, IsEmpty());
    Answer("BtnGreen");  // he hasn't paid there
    User().iChargeChooseType = 1;
    Answer("Item2");
    Answer("Button_Close");
    EXPECT_EQ(house.phone->inStore.size(), 1u);
}

// --- exchanges

TEST_F(ShopWindowTest, AFrameIsWornAtOnceAndTheQuestionCanBeSwitchedOff) {
    OpenExchanges();
    Answer("BtnChange1");
    Answer("Image_5");
    Answer("BtnYellow");
    CollectAward();
    EXPECT_EQ(User().iUsePropID1, ShopHouse::kFrameProp);
    EXPECT_EQ(TextOf("LabelDiamond"), "10");
    EXPECT_EQ(house.Polls(), 0u) << "all of it has been booked";
    Answer("BtnChange2");  // for exactly what he has
    EXPECT_EQ(Logic().GetPropInfo(10300).iPropNum, 5);
    EXPECT_EQ(TextOf("LabelDiamond"), "0");
}

TEST_F(ShopWindowTest, TooFewDiamondsLeadToTheirPage) {
    OpenExchanges();
    Answer("BtnChange4");
    Answer("BtnYellow");
    EXPECT_TRUE(Find("Item800"));
    EXPECT_EQ(Exchanges(), 0u);
}

TEST_F(ShopWindowTest, ANameCardThatThePlayerHasIsUsedInstead) {
    OpenExchanges();
    Logic().AddPropNum(303, 1);
    Answer("BtnChange3");
    Answer("BtnYellow");
    EXPECT_FALSE(VK_QvShopLayer::sharedShopLayer());
    EXPECT_EQ(Exchanges(), 0u);
}

TEST_F(ShopWindowTest, ACardForAHeadIsForSaleIfThereIsAPageToUploadIt) {
    OpenExchanges();
    const auto choose = [this] {
        VK_QvShopLayer::sharedShopLayer()->CallBackBtnChange({6, 20, 302, 1});
        StepSeconds(0.5f);
    };
    choose();
    EXPECT_EQ(Message(), g_szBaseText[kLineNotOpenYet]);
    Answer("BtnGreen");
    VK_LogicLayer::m_LobbyInfo.strHeadPage = "https://heads.example/";
    choose();
    EXPECT_EQ(Message(), "");
    EXPECT_TRUE(Find("BtnYellow"));
}

TEST_F(ShopWindowTest, SpinsForTheFishGameArentExchangedWhileItIsClosed) {
    OpenExchanges();
    FishGameInfo().iGameState = 0;
    Answer("BtnChange2");
    EXPECT_EQ(Message(), g_szBaseText[kLineNotOpenYet]);
}

TEST_F(ShopWindowTest, AnExchangeIsPaidOnceWhateverAnswersGetLost) {
    constexpr int kExchange = 181, kRefresh = 41, kProp = 10300;
    OpenExchanges();
    const auto exchange = [this] {
        Answer("BtnChange2");
        Answer("BtnYellow");
    };
    const auto expect = [&](size_t exchanges, const char* diamonds) {
        EXPECT_EQ(Exchanges(), exchanges);
        EXPECT_EQ(TextOf("LabelDiamond"), diamonds);
        EXPECT_EQ(Logic().GetPropInfo(kProp).iPropNum, 5 * exchanges);
    };
    visit.server.LoseAnswer(kExchange);
    exchange();
    EXPECT_THAT(Message(), testing::StartsWith(g_szBaseText[kLineNoServer]));
    expect(1, "30");
    Answer("BtnGreen");

    // What has lost the one loses the next.
    for (const int message : {kExchange, kRefresh}) visit.server.LoseAnswer(message);
    exchange();
    EXPECT_THAT(Message(), testing::StartsWith(g_szBaseText[kLineNoServer]));
    EXPECT_EQ(Exchanges(), 2u);
    Answer("BtnGreen");
    exchange();
    EXPECT_EQ(Message(), "");
    expect(2, "20");
    exchange();
    expect(3, "10");
}

TEST_F(ShopWindowTest, AnExchangeIsNotPaidAgainWhileTheServerRefusesToSayWhatHeHas) {
    constexpr int kExchange = 181, kBusy = 5;
    OpenExchanges();
    const auto loseOneAndRepeatIt = [&](int refusal) {
        visit.server.LoseAnswer(kExchange);
        house.PlanPolls({WebReply::Refusal(refusal, "Not now.")});
        for (int tap = 0; tap < 2; ++tap) {
            Answer("BtnChange2");
            Answer("BtnYellow");
            if (tap == 0) Answer("BtnGreen");  // the network has failed
        }
    };
    loseOneAndRepeatIt(kBusy);
    EXPECT_EQ(Exchanges(), 1u);
    EXPECT_EQ(TextOf("LabelDiamond"), "30");
    loseOneAndRepeatIt(kLoginExpired);
    EXPECT_EQ(Exchanges(), 3u) << "the answer to this one tells him to log in";
}

TEST_F(ShopWindowTest, AnOpenExchangeStopsNoOtherPayment) {
    constexpr int kExchange = 181, kRefresh = 41, kUse = 178;
    OpenExchanges();
    for (const int message : {kExchange, kRefresh}) visit.server.LoseAnswer(message);
    Answer("BtnChange2");
    Answer("BtnYellow");
    Answer("BtnGreen");
    int64_t gain = 0;
    EXPECT_TRUE(Logic().SendPackageUsePropReq(ShopHouse::kPouch, 1, gain).Ok());
    EXPECT_EQ(visit.server.Messages(kUse).size(), 1u);
}

TEST_F(ShopWindowTest, APaymentThatNeverWentOutIsNotOpen) {
    LogIn();
    const std::string nobody = "http://127.0.0.1:1/";
    PZWebClient::shareWebClient()->AddUrlUseHex(nobody);
    PZWebClient::shareWebClient()->setUrlUseSSL(nobody, true);
    const std::string url = std::exchange(VK_LogicLayer::m_LobbyInfo.szHttpURL, nobody);
    int64_t gain = 0;
    const WebMsgResult result = Logic().SendPackageUsePropReq(ShopHouse::kPouch, 1, gain);
    VK_LogicLayer::m_LobbyInfo.szHttpURL = url;
    EXPECT_FALSE(result.Ok() || result.isOpen) << result.text;
    EXPECT_TRUE(Logic().SendPackageUsePropReq(ShopHouse::kPouch, 1, gain).Ok());
}

TEST_F(ShopWindowTest, AnOlderListOfPropsDoesntTakeAwayWhatWasExchanged) {
    constexpr int kProps = 126, kProp = 10300;
    OpenExchanges();
    const size_t before = visit.server.Messages(kProps).size();
    visit.server.DelayAnswers(2);
    Logic().SendGetUserPropReq(WebMsgWay::Background());
    ASSERT_TRUE(RunUntil([&] { return visit.server.Messages(kProps).size() > before; }));
    visit.server.DelayAnswers(0);
    Answer("BtnChange2");
    Answer("BtnYellow");
    StepSeconds(3);
    EXPECT_EQ(visit.server.Messages(kProps).size(), before + 2);
    EXPECT_EQ(Logic().GetPropInfo(kProp).iPropNum, 5);
}

TEST_F(ShopWindowTest, OverAGameItOffersNoWayIntoTheHiddenLobby) {
    LogIn();
    ActConfInfo digDig{.iActID = kActDigDig, .iOpenFlag = 1};
    digDig.szEndTime.Set("2000000000");
    Logic().m_vcActConfInfo.push_back(digDig);
    for (const bool isInGame : {false, true}) {
        RunningLobby()->setVisible(!isInGame);
        Node* shop = Windows::Open(windows::kShop, {.kind = 1, .host = RunningLobby()});
        Director::getInstance()->getRunningScene()->addChild(shop, 1000);
        StepSeconds(1.5f);
        EXPECT_EQ(Find("BtnDig") == nullptr, isInGame);
        shop->removeFromParent();
    }
}

TEST_F(ShopWindowTest, OverDigDigItLeadsOnlyBackThere) {
    house.SetFlags({kHasRows});
    LogInAsCustomer();
    RunActivity();
    ShopHouse::OpenActivity(kActDigDig);
    auto* shop = make<VK_QvShopLayer>(RunningLobby(), nullptr, 0);
    shop->SetLuaActInfo(kActDigDig, nullptr);
    Director::getInstance()->getRunningScene()->addChild(shop, 1000);
    StepSeconds(1.5f);
    EXPECT_FALSE(shop->find("pBtnActivity"));
    Answer("VipPanel");
    EXPECT_FALSE(Find("pQvVipLayer"));
    Answer("BtnDig");
    EXPECT_FALSE(VK_QvShopLayer::sharedShopLayer());
}

TEST_F(ShopWindowTest, ItsButtonsLeadOutOfTheSlotLobby) {
    using SLOTCOMMON_NS::Slot_MoreGameLayer;
    WriteSlotLobbyArt(shipped);
    house.SetFlags({kHasRows});
    const SLOTCOMMON_NS::TestHouse slot(*this, 80);
    LogInAsCustomer();
    RunActivity();
    ShopHouse::OpenActivity(kActDigDig);
    StandInFor({windows::kPopupActivity});
    ResourceHooks::open = [this](const GameResources& resources) {
        opened.push_back(resources.module);
        return true;
    };
    for (const char* button : {"BtnDig", "pBtnActivity"}) {
        RunningLobby()->CallBackIntoGame({.iEntryKind = -2});
        StepSeconds(1);
        Tap("BtnBuy");
        StepSeconds(1.5f);
        Answer(button);
        EXPECT_FALSE(Slot_MoreGameLayer::sharedMoreGameLayer()) << button;
        LobbyEntry::m_iShopBackFlag = 0;
    }
    EXPECT_THAT(opened, ElementsAre("act_digdig", windows::kPopupActivity));
}

TEST_F(ShopWindowTest, ARefusedExchangeChangesNothing) {
    OpenExchanges();
    visit.server.On(181, [](Bytes) { return WebReply::Refusal(4, "Sold out."); });
    Answer("BtnChange5");
    Answer("BtnYellow");
    EXPECT_EQ(Message(), "Sold out.");
    EXPECT_EQ(TextOf("LabelDiamond"), "40");
}

}  // namespace
