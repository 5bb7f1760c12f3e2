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

// The player waits for it, so only the first folders count.
int64_t GetDirSize(const std::string& path) {
    constexpr int kMostFolders = 31;
    int64_t size = 0;
    std::set<std::string> waiting{path};
    for (int visited = 0; visited < kMostFolders && !waiting.empty(); ++visited) {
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

// Games that bring their own resources keep them by version.
std::string ManifestOf(const std::string& folder, const std::string& name) {
    int version = 0;
    for (const GameInfo& game : VK_LogicLayer::m_vcShowGameInfo)
        if (game.iDownResVersion > 0 && game.szLuaGameDir == name) version = game.iDownResVersion;
    return folder + (version > 0 ? FormatText("/version_%d", version) : "") + "/files.dat";
}

int64_t KeepingSeconds() {
    constexpr int64_t kFiveDays = 432'000;
    const int64_t minutes = VK_LogicLayer::m_LobbyInfo.iCacheCleanValue;
    return minutes >= 1 ? minutes * 60 : kFiveDays;
}

}  // namespace

std::map<std::string, int64_t> FindStaleFolders() {
    constexpr size_t kShortestName = 3;
    const int64_t staleBefore = Clock::wallSeconds() - KeepingSeconds();
    std::map<std::string, int64_t> stale;
    for (const std::string& folder :
         BaseGlobal::GetDirAllFolder(FileUtils::getInstance()->getWritablePath(), true)) {
        const std::string name = folder.substr(folder.find_last_of("/\\") + 1);
        if (name.size() < kShortestName) continue;
        const FileInfo manifest = GetFileInfo(ManifestOf(folder, name));
        if (manifest.size >= 1 && manifest.modified < staleBefore) stale[folder] = GetDirSize(folder);
    }
    return stale;
}
