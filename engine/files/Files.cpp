#include "engine/files/Files.h"

#include <fcntl.h>
#include <signal.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <cstdio>
#include <cstring>
#include <mutex>
#include <set>
#include <utility>

#include "engine/core/Log.h"
#include "engine/files/FileUtils.h"

namespace engine {
namespace {

// The process that writes, or wrote, a file called "name.PROCESS-COUNT.new"; 0 for any other file.
int writerOf(const std::string& path) {
    int process = 0, end = 0;
    unsigned count = 0;
    const size_t number = path.rfind('.', path.size() - std::min<size_t>(path.size(), 5));
    if (number == path.npos) return 0;
    const char* text = path.c_str() + number;
    const bool isNew = std::sscanf(text, ".%d-%u.new%n", &process, &count, &end) == 2 && end > 0;
    return isNew && !text[end] ? process : 0;
}

// What killed processes have left there, once in a run.
void removeBrokenOff(const std::string& folder) {
    static std::mutex lock;
    static auto* const known = new std::set<std::string>;  // threads may still write at exit
    const std::lock_guard guard(lock);
    if (!known->insert(folder).second) return;
    for (const std::string& path : FileUtils::getInstance()->listFiles(folder)) {
        const int writer = writerOf(path);
        if (writer > 0 && kill(writer, 0) != 0 && errno == ESRCH) unlink(path.c_str());
    }
}

}  // namespace

std::optional<std::string> ReadWholeFile(const std::string& path) {
    struct stat facts {};
    if (stat(path.c_str(), &facts) != 0 || !S_ISREG(facts.st_mode)) return std::nullopt;
    std::FILE* file = std::fopen(path.c_str(), "rb");
    if (!file) return std::nullopt;
    std::string content;
    char block[65536];
    for (size_t count; (count = std::fread(block, 1, sizeof(block), file)) > 0;) content.append(block, count);
    const bool failed = std::ferror(file) != 0;
    std::fclose(file);
    if (failed) return std::nullopt;
    return content;
}

bool ReplaceFile(const std::string& path, std::string_view content) {
    FileReplacement file(path);
    return file.Write(content) && file.Finish();
}

FileReplacement::FileReplacement(std::string path) : m_path(std::move(path)) {
    static std::atomic<unsigned> serial{0};
    removeBrokenOff(m_path.substr(0, m_path.rfind('/') + 1));
    m_newPath = m_path + "." + std::to_string(getpid()) + "-" + std::to_string(++serial) + ".new";
    m_file = open(m_newPath.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (m_file < 0) Fail();
}

FileReplacement::~FileReplacement() {
    if (m_file < 0) return;
    close(m_file);
    unlink(m_newPath.c_str());
}

bool FileReplacement::Write(std::string_view part) {
    while (m_file >= 0 && !part.empty()) {
        const ssize_t written = write(m_file, part.data(), part.size());
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) return Fail();
        part.remove_prefix(written);
    }
    return m_file >= 0;
}

bool FileReplacement::Finish(bool sync) {
    if (m_file < 0) return false;
    if (sync && fsync(m_file) != 0) return Fail();
    const bool closed = close(std::exchange(m_file, -1)) == 0;
    if (!closed || rename(m_newPath.c_str(), m_path.c_str()) != 0) return Fail();
    FileUtils::getInstance()->forgetLookUps(m_path);
    return true;
}

// Tells why, and leaves nothing behind.
bool FileReplacement::Fail() {
    log("could not save %s: %s", m_path.c_str(), std::strerror(errno));
    if (m_file >= 0) close(std::exchange(m_file, -1));
    unlink(m_newPath.c_str());
    return false;
}

}  // namespace engine
