// The lobby's buttons, and the small windows that ask the player something.
#include <gmock/gmock.h>

#include "common/messages/RunBlocking.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/main/VK_GuideGameLayer.h"
#include "lobby/main/VK_QvLobbyLevelAwardLayer.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "tests/lobby/main/LobbyTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class LobbyButtonsTest : public LobbyTest {
protected:
    ~LobbyButtonsTest() override {
        *VKPayTurnTableLModel::getInstance() = {};
        VK_QvCoinRankModel::destroyQvCoinRankModel();
    }
    // From now on `popupsAsked` counts how often the pop-ups go on.
    void EnterAndWatchPopups() {
        Enter();
        StepSeconds(0.5f);
        PopupQueueHooks::checkSpecialReturnEvents = [this] {
            ++popupsAsked;
            return 0;
        };
    }
    void EnterWithBothWheels() {
        constexpr int kTurntableBit = 56;
        StandInFor({windows::kPaidTurntable, windows::kSignInWheel});
        for (const int bit : {kTurntableBit, kWheelBit}) VK_LogicLayer::SetUserInfoFlagOneBit(bit, true);
        VK_LogicLayer::shareLogicLayer()->m_SignInWheel.bInfoLoaded = true;
        for (int tier = 1; tier <= 4; ++tier) VKPayTurnTableLModel::getInstance()->m_mapBaseInfo[tier] = {};
        Enter();
    }
    static constexpr int kTurntableState = 163, kWheelBit = 47;
    int popupsAsked = 0;
};

TEST_F(LobbyButtonsTest, EachButtonOpensItsWindow) {
    const std::pair<const char*, Opened> cases[] = {
        {"pBtnEvent", {windows::kEvents, -1}},
        {"BtnShop", {windows::kShop, 1}},
        {"pBtnAddMoney", {windows::kShop, 1}},
        {"pBtnPackages", {windows::kBag}},
        {"pBtnVip", {windows::kVip}},
        {"pBtnMail", {windows::kMail}},
        {"pBtnReward", {windows::kFirstCharge}},
    };
    StandInFor({windows::kEvents, windows::kShop, windows::kBag, windows::kVip, windows::kMail,
                windows::kFirstCharge});
    Enter();
    for (const auto& [button, window] : cases) {
        opened.clear();
        Tap(button);
        EXPECT_THAT(opened, ElementsAre(window)) << button;
    }
    opened.clear();
    Tap("pBtnMail");  // which is still open
    VK_LogicLayer::m_UserInfo.iChargeFlag = 1;
    Tap("pBtnReward");
    EXPECT_THAT(opened, IsEmpty());
}

// The server may tell them at any time.
TEST_F(LobbyButtonsTest, ATapCountsAlsoIfCoinsComeWhileTheFingerIsDown) {
    StandInFor({windows::kSignInWheel});
    VK_LogicLayer::SetUserInfoFlagOneBit(kWheelBit, true);
    VK_LogicLayer::shareLogicLayer()->m_SignInWheel.bInfoLoaded = true;
    Enter();
    lobby->scheduleOnce([this](float) { lobby->CallBackRefreshMoney(100); }, 0, "coins");
    Tap("pBtnSignIn");
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSignInWheel}));
}

TEST_F(LobbyButtonsTest, ReliefIsForThoseBelowTheLine) {
    constexpr int kReliefByShareBit = 43;
    StandInFor({windows::kReliefByShare});
    VK_LogicLayer::SetUserInfoFlagOneBit(kReliefByShareBit, true);
    VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = 5'000;
    Purse::TakeOver(Purse::kCoins, 4'999);
    Enter();
    Tap("pBtnAlms");
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kReliefByShare}));
    Purse::TakeOver(Purse::kCoins, 5'000);
    Tap("pBtnAlms");
    Step(5);
    EXPECT_EQ(Message(), g_szBaseText[kLineReliefLimit]);
    EXPECT_EQ(opened.size(), 1u);
}

