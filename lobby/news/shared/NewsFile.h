// The files in which the operator describes pop-ups and banners. They come with the resources.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "framework/framework.h"

// Unix seconds.
struct TimeSpan {
    int64_t start = 0, end = 0;

    // Neither end belongs to it.
    bool Surrounds(int64_t time) const { return start < time && time < end; }
};

// One such file in the writable folder, as it is now, opened at one of its sections.
class NewsFile {
public:
    NewsFile(const std::string& name, std::string section);
    NewsFile Section(std::string section) const;

    bool Exists() const;
    const std::string& Path() const { return m_path; }
    // Writes whether it's there into the log.
    void LogAccess(const char* reader) const;

    std::string Text(std::string_view key, std::string_view otherwise = "") const;
    int Int(std::string_view key, int otherwise = 0) const;
    // Two whole numbers; zeros if there are more or fewer.
    std::pair<int, int> Pair(std::string_view key, std::string_view separator,
                             std::string_view otherwise) const;
    // Local dates with times; zeros unless both are given.
    TimeSpan Span(std::string_view startKey, std::string_view endKey) const;
    // Whether each of the section's lists of tags has the player's tag of its number.
    bool TagsFit() const;

private:
    std::string m_path, m_section;
};

// The path of a picture that such a file names; empty unless it lies in the writable folder.
std::string FindNewsPicture(const std::string& name);
