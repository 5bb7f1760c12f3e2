#include <gmock/gmock.h>

#include "app/hooks/PurchaseHooks.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/ChatFollower.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "slots/framework/entry/SlotThemes.h"
#include "slots/framework/entry/Slot_IntoGameLayer.h"
#include "slots/framework/slotlobby/Slot_BtnMoreGameInfo.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"
#include "slots/framework/view/Slot_ResLoader.h"
#include "slots/framework/windows/NoticeWindows.h"
#include "slots/framework/windows/SlotWinHistory.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/RoomServer.h"
#include "tests/kit/SlotArt.h"
#include "tests/kit/SlotLobbyArt.h"
#include "tests/lobby/main/LobbyTest.h"
#include "tests/slots/TestTheme.h"

void RegisterSlotsFramework();

using testing::ElementsAre;
using testing::IsEmpty;

namespace SLOTCOMMON_NS {

namespace {

constexpr int kOnlineNum = 9;  // the web message

class SlotLobbyTest : public LobbyTest {
protected:
    SlotLobbyTest() {
        WriteSlotArt(shipped);
        WriteSlotLobbyArt(shipped);
        RegisterSlotsFramework();
        StandInFor({windows::kSlotGame, windows::kShop, windows::kFirstCharge, windows::kChat,
                    windows::kPlayerCard, windows::kSlotHistory, SlotWindow::kRanking});
        Offer({80, 81, 82, 85});
        constexpr int kSendsCoins = 6, kMayChat = 32;
        for (const int bit : {kSendsCoins, kMayChat}) VK_LogicLayer::SetUserInfoFlagOneBit(bit, true);
        VK_LogicLayer::m_LobbyInfo.iGameConfFlag = 1 << 3;  // there is a chat
    }
    ~SlotLobbyTest() override {
        if (SlotLobby()) SlotLobby()->removeFromParent();
        VK_LogicLayer::m_vcSlotGameInfo.clear();
        LobbyChat().m_vcPrivateUser.clear();
        LobbyChat().m_QuestionActState = {};
        TellRooms({}, {});
    }

    // A room for each of them, which 5 play in.
    void Offer(std::initializer_list<int> games) {
        std::vector<HttpRoomTypeRecord> types;
        std::vector<HttpServerInfo> rooms;
        VK_LogicLayer::m_vcSlotGameInfo.clear();
        for (const int game : games) {
            VK_LogicLayer::m_vcSlotGameInfo.push_back(
                {.iGameID = game, .iOrderNum = -game, .szGameName = "Slot " + std::to_string(game)});
            types.push_back(RoomType(game, game, "1000", "20000000", "10"));
            rooms.push_back(GameServer(game, game, game));
        }
        EXPECT_TRUE(TellRooms(types, rooms));
    }
    static GameInfo& Game(int id) {
        return *std::ranges::find(VK_LogicLayer::m_vcSlotGameInfo, id, &GameInfo::iGameID);
    }
    // From the main lobby, as a tap on its entry does it.
    void Open(int gameToShow = 0) {
        Enter();
        // Two entries need half a second between them.
        EXPECT_TRUE(RunUntil([&] {
            lobby->CallBackIntoGame({.iEntryKind = -2, .iGameID = gameToShow});
            return SlotLobby() != nullptr;
        }));
        StepSeconds(1);
    }
    static Slot_MoreGameLayer* SlotLobby() { return Slot_MoreGameLayer::sharedMoreGameLayer(); }
    std::string SlotMessage() const { return Find("MsgBoxPanel") ? TextOf("MsgBoxPanel") : ""; }
};

TEST_F(SlotLobbyTest, LiesOverTheLobbyAndEntersGames) {
    Offer({80, 81, 82, 83, 84, 85, 86, 87, 88, 89, 90, 92});
    VK_LogicLayer::m_UserInfo.fNowExp = 8.95f;  // which is a little less as a float
    Open(85);
    ASSERT_TRUE(SlotLobby());
    EXPECT_FALSE(lobby->isVisible());
    EXPECT_TRUE(Find("ItemHandle"));
    EXPECT_TRUE(Find("1,234,567"));
    EXPECT_TRUE(Find("8"));
    EXPECT_TRUE(Find("95%"));
    Screenshot("slot_lobby.png");

    Tap("BtnSlot92");
    Step(3);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotGame, 0, 92}));

    Tap("BtnBack");
    Step(3);
    EXPECT_FALSE(SlotLobby());
    EXPECT_TRUE(lobby->isVisible());
}

