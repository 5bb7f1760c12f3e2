#include "engine/net/Downloader.h"

#include <atomic>
#include <filesystem>
#include <utility>

#include "engine/files/FileUtils.h"
#include "engine/net/Transfer.h"
#include "engine/scene/Director.h"

namespace engine {
namespace {

std::atomic<int> g_pending = 0;

struct Task : DownloadTask {
    std::atomic<int64_t> soFar = 0, inAll = 0;
    std::atomic<bool> isReportDue = false;  // one report tells of all that has come until it runs
    int64_t reported = 0;                   // main thread only
};

void runOnMainThread(std::function<void()> function) {
    Director::getInstance()->getScheduler()->performFunctionInMainThread(std::move(function));
}

// A copy of the callback, since it may delete the downloader.
template <class... Parameters, class... Arguments>
void call(const std::function<void(Parameters...)> callback, const Arguments&... arguments) {
    if (callback) callback(arguments...);
}

}  // namespace

// What outlives the downloader while its tasks end.
struct Downloader::Work {
    Downloader* owner;  // main thread only; null once it's gone
    std::atomic<bool> cancelled = false;
};

Downloader::Downloader() : m_work(std::make_shared<Work>(this)) {}

Downloader::~Downloader() {
    m_work->owner = nullptr;
    m_work->cancelled = true;
    WakeTransfers();
}

std::shared_ptr<const DownloadTask> Downloader::createDownloadFileTask(const std::string& url,
                                                                       const std::string& storagePath,
                                                                       const std::string& identifier) {
    const auto task = std::make_shared<Task>();
    task->identifier = identifier;
    task->url = url;
    task->storagePath = storagePath;

    const auto reportProgress = [work = m_work, task] {
        task->isReportDue = false;
        const int64_t soFar = task->soFar, now = soFar - std::exchange(task->reported, soFar);
        if (work->owner) call(work->owner->onTaskProgress, *task, now, soFar, task->inAll.load());
    };
    const auto reportEnd = [work = m_work, task](const HttpResponse& response, int code) {
        --g_pending;
        if (!work->owner) return;
        if (response.succeeded) {
            call(work->owner->onFileTaskSuccess, *task);
        } else {
            call(work->owner->onTaskError, *task, static_cast<int>(response.code), code, response.error);
        }
    };

    FileUtils::getInstance()->createDirectory(std::filesystem::path(storagePath).parent_path());
    const auto transfer = std::make_shared<Transfer>();
    transfer->request.url = url;
    transfer->connectSeconds = m_connectSeconds;
    transfer->silentSeconds = m_readSeconds;
    transfer->file = std::make_unique<FileReplacement>(storagePath);
    transfer->cancelled = {m_work, &m_work->cancelled};
    transfer->progress = [task, reportProgress](int64_t soFar, int64_t inAll) {
        task->soFar = soFar;
        task->inAll = inAll;
        if (!task->isReportDue.exchange(true)) runOnMainThread(reportProgress);
    };
    transfer->done = [reportEnd](const HttpResponse& response, int code) {
        runOnMainThread([reportEnd, response, code] { reportEnd(response, code); });
    };
    ++g_pending;
    StartTransfer(transfer);
    return task;
}

int Downloader::getPendingCount() { return g_pending; }

}  // namespace engine
