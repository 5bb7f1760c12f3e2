#include "app/table/A_GameView.h"

#include "app/ShellHooks.h"
#include "common/messages/GameMsgBox.h"
#include "framework/FormatText.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/RoomServer.h"

using namespace ns_agame_qv_game;

namespace {

constexpr int kMe = 7, kFriend = 8;

// A game without cards, which notes what it would draw.
struct BareGame : A_GameView {
    explicit BareGame(int roomType = 0) : A_GameView(nullptr, roomType) {}
    Vec2 GetExpAniPos() override { return {}; }
    void AddPlayerToTable(int pos) override { Note("add %d", pos); }
    void SubPlayerToTable(int pos) override {
        A_GameView::SubPlayerToTable(pos);
        Note("remove %d", pos);
    }
    void PlayerReadyOK(int pos) override { Note("ready %d", pos); }
    void OtherPlayerDisconnect(int pos) override { Note("lost %d", pos); }
    void PlayerTuoGuan(int pos, bool on) override { Note("auto %d %d", pos, on); }
    void PlayGameStartTime(int seconds) override { Note("countdown %d", seconds); }
    void PlayerAgainLoginRes(Bytes part) override { Note("restore %s", std::string(AsText(part))); }
    void CallBackQuitGame() override { Note("quit"); }

    template <class... Values>
    void Note(const char* line, const Values&... values) {
        notes += (notes.empty() ? "" : ", ") + FormatText(line, values...);
    }
    std::string Take() { return std::exchange(notes, {}); }
    std::string notes;
};

PlayerInfoNotice Player(int userId, int seat) {
    PlayerInfoNotice player;
    player.iUserID = userId;
    player.cServerSeat = static_cast<int8_t>(seat);
    return player;
}

class GameViewTest : public GameTest {
protected:
    GameViewTest() {
        room.On(kGameAuthenReq, [](Bytes) {
            GameAuthenRes res{};
            res.cResult = -1;
            res.iUserID = kMe;
            return RoomMessage(kGameAuthenRes, res);
        });
        GlobalInfoDef& info = GlobalInfoDef::Get();
        info.m_iUserID = kMe;
        info.m_iGameType = 0;
        info.m_szServerIP = "127.0.0.1";
        info.m_iServerPort = room.Port();
        game = make<BareGame>();
        scene->addChild(game);
        game->IniMainSocketAuthen();
        Logins(1);
    }
    void Logins(size_t count) {
        ASSERT_TRUE(RunUntil([&] { return room.Messages(kGameAuthenReq).size() == count; }));
        StepSeconds(0.2f);
    }
    // What the game draws for a message.
    std::string After(int type, const auto& content) {
        game->Take();
        room.Send(type, content);
        StepSeconds(0.2f);
        return game->Take();
    }
    void SitDown() {
        After(kTableGameInfo, TableGameInfo{.cLeastPlayers = 2, .iStartTime = 5});
        After(kTableSitRes, TableSitRes{.iTableNumber = 12});
        After(kTablePlayerInfo, Player(kMe, 3));
    }

    RoomServer room;
    A_TableInfo table;
    RefPtr<BareGame> game;
};

TEST_F(GameViewTest, FollowsAFriendToHisTableAndSeesOthersComeAndGo) {
    LobbyEntry::m_iTrackUserID = kFriend;
    After(kTableGameInfo, TableGameInfo{.cNoSit = 1});
    EXPECT_TRUE(room.Messages(kTableSitReq).empty());
    SitDown();
    ASSERT_EQ(room.Messages(kTableSitReq).size(), 1u);
    const auto request = ReadRecord<TableSitReq>(AsBytes(room.Messages(kTableSitReq)[0]));
    EXPECT_EQ(request->iFollowedUserID, kFriend);
    EXPECT_EQ(request->cSeat, TableSitReq::kAnySeat);
    EXPECT_EQ(LobbyEntry::m_iTrackUserID, 0);

    EXPECT_EQ(After(kTablePlayerInfo, Player(kFriend, 4)), "add 2, countdown 5");
    EXPECT_EQ(After(kTableReadyNotice, TableReadyNotice{.cSeat = 4}), "ready 2, auto 2 0");
    const auto leave = [&](int user, int reason) {
        return After(kTableLeaveNotice, TableLeaveNotice{.iReason = reason, .iUserID = user});
    };
    EXPECT_EQ(leave(kFriend, kLeaveDisconnected), "lost 2");
    EXPECT_EQ(leave(kFriend, kLeaveBackAgain), "auto 2 0");
    EXPECT_EQ(leave(99, kLeaveTable), "");
    EXPECT_EQ(leave(kFriend, kLeaveTable), "countdown 0, remove 2");

    table.m_iAfterHand = kAfterHandLeave;
    EXPECT_EQ(leave(kMe, kLeaveChangeTable), "quit");
    EXPECT_EQ(leave(kMe, kLeaveChangeTable), "countdown 0, remove 1");
    EXPECT_EQ(room.Messages(kTableSitReq).size(), 2u);
}

TEST_F(GameViewTest, AWatcherSeesTheTableFromItsFirstSeat) {
    After(kTableSitRes, TableSitRes{.cKind = 2});
    After(kTablePlayerInfo, Player(kMe, -1));
    EXPECT_EQ(After(kTablePlayerInfo, Player(kFriend, 1)), "add 2");
}

TEST_F(GameViewTest, ALostConnectionIsRenewedAndTheHandGoesOn) {
    SitDown();
    room.Cut();
    ASSERT_TRUE(RunUntil([&] { return GameMsgBox::shareMessageBox()->isRunning(); }));
    Logins(2);
    TableAgainLogin again{.iOffset = 23, .iTableNumber = 12, .cTableState = kTableInHand};
    again.head.usType = kTableAgainLogin;
    const std::string body = Packed(again).substr(sizeof(GameMsgHead));
    EXPECT_EQ(After(kTableAgainLogin, body + "cards"), "restore cards");
    EXPECT_EQ(table.m_iTableState, kTableInHand);
    EXPECT_EQ(table.m_iTableNumber, 12);

    // The game's part must lie within the message.
    for (int offset : {-1, 11, 28, 1 << 30}) {
        again.iOffset = offset;
        EXPECT_EQ(After(kTableAgainLogin, Packed(again).substr(sizeof(GameMsgHead)) + "cards"), "") << offset;
    }
}

TEST_F(GameViewTest, ASecondLossBeforeTheTableIsBackEndsTheGame) {
    room.Cut();
    Logins(2);
    room.Cut();
    EXPECT_TRUE(RunUntil([&] { return game->Take() == "quit"; }));
    EXPECT_EQ(room.Messages(kGameAuthenReq).size(), 2u);
}

TEST_F(GameViewTest, ShortMessagesChangeNothing) {
    SitDown();
    After(kTablePlayerInfo, Player(kFriend, 4));
    for (int type = kTableGameInfo; type <= kTableRefreshUser; ++type) {
        EXPECT_EQ(After(type, ""), "") << type;
    }
    EXPECT_EQ(table.m_iTableNumber, 12);
    EXPECT_EQ(table.m_iStartTime, 5);
    EXPECT_EQ(table.FindUserClientTablePos(kFriend), 2);
}

}  // namespace
