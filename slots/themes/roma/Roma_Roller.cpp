#include "slots/themes/roma/Roma_Roller.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/roma/Roma_GameLogic.h"

namespace SLOTCOMMON_NS {

static constexpr Slot_FallStyle kRomaOut = {.columnDelay = 4, .speed = 56, .speedLess = 8};
static constexpr Slot_FallStyle kRomaIn = {
    .columnDelay = 8, .speed = 48, .speedLess = 8, .hop = 18.2f, .hopSpeed = 5.2f, .above = 20};

Roma_Roller::Roma_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseDropRoller(screen, {.rows = Roma::kRows, .width = 157, .itemHeight = 140, .fall = kRomaIn},
                          {.out = kRomaOut, .in = kRomaIn, .overhang = 20}) {}

bool Roma_Roller::IsFast() const { return m_pMainUILayer && m_pMainUILayer->GetFastAutoTips() == 1; }

int Roma_Roller::getItemRandId() { return Random::between(0, Roma::kLastSymbol); }

void Roma_Roller::DoStartSonRoller() { m_drop.out.columnDelay = IsFast() ? 0 : kRomaOut.columnDelay; }

void Roma_Roller::OnSymbolLanded(int place, bool) {
    const bool isTop = place == Roma::kRows - 1, isLast = isTop && m_iIndex == Roma::kColumns - 1;
    const bool isHeard = m_iRollState == kFalling ? isTop : IsFast() ? isLast : place == 0;
    if (isHeard) Slot_BaseSound::PlayEffectSound("romax_reel_down");
}

}  // namespace SLOTCOMMON_NS
