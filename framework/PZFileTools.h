// The line reader of all text files that ship with the application or are downloaded.
#pragma once

#include <cstdint>
#include <string>

// Reads a whole file and hands out its lines. A file whose content is written as "HEXMODE|" and hex digits is
// decoded first.
class PZFileTools {
public:
    // An external file is a path of the file system; any other name is looked up in the search paths.
    explicit PZFileTools(const std::string& name = {}, bool external = false);

    // False also for an empty file.
    bool IsFileOpen() const { return !m_data.empty(); }
    // The next line that isn't empty, without its line end; false at the end of the file.
    bool GetLine(std::string& line);
    // Whether `GetLine` removes spaces (tabs stay) around each line.
    void SetTrimSpaces(bool trim) { m_trimSpaces = trim; }

    const std::string& GetFileBuffer() const { return m_data; }
    int64_t GetFileSize() const { return static_cast<int64_t>(m_data.size()); }

private:
    std::string m_data;
    size_t m_position = 0;
    bool m_trimSpaces = false;
    bool m_started = false;  // the first line has been read
};
