// An amount on its way to another.
#pragma once

#include <cstdint>

namespace SLOTCOMMON_NS {

// Runs evenly, up or down, and arrives exactly after the given seconds.
class TimedCount {
public:
    TimedCount() = default;
    TimedCount(int64_t from, int64_t to, float seconds)
        : m_from(from), m_to(to), m_seconds(seconds), m_isRunning(true) {}

    // True in the step in which it arrives.
    bool Step(float seconds) {
        if (!m_isRunning) return false;
        m_passed += seconds;
        m_isRunning = m_passed < m_seconds;
        return !m_isRunning;
    }
    // The next step arrives.
    void Skip() { m_passed = m_seconds; }

    bool IsRunning() const { return m_isRunning; }
    float Passed() const { return static_cast<float>(m_passed); }
    int64_t Shown() const {
        if (m_passed >= m_seconds) return m_to;
        const long double from = m_from;
        return static_cast<int64_t>(from + (m_to - from) * m_passed / m_seconds);
    }

private:
    int64_t m_from = 0, m_to = 0;
    double m_seconds = 0, m_passed = 0;
    bool m_isRunning = false;
};

}  // namespace SLOTCOMMON_NS
