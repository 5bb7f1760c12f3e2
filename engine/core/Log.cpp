/*
 * Formats a line and passes it to the sink if one is set, else to the platform. logMissing takes
 * the same path, after dropping lines it has told before. One lock covers both writing and
 * changing the sink, so a sink isn't replaced while it runs.
 */
#include "engine/core/Log.h"

#include <cstdarg>
#include <cstdio>
#include <mutex>
#include <set>

#ifdef __ANDROID__
#include <android/log.h>
#endif

namespace engine {
namespace {

std::mutex g_sinkLock;
std::function<void(std::string_view)> g_sink;

void writeToPlatform(const std::string& line) {
#ifdef __ANDROID__
    __android_log_write(ANDROID_LOG_DEBUG, "gamecore", line.c_str());
#else
    std::fprintf(stderr, "%s\n", line.c_str());
#endif
}

}  // namespace

void log(const char* format, ...) {
    va_list values;
    va_start(values, format);
    va_list again;
    // The values are gone through twice, once to measure and once to write, and the first pass
    // uses up its list.
    va_copy(again, values);
    const int length = std::vsnprintf(nullptr, 0, format, values);
    va_end(values);
    std::string line(length > 0 ? length : 0, '\0');
    if (length > 0) std::vsnprintf(line.data(), line.size() + 1, format, again);
    va_end(again);

    // Held while the sink runs, so a sink must not call log() or setLogSink() itself: it would
    // wait for its own lock.
    std::lock_guard lock(g_sinkLock);
    if (g_sink) {
        g_sink(line);
    } else {
        writeToPlatform(line);
    }
}

void logMissing(const std::string& what, const std::string& name) {
    static std::mutex lock;
    static std::set<std::string> told;
    const std::string line = "missing " + what + ": " + name;
    std::unique_lock guard(lock);
    if (!told.insert(line).second) return;
    guard.unlock();
    log("%s", line.c_str());
}

void setLogSink(std::function<void(std::string_view)> sink) {
    std::lock_guard lock(g_sinkLock);
    g_sink = std::move(sink);
}

}  // namespace engine