TEST_F(SlotLobbyTest, TheHeadWearsTheFrameOfANewVip) {
    Ship("picture vorn_headProp_101.png 120x120");
    VK_LogicLayer::m_LobbyInfo.llVipInfullNum[0] = 1000;
    Open();
    EXPECT_FALSE(Find("UserIconKuang"));
    VK_LogicLayer::m_UserInfo.iTotalInfullNum = 1000;
    StepSeconds(1.1f);
    EXPECT_TRUE(Find("UserIconKuang"));
}

TEST_F(SlotLobbyTest, WaitsBehindTheGameAndHelpsWhoComesBackWithoutCoins) {
    RoomServer room;
    ShipTestRules(shipped);
    RegisterSlotsFramework();  // the real game
    AddSlotTheme<Test_GameView>(kSlotRivo);
    VK_LogicLayer::m_vcShowGameInfo.push_back({.iGameID = kSlotRivo, .szGameName = "Fortune"});
    TellRooms({RoomType(kSlotRivo, 1, "100", "20000000", "1")}, {GameServer(kSlotRivo, 7, 1, room.Port())});
    Open();
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    user.iGameID = user.iCenterServerID = user.iServerID = 40;  // a seat that is gone by now
    Tap("BtnSlot80");
    ASSERT_TRUE(RunUntil([] { return Slot_BaseGameLogic::m_baseLocalInfo.m_bAuthenOK; }));
    EXPECT_EQ(user.iGameID, 0);
    EXPECT_FALSE(SlotLobby()->isVisible());

    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = 777;
    Slot_BaseGameView::shareGameView()->CallBackLeaveGameEvent(Slot_MoreGameDelegate::kOfferCoins);
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    EXPECT_TRUE(RunUntil([] { return !Slot_IntoGameLayer::sharedIntoGameLayer(); }));
    EXPECT_TRUE(SlotLobby()->isVisible());
    EXPECT_TRUE(Find("777"));
    EXPECT_TRUE(Find("Fortune"));
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kFirstCharge}));
    SlotThemes::Add(kSlotRivo, {});
    Slot_BaseGameLogic::m_baseLogicInfo = {};
    Slot_BaseGameLogic::m_baseLocalInfo = {};
}

TEST_F(SlotLobbyTest, AnotherGameThatHeChoosesWhileLeavingFollows) {
    constexpr SLOT_SUB_GAME_ID kGames[] = {kSlotRivo, kSlotJjbx};
    RoomServer room;
    ShipTestRules(shipped);
    Ship(
        "sheet VK_game_icon_ui.plist\n  VK_game_icon_84.png 230x230\n  VK_game_icon_87.png 230x230\n"
        "  VK_game_icon_95.png 230x230\n");
    RegisterSlotsFramework();
    std::vector<HttpRoomTypeRecord> types;
    std::vector<HttpServerInfo> rooms;
    for (const SLOT_SUB_GAME_ID game : kGames) {
        AddSlotTheme<Test_GameView>(game);
        VK_LogicLayer::m_vcShowGameInfo.push_back({.iGameID = game});
        types.push_back(RoomType(game, game, "100", "20000000", "1"));
        rooms.push_back(GameServer(game, game, game, room.Port()));
    }
    TellRooms(types, rooms);
    Open();
    UserDefault::getInstance()->setIntegerForKey("lastIntoGameID", kSlotJjbx);
    Tap("BtnSlot80");
    ASSERT_TRUE(RunUntil([] { return Slot_BaseGameLogic::m_baseLocalInfo.m_bAuthenOK; }));
    room.Send(kSlotBaseInfo, TestBaseInfo());
    ASSERT_TRUE(RunUntil([this] { return Find("total_bet"); }));
    StepSeconds(1);
    Tap("Slot_v_RD_top_btn_more.png");
    Tap("Slot_v_RD_top_btn_quit.png");
    StepSeconds(0.5f);
    TapAt({640 - 203, 360 - 225 + 208});  // the last one is the first to be suggested

    EXPECT_TRUE(RunUntil([this] { return Find(g_szBaseText[kLineWait]); })) << "he sees that it comes";
    EXPECT_TRUE(RunUntil([] { return Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID == kSlotJjbx; }));
    EXPECT_EQ(VK_LogicLayer::shareLogicLayer()->m_iSlotQuitEvent, 0) << "\"back\" would lead there once more";
    ASSERT_TRUE(RunUntil([] { return Slot_BaseGameLogic::m_baseLocalInfo.m_bAuthenOK; }));
    StepSeconds(1);
    room.Send(kSlotBaseInfo, TestBaseInfo());
    ASSERT_TRUE(RunUntil([this] { return Find("total_bet"); }));
    StepSeconds(1);

    int checks = 0;
    PurchaseHooks::checkBalance = [&] { ++checks; };
    Tap("spin");
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    EXPECT_TRUE(RunUntil([] { return !Slot_IntoGameLayer::sharedIntoGameLayer(); }));
    EXPECT_TRUE(SlotLobby()->isVisible());
    EXPECT_EQ(checks, 1) << "the room books what the spin wins";
    PurchaseHooks::checkBalance.Clear();
    for (const SLOT_SUB_GAME_ID game : kGames) SlotThemes::Add(game, {});
    Slot_BaseGameLogic::m_baseLogicInfo = {};
    Slot_BaseGameLogic::m_baseLocalInfo = {};
}

