// A server of block zuzadu, and the art of its table.
#pragma once

#include <array>
#include <deque>
#include <vector>

#include "games/zuzadu/ZuZaduJL_GameView.h"
#include "tests/games/table/TableHouse.h"

// The player has seat 1, so that seats and places are the same. The others lay the first tile that fits.
class ZuzaduHouse : public TableHouse {
public:
    using End = ns_zuzadujl_qv_game::End;
    using Hands = std::array<std::vector<Tile>, 4>;
    static constexpr int kOwnSeat = 1, kFee = 100, kPenalty = 500;
    // If the player begins, and always lays as the others do, he passes once and finishes at both ends.
    static const Hands kLongHand;

    ZuzaduHouse(Stage& player, Visit& visit, const TableHouse* neighbour = nullptr);

    void TellGameInfo(bool hasFreeTasks = false);
    bool hasResultPage = true;
    // With three others. The kind is that of TableSitRes.
    void SeatEverybody(uint8_t kind = 0);
    bool Deal(const Hands& hands, int starter = kOwnSeat);
    // One turn, in which the player drags his tile. False if he doesn't do what he should.
    bool PlayTurn();
    // While it's set, the server lays the player's tile itself.
    bool playsForHim = false;
    // To the last tile, or until nobody can lay one.
    bool PlayOn();
    // The winner gets the stake times the finish from each of the others. It doesn't wait for the table.
    void SendResult(int winner, int endKind);
    ns_zuzadujl_qv_game::HandState HandState() const;
    // Towards that side of the table.
    void DragTile(Tile tile, End end);

    Hands hands;
    std::deque<Tile> line;
    int turn = 0;
    std::array<int, 2> ownTilesAt{};  // by end
    int ownPasses = 0;

private:
    bool Pass();
    std::optional<std::pair<Tile, End>> FindPlay(int seat) const;

    std::array<int, 2> m_open{};
    int m_starter = 0, m_lastToLay = 0;
    Tile m_first = kNoTile, m_last = kNoTile;
};
