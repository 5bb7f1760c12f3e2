#include <gmock/gmock.h>

#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/main/VK_QvBtnGameInfo.h"
#include "lobby/main/VK_QvLobbyLoading.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/main/hooks/SettingsHooks.h"
#include "tests/lobby/main/LobbyTest.h"

using testing::ElementsAre;

namespace {

size_t CountNodes(const Node& node) {
    size_t count = 1;
    for (const RefPtr<Node>& child : node.getChildren()) count += CountNodes(*child);
    for (const RefPtr<Node>& part : node.getParts()) count += CountNodes(*part);
    return count;
}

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
    static void OpenActivity(int id) {
        ActConfInfo activity;
        activity.iActID = id;
        activity.iOpenFlag = 1;
        activity.szEndTime.Set("2000000000");
        VK_LogicLayer::shareLogicLayer()->m_vcActConfInfo.push_back(activity);
    }
};

TEST_F(LobbyScreenTest, LoadingNeverGoesBack) {
    VK_QvLobbyLoading* loading = VK_QvLobbyLoading::create();
    scene->addChild(loading);
    loading->SetProNum(40);
    loading->SetProNum(30);
    EXPECT_TRUE(Find("40%"));
    EXPECT_EQ(loading->GetProNum(), 30);
}

TEST_F(LobbyScreenTest, ShowsThePlayerAndTheGamesInTheirOrder) {
    Enter();
    EXPECT_TRUE(Find("Anna"));
    EXPECT_TRUE(Find("1.23M"));
    EXPECT_THAT(GamesFromLeft(), ElementsAre(10, 11, 12, 13, 81, 87));
    StepSeconds(6);  // the hint on the head has gone
    Screenshot("lobby.png");
}

TEST_F(LobbyScreenTest, ALongListComesBackWhereItStoodAndTheArrowLeadsToItsStart) {
    for (int id = 210; id < 222; ++id)
        VK_LogicLayer::m_vcLobbyMainGameInfo.push_back({.iGameID = id, .iOrderNum = id});
    VK_QvLobbyLayer::m_fScollViewPosX = -500;
    Enter();
    StepSeconds(0.5f);
    EXPECT_FALSE(Find("pBtnGame10"));
    EXPECT_TRUE(Find("pBtnGame214"));
    Tap("pBtnLeft");
    StepSeconds(1);
    EXPECT_TRUE(Find("pBtnGame10"));
    EXPECT_FALSE(Find("pBtnGame214"));
    EXPECT_FALSE(Find("pBtnLeft"));
    EXPECT_EQ(VK_QvLobbyLayer::m_fScollViewPosX, 0);
}

// There are dozens of them, and each picture takes its time.
TEST_F(LobbyScreenTest, AGamesPictureIsReadOnceItsTileIsInSight) {
    constexpr int kLast = 221;
    Ship("skeleton eff_spine_VK_dt_mtree\n  slots tree\n  play animation 1\n");
    for (int id = 210; id <= kLast; ++id)
        VK_LogicLayer::m_vcLobbyMainGameInfo.push_back({.iGameID = id, .iOrderNum = id});
    Enter();
    const auto isRead = [&] {
        return TextureCache::getInstance()->getTextureForKey("eff_spine_VK_dt_mtree.png") != nullptr;
    };
    StepSeconds(1);
    EXPECT_FALSE(isRead());
    Find<ui::ScrollView>("BtnItemViews")->scrollToRight(0.1f, false);
    StepSeconds(0.5f);
    EXPECT_TRUE(Find("pBtnGame221"));
    EXPECT_TRUE(isRead());
}

TEST_F(LobbyScreenTest, AGameSaysWhyItCantBeEntered) {
    const std::pair<GameInfo, std::string> cases[] = {
        {{.iGameState = -1}, "This game isn't open yet."},
        {{.szErrorText = "Please update.", .iLvLimit = 13, .iLastVar = 300}, "Please update."},
        {{.iLvLimit = 13}, "From level 13"},
    };
    VK_LogicLayer::m_LobbyInfo.iVersion = 200;
    for (auto [game, text] : cases) {
        game.iGameID = 81;
        VK_LogicLayer::m_vcLobbyMainGameInfo = {game};
        Enter();
        Tap("pBtnGame81");
        Step(20);
        EXPECT_TRUE(Find(text)) << text;
    }
    EXPECT_EQ(VK_QvBtnGameInfo::WhyClosed({.iLvLimit = 12, .iLastVar = 200}), "");
}

