#include "framework/net/DownloadVersion.h"

std::string WithDownloadVersion(const std::string& url, int version) {
    const auto has = [&url](const char* part) { return url.find(part) != std::string::npos; };
    if (version < 1 || has("?v=") || has("&v=")) return url;
    return url + (has("?") ? "&v=" : "?v=") + std::to_string(version);
}
