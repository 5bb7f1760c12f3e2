// A round of the rocket game with two bets, from the countdown to the crash.
#include "demo/Walk.h"
#include "lobby/logic/Shorthands.h"
#include "tests/games/betting/rocket/RocketHouse.h"

using namespace ns_brrocket;

namespace {

// Plays one flight of the rocket with two bets of the same player, one cashed out by hand and one
// at a multiple set beforehand. Bet fills the countdown with stakes and a chat text; Fly moves the
// rocket through the house, which stands in for the server and sets every height. Multiples are
// given in hundredths there, so 250 is 2.5x. Play compares the balances once the game has been
// left.
void Bet(Walk& walk, RocketHouse& house) {
    house.TypeMultiple(2, "2.5");
    walk.Show("keypad", "Her second bet shall be cashed out at 2.5x.");
    walk.Tap("keyConfirm");
    house.OtherBets(RocketHouse::kBudi, 50'000);
    // Each bet is served before the next button is tapped, so a missing one is noticed at its own
    // tap.
    for (const char* button : {"btnBet1", "btnBet2"}) {
        walk.Tap(button);
        walk.Expect(house.ServeBet().has_value(), "the server takes her bet");
    }
    house.OtherBets(RocketHouse::kCitra, 5000);
    walk.Tap("btnChat");
    walk.StepSeconds(0.5f);
    walk.Show("chat", "She chooses a quick text.");
    walk.Tap("To the moon!");
    walk.StepSeconds(5);
    walk.Show("bets", "Both bets are placed, and her text flies by while the clock runs down.");
}

void Fly(Walk& walk, RocketHouse& house) {
    walk.StepSeconds(2.5f);
    house.TakeOff();
    // Budi jumps off at 1.6x. At 176 nobody leaves, so her buttons show the values for 1.76x.
    house.ClimbTo(160, RocketHouse::kBudi);
    house.ClimbTo(176);
    walk.Show("flight", "The rocket climbs. Budi has jumped off, and her buttons show what she would get.");
    walk.Tap("btnCashOut1");
    walk.Expect(house.ServeCashOut().has_value(), "she cashes out the first bet by hand");
    house.ClimbTo(200);
    walk.Show("cash_out", "She has cashed out the first bet, and coins fly to her bar.");
    // 250 is the 2.5 typed for the second bet in Bet. Its request must come now without a tap; a
    // lower height wouldn't reach the multiple.
    house.ClimbTo(250);
    walk.Expect(house.ServeCashOut().has_value(), "the second one is cashed out at its multiple");
    house.ClimbTo(372);
    // The last climb went to 372, so the crash is shown at 3.72x. Citra has bet but hasn't been
    // cashed out, and loses her stake.
    house.Crash();
    walk.StepSeconds(0.6f);
    walk.Show("crash", "The rocket crashes at 3.72x. Citra has stayed too long.");
    house.Tell(Rocket_ServerDayMsg{.iFirst = 10'400, .iSecond = 25'812});
    walk.Tap("btnTrend");
    walk.StepSeconds(0.5f);
    walk.Show("history", "The past crashes, with the newest first.");
    walk.TapAt({640, 360});
    walk.StepSeconds(0.5f);
}

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk, BettingHouse::kLobbyGames);
    RocketHouse house(walk, visit);
    walk.Expect(visit.Start() && visit.LogInAsGuest() && house.EnterAndPlay(),
                "a guest comes into the rocket game");
    Bet(walk, house);
    Fly(walk, house);
    // User().iMoney is read after Leave, as the lobby's balance is what has to match the house's.
    walk.Expect(house.Leave() && User().iMoney == house.me.llMoney, "the lobby has the server's balance");
}
