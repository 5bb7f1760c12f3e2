#include <gmock/gmock.h>

#include <lua.hpp>

#include "app/hooks/LobbyHooks.h"
#include "lobby/logic/models/VK_QvTaskWheelModel.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "platform/WebEvent.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/Packed.h"
#include "tests/lobby/main/LobbyTest.h"

void RegisterLobbyMain();

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

class PopupChainTest : public LobbyTest {
protected:
    PopupChainTest() {
        RegisterLobbyMain();
        StandInFor({windows::kEvents, windows::kPictureBulletin, windows::kVipContact, windows::kShop,
                    windows::kSlotGame});
        for (auto* queue : {&login, &special, &back}) queue->clear();
        PopupQueueHooks::checkSpecialLoginEvents = [] { return 0; };
        PopupQueueHooks::findLoginEvent = [this] { return Next(login); };
        PopupQueueHooks::checkSpecialReturnEvents = [this] { return Next(special); };
        PopupQueueHooks::findReturnEvent = [this] { return Next(back); };
    }
    // The queues ask the lobby whether a window may open.
    int Next(std::vector<int>& queue) {
        while (!queue.empty()) {
            const int action = queue.front();
            queue.erase(queue.begin());
            if (lobby->JudgeAutoLobbyEventById(action) > 0) return action;
        }
        return 0;
    }
    // Each window closes, and the next one comes.
    std::vector<std::string> RunChain() {
        opened.clear();
        size_t before = 0;
        do {
            before = opened.size();
            StepSeconds(0.3f);
            CloseWindows();
            StepSeconds(0.3f);
        } while (opened.size() > before);
        std::vector<std::string> names;
        for (const Opened& window : opened) names.push_back(window.window);
        return names;
    }
    // He plays a game, and the lobby comes anew. Then that pop-up is due.
    void ComeBackFrom(int game, int popup) {
        StepSeconds(1);  // two entries need half a second between them
        if (game != 0) lobby->CallBackIntoGame({.iGameID = game});
        StepSeconds(0.1f);
        GameSceneBase::CloseMsgBox();
        CloseWindows();
        back = {popup};
        Enter();
    }
    std::vector<int> login, special, back;
};

TEST_F(PopupChainTest, AfterTheLoginWindowsComeOneByOneAndOnceADay) {
    NewsHooks::eventsAreDue = NewsHooks::pictureBulletinIsDue = [] { return true; };
    VK_LogicLayer::m_LobbyInfo.iVipConnectsValue = 6;  // seconds, not a level
    login = {kActionEvents, kActionPictureBulletin, kActionVipContact, kActionIsland};
    Enter();
    EXPECT_THAT(RunChain(), ElementsAre(windows::kEvents, windows::kPictureBulletin, windows::kVipContact));
    // The same player logs in again on the same day.
    LobbyHooks::loggedOut();
    login = {kActionEvents, kActionVipContact};
    Enter();
    EXPECT_THAT(RunChain(), IsEmpty());
    EXPECT_THAT(login, IsEmpty()) << "they were asked for";
}

TEST_F(PopupChainTest, TheVipContactIsForPlayersOfItsLevel) {
    VK_LogicLayer::m_LobbyInfo.iLobbyEventValue = 1;
    login = {kActionVipContact};
    Enter();
    EXPECT_THAT(RunChain(), IsEmpty());
}

TEST_F(PopupChainTest, GoesOnWhereNothingOpens) {
    NewsHooks::pictureBulletinIsDue = [] { return true; };
    Enter();
    RunChain();
    for (const int action : {kActionInvitationCode, kActionFirstSmallGame}) {
        for (const char* code : {"null", "12", "abc_12", "a_b_12", "a_b_996"}) {
            UserDefault::getInstance()->setStringForKey("key_af_link_code", code);
            special = {kActionPictureBulletin};
            lobby->CallBackLobbyEvent(action);
            StepSeconds(0.3f);
            EXPECT_THAT(special, IsEmpty()) << action << " " << code;
            CloseWindows();
        }
    }
    constexpr int kWheelInfo = 199, kSignInBit = 9, kWheelBit = 47;
    for (const int bit : {kSignInBit, kWheelBit}) VK_LogicLayer::SetUserInfoFlagOneBit(bit, true);
    VK_LogicLayer::m_LobbyInfo.iSignInSpinNum[1] = 1;
    server.On(kWheelInfo, [](Bytes) { return WebReply::Refusal(9, "No wheel today."); });
    special = {kActionSignIn, kActionPictureBulletin};
    opened.clear();
    lobby->ResumePopups();
    EXPECT_TRUE(RunUntil([&] { return Message() == "No wheel today."; }));
    GameSceneBase::CloseMsgBox();
    StepSeconds(0.5f);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kPictureBulletin}));
}