// No reply comes for what was fetched a moment ago, so the lobby mustn't wait for one.
TEST_F(LobbyScreenTest, WhatIsKnownAlreadyIsUsedOnEntry) {
    constexpr int kCoinRanking = 55, kUnionTasks = 169, kRankingsBit = 33, kUnionBit = 17;
    VK_LogicLayer& logic = *VK_LogicLayer::shareLogicLayer();
    for (const int bit : {kRankingsBit, kUnionBit}) VK_LogicLayer::SetUserInfoFlagOneBit(bit, true);
    VK_LogicLayer::m_LobbyInfo.iGameConfFlag = 1 << 15;  // there is a second ranking
    VK_LogicLayer::m_UserInfo.iUnionID = 7;
    logic.m_AllRankInfo.gold[0] = {VK_LogicLayer::GetServerTime(), 0, {GoldRankingInfo{}}};
    UnionTaskInfo task{};
    task.szProgress.Set("5");
    task.szTarget.Set("5");
    logic.m_UnionAllInfo.tasks = {task};
    logic.m_UnionAllInfo.replyTime[UnionALLInfo::kTasks] = VK_LogicLayer::GetServerTime();
    Enter();
    ASSERT_TRUE(RunUntil([&] { return !server.Messages(kCoinRanking).empty(); }));
    EXPECT_EQ(server.Messages(kCoinRanking)[0].substr(sizeof(TXWebMsgHead), 4), Packed(int32_t{1}));
    EXPECT_THAT(server.Messages(kUnionTasks), testing::IsEmpty());
    EXPECT_GT(CountNodes(*Find("pBtnUnion")), CountNodes(*Find("pBtnPackages")));  // its red dot
}

