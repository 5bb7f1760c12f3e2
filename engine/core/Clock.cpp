/*
 * Answers from the system's clocks or, once simulated, from counters that stand still until they
 * are moved. Simulated boot time is the steady counter plus the time slept, so sleep() moves wall
 * and boot time but not the steady clock. simulate() has to come first, as advance() and sleep()
 * do nothing without it.
 */
#include "engine/core/Clock.h"

#include <time.h>

#include <algorithm>
#include <atomic>
#include <chrono>

namespace engine {
namespace {

// Nanoseconds, so that many small steps add up without drift. Worker threads read them too.
std::atomic<bool> g_simulated{false};
std::atomic<int64_t> g_wall{0};
std::atomic<int64_t> g_steady{0};
std::atomic<int64_t> g_slept{0};

constexpr int64_t kPerMillisecond = 1'000'000;

template <class SystemClock>
int64_t nanoseconds() {
    return std::chrono::duration_cast<std::chrono::nanoseconds>(SystemClock::now().time_since_epoch())
        .count();
}

int64_t inNanoseconds(double seconds) { return static_cast<int64_t>(seconds * 1e9 + 0.5); }

}  // namespace

int64_t Clock::wallMilliseconds() {
    return (g_simulated ? g_wall.load() : nanoseconds<std::chrono::system_clock>()) / kPerMillisecond;
}

double Clock::steadySeconds() {
    return static_cast<double>(g_simulated ? g_steady.load() : nanoseconds<std::chrono::steady_clock>()) /
           1e9;
}

double Clock::bootSeconds() {
    if (g_simulated) return static_cast<double>(g_steady + g_slept) / 1e9;
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) / 1e9;
}

void Clock::simulate(int64_t wallMilliseconds) {
    g_wall = wallMilliseconds * kPerMillisecond;
    // Earlier moments lie well in the past, and each simulation rounds its seconds alike.
    constexpr int64_t kEpoch = 1'000'000'000 * (int64_t{1} << 30), kStep = 1'000'000'000 * (int64_t{1} << 20);
    // The first simulation starts the steady clock at 2^30 seconds; one after useRealTime() starts
    // at the next multiple of 2^20 seconds above the previous one, so it doesn't fall behind it.
    // If simulation is already on, only the wall clock is set.
    if (!g_simulated) g_steady = std::max(kEpoch, (g_steady / kStep + 1) * kStep);
    // Set last, so that a thread that sees the flag also finds the counters ready.
    g_simulated = true;
}

void Clock::advance(double seconds) {
    if (!g_simulated) return;
    g_wall += inNanoseconds(seconds);
    g_steady += inNanoseconds(seconds);
}

void Clock::sleep(double seconds) {
    if (!g_simulated) return;
    g_wall += inNanoseconds(seconds);
    g_slept += inNanoseconds(seconds);
}

void Clock::setWall(int64_t wallMilliseconds) { g_wall = wallMilliseconds * kPerMillisecond; }
bool Clock::isSimulated() { return g_simulated; }
void Clock::useRealTime() { g_simulated = false; }

}  // namespace engine
