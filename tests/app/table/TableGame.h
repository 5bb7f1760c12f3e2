// A seated game without cards, at a table of a server of its own.
#pragma once

#include "app/table/A_GameView.h"
#include "framework/FormatText.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/RoomServer.h"

using namespace ns_agame_qv_game;

inline constexpr int kMe = 7, kFriend = 8;

// It notes what it would draw.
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
    void ShowPlayerChatText(const std::string& text, int pos) override { Note("%d says %s", pos, text); }
    void PlayFaceAni(int face, int from, int to) override { Note("face %d from %d to %d", face, from, to); }

    template <class... Values>
    void Note(const char* line, const Values&... values) {
        notes += (notes.empty() ? "" : ", ") + FormatText(line, values...);
    }
    std::string Take() { return std::exchange(notes, {}); }
    std::string notes;
};

inline PlayerInfoNotice Player(int userId, int seat) {
    PlayerInfoNotice player;
    player.iUserID = userId;
    player.cServerSeat = static_cast<int8_t>(seat);
    return player;
}

class TableGameTest : public GameTest {
protected:
    TableGameTest() {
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