TEST_F(SlotLobbyTest, WhoStillSitsElsewhereIsLedThere) {
    constexpr int kBettingGame = 40, kSitsElsewhere = 1;
    RoomServer room;
    room.On(kGameAuthenReq, [](Bytes) {
        GameAuthenRes res{};
        res.cResult = kSitsElsewhere;
        res.iGameID = kBettingGame;
        res.iServerID = res.iLockServerID = 7;
        return RoomMessage(kGameAuthenRes, res);
    });
    StandInFor({windows::kBettingGame});
    ShipTestRules(shipped);
    RegisterSlotsFramework();  // the real game
    AddSlotTheme<Test_GameView>(kSlotRivo);
    VK_LogicLayer::m_vcShowGameInfo.push_back({.iGameID = kBettingGame});
    TellRooms({RoomType(kSlotRivo, 1, "100", "20000000", "1")}, {GameServer(kSlotRivo, 7, 1, room.Port())});
    Open();
    Tap("BtnSlot80");
    ASSERT_TRUE(RunUntil([this] { return Find("MsgBoxPanel"); }));
    StepSeconds(0.5f);
    Tap("BtnConfirm");
    EXPECT_TRUE(RunUntil([&] { return !opened.empty(); }, 2));
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kBettingGame, 0, kBettingGame}));
    SlotThemes::Add(kSlotRivo, {});
    Slot_BaseGameLogic::m_baseLogicInfo = {};
    Slot_BaseGameLogic::m_baseLocalInfo = {};
}

// How many tiles there are, and whether the player can drag them.
TEST_F(SlotLobbyTest, GamesFillTheScreenOrCanBeDragged) {
    const struct {
        std::initializer_list<int> games;
        int columns;
        bool isDraggable;
    } kCases[] = {
        {{80, 81, 82}, 4, false},
        {{80, 81, 82, 85}, 3, false},
        {{80, 81, 82, 83, 84, 86, 87, 88}, 4, false},
        {{80, 81, 82, 83, 84, 86, 87, 88, 89}, 5, true},
        {{80, 81, 82, 83, 84, 86, 87, 85}, 4, true},
        {{80, 81, 82, 100}, 4, false},  // one without pictures
    };
    for (const auto& [games, columns, isDraggable] : kCases) {
        SCOPED_TRACE(games.size());
        Offer(games);
        Open();
        auto* list = Find<ui::ListView>("SlotGames");
        ASSERT_TRUE(list);
        EXPECT_EQ(list->getItems().size(), columns);
        EXPECT_EQ(list->isTouchEnabled(), isDraggable);
        for (const auto& column : list->getItems()) EXPECT_EQ(column->getChildren().size(), 2);
        SlotLobby()->removeFromParent();
        Step();
    }
}

TEST_F(SlotLobbyTest, TellsWhyAGameIsClosed) {
    Game(80).iLvLimit = 13;
    Game(81).iGameState = 0;
    Game(81).szErrorText = "Back on Monday";
    Purse::TakeOver(Purse::kCoins, 5);
    Open();
    Tap("BtnSlot80");
    EXPECT_TRUE(Find("From level 13"));
    StepSeconds(1);
    Tap("BtnSlot81");
    EXPECT_TRUE(Find("Back on Monday"));
    StepSeconds(1);
    Tap("BtnSlot82");
    Step(3);
    EXPECT_EQ(SlotMessage(), "You need 1K coins for this game.");
    EXPECT_THAT(opened, IsEmpty());
    Screenshot("slot_lobby_message.png");
    Tap("BtnConfirm");
    StepSeconds(0.2f);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kFirstCharge}));
}

