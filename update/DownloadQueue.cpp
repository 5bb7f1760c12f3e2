/*
 * Works off download requests on a scheduler tick that runs only while there is something to do.
 * StartNextRequest turns the front request into a FolderUpdate, GoOn fetches the file it wants, a
 * background job deals with that file, and GoOn follows again until the update is over. What there
 * is to tell goes into Events from any thread, and the tick takes out one event at a time for the
 * layer. A list of the living queues lets late work find out whether its queue is still there.
 */
#include "update/DownloadQueue.h"

#include <algorithm>
#include <vector>

#include "framework/GetTime.h"
#include "framework/Paths.h"
#include "framework/net/DownloadVersion.h"

namespace {

constexpr int64_t kProgressMilliseconds = 51;  // at least, between two reports
constexpr const char* kTick = "downloads";

std::vector<DownloadQueue*>& LivingQueues() {
    // The hook is set once, together with the list, and reaches whatever queues live when a layer
    // goes.
    static auto* const queues = [] {
        PZGameLayer::WhenLayerGoes([](const PZGameLayer* layer) {
            for (DownloadQueue* queue : LivingQueues()) queue->AsyncPZGameLayerDestory(layer);
        });
        return new std::vector<DownloadQueue*>;  // layers may still go at exit
    }();
    return *queues;
}

void Deliver(const CallBackInfo& event) {
    // Holds the layer during the call, as the callback may give up the last other reference to it.
    const RefPtr<PZGameLayer> layer = event.m_pLayer;
    const std::string& name = event.m_strName;
    switch (event.m_iType) {
        case CallBackInfo::kProgress:
            return layer->CallBackDownloadProcessSize(name, event.m_iArg1, event.m_iArg2, event.m_iArg3,
                                                      event.m_iArg4);
        case CallBackInfo::kFileDone:
            return layer->CallBackDownloadFileDone(name, event.m_iArg1, event.m_iArg2);
        case CallBackInfo::kError: return layer->CallBackDownloadError(name, event.m_iArg1);
        case CallBackInfo::kListDone: return layer->CallBackDownloadVerFileDone();
        case CallBackInfo::kUnZipBegin: return layer->CallBackDownloadUnZipBegin(name);
        case CallBackInfo::kUnZipDone: return layer->CallBackDownloadUnZipOK(name);
        case CallBackInfo::kAllDone: return layer->CallBackVerAllDownOK(name);
    }
}

}  // namespace

DownloadQueue::DownloadQueue(FolderUpdate::Rules rules) : m_rules(std::move(rules)) {
    LivingQueues().push_back(this);
}

DownloadQueue::~DownloadQueue() {
    std::erase(LivingQueues(), this);
    // The tick's closure holds this queue's address, so it must not outlive it.
    Director::getInstance()->getScheduler()->unschedule(this, kTick);
}

// --- requests

int DownloadQueue::SingleFileDownload(const std::string& url, const std::string& localDir, PZGameLayer* layer,
                                      bool followRedirect, bool unZip, const std::string& unZipDir,
                                      const std::string& fileName) {
    return Queue({false, url, localDir, layer, unZip, unZipDir, followRedirect, fileName});
}

int DownloadQueue::ResourceUpdate(const std::string& listUrl, const std::string& localDir, PZGameLayer* layer,
                                  bool unZip, const std::string& unZipDir, bool followRedirect) {
    return Queue({true, listUrl, localDir, layer, unZip, unZipDir, followRedirect});
}

int DownloadQueue::Queue(DownloadReqInfo request) {
    if (!FolderUpdate::CanDo(request)) {
        log("DownloadQueue: there is no place for [%s]", NameOfDownload(request.m_strUrl).c_str());
        return 0;
    }
    OnQueued(request);
    // Without a layer the request is dropped here, but the tick is resumed all the same, so that
    // OnIdle still comes.
    if (request.m_pLayer) m_vcDownloadReqInfo.push_back(std::move(request));
    ResumeTick();
    return 1;
}

void DownloadQueue::AsyncPZGameLayerDestory(const PZGameLayer* layer) {
    std::erase_if(m_vcDownloadReqInfo, [layer](const auto& each) { return each.m_pLayer == layer; });
    // Takes the layer from the current request too, and Add then drops whatever that one still has
    // to tell.
    m_events->Forget(layer);
}

void DownloadQueue::StartNextRequest() {
    if (m_pNowDownloadInfo || m_vcDownloadReqInfo.empty()) return;
    m_events->layer = m_vcDownloadReqInfo.front().m_pLayer;  // no worker runs between two requests
    // The callback holds the events and not the queue, so a job that outlasts the queue can still
    // add to them.
    m_pNowDownloadInfo = std::make_shared<FolderUpdate>(
        std::move(m_vcDownloadReqInfo.front()), m_rules,
        [events = m_events](CallBackInfo event) { events->Add(std::move(event)); });
    m_vcDownloadReqInfo.pop_front();
    GoOn();
}

