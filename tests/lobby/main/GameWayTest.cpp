#include <gmock/gmock.h>

#include "app/net/BBaseGameManage.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/main/hooks/ResourceHooks.h"
#include "tests/app/net/GameRooms.h"
#include "tests/lobby/main/LobbyTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kSlot = 81, kTable = 12, kBetting = 40, kFish = 200, kScript = 44;
constexpr int kZezo = 87, kNewZezo = 217;

class GameWayTest : public LobbyTest {
protected:
    GameWayTest() {
        ResourceHooks::open = [this](const GameResources& resources) {
            fetched = resources;
            return true;
        };
        StandInFor({windows::kSlotGame, windows::kBettingGame, windows::kFirstCharge});
        OpenRooms({kSlot, kTable, kBetting, kScript, kZezo});
    }
    ~GameWayTest() override { TellRooms({}, {}); }

    static void OpenRooms(const std::vector<int>& games) {
        std::vector<HttpRoomTypeRecord> types;
        std::vector<HttpServerInfo> rooms;
        for (const int game : games) {
            types.push_back(RoomType(game, game, "1000", "2000000", "10"));
            rooms.push_back(GameServer(game, game, game));
        }
        EXPECT_TRUE(TellRooms(types, rooms));
    }

    // The stand-in for a slot game.
    void LeaveSlot() { scene->removeChildByName("Slot_IntoGameLayer"); }
    void Into(const GameInfo& game) {
        LeaveSlot();
        opened.clear();
        fetched = {};
        GameSceneBase::CloseMsgBox();
        StepSeconds(1);  // two entries need half a second between them
        lobby->CallBackIntoGame(game);
        Step(3);
    }

    // He leaves the game, and taps a tile or the start button.
    void ReturnTo(int game, bool quickly) {
        lobby->CallBackQuitSlotsGame();
        if (!quickly) return Into({.iGameID = game});
        LeaveSlot();
        opened.clear();
        StepSeconds(1);
        UserDefault::getInstance()->setIntegerForKey("lastIntoGameID", game);
        Tap("pBtnQuickStart");
        Step(3);
    }

    GameResources fetched;
};

TEST_F(GameWayTest, EachKindOfGameHasItsWay) {
    Enter();
    Into({.iGameID = kSlot});
    EXPECT_EQ(Message(), "");
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotGame, 0, kSlot}));
    EXPECT_EQ(UserDefault::getInstance()->getIntegerForKey("lastIntoGameID"), kSlot);
    Into({.iGameID = kBetting});
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kBettingGame, 0, kBetting}));
    Into({.iGameID = kScript});
    EXPECT_EQ(fetched.module, "lua_c_plinko_game");
    writable.Write("game_fish/game_install.bat", "1");
    Into({.iGameID = kFish, .szLuaGameDir = "game_fish"});
    EXPECT_EQ(fetched.frame, GameResources::kFishView);
    Into({.iGameID = 14, .iIfDownRes = 1});
    EXPECT_TRUE(Find(g_szBaseText[kLineNotOpenYet]));
    Into({.iGameID = 15});
    EXPECT_EQ(Message(), g_szBaseText[kLineServerListFailed]);
    Into({.iGameID = kSlot, .iGameState = -1});
    EXPECT_TRUE(Find(g_szBaseText[kLineNotOpenYet]));
    EXPECT_THAT(opened, IsEmpty());
}

TEST_F(GameWayTest, CoinsAreCheckedAgainAfterAnEntryThatLedNowhere) {
    Purse::TakeOver(Purse::kCoins, 5);
    Enter();
    const auto expectCheck = [this] {
        Into({.iGameID = kSlot});
        EXPECT_EQ(Message(), "You need 1K coins for this game.");
        EXPECT_THAT(opened, IsEmpty());
        EXPECT_EQ(VK_LogicLayer::shareLogicLayer()->m_iEnterGameID, 0);
    };
    phone->CallbackWebReturnParam("auto_game_99");  // there's no such game
    expectCheck();
    GameSceneBase::CloseMsgBox();
    StepSeconds(1);
    phone->CallbackWebReturnParam("auto_game_81");
    Step(3);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotGame, 0, kSlot}));
    lobby->CallBackQuitSlotsGame();  // the player doesn't want its download
    expectCheck();
}

