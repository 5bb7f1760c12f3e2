// The server of the rocket game.
#pragma once

#include "games/betting/rocket/RocketMessages.h"
#include "tests/games/betting/BettingHouse.h"

void WriteRocketArt(const TempFolder& shipped);

class RocketHouse : public BettingHouse {
public:
    RocketHouse(Stage& player, Visit& visit);

    // Like Enter, and closes the rules that greet the player.
    bool EnterAndPlay();
    // Holds a slot's bet button until auto mode begins; types its multiple. Slots are 1 and 2 here.
    void Hold(int slot);
    void TypeMultiple(int slot, const std::string& keys);

    void StartRound();
    // These answer the player's next request of that kind, which is the result.
    std::optional<ns_brrocket::Rocket_BetReq> ServeBet(float seconds = 3);
    std::optional<std::string> ServeCashOut(float seconds = 3);
    void OtherBets(int userId, int64_t amount);
    void TakeOff();
    // At the room's pace, up to that multiple. A guest may cash out there.
    void ClimbTo(int multiple, int jumper = 0);
    void Crash();

    ns_brrocket::Rocket_TableInfoMsg table = WithBetList<ns_brrocket::Rocket_TableInfoMsg>();

private:
    void TellTable() override;
    void List(const Player& bettor, int64_t amount);

    ns_brrocket::Rocket_OneSecondBetMsg m_bettors;
};
