// What the lobby does for replies, feature windows and scripts.
#include <gmock/gmock.h>

#include "app/hooks/ChatHooks.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/main/hooks/RankingHooks.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "tests/lobby/main/LobbyTest.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

// The first number of a request's body.
int Argument(Bytes message) { return *ReadRecord<int32_t>(message.subspan(sizeof(TXWebMsgHead))); }

class LobbyCallBacksTest : public LobbyTest {
protected:
    ~LobbyCallBacksTest() override { VKPayTurnTableLModel::destroyQvPayTurnTableLModel(); }

    void Event(int event, int p1 = 0, int p2 = 0, int p3 = 0, int64_t q1 = 0, int64_t q2 = 0) {
        lobby->CallBackCommEvent(event, p1, p2, p3, q1, q2);
    }
    std::vector<int> Arguments(int type) {
        std::vector<int> all;
        for (const std::string& message : server.Messages(type)) all.push_back(Argument(AsBytes(message)));
        return all;
    }
    // The player takes what the award pop-up shows.
    void TakeAward() {
        ASSERT_TRUE(RunUntil([this] { return Find("BtnGreen"); }));
        StepSeconds(2);
        Tap("BtnGreen");
        StepSeconds(2);
    }

    VK_LogicLayer& logic = *VK_LogicLayer::shareLogicLayer();
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
};

TEST_F(LobbyCallBacksTest, TheSecondRankingFollowsTheFirstEvenIfBothAreEmpty) {
    constexpr int kRanking = 55, kHasSecondRanking = 15;
    std::vector<int> shown;
    RankingHooks::refreshWidget = [&](int page) { shown.push_back(page); };
    VK_LogicLayer::m_LobbyInfo.iGameConfFlag = 1 << kHasSecondRanking;
    server.On(kRanking, [](Bytes message) {
        return Packed(int32_t{0}, int32_t{Argument(message)}) + std::string(16, '\0');
    });
    Enter();
    logic.SendGetGoldRankingReq(0, lobby.get());
    StepSeconds(2);
    EXPECT_THAT(Arguments(kRanking), ElementsAre(0, 1));
    EXPECT_THAT(shown, ElementsAre(0, 1));
}

