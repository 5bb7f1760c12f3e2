// Two rounds of the missile game: a bet that survives, and a jackpot.
#include "demo/Walk.h"
#include "lobby/logic/Shorthands.h"
#include "tests/games/betting/missile/MissileHouse.h"

using namespace ns_brmissile;

namespace {

// Plays two rounds against a house that acts as the game's server. The walk taps what the player
// would tap, and the house answers her bets, adds those of others and decides where missiles
// strike. Survive opens the first bet by hand; WinJackpot relies on it, since the next bet is
// expected without a tap. Play logs in, runs both rounds on the same house and compares the
// balances at the end.
void Survive(Walk& walk, MissileHouse& house) {
    walk.Tap("btnAdd");
    walk.Show("locked", "The next higher stake is still locked for her.");
    walk.Tap("btnUnlockClose");
    house.OtherBets(MissileHouse::kBudi, 5);
    house.OtherBets(MissileHouse::kCitra, 1);
    walk.Tap("area5");
    walk.Expect(house.Serve().has_value(), "the server takes her bet");
    walk.StepSeconds(2);
    walk.Show("bets", "She bets 10,000 on area 5, beside Budi. Citra stands on area 1.");
    // The place in the list is the area: entries 1 and 3 are hits and entry 6 is a dud. Entry 5 is
    // 0, so her bet survives, while Citra on area 1 is hit.
    house.Strike({kHit, 0, kHit, 0, 0, kDud});
    walk.StepSeconds(3);
    walk.Show("strike", "The table tilts. Missiles hit areas 1 and 3, and the one on area 6 is a dud.");
    walk.StepSeconds(4);
    walk.Show("survived", "She has survived, and her win stays on the table.");
    walk.StepSeconds(2.5f);
}

void WinJackpot(Walk& walk, MissileHouse& house) {
    house.StartRound();
    // No area has been tapped in this round. A value here means that a bet has come all the same,
    // carried on from the first round.
    walk.Expect(house.Serve().has_value(), "her streak bets again by itself");
    walk.Tap("btnJackpot");
    walk.Show("jackpots", "The jackpot's bar tells what its tiers pay.");
    walk.Tap("btnCloseRule");
    walk.Tap("btnAuto");
    walk.Tap("key3");
    walk.Show("auto", "She wants her winnings collected after three wins.");
    walk.Tap("keyConfirm");
    // Areas 2 and 4 are hit this time, and her area 5 is spared again. The second argument sets
    // the tier that the pick game has to end in.
    house.Strike({0, kHit, 0, kHit}, kMajor);
    house.Watch();
    walk.Expect(house.PickHats(), "the pick game claims its tier");
    walk.Show("pick_game",
              "This round awards a jackpot. She has lifted hats until one tier had three stars.");
    house.Serve();
    walk.StepSeconds(7.5f);
    walk.Show("jackpot", "The server pays the major jackpot.");
    // The collecting was asked for with key3 and keyConfirm before the strike, so the request has
    // to arrive without another tap.
    walk.Expect(house.Serve(4).has_value(), "her winnings are collected with it");
    walk.StepSeconds(3);
    walk.Tap("btnTotals");
    walk.Show("history", "Her coins have arrived. The history counts the hits of each area.");
}

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk, BettingHouse::kLobbyGames);
    MissileHouse house(walk, visit);
    // The conditions run from left to right and stop at the first failure: start, login, then the
    // way into the game.
    walk.Expect(visit.Start() && visit.LogInAsGuest() && house.Enter(),
                "a guest comes into the missile game");
    Survive(walk, house);
    WinJackpot(walk, house);
    // Leave comes first in the condition, so the lobby's balance is read after the game has been
    // left.
    walk.Expect(house.Leave() && User().iMoney == house.me.llMoney, "the lobby has the server's balance");
}
