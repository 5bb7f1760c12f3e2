#include "update/FolderUpdate.h"

#include <algorithm>
#include <ranges>

#include "framework/Ciphers.h"
#include "framework/Files.h"
#include "framework/Hex.h"
#include "framework/PZFileTools.h"
#include "framework/Paths.h"

namespace {

constexpr const char* kUnchecked = ".new";  // behind the name of a file that may still be wrong
constexpr size_t kDigestBytes = 16;

// Of what a file says, however it's written.
std::string DigestOf(const std::string& path) {
    std::string digest;
    HexStringToCharArray(MakeMD5(PZFileTools(path, true).GetFileBuffer()), digest);
    return digest;
}

// In the folder, or in one below it.
bool IsPlainPath(std::string_view path) {
    return std::ranges::all_of(path | std::views::split('/'), [](const auto& part) {
        return IsPlainFileName(std::string_view(part.begin(), part.end()));
    });
}

}  // namespace

FolderUpdate::FolderUpdate(const std::string& listUrl, const std::string& folder, PZGameLayer* listener,
                           const std::string& suffix)
    : m_listUrl(listUrl), m_folder(folder), m_suffix(suffix), m_listener(listener) {
    m_downloader.onFileTaskSuccess = [this](const DownloadTask&) { HasFetched(); };
    m_downloader.onTaskError = [this](const DownloadTask&, int, int, const std::string&) {
        Fail(kNotFetched);
    };
    m_downloader.onTaskProgress = [this](const DownloadTask&, int64_t, int64_t soFar, int64_t inAll) {
        Tell(&PZGameLayer::CallBackDownloadProcessSize, m_path, static_cast<int>(soFar),
             static_cast<int>(inAll), m_done, m_count);
    };
    Fetch(listUrl.substr(listUrl.rfind('/') + 1));
}

void FolderUpdate::Fetch(const std::string& path) {
    m_path = path;
    const std::string base = m_listUrl.substr(0, m_listUrl.rfind('/') + 1);
    m_downloader.createDownloadFileTask(base + path + m_suffix, m_folder + path + kUnchecked);
}

void FolderUpdate::HasFetched() {
    if (!m_hasList) return HasFetchedList();
    if (DigestOf(m_folder + m_path + kUnchecked) != m_files[static_cast<size_t>(m_done)].digest) {
        log("FolderUpdate: [%s] isn't the file that the list means", m_path.c_str());
        return Fail(kNotFetched);
    }
    if (PutInPlace()) FetchNext();
}

void FolderUpdate::HasFetchedList() {
    if (!ReadList(m_folder + m_path + kUnchecked)) {
        log("FolderUpdate: [%s] has no list", m_listUrl.c_str());
        return Fail(kBadList);
    }
    if (!PutInPlace() || !Tell(&PZGameLayer::CallBackDownloadVerFileDone)) return;
    m_hasList = true;
    m_done = 0;
    m_count = static_cast<int>(m_files.size());
    FetchNext();
}

// Files that would lie elsewhere are left out.
bool FolderUpdate::ReadList(const std::string& file) {
    PZFileTools list(file, true);
    for (std::string line; list.GetLine(line);) {
        const size_t blank = std::min(line.find(' '), line.size() - 1);
        std::string path = line.substr(0, blank), digest;
        if (!HexStringToCharArray(line.substr(blank + 1), digest) || digest.size() != kDigestBytes)
            return false;
        ReplaceStringGap(path);
        const std::string local = m_folder + path;
        if (!IsPlainPath(path)) continue;
        if (!FileUtils::getInstance()->isFileExist(local) || DigestOf(local) != digest)
            m_files.push_back({path, digest});
    }
    return true;
}

void FolderUpdate::FetchNext() {
    if (m_done < m_count) return Fetch(m_files[static_cast<size_t>(m_done)].path);
    Tell(&PZGameLayer::CallBackVerAllDownOK, m_listUrl);
}

bool FolderUpdate::PutInPlace() {
    const std::string path = m_folder + m_path;
    if (!FileUtils::getInstance()->renameFile(path + kUnchecked, path)) {
        Fail(kNotFetched);
        return false;
    }
    ++m_done;
    return Tell(&PZGameLayer::CallBackDownloadFileDone, m_path, m_done, m_count);
}

void FolderUpdate::Fail(Error error) {
    const std::string unchecked = m_folder + m_path + kUnchecked;
    if (FileUtils::getInstance()->isFileExist(unchecked)) FileUtils::getInstance()->removeFile(unchecked);
    Tell(&PZGameLayer::CallBackDownloadError, m_path, static_cast<int>(error));
}