TEST_F(LobbyButtonsTest, ThePaidTurntableComesBeforeTheDailyWheelWhileItHasAFreeSpin) {
    EnterWithBothWheels();
    for (const auto& [freeTier, window] :
         {std::pair(1, windows::kPaidTurntable), {0, windows::kSignInWheel}}) {
        opened.clear();
        server.On(kTurntableState, [tier = freeTier](Bytes) { return Packed(3, tier, 0); });
        Tap("pBtnSignIn");
        StepSeconds(0.5f);
        EXPECT_THAT(opened, ElementsAre(Opened{window}));
        EXPECT_EQ(Message(), "");
    }
}

TEST_F(LobbyButtonsTest, ARefusedPaidTurntableLeavesThePlayerHisFreeSpins) {
    const std::vector<Opened> expected{{windows::kSignInWheel}};
    EnterWithBothWheels();
    struct Case {
        const char* what;
        int refusal, freeSpins, end;
        bool opens;
    };
    for (const Case& each : {Case{"he has none", 9, 0, 0, false},
                             {"he has one", 9, 1, 0, true},
                             {"his login has expired", kLoginExpired, 1, 0, false},
                             {"the event is over", 9, 0, VK_LogicLayer::GetServerTime(), true}}) {
        SCOPED_TRACE(each.what);
        opened.clear();
        VK_LogicLayer::m_LobbyInfo.iSignInSpinNum[1] = each.freeSpins;
        VKPayTurnTableLModel::getInstance()->m_iEndTime = each.end;
        VKPayTurnTableLModel::getInstance()->m_iUserInfoLoaded = 1;
        server.On(kTurntableState,
                  [code = each.refusal](Bytes) { return WebReply::Refusal(code, "Not today."); });
        Tap("pBtnSignIn");
        StepSeconds(0.5f);
        EXPECT_EQ(Message(), each.opens ? "" : "Not today.");
        EXPECT_THAT(opened, each.opens ? expected : std::vector<Opened>());
        GameSceneBase::CloseMsgBox();
    }
}

TEST_F(LobbyButtonsTest, APaidSpinIsReachedAfterItsEventThoughAnAnswerWasLost) {
    EnterWithBothWheels();
    VKPayTurnTableLModel& wheels = *VKPayTurnTableLModel::getInstance();
    wheels.m_iEndTime = VK_LogicLayer::GetServerTime();
    server.On(kTurntableState, [](Bytes) { return Packed(0, 0, 1); });
    for (const char* lost : {"that to the login", "that to the purchase"}) {
        SCOPED_TRACE(lost);
        opened.clear();
        server.LoseAnswer(kTurntableState);
        VK_LogicLayer::shareLogicLayer()->SendPayTurnTableUserInfoReq(WebMsgWay::Background());
        StepSeconds(0.5f);
        Tap("pBtnSignIn");
        StepSeconds(0.5f);
        EXPECT_THAT(opened, ElementsAre(Opened{windows::kPaidTurntable}));
        wheels.m_iReadyTier = 0;  // he spins it
    }
}

TEST_F(LobbyButtonsTest, WhereOnlyThePaidTurntableWasTheButtonSaysThatItIsOver) {
    EnterWithBothWheels();
    VK_LogicLayer::SetUserInfoFlagOneBit(kWheelBit, false);
    VKPayTurnTableLModel::getInstance()->m_iEndTime = VK_LogicLayer::GetServerTime();
    VKPayTurnTableLModel::getInstance()->m_iUserInfoLoaded = 1;
    lobby->CallBackLobbyEvent(kActionSignIn);
    Step(5);
    EXPECT_FALSE(Find(g_szBaseText[kLineNotOpenYet])) << "nobody has asked";
    Tap("pBtnSignIn");
    EXPECT_TRUE(Find(g_szBaseText[kLineNotOpenYet]));
}

