#include "lobby/logic/models/VK_QvLuckGiftModel.h"
#include "lobby/shop/catalogue/ChargeCatalogue.h"
#include "tests/kit/Fingers.h"
#include "tests/lobby/gifts/GiftTest.h"

namespace {

using testing::ElementsAre;

class LuckyGift : public GiftTest {
protected:
    static VK_QvLuckGiftModel& Model() { return *VK_QvLuckGiftModel::getInstance(); }

    void OpenChoices() {
        Press("pBtnYunDaoGift");
        Press("pBtnGotoDZ");
    }
    void Choose(const char* list, std::initializer_list<int> ids) {
        Press(list);
        for (const int id : ids) Tap("pItem" + std::to_string(id));
    }
    void BuyByChance() {
        Press("pBtnBuy");
        Press("pBtnTipLeft");
    }
    void PayAndTakeAll() {
        shop.HandOverReceipt();
        ASSERT_TRUE(RunUntil([&] { return Find("pLuckyTaisSysDrawLayer") || Find("BtnGreen"); }, 30));
        CollectAward();
        Press("pBtnConfirm");
        EXPECT_FALSE(Find("pLuckyTaisGiftLayer") || Find("pLuckyTaisSysDrawLayer"));
    }
};

TEST_F(LuckyGift, BothLevelsAreMadeUpAndBought) {
    OpenChoices();
    Choose("pBtnSelectTalisman", {1, 3, 3});
    Press("pBtnConfirm");
    EXPECT_EQ(Message(), "Please choose a talisman.");
    StepSeconds(3);
    Tap("pItem2");
    Press("pBtnConfirm");
    Choose("pBtnSelectGames", {87, 80, 81, 82});
    EXPECT_EQ(Message(), LobbyText(615));
    StepSeconds(4);
    for (const char* game : {"pItem80", "pItem82"}) Tap(game);
    EXPECT_TRUE(Find("(3/3):"));
    Press("pBtnConfirm");
    EXPECT_FALSE(Find("redPoint_lucky") || Find("redPoint_Game"));

    Press("pBtnBuy");
    EXPECT_EQ(Body(GiftHouse::kMakeUp), Packed(1, 2, FixedText<20>("87,82,81")));
    PayAndTakeAll();
    ExpectGain(5'000'000);
    EXPECT_THAT(Talismans().m_CurLuckFuInfo.iGameID, ElementsAre(87, 82, 81));
    EXPECT_TRUE(Find("pYunDaoIcon"));

    OpenChoices();
    EXPECT_FALSE(Find("pBtnLevel1"));
    Choose("pBtnSelectGames", {81});
    Press("pBtnClose");
    BuyByChance();
    PayAndTakeAll();
    ExpectGain(95'000'000);
    const int* games = Talismans().m_CurLuckFuInfo.iGameID;
    EXPECT_EQ(games[0], 81);
    EXPECT_EQ(std::set<int>({games[0], games[1], games[2], 0}).size(), 4u);
    EXPECT_FALSE(Find("pBtnYunDaoGift"));
}

TEST_F(LuckyGift, WhatCannotBeMadeUpIsNotSold) {
    const std::vector<int> shown = VK_LogicLayer::m_vcShowGamID;
    const struct {
        const char* what;
        std::function<void()> spoil;
    } cases[] = {
        {"no amounts", [] { Model().m_mapGiftConf[1].szMoneyConf = ""; }},
        {"no talismans", [] { Model().m_mapGiftConf[1].szLuckIDConf = ""; }},
        {"two games",
         [] {
             VK_LogicLayer::m_vcShowGamID = {80, 81};
         }},
        {"long ids",
         [] {
             Model().ChosenGames(1) = {1'000'000, 2'000'000, 3'000'000};
         }},
        {"no item", [] { ChargeCatalogue::m_vcYunDaoGiftChargeInfo.clear(); }},
    };
    for (const auto& it : cases) {
        SCOPED_TRACE(it.what);
        VK_LogicLayer::m_vcShowGamID = shown;
        Model().clearDate();
        Logic().SendGetYunDaoGiftConfReq();
        it.spoil();
        OpenChoices();
        BuyByChance();
        EXPECT_NE(Message(), "");
        for (const char* button : {"BtnGreen", "pBtnClose", "pBtnClose"}) Press(button);
        EXPECT_FALSE(Find("pLuckyTaisGiftLayer"));
    }
    EXPECT_EQ(Asked(GiftHouse::kMakeUp), 0u);
}

TEST_F(LuckyGift, WhatIsCreditedInTheOpenWindowIsNotSoldAgain) {
    OpenChoices();
    BuyByChance();
    Find("pLuckyTaisGiftLayer")->removeFromParent();
    StepSeconds(1);
    OpenChoices();
    PayInStore();
    ASSERT_THAT(Model().m_vcBuyLevel, ElementsAre(1));
    Press("pBtnBuy");
    EXPECT_EQ(Message(), g_szBaseText[kLineThanksForBuying]);
    EXPECT_FALSE(Find("pLuckyTaisGiftLayer"));
    EXPECT_EQ(Asked(GiftHouse::kMakeUp), 1u);
    EXPECT_EQ(Orders(), 1u);
}

TEST_F(LuckyGift, ALatePaymentShowsWhatItHasBroughtAndNotAnotherDraw) {
    OpenChoices();
    BuyByChance();
    shop.PlanPages("/receipt", std::deque<WebPage>(10, {"", 503}));
    shop.HandOverReceipt();
    StepSeconds(106);
    Press("BtnGreen");
    shop.PlanPages("/receipt", {});
    visit.server.On(GiftHouse::kMakeUp, [](Bytes) {
        return DingZhiResult{"2|2|80,81,82", "8000000", 30 * GiftHouse::kDay};
    });
    Press("pBtnBuy");
    EXPECT_EQ(Asked(GiftHouse::kMakeUp), 2u);
    ASSERT_TRUE(RunUntil([&] { return Message().empty() && Find("BtnGreen"); }, 30));
    StepSeconds(2);
    EXPECT_TRUE(Find(ComMethod::GetMonyString(5'000'000))) << "the ladder has all digits";
    EXPECT_EQ(Orders(), 1u);
    CollectAward();
    ExpectGain(5'000'000);
}

TEST_F(LuckyGift, ASecondFingerOnTheOtherLevelLeavesTheOrderAsItIs) {
    OpenChoices();
    Model().m_mapSelLuckID = {{1, 2}, {2, 3}};
    Model().ChosenGames(1) = {87, 82, 81};
    PressTogether({Find("pBtnBuy"), Find("pBtnLevel2")});
    StepSeconds(1.5f);
    EXPECT_EQ(Body(GiftHouse::kMakeUp), Packed(1, 2, FixedText<20>("87,82,81")));
    PayAndTakeAll();
    ExpectGain(5'000'000);
    EXPECT_THAT(Model().m_vcBuyLevel, ElementsAre(1));
}

TEST_F(LuckyGift, ARefusalBuysNothing) {
    Refuse(GiftHouse::kMakeUp);
    OpenChoices();
    BuyByChance();
    EXPECT_EQ(Message(), "Not now.");
    EXPECT_EQ(Orders(), 0u);
    EXPECT_TRUE(Model().m_vcBuyLevel.empty());
}

}  // namespace
