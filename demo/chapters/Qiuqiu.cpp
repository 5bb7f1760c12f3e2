// A hand of QiuQiu, from the take-in to the payout, with a cut connection in the middle.
#include "demo/Walk.h"
#include "lobby/logic/Shorthands.h"
#include "tests/games/qiuqiu/QiuQiuHouse.h"

using namespace ns_qiuqiu_qv_game;

namespace {

// Plays one hand of QiuQiu against two others, Budi and Citra, whom the house moves. SitDown takes
// her from watcher to player, Bet leads through both rounds of betting with a cut connection in
// the second, and Finish arranges the tiles and pays the pots. The three share one table, so each
// depends on the state that the one before has left. A tap sends her move, and the house then
// confirms that it has heard it.
constexpr int kBudi = QiuQiuHouse::kBudi, kCitra = QiuQiuHouse::kCitra;

void SitDown(Walk& walk, QiuQiuHouse& house) {
    walk.Expect(house.Enter(kGameId) && house.Welcome(), "she comes to a table as a watcher");
    walk.Tap("sitDown3");
    walk.Tap("btnPlus");
    walk.Show("take_in", "She taps a free seat and chooses how many coins she brings to the table.");
    walk.Tap("btnTakeIn");
    walk.Expect(house.TakeIn().has_value(), "the server seats her");
    house.Tell(TasksMsg{.jackpot = {1, "Six devils", 84'500}, .xiJin = {{5, "Win with 9-9", 40}, {}}});
}

void Bet(Walk& walk, QiuQiuHouse& house) {
    house.Deal();
    // Citra raises before the turn is given to her neighbour, so the player faces a raise of 2000
    // when the buttons appear.
    house.Bet(kCitra, kBetRaise, 2000);
    house.GiveTurn();
    walk.StepSeconds(0.5f);
    walk.Show("bets", "Everybody has three tiles, and her best two make 8. Citra has raised.");
    walk.Tap("btnRaise");
    walk.StepSeconds(0.5f);
    walk.Show("raise", "She raises with the slider, or by a multiple of the stake.");
    walk.Tap("quickRaise0");
    walk.Expect(house.HearBet().has_value(), "the server hears her raise");
    // The others answer only after the server has heard her raise: Budi goes all in with 5000 and
    // Citra calls the same sum.
    house.Bet(kBudi, kBetAllIn, 5000);
    house.Bet(kCitra, kBetCall, 5000);

    house.DealFourth();
    house.Bet(kCitra, kBetRaise, 3000);
    // The cut comes after Citra's raise of 3000, while the player owes an answer. The packed state
    // of the hand is handed over for the new connection, and the call below proves that her turn
    // has survived.
    walk.Expect(house.CutAndRestore(Packed(house.HandState())), "a cut connection is renewed");
    walk.StepSeconds(1);
    walk.Show("restored",
              "The connection was cut after the fourth tile. The hand is back, and it's her turn.");
    walk.Tap("btnCall");
    walk.Expect(house.HearBet().has_value(), "the hand goes on after the cut");
}

void Finish(Walk& walk, QiuQiuHouse& house) {
    // Opens eight seconds for arranging. Budi is reported as done at once, while she still has to
    // confirm.
    house.Tell(ArrangeMsg{.cSeconds = 8});
    house.Tell(ArrangedNotice{.cSeat = kBudi});
    walk.StepSeconds(0.4f);
    walk.Show("arranging",
              "The bets are over. Her tiles lie as 9 and 8; a tap would arrange them otherwise.");
    // The button has the plain name btn, so it's looked up as a child of ccardNode instead of
    // across the screen. The node must be there, since its result is used unchecked.
    walk.Tap(walk.Find("ccardNode")->getChildByName("btn"));
    walk.Expect(house.Hear<ArrangedReq>().has_value(), "she confirms");

    // Each entry is a pot with its winners: 18,000 go to Budi and 10,000 to her own seat. The
    // second one appears as +10K, which the walk waits for below.
    house.room.Send(kResult, house.Result({{18'000, {kBudi}}, {10'000, {house.ownSeat}}}));
    walk.StepSeconds(2.8f);
    walk.Show("pots", "Budi was all in, so there are two pots.");
    walk.Expect(walk.RunUntil([&] { return walk.Find("+10K"); }), "the side pot is hers");
    walk.StepSeconds(0.4f);
    walk.Show("payout", "Budi's QiuQiu has taken the main pot, and she takes the side pot.");
    house.Settle();
}

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk);
    QiuQiuHouse house(walk, visit);
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "a guest comes into the lobby");
    SitDown(walk, house);
    Bet(walk, house);
    Finish(walk, house);
    // The comparison needs the hand to be settled and the table left, so Leave stands first in the
    // condition.
    walk.Expect(house.Leave() && User().iMoney == house.Me().llMoney, "the lobby has the server's balance");
}
