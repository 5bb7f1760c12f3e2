/*
 * Splits a URL behind its last backslash, or its last slash if it has none, and cuts the query off
 * the name.
 */
#include "update/DownloadReqInfo.h"

std::string BaseOfUrl(const std::string& url) {
    const size_t backslash = url.rfind('\\');
    return url.substr(0, (backslash != std::string::npos ? backslash : url.rfind('/')) + 1);
}

std::string NameOfDownload(const std::string& url) {
    const std::string base = BaseOfUrl(url);
    if (base.empty()) return {};
    const std::string rest = url.substr(base.size());
    return rest.substr(0, rest.rfind('?'));
}
