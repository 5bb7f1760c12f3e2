/*
 * Passes the current request back and forth between the main thread and one worker. HandToWorker
 * sets m_job, Run performs it, and the next tick that finds m_job empty takes the request back.
 * While m_bHandedOver is true, m_pNowDownloadInfo belongs to the worker and the main thread must
 * leave it alone. A stop in that time only sets m_bStopped and interrupts the client;
 * TakeBackFromWorker cleans up afterwards. Redirects to https return through m_strSecureUrl,
 * because the base class has to fetch them.
 */
#include "update/PZFileDowndloader.h"

#include <sys/stat.h>

#include "framework/Paths.h"

namespace {

std::set<const PZFileDowndloader*>& NotSharedDownloaders() {
    static auto* const living = new std::set<const PZFileDowndloader*>;
    return *living;
}

bool NeedsTls(const std::string& url) { return url.starts_with("https://"); }

}  // namespace

PZFileDowndloader* PZFileDowndloader::shareFileDownloader() {
    static auto* downloader = new PZFileDowndloader;  // keeps its first reference to the end
    return downloader;
}

PZFileDowndloader* PZFileDowndloader::CreateNotSharedDownloader() {
    auto* downloader = new PZFileDowndloader;  // OnIdle gives up the first reference
    NotSharedDownloaders().insert(downloader);
    return downloader;
}

// Compares addresses without following the pointer, so it may be asked about a downloader that is
// already gone.
bool PZFileDowndloader::IsNotSharedDownloaderAlive(const PZFileDowndloader* downloader) {
    return NotSharedDownloaders().contains(downloader);
}

PZFileDowndloader::PZFileDowndloader()
    : DownloadQueue({.unchecked = ".bak", .notMoved = kDownloadNotMoved, .endsAtBadArchive = true}) {}

// The worker uses members of this class, so it has to be stopped before they are destroyed.
PZFileDowndloader::~PZFileDowndloader() { Stop(); }

void PZFileDowndloader::SetCheckMd5WithDecryptHex(bool decoded) {
    m_rules.digest = decoded ? FolderUpdate::Digest::kDecoded : FolderUpdate::Digest::kEither;
}

void PZFileDowndloader::OnQueued(const DownloadReqInfo& request) {
    if (request.m_pLayer) m_vcLayer.insert(request.m_pLayer);
    // Starts as false, so a new downloader doesn't release itself before its first request. A
    // request without a layer leaves it true if no other layer is known.
    m_bNoLayer = m_vcLayer.empty();
}

void PZFileDowndloader::AsyncPZGameLayerDestory(const PZGameLayer* layer) {
    if (m_vcLayer.erase(layer) == 0) return;
    m_bNoLayer = m_vcLayer.empty();
    if (IsWorkingFor(layer)) StopCurrentRequest();
    DownloadQueue::AsyncPZGameLayerDestory(layer);
    ResumeTick();
}

void PZFileDowndloader::OnIdle() {
    // The shared downloader isn't in the set and so is never released here. Erasing first makes
    // sure that it happens once. This may be the last reference, so nothing may touch the object
    // afterwards.
    if (m_bNoLayer && NotSharedDownloaders().erase(this) > 0) release();
}

void PZFileDowndloader::StopFileDownload() {
    m_vcDownloadReqInfo.clear();
    StopCurrentRequest();
}

void PZFileDowndloader::StopCurrentRequest() {
    // What hasn't been handed over is the main thread's and can be cleaned up at once.
    if (!m_bHandedOver) return CleanDownloadInfo();
    m_bStopped = true;
    m_httpClient.StopRequest();
}

// --- between the threads

void PZFileDowndloader::DownloadFileInner(const std::string& url) {
    if (NeedsTls(url)) return DownloadQueue::DownloadFileInner(url);
    // The proxy is copied here, so that SetProxyUrl can change the member while the worker reads
    // its own string.
    HandToWorker([this, url, proxy = m_strProxyUrl] { Fetch(url, proxy); });
}

void PZFileDowndloader::OnFileTaskSuccess() {
    HandToWorker([this] { m_pNowDownloadInfo->HasFetched(); });
}

void PZFileDowndloader::HandToWorker(std::function<void()> job) {
    if (!IsRunning() && Start() != 0) {
        m_pNowDownloadInfo->Fail(kDownloadFailed);
        return CleanDownloadInfo();
    }
    m_bHandedOver = true;
    const std::lock_guard lock(m_JobLock);
    m_underWay.emplace();
    m_job = std::move(job);
    m_hasJob.notify_one();
}

void PZFileDowndloader::OnKelpaSchedulerTimer(float seconds) {
    if (m_bHandedOver) TakeBackFromWorker();
    DownloadQueue::OnKelpaSchedulerTimer(seconds);
}

