/*
 * Works off a queue of downloads, one at a time. AddDownload appends and StartDownload serves the
 * front, either answering at once or calling FetchToFile, whose callback answers and goes on with
 * the rest. The front request stays in the queue until Answer takes it out, and m_bDownloading is
 * set for as long as it's being served.
 */
#include "common/pictures/com_DownloadFile.h"

#include <algorithm>

#include "framework/Files.h"
#include "framework/net/FetchToFile.h"

namespace {

std::string PathOf(const DownloadFileParam& request) {
    const std::string& folder = request.szSavePath;
    return (folder.empty() ? FileUtils::getInstance()->getWritablePath() : folder) + request.szFileName;
}

}  // namespace

com_DownloadFile* com_DownloadFile::shareDownloadFile() {
    static auto* queue = new com_DownloadFile;
    return queue;
}

void com_DownloadFile::AddDownload(DownloadFileParam request) {
    m_vcRequests.push_back(std::move(request));
    StartDownload();
}

// Counts the request being served too. Whole paths are compared, so an empty folder equals the
// writable one.
bool com_DownloadFile::IfRepeatFile(const DownloadFileParam& request) const {
    return std::ranges::any_of(m_vcRequests, [&](const DownloadFileParam& other) {
        return other.strUrl == request.strUrl && PathOf(other) == PathOf(request);
    });
}

void com_DownloadFile::StartDownload() {
    constexpr int kAlways = 1, kNever = -1;
    // Requests that need no fetch are answered in turn; a fetch leaves the flag set, which ends
    // the loop until its callback comes.
    while (!m_bDownloading && !m_vcRequests.empty()) {
        m_bDownloading = true;
        const DownloadFileParam& request = m_vcRequests.front();
        const std::string path = PathOf(request);
        // Mode -1 gives an error even if the file is there, and a name that isn't plain does so in
        // every mode.
        const bool isRefused = request.cMode == kNever || !IsPlainFileName(request.szFileName);
        if (isRefused || (request.cMode != kAlways && FileUtils::getInstance()->isFileExist(path))) {
            Answer(!isRefused);
            continue;
        }
        FetchToFile(request.strUrl, path, [this](bool fetched) {
            Answer(fetched);
            StartDownload();
        });
    }
}

// What the owner asks for in his callback waits until that has returned.
void com_DownloadFile::Answer(bool isThere) {
    const DownloadFileParam request = std::move(m_vcRequests.front());
    // Removed before the owner is told, so that IfRepeatFile no longer counts it in his callback.
    m_vcRequests.pop_front();
    // Keeps the owner alive during his callback. If he is already gone nobody is told, and the
    // queue moves on.
    const RefPtr<PZGameLayer> owner(request.pOwner.get());
    if (owner && isThere) owner->CallBackDownloadFileDone(request.szFileName, 1, 1);
    if (owner && !isThere) owner->CallBackDownloadError(request.szFileName, 0);
    m_bDownloading = false;
}
