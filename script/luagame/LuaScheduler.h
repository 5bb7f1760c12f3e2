// Timers of scripts that belong to no node.
#pragma once

#include <vector>

#include "script/Conventions.h"

// A timer is known by the number of its function, which it owns. It calls at most once a frame; what a long
// frame owes comes in the next ones.
class LuaScheduler : public Ref {
public:
    static LuaScheduler* Instance();

    // So many calls; with 0 or less until it's removed.
    void Add(int handler, float interval, int repeat);
    void Remove(int handler);
    void Pause(int handler);
    void Resume(int handler);
    void update(float seconds);

private:
    struct SchedulerInfo {
        KeptFunction function;
        float interval;
        int repeat;
        double elapsed = 0;
        bool paused = false, removed = false;
    };
    SchedulerInfo* Find(int handler);
    static void Advance(SchedulerInfo& timer, float seconds);

    std::vector<SchedulerInfo> m_timers;  // it ticks while there are any
};
