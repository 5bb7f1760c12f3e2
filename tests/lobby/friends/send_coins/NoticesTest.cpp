#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/Lobby_ChatLayer.h"
#include "lobby/friends/mail/VK_MailLayer.h"
#include "lobby/friends/send_coins/VK_QvInviteSendLayer.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyGuideLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/hooks/SendCoinsHooks.h"
#include "tests/lobby/friends/FriendsTest.h"

namespace {

using SendGuide = FriendsTest;

TEST_F(SendGuide, WalksThroughSamplesAndMovesNoCoins) {
    LogIn();
    Screenshot("send-guide.png");  // from now on there is something to draw its veils with
    VK_LogicLayer::SetUserInfoFlagOneBit(38, true);
    Lobby().addChild(make<VK_QvSendMoneyGuideLayer>(&Lobby()), 200, "Guide");
    Press("BtnNextGuide");
    TapAt({100, 100});
    EXPECT_TRUE(Find("Tulvi"));
    Press("BtnNextGuide");
    Press("BtnNextGuide");
    EXPECT_EQ(TextOf("ConfirmedAmount"), "2,000,000");
    Screenshot("send-guide.png");
    Find<Layer>("Guide")->setTouchEnabled(false);
    Find("BtnNextGuide")->setVisible(false);
    Press("BtnSendNow");
    Find("Guide")->find("BtnNextGuide")->setVisible(true);
    Find<Layer>("Guide")->setTouchEnabled(true);
    Press("BtnNextGuide");
    Confirm(LobbyText(165));
    Confirm(LobbyText(505));
    Press("BtnNextGuide");
    EXPECT_TRUE(Find(LobbyText(509)) && Find("BtnClaim"));
    Press("BtnNextGuide");
    Press("BtnNextGuide");

    EXPECT_FALSE(Find("Guide") || VK_MailLayer::Opened() || Find("BtnHistory") ||
                 HasFlag(UserFlag::kSendCoinsGuide));
    EXPECT_EQ(VK_QvSendMoneyGuideLayer::m_iInGuideFlag, 0);
    EXPECT_EQ(Count(102), 1);
    EXPECT_EQ(Count(50) + Count(46) + Count(154), 0);
    EXPECT_EQ(User().iMoney, 20'000'000);
}

class Invitation : public FriendsTest {
protected:
    Invitation() {
        writable.Write("lobby_base_info.conf", R"([invite_send_money]
send_money_vip = 0
send_money_time = 600
send_money_info_0 = 4711,1,1,1000,myself
send_money_info_1 = 5005,100,99,0,finn_writes
send_money_info_2 = 5001,too short
send_money_person_info_0 = 5006,200,98.5,3,gus_writes
)");
    }
};

TEST_F(Invitation, TheChatOpensItsPopUp) {
    LogIn();
    Lobby().CallBackInitInviteSendMoney();
    VK_QvInviteSendLayer::shared()->ShowInviteBull();
    VK_QvInviteSendLayer::shared()->removeFromParent();
    Lobby().ShowLobbyChatLayer(kGus);
    StepSeconds(0.5f);
    const size_t searches = Count(103);
    Press("BtnInvitation");
    EXPECT_TRUE(Find("@gus_writes"));
    Screenshot("send-invitation.png");
    Press("BtnCancelInvitation");
    Press("BtnInvitation");
    EXPECT_TRUE(Find("@gus_writes"));
    EXPECT_EQ(Count(103), searches + 1);

    Press("BtnContact");
    EXPECT_EQ(Device().clipboard + "," + Device().shared, "gus_writes,");
    StepSeconds(2.5f);
    EXPECT_EQ(Device().shared, "17|gus_writes|");
}

TEST(InvitersPercentage, LiesBetweenItsLeastAndAlmostAll) {
    EXPECT_EQ(InviteSettings::Inviter{.leastPercent = 99.99}.PercentText(), "99.99%");
    EXPECT_EQ(InviteSettings::Inviter{.leastPercent = 100}.PercentText(), "100.00%");
    for (int draw = 0; draw < 100; ++draw) {
        const double percent = std::stod(InviteSettings::Inviter{.leastPercent = 98.5}.PercentText());
        EXPECT_TRUE(percent >= 98.5 && percent <= 99.99) << percent;
    }
}

TEST_F(Invitation, TheBannerHoldsBroadcastsBackOnlyWhileItIsUp) {
    LogIn();
    Purse::TakeOver(Purse::kCoins, 10'999'999);
    EXPECT_FALSE(VK_QvInviteSendLayer::CanShow());
    Purse::Add(Purse::kCoins, 1);
    EXPECT_TRUE(VK_QvInviteSendLayer::CanShow());

    const auto shows = SendCoinsHooks::invitationShows;
    Lobby().CallBackInitInviteSendMoney();
    VK_QvInviteSendLayer::shared()->ShowInviteBull();
    EXPECT_FALSE(VK_QvInviteSendLayer::CanShow());
    ASSERT_TRUE(FindChatUser(LobbyChat().m_vcPrivateUser, kGus));
    StepSeconds(9.5f);
    EXPECT_TRUE(shows());
    StepSeconds(1);
    EXPECT_FALSE(shows() || Find("BtnViewInvitation"));

    VK_QvInviteSendLayer::shared()->ShowInviteBull();
    StepSeconds(1.2f);
    Press("BtnViewInvitation");
    EXPECT_TRUE(Find("@gus_writes") && !shows());
    EXPECT_EQ(FindChatUser(LobbyChat().m_vcPrivateUser, kGus)->m_iNewMsgNum, 0);
    Press("BtnCancelInvitation");

    VK_QvInviteSendLayer::shared()->ShowInviteBull();
    const RefPtr<Node> lobby = &Lobby();
    lobby->removeFromParent();
    EXPECT_FALSE(shows());
}

}  // namespace
