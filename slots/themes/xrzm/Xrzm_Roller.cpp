#include "slots/themes/xrzm/Xrzm_Roller.h"

#include "slots/families/multipliers/MultiplierBoard.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

static constexpr Slot_FallStyle kXrzmFall = {
    .columnDelay = 8, .speed = 58, .speedLess = 5, .hop = -15, .hopSpeed = 1.5f};

Xrzm_Roller::Xrzm_Roller(Slot_BaseMainUILayer* screen)
    : Slot_MultiplierRoller(
          screen, {.rows = MultiplierBoard::kRows, .width = 130, .itemHeight = 100, .fall = kXrzmFall},
          {.out = {.columnDelay = 4, .speed = 66, .speedLess = 5}, .in = kXrzmFall, .overhang = 102.5f}) {
    m_drop.in.above = 30;
    m_bLandsAtRest = true;
}

void Xrzm_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    Slot_MultiplierRoller::ShowResult(icon, place);
    RaiseScatter(icon, place);
}

void Xrzm_Roller::OnSymbolLanded(int place, bool first) {
    Slot_MultiplierRoller::OnSymbolLanded(place, first);
    if (first && m_iRollState == kFalling) Slot_BaseSound::PlayEffectSound("xrzm_reel_down");
}

}  // namespace SLOTCOMMON_NS
