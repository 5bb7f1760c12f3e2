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

// The same for a file that comes in parts. Until `Finish` the old file stays; without it the new one
// vanishes.
class FileReplacement {
public:
    explicit FileReplacement(std::string path);
    ~FileReplacement();
    FileReplacement(const FileReplacement&) = delete;
    FileReplacement& operator=(const FileReplacement&) = delete;

    // False (and a line in the log) once something has failed.
    bool Write(std::string_view part);
    // Waits for the disk, so that even a power cut can't damage the file. Without `sync` it's only safe from
    // the end of the process: for many files that can be fetched again.
    bool Finish(bool sync = true);

private:
    bool Fail();

    std::string m_path, m_newPath;
    int m_file = -1;  // closed after a failure and at the end
};

}  // namespace engine
