// Pictures that ship scrambled.
#pragma once

#include <optional>
#include <string>

// A scrambled file is a plain picture behind a head of 12 bytes, with some of its bytes changed. Any thread.
class PZEncImageLoader {
public:
    // The plain picture, whether it was scrambled or not; nothing if there is no such file.
    static std::optional<std::string> GetImageData(const std::string& path);
    static bool IsEncImage(const std::string& path);
};
