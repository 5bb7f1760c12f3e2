#include "lobby/shop/bag/VK_PackageDetails.h"
#include "lobby/shop/mall/VK_QvItemMallLayer.h"
#include "tests/lobby/shop/ShopArt.h"
#include "tests/lobby/shop/ShopTest.h"
#include "tests/slots/TestHouse.h"

namespace {

class BagTest : public ShopTest {
protected:
    void SetUp() override { LogIn(); }

    static VK_ItemInfo& Pouch() { return VK_LogicLayer::m_vcItemInfo.back(); }
    void OpenUseWindow() {
        Answer("pBtnPackages");
        Answer("BtnUse");
    }
    // Of the grid's first row.
    void TapCell(int column) { TapAt({640 - 422 + 70 + 132 * static_cast<float>(column), 360 + 129}); }
};

TEST_F(BagTest, PropsAreUsedForCoins) {
    OpenUseWindow();
    Tap("BtnAdd");
    Tap("BtnAdd");
    EXPECT_TRUE(Find("3K"));
    Answer("BtnUse");
    CollectAward();
    EXPECT_TRUE(Find("You have 4"));
    EXPECT_EQ(User().iMoney, ShopHouse::kStartCoins + 3000);
    ExpectServersBalance();
}

// The server counts it among his coins already.
TEST_F(BagTest, TheBonusThatTheLoginKeepsBackIsNoGainOfAProp) {
    constexpr int kBonus = 300'000;
    house.Change([](ShopHouse::Books& books) { books.coins += kBonus; });
    User().iLoginAward = {1, 0, 0, 0, 0, kBonus};
    OpenUseWindow();
    Answer("BtnUse");
    StepSeconds(1);
    EXPECT_TRUE(Find("1K"));
    CollectAward();
    Answer("BtnClose");
    RunningLobby()->ResumePopups();
    CollectAward();
    ExpectServersBalance();
}

TEST_F(BagTest, TheAmountIsAWholeNumberOfStepsThatThePlayerHas) {
    Pouch().pakage_use_once = 3;
    OpenUseWindow();
    for (const auto& [typed, amount] :
         {std::pair{"7", "6"}, {"2", "3"}, {"9999999999", "6"}, {"-4", "3"}, {"5", "3"}}) {
        Type("EditAmount", typed);
        EXPECT_EQ(TextOf("UseNum"), amount) << typed;
    }
    Tap("BtnAdd");
    Tap("EditAmount");
    EXPECT_EQ(Find<ui::EditBox>("EditAmount")->getText(), "") << "the next digit begins a new number";
    ui::Keyboard::current()->closeKeyboard(true);
    EXPECT_EQ(TextOf("UseNum"), "6") << "nothing was typed";
    Answer("BtnClose");
    Logic().AddPropNum(ShopHouse::kPouch, -5);
    Answer("BtnUse");
    EXPECT_EQ(TextOf("UseNum"), "2");
    Answer("BtnUse");
    EXPECT_TRUE(visit.server.Messages(178).empty());
}

TEST_F(BagTest, ARefusalLeavesTheWindowOpen) {
    visit.server.On(178, [](Bytes) { return WebReply::Refusal(4, "Not now."); });
    OpenUseWindow();
    Answer("BtnUse");
    EXPECT_EQ(Message(), "Not now.");
    Answer("BtnGreen");
    EXPECT_TRUE(Find("pPackageUseLayer"));
}

TEST_F(BagTest, EachCardOfFreeSpinsHasItsCellUntilItExpires) {
    const int now = VK_LogicLayer::GetServerTime();
    const auto give = [](int sub, const char* bet, int end) {
        Logic().SetPropInfo({ShopHouse::kCardProp, 7, 1, end, 80, bet, sub});
    };
    give(12, "9000", now + 5);
    give(13, "8000", now);
    Answer("pBtnPackages");
    EXPECT_TRUE(Find("x9K") && Find("x5K") && !Find("x8K"));
    const auto edge = [this](const char* bet, float side) {
        const Node* strip = Find(bet)->getParent();
        return strip->convertToWorldSpace({WidthOf(strip) * side, 0}).x;
    };
    EXPECT_LE(edge("x9K", 1), edge("x5K", 0)) << "each strip stays in its own cell";
    TapCell(1);
    StepSeconds(5);
    Answer("BtnUse");
    EXPECT_EQ(Message(), "These free spins have expired.");
    Answer("BtnGreen");

    const SLOTCOMMON_NS::TestHouse slot(*this, 80);
    TapCell(2);
    EXPECT_TRUE(Find("Ten free spins in " + VK_LogicLayer::GetGameName(80) + "\nat a bet of 5K"));
    Answer("BtnUse");
    Screenshot("bag-free-spins.png");
    Tap("BtnUse");
    EXPECT_TRUE(Logic().CheckUsePropCardFlag());
    EXPECT_EQ(Logic().m_UsePropCard.iSubID, 11);
    EXPECT_FALSE(Find("BtnUse"));
}

TEST_F(BagTest, AUsedCardOfFreeSpinsDoesntCountForAnother) {
    const int end = VK_LogicLayer::GetServerTime() + 100;
    Logic().SetPropInfo({ShopHouse::kCardProp, 7, 0, end, 80, "5000", 11});
    Logic().SetPropInfo({ShopHouse::kCardProp, 7, 1, end, 80, "9000", 12});
    Answer("pBtnPackages");
    EXPECT_TRUE(Find("x9K") && !Find("x5K"));
    TapCell(1);
    EXPECT_TRUE(Find("You have 1"));
}

TEST_F(BagTest, NoOtherGameUsesACardWhoseOwnCannotBeEntered) {
    const auto useCard = [this] {
        Answer("pBtnPackages");
        TapCell(1);
        Answer("BtnUse");
        Answer("BtnUse");
        EXPECT_FALSE(Find("BtnUse"));
        EXPECT_FALSE(Logic().CheckUsePropCardFlag());
    };
    for (GameInfo& game : VK_LogicLayer::m_vcShowGameInfo) game.iGameState = 0;
    useCard();
    VK_LogicLayer::m_vcShowGameInfo.clear();
    useCard();
}

TEST_F(BagTest, WhatIsNotForThisVersionLeavesItEmpty) {
    Logic().m_vcPropInfo.pop_back();
    Pouch().min_version = VK_LogicLayer::m_LobbyInfo.iVersion + 1;
    Answer("pBtnPackages");
    EXPECT_TRUE(Find("Your bag is empty."));
    EXPECT_FALSE(Find("BtnUse"));
    EXPECT_EQ(VK_PackageDetails::JudgePackageHaveProp(0), 0);
}

class MallTest : public BagTest {
protected:
    void OpenMall(int shelf = 0, int prop = 0) {
        WriteMallArt(shipped);
        auto* mall = make<VK_QvItemMallLayer>();
        mall->initItemMallLayer(1, shelf, 0, prop);
        RunningLobby()->addChild(mall, 100);
        StepSeconds(1);
    }
};

TEST_F(MallTest, AFrameIsPutOnAndTakenOff) {
    for (int id = 102; id <= 108; ++id) {
        ItemTable::m_vcItemInfo.push_back(ItemTable::GetItemInfo(ShopHouse::kFrameProp));
        ItemTable::m_vcItemInfo.back().prop_id = id;
    }
    Logic().AddPropNum(105, 3);
    OpenMall();
    Answer("BtnShelf1");
    Screenshot("mall.png");
    EXPECT_TRUE(Find(LobbyText(302) + ":3") && Find("pSprRoll") && Find("Look at this shelf too."));
    EXPECT_LT(Find("BtnProp105")->convertToWorldSpace({}).x, Find("BtnProp101")->convertToWorldSpace({}).x);
    Answer("Btn_use");
    EXPECT_EQ(User().iUsePropID1, 105);
    Answer("Btn_remove");
    EXPECT_EQ(User().iUsePropID1, 0);

    Answer("BtnProp101");
    Answer("Btn_use");
    EXPECT_EQ(Message(), LobbyText(306));
    Answer("BtnGreen");
    Answer("BtnShelf3");  // an empty one
    Answer("BtnShelf1");
    EXPECT_FALSE(Find("Look at this shelf too.") || Find("pSprRoll"));
}

TEST_F(MallTest, TheFreeGiftComesWhenItsTimeHasRunDown) {
    User().iShowOffValue2[2] = 60;
    OpenMall();
    StepSeconds(0.5f);
    EXPECT_TRUE(Find("00:59") && Find("Btn_buy") && Find("Btn_send"));
    StepSeconds(59);
    EXPECT_TRUE(Find("Btn_lq") && !Find("Btn_buy"));
}

}  // namespace
