#include "framework/net/FetchToFile.h"

#include <map>

#include "framework/framework.h"

namespace {

class Fetches {
public:
    Fetches() {
        m_downloader.setTimeoutForConnect(4);
        m_downloader.setTimeoutForRead(15);
        m_downloader.onFileTaskSuccess = [this](const DownloadTask& task) { End(task, true); };
        m_downloader.onTaskError = [this](const DownloadTask& task, int, int, const std::string&) {
            End(task, false);
        };
    }
    void Start(const std::string& url, const std::string& path, std::function<void(bool)> done) {
        m_waiting[m_downloader.createDownloadFileTask(url, path).get()] = std::move(done);
    }

private:
    void End(const DownloadTask& task, bool fetched) {
        const auto waiting = m_waiting.extract(&task);
        if (waiting.mapped()) waiting.mapped()(fetched);
    }

    Downloader m_downloader;
    std::map<const DownloadTask*, std::function<void(bool)>> m_waiting;
};

}  // namespace

void FetchToFile(const std::string& url, const std::string& path, std::function<void(bool fetched)> done) {
    static auto* fetches = new Fetches;  // answers may still come at exit
    fetches->Start(url, path, std::move(done));
}
