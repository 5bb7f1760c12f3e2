// The server of dig-dig, which knows one run in each tier.
#pragma once

#include <array>
#include <atomic>
#include <functional>
#include <mutex>
#include <set>
#include <vector>

#include "tests/visit/Visit.h"

class DigDigHouse {
public:
    enum Message { kConf = 4115, kBoard, kDig, kPrize, kState };
    struct Tier {
        int digs = 0, started = 0, passed = 0, level = 1;
        std::set<int> dug = {};
    };
    // Step prize n pays n millions, and the wheel its segment 18 unless a test says something else.
    static constexpr int64_t kMillion = 1'000'000, kWheelCoins = 500 * kMillion;

    DigDigHouse(Stage& player, Visit& visit);
    ~DigDigHouse();

    // After the login: opens the activity, and adds its window to the lobby.
    void Open();
    // Under which the treasures of a level lie.
    static std::vector<int> TreasureCells(int level);
    // Tiers count from 1.
    Tier Now(int tier) const;
    void Set(int tier, const Tier& state);
    // The next request of that type is refused.
    void RefuseOnce(int type);

    std::atomic<int> guideFlag = 0, wheelMillions = kWheelCoins / kMillion;

private:
    void On(int type, std::function<std::string(ByteReader& request)> answer);
    static std::string Board(const Tier& tier);

    Stage& m_player;
    Visit& m_visit;
    mutable std::mutex m_lock;
    std::array<Tier, 3> m_tiers;
    std::set<int> m_refused;
};
