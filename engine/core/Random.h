// Chance comes from here, so that a test can set it.
#pragma once

#include <cstdint>

namespace engine {

class Random {
public:
    // The same seed gives the same numbers on every machine. Without a seed they differ in each run.
    static void seed(uint64_t value);
    static uint32_t next();
    // From `least` to `most`, both included; `least` when the range is empty.
    static int between(int least, int most);
    static float between(float least, float most);
    // From 0 up to, but not including, 1.
    static double unit();
};

}  // namespace engine
