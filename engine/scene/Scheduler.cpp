#include "engine/scene/Scheduler.h"

#include <algorithm>

namespace engine {
namespace {

const std::string kUpdateKey(1, '\x01');

}  // namespace

struct Scheduler::Timer {
    const void*  target;
    WeakRef<Ref> object;
    bool         ownsObject;  // the target is a Ref, so the timer ends with it
    std::string  key;
    Callback     callback;
    int          priority = 0;
    double       interval = 0;
    double       untilCall = 0;
    double       sinceCall = 0;
    unsigned     repeat = kRepeatForever;
    uint64_t     bornInFrame = 0;
    bool         cancelled = false;
};

Scheduler::TimerPtr Scheduler::find(const void* target, const std::string& key) const {
    const auto timers = m_targets.find(target);
    if (timers == m_targets.end()) return nullptr;
    for (const TimerPtr& timer : timers->second) {
        if (timer->key == key) return timer;
    }
    return nullptr;
}

void Scheduler::add(TimerPtr timer) {
    timer->bornInFrame = m_frame;
    m_targets[timer->target].push_back(timer);
    auto& list = timer->key == kUpdateKey ? m_updates : m_timers;
    const auto place = std::upper_bound(list.begin(), list.end(), timer, [](const TimerPtr& a, const TimerPtr& b) {
        return a->priority < b->priority;
    });
    list.insert(place, std::move(timer));
}

void Scheduler::cancel(const TimerPtr& timer) {
    if (!timer || timer->cancelled) return;
    timer->cancelled = true;
    const auto timers = m_targets.find(timer->target);
    if (timers == m_targets.end()) return;
    std::erase(timers->second, timer);
    if (timers->second.empty()) m_targets.erase(timers);
}

void Scheduler::schedule(TimerTarget target, const TimerKey& key, Callback callback, float interval, unsigned repeat,
                         float delay) {
    unschedule(target, key);
    auto timer = std::make_shared<Timer>();
    timer->target = target.id();
    timer->object = target.object();
    timer->ownsObject = target.object() != nullptr;
    timer->key = key.text();
    timer->callback = std::move(callback);
    timer->interval = std::max(interval, 0.0f);
    timer->untilCall = delay > 0 ? delay : timer->interval;
    timer->repeat = repeat;
    add(std::move(timer));
}

void Scheduler::unschedule(TimerTarget target, const TimerKey& key) { cancel(find(target.id(), key.text())); }

bool Scheduler::isScheduled(TimerTarget target, const TimerKey& key) const {
    return find(target.id(), key.text()) != nullptr;
}

void Scheduler::scheduleUpdate(TimerTarget target, Callback callback, int priority) {
    unscheduleUpdate(target);
    auto timer = std::make_shared<Timer>();
    timer->target = target.id();
    timer->object = target.object();
    timer->ownsObject = target.object() != nullptr;
    timer->key = kUpdateKey;
    timer->callback = std::move(callback);
    timer->priority = priority;
    add(std::move(timer));
}

void Scheduler::unscheduleUpdate(TimerTarget target) { cancel(find(target.id(), kUpdateKey)); }

void Scheduler::unscheduleAllForTarget(TimerTarget target) {
    m_paused.erase(target.id());
    const auto timers = m_targets.find(target.id());
    if (timers == m_targets.end()) return;
    for (const TimerPtr& timer : timers->second) timer->cancelled = true;
    m_targets.erase(timers);
}

void Scheduler::pauseTarget(TimerTarget target) { m_paused[target.id()] = true; }
void Scheduler::resumeTarget(TimerTarget target) { m_paused.erase(target.id()); }
bool Scheduler::isTargetPaused(TimerTarget target) const { return m_paused.contains(target.id()); }

bool Scheduler::isDue(const Timer& timer) const {
    return !timer.cancelled && timer.bornInFrame != m_frame && !m_paused.contains(timer.target);
}

void Scheduler::call(const TimerPtr& timer, float seconds) {
    const RefPtr<Ref> alive = timer->object.get();
    if (timer->ownsObject && !alive) {
        cancel(timer);
        return;
    }
    const Callback callback = timer->callback;  // the timer may be replaced meanwhile
    callback(seconds);
}

void Scheduler::dropCancelled(std::vector<TimerPtr>& timers) {
    std::erase_if(timers, [](const TimerPtr& timer) { return timer->cancelled; });
}

void Scheduler::runUpdates(float seconds) {
    const std::vector<TimerPtr> updates = m_updates;
    for (const TimerPtr& timer : updates) {
        if (isDue(*timer)) call(timer, seconds);
    }
    dropCancelled(m_updates);
}

void Scheduler::runTimers(float seconds) {
    // Half a microsecond of tolerance: sixty sixtieths are one second.
    constexpr double kTolerance = 5e-7;
    const std::vector<TimerPtr> timers = m_timers;
    for (const TimerPtr& timer : timers) {
        if (!isDue(*timer)) continue;
        timer->untilCall -= seconds;
        timer->sinceCall += seconds;
        if (timer->untilCall > kTolerance) continue;
        timer->untilCall = timer->interval > 0 ? timer->untilCall + timer->interval : 0;
        const auto passed = static_cast<float>(std::exchange(timer->sinceCall, 0));
        const bool last = timer->repeat == 0;
        if (timer->repeat != kRepeatForever && !last) --timer->repeat;
        if (last) cancel(timer);
        call(timer, passed);
    }
    dropCancelled(m_timers);
}

void Scheduler::performFunctionInMainThread(std::function<void()> function) {
    std::lock_guard lock(m_postedLock);
    m_posted.push_back(std::move(function));
}

bool Scheduler::hasPostedFunctions() {
    std::lock_guard lock(m_postedLock);
    return !m_posted.empty();
}

void Scheduler::runPostedFunctions() {
    std::vector<std::function<void()>> functions;
    {
        std::lock_guard lock(m_postedLock);
        functions.swap(m_posted);
    }
    for (const auto& function : functions) function();
}

}  // namespace engine
