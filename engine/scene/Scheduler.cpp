/*
 * Keeps callbacks on behalf of targets and calls them as frame time passes, and queues functions
 * posted under a lock. A timer sits in one of two lists sorted by priority, which keep it alive,
 * and in its Owner, through which it is found, paused and cancelled. Cancelling only marks the
 * timer and takes it from its owner; the list lets go of it at the end of a run. Only the posted
 * functions are guarded by the lock, so timers must be handled on the thread that runs them.
 */
#include "engine/scene/Scheduler.h"

#include <algorithm>

#include "engine/core/Census.h"

namespace engine {
namespace {

// Decides in add which list a timer joins, and lets find tell an update from the target's other
// timers.
const std::string kUpdateKey(1, '\x01');

}  // namespace

// The target of timers. A Ref may die without saying so, and another object get its address.
struct Scheduler::Owner {
    explicit Owner(TimerTarget target)
        : target(target.id()), object(target.object()), isRef(target.object()) {}
    // A target that is no Ref never counts as gone, so its timers stay until they are cancelled.
    bool isGone() const { return isRef && !object; }

    const void* target;
    WeakRef<Ref> object;
    bool isRef;
    bool paused = false;
    // Plain pointers: a cancelled timer is out of reach from here before the lists drop it.
    std::vector<Timer*> timers;
};

struct Scheduler::Timer {
    std::shared_ptr<Owner> owner;
    std::string key;
    Callback callback;
    int priority = 0;
    double interval = 0;
    double untilCall = 0;
    double sinceCall = 0;
    unsigned repeat = kRepeatForever;
    uint64_t bornInFrame = 0;
    bool cancelled = false;
};

Scheduler::Scheduler() = default;
Scheduler::~Scheduler() = default;

Scheduler::Owner* Scheduler::findOwner(const void* target) const {
    const auto found = m_owners.find(target);
    return found == m_owners.end() || found->second->isGone() ? nullptr : found->second.get();
}

Scheduler::Timer* Scheduler::find(const void* target, const std::string& key) const {
    const Owner* owner = findOwner(target);
    if (!owner) return nullptr;
    const auto found = std::find_if(owner->timers.begin(), owner->timers.end(),
                                    [&key](const Timer* timer) { return timer->key == key; });
    return found == owner->timers.end() ? nullptr : *found;
}

void Scheduler::add(TimerTarget target, std::shared_ptr<Timer> timer) {
    if (!findOwner(target.id())) {
        // A dead object's entry may still stand at this address. If its timers stayed uncancelled,
        // run would later find their owner gone and cancel the new target's timers by the same
        // address.
        cancelAll(target.id());
        m_owners[target.id()] = std::make_shared<Owner>(target);
    }
    timer->owner = m_owners[target.id()];
    timer->owner->timers.push_back(timer.get());
    timer->bornInFrame = m_frame;
    ++census.timers;
    Timers& list = timer->key == kUpdateKey ? m_updates : m_timers;
    // Lower priorities come first; equal ones keep the order in which they were added.
    const auto place = std::upper_bound(list.begin(), list.end(), timer, [](const auto& a, const auto& b) {
        return a->priority < b->priority;
    });
    list.insert(place, std::move(timer));
}

void Scheduler::cancel(Timer* timer) {
    // The mark also keeps a timer from being counted out of the census twice.
    if (!timer || timer->cancelled) return;
    timer->cancelled = true;
    --census.timers;
    std::erase(timer->owner->timers, timer);
    // A pause is lost with the owner: the target's next timer starts unpaused.
    if (timer->owner->timers.empty()) m_owners.erase(timer->owner->target);
}

void Scheduler::cancelAll(const void* target) {
    const auto found = m_owners.find(target);
    if (found == m_owners.end()) return;
    for (Timer* timer : found->second->timers) timer->cancelled = true;
    census.timers -= static_cast<int>(found->second->timers.size());
    m_owners.erase(found);
}

void Scheduler::schedule(TimerTarget target, const TimerKey& key, Callback callback, float interval,
                         unsigned repeat, float delay) {
    unschedule(target, key);
    auto timer = std::make_shared<Timer>();
    timer->key = key.text();
    timer->callback = std::move(callback);
    timer->interval = std::max(interval, 0.0f);
    // Without a delay the first call waits one interval; with neither, it is due as soon as the
    // timer is first looked at.
    timer->untilCall = delay > 0 ? delay : timer->interval;
    timer->repeat = repeat;
    add(target, std::move(timer));
}

void Scheduler::unschedule(TimerTarget target, const TimerKey& key) { cancel(find(target.id(), key.text())); }

bool Scheduler::isScheduled(TimerTarget target, const TimerKey& key) const {
    return find(target.id(), key.text()) != nullptr;
}

void Scheduler::scheduleUpdate(TimerTarget target, Callback callback, int priority) {
    unscheduleUpdate(target);
    auto timer = std::make_shared<Timer>();
    timer->key = kUpdateKey;
    timer->callback = std::move(callback);
    timer->priority = priority;
    add(target, std::move(timer));
}

void Scheduler::unscheduleUpdate(TimerTarget target) { cancel(find(target.id(), kUpdateKey)); }
void Scheduler::unscheduleAllForTarget(TimerTarget target) { cancelAll(target.id()); }

void Scheduler::pauseTarget(TimerTarget target) {
    // Without a timer there is no owner, and the pause isn't remembered.
    if (Owner* owner = findOwner(target.id())) owner->paused = true;
}

void Scheduler::resumeTarget(TimerTarget target) {
    if (Owner* owner = findOwner(target.id())) owner->paused = false;
}

bool Scheduler::isTargetPaused(TimerTarget target) const {
    const Owner* owner = findOwner(target.id());
    return owner && owner->paused;
}

// Callbacks may cancel, replace and add timers, and take their targets: it walks a copy.
void Scheduler::run(Timers& timers, float seconds) {
    const Timers all = timers;
    for (const auto& timer : all) {
        const Owner& owner = *timer->owner;
        // A skipped timer's clocks stand still, so paused time is neither waited off nor reported
        // to the callback.
        if (timer->cancelled || timer->bornInFrame == m_frame || owner.paused) continue;
        // Holds the target until its callback has returned, even if that drops the last other
        // reference.
        const RefPtr<Ref> alive = owner.object.get();
        if (owner.isGone()) {
            cancelAll(owner.target);
        } else if (isDue(*timer, seconds)) {
            timer->callback(static_cast<float>(std::exchange(timer->sinceCall, 0)));
        }
    }
    std::erase_if(timers, [](const auto& timer) { return timer->cancelled; });
}

bool Scheduler::isDue(Timer& timer, float seconds) {
    constexpr double kTolerance = 5e-7;  // seconds; sixty sixtieths are one second
    timer.untilCall -= seconds;
    timer.sinceCall += seconds;
    if (timer.untilCall > kTolerance) return false;
    // The overshoot is taken off the next wait: with interval 0.5 and frames of 0.2, the third
    // frame leaves -0.1, the callback gets 0.6, and the next wait is 0.4.
    timer.untilCall = timer.interval > 0 ? timer.untilCall + timer.interval : 0;
    // The count is of calls after the first: 2 makes three calls. The last one is cancelled before
    // its callback runs, which may thus schedule the same key again.
    if (timer.repeat == 0) {
        cancel(&timer);
    } else if (timer.repeat != kRepeatForever) {
        --timer.repeat;
    }
    return true;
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
    // Called outside the lock, so a function can post another; that one waits for the next round.
    for (const auto& function : functions) function();
}

}  // namespace engine
