// Time comes from here, so that a test can set it.
#pragma once

#include <cstdint>

namespace engine {

class Clock {
public:
    // Wall clock: for dates. Milliseconds and seconds since 1970, UTC.
    static int64_t wallMilliseconds();
    static int64_t wallSeconds() { return wallMilliseconds() / 1000; }
    // Steady clock: for waiting and measuring. Seconds since some moment.
    static double steadySeconds();
    static int64_t steadyMilliseconds() { return static_cast<int64_t>(steadySeconds() * 1000.0); }
    // Seconds since the device started, its sleep included, in which the steady clock stands still. For
    // what has to end on time whatever the user does to the date.
    static double bootSeconds();

    // From now on the clocks stand still at the given wall time and move only with `advance`.
    static void simulate(int64_t wallMilliseconds);
    // Moves the simulated clocks; without simulation it does nothing.
    static void advance(double seconds);
    // Moves the simulated wall clock alone, as a user who changes the date does.
    static void setWall(int64_t wallMilliseconds);
    // Moves all simulated clocks but the steady one, as a device that sleeps does.
    static void sleep(double seconds);
    static bool isSimulated();
    static void useRealTime();
};

}  // namespace engine
