// A server of QiuQiu, and the art of its table.
#pragma once

#include <array>
#include <vector>

#include "games/qiuqiu/QiuQiu_GameView.h"
#include "tests/games/table/TableHouse.h"

// Budi, who has little on the table, and Citra sit there when the player comes.
class QiuQiuHouse : public TableHouse {
public:
    using Hand = ns_qiuqiu_qv_game::Hand;
    using BetKind = ns_qiuqiu_qv_game::BetKind;
    struct Pot {
        int64_t amount;
        std::vector<int> winners;
    };
    static constexpr int kBudi = 0, kCitra = 5;
    static constexpr int64_t kLeastTakeIn = 20'000, kBudisMoney = 6000;
    static constexpr int kPrize = 300;
    // The player's first three tiles are best as 8, and all four as 9 and 8.
    static constexpr Hand kOwnTiles = {0x12, 0x26, 0x14, 0x01};

    QiuQiuHouse(Stage& player, Visit& visit, const TableHouse* neighbour = nullptr);

    // The player is let in as a watcher.
    bool Welcome();
    // Waits for his take-in, and seats him with it, in mid-hand for the next one. Nothing if it doesn't come.
    std::optional<TableBuyInReq> TakeIn();
    bool Deal();
    bool DealFourth();
    // Of somebody else.
    bool Bet(int seat, BetKind kind, int64_t amount = 0);
    bool GiveTurn() { return Tell(ns_qiuqiu_qv_game::TurnMsg{.cSeat = static_cast<int8_t>(ownSeat)}); }
    // Waits for the player's bet and books it.
    std::optional<ns_qiuqiu_qv_game::BetReq> HearBet();
    // Pays these pots in the books, and tells what the table is to be sent.
    ns_qiuqiu_qv_game::ResultMsg Result(const std::vector<Pot>& pots);
    // In a round of bets, with the turn at the player.
    ns_qiuqiu_qv_game::HandState HandState() const;

    int64_t pot = 0;

private:
    void Pay(int seat, int64_t amount);
    bool Book(int seat, BetKind kind, int64_t amount);

    ns_qiuqiu_qv_game::HandState m_round;
    int8_t m_tiles = 0;
};