// His seat there stays noted until the game's script has read it.
TEST_F(PopupChainTest, ADeclinedFishGameDoesNotComeBackButTheNextWindowDoes) {
    constexpr int kFish = 200;
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    VK_LogicLayer::m_vcShowGameInfo.push_back(
        {.iGameID = kFish, .szLuaGameDir = "game_fish", .szLuaGameSize = "Load 5 MB?"});
    NewsHooks::pictureBulletinIsDue = [] { return true; };
    login = {kActionPictureBulletin};
    user.iGameID = kFish;
    user.iCenterServerID = user.iServerID = 7;
    StepSeconds(1);
    Enter();
    ASSERT_TRUE(RunUntil([&] { return Message() == "Load 5 MB?"; }));
    Tap("BtnGreen");
    StepSeconds(0.5f);
    EXPECT_EQ(Message(), "");
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kPictureBulletin}));
    EXPECT_EQ(user.iGameID, 0);
}

// He may decline its download.
TEST_F(PopupChainTest, OnlyASlotThatHasOpenedEndsTheLoginsWindows) {
    constexpr int kSlot = 81;
    const Opened slot{windows::kSlotGame, 0, kSlot}, bulletin{windows::kPictureBulletin};
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    NewsHooks::pictureBulletinIsDue = [] { return true; };
    login = {kActionPictureBulletin, kActionPictureBulletin};
    StepSeconds(1);
    Enter();
    for (const bool opens : {false, true}) {
        SCOPED_TRACE(opens);
        opened.clear();
        user.iGameID = user.iCenterServerID = user.iServerID = kSlot;
        CloseWindows();
        ASSERT_TRUE(RunUntil([&] { return !opened.empty(); }));
        if (opens) lobby->QuitSmallGame(kSlot);
        scene->removeChildByName("Slot_IntoGameLayer");
        lobby->CallBackQuitSlotsGame();
        StepSeconds(0.5f);
        std::vector<Opened> expected{slot};
        if (!opens) expected.push_back(bulletin);
        EXPECT_EQ(opened, expected);
    }
}

TEST_F(PopupChainTest, NothingCoversWhatThePlayerHasOpenedMeanwhile) {
    constexpr int kChatCloses = 13, kSearch = 103;
    StandInFor({windows::kVip, windows::kChat, windows::kPlayerCard});
    server.On(kSearch, [](Bytes) {
        SearchUserInfoRes found;
        found.iUserID = 77;
        return found;
    });
    NewsHooks::pictureBulletinIsDue = [] { return true; };
    const RefPtr<Node> bar = Node::create();  // lies in front of the chat, and afterwards behind the windows
    NewsHooks::broadcastBar = [&] { return bar.get(); };
    Enter();
    lobby->addChild(bar, 9);
    RunChain();
    const auto expectOneAfter = [&](const char* window) {
        SCOPED_TRACE(window);
        EXPECT_THAT(opened, ElementsAre(testing::Field(&Opened::window, window)));
        opened.clear();
    };
    const auto expectBulletinOnlyAfter = [&](const char* window) {
        expectOneAfter(window);
        CloseWindows();
        StepSeconds(0.5f);
        expectOneAfter(windows::kPictureBulletin);
        CloseWindows();
    };
    special = {kActionPictureBulletin};
    opened.clear();
    Tap("pBtnVip");
    lobby->CallBackCloseShop(1);  // it has led there
    StepSeconds(1);
    expectBulletinOnlyAfter(windows::kVip);

    special = {kActionPictureBulletin};
    lobby->CallBackShowUserInfoBySlotsBull(77);
    lobby->ResumePopups();
    StepSeconds(1);
    expectBulletinOnlyAfter(windows::kPlayerCard);

    special = {kActionPictureBulletin};
    lobby->ShowLobbyChatLayer(-1);
    lobby->ResumePopups();
    StepSeconds(1);
    EXPECT_EQ(opened.size(), 1u);
    opened.clear();
    lobby->CallBackCommEvent(kChatCloses, 0, 0, 0, 0, 0);
    StepSeconds(0.5f);
    expectOneAfter(windows::kPictureBulletin);
}