TEST_F(LobbyScreenTest, IconsFillTheGridAndCountWhatWaits) {
    constexpr int kMissileBit = 59, kTaskWheelBit = 13, kHour = 3600;
    for (const int bit : {kMissileBit, kTaskWheelBit}) VK_LogicLayer::SetUserInfoFlagOneBit(bit, true);
    for (const int activity : {kActDigDig, kActIsland}) OpenActivity(activity);
    VKJcwbModel& dig = *VKJcwbModel::getInstance() = {};
    VK_QvIslandModel& island = *VK_QvIslandModel::getInstance() = {};
    dig.m_iEndTime = VK_LogicLayer::GetServerTime() + 3 * kHour + 10;
    dig.m_iDigNum = {1, 2, 4};
    Enter();
    EXPECT_EQ(Find("pBtnIslandGift")->getPosition(), Vec2(51, 310));
    EXPECT_EQ(Find("pBtnTaskWheel")->getPosition(), Vec2(-169, 210));
    EXPECT_EQ(TextOf("TitleLable"), "03:00:00");
    EXPECT_FALSE(Find("pIslandRedDianSp"));

    island.m_iLoaded = 1;
    island.m_iPearlNum = 150;
    StepSeconds(1.5f);
    EXPECT_EQ(TextOf("pIslandRedDianLabel"), "99");
    EXPECT_EQ(TextOf("RedDianLabel"), "7");
    EXPECT_EQ(TextOf("TitleLable"), "02:59:59");
    Screenshot("lobby_icons.png");
    dig = {};
    island = {};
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

TEST_F(LobbyScreenTest, WithoutGrowthFundsTheNextLevelAwardIsWhatHeGrowsFor) {
    Enter();
    const auto status = [](float level, const LevelAwardInfo& next) {
        VK_LogicLayer::m_UserInfo.fNowExp = level;
        VK_LogicLayer::shareLogicLayer()->m_LevelAward = next;
        std::pair<int, bool> kindAndShows;
        VK_QvLobbyLayer::sharedLobbyLayer()->GetGrowthFundsStatus(kindAndShows.first, kindAndShows.second);
        return kindAndShows;
    };
    EXPECT_EQ(status(4.9f, {5, 1'000, 0}), std::pair(2, false));
    EXPECT_EQ(status(5, {5, 0, 10}), std::pair(2, true));
    EXPECT_EQ(status(5, {}), std::pair(0, false));
}

TEST_F(LobbyScreenTest, TheButtonsOfTheTopRowDependOnThePlayer) {
    const auto shown = [this] {
        std::string names;
        for (const char* name :
             {"pBtnSendMoney", "pBtnSignIn", "pBtnAlms", "pBtnFBLoginReward", "pBtnReward"})
            names += Find(name) ? '1' : '0';
        return names;
    };
    VK_LogicLayer::m_LobbyInfo.iTopInfoValue = 1;
    Enter();
    EXPECT_EQ(shown(), "00001");
    constexpr int kWheelBit = 47;
    VK_LogicLayer::SetUserInfoFlagOneBit(kWheelBit, true);
    VK_LogicLayer::m_LobbyInfo.iTopInfoValue = 0;
    VK_LogicLayer::m_LobbyInfo.iSendMoneyVipLevel = 1;
    VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = 5'000;
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    Purse::TakeOver(Purse::kCoins, 100);
    user.iRemainReliefTimes = 1;
    user.iLoginAward[0] = 1;
    user.iChargeFlag = 1;
    lobby->CallBackRefreshMoney(0);
    EXPECT_EQ(shown(), "11110");
}

// Whoever changes what a dot stands for tells nobody.
TEST_F(LobbyScreenTest, DotsFollowWhatThePlayerHasDoneInAWindowAndOutlastAGame) {
    static bool hasNewRows = false;
    SettingsHooks::needsDot = [] { return hasNewRows; };
    StandInFor({windows::kSettings});
    int& newCards = VK_LogicLayer::shareLogicLayer()->m_iPackageAddFreeSpinProp;
    Enter();
    const auto parts = [this](const char* button) { return CountNodes(*Find(button)); };
    const size_t menu = parts("pBtnSet"), bag = parts("pBtnPackages"), vip = parts("pBtnVip");
    VK_LogicLayer::m_UserInfo.iTotalInfullNum = VK_LogicLayer::m_LobbyInfo.llVipInfullNum[0] = 100;
    Node::getEventDispatcher()->dispatchCustomEvent("PURCHASE_BOOKED");
    EXPECT_EQ(parts("pBtnVip"), vip + 1) << "the new level's award waits";
    hasNewRows = true;
    Enter();
    EXPECT_EQ(parts("pBtnSet"), menu + 1);
    lobby->CallBackLobbyEvent(kActionSettings);
    StepSeconds(0.5f);
    hasNewRows = false;
    newCards = 1;
    CloseWindows();
    StepSeconds(0.5f);
    EXPECT_EQ(parts("pBtnSet"), menu);
    EXPECT_EQ(parts("pBtnPackages"), bag + 1);
    Enter();  // after a table game
    EXPECT_EQ(parts("pBtnPackages"), bag + 1);
    newCards = 0;
}

// It was only hidden, and a game may tell the records alone what he has won.
TEST_F(LobbyScreenTest, BackFromAGameTheLobbyKnowsWhatHasComeMeanwhile) {
    constexpr int kNewMail = 47;
    const auto setMails = [this](int32_t count) {
        server.On(kNewMail, [count](Bytes) { return Packed(count, int32_t{0}); });
    };
    struct Game {
        const char* name;
        bool isSlot, hasHiddenLobby;
    };
    int64_t coins = 5'000'000;
    for (const Game& game :
         {Game{"script", false, true}, {"slot", true, true}, {"slot from their list", true, false}}) {
        SCOPED_TRACE(game.name);
        const auto leave = [&] {
            if (game.hasHiddenLobby) lobby->QuitSmallGame(0);
            if (game.isSlot) lobby->CallBackQuitSlotsGame();
        };
        setMails(0);
        Enter();
        StepSeconds(3);
        const size_t parts = CountNodes(*Find("pBtnMail")), questions = server.Messages(kNewMail).size();
        Clock::advance(60);
        setMails(1);
        Purse::TakeOver(Purse::kCoins, coins += 1'000'000);
        leave();
        EXPECT_TRUE(Find(ComMethod::GetMonyString(coins)));
        StepSeconds(3);
        EXPECT_GT(CountNodes(*Find("pBtnMail")), parts) << "no dot";
        leave();  // he has only looked into the next one
        StepSeconds(3);
        EXPECT_EQ(server.Messages(kNewMail).size(), questions + 1);
    }
}

TEST_F(LobbyScreenTest, WhoComesBackToASeatInAGameHasTheChatAfterwards) {
    constexpr int kChatConfigured = 3, kChatBit = 32;
    VK_LogicLayer::m_LobbyInfo.iGameConfFlag = 1 << kChatConfigured;
    VK_LogicLayer::SetUserInfoFlagOneBit(kChatBit, true);
    StandInFor({windows::kSmallChat});
    VK_LogicLayer::m_UserInfo.iGameID = VK_LogicLayer::m_UserInfo.iCenterServerID =
        VK_LogicLayer::m_UserInfo.iServerID = 81;
    Enter();
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSmallChat}));
}

// What is waiting: the picture of the activity, a number on it, and the badge that never says more than 99.
TEST_F(LobbyScreenTest, AnActivityShowsItsIconAndItsCoins) {
    static PopActInfo activity;
    activity.activity_btn_show = 9998;
    PopActHooks::info = [] { return &activity; };
    PopActHooks::buttonShows = [] { return true; };
    Purse::TakeOver(Purse::kActivityCoins, 7);
    StandInFor({windows::kPopupActivity});
    Enter();
    EXPECT_EQ(TextOf("pBtnActivity"), "7");
    Purse::TakeOver(Purse::kActivityCoins, 150);
    lobby->getEventDispatcher()->dispatchCustomEvent("LOBBY_REFRESH_ACT_ICON_NUM");
    EXPECT_EQ(TextOf("pBtnActivity"), "99");
    Screenshot("lobby_activity.png");
    Tap("pBtnActivity");
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kPopupActivity}));

    activity.activity_btn_show = kActionPopupActivity;  // which presses the same button
    lobby->OnBtnActivity(nullptr);
    EXPECT_EQ(opened.size(), 2u);
}

