#include "common/BaseText.h"
#include "tests/lobby/union/UnionTest.h"

class MembersTest : public UnionTest {
protected:
    enum Entry { kBlackList = 1, kFindPlayer, kApplications, kDismiss };
    void Manage(Entry entry) {
        Press("Button_3");
        Press("MenuEntry" + std::to_string(entry));
    }
    void Search(const std::string& id) {
        Fill(id);
        Press("BtnSearch");
    }
    // The server breaks down as soon as the lobby has opened the window.
    void OpenIntoBreakdown() {
        visit.server.OnPage("", {});
        Tap("pBtnUnion");
        RunUntil([this] { return Find(windows::kUnion) != nullptr; });
        visit.server.OnPage("", [](const WebRequest&) { return WebPage{"", 500}; });
        StepSeconds(0.5f);
    }
};

TEST_F(MembersTest, ANewNameWhoseAnswerIsLostIsThereAllTheSame) {
    Enter({.role = kLeader});
    Press("Button_Change");
    Fill("Foxes");
    visit.server.LoseAnswer(176);
    Press("BtnConfirm");
    Confirm(kOffline);
    EXPECT_FALSE(Find("Frame_ChangeName"));
    EXPECT_EQ(TextOf("Text_GH_Name"), "Foxes");
}

TEST_F(MembersTest, TheLeaderRenamesTheUnionWritesItsNoticeAndDismissesIt) {
    Enter({.role = kLeader, .showsNotices = false});
    EXPECT_EQ(TextOf("Text_Decribe"), "We play every evening.");
    EXPECT_FALSE(Find("Button_3_0"));
    Logic().m_UnionAllInfo.base.szName = "Otters ";  // as some old names are
    Press("Button_Change");
    Press("BtnConfirm");
    Confirm(340);
    Fill("Foxes");
    Purse::TakeOver(Purse::kCoins, kRenamingCost - 1);
    Press("BtnConfirm");
    Confirm(g_szBaseText[kLineNeedsCoins]);
    Purse::TakeOver(Purse::kCoins, books->coins);
    Press("BtnConfirm");
    Confirm(kDone);
    EXPECT_EQ(TextOf("Text_GH_Name"), "Foxes");
    EXPECT_EQ(books->base.szName, "Foxes");
    EXPECT_EQ(User().iMoney, 1'900'000);
    EXPECT_EQ(Count(176), 1u);

    for (const std::string notice : {"Be nice.", ""}) {
        Press("Image_3");
        Fill(notice);
        Press("BtnConfirm");
        Confirm(kDone);
        EXPECT_EQ(books->base.szNotice, notice);
        EXPECT_EQ(TextOf("Text_Decribe"), notice.empty() ? LobbyText(341) : notice);
    }

    Manage(kDismiss);
    EXPECT_TRUE(Find(LobbyText(647)));
    Press("BtnConfirm");
    Confirm(486);
    EXPECT_TRUE(books->members.empty());
    Press("pBtnUnion");
    EXPECT_TRUE(Find(windows::kJoinUnion) && !Find(windows::kUnion));
}

TEST_F(MembersTest, AnApplicantIsAcceptedAndExpelledOntoTheBlackList) {
    Enter({.role = kLeader});
    EXPECT_TRUE(Find("SP_Dian"));
    EXPECT_FALSE(InRow("Member", kAnn, "BtnKickOut"));
    Manage(kApplications);
    Press("BtnApplyLimit");
    Press("BtnConfirm");
    EXPECT_EQ(Count(176), 0u);
    Press("Button_L");
    Press("Button_L");
    Press("BtnConfirm");
    Confirm(kDone);
    EXPECT_EQ(books->base.iApplySet, 2);
    EXPECT_EQ(TextOf("Text_ApplyText"), LobbyText(338));

    Press("BtnAgree");
    Confirm(kDone);
    EXPECT_TRUE(Find("Text_NoDate"));
    Press("Button_Close");
    EXPECT_FALSE(Find("SP_Dian"));
    EXPECT_EQ(TextOf("Text_Number"), "4/30");

    Press(InRow("Member", kDan, "BtnKickOut"));
    phone->network = 0;
    Press("Image_Btn_L");
    Confirm(kOffline);
    phone->network = 2;
    Press("Image_Btn_L");
    Confirm(kDone);
    Press(InRow("Member", kCleo, "BtnKickOut"));
    Press("Image_Btn_R");
    Confirm(kDone);
    EXPECT_FALSE(Find("Dan") || Find("Cleo"));
    EXPECT_EQ(TextOf("Text_Number"), "2/30");
    EXPECT_EQ(books->members.size(), 2u);

    Manage(kBlackList);
    EXPECT_TRUE(Find("Dan") && !Find("Cleo"));
    Search("5004");
    Press("Add");
    Confirm(kDone);
    EXPECT_TRUE(Find("Dan") && Find("Eve"));
    Search("5003");
    EXPECT_EQ(Count(103), 1u);
    Press("Remove");
    Confirm(kDone);
    EXPECT_FALSE(Find("Dan"));
    ASSERT_EQ(books->blackList.size(), 1u);
    EXPECT_EQ(int{books->blackList[0].iUserID}, kEve);
}

