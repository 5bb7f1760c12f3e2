#include "script/com/TouchCollector.h"

namespace common_ns {

void TouchCollector::collect(const Touch& touch) {
    constexpr size_t kMostMovements = 5;
    if (m_dqMove.size() == kMostMovements) m_dqMove.pop_front();
    const double now = Clock::steadySeconds();
    m_dqMove.push_back({touch.getDelta(), now - std::exchange(m_dLastTime, now)});
}

void TouchCollector::cleanCollect() {
    m_dqMove.clear();
    m_dLastTime = Clock::steadySeconds();
}

Vec2 TouchCollector::calculateTouchMoveVelocity() const {
    constexpr double kTooLong = 0.4;
    Movement all{};
    for (const Movement& movement : m_dqMove) all = {all.way + movement.way, all.seconds + movement.seconds};
    return all.seconds > 0 && all.seconds < kTooLong ? all.way / static_cast<float>(all.seconds) : Vec2();
}

}  // namespace common_ns
