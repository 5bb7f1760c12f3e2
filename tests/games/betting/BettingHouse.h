// The server of a betting game, with its own books, and the player's way into its room and back.
#pragma once

#include "games/betting/B_RoomInfo.h"
#include "tests/kit/RoomServer.h"
#include "tests/kit/Stage.h"
#include "tests/visit/Visit.h"

// A test or the demo plays the server's part step by step: it tells messages, and waits for the player's.
class BettingHouse {
public:
    using Player = ns_bgame_qv_game::BClientPlayerInfo;
    static constexpr const char* kLobbyGames = "43,47";
    static constexpr int64_t kCoins = 1'234'567;  // the player's at the beginning
    static constexpr int kBudi = 101, kCitra = 102;

    // Before the visit starts: offers one room of the game.
    BettingHouse(Stage& player, Visit& visit, int game);
    virtual ~BettingHouse() = default;

    // From the lobby into the room, which is told as it is now. False if the player doesn't get there.
    bool Enter();
    // The same for a player who is connecting by himself.
    bool Welcome();
    // Through the game's menu.
    virtual bool Leave();
    bool IsInLobby();

    void Tell(const GameRecord auto& record) { TellBytes(Packed(record)); }
    void TellBytes(const std::string& message, RoomServer::Connection connection = RoomServer::kMain);
    // The player's next message of that kind, if one comes within some seconds. What it lacks reads as 0.
    template <class Record>
    std::optional<Record> Hear(float seconds = 3) {
        const auto message = HearBytes(Record().head.usType, seconds);
        return message ? ReadRecord<Record>(AsBytes(*message), 0) : std::nullopt;
    }
    std::optional<std::string> HearBytes(int type, float seconds = 3);
    // These, and the messages that all betting games share: each cut short at every few bytes, and with wild
    // bytes in it.
    void SendBroken(std::vector<std::string> messages);

    static Player Guest(int userId);

    RoomServer room;
    ns_bgame_qv_game::BGameInfo gameInfo{.iMinLevel = 2, .iMinMoney = 1000, .iDefaultAutoMultiple = 1000};
    Player me{.iUserID = Visit::kGuestId, .llMoney = kCoins, .szNickName = "Ann", .fLevel = 12.4f};

protected:
    virtual void TellTable() = 0;
    // Stakes of 1K, 5K, 10K, 50K and 100K. The player's level opens the first three.
    template <class Table>
    static Table WithBetList() {
        return {.iBetUnit = 1000,
                .iMaxBetIndex = 4,
                .iUnlockLevel = {1, 1, 10, 20, 20},
                .iUnlockVip = {0, 0, 1, 2, 2},
                .iBetValue = {1, 5, 10, 50, 100}};
    }

    Stage& m_player;

private:
    const int m_game;
    std::map<int, size_t> m_heard;
};
