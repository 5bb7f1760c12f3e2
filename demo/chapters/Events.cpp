// Activities, and widgets in games: relief, the task wheel, dig-dig, the column at a table and the slots'
// bag.
#include "demo/Walk.h"
#include "lobby/logic/Shorthands.h"
#include "tests/lobby/events/DigDigHouse.h"
#include "tests/lobby/events/EventHouse.h"

namespace {

// The time runs after each button, the last one too, so a picture may follow at once. A button
// that appears only through an earlier one can stand in the same list.
void Tap(Walk& walk, std::initializer_list<std::string> buttons, float seconds = 1.5f) {
    for (const std::string& button : buttons) {
        walk.Tap(button);
        walk.StepSeconds(seconds);
    }
}

// Existing isn't enough for a picture: a node may still be fading or moving in, so another second
// follows once it has been found.
void WaitFor(Walk& walk, const char* name) {
    walk.Expect(walk.RunUntil([&] { return walk.Find(name); }, 30), std::string(name) + " comes");
    walk.StepSeconds(1);
}

void SpinTaskWheel(Walk& walk, EventHouse& house) {
    // The house grants the wheel before the button is tapped, so the window opens with it.
    house.GiveWheel(1);
    Tap(walk, {"pBtnTaskWheel"});
    walk.Show("task-wheel", "Tasks earn spins of a wheel, each of whose segments is won once.");
    // The task is collected first because it earns the spin that the second button uses.
    Tap(walk, {"pBtnCollect1", "pBtnSpin"});
    WaitFor(walk, "BtnGreen");
    Tap(walk, {"BtnGreen"});
    walk.Show("task-wheel-won",
              "She has collected a task and spun; the segment that she has won is covered.");
    Tap(walk, {"Button_Close"});
}

void Dig(Walk& walk, DigDigHouse& dig) {
    dig.Set(1, {.digs = 20, .started = 1, .level = 2});
    dig.Open();
    // At one shovel a cell, these six leave 14 of the 20. The pause is shorter than the usual one,
    // and the three seconds after the loop let the last cells finish.
    for (const int cell : {1, 2, 3, 12, 6, 11}) Tap(walk, {"pCell" + std::to_string(cell)}, 0.5f);
    walk.StepSeconds(3);
    walk.Show("dig-dig", "In dig-dig each cell costs a shovel. One sword is found, a second one shows.");
    Tap(walk, {"pBtnClose", "pBtnClose"});
}

void UseBag(Walk& walk, EventHouse& house, SLOTCOMMON_NS::TestHouse& slot) {
    walk.Expect(house.EnterSlot(slot), "she comes into a slot game");
    house.TapBag();
    // Two taps bring the number to three pouches. Play has given her seven, so four must be left
    // at the end.
    Tap(walk, {"BtnAdd", "BtnAdd"}, 0.2f);
    walk.Show("slot-bag", "In a slot game the bag has the pouches that fall there, and their switches.");
    Tap(walk, {"BtnUse"});
    walk.Show("slot-bag-question", "She is asked before three of them are used.");
    Tap(walk, {"BtnConfirm", "BtnGreen"}, 2);
    walk.Expect(walk.Find("You have 4"), "four pouches are left");
    Tap(walk, {"BtnClose"});
}

// The column is dragged 250 points down from its place before the picture, as it would cover a
// seat at the table.
void SeeColumn(Walk& walk, EventHouse& house, QiuQiuHouse& table) {
    walk.Expect(table.Enter(EventHouse::kTableGame) && table.Welcome(), "she comes to a table");
    house.TellTask(table);
    walk.Drag({70, 540}, {70, 290}, 1);
    walk.StepSeconds(0.5f);
    walk.Show("column",
              "Beside a table stands the column of activities, which she has dragged off a player's seat.");
    Tap(walk, {"Activity2"});
    walk.Show("guide", "A tap on the task shows its guide.");
    Tap(walk, {"GuidePicture"});
    // She has to lose her coins before she goes, since GetRelief, the next scene, begins in the
    // lobby with a player who has none.
    house.MakePoor(2);
    walk.Expect(table.Leave(), "she leaves the table without coins");
}

void GetRelief(Walk& walk, EventHouse& house) {
    Tap(walk, {"pBtnAlms"});
    WaitFor(walk, "BtnAd");
    walk.Show("relief", "Without coins she gets relief, and more for watching an advertisement.");
    Tap(walk, {"BtnAd"});
    // The three reports come in this order for one advertisement, and only after them does the
    // scene wait for the reward.
    for (const int code : {101, 102, 103}) house.TellAd(100, code);
    WaitFor(walk, "BtnGreen");
    Tap(walk, {"BtnGreen"});
    // The sum is exact because she came with nothing; coins left over from the table would break
    // it.
    walk.Expect(User().iMoney == EventHouse::kReliefCoins + EventHouse::kAdCoins, "she has both");
}

}  // namespace

// The houses keep references to the walk, the visit and each other, so each is declared after
// those that it is given and destroyed before them.
void Play(Walk& walk) {
    Visit visit(walk, EventHouse::kGames);
    ShopHouse shop(walk, visit);
    SLOTCOMMON_NS::TestHouse slot(walk, EventHouse::kSlotGame);
    QiuQiuHouse table(walk, visit);
    EventHouse house(walk, visit, shop);
    DigDigHouse dig(walk, visit);
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "a guest comes into the lobby");

    SpinTaskWheel(walk, house);
    Dig(walk, dig);
    SeeColumn(walk, house, table);
    GetRelief(walk, house);
    // This replaces the whole list of her props in the client with seven pouches, just before the
    // bag reads it.
    Logic().m_vcPropInfo = {{.iPropID = ShopHouse::kPouch, .iPropNum = 7}};
    // The bag comes last because the scene ends inside the slot game, while the others start from
    // the lobby.
    UseBag(walk, house, slot);
}
