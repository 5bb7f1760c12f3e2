#include <filesystem>

#include "app/GameScene.h"
#include "lobby/news/wheel/WheelPrizes.h"
#include "tests/lobby/gifts/GiftArt.h"
#include "tests/lobby/gifts/GiftTest.h"
#include "tests/lobby/gifts/GiftsInGame.h"
#include "tests/lobby/news/NewsTest.h"

namespace {

using SLOTCOMMON_NS::TestHouse;

class Talisman : public GiftTest {
protected:
    static constexpr const char* kDrawWindow = "pLuckyTaisSysDrawLayer";

    void SetUp() override {
        LogIn();
        GiftHouse::AllowDraws();
        house.PlanDraws({"2|2|80,81,87", "3|3|80,82", "1|1|87"});
    }
    void OpenDraw() {
        Press("pBtnUserInfo");
        Press("Image_Btn_Add");
    }
    void TakeFreeOne() {
        OpenDraw();
        Press("pBtnDraw");
        Press("pBtnConfirm");
    }
    void AskForAnother() {
        Press("Image_YD");
        Press("pBtnChangeTalisman");
    }
    static int Present() { return Talismans().m_CurLuckFuInfo.iLuckID; }
    void DrawTwo() {
        TakeFreeOne();
        AskForAnother();
        Press("pBtnDraw");
    }
    // The application ends, and he comes back. The server tells his present talisman, if he has one.
    void Restart(std::string_view present) {
        Talismans().m_NewLuckFuInfo = {};  // as a new process finds it
        GameScene::Current()->QuitLobbyView(0);
        ASSERT_TRUE(RunUntil([&] { return Find("pBtnGuestLogin") != nullptr; }));
        StepSeconds(1);
        ASSERT_TRUE(visit.LogInAsGuest());
        GiftHouse::AllowDraws();
        VK_LuckyTaismanSys::HandleYunDaoInfoStr(present, VK_LogicLayer::GetServerTime() + GiftHouse::kDay,
                                                Talismans().m_CurLuckFuInfo);
    }
};

TEST_F(Talisman, AFreeDrawAndTwoPaidOnesOfWhichTheLastIsWorse) {
    TakeFreeOne();
    EXPECT_FALSE(Find(kDrawWindow));
    EXPECT_TRUE(Find("2x")) << "the profile shows its days";

    AskForAnother();
    EXPECT_TRUE(Find("(2/2x)") && Find("100,000"));
    Press("pBtnDraw");
    EXPECT_FALSE(Find("pBtnClose"));
    Press("pBtnKeep");
    EXPECT_EQ(Present(), 2);
    EXPECT_EQ(Asked(GiftHouse::kReplace), 0u);

    AskForAnother();
    EXPECT_TRUE(Find("(1/2x)") && Find("200,000"));
    Press("pBtnDraw");
    Press("pBtnReplace");
    Press("pBtnTipLeft");
    EXPECT_EQ(Present(), 2);
    Press("pBtnReplace");
    Press("pBtnTipRight");
    EXPECT_EQ(Body(GiftHouse::kReplace), Packed(1));
    EXPECT_FALSE(Find("pBtnReplace"));
    Press("pBtnConfirm");
    EXPECT_EQ(Present(), 1);
    ExpectGain(-300'000);
    EXPECT_TRUE(Find("pYunDaoIcon"));

    AskForAnother();
    EXPECT_EQ(Message(), "No talismans are left today.");
}

TEST_F(Talisman, ANewOneIsTheirsWhoseOldOneEndsBehindTheQuestion) {
    TakeFreeOne();
    AskForAnother();
    Press("pBtnDraw");
    EXPECT_TRUE(Find("pYunDaoIcon"));
    Clock::sleep(2 * GiftHouse::kDay);
    StepSeconds(2);
    EXPECT_EQ(Present(), 0);
    EXPECT_FALSE(Find("pYunDaoIcon"));
    Press("pBtnReplace");
    ASSERT_EQ(Asked(GiftHouse::kReplace), 1u);
    EXPECT_EQ(Body(GiftHouse::kReplace), Packed(3));
}

TEST_F(Talisman, AChoiceThatWasLeftOpenComesAgain) {
    TakeFreeOne();
    AskForAnother();
    Press("pBtnDraw");
    Find(kDrawWindow)->removeFromParent();
    Talismans().m_iLeftDrawNum = 0;
    AskForAnother();
    Press("pBtnReplace");
    Press("pBtnConfirm");
    EXPECT_EQ(Present(), 3);
    AskForAnother();
    EXPECT_EQ(Message(), "No talismans are left today.");
    ExpectGain(-100'000);
}

TEST_F(Talisman, AChoiceOutlivesTheApplication) {
    DrawTwo();
    Restart("2|2|80,81,87");
    Press("pBtnUserInfo");
    AskForAnother();
    EXPECT_TRUE(Find("pPresentTalisman"));
    Press("pBtnKeep");
    Talismans().RecallChoice();
    EXPECT_FALSE(Talismans().HasChoice()) << "he has chosen";
}

TEST_F(Talisman, WhoseOldOneHasEndedCannotLoseTheNewOneByKeepingIt) {
    DrawTwo();
    Restart("");
    OpenDraw();
    EXPECT_FALSE(Find("pPresentTalisman"));
    Press("pBtnKeep");
    Press("Image_Btn_Add");
    Press("pBtnReplace");
    ASSERT_EQ(Asked(GiftHouse::kReplace), 1u);
    EXPECT_EQ(Body(GiftHouse::kReplace), Packed(3));
    Press("pBtnConfirm");
    EXPECT_EQ(Present(), 3);
}

TEST_F(Talisman, OneThatTheServerNoLongerGivesBarsNoDraw) {
    DrawTwo();
    Restart("");
    Refuse(GiftHouse::kReplace);
    OpenDraw();
    for (const char* button : {"pBtnReplace", "BtnGreen", "pBtnKeep", "Image_Btn_Add"}) Press(button);
    EXPECT_TRUE(Find("pBtnDraw"));
}

TEST_F(Talisman, AReplacementWhoseAnswerIsLostIsNoChoiceAfterTheNextLogin) {
    DrawTwo();
    visit.server.LoseAnswer(GiftHouse::kReplace);
    Press("pBtnReplace");
    ASSERT_TRUE(Talismans().HasChoice());
    Talismans().m_CurLuckFuInfo = std::exchange(Talismans().m_NewLuckFuInfo, {});  // as the login tells it
    Talismans().RecallChoice();
    EXPECT_FALSE(Talismans().HasChoice());
}

TEST_F(Talisman, ADrawWhoseAnswerIsLostIsPaidOnce) {
    visit.server.LoseAnswer(GiftHouse::kDraw);
    OpenDraw();
    Press("pBtnDraw");
    Press("BtnGreen");
    EXPECT_TRUE(Find("100,000")) << "the next one isn't free";
    visit.server.LoseAnswer(GiftHouse::kDraw);
    Press("pBtnDraw");
    Press("BtnGreen");
    ExpectGain(-100'000);
    EXPECT_EQ(Asked(GiftHouse::kDraw), 2u);
    EXPECT_TRUE(Find("(1/2x)") && Find("200,000"));
}

TEST_F(Talisman, LateInTheDayItAsksAndARefusalLeavesTheDraw) {
    house.PlanDraws({});
    Logic().m_iLuckTaisResetTime = 600;
    OpenDraw();
    Press("pBtnDraw");
    EXPECT_EQ(Asked(GiftHouse::kDraw), 0u);
    Press("pBtnTipRight");
    EXPECT_EQ(Message(), "No luck today.");
    Press("BtnGreen");
    EXPECT_EQ(Talismans().m_iFreeDrawUsed, 0);
    Press("pBtnClose");
    EXPECT_FALSE(Find(kDrawWindow));
}

TEST_F(Talisman, MidnightBringsNewDrawsToTheOpenWindow) {
    Talismans().m_iFreeDrawUsed = 1;
    Talismans().m_iLeftDrawNum = 1;
    OpenDraw();
    EXPECT_TRUE(Find("(1/2x)"));
    Logic().m_iLuckTaisResetTime = 1;
    StepSeconds(5);
    EXPECT_TRUE(Find("(2/2x)") && !Find("(1/2x)"));
    Press("pBtnDraw");
    EXPECT_EQ(Asked(GiftHouse::kDraw), 1u);
    EXPECT_EQ(Talismans().m_iLeftDrawNum, 2) << "the first one of a day is free";
}

TEST_F(Talisman, ThePriceStaysInItsListAndMustBeThere) {
    Talismans().m_iFreeDrawUsed = 1;
    Talismans().m_iLeftDrawNum = 5;
    Purse::TakeOver(Purse::kCoins, GiftHouse::kDrawPrice - 1);
    OpenDraw();
    EXPECT_TRUE(Find("100,000"));
    Press("pBtnDraw");
    EXPECT_EQ(Message(), g_szBaseText[kLineNeedsCoins]);
    EXPECT_EQ(Asked(GiftHouse::kDraw), 0u);
    Press("BtnGreen");
    Press("pBtnClose");

    Talismans().m_vcDrawCost.clear();
    Press("Image_Btn_Add");
    EXPECT_TRUE(Find("pBtnDraw") && !Find("100,000"));
}

TEST_F(Talisman, ItsPictureIsSharedAndTheButtonAlwaysComesBack) {
    OpenDraw();
    Press("pBtnDraw");
    StepSeconds(1);
    // A folder is in the picture's way.
    writable.Write("yundao_share.png/file", "");
    Press("pBtnShareTalisman");
    EXPECT_EQ(shop.phone->shared, "");
    ASSERT_TRUE(Find("pBtnShareTalisman"));

    std::filesystem::remove_all(writable.Path() + "yundao_share.png");
    if (!Screenshot("talisman-drawn.png")) GTEST_SKIP() << "this machine can't draw";
    Press("pBtnShareTalisman");
    EXPECT_EQ(shop.phone->shared, "13 " + writable.Path() + "yundao_share.png");
    EXPECT_TRUE(Find("pBtnShareTalisman"));
}

TEST_F(Talisman, AGameShowsItsFactsOnly) {
    Talismans().TakeTalisman("2|2|80,81,87", VK_LogicLayer::GetServerTime() + 100);
    TestHouse slot(*this, 80);
    slot.Announce();
    Tap("pBtnGame80");
    ASSERT_TRUE(slot.Open());
    TapActivity(*this, SLOTCOMMON_NS::Slot_BaseGameLogic::kBarTalisman);
    EXPECT_TRUE(Find("pYunDaoLayer") && Find("1x"));
    EXPECT_FALSE(Find("pBtnChangeTalisman") || Find("pBtnIntroduce"));
    int resumed = 0;
    Node::getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create("RESUME_SLOTS_CLICK_STATUS", [&](Event*) { ++resumed; }),
        TestHouse::Screen());
    Press("pBtnClose");
    EXPECT_FALSE(Find("pYunDaoLayer"));
    EXPECT_EQ(resumed, 1);
}

using TalismanOfTheDay = NewsTest;

TEST_F(TalismanOfTheDay, TheSignInWheelShowsItAndGoesOn) {
    constexpr int kSpin = 200;
    WriteGiftArt(shipped);
    desk.SetPlayer({NewsDesk::kSignInBit, NewsDesk::kWheelBit}, 3);
    desk.SetChains({{2, "1"}});
    visit.server.On(kSpin, [](Bytes) {
        return Packed(WheelSignPrize{2, kWheelTalisman, "1"}, FixedText<32>("2|2|80"),
                      NewsDesk::kServerTime + 3600);
    });
    LogIn();
    for (const char* answer : {"pBtnConfirm", "pBtnKeep"}) {
        Tap("BtnSpin");
        ASSERT_TRUE(RunUntil([&] { return Find(answer); }, 12)) << answer;
        Answer(answer);
        EXPECT_FALSE(Find("pLuckyTaisSysDrawLayer"));
    }
    EXPECT_EQ(std::exchange(VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo, {}).iLuckID, 2);
}

}  // namespace
