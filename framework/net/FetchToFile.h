// "Get me that file."
#pragma once

#include <functional>
#include <string>

// Fetches a URL into a file, with the folders above it. An older file stays until the new one is whole. The
// callback always comes, on the main thread and never inside the call, with whether there is a new file. A
// server has 4 seconds to take the connection, and may then be silent for 15.
void FetchToFile(const std::string& url, const std::string& path, std::function<void(bool fetched)> done);
