// A seat at a table: the room server lets the player in, another one comes, and the connection is cut.
#include "app/table/A_GameView.h"
#include "demo/Walk.h"
#include "tests/kit/DialogArt.h"
#include "tests/kit/Packed.h"
#include "tests/kit/RoomServer.h"

using namespace ns_agame_qv_game;

namespace {

constexpr int kMe = 4711, kFriend = 8;

// A seated game without cards: it writes on the table what happens there.
class PlainTable : public A_GameView {
public:
    PlainTable() : A_GameView(nullptr, 0) {}
    void onEnter() override {
        A_GameView::onEnter();
        addChild(LayerColor::create(Color4B(20, 90, 60, 255)), -1);
    }
    Vec2 GetExpAniPos() override { return {}; }
    void AddPlayerToTable(int seat) override { Write("A player sits down on seat " + std::to_string(seat)); }
    void PlayerReadyOK(int seat) override { Write("Seat " + std::to_string(seat) + " is ready"); }
    void PlayerAgainLoginRes(Bytes) override { Write("Back at the table, the hand goes on"); }

private:
    void Write(const std::string& text) {
        Label* line = Label::createWithSystemFont(text, "", 34);
        line->setPosition(640, 560 - 60 * static_cast<float>(m_lines++));
        addChild(line);
    }
    int m_lines = 0;
};

void ChooseServer(const RoomServer& room) {
    GlobalInfoDef& info = GlobalInfoDef::Get();
    info.m_iUserID = kMe;
    info.m_iGameType = 0;
    info.m_szServerIP = "127.0.0.1";
    info.m_iServerPort = room.Port();
}

PlayerInfoNotice Player(int userId, int8_t seat) {
    PlayerInfoNotice player;
    player.iUserID = userId;
    player.cServerSeat = seat;
    return player;
}

}  // namespace

void Play(Walk& walk) {
    WriteDialogArt(walk.shipped);
    RoomServer room;
    ChooseServer(room);
    const auto entered = [&](size_t times) {
        return walk.RunUntil([&] { return room.Messages(kGameAuthenReq).size() == times; });
    };
    const auto tell = [&](int type, const auto& content) {
        room.Send(type, content);
        walk.StepSeconds(0.2f);
    };

    A_TableInfo table;
    const RefPtr<PlainTable> game = make<PlainTable>();
    walk.scene->addChild(game);
    game->IniMainSocketAuthen();
    walk.Expect(entered(1), "the room server lets the player in");
    walk.StepSeconds(0.2f);
    tell(kTableGameInfo, TableGameInfo{.cLeastPlayers = 2, .iStartTime = 5});
    tell(kTableSitRes, TableSitRes{.iTableNumber = 12});
    tell(kTablePlayerInfo, Player(kMe, 3));
    tell(kTablePlayerInfo, Player(kFriend, 4));
    tell(kTableReadyNotice, TableReadyNotice{.cSeat = 4});
    walk.Expect(walk.Find("Seat 2 is ready") != nullptr, "the others' messages reach the table");

    room.Cut();
    walk.Expect(entered(2), "a cut connection is renewed");
    walk.StepSeconds(0.2f);
    TableAgainLogin again{
        .iOffset = sizeof(TableAgainLogin), .iTableNumber = 12, .cTableState = kTableInHand};
    std::string state = Packed(again).substr(sizeof(GameMsgHead));
    state += "the hand";
    room.Send(kTableAgainLogin, state);
    walk.StepSeconds(0.5f);
    walk.Expect(walk.Find("Back at the table, the hand goes on") != nullptr,
                "the hand goes on after the cut");
    walk.Show("table", "Two players met at a table; the connection was cut, and the hand went on.");
    game->removeFromParent();
}
