// A worker thread and the lock of what it shares with the main thread.
#pragma once

#include <atomic>
#include <mutex>
#include <thread>

// Lock it with std::lock_guard.
using PZMutexLock = std::mutex;

// An object with a thread of its own, which executes `Run` once. A subclass calls `Stop` in its destructor,
// before its members go.
class PZThread {
public:
    PZThread() = default;
    PZThread(const PZThread&) = delete;
    PZThread& operator=(const PZThread&) = delete;
    virtual ~PZThread() { Stop(); }

    // 0, or the system's error number. A thread that has returned from `Run` can be started again.
    int Start();
    // Asks `Run` to return and waits until it has.
    void Stop();
    bool IsRunning() const { return m_bRunning; }

protected:
    virtual void Run() {}
    // `Stop` calls this once it has asked `Run` to return, to end what that may be waiting for.
    virtual void Wake() {}
    // `Run` asks this between its steps.
    bool IsStopping() const { return m_bStopping; }

private:
    std::thread m_thread;
    std::atomic<bool> m_bRunning = false, m_bStopping = false;
};
