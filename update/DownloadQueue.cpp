#include "update/DownloadQueue.h"

#include <vector>

#include "framework/GetTime.h"
#include "framework/Paths.h"
#include "framework/net/DownloadVersion.h"

namespace {

constexpr int64_t kProgressMilliseconds = 51;  // at least, between two reports
constexpr const char* kTick = "downloads";

std::vector<DownloadQueue*>& LivingQueues() {
    static auto* const queues = [] {
        PZGameLayer::WhenLayerGoes([](const PZGameLayer* layer) {
            for (DownloadQueue* queue : LivingQueues()) queue->AsyncPZGameLayerDestory(layer);
        });
        return new std::vector<DownloadQueue*>;  // layers may still go at exit
    }();
    return *queues;
}

void Deliver(const CallBackInfo& event) {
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

DownloadQueue::DownloadQueue(FolderUpdate::Rules rules, float tickSeconds)
    : m_rules(std::move(rules)), m_fTickSeconds(tickSeconds), m_llLastProgress(GetTime()) {
    LivingQueues().push_back(this);
}

DownloadQueue::~DownloadQueue() {
    std::erase(LivingQueues(), this);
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
    if (request.m_pLayer) m_vcDownloadReqInfo.push_back(std::move(request));
    ResumeTick();
    return 1;
}

void DownloadQueue::AsyncPZGameLayerDestory(const PZGameLayer* layer) {
    const auto isItsOwn = [layer](const auto& each) { return each.m_pLayer == layer; };
    std::erase_if(m_vcDownloadReqInfo, isItsOwn);
    const std::lock_guard lock(m_AsyncCallBackLock);
    std::erase_if(m_vcCallBackInfo, isItsOwn);
    if (m_pNowLayer == layer) m_pNowLayer = nullptr;
}

void DownloadQueue::StartNextRequest() {
    if (m_pNowDownloadInfo || m_vcDownloadReqInfo.empty()) return;
    m_pNowLayer = m_vcDownloadReqInfo.front().m_pLayer;  // no worker runs between two requests
    m_pNowDownloadInfo =
        std::make_unique<FolderUpdate>(std::move(m_vcDownloadReqInfo.front()), m_rules,
                                       [this](CallBackInfo event) { AddCallBackInfo(std::move(event)); });
    m_vcDownloadReqInfo.pop_front();
    GoOn();
}

void DownloadQueue::GoOn() {
    const FolderUpdate& update = *m_pNowDownloadInfo;
    if (update.IsOver()) return CleanDownloadInfo();
    const std::string url = update.Url() + (update.Request().m_bVerUpdate ? m_strExtraUrlPath : "");
    DownloadFileInner(WithDownloadVersion(WithSlashes(url), m_iDownloadVer));
}

void DownloadQueue::CleanDownloadInfo() {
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
        status >= kLeastRefusal ? m_pNowDownloadInfo->HasBeenRefused(kDownloadFailed)
                                : m_pNowDownloadInfo->Fail(kDownloadFailed);
        GoOn();
    };
    m_pDownloader->createDownloadFileTask(url, m_pNowDownloadInfo->UncheckedPath());
}

void DownloadQueue::OnFileTaskSuccess() {
    m_pNowDownloadInfo->HasFetched();
    GoOn();
}

// --- events

void DownloadQueue::AddCallBackInfo(CallBackInfo event) {
    const std::lock_guard lock(m_AsyncCallBackLock);
    if (!m_pNowLayer) return;
    if (event.m_iType == CallBackInfo::kProgress) {
        if (GetTime() - m_llLastProgress < kProgressMilliseconds) return;
        m_llLastProgress = GetTime();
    }
    event.m_pLayer = m_pNowLayer;
    m_vcCallBackInfo.push_back(std::move(event));
}

std::optional<CallBackInfo> DownloadQueue::TakeCallBackInfo() {
    const std::lock_guard lock(m_AsyncCallBackLock);
    if (m_vcCallBackInfo.empty()) return std::nullopt;
    CallBackInfo event = std::move(m_vcCallBackInfo.front());
    m_vcCallBackInfo.pop_front();
    return event;
}

void DownloadQueue::ResumeTick() {
    Scheduler& scheduler = *Director::getInstance()->getScheduler();
    if (scheduler.isScheduled(this, kTick)) return;
    scheduler.schedule(
        this, kTick, [this](float seconds) { OnKelpaSchedulerTimer(seconds); }, m_fTickSeconds);
}

// The downloader may be gone after a callback and after OnIdle.
void DownloadQueue::OnKelpaSchedulerTimer(float) {
    StartNextRequest();
    if (const auto event = TakeCallBackInfo()) return Deliver(*event);
    if (m_pNowDownloadInfo) return;
    Director::getInstance()->getScheduler()->unschedule(this, kTick);
    OnIdle();
}
