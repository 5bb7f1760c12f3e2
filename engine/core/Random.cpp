/*
 * Draws from one 64-bit Mersenne Twister behind a mutex. Ranges and fractions are both derived
 * from next(), so one seed fixes their common sequence.
 */
#include "engine/core/Random.h"

#include <mutex>
#include <random>

namespace engine {
namespace {

std::mutex g_lock;

std::mt19937_64& generator() {
    static std::mt19937_64 instance{std::random_device{}()};
    return instance;
}

}  // namespace

void Random::seed(uint64_t value) {
    std::lock_guard lock(g_lock);
    generator().seed(value);
}

uint32_t Random::next() {
    std::lock_guard lock(g_lock);
    return static_cast<uint32_t>(generator()() >> 32);
}

int Random::between(int least, int most) {
    if (most <= least) return least;
    // In 64 bits even the full int range fits. From 1 to 6, count is 6 and a draw of 2^31 gives 1
    // + 3 = 4.
    const uint64_t count = static_cast<uint64_t>(static_cast<int64_t>(most) - least) + 1;
    return static_cast<int>(least + static_cast<int64_t>((next() * count) >> 32));
}

float Random::between(float least, float most) { return least + static_cast<float>(unit()) * (most - least); }

double Random::unit() { return next() / 4294967296.0; }

}  // namespace engine
