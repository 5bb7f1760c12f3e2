#include <gmock/gmock.h>

#include "tests/app/net/GameRooms.h"
#include "tests/lobby/main/LobbyTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kSlot = 81, kTable = 12, kBetting = 40, kFish = 200, kScript = 44;

class GameWayTest : public LobbyTest {
protected:
    GameWayTest() {
        Neighbours::Get().open = [this](const GameResources& resources) {
            fetched = resources;
            return true;
        };
        StandInFor({windows::kSlotGame, windows::kBettingGame, windows::kFirstCharge});
        std::vector<HttpRoomTypeRecord> types;
        std::vector<HttpServerInfo> rooms;
        for (const int game : {kSlot, kTable, kBetting, kScript}) {
            types.push_back(RoomType(game, game, "1000", "2000000", "10"));
            rooms.push_back(GameServer(game, game, game));
        }
        EXPECT_TRUE(TellRooms(types, rooms));
    }
    ~GameWayTest() override { TellRooms({}, {}); }

    void Into(const GameInfo& game) {
        opened.clear();
        fetched = {};
        GameSceneBase::CloseMsgBox();
        StepSeconds(1);  // two entries need half a second between them
        lobby->CallBackIntoGame(game);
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
    Into({.iGameID = 14, .iIfDownRes = 1});
    EXPECT_TRUE(Find(g_szBaseText[27]));
    Into({.iGameID = 15});
    EXPECT_EQ(Message(), g_szBaseText[9]);
    Into({.iGameID = kSlot, .iGameState = -1});
    EXPECT_TRUE(Find(g_szBaseText[27]));
    EXPECT_THAT(opened, IsEmpty());
}

TEST_F(GameWayTest, CoinsAreCheckedAgainAfterAnEntryThatLedNowhere) {
    VK_LogicLayer::m_UserInfo.iMoney = 5;
    Enter();
    lobby->IntoGame(99, 0, 0, false);  // there's no such game
    Into({.iGameID = kSlot});
    EXPECT_EQ(Message(), "You need 1K coins for this game.");
    EXPECT_THAT(opened, IsEmpty());
}

TEST_F(GameWayTest, ASlotGameIsToldOnWhichServerThePlayerStillSits) {
    using Server = std::pair<int, int>;
    Server told;
    Windows::Add(windows::kSlotGame, [&](const WindowRequest&) {
        told = {VK_QvLobbyLayer::m_iIntoCenterServerID, VK_QvLobbyLayer::m_iInfoServerID};
        return Node::create();
    });
    Enter();
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    user.iGameID = kSlot;
    user.iCenterServerID = 7;
    user.iServerID = 8;
    lobby->IntoEnterLockServer();
    Step(3);
    EXPECT_EQ(told, Server(7, 8));
    EXPECT_EQ(user.iGameID, 0);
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
    const Case cases[] = {{0, true, g_szBaseText[3], false},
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
    }
}

TEST_F(GameWayTest, QuickStartGoesWhereThePlayerWasLast) {
    VK_LogicLayer::m_vcAllowedGameID = {kSlot, kTable};
    VK_LogicLayer::m_LobbyInfo.iQuickStartGame = kSlot;
    Enter();
    Tap("pBtnQuickStart");
    Step(3);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotGame, 0, kSlot}));
    VK_LogicLayer::m_UserInfo.iMoney = 5;
    lobby->OnBtnQuickStart(nullptr);
    Step(3);
    EXPECT_EQ(Message(), g_szBaseText[33]);
}

}  // namespace
