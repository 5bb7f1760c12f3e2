#include "lobby/logic/models/VKFeatureCardGiftModel.h"
#include "tests/lobby/gifts/GiftTest.h"
#include "tests/lobby/gifts/GiftsInGame.h"

namespace {

using SLOTCOMMON_NS::TestHouse;

class FeatureCards : public GiftTest {
protected:
    static constexpr const char *kIcon = "pBtnSlotsChallenge", *kWindow = "VK_FeatureGiftPackages";

    void OpenFirstTime() {
        Press(kIcon);
        Press("pBtnCloseRule");
    }
    void EnterGame() {
        slot.money = shop.Now().coins;
        Tap("pBtnGame80");
        ASSERT_TRUE(slot.Open());
        StepSeconds(1);
    }

    TestHouse slot{*this, 80};
};

TEST_F(FeatureCards, APackageIsBoughtAndItsCardUsedAtOnce) {
    slot.Announce();
    OpenFirstTime();
    for (const char* text : {"99,999,999", "100M", "Rp 20,000", "Sold out", "x3", "50%"})
        EXPECT_TRUE(Find(text)) << text;
    EXPECT_FALSE(Find("0%"));
    Press("pBtnBuy3");
    EXPECT_EQ(Orders(), 0u);

    Press("pBtnBuy1");
    EXPECT_THAT(visit.server.Requests("/order").back().query, testing::HasSubstr("10043"));
    PayInStore();
    ExpectGain(1'000'000);
    EXPECT_EQ(VKFeatureCardGiftModel::GetLeftBuyTime(), 2);
    Press("Use");
    EXPECT_FALSE(Find(kWindow));
    EXPECT_TRUE(slot.Open());
}

TEST_F(FeatureCards, CardsForAClosedGameArentSoldThoughTheirIconIsThere) {
    int& state = std::ranges::find(VK_LogicLayer::m_vcShowGameInfo, 80, &GameInfo::iGameID)->iGameState;
    for (const int isLoaded : {1, 0}) {
        SCOPED_TRACE(isLoaded);
        state = 1;
        VKFeatureCardGiftModel::getInstance()->m_iLoaded = isLoaded;
        RunningLobby()->OnRefreshActivityIcon();
        ASSERT_TRUE(Find(kIcon));
        state = 0;
        Press(kIcon);
        EXPECT_FALSE(Find(kWindow) || Find(kIcon));
    }
}

TEST_F(FeatureCards, InAGameTheCoinsCountOnce) {
    slot.Announce();
    EnterGame();
    TapActivity(*this, SLOTCOMMON_NS::Slot_BaseGameLogic::kBarFeatureCard);
    Press("pBtnCloseRule");
    Press("pBtnBuy2");
    PayInStore();
    EXPECT_FALSE(Find("Use"));
    CollectAward();
    EXPECT_TRUE(Find("1 left"));
    Press("pBtnClose");
    EXPECT_EQ(User().iMoney, 3'234'567);
    EXPECT_EQ(TextOf("money"), "3,234,567");
}

TEST_F(FeatureCards, OnlyAPaidPurchaseCountsAndDoesSoWithoutTheWindow) {
    OpenFirstTime();
    shop.PlanPages("/order", {{"3#Not now."}});
    Press("pBtnBuy2");
    Press("BtnGreen");
    EXPECT_EQ(VKFeatureCardGiftModel::GetLeftBuyTime(), 3);

    Press("pBtnBuy2");
    Find(kWindow)->removeFromParent();
    PayInStore();
    ExpectGain(2'000'000);
    Press(kIcon);
    EXPECT_FALSE(Find("pBtnCloseRule"));
    EXPECT_EQ(VKFeatureCardGiftModel::GetLeftBuyTime(), 2);
}

TEST_F(FeatureCards, CardsReachBagAndGameThoughTheWindowHasGone) {
    constexpr int kProps = 126;
    slot.Announce();
    EnterGame();
    TapActivity(*this, SLOTCOMMON_NS::Slot_BaseGameLogic::kBarFeatureCard);
    Press("pBtnCloseRule");
    Press("pBtnBuy2");
    Find(kWindow)->removeFromParent();
    const size_t asked = Asked(kProps);
    PayInStore();
    EXPECT_EQ(Asked(kProps), asked + 1);
    EXPECT_EQ(slot.room.Messages(SLOTCOMMON_NS::kSlotRefreshFeatureCardReq).size(), 1u);
}

TEST_F(FeatureCards, TheLastPackageIsNotSoldAgainIfItIsCreditedInTheOpenWindow) {
    OpenFirstTime();
    FeatureCardGiftInfo& package = VKFeatureCardGiftModel::getInstance()->m_vcGiftInfo[0];
    package.iBuyLimit = package.iBuyNum + 1;
    Press("pBtnBuy1");
    Find(kWindow)->removeFromParent();
    Press(kIcon);
    PayInStore();
    Press("pBtnBuy1");
    EXPECT_EQ(Orders(), 1u);
    EXPECT_EQ(Message(), g_szBaseText[kLineThanksForBuying]);
    Press("BtnGreen");
    EXPECT_FALSE(Find<ui::Button>("pBtnBuy1")->isEnabled());
}

TEST_F(FeatureCards, AnAwardTakesAwayTheListForTheNextPackage) {
    VK_LogicLayer::m_LobbyInfo.iAgentID = ShopHouse::kAgentWithChannels;
    OpenFirstTime();
    Press("pBtnBuy1");
    Press("BtnChannel4");
    shop.phone->CallbackWebReturnParam("codapayComplete");
    StepSeconds(102);
    Press("BtnGreen");
    Press("pBtnBuy2");
    EXPECT_TRUE(Find("pQvChooseCZLayer"));
    shop.Credit("order1");
    visit.application.enterBackground();
    visit.application.enterForeground();
    StepSeconds(2);
    EXPECT_FALSE(Find("pQvChooseCZLayer"));
    Press("BtnGreen");
    EXPECT_EQ(Orders(), 1u);
    ExpectGain(1'000'000);
}

TEST_F(FeatureCards, TheAwardOutlivesTheActivitysEnd) {
    OpenFirstTime();
    Press("pBtnBuy1");
    PayInStore();
    Clock::sleep(3000.0 * GiftHouse::kDay);
    StepSeconds(2);
    EXPECT_FALSE(Find(kWindow) || Find(kIcon));
    Press("BtnGreen");
    ExpectGain(1'000'000);
}

TEST_F(FeatureCards, WhenTheActivityEndsInAGameItsIconGoesToo) {
    slot.Announce();
    EnterGame();
    TapActivity(*this, SLOTCOMMON_NS::Slot_BaseGameLogic::kBarFeatureCard);
    Press("pBtnCloseRule");
    Clock::sleep(3000.0 * GiftHouse::kDay);
    StepSeconds(2);
    EXPECT_FALSE(Find(kWindow));
    EXPECT_FALSE(Find("Activity" + std::to_string(SLOTCOMMON_NS::Slot_BaseGameLogic::kBarFeatureCard)));
}

TEST_F(FeatureCards, ItShowsThePackagesThatThereAreIfAllAreSold) {
    OpenFirstTime();
    Press("pBtnClose");
    std::vector<FeatureCardGiftInfo>& packages = VKFeatureCardGiftModel::getInstance()->m_vcGiftInfo;
    packages.resize(1);
    Press(kIcon);
    EXPECT_TRUE(Find("pBtnBuy1") && !Find("pBtnBuy2"));
    Press("pBtnClose");
    packages[0].szChargeID = "unknown";
    Press(kIcon);
    EXPECT_FALSE(Find(kWindow));
}

}  // namespace