void DownloadQueue::GoOn() {
    const FolderUpdate& update = *m_pNowDownloadInfo;
    if (update.IsOver()) return CleanDownloadInfo();
    // With the text 123, list.txt is fetched as list.txt123, and the version is put in after that.
    // Single files go without the text.
    const std::string url = update.Url() + (update.Request().m_bVerUpdate ? m_strExtraUrlPath : "");
    DownloadFileInner(WithDownloadVersion(WithSlashes(url), m_iDownloadVer));
}

void DownloadQueue::CleanDownloadInfo() {
    // The downloader goes first, because its callbacks use the current request.
    m_pDownloader.reset();
    m_pNowDownloadInfo.reset();
}

// --- the engine's downloader

void DownloadQueue::DownloadFileInner(const std::string& url) {
    m_pDownloader = std::make_unique<Downloader>();
    m_pDownloader->onTaskProgress = [this](const DownloadTask&, int64_t, int64_t soFar, int64_t inAll) {
        m_pNowDownloadInfo->Progress(soFar, inAll);
    };
    m_pDownloader->onFileTaskSuccess = [this](const DownloadTask&) { OnFileTaskSuccess(); };
    m_pDownloader->onTaskError = [this](const DownloadTask&, int status, int, const std::string&) {
        constexpr int kLeastRefusal = 300;  // below it a good answer has been cut off, or none has come
        // A 404 is a refusal, while 200 or 0 is a failure. In both cases the update then decides
        // whether GoOn fetches something more or ends.
        status >= kLeastRefusal ? m_pNowDownloadInfo->HasBeenRefused(kDownloadFailed)
                                : m_pNowDownloadInfo->Fail(kDownloadFailed);
        GoOn();
    };
    m_pDownloader->createDownloadFileTask(url, m_pNowDownloadInfo->UncheckedPath());
}

void DownloadQueue::OnFileTaskSuccess() {
    // When this runs, the queue may be deleted or busy with another request. Looking for its
    // address in the list touches no member, and only then is the request compared. The captured
    // update stays alive, so even a new queue at the same address can't hold an equal one.
    const auto goOn = [this, update = m_pNowDownloadInfo] {
        const bool isAlive = std::ranges::find(LivingQueues(), this) != LivingQueues().end();
        if (isAlive && m_pNowDownloadInfo == update) GoOn();
    };
    Background::run([update = m_pNowDownloadInfo] { update->HasFetched(); }, goOn);
}

// --- events

DownloadQueue::Events::Events() : lastProgress(GetTime()) {}

void DownloadQueue::Events::Add(CallBackInfo event) {
    const std::lock_guard guard(lock);
    if (!layer) return;
    if (event.m_iType == CallBackInfo::kProgress) {
        // Reckoned from the last report that got through: after one at 1000, one at 1050 is
        // dropped and one at 1051 is taken. Other events aren't held back.
        if (GetTime() - lastProgress < kProgressMilliseconds) return;
        lastProgress = GetTime();
        // It takes the place of an older one that nobody has heard yet.
        if (!waiting.empty() && waiting.back().m_iType == CallBackInfo::kProgress) waiting.pop_back();
    }
    // Marked when it's added, so an event that still waits keeps its layer when the next request
    // brings another.
    event.m_pLayer = layer;
    waiting.push_back(std::move(event));
}

std::optional<CallBackInfo> DownloadQueue::Events::Take() {
    const std::lock_guard guard(lock);
    if (waiting.empty()) return std::nullopt;
    CallBackInfo event = std::move(waiting.front());
    waiting.pop_front();
    return event;
}

void DownloadQueue::Events::Forget(const PZGameLayer* gone) {
    const std::lock_guard guard(lock);
    std::erase_if(waiting, [gone](const CallBackInfo& event) { return event.m_pLayer == gone; });
    if (layer == gone) layer = nullptr;
}

void DownloadQueue::ResumeTick() {
    Scheduler& scheduler = *Director::getInstance()->getScheduler();
    if (scheduler.isScheduled(this, kTick)) return;
    scheduler.schedule(
        this, kTick, [this](float seconds) { OnKelpaSchedulerTimer(seconds); }, 0);
}

// The downloader may be gone after a callback and after OnIdle.
void DownloadQueue::OnKelpaSchedulerTimer(float) {
    StartNextRequest();
    if (const auto event = m_events->Take()) return Deliver(*event);
    // No event waits, and StartNextRequest has just found no request either, so nothing is left to
    // do.
    if (m_pNowDownloadInfo) return;
    Director::getInstance()->getScheduler()->unschedule(this, kTick);
    OnIdle();
}
