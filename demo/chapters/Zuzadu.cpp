// A hand of block zuzadu in a room with free tasks, with a cut connection in the middle.
#include "demo/Walk.h"
#include "lobby/logic/Shorthands.h"
#include "tests/games/zuzadu/ZuzaduHouse.h"

using namespace ns_zuzadujl_qv_game;

namespace {

// Sent as the offers in ChooseTask; PlayHand uses the second of them again after the cut.
const FreeTaskOffers kOffers{.offers = {{1, "Win a hand", 1, 1, 2000},
                                        {2, "Win two hands", 2, 2, 5000},
                                        {3, "Finish with|a quintet", 3, 1, 20'000}}};

// The game's info and the offers must arrive before the tap, as the offers make the buttons.
void ChooseTask(Walk& walk, ZuzaduHouse& house) {
    walk.Expect(house.Enter(kGameId), "she comes to a table");
    house.TellGameInfo(true);
    house.Tell(kOffers);
    walk.StepSeconds(1);
    walk.Show("tasks", "In this room she chooses a task before she sits down.");
    walk.Tap("offer1");
    // One tap has to send two messages, the choice of the task and the request for a seat.
    walk.Expect(house.Hear<FreeTaskReq>() && house.Hear<TableSitReq>(), "the server hears her choice");
    house.SeatEverybody();
}

void PlayHand(Walk& walk, ZuzaduHouse& house) {
    // Plays the given number of turns and checks each of them, so a failure shows at the turn
    // where it happens.
    const auto play = [&](int turns) {
        while (turns-- > 0) walk.Expect(house.PlayTurn(), "each lays a tile that fits, or passes");
    };
    // A fixed hand, so the counts of 8 and 19 turns lead to the same positions in every run.
    house.Deal(ZuzaduHouse::kLongHand);
    play(8);
    // Only announces her turn and doesn't play it, so the picture shows the table waiting for her.
    house.Tell(TurnMsg{.cSeat = ZuzaduHouse::kOwnSeat});
    walk.StepSeconds(0.5f);
    walk.Show("turn", "It's her turn: she drags a tile that isn't masked to an end of the line.");

    // The renewed client gets the hand's present state, from which the next 19 turns go on.
    walk.Expect(house.CutAndRestore(Packed(house.HandState())), "a cut connection is renewed");
    house.Tell(FreeTaskInfo{.cIsSeated = 1, .task = kOffers.offers[1]});
    play(19);
    walk.StepSeconds(0.5f);
    walk.Show("line",
              "After a cut connection the hand has gone on. Small numbers tell on what each has passed.");
    walk.Expect(house.PlayOn(), "her last tile plays by itself");

    house.Tell(FreeTaskProgress{.iReached = 1});
    house.SendResult(ZuzaduHouse::kOwnSeat, 4);
    // The result is waited for with a limit of its own, 15.
    walk.Expect(walk.RunUntil([&] { return walk.Find("result"); }, 15), "the result opens");
    walk.StepSeconds(0.5f);
    walk.Show("result", "It fitted both ends, so she wins four times the stake from each.");
    walk.Tap("btnNext");
}

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk);
    ZuzaduHouse house(walk, visit);
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "a guest comes into the lobby");
    ChooseTask(walk, house);
    PlayHand(walk, house);
    // Leave runs first, and the balances are compared only if it succeeds.
    walk.Expect(house.Leave() && User().iMoney == house.Me().llMoney, "the lobby has the server's balance");
}
