// A folder for one test; it goes with the object, and all in it.
#pragma once

#include <string>
#include <string_view>

class TempFolder {
public:
    TempFolder();
    ~TempFolder();
    TempFolder(const TempFolder&) = delete;
    TempFolder& operator=(const TempFolder&) = delete;

    // Ends in "/".
    const std::string& Path() const { return m_path; }
    // Writes a file, with the folders above it; the result is its full path.
    std::string Write(const std::string& name, std::string_view content) const;

private:
    std::string m_path;
};
