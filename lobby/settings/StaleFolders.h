// Downloads that nobody has used for a while.
#pragma once

#include <cstdint>
#include <map>
#include <string>

// A search that any thread may make: it takes along what only the main thread may read.
class StaleFolderSearch {
public:
    StaleFolderSearch();
    // The folders directly in the writable folder whose list of files hasn't been renewed for as long as the
    // server says, by full path, with their bytes. A folder without such a list is never among them.
    std::map<std::string, int64_t> Find() const;

private:
    std::string ManifestOf(const std::string& folder) const;

    std::map<std::string, int> m_versions;  // of the games that keep their resources by version, by folder
    int64_t m_llStaleBefore;
};