TEST_F(GameWayTest, KeptBackCoinsAreNotAddedToTheBalanceThatARoomHasTold) {
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    Purse::TakeOver(Purse::kCoins, 4'700);
    user.iLoginAward = {1, 0, 0, 0, 0, 300};
    user.iGameID = kSlot;
    user.iCenterServerID = user.iServerID = 7;
    StepSeconds(1);
    Enter();
    ASSERT_TRUE(RunUntil([&] { return !opened.empty(); }));
    EXPECT_EQ(user.iMoney, 5'000);
    lobby->QuitSmallGame(kSlot);
    StepSeconds(3);
    EXPECT_FALSE(Find("BtnGreen")) << "no award";
}

// It tells his whole balance in the end.
TEST_F(GameWayTest, KeptBackCoinsAreThereBeforeAScriptOpens) {
    constexpr int kSmallGameBit = 61, kScriptGame = 9999;
    using Lobby = VK_QvLobbyLayer;
    VK_LogicLayer::SetUserInfoFlagOneBit(kSmallGameBit, true);
    VK_LogicLayer::shareLogicLayer()->m_vcActConfInfo.push_back(
        {.iActID = kActDigDig, .szEndTime = "4000000000", .iOpenFlag = 1});
    const PopActInfo activity{
        .activity_btn_show = kScriptGame, .lua_game_dir = "game_act", .lua_game_main = "ActLayer"};
    PopActHooks::info = [&] { return &activity; };
    PopActHooks::smallGameButtonShows = [] { return true; };
    for (const auto open :
         {&Lobby::OnBtnActivity, &Lobby::OnBtnLuaActivity, &Lobby::OnBtnLuaSmallGame, &Lobby::OnBtnDigDig}) {
        Lobby::ResetLobbyEventAuto(0);
        Purse::TakeOver(Purse::kCoins, 4'700);
        VK_LogicLayer::m_UserInfo.iLoginAward = {1, 0, 0, 0, 0, 300};
        fetched = {};
        Enter();
        (*lobby.*open)(nullptr);
        EXPECT_NE(fetched.module, "");
        EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 5'000) << fetched.module;
    }
}

// Most of them lie in the game, and its opening hours no longer matter to him.
TEST_F(GameWayTest, WhoStillSitsInAGameNeedsNoCoinsForIt) {
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    Purse::TakeOver(Purse::kCoins, 5);
    user.iGameID = kSlot;
    user.iCenterServerID = user.iServerID = 7;
    StepSeconds(1);
    Enter();
    ASSERT_TRUE(RunUntil([&] { return !opened.empty(); }));
    EXPECT_EQ(Message(), "");
    lobby->CallBackQuitSlotsGame();
    Into({.iGameID = kSlot});
    EXPECT_EQ(Message(), "You need 1K coins for this game.") << "the seat is gone";
}

TEST_F(GameWayTest, WhatWaitsInOneVersionOfZezoIsReachedFromTheOtherWithoutCoins) {
    VK_LogicLayer::m_vcShowGameInfo.push_back({.iGameID = kNewZezo});
    OpenRooms({kSlot, kZezo, kNewZezo});
    Purse::TakeOver(Purse::kCoins, 5);
    Enter();
    UserDefault::getInstance()->setIntegerForKey("ZEZO_TYPE", kZezo);
    for (const bool quickly : {false, true}) {
        BBaseGameManage::NoteRoom(kNewZezo, kNewZezo, true);
        ReturnTo(kZezo, quickly);
        EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotGame, 0, kNewZezo})) << quickly;
    }
}

TEST_F(GameWayTest, ASeatWhoseRoomHasNotAnsweredIsStillReachedWithoutCoins) {
    Purse::TakeOver(Purse::kCoins, 5);
    Enter();
    StepSeconds(1);
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    user.iGameID = user.iCenterServerID = user.iServerID = kSlot;
    lobby->IntoEnterLockServer();
    Step(3);
    for (const bool quickly : {false, true}) {
        ReturnTo(kSlot, quickly);
        EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotGame, 0, kSlot})) << quickly;
    }
}

TEST_F(GameWayTest, ASecondEntryLeavesTheFirstAlone) {
    Enter();
    StepSeconds(1);
    lobby->IntoGame(kSlot, 8, 7, false);
    lobby->CallBackIntoGame({.iGameID = kBetting});
    lobby->TrackIntoGame(kTable, 2, 1, 4711, false);
    Step(3);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotGame, 0, kSlot}));
    EXPECT_EQ(VK_QvLobbyLayer::m_iIntoCenterServerID, 7);
    EXPECT_EQ(VK_QvLobbyLayer::m_iIFAutoGame, 1);
    EXPECT_EQ(VK_LogicLayer::shareLogicLayer()->m_iEnterGameID, kSlot);
}

