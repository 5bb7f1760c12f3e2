// Bonus hold'em: a newcomer's guided hand, then a real round that wins a bonus.
#include "demo/Walk.h"
#include "lobby/logic/Shorthands.h"
#include "tests/games/holdem/HoldemHouse.h"

using namespace ns_bouns_them_qv_game;

namespace {

constexpr int kBudi = HoldemHouse::kBudi, kCitra = HoldemHouse::kCitra;

void FollowGuide(Walk& walk, HoldemHouse& house) {
    walk.Expect(house.Enter(kGameId) && house.Greet(), "she comes to the table for the first time");
    // The house calls this at the numbered stops of the guide. Three of them get a picture, and
    // the others pass without one.
    const auto look = [&](int stop) {
        if (stop == 2) walk.Show("guide_spotlight", "The guide lights her bonus spot, beside what it pays.");
        if (stop == 5) walk.Show("guide_stake", "In the guided hand she can tap only what comes next.");
        if (stop == 10)
            walk.Show("guide_river", "After two checks she has three eights, and is told to raise.");
    };
    walk.Expect(house.FollowGuide(look), "the guided hand comes to its end");
    walk.Show("guide_end", "She has won, and may play it again.");
    walk.Tap("btnFinish");
    // The guided hand ends with a new connection, so the server must first hear another
    // authentication request. Only then can it settle her and welcome her to the table; the &&
    // keeps this order and stops at the first failure.
    walk.Expect(house.HearBytes(kGameAuthenReq) && house.Settle() && house.Welcome(),
                "she is connected again and sits down");
}

// Each stage has the same shape: the turns open, the bets of the others are booked, hers arrives
// through a tap, and the deal leads to the next stage.
void Bet(Walk& walk, HoldemHouse& house) {
    house.OpenTurns(kRoundStake);
    house.Book(kBudi, kBetStake, 10'000);
    house.Book(kCitra, kBetStake, 100'000);
    walk.Show("stakes", "Budi and Citra have staked. She can afford three of the chips.");
    walk.Tap("btnChip1");
    // HearBet stands before Deal, so no cards are dealt unless her stake has reached the server.
    walk.Expect(house.HearBet() && house.Deal(), "the server hears her stake and deals");

    house.OpenTurns(kRoundPreFlop);
    walk.Tap("btnCheck");
    house.HearBet();
    house.Book(kBudi, kBetCheck);
    house.Book(kCitra, kBetRaise3);
    house.Deal();
    house.OpenTurns(kRoundFlop);
    // Budi's check is booked before hers, so the picture already shows it while she still has to
    // decide.
    house.Book(kBudi, kBetCheck);
    walk.Show("flop", "On the flop she has only a draw to a straight, and a short bar.");
    walk.Tap("btnRaise2");
    walk.Expect(house.HearBet() && house.Deal(), "she raises, and the last cards come");
    // The river's turns open and Budi folds, but nothing is dealt after it: Finish sends the
    // result instead.
    house.OpenTurns(kRoundRiver);
    house.Book(kBudi, kBetFold);
}

void Finish(Walk& walk, HoldemHouse& house) {
    // The pay table is opened before the result is sent, while her hand is still in play, and
    // closed again so that it doesn't cover the showdown.
    walk.Tap("btnPayTable");
    walk.StepSeconds(0.5f);
    walk.Show("pay_table", "The jack has made her straight. The pay table marks what it pays.");
    walk.Tap("btnClose");

    house.room.Send(kGameResult, house.Result());
    // The showdown runs by itself after the result. Each picture is therefore tied to a text that
    // marks its moment, here the bonus and later her winnings, with a short pause to let it
    // unfold.
    walk.Expect(walk.RunUntil([&] { return walk.Find("x4"); }), "her hand wins a bonus");
    walk.StepSeconds(0.7f);
    walk.Show("showdown", "Citra has shown a pair. Now her own five cards are lit, with the bonus.");
    walk.Expect(walk.RunUntil([&] { return walk.Find("+140K"); }, 15), "she is paid");
    walk.StepSeconds(0.2f);
    walk.Show("payout", "The dealer's two pairs beat Citra, but not her.");
    // Her request to be ready shows that the client has finished the round by itself, without a
    // tap.
    walk.Expect(house.HearBytes(kTableReadyReq, 5).has_value(), "she is ready for the next round");
}

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk);
    HoldemHouse house(walk, visit);
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "a guest comes into the lobby");
    FollowGuide(walk, house);
    Bet(walk, house);
    Finish(walk, house);
    // She has to leave first, because the balance is compared in the lobby. The && does this
    // before it reads the two amounts.
    walk.Expect(house.Leave() && User().iMoney == house.Me().llMoney, "the lobby has the server's balance");
}
