// Text helpers of the classes that scripts use.
#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/Text.h"

namespace common_ns {

// A line of a configuration file with its placeholders filled. Without a section all are searched. No code
// calls these two at present.
template <class... Values>
std::string getString(std::string_view key, const std::string& file, std::optional<std::string_view> section,
                      std::string_view otherwise, const Values&... values) {
    std::string line;
    GetConfValue(line, key, file, section, otherwise);
    return FormatText(line, values...);
}
template <class... Arguments>
std::string getStringStatic(const Arguments&... arguments) {
    return getString(arguments...);
}

// The pieces between any of the delimiters, without empty ones; none of null.
inline std::vector<std::string> stringSlipt(const char* text, std::string_view delimiters) {
    return SplitAtAny(text ? text : "", delimiters);
}

// No code calls it at present.
inline std::string& replaceChar(std::string& text, char from, char to) {
    std::ranges::replace(text, from, to);
    return text;
}

}  // namespace common_ns