TEST_F(SlotLobbyTest, QuickStartTakesTheLastGameOrTheFirstOpenOne) {
    const struct {
        const char* name;
        int last;
        int vipFor80, levelFor81, stateOf82;
        int entered;
        std::string message;
    } kCases[] = {
        {"the last one", 82, 0, 0, 1, 82, ""},
        {"none yet", 0, 0, 0, 1, 80, ""},
        {"the last one is for others", 80, 3, 0, 1, 81, ""},
        {"nothing is open", 81, 3, 50, 0, 0, "You need level 50 for this game."},
    };
    Offer({80, 81, 82});
    Open();
    for (const auto& c : kCases) {
        SCOPED_TRACE(c.name);
        opened.clear();
        UserDefault::getInstance()->setIntegerForKey("lastIntoGameID", 12);  // a table game
        UserDefault::getInstance()->setIntegerForKey("lastIntoSlotGameID", c.last);
        Game(80).iVipLimit = c.vipFor80;
        Game(81).iLvLimit = c.levelFor81;
        Game(82).iGameState = c.stateOf82;
        StepSeconds(1);
        Tap("BtnQuickStart");
        Step(3);
        EXPECT_EQ(SlotMessage(), c.message);
        EXPECT_EQ(opened.empty() ? 0 : opened[0].id, c.entered);
        scene->removeChildByName("Slot_IntoGameLayer");
    }
}

TEST_F(SlotLobbyTest, JackpotsGrowToWhatTheServersHaveTold) {
    const auto shown = [this](int amount) { return Find(ComMethod::GetMonyString(amount, 1)) != nullptr; };
    Slot_JackpotInfo::SetJackpot(80, 5'000'000);
    Slot_JackpotInfo::SetJackpot(82, 100);
    Open();
    EXPECT_FALSE(shown(5'000'000));
    Slot_JackpotInfo::SetJackpot(80, 7'000'000);
    Slot_JackpotInfo::SetJackpot(81, 8'000'000);
    SlotLobby()->CallBackRefresh();
    EXPECT_TRUE(shown(4'840'000));
    EXPECT_TRUE(shown(0));
    EXPECT_TRUE(shown(8'000'000));
    Step(3);
    EXPECT_TRUE(shown(4'840'030));
    EXPECT_TRUE(shown(3));
    // The other side of the plate.
    StepSeconds(5.4f);
    EXPECT_FALSE(shown(8'000'000));
    StepSeconds(3.4f);
    EXPECT_TRUE(shown(8'000'000));
    EXPECT_EQ(Slot_JackpotInfo::GetJackpot(86), 600'000'000);
    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
    for (const int game : {80, 81}) Slot_JackpotInfo::SetJackpot(game, 10);
    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = false;
    EXPECT_EQ(Slot_JackpotInfo::GetJackpot(81), 8'000'000);
    EXPECT_EQ(UserDefault::getInstance()->getStringForKey("jackpot_80"), "7000000");
}

TEST_F(SlotLobbyTest, ADownloadIsWholeOnceItsLastFileIsThere) {
    GameInfo game;
    game.iIfDownRes = 1;
    game.szLuaGameDir = "meadow";
    const std::string folder =
        Slot_ResLoader::RootDirOf(Slot_ResLoader::kVersion, "meadow").substr(writable.Path().size());
    EXPECT_FALSE(Slot_MoreGameLayer::CheckFilesDownloadIcon(game));
    writable.Write(folder + "files.dat", "first.png 0123\nlast.png 4567\nfirst.png and more\n\n");
    writable.Write(folder + "first.png", "1");
    EXPECT_FALSE(Slot_MoreGameLayer::CheckFilesDownloadIcon(game));
    writable.Write(folder + "last.png", "2");
    EXPECT_TRUE(Slot_MoreGameLayer::CheckFilesDownloadIcon(game));
}

// The main lobby is hidden meanwhile.
TEST_F(SlotLobbyTest, TheChatPaysLikesHereAndCanLeadAway) {
    constexpr int kPayForLike = 11, kLeave = 14, kAward = 180;
    VK_LogicLayer::m_UserInfo.iVipChatState = 1;
    server.On(kAward, [](Bytes) { return Packed(int32_t{1}, int32_t{1}, int32_t{500}); });
    Open();
    lobby->CallBackCommEvent(kPayForLike, 0, 0, 0, 0, 0);
    EXPECT_TRUE(RunUntil([this] { return Find("1,235,067"); }));
    lobby->CallBackCommEvent(kLeave, 0, 0, 0, 0, 0);
    Step(3);
    EXPECT_FALSE(SlotLobby());
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 1'235'067);
}

