// Whole files. A file is replaced, never overwritten: whoever is interrupted while saving leaves the old file
// or the new one. Any thread may call.
#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace engine {

// The file's bytes; nothing if it can't be read.
std::optional<std::string> ReadWholeFile(const std::string& path);

// Writes beside the file, checks, then renames into place. False (and a line in the log) when it failed;
// the old file is then untouched.
bool ReplaceFile(const std::string& path, std::string_view content);

}  // namespace engine
