// The layer on which games in script build their screens.
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "script/Conventions.h"

// It runs script functions later or again and again, and counts sprite sheets. All of that ends when it
// leaves the stage, so a script needn't undo anything. Handlers are numbers of script functions, which the
// layer owns from then on.
class GameLayer : public Layer {
public:
    ~GameLayer() override;
    static GameLayer* create() { return make<GameLayer>(); }

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

    // One job runs every 0.02 seconds, in their order. The result is the handler, or -1 if it is none.
    int AddNextFrameToDo(int handler);
    // So many runs; with 0 or less until it's removed. Time passes in steps of 0.1 seconds, and one job runs
    // in each: those that are due together take turns.
    void AddDelayTimeToDo(float interval, int handler, int repeat);
    // 0 removes all.
    void RemoveDelayTimeToDo(int handler);

    void AddPlist(const std::string& name);
    void RemovePlist(const std::string& name);

    // Calls the function at that interval, at most once a frame.
    void BeginUpdate(float interval, int handler);
    void StopUpdate(bool keepScheduled);
    void SetUpdateInterval(float interval) { m_fUpdateInterval = interval; }

    // From the next time that it comes on stage, nothing else hears touches while it's there.
    void SetNeedDisableOtherTouch(bool disable) { m_bNeedDisableOtherTouch = disable; }

private:
    struct DelayTimeToDoInfo {
        KeptFunction function;
        float interval;
        int repeat;
        double elapsed = 0;
        uint64_t turn = 0;  // its place among those that are due, 0 while it isn't
        bool removed = false;
    };

    void RunNextFrameJob(float);
    void RunDelayedJob(float);
    // Lets one step of time pass; the result is the job whose turn it is, or null.
    DelayTimeToDoInfo* AdvanceDelayedJobs();
    void ReleasePlists();

    std::vector<std::string> m_vcPlist;
    std::deque<KeptFunction> m_vcNextFrameToDo;
    std::vector<DelayTimeToDoInfo> m_vcDelayTimeToDo;
    uint64_t m_lastTurn = 0;
    bool m_bNeedDisableOtherTouch = false;
    float m_fUpdateInterval = 0;
    double m_dUpdateElapsed = 0;
    KeptFunction m_pUpdate;
};
