#include "lobby/gifts/island/VK_QvIslandGiftLayer.h"
#include "tests/lobby/gifts/GiftTest.h"

namespace {

class Islands : public GiftTest {
protected:
    static VK_QvIslandModel& Model() { return *VK_QvIslandModel::getInstance(); }
    ui::ScrollView* Map() const { return Find<ui::ScrollView>("pMap"); }

    // 0 is the last one.
    void TapIsland(int id) {
        Tap((id == 0 ? Map()->child("pLastIsland") : Map()->child(id))->find("pBtnClaim"));
        StepSeconds(1);
    }
    void SailAfter(const char* button) {
        Tap(button);
        StepSeconds(4.5f);
    }
};

TEST_F(Islands, AreClaimedInTurnUpToTheLastAward) {
    Press("pBtnIslandGift");
    Drag(Map(), {-300, 0});
    EXPECT_EQ(Map()->getInnerContainerPosition().x, 0);
    TapIsland(12);
    EXPECT_TRUE(Find("pLockedTips"));
    Press("btnClosePage");

    TapIsland(11);
    EXPECT_EQ(TextOf("pPearlNum"), "10");
    Tap("BtnGreen");
    TapIsland(12);
    EXPECT_EQ(Orders(), 0u) << "the boat is under way";
    StepSeconds(4);
    EXPECT_LT(Find("pBoat")->getPosition().distance({463, 189}), 0.1f);
    EXPECT_EQ(Map()->getInnerContainerPosition().x, -360);

    TapIsland(12);
    PayInStore();
    SailAfter("BtnGreen");
    EXPECT_TRUE(Find("x 2/5"));
    ExpectGain(4'500'000);

    TapIsland(13);
    SailAfter("pBtnConfirm");
    EXPECT_EQ(Talismans().m_CurLuckFuInfo.iLuckID, 4);

    TapIsland(14);
    EXPECT_TRUE(Find(LobbyText(676)) && Find("X1"));
    EXPECT_EQ(Logic().GetPropInfoEx(10, 701).iPropNum, 1);
    SailAfter("BtnGreen");
    EXPECT_LT(Find("pBoat")->getPosition().distance({1493, 139}), 0.1f);

    TapIsland(0);
    EXPECT_EQ(Body(GiftHouse::kClaim), Packed(0, 1));
    SailAfter("BtnGreen");
    StepSeconds(1);
    EXPECT_FALSE(Find("pQvIslandGiftLayer"));
    ExpectGain(13'500'000);
    Press("pBtnIslandGift");
    EXPECT_FALSE(Find("pBtnClaim"));
}

TEST_F(Islands, WithoutPearlsOrTheServerNothingIsClaimed) {
    Press("pBtnIslandGift");
    Model().m_iPearlNum = 19;
    TapIsland(11);
    EXPECT_TRUE(Find("pPearlTips"));
    Press("btnClosePage");

    Model().m_iPearlNum = 20;
    shop.phone->network = 0;
    TapIsland(11);
    Press("BtnGreen");
    EXPECT_EQ(Asked(GiftHouse::kClaim), 0u);
    EXPECT_TRUE(Find("x 0/5"));
    Press("btnClose");
    EXPECT_FALSE(Find("pQvIslandGiftLayer"));
}

TEST_F(Islands, AClaimWhoseAnswerIsLostMovesOnToo) {
    Press("pBtnIslandGift");
    visit.server.LoseAnswer(GiftHouse::kClaim);
    TapIsland(11);
    EXPECT_THAT(Message(), testing::StartsWith(g_szBaseText[kLineNoServer]));
    SailAfter("BtnGreen");
    EXPECT_TRUE(Find("x 1/5"));
    EXPECT_EQ(TextOf("pPearlNum"), "10");
    TapIsland(12);
    EXPECT_EQ(Orders(), 1u);
    EXPECT_EQ(Asked(GiftHouse::kClaim), 1u);
    ExpectGain(500'000);
}

TEST_F(Islands, AreNotSoldOnceTheirActivityIsOver) {
    Model().GoToNextIsland(false);
    Press("pBtnIslandGift");
    Clock::sleep(3 * GiftHouse::kDay);
    TapIsland(12);
    EXPECT_EQ(Message(), g_szBaseText[kLineNotOnSale]);
    EXPECT_EQ(Orders(), 0u);
}

TEST_F(Islands, APurchaseMovesOnOnceEvenWithoutTheWindow) {
    Model().GoToNextIsland(false);
    Press("pBtnIslandGift");
    TapIsland(12);
    Find("pQvIslandGiftLayer")->removeFromParent();
    PayInStore();
    Press("pBtnIslandGift");
    EXPECT_TRUE(Find("x 2/5"));
    EXPECT_EQ(Map()->getInnerContainerPosition().x, -583);
}

TEST_F(Islands, WhatIsPaidLateGetsThanksOnAMapThatStillSellsIt) {
    Model().GoToNextIsland(false);
    Press("pBtnIslandGift");
    TapIsland(12);
    Find("pQvIslandGiftLayer")->removeFromParent();
    Press("pBtnIslandGift");
    PayInStore();
    TapIsland(12);
    EXPECT_EQ(Message(), g_szBaseText[kLineThanksForBuying]);
    Press("BtnGreen");
    EXPECT_FALSE(Find("pQvIslandGiftLayer"));
    EXPECT_EQ(Orders(), 1u);
}

TEST_F(Islands, ACancelledPurchaseLeavesTheIslandOpen) {
    VK_LogicLayer::m_LobbyInfo.iAgentID = ShopHouse::kAgentWithChannels;
    Model().GoToNextIsland(false);
    Press("pBtnIslandGift");
    TapIsland(12);
    Press("BtnChannel4");
    shop.phone->CallbackWebReturnParam("codapayClose");
    StepSeconds(10);
    Press("BtnGreen");
    EXPECT_EQ(Model().m_iCurIndex, 1);
    Press("btnClose");
    EXPECT_FALSE(Find("pQvIslandGiftLayer"));
    ExpectGain(0);
}

TEST_F(Islands, AnEmptyChainHasOnlyItsLastAward) {
    Model().m_vcIslandInfo.clear();
    Press("pBtnIslandGift");
    TapIsland(0);
    EXPECT_EQ(Model().m_iComplete, 1);
}

}  // namespace
