// The server of the missile game.
#pragma once

#include "games/betting/missile/MissileMessages.h"
#include "tests/games/betting/BettingHouse.h"

void WriteMissileArt(const TempFolder& shipped);

// Each round that the player survives adds half his stake to what rides.
class MissileHouse : public BettingHouse {
public:
    static constexpr int64_t kJackpot = 2'500'000;

    MissileHouse(Stage& player, Visit& visit);

    // Until the areas can be tapped.
    void StartRound();
    // Answers the player's next request: a bet, a collect or a claim. The result is that request.
    std::optional<ns_brmissile::Missile_BetReq> Serve(float seconds = 3);
    void OtherBets(int userId, int area);
    // Closes the betting and tells the result, which the player has yet to see. `Watch` waits until he has.
    void Strike(const ns_brmissile::MissileGameHistory& outcomes, int tier = 0);
    void Watch();
    // Taps the pick game's hats until it claims its tier; false if it never does.
    bool PickHats();

    ns_brmissile::Missile_TableInfoMsg table = WithBetList<ns_brmissile::Missile_TableInfoMsg>();

private:
    void TellTable() override { Tell(table); }
    void List(const Player& bettor, int area, int64_t stake);

    ns_brmissile::Missile_OneSecondBetMsg m_bettors;
    std::vector<int> m_areas;  // theirs
    int64_t m_stake = 0;
};
