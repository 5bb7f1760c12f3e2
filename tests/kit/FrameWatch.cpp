#include "tests/kit/FrameWatch.h"

#include <ctime>
#include <utility>

FrameWatch* FrameWatch::s_present = nullptr;

void FrameWatch::EndFrame() {
    if (s_present) s_present->m_frames.push_back(std::exchange(s_present->m_begun, 0));
}

double FrameWatch::ThreadMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}
