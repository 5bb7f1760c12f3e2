// The player's level, whoever tells it.
#pragma once

// A server may send any bits: what can't be a level counts as 0, so that it can always become a whole number.
inline float AsPlayerLevel(float told) {
    constexpr float kMostLevels = 1e9f;
    return told >= 0 && told < kMostLevels ? told : 0;
}
