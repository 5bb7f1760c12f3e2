// The server of a seated game, with its own books, and the player's way to its table and back.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>

#include "app/table/A_TableInfo.h"
#include "app/table/TableMessages.h"
#include "tests/kit/RoomServer.h"
#include "tests/visit/Visit.h"

// A test or the demo plays the server's part step by step: it tells messages, and waits for the player's.
class TableHouse {
public:
    using Guest = ns_agame_qv_game::PlayerInfoNotice;
    enum MenuRow { kLeave, kChangeTable, kStandUp, kRules };
    static constexpr int64_t kCoins = 1'234'567;  // the player's at the beginning
    static constexpr int kStake = 1000;

    // Before the visit starts: offers one room of each of these games, beside those of the house before it.
    TableHouse(Stage& player, Visit& visit, const std::vector<int>& games, const TableHouse* neighbour);

    // From the lobby to the table, and back. False if the player doesn't get there.
    bool Enter(int game);
    bool Leave();
    void TapMenu(MenuRow row);

    // Sends it, and waits until the table is ready for the next one; false if it never is.
    bool Tell(const GameRecord auto& record) { return TellBytes(Packed(record)); }
    bool TellBytes(const std::string& message);
    bool Settle();
    // The player's next message of that kind, if one comes within some seconds.
    template <class Record>
    std::optional<Record> Hear(float seconds = 3) {
        const auto message = HearBytes(Record().head.usType, seconds);
        return message ? ReadRecord<Record>(AsBytes(*message)) : std::nullopt;
    }
    std::optional<std::string> HearBytes(int type, float seconds = 3);

    // Into the books; Announce tells the table of everybody there, the player first.
    void Seat(int seat, const std::string& name, int64_t coins);
    void SeatPlayer(int seat);
    void Announce();
    void Unseat(int seat, int reason = kLeaveTable);
    void MakeAllReady();
    // When the player is back he learns the table again, and this part of the game's own.
    bool Restore(const std::string& gamePart);
    bool CutAndRestore(const std::string& gamePart) {
        room.Cut();
        return Restore(gamePart);
    }
    // Where he looks for the room from now on. Nobody answers at 1.
    static void MoveRoom(int port) { GlobalInfoDef::Get().m_iServerPort = port; }

    // Each message cut short at every few bytes, and with wild bytes in it, until the table has taken them
    // all. `between` runs while it is busy. False if one left it waiting.
    bool SendBroken(const std::vector<std::string>& messages, const std::function<void()>& between = {});

    Guest& Me() { return ownSeat < 0 ? m_watcher : guests.at(ownSeat); }

    RoomServer room;
    std::string gameInfo;  // the whole message
    std::map<int, Guest> guests;
    int ownSeat = -1;

protected:
    Stage& m_player;

private:
    std::vector<HttpServerInfo> m_servers;
    Guest m_watcher;
    std::map<int, size_t> m_heard;
};
