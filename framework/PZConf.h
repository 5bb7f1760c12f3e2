// Layouts of screens that a configuration file describes.
#pragma once

#include <concepts>
#include <span>
#include <string>

#include "engine/core/Types.h"

// Reads numbers, points "ccp(x,y)" and sizes "CCSize(w,h)" from one section of a file. Sizes are in pixels of
// the pictures and become points of the screen. All return what the look-up returned (see ConfigStore.h).
class PZConf {
public:
    PZConf() = delete;

    static void SetFileAndSection(const std::string& file, const std::string& section);
    // Forgets the content of the file.
    static void SetFileClose();

    // Fill as many values as the list has and the caller wants. Values that the list lacks stay as they are,
    // but the first number becomes 0.
    static int GetPZConfInfo(std::span<int> values, const std::string& key);
    static int GetPZConfInfo(std::span<float> values, const std::string& key);
    static int GetPZConfInfo(std::span<engine::Vec2> values, const std::string& key);
    static int GetPZConfInfo(std::span<engine::Size> values, const std::string& key);

    template <class Value>
        requires std::same_as<Value, int> || std::same_as<Value, float> ||
                 std::same_as<Value, engine::Vec2> || std::same_as<Value, engine::Size>
    static int GetPZConfInfo(Value& value, const std::string& key) {
        return GetPZConfInfo(std::span(&value, 1), key);
    }
};