TEST_F(GameWayTest, APageOpensNoGameWhileTheLobbyIsOffStage) {
    VK_LogicLayer::m_vcShowGameInfo.push_back({.iGameID = kBetting});
    Enter();
    StepSeconds(1);
    lobby->removeFromParent();  // as behind a list of rooms
    VK_QvLobbyLayer::ShowWebView("https://help.example/", nullptr, {}, 0, 0, 0, nullptr);
    phone->CallbackWebReturnParam("auto_game_40");
    EXPECT_THAT(opened, IsEmpty());
    EXPECT_EQ(VK_QvLobbyLayer::m_iIFAutoGame, 0);
}

TEST_F(GameWayTest, OnlyTheGameInWhichThePlayerStillSitsIsToldOfThatServer) {
    using Server = std::pair<int, int>;
    std::vector<Server> told;
    for (const char* window : {windows::kSlotGame, windows::kBettingGame}) {
        Windows::Add(window, [&](const WindowRequest&) {
            told.emplace_back(VK_QvLobbyLayer::m_iIntoCenterServerID, VK_QvLobbyLayer::m_iInfoServerID);
            return Node::create();
        });
    }
    VK_LogicLayer::m_vcShowGameInfo.push_back({.iGameID = kBetting});
    VK_LogicLayer::m_vcShowGameInfo.push_back({.iGameID = 82, .iGameState = -1});
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    Enter();
    const auto sitIn = [&](int game) {
        LeaveSlot();
        GameSceneBase::CloseMsgBox();
        StepSeconds(1);
        user.iGameID = game;
        user.iCenterServerID = 7;
        user.iServerID = 8;
        lobby->CallBackLobbyEvent(kActionNext);
        StepSeconds(0.3f);
        EXPECT_EQ(user.iGameID, 0);
    };
    sitIn(kSlot);
    lobby->CallBackQuitSlotsGame();
    Into({.iGameID = kSlot});
    sitIn(kBetting);
    lobby->QuitSmallGame(0);
    Into({.iGameID = kSlot});
    sitIn(82);  // it's closed
    Into({.iGameID = kSlot});
    EXPECT_THAT(told, ElementsAre(Server(7, 8), Server(), Server(7, 8), Server(), Server()));
}

TEST_F(GameWayTest, ThePlayerGetsHisVersionOfZezoIfItsOpenAndHeWatchesNoReplay) {
    auto& games = VK_LogicLayer::m_vcShowGameInfo;
    games.push_back({.iGameID = kNewZezo});
    Enter();
    const auto openedVersion = [&] {
        LeaveSlot();
        StepSeconds(1);
        opened.clear();
        lobby->CallBackLobbyEvent(kActionGame + kNewZezo, {}, {}, 1);
        Step(3);
        return opened.size() == 1 ? opened[0] : Opened{};
    };
    const Opened old{windows::kSlotGame, 0, kZezo}, chosen{windows::kSlotGame, 0, kNewZezo};
    EXPECT_EQ(openedVersion(), chosen);  // he hasn't played either
    EXPECT_EQ(openedVersion(), old);
    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
    EXPECT_EQ(openedVersion(), chosen);
    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = false;
    EXPECT_EQ(UserDefault::getInstance()->getIntegerForKey("beforeIntoSlotsGameID"), kZezo);

    const auto zezo = std::ranges::find(games, kZezo, &GameInfo::iGameID);
    for (const GameInfo& closed : {GameInfo{.iGameState = 2}, GameInfo{.iLastVar = 10'000}}) {
        zezo->iGameState = closed.iGameState;
        zezo->iLastVar = closed.iLastVar;
        EXPECT_EQ(openedVersion(), chosen) << closed.iGameState;
    }
    zezo->iLastVar = 0;
    EXPECT_EQ(openedVersion(), old);
    LeaveSlot();
    StepSeconds(1);
    opened.clear();
    lobby->IntoGame(kNewZezo, 8, 7, false);  // a table has told that he sits there
    Step(3);
    EXPECT_THAT(opened, ElementsAre(chosen));
    lobby->CallBackQuitSlotsGame();
    OpenRooms({kSlot, kNewZezo});
    EXPECT_EQ(openedVersion(), chosen);
}

TEST_F(GameWayTest, AnotherMessageLeavesTheQuestionAboutAnEarlierChoice) {
    VK_QvLobbyLayer::m_iAutoGameType = VK_QvLobbyLayer::kAskAboutGame;
    VK_QvLobbyLayer::m_iIFAutoGame = kSlot;
    Enter();
    ASSERT_EQ(Message(), g_szBaseText[kLineStillPlaying]);
    GameSceneBase::ShowMsgBox(0, "News!", kMsgTell, lobby);
    Tap("BtnGreen");
    StepSeconds(1.1f);
    ASSERT_EQ(Message(), g_szBaseText[kLineStillPlaying]);
    Tap("BtnGreen");
    StepSeconds(0.5f);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotGame, 0, kSlot}));
}

