#include "common/animation/ExSkeletonAnimation.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "tests/lobby/gifts/GiftTest.h"

namespace {

class Turntable : public GiftTest {
protected:
    static int64_t PrizeOf(int tier) { return GiftHouse::Prize(tier, GiftHouse::kWonSegment); }

    void Buy() {
        Press("pBtnStart");
        PayInStore();
        EXPECT_EQ(Message(), "Your spin is ready.");
        Press("BtnGreen");
    }
    void Spin() {
        Press("pBtnStart");
        EXPECT_FALSE(Find("pBtnClose"));
        Tap("pBtnStart");
        ASSERT_TRUE(RunUntil([&] { return Find("AniAwardMoney"); }, 12));
        EXPECT_EQ(std::lround(Find("pWheel")->getRotation()) % 360, 225);
        CollectAward();
    }
    void OpenWithFreeSpin() {
        house.freeTier = 2;
        Press("pBtnSignIn");
    }
};

TEST_F(Turntable, ThreeTiersAreBoughtAndTheFourthIsAGift) {
    Press("pBtnSignIn");
    int64_t won = 0;
    for (int tier = 1; tier <= 4; ++tier) {
        SCOPED_TRACE(tier);
        EXPECT_TRUE(Find(ComMethod::GetMonyString(GiftHouse::Prize(tier, 7))));
        EXPECT_EQ(Find("pBoxTip") != nullptr, tier < 4);
        if (tier < 4) {
            EXPECT_TRUE(Find(FormatText("%d0,001", tier)));
            Buy();
        }
        Spin();
        ExpectGain(won += PrizeOf(tier));
    }
    EXPECT_EQ(Asked(GiftHouse::kSpin), 4u);
    EXPECT_EQ(Orders(), 3u);
    EXPECT_FALSE(Find("pWheel"));
}

TEST_F(Turntable, SellsNothingOnceItsEventIsOver) {
    Press("pBtnSignIn");
    VKPayTurnTableLModel::getInstance()->m_iEndTime = VK_LogicLayer::GetServerTime();
    Press("pBtnStart");
    EXPECT_EQ(Message(), g_szBaseText[kLineNotOnSale]);
    EXPECT_EQ(Orders(), 0u);
}

TEST_F(Turntable, SellsNothingWhileItIsUnknownWhetherHeHasPaid) {
    Press("pBtnSignIn");
    Press("pBtnStart");
    Find("QvFristChargeLayer")->removeFromParent();
    Press("pBtnSignIn");
    visit.server.LoseAnswer(GiftHouse::kProgress);
    PayInStore();
    Press("pBtnStart");
    EXPECT_EQ(Orders(), 1u);
    Spin();
    ExpectGain(PrizeOf(1));
}

TEST_F(Turntable, AFreeSpinLeadsOnToTheTierForSale) {
    OpenWithFreeSpin();
    EXPECT_TRUE(Find("Budi") && Find("800,000"));
    EXPECT_FALSE(Find("pBoxTip"));
    Spin();
    ExpectGain(PrizeOf(2));
    EXPECT_TRUE(Find("10,001"));
}

TEST_F(Turntable, ATierLightsUpInItsOwnColoursWhateverTheServerTellsMeanwhile) {
    OpenWithFreeSpin();
    Tap("pBtnStart");
    StepSeconds(1);
    Logic().SendPayTurnTableUserInfoReq(WebMsgWay::Background());  // as after a purchase
    ASSERT_TRUE(RunUntil([&] { return Find("RewardAniNode1"); }, 12));
    EXPECT_STREQ(Find<ExSkeletonAnimation>("RewardAniNode1")->GetRunUpdateName(0), "2zj");
}

TEST_F(Turntable, AnAwardOfNothingDoesNotLockTheWindow) {
    Press("pBtnSignIn");
    Buy();
    visit.server.On(GiftHouse::kSpin, [](Bytes) { return Packed(99, 1, FixedText<20>("0")); });
    Press("pBtnStart");
    StepSeconds(10);
    Press("pBtnClose");
    EXPECT_FALSE(Find("pWheel"));
    ExpectGain(0);
}

TEST_F(Turntable, ARefusedOrUnsentSpinClosesIt) {
    Refuse(GiftHouse::kSpin);
    for (const int network : {2, 0}) {
        shop.phone->network = 2;
        OpenWithFreeSpin();
        shop.phone->network = network;
        Press("pBtnStart");
        EXPECT_THAT(Message(), testing::HasSubstr(network ? "Not now." : "can't be reached"));
        Press("BtnGreen");
        EXPECT_FALSE(Find("pWheel"));
    }
    ExpectGain(0);
}

TEST_F(Turntable, AnAnswerThatComesAfterTheTimeOutStillPays) {
    OpenWithFreeSpin();
    visit.server.DelayAnswers(0.5);
    Tap("pBtnStart");
    StepSeconds(0.5f);
    Find<PZGameLayer>("QvFristChargeLayer")->OnTimer(999);
    EXPECT_EQ(Message(), "The server can't be reached.");
    visit.server.DelayAnswers(0);
    ASSERT_TRUE(RunUntil([&] { return Find("AniAwardMoney"); }, 15));
    EXPECT_EQ(Message(), "");
    CollectAward();
    ExpectGain(PrizeOf(2));
}

TEST_F(Turntable, ATierForVipsLeadsToTheShop) {
    VKPayTurnTableLModel::getInstance()->m_mapBaseInfo.at(1).iNeedVip = 2;
    Press("pBtnSignIn");
    Press("pBtnStart");
    EXPECT_EQ(Orders(), 0u);
    Screenshot("turntable-vip.png");
    Press("pBtnGoToShop");
    EXPECT_FALSE(Find("pWheel"));
    EXPECT_TRUE(Find("BtnBack"));
}

TEST_F(Turntable, NothingIsSoldWithoutAnItem) {
    for (const char* file : {"game_shop_1.conf", "game_shop_2.conf"})
        writable.Write(file, "[0]\ncharge_id = gift\n");
    Press("pBtnSignIn");
    Press("pBtnStart");
    EXPECT_EQ(Message(), "The server can't be reached.");
    EXPECT_EQ(Orders(), 0u);
}

}  // namespace
