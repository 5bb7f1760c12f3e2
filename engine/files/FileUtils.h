// The files that ship with the application and those it writes.
#pragma once

#include <atomic>
#include <mutex>
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Value.h"

namespace engine {

// Any thread may read. Names are looked up in the search paths, in their order; full paths are taken as they
// are.
class FileUtils {
public:
    static FileUtils* getInstance();

    // As they were given. A relative one lies in the resource folder, which is itself the only one at first.
    void setSearchPaths(const std::vector<std::string>& paths);
    void addSearchPath(const std::string& path, bool front = false);
    std::vector<std::string> getSearchPaths() const;
    // Where the shipped files lie. Ends in "/".
    void setDefaultResourceRootPath(const std::string& path);
    std::string getDefaultResourceRootPath() const;
    // What was looked up is remembered, also in vain, until the search paths change or a file of that name
    // comes. The engine sees to that for all that it writes; who writes files by himself calls one of these.
    void purgeCachedEntries() const;
    void forgetLookUps(const std::string& path) const;

    // Empty if there is no such file in any search path.
    std::string fullPathForFilename(const std::string& name) const;
    bool isFileExist(const std::string& name) const;
    bool isDirectoryExist(const std::string& path) const;
    static bool isAbsolutePath(const std::string& path) { return path.starts_with('/'); }
    // Nothing if it can't be read.
    std::optional<std::string> getDataFromFile(const std::string& name) const;
    // The same as a text; empty if it can't be read.
    std::string getStringFromFile(const std::string& name) const;
    long getFileSize(const std::string& name) const;  // -1 if there is none

    // Ends in "/".
    std::string getWritablePath() const;
    void setWritablePath(const std::string& path);
    bool writeStringToFile(const std::string& text, const std::string& fullPath) const;
    bool createDirectory(const std::string& path) const;  // with all above it
    bool removeDirectory(const std::string& path) const;  // with all in it
    bool removeFile(const std::string& path) const;
    bool renameFile(const std::string& from, const std::string& to) const;
    // Full paths in the order of their names; those of folders end in "/".
    std::vector<std::string> listFiles(const std::string& directory) const;

    // Property lists. A damaged one gives an empty collection, however deep or long it is.
    ValueMap getValueMapFromFile(const std::string& name) const;
    ValueMap getValueMapFromData(const std::string& text) const;
    ValueVector getValueVectorFromFile(const std::string& name) const;
    bool writeValueMapToFile(const ValueMap& map, const std::string& fullPath) const;

    // Whether missing files are announced to the player.
    void setPopupNotify(bool notify) { m_popupNotify = notify; }
    bool isPopupNotify() const { return m_popupNotify; }

private:
    FileUtils();
    std::string pathIn(const std::string& searchPath, const std::string& name) const;

    mutable std::mutex m_lock;
    std::vector<std::string> m_searchPaths;
    std::string m_resourceRoot, m_writablePath;
    mutable std::unordered_map<std::string, std::string> m_lookUps;  // full paths; empty: there is none
    std::atomic<bool> m_popupNotify = true;
};

}  // namespace engine
