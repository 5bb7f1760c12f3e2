#include "framework/PZConf.h"

#include "engine/scene/Director.h"
#include "framework/ConfigStore.h"
#include "framework/Text.h"

namespace {

std::string s_file, s_section;

template <class Number, class Read>
int ReadNumbers(std::span<Number> values, const std::string& key, Read read) {
    std::string list;
    const int result = GetConfValue(list, key, s_file, s_section);
    const std::vector<std::string> pieces = CutString(list, ",");
    for (size_t i = 0; i < std::min(values.size(), pieces.size()); ++i) values[i] = read(pieces[i]);
    return result;
}

// Calls `store` with the numbers in each "<opening>x,y)".
template <class Store>
int ReadPairs(const std::string& key, std::string_view opening, size_t most, Store store) {
    std::string list;
    const int result = GetConfValue(list, key, s_file, s_section);
    size_t at = 0;
    for (size_t i = 0; i < most; ++i) {
        at = list.find(opening, at);
        const size_t end = list.find(')', at);
        if (end == std::string::npos) break;
        at += opening.size();
        const std::vector<int> pair = ToInts(list.substr(at, end - at), ",");
        if (pair.size() >= 2) store(i, static_cast<float>(pair[0]), static_cast<float>(pair[1]));
        at = end;
    }
    return result;
}

}  // namespace

void PZConf::SetFileAndSection(const std::string& file, const std::string& section) {
    s_file = file;
    s_section = section;
}

void PZConf::SetFileClose() { ClearConfInfo(s_file); }

int PZConf::GetPZConfInfo(std::span<int> values, const std::string& key) {
    return ReadNumbers(values, key, [](const std::string& text) { return ToInt(text); });
}

int PZConf::GetPZConfInfo(std::span<float> values, const std::string& key) {
    return ReadNumbers(values, key,
                       [](const std::string& text) { return std::strtof(text.c_str(), nullptr); });
}

int PZConf::GetPZConfInfo(std::span<engine::Vec2> values, const std::string& key) {
    return ReadPairs(key, "ccp(", values.size(), [&](size_t i, float x, float y) { values[i] = {x, y}; });
}

int PZConf::GetPZConfInfo(std::span<engine::Size> values, const std::string& key) {
    const float scale = engine::Director::getInstance()->getContentScaleFactor();
    return ReadPairs(key, "CCSize(", values.size(), [&](size_t i, float width, float height) {
        values[i] = {width / scale, height / scale};
    });
}