TEST_F(PopupChainTest, AfterAGameOtherWindowsComeAndNotTooOften) {
    constexpr int kMissile = 47;
    StandInFor({windows::kBettingGame});
    ASSERT_TRUE(TellRooms({RoomType(81, 1, "1", "9000000", "1"), RoomType(12, 2, "1", "9000000", "1"),
                           RoomType(kMissile, 3, "1", "9000000", "1")},
                          {GameServer(81, 7, 1), GameServer(12, 8, 2), GameServer(kMissile, 9, 3)}));
    NewsHooks::pictureBulletinIsDue = [] { return true; };
    Enter();
    RunChain();
    const auto comeBack = [&](int game) {
        ComeBackFrom(game, kActionPictureBulletin);
        return RunChain();
    };
    EXPECT_THAT(comeBack(0), IsEmpty());
    EXPECT_THAT(comeBack(12), IsEmpty()) << "he has only seen its rooms";
    EXPECT_THAT(comeBack(81), ElementsAre(windows::kPictureBulletin));
    StepSeconds(60);
    EXPECT_THAT(comeBack(81), IsEmpty());
    StepSeconds(70);
    EXPECT_THAT(comeBack(kMissile), ElementsAre(windows::kPictureBulletin));
}

TEST_F(PopupChainTest, AWheelThatHasASpinOpensWithoutHoldingTheLobby) {
    constexpr int kWheel = 4122, kWheelBit = 13;
    ASSERT_TRUE(TellRooms({RoomType(81, 1, "1", "9000000", "1")}, {GameServer(81, 7, 1)}));
    StandInFor({windows::kTaskWheel});
    VK_LogicLayer::SetUserInfoFlagOneBit(kWheelBit, true);
    VK_QvTaskWheelModel& wheel = *VK_QvTaskWheelModel::getInstance();
    wheel.m_iLoaded = 1;
    server.On(kWheel, [](Bytes) { return Packed(TaskWheelHead{.iCanGetReward = 1}, int32_t{0}); });
    Enter();
    RunChain();
    ComeBackFrom(81, kActionTaskWheel);
    StepSeconds(0.1f);
    server.DelayAnswers(1);
    ASSERT_TRUE(RunUntil([&] { return !server.Messages(kWheel).empty(); }));
    EXPECT_EQ(wheel.m_iCanGetReward, 0) << "the lobby has waited for the answer";
    opened.clear();
    EXPECT_TRUE(RunUntil([&] { return !opened.empty(); }));
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kTaskWheel}));
    EXPECT_THAT(server.Messages(kWheel), SizeIs(1)) << "a second question would hold the lobby";
    VK_QvTaskWheelModel::destroyQvTaskWheelModel();
}

TEST_F(PopupChainTest, ALateWheelLeavesTimeForWhatThePlayerHasJustAnswered) {
    constexpr int kWheel = 4122, kWheelBit = 13;
    StandInFor({windows::kTaskWheel});
    Enter();
    RunChain();
    VK_LogicLayer::SetUserInfoFlagOneBit(kWheelBit, true);
    VK_QvTaskWheelModel::getInstance()->m_iLoaded = VK_QvTaskWheelModel::getInstance()->m_iCanGetReward = 1;
    GameSceneBase::ShowMsgBox(0, "Load 5 MB?", kMsgAsk, lobby);
    Tap("BtnYellow");
    lobby->CallBackHandleWebMsg(kWheel, 0, {});
    EXPECT_THAT(opened, IsEmpty());
    StepSeconds(0.5f);
    lobby->CallBackHandleWebMsg(kWheel, 0, {});
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kTaskWheel}));
    VK_QvTaskWheelModel::destroyQvTaskWheelModel();
}

