#include "engine/script/ScriptHost.h"
#include "lobby/events/relief/GameJiuJiShareLayer.h"
#include "tests/lobby/events/EventTest.h"

namespace {

using testing::ElementsAre;

class Relief : public EventTest {
protected:
    static constexpr int kBoth = EventHouse::kReliefCoins + EventHouse::kAdCoins;

    void SetUp() override {}
    void AskInLobby(int reliefs = 2) {
        house.BookPoor(reliefs);
        LogIn();
        Press("pBtnAlms", 1.5f);
    }
    // He watches without coins, wants a seat, is sent to the shop and buys nothing.
    void AskAtTable(int reliefs = 2) {
        house.MakePoor(reliefs);
        Press("sitDown3");
        ASSERT_EQ(Message(), g_szBaseText[kLineNeedsCoins]);
        Press("BtnGreen");
        Press("BtnBack", 1.5f);
    }
    // Who can't pay his spin there is sent to the shop, and buys nothing.
    void AskInSlot(SLOTCOMMON_NS::TestHouse& game) {
        LogIn();
        Purse::TakeOver(Purse::kCoins, 20);
        ASSERT_TRUE(house.EnterSlot(game));
        house.MakePoor(2);
        game.TapSpin();
        ASSERT_TRUE(Await("BtnConfirm"));
        StepSeconds(1);
        Press("BtnConfirm");
        Press("BtnBack");
        ASSERT_TRUE(Await("BtnAd"));
        StepSeconds(1);
    }
    void FinishShare() {
        EXPECT_THAT(shop.phone->shared, testing::StartsWith("7 https://share.test/"));
        Platform().SendShareLogByPlatformType(1, 1, {});
        CollectAward();
    }
    // The first request for its award gets no answer; the server may have paid it.
    void WatchWithoutAnswer(bool wasPaid) {
        AskInLobby();
        const auto requests = std::make_shared<std::atomic<int>>(0);
        visit.server.On(EventHouse::kOtherAward, [this, wasPaid, requests](Bytes) -> WebReply {
            const bool isFirst = ++*requests == 1;
            if (isFirst != wasPaid) return WebReply::Refusal(226, "You have it already.");
            shop.Change([](ShopHouse::Books& books) { books.coins += EventHouse::kAdCoins; });
            return Packed(1, 1, EventHouse::kAdCoins);
        });
        visit.server.LoseAnswer(EventHouse::kOtherAward);
        Press("BtnAd");
        for (const int code : {101, 102, 103}) house.TellAd(100, code);
        StepSeconds(1);
        ASSERT_EQ(Message(), g_szBaseText[kLineNoServer]);
        Press("BtnGreen");
        EXPECT_EQ(Message(), "");
        CollectAward();
        EXPECT_EQ(User().iMoney, kBoth);
    }
    void WatchAd() {
        Press("BtnAd");
        for (const int code : {101, 102, 103, 103}) house.TellAd(100, code);
        CollectAward();
    }
};

TEST_F(Relief, InTheLobbyAWatchedAdvertisementPaysOnce) {
    AskInLobby();
    Screenshot("relief.png");
    EXPECT_EQ(User().iMoney, EventHouse::kReliefCoins);
    WatchAd();
    EXPECT_FALSE(Find("BtnAd") || Find("pBtnAlms"));
    EXPECT_EQ(Asked(EventHouse::kOtherAward), 1u);
    EXPECT_EQ(User().iMoney, kBoth);
    EXPECT_THAT(Logged(kUseReliefAd), ElementsAre(0, 7, 2, 3));
}

TEST_F(Relief, TheLobbyShowsWhatIsPaidThoughTheAnswerGetsLost) {
    house.BookPoor(2);
    LogIn();
    visit.server.LoseAnswer(EventHouse::kRelief);
    Press("pBtnAlms", 1.5f);
    Press("BtnGreen", 3);
    EXPECT_EQ(Asked(EventHouse::kRelief), 1u);
    EXPECT_EQ(User().iMoney, EventHouse::kReliefCoins);
    EXPECT_TRUE(Find("20K"));
}

TEST_F(Relief, AClosedFailedOrSilentOnePaysNothing) {
    AskInLobby();
    Press("BtnAd");
    house.TellAd(0, -2);
    house.TellAd(2, 0);
    EXPECT_EQ(shop.phone->ads, "show load show ");
    house.TellAd(100, 101);
    house.TellAd(100, 103);
    EXPECT_EQ(Message(), "");

    for (const auto& [type, code] : {std::pair{0, 0}, {0, 3}, {200, 9}, {100, 7}}) {
        Press("BtnAd");
        house.TellAd(type, code);
        EXPECT_EQ(Message(), FormatText("%s code[%d]", g_szBaseText[132], code));
        StepSeconds(0.5f);
        Press("BtnGreen");
    }
    Press("BtnAd", 29);
    EXPECT_EQ(Message(), g_szBaseText[kLineWait]);
    StepSeconds(2);
    EXPECT_EQ(Message(), g_szBaseText[131]);
    Press("BtnGreen");
    Press("BtnClose");
    for (const int code : {102, 103}) house.TellAd(100, code);
    EXPECT_FALSE(Find("BtnAd"));
    EXPECT_EQ(Asked(EventHouse::kOtherAward), 0u);
    EXPECT_EQ(User().iMoney, EventHouse::kReliefCoins);
    EXPECT_THAT(Logged(kUseReliefAd), ElementsAre(0, 7, 2, 7, 5, 7, 4, 7, 1, 7, 1, 7, 5));
}

TEST_F(Relief, ADeviceThatFallsSilentHalfWayLetsThePlayerGoOn) {
    AskInLobby();
    Press("BtnAd");
    house.TellAd(1, 0);
    StepSeconds(31);
    EXPECT_EQ(Message(), g_szBaseText[131]);
    Press("BtnGreen");

    Press("BtnAd");
    house.TellAd(100, 101);
    StepSeconds(31);
    EXPECT_EQ(Message(), "");
    for (const int code : {102, 103}) house.TellAd(100, code);
    CollectAward();
    EXPECT_EQ(User().iMoney, kBoth) << "it was only a long one";
}

TEST_F(Relief, AnotherMessageLeavesTheAwardOfWhoHasLostTheNetwork) {
    AskInLobby();
    Press("BtnAd");
    shop.phone->network = 0;
    for (const int code : {101, 102, 103}) house.TellAd(100, code);
    StepSeconds(1);
    ASSERT_EQ(Message(), g_szBaseText[kLineNoServer]);
    GameSceneBase::ShowMsgBox(0, "The store's answer", kMsgTell, RunningLobby());
    shop.phone->network = 2;
    Press("BtnGreen", 1.5f);
    ASSERT_EQ(Message(), g_szBaseText[kLineNoServer]);
    Press("BtnGreen");
    CollectAward();
    EXPECT_EQ(User().iMoney, kBoth);
}

TEST_F(Relief, AnAdvertisementIsPaidThoughTheServerDoesntAnswer) { WatchWithoutAnswer(false); }
TEST_F(Relief, AnAdvertisementIsPaidOnceThoughTheAnswerIsLost) { WatchWithoutAnswer(true); }

TEST_F(Relief, OfflineTheLobbySaysSoAndStaysUsable) {
    house.BookPoor(2);
    LogIn();
    shop.phone->network = 0;
    Tap("pBtnAlms");
    StepSeconds(1);
    EXPECT_NE(Message(), "");
    Press("BtnGreen");
    EXPECT_FALSE(Find("MsgBoxBg") || Find("BtnAd"));
    shop.phone->network = 2;
    Press("pBtnAlms", 1.5f);
    shop.phone->network = 0;
    Press("BtnAd");
    for (const int code : {101, 102, 103}) house.TellAd(100, code);
    StepSeconds(1);
    Press("BtnGreen");
    EXPECT_EQ(Message(), g_szBaseText[kLineNoServer]) << "there is still no network";
    shop.phone->network = 2;
    Press("BtnGreen");
    CollectAward();
    EXPECT_EQ(User().iMoney, kBoth);
}

TEST_F(Relief, WithoutAnyLeftAShareIsOffered) {
    AskInLobby(0);
    Screenshot("relief-share.png");
    Press("Button_Close");
    EXPECT_EQ(shop.phone->shared, "");
    VK_LogicLayer::m_LobbyInfo.strShareUrl = "https://share.test/page";
    Press("pBtnAlms");
    Press("BtnShare");
    EXPECT_FALSE(Find("BtnShare"));
    FinishShare();
    EXPECT_EQ(User().iMoney, EventHouse::kReliefCoins);

    shop.phone->shared.clear();
    auto* offer = make<GameJiuJiShareLayer>();
    offer->initAnidAwardMoney(1, 5'000'000'000, RunningLobby());
    offer->setPosition(GameSceneBase::m_ptSceneMid);
    RunningLobby()->addChild(offer, 100);
    StepSeconds(1);
    EXPECT_TRUE(Find("5B"));
    Press("BtnShare");
    EXPECT_THAT(shop.phone->shared, testing::StartsWith("7 https://share.test/"));
}

TEST_F(Relief, AtATableHeIsConnectedAgainAfterwards) {
    enum Way { kWatches, kDeclines, kShares };
    LogIn();
    GoToTable();
    for (const Way way : {kWatches, kDeclines, kShares}) {
        const size_t logins = table.room.Messages(kGameAuthenReq).size();
        AskAtTable(way == kShares ? 0 : 2);
        way == kWatches ? WatchAd() : Press(way == kDeclines ? "BtnClose" : "BtnShare");
        if (way == kShares) FinishShare();
        EXPECT_EQ(User().iMoney, way == kWatches ? kBoth : EventHouse::kReliefCoins) << way;
        ASSERT_EQ(table.room.Messages(kGameAuthenReq).size(), logins + 1) << way;
        ASSERT_TRUE(table.Welcome());
    }
}

TEST_F(Relief, TheTestOfTheNetworkLeavesTheOfferAtATable) {
    LogIn();
    VK_LogicLayer::m_LobbyInfo.iNetTestTime = 2;
    VK_LogicLayer::m_LobbyInfo.iNetTestCount = 2;
    GoToTable();
    AskAtTable();
    StepSeconds(6);
    EXPECT_TRUE(Find("BtnAd"));
    WatchAd();
    EXPECT_EQ(User().iMoney, kBoth);
}

TEST_F(Relief, AtATableALostAnswerIsAskedForAgain) {
    LogIn();
    GoToTable();
    AskAtTable();
    visit.server.LoseAnswer(EventHouse::kOtherAward);
    Press("BtnAd");
    for (const int code : {101, 102, 103}) house.TellAd(100, code);
    StepSeconds(1);
    ASSERT_EQ(Message(), g_szBaseText[kLineNoServer]);
    const size_t logins = table.room.Messages(kGameAuthenReq).size();
    Refuse(EventHouse::kOtherAward, 226);
    Press("BtnGreen");
    EXPECT_EQ(Message(), "");
    EXPECT_EQ(table.room.Messages(kGameAuthenReq).size(), logins + 1) << "which tells the coins";
}

TEST_F(Relief, OfflineHeLeavesTheTable) {
    LogIn();
    GoToTable();
    AskAtTable();
    Press("BtnAd");
    shop.phone->network = 0;
    for (const int code : {101, 102, 103}) house.TellAd(100, code);
    StepSeconds(1);
    const size_t logins = table.room.Messages(kGameAuthenReq).size();
    View()->CallBackGameEnterBackGround();  // to look for a network
    View()->CallBackGameEnterForeGround();
    StepSeconds(1);
    EXPECT_EQ(table.room.Messages(kGameAuthenReq).size(), logins) << "a login would close the box";
    Press("BtnClose");
    EXPECT_FALSE(View() && View()->isRunning());
    EXPECT_EQ(User().iMoney, EventHouse::kReliefCoins);
}

TEST_F(Relief, InASlotGameItFollowsTheShop) {
    AskInSlot(slot);
    WatchAd();
    EXPECT_EQ(TextOf("money"), "50,020");
}

TEST_F(Relief, InAnUprightSlotGameItCanBeClosed) {
    SLOTCOMMON_NS::TestHouse upright(*this, EventHouse::kUprightSlotGame);
    AskInSlot(upright);
    Screenshot("relief-upright.png");
    const Vec2 cross = Find("BtnClose")->convertToWorldSpace({});
    const Size screen = Director::getInstance()->getWinSize();
    ASSERT_LT(screen.width, screen.height);
    EXPECT_TRUE(Rect({}, screen).containsPoint(cross)) << cross.x << " " << cross.y;
    Press("BtnClose");
    EXPECT_FALSE(Find("BtnAd"));
}

TEST_F(Relief, AScriptHearsOfEachWatchedAdvertisementOnce) {
    LogIn();
    ScriptHost& scripts = *ScriptHost::getInstance();
    scripts.executeString(
        "paid = 0 function pay(kind) paid = paid + kind end function count() return paid end");
    ASSERT_TRUE(scripts.pushGlobalFunction("pay"));
    RunningLobby()->RegisterLuaHandler(VK_QvLobbyLayer::kAdHandler, scripts.makeHandler(-1));
    Node *older = Node::create(), *newer = Node::create();
    for (Node* game : {older, newer}) {
        RunningLobby()->addChild(game, 1000);
        RunningLobby()->LookAdFromLuaGame(game);
    }
    EXPECT_EQ(Message(), ActivityText(60));
    older->removeFromParent();
    // Some devices tell first that it was closed.
    for (const auto& [code, paid] : {std::pair(103, 0), {102, 1}, {103, 1}}) {
        house.TellAd(100, code);
        EXPECT_EQ(scripts.executeGlobalFunction("count"), paid);
    }
    EXPECT_THAT(Logged(kUseScriptAd), ElementsAre(16, 16, 12));
}

}  // namespace
