/*
 * Runs jobs one after another on a single thread, which starts at the first use. run() adds to the
 * queue under the lock and wakes the thread, which takes the oldest job and works on it with the
 * lock released. Afterwards it hands the job's `done` to the scheduler for the main thread.
 */
#include "engine/core/Background.h"

#include <condition_variable>

#include "engine/scene/Director.h"

namespace engine {
namespace {

struct Job {
    std::function<void()> work, done;
};

// Never destroyed: the thread may still wait in it while the process ends.
struct Worker {
    std::mutex lock;
    std::condition_variable arrived;
    std::deque<Job> jobs;
    std::atomic<int> unfinished = 0;

    Worker() {
        std::thread([this] { serve(); }).detach();
    }

    void serve() {
        for (;;) {
            std::unique_lock waiting(lock);
            arrived.wait(waiting, [this] { return !jobs.empty(); });
            Job job = std::move(jobs.front());
            jobs.pop_front();
            waiting.unlock();
            job.work();
            // Frees what the work captured here on the thread, before `done` can run.
            job.work = nullptr;
            Director::getInstance()->getScheduler()->performFunctionInMainThread(std::move(job.done));
            // Counted down last, so 0 means that no `done` is still to be handed over.
            --unfinished;
        }
    }
};

Worker& worker() {
    static Worker* instance = new Worker;
    return *instance;
}

}  // namespace

void Background::run(std::function<void()> work, std::function<void()> done) {
    Worker& shared = worker();
    ++shared.unfinished;
    {
        std::lock_guard adding(shared.lock);
        shared.jobs.push_back({std::move(work), std::move(done)});
    }
    shared.arrived.notify_one();
}

int Background::underWay() { return worker().unfinished; }

}  // namespace engine
