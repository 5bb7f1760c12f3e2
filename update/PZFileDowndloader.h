// The downloader that can continue a file. Scripts use it.
#pragma once

#include <atomic>
#include <condition_variable>
#include <fstream>
#include <functional>
#include <set>
#include <string>

#include "framework/WorkUnderWay.h"
#include "framework/net/PZHttpClient.h"
#include "update/DownloadQueue.h"

// A thread of its own receives, checks and unpacks each file. A file comes under its name with ".bak" behind
// it; what an interrupted transfer leaves there is continued by the next one. Failed transfers are told as an
// HttpResult. An https address goes through the engine's downloader: whole, and without the proxy.
class PZFileDowndloader : public Ref, public DownloadQueue, private PZThread, private IFileDownloader {
public:
    // Lives to the end.
    static PZFileDowndloader* shareFileDownloader();
    // One that goes by itself when it has nothing to do and all layers that have used it are forgotten.
    static PZFileDowndloader* CreateNotSharedDownloader();
    static bool IsNotSharedDownloaderAlive(const PZFileDowndloader* downloader);
    ~PZFileDowndloader() override;

    // Ends the current request and drops those that wait; nobody hears of it.
    void StopFileDownload();
    // Also ends the layer's request that is under way.
    void AsyncPZGameLayerDestory(const PZGameLayer* layer) override;

    // Whether a list's digests are always those of decoded files, as they are at first.
    void SetCheckMd5WithDecryptHex(bool decoded);
    // Older partial files are dropped; with 0 all are.
    void SetBakFileUsefullMaxTime(int seconds) { m_iBakFileUsefullMaxTime = seconds; }
    void SetProxyUrl(const std::string& url) { m_strProxyUrl = url; }
    void ClearProxyUrl() { m_strProxyUrl.clear(); }

private:
    PZFileDowndloader();

    // --- the main thread
    void OnQueued(const DownloadReqInfo& request) override;
    void DownloadFileInner(const std::string& url) override;
    void OnFileTaskSuccess() override;
    void OnKelpaSchedulerTimer(float seconds) override;
    void OnIdle() override;
    void StopCurrentRequest();
    // The current request is the worker's until a tick finds the job done.
    void HandToWorker(std::function<void()> job);
    void TakeBackFromWorker();

    // --- the worker
    void Run() override;
    void Wake() override;
    void Fetch(const std::string& url, const std::string& proxy);
    // These answer 0, an HttpResult or a DownloadError.
    int Receive(const std::string& url, const std::string& proxy);
    int Request(const std::string& url, int64_t offset, const std::string& proxy);
    // False if a partial file that is too old can't be removed.
    bool CheckLocalBakFile(const std::string& path) const;
    void CallBackFileSize(int64_t size) override;
    bool CallBackFileData(Bytes data) override;

    std::set<const PZGameLayer*> m_vcLayer;
    bool m_bNoLayer = false;
    std::string m_strProxyUrl;
    bool m_bHandedOver = false;

    PZMutexLock m_JobLock;
    std::condition_variable m_hasJob;
    std::function<void()> m_job;  // until it's done
    std::optional<WorkUnderWay> m_underWay;
    std::atomic<bool> m_bStopped = false;
    std::atomic<int> m_iBakFileUsefullMaxTime = 3600;

    PZHttpClient m_httpClient;
    std::ofstream m_bakFile;
    int64_t m_llHaveDoneSize = 0, m_llTotalSize = 0;  // of the present answer alone
    std::string m_strSecureUrl;                       // where a redirect leads that the worker can't follow
};
