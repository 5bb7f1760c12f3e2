#include "common/award/AwardKind.h"
#include "lobby/friends/VK_QvFriendLayer.h"
#include "lobby/friends/send_coins/Sending.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/rankings/card/VK_QvRankingUserDetails.h"
#include "lobby/shop/purchase/BalanceCheck.h"  // so that the server is asked for it
#include "tests/lobby/friends/FriendsTest.h"

namespace {

using SendingRules = GameTest;

TEST_F(SendingRules, LimitsAndFee) {
    struct Case {
        int64_t coins, unit;
        int rate;
        int64_t available, feeOfAMillion;
        const char* percent;
    };
    const Case cases[] = {{1'000'000, 300'000, 25, 300'000, 25'000, "2.5"},
                          {1'000'000, 600'000, 5, 0, 5'000, "0.5"},
                          {400'000, 1, 100, 0, 100'000, "10"},
                          {700'001, 0, 0, 200'001, 0, "0"}};
    for (const Case& it : cases) {
        User() = {.llSendMoneyUnit = it.unit, .llSendMoneyKeep = 500'000, .iSendMoneyFeeRate = it.rate};
        Purse::TakeOver(Purse::kCoins, it.coins);
        EXPECT_EQ(sending::Available(), it.available);
        EXPECT_EQ(sending::FeeOf(1'000'000), it.feeOfAMillion);
        EXPECT_EQ(sending::FeeRateText(), it.percent);
    }
}

TEST_F(SendingRules, WhenTheLockAsks) {
    struct Case {
        bool hasPassword;
        int state, checked, serverAsks;
        bool asks;
    };
    const Case cases[] = {{false, 1, 0, 1, false}, {true, 0, 0, 0, true}, {true, 0, 1, 1, false},
                          {true, 1, 1, 0, true},   {true, 2, 1, 1, true}, {true, 2, 0, 0, false},
                          {true, 3, 0, 1, false}};
    for (const Case& it : cases) {
        User() = {.iSecondPwdChecked = it.checked,
                  .iSendSafeLockState = it.state,
                  .iSendSafeLockAsk = it.serverAsks};
        VK_LogicLayer::SetUserInfoFlagOneBit(12, it.hasPassword);
        EXPECT_EQ(sending::NeedsSecondPwd(), it.asks) << &it - cases;
    }
}

class SendCoins : public FriendsTest {
protected:
    using FriendsTest::FriendsTest;
    void Start() {
        LogIn();
        Press("pBtnSendMoney");
    }
    void OpenFromBobsRow() {
        Lobby().OnBtnFriends(nullptr);
        StepSeconds(0.4f);
        Press(PartOfRow(*this, "Player", kBob, "BtnCoins"));
    }
    void Choose(int receiver) { Press(PartOfRow(*this, "Receiver", receiver, "BtnSendCoins")); }
    // Up to the confirmation of 2M, which cost 2,050,000.
    void Prepare(int receiver = kFinn) {
        Choose(receiver);
        Press("BtnMore");
        Press("BtnSendAmount");
        ASSERT_EQ(TextOf("ConfirmedId"), std::to_string(receiver));
        ASSERT_EQ(TextOf("ConfirmedAmount"), "2,000,000");
    }
    void ExpectSentOnce() {
        const std::vector<std::string> messages = server.Messages(50);
        ASSERT_EQ(messages.size(), 1);
        EXPECT_EQ(messages[0].substr(148), Packed(kFinn, FixedText<16>("2000000")));
        EXPECT_EQ(books->coins, 17'950'000);
        EXPECT_EQ(User().iMoney, 17'950'000);
        EXPECT_EQ(User().llSendMoneyToday, 2'000'000);
        EXPECT_FALSE(Find("BtnSendNow"));
    }
    void Search(const std::string& text) {
        Type("ReceiverId", text);
        Press("BtnSearchReceiver");
    }
    void GivePassword() {
        Type(LobbyText(372), kSecondPassword);
        Press("BtnGreen");
    }
};

TEST_F(SendCoins, TwoTapsInOneFrameSendOnce) {
    Start();
    Prepare();
    Node* send = Find("BtnSendNow");
    PressTogether({send, send, Find("BtnDontSend")});
    PressTogether({send});
    StepSeconds(0.5f);
    ExpectSentOnce();
    Confirm(LobbyText(165));
    EXPECT_EQ(TextOf("Available") + " " + TextOf("SentToday"), "7M 2M/8M");
    EXPECT_TRUE(Find("Last sent: 2M") && Find("17.95M") && !Find("BtnSendAmount"));
}

TEST_F(SendCoins, ALateReplyIsWaitedFor) {
    Start();
    Prepare();
    server.DelayAnswers(1.5);
    Press("BtnSendNow");
    ExpectSentOnce();
    Confirm(LobbyText(165));
}

TEST_F(SendCoins, AfterALostReplyTheServerTellsWhatHappened) {
    Start();
    Press("BtnHistory");
    Confirm(LobbyText(157));
    Prepare();
    server.LoseAnswer(50);
    Press("BtnSendNow");
    ExpectSentOnce();
    Confirm(kNoServer);
    EXPECT_TRUE(Find("17.95M") && Find("2M/8M"));
    Press("BtnHistory");
    EXPECT_TRUE(Find("2,000,000"));
}

TEST_F(SendCoins, WhileNobodyKnowsWhetherTheyWereSentASecondYesOnlyAsks) {
    constexpr int kSend = 50, kLimits = 196;
    Start();
    Prepare();
    for (const int message : {kSend, kLimits}) server.LoseAnswer(message);
    Press("BtnSendNow");
    Confirm(kNoServer);
    Prepare();
    Press("BtnSendNow");
    EXPECT_EQ(Message(), "");
    ExpectSentOnce();
    EXPECT_TRUE(Find("17.95M") && Find("2M/8M"));
}

TEST_F(SendCoins, WhoWasSearchedShowsWhatHeGotThoughTheAnswerIsLost) {
    Start();
    Search("5001");
    EXPECT_TRUE(Find("Last sent: 0"));
    Prepare(kBob);
    server.LoseAnswer(50);
    Press("BtnSendNow");
    Confirm(kNoServer);
    EXPECT_TRUE(Find("Last sent: 2M"));
    Press("Button_Close");
    OpenFromBobsRow();
    EXPECT_TRUE(Find("Last sent: 2M"));
}

TEST_F(SendCoins, AReplyThatMakesNoSenseCountsAsLost) {
    Start();
    Prepare();
    server.On(50, [this](Bytes message) {
        WebReply reply = TakeCoins(*books, message);
        reply.type = 51;
        return reply;
    });
    Press("BtnSendNow");
    ExpectSentOnce();
    Confirm(kNoServer);
}

TEST_F(SendCoins, AYesHoldsThoughWindowAndLobbyGo) {
    Start();
    Prepare();
    PressTwice(Find("BtnSendNow"));
    VK_QvSendMoneyLayer::sharedSendMoneyLayer()->onBtnClose();
    const RefPtr<Node> lobby = &Lobby();
    lobby->removeFromParent();
    StepSeconds(0.5f);
    ExpectSentOnce();
}

TEST_F(SendCoins, RefusalsChangeNothing) {
    Start();
    Prepare();
    phone->network = 0;
    Press("BtnSendNow");
    Confirm(kNoServer);
    phone->network = 2;
    EXPECT_EQ(Count(50), 0);

    // Whether the confirmation stays, and what opens.
    for (const auto& [result, opens] :
         {std::pair(9, "BtnSendNow"), {230, "Text 200"}, {315, "Your second password"}}) {
        if (!Find("BtnSendNow")) Prepare();
        Refuse(50, result);
        Press("BtnSendNow");
        Confirm("Not now.");
        EXPECT_TRUE(Find(opens)) << result;
        if (result == 9) continue;
        EXPECT_FALSE(Find("BtnSendNow"));
        Press("Button_Close");
    }
    EXPECT_EQ(User().iMoney, 20'000'000);
    EXPECT_EQ(User().llSendMoneyToday, 0);

    Prepare();
    Refuse(50, 300);
    Press("BtnSendNow");
    Confirm("Not now.");
    EXPECT_TRUE(RunUntil([&] { return Find("pBtnGuestLogin") != nullptr; }));
    EXPECT_EQ(Count(50), 4);
}

TEST_F(SendCoins, TheAmountKeepsToTheLimits) {
    books->feeRate = 5;
    Start();
    Choose(kGus);
    Press("BtnFeeTips");
    EXPECT_TRUE(Find("Fee: 0.5%") && Find("A fee of 0.5% comes on top."));
    for (int step = 0; step < 5; ++step) Press("BtnMore");
    Confirm("You can send 5M at once.");
    Press("BtnSendAmount");
    Press("BtnDontSend");
    EXPECT_EQ(TextOf("Amount"), "5,000,000");

    StandInFor({windows::kFirstCharge});
    User().llSendMoneyToday = 4'000'000;
    Press("BtnSendAmount");
    Confirm(LobbyText(166));
    EXPECT_TRUE(opened.size() == 1 && !Find("BtnHistory"));

    Press("pBtnSendMoney");
    Purse::TakeOver(Purse::kCoins, 10'999'999);
    Choose(kGus);
    Confirm("You need 11M coins");
    VK_LogicLayer::m_LobbyInfo.iSendMoneyVipLevel = 1;
    Choose(kGus);
    Press("BtnToShop");
    EXPECT_EQ(opened.size(), 2);
}

TEST_F(SendCoins, FindsReceiversById) {
    chat.SetOnline({kEve});
    Start();
    EXPECT_FALSE(Find("Online"));
    for (const auto& [typed, text] : {std::pair("4294972300", LobbyText(kTextIsNoId)),
                                      {"-5004", LobbyText(kTextIsNoId)},
                                      {"4711", LobbyText(164)},
                                      {"77", "There is no such player."}}) {
        Search(typed);
        Confirm(text);
    }
    Search("5005");
    EXPECT_EQ(Count(103), 1);
    Search("5004");
    EXPECT_TRUE(Find("Receiver5004") && Find("Receiver5006") && !Find("Receiver5005") && Find("Online"));
    Press(PartOfRow(*this, "Receiver", kEve, "BtnReceiverCard"));
    EXPECT_EQ(TextOf("Text_name"), "Eve");
    EXPECT_EQ(Count(103), 2);
    Press("Button_1");

    server.On(103, [](Bytes) { return SearchUserInfoRes{}; });
    Search(" 5050 ");
    Confirm(LobbyText(kTextNobodyFound));
    EXPECT_TRUE(Find("Receiver5005") && !Find("Receiver5004")) << "only those whom he knows";
}

TEST_F(SendCoins, APartnerHasARemarkAndAMessenger) {
    for (LastUserInfo& receiver : books->receivers) receiver.iRemarkType = 1;
    books->receivers[0].szRemark = "Open all day";
    books->receivers[0].szContact = "62811";
    books->receivers[1].szRemark = "Shut";
    Start();
    Screenshot("send-remark.png");
    EXPECT_TRUE(Find("Open all day") && !Find("Shut") && !Find("Receiver5005")->find("BtnMessenger"));
    Press("BtnMessenger");
    EXPECT_EQ(Device().shared, "9|0|62811");
    Choose(kGus);
    EXPECT_TRUE(Find(" (ID:5006)"));
}

TEST_F(SendCoins, AFriendIsOfferedOnlyByTheWindowThatWasOpenedForHim) {
    LogIn();
    OpenFromBobsRow();
    EXPECT_TRUE(Find("Receiver5001") && !Find("Receiver5005") && !VK_QvFriendLayer::sharedFriendLayer());
    Press("Button_Close");
    phone->network = 0;
    OpenFromBobsRow();
    Confirm(kNoServer);
    phone->network = 2;
    Press("pBtnSendMoney");
    EXPECT_TRUE(!Find("Receiver5001") && Find("Receiver5005"));
}

struct SendUnlockedCoins : SendCoins {
    SendUnlockedCoins() : SendCoins({.flags = {35}}) {}
};

TEST_F(SendUnlockedCoins, TheFirstSendingLeadsToAPasswordAndThenToTheLock) {
    const auto send = [&] {
        Prepare();
        Press("BtnSendNow");
        Confirm(LobbyText(165));
    };
    Start();
    send();
    Confirm(g_szBaseText[128]);
    EXPECT_TRUE(Find("Text 200") && !Find("SafeLockTips"));
    Press("Button_Close");
    Lobby().CallBackGetAward(kAwardSecondPassword, 0);
    EXPECT_TRUE(Find("SafeLockTips"));
    send();
    EXPECT_EQ(Message(), "");
}

struct SendLockedCoins : SendCoins {
    SendLockedCoins() : SendCoins({.flags = {12, 35}}) {}
};

TEST_F(SendLockedCoins, TheLockIsChangedAndAppliedBehindThePassword) {
    books->lockState = 0;
    Start();
    Choose(kFinn);
    GivePassword();
    EXPECT_FALSE(Find("BtnSendAmount"));

    Press("BtnSafeLock");
    EXPECT_FALSE(Find("BtnConfirmLock"));
    GivePassword();
    for (const char* choice : {"Btn_4", "Btn_2", "Btn_1"}) Press(choice);
    EXPECT_TRUE(Find("Dot_1") && Find("Dot_4") && !Find("Dot_2"));
    Press("BtnConfirmLock");
    EXPECT_EQ(books->lockState, 1);

    Choose(kGus);
    EXPECT_FALSE(Find("BtnSendAmount"));
    GivePassword();
    Press("BtnSendAmount");
    EXPECT_EQ(TextOf("ConfirmedId"), "5006");
}

}  // namespace