TEST_F(LobbyButtonsTest, ARaceWithoutAResultLetsThePopupsGoOn) {
    constexpr int kResult = 4113;
    StandInFor({windows::kCoinRaceResult});
    EnterAndWatchPopups();
    server.On(kResult, [](Bytes) { return WebReply::Refusal(9, "No race."); });
    lobby->ResumePopups();
    lobby->CallBackLobbyEvent(kActionCoinRaceResult);
    StepSeconds(0.5f);
    EXPECT_EQ(Message(), "");
    EXPECT_EQ(popupsAsked, 1);

    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    race.m_iActId = race.m_iLastLevel = race.m_iLastRank = 2;
    server.On(kResult, [](Bytes) { return std::string(56, '\0'); });
    lobby->ResumePopups();
    lobby->CallBackLobbyEvent(kActionCoinRaceResult);
    StepSeconds(0.5f);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kCoinRaceResult}));
    EXPECT_EQ(popupsAsked, 1);
    EXPECT_EQ(UserDefault::getInstance()->getIntegerForKey("coinrankopensettment_2_10004711"), 1);
}

TEST_F(LobbyButtonsTest, ARatingIsPaidAfterTheWayToTheStore) {
    constexpr int kAward = 180;
    VK_LogicLayer::m_LobbyInfo.szHaoPingURL = "https://store.example/game";
    server.On(kAward, [](Bytes) { return Packed(1, int32_t{kPropCoins}, 500); });
    EnterAndWatchPopups();
    lobby->CallBackLobbyEvent(kActionRate);
    StepSeconds(0.5f);
    Tap("VK_hp_btn_1.png");
    EXPECT_EQ(phone->browser, "https://store.example/game");
    EXPECT_FALSE(Find("VK_hp_btn_1.png"));
    StepSeconds(4);
    EXPECT_THAT(server.Messages(kAward), IsEmpty());
    EXPECT_TRUE(RunUntil([&] { return server.Messages(kAward).size() == 1; }));
    StepSeconds(1);
    EXPECT_EQ(popupsAsked, 0);
    EXPECT_TRUE(RunUntil([] { return VK_LogicLayer::m_UserInfo.iMoney == 1'235'067; }, 20));
    StepSeconds(0.3f);
    EXPECT_EQ(popupsAsked, 1);
}

TEST_F(LobbyButtonsTest, TheServerHearsWhatBecameOfASocialPrompt) {
    constexpr int kGuideEvent = 102;
    VK_LogicLayer::m_LobbyInfo.strSocialPage2 = "https://social.example/group";
    EnterAndWatchPopups();
    lobby->CallBackLobbyEvent(kActionSocialPage);
    StepSeconds(0.5f);
    EXPECT_FALSE(Find("Btn_Zan_G"));
    Tap("Button_Close");
    StepSeconds(0.5f);
    lobby->CallBackLobbyEvent(kActionSocialGroup);
    StepSeconds(0.5f);
    EXPECT_EQ(TextOf("Btn_Zan_G"), VK_QvGameText::g_szGameText[778]);
    Screenshot("lobby_social.png");
    Tap("Btn_Zan_G");
    StepSeconds(0.5f);
    EXPECT_THAT(phone->browser, testing::StartsWith("https://social.example/group"));
    EXPECT_EQ(popupsAsked, 2);
    std::vector<std::string> told;
    for (const std::string& message : server.Messages(kGuideEvent))
        told.push_back(message.substr(sizeof(TXWebMsgHead), 8));
    EXPECT_THAT(told, ElementsAre(Packed(0, 0), Packed(1, 1)));
}

TEST_F(LobbyButtonsTest, TheOfferOfTheVipChatLeadsToTheShop) {
    StandInFor({windows::kShop});
    VK_LogicLayer::m_UserInfo.iChargeFlag = 1;
    Enter();
    lobby->addChild(Node::create(), 100, "Lobby_ChatLayer");
    lobby->ShowVipChatChargeLayer(1, 20'000);
    StepSeconds(0.5f);
    Tap("BtnYellow");
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kShop, 1}));
    EXPECT_FALSE(Find("BtnYellow"));
    EXPECT_FALSE(Find("Lobby_ChatLayer"));
}

struct Host : IGameBaseCallBack {
    void CallBackLevelAward(int, int amount) override { awards.push_back(amount); }
    void CallBackGuideToGame() override { games.push_back(VK_GuideGameLayer::m_iGuideFlagGameID); }
    std::vector<int> awards, games;
};

