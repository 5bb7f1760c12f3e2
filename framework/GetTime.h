#pragma once

#include "engine/core/Clock.h"

// Milliseconds since some moment, to measure intervals: the difference of two readings.
inline int64_t GetTime() { return engine::Clock::steadyMilliseconds(); }