void PZFileDowndloader::TakeBackFromWorker() {
    if (m_bStopped) m_httpClient.StopRequest();  // the client forgets a stop that comes before its request
    // Run empties m_job only after the work, so a job that is set is either waiting or being done.
    if (const std::lock_guard lock(m_JobLock); m_job) return;
    m_bHandedOver = false;
    // Taken out even if the request was stopped. An address left behind would make Fetch drop the
    // result of the next request.
    const std::string secureUrl = std::exchange(m_strSecureUrl, {});
    if (m_bStopped.exchange(false)) return CleanDownloadInfo();
    secureUrl.empty() ? GoOn() : DownloadFileInner(secureUrl);
}

void PZFileDowndloader::Run() {
    std::unique_lock lock(m_JobLock);
    for (;;) {
        m_hasJob.wait(lock, [this] { return m_job || IsStopping(); });
        if (!m_job) return;
        // The lock is free during the work, so a tick can look at m_job without waiting for a
        // transfer to end.
        lock.unlock();
        m_job();
        lock.lock();
        m_job = nullptr;
        m_underWay.reset();
    }
}

void PZFileDowndloader::Wake() {
    m_bStopped = true;
    m_httpClient.StopRequest();
    // The lock keeps the notice from falling between the worker's test of its condition and its
    // sleep, where it would be lost.
    const std::lock_guard lock(m_JobLock);
    m_hasJob.notify_one();
}

// --- the worker

void PZFileDowndloader::Fetch(const std::string& url, const std::string& proxy) {
    const int result = Receive(url, proxy);
    // TakeBackFromWorker settles both cases on the main thread.
    if (m_bStopped || !m_strSecureUrl.empty()) return;
    if (result == kHttpOk) return m_pNowDownloadInfo->HasFetched();
    // Here the server did answer, so with a list only this file is left out. Other errors, such as
    // a folder that can't be made, end the request.
    const bool isRefused = result == kHttpBadStatus || result == kHttpEmpty;
    isRefused ? m_pNowDownloadInfo->HasBeenRefused(result) : m_pNowDownloadInfo->Fail(result);
}

int PZFileDowndloader::Receive(const std::string& url, const std::string& proxy) {
    const std::string partial = m_pNowDownloadInfo->UncheckedPath();
    if (!CheckLocalDir(partial)) return kDownloadNoFolder;
    if (!CheckLocalBakFile(partial)) return kDownloadPartNotRemoved;
    // Opened at its end, the file tells by its position how much is there: with 700 bytes on the
    // disk the offset is 700.
    m_bakFile.open(partial, std::ios::binary | std::ios::app | std::ios::ate);
    if (!m_bakFile.is_open()) return kDownloadPartNotOpened;
    const int64_t offset = m_bakFile.tellp();
    const int result = Request(url, offset, proxy);
    m_bakFile.close();
    // A refusal at offset 0 is final. Otherwise the partial file is removed and the whole one
    // asked for; that second call starts at 0, so it doesn't repeat itself again.
    if (result != kHttpBadStatus || offset == 0) return result;
    // The server won't continue it.
    return FileUtils::getInstance()->removeFile(partial) ? Receive(url, proxy) : kDownloadPartNotRemoved;
}

int PZFileDowndloader::Request(const std::string& url, int64_t offset, const std::string& proxy) {
    const int result = m_httpClient.GetDownloadFile(url, *this, offset, proxy);
    if (result != kHttpRedirect || !m_pNowDownloadInfo->Request().m_bFollowRedirect) return result;
    const std::string location = m_httpClient.GetRedirectUrl();
    // Only one redirect is followed; another one comes back as kHttpRedirect and fails the
    // request.
    if (!NeedsTls(location)) return m_httpClient.GetDownloadFile(location, *this, offset, proxy);
    m_strSecureUrl = location;
    return result;
}

bool PZFileDowndloader::CheckLocalBakFile(const std::string& path) const {
    struct stat facts;
    if (stat(path.c_str(), &facts) != 0) return true;
    const int limit = m_iBakFileUsefullMaxTime;
    // With the initial 3600 seconds, a file last written 600 seconds ago is continued and one of
    // 4000 seconds is removed.
    if (limit > 0 && Clock::wallSeconds() - facts.st_mtime <= limit) return true;
    return FileUtils::getInstance()->removeFile(path);
}

void PZFileDowndloader::CallBackFileSize(int64_t size) {
    m_llHaveDoneSize = 0;
    m_llTotalSize = size;
}

// Each piece goes to the disk at once, so that all that has come can be continued.
bool PZFileDowndloader::CallBackFileData(Bytes data) {
    if (m_bStopped || !(m_bakFile << AsText(data) << std::flush)) return false;
    m_llHaveDoneSize += static_cast<int64_t>(data.size());
    m_pNowDownloadInfo->Progress(m_llHaveDoneSize, m_llTotalSize);
    return true;
}
