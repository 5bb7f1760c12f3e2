// The player in the lobby, whose servers send cut and wrong bodies while he looks at what is drawn from them.
// The sanitizers judge; afterwards he must get into the lobby again.
#pragma once

#include "tests/kit/GameTest.h"
#include "tests/whole/World.h"
#include "tests/whole/lying/LyingWeb.h"

class LyingServers : public GameTest {
protected:
    using Buttons = std::vector<RefPtr<ui::Widget>>;
    static Buttons SeenButtons();

    LyingServers();
    void TearDown() override;  // no secret is in the log

    // In long frames, which cost no more than short ones.
    void Wait(int frames);

    // About one message alone, if it's named. See LyingWeb.
    void LieOnTheWeb(int only = 0) { web.Begin(static_cast<unsigned>(liar.Below(1'000'000)), only); }
    // Every listener on the screen hears of a lie to every message.
    void TellAllListeners();
    // Each type with bodies that end anywhere, and with bodies long enough for every record.
    void SendInvented(RoomServer& room, std::span<const int> types, int rounds);
    // From now on it answers whoever wants in with lies, or sends him on.
    void LieToNewcomers(RoomServer& room);

    // From wherever he is, and late enough for all to be asked anew.
    bool LogInAgain();
    bool TapIfSeen(std::string_view name);
    // Taps what has come since `before`, each kind of button once, the foremost first.
    void TryButtons(const Buttons& before, int most);
    void Explore(const Buttons& lobby);

    Liar liar;
    LyingWeb web;
    World world{*this};
};
