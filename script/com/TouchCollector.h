// How fast a finger moves.
#pragma once

#include <deque>

#include "framework/framework.h"

namespace common_ns {

// It keeps the last five movements.
class TouchCollector {
public:
    void collect(const Touch& touch);
    void cleanCollect();
    // Points a second; zero if those movements have taken 0.4 seconds or more.
    Vec2 calculateTouchMoveVelocity() const;

private:
    struct Movement {
        Vec2 way;
        double seconds;
    };
    std::deque<Movement> m_dqMove;
    double m_dLastTime = 0;  // of the steady clock
};

}  // namespace common_ns
