// A server of bonus hold'em, and the player's way through the guide.
#pragma once

#include <string_view>

#include "games/holdem/BTHem_GameView.h"
#include "tests/games/table/TableHouse.h"

// Cards like "As Td 7h", in the suits d, c, h and s; the rest stays 0.
std::vector<char> ReadCards(std::string_view text);
template <class Slots = ns_bouns_them_qv_game::FiveCards>
Slots Cards(std::string_view text) {
    Slots slots{};
    std::ranges::copy(ReadCards(text), slots.begin());
    return slots;
}

// Budi sits left of the player and Citra right of him. Every round has the same cards: the player makes a
// straight, Citra a pair, which loses to the dealer's two pairs, and Budi nothing.
class HoldemHouse : public TableHouse {
public:
    using Bet = ns_bouns_them_qv_game::BTHEM_BET_TYPE;
    using Round = ns_bouns_them_qv_game::RoundType;
    static constexpr int kBudi = 1, kOwnSeat = 2, kCitra = 3;
    static constexpr int64_t kLeastChip = 10'000;  // then 20,000, 100,000 and 500,000

    HoldemHouse(Stage& player, Visit& visit);

    // What everybody hears first: the room, and his own record without a seat.
    bool Greet();
    // Then he asks for a seat, gets one, and everybody is ready.
    bool Welcome();
    // Taps through the guide, to its closing choice. `look` is told at each stop what the guide waits for.
    bool FollowGuide(const std::function<void(int stop)>& look = {});

    // For all who have a decision to make, the player first. With the stakes a new round begins.
    bool OpenTurns(Round round);
    bool Book(int seat, Bet bet, int64_t stake = 0);
    // Waits for the player's bet and books it.
    std::optional<ns_bouns_them_qv_game::BTHem_BetReq> HearBet(float seconds = 3);
    // What follows the bets of the present round.
    bool Deal();
    // Pays in the books, and tells what the table is to be sent.
    ns_bouns_them_qv_game::BTHem_GameResultMsg Result();
    ns_bouns_them_qv_game::RoundState RoundState() const;

private:
    ns_bouns_them_qv_game::RoundState m_round;
};
