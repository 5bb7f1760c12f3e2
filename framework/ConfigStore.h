// The configuration files: sections in square brackets with lines "name = value" below them.
//
// A file is read on first use and kept until `ClearConfInfo`. A relative name means the file in the writable
// folder, where changes are saved, or else the one that ships with the application. Main thread only.
#pragma once

#include <algorithm>
#include <concepts>
#include <cstdint>
#include <cstdlib>
#include <limits>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct ConfNameInfo {
    std::string name, value;
};
struct ConfSecInfo {
    std::string name;
    std::vector<ConfNameInfo> entries;
};
struct ConfFileInfo {
    std::string path;  // as asked for, or the full path of an external file
    std::vector<ConfSecInfo> sections;
};

// What look-ups return.
enum ConfResult {
    kConfFound = 0,
    kConfNoFile = 1,   // missing or empty
    kConfBadFile = 2,  // has an entry above its first section
    kConfNoValue = 3,  // the name is missing, or its value is empty
};

// Sets `value` to the first value of that name that isn't empty, else to `otherwise`. Without a section all
// are searched.
int GetConfValue(std::string& value, std::string_view name, const std::string& file,
                 std::optional<std::string_view> section = std::nullopt, std::string_view otherwise = "");

// The same for numbers: 0 where the text isn't one, the nearest possible where it's too large.
template <class Number>
    requires std::signed_integral<Number> || std::floating_point<Number>
int GetConfValue(Number& value, std::string_view name, const std::string& file,
                 std::optional<std::string_view> section = std::nullopt, std::string_view otherwise = "") {
    std::string text;
    const int result = GetConfValue(text, name, file, section, otherwise);
    if constexpr (std::floating_point<Number>) {
        value = static_cast<Number>(std::strtod(text.c_str(), nullptr));
    } else {
        using Limits = std::numeric_limits<Number>;
        value = static_cast<Number>(
            std::clamp<int64_t>(std::strtoll(text.c_str(), nullptr, 10), Limits::min(), Limits::max()));
    }
    return result;
}

// The same for a number in hexadecimal digits.
int GetValueHex(uint64_t& value, std::string_view name, const std::string& file,
                std::optional<std::string_view> section = std::nullopt, std::string_view otherwise = "");

// The same under the names of the kinds.
template <class... Query>
int GetValueStr(std::string& value, const Query&... query) {
    return GetConfValue(value, query...);
}
template <class... Query>
int GetValueInt(int& value, const Query&... query) {
    return GetConfValue(value, query...);
}
template <class... Query>
int GetValueShort(int16_t& value, const Query&... query) {
    return GetConfValue(value, query...);
}
template <class... Query>
int GetValueFloat(float& value, const Query&... query) {
    return GetConfValue(value, query...);
}

// What the last look-up returned.
int GetConfErrorCode();

// Appends the names of all sections in the order of the file; false if it can't be read.
bool GetConfAllSecName(const std::string& file, std::vector<std::string>& names);

// Changes a value, or adds it with its section and file; `FlushConf` saves it. False (and a line in the log)
// for a text that would read back as something else, such as one with a line break.
bool SetConfValue(std::string_view value, std::string_view name, const std::string& file,
                  std::string_view section);
bool SetConfValue(int value, std::string_view name, const std::string& file, std::string_view section);
bool SetConfValue(double value, std::string_view name, const std::string& file, std::string_view section);

// Saves the file, without its comments. False (and a line in the log) if that failed.
bool FlushConf(const std::string& file);
// Has a thread save it as it is now, which no frame waits for.
void FlushConfLater(const std::string& file);
// The same for a file of any kind, by its full path. Its folder must be there.
void SaveLater(const std::string& path, std::string text);
// Returns once all that is on the disk. It happens by itself before the background, before a configuration
// file is read again and at the end of the program.
void FinishConfFlushes();

// Forgets one file or all of them, and with them changes that aren't saved. The next use reads the file
// again.
void ClearConfInfo(const std::string& file);
void ClearConfInfo();

// From now on the file of this name lies in the external resource folder.
void AddExternalConfFile(const std::string& name);

// The content of a file until it's cleared; null if it can't be read.
const ConfFileInfo* GetConfFileInfo(const std::string& file);
