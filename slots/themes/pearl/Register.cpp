/*
 * Registers Pearl's root view under kSlotPearl when called.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/pearl/Pearl_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesPearl() { AddSlotTheme<Pearl_GameView>(kSlotPearl); }
