// The number with which the server keeps caches on the way from answering with older files.
#pragma once

#include <string>

// The address with "v=" and the version in its query. It stays as it is if it has one already, or if the
// version is below 1.
std::string WithDownloadVersion(const std::string& url, int version);
