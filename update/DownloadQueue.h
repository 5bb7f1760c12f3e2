// What all file downloaders are made of.
#pragma once

#include <deque>
#include <memory>
#include <optional>
#include <string>

#include "framework/PZGameLayer.h"
#include "framework/PZThread.h"
#include "update/FolderUpdate.h"

// Works off requests in their order, one at a time, and tells each one's layer through its download
// callbacks, one call a frame. An update ends with CallBackVerAllDownOK, a single file with
// CallBackDownloadFileDone (an archive with CallBackDownloadUnZipOK), and both may end with
// CallBackDownloadError. The engine's downloader moves the bytes. Layers are forgotten when they go.
//
// It belongs to the main thread. Deleting it ends everything without a word, also from a callback.
class DownloadQueue {
public:
    explicit DownloadQueue(FolderUpdate::Rules rules = {});
    virtual ~DownloadQueue();
    DownloadQueue(const DownloadQueue&) = delete;
    DownloadQueue& operator=(const DownloadQueue&) = delete;

    // 1; or 0, and nobody hears anything, without a folder or without a file name that stays in it. The
    // members of DownloadReqInfo tell about the arguments. Nothing is fetched without a layer.
    int SingleFileDownload(const std::string& url, const std::string& localDir, PZGameLayer* layer,
                           bool followRedirect = false, bool unZip = false, const std::string& unZipDir = {},
                           const std::string& fileName = {});
    int ResourceUpdate(const std::string& listUrl, const std::string& localDir, PZGameLayer* layer,
                       bool unZip = false, const std::string& unZipDir = {}, bool followRedirect = false);
    // The layer hears nothing more, and its requests that still wait are dropped. One that is under way goes
    // on.
    virtual void AsyncPZGameLayerDestory(const PZGameLayer* layer);

    // A text behind the URL of every file of an update, the list included.
    static constexpr const char* kUsualExtraUrlPath = "123";
    void SetExtraUrlPath(bool on, const std::string& text) { m_strExtraUrlPath = on ? text : std::string(); }
    void SetResourceUpdateExtraUrlPathMode(bool on) { SetExtraUrlPath(on, kUsualExtraUrlPath); }
    // From 1 on it's in the query of every URL.
    void SetDownloadVersion(int version) { m_iDownloadVer = version; }

protected:
    // --- the steps of a request
    virtual void OnQueued(const DownloadReqInfo& request) {}
    // Begins to fetch the file that the current request wants.
    virtual void DownloadFileInner(const std::string& url);
    // The engine's downloader has brought it. It's compared and unpacked in the background.
    virtual void OnFileTaskSuccess();
    // To the request's next file, or to its end.
    void GoOn();
    // Ends the current request, and with it a transfer of the engine.
    virtual void CleanDownloadInfo();

    // Ticks come until there is nothing left to do or to tell. Then OnIdle may delete the downloader.
    void ResumeTick();
    virtual void OnKelpaSchedulerTimer(float seconds);
    virtual void OnIdle() {}

    bool IsWorkingFor(const PZGameLayer* layer) const {
        return m_pNowDownloadInfo && m_events->layer == layer;
    }

    FolderUpdate::Rules m_rules;
    std::deque<DownloadReqInfo> m_vcDownloadReqInfo;  // those that wait
    std::shared_ptr<FolderUpdate> m_pNowDownloadInfo;

private:
    // What the current request has to tell. Work that is under way when its queue goes still adds to it.
    struct Events {
        PZMutexLock lock;
        std::deque<CallBackInfo> waiting;
        PZGameLayer* layer = nullptr;  // null once it's forgotten
        int64_t lastProgress;          // milliseconds

        Events();
        void Add(CallBackInfo event);  // any thread that works on the request
        std::optional<CallBackInfo> Take();
        void Forget(const PZGameLayer* gone);
    };

    int Queue(DownloadReqInfo request);
    void StartNextRequest();

    std::string m_strExtraUrlPath;
    int m_iDownloadVer = 0;
    std::unique_ptr<Downloader> m_pDownloader;
    const std::shared_ptr<Events> m_events = std::make_shared<Events>();
};
