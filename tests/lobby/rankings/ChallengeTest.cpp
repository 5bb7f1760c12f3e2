#include "app/hooks/PurchaseHooks.h"
#include "common/BaseText.h"
#include "lobby/logic/models/VK_SlotChallengeModel.h"
#include "lobby/main/FeatureWindows.h"
#include "tests/kit/ClearHooks.h"
#include "tests/lobby/rankings/RankingTest.h"
#include "tests/slots/TestHouse.h"

class SlotChallenge : public RankingTest {
protected:
    SlotChallenge() : RankingTest({}) {}
    ~SlotChallenge() override { ClearHooks("PurchaseHooks.h"); }

    void OpenChallenge(bool isOver = false) {
        ServeChallenge(server, isOver);
        LogIn();
        Press("pBtnSlotsChallenge");
        Press("btnCloseRules");
    }
};

TEST_F(SlotChallenge, SigningUpTakesTheFee) {
    OpenChallenge();
    EXPECT_TRUE(Find("300X") && Find("50,000") && !Find("btnGo"));
    Refuse(202);
    Press("btnSign");
    Confirm("Not now.");
    ServeChallenge(server, false);
    User().iLoginAward = {1, 0, 0, 0, 0, 300'000};  // is kept back, and the server counts it already
    Purse::TakeOver(Purse::kCoins, 5);
    Press("btnSign");
    EXPECT_EQ(TextOf("Pool"), "8,050,000");
    EXPECT_TRUE(Find("btnGo") && !Find("btnSign"));
    Press("btnClose");
    Lobby().ResumePopups();
    CollectAward();
    EXPECT_TRUE(Find("1.18M"));

    Press("pBtnSlotsChallenge");
    EXPECT_TRUE(Find("btnGo") && !Find("btnCloseRules"));
}

TEST_F(SlotChallenge, NobodyPaysTheFeeWhileItsGameIsClosed) {
    OpenChallenge();
    const int game = VK_SlotChallengeModel::getInstance()->m_iGameID;
    std::ranges::find(VK_LogicLayer::m_vcShowGameInfo, game, &GameInfo::iGameID)->iGameState = 0;
    Press("btnSign");
    Confirm(g_szBaseText[kLineNotOpenYet]);
    EXPECT_TRUE(server.Messages(202).empty());
}

TEST_F(SlotChallenge, AFeeWhoseAnswerIsLostIsPaidOnce) {
    constexpr int kSignUp = 202, kSettings = 203;
    OpenChallenge();
    server.On(kSignUp, [this](Bytes) {
        ServeChallenge(server, false, true);
        return "";
    });
    for (const int message : {kSignUp, kSettings}) server.LoseAnswer(message);
    Press("btnSign");
    Confirm(kOffline);
    Press("btnSign");
    EXPECT_EQ(Message(), "");
    EXPECT_TRUE(Find("btnGo") && !Find("btnSign"));
    EXPECT_EQ(server.Messages(kSignUp).size(), 1u);
}

TEST_F(SlotChallenge, WhoHasPaidTheFeeNeedsNoCoinsToHearOfIt) {
    constexpr int kSignUp = 202;
    OpenChallenge();
    server.On(kSignUp, [this](Bytes) {
        ServeChallenge(server, false, true);
        return "";
    });
    server.LoseAnswer(kSignUp);
    bool isTold = false;
    PurchaseHooks::askForBalance = [&] { return isTold; };
    Press("btnSign");
    Confirm(kOffline);
    Purse::TakeOver(Purse::kCoins, 10'000);  // in the background
    isTold = true;
    Press("btnSign");
    EXPECT_TRUE(Find("btnGo") && !Find("btnSign"));
    EXPECT_EQ(server.Messages(kSignUp).size(), 1u);
}

TEST_F(SlotChallenge, HisCoinsTellIfHeTakesPartWhenTheServerIsTooBusy) {
    constexpr int kBalance = 41, kSignUp = 202, kSettings = 203;
    OpenChallenge();
    Refuse(kSettings);
    PurchaseHooks::askForBalance = [] { return Logic().SendRefreshUserInfo().Ok(); };
    for (const int fee : {0, 50'000}) {
        const FixedText<20> coins = {std::to_string(User().iMoney - fee)};
        server.On(kBalance, [coins](Bytes) { return Packed(coins, FixedText<20>("120"), int64_t{0}); });
        server.LoseAnswer(kSignUp);
        Press("btnSign");
        Confirm(kOffline);
        EXPECT_EQ(Find("btnGo") != nullptr, fee > 0);
        EXPECT_EQ(Find("btnSign") != nullptr, fee == 0);
    }
}

TEST_F(SlotChallenge, TooFewCoinsLeadToTheShop) {
    OpenChallenge();
    StandInFor({windows::kShop});
    Purse::TakeOver(Purse::kCoins, 49'999);
    Press("btnSign");
    Confirm(LobbyText(434));
    EXPECT_THAT(opened, testing::ElementsAre(windows::kShop));
    EXPECT_FALSE(Find("btnSign"));
    EXPECT_TRUE(server.Messages(202).empty());
}

TEST_F(SlotChallenge, RanksAreAskedForEveryTenMinutes) {
    OpenChallenge();
    phone->network = 0;
    Press("btnTab_rank");
    Confirm(kOffline);
    EXPECT_TRUE(Find(ActivityText(115)));
    phone->network = 2;
    for (const size_t requests : {1, 1, 2}) {
        if (requests == 2) VK_SlotChallengeModel::getInstance()->m_iRankTime -= 601;
        Press("btnTab_home");
        Press("btnTab_rank");
        EXPECT_EQ(server.Messages(204).size(), requests);
        EXPECT_TRUE(Find("1,200X") && !Find(ActivityText(115)));
        EXPECT_EQ(TextOf("pSprBg"), "4");
    }
}

TEST_F(SlotChallenge, TheClosingPageShowsTheOwnRank) {
    OpenChallenge(true);
    EXPECT_TRUE(Find("Well done!\nYou are ranked.") && Find("10 players share\n8,000,000 coins") &&
                Find("300x"));
    EXPECT_EQ(TextOf("pSprBg"), "4");
    EXPECT_FALSE(Find("btnTab_rank") || Find("btnSign"));
    Screenshot("challenge-closed.png");
}

TEST_F(SlotChallenge, TheRecordHasAReplay) {
    OpenChallenge();
    SLOTCOMMON_NS::TestHouse house(*this, SLOTCOMMON_NS::kSlotRivo);
    Press("btnReplay");
    Confirm(LobbyText(304));
    EXPECT_FALSE(Logic().m_bInReplayGame);
    server.Serve(kChallengeReplayPath,
                 ReplayOf(80, 1, Packed(SLOTCOMMON_NS::TestResult({5, 1, 5, 8, 3}, 300))));
    Tap("btnReplay");
    ASSERT_TRUE(house.Open());
    EXPECT_TRUE(Logic().m_bInReplayGame);
    EXPECT_EQ(Logic().m_szReplayId, "record");
    EXPECT_EQ(Logic().m_iReplayVip, 2);
}
