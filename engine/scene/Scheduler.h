// Calls functions every frame, or at intervals, on the main thread.
#pragma once

#include <cstring>
#include <functional>
#include <memory>
#include <mutex>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Ref.h"

namespace engine {

constexpr unsigned kRepeatForever = ~0u;

// Names one timer of a target: by a text, or by the member function that it calls.
class TimerKey {
public:
    TimerKey(const char* text) : m_key(text) {}
    TimerKey(std::string text) : m_key(std::move(text)) {}
    template <class T>
    TimerKey(void (T::*method)(float)) : m_key(sizeof(method) + 1, '\0') {
        std::memcpy(m_key.data() + 1, &method, sizeof(method));
    }
    const std::string& text() const { return m_key; }

private:
    std::string m_key;
};

// Whom a timer belongs to: any object. The scheduler never keeps it alive beyond a call; timers of a Ref
// end with it, all others must unschedule themselves.
class TimerTarget {
public:
    template <class T>
    TimerTarget(T* target) : m_id(target) {
        if constexpr (std::is_base_of_v<Ref, T>) {
            m_id = static_cast<Ref*>(target);
            m_object = target;
        }
    }
    const void* id() const { return m_id; }
    Ref* object() const { return m_object; }

private:
    const void* m_id;
    Ref* m_object = nullptr;
};

class Scheduler {
public:
    using Callback = std::function<void(float seconds)>;
    Scheduler();
    ~Scheduler();

    // Calls back after `delay` seconds (without a delay after one whole interval), then every `interval`
    // seconds, `repeat` more times. Interval 0 is every frame. At most one call a frame; what a late frame
    // owes comes in the next ones. The same key again replaces the timer.
    void schedule(TimerTarget target, const TimerKey& key, Callback callback, float interval = 0,
                  unsigned repeat = kRepeatForever, float delay = 0);
    void unschedule(TimerTarget target, const TimerKey& key);
    bool isScheduled(TimerTarget target, const TimerKey& key) const;

    // Calls back every frame before all timers: lower priorities first, equal ones in the order scheduled.
    void scheduleUpdate(TimerTarget target, Callback callback, int priority = 0);
    void unscheduleUpdate(TimerTarget target);

    void unscheduleAllForTarget(TimerTarget target);
    // Its timers wait.
    void pauseTarget(TimerTarget target);
    void resumeTarget(TimerTarget target);
    bool isTargetPaused(TimerTarget target) const;

    // From any thread: runs the function at the end of the next frame's timers. Also while time is paused.
    void performFunctionInMainThread(std::function<void()> function);
    bool hasPostedFunctions();

    // The parts of a frame, in order. Nothing scheduled in a frame runs in that frame.
    void beginFrame() { ++m_frame; }
    void runUpdates(float seconds) { run(m_updates, seconds); }
    void runTimers(float seconds) { run(m_timers, seconds); }
    void runPostedFunctions();

private:
    struct Timer;
    struct Owner;
    using Timers = std::vector<std::shared_ptr<Timer>>;

    Owner* findOwner(const void* target) const;
    Timer* find(const void* target, const std::string& key) const;
    void add(TimerTarget target, std::shared_ptr<Timer> timer);
    void cancel(Timer* timer);
    void cancelAll(const void* target);
    void run(Timers& timers, float seconds);
    bool isDue(Timer& timer, float seconds);

    uint64_t m_frame = 0;
    Timers m_updates;                                                  // by priority
    Timers m_timers;                                                   // in the order scheduled
    std::unordered_map<const void*, std::shared_ptr<Owner>> m_owners;  // by target
    std::mutex m_postedLock;
    std::vector<std::function<void()>> m_posted;
};

}  // namespace engine