TEST_F(GameWayTest, AGameThatWaitsForTheLastOneIsForgottenWithTheLobby) {
    Enter();
    VK_LogicLayer::shareLogicLayer()->m_iSlotQuitEvent = 1;
    Into({.iGameID = kSlot});
    EXPECT_THAT(opened, IsEmpty());
    lobby->removeFromParent();
    StepSeconds(2);
    EXPECT_THAT(opened, IsEmpty());
}

TEST_F(GameWayTest, ADownloadAsksOnlyWhereItCosts) {
    const GameInfo game{
        .iGameID = 14, .szLuaGameDir = "game_new", .szLuaGameSize = "Load 5 MB?", .iIfDownRes = 1};
    struct Case {
        int network;
        bool isInstalled;
        std::string message;
        bool fetches;
    };
    const Case cases[] = {{0, true, g_szBaseText[kLineNoServer], false},
                          {1, false, "Load 5 MB?", false},
                          {2, false, "Load 5 MB?", false},
                          {1, true, "", true}};
    Enter();
    for (const Case& each : cases) {
        phone->network = each.network;
        if (each.isInstalled)
            writable.Write("game_new/game_install.bat", "1");
        else
            FileUtils::getInstance()->removeFile(writable.Path() + "game_new/game_install.bat");
        Into(game);
        EXPECT_EQ(Message(), each.message) << "network " << each.network;
        EXPECT_EQ(fetched.module == "game_new", each.fetches) << "network " << each.network;
        if (!each.message.empty()) Tap("BtnGreen");
    }
}

TEST_F(GameWayTest, AnotherChoiceEndsTheQuestionAboutADownload) {
    const GameInfo game{
        .iGameID = 14, .szLuaGameDir = "game_new", .szLuaGameSize = "Load 5 MB?", .iIfDownRes = 1};
    Enter();
    Into(game);
    ASSERT_EQ(Message(), "Load 5 MB?");
    Into({.iGameID = kSlot});
    LeaveSlot();
    StepSeconds(1.1f);
    EXPECT_EQ(Message(), "");
}

// The downloader hands back a copy of the record with a mark.
TEST_F(GameWayTest, ADownloadLeadsIntoItsGame) {
    Enter();
    Into({.iGameID = kBetting, .szLuaGameDir = "game_new", .szLuaGameSize = "Load?", .iIfDownRes = 1});
    StepSeconds(0.5f);
    Tap("BtnYellow");
    ASSERT_TRUE(RunUntil([&] { return fetched.game != nullptr; }));
    GameInfo game = *fetched.game;
    game.bResLoaded = true;
    Into(game);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kBettingGame, 0, kBetting}));
}

TEST_F(GameWayTest, QuickStartOpensTheServersGameAndLaterTheLastOne) {
    constexpr int kIsNewBit = 0;
    VK_LogicLayer::m_LobbyInfo.iQuickStartGame = kSlot;
    VK_LogicLayer::SetUserInfoFlagOneBit(kIsNewBit, true);
    VK_LogicLayer::m_UserInfo.iLoginAward = {1};
    UserDefault::getInstance()->setIntegerForKey("lastIntoGameID", kZezo);  // of another account
    Enter();
    const auto startQuickly = [&] {
        lobby->CallBackQuitSlotsGame();
        LeaveSlot();
        opened.clear();
        StepSeconds(1);
        Tap("pBtnQuickStart");
        Step(3);
        return opened;
    };
    EXPECT_THAT(startQuickly(), ElementsAre(Opened{windows::kSlotGame, 0, kSlot}));
    Into({.iGameID = kZezo});
    EXPECT_THAT(startQuickly(), ElementsAre(Opened{windows::kSlotGame, 0, kZezo}));
    Purse::TakeOver(Purse::kCoins, 5);
    EXPECT_THAT(startQuickly(), IsEmpty());
    EXPECT_EQ(Message(), g_szBaseText[kLineTooPoorToPlay]);
}

TEST_F(GameWayTest, QuickStartIntoAClosedGameOffersNoShop) {
    VK_LogicLayer::m_vcAllowedGameID = {kSlot};
    VK_LogicLayer::m_LobbyInfo.iQuickStartGame = kSlot;
    TellRooms({RoomType(kSlot, kSlot, "1000", "2000000", "10")}, {GameServer(kSlot, kSlot, kSlot, 1, 0, 0)});
    Enter();
    Tap("pBtnQuickStart");
    EXPECT_THAT(Message(), testing::StartsWith(g_szBaseText[kLineServerListRefused]));
    Tap("BtnGreen");
    Step(3);
    EXPECT_THAT(opened, IsEmpty());
}

}  // namespace
