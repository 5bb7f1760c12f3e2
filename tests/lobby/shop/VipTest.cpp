#include "lobby/main/FeatureWindows.h"
#include "lobby/shop/vip/VK_QvVipLayer.h"
#include "tests/lobby/shop/ShopTest.h"

namespace {

class VipTest : public ShopTest {
protected:
    // The card in the middle of the window.
    int Page() const {
        for (int level = 1; level <= 5; ++level) {
            const Node* card = Find("pQvVipLayer")->find(FormatText("BtnReceive%d", level))->getParent();
            if (std::abs(card->convertToWorldSpaceAR({}).x - 640) < 5) return level;
        }
        return 0;
    }
    void Swipe(const Vec2& from, float way) {
        Drag(from, from + Vec2{way, 0});
        StepSeconds(0.5f);
    }
};

TEST_F(VipTest, NewLevelsAreCelebratedOnce) {
    LogIn();
    User().iTotalInfullNum = 60'000;
    Answer("pBtnVip");
    EXPECT_TRUE(RunUntil([&] { return Find("VIP Silver") && Find("You are now "); }));
    EXPECT_TRUE(RunUntil([&] { return Find("60,000/500,000") != nullptr; }));
    Answer("Button_Close");

    User().iTotalInfullNum = 70'000;
    Answer("pBtnVip");
    EXPECT_TRUE(Find("70,000/500,000"));
    EXPECT_FALSE(Find("You are now "));
}

TEST_F(VipTest, OpenedInTheShopItLeadsBackThere) {
    LogInAsCustomer();
    OpenShop();
    Answer("VipPanel");
    StepSeconds(1);
    EXPECT_TRUE(Find("pQvVipLayer") && !Find("BtnBack"));
    Answer("Button_Close");
    EXPECT_TRUE(Find("BtnBack") && !Find("pQvVipLayer"));
}

TEST_F(VipTest, AnAwardIsClaimedAndTheNextNeedsItsLevel) {
    LogInAsCustomer(10'000);
    Answer("pBtnVip");
    StepSeconds(6);
    Answer("BtnReceive1");
    CollectAward();
    ExpectServersBalance();
    EXPECT_EQ(Page(), 2);
    EXPECT_FALSE(Find("BtnReceive1"));

    Answer("BtnReceive2");
    EXPECT_EQ(Message(), "This award is for VIP Silver.");
    Answer("BtnYellow");
    EXPECT_TRUE(Find("BtnBack") && !Find("pQvVipLayer"));
    EXPECT_EQ(house.Now().vipAwards, 1);
}

// A second finger lies on the cross when the award comes.
TEST_F(VipTest, AnAwardIsShownThoughTheWindowGoesWithIt) {
    LogInAsCustomer(10'000);
    Answer("pBtnVip");
    StepSeconds(6);
    Window& window = *Director::getInstance()->getWindow();
    const Node* cross = Find("Button_Close");
    const Size size = cross->getContentSize();
    const Vec2 place = window.pointToPixel(cross->convertToWorldSpace({size.width / 2, size.height / 2}));
    window.touchesBegin({1}, {place});
    Tap("BtnReceive1");
    ASSERT_TRUE(RunUntil([&] { return !visit.server.Messages(67).empty(); }));
    window.touchesEnd({1}, {place});
    StepSeconds(5);
    EXPECT_FALSE(Find("pQvVipLayer"));
    ExpectServersBalance();
}

TEST_F(VipTest, ItOpensAtTheFirstUnclaimedAwardAndTurnsPages) {
    LogIn();
    User().iVipAwardBits = 0b00111;
    Answer("pBtnVip");
    EXPECT_EQ(Page(), 4);
    Swipe({800, 300}, -20);
    Swipe({800, 620}, -100);
    EXPECT_EQ(Page(), 4);
    Swipe({800, 300}, -100);
    EXPECT_EQ(Page(), 5);
    EXPECT_FALSE(Find("BtnPageDown"));
    Tap("BtnPageUp");
    Answer("BtnPageUp");  // while it moves
    EXPECT_EQ(Page(), 4);
}

TEST_F(VipTest, ChargesAreShownInThePlayersCurrency) {
    LogIn();
    User().iUserCountryType = 1;
    VK_LogicLayer::m_LobbyInfo.iPkVipInfullNumConf = 15000;
    EXPECT_EQ(VK_QvVipLayer::GetVipChargeNum(-12345), -18517);
    VK_LogicLayer::m_LobbyInfo.llVipInfullNum[4] = 100'000'000;
    EXPECT_EQ(VipLevels::PercentToNext(4, 50'000'000), 50);
    EXPECT_EQ(VipLevels::ProgressText(0, 100, kGrouped), "150/15,000");
    EXPECT_EQ(VK_QvVipLayer::GetVipName(5), "");
}

TEST_F(VipTest, TheContactPageCanBeClosedAfterItsDelay) {
    LogIn();
    VK_LogicLayer::m_LobbyInfo.iVipConnectsValue = 3;
    VK_LogicLayer::m_LobbyInfo.strVipTelegram = "https://chat.example/vip";
    Open(windows::kVipContact);
    Screenshot("vip-contact.png");
    EXPECT_FALSE(Find("BtnClose"));
    Answer("BtnTelegram");
    EXPECT_EQ(house.phone->browser, "https://chat.example/vip");
    StepSeconds(1.2f);
    Answer("BtnClose");
    EXPECT_FALSE(Find("BtnTelegram"));
}

}  // namespace