TEST_F(LobbyScreenTest, AsksForAwardsOfInvitationsIfTheServerSaysSo) {
    constexpr int kInviteAward = 104, kSendsCoins = 6;
    VK_LogicLayer::SetUserInfoFlagOneBit(kSendsCoins, true);
    for (const int check : {0, 1}) {
        VK_LogicLayer::m_LobbyInfo.iInviteCheck = check;
        VK_LogicLayer::m_LobbyInfo.iInviteSwitch = 1 - check;
        Enter();
        StepSeconds(1);
        EXPECT_EQ(std::ssize(server.Messages(kInviteAward)), check);
    }
}

TEST_F(LobbyScreenTest, OnlyAQuickWayBackFromSharingCountsAsAShare) {
    constexpr int kByMessage = 100, kMayBePaidBit = 1;
    VK_LogicLayer::SetUserInfoFlagOneBit(kMayBePaidBit, true);
    VK_LogicLayer::m_LobbyInfo.iShareReturnSwitch = 1;
    Enter();
    const auto isTakenUpAfter = [this](int seconds) {
        lobby->CallBackGameEnterBackGround();
        Clock::sleep(seconds);
        lobby->CallBackGameEnterForeGround();
        Step(5);
        return Find(g_szBaseText[kLineWait] + " (3)") != nullptr;
    };
    lobby->CallBackShare(kByMessage, {});
    EXPECT_FALSE(isTakenUpAfter(900));
    EXPECT_FALSE(isTakenUpAfter(1));  // that share is over
    lobby->CallBackShare(kByMessage, {});
    EXPECT_TRUE(isTakenUpAfter(899));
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
