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

    // From now on both clocks stand still at the given wall time and move only with `advance`.
    static void simulate(int64_t wallMilliseconds);
    // Moves the simulated clocks; without simulation it does nothing.
    static void advance(double seconds);
    // Moves the simulated wall clock alone, as a user who changes the date does.
    static void setWall(int64_t wallMilliseconds);
    static bool isSimulated();
    static void useRealTime();
};

}  // namespace engine
