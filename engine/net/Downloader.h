// Files over HTTP: whole, or not at all.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>

namespace engine {

struct DownloadTask {
    std::string identifier, url, storagePath;
};

// Writes under a temporary name and renames when all of it is there; until then an older file stays. Tasks
// may be created from any thread, all else belongs to the main thread, where the callbacks come. They may
// delete the downloader, which stops its tasks and says no more.
class Downloader {
public:
    Downloader();
    ~Downloader();
    Downloader(const Downloader&) = delete;
    Downloader& operator=(const Downloader&) = delete;

    std::shared_ptr<const DownloadTask> createDownloadFileTask(const std::string& url,
                                                               const std::string& storagePath,
                                                               const std::string& identifier = {});
    // As those of HttpClient, for tasks from now on.
    void setTimeoutForConnect(int seconds) { m_connectSeconds = seconds; }
    void setTimeoutForRead(int seconds) { m_readSeconds = seconds; }
    // Bytes since the last call, so far, and in all (0 if the server doesn't say).
    std::function<void(const DownloadTask&, int64_t now, int64_t soFar, int64_t inAll)> onTaskProgress;
    std::function<void(const DownloadTask&)> onFileTaskSuccess;
    // The error is the server's status, 0 without an answer; the internal one is libcurl's, 0 if it saw none.
    std::function<void(const DownloadTask&, int error, int internalError, const std::string& text)>
        onTaskError;

    // Tasks of all downloaders that go on.
    static int getPendingCount();

private:
    struct Work;
    std::shared_ptr<Work> m_work;
    std::atomic<int> m_connectSeconds{30}, m_readSeconds{60};
};

}  // namespace engine