TEST_F(PopupChainTest, SlotsThatAGameHasUnlockedAreThereWhenItEnds) {
    constexpr int kRankingsBit = 33;
    VK_LogicLayer::SetUserInfoFlagOneBit(kRankingsBit, true);
    StandInFor({windows::kRankWidget, windows::kBroadcastBar});
    VK_LogicLayer::m_LobbyInfo.iSlotShowLevel = 20;
    VK_LogicLayer::shareLogicLayer()->AddShowGameID();
    Enter();
    EXPECT_FALSE(Find("pBtnGame80"));
    EXPECT_THAT(opened, IsEmpty());
    lobby->addChild(Node::create(), 2, "SmallChat");
    VK_LogicLayer::m_UserInfo.fNowExp = 20;
    const Vec2 middle = std::exchange(GameSceneBase::m_ptSceneMid, {360, 640});
    lobby->QuitSmallGame(0);
    GameSceneBase::m_ptSceneMid = middle;  // the game turns the screen back when it goes
    Step(5);
    EXPECT_TRUE(Find("pBtnGame80"));
    Node* area = Find("BtnItemViews")->getParent();
    EXPECT_EQ(area->getPosition(), middle);
    const auto place = [this](Node* part) {
        return std::ranges::find(lobby->getChildren(), part, &RefPtr<Node>::get);
    };
    EXPECT_LT(place(area), place(Find("SmallChat"))) << "their edge covers the chat";
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kRankWidget}, Opened{windows::kBroadcastBar}));
}

TEST_F(PopupChainTest, ANewPlayerIsLedThroughHisFirstSteps) {
    for (const int bit : {0, 61, 45, 50}) VK_LogicLayer::SetUserInfoFlagOneBit(bit, true);
    PopActHooks::smallGameButtonShows = [] { return true; };
    Enter();
    for (const int action : {15, 31, 65, 56, 51, 0}) EXPECT_EQ(lobby->JudgeAutoLobbyEventAllNext(), action);
}

TEST_F(PopupChainTest, OnlyWinnersAreAskedForARating) {
    struct Case {
        int64_t atDaybreak, beforeGame, now;
        bool isAsked;
    };
    const Case cases[] = {{0, 0, 1000, false},
                          {0, 1900, 2000, false},
                          {1500, 0, 2000, false},
                          {1499, 1899, 2000, true},
                          {0, 0, 5'000'000'000, true}};
    writable.Write("lobby_base_info.conf",
                   "[share_win_limit]\nmoney_limit=1000\nwin_limit=100\nday_win_limit=500\n");
    Enter();
    for (const Case& each : cases) {
        UserDefault::getInstance()->setStringForKey("today_beginMoney_10004711",
                                                    std::to_string(each.atDaybreak));
        VK_LogicLayer::shareLogicLayer()->m_llEnterMoney = each.beforeGame;
        Purse::TakeOver(Purse::kCoins, each.now);
        EXPECT_EQ(lobby->CheckCanShowHaoping(true), each.isAsked)
            << each.atDaybreak << " " << each.beforeGame;
    }
}

// A game that the player has chosen while leaving another is tried once: it may be closed by now.
TEST_F(PopupChainTest, TheNextGameDoesntStandInTheWayForEver) {
    VK_LogicLayer& logic = *VK_LogicLayer::shareLogicLayer();
    Enter();
    RunChain();
    logic.m_iSlotQuitEvent = 10'099;
    lobby->CallBackLobbyEvent(kActionNext);
    StepSeconds(0.3f);
    EXPECT_EQ(logic.m_iSlotQuitEvent, 0);
}

TEST_F(PopupChainTest, AnAccountToBeDeletedIsAskedAboutFirst) {
    constexpr int kKeep = 158;
    server.On(kKeep, [](Bytes) { return ""; });
    VK_LogicLayer::m_UserInfo.iDeleteAccountState = 3;
    Enter();
    StepSeconds(0.5f);
    ASSERT_EQ(Message(), VK_QvGameText::g_szGameText[601]);
    Tap("BtnYellow");
    EXPECT_TRUE(RunUntil([&] { return server.Messages(kKeep).size() == 1; }));
}

// A push message leads somewhere else than the pop-ups.
TEST_F(PopupChainTest, APushMessageOpensItsWindowInTheirPlace) {
    constexpr int kOpenMail = 4;
    StandInFor({windows::kMail});
    NewsHooks::eventsAreDue = [] { return true; };
    login = {kActionEvents};
    VK_LogicLayer::m_UserInfo.iSpreaderID = 0;
    phone->m_iFireBaseExtraFlag = 1;
    phone->m_iFireBaseEventID = kOpenMail;
    Enter();
    StepSeconds(0.5f);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kMail}));
}

// What the login has kept back comes as an award, the one or the other.
TEST_F(PopupChainTest, KeptBackCoinsArePaid) {
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    Purse::TakeOver(Purse::kCoins, 0);
    user.iLoginAward = {1, 0, 500, 0, 0, 300};
    Enter();
    StepSeconds(3);
    EXPECT_EQ(user.iMoney, 0);
    Tap("BtnGreen");
    StepSeconds(3);
    EXPECT_FALSE(Find("BtnGreen"));
    EXPECT_EQ(user.iMoney, 300);
}