// The click keeps the closed windows alive for a while.
TEST_F(SlotLobbyTest, AGameInTheChatThatCostsTooMuchSaysSoInTheMainLobby) {
    constexpr int kLeave = 14;
    Purse::TakeOver(Purse::kCoins, 500);
    Open();
    const auto enter = [this] {
        lobby->CallBackCommEvent(kLeave, 0, 0, 0, 0, 0);
        lobby->CallBackLobbyEvent(kActionGame + 81);
    };
    Tap(PutAt(SlotLobby(), CreateEmptyButton({200, 100}, "BtnWinGame", enter), {640, 360}, 1000));
    Step(3);
    EXPECT_FALSE(SlotLobby());
    EXPECT_EQ(Message(), "You need 1K coins for this game.");
    Tap("BtnGreen");
    Step(3);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kFirstCharge}));
}

// Some tiles may be gone by then.
TEST_F(SlotLobbyTest, OnlineNumbersComeLater) {
    server.On(kOnlineNum,
              [](Bytes) { return Packed(int32_t{2}, int32_t{80}, int32_t{4321}, int32_t{81}, int32_t{17}); });
    Enter();
    scene->addChild(Windows::Open(windows::kSlotLobby, {.host = lobby.get()}), 100);
    Find("BtnSlot81")->getParent()->removeFromParent();
    EXPECT_FALSE(Find("4,321"));
    EXPECT_TRUE(RunUntil([this] { return Find("4,321"); }));
}

TEST_F(SlotLobbyTest, TheShopLeadsFromOfferToOffer) {
    Open();
    Tap("BtnBuy");
    StepSeconds(0.2f);
    SlotLobby()->CallBackCloseShop(102);
    SlotLobby()->CallBackCloseShop(1);
    StepSeconds(0.2f);
    VK_LogicLayer::m_UserInfo.iChargeFlag = 1;
    SlotLobby()->CallBackGameAni(301, 0);
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kFirstCharge}, Opened{windows::kFirstCharge, 2},
                                    Opened{windows::kShop, 1}, Opened{windows::kShop, 0}));
    SlotLobby()->CallBackGetAward(0, 1'000);
    EXPECT_TRUE(Find("1,235,567"));
}

TEST_F(SlotLobbyTest, TheChatShowsTheLatestLinesAndOpensWhereAMessageWaits) {
    VK_LogicLayer::m_LobbyInfo.iGameConfFlag |= 1 << 7;  // it has a channel for everybody
    LobbyChat().m_QuestionActState.iActive = 1;
    LobbyChat().m_QuestionActState.base.iStartTime = VK_LogicLayer::GetServerTime() + 2;
    Open();
    ChatFollower* follower = nullptr;
    for (Node* child : Find("BtnSlotChat")->getParent()->getChildren())
        if (!follower) follower = dynamic_cast<ChatFollower*>(child);
    ASSERT_TRUE(follower);
    const auto say = [follower](const char* name, const char* text, bool isPrivate = false) {
        CM_ChatMsgInfo message{{.m_iUserID = 77, .m_strNickName = name}};
        message.m_iChatType = isPrivate ? kChatPrivate : kChatWorld;
        message.m_strContent = text;
        isPrivate ? LobbyChat().AddPrivateMsgInfo(message) : follower->CallBackPlayerTalk(message);
    };
    EXPECT_TRUE(Find("Say something!"));
    EXPECT_FALSE(Find("Dian"));

    say("Budi", "hello");
    say("Citra", "a line that is much too long");
    say("Dewi", "\xF0\x9F\x98\x80 for you", true);
    EXPECT_FALSE(Find("hello"));
    EXPECT_TRUE(Find("a line that is much "));
    EXPECT_TRUE(Find("* for you"));
    EXPECT_TRUE(Find("Dian"));
    say("Eka", "four");
    say("Fajar", "five at once");
    EXPECT_FALSE(Find("five at once"));
    Screenshot("slot_lobby_chat.png");

    Tap("BtnSlotChat");
    LobbyChat().m_vcPrivateUser.clear();
    Tap("BtnSlotChat");
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kChat, 3}, Opened{windows::kChat, 0}));
}

TEST_F(SlotLobbyTest, TheHistoryIsThereBeforeAnyGameWasOpened) {
    bool isRead = false;
    const auto read = std::exchange(SlotWinHistory::read, [&] { isRead = true; });
    SlotLobbyHooks::hasHistory = [&] { return isRead; };
    Open();
    Tap("BtnHistory");
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotHistory}));
    SlotWinHistory::read = read;
}

}  // namespace

}  // namespace SLOTCOMMON_NS
