// Timers and jobs of the base layer.
#include "engine/script/ScriptValue.h"
#include "framework/PZGameLayer.h"

namespace {

constexpr float kJobInterval = 0.05f;

}  // namespace

struct PZGameLayer::TimerElement {
    int id;
    double passed, interval;  // seconds
    int repeat;               // calls left; 0 or less: no end
    bool killed;              // goes with the next tick
    bool isNew;               // no tick has come yet
    RefPtr<ScriptHandlerEntry> handler;
};

// --- timers

std::shared_ptr<PZGameLayer::TimerElement> PZGameLayer::FindTimer(int id, bool numbered,
                                                                  bool scripted) const {
    for (const auto& timer : m_vcTimer) {
        if (timer->id == id && (timer->handler ? scripted : numbered)) return timer;
    }
    return nullptr;
}

PZGameLayer::TimerElement& PZGameLayer::StartTimer(std::shared_ptr<TimerElement> timer, int id,
                                                   float interval, int repeat) {
    if (!timer) timer = m_vcTimer.emplace_back(std::make_shared<TimerElement>());
    timer->id = id;
    timer->passed = 0;
    timer->interval = interval;
    timer->repeat = repeat;
    timer->killed = false;
    timer->isNew = true;
    if (!isScheduled(&PZGameLayer::OnTimerElement)) schedule(&PZGameLayer::OnTimerElement);
    return *timer;
}

void PZGameLayer::SetTimer(int id, float interval, int repeat) {
    StartTimer(FindTimer(id, true, true), id, interval, repeat);
}

void PZGameLayer::SetLuaTimer(int handler, int id, float interval, int repeat) {
    TimerElement& timer = StartTimer(FindTimer(id, false, true), id, interval, repeat);
    if (!timer.handler || timer.handler->getHandler() != handler) {
        timer.handler = ScriptHandlerEntry::create(handler);
    }
}

void PZGameLayer::KillTimer(int id) {
    if (const auto timer = FindTimer(id, true, false)) timer->killed = true;
}

void PZGameLayer::KillLuaTimer(int id) {
    if (const auto timer = FindTimer(id, false, true)) timer->killed = true;
}

void PZGameLayer::KillAllTimer() {
    for (const auto& timer : m_vcTimer) timer->killed = true;
}

// Of a frame that was too long for actions a timer gets the rest too, unless it may have been set at its end.
void PZGameLayer::CountTime(float seconds) {
    const Director& director = *Director::getInstance();
    for (const auto& timer : m_vcTimer) {
        const float lost = std::exchange(timer->isNew, false) ? 0 : director.getLostSeconds();
        timer->passed +=
            timer->handler ? seconds + lost * director.getTimeScale() : director.getFrameSeconds() + lost;
    }
}

void PZGameLayer::OnTimerElement(float seconds) {
    CountTime(seconds);
    // Callbacks may add timers, which this walk then reaches, or end them all by removing the layer.
    for (size_t i = 0; i < m_vcTimer.size();) {
        const std::shared_ptr<TimerElement> timer = m_vcTimer[i];
        if (timer->killed) {
            m_vcTimer.erase(m_vcTimer.begin() + static_cast<ptrdiff_t>(i));
            continue;
        }
        if (timer->passed >= timer->interval) CallTimer(*timer);
        ++i;
    }
    if (m_vcTimer.empty()) unschedule(&PZGameLayer::OnTimerElement);
}

// Whoever is called may set the timer again, so that all is counted before.
void PZGameLayer::CallTimer(TimerElement& timer) {
    timer.passed -= timer.interval;
    if (timer.repeat > 0 && --timer.repeat == 0) timer.killed = true;
    OnTimer(timer.id);
    if (timer.handler) PostScriptEvent(timer.handler, std::to_string(timer.id));
}

// --- jobs

void PZGameLayer::AddJob(NextFrameToDoInfo job) {
    job.frame = Director::getInstance()->getTotalFrames();
    m_vcNextFrameToDo.push_back(std::move(job));
    if (!isScheduled(&PZGameLayer::OnDoNextFrameTimer))
        schedule(&PZGameLayer::OnDoNextFrameTimer, kJobInterval);
}

void PZGameLayer::AddNextFrmaeToDoNew(const Job& job, Ref* argument) {
    AddJob({job, argument != this ? argument : nullptr, nullptr});
}

unsigned PZGameLayer::AddLuaNextFrameToDo(int handler) {
    ScriptHandlerEntry* entry = ScriptHandlerEntry::create(handler);
    AddJob({{}, nullptr, entry});
    return entry->getEntryId();
}

void PZGameLayer::OnDoNextFrameTimer(float) {
    if (m_vcNextFrameToDo.empty()) return;
    if (m_vcNextFrameToDo.front().frame == Director::getInstance()->getTotalFrames()) return;
    const NextFrameToDoInfo next = std::move(m_vcNextFrameToDo.front());
    m_vcNextFrameToDo.pop_front();
    if (m_vcNextFrameToDo.empty()) unschedule(&PZGameLayer::OnDoNextFrameTimer);
    if (next.handler) {
        callScript(next.handler->getHandler());
    } else if (next.job) {
        next.job(next.argument ? next.argument.get() : this);
    }
}

void PZGameLayer::DropTimersAndJobs() {
    // One of them may be running: its script function no longer hears of it.
    for (const auto& timer : std::exchange(m_vcTimer, {})) timer->handler = nullptr;
    m_vcNextFrameToDo.clear();
    m_whenSeen.clear();
}