// The room of a game would know them already, and here they'd come again.
TEST_F(PopupChainTest, WhileKeptBackCoinsAreShownNoGameOpens) {
    VK_LogicLayer::m_UserInfo.iLoginAward = {1, 0, 0, 0, 0, 300};
    const int64_t before = VK_LogicLayer::m_UserInfo.iMoney;
    Enter();
    StepSeconds(3);
    PressBack();
    StepSeconds(0.5f);
    EXPECT_EQ(Message(), g_szBaseText[35]) << "does he want to leave, not to play";
    GameSceneBase::CloseMsgBox();
    WebEvent::Post("enter?auto_game_81");
    StepSeconds(0.5f);
    EXPECT_THAT(opened, IsEmpty());
    Tap("BtnGreen");
    StepSeconds(1);
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, before + 300);
    WebEvent::Post("enter?auto_game_81");
    StepSeconds(0.5f);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotGame, 0, 81}));
}

class InvitationTest : public LobbyTest {
protected:
    static constexpr int kBind = 40;
    InvitationTest() { VK_LogicLayer::m_UserInfo.iSpreaderID = 0; }
    std::string Code() { return UserDefault::getInstance()->getStringForKey("key_af_link_code", "0"); }
};

TEST_F(InvitationTest, ACodeIsKeptUntilTheServerHasHeardOfIt) {
    UserDefault::getInstance()->setStringForKey("key_af_link_code", "1234567");
    phone->network = 0;
    Enter();
    StepSeconds(0.5f);
    EXPECT_EQ(Code(), "1234567");
    phone->network = 2;
    server.On(kBind, [](Bytes) { return Packed(int32_t{250}, FixedText<20>("1234817")); });
    Enter();
    EXPECT_TRUE(RunUntil([&] { return Code() == "null"; }));
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iSpreaderID, 1234567);
}

// The server's word on the coins has it already.
TEST_F(InvitationTest, WhatTheLoginHasKeptBackCountsOnce) {
    Purse::TakeOver(Purse::kCoins, 1000);
    VK_LogicLayer::m_UserInfo.iLoginAward = {0, 0, 0, 0, 0, 300};
    UserDefault::getInstance()->setStringForKey("key_af_link_code", "1234567");
    server.On(kBind, [](Bytes) { return Packed(int32_t{0}, FixedText<20>("1300")); });
    Enter();
    ASSERT_TRUE(RunUntil([&] { return Code() == "null"; }));
    StepSeconds(1);
    Tap("BtnGreen");
    StepSeconds(3);
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 1300);
}

// The small game uses up its own codes only.
TEST_F(InvitationTest, TheSmallGameLeavesTheInviter) {
    Enter();
    const std::pair<const char*, const char*> codes[] = {
        {"1234567", "1234567"}, {"a_b_996", "null"}, {"a_b_12", "null"}, {"0", "null"}};
    for (const auto& [before, after] : codes) {
        UserDefault::getInstance()->setStringForKey("key_af_link_code", before);
        lobby->CallBackLobbyEvent(kActionFirstSmallGame);
        EXPECT_EQ(Code(), after) << before;
    }
}

class SharingTest : public LobbyTest {
protected:
    static constexpr int kAward = 180, kSocial = 1, kAwardIsDue = 3;
    SharingTest() {
        VK_LogicLayer::m_LobbyInfo.iShareAward = 1;
        VK_LogicLayer::m_LobbyInfo.strShareUrl = "https://share.example/?a=1";
        VK_LogicLayer::m_LobbyInfo.strSharePicture = "big win.png";
        VK_LogicLayer::SetUserInfoFlagOneBit(kAwardIsDue, true);
    }
};

