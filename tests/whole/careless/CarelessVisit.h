// The visit of a player who doesn't look where he taps, to servers that have a bad day. Each test has a seed,
// and the same seed always goes the same way. GAMECORE_SEED=7 plays other visits than the usual ones. Each
// needs a process of its own, as ./run test gives it: purchases, texts and addresses outlive a visit.
//
// What fails tells the last taps, and what he saw then; careless_<seed>.png shows it.
#pragma once

#include <map>
#include <mutex>
#include <set>

#include "tests/kit/GameTest.h"
#include "tests/whole/World.h"
#include "tests/whole/careless/Fingers.h"

class CarelessVisit : public GameTest {
protected:
    // `number` tells the visits of a program apart.
    explicit CarelessVisit(int number);
    // Fails if the log has had a secret.
    ~CarelessVisit() override;
    void SetUp() override;

    bool OneIn(unsigned times) { return chance() % times == 0; }
    double Between(double least, double most) { return least + (most - least) * (chance() % 1000) / 1000; }

    // In the long frames of a slow phone, which are cheaper. `goesOn` is asked before each.
    void Live(double seconds, const std::function<bool()>& goesOn);
    // Whenever his fingers are free they do something; `first` may give them something better.
    void TapAround(const std::function<void()>& first = {});
    // The web server is slow, silent or out of order for one gesture at a time.
    void DisturbWeb();
    // A notice, or the end of a connection.
    void Disturb(RoomServer& room);
    void Close(RoomServer& room);
    // He pulls himself together, and has three minutes to come to a lobby that answers his taps, if need be
    // over the login. `serve` runs before each frame.
    testing::AssertionResult FindsHisWayOut(const std::function<void()>& serve = {});
    // The lobby shows what the servers have booked; some of that it learns only after a while.
    testing::AssertionResult SeesHisCoins();

    const int seed;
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
    void ComeBackFromStore();
    void ExpectNothingBookedTwice();
    void TryAnExit();

    std::map<int, size_t> m_bookings;     // web messages that he has answered for, by type
    std::map<std::string, int> m_tapped;  // on his way out, by look and place
};
