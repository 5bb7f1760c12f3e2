#include <gmock/gmock.h>

#include "lobby/main/VK_QvBtnGameInfo.h"
#include "tests/lobby/main/LobbyTest.h"

using testing::ElementsAre;

namespace {

class LobbyScreenTest : public LobbyTest {
protected:
    std::vector<int> GamesFromLeft() {
        std::vector<VK_QvBtnGameInfo*> buttons;
        for (const RefPtr<Node>& item : Find("BtnItemViews")->getChildren())
            buttons.push_back(dynamic_cast<VK_QvBtnGameInfo*>(item.get()));
        std::ranges::sort(buttons, {}, [](const Node* button) {
            return std::pair(button->getPositionX(), -button->getPositionY());
        });
        std::vector<int> games;
        for (const VK_QvBtnGameInfo* button : buttons) games.push_back(button->GetGameID());
        return games;
    }
};

TEST_F(LobbyScreenTest, ShowsThePlayerAndTheGamesInTheirOrder) {
    Enter();
    EXPECT_TRUE(Find("Anna"));
    EXPECT_TRUE(Find("1.23M"));
    EXPECT_THAT(GamesFromLeft(), ElementsAre(10, 11, 12, 13, 81, 87));
    StepSeconds(6);  // the hint on the head has gone
    Screenshot("lobby.png");
}

TEST_F(LobbyScreenTest, CoinsAndTicketsFollowEveryAward) {
    constexpr int kCoins = 3, kTickets = 26;
    Enter();
    lobby->CallBackGetAward(kCoins, 1'000'000);
    lobby->CallBackGetAward(kTickets, 999'879);
    EXPECT_TRUE(Find("2.23M"));
    EXPECT_TRUE(Find("999,999"));
    lobby->CallBackGetAward(kTickets, 1);
    EXPECT_TRUE(Find("1M"));
}

TEST_F(LobbyScreenTest, TheMenuOpensItsEntriesAndClosesBehindThem) {
    StandInFor({windows::kSettings});
    Enter();
    Tap("pBtnSet");
    StepSeconds(1);
    Screenshot("lobby_menu.png");
    Tap("pBtnSettings");
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSettings}));
    EXPECT_FALSE(Find("pBtnSettings"));
}

TEST_F(LobbyScreenTest, TheButtonsOfTheTopRowDependOnThePlayer) {
    const auto shown = [this] {
        std::string names;
        for (const char* name :
             {"pBtnSendMoney", "pBtnSignIn", "pBtnAlms", "pBtnFBLoginReward", "pBtnReward"})
            names += Find(name) ? '1' : '0';
        return names;
    };
    VK_LogicLayer::m_LobbyInfo.iSendMoneyVipLevel = 1;
    Enter();
    EXPECT_EQ(shown(), "01001");
    VK_LogicLayer::m_LobbyInfo.iSendMoneyVipLevel = 0;
    VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = 5'000;
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    user.iMoney = 100;
    user.iRemainReliefTimes = 1;
    user.iLoginAward[0] = 1;
    user.iChargeFlag = 1;
    lobby->CallBackRefreshMoney(0);
    EXPECT_EQ(shown(), "11110");
}

// What is waiting: the picture of the activity, a number on it, and the badge that never says more than 99.
TEST_F(LobbyScreenTest, AnActivityShowsItsIconAndItsCoins) {
    static PopActInfo activity;
    activity.activity_btn_show = 9998;
    Neighbours::Get().popAct = [] { return &activity; };
    Neighbours::Get().popActButtonShows = [] { return true; };
    VK_LogicLayer::m_UserInfo.iActiCoin = 150;
    StandInFor({windows::kPopupActivity});
    Enter();
    lobby->getEventDispatcher()->dispatchCustomEvent("LOBBY_REFRESH_ACT_ICON_NUM");
    EXPECT_EQ(TextOf("pBtnActivity"), "99");
    Screenshot("lobby_activity.png");
    Tap("pBtnActivity");
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kPopupActivity}));

    activity.activity_btn_show = kActionPopupActivity;  // which presses the same button
    lobby->OnBtnActivity(nullptr);
    EXPECT_EQ(opened.size(), 2u);
}

TEST_F(LobbyScreenTest, TheBackKeyAsksBeforeThePlayerIsLoggedOut) {
    Enter();
    PressBack();
    Step(5);
    EXPECT_EQ(Message(), g_szBaseText[36]);
    UserDefault::getInstance()->setIntegerForKey("today_into_game_10004711", 1);
    GameSceneBase::CloseMsgBox();
    Step(5);
    PressBack();
    Step(5);
    EXPECT_EQ(Message(), g_szBaseText[35]);
}

}  // namespace
