// How a thread says that the main thread will soon hear from it.
#pragma once

#include <atomic>

// Lives from the moment that work is given to a thread until its result is ready. Whoever steps frames in
// simulated time waits for that. Any thread.
class WorkUnderWay {
public:
    WorkUnderWay() { ++m_count; }
    ~WorkUnderWay() { --m_count; }
    WorkUnderWay(const WorkUnderWay&) = delete;
    WorkUnderWay& operator=(const WorkUnderWay&) = delete;

    static int Count() { return m_count; }

private:
    static inline std::atomic<int> m_count = 0;
};
