// The texts of the slots, by number.
#pragma once

#include <cstdint>
#include <string>

#include "common/TextTable.h"

namespace SLOTCOMMON_NS {

// Texts of all themes. The rest has its name where it's shown.
enum SlotLine : int32_t {
    kGoOnText = 3,
    kGoOnWithBonusText = 4,
    kNoMoneyText = 5,
    kLeaveText = 8,
    kCannotBuyText = 37,
    kOfferEndedText = 41,
    kTurboBetEndedText = 48,
    kPropsNotUsedText = 56,
    kBetLockedText = 57,
};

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
