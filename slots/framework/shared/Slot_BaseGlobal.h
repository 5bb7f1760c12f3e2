// Texts and numbers of the slot screens.
#pragma once

#include <span>
#include <string>
#include <string_view>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

class Slot_BaseGlobal {
public:
    // What a counter must add with each step to have added `total` after so many; at least 1.
    static int64_t GetAddMoneySpeed(int64_t total, int steps);
    // The numbers between the commas; `otherwise` where there are no more.
    static void ParseRateStrInfo(std::string_view text, std::span<int> values, int otherwise);
    // A chat text without empty lines, and with five lines at most.
    static std::string ReplaceMoreNewline(std::string_view text);
    // The beginning of a text; nothing if that is blank.
    static std::string GetLimitChar(std::string_view text, int maxCharacters);
    // The label of all slot screens: in arial.ttf, or the system's Arial.
    static Label* CreateThaiTTFLabel(const std::string& text, float fontSize,
                                     TextHAlignment alignment = TextHAlignment::Left,
                                     bool useSystemFont = false, float lineSpacing = 0);
};

}  // namespace SLOTCOMMON_NS
