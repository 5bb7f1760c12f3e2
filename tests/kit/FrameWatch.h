// Takes the time of the frames that a stage plays while it exists. Only the game's own work counts, in
// processor time of the main thread: a frame with the touches before it, and none of the stage's waiting and
// searching.
#pragma once

#include <vector>

class FrameWatch {
public:
    FrameWatch() { s_present = this; }
    ~FrameWatch() { s_present = nullptr; }
    FrameWatch(const FrameWatch&) = delete;
    FrameWatch& operator=(const FrameWatch&) = delete;

    // In milliseconds.
    const std::vector<double>& Frames() const { return m_frames; }

    // --- for the stage
    static void Count(const auto& work) {
        if (!s_present) return work();
        const double start = ThreadMilliseconds();
        work();
        s_present->m_begun += ThreadMilliseconds() - start;
    }
    static void EndFrame();

private:
    static double ThreadMilliseconds();

    static FrameWatch* s_present;
    std::vector<double> m_frames;
    double m_begun = 0;
};
