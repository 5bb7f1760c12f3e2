#include "common/award/PrizeToCome.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/news/wheel/VK_QvLobbyWheelSignInLayer.h"
#include "tests/lobby/news/NewsTest.h"

namespace {

class SignInWheelTest : public NewsTest {
protected:
    static constexpr int64_t kCoins = 1'234'567;

    // The list of bulletins comes behind the wheel.
    void ArriveOnDay(int day) {
        desk.SetPlayer({NewsDesk::kSignInBit, NewsDesk::kWheelBit}, day);
        desk.PutBulletinList("pop_id = 1");
        desk.SetChains({{2, "1"}, {1, "3"}});
        LogIn();
        ASSERT_TRUE(Find("Wheel"));
    }
    bool AwardComes() {
        const bool comes = RunUntil([&] { return Find(WheelSign_AniAwardMoney::kName); }, 12);
        StepSeconds(1);
        return comes;
    }
    int WheelAngle() { return static_cast<int>(std::lround(Find("Wheel")->getRotation())) % 360; }
    bool ChainGoesOn() { return CloseAll() == Names{"bullList"}; }
};

TEST_F(SignInWheelTest, EachSpinStopsOnItsPrizeAndPaysOnce) {
    ArriveOnDay(9);
    EXPECT_TRUE(Find("DayNode_6")->getChildByName("Complete"));
    EXPECT_FALSE(Find("DayNode_7")->getChildByName("Complete"));
    EXPECT_EQ(TextOf("pBtnContent"), "2");
    desk.LetWin({4, kWheelCoins, "1500000"});
    Tap("BtnSpin");
    Tap("BtnSpin");
    EXPECT_FALSE(Find("BtnClose"));
    StepSeconds(5);
    EXPECT_FALSE(Find(WheelSign_AniAwardMoney::kName));
    EXPECT_TRUE(PrizeToCome::Any()) << "the server has paid it";
    ASSERT_TRUE(AwardComes());
    EXPECT_EQ(WheelAngle(), 225);
    EXPECT_EQ(User().iMoney, kCoins);
    Answer("BtnGreen");
    EXPECT_FALSE(PrizeToCome::Any());
    EXPECT_EQ(TextOf("pBtnContent"), "1");

    desk.LetWin({99, kWheelTickets, "5"});  // which isn't on the wheel
    Tap("BtnSpin");
    ASSERT_TRUE(AwardComes());
    EXPECT_EQ(WheelAngle(), 225);
    Tap("BtnGreen");
    EXPECT_TRUE(ChainGoesOn());
    EXPECT_EQ(User().iMoney, kCoins + 1'500'000);
    EXPECT_EQ(User().iLottery, 125);
    EXPECT_EQ(visit.server.Messages(200).size(), 2u);

    Run(kActionSignIn);
    EXPECT_TRUE(Find("Again in 2 hours"));
    Screenshot("news_wheel_waiting.png");
    Answer("BtnSpin");
    EXPECT_TRUE(Find("BtnClose"));
}

// A spin overtakes what the login has asked for.
TEST_F(SignInWheelTest, ActivityCoinsCountOnceThoughTheServerTellsThemDuringTheSpin) {
    ArriveOnDay(1);
    Purse::TakeOver(Purse::kActivityCoins, 10);
    desk.LetWin({5, kWheelActivityCoins, "50"});
    visit.server.On(125, [](Bytes) { return Packed(int32_t{60}); });
    Tap("BtnSpin");
    StepSeconds(1);
    Logic().SendGetActCoinReq(WebMsgWay::Background());
    ASSERT_TRUE(AwardComes());
    Answer("BtnGreen");
    EXPECT_EQ(User().iActiCoin, 60);
}

TEST_F(SignInWheelTest, PrizesThatCannotBeShownCountAsTakenAndOthersCanBeUsed) {
    Windows::Add(windows::kTalismans, [](const WindowRequest&) { return nullptr; });
    ArriveOnDay(6);
    const auto spin = [&](const WheelSignPrize& prize) {
        desk.LetWin(prize);
        Tap("BtnSpin");
        StepSeconds(10);
    };
    spin({1, kWheelCoins, "-5"});
    spin({2, kWheelTalisman, "1"});
    EXPECT_TRUE(Find("BtnClose"));
    EXPECT_EQ(User().iMoney, kCoins);

    IGameBaseCallBack* host = nullptr;
    Windows::Add(windows::kTalismans, [&](const WindowRequest& request) {
        host = request.kind == 1 ? dynamic_cast<IGameBaseCallBack*>(request.host) : nullptr;
        return Node::create();
    });
    spin({2, kWheelTalisman, "1"});
    ASSERT_TRUE(host && !Find("BtnClose"));
    host->CallBackYunDaoCommon(0, 0);

    spin({3, kWheelDiamonds, "20"});
    Answer("BtnYellow");
    EXPECT_FALSE(Find("Wheel"));
    EXPECT_EQ(User().iDiamondNum, 20);
}

TEST_F(SignInWheelTest, TheLastSpinHandsOverToThePaidWheel) {
    constexpr int kPaidWheelBit = 56;
    StandInFor({windows::kPaidTurntable});
    ArriveOnDay(1);
    VK_LogicLayer::SetUserInfoFlagOneBit(kPaidWheelBit, true);
    visit.server.On(163, [](Bytes) { return std::string(12, '\0'); });
    visit.server.On(160, [](Bytes) { return std::string(20, '\0'); });
    desk.LetWin({1, kWheelCoins, "10000"});
    Tap("BtnSpin");
    ASSERT_TRUE(AwardComes());
    Answer("BtnGreen");
    EXPECT_FALSE(Find("Wheel"));
    EXPECT_THAT(opened, testing::ElementsAre(windows::kPaidTurntable));
}

TEST_F(SignInWheelTest, ARefusedSpinIsToldAndTheChainGoesOn) {
    ArriveOnDay(1);
    visit.server.On(200, [](Bytes) { return WebReply::Refusal(5, "Not today."); });
    Tap("BtnSpin");
    StepSeconds(2);
    EXPECT_EQ(Message(), "Not today.");
    Tap("BtnGreen");
    EXPECT_TRUE(ChainGoesOn());
    EXPECT_EQ(User().iMoney, kCoins);

    EXPECT_EQ(Logic().GetWheelSignLeftSpinTimes(), 0) << "or others would be sent here for coins";

    User().iSignInSpinNum = 0;
    Run(kActionSignIn);
    visit.server.On(200, [](Bytes) { return WebReply::Refusal(300, "Log in again."); });
    Tap("BtnSpin");
    StepSeconds(12);
    EXPECT_EQ(Message(), "Log in again.");
    Tap("BtnGreen");
    EXPECT_TRUE(RunUntil([&] { return Find("pBtnGuestLogin"); }));
}

TEST_F(SignInWheelTest, MidnightBringsNewSpins) {
    ArriveOnDay(1);
    const size_t asked = visit.server.Messages(199).size();
    desk.LetWin({4, kWheelCoins, "10"});
    Tap("BtnSpin");
    Logic().m_iLuckTaisResetTime = 2;  // the day ends in the middle of the spin
    ASSERT_TRUE(AwardComes());
    EXPECT_EQ(User().iSignInDays, 1);
    Answer("BtnGreen");
    CloseAll();
    EXPECT_EQ(visit.server.Messages(199).size(), asked + 1) << "for the day's prizes";
    Run(kActionSignIn);
    EXPECT_EQ(TextOf("pBtnContent"), "1");
    EXPECT_TRUE(Find("DayNode_1")->getChildByName("Complete"));
    EXPECT_FALSE(Find("DayNode_2")->getChildByName("Complete"));
}

TEST_F(SignInWheelTest, AnAnswerThatNobodyHearsOfLeavesTheLobbyUsable) {
    constexpr int kSilence = -9999;
    desk.SetPlayer({NewsDesk::kSignInBit, NewsDesk::kWheelBit});
    visit.server.On(199, [](Bytes) { return WebReply::Refusal(kSilence, ""); });
    LogIn();
    Answer("pBtnSignIn");
    Director::getInstance()->step(60);
    Answer("pBtnSet");
    EXPECT_EQ(Message(), g_szBaseText[kLineWait]);
    Director::getInstance()->step(10);
    Answer("pBtnSet");
    EXPECT_TRUE(Find("pBtnHelp"));
}

TEST_F(SignInWheelTest, ASpinWithoutAnAnswerEndsAfterTenSeconds) {
    ArriveOnDay(1);
    phone->network = 0;
    Tap("BtnSpin");
    StepSeconds(10);
    EXPECT_EQ(Message(), "");
    StepSeconds(1);
    EXPECT_EQ(Message(), g_szBaseText[kLineNoServer]);
    EXPECT_TRUE(Find("BtnClose")) << "another message may take the place of this one";
    Tap("BtnGreen");
    EXPECT_TRUE(ChainGoesOn());
}

TEST_F(SignInWheelTest, AnAnswerThatComesAfterTheMessageStillPays) {
    ArriveOnDay(1);
    phone->network = 0;
    Tap("BtnSpin");
    StepSeconds(11);
    phone->network = 2;
    desk.LetWin({1, kWheelCoins, "10000"});
    Logic().SendWheelSigninSpinReq(dynamic_cast<IWebMsgInterface*>(Find("Wheel")->getParent()->getParent()));
    ASSERT_TRUE(AwardComes());
    EXPECT_EQ(Message(), "");
    Tap("BtnGreen");
    EXPECT_EQ(User().iMoney, kCoins + 10000);
}

}  // namespace
