/*
 * Finds folders of downloaded resources whose list of files has grown old, and adds up their
 * bytes. The constructor copies what it needs from the lobby's shared data, namely the cut-off
 * time and each game's resource version. Find then works from these copies and the file system
 * alone. It looks at each folder's list first and counts the folder's size only when that list is
 * old enough, because counting is the slow part.
 */
#include "lobby/settings/StaleFolders.h"

#include <sys/stat.h>

#include <set>

#include "app/BaseGlobal.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace {

struct FileInfo {
    int64_t size = 0, modified = 0;
};

// Zeros for one that isn't there.
FileInfo GetFileInfo(const std::string& path) {
    struct stat status {};
    return stat(path.c_str(), &status) == 0 ? FileInfo{status.st_size, status.st_mtime} : FileInfo{};
}

// Without a separator find_last_of gives npos, and npos + 1 wraps to 0, so the whole string is the
// name. A path that ends in a separator gives an empty name.
std::string NameOf(const std::string& folder) { return folder.substr(folder.find_last_of("/\\") + 1); }

// The player waits for it, so only the first folders count.
int64_t GetDirSize(const std::string& path) {
    // Counts visited folders, not files. What lies in further folders is left out, so the size of
    // a large tree is a lower bound.
    constexpr int kMostFolders = 31;
    int64_t size = 0;
    std::set<std::string> waiting{path};
    for (int visited = 0; visited < kMostFolders && !waiting.empty(); ++visited) {
        // The set hands out the smallest path first and holds a path only once while it waits.
        const std::string folder = waiting.extract(waiting.begin()).value();
        for (const std::string& entry : BaseGlobal::GetDirAllFiles(folder, true)) {
            if (FileUtils::getInstance()->isDirectoryExist(entry))
                waiting.insert(entry);
            else
                size += GetFileInfo(entry).size;
        }
    }
    return size;
}

int64_t KeepingSeconds() {
    constexpr int64_t kFiveDays = 432'000;
    const int64_t minutes = VK_LogicLayer::m_LobbyInfo.iCacheCleanValue;
    // 1440 minutes from the server give 86,400 seconds; zero or less gives the five days.
    return minutes >= 1 ? minutes * 60 : kFiveDays;
}

}  // namespace

StaleFolderSearch::StaleFolderSearch() : m_llStaleBefore(Clock::wallSeconds() - KeepingSeconds()) {
    for (const GameInfo& game : VK_LogicLayer::m_vcShowGameInfo)
        if (game.iDownResVersion > 0) m_versions[game.szLuaGameDir] = game.iDownResVersion;
}

std::string StaleFolderSearch::ManifestOf(const std::string& folder) const {
    // With version 12 the path is folder/version_12/files.dat, otherwise folder/files.dat.
    const auto game = m_versions.find(NameOf(folder));
    return folder + (game != m_versions.end() ? FormatText("/version_%d", game->second) : "") + "/files.dat";
}

std::map<std::string, int64_t> StaleFolderSearch::Find() const {
    constexpr size_t kShortestName = 3;
    std::map<std::string, int64_t> stale;
    for (const std::string& folder :
         BaseGlobal::GetDirAllFolder(FileUtils::getInstance()->getWritablePath(), true)) {
        if (NameOf(folder).size() < kShortestName) continue;
        const FileInfo manifest = GetFileInfo(ManifestOf(folder));
        // The size has to be tested too: a missing list has the time 0, which would otherwise pass
        // for very old.
        if (manifest.size >= 1 && manifest.modified < m_llStaleBefore) stale[folder] = GetDirSize(folder);
    }
    return stale;
}
