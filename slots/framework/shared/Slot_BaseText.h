// The texts of the slots, by number.
#pragma once

#include <string>

#include "common/TextTable.h"

namespace SLOTCOMMON_NS {

class Slot_BaseText {
public:
    static inline TextTable g_szSlotText;  // shared by all themes
    static inline TextTable g_szGameText;  // of the running theme

    // A theme names its own file when it begins. Until ResetText, further calls change nothing.
    static void ReadText(const std::string& themeFile);
    static void ResetText();

private:
    static inline bool m_bHaveRead = false;
};

}  // namespace SLOTCOMMON_NS
