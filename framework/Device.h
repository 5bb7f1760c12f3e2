// What the framework needs of the device. The platform layer fills this in at start-up; until then the
// answers are those of a plain device with a network.
#pragma once

#include <functional>
#include <string>
#include <string_view>

struct Device {
    static Device& Get();

    // 0 no network, 1 mobile data, 2 wireless.
    std::function<int()> networkState;
    // Where the remembered accounts are kept; empty for the writable folder.
    std::function<std::string()> resourceFolder;
    // A text in another character set, both named as in "utf-8" or "GBK"; empty if it can't be converted.
    std::function<std::string(std::string_view text, const std::string& from, const std::string& to)>
        convertText;
};