TEST_F(LobbyCallBacksTest, ScriptsSetWhatThePlayerHas) {
    constexpr int kBalances = 0, kWearFrame = 15, kSetProp = 20, kAddProp = 21, kCard = 303, kFrame = 105;
    Enter();
    Event(kBalances, 7, 0, -1, 5'000'000'000, -1);
    Event(kBalances, -1, 0, 9, -1, -1);
    EXPECT_EQ(user.iMoney, 5'000'000'000);
    EXPECT_EQ(user.iLottery, 120);
    EXPECT_EQ(user.iActiCoin, 7);
    EXPECT_EQ(user.iDiamondNum, 9);

    Event(kSetProp, kCard, 4);
    Event(kAddProp, kCard, 2);
    Event(kSetProp, kCard, -1);
    EXPECT_EQ(logic.GetPropInfo(kCard).iPropNum, 6);
    Event(kWearFrame, kFrame, 0);
    EXPECT_EQ(user.iUsePropID1, 0);
    Event(kWearFrame, kFrame, 1);
    EXPECT_EQ(user.iUsePropID1, kFrame);
}

TEST_F(LobbyCallBacksTest, TheLobbyHidesBehindAScriptGame) {
    constexpr int kBegins = 1, kHasEnded = 2;
    std::vector<int> places;
    Enter();
    ChatHooks::tellPlace = [&](int place) { places.push_back(place); };
    Event(kBegins);
    EXPECT_FALSE(lobby->isVisible());
    Event(kHasEnded);
    EXPECT_TRUE(lobby->isVisible());
    EXPECT_THAT(places, ElementsAre(990, 997));
    ChatHooks::tellPlace = [](int) {};
}

TEST_F(LobbyCallBacksTest, TheShopOrAnOfferOpensAsThePlayerHasPaid) {
    const struct {
        int event, p1;
        bool hasCharged;
        int firstChargeType;
        Opened window;
    } kCases[] = {
        {18, 0, true, 1, {windows::kShop, 1}},         {18, 0, false, 0, {windows::kFirstCharge, 2}},
        {18, 0, false, 1, {windows::kFirstCharge, 1}}, {10, 101, true, 0, {windows::kShop, 1}},
        {19, 1, false, 0, {windows::kFirstCharge, 1}}, {19, 3, false, 0, {windows::kShop, 1}},
    };
    StandInFor({windows::kShop, windows::kFirstCharge});
    ShopHooks::firstChargeOffer = [] { return 2; };
    ShopHooks::firstChargeHasText = [] { return true; };
    for (int64_t& charge : VK_LogicLayer::m_LobbyInfo.llVipInfullNum) charge = 100;
    Enter();
    for (const auto& c : kCases) {
        opened.clear();
        user.iChargeFlag = c.hasCharged;
        user.iFirstChargeType = c.firstChargeType;
        Event(c.event, c.p1);
        EXPECT_THAT(opened, ElementsAre(c.window)) << "event " << c.event << " with " << c.p1;
    }
}

TEST_F(LobbyCallBacksTest, APlayersCardOpensOnceForTheSameBroadcast) {
    constexpr int kSearch = 103, kNobody = 5;
    StandInFor({windows::kPlayerCard});
    server.On(kSearch, [](Bytes message) -> WebReply {
        if (Argument(message) == kNobody) return WebReply::Refusal(9, "No such player.");
        SearchUserInfoRes found;
        found.iUserID = Argument(message);
        return found;
    });
    Enter();
    for (const int player : {0, 77, 77, 78, kNobody}) {
        lobby->CallBackShowUserInfoBySlotsBull(player);
        StepSeconds(0.5f);
    }
    EXPECT_THAT(opened,
                ElementsAre(Opened{windows::kPlayerCard, 0, 77}, Opened{windows::kPlayerCard, 0, 78}));
    EXPECT_EQ(Message(), "No such player.");
}

TEST_F(LobbyCallBacksTest, ReliefIsForThePoorAndIsPaidOnce) {
    constexpr int kRelief = 99, kOffersAds = 58;
    StandInFor({windows::kReliefWithAd});
    server.On(kRelief, [](Bytes) { return Packed(int32_t{2}, int32_t{300}, int32_t{0}, int32_t{0}); });
    VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = 1'000;
    VK_LogicLayer::m_LobbyInfo.strADReliefNum = "2";
    Purse::TakeOver(Purse::kCoins, 1'000);
    Enter();
    lobby->CallBackGetJiuJi(0, 0);
    StepSeconds(0.5f);
    EXPECT_NE(Message(), "");
    EXPECT_THAT(server.Messages(kRelief), IsEmpty());

    Purse::TakeOver(Purse::kCoins, 10);
    lobby->CallBackGetJiuJi(0, 0);
    StepSeconds(0.5f);
    TakeAward();
    EXPECT_EQ(user.iMoney, 310);
    EXPECT_THAT(opened, IsEmpty());

    // Where an advertisement may add to it, there is no pop-up to wait for.
    VK_LogicLayer::SetUserInfoFlagOneBit(kOffersAds, true);
    lobby->CallBackGetJiuJi(0, 0);
    StepSeconds(0.5f);
    EXPECT_EQ(user.iMoney, 610);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kReliefWithAd, 31}));
}

TEST_F(LobbyCallBacksTest, TheActionAfterAShareRunsOnceItsAwardIsPaid) {
    constexpr int kShare = 7, kOtherAward = 3, kShareAward = 5;
    StandInFor({windows::kMail});
    Enter();
    Event(kShare, kActionMail);
    lobby->CallBackGetAward(kOtherAward, 1);
    EXPECT_THAT(opened, IsEmpty());
    for (int awards = 0; awards < 2; ++awards) lobby->CallBackGetAward(kShareAward, 1);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kMail}));
}

TEST_F(LobbyCallBacksTest, ThePaidTurntableAsksForTheTiersThatItLacks) {
    constexpr int kTier = 160;
    const auto answer = [this](int refusedTier) {
        server.On(kTier, [refusedTier](Bytes message) -> WebReply {
            constexpr int32_t kParts = 8;
            const int32_t tier = Argument(message);
            if (tier == refusedTier) return WebReply::Refusal(9, "Not now.");
            return Packed(tier, int32_t{0}, int32_t{0}, kParts) +
                   std::string(kParts * sizeof(TurnTableItemInfo) + 4, '\0');
        });
    };
    StandInFor({windows::kPaidTurntable});
    Enter();
    answer(3);
    lobby->NextFramePayTurnTable(nullptr);
    StepSeconds(0.5f);
    EXPECT_EQ(Message(), "Not now.");
    EXPECT_THAT(opened, IsEmpty());

    answer(0);
    lobby->NextFramePayTurnTable(nullptr);
    StepSeconds(0.5f);
    EXPECT_THAT(Arguments(kTier), ElementsAre(1, 2, 3, 3, 4));
    EXPECT_THAT(opened, SizeIs(1));
    EXPECT_EQ(Message(), "");
}

}  // namespace
