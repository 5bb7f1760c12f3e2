// Downloads that nobody has used for a while.
#pragma once

#include <cstdint>
#include <map>
#include <string>

// The folders directly in the writable folder whose list of files hasn't been renewed for as long as the
// server says, by full path, with their bytes. A folder without such a list is never among them.
std::map<std::string, int64_t> FindStaleFolders();
