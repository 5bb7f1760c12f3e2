#include "slots/framework/shared/Slot_BaseText.h"

#include <utility>

namespace SLOTCOMMON_NS {

void Slot_BaseText::ReadText(const std::string& themeFile) {
    if (std::exchange(m_bHaveRead, true)) return;
    g_szSlotText.Load("game_s_base.txt", true);
    g_szGameText.Load(themeFile, true);
}

void Slot_BaseText::ResetText() {
    g_szSlotText.Clear();
    g_szGameText.Clear();
    m_bHaveRead = false;
}

}  // namespace SLOTCOMMON_NS
