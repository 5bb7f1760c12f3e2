// The visit of a player who doesn't look where he taps, to servers that have a bad day. It's played by hand:
//
//     GAMECORE_SEEDS=1-5 build/test/test-whole-careless
//
// Without seeds there are no tests, since his search for the way out is itself a matter of chance, and fails
// at times where a person would find it. The picture careless_<seed>.png shows where he is stuck.
#pragma once

#include <mutex>

#include "tests/kit/GameTest.h"
#include "tests/whole/World.h"
#include "tests/whole/careless/Fingers.h"

std::vector<int> Seeds();

class CarelessVisit : public GameTest {
protected:
    explicit CarelessVisit(int seed);
    // Fails if the log has had a secret.
    ~CarelessVisit() override;

    bool OneIn(unsigned times) { return chance() % times == 0; }
    double Between(double least, double most) { return least + (most - least) * (chance() % 1000) / 1000; }

    // In the long frames of a slow phone, which are cheaper. `goesOn` is asked before each.
    void Live(double seconds, const std::function<bool()>& goesOn);
    // A notice, or the end of a connection.
    void Disturb(RoomServer& room);
    void Close(RoomServer& room);
    // He pulls himself together, and has a minute to come to a lobby that answers his taps, if need be over
    // the login. `serve` runs before each frame; `knack` may give the fingers what only this game needs.
    testing::AssertionResult FindsHisWayOut(const std::function<void()>& serve = {},
                                            const std::function<void()>& knack = {});

    Fingers::Chance chance;

private:
    // It is there before the world, so that it has every line.
    struct Log {
        Log();
        ~Log();
        std::mutex lock;
        std::string text;
    } m_log;

protected:
    World world{*this};
    Fingers fingers{chance};

private:
    void LeaveStore();
    void TryAnExit();

    const int m_seed;
    std::vector<WeakRef<Node>> m_tried;  // the latest last
};
