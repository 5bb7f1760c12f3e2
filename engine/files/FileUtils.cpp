#include "engine/files/FileUtils.h"

#include <sys/stat.h>

#include <algorithm>
#include <filesystem>
#include <utility>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/files/PropertyList.h"

namespace fs = std::filesystem;

namespace engine {
namespace {

std::string asFolder(std::string path) {
    if (!path.ends_with('/')) path += '/';
    return path;
}

bool isFile(const std::string& path) {
    struct stat entry;
    return stat(path.c_str(), &entry) == 0 && S_ISREG(entry.st_mode);
}

bool isFolder(const std::string& path) {
    std::error_code error;
    return fs::is_directory(path, error);
}

// Logs why a change to the disk failed.
bool done(const char* what, const std::string& path, const std::error_code& error) {
    if (error) log("could not %s %s: %s", what, path.c_str(), error.message().c_str());
    return !error;
}

}  // namespace

FileUtils* FileUtils::getInstance() {
    static FileUtils* instance = new FileUtils;  // outlives threads that still run at exit
    return instance;
}

FileUtils::FileUtils() {
    std::error_code error;
    m_resourceRoot = m_writablePath = asFolder(fs::current_path(error).string());
    m_searchPaths = {m_resourceRoot};
}

void FileUtils::setSearchPaths(const std::vector<std::string>& paths) {
    std::lock_guard lock(m_lock);
    m_searchPaths = paths;
    m_lookUps.clear();
}

void FileUtils::addSearchPath(const std::string& path, bool front) {
    std::lock_guard lock(m_lock);
    m_searchPaths.insert(front ? m_searchPaths.begin() : m_searchPaths.end(), path);
    m_lookUps.clear();
}

std::vector<std::string> FileUtils::getSearchPaths() const {
    std::lock_guard lock(m_lock);
    return m_searchPaths;
}

void FileUtils::setDefaultResourceRootPath(const std::string& path) {
    std::lock_guard lock(m_lock);
    const std::string old = std::exchange(m_resourceRoot, asFolder(path));
    std::replace(m_searchPaths.begin(), m_searchPaths.end(), old, m_resourceRoot);
    m_lookUps.clear();
}

std::string FileUtils::getDefaultResourceRootPath() const {
    std::lock_guard lock(m_lock);
    return m_resourceRoot;
}

void FileUtils::purgeCachedEntries() const {
    std::lock_guard lock(m_lock);
    m_lookUps.clear();
}

void FileUtils::forgetLookUps(const std::string& path) const {
    const std::string file = path.substr(path.rfind('/') + 1);
    std::lock_guard lock(m_lock);
    std::erase_if(m_lookUps, [&](const auto& lookUp) { return lookUp.first.ends_with(file); });
}

std::string FileUtils::pathIn(const std::string& searchPath, const std::string& name) const {
    std::string path;
    path.reserve(m_resourceRoot.size() + searchPath.size() + 1 + name.size());
    if (!isAbsolutePath(searchPath)) path += m_resourceRoot;
    path += searchPath;
    if (!path.ends_with('/')) path += '/';
    path += name;
    return path;
}

std::string FileUtils::fullPathForFilename(const std::string& name) const {
    if (name.empty()) return {};
    if (isAbsolutePath(name)) return isFile(name) ? name : std::string();
    std::lock_guard lock(m_lock);
    const auto [known, isNew] = m_lookUps.try_emplace(name);
    std::string& found = known->second;
    if (!isNew && (found.empty() || isFile(found))) return found;
    found.clear();
    for (const std::string& searchPath : m_searchPaths) {
        std::string path = pathIn(searchPath, name);
        if (isFile(path)) return found = std::move(path);
    }
    return {};
}

bool FileUtils::isFileExist(const std::string& name) const { return !fullPathForFilename(name).empty(); }

bool FileUtils::isDirectoryExist(const std::string& path) const {
    if (path.empty()) return false;
    if (isAbsolutePath(path)) return isFolder(path);
    std::lock_guard lock(m_lock);
    return std::any_of(m_searchPaths.begin(), m_searchPaths.end(),
                       [&](const std::string& searchPath) { return isFolder(pathIn(searchPath, path)); });
}

std::optional<std::string> FileUtils::getDataFromFile(const std::string& name) const {
    const std::string path = fullPathForFilename(name);
    return path.empty() ? std::nullopt : ReadWholeFile(path);
}

std::string FileUtils::getStringFromFile(const std::string& name) const {
    return getDataFromFile(name).value_or(std::string());
}

long FileUtils::getFileSize(const std::string& name) const {
    std::error_code error;
    const auto size = fs::file_size(fullPathForFilename(name), error);
    return error ? -1 : static_cast<long>(size);
}

std::string FileUtils::getWritablePath() const {
    std::lock_guard lock(m_lock);
    return m_writablePath;
}

void FileUtils::setWritablePath(const std::string& path) {
    std::lock_guard lock(m_lock);
    m_writablePath = asFolder(path);
}

bool FileUtils::writeStringToFile(const std::string& text, const std::string& fullPath) const {
    return ReplaceFile(fullPath, text);
}

bool FileUtils::createDirectory(const std::string& path) const {
    std::error_code error;
    fs::create_directories(path, error);
    return done("create the folder", path, error) && isFolder(path);
}

bool FileUtils::removeDirectory(const std::string& path) const {
    if (!isFolder(path)) return false;
    std::error_code error;
    fs::remove_all(path, error);
    return done("remove the folder", path, error);
}

bool FileUtils::removeFile(const std::string& path) const {
    if (!isFile(path)) return false;
    std::error_code error;
    fs::remove(path, error);
    return done("remove", path, error);
}

bool FileUtils::renameFile(const std::string& from, const std::string& to) const {
    std::error_code error;
    fs::rename(from, to, error);
    isFolder(to) ? purgeCachedEntries() : forgetLookUps(to);
    return done("rename", from, error);
}

std::vector<std::string> FileUtils::listFiles(const std::string& directory) const {
    std::vector<std::string> paths;
    std::error_code error;
    for (fs::directory_iterator entry(directory, error), end; !error && entry != end;
         entry.increment(error)) {
        const std::string path = entry->path().string();
        std::error_code unknown;
        paths.push_back(entry->is_directory(unknown) ? asFolder(path) : path);  // the listing knows it
    }
    std::sort(paths.begin(), paths.end());
    return paths;
}

ValueMap FileUtils::getValueMapFromFile(const std::string& name) const {
    return getValueMapFromData(getStringFromFile(name));
}

ValueMap FileUtils::getValueMapFromData(const std::string& text) const {
    return ParsePropertyList(text).asMap();
}

ValueVector FileUtils::getValueVectorFromFile(const std::string& name) const {
    return ParsePropertyList(getStringFromFile(name)).asVector();
}

bool FileUtils::writeValueMapToFile(const ValueMap& map, const std::string& fullPath) const {
    return ReplaceFile(fullPath, WritePropertyList(map));
}

}  // namespace engine