TEST_F(MembersTest, TheLeaderFindsAndInvitesAPlayer) {
    Enter({.role = kLeader});
    Manage(kFindPlayer);
    // The second one is Eve's id beyond 32 bits.
    const std::pair<const char*, int> refused[] = {
        {"Eve", 162}, {"4294972300", 162}, {"4711", 487}, {"5001", 488}};
    for (const auto& [typed, text] : refused) {
        Search(typed);
        Confirm(text);
    }
    Search("5004");
    Search("5004");
    EXPECT_EQ(Count(103), 1u);
    Search("77");
    Confirm("There is no such player.");
    EXPECT_TRUE(Find(LobbyText(kTextNobodyFound)) && !Find("Eve"));

    Search("5004");
    Press("Invite");
    Confirm(kDone);
    EXPECT_THAT(books->invited, ElementsAre(kEve));
    EXPECT_THAT(Uses(unions::kRecruitsPlayer), ElementsAre("0 15 5004"));
    EXPECT_FALSE(Find("Eve"));
}

TEST_F(MembersTest, RowsLeadToCardsAndToTheChat) {
    Enter({.role = kMember, .showsNotices = false});
    EXPECT_EQ(TextOf("Text_Decribe"), "");
    Watch(windows::kChat);
    Watch(windows::kMyDetails);
    Press("ID:4711");
    User().szNickName = "Zoe";  // he changes it there
    StepSeconds(1.5f);
    ASSERT_TRUE(Find("Zoe"));
    EXPECT_EQ(Find("Zoe")->getParent(), Find("ID:4711")->getParent()) << "in his row";
    Press(InRow("Member", kCleo, "BtnChat"));
    EXPECT_FALSE(Find(windows::kUnion));
    Press("pBtnUnion");
    Press("Button_2");
    EXPECT_THAT(opened, ElementsAre("my_details 0 0", "chat 0 5002", "chat 2 0"));
    Press("pBtnUnion");
    Press("Bob");
    EXPECT_TRUE(Find("SlotsBull_UserDetails"));
}

TEST_F(MembersTest, WhoIsNoMemberAnyMoreIsToldSoAndLosesTheWindow) {
    Enter({.role = kLeader});
    const struct {
        int type, result;
        std::vector<const char*> taps;
    } cases[] = {{172, 329, {"TabStore", "Button_2"}},
                 {171, 330, {"TabStore"}},
                 {190, 329, {"TabTasks", "Image_2"}},
                 {169, 330, {"TabTasks"}}};
    for (const auto& [type, result, taps] : cases) {
        Refuse(type, result);
        for (const char* button : taps) Press(button);
        EXPECT_EQ(User().iUnionID, 0) << type;
        Confirm("Not now.");
        EXPECT_FALSE(Find(windows::kUnion)) << type;
        Press("pBtnUnion");
    }
    Press("Button_Close");
    books->members.pop_back();
    Press("pBtnUnion");
    Confirm("You are no member.");
    Press("pBtnUnion");
    EXPECT_TRUE(Find(windows::kJoinUnion));
}

TEST_F(MembersTest, WithoutAnAnswerOnlyThePresentUnionShows) {
    Enter({.role = kMember});
    Press("Button_Close");
    OpenIntoBreakdown();
    EXPECT_EQ(Count(168), 1u);
    EXPECT_EQ(Message(), "");
    EXPECT_TRUE(Find("Otters") && Find("Bob"));
    Press("Button_Close");

    books->Found(kFounded, "Foxes");
    OpenIntoBreakdown();
    EXPECT_FALSE(Find("Otters") || Find("Bob") || Find("Button_3_0"));
    EXPECT_FALSE(Logic().CheckUnionHaveTaskFinish());
    Confirm(kOffline);
    EXPECT_FALSE(Find(windows::kUnion));
    EXPECT_EQ(User().iUnionID, kFounded);
}