TEST_F(SharingTest, AShareIsPaidOnceAndALostConnectionDoesntSpendIt) {
    Enter();
    lobby->CallBackShare(kSocial, {});
    EXPECT_EQ(
        phone->shareUrl,
        "https://share.example/?a=1&pictureName=big%20win.png&shareType=1&languageType=0&userId=10004711");
    phone->network = 0;
    phone->SendShareLogByPlatformType(7, 1, {});
    StepSeconds(0.5f);
    EXPECT_TRUE(VK_LogicLayer::GetUserInfoFlagOneBit(kAwardIsDue));
    EXPECT_EQ(Message(), "");

    phone->network = 2;
    server.On(kAward, [](Bytes) { return Packed(1, int32_t{kPropCoins}, 500); });
    lobby->CallBackShare(kSocial, {});
    phone->SendShareLogByPlatformType(7, 0, {});  // the player has cancelled it
    lobby->CallBackShare(kSocial, {});
    phone->SendShareLogByPlatformType(7, 1, {});
    EXPECT_TRUE(RunUntil([&] { return !VK_LogicLayer::GetUserInfoFlagOneBit(kAwardIsDue); }));
    EXPECT_EQ(server.Messages(kAward).size(), 1u);
    EXPECT_TRUE(RunUntil([] { return VK_LogicLayer::m_UserInfo.iMoney == 1'235'067; }, 20));
}

// The platform doesn't say how these end.
TEST_F(SharingTest, AShareByMessageIsPaidIfTheOtherApplicationHasOpened) {
    constexpr int kByMessage = 100;
    server.On(kAward, [](Bytes) { return Packed(int32_t{0}); });
    Enter();
    for (const int hasOpened : {0, 1}) {
        phone->m_iMessageOpenResult = hasOpened;
        lobby->CallBackShare(kByMessage, {});
        StepSeconds(7);
        EXPECT_EQ(std::ssize(server.Messages(kAward)), hasOpened);
    }
}

TEST_F(SharingTest, AScriptHearsOfItsShareAndItsAdvertisement) {
    ScriptHost& scripts = *ScriptHost::getInstance();
    scripts.executeString(
        "heard = '' function hear(...) heard = heard .. table.concat({...}, ' ') .. ';' end");
    Enter();
    for (const int kind : {VK_QvLobbyLayer::kShareHandler, VK_QvLobbyLayer::kAdHandler}) {
        lua_getglobal(scripts.getState(), "hear");
        lobby->RegisterLuaHandler(kind, scripts.makeHandler(-1));
        lua_pop(scripts.getState(), 1);
    }
    lobby->ShareFromLuaGame("&level=3", 22, 5);
    EXPECT_EQ(phone->shareKind, 12);
    EXPECT_THAT(phone->shareUrl, testing::EndsWith("&shareType=22&languageType=0&userId=10004711&level=3"));
    lobby->ShareFromLuaGame({}, 23, 6);  // there's no such way
    phone->SendShareLogByPlatformType(12, 1, {});
    lobby->SmallLuaGameLookAdSuccess(VK_QvLobbyLayer::kAdHandler);
    lobby->UnregisterLuaHandler(VK_QvLobbyLayer::kAdHandler);
    lobby->SmallLuaGameLookAdSuccess(VK_QvLobbyLayer::kAdHandler);
    EXPECT_TRUE(scripts.executeString("assert(heard == '22 1 12;1;', heard)"));
    EXPECT_THAT(server.Messages(kAward), IsEmpty());
}

TEST_F(SharingTest, EachKindHasItsTargetAndItsPage) {
    VK_LogicLayer::m_LobbyInfo.strShareUrl2 = "https://second.example/";
    struct Case {
        int kind, target;
        std::string url;
    };
    const Case cases[] = {
        {1, 7, "share.example/?a=1&pictureName="},    {9, 12, "share.example/?a=1&pictureName="},
        {19, 12, "share.example/?a=1&pictureName="},  {26, 7, "second.example/?pictureName="},
        {100, 9, "share.example/?a=1&shareType=100"}, {101, 6, "share.example/?a=1&shareType=101"}};
    Enter();
    for (const Case& each : cases) {
        lobby->CallBackShare(each.kind, {});
        EXPECT_EQ(phone->shareKind, each.target) << "kind " << each.kind;
        EXPECT_THAT(phone->shareUrl, testing::StartsWith("https://" + each.url)) << "kind " << each.kind;
    }
}

TEST_F(SharingTest, LikesOfWhatVipsHaveWonArePaidWhileRewardsAreLeft) {
    constexpr int kHasLiked = 11;
    VK_LogicLayer::m_UserInfo.iVipChatState = 1;
    server.On(kAward, [](Bytes) { return Packed(int32_t{1}, int32_t{1}, int32_t{500}); });
    Enter();
    for (int likes = 0; likes < 2; ++likes) lobby->CallBackCommEvent(kHasLiked, 0, 0, 0, 0, 0);
    StepSeconds(0.5f);
    EXPECT_EQ(server.Messages(kAward).size(), 1u);
}

}  // namespace
