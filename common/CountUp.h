// Amounts that run up to their value before the player's eyes.
#pragma once

#include <algorithm>
#include <cstdint>

#include "common/Sums.h"

// The screen calls Step for each 1/60 s and shows the number while there is something to count.
class CountUp {
public:
    // The most steps that a rise may take.
    explicit CountUp(int steps) : m_steps(steps) {}
    // What each step adds so that so many steps are enough; at least 1.
    static int64_t StepOf(int64_t total, int steps) {
        return total <= 0 || steps <= 0 ? 1 : total / steps + (total % steps > 0);
    }

    void Show(int64_t value) { m_shown = m_target = value; }
    // A value that is lower than the shown one is shown at once.
    void RunTo(int64_t target) {
        m_target = target;
        if (target <= m_shown) return Show(target);
        m_step = StepOf(Minus(target, m_shown), m_steps);
    }
    void Add(int64_t amount) { RunTo(Plus(m_target, amount)); }
    // False if nothing was left to count.
    bool Step() {
        if (!IsRunning()) return false;
        m_shown += std::min(m_step, Minus(m_target, m_shown));
        return true;
    }

    bool IsRunning() const { return m_shown < m_target; }
    int64_t Shown() const { return m_shown; }
    int64_t Target() const { return m_target; }

private:
    int m_steps;
    int64_t m_shown = 0, m_target = 0, m_step = 0;
};
