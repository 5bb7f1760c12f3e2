#include "lobby/friends/mail/MailRules.h"
#include "lobby/friends/mail/VK_MailLayer.h"
#include "tests/lobby/friends/FriendsTest.h"

namespace {

class Mailbox : public FriendsTest {
protected:
    UserMailInfo& Post(int id, const std::string& text = "Hello!") {
        return books->mails.emplace_back(Mail(id, FormatText("Title %d", id), text));
    }
    void Start() {
        LogIn();
        Press("pBtnMail");
    }
    // As the files have them.
    static std::map<int, int> States() {
        Logic().ReadAllMailInfo(User().iUserID);
        std::map<int, int> states;
        for (const UserMailInfo& mail : Logic().m_vcUserMailInfo) states[MailIdOf(mail)] = mail.iState;
        return states;
    }
    using Stored = std::map<int, int>;
};

using MailOrder = GameTest;

TEST_F(MailOrder, NewBeforeDoneThenImportantSystemAndPlayersThenTheLatest) {
    struct Kind {
        int state, important, sendType, id;
    };
    const Kind inOrder[] = {{0, 1, 1, 1}, {0, 0, 0, 3}, {0, 0, 0, 2},
                            {0, 0, 1, 9}, {1, 1, 0, 4}, {1, 0, 0, 8}};
    std::vector<UserMailInfo> mails;
    for (const Kind& kind : inOrder) {
        UserMailInfo& mail = mails.emplace_back(Mail(kind.id, "A mail"));
        mail.iState = kind.state;
        mail.iImportant = kind.important;
        mail.iSendType = kind.sendType;
    }
    for (size_t i = 1; i < mails.size(); ++i)
        EXPECT_TRUE(SortUserMailInfo(mails[i - 1], mails[i]) && !SortUserMailInfo(mails[i], mails[i - 1]))
            << i;
}

TEST_F(Mailbox, AGiftInAnySlotIsClaimedOnceAndCannotBeLost) {
    UserMailInfo& mail = Post(1, "For you^&*3");
    mail.szAward[2] = "1#25000";
    mail.iImportant = 1;
    Start();
    EXPECT_FALSE(Find("BtnDeleteMail"));
    Press("BtnDeleteAll");
    Confirm(LobbyText(149));
    Press("BtnMailDetails");
    EXPECT_FALSE(Find("mailLayer"));
    EXPECT_EQ(States(), (Stored{{1, 0}}));
    EXPECT_TRUE(VK_MailLayer::IfHaveImportantMail());

    Lobby().OnBtnMail(nullptr);
    phone->network = 0;
    Press("BtnClaim");
    Confirm(kNoServer);
    phone->network = 2;
    PressTwice(Find("BtnClaim"));
    CollectAward();
    EXPECT_EQ(Count(154), 1);
    EXPECT_EQ(User().iMoney, 20'025'000);
    EXPECT_EQ(States(), (Stored{{1, 1}}));
    Press("BtnDeleteMail");
    EXPECT_TRUE(States().empty() && Find(LobbyText(155)));
}

TEST_F(Mailbox, RefusedClaimsPayNothing) {
    Post(1).szAward[0] = "1#25000";
    Post(2).szAward[0] = "1#25000";
    Start();
    Press("Mail1");
    Refuse(154);
    Press("BtnClaim");
    Confirm("Not now.");
    EXPECT_TRUE(Find("BtnDeleteMail"));
    server.On(154, [](Bytes) { return Packed(int32_t{1}, int32_t{1}); });
    Press("BtnClaim");
    Confirm(kNoServer);
    EXPECT_EQ(States(), (Stored{{1, 0}, {2, 0}}));
    Refuse(154, 226);
    Press("BtnClaim");
    Confirm("Not now.");
    EXPECT_EQ(States(), (Stored{{1, 1}, {2, 0}}));
    EXPECT_EQ(User().iMoney, 20'000'000);

    Press("Mail2");
    Refuse(154, 300);
    Press("BtnClaim");
    Confirm("Not now.");
    EXPECT_TRUE(RunUntil([&] { return Find("pBtnGuestLogin") != nullptr; }));
}

TEST_F(Mailbox, LateAnswersShowTheirOwnAwards) {
    Post(1).szAward[0] = "1#25000";
    Post(2).szAward[0] = "2#7";
    Start();
    server.DelayAnswers(2);
    // Only what other windows wait for goes before a claim.
    for (int player = 1; player <= 16; ++player)
        Logic().SendSearchUserInfoReq(player, WebMsgWay::Background());
    Press("Mail1");
    Press("BtnClaim");
    StepSeconds(30);
    Confirm(kNoServer);
    Press("Mail2");
    Press("BtnClaim");
    const int64_t tickets = User().iLottery;
    ASSERT_TRUE(RunUntil([] { return User().iMoney == 20'025'000; }, 20));
    EXPECT_EQ(States(), (Stored{{1, 0}, {2, 0}})) << "the second page has had no answer yet";
    ASSERT_TRUE(RunUntil([&] { return User().iLottery == tickets + 7; }, 20));
    EXPECT_EQ(States(), (Stored{{1, 0}, {2, 1}}));
    EXPECT_EQ(Logic().m_vcMailAwardInfo.at(0).iPropID1, 2);
}

TEST_F(Mailbox, AClaimThatIsLeftAtOnceDoesNotKeepThePlayerWaiting) {
    Post(1);
    Post(2).szAward[0] = "1#25000";
    Start();
    Press("Mail2");
    PressTogether({Find("BtnClaim"), Find("Mail1")});
    StepSeconds(0.4f);
    EXPECT_EQ(Message(), "");
    EXPECT_EQ(Count(154), 0);
}

TEST_F(Mailbox, PropsAreShownAndBookedBesideCoins) {
    UserMailInfo& mail = Post(1);
    int slot = 0;
    for (const char* gift : {"1#9999", "2#10000", "150#3", "1003#2"}) mail.szAward[slot++].Set(gift);
    Start();
    for (const std::string& amount :
         {std::string("9999"), std::string("10K"), FormatText(LobbyText(kTextDays), 3)})
        EXPECT_TRUE(Find(amount)) << amount;
    const int64_t tickets = User().iLottery;
    Press("BtnClaim");
    CollectAward();
    EXPECT_EQ(User().iMoney, 20'009'999);
    EXPECT_EQ(User().iLottery, tickets + 10'000);
    EXPECT_EQ(Logic().GetPropInfo(1003).iPropNum, 2);
}

TEST_F(Mailbox, ReadingMakesMailsDoneAndOnlyThoseAreDeleted) {
    for (int id = 1; id <= 4; ++id) Post(id, FormatText("Text %d", id));
    Post(5, "See our page^&*99^&*https://example.com/").iImportant = 1;
    Start();
    Press("Mail5");
    Press("Mail3");
    EXPECT_EQ(States(), (Stored{{1, 1}, {2, 0}, {3, 1}, {4, 0}, {5, 0}}));
    Press("BtnDeleteMail");
    EXPECT_TRUE(Find("Text 2"));
    Press("BtnDeleteAll");
    Confirm(LobbyText(149));
    EXPECT_EQ(States(), (Stored{{4, 0}, {5, 0}}));
    Press("BtnMailDetails");
    EXPECT_THAT(phone->browser, testing::StartsWith("https://example.com/"));
    EXPECT_EQ(States(), (Stored{{4, 0}, {5, 1}}));
}

TEST_F(Mailbox, RefreshingPauses) {
    Start();
    EXPECT_TRUE(Find(LobbyText(155)));
    Post(7, "Just in");
    Press("BtnRefresh");
    EXPECT_TRUE(Find("Just in"));
    Press("BtnCooling");
    EXPECT_TRUE(Find("Try again in 60 seconds."));
    StepSeconds(60);
    EXPECT_TRUE(Find("BtnRefresh"));
    Press("Button_Close");
    Press("pBtnMail");
    EXPECT_TRUE(Find("BtnCooling") && Find("Mail7"));
}

}  // namespace
