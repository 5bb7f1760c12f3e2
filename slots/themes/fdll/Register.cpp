/*
 * Enters Fdll_GameView among the slot themes under kSlotFdll.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/fdll/Fdll_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesFdll() { AddSlotTheme<Fdll_GameView>(kSlotFdll); }
