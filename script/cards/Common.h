// What card games in script can't do by themselves.
#pragma once

#include <string>

#include "framework/framework.h"

namespace rummy_ns {

class Common {
public:
    Common() = delete;

    // Unix seconds, in the device's time zone. A time that has no date is on no day, and reads "-".
    static bool isSameDay(int64_t first, int64_t second);
    static std::string getLocalTime(int64_t time);

    // In points of the design size.
    static float getTopBarHeight();

    // An empty name means all files.
    static void clearConfCache(const std::string& file);
    static std::string getString(const std::string& key, const std::string& file, const std::string& section,
                                 const std::string& otherwise);

    // Places and lengths count modulo 32.
    static int bitAt(uint32_t value, uint32_t place) { return static_cast<int>(value >> place % 32 & 1); }
    static int bitAtLength(int32_t value, uint32_t shift, uint32_t length) {
        return value >> shift % 32 & static_cast<int32_t>((1U << length % 32) - 1);
    }

    // With stars in place of the first occurrence of each word in "forbidden.txt".
    static std::string checkFB(std::string text);
    // A row of labels: what the font lacks is written in the system's.
    static ui::Layout* createMixLabel(const std::string& text, const TTFConfig& config,
                                      const std::string& systemFont);

    // Null if the files can't be read.
    static SkeletonAnimation* createWithBinaryFile(const std::string& skeleton, const std::string& atlas,
                                                   const std::string& skin, float scale);
    static SkeletonAnimation* createWithJsonFile(const std::string& skeleton, const std::string& atlas,
                                                 float scale);
};

}  // namespace rummy_ns
