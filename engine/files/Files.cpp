#include "engine/files/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <atomic>
#include <cerrno>
#include <cstdio>
#include <cstring>

#include "engine/core/Log.h"

namespace engine {
namespace {

bool WriteAndSync(int file, std::string_view content) {
    while (!content.empty()) {
        const ssize_t written = write(file, content.data(), content.size());
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) return false;
        content.remove_prefix(written);
    }
    return fsync(file) == 0;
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
    static std::atomic<unsigned> serial{0};
    const std::string beside =
        path + "." + std::to_string(getpid()) + "-" + std::to_string(++serial) + ".new";
    const int file = open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    bool saved = file >= 0 && WriteAndSync(file, content);
    if (file >= 0) saved = close(file) == 0 && saved;
    saved = saved && rename(beside.c_str(), path.c_str()) == 0;
    if (!saved) {
        log("could not save %s: %s", path.c_str(), std::strerror(errno));
        unlink(beside.c_str());
    }
    return saved;
}

}  // namespace engine