TEST_F(LobbyButtonsTest, ALevelAwardWaitsForItsLevel) {
    Host host;
    const RefPtr<VK_QvLobbyLevelAwardLayer> window = VK_QvLobbyLevelAwardLayer::create();
    window->initAnidAwardMoney(1, 8'000, 13, &host);
    scene->addChild(window);
    StepSeconds(0.5f);
    VK_LogicLayer::m_UserInfo.fNowExp = 12.99f;
    Tap("pBtnConfirm");
    StepSeconds(0.5f);
    EXPECT_EQ(Find(VK_QvGameText::g_szGameText[347])->getOpacity(), 255);
    EXPECT_THAT(host.awards, IsEmpty());
    VK_LogicLayer::m_UserInfo.fNowExp = 13;
    Tap("pBtnConfirm");
    EXPECT_THAT(host.awards, ElementsAre(8'000));
    EXPECT_FALSE(window->isRunning());
}

class GameGuideTest : public LobbyTest {
protected:
    // Game 13 has no picture, and the lobby doesn't show 99.
    GameGuideTest() {
        std::string pictures = "sheet VK_select_game_word.plist\n  XK_yd_btn_other.png 200x60\n";
        for (const int game : {11, 12, 80, 81, 87, 99})
            pictures += "  XK_yd_" + std::to_string(game) + ".png 280x300\n";
        Ship(pictures);
        shipped.Write("guide_game_info.conf", R"([Guide_Info]
if_Open = 1
to_game_id = 11,99,12,13,80,81,87
cur_game_bei = 1000
user_min_money = 1000000
player_level_limit = 10
today_play_time = 3
last_succ_time = 1000
last_fail_time = 10,20,30
last_poup_time = 5
)");
        VK_LogicLayer::m_vcShowGamID = {10, 11, 12, 13, 80, 81, 87};
    }
    ~GameGuideTest() override { VK_LogicLayer::m_vcShowGamID.clear(); }

    static bool IsDue() { return VK_GuideGameLayer::IfShowGuideGameLayer(10, 5'000, 5, 4); }
    void Show() {
        ASSERT_TRUE(IsDue());
        scene->addChild(VK_GuideGameLayer::create(&host));
        Step();
    }
    std::vector<int> GamesOnShow() const {
        std::vector<int> games = {11, 12, 13, 80, 81, 87, 99};
        std::erase_if(games, [this](int game) { return !Find("pBtnGuide" + std::to_string(game)); });
        return games;
    }
    Host host;
};

TEST_F(GameGuideTest, ItComesOnlyAfterAGoodWinOfAPlayerWhoCanAffordMore) {
    const auto shows = VK_GuideGameLayer::IfShowGuideGameLayer;
    EXPECT_TRUE(IsDue());
    EXPECT_FALSE(shows(11, 5'000, 5, 4));
    EXPECT_FALSE(shows(10, 4'999, 5, 4));
    EXPECT_FALSE(shows(10, 5'000, 5, 3));
    EXPECT_FALSE(shows(10, 2'999'999'999, 3'000'000, 4));
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    user.fNowExp = 10;
    EXPECT_FALSE(IsDue());
    user.fNowExp = 10.5f;
    Purse::TakeOver(Purse::kCoins, 1'000'000);
    EXPECT_FALSE(IsDue());
}

TEST_F(GameGuideTest, ItsPagesGoRoundAndAChoiceIsTold) {
    Show();
    EXPECT_THAT(GamesOnShow(), ElementsAre(11, 12, 80, 81));
    Tap("pBtnSwitch");
    EXPECT_THAT(GamesOnShow(), ElementsAre(87));
    Tap("pBtnSwitch");
    Tap("pBtnGuide80");
    EXPECT_THAT(host.games, ElementsAre(80));
    EXPECT_THAT(GamesOnShow(), IsEmpty());
    StepSeconds(31);
    EXPECT_FALSE(IsDue());
}

TEST_F(GameGuideTest, EachRefusalKeepsItAwayForLonger) {
    for (const float quiet : {10.0f, 20.0f, 30.0f, 30.0f}) {
        Show();
        Tap("pBtnClose");
        StepSeconds(quiet - 1);
        EXPECT_FALSE(IsDue()) << quiet;
        StepSeconds(3);
    }
    EXPECT_TRUE(IsDue());
}

}  // namespace
