// What the guide to sending coins lets the real windows show. None of it reaches a server.
#pragma once

#include <cstdint>

struct GuideSamples {
    static constexpr int kPlayerId = 9999;
    static constexpr char kPlayerName[] = "Tulvi";
    static constexpr int64_t kCoins = 2'000'000;

    // 1 while the guide runs.
    static inline int m_iInGuideFlag = 0;
};
