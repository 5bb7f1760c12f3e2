#include "tests/kit/Fingers.h"
#include "tests/lobby/union/UnionTest.h"

using JoinTest = UnionTest;

TEST_F(JoinTest, FoundingCostsOnceAndLeadsIntoTheUnion) {
    Enter({});
    Press("Image_BtnCJ");
    EXPECT_EQ(TextOf("Text_money"), "500K");
    Fill("   ");
    Press("BtnConfirm");
    Confirm(321);

    const std::string name = "éééééééééééééééééééé";
    Fill(name);
    EXPECT_TRUE(Find(name.substr(0, 30))) << "he sees what he'll get";
    PressTogether({Find("BtnConfirm"), Find("BtnConfirm")});
    StepSeconds(0.5f);
    Confirm(332);
    StepSeconds(0.5f);

    EXPECT_FALSE(Find(windows::kJoinUnion));
    EXPECT_EQ(TextOf("Text_GH_Name"), name.substr(0, 30));
    EXPECT_EQ(Count(167), 1u);
    EXPECT_EQ(User().iMoney, 1'500'000);
    EXPECT_THAT(Uses(unions::kFoundsUnion), ElementsAre("0 2000000 0 ééééé"));
}

TEST_F(JoinTest, AFoundingWithoutAnIdCantBePaidAgain) {
    Enter({});
    Press("Image_BtnCJ");
    Fill("Foxes");
    Refuse(167);
    Press("BtnConfirm");
    Confirm("Not now.");
    EXPECT_EQ(User().iMoney, 2'000'000);

    visit.server.On(167, [](Bytes) { return Packed(0); });
    Press("BtnConfirm");
    EXPECT_FALSE(Find("Frame_CreateUnion"));
    EXPECT_EQ(Message(), "");
    EXPECT_EQ(User().iMoney, 1'500'000);
}

TEST_F(JoinTest, ConditionsShowWhatIsMissingAndTheWayThere) {
    Enter({.conditions = "13,0,500000,0"});
    const auto row = [this](int number) {
        return Find("Frame_CreateCondition")->find(FormatText("Image_%d", number));
    };
    Press("Image_BtnCJ");
    EXPECT_TRUE(Find("Reach level 13") && row(1)->find("BtnGo"));
    EXPECT_FALSE(row(2)->isVisible() || row(3)->find("BtnGo"));
    EXPECT_EQ(row(1)->getPositionY(), 22);
    EXPECT_EQ(row(3)->getPositionY(), -88);
    Press("Button_Close");

    auto& conditions = VK_LogicLayer::m_LobbyInfo.llUnionConf;
    conditions[0] = 12;
    conditions[1] = 2;
    Watch(windows::kShop);
    Watch(windows::kFirstCharge);
    Press("Image_BtnCJ");
    EXPECT_TRUE(Find("Be a Silver VIP"));
    EXPECT_EQ(row(3)->getPositionY(), -123);
    Press("BtnGo");
    EXPECT_EQ(opened.size(), 1u);
    EXPECT_FALSE(Find(windows::kJoinUnion));
    EXPECT_THAT(Uses(unions::kGoesToMeetCondition), ElementsAre("0 2 0"));
}

TEST_F(JoinTest, APlayerAppliesAcceptsAnInvitationAndQuits) {
    Enter({});
    EXPECT_TRUE(Find("dian"));
    Press("BtnSearch");
    Confirm(321);
    Fill("Wolves");
    Press("BtnSearch");
    Confirm(322);
    Fill(" Otters ");
    Press("BtnSearch");
    EXPECT_EQ(TextOf("Text_number"), "2 / 30");
    EXPECT_EQ(TextOf("Text_Shuoming"), "We play every evening.");
    Press("BtnConfirm");
    Confirm(343);
    EXPECT_THAT(books->appliedTo, ElementsAre(kOtters));
    EXPECT_THAT(Uses(unions::kApplies), ElementsAre("0 15 0 2/30"));

    Press("Image_BtnYQ");
    EXPECT_EQ(TextOf("Text_Decribe"), "Early birds only.");
    Press("2 / 30");
    EXPECT_EQ(TextOf("Text_Decribe"), "We play every evening.");
    Press("BtnJoin");
    Confirm(339);
    StepSeconds(0.5f);

    EXPECT_EQ(TextOf("Text_Number"), "3/30");
    for (const char* leaders : {"Button_Change", "Button_ChangeRemark", "Button_3", "BtnKickOut"})
        EXPECT_FALSE(Find(leaders)) << leaders;
    EXPECT_TRUE(InRow("Member", kBob, "BtnChat") && !InRow("Member", kAnn, "BtnChat"));
    Press("Image_3");
    EXPECT_FALSE(Find("Frame_ChangeRemark"));
    EXPECT_EQ(Count(175), 0u);

    Press("Button_3_0");
    EXPECT_TRUE(Find(LobbyText(646)));
    Press("BtnConfirm");
    Confirm(485);
    EXPECT_FALSE(Find(windows::kUnion) || books->HasAnn());
    EXPECT_EQ(books->members.size(), 2u);
}

TEST_F(JoinTest, RefusingTheLastInvitationClosesTheList) {
    Enter({.showsNotices = false});
    Press("Image_BtnYQ");
    EXPECT_EQ(TextOf("Text_Decribe"), "");
    Press("BtnIgnore");
    Confirm(kDone);
    EXPECT_FALSE(Find("Herons"));
    Press("BtnIgnore");
    Confirm(326);
    EXPECT_TRUE(books->invitations.empty());
    EXPECT_FALSE(Find("BtnIgnore") || Find("dian"));
    Press("Image_BtnYQ");
    Confirm(326);

    phone->network = 0;
    Fill("Otters");
    Press("BtnSearch");
    Confirm(kOffline);
    Press("Button_Close");
    phone->network = 2;
    Refuse(164);
    Press("pBtnUnion");
    Confirm("Not now.");
    EXPECT_FALSE(Find(windows::kJoinUnion));
}
