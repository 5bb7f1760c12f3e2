#include "script/luagame/LuaScheduler.h"

#include <algorithm>

LuaScheduler* LuaScheduler::Instance() {
    static auto* instance = new LuaScheduler;
    return instance;
}

void LuaScheduler::Add(int handler, float interval, int repeat) {
    if (m_timers.empty())
        Director::getInstance()->getScheduler()->scheduleUpdate(this,
                                                                [this](float seconds) { update(seconds); });
    m_timers.push_back({ScriptHandlerEntry::create(handler), interval, repeat});
}

LuaScheduler::SchedulerInfo* LuaScheduler::Find(int handler) {
    const auto found = std::ranges::find_if(
        m_timers, [&](const SchedulerInfo& timer) { return timer.function->getHandler() == handler; });
    return found == m_timers.end() ? nullptr : &*found;
}

void LuaScheduler::Remove(int handler) {
    if (SchedulerInfo* timer = Find(handler)) timer->removed = true;
}

void LuaScheduler::Pause(int handler) {
    if (SchedulerInfo* timer = Find(handler)) timer->paused = true;
}

void LuaScheduler::Resume(int handler) {
    if (SchedulerInfo* timer = Find(handler)) timer->paused = false;
}

// Timers that a function adds begin in this tick. Those that they add in turn wait for the next one, or a
// function that always asks for another call would never let the frame end.
void LuaScheduler::update(float seconds) {
    std::erase_if(m_timers, [](const SchedulerInfo& timer) { return timer.removed; });
    size_t index = 0;
    for (int round = 0; round < 2; ++round) {
        for (const size_t end = m_timers.size(); index < end; ++index) Advance(m_timers[index], seconds);
    }
    if (m_timers.empty()) Director::getInstance()->getScheduler()->unscheduleUpdate(this);
}

// The timer may lie elsewhere once its function has run.
void LuaScheduler::Advance(SchedulerInfo& timer, float seconds) {
    if (timer.removed || timer.paused) return;
    timer.elapsed += seconds;
    if (timer.elapsed < timer.interval) return;
    timer.elapsed -= timer.interval;
    if (timer.repeat > 0) timer.removed = --timer.repeat == 0;
    CallKept(timer.function);
}
