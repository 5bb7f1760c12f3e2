/*
 * Ties Rivo2_GameView to kSlotRivo2 among the game's slot themes.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/rivo2/Rivo2_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesRivo2() { AddSlotTheme<Rivo2_GameView>(kSlotRivo2); }
