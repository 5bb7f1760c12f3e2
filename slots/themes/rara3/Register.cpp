/*
 * Adds Rara3_GameView to the slot themes under kSlotRara3.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/rara3/Rara3_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesRara3() { AddSlotTheme<Rara3_GameView>(kSlotRara3); }
